/*
 * Sends the three requests of the super VIP offer and handles their replies. The two lists go into
 * SpVipM and are then announced by an event, while the first reply is only relayed as
 * On_SuperVip_Btn.
 */
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CGetSurperVipChannelReward, type S2CGetSurperVipInfo } from '#types/proto';
import { SpVipM } from './SpVipM';

/** Asks whether the super VIP offer is made, and for its lists. */
export class SpVipN extends NetBse {
  static get I(): SpVipN {
    return single(SpVipN);
  }

  override init(): void {
    this.relay(ProtoId.S2CGetSuperVipQQ_ID, EId.On_SuperVip_Btn);
    this.hear(ProtoId.S2CGetSurperVipChannelReward_ID, this.onOffers);
    this.hear(ProtoId.S2CGetSurperVipInfo_ID, this.onContacts);
  }

  CGtInf(): void {
    this.send(ProtoId.C2SGetSuperVipQQ_ID);
  }

  C2SGetSurperVipChannelReward(): void {
    this.send(ProtoId.C2SGetSurperVipChannelReward_ID);
  }

  C2SGetSurperVipInfo(): void {
    this.send(ProtoId.C2SGetSurperVipInfo_ID);
  }

  private onOffers(reply: S2CGetSurperVipChannelReward): void {
    // Saved before the event, so that a listener reading SpVipM already finds the new offers;
    // `onContacts` keeps the same order.
    SpVipM.I.saveLimit(reply);
    E.I.onE(EId.On_SuperVip_Reward, reply);
  }

  private onContacts(reply: S2CGetSurperVipInfo): void {
    SpVipM.I.saveChan(reply);
    E.I.onE(EId.On_SuperVip_Info, reply);
  }
}
