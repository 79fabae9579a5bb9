import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { type MessageId, ProtoId, type S2CGetYanJiaSoldierSoulData } from '#types/proto';
import { MechaFn } from './ids';
import { YanJM } from './YanJM';

/** The mecha's requests. Its equipment record comes through `CEquipN`. */
export class YanJN extends NetBse {
  static get I(): YanJN {
    return single(YanJN);
  }

  override init(): void {
    const bus = E.I;
    const onDone = <Reply extends { Tag: number }>(id: MessageId<Reply>, tell: (reply: Reply) => void) =>
      this.hear(id, (reply) => reply.Tag === 0 && tell(reply));
    onDone(ProtoId.S2CYanJiaActive_ID, () => bus.onE(EId.On_YJAct));
    onDone(ProtoId.S2CYanJiaCompose_ID, ({ FuncId }) => bus.onE(EId.On_EquipCompose, FuncId));
    onDone(ProtoId.S2CYanJiaUpLev_ID, ({ FuncId }) => bus.onE(EId.On_EquipUpLev, FuncId));
    onDone(ProtoId.S2CYanJiaOneKeyUpLev_ID, ({ FuncId }) => bus.onE(EId.On_EquipUpLev, FuncId));
    onDone(ProtoId.S2CYanJiaCoreWear_ID, () => bus.onE(EId.On_YJCoreWear));
    this.hear(ProtoId.S2CGetYanJiaSoldierSoulData_ID, (souls) => this.onSoldierSouls(souls));
    const askOnceOpen = () => !YanJM.I.BHGetData && OpenLmtM.isOpen(MechaFn.soldierSouls) && this.getSoldierSouls();
    this.addEach([EId.On_Login_Success, EId.On_Role_LevelUp], askOnceOpen);
  }

  CSYJAct(FuncId: number, ObjId: number): void {
    this.ask(ProtoId.C2SYanJiaActive_ID, { FuncId, ObjId }, ProtoId.S2CYanJiaActive_ID);
  }

  CSEquipCompose(FuncId: number, ObjId: number, ItemId: number): void {
    this.ask(ProtoId.C2SYanJiaCompose_ID, { FuncId, ObjId, ItemId }, ProtoId.S2CYanJiaCompose_ID, { repeats: true });
  }

  CSEquipUpLev(FuncId: number, ObjId: number, Id: string): void {
    this.ask(ProtoId.C2SYanJiaUpLev_ID, { FuncId, ObjId, Id }, ProtoId.S2CYanJiaUpLev_ID, { repeats: true });
  }

  CSEquipOneKeyUpLev(FuncId: number, ObjId: number, SuitType: number): void {
    this.ask(ProtoId.C2SYanJiaOneKeyUpLev_ID, { FuncId, ObjId, SuitType }, ProtoId.S2CYanJiaOneKeyUpLev_ID, {
      repeats: true,
    });
  }

  CSYJCoreAct(FuncId: number, ObjId: number, CoreId: number, done?: () => void): void {
    this.ask(ProtoId.C2SYanJiaCoreActive_ID, { FuncId, ObjId, CoreId }, ProtoId.S2CYanJiaCoreActive_ID, { done });
  }

  CSYJCoreLev(FuncId: number, ObjId: number, CoreId: number): void {
    this.ask(ProtoId.C2SYanJiaCoreLev_ID, { FuncId, ObjId, CoreId }, ProtoId.S2CYanJiaCoreLev_ID, { repeats: true });
  }

  CSYJCoreStar(FuncId: number, ObjId: number, CoreId: number, done?: () => void): void {
    this.ask(ProtoId.C2SYanJiaCoreStar_ID, { FuncId, ObjId, CoreId }, ProtoId.S2CYanJiaCoreStar_ID, {
      done,
      repeats: true,
    });
  }

  CSYJCoreWear(FuncId: number, ObjId: number, CoreId: number): void {
    this.ask(ProtoId.C2SYanJiaCoreWear_ID, { FuncId, ObjId, CoreId }, ProtoId.S2CYanJiaCoreWear_ID);
  }

  getSoldierSouls(): void {
    NetMgr.I.sendMessage(ProtoId.C2SGetYanJiaSoldierSoulData_ID, {});
  }

  feedSoul(Id: number, Count: number): void {
    this.ask(ProtoId.C2SYanJiaSoldierSoulEat_ID, { Id, Count }, ProtoId.S2CYanJiaSoldierSoulEat_ID, { repeats: true });
  }

  raiseSoulSkill(done?: () => void): void {
    this.ask(ProtoId.C2SYanJiaSoldierSoulSkillUp_ID, {}, ProtoId.S2CYanJiaSoldierSoulSkillUp_ID, {
      done,
      repeats: true,
    });
  }

  private onSoldierSouls(souls: S2CGetYanJiaSoldierSoulData): void {
    YanJM.I.BHGetData = souls;
    E.I.onE(EId.On_YJBHData);
  }
}
