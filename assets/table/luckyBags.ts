/** The festival's games: lucky bags, the double wheel and the fireworks night. */
import type { Sample } from '#m/cfg/tables/index';
import { BagPrice, MEDAL_BAG } from '#s/m/newAct/dqd/kinds';
import { CURRENCY } from '#s/m/shop/ids';
import { actGoods, paidGoods } from './actGoods';
import { leadsTo } from './activity';
import { ITEM } from './items';
import { goods } from './rows';
import { quickShop } from './shelves';

export const FAIR = { bags: 120_501, wheels: 120_502, fireworks: 120_503, wheelRank: 120_504 };
export const FAIR_ITEM = { medal: 120_501, lamp: 120_502, powder: 120_503, paper: 120_504, sand: 120_505 };
const { medal, lamp, powder, paper, sand } = FAIR_ITEM;
/** The groups of the wheel's own choices. */
const FINE = 120_501;
const RARE = 120_502;

/** Each game gives, or sells at once, what it takes. Activity, source and function share an id. */
const GAMES = [
  [FAIR.bags, '五福福袋'],
  [FAIR.wheels, '双轮祈福'],
  [FAIR.fireworks, '烟花盛宴'],
] as const;
export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = GAMES.map(([id, name]) => leadsTo(id, name, id));
export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = GAMES.map(([Id, Desc]) => ({ Id, Desc, FuncId: Id }));
const from = (source: number, item: ReturnType<typeof goods>) => ({ ...item, FromID: String(source) });

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  from(FAIR.bags, goods(medal, '福元金牌', medal, 5, '福禄寿喜财，五福齐聚，可换取福元金袋。')),
  from(FAIR.wheels, goods(lamp, '祈福金莲', lamp, 5, '点燃金莲，仙池双轮便为你而转。')),
  from(FAIR.fireworks, goods(powder, '硝石火药', powder, 3, '装填烟花的底料，小心火烛。')),
  from(FAIR.fireworks, goods(paper, '七彩花笺', paper, 3, '裹住火药，也裹住一夜的颜色。')),
  from(FAIR.fireworks, goods(sand, '流星砂', sand, 4, '升空之后化作漫天星雨。')),
];

export const Cfg_ShopCity = quickShop({ [lamp]: 20, [powder]: 5, [paper]: 5, [sand]: 15 }, CURRENCY.jade);

// The lucky bags

const FIRST_PAID = 120_500;
const paid = actGoods(FAIR.bags, FIRST_PAID, [
  { name: '锦绣福袋', items: `${ITEM.jade}:60|${medal}:5`, yuan: 6 },
  { name: '盛世福袋', items: `${ITEM.jade}:300|${medal}:30`, yuan: 30 },
]);
export const Cfg_ChargeMall = paidGoods(paid);

const FASHION = 108_062;
const WINGS = 108_102;
const bag = (Id: number, Pic: string, Name: string, more: NonNullable<Sample<'Cfg_FuDai'>>[number]) => ({
  ActId: FAIR.bags,
  Id,
  Types: 1,
  Pic,
  Name,
  BuyType: BagPrice.item,
  ...more,
});

export const Cfg_FuDai: Sample<'Cfg_FuDai'> = [
  bag(1, 'bag-small', '福禄寿喜财小福袋', {
    CostItems: `${CURRENCY.jade}:30`,
    DayLimit: 5,
    RewardItems: `${medal}:2|${ITEM.silver}:5000`,
    ShowDropItems: `${ITEM.peach}:1:10000|${ITEM.pearl}:1:3000|${medal}:3:2000|${ITEM.trueFire}:1:500`,
  }),
  bag(2, 'bag-gold', '福元金袋', {
    Types: MEDAL_BAG,
    CostItems: `${medal}:10`,
    LifeLimit: 10,
    RewardItems: `${ITEM.goldPill}:1|${ITEM.jadeChest}:1`,
    ShowDropItems: `${FASHION}:1:4000|${ITEM.lotus}:1:1500|${ITEM.phoenixFeather}:1:5000`,
  }),
  bag(3, 'bag-brocade', '锦绣福袋', {
    BuyType: BagPrice.money,
    GoodsId: FIRST_PAID,
    DayLimit: 2,
    RewardItems: paid[0].ItemStr,
    ShowDropItems: `${ITEM.pearl}:2:10000|${ITEM.trueFire}:1:2000`,
  }),
  bag(4, 'bag-splendour', '盛世福袋', {
    BuyType: BagPrice.money,
    GoodsId: FIRST_PAID + 1,
    LifeLimit: 3,
    RewardItems: paid[1].ItemStr,
    ShowDropItems: `${WINGS}:1:10000|${ITEM.lotus}:1:5000`,
  }),
];

