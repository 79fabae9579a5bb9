/** The pool wheel, the investment plan, the ruins, the dice board and the lucky turntable. */
import type { Sample } from '#m/cfg/tables/index';
import { ReWardType } from '#s/com/actCom/records';
import { RUINS_RULES, RUINS_STORE, RuinsBadge, RuinsFn } from '#s/m/newAct/bhtm/ids';
import { DICE_RULES, DiceFn } from '#s/m/newAct/sggz/ids';
import { CURRENCY } from '#s/m/shop/ids';
import { actGoods, paidGoods, usualPrice } from './actGoods';
import { leadsTo } from './activity';
import { ITEM } from './items';
import { goods, range } from './rows';
import { MALL, quickShop, shelf } from './shelves';
import { JADE_PER_YUAN } from './shop';

export const BOARD = {
  pool: 120_100,
  poolRank: 120_101,
  invest: 120_102,
  ruins: 120_103,
  dice: 120_104,
  lucky: 120_105,
};

export const BOARD_ITEM = { nectar: 120_100, pick: 120_101, die: 120_102, choiceDie: 120_103 };
const { nectar, pick, die, choiceDie } = BOARD_ITEM;
/** Dragon, tiger, bird and tortoise. */
export const MARKS = [120_106, 120_107, 120_108, 120_109];

const FROM_DICE = 120_010;
export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: FROM_DICE, Desc: '四象仙途', FuncId: DiceFn.board },
];

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  goods(nectar, '仙池玉露', nectar, 4, '倾入仙池，可转动一次仙池转盘。'),
  goods(pick, '破阵镐', pick, 4, '在上古遗迹中开启一块石板。'),
  goods(die, '仙骰', die, 4, '掷出一至六点，在四象仙途上前行。'),
  goods(choiceDie, '如意骰', choiceDie, 5, '随心所欲，想掷几点便是几点。'),
  ...['青龙印', '白虎印', '朱雀印', '玄武印'].map((name, at) => ({
    ...goods(MARKS[at], name, MARKS[at], 5, '四象仙途的印记，集齐四枚可领取本层大奖。'),
    FromID: String(FROM_DICE),
  })),
];

const PRICES = { [nectar]: 20, [pick]: 10, [die]: 15, [choiceDie]: 60 };
export const Cfg_ShopCity = [
  ...quickShop(PRICES, CURRENCY.jade),
  ...shelf(
    MALL.materials,
    CURRENCY.jade,
    Object.entries(PRICES).map(([item, price]) => ({ item: Number(item), price })),
  ),
];

// The pool wheel

export const Cfg_ActXunBao: Sample<'Cfg_ActXunBao'> = [
  {
    Id: BOARD.pool,
    Name: '仙池转盘',
    OneTimeItemId: nectar,
    GoldType: CURRENCY.jade,
    GoodsPrice: PRICES[nectar],
    BtnName: '转',
    OncePercent: 50,
    MaxAmount: 400,
    MaxKeepFree: 1,
    ExchangeDesc: `${ITEM.greenPill}:1`,
  },
];

const POOL: [item: number, count: number, odds: number, share?: number][] = [
  [nectar, 1, 10, 20],
  [ITEM.silver, 6000, 150],
  [ITEM.peach, 1, 110],
  [ITEM.purplePill, 1, 80],
  [ITEM.lotus, 1, 10],
  [ITEM.bluePill, 3, 120],
  [ITEM.scroll, 5, 90],
  [ITEM.pearl, 1, 60],
  [nectar, 1, 40, 5],
  [ITEM.silver, 12_000, 80],
  [ITEM.shard, 2, 90],
  [ITEM.goldPill, 1, 30],
  [ITEM.trueFire, 1, 20],
  [ITEM.book, 5, 60],
  [ITEM.phoenixFeather, 1, 30],
  [ITEM.pills, 2, 20],
];
export const POOL_PRIZES = POOL.map(([ItemId, ItemCount, Odd, share = 0]) => ({
  ItemId,
  ItemCount,
  Odd,
  ...(share && { PrizeType: 4, ExtParam: share }),
}));
export const Cfg_ActXianYuDuoBao: Sample<'Cfg_ActXianYuDuoBao'> = POOL.map(([, , , PrizeParam = 0], at) => ({
  ActId: BOARD.pool,
  Id: at + 1,
  PrizeType: PrizeParam && 4,
  PrizeParam,
}));

export const Cfg_ActRank: Sample<'Cfg_ActRank_Data'> = [{ Id: BOARD.poolRank, RankAll: 20 }];
export const Cfg_ActRankPrize: Sample<'Cfg_ActRankPrize_Data'> = [
  { RankMax: 1, RankLimit: 500, BasePrize: `108105:1|${ITEM.lotus}:1|${ITEM.jade}:500` },
  { RankMax: 5, RankLimit: 200, BasePrize: `${ITEM.lotus}:1|${ITEM.jade}:300` },
  { RankMax: 20, RankLimit: 50, BasePrize: `${ITEM.trueFire}:1|${ITEM.jade}:100` },
].map((tier, at) => ({ Id: 120_100 + at, ActId: BOARD.poolRank, ...tier }));

