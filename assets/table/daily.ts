import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import type { Sample } from '#m/cfg/tables/index';
import { DailyCounter, DailyFn, PracticeTask } from '#s/m/daily/ids';
import { ForgeFn } from '#s/m/eqpDev/ids';
import { FUNCTION } from '#s/m/main/functionIds';
import { ShopFn } from '#s/m/shop/ids';
import { StageFn } from '#s/m/stage/ids';
import { CounterType } from '#s/m/task/TaskType';
import { ITEM } from './items';
import { fn, settings } from './rows';

const { jade, ingot, silver, experience } = ITEM;

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(DailyFn.practice, '天书修炼', 6),
  fn(DailyFn.escort, '护送神女', 22),
  fn(DailyFn.calendar, '活动日历', 32, { ShowLv: 31 }),
  fn(DailyFn.trade, '跑商', 38),
];

/** They lie within the daily window and have no place in the lobby to fly to. */
export const Cfg_Client_Fn: Sample<'Cfg_Client_Fn'> = (
  [
    [DailyFn.practice, 6, 'practice', '天书修炼', '完成每日任务，积累修炼经验，天书越强战力越高。', ITEM.greenPill],
    [DailyFn.escort, 22, 'escort', '护送神女', '护送神女西行可得丰厚奖励，途中还能拦截他人。', ITEM.pouch],
    [DailyFn.calendar, 32, 'calendar', '活动日历', '每日限时活动一览无余，开启之时自有提醒。', ITEM.peach],
    [DailyFn.trade, 38, 'trade', '跑商', '购得商票，商队自会走遍八方，满载而归。', ITEM.jadeChest],
  ] as const
).map(([ID, Order, PicId, Decs, Intro, item]) => ({
  ID,
  Order,
  PicId,
  Decs,
  Intro,
  Animation: 1,
  Prize: `${ingot}:${Order * 5}|${item}:2`,
}));

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: 20061,
    MSG: '1. 每完成一次修炼任务，即可获得活跃度。\n2. 每日活跃度会等量转化为修炼经验，用于提升天书等级。\n3. 活跃度达到指定数值，可领取对应奖励。\n4. 昨日未完成的任务，今日可花费元宝找回。\n5. 所有关卡通关后，其他战斗获胜也计入通关关卡。',
  },
  {
    Id: 105_500,
    MSG: '1. 每次护送需时15分钟，神女品质越高，奖励越丰厚。\n2. 刷新不会降低神女品质。\n3. 点击其他玩家的神女可以拦截，获胜后夺得部分奖励。\n4. 被拦截后可以复仇，获胜夺回双倍损失。\n5. 双倍护送期间出发，奖励翻倍。',
  },
  {
    Id: 105_501,
    MSG: '1. 购买商票后，商队会自动往返各地买卖货物。\n2. 商金达到目标后商队返程，抵达即可领取奖励。\n3. 途中偶有奇遇，所得随奖励一并发放。\n4. 离线后商队暂停，上线可继续跑商。',
  },
];

// Practice

const BOOKS = ['太初玉简', '紫府金章', '混元天书'];
const LEVELS_PER_BOOK = 10;

export const Cfg_PracticeLevel: Sample<'Cfg_PracticeLevel_Data'> = Array.from(
  { length: BOOKS.length * LEVELS_PER_BOOK },
  (_, step) => {
    const look = Math.floor(step / LEVELS_PER_BOOK);
    const power = step * (step + 9);
    return {
      Level: step + 1,
      Exp: 30 + step * 30,
      Desc: BOOKS[look],
      GodBookId: 105_501 + look,
      A: power * 2,
      D: power,
      B: power * 20,
      FV: power * 24,
    };
  },
);

export const Cfg_PracticeRate: Sample<'Cfg_PracticeRate_Data'> = ['生命', '攻击', '防御'].flatMap((Name, index) =>
  [0, 1, 2].map((step) => ({ AttrType: index + 1, Name, Level: 2 + index * 4 + step * 10, Rate: 500 * (step + 1) })),
);

/** Name, counter, function, times a day, points each time. */
const DEEDS = [
  ['登录游戏', CounterType.LoginDays, 0, 1, 10],
  ['通关关卡', CounterType.StageWins, StageFn.stage, 5, 6],
  ['快速挂机', CounterType.QuickGains, StageFn.idle, 2, 10],
  ['护送神女', DailyCounter.escorts, DailyFn.escort, 3, 10],
  ['拦截神女', DailyCounter.interceptions, DailyFn.escort, 3, 5],
  ['派出商队', DailyCounter.tradeRuns, DailyFn.trade, 3, 10],
  ['消费元宝', DailyCounter.ingotPurchases, ShopFn.ingotMall, 3, 5],
] as const;
const DAYS_ASKED = 5;

