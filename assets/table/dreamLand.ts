import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import type { Sample } from '#m/cfg/tables/index';
import { ConstItem } from '#s/m/bag/itemKinds';
import { DREAM_RULES, DREAM_SHOUT_NOTICE, DreamFn, JOIN_FUNCTIONS } from '#s/m/kuaFu/drmLnd/ids';
import { TaskType } from '#s/m/task/TaskType';
import { GEAR_ITEM } from './fairyGear';
import { KID_ITEM } from './fayBoy';
import { BOSS_IDS } from './monsters';
import { fn, range, settings } from './rows';

export const DREAM_TAG = { locked: 118_500, nothingToSweep: 118_501, fighting: 118_502, noTeam: 118_503 };
export const CHECKPOINTS = 5;
export const HELP_TIMES = 5;

export const DREAM_KINDS = [
  {
    TabId: 1,
    name: '天仙幻境',
    types: [1, 3, 5],
    fn: DreamFn.fairy,
    level: 70,
    fight: BATTLE_TYPE.HJ_FB_TX,
    chapters: ['云海天门', '瑶池旧梦', '广寒清辉', '九霄雷庭'],
    goods: [GEAR_ITEM.silk, GEAR_ITEM.starSand],
  },
  {
    TabId: 2,
    name: '仙童幻境',
    types: [2, 4, 6],
    fn: DreamFn.fairyBoy,
    level: 66,
    fight: BATTLE_TYPE.HJ_FB_XT,
    chapters: ['桃源初醒', '碧海龙宫', '灯火上元', '枫林晚照'],
    goods: [KID_ITEM.sweets[0], KID_ITEM.dew],
  },
  {
    TabId: 3,
    name: '幻兽幻境',
    types: [21, 22, 23],
    fn: DreamFn.beast,
    level: 62,
    fight: BATTLE_TYPE.HJ_FB_HS,
    chapters: ['青木兽林', '流沙古道', '极北冰原', '熔火魔窟'],
    goods: [ConstItem.JinLiuLu, ConstItem.ExpPill3],
  },
];

const TYPES = DREAM_KINDS.flatMap((kind) => kind.types.map((IsType, at) => ({ ...kind, IsType, Level: at + 1 })));
const CHAPTERS = TYPES.flatMap((type) => type.chapters.map((title, at) => ({ ...type, title, ChapterId: at + 1 })));

export const Cfg_IllusionType: Sample<'Cfg_IllusionType'> = TYPES.map(({ IsType, TabId, Level, name, fn }) => ({
  IsType,
  TabId,
  Level,
  Open: 1,
  Name: `${name}·${['普通', '困难', '噩梦'][Level - 1]}`,
  FuncId: Level === 1 ? fn : 118_500 + IsType,
}));

export const Cfg_IllusionChapter: Sample<'Cfg_IllusionChapter'> = CHAPTERS.map((row) => {
  const NeedLevel = row.level + 3 * (row.ChapterId - 1) + 10 * (row.Level - 1);
  return {
    IsType: row.IsType,
    ChapterId: row.ChapterId,
    IsName: row.title,
    CoverName: `zj_${row.TabId}_${row.ChapterId}`,
    NeedLevel,
    FightCondDesc: `第${row.ChapterId}章 · 角色达到${NeedLevel}级`,
  };
});

export const Cfg_IllusionCheckPoint: Sample<'Cfg_IllusionCheckPoint'> = CHAPTERS.flatMap(
  ({ IsType, TabId, Level, ChapterId, goods: [common, rare] }) =>
    range(CHECKPOINTS).map((CheckPointId) => {
      const step = (ChapterId - 1) * CHECKPOINTS + CheckPointId;
      const BossId = BOSS_IDS[(step + 3 * TabId) % 12];
      const MinFv = 100 * Math.round(160 * 1.07 ** step * 4 ** (Level - 1));
      return {
        IsType,
        ChapterId,
        CheckPointId,
        BossId,
        CoverName: `gk_${BossId}`,
        MinFv,
        FirstPassPrize: `2:${20 * Level}|${common}:${(4 + ChapterId) * Level}|${rare}:${2 * Level}|3:${2000 * step}`,
        SweepPrize: `${common}:${Level}|3:${1000 * ChapterId * Level}`,
      };
    }),
);

export const Cfg_IllusionTask: Sample<'Cfg_IllusionTask'> = CHAPTERS.map((row, at) => ({
  Id: 118_500 + at,
  Type: TaskType.TaskType_Illusion,
  IsType: row.IsType,
  TargetCount: row.ChapterId,
  Name: `通关第{0}章 ${row.title}`,
  Prize: `2:${100 * row.Level}|${row.goods[0]}:${20 * row.Level}|${row.goods[1]}:${5 * row.ChapterId}`,
}));

export const Cfg_IllusionCfg = settings({ RefreshTeamCD: 10, HJ_HelpTimes: HELP_TIMES });

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  ...TYPES.map(({ name, fn: UI, level }, at) => fn(Cfg_IllusionType[at].FuncId!, name, level, { UI })),
  ...DREAM_KINDS.map(({ TabId, name, level }) => fn(JOIN_FUNCTIONS[TabId], name, level, { UI: DreamFn.join })),
];

export const Cfg_FightScene: Sample<'Cfg_FightScene_Data'> = DREAM_KINDS.map(({ fight }, at) => ({
  Id: 118_500 + at,
  FBType: `${fight}`,
  IsBoss: 1,
  FightReportWin: 1,
  FightReportFail: 11,
}));

const JOIN = "<color=#c0eefb click='|{R0},{R1},{R2},{R3},{R4}|'><u>加入队伍</u></c>";

export const Cfg_Notice: Sample<'Cfg_Notice_Data'> = [
  { Id: DREAM_SHOUT_NOTICE, Msg: `我正在挑战<color=#ffdc66>{A0}</c>，诚邀道友同行！${JOIN}` },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: DREAM_RULES,
    MSG: '1.最多3人跨服组队，击败首领即可通关，首次通关可得首通奖励。\n2.已通关的关卡每日可挑战或扫荡一次，获得通关奖励。\n3.再次挑战视为协助，消耗协助次数并获得银两。\n4.通关一个难度的全部章节，解锁下一难度。\n5.同一家族的成员组队，可获得攻击加成。',
  },
];

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: DREAM_TAG.locked, MSG: '该关卡尚未解锁' },
  { Id: DREAM_TAG.nothingToSweep, MSG: '暂无可扫荡的关卡' },
  { Id: DREAM_TAG.fighting, MSG: '战斗中,请稍候' },
  { Id: DREAM_TAG.noTeam, MSG: '请先创建或加入队伍' },
];
