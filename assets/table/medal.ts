/*
 * Defines two kinds of medals and the tasks and attributes behind them. Honours get ids 1 to 8 and
 * one task each in `Cfg_MedalTask`, under the same id; star medals follow from 9 and carry their
 * counter and targets in their own row. `Cfg_Attribute` is derived from the finished medal list,
 * so each medal has its set.
 */
import type { Sample } from '#m/cfg/tables/index';
import { SkillCounter } from '#s/m/skill/ids';
import { CounterType, TaskType } from '#s/m/task/TaskType';
import { ITEM } from './items';
import { setOf } from './rows';
import { SKILL_ITEM } from './skillPages';
import { MEDAL_SOURCE, TITLE, titleItem } from './title';

/** Each second one is locked until the one before it is claimed. */
const HONOURS: [name: string, task: string, counter: number, count: number, prize: string][] = [
  ['初露锋芒', '角色达到35级', CounterType.Level, 35, `${titleItem(TITLE.novice)}:1`],
  ['登堂入室', '角色达到80级', CounterType.Level, 80, `${ITEM.ingot}:200`],
  ['过关斩将', '通关第30关', CounterType.Stage, 30, `${ITEM.jadeChest}:2`],
  ['所向披靡', '通关第60关', CounterType.Stage, 60, `${titleItem(TITLE.cloudSword)}:1`],
  ['勤学苦练', '技能总等级达到60级', SkillCounter.levels, 60, `${SKILL_ITEM.insight}:10`],
  ['天资卓绝', '天赋等级达到30级', SkillCounter.talentLevel, 30, `${SKILL_ITEM.marrow}:60`],
  ['威震一方', '战力达到2万', CounterType.FightValue, 20_000, `${ITEM.goldChest}:1`],
  ['盖世无双', '战力达到50万', CounterType.FightValue, 500_000, `${ITEM.jade}:100`],
];

/**
 * Targets are one string split by bars, one part a star, and {0} in the goal stands for the
 * target.
 */
const STARS: [name: string, goal: string, counter: number, targets: string][] = [
  ['持之以恒', '累计登录{0}天', CounterType.LoginDays, '1|7|15|30|60'],
  ['百战不殆', '击败关卡首领{0}次', CounterType.StageWins, '40|50|60|80|100'],
  ['万法归宗', '技能总等级达到{0}级', SkillCounter.levels, '30|100|200|400|600'],
  ['金刚之躯', '炼体点亮{0}处穴位', SkillCounter.bodyPoints, '8|32|80|160|320'],
];

function medal(Id: number, Name: string, Desc: string) {
  const picture = String(Id);
  return { Id, Name, Desc, IconName: picture, FontName: picture, AttrId: 10_605_400 + Id, FromId: MEDAL_SOURCE };
}

/**
 * The 9 is the number of honours plus one, so a ninth honour would clash with the first star medal
 * unless it is raised too.
 */
export const Cfg_Medal = [
  ...HONOURS.map(([name, task], at) => ({ ...medal(at + 1, name, task), DescName: String(at + 1) })),
  ...STARS.map(([name, goal, CounterType, Targets], at) => ({ ...medal(at + 9, name, goal), CounterType, Targets })),
] satisfies Sample<'Cfg_Medal'>;

/**
 * Odd places name the medal before them: place 1 is medal 2 and waits for medal 1, while place 2
 * is medal 3 and has `PreId` 0, so it starts a new pair.
 */
export const Cfg_MedalTask: Sample<'Cfg_MedalTask'> = HONOURS.map(([, Desc, CounterType, Param, Prize], at) => ({
  Id: at + 1,
  Type: TaskType.TaskType_Medal,
  MedalId: at + 1,
  PreId: at % 2 ? at : 0,
  CounterType,
  Param,
  Desc,
  Prize,
}));

/**
 * A star medal passes 25, the first honour of a pair 40 and the second, locked one 120.
 */
export const Cfg_Attribute = Cfg_Medal.map(({ Id, AttrId }) =>
  setOf(AttrId, Id > HONOURS.length ? 25 : Id % 2 ? 40 : 120),
);
