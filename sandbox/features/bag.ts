import { ChangeCode, EquipType, ItemType, WORN } from '#s/m/bag/itemKinds';
import { starFactor } from '#s/m/bag/meltRules';
import { CURRENCY_ATTRS, MOST_EXTENSIONS, PLACES_PER_EXTENSION } from '#s/m/bag/rules';
import { feature, type Player, slice } from '#sandbox/feature';
import { type Amount, amountsOf, type Goods } from '#sandbox/services/amounts';
import { dropOf } from '#sandbox/services/luck';
import { tables } from '#sandbox/services/tables';
import { TAG } from '#sandbox/services/tags';
import { BAG_PLACE_PRICE, FEW_COINS, gearId, ITEM } from '#table/items';
import { type ItemData, ProtoId, type Sent } from '#types/proto';
import { turnIntoLevels } from './level';
import { attrs, setAttrs } from './role';
import { refreshStrength } from './strength';

/** One instance or stack. `Pos` is 2 while it is worn or inlaid. */
export type Held = Sent<ItemData> & Amount & { Id: string; Pos: number };
type Change = { T: number; Item: Held };

/** The `ObjType` of the role's own equipment. */
const ROLE_GEAR = 7;
const FIRST_SIZE = 200;
const SIDE_BAG_SIZE = 50;
const SIDE_BAGS: Partial<Record<number, 'Beast' | 'Zorvan'>> = {
  [EquipType.Beast]: 'Beast',
  [EquipType.Zorvan]: 'Zorvan',
};
const VETERAN = { tier: 5, quality: 4, parts: 10, materials: 999, usables: 10 };

type Currency = (typeof CURRENCY_ATTRS)[keyof typeof CURRENCY_ATTRS] | 'Exp';
const CURRENCIES: Partial<Record<number, Currency>> = { ...CURRENCY_ATTRS, [ITEM.experience]: 'Exp' };

const STARTING_BAG: Amount[] = [
  ...[gearId(0, 1, 3), gearId(0, 7, 2), gearId(0, 10, 1), gearId(0, 6, 1), gearId(0, 5, 4), gearId(1, 4, 3)]
    .concat(gearId(2, 1, 5))
    .map((IId) => ({ IId, N: 1 })),
  { IId: ITEM.gift, N: 1 },
  { IId: ITEM.pouch, N: 3 },
  { IId: ITEM.woodChest, N: 2 },
  { IId: ITEM.greenPill, N: 5 },
  { IId: ITEM.forgeStone, N: 30 },
  { IId: ITEM.herb, N: 18 },
  { IId: ITEM.gourd, N: 6 },
  { IId: ITEM.talisman, N: 4 },
  { IId: ITEM.scroll, N: 2 },
  { IId: ITEM.pearl, N: 1 },
  { IId: ITEM.phoenixFeather, N: 1 },
  { IId: ITEM.ruby, N: 2 },
  { IId: ITEM.sapphire, N: 1 },
];

const bag = slice(() => ({
  items: STARTING_BAG.map((amount, index): Held => ({ ...amount, Id: `i${index}`, Pos: 0 })),
  made: STARTING_BAG.length,
  sent: false,
}));

export const bagSettings = slice(() => ({ Auto: 0, BeastSize: SIDE_BAG_SIZE, ZorvanSize: SIDE_BAG_SIZE }));

export function countOf(player: Player, itemId: number): number {
  const currency = CURRENCIES[itemId];
  if (currency) return attrs(player)[currency];
  return unworn(player).reduce((sum, held) => sum + (held.IId === itemId ? held.N : 0), 0);
}

/**
 * Gives items and currencies, tells the client, and answers the instances and stacks that they went to.
 * A prize is never lost, so the bag may hold more than its size.
 */
export function grant(player: Player, goods: Goods): Held[] {
  noteEarned(player, goods);
  return handOver(player, goods);
}

export function noteEarned(player: Player, goods: Goods): void {
  for (const { onEarned } of player.world.features) onEarned?.(player, amountsOf(goods));
}

/** Like `grant`, for what was earned before. */
export function handOver(player: Player, goods: Goods): Held[] {
  const { features } = player.world;
  const gains = amountsOf(goods).filter((gain) => gain.N > 0 && !features.some(({ takes }) => takes?.(player, gain)));
  const currencies = gains.filter(({ IId }) => CURRENCIES[IId]);
  const items = gains.filter(({ IId }) => !CURRENCIES[IId]);
  const changes = items.flatMap((gain) => put(player, gain));
  for (const { IId, N } of currencies) addCurrency(player, IId, N);
  tell(player, changes, currencies);
  turnIntoLevels(player);
  return changes.map(({ Item }) => Item);
}

/** The tag that names what is lacking; 0 for a cost that can be paid. */
export function lackOf(player: Player, cost: readonly Amount[]): number {
  const lacking = cost.find(({ IId, N }) => countOf(player, IId) < N);
  if (!lacking) return TAG.done;
  return CURRENCIES[lacking.IId] ? (FEW_COINS[lacking.IId] ?? TAG.fewCoins) : TAG.fewItems;
}

