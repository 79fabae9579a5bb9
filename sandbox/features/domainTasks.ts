/** The divine domain's tasks: of the god position, of the season's stages, the main task, and the guide book. */
import { isPageReached } from '#s/m/newAct/shenYu/rules';
import { SYStage } from '#s/m/newAct/shenYu/stages';
import { onDeed } from '#sandbox/domain/deeds';
import { member, tellPoints } from '#sandbox/domain/member';
import { prizeOf } from '#sandbox/domain/rewards';
import { dungeonOf, onSeasonEnd, perSeason, stageOf } from '#sandbox/domain/season';
import { feature, grant, type Player, rowsOf, TAG, tables } from '#sandbox/services';
import { ProtoId, type SZTask } from '#types/proto';

/** A main task whose window counts when it is seen. */
const BY_VIEW = 99;

/**
 * One deed feeds both sinceRise and inSeason, but a rise empties only sinceRise. The claimed task
 * ids stay in positionTasks after a rise, and stages holds the numbers 1 and 2 of the stages
 * already paid.
 */
const progress = perSeason(() => ({
  /** By deed, since the present god position was reached; and in the whole season. */
  sinceRise: {} as Record<number, number>,
  inSeason: {} as Record<number, number>,
  positionTasks: [] as number[],
  stages: [] as number[],
  main: { done: 0, count: 0 },
  pages: [] as number[],
}));

/**
 * TaskId is a JSON list of ids. A position without a row yields an empty list, and an id without a
 * task row drops out through flatMap.
 */
const positionTasks = (player: Player) =>
  (JSON.parse(tables.Cfg_ShenWei_Data[member(player).position]?.TaskId || '[]') as number[]).flatMap(
    (id) => tables.Cfg_ShenWeiTask_Data[id] ?? [],
  );

function positionTasksOf(player: Player): SZTask[] {
  const { sinceRise, positionTasks: claimed } = progress(player);
  return positionTasks(player).map(({ Id, TargetCount, CounterType }) => ({
    TaskId: Id,
    I: Math.min(TargetCount, sinceRise[CounterType] ?? 0),
    S: Number(claimed.includes(Id)),
  }));
}

const stageRows = (stage: number) =>
  (JSON.parse(tables.Cfg_GodSeason_Data[stage]?.TaskId || '[]') as number[]).flatMap(
    (id) => tables.Cfg_SeasonTask_Data[id] ?? [],
  );

function seasonTasksOf(player: Player): SZTask[] {
  const { inSeason, stages } = progress(player);
  // Stages are paid as a whole, so all tasks of one stage share the same S.
  return [1, 2].flatMap((stage) =>
    stageRows(stage).map(({ Id, TargetCount, CounterType }) => ({
      TaskId: Id,
      I: Math.min(TargetCount, inSeason[CounterType] ?? 0),
      S: Number(stages.includes(stage)),
    })),
  );
}

/** The tasks follow each other by their number. */
const mainRow = (player: Player) => rowsOf(tables.Cfg_SY_LinkTask_Data)[progress(player).main.done];

function tellMain(player: Player): void {
  const row = mainRow(player);
  // Once done has passed the last row there is no main task, and the client gets an empty list.
  const T = row ? [{ TaskId: row.Id, I: Math.min(row.TargetCount, progress(player).main.count) }] : [];
  player.send(ProtoId.J2CSZMainTask_ID, { T });
}

function claimPositionTask(player: Player, id: number) {
  // The search covers only the present position's tasks, so an id that belongs to another position
  // fails even if its row exists.
  const task = positionTasksOf(player).find(({ TaskId }) => TaskId === id);
  const row = tables.Cfg_ShenWeiTask_Data[id];
  if (!task || !row || task.I < row.TargetCount) return { Tag: TAG.failed };
  if (task.S) return { Tag: TAG.taken };
  const own = progress(player);
  // The claim must be recorded before the check for a rise below. Otherwise the last task would
  // still count as unclaimed and the position would never rise.
  own.positionTasks.push(id);
  grant(player, row.Prize);
  if (positionTasksOf(player).every(({ S }) => S)) rise(player);
  return { Tag: TAG.done, TaskId: id, Prize: prizeOf(row.Prize) };
}

/** The next position, with its rewards and new tasks. */
function rise(player: Player): void {
  const own = member(player);
  const next = tables.Cfg_ShenWei_Data[own.position + 1];
  // At the last position nothing changes: the counts stay and no reward is given.
  if (!next) return;
  // The new position has to be set before the messages, because positionTasksOf reads it to choose
  // the tasks it lists.
  own.position++;
  // Deeds beyond the old targets are not carried over. With 8 deeds for a target of 5, the new
  // position still starts from 0.
  progress(player).sinceRise = {};
  grant(player, next.Prize);
  player.send(ProtoId.J2CSZShenWei_ID, { ShenWei: own.position });
  player.send(ProtoId.J2CSZTask_ID, { T: positionTasksOf(player) });
  tellPoints(player);
}

