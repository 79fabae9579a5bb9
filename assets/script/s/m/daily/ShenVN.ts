import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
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
    const bus = E.I;
    this.hear(ProtoId.S2CWestExp_ID, (state) => ShenVM.I.WtDat(state));
    this.hear(ProtoId.S2CGetProtectPlayer_ID, (list) => ShenVM.I.CyPlyI(list));
    this.hear(ProtoId.S2CNewProtectPlayer_ID, (start) => ShenVM.I.NwPlCp(start));
    this.hear(ProtoId.S2CEndProtectPlayer_ID, (end) => ShenVM.I.EenPP(end));
    this.hearDone(ProtoId.S2CQuickFinishWestExp_ID, () => bus.onE(EId.On_S2CQuickFinishWestExp));
    this.hear(ProtoId.S2CWestPlayerPray_ID, this.onBlessed);
    this.hear(ProtoId.S2CGetRobbedList_ID, (reply) => bus.onE(EId.On_S2CGetRobbedList, reply));
    this.hear(ProtoId.S2CBeRob_ID, () => {
      ShenVM.I.wasRobbed = true;
      bus.onE(EId.On_S2CBeRob);
    });
  }

  askField(): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetProtectPlayer_ID, {});
  }

  refresh(best: boolean): void {
    this.ask(ProtoId.C2SWestRefresh_ID, { Best: Number(best) }, ProtoId.S2CWestRefresh_ID);
  }

  start(): void {
    this.ask(ProtoId.C2SWestStart_ID, {}, ProtoId.S2CWestStart_ID);
  }

  finishAtOnce(): void {
    this.ask(ProtoId.C2SQuickFinishWestExp_ID, {}, ProtoId.S2CQuickFinishWestExp_ID);
  }

  CSPray(PrayId: number): void {
    this.ask(ProtoId.C2SWestPray_ID, { PrayId }, ProtoId.S2CWestPray_ID);
  }

  CSGetP(): void {
    this.ask(ProtoId.C2SGetWestPrize_ID, {}, ProtoId.S2CGetWestPrize_ID);
  }

  CSGtRo(): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetRobbedList_ID, {});
  }

  CSRob(Uid: number): void {
    this.fight(0, (own) => OwnFights.I.ask(own, ProtoId.C2SWestRob_ID, { Uid }, ProtoId.S2CWestRob_ID));
  }

  CSRev(Lid: number): void {
    this.fight(1, (own) => OwnFights.I.ask(own, ProtoId.C2SWestRevenge_ID, { Lid }, ProtoId.S2CWestRevenge_ID));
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
