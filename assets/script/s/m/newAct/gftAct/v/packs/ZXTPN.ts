import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { single } from '#m/uts/single';
import { PackN } from './PackN';

/** The requests of the activity that sells one pack. */
export class ZXTPN extends PackN {
  static get I(): ZXTPN {
    return single(ZXTPN);
  }

  protected override tellInfo(actId: number): void {
    E.I.onE(EId.On_Up_ZXTP_Info, actId);
  }

  protected override tellClaim(): void {
    E.I.onE(EId.On_Up_ZXTP_GetReward);
  }
}
