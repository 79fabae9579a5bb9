import { Config } from '#m/cfg/Config';
import { type Attribute, AttrModel } from '#s/com/attr/AttrModel';
import type { EqDevM } from './EqDevM';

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
export function strengthened(value: number, form: number, color: string): string {
  if (!value || !form) return '';
  return `<color=${color}>(+${form === IN_TEN_THOUSANDTHS ? `${Math.trunc(value / 100)}%` : value})</c>`;
}

export function divineAttrs(forge: EqDevM, part: number, level: number, grade: number): DivineAttrs | undefined {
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