const tasks = (Type: number, days: number) =>
  DEEDS.map(([Name, counter, LinkTo, times, Prize], index) => ({
    Id: index + 1,
    Type,
    Name,
    CounterType: counter,
    LinkTo,
    Param: times * days,
    Prize,
    FindCost: Prize,
    HalfCostId: 4,
  }));

export const Cfg_DayPracticeTask: Sample<'Cfg_DayPracticeTask_Data'> = tasks(PracticeTask.day, 1);
export const Cfg_WeekPracticeTask: Sample<'Cfg_WeekPracticeTask_Data'> = tasks(PracticeTask.week, DAYS_ASKED);

const tiers = (Type: number, prizes: Record<number, string>) =>
  Object.entries(prizes).map(([points, Prize], index) => ({ Id: index + 1, Type, Param: Number(points), Prize }));

export const Cfg_DayPracticePrize: Sample<'Cfg_DayPracticePrize_Data'> = tiers(PracticeTask.dayPrize, {
  20: `${silver}:20000`,
  50: `${ITEM.forgeStone}:10`,
  80: `${ingot}:50`,
  110: `${ITEM.jadeChest}:1`,
  140: `${jade}:20`,
});
export const Cfg_WeekPracticePrize: Sample<'Cfg_WeekPracticePrize_Data'> = tiers(PracticeTask.weekPrize, {
  40: `${ITEM.pouch}:2`,
  200: `${ITEM.goldPill}:3`,
  350: `${ingot}:200`,
  500: `${ITEM.goldChest}:1`,
  700: `${jade}:100`,
});

export const Cfg_ResourceFind: Sample<'Cfg_ResourceFind_Data'> = (
  [
    [2, '关卡首领', 8, `${silver}:3000|${ITEM.forgeStone}:2`],
    [3, '快速挂机', 15, `${silver}:8000|${ITEM.herb}:3`],
    [4, '护送神女', 20, `${silver}:10000|${ITEM.feather}:2|${ITEM.lingzhi}:1`],
    [5, '拦截神女', 5, `${silver}:2000`],
    [6, '跑商', 25, `${silver}:15000|${ITEM.ironOre}:3|${ITEM.goldOre}:1|${ITEM.pearl}:1`],
  ] as const
).map(([TaskId, Des, CostItemNum, Items]) => ({
  Id: TaskId,
  TaskId,
  Des,
  Items,
  CostItemId: ingot,
  CostItemNum,
  HalfCostId: 4,
}));

// Escort

export const Cfg_WestExp: Sample<'Cfg_WestExp_Data'> = [
  {
    Id: 1,
    Intercept: 20,
    QuickCost: `${jade}:20`,
    RefreshCost: `${ingot}:20`,
    BestCost: `${jade}:50`,
    DayTimes: 3,
    RobTimes: 4,
    FreeRefresh: 2,
  },
];

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = [BATTLE_TYPE.EscortRob, BATTLE_TYPE.EscortRevenge].map(
  (Id) => ({ Id, FBType: `${Id}`, KillFight: 1, FightReportWin: 1, FightReportFail: 11 }),
);

const GODDESSES = ['采薇神女', '凌波神女', '紫烟神女', '朝霞神女', '九凤神女'];

export const Cfg_WestBoss: Sample<'Cfg_WestBoss_Data'> = GODDESSES.map((Name, index) => ({
  Id: index + 1,
  Name,
  Img: String(8601 + index),
  NameImg: `name_${index + 1}`,
}));

export const Cfg_WestPray: Sample<'Cfg_WestPray_Data'> = [
  { Id: 1, Protect: 3000, Prize: 1000, Cost: `${ingot}:30` },
  { Id: 2, Protect: 6000, Prize: 2000, Cost: `${ingot}:80` },
  { Id: 3, Protect: 10_000, Prize: 5000, Cost: `${jade}:30` },
];

export const Cfg_WestPrize: Sample<'Cfg_WestPrize_List'> = GODDESSES.flatMap((_, index) =>
  [
    [1, 59],
    [60, 9999],
  ].map(([LevelMin, LevelMax], band) => {
    const times = (index + 2) * (band + 1);
    return {
      Id: index + 1,
      LevelMin,
      LevelMax,
      Prize: `${silver}:${times * 5000}|${experience}:${times * 50}|${ITEM.feather}:${times * 3}`,
    };
  }),
);

// Trade run

export const Cfg_Config = settings({
  BusinessDayTimes: 3,
  BusinessPointStay: '10',
  BusinessFastCost: `${jade}:15`,
});

