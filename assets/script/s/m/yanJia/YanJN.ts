import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CGetYanJiaSoldierSoulData } from '#types/proto';
import { MechaFn } from './ids';
import { YanJM } from './YanJM';

/** The mecha's requests. Its equipment record comes through `CEquipN`. */
export class YanJN extends NetBse {
  static get I(): YanJN {
    return single(YanJN);
  }

  override init(): void {
    const bus = E.I;
    this.relay(ProtoId.S2CYanJiaActive_ID, EId.On_YJAct);
    this.hearDone(ProtoId.S2CYanJiaCompose_ID, ({ FuncId }) => bus.onE(EId.On_EquipCompose, FuncId));
    this.hearDone(ProtoId.S2CYanJiaUpLev_ID, ({ FuncId }) => bus.onE(EId.On_EquipUpLev, FuncId));
    this.hearDone(ProtoId.S2CYanJiaOneKeyUpLev_ID, ({ FuncId }) => bus.onE(EId.On_EquipUpLev, FuncId));
    this.relay(ProtoId.S2CYanJiaCoreWear_ID, EId.On_YJCoreWear);
    this.hear(ProtoId.S2CGetYanJiaSoldierSoulData_ID, (souls) => this.onSoldierSouls(souls));
    const askOnceOpen = () => !YanJM.I.BHGetData && OpenLmtM.isOpen(MechaFn.soldierSouls) && this.getSoldierSouls();
    this.addEach([EId.On_Login_Success, EId.On_Role_LevelUp], askOnceOpen);
  }

  CSYJAct(FuncId: number, ObjId: number): void {
    this.ask(ProtoId.C2SYanJiaActive_ID, { FuncId, ObjId });
  }

  CSEquipCompose(FuncId: number, ObjId: number, ItemId: number): void {
    this.ask(ProtoId.C2SYanJiaCompose_ID, { FuncId, ObjId, ItemId }, { repeats: true });
  }

  CSEquipUpLev(FuncId: number, ObjId: number, Id: string): void {
    this.ask(ProtoId.C2SYanJiaUpLev_ID, { FuncId, ObjId, Id }, { repeats: true });
  }

  CSEquipOneKeyUpLev(FuncId: number, ObjId: number, SuitType: number): void {
    this.ask(ProtoId.C2SYanJiaOneKeyUpLev_ID, { FuncId, ObjId, SuitType }, { repeats: true });
  }

  CSYJCoreAct(FuncId: number, ObjId: number, CoreId: number, done?: () => void): void {
    this.ask(ProtoId.C2SYanJiaCoreActive_ID, { FuncId, ObjId, CoreId }, { done });
  }

  CSYJCoreLev(FuncId: number, ObjId: number, CoreId: number): void {
    this.ask(ProtoId.C2SYanJiaCoreLev_ID, { FuncId, ObjId, CoreId }, { repeats: true });
  }

  CSYJCoreStar(FuncId: number, ObjId: number, CoreId: number, done?: () => void): void {
    this.ask(ProtoId.C2SYanJiaCoreStar_ID, { FuncId, ObjId, CoreId }, { done, repeats: true });
  }

  CSYJCoreWear(FuncId: number, ObjId: number, CoreId: number): void {
    this.ask(ProtoId.C2SYanJiaCoreWear_ID, { FuncId, ObjId, CoreId });
  }

  getSoldierSouls(): void {
    this.send(ProtoId.C2SGetYanJiaSoldierSoulData_ID);
  }

  feedSoul(Id: number, Count: number): void {
    this.ask(ProtoId.C2SYanJiaSoldierSoulEat_ID, { Id, Count }, { repeats: true });
  }

  raiseSoulSkill(done?: () => void): void {
    this.ask(ProtoId.C2SYanJiaSoldierSoulSkillUp_ID, {}, { done, repeats: true });
  }

  private onSoldierSouls(souls: S2CGetYanJiaSoldierSoulData): void {
    YanJM.I.BHGetData = souls;
    E.I.onE(EId.On_YJBHData);
  }
}
