import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { type DigLogType, RUN_WAITS_MS } from '../ids';
import { showPrizes } from '../showPrizes';
import { TreaM } from './TreaM';

const ENDS_THE_DIG = { refused: () => E.I.onE(EId.On_Trea_Refused), withinMs: RUN_WAITS_MS };

/** The messages of the treasure dig. */
export class TreaN extends NetBse {
  static get I(): TreaN {
    return single(TreaN);
  }

  override init(): void {
    this.hearDone(ProtoId.S2CFairyTreasureEnter_ID, ({ Id }) => TreaM.I.setJoinS(Id));
    this.hearDone(ProtoId.S2CFairyTreasureLeave_ID, () => TreaM.I.setLeaveS());
    this.hearDone(ProtoId.S2CGetDigTreasurePoint_ID, (reply) => TreaM.I.setTreaPoint(reply));
    this.hearDone(ProtoId.S2CDigTreasure_ID, (reply) => TreaM.I.setDigPrize(reply));
    this.hearDone(ProtoId.S2CDigTreasureFight_ID, (reply) => TreaM.I.setFightPrize(reply));
    this.hear(ProtoId.S2CGetDigTreasureLog_ID, (reply) => TreaM.I.setDigLog(reply));
  }

  CSTreaEnter(Id: number, done?: () => void): void {
    this.ask(ProtoId.C2SFairyTreasureEnter_ID, { Id }, { done });
  }

  CSTreaLeave(Id: number): void {
    this.ask(ProtoId.C2SFairyTreasureLeave_ID, { Id });
  }

  CSGetTreaPoint(Id: number): void {
    this.ask(ProtoId.C2SGetDigTreasurePoint_ID, { Id }, ENDS_THE_DIG);
  }

  CSDigTrea(Id: number, X: number, Y: number): void {
    this.ask(ProtoId.C2SDigTreasure_ID, { Id, X, Y }, ENDS_THE_DIG);
  }

  CSDigTreaFight(Id: number, BossId: number): void {
    this.ask(ProtoId.C2SDigTreasureFight_ID, { Id, BossId }, ENDS_THE_DIG);
  }

  CSGetDigLog(Type: DigLogType): void {
    this.send(ProtoId.C2SGetDigTreasureLog_ID, { Type });
  }

  C2SDigTreasure10Times(Id: number): void {
    const request = { Id };
    this.ask(ProtoId.C2SDigTreasure10Times_ID, request, {
      done: ({ Data }) => {
        if (Data.length) showPrizes(Data);
        else MsgToast.ShowWithColor(TreaM.I.getDigNullTips());
      },
    });
  }
}
