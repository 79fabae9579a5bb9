import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import type { Sample } from '#m/cfg/tables/index';
import { DungeonFn, SWEEP_VIP } from '#s/m/fuBen/ids';
import { FOREST_RULES, RAISES_ATTRIBUTE } from '#s/m/fuBen/xlsl/ids';
import { ITEM } from './items';
import { fn, range, settings } from './rows';

const FIRST = 115_100;
const FIRST_GROUP = 115_120;
export const RESET_LIMIT = FIRST;
export const FOREST_MALL = FIRST;
export const FOREST_TAG = {
  resting: 115_110,
  noTeam: 115_111,
  wounded: 115_112,
  tooStrong: 115_113,
  allPassed: 115_114,
  untouched: 115_115,
};

/** Health, attack and defence, each in four strengths. */
export const BLESSINGS = [
  ['长青', '生命'],
  ['锐木', '攻击'],
  ['磐根', '防御'],
].flatMap(([name, stat], kind) =>
  ['之息', '之护', '之佑', '之恩'].map((grade, at) => ({
    id: FIRST + 4 * kind + at,
    name: name + grade,
    stat,
    icon: FIRST + kind,
    attr: kind + 1,
    percent: 4 + 2 * at,
  })),
);

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = BLESSINGS.map(({ id, name, stat, icon, percent }) => ({
  SkillId: id,
  SkillName: name,
  SkillDesc: `全队${stat}+${percent}%`,
  SkillType: 2,
  SkillIconID: icon,
}));

export const Cfg_SkillData: Sample<'Cfg_SkillData3_Data'> = BLESSINGS.map(({ id }) => ({
  SkillId: id,
  SkillLevel: 1,
  Param1: `${id}`,
}));

export const Cfg_Buff: Sample<'Cfg_Buff_Data'> = BLESSINGS.map(({ id, attr, percent }) => ({
  BuffId: id,
  BuffEffect: RAISES_ATTRIBUTE,
  Param1: attr,
  Param2: 100 * percent,
}));

export const Cfg_JungleHuntCfg = settings({
  JungleRefreshCostItemInfo: `${ITEM.ingot}:20`,
  JungleCureCostItemInfo: `${ITEM.ingot}:100`,
  JungleResetTmsLimitId: `${RESET_LIMIT}`,
  JungleResetTime: '0:5',
  JungleSweepVip: SWEEP_VIP.forest,
});

export const Cfg_RewardGroup: Sample<'Cfg_RewardGroup'> = ['2010002:5', '110020:20', '2020099:5'].map(
  (ShowItems, at) => ({
    GroupId: FIRST_GROUP + at,
    ShowItems,
  }),
);

export const Cfg_JungleElves: Sample<'Cfg_JungleElves'> = Cfg_RewardGroup.map(({ GroupId }, at) => ({
  Id: at + 1,
  GroupId,
  CostItemId: ITEM.ingot,
  CostItemNum1: 200 + 100 * at,
  CostItemNum2: 80 + 40 * at,
}));

export const Cfg_LimitTimes: Sample<'Cfg_LimitTimes_Data'> = [
  {
    LimitId: RESET_LIMIT,
    CoinId: FIRST,
    BuyValue: 1,
    VipBuyTimes: range(21)
      .map((vip) => 1 + Math.floor(vip / 5))
      .join('|'),
  },
];

export const Cfg_LimitTimesCoin: Sample<'Cfg_LimitTimesCoin_Data'> = range(5).map((Times) => ({
  Id: FIRST,
  Times,
  Coin_Type: ITEM.ingot,
  Coin_Num: 100 * Times,
}));

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = [
  { Id: 115_110, FBType: `${BATTLE_TYPE.XLSL_FB}`, FightReportWin: 1, FightReportFail: 11 },
];

export const Cfg_ShopCityType: Sample<'Cfg_ShopCityType_Data'> = [
  { Id: FOREST_MALL, ShopId: 3, Name: '仙林商店', FuncId: DungeonFn.forestShop },
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(DungeonFn.forest, '仙林试炼', 70),
  fn(DungeonFn.forestShop, '仙林商店', 70),
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: FOREST_TAG.resting, MSG: '仙林休猎中' },
  { Id: FOREST_TAG.noTeam, MSG: '没有可出战的伙伴，请上阵或复活' },
  { Id: FOREST_TAG.wounded, MSG: '伙伴不满血，请回满生命后替换' },
  { Id: FOREST_TAG.tooStrong, MSG: '队伍不敌本关守卫，无法扫荡' },
  { Id: FOREST_TAG.allPassed, MSG: '已通关所有关卡' },
  { Id: FOREST_TAG.untouched, MSG: '尚未损耗，无需重置' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: FOREST_RULES,
    MSG: `1.派出宠物、天仙、英雄与异兽逐关挑战，伙伴的生命会延续到下一关。\n2.每过一关可选一项祝福，本轮狩猎内有效。\n3.沿途设有宝箱，还会遇到折价售货的精灵。\n4.VIP${SWEEP_VIP.forest}可以扫荡，连续挑战到队伍无法取胜为止。\n5.每日0-5点休猎，之后开启新一轮狩猎。`,
  },
];
