import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId, type S2CZVLevelUp } from '#types/proto';
import { GhostM } from './GhostM';

/** The companions' record and requests. Equipment goes through `CEquipN`, skills through `ZVSkillN`. */
export class GhostN extends NetBse {
  static get I(): GhostN {
    return single(GhostN);
  }

  override init(): void {
    this.relay(ProtoId.S2CZVInfo_ID, EId.On_ZV_Change, (record) => GhostM.I.setData(record));
    this.hear(ProtoId.S2CZVLevelUp_ID, this.levelUp);
  }

  activate(ZVId: number): void {
    this.ask(ProtoId.C2SZVUnlock_ID, { ZVId });
  }

  sendToBattle(ZVId: number): void {
    this.ask(ProtoId.C2SZVBattlePos_ID, { ZVId });
  }

  feed(ZVId: number, toNextLevel: boolean): void {
    this.ask(ProtoId.C2SZVLevelUp_ID, { ZVId, Auto: 0, OneFull: Number(toNextLevel) }, { repeats: true });
  }

  devour(ZVId: number, Num: number): void {
    const done = () => E.I.onE(EId.On_Pills_Change);
    this.ask(ProtoId.C2SZVDevour_ID, { ZVId, Num }, { done, repeats: true });
  }

  raiseWeapon(ZVId: number, LWId: number): void {
    this.ask(ProtoId.C2SZVLWLevelUp_ID, { ZVId, LWId }, { repeats: true });
  }

  private levelUp({ Tag, Zorvan }: S2CZVLevelUp): void {
    if (Tag || !Zorvan) return;
    GhostM.I.currZVNData(Zorvan.ObjId - 1).Zorvan = Zorvan;
    E.I.onE(EId.On_ZV_Change);
  }
}
