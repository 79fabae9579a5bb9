import type { Sample } from '#m/cfg/tables/index';
import { DrugFn } from '#s/m/drug/ids';
import { ITEM, SOURCE } from './items';
import { fn, goods, range, usedIn } from './rows';
import { MALL, shelf } from './shelves';

export const PILL_SOURCE = 106_300;
export const pill = (type: number, level: number) => 106_300 + 10 * type + level;
export const godPill = (kind: number) => 106_350 + kind;
export const FURNACE_FIRE = 106_360;
const setId = (itemId: number) => 100 * itemId + 99;
const bonusId = (kind: number) => 10_630_300 + kind;

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(DrugFn.pills, '丹药', 20),
  fn(DrugFn.godPills, '神丹', 40),
];

const RANKS = ['下品', '中品', '上品'];
const PILLS = (
  [
    ['培元丹', '生命', 60],
    ['烈阳丹', '攻击', 6],
    ['玄甲丹', '防御', 5],
  ] as const
).flatMap(([name, what, amount], at) =>
  RANKS.map((rank, step) => ({ Type: at + 1, Level: step + 1, name: rank + name, what, amount: amount * 2 ** step })),
);

/** Each with the attribute that its bonus raises. */
const GODS = [
  { name: '青龙神丹', set: { Attr_1: 200, Attr_3: 4 }, bonus: 'Attr_1' },
  { name: '白虎神丹', set: { Attr_1: 60, Attr_2: 20 }, bonus: 'Attr_2' },
  { name: '朱雀神丹', set: { Attr_2: 10, Attr_9: 12 }, bonus: 'Attr_9' },
  { name: '玄武神丹', set: { Attr_1: 80, Attr_3: 18 }, bonus: 'Attr_3' },
].map((god, at) => ({ ...god, kind: at + 1 }));
const TOP_GRADE = 5;

function edible(id: number, name: string, quality: number, text: string) {
  return {
    ...goods(id, name, id, quality, text),
    TypeDes: 4,
    AttrId: setId(id),
    FromID: `${PILL_SOURCE}|${SOURCE.shop}`,
  };
}

export const Cfg_Item = [
  ...PILLS.map(({ Type, Level, name, what, amount }) =>
    edible(pill(Type, Level), name, Level + 1, `在丹药界面服用，${what}永久增加${amount}点。`),
  ),
  ...GODS.map(({ kind, name }) => ({
    ...edible(godPill(kind), name, 5, '采四象之精炼成，在神丹界面服用，永久提升属性。'),
    ...(kind > RANKS.length && { FromID: String(SOURCE.shop) }),
    ClientFunc: DrugFn.godPills,
  })),
  ...usedIn(DrugFn.godPills, [
    goods(FURNACE_FIRE, '六丁神火', FURNACE_FIRE, 4, '八卦炉中的文武之火，神丹升阶时所需。'),
  ]),
];

export const Cfg_Attribute = [
  ...PILLS.map(({ Type, Level, amount }) => ({ Id: setId(pill(Type, Level)), [`Attr_${Type}`]: amount })),
  ...GODS.flatMap(({ kind, set, bonus }) => [
    { Id: setId(godPill(kind)), ...set },
    { Id: bonusId(kind), [bonus]: set[bonus as keyof typeof set] },
  ]),
];

export const Cfg_Drug: Sample<'_Cfg_Drug'> = PILLS.map(({ Type, Level }) => ({
  Id: pill(Type, Level),
  Type,
  Level,
  Limit: 40 - 10 * Level,
  RebornLimit: 10,
}));

export const Cfg_GoldDrug: Sample<'Cfg_GoldDrug_Data'> = GODS.flatMap(({ kind }) =>
  range(TOP_GRADE + 1, 0).map((Grade) => ({
    Type: kind,
    Grade,
    ItemId: godPill(kind),
    MaxExp: Grade < TOP_GRADE ? 5 * (Grade + 1) : 0,
    Cost: Grade < TOP_GRADE ? `${FURNACE_FIRE}:${2 * (Grade + 1)}` : '',
    SpeAttrId: Grade > 0 ? bonusId(kind) : 0,
    SpeAttrRate: 1000 * Grade,
  })),
);

export const Cfg_ShopCity = [
  ...shelf(
    MALL.supplies,
    ITEM.ingot,
    PILLS.map(({ Type, Level }) => ({ item: pill(Type, Level), price: 30 * 2 ** Level, daily: 10 })),
  ),
  ...shelf(MALL.materials, ITEM.jade, [
    ...GODS.map(({ kind }) => ({ item: godPill(kind), price: 20 })),
    { item: FURNACE_FIRE, price: 15 },
  ]),
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: 20168,
    MSG: [
      '1. 神丹分青龙、白虎、朱雀、玄武四种，每服用一颗都永久提升属性。',
      '2. 本阶服满之后，消耗六丁神火升阶，才能继续服用。',
      '3. 每次升阶都会提高神丹加成，此前服用的神丹同样生效。',
    ].join('\n'),
  },
];
