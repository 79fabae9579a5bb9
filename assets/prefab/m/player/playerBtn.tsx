import { Btn, view } from '#kit';
import { PlayerBtn } from '#m/map/PlayerBtn';

export default view(PlayerBtn, (self) => (
  <node name="playerBtn">
    <Btn name="btnFight" text="挑战" tone="red" form="s" x={120} y={110} onTap={self.fight} />
    <Btn name="btnCancel" text="取消" tone="paper" form="s" x={120} y={50} onTap={self.dismiss} leaves />
  </node>
));
