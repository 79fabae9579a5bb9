import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { ZNXYM } from './ZNXYM';

/** The requests of the wish tree. Every reply is passed on, but a refused one changes no tree. */
export class ZNXYN extends NetBse {
  static get I(): ZNXYN {
    return single(ZNXYN);
  }

  override init(): void {
    const bus = E.I;
    this.hear(ProtoId.S2CGetWishTreeInfo_ID, (reply) => {
      if (!reply.Tag) ZNXYM.I.setInfo(reply);
      bus.onE(EId.On_S2CGetWishTreeInfo, reply);
    });
    const received = ProtoId.S2CReceiveWishTreeReward_ID;
    this.hear(received, (reply) => bus.onE(EId.On_S2CReceiveWishTreeReward, reply));
    const chosen = ProtoId.S2CSelectWishTreeReward_ID;
    this.hear(chosen, (reply) => bus.onE(EId.On_S2CSelectWishTreeReward, reply));
  }

  getInfo(ActId: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetWishTreeInfo_ID, { ActId });
  }

  getRwd(ActId: number): void {
    this.ask(ProtoId.C2SReceiveWishTreeReward_ID, { ActId }, ProtoId.S2CReceiveWishTreeReward_ID);
  }

  sltRwd(ActId: number, Type: number, Id: number): void {
    const request = ProtoId.C2SSelectWishTreeReward_ID;
    this.ask(request, { ActId, Type, Id }, ProtoId.S2CSelectWishTreeReward_ID);
  }
}