const steps = (ActId: number, Type: ReWardType, scores: number[], item: number) =>
  scores.map((Score, at) => ({
    ActId,
    Type,
    Id: at + 1,
    Score,
    Items: `${ITEM.ingot}:${100 * (at + 1)}|${item}:${at + 1}|${[ITEM.peach, ITEM.pearl, ITEM.goldPill, ITEM.trueFire, ITEM.lotus][at]}:1`,
  }));
export const Cfg_ActReachReward: Sample<'Cfg_ActReachReward'> = [
  ...steps(BOARD.pool, ReWardType.Ty_Self, [10, 50, 100, 300, 600], nectar),
  ...steps(BOARD.dice, ReWardType.Ty_FullSev, [1000, 3000, 6000, 10_000, 20_000], die),
];

// The investment plan

const TIERS: [name: string, yuan: number, scale: number][] = [
  ['超值投资', 30, 1],
  ['奢华投资', 68, 2],
  ['尊享投资', 128, 4],
];
const INVEST_DAYS = 7;
const FIRST_TIER = 120_100;
export const TARGET_REWARD = `${ITEM.lotus}:3|${ITEM.jade}:1000|${ITEM.goldChest}:5`;

const atOnce = (scale: number) => `${ITEM.jade}:${100 * scale}`;

export const Cfg_ActGiftNew: Sample<'Cfg_ActGiftNew'> = TIERS.map(([, CostNum, scale], at) => {
  const days = range(INVEST_DAYS).map((day) => {
    const extra = [ITEM.peach, ITEM.pearl, ITEM.purplePill, ITEM.phoenixFeather, ITEM.goldPill, ITEM.trueFire];
    return `${ITEM.jade}:${60 * scale}|${extra[day - 1] ?? ITEM.lotus}:${scale}|${ITEM.silver}:${10_000 * scale}`;
  });
  return {
    ActId: BOARD.invest,
    Id: FIRST_TIER + at,
    CostNum,
    Price: Math.floor(usualPrice([atOnce(scale), ...days].join('|')) / JADE_PER_YUAN),
    DayItems: days.join(';'),
  };
});

// The ruins

export const RUINS_CELLS = 30;
const ORDINARY = [
  [ITEM.silver, 5000],
  [ITEM.peach, 1],
  [ITEM.shard, 1],
  [ITEM.bluePill, 2],
  [ITEM.book, 2],
  [ITEM.scroll, 2],
  [ITEM.ingot, 50],
  [ITEM.pills, 1],
  [ITEM.purplePill, 1],
  [ITEM.pearl, 1],
];
export const Cfg_Ruins_Grid: Sample<'Cfg_Ruins_Grid_Data'> = range(RUINS_CELLS).map((Id) => ({
  Id,
  Item: ORDINARY[Id % ORDINARY.length].join(':'),
}));

const GRAND: [min: number, max: number, rewards: [item: number, count: number][]][] = [
  [
    1,
    1,
    [
      [ITEM.goldPill, 2],
      [ITEM.phoenixFeather, 3],
      [ITEM.pearl, 5],
      [ITEM.jadeChest, 2],
    ],
  ],
  [
    2,
    2,
    [
      [ITEM.trueFire, 2],
      [ITEM.goldChest, 2],
      [ITEM.goldPill, 3],
      [ITEM.phoenixFeather, 5],
    ],
  ],
  [
    3,
    5,
    [
      [ITEM.lotus, 1],
      [ITEM.trueFire, 3],
      [ITEM.goldChest, 3],
      [ITEM.goldPill, 5],
    ],
  ],
  [
    6,
    999,
    [
      [ITEM.lotus, 2],
      [ITEM.trueFire, 5],
      [ITEM.goldChest, 5],
      [ITEM.goldPill, 8],
    ],
  ],
];
export const Cfg_Ruins_Floor: Sample<'Cfg_Ruins_Floor_Data'> = GRAND.map(([Min, Max, rewards]) => ({
  ActId: BOARD.ruins,
  Min,
  Max,
  Item: `${pick}:1`,
  Rewards: rewards.map((reward) => reward.join(':')).join('|'),
}));

const share = (cells: number) => ({ Odd: cells, OddClient: `${((100 * cells) / RUINS_CELLS).toFixed(2)}%` });
export const Cfg_Ruins_Odd: Sample<'Cfg_Ruins_Odd_Data'> = [
  { ItemId: ITEM.lotus, ItemNum: 1, ...share(1) },
  ...ORDINARY.map(([ItemId, ItemNum], at) => ({ ItemId, ItemNum, ...share(at ? 3 : 2) })),
].map((row, at) => ({ Id: at + 1, ActId: BOARD.ruins, ...row }));

export const Cfg_WareHouse: Sample<'Cfg_WareHouse_Data'> = [
  { Id: RuinsFn.ruins, WhId: RUINS_STORE, RedId: RuinsBadge.Ruins_Store },
];

// The dice board

