import { Config, type Keyed, type Row, rowsOf } from '#m/cfg/Config';
import { indexRows } from '#m/cfg/table';
import { String2Item } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { GetColorStr } from '#s/com/attr/attrTexts';
import { BagM, type HeldItem, type ItemData_C } from '#s/m/bag/BagM';
import { type ItemRow, WORN } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { GradeM } from '#s/m/grade/GradeM';
import { ZORVAN_SKINS, ZORVAN_WEAPONS } from '#s/m/grade/lines';
import { SkillM } from '#s/m/skill/SkillM';
import type { ExtRow } from '#s/m/skin/extensions';
import type { SInfo } from '#s/m/skin/SInfo';
import { SkinM } from '#s/m/skin/SkinM';
import type { EquipData, IntAttr, S2CZVInfo, ZorvanData, ZorvanInfo, ZVLingDan, ZVLingWu, ZVSkill } from '#types/proto';
import { Msg } from '#types/proto';
import { EQUIPMENT_PARTS } from '../ids';
import { SKILL_ROWS, SKIN_FORM, SkillOwner } from './ids';
import { levelRow, skillRows, starRow, starRows, suitRow, weaponLevelRow } from './rows';

/** A companion's record with nothing left out: it has a slot for every part. */
export interface Companion {
  Zorvan: ZorvanData;
  Equips: { EquipData: EquipData[] };
  Skills: ZVSkill[];
  LWSkill: ZVSkill[];
  LingWu: ZVLingWu;
  LingDan: ZVLingDan;
}

const AURAS = { first: 8500, count: 2 };
const INK = { name: '#8d4a2c', value: '#17741a', unreached: '#808080' };

function completed(
  { Zorvan, Equips, Skills, LWSkill, LingWu, LingDan }: Partial<ZorvanInfo>,
  index: number,
): Companion {
  const slotOf = (Pos: number) => Equips?.EquipData.find((slot) => slot.Pos === Pos) ?? new Msg.EquipData({ Pos });
  return {
    Zorvan: Zorvan ?? new Msg.ZorvanData({ ObjId: index + 1, FuncId: FuncType.Zorvan }),
    Equips: { EquipData: EQUIPMENT_PARTS.map(slotOf) },
    Skills: Skills ?? [],
    LWSkill: LWSkill ?? [],
    LingWu: LingWu ?? new Msg.ZVLingWu(),
    LingDan: LingDan ?? new Msg.ZVLingDan(),
  };
}

/** A set without a configured value counts by its attributes. */
const configured = (setId = 0) => Config.I.Cfg_Attribute_Data[setId]?.getAtttr('FightValue') ?? 0;
const weightOf = (kind: number) => Config.I.Cfg_Attr_Relation_Data[kind]?.FightValue ?? 0;
const amountsOf = ({ attrs }: Attribute) => attrs.map(({ attrType, value }) => ({ k: attrType, v: value }));
const total = (values: number[]) => values.reduce((sum, value) => sum + value, 0);

/** A piece that was never raised has the star of its row. */
export const starOf = ({ itemData, cfg_Item }: ItemData_C) => itemData?.Star || cfg_Item?.Star || 1;

/** The spirit companions. An `index` counts from 0; a companion's id is its index plus 1. */
export class GhostM {
  static get I(): GhostM {
    return single(GhostM);
  }

  readonly atkAttType = [26, 28, 30, 32, 34];
  readonly defAttType = [27, 29, 31, 33, 35];
  readonly atkRatAttType = [36, 38, 40, 42, 44];
  readonly defRatAttType = [37, 39, 41, 43, 45];

  zvNetData: { ZorvanList: Companion[]; BattleId: number } = { ZorvanList: [], BattleId: 0 };
  /** The companion that the views show. */
  currIdx = 0;

  private pieceRows: Keyed<Keyed<ItemRow>> | undefined;

  /** Another player's model looks among that player's items. */
  itemOf = (instanceId: string) => BagM.I.getItemDataById(instanceId);
  lineOf = (type: number) => GradeM.T(type);

  get gradeModel(): GradeM {
    return this.lineOf(ZORVAN_SKINS[this.currIdx]);
  }

  get gradeModelLW(): GradeM {
    return this.lineOf(ZORVAN_WEAPONS[this.currIdx]);
  }

  setData({ ZorvanList, BattleId }: Pick<S2CZVInfo, 'ZorvanList' | 'BattleId'>): void {
    this.zvNetData = { ZorvanList: ZorvanList.map(completed), BattleId };
  }

  /** Blank until the server has sent it. */
  currZVNData(index = this.currIdx): Companion {
    return this.zvNetData.ZorvanList[index] ?? completed({}, index);
  }

