import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** The network module of purchases with gold diamonds. */
export class PuhGN extends NetBse {
  static get I(): PuhGN {
    return single(PuhGN);
  }

  override init(): void {
    E.I.addNE(ProtoId.S2CBuyGoodByDiamond_ID, ({ Tag }) => Tag || E.I.onE(EId.On_GDRecharge_Callback), this);
  }

  CSBuyGoodByDiamond(GoodId: number, Num: number): void {
    this.ask(ProtoId.C2SBuyGoodByDiamond_ID, { GoodId, Num }, ProtoId.S2CBuyGoodByDiamond_ID);
  }
}
