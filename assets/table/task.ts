import type { Sample } from '#m/cfg/tables/index';
import { StageFn } from '#s/m/stage/ids';
import { CounterType } from '#s/m/task/TaskType';
import { ITEM } from '#table/items';

const stage = (Param: number) => ({ CounterType: CounterType.Stage, Param, Name: `通关第${Param}关` });
const level = (Param: number) => ({ CounterType: CounterType.Level, Param, Name: `角色升到${Param}级` });

/** A goal, and the item and count that it gives besides silver. A stage brings about one level. */
const LINE = [
  [stage(1), ITEM.ingot, 20],
  [level(2), ITEM.greenPill, 1],
  [stage(2), ITEM.experience, 60],
  [stage(3), ITEM.woodChest, 1],
  [level(6), ITEM.forgeStone, 5],
  [stage(7), ITEM.ingot, 30],
  [stage(10), ITEM.jadeChest, 1],
  [level(14), ITEM.jade, 10],
  [stage(15), ITEM.experience, 150],
  [level(20), ITEM.greenPill, 2],
  [stage(20), ITEM.jadeChest, 1],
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

export const Cfg_LinkTask = LINE.map(([goal, item, count], index) => ({
  ...goal,
  Id: index + 1,
  Prize: `${item}:${count}|${ITEM.silver}:${500 * (index + 1)}`,
  FuncId: StageFn.stage,
})) satisfies Sample<'Cfg_LinkTask_Data'>;
