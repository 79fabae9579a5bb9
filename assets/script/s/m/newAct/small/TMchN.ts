import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** The requests of the timed shop's gifts. */
export class TMchN extends NetBse {
  static get I(): TMchN {
    return single(TMchN);
  }

  override init(): void {
    this.hear(ProtoId.S2CTimeShopGift_ID, EId.On_GetTimeShopGift);
    this.hearDone(ProtoId.S2CRefreshTimeShop_ID, this.onRefreshed);
    this.relay(ProtoId.S2CGetTimeShopGiftPrize_ID, EId.On_S2CGetDirectGiftPrize);
  }

  gTimeShowD(): void {
    this.send(ProtoId.C2STimeShopGift_ID);
  }

  gRefresh(): void {
    this.ask(ProtoId.C2SRefreshTimeShop_ID, {}, { quiet: true });
  }

  gTimShopPrice(GiftId: number): void {
    this.ask(ProtoId.C2SGetTimeShopGiftPrize_ID, { GiftId }, { quiet: true });
  }

  private onRefreshed(): void {
    MsgToast.Show('刷新成功');
    this.gTimeShowD();
  }
}
