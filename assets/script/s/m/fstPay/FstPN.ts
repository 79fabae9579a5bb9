/*
 * Sends the claims for the first recharge and its investment, and takes in the days that the
 * server reports. `onInfo` stores them in `FstPM` before it raises the event, because the badge
 * works out its state from there.
 */
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CFirstRechargeInfo } from '#types/proto';
import { FstPM } from './FstPM';

/** The claims of the first recharge and of its investment. */
export class FstPN extends NetBse {
  static get I(): FstPN {
    return single(FstPN);
  }

  override init(): void {
    const bus = E.I;
    this.hear(ProtoId.S2CFirstRechargeInfo_ID, this.onInfo);
    this.relay(ProtoId.S2CFirstRechargePrize_ID, EId.On_FirstRecharge_Getted);
    const invested = ProtoId.S2CRechargeInvestGift_ID;
    // Claims before the last one come without `Finished` set and raise no event here.
    this.hearDone(invested, ({ Finished }) => Finished && bus.onE(EId.On_S2CRechargeInvestGift));
  }

  claimGift(Day: number): void {
    this.ask(ProtoId.C2SFirstRechargePrize_ID, { Day });
  }

  claimInvestment(Day: number): void {
    this.ask(ProtoId.C2SRechargeInvestGift_ID, { Day });
  }

  private onInfo({ Gift, Invest }: S2CFirstRechargeInfo): void {
    // The packet may carry only one of the two parts; the other keeps its last value.
    FstPM.I.gift = Gift ?? FstPM.I.gift;
    FstPM.I.invest = Invest ?? FstPM.I.invest;
    E.I.onE(EId.On_S2CRechargeInvestGiftRed);
  }
}
