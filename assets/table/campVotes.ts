/** The worship, the two camp votes, the anniversary cake and the wish tree. */
import type { Sample } from '#m/cfg/tables/index';
import { FuncType } from '#s/m/grade/FuncType';
import { USE_RULES, WorshipDraw } from '#s/m/newAct/bjys/ids';
import { HeatReward } from '#s/m/newAct/rdbp/ids';
import { CURRENCY } from '#s/m/shop/ids';
import { leadsTo } from './activity';
import { ITEM } from './items';
import { goods } from './rows';
import { quickShop } from './shelves';

export const VOTE = {
  worship: 122_400,
  heat: 122_401,
  firstRank: 122_402,
  secondRank: 122_403,
  anniversary: 122_404,
  popularity: 122_405,
  cake: 122_406,
  tree: 122_407,
  carnival: 122_408,
};

export const VOTE_ITEM = {
  flower: 122_400,
  incense: 122_401,
  wine: 122_402,
  spark: 122_403,
  drum: 122_404,
  firework: 122_405,
  ticket: 122_406,
  cream: 122_407,
  fruit: 122_408,
  candle: 122_409,
};

const OFFERED = [
  { item: VOTE_ITEM.flower, name: '百花束', quality: 3, price: 5, act: VOTE.worship, adds: 1 },
  { item: VOTE_ITEM.incense, name: '沉水香', quality: 4, price: 25, act: VOTE.worship, adds: 5 },
  { item: VOTE_ITEM.wine, name: '琼浆玉液', quality: 5, price: 50, act: VOTE.worship, adds: 10 },
  { item: VOTE_ITEM.spark, name: '星火', quality: 3, price: 5, act: VOTE.heat, adds: 1 },
  { item: VOTE_ITEM.drum, name: '战鼓令', quality: 4, price: 50, act: VOTE.heat, adds: 10 },
  { item: VOTE_ITEM.firework, name: '冲天炮', quality: 5, price: 250, act: VOTE.heat, adds: 50 },
  { item: VOTE_ITEM.cream, name: '云霞奶油', quality: 3, price: 5, act: VOTE.cake, adds: 1 },
  { item: VOTE_ITEM.fruit, name: '蜜渍仙果', quality: 4, price: 25, act: VOTE.cake, adds: 5 },
  { item: VOTE_ITEM.candle, name: '许愿红烛', quality: 5, price: 50, act: VOTE.cake, adds: 10 },
];
const USED_FOR: Record<number, string> = {
  [VOTE.worship]: '供奉给仙子，可增加祈福进度。',
  [VOTE.heat]: '为所在阵营呐喊，可增加热度。',
  [VOTE.cake]: '放到庆典蛋糕上，可增加甜蜜值。',
};
const TICKET_PRICE = 10;

const NAMES: Record<number, string> = {
  [VOTE.worship]: '仙子祈福',
  [VOTE.heat]: '热度对决',
  [VOTE.popularity]: '人气对决',
  [VOTE.cake]: '庆典蛋糕',
};
const EVENTS = Object.entries(NAMES).map(([id, name]) => ({ act: Number(id), name }));
export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = EVENTS.map(({ act, name }) => leadsTo(act, name, act));
export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = EVENTS.map(({ act, name }) => ({
  Id: act,
  Desc: name,
  FuncId: act,
}));

/** Their pages sell what is lacking. The mall does not: such an event comes once, and its items are of no use after it. */
const usedIn = (act: number, item: number, name: string, quality: number, words = USED_FOR[act]) => ({
  ...goods(item, name, item, quality, words),
  FromID: String(act),
});
export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  ...OFFERED.map(({ item, name, quality, act }) => usedIn(act, item, name, quality)),
  usedIn(VOTE.popularity, VOTE_ITEM.ticket, '人气票', 4, '投给所在阵营，阵营与个人人气各加1。'),
];

