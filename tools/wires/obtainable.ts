interface Item {
  Id?: number;
  Name?: string;
  EquipPart?: number;
  UseDropId?: number;
  Contain?: string;
}
export interface GoodsRows {
  Cfg_Item: Item[];
  Cfg_Drop: { DropId?: number; DropItemId?: number }[];
  Cfg_Stick: { ItemId?: number; NeedItem?: string }[];
  [table: string]: object[];
}

/** The items that no table gives, by who gives them or why nobody does. */
export const NOT_FROM_TABLES: Record<string, number[]> = {
  'the layers of the dice board pay them': [120_106, 120_107, 120_108, 120_109],
  'monsters of the demon gate drop them': [117_101, 117_102],
  'it comes back with time': [2_501_013],
  'the page of wishes sells the coin, and wishes pay the essence': [111_258, 111_259],
  'they lie on the way of a flight': [961, 962, 963, 964],
  'every role has them': [105_310, 105_320, 105_330],
  'she comes when the fairies open': [110_001],
  'the first logins bring them': [67, 1130, 1601, 102_001],
  'they are gathered in the contested city': [118_000, 118_001, 118_002],
  'a task of the marriage season pays it': [122_800],
  'they stand for a look and are never held': [107_212, 110_009, 5_014_201, 5_014_202],
  'no page takes them': [2_020_066, 109_080, 109_081],
};

const GIVES = /Prize|Reward|Award|Drop|Show|Gift|Gain|Items|ItemStr|Goods|Shop|Mall|ResourceFind/i;
const TAKES = /Cost|Need|Price|GoldType|^Buy$/;
const ONE_ITEM = /(Item|Gold)(I[dD]|Type)?$/;
const AMOUNTS = /^[[\]\d:|,;]+$/;

/** The items of "id:count|id:count", or of a column that names one. */
function itemsIn(column: string, value: unknown): number[] {
  if (typeof value === 'number') return ONE_ITEM.test(column) ? [value] : [];
  return typeof value === 'string' && AMOUNTS.test(value) ? (value.match(/(?<![\d:])\d+/g) ?? []).map(Number) : [];
}

/** Columns that look like amounts of items, by what they hold. */
const NO_GOODS: Record<string, string[]> = {
  'ranks, and the mails that reward them': ['Cfg_BangDanJJ_Boss.RankAwards'],
  looks: [
    'Cfg_DirectBuyGift.PrizeShow',
    'Cfg_ActXunBaoWish.WishItemShow',
    'Cfg_Item.ShowItemShape',
    'Cfg_ActGiftNew.Cartoon',
  ],
  'the kinds of pets that an awakening takes': ['Cfg_PetAwaken.Cost'],
  'no window raises this line, so it has no goods': ['Cfg_Grade_Beast.NeedItem'],
};
const SKILLS = /Skill/;
const AMOUNTS_OF_ITEMS = /^\d+(:\d+)+(\|\d+(:\d+)+)*$/;

/** The prizes, prices and offers of an item that has no row: their cell is blank, and the bag cannot hold it. */
export function checkKnown(rows: GoodsRows): string[] {
  const known = new Set(rows.Cfg_Item.map(({ Id }) => Id));
  const others = Object.values(NO_GOODS).flat();
  const faults = Object.entries(rows).flatMap(([table, list]) =>
    list.flatMap((row) =>
      Object.entries(row).flatMap(([column, value]) => {
        const name = `${table}.${column}`;
        const isGoods =
          (GIVES.test(name) || TAKES.test(column)) && !SKILLS.test(column) && AMOUNTS_OF_ITEMS.test(value);
        const lost = isGoods && !others.includes(name) ? itemsIn(column, value).filter((id) => !known.has(id)) : [];
        return lost.map((id) => `${name} names the item ${id}, which has no row`);
      }),
    ),
  );
  return [...new Set(faults)];
}

interface Deal {
  takes: number[];
  gives: number[];
}

/** What can be had for what: rows of shops and prizes, recipes and chests. */
function dealsOf(rows: GoodsRows): Deal[] {
  const { Cfg_Item, Cfg_Drop, Cfg_Stick, ...others } = rows;
  const inChests = Cfg_Drop.flatMap(({ DropId, DropItemId = 0 }) => {
    const chests = Cfg_Item.flatMap(({ Id = 0, UseDropId }) => (UseDropId === DropId ? [[Id]] : []));
    // The other drops are a monster's or a prize's.
    return (chests.length > 0 ? chests : [[]]).map((takes: number[]) => ({ takes, gives: [DropItemId] }));
  });
  return [
    ...inChests,
    ...Cfg_Item.map(({ Id = 0, Contain }) => ({ takes: [Id], gives: itemsIn('', Contain) })),
    ...Cfg_Stick.map(({ ItemId = 0, NeedItem }) => ({ takes: itemsIn('', NeedItem), gives: [ItemId] })),
    ...Object.entries(others).flatMap(([table, list]) =>
      list.map((row) => {
        const columns = Object.entries(row);
        const costs = columns.filter(([column]) => TAKES.test(column));
        const gains = columns.filter(([column]) => !TAKES.test(column) && GIVES.test(`${table}.${column}`));
        return {
          takes: costs.flatMap(([column, value]) => itemsIn(column, value)),
          gives: gains.flatMap(([column, value]) => itemsIn(column, value)),
        };
      }),
    ),
  ].filter(({ gives }) => gives.length > 0);
}

/** The items that an ordinary player cannot get: nothing gives or sells them, or only for what he cannot get either. */
export function checkObtainable(rows: GoodsRows, excused: Record<string, number[]>): string[] {
  const listed = Object.values(excused).flat();
  const pieces = rows.Cfg_Item.flatMap(({ Id = 0, EquipPart }) => (EquipPart ? Id : []));
  const had = new Set(pieces);
  const fromTables = new Set<number>();
  let deals = dealsOf(rows);
  for (const id of listed) had.add(id);
  for (let left = -1; left !== deals.length; ) {
    left = deals.length;
    deals = deals.filter(({ takes, gives }) => {
      if (!takes.every((id) => had.has(id))) return true;
      for (const id of gives) {
        had.add(id);
        fromTables.add(id);
      }
      return false;
    });
  }
  return [
    ...rows.Cfg_Item.flatMap(({ Id = 0, Name }) =>
      had.has(Id) ? [] : `item ${Id} ${Name} is given and sold by nobody whom an ordinary player can reach`,
    ),
    ...listed.filter((id) => fromTables.has(id)).map((id) => `item ${id} comes from a table: take it off the list`),
  ];
}
