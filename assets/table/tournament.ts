/** The season tournament: its prizes, its coin and its shop. */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import type { Sample } from '#m/cfg/tables/index';
import { FUNCTION } from '#s/m/main/functionIds';
import { ROUNDS, ZSZZ_COIN, ZSZZ_RULES, ZSZZ_SHOP, ZSZZ_SHOUT, ZsSetting } from '#s/m/newAct/zszz/ids';
import { ITEM } from './items';
import { fn, goods, range, settings } from './rows';
import { shelf } from './shelves';

export const TOURNAMENT_TAG = {
  signed: 121_050,
  unsigned: 121_051,
  noMatches: 121_052,
  noRevives: 121_053,
  busy: 121_054,
  noBet: 121_055,
  hasBet: 121_056,
  contestant: 121_057,
  noReport: 121_058,
};
export const RACE_PRIZE = { won: `${ZSZZ_COIN}:20|${ITEM.silver}:5000`, lost: `${ZSZZ_COIN}:8|${ITEM.silver}:2000` };
export const TOURNAMENT_LEVEL = 60;

const SOURCE = 121_050;
const LOWER = '地榜';
const NUMERALS = ['一', '二', '三', '四', '五', '六', '七'];

const groups: string[] = [];
/** Adds a reward group, and answers its id. */
function group(coins: number, more: string): number {
  return groups.push(`${ZSZZ_COIN}:${coins}|${more}`);
}

const raceTargets = [
  [2, 1, '积分赛参与1场', `${ITEM.silver}:20000`],
  [2, 5, '积分赛参与5场', `${ITEM.peach}:2`],
  [2, 10, '积分赛参与10场', `${ITEM.pearl}:1`],
  [2, 20, '积分赛参与20场', `${ITEM.jadeChest}:1`],
  [1, 1, '积分赛获胜1场', `${ITEM.ingot}:50`],
  [1, 5, '积分赛获胜5场', `${ITEM.ingot}:150`],
  [1, 10, '积分赛获胜10场', `${ITEM.goldChest}:1`],
] as const;

export const Cfg_ZSScorePrize: Sample<'Cfg_ZSScorePrize_Data'> = raceTargets.map(
  ([CounterType, Param, PrizeName, more], at) => ({
    ID: at + 1,
    CounterType,
    Param,
    PrizeName,
    Prize: group(10 + 5 * Param, more),
  }),
);

export const Cfg_ZSScoreRankPrize: Sample<'Cfg_ZSScoreRankPrize_Data'> = [1, 2, 3, 4, 11, 33].map(
  (RankMin, at, all) => {
    const RankMax = (all[at + 1] ?? 101) - 1;
    const more = `${ITEM.ingot}:${600 - 100 * at}|${at < 3 ? ITEM.goldChest : ITEM.jadeChest}:${at < 3 ? 3 - at : 1}`;
    return {
      Id: at + 1,
      RankMin,
      RankMax,
      Prize: group(600 - 90 * at, more),
      PrizeName: `积分赛第${RankMin === RankMax ? RankMin : `${RankMin}-${RankMax}`}名`,
    };
  },
);

export const Cfg_ZSFinalPrize: Sample<'Cfg_ZSFinalPrize_Data'> = [
  [ROUNDS + 1, '战区冠军'],
  [ROUNDS, '战区亚军'],
  [12, '战区季军'],
  [10, '战区六强'],
  [8, '战区十强'],
  [4, '战区二十四强'],
  [1, '战区三十二强'],
].map(([Round, Name], at) => ({
  Round: Number(Round),
  Name: String(Name),
  Prize: group(
    2000 - 250 * at,
    `${ITEM.goldChest}:${7 - at}|${ITEM.phoenixFeather}:${7 - at}|${ITEM.ingot}:${1500 - 200 * at}`,
  ),
}));

const award = group(300, `${ITEM.jadeChest}:2|${ITEM.pearl}:2|${ITEM.silver}:100000`);

export const Cfg_ZS_RewardGroup: Sample<'Cfg_ZS_RewardGroup_AwardId'> = groups.map((ShowPrize, at) => ({
  Id: at + 1,
  PrizeGroup: at + 1,
  ShowPrize,
}));

export const Cfg_ZSGodAttribute: Sample<'Cfg_ZSGodAttribute_Data'> = [
  { Id: ZsSetting.winPoints, IntValue: 30 },
  { Id: ZsSetting.lossPoints, IntValue: 10 },
  { Id: ZsSetting.betRatio, IntValue: 9000 },
  { Id: ZsSetting.seasonLooks, StringValue: '1061|1032|1041|1052' },
  {
    Id: ZsSetting.seasonPrizes,
    StringValue: `${ZSZZ_COIN},2000|${ITEM.goldChest},7|${ITEM.phoenixFeather},7|${ITEM.trueFire},5|${ITEM.ingot},1500`,
  },
  { Id: ZsSetting.seasonAward, IntValue: award },
  { Id: ZsSetting.matchesADay, IntValue: 10 },
  { Id: ZsSetting.revives, IntValue: 20 },
];

const UPPER_NAMES: Record<number, string> = { 1: '三十二强', 3: '十六强', 5: '八强', 7: '半决赛', 9: '决赛' };
const lowerRounds = range(ROUNDS - 1).filter((round) => !UPPER_NAMES[round]);

