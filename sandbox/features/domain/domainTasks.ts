/** The divine domain's tasks: of the god position, of the season's stages, the main task, and the guide book. */
import { isPageReached } from '#s/m/newAct/shenYu/rules';
import { SYStage } from '#s/m/newAct/shenYu/stages';
import { feature, type Goods, grant, type Player, rowsOf, TAG, tables } from '#sandbox/services';
import { ProtoId, type SZTask } from '#types/proto';
import { isBeastWon } from './beast';
import { Deed } from './deeds';
import { member, tellPoints } from './member';
import { prizeOf } from './rewards';
import { dungeonOf, hasTakenPart, perSeason, stageOf } from './season';

/** A main task whose window counts when it is seen. */
const BY_VIEW = 99;

const progress = perSeason(() => ({
  /** By deed: what the god positions' tasks have not used up yet, and all of the season. */
  forPosition: {} as Record<number, number>,
  inSeason: {} as Record<number, number>,
  positionTasks: [] as number[],
  stages: [] as number[],
  /** By deed: what the main tasks have not used up yet. */
  forMain: {} as Record<number, number>,
  mainDone: 0,
  pages: [] as number[],
}));

const positionTasks = (player: Player) =>
  (JSON.parse(tables.Cfg_ShenWei_Data[member(player).position]?.TaskId || '[]') as number[]).flatMap(
    (id) => tables.Cfg_ShenWeiTask_Data[id] ?? [],
  );

function positionTasksOf(player: Player): SZTask[] {
  const { forPosition, positionTasks: claimed } = progress(player);
  return positionTasks(player).map(({ Id, TargetCount, CounterType }) => ({
    TaskId: Id,
    I: Math.min(TargetCount, forPosition[CounterType] ?? 0),
    S: Number(claimed.includes(Id)),
  }));
}

const stageRows = (stage: number) =>
  (JSON.parse(tables.Cfg_GodSeason_Data[stage]?.TaskId || '[]') as number[]).flatMap(
    (id) => tables.Cfg_SeasonTask_Data[id] ?? [],
  );

type StageRow = ReturnType<typeof stageRows>[number];

/** Once the camp has its beast, nobody can attack it any more, and the task is done for all. */
function seasonCount(player: Player, { CounterType, TargetCount }: StageRow): number {
  if (CounterType === Deed.beast && isBeastWon(player)) return TargetCount;
  return Math.min(TargetCount, progress(player).inSeason[CounterType] ?? 0);
}

function seasonTasksOf(player: Player): SZTask[] {
  const { stages } = progress(player);
  return [1, 2].flatMap((stage) =>
    stageRows(stage).map((row) => ({
      TaskId: row.Id,
      I: seasonCount(player, row),
      S: Number(stages.includes(stage)),
    })),
  );
}

/** The tasks follow each other by their number. */
const mainRow = (player: Player) => rowsOf(tables.Cfg_SY_LinkTask_Data)[progress(player).mainDone];

function tellMain(player: Player): void {
  const row = mainRow(player);
  const count = progress(player).forMain[row?.CounterType ?? 0] ?? 0;
  const T = row ? [{ TaskId: row.Id, I: Math.min(row.TargetCount, count) }] : [];
  player.send(ProtoId.J2CSZMainTask_ID, { T });
}

/** With the rewards of the next position, if it was the last task of this one. Undefined for a task that is not done, or was paid. */
function takePositionTask(player: Player, id: number): Goods | undefined {
  const task = positionTasksOf(player).find(({ TaskId }) => TaskId === id);
  const row = tables.Cfg_ShenWeiTask_Data[id];
  if (!task || !row || task.I < row.TargetCount || task.S) return undefined;
  progress(player).positionTasks.push(id);
  return [row.Prize, positionTasksOf(player).every(({ S }) => S) ? rise(player) : ''];
}

function claimPositionTask(player: Player, id: number) {
  if (progress(player).positionTasks.includes(id)) return { Tag: TAG.taken };
  const { position } = member(player);
  const goods = takePositionTask(player, id);
  if (goods === undefined) return { Tag: TAG.failed };
  if (member(player).position > position) tellPosition(player);
  grant(player, goods);
  return { Tag: TAG.done, TaskId: id, Prize: prizeOf(tables.Cfg_ShenWeiTask_Data[id]?.Prize) };
}

/** The next position, for whose tasks counts what was done beyond the old ones. Answers its rewards. */
function rise(player: Player): Goods {
  const own = member(player);
  const next = tables.Cfg_ShenWei_Data[own.position + 1];
  if (!next) return '';
  const { forPosition } = progress(player);
  for (const { CounterType, TargetCount } of positionTasks(player)) forPosition[CounterType] -= TargetCount;
  own.position++;
  return next.Prize;
}

function tellPosition(player: Player): void {
  player.send(ProtoId.J2CSZShenWei_ID, { ShenWei: member(player).position });
  player.send(ProtoId.J2CSZTask_ID, { T: positionTasksOf(player) });
  tellPoints(player);
}

/** All that are done, and those that they lead to. */
function takePositionTasks(player: Player): Goods {
  const { position } = member(player);
  const goods = positionTasks(player).map(({ Id }) => takePositionTask(player, Id) ?? '');
  return member(player).position > position ? [goods, takePositionTasks(player)] : goods;
}

