import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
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
    this.hear(ProtoId.S2CReceiveWishTreeReward_ID, EId.On_S2CReceiveWishTreeReward);
    this.hear(ProtoId.S2CSelectWishTreeReward_ID, EId.On_S2CSelectWishTreeReward);
  }

  getInfo(ActId: number): void {
    this.send(ProtoId.C2SGetWishTreeInfo_ID, { ActId });
  }

  getRwd(ActId: number): void {
    this.ask(ProtoId.C2SReceiveWishTreeReward_ID, { ActId });
  }

  sltRwd(ActId: number, Type: number, Id: number): void {
    this.ask(ProtoId.C2SSelectWishTreeReward_ID, { ActId, Type, Id });
  }
}
