import { Config, type Row } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { TodayTimestamp_bj } from '#m/uts/calendar';
import { single } from '#m/uts/single';
import { DAY } from '#m/uts/timeUnits';
import { FirstPayState } from '#s/m/fstPay/ids';
import { TaskState } from '#s/m/task/TaskType';

type Gift = Row<'Cfg_TotalRecharge'>;

/** The gifts for the total of all recharges: in stages, each with a gift a day. */
export class SCHLM {
  static get I(): SCHLM {
    return single(SCHLM);
  }

  /** The entrance's badge is on until the first tap, or the first news of the gifts. */
  isLit = true;

  /** After the first recharge's own gifts, and until all of these are taken. */
  isOffered(): boolean {
    const { FirstRechargeDate, FirstRechargeGiftStateNew, TotalRechargeComplete } = RoleM.I.d;
    return (
      Boolean(FirstRechargeDate) && FirstRechargeGiftStateNew === FirstPayState.allClaimed && !TotalRechargeComplete
    );
  }

  hasDue(): boolean {
    return this.rows().some(({ Stage, Day }) => this.getState(Stage, Day) === TaskState.Done);
  }

  rows(): Gift[] {
    return Config.I.Cfg_TotalRecharge.toSorted((a, b) => a.Id - b.Id);
  }

  getCfg(stage: number, day: number): Gift | undefined {
    return Config.I.Cfg_TotalRecharge.find(({ Stage, Day }) => Stage === stage && Day === day);
  }

  /** From the entries "stage:day:state" of the role. */
  getState(stage: number, day: number): TaskState {
    const entries = String(RoleM.I.d.TotalRechargeState ?? '').split('|');
    const own = entries.map((entry) => entry.split(':').map(Number)).find(([s, d]) => s === stage && d === day);
    return own?.[2] || TaskState.Running;
  }

  /** When the gift of a day opens, in server seconds: the days that wait open one after another, at midnight. */
  getEndT(stage: number, day: number): number {
    const waiting = this.rows().filter(
      (row) => row.Stage === stage && row.Day <= day && this.getState(stage, row.Day) === TaskState.Running,
    );
    return TodayTimestamp_bj() + waiting.length * DAY;
  }

  /** Stage 0 is any: what can be claimed, else what comes next. */
  getShowDay(stage: number): { stage: number; day: number } {
    const rows = this.rows().filter(({ Stage }) => !stage || Stage === stage);
    const inState = (state: TaskState) => rows.find(({ Stage, Day }) => this.getState(Stage, Day) === state);
    const row = inState(TaskState.Done) ?? (stage ? undefined : inState(TaskState.Running));
    return row ? { stage: row.Stage, day: row.Day } : { stage: stage || 1, day: 1 };
  }
}
