/** The cross-server ladder: its season prizes, its token and its shop. */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import type { Sample } from '#m/cfg/tables/index';
import { FuncType } from '#s/m/grade/FuncType';
import {
  BOTH_TEAMS_FROM,
  LADDER_LIMIT,
  LADDER_RULES,
  LADDER_SHOP,
  LADDER_TOKEN,
  LadderFn,
} from '#s/m/newAct/crosTTi/ids';
import { ITEM } from './items';
import { fn, goods, range } from './rows';
import { shelf } from './shelves';

export const LADDER_PLACES = 200;
export const LADDER_TAG = {
  /** The opponent's place has changed hands. */
  stale: 121_150,
  fighting: 121_151,
  noUnit: 121_152,
  noReport: 121_153,
  notNow: 121_154,
  emptyBox: 121_155,
};
/** Of one challenge. The token is apart. */
export const LADDER_PRIZE = {
  win: { goods: `${ITEM.silver}:8000|${ITEM.ingot}:10`, tokens: 30 },
  loss: { goods: `${ITEM.silver}:3000`, tokens: 10 },
};

const SOURCE = 121_150;
const OPENS_AT = 60;
const STEPS = [1, 2, 3, 4, 11, 21, 51, 101];

export const Cfg_TTRankPrize: Sample<'Cfg_TTRankPrize_Data'> = STEPS.map((RankMin, at) => ({
  Id: at + 1,
  RankMin,
  RankMax: (STEPS[at + 1] ?? LADDER_PLACES + 1) - 1,
  PrizeGroup: at + 1,
  MinuteToken: STEPS.length - at,
}));

export const Cfg_TTRewardGroup: Sample<'Cfg_TTRewardGroup_Data'> = STEPS.map((_, at) => {
  const share = STEPS.length - at;
  const chest = at < 4 ? `${ITEM.goldChest}:${4 - at}` : `${ITEM.jadeChest}:${share}`;
  return { Id: at + 1, ShowPrize: `${LADDER_TOKEN}:${500 * share}|${chest}|${ITEM.ingot}:${200 * share}` };
});

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(FuncType.KFTianTi, '跨服天梯', OPENS_AT),
  fn(LadderFn.shop, '天梯商店', OPENS_AT),
];

export const Cfg_LimitTimes: Sample<'Cfg_LimitTimes_Data'> = [
  {
    LimitId: LADDER_LIMIT,
    MaxTimes: 10,
    BuyValue: 1,
    Coin_Type: ITEM.ingot,
    Coin: 50,
    Coin_Add: 10,
    VipBuyTimes: range(30)
      .map((vip) => 1 + Math.ceil(vip / 2))
      .join('|'),
  },
];

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  {
    ...goods(LADDER_TOKEN, '天梯令', LADDER_TOKEN, 5, '在跨服天梯中登高者所得的令牌，可在天梯商店兑换物品。'),
    FromID: String(SOURCE),
  },
];
export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: SOURCE, Desc: '跨服天梯', FuncId: FuncType.KFTianTi },
];

export const Cfg_ShopCityType: Sample<'Cfg_ShopCityType_Data'> = [
  { Id: LADDER_SHOP.type, ShopId: LADDER_SHOP.window + 1, Name: '天梯商店', FuncId: FuncType.KFTianTi },
];
export const Cfg_ShopCity = shelf(LADDER_SHOP.type, LADDER_TOKEN, [
  { item: ITEM.goldChest, price: 2000, weekly: 2 },
  { item: ITEM.phoenixFeather, price: 1500, weekly: 5 },
  { item: ITEM.trueFire, price: 1000, weekly: 5 },
  { item: ITEM.jadeChest, price: 800, weekly: 5 },
  { item: ITEM.pearl, price: 400, daily: 3 },
  { item: ITEM.peach, price: 200, daily: 5 },
  { item: ITEM.goldPill, price: 300, daily: 3 },
  { item: ITEM.forgeStone, count: 10, price: 100, daily: 10 },
]);

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = [BATTLE_TYPE.TianTi_Dan, BATTLE_TYPE.TianTi_Shuang].map(
  (Id) => ({ Id, FBType: `${Id}`, KillFight: 1, FightReportWin: 19, FightReportFail: 20, FightReportSweep: 7 }),
);

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: LADDER_TAG.stale, MSG: '对手的排名已变化，请重新选择' },
  { Id: LADDER_TAG.fighting, MSG: '战斗中，请稍候' },
  { Id: LADDER_TAG.noUnit, MSG: '该单位无法上阵' },
  { Id: LADDER_TAG.noReport, MSG: '该场战报已失效' },
  { Id: LADDER_TAG.notNow, MSG: '天梯赛季未开启' },
  { Id: LADDER_TAG.emptyBox, MSG: '宝箱里还没有天梯令' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: LADDER_RULES.page,
    MSG: `1.赛季期间可挑战排名相近的各服仙友，战胜排名更高者即可取代其位。\n2.排名第${BOTH_TEAMS_FROM}名之后由一队出战；进入前${BOTH_TEAMS_FROM}名后，一队与二队依次出战，共两局。\n3.两局各胜一局时，主角剩余气血更多的一方获胜。\n4.同一单位只能在一个队伍中上阵。`,
  },
  { Id: LADDER_RULES.records, MSG: '1.保留最近20场挑战记录。\n2.点击回放可重温该场战斗。' },
  {
    Id: LADDER_RULES.ranking,
    MSG: '1.赛季结束时按最终排名发放奖励，请在邮件中查收。\n2.排名越高，奖励箱每分钟产出的天梯令越多。',
  },
  { Id: LADDER_RULES.box, MSG: '1.赛季期间，奖励箱每分钟按当前排名产出天梯令。\n2.点击奖励箱即可领取。' },
  {
    Id: LADDER_RULES.tries,
    MSG: '1.每日可免费挑战10次，0点重置。\n2.次数用尽后可花费元宝购买，VIP等级越高，可购买的次数越多。\n3.一键挑战可领取剩余次数的胜利奖励，排名不变。',
  },
];