  /** What must come before its activation, in words; empty when nothing does. */
  gUnlockLimit(index: number): string {
    const { PrevZVId = 0, Unlock = '' } = Config.I.Cfg_Zorvan_Data[index + 1] ?? {};
    const level = String2Item(Unlock).num;
    if (!PrevZVId || this.currZVNData(PrevZVId - 1).Zorvan.Level >= level) return '';
    return `需要${Config.I.Cfg_Zorvan_Data[PrevZVId]?.Name ?? ''}Zorvan达到${level}等级`;
  }

  // Equipment

  /** For each companion, its stars from 1 up. The table may leave out the first. */
  gList(): number[][] {
    return this.zvNetData.ZorvanList.map((_, index) => {
      const length = Math.max(0, ...starRows(index + 1).map(({ Star }) => Star));
      return Array.from({ length }, (_, at) => at + 1);
    });
  }

  gEquip(index: number): ItemRow[] {
    const ofCompanions = () => rowsOf(Config.I.Cfg_Item_Data).filter(({ ObjType }) => ObjType === FuncType.Zorvan);
    this.pieceRows ??= indexRows(ofCompanions(), {}, 'ObjId>EquipPart');
    return rowsOf(this.pieceRows?.[index + 1]);
  }

  /** The pieces that can rise to the star, the worn one first, and their item. */
  gUpSInf(id: number, star: number, part: number): { nItems: string[]; tId: number } {
    const tId = this.gEquip(id - 1).find(({ EquipPart }) => EquipPart === part)?.Id ?? 0;
    const pieces = BagM.I.getItemDataByIId(tId).filter((piece) => starOf(piece) === star - 1);
    return { nItems: pieces.map(({ itemData }) => itemData.Id), tId };
  }

  wornPiece({ SItemId }: EquipData): HeldItem | null {
    return this.itemOf(SItemId);
  }

  gZVEquipsByIdx(index: number): number {
    return this.currZVNData(index).Equips.EquipData.filter(({ ItemId }) => ItemId > 0).length;
  }

  /** Every tier of the suit that the piece belongs to. */
  suitOf({ ObjId }: ItemRow): { Count: number; Attr: Attribute }[] {
    const tiers = EQUIPMENT_PARTS.flatMap((worn) => (worn % 2 === 0 && suitRow(ObjId, worn)) || []);
    return tiers.map(({ Count, Attr }) => ({ Count, Attr: AttrModel.GetAttribute(Attr) }));
  }

  /** Null for a piece that is not worn. */
  wornFightValues(piece: ItemData_C): [total: number, base: number] | null {
    return piece.itemData?.Pos === WORN ? this.oneEqpFV({ ItemId: piece.itemData.IId, SItemId: '' }, piece) : null;
  }

  // Fight value

  getAllFightValue(index = this.currIdx): [worn: number, fightValue: number] {
    const id = index + 1;
    const { Zorvan, Equips, LingDan, LingWu } = this.currZVNData(index);
    const row = Config.I.Cfg_Zorvan_Data[id];
    const worn = Equips.EquipData.filter(({ ItemId }) => ItemId > 0);
    const ofSet = (setId = 0) => this.wxFV(amountsOf(AttrModel.GetAttribute(setId)));
    const ofSkin = (type: number) => {
      const skin = this.lineOf(type).gSkinList().at(0);
      return skin?.act ? skin.fv : 0;
    };
    const ofSkills = skillRows(id).map((skill) => {
      const level = this.skillRecord(skill)?.Level ?? 0;
      return level > 0 ? ofSet(skill.AttrBase) + (level - 1) * ofSet(skill.AttrLevel) : 0;
    });
    const shares = [
      configured(row?.AttrId),
      configured(levelRow(id, Zorvan.Level)?.AttrId),
      ...worn.map((slot) => this.oneEqpFV(slot)[0]),
      ofSet(suitRow(id, worn.length)?.Attr),
      LingDan.DrugLevel * configured(Config.I.GetCfgItem(row?.Devour ?? 0)?.AttrId),
      ...ofSkills,
      Zorvan.Unlock && ofSkin(ZORVAN_SKINS[index]),
      LingWu.Unlock && ofSet(weaponLevelRow(LingWu.ObjId, LingWu.Level)?.AttrId) + ofSkin(ZORVAN_WEAPONS[index]),
    ];
    return [worn.length, total(shares)];
  }

  oneEqpFV(
    slot: Pick<EquipData, 'ItemId' | 'SItemId'>,
    piece: ItemData_C | null = this.itemOf(slot.SItemId),
  ): [withExtras: number, base: number] {
    const row = piece?.cfg_Item ?? Config.I.GetCfgItem(slot.ItemId);
    const star = piece ? starOf(piece) : 1;
    const set = AttrModel.GetAttribute(row?.AttrId ?? 0);
    const raised = row && star > 1 && starRow(row.ObjId, star);
    if (raised) set.mul(raised.AttrInc / 10_000);
    const base = total(amountsOf(set).map(({ k, v }) => v * weightOf(k)));
    return [base + this.wxFV(piece?.itemData?.Attr ?? []), base];
  }

