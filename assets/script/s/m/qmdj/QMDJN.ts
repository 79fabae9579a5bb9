/*
 * Passes formation requests to the server and takes in its data. The data message replaces
 * `qmdjData` in `QMDJM` whole and is then announced by event, so views redraw from the model and
 * not from the message. The first data is asked for at login.
 */
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { QMDJM } from './QMDJM';

/** The formations' messages. Every request is about the current formation of `QMDJM`. */
export class QMDJN extends NetBse {
  static get I(): QMDJN {
    return single(QMDJN);
  }

  /**
   * `currZFID` counts from 0 and `getPosToID` from 1, hence the 1 added. With nothing chosen, -1
   * becomes number 0, which has no row and gives Id 0.
   */
  private get current(): { Id: number } {
    return { Id: QMDJM.I.getPosToID(QMDJM.I.currZFID + 1) };
  }

  override init(): void {
    this.hear(ProtoId.S2CGetQiMenDunJiaData_ID, (data) => {
      // An entry without an Id takes that of its place, entry 0 that of formation 1. This has to
      // precede the events, because the model finds entries by Id.
      data.PlayerZhenFa.forEach((formation, index) => {
        formation.Id ||= QMDJM.I.getPosToID(index + 1);
      });
      QMDJM.I.qmdjData = data;
      E.I.onE(EId.On_QMDJ_Data);
      E.I.onE(EId.On_Pills_Change);
    });
    this.addE(EId.On_Login_Success, this.getQMDJData);
  }

  getQMDJData(): void {
    this.send(ProtoId.C2SGetQiMenDunJiaData_ID);
  }

  setZFActive(done: () => void): void {
    this.ask(ProtoId.C2SZhenFaActive_ID, this.current, { done });
  }

  setZFUp(): void {
    this.ask(ProtoId.C2SZhenFaLevUp_ID, this.current, { repeats: true });
  }

  setZFStarUp(): void {
    this.ask(ProtoId.C2SZhenFaStarUp_ID, this.current, { repeats: true });
  }

  /** Opens the current position. */
  setZFPActive(): void {
    const position = { ...this.current, Pos: QMDJM.I.currZFPos };
    this.ask(ProtoId.C2SZhenWeiActive_ID, position, { quiet: true });
  }

  /** Puts it in use. */
  setZFHH(): void {
    this.ask(ProtoId.C2SZhenFaUse_ID, this.current);
  }

  /** As many as are held and fit. */
  eatDrugs(): void {
    this.ask(ProtoId.C2SZhenFaEatDrug_ID, this.current, {
      repeats: true,
      alsoBy: [ProtoId.S2CGetQiMenDunJiaData_ID],
    });
  }
}
