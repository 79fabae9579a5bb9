import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import { ProtoId, type S2CEquipBuild } from '#types/proto';
import { BagM } from './BagM';

/** The messages that make pieces of equipment. */
export class SmlN extends NetBse {
  static get I(): SmlN {
    return single(SmlN);
  }

  override init(): void {
    E.I.addNE(ProtoId.S2CEquipBuild_ID, this.onBuilt, this);
  }

  CBuild(EquipSys: number, EquipLevel: number, EquipPart: number, PrefBuild: number, ExcBuild: number): void {
    const request = { EquipSys, EquipPart, EquipLevel, ExcBuild, PrefBuild };
    this.ask(ProtoId.C2SEquipBuild_ID, request, ProtoId.S2CEquipBuild_ID);
  }

  private onBuilt({ Tag, Id }: S2CEquipBuild): void {
    if (Tag !== 0) return;
    const piece = BagM.I.getItemDataById(Id);
    if (piece) Views.Reward1.Show([{ Itemid: piece.cfg_Item.Id, Itemnum: 0, onlyId: Id }]);
    E.I.onE(EId.On_DaZ_Suc);
  }
}
