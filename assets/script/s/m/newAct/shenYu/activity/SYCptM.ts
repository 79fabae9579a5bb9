import { Config, type Keyed, type Row } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ModBse } from '#m/ui/ModBse';
import { jsonList } from '#m/uts/records';
import { single } from '#m/uts/single';
import type { TaskInfoItem } from '#s/m/task/TaskData';
import type { J2CSZGetStateTaskPrize, J2CSZStateTask, SZTask } from '#types/proto';
import { ShenYM } from '../ShenYM';
import { showJavaRewardToast } from '../showJavaRewardToast';
import { SYStage } from '../stages';

const TASKS_PER_STAGE = 2;
const CLAIMED = 1;
const [RUNNING, , DONE] = [0, 1, 2];
/** Done, running, claimed. */
const ORDER = [DONE, RUNNING, CLAIMED];
const TIME_TEXT = /^\d+-(\d+)-(\d+) (\d+:\d+)/;

/** The tasks of a season, two for each of its stages. A stage's prize is claimed once both are done. */
export class SYCptM extends ModBse {
  static get I(): SYCptM {
    return single(SYCptM);
  }

  /** In the order of their ids. */
  sSZTas: SZTask[] = [];

  sSZTask({ T }: J2CSZStateTask): void {
    this.sSZTas = T.toSorted((a, b) => a.TaskId - b.TaskId);
    E.I.onE(EId.On_sState_TaskChange);
  }

  /** Moves the progress. What was claimed stays so. */
  sSZTaskChange({ T }: J2CSZStateTask): void {
    for (const { TaskId, I } of T) {
      const task = this.sSZTas.find((each) => each.TaskId === TaskId);
      if (task) task.I = I;
    }
    E.I.onE(EId.On_sState_TaskChange);
  }

  /** `SzState` names the stage whose prize was claimed. */
  sGetTaskPrize({ SzState, Prize }: J2CSZGetStateTaskPrize): void {
    for (const task of this.gSZTask(SzState >= SYStage.NY ? 2 : 1)) task.S = CLAIMED;
    showJavaRewardToast(Prize);
    E.I.onE(EId.On_sStateGetTaskPrize);
  }

  gSZTask(stage: number): SZTask[] {
    return this.sSZTas.slice((stage - 1) * TASKS_PER_STAGE, stage * TASKS_PER_STAGE);
  }

  curTaskCfg(stage: number): Row<'Cfg_SeasonTask_Data'>[] | undefined {
    const row = Config.I.Cfg_GodSeason_Data[stage];
    return row && taskIds(row).flatMap((id) => Config.I.Cfg_SeasonTask_Data[id] ?? []);
  }

  gtTaskInfo(stage: number): TaskInfoItem[] {
    const tasks = this.gSZTask(stage);
    const rows = (this.curTaskCfg(stage) ?? []).slice(0, tasks.length).map((row, at): TaskInfoItem => {
      const { I, S } = tasks[at];
      const { Id, Prize, Name, TargetCount, ClientFuncId } = row;
      const State = I >= TargetCount && S !== CLAIMED ? DONE : S;
      return { Id, Prize, Desc: Name, CurrCount: I, TargetCount, State, FunId: ClientFuncId };
    });
    return ORDER.flatMap((state) => rows.filter(({ State }) => State === state).sort((a, b) => a.Id - b.Id));
  }

  /** Whether the whole stage is in that state; for the running one, whether any task is. */
  achiTaskNum(state: number, stage: number): boolean {
    const now = Math.min(ShenYM.I.getSYStage(), 2);
    if (now <= 0) return false;
    const count = this.gtTaskInfo(stage).filter(({ State }) => State === state).length;
    const all = taskIds(Config.I.Cfg_GodSeason_Data[now]).length;
    return state === RUNNING ? count > 0 && count <= all : count === all;
  }

  /** 6: the season begins; 7, 8: the inner domain begins and ends. Short leaves the hour out. */
  syTimeStr(kind: number, short = 0): string {
    const { times } = ShenYM.I;
    const moments: Keyed<() => string> = { 6: times.getSyStartTime, 7: times.getNyStartTime, 8: times.getNyEndTime };
    const [, month, day, hour] = TIME_TEXT.exec(moments[kind]?.() ?? '') ?? [];
    if (!month) return '';
    return `${month}月${day}日${short === 1 ? '' : ` ${hour}`}`;
  }
}

const taskIds = (row: Row<'Cfg_GodSeason_Data'> | undefined) => jsonList<number>(row?.TaskId);
