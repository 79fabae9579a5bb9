import type { Sample } from '#m/cfg/tables/index';
import { BagFn, MeltTab, StickType } from '#s/m/bag/ids';
import { ConstItem, EquipType, ItemType } from '#s/m/bag/itemKinds';
import { ForgeFn } from '#s/m/eqpDev/ids';
import { GEM_NAMES, GEM_TYPES } from '#s/m/eqpDev/kinds';
import { FORGE_ITEM, risenId } from './eqpDev';
import { GHOST_ITEM } from './ghost';
import { Cfg_Item as baseItems, ITEM, SOURCE } from './items';
import { KING_ITEM } from './kingSuit';
import { fn, range, settings } from './rows';
import { MALL, shelf } from './shelves';

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(BagFn.combine, '合成', 15),
  fn(BagFn.refine, '炼化', 30),
  fn(BagFn.breakBeast, '凶兽装备分解', 45),
  fn(BagFn.breakZorvan, 'Zorvan装备分解', 45),
  fn(BagFn.breakKing, '王者装备分解', 45),
];

const SIDE_BAG_CEILING = 300;

export const Cfg_Config: Sample<'Cfg_Config_Data'> = settings({
  AutoMeltVip: 3,
  BeastMaxSize: SIDE_BAG_CEILING,
  ZorvanMaxSize: SIDE_BAG_CEILING,
});

// Melting and decomposing

const QUALITIES = range(8);

export const Cfg_EquipMelt: Sample<'Cfg_EquipMelt'> = [
  ...range(4).map((Quality) => ({
    Tab: MeltTab.normal,
    Quality,
    Gain: `${ITEM.silver}:${200 * Quality}|${ITEM.forgeStone}:${Quality}`,
  })),
  {
    Tab: MeltTab.red,
    Quality: 5,
    Gain: `${ITEM.silver}:2000|${FORGE_ITEM.fragment}:5`,
    LuckyItem: FORGE_ITEM.starStone,
    Rate: 2000,
  },
  ...QUALITIES.map((Quality) => ({
    Tab: MeltTab.grade,
    Quality,
    Gain: `${ITEM.silver}:${300 * Quality}|${FORGE_ITEM.fragment}:${Quality}`,
    LuckyItem: FORGE_ITEM.buildStone,
    Rate: 500 * Quality,
  })),
];

export const Cfg_BagEquipBreak: Sample<'Cfg_BagEquipBreak'> = QUALITIES.flatMap((Quality) => [
  {
    Type: EquipType.Zorvan,
    Quality,
    Gain: `${GHOST_ITEM.starSand}:${Math.ceil(Quality / 2)}|${GHOST_ITEM.essence}:${Quality}`,
  },
  { Type: EquipType.KingSuit, Quality, Gain: `${KING_ITEM.gold}:${5 * Math.max(1, Quality - 3)}` },
]);

// Combining

const SUNDRIES = 11;
const GEAR_GROUPS = [
  { Type: 3001, Title: '武器', part: 1 },
  { Type: 3002, Title: '衣服', part: 7 },
];
const nameOf = (id: number) => baseItems.find(({ Id }) => Id === id)?.Name;

export const Cfg_StickType: Sample<'Cfg_StickType'> = [
  { Type: SUNDRIES, Title: '材料' },
  { Type: ItemType.Gem, Title: '宝石', GN: ForgeFn.gems },
  ...GEM_TYPES.map((type) => ({ Type: ItemType.Gem * 100 + type, Title: GEM_NAMES[type], P: ItemType.Gem })),
  { Type: StickType.byRebirth, Title: '装备', GN: ForgeFn.starUp },
  ...GEAR_GROUPS.map(({ Type, Title }) => ({ Type, Title, P: StickType.byRebirth })),
  { Type: StickType.godRunes, Title: '神符', P: StickType.byRebirth },
];

/** What is made, of what and how many, and its chance where it can fail. A badge invites to it, so it is worth what goes in. */
const MIXTURES: [number, number, number, number?][] = [
  [ITEM.frostHerb, ITEM.herb, 2],
  [ITEM.lingzhi, ITEM.frostHerb, 2],
  [ITEM.goldOre, ITEM.ironOre, 2],
  [ITEM.pearl, ITEM.shard, 2],
  [ITEM.phoenixFeather, ITEM.feather, 10, 8000],
  [ITEM.book, ITEM.scroll, 1],
  [ITEM.bluePill, ITEM.essence, 100],
];

