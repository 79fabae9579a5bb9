import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import type { Sample } from '#m/cfg/tables/index';
import { FUNCTION, LobbySlot } from '#s/m/main/functionIds';
import { ActId, PartnerKind, PRESTIGE_ITEM, SECT_REWARD, SECT_RULES, SectFn, SectJob } from '#s/m/sect/ids';
import { ITEM } from './items';
import { fn, goods, range, setOf, settings } from './rows';
import { quickShop, shelf } from './shelves';

export const SECT_ITEM = { manual: 116_000 };
export const SECT_TAG = {
  noSect: 116_000,
  notMaster: 116_001,
  badName: 116_002,
  nameTaken: 116_003,
  sameSymbol: 116_004,
  lowSect: 116_005,
  fewSkills: 116_006,
  fewPrestige: 116_007,
  notNow: 116_008,
  notYours: 116_009,
  fighting: 116_010,
  coolingDown: 116_011,
  notSeated: 116_012,
  badPartners: 116_013,
  busyPartner: 116_014,
  notDone: 116_015,
  locked: 116_016,
  nothingOffered: 116_017,
  badNotice: 116_018,
};

const OPENS_AT = 35;
const SKILL_LEVELS = 30;
const MASTER_GRADES = 10;
const SETS = { skill: 11_600_000, master: 11_600_020 };
const PRESTIGE = PRESTIGE_ITEM;
const MANUAL = SECT_ITEM.manual;
/** Beijing time, on Sundays. */
export const CONTEST = { day: 7, first: '20:00', defence: '20:20', end: '20:30' };

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(SectFn.family, '家族', OPENS_AT),
  fn(SectFn.skills, '仙宗功法', OPENS_AT),
  fn(SectFn.contest, '宗主争夺', OPENS_AT),
  fn(SectFn.park, '灵兽园', 45),
  fn(SectFn.mountains, '仙山守护', 40),
  fn(SectFn.reputation, '仙宗声望', OPENS_AT),
  fn(SectFn.godBeast, '护宗神兽', 42),
  fn(SectFn.trial, '神兽试炼', 42),
  fn(SectFn.shop, '仙宗商店', OPENS_AT),
  fn(SectFn.bounty, '仙宗悬赏', 38),
];

export const Cfg_Config_Sect = settings({
  SectReName: `${ITEM.jade}:200`,
  SectReSymbol: `${ITEM.jade}:100`,
  SectFightLimit: '2000',
  SendRewardTime: '600',
  SeizeCD: '30',
  XZXSRefreshCost: `${ITEM.ingot}:20`,
  XZXSFreeRefresh: '2',
  XZXSHelpNum: '3',
  XZXSHelpLock: '3600',
});

export const Cfg_Config = settings({
  SectFirstStageEndTime: `${CONTEST.defence}:00`,
  SectSecondStageStartTime: `${CONTEST.defence}:00`,
});

export const Cfg_SectLevel: Sample<'Cfg_SectLevel_Data'> = range(10).map((Level) => ({
  Level,
  Exp: 500 * Level,
  Reward: `${ITEM.ingot}:${50 * Level}|${MANUAL}:${5 * Level}|${ITEM.silver}:${10_000 * Level}`,
}));

export const Cfg_Sect_Symbol: Sample<'Cfg_Sect_Symbol_Data'> = range(6, 0).map((at) => ({
  PicPath: `zh_sect_${at}`,
  AniId: 6401,
}));

export const Cfg_SectJob: Sample<'Cfg_SectJob_Data'> = [
  { Id: SectJob.master, MaxNum: 1 },
  { Id: SectJob.runnerUp, MaxNum: 1 },
  { Id: SectJob.venerable, MaxNum: 1 },
  { Id: SectJob.elder, MaxNum: 2 },
  { Id: SectJob.protector, MaxNum: 2 },
];

