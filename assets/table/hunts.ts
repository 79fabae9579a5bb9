/** The treasure hunts with their warehouse and exchange, the wish, the score hunts and the sword hunt. */
import type { Sample } from '#m/cfg/tables/index';
import { HUNT_WAREHOUSE, HuntBadge, HuntFn, XB_ActId } from '#s/m/newAct/fndBao/ids';
import { RechargeAct } from '#s/m/newAct/smlRcg/kinds';
import { CURRENCY } from '#s/m/shop/ids';
import { actGoods, paidGoods } from './actGoods';
import { leadsTo } from './activity';
import { ITEM } from './items';
import { RAHI_ITEM } from './rahi';
import { fn, goods, range, settings } from './rows';
import { MALL, quickShop, shelf } from './shelves';

const fairies = XB_ActId.XunXianGe;
const pets = XB_ActId.FenYaoDian;
const skills = XB_ActId.SkillXunBao;
export const TREASURE_HUNTS = [fairies, pets, skills];

export const HUNT = {
  treasure: 510,
  festival: 120_020,
  wish: 120_021,
  wishGoods: 120_022,
  jade: 120_023,
  score: 120_024,
  spent: 120_025,
  sword: 120_026,
  swordShop: 120_027,
  wishRank: 120_031,
  jadeRank: 120_033,
  scoreRank: 120_034,
};

export const HUNT_ITEM = {
  fairy: 120_001,
  pet: 120_002,
  skill: 120_003,
  wish: 120_004,
  jade: 120_005,
  compass: 120_006,
  sword: 120_007,
  essence: 120_008,
};
const { fairy, pet, skill, wish, jade, compass, sword, essence } = HUNT_ITEM;

const PACKS = 120_000;
const DEMONS = 120_001;
export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: PACKS, Desc: '寻宝礼包', FuncId: HuntFn.wishGoods },
  { Id: DEMONS, Desc: '降妖伏魔', FuncId: HuntFn.sword },
  { Id: RAHI_ITEM.box, Desc: '心愿抽奖', FuncId: HUNT.wish },
];
const from = (source: number, item: ReturnType<typeof goods>) => ({ ...item, FromID: String(source) });

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  goods(fairy, '寻仙令', fairy, 4, '持此令可入寻仙阁，遍访仙子芳踪。'),
  goods(pet, '封妖符', pet, 4, '持此符可入封妖殿，收服灵宠为伴。'),
  goods(skill, '悟道简', skill, 4, '记有残缺道纹，可在悟道台换取机缘。'),
  from(PACKS, goods(wish, '心愿灯', wish, 5, '点亮一盏，许下心愿，自有回响。')),
  from(PACKS, goods(jade, '夺宝玉', jade, 4, '温润通透，投入宝池便有机会夺得重宝。')),
  from(PACKS, goods(compass, '寻宝罗盘', compass, 4, '指针所向，必有奇珍。')),
  goods(sword, '降妖剑符', sword, 4, '一符一剑，专斩盗宝之妖。'),
  from(DEMONS, goods(essence, '妖丹精魄', essence, 4, '降妖所得，可兑换珍宝。')),
];

const PRICE = 20;
/** These lie on a shelf, too, and cost the same wherever they are bought. */
const SHELVED = [fairy, pet, skill, sword];
const SHELF_PRICE = 16;
const priceOf = (item: number) => (SHELVED.includes(item) ? SHELF_PRICE : PRICE);
/** What each paid draw of the sword hunt buys. */
const SOLD = `${ITEM.greenPill}:1`;
export const Cfg_ShopCity = [
  ...quickShop(
    Object.fromEntries([fairy, pet, skill, wish, jade, compass, sword].map((id) => [id, priceOf(id)])),
    CURRENCY.jade,
  ),
  ...shelf(
    MALL.materials,
    CURRENCY.jade,
    SHELVED.map((item) => ({ item, price: SHELF_PRICE })),
  ),
];

const hunt = (Id: number, Name: string, OneTimeItemId: number, more: NonNullable<Sample<'Cfg_ActXunBao'>>[number]) => ({
  Id,
  Name,
  OneTimeItemId,
  GoldType: CURRENCY.jade,
  GoodsPrice: priceOf(OneTimeItemId),
  ...more,
});
const withExchange = (at: number) => ({
  ExChFunId: HuntFn.exchange,
  ExChRedId: HuntBadge.XB_Exchange + at,
  MaxKeepFree: 1,
});

