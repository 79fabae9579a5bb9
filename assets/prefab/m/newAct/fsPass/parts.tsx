import type { NodeProps } from '#engine/markup';
import { Card, Scroll } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';

const WIDTH = 590;

/** A well of prizes, as many as there are. `holder` is filled with `ShowItems`. */
export function PrizeWell({ holder, height }: { holder: NodeProps['node']; height: number }) {
  return (
    <Scroll name="prizes" size={[WIDTH, height]} inset={10} padding={8} ground={<Card deep />}>
      <ItemRow name="items" node={holder} side={84} wrap width={WIDTH - 30} />
    </Scroll>
  );
}
