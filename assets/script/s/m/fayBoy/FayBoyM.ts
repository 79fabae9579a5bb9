import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { ModBse } from '#m/ui/ModBse';
import { type ItemCount, String2Item, String2Items } from '#m/uts/itemTexts';
import { compareRebornBreak } from '#m/uts/packedNumbers';
import { single } from '#m/uts/single';
import { inGreen } from '#m/uts/tints';
import { Attribute, AttrModel } from '#s/com/attr/AttrModel';
import type { GrantedSkills } from '#s/com/item/v/skillRows';
import { BagM } from '#s/m/bag/BagM';
import type { ItemRow } from '#s/m/bag/itemKinds';
import type { DrugBase, Partner } from '#types/proto';
import { FyBoyIMAP, fairyPotenName, Growth, HuanShen, MARRIAGE_FUNCTION, Sex, UnlockKind } from './ids';
import { addedLimit, drugLimit } from './rules';
import type { SkillFayBoy } from './SkillFayBoy';
import * as skills from './skills';
import { ToyMaster } from './ToyMaster';

export type DrugRow = Row<'Cfg_DrugBase_Data'>;

/** `lk` is the function that its link opens; `bO` says that it is met. */
export interface Condition {
  s: string;
  lk: number;
  bO: boolean;
}

/** `b`: the step is blocked, for the reason `s`. */
export interface Gate {
  b: boolean;
  s: string | null;
}

const OPEN: Gate = { b: false, s: null };

/** The role's two fairy boys, their drugs and the toy master. */
export class FayBoyM extends ModBse {
  static get I(): FayBoyM {
    return single(FayBoyM);
  }

  /** The one chosen on the upgrade page. */
  uPartnerId = 0;
  /** The skin for which the potential page last sent the player to the skin window. */
  SkinExtOpenId = 0;
  toyMasterLevel = 0;
  readonly toyMaster = new ToyMaster();

  readonly fairyPotenName = fairyPotenName;
  readonly FyBoyIMAP = FyBoyIMAP;
  readonly HuanShen = HuanShen;
  readonly gFairyPotenName = skills.gFairyPotenName;
  readonly gFayPassiveSkill = skills.gFayPassiveSkill;
  readonly gExtSkilList = skills.gExtSkilList;
  readonly gExtSkilDesc = skills.gExtSkilDesc;

  private _partnerD: readonly Partner[] = [];
  private eaten: readonly DrugBase[] = [];

  partnerAll(partners: readonly Partner[]): void {
    this._partnerD = partners;
  }

  stPartner(record: Partner): void {
    this._partnerD = [...this._partnerD.filter(({ Id }) => Id !== record.Id), record].sort((a, b) => a.Id - b.Id);
  }

  gAllPartner(): readonly Partner[] {
    return this._partnerD;
  }

  gPartner(type: number, id: number): Partner | undefined {
    return this._partnerD.find(({ Id, T }) => Id === id && T === type);
  }

  gPartnerCfg(id: number): Row<'Cfg_Partner_Data'> | undefined {
    return Config.I.Cfg_Partner_Data[id];
  }

  owned(id: number): Partner | undefined {
    return this.gPartner(this.gPartnerCfg(id)?.Type ?? 0, id);
  }

  getMorenPartner(sex: Sex): number {
    const inPlay = sex === Sex.boy ? RoleM.I.d.Show_Kid_Boy : RoleM.I.d.Show_Kid_Girl;
    return inPlay || (rowsOf(Config.I.Cfg_Partner_Data).find((row) => row.Sex === sex)?.Id ?? 0);
  }

  gSkinId(sex: Sex): number {
    const worn = sex === Sex.boy ? RoleM.I.d.Show_Fairy_Boy : RoleM.I.d.Show_Fairy_Girl;
    return worn || (this.gPartnerCfg(this.getMorenPartner(sex))?.SkinId ?? 0);
  }

  // Activation

  /** Whether the role is married. */
  isOpen(): boolean {
    return RoleM.I.d.MarryPartner > 0;
  }

