import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapID } from '#m/cfg/mapKinds';
import type { Sample } from '#m/cfg/tables/index';
import { BEAST_RULES, TRIAL_ACT, TRIAL_BOSS } from '#s/m/sect/beast/ids';
import { PRESTIGE_ITEM, SectFn } from '#s/m/sect/ids';
import { bossMap } from './boss';
import { ITEM } from './items';
import { range, settings } from './rows';
import { SECT_ITEM } from './sect';

export const TRIAL_TAG = { unpassed: 116_080, summoned: 116_081 };
const FIRST_SKILL = 116_070;
const GRADES = 3;
const TRIAL_MAP_KIND = 10;
export const TRIAL_HOURS = ['19:00', '19:30'];
const [FROM, UNTIL] = TRIAL_HOURS;

export const Cfg_Map: Sample<'Cfg_Map_Data'> = [
  { ...bossMap(MapID.SSSLT, '神兽试炼', 'waste', TRIAL_MAP_KIND), ReliveItem: '' },
];
export const Cfg_Monster: Sample<'Cfg_Monster_Data'> = [{ MonsterId: TRIAL_BOSS, Name: '试炼神兽', AnimId: 2115 }];
export const Cfg_Config_Sect = settings({ GodAnimalInviteNeedNum: `${ITEM.ingot}:50` });

export const Cfg_SectGodAnimalRefresh: Sample<'Cfg_SectGodAnimalRefresh_Data'> = range(10).map((Id) => ({
  Id,
  ShowFirstPrize: `${ITEM.jade}:${10 * Id}|${SECT_ITEM.manual}:${3 * Id}|${PRESTIGE_ITEM}:${10 * Id}`,
  ShowPrize: `${ITEM.silver}:${3000 * Id}|${SECT_ITEM.manual}:${Id}|${PRESTIGE_ITEM}:${5 * Id}`,
}));

export const Cfg_AGDebuff: Sample<'Cfg_AGDebuff_Data'> = [
  [0, 0, 0],
  [1, 4, 700],
  [5, 9, 1500],
  [10, 999, 2500],
].map(([MinPassNum, MaxPassNum, WeakPre]) => ({ MinPassNum, MaxPassNum, WeakPre }));

/** Each grade adds `step` to one attribute of every member. */
export const BEAST_SKILLS = (
  [
    ['瑞兽赐福', '生命', 'Attr_1', 200],
    ['麒麟之怒', '攻击', 'Attr_2', 20],
    ['金鳞护体', '防御', 'Attr_3', 20],
    ['祥云踏月', '生命', 'Attr_1', 500],
  ] as const
).map(([SkillName, word, attr, step], at) => ({ SkillId: FIRST_SKILL + at, SkillName, word, attr, step }));

export const Cfg_SectGodAnimalSkill: Sample<'Cfg_SectGodAnimalSkill_Data'> = BEAST_SKILLS.flatMap(({ SkillId }, at) =>
  range(GRADES).map((SK_Level) => ({ SkillId, SK_Level, SkillQ: 2 + SK_Level, Level: 2 * at + 4 * SK_Level - 3 })),
);

export const Cfg_Skill: Sample<'Cfg_Skill_Data'> = BEAST_SKILLS.map(({ SkillId, SkillName, word }) => ({
  SkillId,
  SkillName,
  SkillIconID: SkillId,
  SkillDesc: `全宗弟子${word}提升{1}点`,
  SkillType: 2,
}));

export const Cfg_SkillData: Sample<'Cfg_SkillData2_Data'> = BEAST_SKILLS.flatMap(({ SkillId, step }) =>
  range(GRADES).map((SkillLevel) => ({ SkillId, SkillLevel, Cparam: `${step * SkillLevel}` })),
);

export const Cfg_Active: Sample<'Cfg_Active_Data'> = [
  {
    ActId: TRIAL_ACT,
    ActType: 1,
    ActName: '神兽试炼',
    Priority: 11,
    ClientFuncId: SectFn.trial,
    Prize: 116_050,
    ActTime: `${FROM}-${UNTIL}`,
    WeekDays: '2|5',
    StartTime: FROM,
    EndTime: UNTIL,
    NeedSect: 1,
    StartDay: 1,
    ShowDesc: '携手同门，逐重挑战神兽',
    OpenTimeDesc: `周二、周五：${FROM}-${UNTIL}`,
    ReadyMin: 15,
    NamePic: 'name_godBeast',
    EntranceIcon: 'icon_godBeast',
    AssetId1: 'name_godBeast',
    AssetId2: 'word_begun',
  },
];

export const Cfg_RewardGroup: Sample<'Cfg_RewardGroup'> = [
  { GroupId: 116_050, ServerType: 1, MinDay: 1, MaxDay: 9999, ShowItems: `${ITEM.jade}:100|${SECT_ITEM.manual}:30` },
];

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = [
  { Id: BATTLE_TYPE.godTest, FBType: `${BATTLE_TYPE.godTest}`, KillFight: 1, FightReportWin: 1, FightReportFail: 11 },
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: TRIAL_TAG.unpassed, MSG: '本重尚无人通过，无法召唤' },
  { Id: TRIAL_TAG.summoned, MSG: '已有同门前来助战' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: BEAST_RULES.beast,
    MSG: '1.神兽技能对全宗弟子生效，随神兽等级提升而激活、进阶。\n2.一次试炼中每一重都有人通过，神兽即在试炼结束后升1级。',
  },
  {
    Id: BEAST_RULES.trial,
    MSG: `1.每周二、周五${FROM}-${UNTIL}开启，逐重挑战神兽。\n2.每重第一个通过者获得首通奖励，其余人获得通关奖励。\n3.通过的人越多，神兽越弱。\n4.已有人通过的试炼，可召唤两名同门助战。`,
  },
];
