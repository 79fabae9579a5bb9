/** The beast that comes four times a day. */
import type { Sample } from '#m/cfg/tables/index';
import { SSBOSS_KIND } from '#s/m/newAct/ssBoss/ids';
import { actGoods } from './actGoods';
import { leadsTo } from './activity';
import { ITEM } from './items';
import { range } from './rows';

/** The shop's function has the id of its activity, so that one number names the jump and the badge. */
export const BEAST = { page: 119_170, periods: [119_171, 119_172, 119_173, 119_174], shop: 119_175 };
const OWN_ROW = 119_170;
const FIGURE = 2110;

export const Cfg_ZhuShen_SSBoss: Sample<'Cfg_ZhuShen_SSBoss_Data'> = [
  {
    ActId: BEAST.page,
    RewardId: OWN_ROW,
    RefreshId: OWN_ROW,
    LimitId: OWN_ROW,
    NoFightTimes: 30,
    BossHpTimes: 10,
    RankId: BEAST.periods.join('|'),
  },
];

export const Cfg_Monster: Sample<'Cfg_Monster_Data'> = [{ MonsterId: OWN_ROW, Name: '噬神兽', AnimId: FIGURE }];
export const Cfg_Refresh: Sample<'Cfg_Refresh_Data'> = [{ Id: OWN_ROW, MonsterIds: `${OWN_ROW}` }];

export const Cfg_ActRewardGroup: Sample<'Cfg_ActRewardGroup'> = [
  {
    GroupId: OWN_ROW,
    MinDay: 0,
    MaxDay: 99_999,
    MinLevel: 0,
    MaxLevel: 999_999,
    Items: `${ITEM.fang}:10|${ITEM.jadeChest}:1|${ITEM.forgeStone}:5|${ITEM.silver}:10000`,
  },
];

export const Cfg_LimitTimes: Sample<'Cfg_LimitTimes_Data'> = [
  { LimitId: OWN_ROW, MaxTimes: 3, CoinId: OWN_ROW, BuyValue: 1, VipBuyTimes: '3' },
];
export const Cfg_LimitTimesCoin: Sample<'Cfg_LimitTimesCoin_Data'> = range(3).map((Times) => ({
  Id: OWN_ROW,
  Times,
  Coin_Type: ITEM.jade,
  Coin_Num: 20 * Times,
}));

export const Cfg_ActReachReward: Sample<'Cfg_ActReachReward'> = [1, 2, 3, 4, 6].map((Score, at) => ({
  ActId: BEAST.page,
  Id: at + 1,
  Score,
  Items: `${ITEM.fang}:${5 * Score}|${ITEM.ingot}:${50 * Score}|${at < 3 ? ITEM.peach : ITEM.goldChest}:1`,
}));

export const Cfg_ActRank: Sample<'Cfg_ActRank_Data'> = BEAST.periods.map((Id) => ({ Id, RankAll: 20, RankCond: 100 }));

export const Cfg_ActRankPrize: Sample<'Cfg_ActRankPrize_Data'> = BEAST.periods.flatMap((ActId) =>
  [
    { RankMax: 1, BasePrize: `${ITEM.trueFire}:1|${ITEM.fang}:60|${ITEM.jade}:100` },
    { RankMax: 3, BasePrize: `${ITEM.goldChest}:1|${ITEM.fang}:40|${ITEM.jade}:50` },
    { RankMax: 20, BasePrize: `${ITEM.fang}:20|${ITEM.ingot}:100` },
  ].map((tier, at) => ({ Id: ActId * 10 + at, ActId, RankLimit: 100, ...tier })),
);

export const Cfg_Activity: Sample<'Cfg_Activity_Data'> = [
  { Id: BEAST.page, ActType: SSBOSS_KIND, Name: '噬神兽', FuncId1: `${BEAST.shop}` },
];
export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [leadsTo(BEAST.shop, '噬神商店', BEAST.shop)];
export const Cfg_ActTabPage: Sample<'Cfg_ActTabPage'> = [
  { Id: BEAST.page, BrPath: 'i/m/newAct/ssBoss/lair' },
  { Id: BEAST.shop, BrPath: 'i/m/newAct/banner/beast-shop' },
];

export const Cfg_ActShop = actGoods(
  BEAST.shop,
  119_180,
  (
    [
      ['三昧真火', ITEM.trueFire, 300],
      ['九转金丹', ITEM.goldPill, 120],
      ['鎏金宝箱', ITEM.goldChest, 80],
      ['凤凰翎', ITEM.phoenixFeather, 60],
      ['夜明珠', ITEM.pearl, 30],
      ['蟠桃', ITEM.peach, 10],
    ] as const
  ).map(([name, item, price]) => ({ name, items: `${item}:1`, cost: [ITEM.fang, price], limit: 3, daily: true })),
);
