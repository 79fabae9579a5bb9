/*
 * Builds the tables of the daily vein: its settings, monsters, conditions for assisting partners,
 * rewards, texts and its entry among the activities. NORMAL and ELITES are the sources for the
 * monsters, and their kinds or positions also number the rewards and descriptions, so these rows
 * must be changed together. VEIN_HOURS supplies the times both to the activity and to the rules
 * that players read.
 */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import type { Sample } from '#m/cfg/tables/index';
import { TimeActId } from '#s/m/actNte/kinds';
import { DOMAIN_ITEM, DomainFn } from '#s/m/newAct/shenYu/ids';
import { MonsterType, VEIN_RULES, VEIN_TAG, VeinSetting } from '#s/m/newAct/shenYu/vein/ids';
import { PartnerKind } from '#s/m/sect/ids';
import { fn } from './rows';

const { merit, essence, smallOrder, chest } = DOMAIN_ITEM;
const JADE = 1;
const BOUND_JADE = 2;
const OPENS_AT = 60;
/**
 * Numbers a message, with the elites' descriptions right behind it from 124_301. Reward groups use
 * the same numbers, but in another table, so the two do not clash.
 */
const ELITE_RULES = 124_300;
const PREVIEW = 124_390;

/** A day's window. A vein that is open when it ends stays open to its own end. */
export const VEIN_HOURS = ['10:00', '22:00'] as const;

export const Cfg_SYLM_Attribute: Sample<'Cfg_SYLM_Attribute'> = [
  { Id: VeinSetting.growth, StringValue: '120:1' },
  { Id: VeinSetting.normalRewards, IntValue: 8 },
  { Id: VeinSetting.eliteRewards, IntValue: 6 },
  { Id: VeinSetting.eliteKillRewards, IntValue: 3 },
  { Id: VeinSetting.resetPrices, StringValue: `${BOUND_JADE}:50|${BOUND_JADE}:100|${JADE}:100` },
  { Id: VeinSetting.fewEncouragements, IntValue: 1 },
  { Id: VeinSetting.encouragePrice, StringValue: `${BOUND_JADE}:100` },
  { Id: VeinSetting.eliteRules, IntValue: ELITE_RULES },
];

const { pet, fairy, warGod } = PartnerKind;
/**
 * Splits the pairs into two lists that must be read side by side: condition 5 gets the pet and
 * fairy kinds in PartnerType and [3,3] in Quality. The reward depends on the number of partners
 * alone, so conditions 1 to 4 share 124_321 and the fifth has 124_322.
 */
const condition = (
  Id: number,
  PartnerNum: number,
  Desc: string,
  kinds: readonly [kind: number, quality: number][],
) => ({
  Id,
  PartnerNum,
  Desc,
  RewardId: 124_320 + PartnerNum,
  PartnerType: JSON.stringify(kinds.map(([kind]) => kind)),
  Quality: JSON.stringify(kinds.map(([, quality]) => quality)),
});
/**
 * Desc repeats by hand what the pairs say, with quality 2 worded as blue, 3 as purple and 4 as
 * orange. The figures in NORMAL's third column stand for these Ids, so renumbering here means
 * changing them as well.
 */
export const Cfg_SYLM_FightTogether: Sample<'Cfg_SYLM_FightTogether'> = [
  condition(1, 1, '1只紫色及以上灵宠协战', [[pet, 3]]),
  condition(2, 1, '1只橙色及以上灵宠协战', [[pet, 4]]),
  condition(3, 1, '1名蓝色及以上天仙协战', [[fairy, 2]]),
  condition(4, 1, '1名蓝色及以上战神协战', [[warGod, 2]]),
  condition(5, 2, '紫色及以上灵宠或天仙共2位协战', [
    [pet, 3],
    [fairy, 3],
  ]),
];

/** By kind: the figure, and what may be asked of assisting partners. */
const NORMAL = [
  [MonsterType.Xsxy, 2105, ''],
  [MonsterType.Bytl, 2106, '1|3'],
  [MonsterType.Sjyj, 2104, '2|1,3|5'],
  [MonsterType.Sxkm, 2103, '1,4|2,3|5'],
  [MonsterType.Jtyw, 2110, '2,3|2,4|5,4'],
] as const;
/**
 * The length decides how many elites there are. A text added here brings its own monster row and
 * its own message.
 */
const ELITES = ['身披重甲，守护不动如山。', '身法如电，出手从不留情。', '魔焰缠身，越战越狂。'];

/**
 * A plain monster's kind serves as its Id and picks its kill reward, so kinds must stay below 10:
 * 124_310 and 124_311 belong to the elites, whose Ids begin at 11. The three elites share figure
 * and rewards and differ in Id and description.
 */
