import { Btn, COLOR, Plate, Text, tappable, view } from '#kit';
import { CWDeclare } from '#s/m/ctyWar/v/CWDeclare';

const below = { y: -106, active: false };

export default view(CWDeclare, (self) => (
  <node name="CWDeclare">
    {tappable(
      <node name="detail" size={[140, 160]} y={4}>
        <sprite src="i/com/medal/search" size={[40, 40]} x={52} y={-18} />
      </node>,
      { onTap: self.showDetail },
    )}
    <Plate {...below} name="winner" node={self.winner} solid size={[152, 36]} y={-98}>
      <Text ref={self.winnerName} role="light" fontSize={19} color={COLOR.gold} size={[140, 28]} />
    </Plate>
    <Btn {...below} name="declare" node={self.declareBtn} form="s" tone="red" text="宣战" onTap={self.declare} />
    <sprite {...below} name="declared" node={self.declared} src="i/m/ctyWar/declared" />
    <Btn {...below} name="enter" node={self.enterBtn} form="s" text="进入" onTap={self.enter} />
  </node>
));
