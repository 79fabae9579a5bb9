import type { Label, Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { Now } from '#m/uts/serverClock';
import type { TimeDw } from '#s/com/TimeDw';
import { ifPayable } from '#s/m/exChag/payFor';
import { FstPM } from '../../FstPM';
import { InvestFlag } from '../../ids';

/** The lobby button of the first recharge's investment. */
export class XYFXBn extends CmpBse {
  timeDw!: TimeDw;
  timeLb!: Label;
  red!: Node;

  override start(): void {
    this.addE(EId.On_S2CRechargeInvestGiftRed, () => (this.red.active = this.isPrizeDue));
    this.addE(EId.On_RoleAttr_Change, this.initShow);
    this.addE(EId.On_S2CRechargeInvestGift, this.colse);
    this.initui();
  }

  private get isPrizeDue(): boolean {
    return RoleM.I.d.FirstRechargeInvest_FinishFlag === InvestFlag.prizeWaits;
  }

  initShow(changed: object): void {
    if ('FirstRechargeInvest_Timestamp' in changed || 'FirstRechargeInvest_FinishFlag' in changed) this.initui();
  }

  initui(): void {
    const end = FstPM.I.investEnd();
    const counts = end > Now();
    this.node.active = FstPM.I.hasInvestment();
    this.red.active = counts || this.isPrizeDue;
    this.timeDw.node.active = counts;
    this.timeDw.timeLb = this.timeLb;
    if (counts) this.timeDw.stTime(Now(), end, () => this.initui());
  }

  open(): void {
    ifPayable(() => Views.FstFX.Show());
  }
}