export const Cfg_SYLM_Monster: Sample<'Cfg_SYLM_Monster'> = [
  ...NORMAL.map(([kind, MonsterId, Together]) => ({
    Id: kind,
    MonsterType: kind,
    MonsterId,
    Together,
    KillRewardId: 124_300 + kind,
  })),
  ...ELITES.map((_, at) => ({
    Id: 11 + at,
    MonsterType: MonsterType.Mhzyjy,
    MonsterId: 2114,
    ShowDesc: ELITE_RULES + 1 + at,
    KillRewardId: 124_311,
    FightRewardId: 124_310,
  })),
];

const reward = (GroupId: number, ShowItems: string) => ({
  Id: GroupId,
  GroupId,
  ShowItems,
  MinTimes: 1,
  MaxTimes: 9999,
  MinPlay: 0,
  MaxPlay: 9999,
});
/**
 * A monster of kind 3 would give 90 essence and 30 merit. One assisting partner brings 2 small
 * orders and two bring 4; a condition for three partners would need a third row here.
 */
export const Cfg_SY_RewardGroup: Sample<'Cfg_SY_RewardGroup_Data'> = [
  ...NORMAL.map(([kind]) => reward(124_300 + kind, `${essence}:${30 + 20 * kind}|${merit}:${10 * kind}`)),
  reward(124_310, `${essence}:80|${merit}:40`),
  reward(124_311, `${essence}:300|${merit}:200|${chest}:1`),
  ...[1, 2].map((partners) => reward(124_320 + partners, `${smallOrder}:${2 * partners}`)),
];

/**
 * The hours follow VEIN_HOURS, but the three challenges for each player are written into the text.
 * The last rows supply what ShowDesc of the elites points to, in the same order.
 */
export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: VEIN_RULES,
    MSG: [
      `1.每日${VEIN_HOURS.join('-')}，阵营成员消耗行动值可增加龙脉怒气值，怒气值满100%时龙脉开启。`,
      '2.龙脉开启期间，可挑战其中的妖魔与魔化阵营精英。',
      '3.满足协战条件并战胜妖魔，可额外获得协战奖励；伙伴每日只能协战一次。',
      '4.精英的血量由全阵营共享，被击败后奖励通过邮件发放。',
    ].join('\n'),
  },
  {
    Id: ELITE_RULES,
    MSG: '1.精英的血量由全阵营共同消耗，每人每次活动可挑战3次。\n2.魔化护盾持续期间，精英受到的伤害降低。',
  },
  ...ELITES.map((MSG, at) => ({ Id: ELITE_RULES + 1 + at, MSG })),
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: VEIN_TAG.over, MSG: '龙脉已结束' },
  { Id: VEIN_TAG.slain, MSG: '已被其他玩家击败' },
  { Id: VEIN_TAG.noChallenges, MSG: '挑战次数不足' },
  { Id: VEIN_TAG.unfit, MSG: '不满足协战条件' },
  { Id: VEIN_TAG.encouraged, MSG: '鼓舞已生效' },
  { Id: VEIN_TAG.noResets, MSG: '剩余重置次数不足' },
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [fn(DomainFn.vein, '神域龙脉', OPENS_AT)];

/**
 * The window appears as a span in ActTime and the description, and as two ends in StartTime and
 * EndTime, all taken from VEIN_HOURS. Prize refers to Cfg_RewardGroup just below and not to the
 * domain's own reward table.
 */
export const Cfg_Active: Sample<'Cfg_Active_Data'> = [
  {
    ActId: TimeActId.LM,
    ActType: 1,
    ActName: '龙脉争夺',
    Priority: 25,
    ClientFuncId: DomainFn.vein,
    ActTime: VEIN_HOURS.join('-'),
    WeekDays: '',
    StartTime: VEIN_HOURS[0],
    EndTime: VEIN_HOURS[1],
    StartDay: 1,
    OpenTimeDesc: `每日：${VEIN_HOURS.join('-')}`,
    ShowDesc: '怒气值满时开启，与同阵营共战妖魔',
    Prize: PREVIEW,
    NamePic: 'name_vein',
    EntranceIcon: 'icon_vein',
    AssetId1: 'name_vein',
    AssetId2: 'word_begun',
  },
];
export const Cfg_RewardGroup: Sample<'Cfg_RewardGroup'> = [
  { GroupId: PREVIEW, ServerType: 1, MinDay: 1, MaxDay: 9999, ShowItems: `${essence}:50|${merit}:20` },
];

/**
 * Both kinds of fight share these settings. FBType is the same number as Id, written as text.
 */
export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = [BATTLE_TYPE.SY_LM_Elite, BATTLE_TYPE.SY_LM_Nomrall].map(
  (kind) => ({ Id: kind, FBType: String(kind), KillFight: 1, FightReportWin: 1, FightReportFail: 11 }),
);
