import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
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
    this.hearDone(ProtoId.S2CGetChannelGiftInfo_ID, ({ Prize }) => bus.onE(EId.On_ZSFL_Rwd, Prize));
    this.relay(ProtoId.S2CGetChannelGiftPrize_ID, EId.On_ZSFL_Rst);
  }

  C2SGetChannelGiftInfo(): void {
    this.send(ProtoId.C2SGetChannelGiftInfo_ID);
  }

  C2SGetChannelGiftPrize(): void {
    this.ask(ProtoId.C2SGetChannelGiftPrize_ID);
  }
}
