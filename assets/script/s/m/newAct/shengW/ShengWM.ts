import { Config, type Keyed, rowsOf } from '#m/cfg/Config';
import { ModBse } from '#m/ui/ModBse';
import { MsgBox } from '#m/ui/MsgBox';
import { Views } from '#m/ui/Views';
import { String2Item } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { CEquipM, type EquipInfoL } from '#s/com/equip/CEquipM';
import { BagM, type HeldItem } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import { EquipType, type ItemRow, ItemType } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import type { EquipData, EquipInfo, Sent } from '#types/proto';
import { MARK_SKILLS } from './ids';
import * as rules from './rules';

/** A star-up to preselect. The part counts from 0. */
export interface StarUpTarget {
  shId: number;
  lv: number;
  p: number;
  s: number;
}

export interface StarUpInfo {
  /** The item that results. */
  tId: number;
  /** The instances that can go in, the worn one first. */
  nItems: string[];
  nItem: number;
  nNum: number;
  own: number;
}

interface Step {
  level: number;
  star: number;
}

/** How a star-up is possible. */
export enum StarUp {
  none,
  withWorn,
  fromBag,
}

const PIECES = 3;
const FRAMES = ['sk_green', 'sk_blue', 'sk_purple', 'sk_orange', 'sk_red', 'sk_pink'];
const FULL_BAG = '<color=#8d5d2c>圣物背包容量不足，是否处理？</c>';

const range = (length: number) => Array.from({ length }, (_, at) => at + 1);
const setOf = (id = 0) => AttrModel.GetAttribute(id);
const starOf = ({ cfg_Item, itemData }: HeldItem) => itemData.Star || cfg_Item.Star;

/** Six holy marks, the relics that they wear, and what can be done for them. The records are those of all equipment. */
export class ShengWM extends ModBse {
  static get I(): ShengWM {
    return single(ShengWM);
  }

  readonly ShengHMaxLv = Math.max(0, ...rowsOf(Config.I.Cfg_Grade_ShengHen_Data).map(({ Level }) => Level));

  private _keyMap: Keyed<string> | undefined;
  private readonly _targetItemDic: Keyed<number> = {};
  private readonly relicRows = rowsOf(Config.I.Cfg_Item_Data).filter(
    (row) => row.Type === ItemType.Equipment && row.EquipType === EquipType.Relic,
  );
  private readonly maxStar = Math.max(0, ...this.relicRows.map(({ Star }) => Star));
  private readonly maxLevel = Math.max(0, ...this.relicRows.map(({ Level }) => Level));

  setData(record: Sent<EquipInfo>): void {
    CEquipM.I.sEquipData({ ...record, FuncId: FuncType.ShengH });
  }

  getData(markId: number): EquipInfoL | undefined {
    return CEquipM.I.gEquip(FuncType.ShengH, markId);
  }

  readonly gList = () => rules.marksOf(Config.I);
  readonly gInfo = (markId: number) => Config.I.Cfg_ShengHen_Data[markId];
  readonly gMaxStar = () => this.maxStar;
  readonly getShengWMaxLv = () => this.maxLevel;
  readonly getEquipPosList = () => rules.partsOf(Config.I);
  readonly getShengWPosInfo = (part: number) => Config.I.Cfg_SW_EquipName_Data[part];

  isActiveShengH(markId: number): boolean {
    return this.levelOf(markId) > 0;
  }

  // The relics in the bag

  getSengWBagData(): HeldItem[] {
    return Object.values(BagM.I.equipedShengW.un);
  }

  getShengWBagByPart(part: number): HeldItem[] {
    return this.getSengWBagData().filter(({ cfg_Item }) => cfg_Item.EquipPart === part);
  }

  getMaxShengWByPart(part: number): HeldItem | undefined {
    return this.getShengWBagByPart(part).sort((a, b) => b.BaseFightValue - a.BaseFightValue)[0];
  }

  getUpStarEquips(level: number, star: number, part: number): HeldItem[] {
    return this.getShengWBagByPart(part).filter((relic) => relic.cfg_Item.Level === level && starOf(relic) === star);
  }

  /** By item id: what decomposing these instances yields. */
  GSWFenj(instanceIds: readonly string[]): Keyed<number> {
    const relics = instanceIds.flatMap((id) => BagM.I.getItemDataById(id)?.itemData ?? []);
    return rules.smelted(Config.I, relics);
  }

  wornIn(markId: number, part: number): HeldItem | undefined {
    const slot = this.getData(markId)?.equipMap[part];
    return (slot?.SItemId && BagM.I.getItemDataById(slot.SItemId)) || undefined;
  }

