import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CAllAucSimData, type S2CAuctionInfo } from '#types/proto';
import { AunHseM } from './AunHseM';
import { BidType } from './ids';

/** The messages of the auctions. */
export class AunHseN extends NetBse {
  static get I(): AunHseN {
    return single(AunHseN);
  }

  override init(): void {
    const bus = E.I;
    // For the badges.
    this.addE(EId.On_Login_Success, () => AunHseM.I.allAuc.length || this.allAucInfo());
    this.hear(ProtoId.S2CAllAucSimData_ID, this.onList);
    this.hearDone(ProtoId.S2CAuctionInfo_ID, this.onAuction);
    this.hear(ProtoId.S2CAucGoodsList_ID, (changes) => {
      AunHseM.I.uptGoods(changes.AucId, changes.GoodsList);
      bus.onE(EId.On_S2CAucGoodsList, changes);
    });
    this.hear(ProtoId.S2CGetBiddingLog_ID, EId.On_S2CGetBiddingLog);
  }

  allAucInfo(): void {
    this.send(ProtoId.C2SAllAucSimData_ID);
  }

  AucInfo(AucId: number): void {
    this.send(ProtoId.C2SAuctionInfo_ID, { AucId });
  }

  Bidding(AucId: number, GoodsId: number, type: BidType): void {
    const request = { AucId, GoodsId, BidType: type };
    this.ask(ProtoId.C2SBidding_ID, request, {
      quiet: true,
      // A bid may have become a purchase.
      done: ({ TagStr, BidType: made }) =>
        MsgToast.Show(TagStr || ((made || type) === BidType.bid ? '竞价成功' : '购买成功')),
    });
  }

  BiddingLog(AucId: number): void {
    this.send(ProtoId.C2SGetBiddingLog_ID, { AucId });
  }

  /** The player has seen that others bid more. */
  beover(AucId: number, BeOvertaken = 0): void {
    this.send(ProtoId.C2SAuctionBeOvertaken_ID, { AucId, BeOvertaken });
  }

  /** An auction in a new state has new goods, or a new end. */
  private onList(message: S2CAllAucSimData): void {
    for (const { AucId, State } of AunHseM.I.allAuc) {
      if (message.List.some((other) => other.AucId === AucId && other.State !== State)) this.AucInfo(AucId);
    }
    AunHseM.I.allAuc = message.List;
    E.I.onE(EId.On_S2CAllAucSimData, message);
  }

  private onAuction(message: S2CAuctionInfo): void {
    AunHseM.I.endTime[message.AucId] = message.EndTimestamp;
    AunHseM.I.goodsList[message.AucId] = [...message.GoodsList];
    E.I.onE(EId.On_S2CAuctionInfo, message);
  }
}