  /** The kinds 46 to 49 each stand for one value in all five elements. */
  wxFV(amounts: readonly IntAttr[]): number {
    const groups: Keyed<number[]> = {
      46: this.atkAttType,
      47: this.defAttType,
      48: this.atkRatAttType,
      49: this.defRatAttType,
    };
    return total(amounts.map(({ k, v }) => v * total((groups[k] ?? [k]).map(weightOf))));
  }

  /** One line for each attribute; with `isReached` 0 they are grey. */
  subWHFightValueStr(set: Attribute | null, isReached: number | boolean = 1): string {
    return GetColorStr(set, 1, '\n', isReached ? INK.name : INK.unreached, isReached ? INK.value : INK.unreached);
  }

  // Skills

  skillRecord({ Id, ObjId }: Row<'Cfg_Zorvan_Skill_Data'>): ZVSkill | undefined {
    const { Skills, LWSkill } = this.currZVNData(ObjId - 1);
    return Id % SKILL_ROWS ? Skills[(Id % SKILL_ROWS) - 1] : LWSkill[0];
  }

  /** The companion's best skill in place of a skill of the role. `cfg` is a copy, named after the form it has now. */
  getRSkillToZVSkill(roleSkillId: number): { cfg: Row<'Cfg_Zorvan_Skill_Data'>; nData: ZVSkill } | undefined {
    const id = rowsOf(Config.I.Cfg_Zorvan_Skill_Data).find(({ RoleSkillId }) => RoleSkillId === roleSkillId)?.ObjId;
    const nData = id ? this.currZVNData(id - 1).Skills.findLast(({ Unlock }) => Unlock) : undefined;
    const row = nData && skillRows(nData.ObjId).find(({ Id }) => Id === nData.Part);
    if (!nData || !row) return undefined;
    const skin = this.transformSkin(row.ObjId - 1);
    const Name = skin && this.gSkinIsHuan(skin.id) ? row.Name.replace('幻·', '幻神·') : row.Name;
    return { cfg: { ...row, Name }, nData };
  }

  gGhostExtSkill({ SkillLv, SkillId, ShowSkilDesc }: ExtRow, index: number): string {
    if (!ShowSkilDesc) {
      const { id, num } = String2Item(SkillLv);
      return id ? SkillM.I.gDesc(id, num) : '';
    }
    const { Skills } = this.currZVNData(index);
    const skill = Skills.findLast(({ Level }) => Level > 0) ?? Skills.at(0);
    if (!skill) return '';
    const { offset, from } = SKIN_FORM[SkillOwner.companion];
    const row = Config.I.Cfg_Zorvan_Skill_Data[skill.Part];
    const id = skill.ZVSkillId || (row?.SkillId ?? 0);
    const level = Math.min(skill.Level + 1, row?.MaxLevel ?? 1);
    const additions = SkillId.split(':').slice(1).map(Number);
    return SkillM.I.gDescZV(id + (id < from ? offset : 0), level, false, additions);
  }

  // Skins

  transformSkin(index = this.currIdx): SInfo | undefined {
    return SkinM.I.gGoldSkinLiByType(ZORVAN_SKINS[index]).at(0);
  }

  /** 0 for a skin that is no companion's. */
  ghsobjid(skinId: number): number {
    return ZORVAN_SKINS.indexOf(Config.I.Cfg_Skin_Data[skinId]?.Type ?? 0) + 1;
  }

  gAnidByGrade(grade: number): number {
    return AURAS.first + Math.min(Math.max(grade, 1), AURAS.count);
  }

  /** It is worn, and its transformation is active. */
  gSkinIsHuan(skinId: number): boolean {
    const skin = this.gradeModel.gSInfo(skinId);
    return Boolean(skin?.isCur && skin.goldCInfo?.Status);
  }

  /** The looping sheet under a skin whose transformation is active. */
  auraOf({ goldCInfo }: SInfo): string | undefined {
    return goldCInfo?.Status ? `e/huanshen/${this.gAnidByGrade(goldCInfo.Grade)}` : undefined;
  }

  /** The transformation steps that add to the companion's own skills. */
  gZvExtSkill(skinId: number, type: number): ExtRow[] {
    return rowsOf(SkinM.I.gComStaCfg(skinId, type))
      .flat()
      .filter(({ ShowSkilDesc }) => ShowSkilDesc);
  }
}
