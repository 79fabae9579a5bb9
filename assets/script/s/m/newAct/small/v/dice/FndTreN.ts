import { EId } from '#m/net/EId';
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
    this.hear(ProtoId.S2CGetActYiJiTanBaoInfo_ID, EId.On_S2CGetActYiJiTanBaoInfo);
    this.hear(ProtoId.S2CActYiJiTanBaoDice_ID, EId.On_S2CActYiJiTanBaoDice);
    this.hear(ProtoId.S2CActYiJiTanBaoGetAllPrize_ID, EId.On_S2CActYiJiTanBaoGetAllPrize);
  }

  gxbInfo(ActId: number): void {
    this.send(ProtoId.C2SGetActYiJiTanBaoInfo_ID, { ActId });
  }

  throw(ActId: number, Type: ThrowType): void {
    this.ask(ProtoId.C2SActYiJiTanBaoDice_ID, { ActId, Type });
  }

  gAGift(ActId: number): void {
    this.ask(ProtoId.C2SActYiJiTanBaoGetAllPrize_ID, { ActId });
  }
}
