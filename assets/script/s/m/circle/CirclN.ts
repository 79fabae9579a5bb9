import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { CirclM } from './CirclM';

/** Raising and bonding magic circles. They are worn like skins, through `RoleN`. */
export class CirclN extends NetBse {
  static get I(): CirclN {
    return single(CirclN);
  }

  protected override readonly isQuiet = true;

  override init(): void {
    this.hear(ProtoId.S2CFaZhengData_ID, ({ List }) => CirclM.I.setFzData(List));
    this.hearDone(ProtoId.S2CFaZhengLevelUp_ID, ({ Id, Level }) => CirclM.I.updateFzLv(Id, Level));
    this.hearDone(ProtoId.S2CFaZhengStageUp_ID, ({ Id, Stage }) => CirclM.I.updateFzStageUp(Id, Stage));
  }

  c_C2SFaZhengLevelUp(Id: number): void {
    this.ask(ProtoId.C2SFaZhengLevelUp_ID, { Id }, { repeats: true });
  }

  c_C2SFaZhengStageUp(Id: number): void {
    this.ask(ProtoId.C2SFaZhengStageUp_ID, { Id }, { repeats: true });
  }
}
