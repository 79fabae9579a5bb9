import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import type { ThrowType } from '#s/m/newAct/small/kinds';
import { ProtoId } from '#types/proto';

/** The requests of the dice treasure hunt. */
export class FndTreN extends NetBse {
  static get I(): FndTreN {
    return single(FndTreN);
  }

  override init(): void {
    const bus = E.I;
    this.hear(ProtoId.S2CGetActYiJiTanBaoInfo_ID, (reply) => bus.onE(EId.On_S2CGetActYiJiTanBaoInfo, reply));
    this.hear(ProtoId.S2CActYiJiTanBaoDice_ID, (reply) => bus.onE(EId.On_S2CActYiJiTanBaoDice, reply));
    this.hear(ProtoId.S2CActYiJiTanBaoGetAllPrize_ID, (reply) => bus.onE(EId.On_S2CActYiJiTanBaoGetAllPrize, reply));
  }

  gxbInfo(ActId: number): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetActYiJiTanBaoInfo_ID, { ActId });
  }

  throw(ActId: number, Type: ThrowType): void {
    this.ask(ProtoId.C2SActYiJiTanBaoDice_ID, { ActId, Type }, ProtoId.S2CActYiJiTanBaoDice_ID);
  }

  gAGift(ActId: number): void {
    this.ask(ProtoId.C2SActYiJiTanBaoGetAllPrize_ID, { ActId }, ProtoId.S2CActYiJiTanBaoGetAllPrize_ID);
  }
}