const PRICES: Record<string, number> = {
  ...Object.fromEntries(OFFERED.map(({ item, price }) => [item, price])),
  [VOTE_ITEM.ticket]: TICKET_PRICE,
};
export const Cfg_ShopCity = quickShop(PRICES, CURRENCY.jade);

/** Whatever is lacking is sold at once. */
export const Cfg_Worship_Cost: Sample<'Cfg_Worship_Cost'> = OFFERED.map(({ act, item, adds, price }) => ({
  ActId: act,
  ItemId: item,
  ItemNum: 1,
  addScore: adds,
  // Votes and cakes lead to their sources.
  ...(act === VOTE.worship && { GoldType: CURRENCY.jade, GoodsPrice: price }),
}));

const rules = (Id: number, ...lines: string[]) => ({
  Id,
  MSG: lines.map((line, at) => `${at + 1}.${line}`).join('\n'),
});
export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  rules(
    USE_RULES,
    '此处设置点击一次道具时使用的次数。',
    '连续使用期间可随时停止，已使用的道具不会退还。',
    '道具不足时，连续使用自动结束。',
  ),
  rules(
    VOTE.worship,
    '供奉道具可增加祈福进度与活动积分，并有机会获得仙子的回礼。',
    '爱心集满时，仙子必定回赠一份大礼。',
    '进度每满一阶，自动发放该阶奖励。',
    '活动结束后，按祈福榜名次通过邮件发放奖励。',
  ),
  rules(
    VOTE.heat,
    '每期只能加入一个阵营，加入后不可更换。',
    '使用道具可增加个人热度与阵营热度。',
    '阵营热度达标后，本阵营成员均可领取宝箱。',
    '活动结束前1小时进入结算倒计时，不可再增加热度。',
  ),
  rules(
    VOTE.popularity,
    '每期只能加入一个阵营，加入后不可更换。',
    '每投出一张人气票，个人与阵营人气各加1。',
    '活动结束后，胜负双方的成员均可通过邮件获得奖励。',
  ),
  rules(VOTE.cake, '使用蛋糕材料可增加甜蜜值。', '甜蜜值达标后可领取礼物，未领取的礼物会一直保留到活动结束。'),
  rules(
    VOTE.tree,
    '四个心愿各选一份奖励，选满后即可领取。',
    '活动第5天起，第四个心愿可选九品莲台。',
    '领取之前可以随时更换，领取之后不能再更换。',
  ),
];

// The worship

export const WORSHIPPED = 1;

export const Cfg_Worship_Figure: Sample<'Cfg_Worship_Figure'> = [
  {
    ActId: VOTE.worship,
    Id: WORSHIPPED,
    ProName: '祈福',
    Speed: 1,
    Power: 50,
    AniName: '瑶池仙子',
    AniPath1: 'yaochi',
    OffsetY: -190,
  },
];

export const Cfg_Worship_Step: Sample<'Cfg_Worship_Step'> = [
  [10, `${ITEM.peach}:2`],
  [20, `${ITEM.pearl}:1`],
  [40, `${ITEM.purplePill}:2`],
  [60, `${ITEM.goldPill}:1`],
  [80, `${ITEM.phoenixFeather}:1`],
  [100, `${ITEM.jade}:30`],
].map(([MaxScore, Reward2], at) => ({
  Id: WORSHIPPED,
  Step: at + 1,
  MaxScore: Number(MaxScore),
  Reward2: String(Reward2),
}));

export const Cfg_Worship_Score: Sample<'Cfg_Worship_Score'> = [
  [10, `${ITEM.silver}:20000|${ITEM.peach}:1`],
  [30, `${ITEM.pills}:2|${ITEM.ingot}:100`],
  [60, `${ITEM.pearl}:2|${ITEM.jadeChest}:1`],
  [100, `${ITEM.jade}:60|${ITEM.purplePill}:3`],
  [200, `${ITEM.goldPill}:1|${ITEM.phoenixFeather}:1`],
  [400, `${ITEM.jade}:200|${ITEM.trueFire}:1`],
  [800, `${ITEM.lotus}:1|${ITEM.trueFire}:2`],
].map(([Score, Items], at) => ({ Id: WORSHIPPED, RewardId: at + 1, Score: Number(Score), Items: String(Items) }));

