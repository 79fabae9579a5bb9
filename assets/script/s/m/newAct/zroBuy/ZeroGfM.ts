import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import { GoodsState } from '#s/com/giftPk/ActGoods';
import { GiftPkM } from '#s/com/giftPk/GiftPkM';
import { OneSalM } from '#s/m/newAct/gftAct/OneSalM';
import type { S2CZeroBuyGiftReturnPlan, ZeroBuyGiftPlan } from '#types/proto';
import { ZeroState } from './kinds';

/** A gift whose price comes back some days after the purchase. */
export class ZeroGoods {
  Gid = 0;
  state = GoodsState.Locked;
  bTimes = 0;
  tTimes = 0;
  name = '';
  items = '';
  cItem = 0;
  cNum = 0;
  /** The condition, while it is not met. */
  lmtDesc = '';
  /** The days after that of the purchase. */
  retunDay = 0;
  Days = 0;
  Type = 0;
  Total = 0;
  Receive = 0;
  /** When the day begins on which the price comes back. */
  GetDay = 0;
  zState = ZeroState.locked;
  btnNam = '';
  adName = '';
}

/** The plans by which the price of bought gifts comes back. */
export class ZeroGfM extends ModBse {
  static get I(): ZeroGfM {
    return single(ZeroGfM);
  }

  readonly zeroGfD = new Map<number, ZeroBuyGiftPlan>();

  zGfData(reply: S2CZeroBuyGiftReturnPlan | null): void {
    if (!reply) return;
    for (const plan of reply.ZeroBuyGiftReturnPlan) this.zeroGfD.set(plan.GiftId, plan);
    E.I.onE(EId.On_ZeroGf_Get);
  }

  /** The goods of the shop. Once that has closed, what was bought there. */
  gGoods(shopId: number): ZeroGoods[] {
    const shelf = GiftPkM.I.actShopList.get(shopId);
    if (!shelf) return [];
    if (!shelf.length) return [...this.zeroGfD.keys()].flatMap((id) => this.goodsOf(id, {}));
    return GiftPkM.I.gGoods(shopId)
      .sort((a, b) => a.Sort - b.Sort || a.Gid - b.Gid)
      .flatMap(({ Gid, state, bTimes, tTimes, lmtDesc }) => this.goodsOf(Gid, { state, bTimes, tTimes, lmtDesc }));
  }

  private goodsOf(Gid: number, offer: Partial<ZeroGoods>): ZeroGoods[] {
    const row = Config.I.Cfg_ActShop_Data[Gid];
    if (!row) return [];
    const [btnNam = '', adName = ''] = row.Params.split('|');
    const goods = Object.assign(new ZeroGoods(), offer, {
      Gid,
      name: row.Name,
      items: row.ItemStr,
      cItem: row.CostItemId,
      cNum: row.CostItemNum,
      retunDay: row.ReturnDay - 1,
      btnNam,
      adName,
      zState: offer.state ?? ZeroState.locked,
    });
    const plan = this.zeroGfD.get(Gid);
    if (!plan) return [goods];
    const { BuyDay, Days, Type, Total, Receive } = plan;
    const isDue = Days <= Game.I.ServerOpenAge - BuyDay + 1;
    const zState = Receive ? ZeroState.refunded : isDue ? ZeroState.due : ZeroState.waiting;
    return [
      Object.assign(goods, { Days, Type, Total, Receive, zState, GetDay: OneSalM.I.gOpenAgeTs(BuyDay + Days - 1) }),
    ];
  }
}