export const Cfg_ZSFinalState: Sample<'Cfg_ZSFinalState_Data'> = range(ROUNDS).map((Id) => {
  const lower = `${LOWER}第${NUMERALS[lowerRounds.indexOf(Id)]}轮`;
  return { Id, StateName: Id === ROUNDS ? '总决赛' : UPPER_NAMES[Id] ? `天榜${UPPER_NAMES[Id]}` : lower };
});

export const Cfg_ZSRegion: Sample<'Cfg_ZSRegion_Data'> = ['破军', '瑶光', '贪狼', '开阳', '武曲', '文曲'].map(
  (Name, at) => ({ Id: at + 1, Name }),
);

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [fn(FUNCTION.godsWar, '诸神之战', TOURNAMENT_LEVEL)];

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  {
    ...goods(ZSZZ_COIN, '神战币', ZSZZ_COIN, 5, '诸神之战中赢得的荣耀，可用于竞猜，也可在诸神商店兑换物品。'),
    FromID: String(SOURCE),
  },
];
export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: SOURCE, Desc: '诸神之战', FuncId: FUNCTION.godsWar },
];

export const Cfg_ShopCityType: Sample<'Cfg_ShopCityType_Data'> = [
  { Id: ZSZZ_SHOP.type, ShopId: 3, Name: '诸神商店', FuncId: FUNCTION.godsWar },
];
export const Cfg_ShopCity = shelf(ZSZZ_SHOP.type, ZSZZ_COIN, [
  { item: ITEM.goldChest, price: 400, weekly: 2 },
  { item: ITEM.phoenixFeather, price: 300, weekly: 5 },
  { item: ITEM.trueFire, price: 200, weekly: 5 },
  { item: ITEM.jadeChest, price: 150, weekly: 5 },
  { item: ITEM.pearl, price: 80, daily: 3 },
  { item: ITEM.peach, price: 40, daily: 5 },
  { item: ITEM.goldPill, price: 60, daily: 3 },
  { item: ITEM.forgeStone, count: 10, price: 20, daily: 10 },
]);

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = [BATTLE_TYPE.Zszz_Jifen, BATTLE_TYPE.Zszz_Taotai].map(
  (Id) => ({ Id, FBType: `${Id}`, KillFight: 1, FightReportWin: 15, FightReportFail: 7 }),
);

export const Cfg_Config_QieCuo: Sample<'Cfg_Config_QieCuo'> = settings({ QC_ShoutCD: 10 });
export const Cfg_Notice: Sample<'Cfg_Notice_Data'> = [{ Id: ZSZZ_SHOUT, Msg: '诸神之战的精彩对决，快来观战！' }];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: TOURNAMENT_TAG.signed, MSG: '您已报名' },
  { Id: TOURNAMENT_TAG.unsigned, MSG: '您未报名本赛季' },
  { Id: TOURNAMENT_TAG.noMatches, MSG: '今日匹配次数不足' },
  { Id: TOURNAMENT_TAG.noRevives, MSG: '复活次数不足' },
  { Id: TOURNAMENT_TAG.busy, MSG: '战斗中，请稍候' },
  { Id: TOURNAMENT_TAG.noBet, MSG: '该场比赛现在不可竞猜' },
  { Id: TOURNAMENT_TAG.hasBet, MSG: '您已竞猜过该场比赛' },
  { Id: TOURNAMENT_TAG.contestant, MSG: '参赛选手不可竞猜' },
  { Id: TOURNAMENT_TAG.noReport, MSG: '该场战报已失效' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: ZSZZ_RULES.race,
    MSG: '1.积分赛共三日，每日10:00至22:00开启，每日可匹配10场。\n2.获胜积分+30，落败积分+10；累计落败20场后无法继续匹配。\n3.积分相同时，获胜场次多者排名靠前。\n4.积分赛结束时，各战区前32名晋级淘汰赛。',
  },
  {
    Id: ZSZZ_RULES.zones,
    MSG: '1.报名结束后，系统按实力将来自各服的参赛者分入不同战区。\n2.每个战区先进行三日积分赛，再进行两日淘汰赛，决出战区冠军。\n3.未报名的仙友可在淘汰赛期间参与竞猜。\n4.赛季结束后，可为各战区的强者点赞，并领取赛季奖励。',
  },
  {
    Id: ZSZZ_RULES.calendar,
    MSG: '1.每个赛季依次为报名、战区分配、积分赛与淘汰赛。\n2.请留意各阶段的起止时间，错过报名将无法参赛。',
  },
  {
    Id: ZSZZ_RULES.knockOut,
    MSG: '1.各战区32名选手进入天榜，落败者转入地榜，在地榜再次落败即被淘汰。\n2.天榜冠军与地榜冠军在总决赛中争夺战区冠军。\n3.每轮依次为竞猜、战斗与战果展示三个阶段。\n4.竞猜成功返还投入，并按比例获得奖励。',
  },
  { Id: ZSZZ_RULES.hall, MSG: '1.殿堂展示各战区每个赛季的前32名。\n2.每日可为最新赛季的前三名点赞一次。' },
  { Id: ZSZZ_RULES.prizes, MSG: '1.参与奖励在积分赛页面领取。\n2.积分赛与淘汰赛的名次奖励通过邮件发放。' },
];