export const Cfg_SectReward: Sample<'Cfg_SectReward_Data'> = [
  { Id: SECT_REWARD.worship, Reward: `${PRESTIGE}:30|${ITEM.silver}:5000` },
  { Id: SECT_REWARD.tribute, Reward: `${PRESTIGE}:60|${ITEM.ingot}:100` },
  { Id: SECT_REWARD.master, Reward: `${ITEM.jade}:100|${MANUAL}:50|${PRESTIGE}:300` },
];

export const Cfg_SectPrestige: Sample<'Cfg_SectPrestige_Data'> = [30, 100, 200].map((Need, at) => ({
  Id: at + 1,
  Need,
  Prize: `${MANUAL}:${5 * (at + 1)}|${ITEM.ingot}:${20 * (at + 1)}`,
}));

// Skills

const SKILLS: [name: string, shares: number[], lore: string][] = [
  ['长春功', [10, 0, 0], '吐纳草木生机，气血绵长不绝。'],
  ['御剑诀', [0, 1, 0], '以气御剑，剑随心至，锋芒毕露。'],
  ['金钟罩', [0, 0, 1], '真气外放，如金钟护体，刀剑难伤。'],
  ['离火经', [4, 1, 0], '引离火淬炼经脉，出手炽烈无匹。'],
  ['玄冰咒', [6, 0, 1], '凝玄冰为甲，心境澄明，外邪不侵。'],
  ['天雷引', [0, 1.5, 0.5], '接引九天神雷，一击可破万法。'],
  ['太极图', [10, 1, 0.6], '阴阳相济，攻守兼备，生生不息。'],
  ['归元录', [16, 1.5, 1], '万法归元，乃本宗不传之秘。'],
];

export const Cfg_SectSkill: Sample<'Cfg_SectSkill_Data'> = SKILLS.map(([Name, , Desc], at) => ({
  Id: at + 1,
  Name,
  Sect_level: at + 1,
  Desc,
  SkillIcon: `${at + 1}`,
  Max_Level: SKILL_LEVELS,
  SkillBeginId: SETS.skill + at,
  SkillIncId: SETS.skill + at,
}));

export const Cfg_SectSkillCost: Sample<'Cfg_SectSkillCost_Data'> = range(SKILL_LEVELS).map((Level) => ({
  Level,
  Cost: `${MANUAL}:${2 * (Level - 1)}`,
}));

export const Cfg_SectMasterLevel: Sample<'Cfg_SectMasterLevel_Data'> = range(MASTER_GRADES).map((Id) => ({
  Id,
  Sect_Min_level: 2 * Id * Id + 3 * Id,
  Skill_Inc_Id: SETS.master + Id,
}));

export const Cfg_Attribute = [
  ...SKILLS.map(([, shares], at) => setOf(SETS.skill + at, 12, shares)),
  ...range(MASTER_GRADES).map((grade) => setOf(SETS.master + grade, 40 * grade)),
];

// The contest

const BEAST = 116_000;
export const Cfg_SectBoss: Sample<'Cfg_SectBoss_Data'> = [{ Id: 1, BossId: BEAST, FightLook: 2115 }];
export const Cfg_Monster: Sample<'Cfg_Monster_Data'> = [{ MonsterId: BEAST, Name: '护宗麒麟', AnimId: 3005 }];

export const Cfg_Active: Sample<'Cfg_Active_Data'> = [
  {
    ActId: ActId.Act_SFight,
    ActType: 1,
    ActName: '宗主争夺',
    Priority: 10,
    ClientFuncId: SectFn.contest,
    ActTime: `${CONTEST.first}-${CONTEST.end}`,
    WeekDays: `${CONTEST.day}`,
    StartTime: CONTEST.first,
    EndTime: CONTEST.end,
    ShowDesc: '挑战神兽，争夺宗主之位',
    OpenTimeDesc: `周日：${CONTEST.first}-${CONTEST.end}`,
    NeedSect: 1,
    StartDay: 1,
    NamePic: 'name_sectContest',
    EntranceIcon: 'icon_sectContest',
    AssetId1: 'name_sectContest',
    AssetId2: 'word_begun',
    Prize: ActId.Act_SFight,
    ReadyMin: 15,
  },
];

