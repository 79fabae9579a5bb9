import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { LcTurnM } from './LcTurnM';

/** The requests of the lucky turntable. */
export class LcTurnN extends NetBse {
  static get I(): LcTurnN {
    return single(LcTurnN);
  }

  override init(): void {
    this.hearDone(ProtoId.S2CGetTRGearInfo_ID, (reply) => LcTurnM.I.setGearInfodata(reply));
    this.hearDone(ProtoId.S2CTRGearDraw_ID, (reply) => LcTurnM.I.setRGearDraw(reply));
  }

  send_zxlc_info(ActId: number): void {
    this.send(ProtoId.C2SGetTRGearInfo_ID, { ActId });
  }

  /** False while a turn is under way. */
  send_zxlc_turn(ActId: number, refused: () => void): boolean {
    if (LcTurnM.I.reqResult) return false;
    const outcomes = {
      quiet: true,
      refused() {
        LcTurnM.I.reqResult = false;
        refused();
      },
    };
    LcTurnM.I.reqResult = this.ask(ProtoId.C2STRGearDraw_ID, { ActId }, outcomes);
    return LcTurnM.I.reqResult;
  }

  /** Puts an item of the player's choice into a slot. */
  sendChoosePrize(ActId: number, Pos: number, ItemId: number): void {
    const done = () => this.send_zxlc_info(ActId);
    this.ask(ProtoId.C2STRGearSelectItem_ID, { ActId, Pos, ItemId }, { done, quiet: true });
  }
}
