import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { XBWishM } from './XBWishM';

/** What the wish draws ask besides the hunts' own requests. */
export class XBWishN extends NetBse {
  static get I(): XBWishN {
    return single(XBWishN);
  }

  override init(): void {
    const bus = E.I;
    const model = XBWishM.I;
    this.hearDone(ProtoId.S2CGetWishXunBaoData_ID, (reply) => {
      model.dataMap[reply.ActId] = reply;
      bus.onE(EId.On_S2CGetWishXunBaoData, reply);
    });
    this.relay(ProtoId.S2CGetWishList_ID, EId.On_S2CGetWishList, ({ ActId, WishList }) => {
      model.wishRwdArr[ActId] = WishList;
    });
    this.relay(ProtoId.S2CSelectWishReward_ID, EId.On_S2CSelectWishReward);
  }

  getData(ActId: number): void {
    this.send(ProtoId.C2SGetWishXunBaoData_ID, { ActId });
  }

  getWishList(ActId: number): void {
    this.send(ProtoId.C2SGetWishList_ID, { ActId });
  }

  sltWishRwd(ActId: number, WishId: number): void {
    this.ask(ProtoId.C2SSelectWishReward_ID, { ActId, WishId });
  }
}
