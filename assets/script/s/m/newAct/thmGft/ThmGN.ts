import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { ThmGM } from './ThmGM';

/** The requests of the theme gifts, and of the moonlight box. */
export class ThmGN extends NetBse {
  static get I(): ThmGN {
    return single(ThmGN);
  }

  override init(): void {
    const bus = E.I;
    this.hear(ProtoId.S2CGetTitleGiftList_ID, ({ TitleGift }) => ThmGM.I.sData(TitleGift));
    this.relay(ProtoId.S2CReceiveTitleGift_ID, EId.On_ThemeGift_Getted);
    this.relay(ProtoId.S2CDirectGift_ID, EId.On_S2CDirectGift, (reply) => (ThmGM.I.DirectGift = reply));
    const onClaimed = (reply: { Tag: number }) => reply.Tag || bus.onE(EId.On_S2CGetDirectGiftPrize);
    this.hear(ProtoId.S2CGetDirectGiftPrize_ID, onClaimed);
    this.hear(ProtoId.S2CGetMoonlightBoxPrize_ID, onClaimed);
    this.hear(ProtoId.S2CMoonlightBox_ID, EId.On_GetMoonlightBox);
  }

  CGiftList(): void {
    this.send(ProtoId.C2SGetTitleGiftList_ID);
  }

  CGiftRec(GoodId: number): void {
    this.ask(ProtoId.C2SReceiveTitleGift_ID, { GoodId }, { quiet: true });
  }

  C2SGetDirGP(GoodID: number): void {
    this.ask(ProtoId.C2SGetDirectGiftPrize_ID, { GoodID }, { quiet: true });
  }

  CMoonlightBox(): void {
    this.send(ProtoId.C2SMoonlightBox_ID);
  }

  gMoonLGiftPrize(GiftId: number): void {
    this.ask(ProtoId.C2SGetMoonlightBoxPrize_ID, { GiftId });
  }
}
