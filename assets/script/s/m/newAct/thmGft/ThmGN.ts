import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CDirectGift } from '#types/proto';
import { ThmGM } from './ThmGM';

/** The requests of the theme gifts, and of the moonlight box. */
export class ThmGN extends NetBse {
  static get I(): ThmGN {
    return single(ThmGN);
  }

  override init(): void {
    const bus = E.I;
    this.hear(ProtoId.S2CGetTitleGiftList_ID, ({ TitleGift }) => ThmGM.I.sData(TitleGift));
    this.hearDone(ProtoId.S2CReceiveTitleGift_ID, () => bus.onE(EId.On_ThemeGift_Getted));
    this.hear(ProtoId.S2CDirectGift_ID, this.r_DirectGift);
    const onClaimed = (reply: { Tag: number }) => reply.Tag || bus.onE(EId.On_S2CGetDirectGiftPrize);
    this.hear(ProtoId.S2CGetDirectGiftPrize_ID, onClaimed);
    this.hear(ProtoId.S2CGetMoonlightBoxPrize_ID, onClaimed);
    this.hear(ProtoId.S2CMoonlightBox_ID, (reply) => bus.onE(EId.On_GetMoonlightBox, reply));
  }

  CGiftList(): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetTitleGiftList_ID, {});
  }

  CGiftRec(GoodId: number): void {
    this.ask(ProtoId.C2SReceiveTitleGift_ID, { GoodId }, ProtoId.S2CReceiveTitleGift_ID, { quiet: true });
  }

  C2SGetDirGP(GoodID: number): void {
    this.ask(ProtoId.C2SGetDirectGiftPrize_ID, { GoodID }, ProtoId.S2CGetDirectGiftPrize_ID, { quiet: true });
  }

  CMoonlightBox(): void {
    NetMgr.I.sendMessage(ProtoId.C2SMoonlightBox_ID, {});
  }

  gMoonLGiftPrize(GiftId: number): void {
    this.ask(ProtoId.C2SGetMoonlightBoxPrize_ID, { GiftId }, ProtoId.S2CGetMoonlightBoxPrize_ID);
  }

  private r_DirectGift(reply: S2CDirectGift): void {
    ThmGM.I.DirectGift = reply;
    E.I.onE(EId.On_S2CDirectGift);
  }
}
