import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { Items2String, String2Item, String2Items } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { DAY } from '#m/uts/timeUnits';
import type { WinBB } from '#s/com/v/WinBB';
import { ActM } from '#s/m/activy/ActM';
import { TaskData } from '#s/m/task/TaskData';
import { TaskState } from '#s/m/task/TaskType';
import type { S2CGetPassCheckData } from '#types/proto';
import { PassTasks } from '../kinds';
import { editionOf } from './editions';
import { FsPassN } from './FsPassN';

export type PassLevelRow = Row<'Cfg_ActPassCheckLevel_Data'>;
export type PassTaskRow = Row<'Cfg_ActPassCheckTask_Data'>;

export interface PassLevelState extends PassLevelRow {
  IsGot1: boolean;
  IsGot2: boolean;
}

const DUE_FIRST = [TaskState.Done, TaskState.Running, TaskState.Claimed];

/** All prizes of some levels, each item once. */
function joinPrizes(rows: readonly PassLevelRow[], prize: 'Prize1' | 'Prize2'): string {
  const counts = new Map<number, number>();
  for (const { id, num } of rows.flatMap((row) => String2Items(row[prize])))
    counts.set(id, (counts.get(id) ?? 0) + num);
  return Items2String([...counts].map(([id, num]) => ({ id, num })));
}

/** The pass whose window is open. */
export class FsPassM extends ModBse {
  static get I(): FsPassM {
    return single(FsPassM);
  }

  passCheckData: S2CGetPassCheckData | null = null;
  /** 0 while no window is open, as with the next two. */
  PanActId = 0;
  TaskActId = 0;
  localType = 0;
  localTitle = '';
  localShxf = '';
  /** The level with the grand prize, and the highest on sale. */
  BuyMax = 0;

  private host: WinBB | null = null;

  /** The window's first tab is the pass, and its second the tasks. It is refused while one with the other edition is open. */
  open(host: WinBB): boolean {
    const [actId, taskActId = 0] = host.actIdArray;
    const kind = ActM.I().gActTypeById(actId);
    if (this.localType && this.localType !== kind) return false;
    if (this.host === host) return true;
    const { title, period } = editionOf(kind);
    this.host = host;
    this.PanActId = actId;
    this.TaskActId = taskActId;
    this.localType = kind;
    this.localTitle = title;
    this.localShxf = period;
    this.setBuyMax(actId);
    FsPassN.I.cGetPass(actId);
    return true;
  }

  close(host: WinBB): void {
    if (this.host !== host) return;
    this.host = null;
    this.passCheckData = null;
    this.PanActId = 0;
    this.TaskActId = 0;
    this.localType = 0;
  }

  setData(data: S2CGetPassCheckData): void {
    this.passCheckData = data;
  }

  setBuyMax(actId: number): void {
    this.BuyMax = Config.I.Cfg_ActPassCheck[actId]?.BuyMax ?? 0;
  }

  /** In server seconds; 0 until the pass is known. */
  get seasonEnd(): number {
    const { ActId = 0, SessionStartTime = 0 } = this.passCheckData ?? {};
    const days = Config.I.Cfg_ActPassCheck[ActId]?.SessionInternal ?? 0;
    return days && SessionStartTime + days * DAY;
  }

  get isUnlocked(): boolean {
    return this.passCheckData?.Unlock === 1;
  }

  /** The level that repeats: the last. */
  getLoopLv(actId: number): number {
    return this.rowsOfPass(actId).at(-1)?.Level ?? 0;
  }

  gLvList(): PassLevelState[] {
    const { Free = [], Paid = [] } = this.passCheckData ?? {};
    return this.rowsOfPass().map((row) => ({
      ...row,
      IsGot1: Free.includes(row.Level),
      IsGot2: Paid.includes(row.Level),
    }));
  }

  gLvInfo(level: number): PassLevelRow | undefined {
    return this.rowsOfPass().find((row) => row.Level === level);
  }

  /** The first paid prize of the highest level on sale. */
  gMaxPrize(actId: number): number {
    const top = this.rowsOfPass(actId).find(({ Level }) => Level === this.BuyMax);
    return String2Item(top?.Prize2).id;
  }

  /** What the paid prizes up to a level add up to; without one, up to the highest on sale. */
  gAward(level = this.BuyMax): string {
    return joinPrizes(
      this.rowsOfPass().filter((row) => row.Level <= level),
      'Prize2',
    );
  }

  /** What the levels above one, up to another, give to the player. */
  gainedBetween(from: number, to: number): string {
    const rows = this.rowsOfPass().filter(({ Level }) => Level > from && Level <= to);
    const paid = this.isUnlocked ? rows.map((row) => ({ ...row, Prize1: row.Prize2 })) : [];
    return joinPrizes([...rows, ...paid], 'Prize1');
  }

  /** The big prizes: the paid ones, or the free. */
  gStageAward(isPaid: boolean): string {
    const big = this.rowsOfPass().filter(({ ShowBigPrize }) => ShowBigPrize);
    return joinPrizes(big, isPaid ? 'Prize2' : 'Prize1');
  }

  /** What is due comes first, and what was claimed last. */
  tasks(...types: PassTasks[]): { row: PassTaskRow; state: TaskState; count: number }[] {
    return types
      .flatMap((type) => rowsOf(Config.I.Cfg_ActPassCheckTask_Data[type]))
      .filter(({ ActId }) => ActId === this.PanActId)
      .map((row) => {
        const { State: state = TaskState.Running, Count: count = 0 } =
          TaskData.I.GetTaskByIdType(row.Type, row.Id) ?? {};
        return { row, state, count };
      })
      .sort((a, b) => DUE_FIRST.indexOf(a.state) - DUE_FIRST.indexOf(b.state) || a.row.Id - b.row.Id);
  }

  /** A task with goods waits to be claimed. */
  rAllTask(): boolean {
    return this.tasks(PassTasks.everybody).some(({ state }) => state === TaskState.Done);
  }

  private rowsOfPass(actId = this.passCheckData?.ActId ?? this.PanActId): PassLevelRow[] {
    const groups = Config.I.Cfg_ActPassCheckLevel_Data[actId];
    return rowsOf(groups?.[this.passCheckData?.LevelGroup ?? 0] ?? rowsOf(groups)[0]);
  }
}