export const Cfg_ActXunBao: Sample<'Cfg_ActXunBao'> = [
  hunt(fairies, '寻仙阁', fairy, { ...withExchange(0), TitleImg: 'title-501', BtnName: '寻仙' }),
  hunt(pets, '封妖殿', pet, { ...withExchange(1), Template: 1, TitleImg: 'title-502', BtnName: '封妖' }),
  hunt(skills, '悟道台', skill, { ...withExchange(2), Template: 2, TitleImg: 'title-503', BtnName: '悟道' }),
  hunt(HUNT.wish, '心愿抽奖', wish, { MaxKeepFree: 10, BuyTimes: 20, BtnName: '许愿' }),
  hunt(HUNT.jade, '仙玉夺宝', jade, { OncePercent: 10, MaxAmount: 500, BtnName: '夺宝', MaxKeepFree: 1 }),
  hunt(HUNT.sword, '降妖伏魔', sword, { OncePercent: 10, MaxAmount: 1000, BtnName: '降服', ExchangeDesc: SOLD }),
  hunt(HUNT.score, '寻宝积分', compass, { BtnName: '寻宝', MaxKeepFree: 1 }),
];

type Line = [item: number, count: number, odds: number, more?: object];
const asPrizes = (lines: Line[]) =>
  lines.map(([ItemId, ItemCount, Odd, more]) => ({ ItemId, ItemCount, Odd, ...more }));

/** The items that unlock fairies and pets count from there, in the order of the ids of what they unlock. */
const FAIRY_ITEM = 110_001;
const FAIRY_SHARD = 110_011;
const FIRST_FAIRY = 8101;
const PET_ITEM = 109_000;
const FIRST_PET = 7001;
const fairyPrize = (at: number, Odd: number, Category: number): Line => [
  FAIRY_ITEM + at,
  1,
  Odd,
  { ExtParam: FIRST_FAIRY + at, Category },
];
const petPrize = (at: number, Odd: number, Category: number): Line => [
  PET_ITEM + at,
  1,
  Odd,
  { ExtParam: FIRST_PET + at, Category },
];

export const PRIZES = {
  [fairies]: asPrizes([
    fairyPrize(7, 5, 4),
    fairyPrize(6, 10, 3),
    fairyPrize(5, 15, 3),
    fairyPrize(4, 30, 2),
    fairyPrize(3, 50, 1),
    fairyPrize(2, 60, 1),
    ...range(4, 0).map((at): Line => [FAIRY_SHARD + 4 + at, 2, 80 - 10 * at]),
    [ITEM.pearl, 2, 150],
    [ITEM.peach, 2, 200],
    [ITEM.essence, 500, 220],
  ]),
  [pets]: asPrizes([
    petPrize(14, 5, 4),
    petPrize(3, 10, 4),
    petPrize(2, 15, 3),
    petPrize(11, 30, 2),
    petPrize(8, 40, 2),
    petPrize(13, 50, 2),
    petPrize(10, 80, 1),
    petPrize(9, 100, 1),
    [ITEM.gourd, 10, 200],
    [ITEM.peach, 2, 220],
    [ITEM.silver, 8000, 250],
  ]),
  [skills]: asPrizes([
    [ITEM.lotus, 1, 10, { ExtParam: ITEM.lotus, Category: 4 }],
    [ITEM.trueFire, 1, 20, { ExtParam: ITEM.trueFire, Category: 3 }],
    [ITEM.goldPill, 2, 40, { ExtParam: ITEM.goldPill, Category: 2 }],
    [ITEM.phoenixFeather, 1, 60, { ExtParam: ITEM.phoenixFeather, Category: 2 }],
    [ITEM.scroll, 10, 120],
    [ITEM.scroll, 5, 150],
    [ITEM.book, 20, 180],
    [ITEM.book, 10, 200],
    [ITEM.purplePill, 2, 100],
    [ITEM.bluePill, 5, 120],
  ]),
  [HUNT.wish]: asPrizes([
    [ITEM.lotus, 1, 10],
    [ITEM.trueFire, 1, 20],
    [ITEM.phoenixFeather, 1, 50],
    [ITEM.pearl, 2, 100],
    [ITEM.peach, 2, 150],
    [ITEM.purplePill, 2, 200],
    [ITEM.bluePill, 5, 200],
    [ITEM.silver, 10_000, 250],
  ]),
  [HUNT.jade]: asPrizes([
    [0, 0, 10, { PrizeType: 4, ExtParam: 20 }],
    [0, 0, 30, { PrizeType: 4, ExtParam: 5 }],
    [ITEM.lotus, 1, 10],
    [ITEM.trueFire, 1, 20],
    [ITEM.goldPill, 1, 60],
    [ITEM.phoenixFeather, 1, 90],
    [ITEM.pearl, 1, 160],
    [ITEM.peach, 2, 180],
    [ITEM.purplePill, 1, 200],
    [ITEM.silver, 6000, 240],
  ]),
  [HUNT.score]: asPrizes([
    [ITEM.lotus, 1, 10],
    [ITEM.trueFire, 1, 20],
    [ITEM.goldPill, 2, 30],
    [ITEM.phoenixFeather, 2, 40],
    [ITEM.goldChest, 1, 50],
    [ITEM.pearl, 3, 70],
    [ITEM.purplePill, 3, 90],
    [ITEM.jadeChest, 1, 100],
    [ITEM.scroll, 5, 110],
    [ITEM.peach, 2, 120],
    [ITEM.goldOre, 5, 130],
    [ITEM.shard, 3, 130],
    [ITEM.bluePill, 5, 140],
    [ITEM.pills, 2, 160],
  ]),
};

