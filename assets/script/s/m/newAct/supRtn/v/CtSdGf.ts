import type { Node } from '#engine';
import { ActBnr } from '#s/m/newAct/com/v/ActBnr';
import { TaskPage } from '#s/m/newAct/com/v/TaskPage';

/** The gifts for spending, with the advertising strip below. The recharge turntable's window has it too. */
export class CtSdGf extends TaskPage {
  offer!: Node;

  override Show(actId: number): void {
    super.Show(actId);
    ActBnr.ActBannerS(this.offer, 1);
  }
}
