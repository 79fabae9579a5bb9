import type { Bindings, NodeProps } from '#engine/markup';
import { Card, COLOR, Text, view } from '#kit';
import { PlaceMark, part } from '#prefab/m/arena/parts';
import { WZZBRI } from '#s/m/arena/v/king/WZZBRI';
import { WZZBRW } from '#s/m/arena/v/king/WZZBRW';

export function Emblem({ self, ...props }: NodeProps & { self: Bindings<WZZBRW> }) {
  return (
    <node name="emblem" {...props}>
      <sprite ref={self.icon} y={6} />
      <sprite ref={self.numeral} y={8} />
      <sprite ref={self.plate} y={-26} />
    </node>
  );
}

const badge = view(WZZBRW, (self) => (
  <node name="WZZBRW" x={50}>
    <Emblem self={self} />
    <Text ref={self.levelName} fontSize={20} align="left" x={42} />
  </node>
));

export const rankRow = view(WZZBRI, (self) => (
  <node name="WZZBRI" size={[590, 88]}>
    <Card node={self.ground} size={[590, 88]} pin="parent" />
    <PlaceMark medal={self.medal} text={self.rank} x={-240} />
    <Text node={self.Node_none} color={COLOR.caption} text="虚位以待" />
    <node name="Node_player" node={self.Node_player} active={false}>
      <Text ref={self.nick} size={[190, 32]} x={-94} />
      {part(badge, WZZBRW, self.badge)}
      <Text ref={self.wins} role="number" align="right" x={276} />
    </node>
  </node>
));