export const Cfg_RewardGroup: Sample<'Cfg_RewardGroup'> = [
  { GroupId: ActId.Act_SFight, ServerType: 1, MinDay: 1, MaxDay: 9999, ShowItems: `${PRESTIGE}:300|${MANUAL}:50` },
];

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = [BATTLE_TYPE.sect_Boss, BATTLE_TYPE.sect_PVP].map(
  (Id) => ({
    Id,
    FBType: `${Id}`,
    KillFight: 1,
    FightReportWin: 1,
    FightReportFail: 11,
  }),
);

// The mountains

export const Cfg_Sect_Mountain: Sample<'Cfg_Sect_Mountain_Data'> = [
  '昆仑山',
  '蓬莱山',
  '方丈山',
  '瀛洲山',
  '岱舆山',
].map((Name, at) => ({
  Id: at + 1,
  Name,
  Prize: `${PRESTIGE}:${20 - 2 * at}|${MANUAL}:${at < 2 ? 2 : 1}|${ITEM.silver}:${3000 - 400 * at}`,
}));

export const Cfg_Sect_Seat: Sample<'Cfg_Sect_Seat_Data'> = [2000, 1250, 700].map((Addition, at) => ({
  Id: at + 1,
  Addition,
}));
export const Cfg_Sect_OccupyNum: Sample<'Cfg_Sect_OccupyNum_Data'> = range(6, 2).map((Id) => ({
  Id,
  Addition: 350 * Id,
}));

// Bounties

export const Cfg_XZXS_Name: Sample<'Cfg_XZXS_Name_Data'> = [
  ['巡守山门', '近日常有宵小窥探山门，需派人日夜巡守。'],
  ['采集灵草', '丹房灵草告罄，速往后山药谷采集。'],
  ['护送灵矿', '一批灵矿即将运回宗门，沿途恐有劫匪。'],
  ['降伏山妖', '山下有妖物作乱，村民前来求援。'],
  ['探访古洞', '云海深处现出古修洞府，或有机缘。'],
  ['追缉叛徒', '有弟子盗经出逃，务必将其追回。'],
  ['修补大阵', '护山大阵灵光黯淡，须尽快修补。'],
  ['寻回仙鹤', '掌门的仙鹤贪玩未归，去把它找回来。'],
].map(([TaskName, TaskText], at) => ({ Id: at + 1, TaskName, TaskText }));

const { pet, fairy, warGod } = PartnerKind;

export const Cfg_XZXS_Condition: Sample<'Cfg_XZXS_Condition_Data'> = [
  { Id: 1, PartnerType: pet, PartnerNum: 1, Desc: '上阵1只宠物' },
  { Id: 2, PartnerType: pet, PartnerNum: 1, Quality: 3, Desc: '上阵1只紫色及以上宠物' },
  { Id: 3, PartnerType: fairy, PartnerNum: 1, Desc: '上阵1位天仙' },
  { Id: 4, PartnerType: warGod, PartnerNum: 1, Desc: '上阵1位战神' },
];

export const Cfg_XZXS_Fate: Sample<'Cfg_XZXS_Fate_Data'> = [
  { Id: 1, PartnerTypes: `${fairy}|${pet}`, PartnerIds: '0|0', Prize: `${ITEM.ingot}:30`, Desc: '宠物与天仙同行' },
  { Id: 2, PartnerTypes: `${warGod}|${pet}`, PartnerIds: '0|0', Prize: `${ITEM.jade}:5`, Desc: '宠物与战神同行' },
];

export const Cfg_XZXS_Level: Sample<'Cfg_XZXS_Level_Data'> = range(5).map((Level) => ({
  Level,
  Exp: 60 * Level ** 2,
  GenTaskMaxQuality: 2 + Level,
  GenTaskTotalNum: 5 + Level,
}));

// Goods and texts