const LOOP = [
  [ITEM.silver, 5000],
  [ITEM.peach, 1],
  [ITEM.bluePill, 1],
  [MARKS[0], 1],
  [ITEM.ingot, 50],
  [ITEM.book, 2],
  [ITEM.silver, 3000],
  [ITEM.shard, 1],
  [MARKS[1], 1],
  [ITEM.scroll, 2],
  [ITEM.pearl, 1],
  [ITEM.silver, 5000],
  [ITEM.ingot, 50],
  [MARKS[2], 1],
  [ITEM.pills, 1],
  [ITEM.bluePill, 1],
  [ITEM.silver, 3000],
  [ITEM.purplePill, 1],
  [MARKS[3], 1],
  [ITEM.peach, 1],
];
export const Cfg_PlayDice_Item: Sample<'Cfg_PlayDice_Item'> = LOOP.map(([ItemId, ItemNum], at) => ({
  ActId: BOARD.dice,
  Id: at + 1,
  ItemId,
  ItemNum,
  IsImprint: Number(MARKS.includes(ItemId)),
}));
export const DICE_LAYERS = 5;
export const Cfg_PlayDice_Reward: Sample<'Cfg_PlayDice_Reward'> = range(DICE_LAYERS).map((Layer) => ({
  ActId: BOARD.dice,
  Layer,
  Reward: `${[ITEM.goldPill, ITEM.phoenixFeather, ITEM.trueFire, ITEM.goldChest, ITEM.lotus][Layer - 1]}:${Layer > 3 ? 2 : 3}|${ITEM.jade}:${100 * Layer}|${die}:2`,
}));

// The lucky turntable: below 0 the player chooses from the group, and may change his mind

export const LUCKY: { rare: number; fine: number } = { rare: 120_100, fine: 120_101 };
const SLOTS: [item: number, count: number, odds: number, group?: number][] = [
  [-1, 0, 3, -LUCKY.rare],
  [ITEM.silver, 20_000, 20],
  [ITEM.peach, 5, 15],
  [ITEM.ingot, 300, 12],
  [ITEM.purplePill, 3, 10],
  [-1, 0, 5, -LUCKY.fine],
  [ITEM.bluePill, 10, 15],
  [ITEM.pearl, 3, 8],
  [ITEM.goldChest, 1, 5],
  [ITEM.jade, 200, 7],
];
export const LUCKY_SLOTS = SLOTS.map(([ItemId, ItemNum, Odd, GroupId = 0], at) => ({
  Id: at + 1,
  ShowPos: at + 1,
  ItemId,
  ItemNum,
  Odd,
  GroupId,
}));
export const Cfg_TRRT: Sample<'Cfg_TRRT_Data'> = LUCKY_SLOTS.map(({ Id, Odd }) => ({ Id, Odd, OddClient: `${Odd}%` }));
export const Cfg_TRGear: Sample<'Cfg_TRGear_Data'> = [6, 30, 68, 128, 198, 328, 488, 648, 998, 1298].map(
  (Amount, at) => ({ ActId: BOARD.lucky, Gear: at + 1, Amount }),
);
export const Cfg_ChoosePrizeGroup: Sample<'Cfg_ChoosePrizeGroup'> = [
  { Id: LUCKY.rare, Items: `${ITEM.lotus}:2|${ITEM.trueFire}:5|${ITEM.goldPill}:8|${ITEM.goldChest}:8` },
  { Id: LUCKY.fine, Items: `${ITEM.phoenixFeather}:3|${ITEM.ruby}:5|${ITEM.sapphire}:5|${ITEM.emerald}:5` },
];

// What the activities share

export const Cfg_ActTabPage: Sample<'Cfg_ActTabPage'> = [
  { Id: BOARD.invest, BrPath: 'i/m/newAct/banner/plan', Desc1: 'prize-1|prize-2|prize-3' },
  { Id: BOARD.ruins, Desc1: String(BOARD.dice) },
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  leadsTo(DiceFn.board, '四象仙途', BOARD.dice),
  leadsTo(RuinsFn.ruins, '上古遗迹', BOARD.ruins),
];

export const Cfg_ActShop = actGoods(
  BOARD.invest,
  FIRST_TIER,
  TIERS.map(([name, yuan, scale]) => ({ name, yuan, limit: 1, items: atOnce(scale) })),
);
export const Cfg_ChargeMall = paidGoods(Cfg_ActShop);

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: RUINS_RULES,
    MSG: '1.先选定本层的终极大奖，再开启石板。\n2.每开启一块石板消耗1把破阵镐，奖励存入收益仓库。\n3.找到终极大奖后，领取本层奖励即可进入下一层。\n4.重新选择大奖会重置本层石板。\n5.活动结束后从第1层重新开始，收益仓库中的奖励保留。',
  },
  {
    Id: DICE_RULES,
    MSG: '1.掷出仙骰后按点数前行，途经的奖励全部获得。\n2.停在印记格上可获得印记，集齐四枚即得本层大奖。\n3.如意骰可指定点数。\n4.全服玩家的投掷次数累积为全民总积分，人人可领取奖励。\n5.活动结束后从第1层重新开始，未集齐的印记不再保留。',
  },
];
