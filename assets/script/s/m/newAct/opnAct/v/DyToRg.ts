import { TaskPage } from '#s/m/newAct/com/v/TaskPage';
import { OpnActM } from '../OpnActM';
import { countedRow } from './countedRow';

/** The gifts for what is recharged in the course of the activity. */
export class DyToRg extends TaskPage {
  override onLoad(): void {
    this.m_scroll.source = (actId) => OpnActM.I.dyToRg(actId).map((task) => countedRow(task));
  }
}