/** Takes all of a cost, `times` over, or nothing. Answers the tag. With `autoBuy` what is lacking costs its price. */
export function pay(player: Player, cost: Goods, { times = 1, autoBuy = false } = {}): number {
  const asked = amountsOf(cost, times);
  if (!Number.isInteger(times) || times < 1 || asked.some(({ N }) => !(N > 0))) return TAG.failed;
  const needed = autoBuy ? amountsOf(asked.map((amount) => withLackBought(player, amount))) : asked;
  const lack = lackOf(player, needed);
  if (lack) return lack;
  const changes: Change[] = [];
  for (let { IId: id, N: left } of needed) {
    if (CURRENCIES[id]) addCurrency(player, id, -left);
    for (const held of unworn(player).filter(({ IId }) => IId === id)) {
      const taken = Math.min(left, held.N);
      if (taken > 0) changes.push(take(player, held, taken));
      left -= taken;
    }
  }
  tell(player, changes);
  for (const { onSpent } of player.world.features) onSpent?.(player, needed);
  return TAG.done;
}

function withLackBought(player: Player, { IId, N }: Amount): Goods {
  const lack = N - countOf(player, IId);
  const price = player.world.features.map(({ priceOf }) => priceOf?.(IId)).find(Boolean);
  return lack > 0 && price ? [{ IId, N: N - lack }, amountsOf(price, lack)] : { IId, N };
}

/** After something was unlocked: its items that are left come anew, as whatever its feature's `takes` makes of them. */
export function exchangeSpares(player: Player, IId: number): void {
  const spares = { IId, N: countOf(player, IId) };
  if (spares.N > 0 && pay(player, spares) === TAG.done) grant(player, spares);
}

/** Whether there is no room for the role's equipment; given goods, whether they hold some that would find none. */
export function isBagFull(player: Player, goods?: Goods): boolean {
  const coming = goods === undefined ? 1 : amountsOf(goods).reduce((sum, each) => sum + (partOf(each) && each.N), 0);
  return coming > 0 && unworn(player).filter(partOf).length + coming > sizeOf(player);
}

/** All that the player has, worn or not. After changing the fields of one, call `tellItems`. */
export const itemsOf = (player: Player): readonly Held[] => bag(player).items;

/** Undefined unless every one of these instances lies in the bag, unworn. */
export function findItems(player: Player, ids: readonly string[]): Held[] | undefined {
  const found = unworn(player).filter(({ Id }) => ids.includes(Id));
  return ids.length > 0 && found.length === ids.length ? found : undefined;
}

export function tellItems(player: Player, changed: readonly Held[]): void {
  tell(
    player,
    changed.map((Item) => ({ T: ChangeCode.Changed, Item })),
  );
}

/** Takes whole instances away. */
export function removeItems(player: Player, items: readonly Held[]): void {
  tell(
    player,
    items.map((held) => take(player, held, held.N)),
  );
}

/** The role's own equipment that is worn. */
export const wornGear = (player: Player) => itemsOf(player).filter((held) => held.Pos === WORN && partOf(held));

/** The attribute sets of that equipment. */
export const gearShare = (player: Player) => wornGear(player).map(({ IId }) => rowOf(IId).AttrId);

const unworn = (player: Player) => bag(player).items.filter(({ Pos }) => Pos !== WORN);
const partOf = ({ IId }: Amount) => (tables.Cfg_Item_Data[IId]?.ObjType === ROLE_GEAR ? rowOf(IId).EquipPart : 0);
const wornIn = (player: Player, slot: string) =>
  itemsOf(player).filter((held) => held.Pos === WORN && slotOf(held) === slot);
const sizeOf = (player: Player) => FIRST_SIZE + PLACES_PER_EXTENSION * attrs(player).BagExtend;

/** Where the role or an advancement line wears the piece; empty for anything else. */
function slotOf({ IId }: Amount): string {
  const { ObjType, EquipPart } = rowOf(IId);
  return EquipPart && (ObjType === ROLE_GEAR || ObjType in tables.Cfg_Grade_Data) ? `${ObjType}:${EquipPart}` : '';
}

function rowOf(itemId: number) {
  const row = tables.Cfg_Item_Data[itemId];
  if (!row) throw new Error(`there is no item ${itemId}`);
  return row;
}

function addCurrency(player: Player, itemId: number, amount: number): void {
  setAttrs(player, { [String(CURRENCIES[itemId])]: countOf(player, itemId) + amount });
}

function put(player: Player, { IId, N }: Amount): Change[] {
  const row = rowOf(IId);
  const state = bag(player);
  const stack = row.IsPlie ? unworn(player).find((held) => held.IId === IId) : undefined;
  if (stack) {
    stack.N += N;
    return [{ T: ChangeCode.Changed, Item: stack }];
  }
  const counts: number[] = row.IsPlie ? [N] : Array(N).fill(1);
  const made = counts.map((count) => ({ Id: `i${state.made++}`, IId, N: count, Pos: 0 }));
  state.items.push(...made);
  return made.map((held) => ({ T: ChangeCode.New, Item: held }));
}

