import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { host } from '#m/sdk/host';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { page } from '#page/page';
import { ShopN } from '#s/m/shop/ShopN';
import { VipM } from '#s/m/vip/VipM';
import { ProtoId } from '#types/proto';
import { CrcyM } from './CrcyM';
import { SHOP_TYPE } from './ids';

/** By goods id, the jade that a game master's command grants in place of the payment. */
const COMMAND_AMOUNTS: Partial<Record<number, number>> = {
  3: 60,
  4: 300,
  5: 600,
  6: 980,
  7: 1980,
  8: 3280,
  9: 6480,
  10: 12_880,
};

/** The network module of recharging. Every paid offer starts with its `scCharg`. */
export class CrcyN extends NetBse {
  static get I(): CrcyN {
    return single(CrcyN);
  }

  override init(): void {
    const bus = E.I;
    this.hear(ProtoId.S2CGetChargeMallList_ID, (reply) => CrcyM.I.sList(reply));
    this.hear(ProtoId.S2CGetChargeMallList2_ID, (reply) => CrcyM.I.sDiamondList(reply));
    this.hear(ProtoId.S2CCurrencyExchange_ID, () => bus.onE(EId.On_Recharge_Callback));
    this.relay(ProtoId.S2CPayNotify_ID, EId.On_Recharge_Callback);
  }

  CSList(): void {
    // The page must not stay blank without a word.
    const refused = () => E.I.onE(EId.On_Currency_List_Change, CrcyM.I.list);
    const request = { T: SHOP_TYPE.XYShop };
    this.ask(ProtoId.C2SGetChargeMallList_ID, request, { refused });
  }

  CSDiamondList(): void {
    const refused = () => E.I.onE(EId.On_Diamond_List_Change);
    const request = { T: SHOP_TYPE.GDShop };
    this.ask(ProtoId.C2SGetChargeMallList2_ID, request, { refused });
  }

  CSExchange(ExchangeId: number): void {
    this.ask(ProtoId.C2SCurrencyExchange_ID, { ExchangeId });
  }

  /** Buys a goods of `Cfg_ChargeMall_D` for real money. `On_Recharge_Callback` follows the payment. */
  scCharg(goodsId: number): void {
    VipM.I.fetchNextArt();
    const amount = COMMAND_AMOUNTS[goodsId];
    if (host.Wx_PingTai_Sdk || page.SDK || host.Channel_SDK) ShopN.I.cOrder(goodsId);
    else if (RoleM.I.d.GM <= 0) MsgToast.Show('暂时不能充值');
    else this.send(ProtoId.C2SGM_ID, { Data: amount ? `recharge@${amount}` : `buy@${goodsId}` });
  }
}