/** A share of the pool takes the picture of the draw item. */
for (const prize of PRIZES[HUNT.jade])
  if (!prize.ItemId) {
    prize.ItemId = jade;
    prize.ItemCount = 1;
  }

export const Cfg_ActXianYuDuoBao = PRIZES[HUNT.jade].map((prize, at) => ({
  ActId: HUNT.jade,
  Id: at + 1,
  PrizeType: 0,
  PrizeParam: 0,
  ...('PrizeType' in prize && { PrizeType: 4, PrizeParam: Number(Object(prize).ExtParam) }),
}));

const EXCHANGES: [hunt: number, rows: [item: number, count: number, score: number, limit?: number][]][] = [
  [
    fairies,
    [
      [FAIRY_ITEM + 7, 1, 300, 1],
      [FAIRY_ITEM + 5, 1, 150, 1],
      [FAIRY_SHARD + 7, 5, 60, 10],
      [FAIRY_SHARD + 5, 5, 30, 10],
      [ITEM.pearl, 1, 10],
      [ITEM.peach, 1, 3],
    ],
  ],
  [
    pets,
    [
      [PET_ITEM + 14, 1, 300, 1],
      [PET_ITEM + 2, 1, 200, 1],
      [PET_ITEM + 8, 1, 80, 2],
      [ITEM.phoenixFeather, 1, 20, 10],
      [ITEM.pearl, 1, 10],
      [ITEM.gourd, 5, 2],
    ],
  ],
  [
    skills,
    [
      [ITEM.lotus, 1, 200, 1],
      [ITEM.trueFire, 1, 100, 2],
      [ITEM.goldPill, 1, 30, 5],
      [ITEM.scroll, 5, 8],
      [ITEM.book, 5, 3],
    ],
  ],
];

export const Cfg_ActXunExchange: Sample<'Cfg_ActXunExchange'> = EXCHANGES.flatMap(([ActId, rows]) =>
  rows.map(([ItemId, ItemNum, Score, Limit = 0], at) => ({
    ActId,
    FunId: ActId,
    Id: ActId * 100 + at + 1,
    ItemId,
    ItemNum,
    Score,
    Limit,
  })),
);

export const Cfg_WareHouse: Sample<'Cfg_WareHouse_Data'> = [
  { Id: HuntFn.warehouse, WhId: HUNT_WAREHOUSE, RedId: HuntBadge.XB_Warehouse },
];

// The wish

const WISHES: [funcId: number, item: number, show: string, odds: number][] = [
  [2, FAIRY_ITEM + 7, '2:8108', 3],
  [1, PET_ITEM + 14, '1:7015', 4],
  [10, 108_065, '10:1061', 4],
  [4, 108_162, '4:1116113', 3],
  [7, 111_009, '7:9', 4],
  [8, RAHI_ITEM.box, '8:1', 5],
  [9, 107_434, '9:5', 5],
  [4, 110_212, '4:1400113', 4],
  [1, PET_ITEM + 2, '1:7003', 6],
];

