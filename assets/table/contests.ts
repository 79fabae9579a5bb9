/** The arena, the king contest and the peak contest. */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapID } from '#m/cfg/mapKinds';
import type { Sample } from '#m/cfg/tables/index';
import { NBAActId, PEAK_RULES, PEAK_SCENE } from '#s/m/arena/topCpt/ids';
import { ARENA_LIMIT, ARENA_RULES, HONOUR_ITEM, KING_RULES, MatchFn, STALE_OPPONENT } from '#s/m/match/ids';
import { bossMap } from './boss';
import { GRADE_ITEM } from './grade';
import { ITEM } from './items';
import { fn, range } from './rows';
import { shelf } from './shelves';

const FIRST_ID = 118_200;
const HONOUR_MALL = 78;
const LAST_PAID = 300;
const TIERS = ['青铜', '白银', '黄金', '钻石', '王者'];
const NUMERALS = ['一', '二', '三', '四', '五'];
const STARS_BY_TIER = [3, 3, 4, 4, 5];

export const CONTEST_TAG = {
  fighting: FIRST_ID,
  unmatched: FIRST_ID + 1,
  full: FIRST_ID + 2,
  unsigned: FIRST_ID + 3,
  noGuess: FIRST_ID + 4,
  noKing: FIRST_ID + 5,
  rankTooLow: FIRST_ID + 6,
  signed: FIRST_ID + 7,
  out: FIRST_ID + 8,
  allTries: FIRST_ID + 9,
};
export const ARENA_WIN = { honour: 20, silver: 5000, ingots: 5 };
export const PEAK_POINTS = { win: 30, loss: 5 };
export const PEAK_ROUND_PRIZE = `${HONOUR_ITEM}:100|${ITEM.silver}:20000`;

export const Cfg_RewardGroup: Sample<'Cfg_RewardGroup'>[number][] = [];

/** Adds a reward group of honour, ingots and more, and answers its id. */
function group(honour: number, ingots: number, more = ''): number {
  const GroupId = FIRST_ID + Cfg_RewardGroup.length;
  const ShowItems = [`${HONOUR_ITEM}:${honour}`, `${ITEM.ingot}:${ingots}`, more].filter(Boolean).join('|');
  Cfg_RewardGroup.push({ GroupId, ServerType: 1, MinDay: 1, MaxDay: 9999, ShowItems });
  return GroupId;
}

const settingsOf = (values: Record<string, string | number>) =>
  Object.entries(values).map(([CfgKey, value]) => ({ CfgKey, CfgValue: String(value) }));

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(MatchFn.arena, '竞技场', 25),
  fn(MatchFn.king, '王者争霸', 45),
  fn(MatchFn.peak, '巅峰竞技', 55),
];

export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [{ Id: FIRST_ID, Desc: '竞技场', FuncId: MatchFn.arena }];

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  {
    Id: HONOUR_ITEM,
    Name: '功勋',
    PicID: String(HONOUR_ITEM),
    Quality: 3,
    Type: 1,
    TypeDes: 1,
    Description: '与各路仙友较量所得的荣誉，可在商城的功勋商店换取宝物。',
    FromID: String(FIRST_ID),
  },
];

export const Cfg_ShopCityType: Sample<'Cfg_ShopCityType_Data'> = [
  { Id: HONOUR_MALL, ShopId: 3, Name: '功勋商店', FuncId: MatchFn.arena },
];

export const Cfg_ShopCity = shelf(HONOUR_MALL, HONOUR_ITEM, [
  { item: ITEM.goldChest, price: 600, weekly: 2 },
  { item: ITEM.jadeChest, price: 200, weekly: 3 },
  { item: GRADE_ITEM.soulPill, count: 5, price: 300, weekly: 3 },
  { item: GRADE_ITEM.skillBook, count: 5, price: 200, weekly: 3 },
]);

