import { art, Badge, COLOR, Plate, Rich, tappable, view } from '#kit';
import { GudYL } from '#s/m/main/v/lead/GudYL';

export default view(GudYL, (self) =>
  tappable(
    <node name="GudYL" size={[132, 124]}>
      <sprite src={art('rays')} color={COLOR.gold} size={[140, 140]} y={14} />
      <sprite name="sprNode" ref={self.sprNode} y={14} />
      <node name="stand" x={-47}>
        <node name="aniNode" node={self.aniNode} />
      </node>
      <Plate solid size={[132, 34]} y={-44}>
        <Rich ref={self.conName} role="light" fontSize={18} />
      </Plate>
      <Badge name="redDotNode" node={self.redDotNode} x={44} y={48} />
    </node>,
    { onTap: self.open },
  ),
);
