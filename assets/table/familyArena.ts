import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import type { Sample } from '#m/cfg/tables/index';
import { ARENA_HOURS, ARENA_RULES, FamCptFn } from '#s/m/sect/famCpt/ids';
import { PRESTIGE_ITEM } from '#s/m/sect/ids';
import { FAMILY_ITEM } from './family';
import { ITEM } from './items';
import { fn, range } from './rows';
import { shelf } from './shelves';

export const ARENA_TAG = { noTeam: 116_070, unmatched: 116_071, fewMatches: 116_072 };
export const SCORE = { win: 30, loss: 10 };

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(FamCptFn.arena, '家族竞技', 40),
  fn(FamCptFn.shop, '家族商店', 40),
];

export const Cfg_FamilyJJC_Round: Sample<'Cfg_FamilyJJC_Round_Data'> = [
  { Id: 1, Round: 1, Prize: `${FAMILY_ITEM.timber}:5` },
  { Id: 2, Round: 3, Prize: `${PRESTIGE_ITEM}:50` },
  { Id: 3, Round: 5, Prize: `${ITEM.ingot}:100` },
  { Id: 4, Round: 8, Prize: `${ITEM.goldChest}:1` },
];

export const Cfg_FamilyJJC_Rank: Sample<'Cfg_FamilyJJC_Rank_Data'> = range(20).map((Rank) => ({
  Rank,
  PlayerPrize: `${ITEM.ingot}:${20 * (21 - Rank)}|${PRESTIGE_ITEM}:${10 * (21 - Rank)}`,
  FamilyPrize: `${FAMILY_ITEM.timber}:${2 * (21 - Rank)}|${ITEM.silver}:${2000 * (21 - Rank)}`,
}));

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = [
  {
    Id: BATTLE_TYPE.Family_Fight,
    FBType: `${BATTLE_TYPE.Family_Fight}`,
    KillFight: 1,
    FightReportWin: 7,
    FightReportFail: 17,
  },
];

const ARENA_MALL = 77;
export const Cfg_ShopCityType: Sample<'Cfg_ShopCityType_Data'> = [
  { Id: ARENA_MALL, ShopId: 3, Name: '家族商店', FuncId: FamCptFn.shop },
];

export const Cfg_ShopCity = shelf(ARENA_MALL, PRESTIGE_ITEM, [
  { item: FAMILY_ITEM.timber, count: 5, price: 30, daily: 5 },
  { item: ITEM.peach, price: 60, daily: 3 },
  { item: ITEM.pearl, price: 120, weekly: 5 },
  { item: ITEM.jadeChest, price: 300, weekly: 1 },
]);

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: ARENA_TAG.noTeam, MSG: '请先组建您的队伍' },
  { Id: ARENA_TAG.unmatched, MSG: '对手已离开，请重新匹配' },
  { Id: ARENA_TAG.fewMatches, MSG: '挑战场次不足' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: ARENA_RULES,
    MSG: `1.每日${ARENA_HOURS.from}-${ARENA_HOURS.until}开启，邀请两名家族成员组队后即可匹配。\n2.双方三人依次对决，胜两场者获胜；获胜积分+${SCORE.win}，失败积分+${SCORE.loss}。\n3.每日挑战达到指定场次可领取奖励。\n4.每周日22:00按个人与家族积分排名，奖励通过邮件发放。`,
  },
];