export const Cfg_LimitTimes: Sample<'Cfg_LimitTimes_Data'> = [
  {
    LimitId: ARENA_LIMIT,
    MaxTimes: 10,
    BuyValue: 1,
    Coin_Type: ITEM.ingot,
    Coin: 20,
    Coin_Add: 10,
    VipBuyTimes: range(30)
      .map((vip) => 2 + vip)
      .join('|'),
  },
];

export const Cfg_JJCPrize: Sample<'Cfg_JJCPrize_Data'> = [1, 2, 3, 4, 11, 21, 51, 101, 201].map((RankMin, at, all) => {
  const share = all.length - at;
  const chest = at < 5 ? `|${at < 3 ? ITEM.goldChest : ITEM.jadeChest}:1` : '';
  const Prize = `${HONOUR_ITEM}:${60 * share}|${ITEM.ingot}:${30 * share}|${ITEM.silver}:${10_000 * share}${chest}`;
  return { Id: at + 1, RankMin, RankMax: (all[at + 1] ?? LAST_PAID + 1) - 1, Prize };
});

const WIN_PRIZES = range(5).map((tier) => group(20 * tier, 5 * tier, `${ITEM.silver}:${4000 * tier}`));

export const Cfg_KingRank: Sample<'Cfg_KingRank_Data'> = range(25).map((Id) => {
  const tier = Math.floor((Id - 1) / 5);
  const step = (Id - 1) % 5;
  return {
    Id,
    Name: `${TIERS[tier]}${NUMERALS[step]}段`,
    Rank: tier + 1,
    RankNum: step + 1,
    Star: STARS_BY_TIER[tier],
    ShowStar: STARS_BY_TIER[tier],
    WinPrize: WIN_PRIZES[tier],
    DayPrize: group(20 * Id, 10 * Id, `${tier < 3 ? ITEM.peach : ITEM.pearl}:${1 + (tier % 3)}`),
  };
});

export const Cfg_KingWeekPrize: Sample<'Cfg_KingWeekPrize_Data'> = range(10).map((Id) => ({
  Id,
  Prize: group(200 * (11 - Id), 100 * (11 - Id), Id <= 3 ? `${ITEM.goldChest}:${4 - Id}` : `${ITEM.jadeChest}:1`),
}));

const KingRespectPrize = group(30, 20);

export const Cfg_Config = settingsOf({ KingRespectPrize });
export const Cfg_Config_King = settingsOf({
  KingTimeMax: 10,
  KingBuyTimeHalf: 20,
  KingBuyTimeAll: 30,
  KingTimeBuyCoin1: 10,
  KingTimeBuyCoin2: 50,
  KingRespectPrize,
  KingPrize: Cfg_KingWeekPrize[0].Prize ?? 0,
});
export const Cfg_Config_NBA = settingsOf({ MaxPlayers: 64, AutoCost: `${ITEM.ingot}:200` });

/** By the wins that are missing for the title, from 1. */
export const Cfg_NBAFinalPrize: Sample<'Cfg_NBAFinalPrize_Data'> = [
  '冠军',
  '亚军',
  '四强',
  '八强',
  '十六强',
  '参与奖',
].map((Name, at) => ({
  Id: at + 1,
  Name,
  Prize: group(500 * (6 - at), 200 * (6 - at), at < 3 ? `${ITEM.goldChest}:${3 - at}` : `${ITEM.jadeChest}:${6 - at}`),
}));

export const Cfg_NBAGuessPrize: Sample<'Cfg_NBAGuessPrize_Data'> = ['十六强赛', '八强赛', '半决赛', '决赛'].map(
  (Name, at) => ({ Name, Cost: 100 * (at + 1), WinPrize: group(50 * (at + 1), 200 * (at + 1)), FailPrize: 5000 }),
);

