import { Config, type Row } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { Views } from '#m/ui/Views';
import { type ItemCount, String2Items } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import type { SZTask } from '#types/proto';
import { ShenYM } from './ShenYM';

type PositionRow = Row<'Cfg_ShenWei_Data'>;

/** As the shared task rows number them. */
export enum PositionTaskState {
  running,
  claimed,
  done,
}

export interface PositionTask {
  Id: number;
  Desc: string;
  FunId: number;
  State: PositionTaskState;
  CurrCount: number;
  TargetCount: number;
  Prize: string;
}

/** Those that can be claimed first. */
const ORDER = [PositionTaskState.done, PositionTaskState.running, PositionTaskState.claimed];

/** The god position: what it allows, and the tasks that lead to the next. */
export class SYSWM extends ModBse {
  static get I(): SYSWM {
    return single(SYSWM);
  }

  private tasks: readonly SZTask[] = [];
  /** As last told; 0 from leaving the domain until it is told again. */
  private known = 0;

  override init(): void {
    this.addE(EId.On_sShenW, this.compare);
    this.addE(EId.On_SYMap_Exit, () => {
      this.known = 0;
    });
  }

  /** A rise while the player is inside is celebrated. */
  private compare(): void {
    const { ShenWei } = this.gShenW();
    if (this.known && ShenWei > this.known) Views.SWTS.Show();
    this.known = ShenWei;
  }

  setTasks(tasks: readonly SZTask[]): void {
    this.tasks = tasks;
    E.I.onE(EId.On_sSZTask);
  }

  changeTasks(changed: readonly SZTask[]): void {
    this.tasks = this.tasks.map((task) => changed.find(({ TaskId }) => TaskId === task.TaskId) ?? task);
    E.I.onE(EId.On_sTaskChange);
  }

  claimed(taskId: number): void {
    this.tasks = this.tasks.map((task) => (task.TaskId === taskId ? { ...task, S: 1 } : task));
    E.I.onE(EId.On_sGetTaskPrize, taskId);
  }

  getTasks(): PositionTask[] {
    const rows = this.tasks.flatMap(({ TaskId, I, S }): PositionTask[] => {
      const row = Config.I.Cfg_ShenWeiTask_Data[TaskId];
      if (!row) return [];
      const { Id, Name, ClientFuncId, TargetCount, Prize } = row;
      const open = I >= TargetCount ? PositionTaskState.done : PositionTaskState.running;
      const State = S === 1 ? PositionTaskState.claimed : open;
      return [{ Id, Desc: Name, FunId: ClientFuncId, State, CurrCount: I, TargetCount, Prize }];
    });
    return ORDER.flatMap((state) => rows.filter(({ State }) => State === state));
  }

  hasPrize = () => this.getTasks().some(({ State }) => State === PositionTaskState.done);

  // Positions

  gShenW = () => ({ ShenWei: ShenYM.I.positionRow?.Id ?? 1 });

  get MaxShenwei(): number {
    return Math.max(1, ...rowsOf(Config.I.Cfg_ShenWei_Data).map(({ Id }) => Id));
  }

  ismaxSWLv = () => this.gShenW().ShenWei >= this.MaxShenwei;
  gSWNeedShow = (): PositionRow[] => rowsOf(Config.I.Cfg_ShenWei_Data).filter(({ Show }) => Show === 1);

  /** The present row, or that of `step` positions further, but never beyond either end. */
  private row(step = 0): PositionRow | undefined {
    const id = Math.max(1, Math.min(this.gShenW().ShenWei + step, this.MaxShenwei));
    return Config.I.Cfg_ShenWei_Data[id];
  }

  gShenWeiInfo() {
    const before = this.row(-1);
    const now = this.row();
    const next = this.row(1);
    const prizes = (row?: PositionRow): ItemCount[] => String2Items(row?.Prize);
    return {
      curname: now?.GodName ?? '',
      nexname: next?.GodName ?? '',
      curicon: now?.Icon ?? '',
      nexicon: next?.Icon ?? '',
      altlimit: now?.AltarLevel ?? 0,
      nexaltlimit: next?.AltarLevel ?? 0,
      befrxingd: before?.Strength ?? 0,
      curxingd: now?.Strength ?? 0,
      nexxingd: next?.Strength ?? 0,
      curpri: prizes(now),
      nexpri: prizes(next),
      allTaskNum: this.tasks.length,
      ahitaskNum: this.getTasks().filter(({ State }) => State !== PositionTaskState.running).length,
    };
  }

  /** With `next`, at the next position. */
  gSWSTanNum = (next = 0) => this.row(next)?.AltarNum ?? 0;
  gXDDHFTime = (next = 0) => this.row(next)?.RecoverTime ?? 0;
  /** The altars that the player may hold. */
  gMaxgod = () => this.gSWSTanNum();

  /** The name of a position that is asked for; empty once it is reached. */
  missing = (position: number): string =>
    this.gShenW().ShenWei < position ? (Config.I.Cfg_ShenWei_Data[position]?.GodName ?? '') : '';
}
