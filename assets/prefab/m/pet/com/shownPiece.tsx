import type { NodeProps, Slot } from '#engine/markup';
import { art, Text } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import type { BgItem } from '#s/com/item/BgItem';

/** One part of a pet's equipment, for `showPetPiece`. */
export function ShownPiece({ cell, ...props }: NodeProps & { cell: Slot<BgItem> }) {
  return (
    <node size={[132, 122]} {...props}>
      <ItemCell ref={cell} side={88} y={15} />
      <sprite name="icon" size={[60, 60]} opacity={140} y={15} />
      <sprite name="Sprite" src={art('lock')} y={15} />
      <node name="nameBox" y={-46}>
        <Text name="name" fontSize={20} />
      </node>
    </node>
  );
}
