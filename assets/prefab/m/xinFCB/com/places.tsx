/** What the places of rushes and gift rankings share. */
import type { Bindings, NodeProps, Settings } from '#engine/markup';
import { place, Text, use, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { Head } from '#prefab/com/widgets';
import type { PlaceCard } from '#s/m/xinFCB/v/rank/PlaceCard';
import { PlaceHead } from '#s/m/xinFCB/v/rank/PlaceHead';

export function Holder({ ref, side = 80, ...props }: NodeProps & Pick<Settings<PlaceHead>, 'ref'> & { side?: number }) {
  const head = view(
    PlaceHead,
    (self) => (
      <node name="headNd" size={[side, side]} with={[use(Tap, { handler: self.openUserInfo })]}>
        <sprite node={self.blank} src="i/com/g/role_moren" size={[side * 0.88, side * 0.88]}>
          <sprite src="i/m/roleHead/3112001" size={[side, side]} />
        </sprite>
        <Head ref={self.portrait} side={side} />
      </node>
    ),
    { ref },
  );
  return place(head, props);
}

type Dressed = Pick<Bindings<PlaceCard>, 'bg' | 'strip' | 'rankLab'>;

/** The colours of a card of that size: a strip with the place in its corner, and unless `plain` a wash. */
export function placeColours(self: Dressed, [width, height]: readonly [number, number], plain = false) {
  return [
    !plain && <sprite ref={self.bg} size={[width - 40, height - 20]} opacity={36} />,
    <sprite ref={self.strip} size={[200, 44]} x={106 - width / 2} y={height / 2 - 24}>
      <Text ref={self.rankLab} role="count" fontSize={21} />
    </sprite>,
  ];
}
