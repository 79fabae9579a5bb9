import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CZVInfo, type S2CZVLevelUp } from '#types/proto';
import { GhostM } from './GhostM';

/** The companions' record and requests. Equipment goes through `CEquipN`, skills through `ZVSkillN`. */
export class GhostN extends NetBse {
  static get I(): GhostN {
    return single(GhostN);
  }

  override init(): void {
    this.hear(ProtoId.S2CZVInfo_ID, this.onInfo);
    this.hear(ProtoId.S2CZVLevelUp_ID, this.levelUp);
  }

  activate(ZVId: number): void {
    this.ask(ProtoId.C2SZVUnlock_ID, { ZVId }, ProtoId.S2CZVUnlock_ID);
  }

  sendToBattle(ZVId: number): void {
    this.ask(ProtoId.C2SZVBattlePos_ID, { ZVId }, ProtoId.S2CZVBattlePos_ID);
  }

  feed(ZVId: number, toNextLevel: boolean): void {
    this.ask(ProtoId.C2SZVLevelUp_ID, { ZVId, Auto: 0, OneFull: Number(toNextLevel) }, ProtoId.S2CZVLevelUp_ID, {
      repeats: true,
    });
  }

  devour(ZVId: number, Num: number): void {
    const done = () => E.I.onE(EId.On_Pills_Change);
    this.ask(ProtoId.C2SZVDevour_ID, { ZVId, Num }, ProtoId.S2CZVDevour_ID, { done, repeats: true });
  }

  raiseWeapon(ZVId: number, LWId: number): void {
    this.ask(ProtoId.C2SZVLWLevelUp_ID, { ZVId, LWId }, ProtoId.S2CZVLWLevelUp_ID, { repeats: true });
  }

  private onInfo(record: S2CZVInfo): void {
    GhostM.I.setData(record);
    E.I.onE(EId.On_ZV_Change);
  }

  private levelUp({ Tag, Zorvan }: S2CZVLevelUp): void {
    if (Tag || !Zorvan) return;
    GhostM.I.currZVNData(Zorvan.ObjId - 1).Zorvan = Zorvan;
    E.I.onE(EId.On_ZV_Change);
  }
}