function take(player: Player, held: Held, count: number): Change {
  held.N -= count;
  bag(player).items = bag(player).items.filter(({ N }) => N > 0);
  return { T: held.N > 0 ? ChangeCode.Changed : ChangeCode.Removed, Item: held };
}

function tell(player: Player, Changes: Change[], Currencies: Amount[] = []): void {
  if (bag(player).sent && Changes.length + Currencies.length > 0) {
    player.send(ProtoId.S2CBagChange_ID, { Changes, Currencies });
  }
}

export function useStack(player: Player, id: string, count: number, choice: number): number {
  const [held] = findItems(player, [id]) ?? [];
  if (!held || count < 1 || count > held.N) return TAG.fewItems;
  const { UseDropId, Type } = rowOf(held.IId);
  const contents = dropOf(UseDropId).filter(({ IId }) => Type !== ItemType.Choice || IId === choice);
  if (contents.length === 0) return TAG.failed;
  tell(player, [take(player, held, count)]);
  grant(player, amountsOf(contents, count));
  return TAG.done;
}

function sell(player: Player, ids: string[]): number {
  const goods = findItems(player, ids);
  if (!goods?.every(({ IId }) => rowOf(IId).SellCon)) return TAG.failed;
  const takings = goods.map(({ IId, N, Star }) =>
    amountsOf(rowOf(IId).SellCon, N * starFactor(Star || rowOf(IId).Star)),
  );
  removeItems(player, goods);
  grant(player, takings);
  return TAG.done;
}

export function wear(player: Player, ids: string[]): number {
  const pieces = findItems(player, ids);
  if (!pieces?.every(slotOf)) return TAG.failed;
  if (!pieces.every(({ IId }) => rowOf(IId).Level <= attrs(player).Level)) return TAG.lowLevel;
  const changed = new Set<Held>();
  for (const piece of pieces) {
    for (const held of [...wornIn(player, slotOf(piece)), piece]) {
      held.Pos = held === piece ? WORN : 0;
      changed.add(held);
    }
  }
  tellItems(player, [...changed]);
  refreshStrength(player);
  return TAG.done;
}

function extend(player: Player): number {
  const { BagExtend } = attrs(player);
  const tag = BagExtend < MOST_EXTENSIONS ? pay(player, BAG_PLACE_PRICE, { times: PLACES_PER_EXTENSION }) : TAG.failed;
  if (!tag) setAttrs(player, { BagExtend: BagExtend + 1 });
  return tag;
}

function extendSideBag(player: Player, name: 'Beast' | 'Zorvan') {
  const sizes = bagSettings(player);
  const hasRoom = sizes[`${name}Size`] < Number(tables.Cfg_Config_Data[`${name}MaxSize`]);
  const Tag = hasRoom ? pay(player, BAG_PLACE_PRICE, { times: PLACES_PER_EXTENSION }) : TAG.atTop;
  if (!Tag) sizes[`${name}Size`] += PLACES_PER_EXTENSION;
  return { Tag, Size: sizes[`${name}Size`] };
}

/** The best suit is worn, and there is plenty of every material. */
function equipVeteran(player: Player): void {
  const suit = Array.from({ length: VETERAN.parts }, (_, at) => ({
    IId: gearId(VETERAN.tier, at + 1, VETERAN.quality),
    N: 1,
  }));
  wear(
    player,
    grant(player, suit).map(({ Id }) => Id),
  );
  grant(
    player,
    Object.values(ITEM)
      .filter((id) => rowOf(id).IsPlie)
      .map((IId) => ({ IId, N: rowOf(IId).OneKeyUse ? VETERAN.usables : VETERAN.materials })),
  );
}

export default feature({
  client: 's/m/bag',
  strength: gearShare,
  onVeteran: equipVeteran,
  onLogin(player) {
    bag(player).sent = true;
    const sizes = { Size: sizeOf(player), ...bagSettings(player) };
    player.send(ProtoId.S2CRoleBag_ID, { ...sizes, Items: bag(player).items, First: 1, Last: 1 });
  },
  onLeave(player) {
    bag(player).sent = false;
  },
  answers: {
    C2SExchange: (player, { ItemID, Count, Param1 }, respond) =>
      respond({ Tag: useStack(player, ItemID, Count, Param1) }),
    C2SSellItem: (player, { ItemId }, respond) => respond({ Tag: sell(player, ItemId) }),
    C2SWearOneEquip: (player, { ItemId }, respond) => respond({ Tag: wear(player, ItemId) }),
    C2SBagExtend(player, { Kind }, respond) {
      const side = SIDE_BAGS[Kind];
      const reply = side ? extendSideBag(player, side) : { Tag: extend(player), Size: sizeOf(player) };
      respond({ ...reply, Kind });
    },
  },
});