  /** An active mark would gain by wearing it. */
  isBetter({ cfg_Item, BaseFightValue }: HeldItem): boolean {
    const marks = this.gList().filter((markId) => this.isActiveShengH(markId));
    return marks.some((markId) => BaseFightValue > (this.wornIn(markId, cfg_Item.EquipPart)?.BaseFightValue ?? 0));
  }

  isReplace(slot: Pick<EquipData, 'Pos' | 'SItemId'>): boolean {
    const worn = BagM.I.getItemDataById(slot.SItemId);
    return !!worn && (this.getMaxShengWByPart(slot.Pos)?.BaseFightValue ?? 0) > worn.BaseFightValue;
  }

  // Strengthening

  getShengWMaxSLv(): number {
    return Math.max(0, ...rules.strengthCaps(Config.I));
  }

  getStrengthMaxLv(_part: number, relicLevel: number): number {
    return rules.strengthCaps(Config.I)[relicLevel - 1] ?? 0;
  }

  /** The cost of reaching the level: an item and a count. */
  getStrengthNeed(part: number, level: number): [itemId: number, count: number] {
    const { id, num } = String2Item(rules.strengthRow(Config.I, part, level)?.NeedItem);
    return [id, num];
  }

  isStrength(part: number, strength: number, relicLevel: number): boolean {
    const [itemId, count] = this.getStrengthNeed(part, strength + 1);
    return itemId > 0 && strength < this.getStrengthMaxLv(part, relicLevel) && canPay({ id: itemId, num: count });
  }

  getShengWStrengthCfgArr(part: number): number[] {
    return rules.strengthRows(Config.I, part).map(({ Id }) => Id);
  }

  getShengWAttrIds(part: number, strength: number): number[] {
    return rules.strengthSets(Config.I, part, strength);
  }

  /** The range of the row that covers a strength level. The first part's ranges hold for all. */
  getShengWStrengthKey(strength: number): string | undefined {
    if (!this._keyMap) {
      const rows = this.getShengWStrengthCfgArr(1).flatMap((key) => Config.I.Cfg_SWEquipStrength_Data[key] ?? []);
      const keys = rows.flatMap(({ LevelMin, LevelMax }) =>
        range(this.getShengWMaxSLv())
          .filter((level) => LevelMin <= level && level <= LevelMax)
          .map((level) => [level, `${LevelMin}_${LevelMax}`]),
      );
      this._keyMap = Object.fromEntries(keys) as Keyed<string>;
    }
    return this._keyMap[strength];
  }

  /** The parts whose strength level is no longer what this earlier record says. */
  getSLvChange(before: EquipInfoL | undefined): number[] {
    const now = before && this.getData(before.ObjId);
    const strengthIn = (mark: EquipInfoL, part: number) => mark.equipMap[part]?.SL ?? 0;
    return now ? this.getEquipPosList().filter((part) => strengthIn(now, part) !== strengthIn(before, part)) : [];
  }

  // Awakening

  /** The strength levels of the slots that hold a relic. */
  strengthSum(markId: number): number {
    return this.filled(markId).reduce((sum, { SL }) => sum + SL, 0);
  }

  /** What reaching the level takes. */
  getLevelNeeds(markId: number, level: number) {
    const row = Config.I.Cfg_Grade_ShengHen_Data[`${markId}_${level}`];
    return row && { LevelLimit: row.LevelLimit, item: row.NeedItem ? String2Item(row.NeedItem) : undefined };
  }

  isCanLv(markId: number, level: number): boolean {
    const needs = this.getLevelNeeds(markId, level + 1);
    if (level === 0 || level >= this.ShengHMaxLv || !needs) return false;
    const { LevelLimit, item } = needs;
    return this.strengthSum(markId) >= LevelLimit && (!item || canPay(item));
  }

  // Skills

  getSkillInfo(markId: number, skillPos: number, level: number) {
    return Config.I.Cfg_SW_Skill_Data[`${markId}_${skillPos}_${level}`];
  }

  isSkillCanActivate(markId: number, skillPos: number, level: number): boolean {
    const unlock = this.getSkillInfo(markId, skillPos, level)?.Unlock ?? 0;
    return level === 0 && this.levelOf(markId) >= unlock && this.canPaySkill(markId, skillPos, level);
  }

  isSkillCanLvUp(markId: number, skillPos: number, level: number): boolean {
    return level > 0 && this.canPaySkill(markId, skillPos, level);
  }

  // Powers

