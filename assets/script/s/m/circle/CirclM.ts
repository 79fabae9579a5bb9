import { Config, type Keyed, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { type ItemCount, numbersOf, String2Items } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { canPay } from '#s/m/bag/costs';
import { shownAttrOf } from '#s/m/grade/lines';
import type { FaZheng } from '#types/proto';
import { BondStatus, CIRCLE_TYPES, FIELD_NAMES, USUAL_FIELDS } from './kinds';

type Owned = Pick<FaZheng, 'Id' | 'Level' | 'Stage'>;

const rowOf = (id: number) => Config.I.Cfg_FaZheng_Data[id];
const allRows = () => rowsOf(Config.I.Cfg_FaZheng_Data);
const ascending = (numbers: readonly number[]) => [...new Set(numbers)].sort((a, b) => a - b);
const bondRows = (id: number) => (rowOf(id)?.IsShow ? rowsOf(Config.I.Cfg_FaZhengRZ_Data[id]) : []);
const bondRow = (id: number, stage: number) => bondRows(id).find(({ RZLevel }) => RZLevel === stage);

/** The magic circles: what the tables hold, and the player's level and bond stage of each. */
export class CirclM {
  static get I(): CirclM {
    return single(CirclM);
  }

  private fz_data: Keyed<Owned> = {};

  // The tables

  /** The ids of a type's circles, ascending. */
  getIdsByType(type: number): number[] {
    return ascending(allRows().flatMap(({ Id, Type }) => (Type === type ? Id : [])));
  }

  hasType(type: number): boolean {
    return allRows().some(({ Type }) => Type === type);
  }

  getCircleName(type: number): string {
    return `${CIRCLE_TYPES[type]?.owner ?? ''}法阵`;
  }

  getBondTitle(type: number): string {
    return `${CIRCLE_TYPES[type]?.owner ?? ''}认主`;
  }

  getFieldIds(type: number): number[] {
    return ascending([...USUAL_FIELDS, ...this.getIdsByType(type).map((id) => this.gFieldId(id))]);
  }

  getFieldIdName(fieldId: number): string {
    return FIELD_NAMES[fieldId - 1] ?? '';
  }

  /** Undefined for an empty field. */
  getIdsByTypeFieldId(type: number, fieldId: number): number[] | undefined {
    const ids = this.getIdsByType(type).filter((id) => this.gFieldId(id) === fieldId);
    return ids.length ? ids : undefined;
  }

  /** The circle that the item activates, or 0. */
  getIdByItemId(itemId: number): number {
    return (itemId && allRows().find(({ ItemId }) => ItemId === itemId)?.Id) || 0;
  }

  /** The shown circles that can be bonded, ascending; with a type, those of that type. */
  getRzsByType(type = 0): number[] {
    return ascending(allRows().flatMap(({ Id, Type }) => (this.hasBond(Id) && (!type || Type === type) ? Id : [])));
  }

  hasBond(id: number): boolean {
    return bondRows(id).length > 0;
  }

  gType(id: number): number {
    return rowOf(id)?.Type ?? 0;
  }

  gFieldId(id: number): number {
    return rowOf(id)?.FieldId ?? 0;
  }

  gName(id: number): string {
    return rowOf(id)?.Name ?? '';
  }

  /** The item that stands for it. */
  gIcon(id: number): number {
    return rowOf(id)?.ItemId ?? 0;
  }

  gRarity(id: number): number {
    return rowOf(id)?.Rarity ?? 0;
  }

  gAnimId(id: number): number {
    return Number(rowOf(id)?.AnimId) || 0;
  }

  getSkinOffsetYById(id: number): number {
    return rowOf(id)?.OffsetY ?? 0;
  }

  /** The set of one level. */
  gAttrId(id: number): number {
    return rowOf(id)?.AttrId ?? 0;
  }

  getExtrAttr(id: number, level: number): Attribute {
    const { AttrId = 0, ExtraAttrId = 0 } = rowOf(id) ?? {};
    return AttrModel.GetAttribute(ExtraAttrId).mul(level).add(AttrModel.GetExtraAttr(AttrId, level));
  }

  /** The cost of reaching the level; undefined above the last one, and for an id that is no circle's. */
  getLvUpCostById(id: number, level: number): { id: number; count: number } | undefined {
    const count = numbersOf(rowOf(id)?.Costs).at(level - 1);
    return count === undefined || level < 1 ? undefined : { id: this.gIcon(id), count };
  }

  getRzLvUpCostById(id: number, stage: number): ItemCount[] {
    return String2Items(bondRow(id, stage)?.Cost);
  }

  /** The circle level that the bond stage asks for. */
  getRzNeedLv(id: number, stage: number): number {
    return Math.max(1, bondRow(id, stage)?.NeedLevel ?? 0);
  }

  gRzAttrId(id: number, stage: number): number {
    return bondRow(id, stage)?.AttrId ?? 0;
  }

  /** "skill id:skill level" */
  gRzSkillId(id: number, stage: number): string {
    return bondRow(id, stage)?.Skill ?? '';
  }

  // The player's circles

  getFzLvById(id: number): number {
    return this.fz_data[id]?.Level ?? 0;
  }

  getFzStageById(id: number): number {
    return this.fz_data[id]?.Stage ?? 0;
  }

  isActive(id: number): boolean {
    return this.getFzLvById(id) > 0;
  }

  isHuanHua(id: number): boolean {
    const shownIn = shownAttrOf(this.gType(id), 0, {});
    return shownIn !== undefined && RoleM.I.d[shownIn] === id;
  }

  isFullLv(id: number): boolean {
    return !this.getLvUpCostById(id, this.getFzLvById(id) + 1);
  }

  isFullStage(id: number): boolean {
    return bondRows(id).every(({ RZLevel }) => RZLevel <= this.getFzStageById(id));
  }

  /** One that is not activated counts as at its first level. */
  getFightValue(id: number): number {
    const level = Math.max(1, this.getFzLvById(id));
    return AttrModel.GetAttribute(this.gAttrId(id)).mul(level).fightValue + this.getExtrAttr(id, level).fightValue;
  }

  getFzRzFightValueById(id: number): number {
    return this.getFightValue(id) + AttrModel.GetAttribute(this.gRzAttrId(id, this.getFzStageById(id))).fightValue;
  }

  bondStatus(id: number): BondStatus {
    const next = this.getFzStageById(id) + 1;
    if (this.isFullStage(id)) return BondStatus.MaxStage;
    if (this.getFzLvById(id) < this.getRzNeedLv(id, next)) return BondStatus.NeedLevel;
    return canPay(this.getRzLvUpCostById(id, next)) ? BondStatus.CanRZ : BondStatus.NeedItem;
  }

  /** It can be activated or raised now. */
  checkItemRed(id: number): boolean {
    const cost = this.getLvUpCostById(id, this.getFzLvById(id) + 1);
    return cost !== undefined && canPay({ id: cost.id, num: cost.count });
  }

  checkItemRedRZ(id: number): boolean {
    return this.bondStatus(id) === BondStatus.CanRZ;
  }

  hasAnyRed(ids: readonly number[] = []): boolean {
    return ids.some((id) => this.checkItemRed(id) || this.checkItemRedRZ(id));
  }

  showCirTFd(id: number): void {
    Views.CirTFd.Show(id);
  }

  // From the server

  setFzData(list: readonly Owned[]): void {
    this.fz_data = Object.fromEntries(list.map(({ Id, Level, Stage }) => [Id, { Id, Level, Stage }]));
    E.I.onE(EId.On_UpdateFzLvUp);
  }

  updateFzLv(Id: number, Level: number): void {
    this.fz_data[Id] = { Id, Level, Stage: this.getFzStageById(Id) };
    E.I.onE(EId.On_UpdateFzLvUp);
  }

  updateFzStageUp(Id: number, Stage: number): void {
    this.fz_data[Id] = { Id, Level: this.getFzLvById(Id), Stage };
    E.I.onE(EId.On_UpdateFzStageUp);
  }
}
