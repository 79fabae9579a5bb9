import type { NodeProps, Settings } from '#engine/markup';
import { art, place, Row, Text, tappable, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { ExpStrip } from '#s/com/v/ExpStrip';

const SIDE = 88;

/** A row of experience items, 120 high, on paper. */
export function ExpItems({ ref, ...props }: NodeProps & Pick<Settings<ExpStrip>, 'ref'>) {
  const strip = view(
    ExpStrip,
    (self) => (
      <Row name="expItems" height={120} gap={20}>
        {tappable(
          <node name="node0" size={[112, 120]}>
            <ItemCell name="nItem" side={SIDE} y={14} />
            <sprite name="nSelect" src={art('cell-chosen')} size={[SIDE, SIDE]} y={14} />
            <Text name="tOwn" role="count" align="right" x={38} y={-13} />
            <Text name="tAddExp" role="number" fontSize={19} size={[112, 26]} y={-47} />
          </node>,
          { onTap: self.onCell },
        )}
      </Row>
    ),
    { ref },
  );
  return place(strip, props);
}
