import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** The request of the gift code. */
export class CdKeyN extends NetBse {
  static get I(): CdKeyN {
    return single(CdKeyN);
  }

  C2SRedeemCode(Code: string, ActId: number): void {
    this.ask(ProtoId.C2SRedeemCode_ID, { Code, ActId }, { done: () => MsgToast.Show('兑换成功'), repeats: true });
  }
}
