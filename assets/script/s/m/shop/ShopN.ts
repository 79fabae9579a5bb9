import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { NetBse } from '#m/ui/NetBse';
import { NO_ANSWER, type Outcomes } from '#m/ui/OpenRequests';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { GiftPkM } from '#s/com/giftPk/GiftPkM';
import {
  type C2SGetShopMallList,
  ProtoId,
  type S2CActShopBuy,
  type S2CChargeMallBuy,
  type S2CShopBuy,
  type Sent,
} from '#types/proto';
import { type OnBought, ShopM } from './ShopM';

const PAY_BY_CODE = 1;
/** For purchases: the game server may have to ask the platform. */
export const ORDER_WITHIN_MS = 30_000;

/** The shops' network module: the mall, the goods of activities, and orders for real money. */
export class ShopN extends NetBse {
  static get I(): ShopN {
    return single(ShopN);
  }

  override init(): void {
    const bus = E.I;
    this.relay(ProtoId.S2CGetShopMallTypeList_ID, EId.On_S2CGetShopMallTypeList, ({ MallTypeIdList }) => {
      ShopM.I.openMall = MallTypeIdList;
    });
    this.hear(ProtoId.S2CGetShopMallList_ID, (reply) => {
      ShopM.I.setShopMallList(reply.GoodsData);
      bus.onE(EId.On_S2CShopMallList, reply);
    });
    this.hear(ProtoId.S2CPayNotify_ID, (notice) => {
      bus.onE(EId.On_S2CPayNotify, notice);
      Game.I.payCallBack();
    });
    this.hearDone(ProtoId.S2CShopBuy_ID, this.SBuy);
    this.hearDone(ProtoId.S2CActShopBuy_ID, (reply) => {
      // Those who ask for the list anew would show the old one until it comes.
      const shop = GiftPkM.I.cShopDat(reply);
      if (shop) bus.onE(EId.On_ActShopData, { Tag: 0, ...shop });
    });
    this.hearDone(ProtoId.S2CActShopBuy_ID, EId.On_Discount_Suc);
    this.hearDone(ProtoId.S2CGetGoodsLimit_ID, EId.On_BuyLimitNum);
  }

  /** Asks which mall types are open. */
  cOpenM(): void {
    this.send(ProtoId.C2SGetShopMallTypeList_ID);
  }

  cGList(request: Sent<C2SGetShopMallList>): void {
    this.send(ProtoId.C2SGetShopMallList_ID, request);
  }

  /** `onBought` runs when the server agrees to this very purchase. */
  cBuy(GoodsId: number, Num = 1, onBought: OnBought = ShopM.I.onBuyCallback): void {
    ShopM.I.onBuyCallback = null;
    const done = (reply: S2CShopBuy) => reply.GoodsID === GoodsId && onBought?.(reply);
    this.ask(ProtoId.C2SShopBuy_ID, { GoodsId, Num }, { done, quiet: true, withinMs: ORDER_WITHIN_MS });
  }

  /** Orders a goods of the charge mall. Features call `CrcyN.scCharg`. */
  cOrder(Gid: number): void {
    // Only while the order is still awaited: a later reply would open a payment out of nowhere, or a second one.
    let isOverdue = false;
    const refused = (tag: number) => {
      isOverdue = tag === NO_ANSWER;
    };
    const done = (reply: S2CChargeMallBuy) => isOverdue || Game.I.pay(reply, showCode);
    const outcomes = { done, refused, quiet: true, withinMs: ORDER_WITHIN_MS };
    this.ask(ProtoId.C2SChargeMallBuy_ID, { Gid }, outcomes);
  }

  CActBuy(Gid: number, Num = 1, outcomes: Outcomes<S2CActShopBuy> = { quiet: true }): void {
    this.ask(ProtoId.C2SActShopBuy_ID, { Gid, Num }, { withinMs: ORDER_WITHIN_MS, ...outcomes });
  }

  cGdLit(GoodsId: number): void {
    this.send(ProtoId.C2SGetGoodsLimit_ID, { GoodsId });
  }

  private SBuy(reply: S2CShopBuy): void {
    ShopM.I.upShopMallList(reply);
    E.I.onE(EId.On_ShopMallBuy, reply);
  }
}

/** A wallet that has no code to scan reports a record. */
function showCode(status: number, result: unknown): void {
  if (status === PAY_BY_CODE && (!result || typeof result !== 'object')) Views.PayQRCode.show(String(result ?? ''));
}
