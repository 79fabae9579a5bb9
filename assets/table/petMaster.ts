/** The pet master: nine groups of tasks, one after another, each with a pet as its grand prize. */
import type { Sample } from '#m/cfg/tables/index';
import { FuncType } from '#s/m/grade/FuncType';
import { StageFn } from '#s/m/stage/ids';
import { CounterType } from '#s/m/task/TaskType';
import { ITEM } from './items';
import { Cfg_Pet2 } from './pet';

export const PET_MASTER = 122_810;
/** What its groups count. */
export const PetCounter = { owned: 122_810, levels: 122_811, fighting: 122_812 };

/**
 * The position fixes a group's activity, task and counter ids. Add groups at the end, or the
 * existing ones change their numbers.
 */
const GROUPS: [name: string, pet: number, quality: number][] = [
  ['初识灵宠', 7006, 3],
  ['竹林小憩', 7005, 3],
  ['雪原相逢', 7011, 4],
  ['鹿鸣春涧', 7010, 4],
  ['虎啸山林', 7007, 4],
  ['石心可鉴', 7013, 5],
  ['青鸾传信', 7012, 5],
  ['招财纳福', 7014, 6],
  ['麒麟献瑞', 7015, 7],
];

const nameOf = (pet: number) => Cfg_Pet2.find(({ PetId }) => PetId === pet)?.Name ?? '';
/**
 * Falls back to 0 for an unknown pet, which would make the grand prize item 0.
 */
const itemOf = (pet: number) => Cfg_Pet2.find(({ PetId }) => PetId === pet)?.UnlockItem ?? 0;

export const Cfg_PetMaster: Sample<'Cfg_PetMaster_Data'> = GROUPS.map(([GroupName, pet, QulityColor], at) => ({
  ActId: PET_MASTER + 1 + at,
  GroupName,
  GroupIcon: pet,
  QulityColor,
  ShowAnimaID: pet,
  PrizeText: `得${nameOf(pet)}`,
}));

/** The last task of a group carries the grand prize. */
export const GROUP_TASKS = GROUPS.map(([, pet], at) => {
  // Targets and prizes grow with this number: group 3 asks for 5 pets and a level sum of 15, and
  // gives 6 peaches for the first.
  const step = at + 1;
  const rows: [name: string, counter: number, target: number, prize: string, functionId?: number][] = [
    ['拥有{0}只灵宠', PetCounter.owned, 3 + at, `${ITEM.peach}:${2 * step}`, FuncType.Pet],
    ['灵宠等级总和达到{0}级', PetCounter.levels, 5 * step, `${ITEM.pearl}:${step}`, FuncType.Pet],
    ['{0}只灵宠上阵', PetCounter.fighting, Math.min(step, 2), `${ITEM.pills}:${3 * step}`, FuncType.Pet],
    ['闯关获胜{0}次', CounterType.StageWins, step, `${ITEM.silver}:${10_000 * step}`, StageFn.stage],
    ['快速挂机{0}次', CounterType.QuickGains, 1, `${ITEM.jade}:${10 * step}`, StageFn.idle],
    ['消耗{0}仙玉', CounterType.JadeSpent, 50 * step, `${ITEM.purplePill}:${step}`, 400],
    ['完成本组全部任务', 0, 6, `${itemOf(pet)}:1`],
  ];
  // Group 1 has tasks 1228110 to 1228116. A counter of 0 marks the last task and is replaced by
  // the group's own counter, 122815 for group 3. Its target of 6 is the number of tasks before it,
  // so both change together.
  return rows.map(([Name, counter, Target, Prize, ClientFuncId = 0], task) => ({
    Id: 10 * (PET_MASTER + 1 + at) + task,
    Name: Name.replace('{0}', String(Target)),
    Target,
    Prize,
    ClientFuncId,
    CounterType: counter || PetCounter.fighting + 1 + at,
  }));
});