// The double wheel: eight prizes within, the rare ones around them

/** A share of the pool has no item, a choice a group below 0: it may be changed until it is won. */
type Slot = [itemId: number, count: number, odds: number, more?: { share?: number; GroupId?: number }];
const SLOTS: Slot[] = [
  [ITEM.silver, 8000, 170],
  [ITEM.peach, 2, 120],
  [ITEM.bluePill, 3, 120],
  [0, 0, 60, { GroupId: -FINE }],
  [ITEM.purplePill, 1, 90],
  [ITEM.scroll, 5, 90],
  [ITEM.goldOre, 5, 90],
  [0, 0, 40, { share: 5 }],
  [ITEM.pearl, 2, 50],
  [ITEM.goldPill, 1, 40],
  [ITEM.phoenixFeather, 1, 30],
  [0, 0, 8, { GroupId: -RARE }],
  [ITEM.trueFire, 1, 20],
  [ITEM.goldChest, 1, 24],
  [ITEM.lotus, 1, 8],
  [0, 0, 10, { share: 20 }],
  [ITEM.jadeChest, 1, 30],
  [ITEM.ingot, 500, 50],
];

const SHARE = 4;
export const WHEEL_SLOTS = SLOTS.map(([ItemId, ItemCount, Odd, { share = 0, GroupId = 0 } = {}], at) => ({
  Id: at + 1,
  Sort: at + 1,
  Odd,
  GroupId,
  PrizeType: share ? SHARE : 0,
  ExtParam: share,
  ...(share ? { ItemId: lamp, ItemCount: 1 } : { ItemId, ItemCount }),
}));

export const Cfg_ActXianYuDuoBao = WHEEL_SLOTS.map(({ Id, PrizeType, ExtParam }) => ({
  ActId: FAIR.wheels,
  Id,
  PrizeType,
  PrizeParam: ExtParam,
}));

export const Cfg_ChoosePrizeGroup: Sample<'Cfg_ChoosePrizeGroup'> = [
  { Id: FINE, Items: `${ITEM.pearl}:1|${ITEM.goldPill}:1|${ITEM.purplePill}:3|${ITEM.book}:10` },
  { Id: RARE, Items: `${108_064}:1|${108_084}:1|${ITEM.lotus}:2|${ITEM.trueFire}:3` },
];

export const Cfg_ActXunBao: Sample<'Cfg_ActXunBao'> = [
  {
    Id: FAIR.wheels,
    Name: '仙池双轮',
    OneTimeItemId: lamp,
    GoldType: CURRENCY.jade,
    GoodsPrice: 20,
    OncePercent: 20,
    MaxAmount: 500,
    MaxKeepFree: 1,
    BtnName: '转',
    ExchangeDesc: `${ITEM.greenPill}:1`,
  },
];

export const Cfg_ActReachReward: Sample<'Cfg_ActReachReward'> = [
  `${ITEM.silver}:20000|${lamp}:2`,
  `${ITEM.ingot}:200|${powder}:10|${paper}:10`,
  `${ITEM.jade}:50|${lamp}:5|${sand}:5`,
  `${ITEM.jade}:150|${ITEM.goldPill}:1`,
  `${ITEM.jade}:300|${ITEM.lotus}:1`,
].map((Items, at) => ({ ActId: FAIR.wheels, Id: at + 1, Score: [10, 50, 150, 400, 1000][at], Items }));

