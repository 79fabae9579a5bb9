import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { ProtoId } from '#types/proto';
import { WZTZM } from './WZTZM';

/** The king suits' requests. What they change arrives as fresh records, before the reply. */
export class WZTZN extends NetBse {
  static get I(): WZTZN {
    return single(WZTZN);
  }

  protected override readonly isQuiet = true;

  override init(): void {
    this.relay(ProtoId.S2CGetKingEquipData_ID, EId.On_WZTZ_Data_Change, ({ PlayerKingEquip }) =>
      WZTZM.I.setData(PlayerKingEquip),
    );
    this.hearDone(ProtoId.S2CKingEquipCompose_ID, ({ SItemId }) => E.I.onE(EId.On_WZTZ_Compose, SItemId));
  }

  cGetData(): void {
    this.send(ProtoId.C2SGetKingEquipData_ID);
  }

  cOKWear(Id: number): void {
    this.ask(ProtoId.C2SOneKeyKingEquipWear_ID, { Id });
  }

  cWear(Id: number, Pos: number): void {
    this.ask(ProtoId.C2SKingEquipWear_ID, { Id, Pos });
  }

  cHuanHua(Id: number): void {
    const done = () => MsgToast.Show('当前法相幻化成功');
    this.ask(ProtoId.C2SKingSuitHuanHua_ID, { Id }, { done });
  }

  cLifeLv(Id: number): void {
    this.ask(ProtoId.C2SKingLifeLev_ID, { Id }, { repeats: true });
  }

  cOKJadeWear(Id: number): void {
    this.ask(ProtoId.C2SOneKeyJadeWear_ID, { Id });
  }

  cWingHuanHua(Id: number): void {
    const done = () => MsgToast.Show('当前王者之翼幻化成功');
    this.ask(ProtoId.C2SKingWingHuanHua_ID, { Id }, { done });
  }

  cWingStar(Id: number): void {
    this.ask(ProtoId.C2SKingWingStar_ID, { Id }, { repeats: true });
  }

  cComPose(ItemId: number, ItemIds1?: string, ItemIds2?: string, ItemIds3?: string): void {
    this.ask(ProtoId.C2SKingEquipCompose_ID, { ItemId, ItemIds1, ItemIds2, ItemIds3 });
  }
}
