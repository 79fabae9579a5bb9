import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { FuncType } from '#s/m/grade/FuncType';
import { ProtoId, type TeamUnit } from '#types/proto';
import { TePtM } from './TePtM';

/** Fetches and changes the line-up for team fights. */
export class TePtN extends NetBse {
  static get I(): TePtN {
    return single(TePtN);
  }

  protected override readonly isQuiet = true;

  override init(): void {
    this.hearDone(ProtoId.S2CTeamUnit_ID, ({ Unit }) => TePtM.I.setUnits(Unit));
    this.addE(EId.On_Login_Success, this.gTeamUnit);
  }

  get isChanging(): boolean {
    return this.isAsking(ProtoId.C2SSetTeamUnit_ID);
  }

  gTeamUnit(): void {
    this.send(ProtoId.C2STeamUnit_ID);
  }

  setUnit(Unit: TeamUnit): void {
    this.ask(ProtoId.C2SSetTeamUnit_ID, { Unit });
  }

  /** Several pets may be withdrawn in a row, so this waits for no reply. */
  fightDown(petId: string): void {
    this.send(ProtoId.C2SSetTeamUnit_ID, { Unit: { Id: petId, Type: FuncType.Pet, Pos: 0 } });
  }
}
