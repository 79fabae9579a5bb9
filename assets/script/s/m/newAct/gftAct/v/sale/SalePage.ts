import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { UIUtils } from '#m/uts/UIUtils';
import { BaseActivity } from '#s/m/newAct/com/BaseActivity';
import { GiftState } from '../../kinds';
import { OneSalM, type SecBuyInfo } from '../../OneSalM';
import { OneSalN } from '../../OneSalN';
import { SalItm } from './SalItm';

/** Base of a gift tab of the recharge window: single gifts, and all of them as one pack. */
export abstract class SalePage extends BaseActivity {
  whole!: Node;

  override start(): void {
    this.addEach([EId.On_Recharge_Callback, EId.On_ActGift_Change, EId.On_OneSec_Getted], this.draw);
    OneSalN.I.CActGiftNewList(this.actId);
    this.draw();
  }

  protected abstract showSingles(singles: SecBuyInfo[]): void;

  protected draw(): void {
    this.showSingles(OneSalM.I.gSecLst(this.actId));
    const whole = this.whole.need('', SalItm);
    whole.stData(OneSalM.I.gAllGift(this.actId), this.actId);
    // With what stands beside it.
    if (this.whole.parent) this.whole.parent.active = this.whole.active;
    UIUtils.shwBtnEff(whole.btnGo, whole.data?.state === GiftState.buyable);
  }
}
