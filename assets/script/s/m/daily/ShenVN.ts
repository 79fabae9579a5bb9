import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { type OwnFight, OwnFights } from '#s/com/fights/OwnFights';
import { HostingAnswer, SetM } from '#s/m/set/SetM';
import { ProtoId, type S2CWestPlayerPray } from '#types/proto';
import { DailyPage, DailyTab } from './ids';
import { ShenVM } from './ShenVM';

/** The messages of the goddess escort, and the way back to it from its fights. */
export class ShenVN extends NetBse {
  static get I(): ShenVN {
    return single(ShenVN);
  }

  override init(): void {
    this.hear(ProtoId.S2CWestExp_ID, (state) => ShenVM.I.WtDat(state));
    this.hear(ProtoId.S2CGetProtectPlayer_ID, (list) => ShenVM.I.CyPlyI(list));
    this.hear(ProtoId.S2CNewProtectPlayer_ID, (start) => ShenVM.I.NwPlCp(start));
    this.hear(ProtoId.S2CEndProtectPlayer_ID, (end) => ShenVM.I.EenPP(end));
    this.relay(ProtoId.S2CQuickFinishWestExp_ID, EId.On_S2CQuickFinishWestExp);
    this.hear(ProtoId.S2CWestPlayerPray_ID, this.onBlessed);
    this.hear(ProtoId.S2CGetRobbedList_ID, EId.On_S2CGetRobbedList);
    this.relay(ProtoId.S2CBeRob_ID, EId.On_S2CBeRob, () => (ShenVM.I.wasRobbed = true));
  }

  askField(): void {
    this.send(ProtoId.C2SGetProtectPlayer_ID);
  }

  refresh(best: boolean): void {
    this.ask(ProtoId.C2SWestRefresh_ID, { Best: Number(best) });
  }

  start(): void {
    this.ask(ProtoId.C2SWestStart_ID);
  }

  finishAtOnce(): void {
    this.ask(ProtoId.C2SQuickFinishWestExp_ID);
  }

  CSPray(PrayId: number): void {
    this.ask(ProtoId.C2SWestPray_ID, { PrayId });
  }

  CSGetP(): void {
    this.ask(ProtoId.C2SGetWestPrize_ID);
  }

  CSGtRo(): void {
    this.send(ProtoId.C2SGetRobbedList_ID);
  }

  CSRob(Uid: number): void {
    this.fight(0, (own) => OwnFights.I.ask(own, ProtoId.C2SWestRob_ID, { Uid }));
  }

  CSRev(Lid: number): void {
    this.fight(1, (own) => OwnFights.I.ask(own, ProtoId.C2SWestRevenge_ID, { Lid }));
  }

  private fight(fitType: number, send: (own: OwnFight) => void): void {
    const kinds = fitType ? BATTLE_TYPE.EscortRevenge : BATTLE_TYPE.EscortRob;
    const back = () => {
      Views.Daily.Show(DailyTab.activities, DailyPage.escort);
      if (ShenVM.I.FitType) Views.RobRcd.Show();
    };
    SetM.I.stopAutoHelper((answer) => {
      if (answer === HostingAnswer.Declined) return;
      ShenVM.I.FitType = fitType;
      send({ kinds, back });
    });
  }

  private onBlessed(blessing: S2CWestPlayerPray): void {
    const record = ShenVM.I.CyPIfMp.get(blessing.Id);
    if (record) record.PrayId = blessing.PrayId;
    E.I.onE(EId.On_S2CWestPlayerPray, blessing);
  }
}
