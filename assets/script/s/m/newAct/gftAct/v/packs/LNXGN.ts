import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { single } from '#m/uts/single';
import { PackN } from './PackN';

/** The requests of the window of pack cards. */
export class LNXGN extends PackN {
  static get I(): LNXGN {
    return single(LNXGN);
  }

  protected override tellInfo(actId: number): void {
    E.I.onE(EId.On_Up_LNXG_Info, actId);
  }

  protected override tellClaim(): void {
    E.I.onE(EId.On_Up_LNXG_GetReward);
  }
}