  getShengHAttId(markId: number, level: number): number {
    return Config.I.Cfg_Grade_ShengHen_Data[`${markId}_${level}`]?.AttrId ?? 0;
  }

  getShengHFv(markId: number): Attribute {
    return setOf(this.getShengHAttId(markId, this.levelOf(markId)));
  }

  gEqupFv(markId: number): Attribute {
    if (!this.isActiveShengH(markId)) return new Attribute();
    return Attribute.Sum(this.filled(markId).map(({ Pos }) => setOf(this.wornIn(markId, Pos)?.cfg_Item.AttrId)));
  }

  getStrengthFv(markId: number): Attribute {
    if (!this.isActiveShengH(markId)) return new Attribute();
    return Attribute.Sum(this.filled(markId).flatMap(({ Pos, SL }) => this.getShengWAttrIds(Pos, SL).map(setOf)));
  }

  getSkillFv(markId: number): Attribute {
    const levels = this.getData(markId)?.ShengHenSkill ?? [];
    return Attribute.Sum(MARK_SKILLS.map((pos) => setOf(this.getSkillInfo(markId, pos, levels[pos - 1] ?? 0)?.AttrId)));
  }

  getSuitFv(markId: number): Attribute {
    return Attribute.Sum(this.suitsOf(markId).map((id) => setOf(Config.I.Cfg_SW_Suit_Data[id]?.AttrId)));
  }

  getSuitFvTimes(markId: number): number {
    return rules.suitTimes(Config.I, markId, this.suitsOf(markId));
  }

  getSuitFvDes(markId: number): string {
    const percent = Math.round(100 * (this.getSuitFvTimes(markId) - 1));
    return percent ? `圣痕与共鸣属性+${percent}%` : '';
  }

  /** What the first suit of a slot asks for. */
  suitNeed(slot: number): string {
    const count = rules.SUIT_PIECES[slot];
    const first = rowsOf(Config.I.Cfg_SW_Suit_Data).find(({ EquipNum }) => EquipNum === count);
    return first ? `穿戴${count}件${first.Level}阶${first.StarNum}星圣物激活` : '';
  }

  /** Something on the mark can be done now. */
  hasWork(markId: number): boolean {
    const record = this.getData(markId);
    if (!record) return false;
    if (!this.isActiveShengH(markId)) return true;
    const slotWaits = this.getEquipPosList().some((part) => {
      const relic = this.wornIn(markId, part);
      if (!relic) return this.getShengWBagByPart(part).length > 0;
      const slot = record.equipMap[part];
      return !!slot && (this.isReplace(slot) || this.isStrength(part, slot.SL, relic.cfg_Item.Level));
    });
    const skillWaits = MARK_SKILLS.some((pos) => {
      const level = record.ShengHenSkill[pos - 1] ?? 0;
      return this.isSkillCanActivate(markId, pos, level) || this.isSkillCanLvUp(markId, pos, level);
    });
    return slotWaits || skillWaits || this.isCanLv(markId, record.ShengHenLv);
  }

  gTFV(markId: number): number {
    const raised = [this.getShengHFv(markId), this.getSuitFv(markId)];
    const plain = [this.gEqupFv(markId), this.getSkillFv(markId), this.getStrengthFv(markId)];
    const sum = (sets: Attribute[]) => sets.reduce((total, { fightValue }) => total + fightValue, 0);
    return Math.floor(sum(plain) + sum(raised) * this.getSuitFvTimes(markId));
  }

  gTAttr(markId: number): { t: string; a: Attribute; des?: string }[] {
    const des = this.getSuitFvDes(markId);
    return [
      { t: '圣物属性', a: this.gEqupFv(markId) },
      { t: '圣痕属性', a: this.getShengHFv(markId) },
      { t: '技能属性', a: this.getSkillFv(markId) },
      { t: '强化属性', a: this.getStrengthFv(markId) },
      { t: '共鸣属性', a: this.getSuitFv(markId), ...(des && { des }) },
    ];
  }

  // Three relics become one of the next star

  rStarUpByStar(markId: number, part: number, level: number, starIndex: number): StarUp {
    return this.readiness(markId, part, [this.sourceOf({ level, star: starIndex + 1 })]);
  }

  rStarUpByLevel(markId: number, part: number, level: number): StarUp {
    return this.readiness(
      markId,
      part,
      range(this.gMaxStar()).map((star) => this.sourceOf({ level, star })),
    );
  }

  rStarUpByPart(markId: number, part: number): boolean {
    return range(this.getShengWMaxLv()).some((level) => this.rStarUpByLevel(markId, part, level) > 0);
  }