const DRAWN: [kind: WorshipDraw, item: number, count: number, odds: number][] = [
  [WorshipDraw.heart, ITEM.lotus, 1, 5],
  [WorshipDraw.heart, ITEM.trueFire, 1, 10],
  [WorshipDraw.heart, ITEM.phoenixFeather, 1, 20],
  [WorshipDraw.heart, ITEM.goldPill, 1, 25],
  [WorshipDraw.heart, ITEM.jadeChest, 1, 40],
  [WorshipDraw.offering, ITEM.pearl, 1, 10],
  [WorshipDraw.offering, ITEM.purplePill, 1, 15],
  [WorshipDraw.offering, ITEM.peach, 1, 20],
  [WorshipDraw.offering, ITEM.pills, 1, 25],
  [WorshipDraw.offering, ITEM.silver, 3000, 30],
];
export const Cfg_Worship_Draw: Sample<'Cfg_Worship_Draw'> = DRAWN.map(([Kind, ItemId, ItemNum, Odd], Sort) => ({
  ActId: VOTE.worship,
  Kind,
  ItemId,
  ItemNum,
  Odd,
  OddClient: `${Odd}%`,
  Sort,
}));

// The votes

/** In percent. */
const LARGE = 115;
const fairy = (figure: number) => `${FuncType.Fairy}:${figure}:${figure}:${LARGE}`;
const FIRST_FAIRY = 8101;
const SECOND_FAIRY = 8104;
const THIRD_FAIRY = 8102;
const FOURTH_FAIRY = 8106;

/** The last hour of the heat vote is its settlement. */
const SETTLE_SECONDS = 3600;

export const Cfg_CampItem: Sample<'Cfg_CampItem_Data'> = [
  {
    ActId: VOTE.heat,
    AName: '蓬莱',
    BName: '昆仑',
    MsgId: VOTE.heat,
    SettleSeconds: SETTLE_SECONDS,
    AModel: fairy(FIRST_FAIRY),
    BModel: fairy(SECOND_FAIRY),
    ABoxId: ITEM.jadeChest,
    BBoxId: ITEM.goldChest,
  },
  {
    ActId: VOTE.popularity,
    AName: '碧海',
    BName: '苍山',
    MsgId: VOTE.popularity,
    ItemId: VOTE_ITEM.ticket,
    Model: `${fairy(THIRD_FAIRY)}|${fairy(FOURTH_FAIRY)}`,
    AniFlip: '0|1',
    AWin: `${ITEM.trueFire}:1|${ITEM.jade}:200`,
    AFail: `${ITEM.pearl}:2|${ITEM.jade}:80`,
    BWin: `${ITEM.lotus}:1|${ITEM.jade}:100`,
    BFail: `${ITEM.goldPill}:1|${ITEM.jade}:50`,
    RewardDsc: '碧海获胜|碧海惜败|苍山获胜|苍山惜败',
  },
];

export const Cfg_Notice: Sample<'Cfg_Notice_Data'> = [VOTE.heat, VOTE.popularity].map((Id) => ({
  Id,
  Msg: '我在为<color=#ffdc66>{A0}</c>拉票，还请道友投上一票！',
}));

export const Cfg_ActTabPage: Sample<'Cfg_ActTabPage'> = [
  { Id: VOTE.heat, Desc2: '加入一方，为它增添热度；热度达标，全体成员皆可领取宝箱。' },
];

const steps = (ActId: number, first: number, Type: number, rewards: [score: number, items: string][]) =>
  rewards.map(([Score, Items], at) => ({ ActId, Id: first + at, Type, Score, Items }));

const boxes = (first: number, camp: HeatReward) =>
  steps(VOTE.heat, first, camp, [
    [500, `${ITEM.jadeChest}:1|${ITEM.ingot}:200`],
    [2000, `${ITEM.jadeChest}:2|${ITEM.pearl}:2`],
    [8000, `${ITEM.goldChest}:2|${ITEM.trueFire}:1`],
  ]);

