import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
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
    const bus = E.I;
    this.hear(ProtoId.S2CTimeShopGift_ID, (reply) => bus.onE(EId.On_GetTimeShopGift, reply));
    this.hearDone(ProtoId.S2CRefreshTimeShop_ID, this.onRefreshed);
    this.hearDone(ProtoId.S2CGetTimeShopGiftPrize_ID, () => bus.onE(EId.On_S2CGetDirectGiftPrize));
  }

  gTimeShowD(): void {
    NetMgr.I.sendMessage(ProtoId.C2STimeShopGift_ID, {});
  }

  gRefresh(): void {
    this.ask(ProtoId.C2SRefreshTimeShop_ID, {}, ProtoId.S2CRefreshTimeShop_ID, { quiet: true });
  }

  gTimShopPrice(GiftId: number): void {
    this.ask(ProtoId.C2SGetTimeShopGiftPrize_ID, { GiftId }, ProtoId.S2CGetTimeShopGiftPrize_ID, { quiet: true });
  }

  private onRefreshed(): void {
    MsgToast.Show('刷新成功');
    this.gTimeShowD();
  }
}
