/** What the layouts of pet equipment share. */

import type { Label, Node } from '#engine';
import type { Bindings, NodeProps, Settings, Slot } from '#engine/markup';
import { art, Badge, Btn, Card, COLOR, place, Text, VirtualList, type VirtualListProps, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import type { PetHed } from '#s/com/pet/v/PetHed';
import { PetECI } from '#s/m/pet/equip/v/com/PetECI';
import { PetESlot } from '#s/m/pet/equip/v/com/PetESlot';
import { PetHead } from '../com/parts';

/** The room of a page of the equipment window. */
export const PAGE = [590, 718] as const;

/** With `chooses` it can be marked as chosen, and shows its wearer. */
export function PartSlot({
  ref,
  chooses,
  ...props
}: NodeProps & Pick<Settings<PetESlot>, 'ref'> & { chooses?: boolean }) {
  const slot = view(
    PetESlot,
    (self) => (
      <node size={[104, 116]}>
        {chooses && (
          <Card deep name="select" node={self.select} size={[114, 122]} y={2}>
            <sprite src={art('cell-chosen')} size={[114, 122]} />
          </Card>
        )}
        <ItemCell ref={self.cell} side={chooses ? 80 : 88} y={14} />
        <sprite name="icon" ref={self.icon} size={[66, 66]} y={14} opacity={150} />
        <sprite name="locked" node={self.lockMark} src={art('lock')} y={14} />
        {chooses && <PetHead name="NodePet" ref={self.wearer} scale={0.34} x={32} y={-18} />}
        <Text name="name" ref={self.title} role="name" fontSize={17} size={[98, 24]} y={-45} />
        <Badge node={self.reddot} x={-38} y={52} />
      </node>
    ),
    { ref },
  );
  return place(slot, props);
}

type FactsProps = { title: Slot<Label>; fight: Slot<Label>; effect: Slot<Label>; wearer: Slot<PetHed> };

/** Name, fight value, effect and wearer, between a row's cell and its button. */
export function Facts({ title, fight, effect, wearer }: FactsProps) {
  return (
    <>
      <Text name="LabelName" ref={title} role="name" align="left" x={-178} y={18} />
      <Text name="LabelFight" ref={fight} fontSize={20} align="left" x={-178} y={-18} />
      <Text name="LabelEffect" ref={effect} fontSize={20} color={COLOR.red} align="left" x={-48} y={-18} />
      <PetHead name="NodePet" ref={wearer} scale={0.52} x={104} y={-7} />
    </>
  );
}

const pieceRow = view(PetECI, (self: Bindings<PetECI>) => (
  <Card size={[568, 96]}>
    <ItemCell ref={self.cell} side={78} x={-230} />
    <Facts title={self.title} fight={self.fight} effect={self.effect} wearer={self.wearer} />
    <Btn name="act" node={self.button} form="s" tone="jade" label={{ ref: self.word }} onTap={self.act} x={208}>
      <Badge x={52} y={18} />
    </Btn>
  </Card>
));

export function PieceList({ height, empty, y, ...list }: VirtualListProps & { height: number; empty: Slot<Node> }) {
  return (
    <node name="pieces" size={[PAGE[0], height]} y={y ?? 0}>
      <VirtualList item={pieceRow} size={[PAGE[0], height]} gap={4} inset={7} ground={<Card deep />} {...list} />
      <Text name="SpriteNo" node={empty} role="heading" text="暂无可选的装备" />
    </node>
  );
}
