/** The sects' flying sword race. */
import type { Sample } from '#m/cfg/tables/index';
import { FuncType } from '#s/m/grade/FuncType';
import { PROP_ITEM, RACE_RULES } from '#s/m/sect/yjfx/ids';
import { ITEM } from './items';
import { fn, goods, settings } from './rows';

const FIRST = 117_200;
const RACE = FuncType.YJFX;
const { HuDun, QiangHua, ZhangQi, YuJian } = PROP_ITEM;

export const RACE_ACT = FIRST;
export const RACE_TAG = { closed: FIRST, late: FIRST + 1, aboard: FIRST + 2, ashore: FIRST + 3, noProp: FIRST + 4 };
/** On Tuesday: the sign-up, the race, its end. */
export const RACE_HOURS = ['20:00', '20:10', '20:20'];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [fn(RACE, '御剑飞行', 50)];

const PROPS: [id: number, name: string, effect: number, what: string, how: string][] = [
  [HuDun, '护盾', 0, '抵挡瘴气与御剑', '为本宗飞剑撑起灵力护盾，持续<color=#12a710>20秒</c>，其间瘴气与御剑无效。'],
  [YuJian, '御剑', 25, '击伤他宗飞剑', '御剑袭击他宗飞剑，使其耐久降低<color=#d8342c>25%</c>。耐久耗尽的飞剑将减速。'],
  [ZhangQi, '瘴气', 20, '减缓他宗飞剑', '放出瘴气笼罩他宗飞剑，使其速度降低<color=#d8342c>20%</c>，持续20秒。'],
  [QiangHua, '强化', 20, '加快本宗飞剑', '强化本宗飞剑，使其速度提高<color=#12a710>20%</c>，持续20秒。'],
];

export const Cfg_YJFX_ItemUse = PROPS.map(([Id, Name, Effect, , Explain]) => ({ Id, Name, Effect, Explain }));
export const Cfg_Item: Sample<'Cfg_Item_Data'> = PROPS.map(([id, name, , what]) => ({
  ...goods(id, `${name}符`, id, 4, `御剑飞行比赛中使用，可${what}。`),
  FromID: String(RACE),
}));
export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [{ Id: RACE, Desc: '御剑飞行', FuncId: RACE }];

const BOSSES = [
  ['熔岩石魔', 2102, 25, 15],
  ['寒渊冰魔', 2107, 30, 20],
  ['守关剑魔', 2111, 35, 25],
] as const;
export const Cfg_YJFX_Boss = BOSSES.map(([, , DownSpeed, UpSpeed], at) => ({
  Id: at + 1,
  Pos: 900 * (at + 1),
  BossId: FIRST + at,
  DownSpeed,
  UpSpeed,
}));
export const Cfg_Monster: Sample<'Cfg_Monster_Data'> = BOSSES.map(([Name, AnimId], at) => ({
  MonsterId: FIRST + at,
  Name,
  AnimId,
}));

const PURSES = [
  `${ITEM.jadeChest}:1|${ITEM.trueFire}:1|${ITEM.silver}:20000`,
  `${ITEM.ingot}:100|${ITEM.purplePill}:5|${ITEM.silver}:20000`,
  `${ITEM.ingot}:300|${ITEM.trueFire}:3|${ITEM.goldChest}:1|${ITEM.silver}:50000`,
  `${ITEM.ingot}:200|${ITEM.trueFire}:2|${ITEM.jadeChest}:2|${ITEM.silver}:40000`,
  `${ITEM.ingot}:150|${ITEM.trueFire}:1|${ITEM.jadeChest}:1|${ITEM.silver}:30000`,
  `${ITEM.ingot}:100|${ITEM.woodChest}:2|${ITEM.silver}:20000`,
];
const [SHOWN, FINISHED, ...RANKED] = PURSES.map((_, at) => FIRST + at);
export const Cfg_RewardGroup: Sample<'Cfg_RewardGroup'> = PURSES.map((ShowItems, at) => ({
  GroupId: FIRST + at,
  ServerType: 1,
  MinDay: 1,
  MaxDay: 9999,
  ShowItems,
}));
/** For whoever is aboard when the race begins. */
export const BOARDING_PRIZE = [
  { ItemId: ITEM.ingot, ItemNum: 50 },
  { ItemId: ITEM.silver, ItemNum: 5000 },
];

export const Cfg_Config_YJFX = settings({
  TotalDistance: 3600,
  MatchStartTime: RACE_HOURS[1],
  ShowReward: SHOWN,
  MatchCompleteRewardId: FINISHED,
  RankReward: RANKED.join('|'),
  StartDurableSpeed: 30,
  YunGongCost: `${ITEM.herb}:10`,
  YunGongEachPerson: 2,
  YunGongGet: `${QiangHua}:1|${ZhangQi}:1`,
});

export const Cfg_Active: Sample<'Cfg_Active_Data'> = [
  {
    ActId: RACE_ACT,
    ActType: 1,
    ActName: '御剑飞行',
    Priority: 13,
    ClientFuncId: RACE,
    WeekDays: '2',
    ActTime: `${RACE_HOURS[0]}-${RACE_HOURS[2]}`,
    StartTime: RACE_HOURS[0],
    EndTime: RACE_HOURS[2],
    NeedSect: 1,
    ShowDesc: '同门共御一剑，与各宗竞速云海',
    OpenTimeDesc: `周二：${RACE_HOURS[0]}-${RACE_HOURS[2]}`,
    NamePic: 'name_swordRace',
    EntranceIcon: 'icon_swordRace',
    AssetId1: 'name_swordRace',
    AssetId2: 'word_begun',
    Prize: SHOWN,
    ReadyMin: 15,
    StartDay: 1,
  },
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: RACE_TAG.closed, MSG: '活动未开启' },
  { Id: RACE_TAG.late, MSG: '报名已经结束' },
  { Id: RACE_TAG.aboard, MSG: '已经运过功了' },
  { Id: RACE_TAG.ashore, MSG: '登剑之后方可如此' },
  { Id: RACE_TAG.noProp, MSG: '道具数量不足' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: RACE_RULES,
    MSG: [
      '开启时间：{0}。',
      '报名阶段登上本宗飞剑，即可参加比赛。',
      '同门运功可提高飞剑速度，每人一次，并获得比赛道具。',
      '护盾与强化用于本宗，瘴气与御剑用于他宗。',
      '飞剑途中会遇到首领，在其逃跑前击败它可获得加速。',
      '耐久耗尽的飞剑会减速一段时间，随后恢复。',
      '按冲线先后与飞行距离排名，冲线的仙宗另得冲线奖励。',
    ]
      .map((line, at) => `${at + 1}.${line}`)
      .join('\n'),
  },
];
