import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { tellRefusal } from '#m/ui/OpenRequests';
import { single } from '#m/uts/single';
import { ProtoId, type S2CEquipInfo } from '#types/proto';
import { CEquipM } from './CEquipM';
import { MosaicKind } from './kinds';

/** The requests about a partner's equipment. */
export class CEquipN extends NetBse {
  static get I(): CEquipN {
    return single(CEquipN);
  }

  override init(): void {
    this.hear(ProtoId.S2CEquipInfo_ID, this.onInfo);
    this.relay(ProtoId.S2CEquipWear_ID, EId.On_EquipWear);
    this.relay(ProtoId.S2COneKeyEquipWear_ID, EId.On_OneWearEquip);
    this.hearDone(ProtoId.S2CEquipStars_ID, EId.On_EquipStarUp);
    this.hearDone(ProtoId.S2CEquipForge_ID, EId.On_EquipForge);
    this.hearDone(ProtoId.S2CEquipLevelUp_ID, EId.On_EquipLevelUp);
    this.hearDone(ProtoId.S2CEquipRefine_ID, EId.On_EquipRefine);
  }

  cEquipData(FuncId: number, ObjId = 0): void {
    this.send(ProtoId.C2SEquipInfo_ID, { FuncId, ObjId });
  }

  /** Without an instance the server takes the best piece. */
  cWear(Pos: number, FuncId: number, ObjId = 0, Id = ''): void {
    this.ask(ProtoId.C2SEquipWear_ID, { FuncId, ObjId, Pos, Id });
  }

  cOKWear(FuncId: number, ObjId = 0): void {
    this.ask(ProtoId.C2SOneKeyEquipWear_ID, { FuncId, ObjId });
  }

  cOKStone(FuncId: number): void {
    this.mosaic(FuncId, MosaicKind.Inlay);
  }

  cOKStoneChange(FuncId: number): void {
    this.mosaic(FuncId, MosaicKind.Replace);
  }

  cOKStoneLvUp(FuncId: number): void {
    this.mosaic(FuncId, MosaicKind.Raise);
  }

  cStarUp(
    Id1: string,
    Id2: string,
    Id3: string,
    EquipPart: number,
    Quality: number,
    Star: number,
    FuncId: number,
    ObjId = 0,
  ): void {
    const request = { FuncId, ObjId, Star, Id1, Id2, Id3, EquipPart, Quality };
    this.ask(ProtoId.C2SEquipStars_ID, request);
  }

  /** Makes the first piece of an empty part. */
  cCompose(ItemId: number, FuncId: number, ObjId = 0): void {
    this.ask(ProtoId.C2SEquipForge_ID, { FuncId, ObjId, ItemId });
  }

  cQuality(SItemId: string, FuncId: number, ObjId = 0): void {
    this.ask(ProtoId.C2SEquipForge_ID, { FuncId, ObjId, SItemId });
  }

  cLvUp(Pos: number, FuncId: number, ObjId = 0): void {
    this.ask(ProtoId.C2SEquipLevelUp_ID, { FuncId, ObjId, Pos }, { repeats: true });
  }

  cOKLvUp(FuncId: number, ObjId = 0): void {
    this.cLvUp(0, FuncId, ObjId);
  }

  /** Mode 1 refines once, mode 2 in one go. */
  cRefine(Pos: number, Mode: 1 | 2, FuncId: number, ObjId = 0): void {
    this.ask(ProtoId.C2SEquipRefine_ID, { FuncId, ObjId, Pos, Mode }, { repeats: true });
  }

  private mosaic(FuncId: number, Kind: MosaicKind): void {
    this.ask(ProtoId.C2SEquipMosaic_ID, { FuncId, Kind });
  }

  private onInfo({ Tag, Info }: S2CEquipInfo): void {
    if (Tag !== 0) {
      tellRefusal(Tag);
      return;
    }
    CEquipM.I.sEquipData(Info);
    E.I.onE(EId.On_EquipInfo);
  }
}
