import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { NetBse } from '#m/ui/NetBse';
import { single } from '#m/uts/single';
import { CEquipN } from '#s/com/equip/CEquipN';
import { namingLack } from '#s/m/bag/costs';
import { FuncType } from '#s/m/grade/FuncType';
import { ProtoId } from '#types/proto';
import { ShengWM } from './ShengWM';

const FuncId = FuncType.ShengH;

/** The requests about holy marks and relics. */
export class ShengWN extends NetBse {
  static get I(): ShengWN {
    return single(ShengWN);
  }

  override init(): void {
    const bus = E.I;
    this.relay(ProtoId.S2CGetAllShengHen_ID, EId.On_EquipInfo, ({ ShengHen }) => {
      for (const mark of ShengHen) ShengWM.I.setData(mark);
    });
    this.relay(ProtoId.S2CShengHenLevelUp_ID, EId.On_ShengHenLevelUp);
    this.relay(ProtoId.S2CShengWuSmelt_ID, EId.On_ShengWuSmelt);
    this.hear(
      ProtoId.S2CShengHenSkillUp_ID,
      ({ Tag, SkillPos }) => Tag === 0 && bus.onE(EId.On_ShengHSkillUp, SkillPos),
    );
  }

  c_C2SGetAllShengHen(): void {
    this.ask(ProtoId.C2SGetAllShengHen_ID);
  }

  c_C2SShengHenData(Id: number): void {
    this.ask(ProtoId.C2SShengHenData_ID, { Id });
  }

  c_WearShengW(instanceId: string, markId: number, part: number): void {
    CEquipN.I.cWear(part, FuncId, markId, instanceId);
  }

  c_OneKeyWearShengW(markId: number): void {
    CEquipN.I.cOKWear(FuncId, markId);
  }

  /** Activates a mark of level 0, and awakens any other. */
  c_ShengHUp(Id: number): void {
    const { item } = ShengWM.I.getLevelNeeds(Id, ShengWM.I.levelOf(Id) + 1) ?? {};
    const outcomes = { ...namingLack(item ?? ''), repeats: true };
    this.ask(ProtoId.C2SShengHenLevelUp_ID, { Id }, outcomes);
  }

  c_ShengWOneKeyUp(ObjId: number): void {
    this.ask(ProtoId.C2SOneKeyEquipStrengthS_ID, { FuncId, ObjId }, { repeats: true });
  }

  c_ShengWFenj(Id: string[]): void {
    this.ask(ProtoId.C2SShengWuSmelt_ID, { Id });
  }

  c_ShengWStarUp(ObjId: number, Star: number, EquipPart: number, [Id1, Id2, Id3]: readonly string[]): void {
    this.ask(ProtoId.C2SEquipStars_ID, { FuncId, ObjId, Star, EquipPart, Id1, Id2, Id3 }, { repeats: true });
  }

  c_C2SShengHenSkillUp(ShengHenId: number, SkillPos: number): void {
    this.ask(ProtoId.C2SShengHenSkillUp_ID, { ShengHenId, SkillPos }, { repeats: true });
  }
}
