import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { UIUtils } from '#m/uts/UIUtils';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { GiftState } from '../../kinds';
import { OneSalM } from '../../OneSalM';
import { OneSalN } from '../../OneSalN';
import { SalItm } from './SalItm';

/** Base of a gift tab of the recharge window: single gifts, and all of them as one pack. */
export class SalePage extends BaseActivity {
  libao: Node[] = [];
  whole!: Node;

  override start(): void {
    this.addEach([EId.On_Recharge_Callback, EId.On_ActGift_Change, EId.On_OneSec_Getted], this.draw);
    OneSalN.I.CActGiftNewList(this.actId);
    this.draw();
  }

  protected draw(): void {
    const singles = OneSalM.I.gSecLst(this.actId);
    for (const [index, node] of this.libao.entries()) {
      node.need('', SalItm).stData(singles[index], this.actId);
    }
    const whole = this.whole.need('', SalItm);
    whole.stData(OneSalM.I.gAllGift(this.actId), this.actId);
    UIUtils.shwBtnEff(whole.btnGo, whole.data?.state === GiftState.buyable);
  }
}
