import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { sayLacking } from '#m/ui/showSources';
import { ConvertNum } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { setItemIcon } from '#s/com/item/itemIcon';
import type { TimeDw } from '#s/com/TimeDw';
import { Resume } from '#s/com/v/Resume';
import { BagM } from '#s/m/bag/BagM';
import { RDM } from '#s/m/redDot/RDM';
import type { AucGoods } from '#types/proto';
import { AunHseM } from '../AunHseM';
import { AunHseN } from '../AunHseN';
import { AUCTION_RULES, AUCTIONS, BidType, LotState } from '../ids';
import { AHBuyT } from './AHBuyT';
import { AnHsBd } from './AnHsBd';
import { AnHsLg } from './AnHsLg';
import { AucLot } from './AucLot';
import type { LotQuestion } from './LotQuestion';

/** The goods of one auction: bids, purchases and what the player leads. */
export class AunHse extends CmpBse {
  /** The page on a tab's node. */
  static of(tab: Node): AunHse | null {
    return tab.getChildByName('AunHse')?.getComponent(AunHse) ?? null;
  }

  banner!: Sprite;
  list!: List;
  countdown!: TimeDw;
  timeLb!: Label;
  leading!: Label;
  currency!: Sprite;
  purse!: Label;
  empty!: Node;

  private aucId = 0;
  private lots: AucGoods[] = [];

  init(aucId: number): void {
    this.aucId = aucId;
    setSprite(this.banner, `i/m/newAct/banner/${AUCTIONS.find((auction) => auction.aucId === aucId)?.banner}`);
    const ifOwn = (auction: { AucId: number }) => auction.AucId === aucId && this.draw();
    this.addE(EId.On_S2CAuctionInfo, ifOwn);
    this.addE(EId.On_S2CAucGoodsList, ifOwn);
    this.addE(EId.On_S2CAllAucSimData, this.draw);
    this.addE(EId.On_Bag_Item_Change, this.drawPurse);
  }

  /** Runs whenever the tab is chosen. */
  show(): void {
    const model = AunHseM.I;
    AunHseN.I.AucInfo(this.aucId);
    if (model.isOutbid(this.aucId)) AunHseN.I.beover(this.aucId);
    model.visit(this.aucId);
    for (const { badge } of AUCTIONS) RDM.I.recheck(badge);
    E.I.onE(EId.On_RedDot_State_Change);
    this.draw();
  }

  renderLot(item: Node, index: number): void {
    const goods = this.lots[index];
    item.need('', AucLot).setDt(goods, AunHseM.I.isOpen(this.aucId), {
      bid: () => this.askBid(goods.GoodsId),
      buy: () => this.askPurchase(goods.GoodsId),
    });
  }

  showLog(): void {
    AnHsLg.Show(this.aucId);
  }

  showRules(): void {
    Resume.ShowId(AUCTION_RULES);
  }

  private askBid(goodsId: number): void {
    const row = Config.I.Cfg_Auction_Item[goodsId];
    const goods = AunHseM.I.goods(this.aucId, goodsId);
    if (!row || !goods) return;
    const { ItemID: itemId, ItemNum: itemNum, AddPrice: addPrice, CostItemId: costItemId } = row;
    const tip = AunHseM.I.isLeading(goods) ? '您已是最高出价者' : '出价被超过后，货币将立即返还';
    AnHsBd.Show({ itemId, itemNum, currPrice: goods.Bid, addPrice, costItemId, tip }, (question) =>
      this.confirm(question, goodsId, BidType.bid),
    );
  }

  private askPurchase(goodsId: number): void {
    const row = Config.I.Cfg_Auction_Item[goodsId];
    const goods = () => AunHseM.I.goods(this.aucId, goodsId);
    if (!row || !goods()) return;
    const desc = `以一口价购买${Config.I.GetCfgItemName(row.ItemID)}×${row.ItemNum}`;
    const purchase = () => {
      const { Bid = 0 } = goods() ?? {};
      const type = this.ownBid(goodsId) ? 2 : 1;
      return { type, item1Id: row.CostItemId, item1Num: row.OnePrice, currPrice: Bid, desc, item2Num: Bid };
    };
    AHBuyT.Show(purchase, (question) => this.confirm(question, goodsId, BidType.purchase));
  }

  /** What the player has paid for a lot that he leads. It comes back when he buys, so it counts towards the price. */
  private ownBid(goodsId: number): number {
    const goods = AunHseM.I.goods(this.aucId, goodsId);
    return goods && AunHseM.I.isLeading(goods) ? goods.Bid : 0;
  }

  /** No request carries a price, so a bid goes out only while the lot stands as it was shown. The fixed price stands until it is sold. */
  private confirm(question: LotQuestion, goodsId: number, type: BidType): void {
    const row = Config.I.Cfg_Auction_Item[goodsId];
    const goods = AunHseM.I.goods(this.aucId, goodsId);
    if (!row || !goods) return;
    const isBid = type === BidType.bid;
    const price = isBid ? goods.Bid + row.AddPrice : row.OnePrice - this.ownBid(goodsId);
    if (isBid && question.overdue(goods)) MsgToast.Show('已有人出价更高，请重新竞价');
    else if (AunHseM.I.checkCost(row.CostItemId, price).enough) AunHseN.I.Bidding(this.aucId, goodsId, type);
    else sayLacking(row.CostItemId);
  }

  private draw(): void {
    const model = AunHseM.I;
    const end = model.endTime[this.aucId] ?? 0;
    const isOpen = model.isOpen(this.aucId);
    const isAwaited = isOpen && !end;
    const sold = ({ State }: AucGoods) => Number(State === LotState.sold);
    this.lots = (model.goodsList[this.aucId] ?? []).toSorted((a, b) => sold(a) - sold(b) || a.GoodsId - b.GoodsId);
    this.list.numItems = this.lots.length;
    this.empty.active = !isAwaited && this.lots.length === 0;
    this.leading.string = `我领先：${model.bidNum(this.aucId)}件`;
    this.countdown.timeLb = this.timeLb;
    this.countdown.prefix = '距结束：';
    this.countdown.timeFm = 'H:i:s';
    if (isAwaited) this.countdown.stopTime();
    else if (isOpen && end > Now()) this.countdown.stTime(Now(), end);
    else this.countdown.stopTime(isOpen ? '即将结束' : '本场已结束');
    this.drawPurse();
  }

  private drawPurse(): void {
    const currency = Config.I.Cfg_Auction_Item[this.lots[0]?.GoodsId]?.CostItemId ?? 0;
    setItemIcon(this.currency, currency, true);
    this.purse.string = ConvertNum(BagM.I.getNumByIId(currency));
  }
}
