import type { Sample } from '#m/cfg/tables/index';
import { ZORVAN_WEAPONS } from '#s/m/grade/lines';
import { mallPrices, priceOfPiece, worthInMall } from '#table/mallPrices';
import { JADE_PER_YUAN } from '#table/shop';

type Row = Record<string, string | number | undefined>;
export interface OfferRows {
  [table: string]: object[] | undefined;
}

const rowsOf = (rows: OfferRows, table: string) => (rows[table] ?? []) as Row[];
const partsOf = (value: unknown) => (value ? String(value).split('|') : []);
const itemsIn = (goods: unknown) => partsOf(goods).map((part) => Number(part.split(':')[0]));

// What stands beside goods

/** What a direct gift shows, by the ways of `setPrize`. The others show pictures. */
const BY_WAY: Record<string, string> = {
  2: 'skin',
  3: 'skin',
  4: 'skin',
  5: 'skin',
  6: 'skin',
  7: 'skin',
  8: 'figure',
  11: 'figure',
  13: 'item',
  15: 'figure',
  16: 'figure',
  17: 'skin',
  18: 'alien',
  21: 'skin',
  22: 'illusion',
};
const BY_WISH: Record<string, string> = { 4: 'skin', 7: 'hero', 8: 'alien', 9: 'beast' };

interface Offer {
  what: string;
  /** "kind:id". */
  shown: string[];
  goods: unknown[];
}

function offersOf(rows: OfferRows): Offer[] {
  const each = (table: string, id: string, read: (row: Row) => Omit<Offer, 'what'>) =>
    rowsOf(rows, table).map((row) => ({ what: `${table} ${row[id]}`, ...read(row) }));
  return [
    ...each('Cfg_DirectBuyGift', 'GoodID', ({ PrizeShow, ItemStr }) => {
      const [resource, way] = String(PrizeShow).split(':');
      return { shown: BY_WAY[way] ? [`${BY_WAY[way]}:${resource}`] : [], goods: [ItemStr] };
    }),
    ...each('Cfg_TotalRecharge', 'Id', ({ AniType, ResId, ItemStr }) => ({
      shown: AniType === 2 ? [`figure:${ResId}`] : [],
      goods: [ItemStr],
    })),
    ...each('Cfg_ActGiftNew', 'Id', ({ Cartoon, ItemStr }) => ({
      shown: partsOf(Cartoon).map((part) => `figure:${part.split(':')[1]}`),
      goods: [ItemStr],
    })),
    ...each('Cfg_VIP', 'VIPLevel', ({ PrizeResId, Prize }) => ({
      shown: partsOf(PrizeResId).map((id) => `figure:${id}`),
      goods: [Prize],
    })),
    ...each('Cfg_ActXunBaoWish', 'Id', ({ WishItemShow, ItemId }) => {
      const [kind, id] = String(WishItemShow).split(':');
      return { shown: [`${BY_WISH[kind] ?? 'figure'}:${id}`], goods: [ItemId] };
    }),
    ...each('Cfg_SY_ActPassCheck', 'GoodsId', ({ ShowItem, ShowReward }) => ({
      shown: [ShowItem, ...itemsIn(ShowReward)].map((id) => `item:${id}`),
      goods: rowsOf(rows, 'Cfg_SY_PassCheckLevel').map(({ Prize2 }) => Prize2),
    })),
  ];
}

/** By "kind:id", what unlocks it: all the items of one list. */
function keysOf(rows: OfferRows): Map<string, number[][]> {
  const keys = new Map<string, number[][]>();
  function add(shown: string, ...items: unknown[]): void {
    const needed = items.map(Number).filter(Boolean);
    if (needed.length > 0) keys.set(shown, [...(keys.get(shown) ?? []), needed]);
  }
  for (const { Id, AnimId, UnlockItem } of rowsOf(rows, 'Cfg_Skin')) {
    add(`skin:${Id}`, UnlockItem);
    for (const figure of partsOf(AnimId)) add(`figure:${figure}`, UnlockItem);
  }
  for (const { PetId, UnlockItem, ChipId } of rowsOf(rows, 'Cfg_Pet2')) {
    add(`figure:${PetId}`, UnlockItem);
    add(`figure:${PetId}`, ChipId);
  }
  for (const { AnimId, UnlockItem } of rowsOf(rows, 'Cfg_PetA')) add(`figure:${AnimId}`, UnlockItem);
  for (const { Id, UnLockItem } of rowsOf(rows, 'Cfg_Hero')) add(`hero:${Id}`, UnLockItem);
  for (const { Id, UnlockItem } of rowsOf(rows, 'Cfg_Beast')) add(`beast:${Id}`, UnlockItem);
  for (const { Id, MPId } of rowsOf(rows, 'Cfg_Alien')) {
    const tablets = rowsOf(rows, 'Cfg_MP_Part').filter((part) => part.MPId === MPId);
    add(`alien:${Id}`, ...tablets.map(({ ItemId }) => ItemId));
  }
  return keys;
}