  gActPtLimt(id: number): { bAct: boolean; desc: Condition[] } | null {
    const row = this.gPartnerCfg(id);
    if (!row) return null;
    const role = RoleM.I;
    const pairs = String2Items(row.UnlockCond);
    const [level, rebirth, breaks] = [UnlockKind.level, UnlockKind.rebirth, UnlockKind.break].map(
      (kind) => pairs.find((pair) => pair.id === kind)?.num,
    );
    const linkOf = (kind: UnlockKind) => Config.I.Cfg_PartnerConfig_Data[kind]?.LinkId ?? 0;
    const desc: Condition[] = [{ s: '玩家结缘', lk: MARRIAGE_FUNCTION, bO: this.isOpen() }];
    if (level !== undefined)
      desc.push({ s: `玩家等级达到${level}级`, lk: linkOf(UnlockKind.level), bO: level <= role.getSLevel() });
    const breakText = breaks === undefined ? '' : `${breaks}重`;
    if (rebirth !== undefined) {
      const bO = compareRebornBreak(role.getReborn(), role.getBreak(), rebirth, breaks ?? 0) >= 0;
      desc.push({ s: `玩家达到${rebirth}转${breakText}`, lk: linkOf(UnlockKind.rebirth), bO });
    } else if (breakText) desc.push({ s: breakText, lk: 0, bO: true });
    return { bAct: Boolean(this.owned(id)), desc };
  }

  /** The first condition that stands in the way. The unlock item lifts them all. */
  obstacle(id: number): Condition | undefined {
    const hasItem = BagM.I.getNumByIId(this.gPartnerCfg(id)?.UnlockItem ?? 0) > 0;
    return hasItem ? undefined : this.gActPtLimt(id)?.desc.find(({ bO }) => !bO);
  }

  // Levels and stages. One that is not owned stands on the first rows.

  gPartnerL(id: number, next = false): Row<'Cfg_PartnerLevel_Data'> | undefined {
    const rows = Config.I.Cfg_PartnerLevel_Data[this.gPartnerCfg(id)?.Type ?? 0]?.[id] ?? [];
    const level = this.owned(id)?.L;
    return rows[
      Math.max(
        0,
        rows.findIndex(({ Level }) => Level === level),
      ) + Number(next)
    ];
  }

  isLvMan(id: number): boolean {
    return !this.gPartnerL(id, true);
  }

  isCanLv(id: number): Gate {
    const record = this.owned(id);
    const next = this.gPartnerL(id, true) ?? this.gPartnerL(id);
    if (!record || !next || next.StarLimit <= 0 || record.E < next.NeedTotalExp - 1) return OPEN;
    return { b: next.StarLimit > record.S, s: next.LimitDesc };
  }

  /** A level-up item, and the experience that one of it gives. */
  gPLvIm(id: number, index: number): number {
    return String2Items(this.gPartnerCfg(id)?.ExpItems)[index]?.id ?? 0;
  }

  gPfos(id: number, index: number): number {
    return String2Items(this.gPartnerCfg(id)?.ExpItems)[index]?.num ?? 0;
  }

  isGdMan(id: number): boolean {
    return !this.stageRow(id, true);
  }

  isCanGd(id: number): Gate {
    const needed = this.stageRow(id, true)?.LevelLimit ?? 0;
    return (this.owned(id)?.L ?? 0) < needed ? { b: true, s: `仙童达到${needed}级可进阶` } : OPEN;
  }

  gGdPartnerD(id: number): ItemCount {
    return String2Item(this.stageRow(id, true)?.Cost);
  }

  gLevAttr(id: number, next = false): Attribute | undefined {
    const row = this.gPartnerL(id, next);
    return row && AttrModel.GetAttribute(row.AttrId);
  }

  gGdAttr(id: number, next = false): Attribute | undefined {
    const row = this.stageRow(id, next);
    return row && AttrModel.GetAttribute(row.AttrId);
  }

  gLvGdFv(growth: Growth, id: number): number {
    const set = growth === Growth.stage ? this.gGdAttr(id) : this.gLevAttr(id);
    return (this.owned(id) && set?.fightValue) ?? 0;
  }