/** They have a use of their own, so no badge invites to mix them. */
const USED_PLAIN = [ITEM.herb];

export const Cfg_Stick: Sample<'Cfg_Stick_Data'> = [
  ...MIXTURES.map(([ItemId, from, count, RateShow = 0]) => ({
    ItemId,
    Type: SUNDRIES,
    Desc: nameOf(ItemId),
    NeedItem: `${from}:${count}`,
    RateShow,
    RedPoint: Number(USED_PLAIN.includes(from)),
  })),
  ...GEAR_GROUPS.flatMap(({ Type, Title, part }) =>
    [1, 2, 3].map((Level) => ({
      ItemId: risenId(Level, 1, part),
      Type: StickType.byRebirth,
      Type2: Type,
      Level,
      RedPoint: 1,
      Desc: `${Level}转1星${Title}`,
      NeedItem: `${FORGE_ITEM.fragment}:${15 * Level}`,
    })),
  ),
];

// Refining

/** The system switch under which last season's tokens may be refined. */
export const SEASON_OVER = 'seasonOver';

const FESTIVE = 1;
const TOKENS = 2;
/** Id, name, quality, filter type, experience, and the day from which it may be refined. */
const LEFTOVERS: [number, string, number, number, number, string?][] = [
  [107_460, '上元花灯', 2, FESTIVE, 10, '2025-02-20 00:00:00'],
  [107_461, '端午香囊', 3, FESTIVE, 30, '2025-06-05 00:00:00'],
  [107_462, '踏青纸扇', 3, FESTIVE, 30, '2025-04-10 00:00:00'],
  [107_463, '旧日战旗', 4, TOKENS, 80],
  [107_464, '旧日铜铃', 2, TOKENS, 15],
];
const LEVEL_SETS = 10_741_000;
const LEVELS = range(50);

export const LEFTOVER_IDS = LEFTOVERS.map(([id]) => id);

export const Cfg_Item: Sample<'Cfg_Item_Data'> = LEFTOVERS.map(([Id, Name, Quality, , exp]) => ({
  Id,
  Name,
  Quality,
  PicID: String(Id),
  Description: `往日活动留下的旧物，炼化可得${exp}点炼化经验。`,
  Type: 2,
  TypeDes: 2,
  IsPlie: 1,
  ItemSort: 5,
  FromID: String(SOURCE.shop),
}));

export const Cfg_ShopCity = shelf(
  MALL.sundries,
  ConstItem.Coin1,
  LEFTOVERS.map(([item, , , , exp]) => ({ item, price: 200 * exp, daily: 10 })),
);

export const Cfg_LianHua_Item: Sample<'Cfg_LianHua_Item_Data'> = LEFTOVERS.map(([ItemId, , , Type, Exp, day]) => ({
  ItemId,
  Type,
  Exp,
  ...(day ? { ConditionType: 0, ConditionValue: day } : { ConditionType: 1, ConditionValue: SEASON_OVER }),
}));

export const Cfg_LianHua_Level: Sample<'Cfg_LianHua_Level_Data'> = LEVELS.map((Level) => ({
  Level,
  NeedExp: 100 * Level,
  AttrId: LEVEL_SETS + Level,
}));

export const Cfg_Attribute = LEVELS.map((level) => ({
  Id: LEVEL_SETS + level,
  Attr_1: 300 * level,
  Attr_2: 30 * level,
  Attr_3: 24 * level,
}));

export const Cfg_LianHua_Type: Sample<'Cfg_LianHua_Type_Data'> = ['全部', '节日道具', '赛季信物'].map((Name, Type) => ({
  Type,
  Name,
}));

export const Cfg_LianHua_Word: Sample<'Cfg_LianHua_Word_Data'> = [
  ...['炉火正旺，可有旧物相赠？', '用不上的东西，都交给我吧。', '好久没开炉了，肚里空空。'].map((Word) => ({
    State: 1,
    Word,
  })),
  ...['好味道！还有吗？', '化腐朽为神奇，不过如此。'].map((Word) => ({ State: 2, Word })),
].map((line, at) => ({ ...line, Id: at + 1, Right: 10 }));

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: 20042,
    MSG: [
      '1. 只有不强于身上装备的闲置装备才会列出。',
      '2. 红色装备可用于升星，不会被自动选中，也不会被自动熔炼。',
      '3. 开启自动熔炼后，新获得的此类普通装备将直接化为材料。',
    ].join('<br/>'),
  },
];
