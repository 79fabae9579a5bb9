import type { Sample } from '#m/cfg/tables/index';
import { BossCounter, BossFn } from '#s/m/boss/ids';
import { ForgeCounter, ForgeFn } from '#s/m/eqpDev/ids';
import { DungeonCounter, DungeonFn } from '#s/m/fuBen/ids';
import { SkillCounter, SkillFn } from '#s/m/skill/ids';
import { StageFn } from '#s/m/stage/ids';
import { CounterType } from '#s/m/task/TaskType';
import { CultivationCounter, CultivationFn } from '#s/m/xiuXan/ids';
import { ITEM } from '#table/items';

const goal = (CounterType: number, Param: number, Name: string, FuncId: number = StageFn.stage) => ({
  ...{ CounterType, Param, Name, FuncId },
});
const stage = (count: number) => goal(CounterType.Stage, count, `通关第${count}关`);
const level = (count: number) => goal(CounterType.Level, count, `角色升到${count}级`);

/**
 * A goal, and the item and count that it gives besides silver. A stage brings about one level, so each function is tried
 * soon after it has opened.
 */
const LINE = [
  [stage(1), ITEM.ingot, 20],
  [level(2), ITEM.greenPill, 1],
  [stage(2), ITEM.experience, 60],
  [stage(3), ITEM.woodChest, 1],
  [goal(SkillCounter.levels, 3, '技能总等级达到3级', SkillFn.skills), ITEM.greenPill, 1],
  [level(6), ITEM.forgeStone, 5],
  [stage(7), ITEM.ingot, 30],
  [stage(10), ITEM.jadeChest, 1],
  [level(14), ITEM.jade, 10],
  [goal(ForgeCounter.strengthenings, 3, '强化装备3次', ForgeFn.strengthen), ITEM.forgeStone, 10],
  [stage(15), ITEM.experience, 150],
  [goal(BossCounter.personal, 1, '挑战个人首领1次', BossFn.personal), ITEM.jadeChest, 1],
  [level(20), ITEM.greenPill, 2],
  [goal(DungeonCounter.materialRuns, 1, '挑战材料副本1次', DungeonFn.material), ITEM.forgeStone, 10],
  [stage(20), ITEM.jadeChest, 1],
  [goal(CultivationCounter.realmLevel, 1, '境界突破1次', CultivationFn.realm), ITEM.ingot, 50],
  [stage(25), ITEM.forgeStone, 10],
  [level(30), ITEM.ingot, 50],
  [stage(30), ITEM.goldChest, 1],
  [stage(35), ITEM.experience, 250],
  [level(40), ITEM.jade, 20],
  [stage(40), ITEM.ingot, 80],
  [stage(45), ITEM.greenPill, 3],
  [level(50), ITEM.experience, 300],
  [stage(50), ITEM.goldChest, 1],
  [stage(55), ITEM.ingot, 120],
  [level(60), ITEM.jade, 30],
  [stage(60), ITEM.jade, 60],
] as const;

export const Cfg_LinkTask = LINE.map(([task, item, count], index) => ({
  ...task,
  Id: index + 1,
  Prize: `${item}:${count}|${ITEM.silver}:${500 * (index + 1)}`,
})) satisfies Sample<'Cfg_LinkTask_Data'>;