  // Skills

  gPartnerSk(id: number, growth = Growth.level): SkillFayBoy[] | null {
    const row = this.gPartnerCfg(id);
    return row ? skills.partnerSkills(row, this.owned(id), growth) : null;
  }

  gSkillBySkin(skinId: number): SkillFayBoy[] {
    return skills.skinSkills(skinId, RoleM.I.gSkin(skinId)?.L ?? 0);
  }

  /** The active skills of the fairy boy that the item unlocks, at their first level. */
  skillsOfItem(item: ItemRow): GrantedSkills | null {
    const row = rowsOf(Config.I.Cfg_Partner_Data).find(({ UnlockItem }) => UnlockItem === item.Id);
    if (!row) return null;
    const shown = ({ name, NDesc, icon, q }: SkillFayBoy) => ({
      desc: `【${name}】${NDesc}`,
      icon: `i/m/sklIcn/sklIcn/${icon}`,
      frame: q,
    });
    return { of: 'fairyBoy', skills: skills.partnerSkills(row, undefined, Growth.stage).map(shown) };
  }

  // Drugs

  stDrugBsD(eaten: readonly DrugBase[]): void {
    this.eaten = eaten;
  }

  DrugBaseD(drugClass: number): DrugRow[] {
    return rowsOf(Config.I.Cfg_DrugBase_Data[drugClass]);
  }

  DrugBsOne(drugClass: number, type: number): DrugRow | undefined {
    return Config.I.Cfg_DrugBase_Data[drugClass]?.[type];
  }

  gDrugBsD(drugClass: number, type: number, eaten = this.eaten): number {
    return eaten.find(({ Class, Type }) => Class === drugClass && Type === type)?.Count ?? 0;
  }

  DrugAllAttr(drugClass: number, eaten = this.eaten): Attribute {
    const setOf = ({ Type, AttrId }: DrugRow) =>
      AttrModel.GetAttributeTimes(AttrId, this.gDrugBsD(drugClass, Type, eaten));
    return Attribute.Sum(this.DrugBaseD(drugClass).map(setOf));
  }

  /** What a toy master of that level adds to the limit. */
  DrugBsLimit(drugClass: number, type: number, level: number): number {
    return addedLimit(Config.I, drugClass, type, level);
  }

  drugLimit(row: DrugRow): number {
    return drugLimit(Config.I, row, this.toyMasterLevel);
  }

  isDrugFull(row: DrugRow): boolean {
    return this.gDrugBsD(row.Class, row.Type) >= this.drugLimit(row);
  }

  canEat(row: DrugRow): boolean {
    return this._partnerD.length > 0 && !this.isDrugFull(row) && BagM.I.getNumByIId(row.ItemId) > 0;
  }

  /** Announces the next rise of a limit. Empty past the last row. */
  DrugBsLmtDesc(drugClass: number, type: number, level: number): string | null {
    const rows = Config.I.Cfg_DrugBaseLimit_Data[drugClass]?.[type];
    const base = this.DrugBsOne(drugClass, type);
    if (!rows?.length || !base) return null;
    const row = rows.at(level);
    if (!row) return '';
    if (row.LevMin < level) return null;
    const gain = row.AddCount - (level >= 1 ? this.DrugBsLimit(drugClass, type, level) : 0);
    const total = `${base.Name}总上限${inGreen(base.LimitCount + row.AddCount)}`;
    return `<color=#8D4A2C>玩具大师达到${inGreen(level + 1)}级，<br/>可额外增加仙药吞食上限:${inGreen(gain)}(${total})</c>`;
  }

  private stageRow(id: number, next: boolean): Row<'Cfg_PartnerStar_Data'> | undefined {
    const rows = Config.I.Cfg_PartnerStar_Data[id] ?? [];
    const stage = this.owned(id)?.S;
    return rows[
      Math.max(
        0,
        rows.findIndex(({ Star }) => Star === stage),
      ) + Number(next)
    ];
  }
}