/** Empty for a stage whose tasks are not all done, or that was paid. */
function takeStage(player: Player, stage: number): string {
  const { inSeason, stages } = progress(player);
  const isDone = stageRows(stage).every(({ TargetCount, CounterType }) => (inSeason[CounterType] ?? 0) >= TargetCount);
  if (!isDone || stages.includes(stage)) return '';
  // The stage is marked as paid here, while the goods are only returned. The caller has to hand
  // them out, since a second call gives an empty string.
  stages.push(stage);
  return tables.Cfg_GodSeason_Data[stage]?.Prize ?? '';
}

function claimStage(player: Player, SzState: number) {
  // Any state other than WY is taken as the second stage.
  const stage = SzState === SYStage.WY ? 1 : 2;
  // Asked before takeStage, whose empty string cannot tell a paid stage from an unfinished one.
  // The player gets a different Tag for each.
  if (progress(player).stages.includes(stage)) return { Tag: TAG.taken };
  const goods = stageOf(player) ? takeStage(player, stage) : '';
  if (!goods) return { Tag: TAG.failed };
  grant(player, goods);
  return { Tag: TAG.done, SzState: stage, Prize: prizeOf(goods) };
}

// Collects the prizes of finished stages that were not claimed. A stage that is unfinished or
// already paid contributes an empty string.
onSeasonEnd((player) => [1, 2].map((stage) => takeStage(player, stage)));

function claimMain(player: Player, id: number) {
  const row = mainRow(player);
  const { main } = progress(player);
  if (!row || row.Id !== id || main.count < row.TargetCount) return { Tag: TAG.failed };
  // Raising done moves mainRow on to the next row. The count restarts with it, so a surplus from
  // this task does not help the next.
  main.done = main.done + 1;
  main.count = 0;
  grant(player, row.Prize);
  return { Tag: TAG.done, TaskId: id, Prize: prizeOf(row.Prize) };
}

function claimPage(player: Player, page: number): number {
  const { pages } = progress(player);
  // Pages are numbered from 1 and their goods are separated by semicolons, so page 1 is at index
  // 0. A page past the end has no goods and fails.
  const goods = String(tables.Cfg_ShenyuCfg_Data.GuideBook?.CfgValue).split(';')[page - 1];
  if (!goods || !isPageReached(page, stageOf(player), dungeonOf(player))) return TAG.failed;
  if (pages.includes(page)) return TAG.taken;
  pages.push(page);
  grant(player, goods);
  return TAG.done;
}

/**
 * Deeds count wherever the player is; only the messages depend on being inside the domain.
 * onDomain sends the full lists, so counts gained outside show up there.
 */
function advance(player: Player, counter: number, times: number): void {
  const own = progress(player);
  for (const counts of [own.sinceRise, own.inSeason]) counts[counter] = (counts[counter] ?? 0) + times;
  // The main task counts only while it is the current one. Deeds done before its turn are not made
  // up later, unlike those in the season's tallies.
  if (mainRow(player)?.CounterType === counter) own.main.count += times;
  if (!member(player).isInside) return;
  player.send(ProtoId.J2CSZTaskChange_ID, { T: positionTasksOf(player) });
  player.send(ProtoId.J2CSZStateTaskChange_ID, { T: seasonTasksOf(player) });
  tellMain(player);
}

onDeed(advance);

export default feature({
  client: 's/m/newAct/shenYu',
  onDomain(player) {
    player.send(ProtoId.J2CSZTask_ID, { T: positionTasksOf(player) });
    player.send(ProtoId.J2CSZStateTask_ID, { T: seasonTasksOf(player) });
    player.send(ProtoId.S2CShenYuHelpReward_ID, { Pages: progress(player).pages });
    tellMain(player);
  },
  answers: {
    C2JSZGetTaskPrize: (player, { TaskId }) =>
      player.send(ProtoId.J2CSZGetTaskPrize_ID, claimPositionTask(player, TaskId)),
    C2JSZGetStateTaskPrize: (player, { SzState }) =>
      player.send(ProtoId.J2CSZGetStateTaskPrize_ID, claimStage(player, SzState)),
    C2JSZGetMainPrize(player, { TaskId }) {
      player.send(ProtoId.J2CSZGetMainPrize_ID, claimMain(player, TaskId));
      tellMain(player);
    },
    /** A window that the main task leads to was seen. */
    C2JSZOpenView(player, { View }) {
      const row = mainRow(player);
      // The first number in Param is the wanted window. Without a main task the list is empty and
      // wanted is undefined.
      const wanted = (JSON.parse(row?.Param || '[]') as number[])[0];
      // The view is counted only when the current main task asks for this very window; other
      // windows leave every tally as it was.
      if (row?.CounterType === BY_VIEW && wanted === View) advance(player, BY_VIEW, 1);
    },
    C2SShenYuHelpReward: (player) => player.send(ProtoId.S2CShenYuHelpReward_ID, { Pages: progress(player).pages }),
    C2SShenYuHelpGetReward: (player, { Page }) =>
      player.send(ProtoId.S2CShenYuHelpGetReward_ID, { Tag: claimPage(player, Page), Page }),
  },
  commands: {
    /** Counts a deed, by its number, so many times. */
    deed: (player, counter, times) => advance(player, counter, times || 1),
  },
});