export const Cfg_Active: Sample<'Cfg_Active_Data'> = [
  { ActId: NBAActId.Act_NBA_1, ActName: '巅峰竞技报名', OpenTimeDesc: '每周一10:00' },
  ...(
    [
      [NBAActId.Act_NBA_2, '巅峰预选赛', 6, '每周六20:00', '同场混战，积分前十六名晋级'],
      [NBAActId.Act_NBA_3, '巅峰淘汰赛', 7, '每周日20:00', '十六强捉对厮杀，决出冠军'],
    ] as const
  ).map(([ActId, ActName, day, OpenTimeDesc, ShowDesc]) => ({
    ActId,
    ActName,
    OpenTimeDesc,
    ShowDesc,
    ActType: 1,
    Priority: 18,
    ClientFuncId: MatchFn.peak,
    StartDay: 1,
    ActTime: '20:00-20:20',
    WeekDays: `${day}`,
    StartTime: '20:00',
    EndTime: '20:20',
    ReadyMin: 15,
    NamePic: 'name_peak',
    EntranceIcon: 'icon_peak',
    AssetId1: 'name_peak',
    AssetId2: 'word_begun',
    Prize: Cfg_NBAFinalPrize[0].Prize,
  })),
];

export const Cfg_Map: Sample<'Cfg_Map_Data'> = [bossMap(MapID.TCBat, '巅峰预选赛', 'arena', PEAK_SCENE)];

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = [
  [BATTLE_TYPE.JJC, 2, 15],
  [BATTLE_TYPE.WZZB, 4, 16],
  [BATTLE_TYPE.DFJJ_YX, 1, 11],
  [BATTLE_TYPE.DFJJ_Score, 0, 0],
  [BATTLE_TYPE.DFJJ_REPLAY, 0, 0],
].map(([Id, FightReportWin, FightReportFail]) => ({
  Id,
  FBType: `${Id}`,
  KillFight: 1,
  FightReportWin,
  FightReportFail,
}));

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: STALE_OPPONENT, MSG: '对手的排名已变化' },
  { Id: CONTEST_TAG.fighting, MSG: '战斗中，请稍候' },
  { Id: CONTEST_TAG.unmatched, MSG: '对手已离开，请重新匹配' },
  { Id: CONTEST_TAG.full, MSG: '报名人数已满' },
  { Id: CONTEST_TAG.unsigned, MSG: '您未报名本届巅峰竞技' },
  { Id: CONTEST_TAG.noGuess, MSG: '每轮只能竞猜一场尚未开打的比赛' },
  { Id: CONTEST_TAG.noKing, MSG: '王者之位虚位以待' },
  { Id: CONTEST_TAG.rankTooLow, MSG: '排名不足，无法挑战' },
  { Id: CONTEST_TAG.signed, MSG: '您已报名' },
  { Id: CONTEST_TAG.out, MSG: '您在本届已没有比赛，无需托管' },
  { Id: CONTEST_TAG.allTries, MSG: '挑战次数已满，无需购买' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: ARENA_RULES,
    MSG: '1.战胜排名更高的对手，即可与其互换排名。\n2.进入前100名后，可直接挑战前三名。\n3.排名低于自己的对手可以秒杀；扫荡会用完全部剩余次数，两者均不改变排名。\n4.挑战次数每日0点重置，排名奖励同时通过邮件发放。',
  },
  {
    Id: KING_RULES,
    MSG: '1.每周一10:00至周日22:00开启，周一0:00战力榜前200名可参赛。\n2.获胜得一星，落败失一星，集满星数即可晋升段位。\n3.匹配次数每小时恢复一次；每日20场后收益减半，30场后不再获得收益。\n4.段位奖励每日通过邮件发放；每周结算时前十名另有奖励，第一名成为最强王者。',
  },
  {
    Id: PEAK_RULES,
    MSG: `1.周一10:00至周五22:00报名，也可选择托管，由系统代为参赛。\n2.周六20:00预选赛：获胜积分+${PEAK_POINTS.win}，落败积分+${PEAK_POINTS.loss}，前十六名晋级。\n3.周日20:00淘汰赛：每轮5分钟，未按时准备视为弃权。\n4.每轮可竞猜一场比赛，点击对阵图上的圆点即可竞猜或观看回放。\n5.名次奖励与竞猜奖励通过邮件发放。`,
  },
];
