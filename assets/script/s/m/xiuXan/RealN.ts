import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CPlayerRealm, type TaskEntry } from '#types/proto';
import { PrizeState } from './ids';
import { RealM } from './RealM';

/** The messages of the realm. It keeps tasks and prizes fresh, because the badges need them. */
export class RealN extends NetBse {
  static get I(): RealN {
    return single(RealN);
  }

  override init(): void {
    this.hearDone(ProtoId.S2COpenRealmSystem_ID, () => RealM.I.setOpenRS());
    this.hear(ProtoId.S2CPlayerRealm_ID, this.onRealm);
    this.hearDone(ProtoId.S2CGetRealmPrizeInfo_ID, (reply) => RealM.I.setRMPrizeInfo(reply));
    this.hearDone(ProtoId.S2CGetRealmTargetPrize_ID, ({ Data }) => RealM.I.setGetPrizeInfo(Data));
    this.hearDone(ProtoId.S2CGetRealmDayPrize_ID, () => this.onDayPrize());
    this.hear(ProtoId.S2CRealmTask_ID, (reply) => RealM.I.setRealmTask(reply));
    this.addE(EId.On_Task_Change, this.onTasks);
  }

  /** `refused` also hears a time-out. */
  CSOpenRS(refused?: () => void): void {
    this.ask(ProtoId.C2SOpenRealmSystem_ID, {}, { refused });
  }

  CSRmOFF(): void {
    this.ask(ProtoId.C2SRealmOverfulfil_ID, {}, { repeats: true });
  }

  CSGRPInfo(): void {
    this.send(ProtoId.C2SGetRealmPrizeInfo_ID);
  }

  CSGRTPrize(RealmLevel: number): void {
    this.ask(ProtoId.C2SGetRealmTargetPrize_ID, { RealmLevel });
  }

  C2SGetRealmDayPrize(): void {
    this.ask(ProtoId.C2SGetRealmDayPrize_ID);
  }

  C2SRealmTask(): void {
    this.send(ProtoId.C2SRealmTask_ID);
  }

  private onRealm(record: S2CPlayerRealm): void {
    const before = RealM.I.RMInfo?.Level ?? 0;
    RealM.I.setCurLevel(record);
    if (record.Level > before) this.CSGRPInfo();
  }

  private onDayPrize(): void {
    RealM.I.DayPrizeState = PrizeState.Claimed;
    E.I.onE(EId.On_RM_GetRealmDayPrize);
  }

  private onTasks(changed?: TaskEntry[]): void {
    if (changed?.some(({ Id, T }) => T === Config.I.Cfg_RealmTask_Data[Id]?.Type)) this.C2SRealmTask();
  }
}
