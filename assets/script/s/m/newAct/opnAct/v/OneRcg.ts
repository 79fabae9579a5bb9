import { TaskPage } from '#s/m/newAct/com/v/TaskPage';
import { OpnActM } from '../OpnActM';
import { onceRow } from './onceRow';

/** The gifts for single recharges. */
export class OneRcg extends TaskPage {
  override onLoad(): void {
    super.onLoad();
    this.m_scroll.source = (actId) => OpnActM.I.oneRcg(actId).map(onceRow);
  }
}
