import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetMgr } from '#m/net/NetMgr';
import { NetBse } from '#m/ui/NetBse';
import { tellRefusal } from '#m/ui/OpenRequests';
import { single } from '#m/uts/single';
import { type MessageId, ProtoId, type S2CEquipInfo } from '#types/proto';
import { CEquipM } from './CEquipM';
import { MosaicKind } from './kinds';

/** The requests about a partner's equipment. */
export class CEquipN extends NetBse {
  static get I(): CEquipN {
    return single(CEquipN);
  }

  override init(): void {
    const bus = E.I;
    const onDone = <Reply extends { Tag: number }>(id: MessageId<Reply>, tell: (reply: Reply) => void) =>
      this.hear(id, (reply) => reply.Tag === 0 && tell(reply));
    this.hear(ProtoId.S2CEquipInfo_ID, this.onInfo);
    onDone(ProtoId.S2CEquipWear_ID, () => bus.onE(EId.On_EquipWear));
    onDone(ProtoId.S2COneKeyEquipWear_ID, () => bus.onE(EId.On_OneWearEquip));
    onDone(ProtoId.S2CEquipStars_ID, (reply) => bus.onE(EId.On_EquipStarUp, reply));
    onDone(ProtoId.S2CEquipForge_ID, (reply) => bus.onE(EId.On_EquipForge, reply));
    onDone(ProtoId.S2CEquipLevelUp_ID, (reply) => bus.onE(EId.On_EquipLevelUp, reply));
    onDone(ProtoId.S2CEquipRefine_ID, (reply) => bus.onE(EId.On_EquipRefine, reply));
  }

  cEquipData(FuncId: number, ObjId = 0): void {
    NetMgr.I.sendMessage(ProtoId.C2SEquipInfo_ID, { FuncId, ObjId });
  }

  /** Without an instance the server takes the best piece. */
  cWear(Pos: number, FuncId: number, ObjId = 0, Id = ''): void {
    this.ask(ProtoId.C2SEquipWear_ID, { FuncId, ObjId, Pos, Id }, ProtoId.S2CEquipWear_ID);
  }

  cOKWear(FuncId: number, ObjId = 0): void {
    this.ask(ProtoId.C2SOneKeyEquipWear_ID, { FuncId, ObjId }, ProtoId.S2COneKeyEquipWear_ID);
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
    this.ask(ProtoId.C2SEquipStars_ID, request, ProtoId.S2CEquipStars_ID);
  }

  /** Makes the first piece of an empty part. */
  cCompose(ItemId: number, FuncId: number, ObjId = 0): void {
    this.ask(ProtoId.C2SEquipForge_ID, { FuncId, ObjId, ItemId }, ProtoId.S2CEquipForge_ID);
  }

  cQuality(SItemId: string, FuncId: number, ObjId = 0): void {
    this.ask(ProtoId.C2SEquipForge_ID, { FuncId, ObjId, SItemId }, ProtoId.S2CEquipForge_ID);
  }

  cLvUp(Pos: number, FuncId: number, ObjId = 0): void {
    this.ask(ProtoId.C2SEquipLevelUp_ID, { FuncId, ObjId, Pos }, ProtoId.S2CEquipLevelUp_ID, { repeats: true });
  }

  cOKLvUp(FuncId: number, ObjId = 0): void {
    this.cLvUp(0, FuncId, ObjId);
  }

  /** Mode 1 refines once, mode 2 in one go. */
  cRefine(Pos: number, Mode: 1 | 2, FuncId: number, ObjId = 0): void {
    this.ask(ProtoId.C2SEquipRefine_ID, { FuncId, ObjId, Pos, Mode }, ProtoId.S2CEquipRefine_ID, { repeats: true });
  }

  private mosaic(FuncId: number, Kind: MosaicKind): void {
    this.ask(ProtoId.C2SEquipMosaic_ID, { FuncId, Kind }, ProtoId.S2CEquipMosaic_ID);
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
