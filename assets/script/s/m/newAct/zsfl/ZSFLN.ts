import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** The requests of the gift for the players of a platform channel. */
export class ZSFLN extends NetBse {
  static get I(): ZSFLN {
    return single(ZSFLN);
  }

  override init(): void {
    const bus = E.I;
    bus.addNE(ProtoId.S2CGetChannelGiftInfo_ID, ({ Tag, Prize }) => Tag || bus.onE(EId.On_ZSFL_Rwd, Prize), this);
    bus.addNE(ProtoId.S2CGetChannelGiftPrize_ID, ({ Tag }) => Tag || bus.onE(EId.On_ZSFL_Rst), this);
  }

  C2SGetChannelGiftInfo(): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetChannelGiftInfo_ID, {});
  }

  C2SGetChannelGiftPrize(): void {
    this.ask(ProtoId.C2SGetChannelGiftPrize_ID, {}, ProtoId.S2CGetChannelGiftPrize_ID);
  }
}
