import { String2Item } from '#m/uts/itemTexts';
import { getL } from '#m/uts/packedNumbers';
import { feature, type Player, slice } from '#sandbox/feature';
import { attrs, setAttrs } from '#sandbox/features/role';
import { Cfg_Attr_Relation } from '#table/attributes';
import { BAG_PLACE_PRICE, Cfg_Attribute, Cfg_Drop, Cfg_Item, gearId, ITEM } from '#table/items';
import { ProtoId } from '#types/proto';

export interface Amount {
  IId: number;
  N: number;
}

type Held = Amount & { Id: string; Pos: number };
type Change = { T: number; Item: Held };

const [NEW, CHANGED, REMOVED] = [0, 1, 2];
const TAG = { done: 0, failed: 1, fewItems: 3, fewCoins: 4, lowLevel: 5 };
const WORN = 2;
const FIRST_SIZE = 200;
const PLACES_PER_EXTENSION = 5;
const MOST_EXTENSIONS = 160;
const SIDE_BAG_SIZE = 50;

const CURRENCIES: Partial<Record<number, 'Coin1' | 'Coin3' | 'Coin4' | 'Exp'>> = {
  [ITEM.jade]: 'Coin3',
  [ITEM.ingot]: 'Coin4',
  [ITEM.silver]: 'Coin1',
  [ITEM.experience]: 'Exp',
};
const ROWS = new Map(Cfg_Item.map((row) => [row.Id, row]));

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

const grantHooks: ((player: Player) => void)[] = [];

/** Runs after every grant: the place to turn experience into levels. Call it at the top of a module. */
export function onGranted(hook: (player: Player) => void): void {
  grantHooks.push(hook);
}

export function countOf(player: Player, itemId: number): number {
  const currency = CURRENCIES[itemId];
  if (currency) return attrs(player)[currency];
  return unworn(player).reduce((sum, held) => sum + (held.IId === itemId ? held.N : 0), 0);
}

/** Gives items and currencies, and tells the client. A prize is never lost, so the bag may hold more than its size. */
export function grant(player: Player, amounts: readonly Amount[]): void {
  const gains = amounts.filter(({ N }) => N > 0);
  const currencies = gains.filter(({ IId }) => CURRENCIES[IId]);
  const changes = gains.filter(({ IId }) => !CURRENCIES[IId]).flatMap((gain) => put(player, gain));
  for (const { IId, N } of currencies) addCurrency(player, IId, N);
  tell(player, changes, currencies);
  for (const hook of grantHooks) hook(player);
}

/** Takes all of it, or nothing. */
export function spend(player: Player, costs: readonly Amount[]): boolean {
  const needed = new Map<number, number>();
  for (const { IId, N } of costs) needed.set(IId, (needed.get(IId) ?? 0) + N);
  if ([...needed].some(([id, count]) => count < 0 || countOf(player, id) < count)) return false;
  const changes: Change[] = [];
  for (let [id, left] of needed) {
    if (CURRENCIES[id]) addCurrency(player, id, -left);
    for (const held of unworn(player).filter(({ IId }) => IId === id)) {
      const taken = Math.min(left, held.N);
      if (taken > 0) changes.push(take(player, held, taken));
      left -= taken;
    }
  }
  tell(player, changes);
  return true;
}

export function isBagFull(player: Player): boolean {
  return unworn(player).filter(partOf).length >= sizeOf(player);
}

/** What the worn equipment adds. Wearing adds the difference to the role; whoever sets these anew adds it himself. */
export function gearBonus(player: Player): { Hp: number; Atk: number; Def: number; FightValue: number } {
  const worn = bag(player).items.filter(({ Pos }) => Pos === WORN);
  const sets = worn.map(({ IId }) => Cfg_Attribute.find(({ Id }) => Id === ROWS.get(IId)?.AttrId));
  const total = (type = 0) => sets.reduce((sum, set) => sum + (set?.[`Attr_${type}`] ?? 0), 0);
  const value = Cfg_Attr_Relation.reduce((sum, { Id, FightValue = 0 }) => sum + total(Id) * FightValue, 0);
  return { Hp: total(1), Atk: total(2), Def: total(3), FightValue: Math.floor(value) };
}

const unworn = (player: Player) => bag(player).items.filter(({ Pos }) => Pos !== WORN);
const partOf = ({ IId }: Held) => ROWS.get(IId)?.EquipPart ?? 0;
const sizeOf = (player: Player) => FIRST_SIZE + PLACES_PER_EXTENSION * attrs(player).BagExtend;

/** Undefined unless every one of them lies in the bag. */
function find(player: Player, ids: readonly string[]): Held[] | undefined {
  const found = unworn(player).filter(({ Id }) => ids.includes(Id));
  return ids.length > 0 && found.length === ids.length ? found : undefined;
}

function addCurrency(player: Player, itemId: number, amount: number): void {
  setAttrs(player, { [String(CURRENCIES[itemId])]: countOf(player, itemId) + amount });
}

