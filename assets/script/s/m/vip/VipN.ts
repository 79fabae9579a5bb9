import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { Now } from '#m/uts/serverClock';
import { single } from '#m/uts/single';
import { ProtoId, type S2CGetVipPrize } from '#types/proto';
import { VipM } from './VipM';

/** Claims the VIP prizes. */
export class VipN extends NetBse {
  static get I(): VipN {
    return single(VipN);
  }

  override init(): void {
    this.hearDone(ProtoId.S2CGetVipPrize_ID, this.onPrize);
    this.relay(ProtoId.S2CGetVipDayGift_ID, EId.On_DayGift_Get, () => {
      RoleM.I.d.VipDayGiftTime = Now();
    });
  }

  C2SGetVipPrize(VIPLevel: number): void {
    this.ask(ProtoId.C2SGetVipPrize_ID, { VIPLevel });
  }

  C2SGetVipDayGift(): void {
    this.ask(ProtoId.C2SGetVipDayGift_ID);
  }

  private onPrize(reply: S2CGetVipPrize): void {
    VipM.I.uHadGp(reply);
    E.I.onE(EId.On_S2CGetVipPrize, reply);
  }
}
