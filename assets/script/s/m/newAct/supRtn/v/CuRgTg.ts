import { ActM } from '#s/m/activy/ActM';
import { TaskPage } from '#s/m/newAct/com/v/TaskPage';
import type { OpTab } from '#s/m/newAct/opnHpy/v/OpTab';
import { RebateActId } from '../ids';

const REBATES = [RebateActId.Rebate1, RebateActId.Rebate2, RebateActId.Rebate3];

/** The three rebates, one at a time. */
export class CuRgTg extends TaskPage {
  tabs: OpTab[] = [];

  override onLoad(): void {
    for (const tab of this.tabs) tab.onPick = (actId) => this.Show(actId);
  }

  override Show(actId: number): void {
    super.Show(actId);
    for (const [at, tab] of this.tabs.entries()) {
      const { ActId, Name } = ActM.I().getAcvitityData(REBATES[at]);
      tab.node.active = ActId > 0;
      if (ActId) tab.initTab(ActId, Name, ActId === actId);
    }
  }
}
