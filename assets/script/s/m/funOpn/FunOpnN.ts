import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';

/** Claims the gifts of opened functions. */
export class FunOpnN extends NetBse {
  static get I(): FunOpnN {
    return single(FunOpnN);
  }

  override init(): void {
    this.hearDone(ProtoId.S2CFnPreviewPrize_ID, ({ FnId }) => this.received(FnId));
  }

  claim(FnId: number): void {
    this.ask(ProtoId.C2SFnPreviewPrize_ID, { FnId });
  }

  private received(functionId: number): void {
    RoleM.I.setEntranceOpenGiftData([...RoleM.I.EntranceOpenGiftsReceived, functionId]);
    E.I.onE(EId.On_Entrance_ReceiveGift);
  }
}