export const Cfg_ActRank: Sample<'Cfg_ActRank_Data'> = [{ Id: FAIR.wheelRank, RankAll: 20 }];
export const Cfg_ActRankPrize: Sample<'Cfg_ActRankPrize_Data'> = [
  { RankMax: 1, RankLimit: 500, BasePrize: `${108_105}:1|${ITEM.lotus}:1|${ITEM.jade}:500` },
  { RankMax: 3, RankLimit: 200, BasePrize: `${ITEM.lotus}:1|${ITEM.jade}:300` },
  { RankMax: 20, RankLimit: 20, BasePrize: `${ITEM.pearl}:2|${ITEM.jade}:50` },
].map((tier, at) => ({ Id: 120_500 + at, ActId: FAIR.wheelRank, ...tier }));

// The fireworks

const firework = (Id: number, LittleName: string, colours: string, more: NonNullable<Sample<'Cfg_Night'>>[number]) => ({
  ActId: FAIR.fireworks,
  Id,
  Showpics: `firework${Id}`,
  LittleName,
  Showeffect: colours,
  ...more,
});

/** The drops add up to 100. */
export const Cfg_Night: Sample<'Cfg_Night'> = [
  firework(1, '繁星点点', '20162|20163', {
    CostItems: `${powder}:2|${paper}:2`,
    FixedItems: `${ITEM.silver}:3000`,
    ShowDropItems: `${ITEM.peach}:1:50|${ITEM.bluePill}:2:30|${ITEM.pearl}:1:15|${ITEM.goldPill}:1:5`,
  }),
  firework(2, '牡丹盛放', '20161', {
    CostItems: `${powder}:4|${paper}:4|${sand}:1`,
    FixedItems: `${ITEM.silver}:8000|${ITEM.peach}:1`,
    ShowDropItems: `${ITEM.pearl}:1:45|${ITEM.purplePill}:2:30|${ITEM.goldPill}:1:20|${ITEM.trueFire}:1:5`,
  }),
  firework(3, '龙凤呈祥', '20161|20162|20163', {
    CostItems: `${powder}:8|${paper}:8|${sand}:5`,
    FixedItems: `${ITEM.silver}:20000|${ITEM.pearl}:1`,
    ShowDropItems: `${ITEM.goldPill}:1:50|${ITEM.phoenixFeather}:1:30|${ITEM.trueFire}:1:15|${ITEM.lotus}:1:5`,
  }),
];

const banner = (name: string) => `i/m/newAct/banner/fair-${name}`;
export const Cfg_ActTabPage: Sample<'Cfg_ActTabPage'> = [
  { Id: FAIR.bags, BrPath: banner('bags') },
  {
    Id: FAIR.wheels,
    BrPath: 'i/com/vista/festival',
    Desc1: 'shuanglun',
    Desc2: '每转1次注入仙池<color=#7dff8a>0.2</c>朵金莲，抽中仙池奖即可瓜分',
  },
  { Id: FAIR.fireworks, BrPath: 'i/com/vista/moon' },
];
const BAG_RULES = 120_501;
const WHEEL_RULES = 120_502;
const NIGHT_RULES = 120_503;
export const FAIR_RULES = { bags: BAG_RULES, wheels: WHEEL_RULES, fireworks: NIGHT_RULES };
export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: BAG_RULES,
    MSG: '1.购买福袋必得固定奖励，另有机会获得额外奖励。\n2.小福袋可得福元金牌，集齐后换取福元金袋。\n3.每日限购次数于0点重置。',
  },
  {
    Id: WHEEL_RULES,
    MSG: '1.转动内轮，指向“外轮”时外轮随之转动，必得珍稀奖励。\n2.自选栏位须先选定奖励，中奖前可随时更换。\n3.每次转动都会注入仙池，抽中仙池奖可得相应比例。\n4.每次转动获得10积分，积分可领奖并计入积分榜。',
  },
  {
    Id: NIGHT_RULES,
    MSG: '1.集齐材料即可制作烟花，材料可在仙池双轮的积分奖励中获得，不足时可直接购买。\n2.每次燃放必得固定奖励，并随机获得一份额外奖励。',
  },
];
