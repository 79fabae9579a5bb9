import { BlockTouches } from '#engine';
import { Btn, Plate, Text, use, view } from '#kit';
import { LobAst } from '#s/m/set/v/hosting/LobAst';

export default view(LobAst, (self) => (
  <node name="LobAst">
    {/* Between the hero's feet and the lobby's lower buttons, and clear of the columns at both sides. */}
    <Plate solid name="body" node={self.body} size={[470, 88]} x={14} y={-110} with={[use(BlockTouches)]}>
      <node name="ani" node={self.ani} x={-192} scale={0.52} />
      <sprite src="i/com/medal/auto" x={-192} scale={0.66} />
      <Text role="title" fontSize={28} text="托管中" align="left" x={-146} />
      <Btn name="log" form="s" tone="jade" text="记录" x={46} onTap={self.openLog} />
      <Btn name="closeBtn" form="s" tone="red" text="停止" x={168} onTap={self.askToStop} />
    </Plate>
  </node>
));
