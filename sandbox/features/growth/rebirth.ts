/*
 * Moves a role through rebirths and the stages within them, both read out of the packed `Level`
 * attribute. The tasks listed are those of the present pair, and once they are claimed a step
 * leads to the next pair, whose tasks then take their place. Pills made from shards finish tasks
 * another way: the ids go into `bought`, which the task list reads as progress.
 */
import { getB, getR, packLevel } from '#m/uts/packedNumbers';
import { TaskState, TaskType } from '#s/m/task/TaskType';
import { CultivationCounter, CultivationFn, CultivationTag, nextPair } from '#s/m/xiuXan/ids';
import {
  attrs,
  feature,
  grant,
  isOpen,
  levelOf,
  type Player,
  pay,
  setAttrs,
  slice,
  TAG,
  tables,
  taskList,
  taskOf,
} from '#sandbox/services';
import { CULTIVATION_ITEM } from '#table/cultivation';
import { areClaimed, counted } from './countedTasks';

/** The ids of the tasks that pills have finished. */
const bought = slice(() => new Set<number>());

const pairOf = (player: Player) => [getR(attrs(player).Level), getB(attrs(player).Level)] as const;
const rowAt = (rebirth: number, stage: number) => tables._Cfg_Reborn[rebirth]?.[stage];
const rowOf = (player: Player) => rowAt(...pairOf(player));

/**
 * The pair is kept twice, in `Reborn` and packed into `Level`, so both are written together and
 * the role's level is carried over. A pair without a table row changes nothing.
 */
function setPair(player: Player, Reborn: number, stage: number): void {
  if (rowAt(Reborn, stage)) setAttrs(player, { Reborn, Level: packLevel(Reborn, stage, levelOf(player)) });
}

const tasks = taskList({
  type: TaskType.TaskType_Reborn,
  rows(player) {
    const [rebirth, stage] = pairOf(player);
    return isOpen(player, CultivationFn.rebirth) ? counted(tables._Cfg_RebornTask[rebirth]?.[stage]) : [];
  },
  progress: (player, { Id, Param }) => (bought(player).has(Id) ? Param : undefined),
});

function step(player: Player): number {
  const next = nextPair(...pairOf(player));
  if (!isOpen(player, CultivationFn.rebirth)) return TAG.closed;
  if (!rowAt(...next)) return TAG.atTop;
  if (!areClaimed(player, tasks)) return CultivationTag.tasksOpen;
  setPair(player, ...next);
  return TAG.done;
}

function usePills(player: Player): number {
  const row = rowOf(player);
  const rows = tasks.rows(player);
  if (!row || !rows.some((task) => taskOf(player, tasks, task).S === TaskState.Running)) return TAG.failed;
  const tag = pay(player, { IId: row.NeedItemId, N: row.NeedItemCount });
  // One payment covers all tasks of the present pair, so every id is added, but only when `pay`
  // returns no refusing tag.
  if (!tag) for (const { Id } of rows) bought(player).add(Id);
  return tag;
}

function makePill(player: Player, IId: number): number {
  const row = rowOf(player);
  // Only the pill that the present pair needs can be made, one for each request.
  if (row?.NeedItemId !== IId || !row.Shards) return TAG.failed;
  const tag = pay(player, row.Shards);
  if (!tag) grant(player, { IId, N: 1 });
  return tag;
}

/** `?reborn=2|5` sets rebirth and break. */
export default feature({
  client: 's/m/xiuXan',
  tasks: [tasks],
  gauges: { [CultivationCounter.rebirths]: (player) => pairOf(player)[0] },
  strength: (player) => rowOf(player)?.Attr,
  visits: [
    { title: 'Rebirth: a role that has none yet', query: { level: 40, realm: 1 } },
    { title: 'Rebirth: at the top', query: { veteran: 1, reborn: '5|5' } },
  ],
  commands: { reborn: setPair },
  onVeteran(player) {
    setPair(player, ...pairOf(player));
    grant(player, `${CULTIVATION_ITEM.rebirthPill}:80|${CULTIVATION_ITEM.shard}:25`);
  },
  onVisit(player, { reborn }) {
    // "2|5" gives rebirth 2 and stage 5, "2" gives stage 1, and a missing query gives an undefined
    // rebirth, which `setPair` ignores.
    const [rebirth, stage = 1] = reborn?.split('|').map(Number) ?? [];
    setPair(player, rebirth, stage);
  },
  answers: {
    C2SRebornUp: (player, _, respond) => respond({ Tag: step(player) }),
    C2SRebornPill: (player, _, respond) => respond({ Tag: usePills(player) }),
    C2SRebornPillStick: (player, { ItemId }, respond) => respond({ Tag: makePill(player, ItemId) }),
  },
});