/** Empty for a stage whose tasks are not all done, or that was paid. */
function takeStage(player: Player, stage: number): string {
  const { stages } = progress(player);
  const isDone = stageRows(stage).every((row) => seasonCount(player, row) >= row.TargetCount);
  if (!isDone || stages.includes(stage)) return '';
  stages.push(stage);
  return tables.Cfg_GodSeason_Data[stage]?.Prize ?? '';
}

function claimStage(player: Player, SzState: number) {
  const stage = SzState === SYStage.WY ? 1 : 2;
  if (progress(player).stages.includes(stage)) return { Tag: TAG.taken };
  const goods = stageOf(player) ? takeStage(player, stage) : '';
  if (!goods) return { Tag: TAG.failed };
  grant(player, goods);
  return { Tag: TAG.done, SzState: stage, Prize: prizeOf(goods) };
}

/** Undefined unless it is the present one, and done. */
function takeMain(player: Player, id: number): Goods | undefined {
  const row = mainRow(player);
  const own = progress(player);
  if (!row || row.Id !== id || (own.forMain[row.CounterType] ?? 0) < row.TargetCount) return undefined;
  own.mainDone++;
  own.forMain[row.CounterType] -= row.TargetCount;
  // A window is to be seen anew.
  own.forMain[BY_VIEW] = 0;
  return row.Prize;
}

/** The present one if it is done, and those that follow. */
function takeMainTasks(player: Player): Goods {
  const goods = takeMain(player, mainRow(player)?.Id ?? 0);
  return goods === undefined ? '' : [goods, takeMainTasks(player)];
}

function claimMain(player: Player, id: number) {
  const goods = takeMain(player, id);
  if (goods === undefined) return { Tag: TAG.failed };
  grant(player, goods);
  return { Tag: TAG.done, TaskId: id, Prize: prizeOf(goods) };
}

const bookPages = () => String(tables.Cfg_ShenyuCfg_Data.GuideBook?.CfgValue).split(';');

/** Empty for a page that is not reached, or was paid. */
function takePage(player: Player, page: number): Goods {
  const { pages } = progress(player);
  const goods = bookPages()[page - 1];
  if (!goods || pages.includes(page) || !isPageReached(page, stageOf(player), dungeonOf(player))) return '';
  pages.push(page);
  return goods;
}

function claimPage(player: Player, page: number): number {
  if (progress(player).pages.includes(page)) return TAG.taken;
  const goods = takePage(player, page);
  if (!goods) return TAG.failed;
  grant(player, goods);
  return TAG.done;
}

function advance(player: Player, counter: number, times: number): void {
  const own = progress(player);
  for (const counts of [own.forPosition, own.forMain, own.inSeason]) counts[counter] = (counts[counter] ?? 0) + times;
  if (!member(player).isInside) return;
  player.send(ProtoId.J2CSZTaskChange_ID, { T: positionTasksOf(player) });
  player.send(ProtoId.J2CSZStateTaskChange_ID, { T: seasonTasksOf(player) });
  tellMain(player);
}

/** Each task of that kind wants a place or a window of its own to be seen. */
export function countView(player: Player, view: number): void {
  const row = mainRow(player);
  const wanted = (JSON.parse(row?.Param || '[]') as number[])[0];
  if (row?.CounterType === BY_VIEW && wanted === view) advance(player, BY_VIEW, 1);
}

export default feature({
  client: 's/m/newAct/shenYu',
  onDomain(player) {
    player.send(ProtoId.J2CSZTask_ID, { T: positionTasksOf(player) });
    player.send(ProtoId.J2CSZStateTask_ID, { T: seasonTasksOf(player) });
    player.send(ProtoId.S2CShenYuHelpReward_ID, { Pages: progress(player).pages });
    tellMain(player);
  },
  seasonPrizes: (player) => [
    takePositionTasks(player),
    takeMainTasks(player),
    [1, 2].map((stage) => takeStage(player, stage)),
    hasTakenPart(player) ? bookPages().map((_, at) => takePage(player, at + 1)) : '',
  ],
  onDomainDeed: advance,
  onSeason(player) {
    if (member(player).isInside) player.send(ProtoId.J2CSZStateTaskChange_ID, { T: seasonTasksOf(player) });
  },
  answers: {
    C2JSZGetTaskPrize: (player, { TaskId }, respond) => respond(claimPositionTask(player, TaskId)),
    C2JSZGetStateTaskPrize: (player, { SzState }, respond) => respond(claimStage(player, SzState)),
    C2JSZGetMainPrize(player, { TaskId }, respond) {
      respond(claimMain(player, TaskId));
      tellMain(player);
    },
    /** A window that the main task leads to was seen. */
    C2JSZOpenView: (player, { View }) => countView(player, View),
    C2SShenYuHelpReward: (player, _, respond) => respond({ Pages: progress(player).pages }),
    C2SShenYuHelpGetReward: (player, { Page }, respond) => respond({ Tag: claimPage(player, Page), Page }),
  },
  commands: {
    /** Counts a deed, by its number, so many times. */
    deed: (player, counter, times) => advance(player, counter, times || 1),
  },
});
