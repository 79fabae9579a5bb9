import type { NodeProps, Settings } from '#engine/markup';
import { CELL, type FlowProps, Grid, place, Row, Text, use, view } from '#kit';
import { BgItem, CELL_SIDE } from '#s/com/item/BgItem';
import { ItemSlots } from '#s/com/item/ItemSlots';
import { NAME_ROOM } from '#s/com/item/itemLists';

/** The heavy outline is their ground: they lie on every quality's colour and on the icon. */
const figure = { role: 'count', fontSize: 18, outline: ['#1a0c06', 3], active: false } as const;

const cell = view(BgItem, (self) => (
  <sprite name="BgItem" src="i/com/b/zbbg_bai" size={[CELL_SIDE, CELL_SIDE]}>
    <sprite name="icon" ref={self.icon} size={[74, 74]} />
    <node name="border" node={self.border} />
    <Text {...figure} name="level" ref={self.level} fontSize={16} align="left" x={-39} y={29} />
    <Text {...figure} name="micon" ref={self.micon} fontSize={16} color="#ffd877" align="left" x={-39} y={9} />
    <Text {...figure} name="num" ref={self.num} align="right" x={38} y={-27} />
    <Text role="name" name="itemName" ref={self.itemName} fontSize={18} size={[102, 24]} y={-61} />
  </sprite>
));

export default cell;

type CellLook = {
  side?: number;
  /** Names stand on a dark ground, not on paper. */
  onDark?: boolean;
};

/** An item cell of any size; `ref` is its `BgItem`. `named` keeps room for the name below it. */
export function ItemCell({
  side = CELL.dialog,
  onDark,
  named,
  ref,
  children,
  ...props
}: NodeProps & CellLook & { named?: boolean; ref?: Settings<BgItem>['ref'] }) {
  const below = named ? side * NAME_ROOM : 0;
  return (
    <node name="cell" size={[side, side + below]} {...props}>
      {place(cell, { scale: side / CELL_SIDE, y: below / 2, with: [use(BgItem, { ref, onDark })] })}
      {children}
    </node>
  );
}

type RowLook = CellLook & { wrap?: boolean; fits?: number };

/**
 * The holder that `ViewBlock.ShowItems` and its kin fill. With `wrap` it starts a new line at its `width`; of more cells
 * than it `fits` all shrink.
 */
export function ItemRow({ side = CELL.row, onDark, wrap, fits, ...props }: FlowProps & RowLook) {
  const holder = wrap ? (
    <Grid name="items" gap={12} justify="center" {...props} />
  ) : (
    <Row name="items" gap={12} height={side} {...props} />
  );
  return place(holder, { with: [use(ItemSlots, { side, onDark, fits })] });
}
