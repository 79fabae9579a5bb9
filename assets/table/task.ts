import type { Sample } from '#m/cfg/tables/index';
import { BossCounter, BossFn } from '#s/m/boss/ids';
import { DailyCounter, DailyFn } from '#s/m/daily/ids';
import { ForgeCounter, ForgeFn } from '#s/m/eqpDev/ids';
import { FairyCounter } from '#s/m/fairy/ids';
import { DungeonCounter, DungeonFn } from '#s/m/fuBen/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { SkillCounter, SkillFn } from '#s/m/skill/ids';
import { StageFn } from '#s/m/stage/ids';
import { CounterType } from '#s/m/task/TaskType';
import { CultivationCounter, CultivationFn } from '#s/m/xiuXan/ids';
import { SPADES } from '#table/dungeon';
import { MOUNT_PILL } from '#table/grade';
import { ITEM } from '#table/items';
import { PetCounter } from '#table/petMaster';
import { SKILL_ITEM } from '#table/skillPages';

const goal = (CounterType: number, Param: number, Name: string, FuncId: number = StageFn.stage) => ({
  CounterType,
  Param,
  Name,
  FuncId,
});
const stage = (count: number) => goal(CounterType.Stage, count, `通关第${count}关`);
const level = (count: number) => goal(CounterType.Level, count, `角色升到${count}级`);

/**
 * A goal, and the item and count that it gives besides silver. Each function is tried soon after it has opened. The
 * line is long enough for two weeks: what a day cannot yet give stands behind what it can.
 */
const LINE = [
  [stage(1), ITEM.ingot, 20],
  [level(2), ITEM.greenPill, 1],
  [stage(2), ITEM.experience, 60],
  [stage(3), ITEM.woodChest, 1],
  [goal(SkillCounter.levels, 3, '技能总等级达到3级', SkillFn.skills), ITEM.greenPill, 1],
  [level(6), ITEM.forgeStone, 5],
  [stage(7), ITEM.ingot, 30],
  [goal(PetCounter.fighting, 1, '1只灵宠上阵', FuncType.Pet), ITEM.greenPill, 1],
  [stage(10), ITEM.jadeChest, 1],
  // The mount opens, and is taught, before the dungeon that gives its pills away.
  [level(14), MOUNT_PILL, 10],
  [goal(ForgeCounter.strengthenings, 3, '强化装备3次', ForgeFn.strengthen), ITEM.forgeStone, 10],
  [stage(15), ITEM.experience, 150],
  [goal(BossCounter.personal, 1, '挑战个人首领1次', BossFn.personal), ITEM.jadeChest, 1],
  [level(20), ITEM.greenPill, 2],
  [goal(DungeonCounter.materialRuns, 1, '挑战材料副本1次', DungeonFn.material), ITEM.forgeStone, 10],
  [stage(20), ITEM.jadeChest, 1],
  [stage(25), SKILL_ITEM.insight, 5],

  [goal(CultivationCounter.realmLevel, 1, '境界突破1次', CultivationFn.realm), ITEM.ingot, 50],
  [goal(DailyCounter.escorts, 1, '护送神女1次', DailyFn.escort), ITEM.jade, 10],
  [goal(DungeonCounter.trialRuns, 1, '挑战试炼副本1次', DungeonFn.trial), ITEM.experience, 250],
  [level(30), SKILL_ITEM.marrow, 20],
  [goal(SkillCounter.talentLevel, 1, '天赋总等级达到1级', SkillFn.talents), SPADES[0], 5],
  [goal(DungeonCounter.digs, 1, '仙境挖宝1次', DungeonFn.dig), ITEM.jadeChest, 1],

  [goal(FairyCounter.levelUps, 1, '天仙升级1次', FuncType.Fairy), ITEM.jade, 10],
  [goal(BossCounter.multi, 1, '挑战多人首领1次', BossFn.multi), ITEM.jadeChest, 1],
  [stage(30), ITEM.goldChest, 1],
  [level(36), ITEM.greenPill, 2],
  [goal(DungeonCounter.teamRuns, 1, '挑战组队副本1次', DungeonFn.team), ITEM.forgeStone, 10],
  [stage(35), ITEM.experience, 250],

  [level(40), ITEM.jade, 20],
  [goal(DailyCounter.tradeRuns, 1, '跑商1次', DailyFn.trade), ITEM.ingot, 60],
  [goal(DailyCounter.practiceLevel, 5, '天书达到5级', DailyFn.practice), ITEM.greenPill, 3],
  [level(44), ITEM.ingot, 60],
  [stage(40), ITEM.ingot, 80],

  [goal(ForgeCounter.strengthenings, 60, '强化装备60次', ForgeFn.strengthen), ITEM.forgeStone, 20],
  [level(50), ITEM.experience, 300],
  [stage(45), ITEM.greenPill, 3],
  [goal(DungeonCounter.materialRuns, 12, '挑战材料副本12次', DungeonFn.material), ITEM.goldChest, 1],
  [level(54), ITEM.jade, 20],
  [stage(50), ITEM.goldChest, 1],
  [goal(BossCounter.multi, 5, '挑战多人首领5次', BossFn.multi), SKILL_ITEM.insight, 30],
  [goal(SkillCounter.talentLevel, 10, '天赋总等级达到10级', SkillFn.talents), ITEM.goldChest, 1],
  [level(58), ITEM.ingot, 100],
  [goal(CultivationCounter.rebirths, 1, '角色达到1转', CultivationFn.rebirth), ITEM.goldChest, 1],
  [goal(BossCounter.home, 1, '挑战首领之家1次', BossFn.home), ITEM.goldChest, 1],
  [goal(CultivationCounter.realmLevel, 5, '境界突破5次', CultivationFn.realm), ITEM.jade, 20],
  [stage(55), ITEM.ingot, 120],
  [level(62), ITEM.jade, 30],
  [goal(CultivationCounter.rebirths, 2, '角色达到2转', CultivationFn.rebirth), ITEM.goldChest, 2],
  [goal(SkillCounter.levels, 300, '技能总等级达到300级', SkillFn.skills), ITEM.goldChest, 1],
  [level(66), ITEM.ingot, 150],
  [stage(60), ITEM.jade, 60],
  [level(70), ITEM.jade, 60],

  [goal(SkillCounter.levels, 360, '技能总等级达到360级', SkillFn.skills), SKILL_ITEM.insight, 40],
  [level(74), ITEM.ingot, 180],
  [goal(CultivationCounter.realmLevel, 7, '境界突破7次', CultivationFn.realm), ITEM.jade, 30],
  [goal(SkillCounter.levels, 400, '技能总等级达到400级', SkillFn.skills), ITEM.goldChest, 2],
  [level(77), ITEM.jade, 70],
  [goal(CultivationCounter.rebirths, 3, '角色达到3转', CultivationFn.rebirth), ITEM.goldChest, 3],
  [level(80), ITEM.ingot, 200],
  [goal(SkillCounter.levels, 450, '技能总等级达到450级', SkillFn.skills), SKILL_ITEM.insight, 50],
  [level(83), ITEM.jade, 80],
] as const;

export const Cfg_LinkTask = LINE.map(([task, item, count], index) => ({
  ...task,
  Id: index + 1,
  Prize: `${item}:${count}|${ITEM.silver}:${500 * (index + 1)}`,
})) satisfies Sample<'Cfg_LinkTask_Data'>;
