import { BlockTouches } from '#engine';
import { Btn, COLOR, Plate, Text, use, view } from '#kit';
import { LobAst } from '#s/m/set/v/hosting/LobAst';

export default view(LobAst, (self) => (
  <node name="LobAst">
    <Plate solid name="body" node={self.body} size={[420, 150]} y={240} with={[use(BlockTouches)]}>
      <node name="ani" node={self.ani} x={-136} scale={0.86} />
      <sprite src="i/com/medal/auto" x={-136} />
      <Text role="title" fontSize={32} text="托管中" align="left" x={-62} y={36} />
      <Text ref={self.doing} role="light" color={COLOR.gold} align="left" size={[146, 30]} x={50} y={34} />
      <Btn name="log" form="s" tone="jade" text="记录" x={-4} y={-32} onTap={self.openLog} />
      <Btn name="closeBtn" form="s" tone="red" text="停止" x={128} y={-32} onTap={self.askToStop} />
    </Plate>
  </node>
));