export const Cfg_BusinessTicket: Sample<'Cfg_BusinessTicket_Data'> = [
  {
    Id: 1,
    Name: '青铜商票',
    Icon: 'ticket_1',
    Buy: `${silver}:5000`,
    InitGold: 1000,
    TargetGold: 2000,
    Prize: `${silver}:20000|${ITEM.ironOre}:3`,
  },
  {
    Id: 2,
    Name: '白银商票',
    Icon: 'ticket_2',
    Buy: `${ingot}:50`,
    InitGold: 3000,
    TargetGold: 6000,
    Prize: `${silver}:60000|${ITEM.goldOre}:3`,
  },
  {
    Id: 3,
    Name: '黄金商票',
    Icon: 'ticket_3',
    Buy: `${jade}:30`,
    InitGold: 8000,
    TargetGold: 16_000,
    Prize: `${silver}:150000|${ITEM.pearl}:3`,
  },
];

export const Cfg_BusinessCount: Sample<'Cfg_BusinessCount_Data'> = [
  { Id: 0, Note: '商队带着{0}商金上路了' },
  { Id: 1, Note: '货物大卖，商金已有{0}' },
  { Id: 2, Note: '行情平平，商金现为{0}' },
  { Id: 3, Note: '目标已达成，商队正在返程' },
];

export const Cfg_BusinessPrize: Sample<'Cfg_BusinessPrize_Data'> = [
  { Id: ITEM.lingzhi, Count: 1, Note: '商队在山涧采到了{0}' },
  { Id: ITEM.gourd, Count: 1, Note: '路遇醉仙，获赠{0}' },
  { Id: ITEM.talisman, Count: 2, Note: '商队在古庙拾得{0}' },
];

export const Cfg_BusinessGoods: Sample<'Cfg_BusinessGoods_Data'> = ['青瓷', '灵茶', '锦扇', '玉佩'].map(
  (Name, index) => ({
    Id: index + 1,
    Name,
    Icon: `goods_${index + 1}`,
    Price: 20 * (index + 1),
  }),
);

// Calendar

export const TIMED = {
  doubleEscort: 105_501,
  fairTrade: 105_502,
  stages: 105_503,
  market: 105_504,
  forge: 105_505,
  idle: 105_506,
};

const TIMED_ROWS = [
  ['doubleEscort', '双倍护送', DailyFn.escort, '10:00-11:00|21:00-22:00', '', '期间出发的护送，奖励翻倍', ITEM.feather],
  ['fairTrade', '商路通财', DailyFn.trade, '15:00-16:00', '', '期间每次交易必定大卖', ITEM.goldOre],
  ['stages', '群仙闯关', StageFn.stage, '17:00-17:30', '1|3|5', '结束时在线，可得闯关补给', ITEM.greenPill],
  ['market', '仙市夜游', FUNCTION.shop, '19:00-20:00', '', '结束时在线，可得仙市赠礼', ITEM.pouch],
  ['forge', '天工开炉', ForgeFn.forge, '20:30-21:00', '2|4|6', '结束时在线，可得锻造材料', ITEM.forgeStone],
  ['idle', '灵潮涌动', StageFn.idle, '09:00-09:30', '3|6|7', '结束时在线，可得灵潮馈赠', ITEM.lingzhi],
] as const;

const daysText = (days: string) =>
  days
    ? `周${days
        .split('|')
        .map((day) => '一二三四五六日'[Number(day) - 1])
        .join('、')}`
    : '每日';

export const Cfg_Active: Sample<'Cfg_Active_Data'> = TIMED_ROWS.map(
  ([key, ActName, ClientFuncId, ActTime, WeekDays, ShowDesc], Priority) => ({
    ActId: TIMED[key],
    ActType: 1,
    ActName,
    Priority,
    ClientFuncId,
    ActTime,
    WeekDays,
    ShowDesc,
    NamePic: `name_${key}`,
    EntranceIcon: `icon_${key}`,
    AssetId1: `name_${key}`,
    AssetId2: 'word_begun',
    Prize: TIMED[key],
    ReadyMin: 15,
    StartDay: 1,
    OpenTimeDesc: `${daysText(WeekDays)}：${ActTime.replaceAll('|', '、')}`,
  }),
);

export const Cfg_RewardGroup: Sample<'Cfg_RewardGroup'> = TIMED_ROWS.map((row) => ({
  GroupId: TIMED[row[0]],
  ServerType: 1,
  MinDay: 1,
  MaxDay: 9999,
  ShowItems: `${silver}:5000|${row[6]}:2`,
}));