export const Cfg_ActXunBaoWish: Sample<'Cfg_ActXunBaoWish'> = WISHES.map(
  ([FuncId, ItemId, WishItemShow, odds], at) => ({
    ActId: HUNT.wish,
    Id: at + 1,
    Sort: at + 1,
    ItemId,
    ItemNum: 1,
    FuncId,
    WishItemShow,
    OddClient: `${odds}%`,
  }),
);

export const Cfg_ActCfg = settings({ WishActShowEndTipTime: 2 });

// The sword hunt

const stage = (Stage: number, more: NonNullable<Sample<'Cfg_XunBao_ZhuShenStage'>>[number]) => ({
  ActId: HUNT.sword,
  Stage,
  OneTimeItemId: sword,
  GoldType: CURRENCY.jade,
  GoodsPrice: SHELF_PRICE,
  Items: `${essence}:1`,
  ClientFuncId: HUNT.swordShop,
  ExchangeDesc: SOLD,
  ClientDrawViewType: 1,
  ...more,
});

export const Cfg_XunBao_ZhuShen: Sample<'Cfg_XunBao_ZhuShen'> = [{ ActId: HUNT.sword, OncePercent: 10 }];
export const Cfg_XunBao_ZhuShenStage: Sample<'Cfg_XunBao_ZhuShenStage'> = [
  stage(1, { AniRes: '1:demon', FndBtnName: '降服', TenTimeDiscount: 9 }),
  stage(2, {
    AniRes: '2:2012',
    FndBtnName: '斩妖',
    EnableTen: 5,
    EnableFifty: 20,
    ClientDrawViewType: 2,
    Res: 'i/m/newAct/zscs/loot',
  }),
];

const MULTIPLIERS = [2, 3, 5, 10, 20];
const demonPrizes: Line[] = [
  [ITEM.lotus, 1, 10, { Alias: '九品莲台' }],
  [ITEM.trueFire, 1, 20],
  [ITEM.goldPill, 1, 50],
  [ITEM.phoenixFeather, 1, 80],
  [ITEM.pearl, 1, 150],
  [ITEM.purplePill, 1, 200],
  [ITEM.peach, 1, 220],
  [ITEM.silver, 5000, 270],
];

/** The sum of all odds is 1000. */
const swordRows = (Stage: number, lines: Line[]) =>
  lines.map(([ItemId, ItemNum, Odd, more], at) => ({
    ActId: HUNT.sword,
    Stage,
    Id: Stage * 100 + at,
    SortId: at + 1,
    Sort: at + 1,
    ItemId,
    ItemNum,
    Odd,
    OddClient: `${Odd / 10}%`,
    PrizeType: 0,
    PrizeParam: 0,
    Alias: '',
    ...more,
  }));

export const Cfg_ZhuShen_Items: Sample<'Cfg_ZhuShen_Items'> = [
  ...swordRows(1, demonPrizes),
  ...swordRows(
    2,
    MULTIPLIERS.map((PrizeParam, at) => [
      ITEM.jade,
      5,
      [450, 280, 160, 80, 30][at],
      { PrizeType: 6, PrizeParam, Alias: `${PrizeParam}倍盗宝小妖` },
    ]),
  ),
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: 20_219,
    MSG: '1.选择一件心愿奖励后即可抽取，抽中后可重新许愿。\n2.免费次数每小时恢复1次，最多保留10次。\n3.仙玉许愿次数有限，心愿灯不受限制。\n4.活动结束后，积累的次数将清空，心愿灯可留到下期使用。',
  },
];

// What the activities share

const banner = (name: string) => `i/m/newAct/banner/hunt-${name}`;

export const Cfg_ActTabPage: Sample<'Cfg_ActTabPage'> = [
  {
    Id: HUNT.wish,
    BrPath: 'i/com/vista/moon',
    Desc1: String(HuntFn.wishGoods),
    Desc2: 'i/m/newAct/wishDw/fairy',
  },
  { Id: HUNT.wishGoods, BrPath: banner('goods') },
  { Id: HUNT.jade, BrPath: banner('jade') },
  { Id: HUNT.score, BrPath: banner('score') },
  { Id: HUNT.spent, BrPath: banner('spent') },
  { Id: HUNT.sword, BrPath: 'i/com/vista/ember' },
  { Id: HUNT.swordShop, BrPath: banner('sword') },
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  leadsTo(HuntFn.hunts, '寻宝', HUNT.treasure),
  fn(HuntFn.exchange, '积分兑换'),
  leadsTo(HuntFn.wishGoods, '寻宝礼包', HUNT.wishGoods),
  leadsTo(HuntFn.dailyRecharge, '每日返利', RechargeAct.dailyReturns),
  leadsTo(HUNT.swordShop, '降妖兑换', HUNT.swordShop),
  leadsTo(HUNT.wish, '心愿抽奖', HUNT.wish),
  leadsTo(HuntFn.sword, '降妖伏魔', HUNT.sword),
];

