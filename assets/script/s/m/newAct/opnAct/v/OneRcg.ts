import { TaskPage } from '#s/m/newAct/com/v/TaskPage';
import { TaskState } from '#s/m/task/TaskType';
import { OpnActM } from '../OpnActM';
import { countedRow } from './countedRow';

/** The gifts for single recharges. */
export class OneRcg extends TaskPage {
  override onLoad(): void {
    this.m_scroll.source = (actId) =>
      OpnActM.I.oneRcg(actId).map((task) => countedRow(task, task.State === TaskState.Running ? '0/1' : '1/1'));
  }
}