const POINTS_PRIZES: [points: number, items: string][] = [
  [10, `${ITEM.jade}:30`],
  [20, `${ITEM.pearl}:2`],
  [30, `${ITEM.goldPill}:1`],
  [50, `${ITEM.phoenixFeather}:2`],
  [60, `${ITEM.trueFire}:1`],
];

export const Cfg_ActReachReward: Sample<'Cfg_ActReachReward'> = [
  ...steps(VOTE.heat, 1, HeatReward.own, [
    [10, `${ITEM.peach}:2`],
    [50, `${ITEM.pearl}:1`],
    [200, `${ITEM.purplePill}:5`],
    [500, `${ITEM.goldPill}:2`],
    [1000, `${ITEM.lotus}:1`],
  ]),
  ...boxes(11, HeatReward.firstCamp),
  ...boxes(21, HeatReward.secondCamp),
  ...steps(VOTE.popularity, 1, 0, [
    [1, `${ITEM.peach}:2`],
    [5, `${ITEM.pearl}:1`],
    [20, `${ITEM.purplePill}:5`],
    [50, `${ITEM.goldPill}:2`],
    [100, `${ITEM.trueFire}:1`],
  ]),
  ...steps(VOTE.carnival, 1, 0, POINTS_PRIZES),
  ...steps(VOTE.cake, 1, 0, [
    [10, `${ITEM.peach}:2|${ITEM.silver}:10000`],
    [30, `${ITEM.pearl}:1|${ITEM.ingot}:100`],
    [60, `${ITEM.purplePill}:3|${ITEM.jadeChest}:1`],
    [120, `${ITEM.goldPill}:1|${ITEM.jade}:50`],
    [250, `${ITEM.phoenixFeather}:2|${ITEM.jade}:100`],
    [500, `${ITEM.lotus}:1|${ITEM.trueFire}:1`],
  ]),
];

const RANKED = [VOTE.worship, VOTE.firstRank, VOTE.secondRank];
export const Cfg_ActRank: Sample<'Cfg_ActRank_Data'> = RANKED.map((Id) => ({ Id, RankAll: 20 }));

export const Cfg_ActRankPrize: Sample<'Cfg_ActRankPrize_Data'> = RANKED.flatMap((ActId, at) =>
  [
    { RankMax: 1, RankLimit: 200, BasePrize: `${ITEM.lotus}:1|${ITEM.trueFire}:2|${ITEM.jade}:300` },
    { RankMax: 3, RankLimit: 100, BasePrize: `${ITEM.trueFire}:1|${ITEM.jade}:150` },
    { RankMax: 20, RankLimit: 10, BasePrize: `${ITEM.pearl}:1|${ITEM.jade}:50` },
  ].map((tier, tierAt) => ({ Id: 122_400 + at * 10 + tierAt, ActId, ...tier })),
);

// The wish tree

const WISHES: [item: number, count: number, fromDay?: number][][] = [
  [
    [ITEM.silver, 50_000],
    [ITEM.pills, 5],
    [ITEM.peach, 5],
  ],
  [
    [ITEM.pearl, 3],
    [ITEM.purplePill, 5],
    [ITEM.jadeChest, 2],
  ],
  [
    [ITEM.goldPill, 2],
    [ITEM.phoenixFeather, 2],
    [ITEM.jade, 60],
  ],
  [
    [ITEM.trueFire, 1],
    [ITEM.jade, 150],
    [ITEM.lotus, 1, 5],
  ],
];
export const Cfg_ActWishTree: Sample<'Cfg_ActWishTree'> = WISHES.flatMap((choices, slot) =>
  choices.map(([ItemId, ItemNum, MinDay = 1], at) => ({
    Id: 10 * (slot + 1) + at,
    ActId: VOTE.tree,
    Type: slot + 1,
    ItemId,
    ItemNum,
    MinDay,
    MaxDay: 9999,
  })),
);
