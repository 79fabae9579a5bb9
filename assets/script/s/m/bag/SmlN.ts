import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { Views } from '#m/ui/Views';
import { single } from '#m/uts/single';
import {
  type C2SMeltEquip,
  ProtoId,
  type S2CAutoMelt,
  type S2CEquipBuild,
  type S2CMeltEquip,
  type Sent,
} from '#types/proto';
import { BagM } from './BagM';
import { SmlM } from './SmlM';

/** The messages that melt and build pieces of equipment. */
export class SmlN extends NetBse {
  static get I(): SmlN {
    return single(SmlN);
  }

  override init(): void {
    this.hearDone(ProtoId.S2CEquipBuild_ID, this.onBuilt);
    this.hearDone(ProtoId.S2CMeltEquip_ID, this.onMelted);
    this.hearDone(ProtoId.S2CAutoMelt_ID, this.onSwitched);
    this.hear(ProtoId.S2CAutoMeltGain_ID, ({ Items }) => SmlM.I.sGain(Items));
  }

  /** `refused` also runs after a time-out. */
  C2SMeltEquip(request: Sent<C2SMeltEquip>, refused?: () => void): boolean {
    return this.ask(ProtoId.C2SMeltEquip_ID, request, { refused });
  }

  /** Switches automatic melting over. */
  C2SAutoMelt(): void {
    this.ask(ProtoId.C2SAutoMelt_ID);
  }

  CBuild(EquipSys: number, EquipLevel: number, EquipPart: number, PrefBuild: number, ExcBuild: number): void {
    const request = { EquipSys, EquipPart, EquipLevel, ExcBuild, PrefBuild };
    this.ask(ProtoId.C2SEquipBuild_ID, request, { repeats: true });
  }

  private onMelted(reply: S2CMeltEquip): void {
    SmlM.I.eqData = reply;
    E.I.onE(EId.On_MeltEquip, reply);
  }

  private onSwitched(reply: S2CAutoMelt): void {
    BagM.I.Auto = reply.Auto;
    E.I.onE(EId.On_Bag_Setting_Change, reply);
  }

  private onBuilt({ Id }: S2CEquipBuild): void {
    const piece = BagM.I.getItemDataById(Id);
    // Automatic melting may have taken it at once.
    if (!piece) return;
    Views.Reward1.Show([{ Itemid: piece.cfg_Item.Id, Itemnum: 0, onlyId: Id }]);
    E.I.onE(EId.On_DaZ_Suc);
  }
}