const manual = goods(MANUAL, '仙宗秘典', MANUAL, 3, '提升仙宗功法时所需。');
export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  { ...manual, FromID: `${SectFn.bounty}|${manual.FromID}` },
  {
    ...goods(PRESTIGE, '仙宗声望', PRESTIGE, 4, '为仙宗效力所得，可在仙宗商店兑换物品。'),
    FromID: `${SectFn.reputation}`,
  },
];

export const Cfg_Guide: Sample<'Cfg_Guide_Data'> = [
  { FuncId: FUNCTION.sect, Level: OPENS_AT, Pos: LobbySlot.sect, Tips: '拜入仙宗，结识同门' },
];

export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: SectFn.reputation, Desc: '仙宗声望', FuncId: SectFn.reputation },
  { Id: SectFn.bounty, Desc: '仙宗悬赏', FuncId: SectFn.bounty },
];
const SECT_MALL = 76;
export const Cfg_ShopCityType: Sample<'Cfg_ShopCityType_Data'> = [
  { Id: SECT_MALL, ShopId: 3, Name: '仙宗商店', FuncId: SectFn.shop },
];

export const Cfg_ShopCity = [
  ...quickShop({ [MANUAL]: 10 }),
  ...shelf(SECT_MALL, PRESTIGE, [
    { item: MANUAL, count: 5, price: 30 },
    { item: ITEM.forgeStone, count: 10, price: 40, daily: 5 },
    { item: ITEM.feather, count: 5, price: 40, daily: 5 },
    { item: ITEM.greenPill, price: 20, daily: 10 },
    { item: ITEM.goldPill, price: 200, weekly: 3 },
    { item: ITEM.goldChest, price: 400, weekly: 1 },
  ]),
];

const REFUSALS: Record<keyof typeof SECT_TAG, string> = {
  noSect: '请先加入仙宗',
  notMaster: '只有宗主才能这样做',
  badName: '仙宗名称须为1至6个字',
  nameTaken: '该名称已被使用',
  sameSymbol: '正在使用该徽章',
  lowSect: '仙宗等级不足',
  fewSkills: '全身功法等级不足',
  fewPrestige: '今日声望不足',
  notNow: '当前不在活动时间内',
  notYours: '你无需参加这场挑战',
  fighting: '正在战斗中',
  coolingDown: '挑战CD时间未过',
  notSeated: '你没有驻守该位置',
  badPartners: '上阵伙伴不满足任务条件',
  busyPartner: '该伙伴正在执行其他任务',
  notDone: '任务尚未完成',
  locked: '锁定状态',
  nothingOffered: '没有可以刷新的任务',
  badNotice: '公告最多50个字',
};

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = Object.entries(SECT_TAG).map(([name, Id]) => ({
  Id,
  MSG: REFUSALS[name as keyof typeof SECT_TAG],
}));

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: SECT_RULES.contest,
    MSG: '1.每周日20:00起可挑战护宗神兽，按最高伤害排名。\n2.20:20起，第一名作为候选人与宗主对决3回合，胜场多者为新任宗主；宗主之位空缺时，第一名直接继任。\n3.伤害排名第2、3名任长老，第4、5名任护法，对决落败者为惜败宗主，其余弟子中战力最高者尊为尊者。\n4.活动之外，每日可膜拜宗主一次，宗主每日可领取供奉。',
  },
  {
    Id: SECT_RULES.mountains,
    MSG: '1.每人可驻守一个位置，每10分钟获得一次奖励，最多六次，前三个位置另有加成。\n2.同一座山上有两名及以上同宗成员驻守时，获得仙宗加成。\n3.击败驻守者即可夺取其位置，每次挑战后需等待30秒。',
  },
  {
    Id: SECT_RULES.bounty,
    MSG: '1.派遣满足条件的伙伴即可开始任务，离线时任务照常进行。\n2.满足缘分条件可额外获得缘分奖励。\n3.可以借用同宗成员的协助伙伴。\n4.未开始的任务每日0点更换。完成任务可提升悬赏等级，获得更多、更高星级的任务。',
  },
];
