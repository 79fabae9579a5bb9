import { taskRow } from '#s/com/actCom/taskRow';
import { TaskPage } from '#s/m/newAct/com/v/TaskPage';
import { OpnActM } from '../OpnActM';

/** The gifts for what is recharged in the course of the activity. */
export class DyToRg extends TaskPage {
  override onLoad(): void {
    super.onLoad();
    this.m_scroll.source = (actId) => OpnActM.I.dyToRg(actId).map((task) => taskRow(task));
  }
}
