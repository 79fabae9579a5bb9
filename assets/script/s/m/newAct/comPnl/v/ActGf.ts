import { ActComN } from '#s/com/actCom/ActComN';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import type { ActGoodsList } from '#s/m/newAct/com/v/ActGoodsList';

/** The page of an activity that sells gift packs. */
export class ActGf extends BaseActivity {
  m_scroll!: ActGoodsList;

  override start(): void {
    if (this.host) ActComN.I.cHideRed(this.actId);
  }

  override Show(actId: number): void {
    super.Show(actId);
    this.m_scroll.show(actId);
  }
}