function put(player: Player, { IId, N }: Amount): Change[] {
  const row = ROWS.get(IId);
  if (!row) throw new Error(`there is no item ${IId}`);
  const state = bag(player);
  const stack = row.IsPlie ? state.items.find((held) => held.IId === IId) : undefined;
  if (stack) {
    stack.N += N;
    return [{ T: CHANGED, Item: { ...stack } }];
  }
  const counts: number[] = row.IsPlie ? [N] : Array(N).fill(1);
  const made = counts.map((count) => ({ Id: `i${state.made++}`, IId, N: count, Pos: 0 }));
  state.items.push(...made);
  return made.map((held) => ({ T: NEW, Item: { ...held } }));
}

function take(player: Player, held: Held, count: number): Change {
  held.N -= count;
  bag(player).items = bag(player).items.filter(({ N }) => N > 0);
  return { T: held.N > 0 ? CHANGED : REMOVED, Item: { ...held } };
}

function tell(player: Player, Changes: Change[], Currencies: Amount[] = []): void {
  if (bag(player).sent && Changes.length + Currencies.length > 0) {
    player.send(ProtoId.S2CBagChange_ID, { Changes, Currencies });
  }
}

function use(player: Player, id: string, count: number): number {
  const [held] = find(player, [id]) ?? [];
  if (!held || count < 1 || count > held.N) return TAG.fewItems;
  const contents = Cfg_Drop.filter(({ DropId }) => DropId === ROWS.get(held.IId)?.UseDropId);
  if (contents.length === 0) return TAG.failed;
  tell(player, [take(player, held, count)]);
  grant(
    player,
    contents.map(({ DropItemId, DropNum }) => ({ IId: DropItemId, N: DropNum * count })),
  );
  return TAG.done;
}

function sell(player: Player, ids: string[]): number {
  const goods = find(player, ids);
  if (!goods?.every(({ IId }) => ROWS.get(IId)?.SellCon)) return TAG.failed;
  const takings = new Map<number, number>();
  for (const { IId, N } of goods) {
    const { id, num } = String2Item(ROWS.get(IId)?.SellCon);
    takings.set(id, (takings.get(id) ?? 0) + num * N);
  }
  tell(
    player,
    goods.map((held) => take(player, held, held.N)),
  );
  grant(
    player,
    [...takings].map(([IId, N]) => ({ IId, N })),
  );
  return TAG.done;
}

function wear(player: Player, ids: string[]): number {
  const pieces = find(player, ids);
  if (!pieces?.every(partOf)) return TAG.failed;
  const role = attrs(player);
  if (pieces.some(({ IId }) => (ROWS.get(IId)?.Level ?? 0) > getL(role.Level))) return TAG.lowLevel;
  const before = gearBonus(player);
  const changes: Change[] = [];
  for (const piece of pieces) {
    const replaced = bag(player).items.filter((held) => held.Pos === WORN && partOf(held) === partOf(piece));
    for (const held of [...replaced, piece]) {
      held.Pos = held === piece ? WORN : 0;
      changes.push({ T: CHANGED, Item: { ...held } });
    }
  }
  tell(player, changes);
  const after = gearBonus(player);
  const names = ['Hp', 'Atk', 'Def', 'FightValue'] as const;
  setAttrs(player, Object.fromEntries(names.map((name) => [name, role[name] + after[name] - before[name]])));
  return TAG.done;
}

function extend(player: Player): number {
  const { BagExtend } = attrs(player);
  if (BagExtend >= MOST_EXTENSIONS) return TAG.failed;
  if (!spend(player, [{ ...BAG_PLACE_PRICE, N: BAG_PLACE_PRICE.N * PLACES_PER_EXTENSION }])) return TAG.fewCoins;
  setAttrs(player, { BagExtend: BagExtend + 1 });
  return TAG.done;
}

export default feature({
  onLogin(player) {
    bag(player).sent = true;
    const sizes = { Size: sizeOf(player), BeastSize: SIDE_BAG_SIZE, ZorvanSize: SIDE_BAG_SIZE };
    player.send(ProtoId.S2CRoleBag_ID, { ...sizes, Items: bag(player).items, First: 1, Last: 1 });
  },
  onLeave(player) {
    bag(player).sent = false;
  },
  answers: {
    C2SExchange: (player, { ItemID, Count }) =>
      player.send(ProtoId.S2CExchange_ID, { Tag: use(player, ItemID, Count) }),
    C2SSellItem: (player, { ItemId }) => player.send(ProtoId.S2CSellItem_ID, { Tag: sell(player, ItemId) }),
    C2SWearOneEquip: (player, { ItemId }) => player.send(ProtoId.S2CWearOneEquip_ID, { Tag: wear(player, ItemId) }),
    C2SBagExtend: (player) => player.send(ProtoId.S2CBagExtend_ID, { Tag: extend(player), Size: sizeOf(player) }),
  },
});