export const Cfg_Activity: Sample<'Cfg_Activity_Data'> = [
  { Id: HUNT.wishGoods, Name: '寻宝礼包' },
  { Id: HUNT.swordShop, Name: '降妖兑换' },
  { Id: HUNT.score, Name: '寻宝积分', FuncId1: String(HuntFn.dailyRecharge) },
];

const REACH = [
  `${ITEM.silver}:20000|${compass}:2`,
  `${ITEM.ingot}:200|${ITEM.peach}:2|${compass}:3`,
  `${ITEM.jade}:50|${ITEM.jadeChest}:1|${compass}:5`,
  `${ITEM.jade}:150|${ITEM.goldPill}:1`,
  `${ITEM.jade}:300|${ITEM.lotus}:1`,
];
export const Cfg_ActReachReward: Sample<'Cfg_ActReachReward'> = [HUNT.jade, HUNT.score].flatMap((ActId) =>
  REACH.map((Items, at) => ({ ActId, Id: at + 1, Score: [10, 30, 100, 300, 800][at], Items })),
);

const RANKS = [HUNT.wishRank, HUNT.jadeRank, HUNT.scoreRank, HUNT.spent];
export const Cfg_ActRank: Sample<'Cfg_ActRank_Data'> = RANKS.map((Id) => ({ Id, RankAll: 20 }));
export const Cfg_ActRankPrize: Sample<'Cfg_ActRankPrize_Data'> = RANKS.flatMap((ActId, board) =>
  [
    {
      RankMax: 1,
      RankLimit: 500,
      BasePrize: `${[108_105, 108_127, 108_085, 108_065][board]}:1|${ITEM.lotus}:1|${ITEM.jade}:500`,
    },
    { RankMax: 3, RankLimit: 200, BasePrize: `${ITEM.lotus}:1|${ITEM.jade}:300` },
    { RankMax: 10, RankLimit: 100, BasePrize: `${ITEM.trueFire}:1|${ITEM.jade}:100` },
    { RankMax: 20, RankLimit: 20, BasePrize: `${ITEM.pearl}:2|${ITEM.jade}:50` },
  ].map((tier, at) => ({ Id: 120_000 + 10 * board + at, ActId, ...tier })),
);

export const Cfg_ActShop = [
  ...actGoods(
    HUNT.wishGoods,
    120_000,
    [
      { name: '每日寻宝礼', items: `${wish}:1|${compass}:1|${jade}:1`, limit: 1, daily: true },
      { name: '心愿小礼包', items: `${wish}:10`, cost: [ITEM.jade, 180], limit: 10 },
      { name: '罗盘礼包', items: `${compass}:10`, cost: [ITEM.jade, 180], limit: 10 },
      { name: '夺宝礼包', items: `${jade}:10`, cost: [ITEM.jade, 180], limit: 10 },
      { name: '心愿豪礼', items: `${wish}:30|${ITEM.jade}:60`, yuan: 30, limit: 5 },
    ],
    Cfg_ShopCity,
  ),
  ...actGoods(
    HUNT.swordShop,
    120_010,
    (
      [
        ['九品莲台', ITEM.lotus, 200, 1],
        ['三昧真火', ITEM.trueFire, 80, 2],
        ['九转金丹', ITEM.goldPill, 20, 5],
        ['凤凰翎', ITEM.phoenixFeather, 15, 10],
        ['夜明珠', ITEM.pearl, 8, 20],
        ['蟠桃', ITEM.peach, 2, 20],
      ] as const
    ).map(([name, item, price, limit]) => ({
      name,
      items: `${item}:1`,
      cost: [essence, price] as [number, number],
      limit,
    })),
  ),
];

export const Cfg_ChargeMall = paidGoods(Cfg_ActShop);