  /** Whether three relics match anywhere, those of the top step, too. */
  rStarUpByShengH(markId: number): boolean {
    const levels = range(this.getShengWMaxLv());
    const steps = levels.flatMap((level) => range(this.gMaxStar()).map((star) => ({ level, star })));
    return this.readiness(markId, 0, steps) > 0;
  }

  /** The first star-up that is possible; 0 stands for any. */
  gNextUp(markId = 0, level = 0, star = 0, part = 0): StarUpTarget {
    const marks = markId ? [markId] : this.gList();
    const levels = level ? [level] : range(this.getShengWMaxLv());
    const stars = star ? [star] : range(this.gMaxStar());
    const parts = part ? [part] : this.getEquipPosList();
    const all = marks.flatMap((shId) =>
      levels.flatMap((lv) => stars.flatMap((s) => parts.map((each) => ({ shId, lv, s, p: each - 1 })))),
    );
    const ready = (how: StarUp) => all.find(({ shId, lv, s, p }) => this.rStarUpByStar(shId, p + 1, lv, s - 1) === how);
    const first = { shId: markId || 1, lv: level || 1, p: part ? part - 1 : 0, s: star || 1 };
    const found = ready(StarUp.withWorn) ?? ready(StarUp.fromBag) ?? first;
    return found.lv === 1 && found.s === 1 ? { ...found, s: 2 } : found;
  }

  gUpSInf(markId: number, level: number, star: number, part: number): StarUpInfo {
    const source = this.sourceOf({ level, star });
    const worn = this.isActiveShengH(markId) ? this.wornAt(markId, part, source) : undefined;
    const spare = this.getUpStarEquips(source.level, source.star, part);
    const nItems = [worn ?? [], spare].flat().map(({ itemData }) => itemData.Id);
    return { tId: this.targetId(part, level, star), nItems, nItem: 0, nNum: 0, own: 0 };
  }

  upShengWUpsRed(): boolean {
    return this.gList().some((markId) => this.rStarUpByPart(markId, 0));
  }

  upShengWFrameRed(_markId: number, part: number, isOn: boolean): void {
    RDM.I.ChgSta(RId.ShengW_Frame_Pos1 + part - 1, isOn);
  }

  qlBySWK(quality: number): string {
    return FRAMES[Math.min(Math.max(quality, 1), FRAMES.length) - 1];
  }

  /** Asks to make room, when a claim finds none. */
  gTTP(): void {
    MsgBox.Ask(FULL_BAG, () => Views.SWFenJ.Show(), { cross: true, yes: '分解' });
  }

  levelOf(markId: number): number {
    return this.getData(markId)?.ShengHenLv ?? 0;
  }

  private suitsOf(markId: number): number[] {
    return (this.getData(markId)?.ShengHenSuit ?? []).filter(Boolean);
  }

  private filled(markId: number): EquipData[] {
    return rowsOf(this.getData(markId)?.equipMap).filter(({ SItemId }) => SItemId);
  }

  private canPaySkill(markId: number, skillPos: number, level: number): boolean {
    const next = this.getSkillInfo(markId, skillPos, level + 1);
    return canPay(next?.NeedItem);
  }

  private sourceOf({ level, star }: Step): Step {
    return star > 1 ? { level, star: star - 1 } : { level: level - 1, star: this.gMaxStar() };
  }

  private wornAt(markId: number, part: number, { level, star }: Step): HeldItem | undefined {
    const worn = this.wornIn(markId, part);
    return worn && worn.cfg_Item.Level === level && starOf(worn) === star ? worn : undefined;
  }

  /** Over all parts for part 0. A star-up that uses the worn relic is worth more than any other. */
  private readiness(markId: number, part: number, sources: readonly Step[]): StarUp {
    if (!this.isActiveShengH(markId)) return StarUp.none;
    let best = StarUp.none;
    for (const source of sources.filter(({ level }) => level > 0)) {
      for (const each of part ? [part] : this.getEquipPosList()) {
        const spare = this.getUpStarEquips(source.level, source.star, each).length;
        if (spare >= PIECES - 1 && this.wornAt(markId, each, source)) return StarUp.withWorn;
        if (spare >= PIECES) best = StarUp.fromBag;
      }
    }
    return best;
  }

  private targetId(part: number, level: number, star: number): number {
    const fits = (row: ItemRow) => row.EquipPart === part && row.Level === level && row.Star === star;
    const key = `${part}_${level}_${star}`;
    this._targetItemDic[key] ??= this.relicRows.find(fits)?.Id ?? 0;
    return this._targetItemDic[key] ?? 0;
  }
}