/** The figures beside goods that none of these unlocks. */
export function checkShown(rows: OfferRows): string[] {
  const keys = keysOf(rows);
  const drops = new Map(rowsOf(rows, 'Cfg_Item').map(({ Id, UseDropId }) => [Number(Id), UseDropId]));
  const inside = (chest: number) =>
    rowsOf(rows, 'Cfg_Drop').filter(({ DropId }) => DropId && DropId === drops.get(chest));
  return offersOf(rows).flatMap(({ what, shown, goods }) => {
    const items = goods.flatMap(itemsIn);
    const held = new Set([...items, ...items.flatMap(inside).map(({ DropItemId }) => Number(DropItemId))]);
    const isBrought = (figure: string) => {
      const lists = figure.startsWith('item:') ? [[Number(figure.slice(5))]] : (keys.get(figure) ?? []);
      return lists.some((needed) => needed.every((item) => held.has(item)));
    };
    return shown
      .filter((figure) => !isBrought(figure))
      .map((figure) => `${what} shows ${figure} and does not bring it`);
  });
}

// Looks

const nameOf = ({ Id, Name }: Row) => `${Id} ${Name}`;
const isUnlocked = ({ UnlockItem }: Row) => Boolean(UnlockItem);
/** A companion's weapon has a picture of its own under the companion's number. */
const figureOf = ({ FuncType, AnimId }: Row) =>
  `${ZORVAN_WEAPONS.includes(Number(FuncType)) ? 'weapon ' : ''}${AnimId}`;

/** The looks that an item unlocks, and the levels of a line, that have the figure of another. */
export function checkLooks(rows: OfferRows): string[] {
  const levels = rowsOf(rows, 'Cfg_SkinGrade');
  const skins = rowsOf(rows, 'Cfg_Skin');
  // The parts of an outfit make one figure.
  const outfits = new Map(
    rowsOf(rows, 'Cfg_SkinSuit').flatMap(({ Id, SkinRequire }) => partsOf(SkinRequire).map((part) => [part, Id])),
  );
  const outfitOf = ({ Id }: Row) => outfits.get(String(Id));

  function twinsIn(list: Row[], keyOf: (row: Row) => string): [row: Row, twin: Row][] {
    const first = new Map<string, Row>();
    return list.flatMap((row): [Row, Row][] => {
      const twin = first.get(keyOf(row));
      if (!twin) first.set(keyOf(row), row);
      return twin && !(outfitOf(row) && outfitOf(row) === outfitOf(twin)) ? [[row, twin]] : [];
    });
  }
  const everyLook = [...levels, ...skins.filter((row) => !isUnlocked(row)), ...skins.filter(isUnlocked)];
  return [
    ...twinsIn(levels, ({ FuncType, AnimId }) => `${FuncType} ${AnimId}`),
    ...twinsIn(everyLook, figureOf).filter(([row]) => isUnlocked(row)),
  ].map(([row, twin]) => `the look ${nameOf(row)} is the figure of ${nameOf(twin)}`);
}

// Discounts

/** Goods that cost more on one shelf than on another, and signs that promise more than the mall's price gives. */
export function checkDiscounts(rows: OfferRows): string[] {
  const shelves: Sample<'Cfg_ShopCity_Data'> = rowsOf(rows, 'Cfg_ShopCity');
  const prices = mallPrices(shelves);
  const yuan = new Map(rowsOf(rows, 'Cfg_ChargeMall').map(({ GoodsId, Money }) => [GoodsId, Number(Money) / 100]));
  const paidFor = (id: unknown, cost: string) =>
    worthInMall(cost, mallPrices([])) || (yuan.get(Number(id)) ?? 0) * JADE_PER_YUAN;

  const apart = shelves.filter((goods) => {
    const price = priceOfPiece(goods);
    return price && Math.abs(price - (prices.get(goods.ItemID ?? 0) ?? 0)) > 1e-6;
  });
  const signs = [
    ...rowsOf(rows, 'Cfg_ActShop').map(({ Id, ItemStr, CostItemId, CostItemNum, DisCount }) => ({
      what: `Cfg_ActShop ${Id}`,
      goods: ItemStr,
      paid: paidFor(Id, `${CostItemId}:${CostItemNum}`),
      percent: 10 * Number(DisCount),
    })),
    ...rowsOf(rows, 'Cfg_SecretMall').map(({ Id, Item, Price, Sale }) => ({
      what: `Cfg_SecretMall ${Id}`,
      goods: Item,
      paid: paidFor(0, String(Price)),
      percent: 10 * Number(Sale),
    })),
    ...rowsOf(rows, 'Cfg_PushGift').map(({ Id, ItemStr, CostItemId, CostItemNum, Worth }) => ({
      what: `Cfg_PushGift ${Id}`,
      goods: ItemStr,
      paid: paidFor(Id, `${CostItemId}:${CostItemNum}`),
      percent: 10_000 / Number(Worth),
    })),
  ];
  return [
    ...apart.map(({ ItemID }) => `item ${ItemID} has two prices in the mall`),
    ...signs.flatMap(({ what, goods, paid, percent }) => {
      const share = (100 * paid) / worthInMall(String(goods), prices);
      return percent && share > percent + 1e-6
        ? `${what} is offered for ${Math.round(percent)} % of its price, and costs ${Math.round(share)} %`
        : [];
    }),
  ];
}
