import { Config, type Keyed, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { gPName } from '#m/uts/gameTexts';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import { canPay } from '#s/m/bag/costs';
import type { EquipShenDuanInfo } from '#types/proto';
import type { EqDevM } from '../EqDevM';
import { setting, topKey } from './tables';

const LEVELS_PER_GRADE = 10;

export interface DivineLine {
  key: string;
  name: string;
  attrtype: number;
  value: number;
  /** What the next step adds. */
  nValue: number;
  /** The two, ready for display. */
  cvalue: number;
  cnvalue: number;
  /** They are percentages. */
  istrue: boolean;
}

export interface DivineAttrs {
  fightValue: number;
  attrs: DivineLine[];
}

const IN_TEN_THOUSANDTHS = 1;

/** What the divine forge adds to one value of a god skill, such as "(+15%)". */
function strengthened(value: number, form: number, color: string): string {
  if (!value || !form) return '';
  return `<color=${color}>(+${form === IN_TEN_THOUSANDTHS ? `${Math.trunc(value / 100)}%` : value})</c>`;
}

function divineAttrs(forge: DivineForge, part: number, level: number, grade: number): DivineAttrs | undefined {
  const range = forge.gLvSDAttr(part, level);
  if (!range) return undefined;
  if (level === 0) return { fightValue: 0, attrs: [] };
  const ofGrade = (at: number) => AttrModel.GetAttribute(at > 0 ? forge.gGradeSDAttrId(part, at) : 0);
  const base = AttrModel.GetAttribute(forge.gLvSDAttrId(part, level, true));
  const step = AttrModel.GetAttribute(forge.gLvSDAttrId(part, level, false));
  const graded = ofGrade(grade);
  const nextGrade = ofGrade(grade + 1);
  const steps = range.MinLev ? level - range.MinLev : 0;
  const gradeIsNext = range.MinLev > 0 && level === (range.MaxLev || range.MinLev) && grade === range.NeedGrade;
  const isComplete = forge.IsMax(part);

  const attrs = base.attrs.map(({ key, name, attrType, value: first }): DivineLine => {
    const from = (set: Attribute) => set.attrs.find((line) => line.key === key)?.value ?? 0;
    const value = first + Math.floor(steps * from(step)) + from(graded);
    const levelGain = step.attrs.length > 0 ? from(step) : Math.sign(grade) * first;
    const nValue = isComplete ? 0 : gradeIsNext ? from(nextGrade) - from(graded) : levelGain;
    const percentType = Config.I.Cfg_Attr_Relation_Data[attrType]?.PercentType;
    const unit = percentType ? 100 : 1;
    const shown = { cvalue: value / unit, cnvalue: nValue / unit, istrue: percentType === 1 };
    return { key, name, attrtype: attrType, value, nValue, ...shown };
  });
  return { fightValue: graded.fightValue + base.fightValue + Math.floor(steps * step.fightValue), attrs };
}

/** Levels and grades of the gilded parts, with their attributes and god skills. */
export class DivineForge {
  /** Newer than the role's own copy. */
  private readonly records: Keyed<EquipShenDuanInfo> = {};

  constructor(private readonly forge: EqDevM) {}

  setSDLvinfo(record: EquipShenDuanInfo): void {
    this.records[record.Part] = record;
  }

  /** Nothing before the part is activated. */
  sSDLvinfo(part: number): EquipShenDuanInfo | undefined {
    const record = this.records[part] ?? RoleM.I.EquiShenDuan[part];
    return record && (record.Level > 0 || record.Grade > 0) ? record : undefined;
  }

  /** The records of all activated parts. */
  divineRecords(): Keyed<EquipShenDuanInfo> {
    return { ...RoleM.I.EquiShenDuan, ...this.records };
  }

  divineOf(part: number): { Level: number; Grade: number } {
    return this.sSDLvinfo(part) ?? { Level: 0, Grade: 0 };
  }

  gSDMaxLv(): number {
    const ranges = rowsOf(Config.I.Cfg_Equip_ShenDuanLv_AwardId);
    return Math.max(0, ...ranges.map(({ MinLev, MaxLev }) => MaxLev || MinLev));
  }

  gSDMaxGrade(): number {
    return Math.max(0, ...rowsOf(Config.I.Cfg_Equip_ShenDuanGrade_Data).map(topKey));
  }

  gSdLimitByDjLv(): number {
    return setting('ShenDuanDuJinLv');
  }

  isDivineOpen(part: number): boolean {
    return this.forge.isWearPartEqp(part) && this.forge.gild.gildingOf(part) >= this.gSdLimitByDjLv();
  }

  /** Of the level if one is given, else of the grade if one is given, else of the part as a whole. */
  IsMax(part: number, level = 0, grade = 0): boolean {
    if (level) return level >= this.gSDMaxLv();
    if (grade) return grade >= this.gSDMaxGrade();
    const { Level, Grade } = this.divineOf(part);
    return Level >= this.gSDMaxLv() && Grade >= this.gSDMaxGrade();
  }

  gLvSDAttr(part: number, level: number) {
    return Config.I.Cfg_Equip_ShenDuanLv_AwardId[`${part}_${level}`];
  }

  private gradeRow(part: number, grade: number) {
    return Config.I.Cfg_Equip_ShenDuanGrade_Data[part]?.[grade];
  }

  getLvSDLimit(part: number, level: number): number {
    return this.gLvSDAttr(part, level)?.NeedGrade ?? 0;
  }

  getGradeSDLimit(part: number, grade: number): number {
    return this.gradeRow(part, grade)?.NeedLevel ?? 0;
  }

  getLvSDuanCost(part: number, level: number): string {
    return this.gLvSDAttr(part, level)?.Cost ?? '';
  }

  getGradeSDuanCost(part: number, grade: number): string {
    return this.gradeRow(part, grade)?.Cost ?? '';
  }

  gLvSDAttrId(part: number, level: number, base: boolean): number {
    return this.gLvSDAttr(part, level)?.[base ? 'BaseAttrId' : 'AttrId'] ?? 0;
  }

  gGradeSDAttrId(part: number, grade: number): number {
    return this.gradeRow(part, grade)?.AttrId ?? 0;
  }

  gSkillId(part: number, grade: number): number {
    return this.gradeRow(part, grade)?.SkillId ?? 0;
  }

  gSkilCur(part: number, grade: number): { par1: number; par2: number } {
    const row = this.gradeRow(part, grade);
    return { par1: row?.Par1 ?? 0, par2: row?.Par2 ?? 0 };
  }

  gskillParamType(skillId: number): { param1: number; param2: number } {
    const row = Config.I.Cfg_Equip_ShenDuanSkill_Data[skillId];
    return { param1: row?.Param1 ?? 0, param2: row?.Param2 ?? 0 };
  }

  /** Style 1 has the short name; style 2 is for dark grounds. */
  gSkillDesc(part: number, grade: number, style = 0) {
    const skilid = this.gSkillId(part, grade || 1);
    const { SkillName = '', SkillDesc = '', SkillIconID = 0 } = Config.I.getSkillInfoById(skilid) ?? {};
    const { par1, par2 } = this.gSkilCur(part, grade);
    const { param1, param2 } = this.gskillParamType(skilid);
    const color = style === 2 ? '#46FF69' : '#12A710';
    const skilldesc = SkillDesc.replaceAll('{W1}', strengthened(par1, param1, color)).replaceAll(
      '{W2}',
      strengthened(par2, param1 && param2, color),
    );
    return { skilid, skilname: `${style === 1 ? '' : '仙术'}【${SkillName}】`, skilldesc, skiicon: SkillIconID };
  }

  gXsSkillDesc(part: number, level: number, grade: number): string {
    const next = level === 0 || grade + 1 > this.gSDMaxGrade() ? '' : `${grade + 1}阶`;
    return `角色【${gPName(part)}】神锻${next}后可增强技能效果`;
  }

  /** A level or grade of 0 stands for the part's own, unless `exact`. Nothing for a level that the table lacks. */
  gSDAttr(part: number, level = 0, grade = 0, onlyFightValue = false, exact = false): DivineAttrs | undefined {
    const own = exact ? { Level: 0, Grade: 0 } : this.divineOf(part);
    const shown = {
      level: Math.min(level, this.gSDMaxLv()) || own.Level,
      grade: Math.min(grade, this.gSDMaxGrade()) || own.Grade,
    };
    const attrs = divineAttrs(this, part, shown.level, shown.grade);
    return attrs && onlyFightValue ? { ...attrs, attrs: [] } : attrs;
  }

  gSdShowLv(part: number, level = 0, grade = 0, exact = false): string {
    const own = this.divineOf(part);
    if (!exact && !this.forge.isWearPartEqp(part)) return gPName(part);
    if (!exact && own.Level === 0) return `Lv${this.forge.gild.gildingOf(part)}`;
    const [shownLevel, shownGrade] = exact ? [level, grade] : [level || own.Level, grade || own.Grade];
    return `神锻${shownGrade}阶${shownLevel && shownLevel - LEVELS_PER_GRADE * shownGrade}级`;
  }

  gSDLvRed(part: number): boolean {
    const { Level, Grade } = this.divineOf(part);
    const next = this.gLvSDAttr(part, Level + 1);
    return next !== undefined && Grade >= next.NeedGrade && this.isDivineOpen(part) && canPay(next.Cost);
  }

  gSDGradeRed(part: number): boolean {
    const { Level, Grade } = this.divineOf(part);
    const next = this.gradeRow(part, Grade + 1);
    return next !== undefined && Level >= next.NeedLevel && this.isDivineOpen(part) && canPay(next.Cost);
  }
}
