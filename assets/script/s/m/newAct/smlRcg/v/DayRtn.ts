import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import type { ActTaskList } from '#s/m/newAct/com/v/ActTaskList';

/** The daily returns: what the day's recharges bring back. */
export class DayRtn extends BaseActivity {
  tasks!: ActTaskList;

  override Show(actId: number): void {
    super.Show(actId);
    this.tasks.show(actId);
  }
}
