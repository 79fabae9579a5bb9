/*
 * Builds the top part that the ghost pages share: a horizontal list of heads and, below it, a
 * picture with equipment slots and whatever children the caller lays on it. GhtTop controls the
 * whole, GhtItm a head and GtEqIt a slot, each bound to its own markup by a view call. The
 * settings reach GhtTop and also shape the markup, so they decide which pieces get built. Tapping
 * a slot goes to the slot's own `onTap`.
 */
import type { Children, Settings } from '#engine/markup';
import { art, Badge, COLOR, Column, Picture, Plate, place, Text, TitlePlate, tappable, VirtualList, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Edge, Stand } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { GhtItm } from '#s/m/role/ghost/v/GhtItm';
import { GhtTop } from '#s/m/role/ghost/v/GhtTop';
import { GtEqIt } from '#s/m/role/ghost/v/GtEqIt';
import { EQUIPMENT_PARTS } from '#s/m/role/ids';

const SLOT = 90;

/**
 * Serves as the list's item and gets its content through refs. The level sits inside the `unlock`
 * node, so hiding that node removes the number too.
 */
const Head = view(GhtItm, (self) =>
  tappable(
    <node name="GhtItm" size={[122, 116]}>
      <sprite name="bg" ref={self.bg} size={[88, 88]} y={12} />
      <sprite name="icon" ref={self.icon} size={[76, 76]} y={12} />
      <sprite name="sel" node={self.sel} src={art('cell-chosen')} size={[98, 98]} y={12} />
      <node name="unlock" node={self.unlock}>
        <Text ref={self.lv} role="count" fontSize={18} align="right" x={40} y={-19} />
      </node>
      <sprite name="inBattle" node={self.inBattle} src={art('tag')} size={[38, 28]} x={-32} y={42}>
        <Text role="count" fontSize={18} text="战" />
      </sprite>
      <Text ref={self.LabelName} fontSize={20} size={[120, 26]} y={-46} />
      <Badge node={self.redot} x={40} y={48} />
    </node>,
  ),
);

/**
 * Takes a ref alone; name and position are put on from outside by `place`. The selection frame is
 * 10 larger than the slot, so it shows around the item, and it starts hidden.
 */
function Slot({ ref }: Pick<Settings<GtEqIt>, 'ref'>) {
  return view(
    GtEqIt,
    (self) =>
      tappable(
        <sprite src={art('cell-0')} size={[SLOT, SLOT]}>
          <sprite name="icon" ref={self.icon} size={[60, 60]} opacity={170} />
          <sprite name="cross" node={self.cross} src={art('round-plus')} size={[28, 28]} x={24} y={-24} />
          <ItemCell ref={self.bgItem} side={SLOT} />
          <sprite name="sel" node={self.sel} src={art('cell-chosen')} size={[SLOT + 10, SLOT + 10]} active={false} />
          <Badge name="img_hongdian" node={self.red} x={38} y={38} />
        </sprite>,
        { onTap: self.onTap },
      ),
    { ref },
  );
}

/**
 * Picks the settings from GhtTop itself, so a changed type there carries over to the callers. The
 * height and children concern the markup alone and are split off before the rest goes to GhtTop.
 */
type HeaderProps = Pick<Settings<GhtTop>, 'ref' | 'checkEqp' | 'showsWeapon'> & { height: number; children?: Children };

/** The heads, and a picture of that height on which the children lie. With `checkEqp` the slots stand at its left, without a figure. */
export function Header({ height, children, ...settings }: HeaderProps) {
  const { checkEqp, showsWeapon } = settings;
  // Counts from 0, unlike a part number. Index 6 is the second slot of the second column: with
  // `checkEqp` it lies at -162, 124, otherwise at 266, 102. The two left columns centre on -213,
  // which is where the plate behind them stands.
  const placeOf = (at: number) =>
    checkEqp
      ? { x: at < 5 ? -264 : -162, y: 248 - (at % 5) * 124 }
      : { x: at < 5 ? -266 : 266, y: 204 - (at % 5) * 102 };
  // With `checkEqp` the stand and the title are inactive but still built, so the refs inside them
  // remain bound. With `showsWeapon` the slots are not built at all, so nothing here fills
  // `self.slots`. The title's y follows the given height and stays 42 below the top edge.
  return view(
    GhtTop,
    (self) => (
      <Column name="NodeTop" width={652} gap={4}>
        <VirtualList
          name="heads"
          horizontal
          ref={self.topList}
          render={self.renderHead}
          item={Head}
          size={[652, 120]}
          gap={8}
        />
        <Picture
          ref={self.backdrop}
          src={checkEqp ? 'i/m/role/role/stage' : 'i/m/role/huanShen/bg_jin'}
          height={height}
        >
          <Stand node={self.stand} y={-116} active={!checkEqp}>
            <node name="aura" node={self.gradEfNd} />
            <node name="figure" node={self.figure} />
            <Power ref={self.power} y={-98} />
          </Stand>
          <Edge side="top" height={height}>
            <TitlePlate label={{ ref: self.title }} width={270} y={height / 2 - 42} active={!checkEqp} />
          </Edge>
          {checkEqp && (
            <Plate size={[214, 690]} x={-213} y={20}>
              <Text role="light" color={COLOR.gold} text="已穿戴装备" y={314} />
            </Plate>
          )}
          {!showsWeapon &&
            EQUIPMENT_PARTS.map((_, at) => place(<Slot ref={self.slots[at]} />, { name: `item${at}`, ...placeOf(at) }))}
          {children}
        </Picture>
      </Column>
    ),
    settings,
  );
}
