import type { Settings } from '#engine/markup';
import { Picture, Text, view } from '#kit';
import { Head } from '#prefab/com/widgets';
import { NamePlate, part } from '#prefab/m/arena/parts';
import { TCSide } from '#s/m/arena/topCpt/v/TCSide';

const side = view(TCSide, (self) => (
  <node>
    <Head ref={self.head} y={62} />
    <NamePlate first={{ ref: self.nick }} second={{ ref: self.power }} y={-28} />
    <Text ref={self.state} role="title" fontSize={28} y={-86} />
  </node>
));

/** Two players of the peak contest, face to face. */
export function Versus({ left, right }: Record<'left' | 'right', Settings<TCSide>['ref']>) {
  return (
    <Picture src="i/com/top/moon" size={[590, 260]}>
      {part(side, TCSide, left, { x: -170 })}
      {part(side, TCSide, right, { x: 170 })}
      <sprite src="i/m/arena/wzzb/versus" y={20} />
    </Picture>
  );
}
