export enum FayBoyFn {
  level = 14001,
  stage = 14002,
  drugs = 14003,
  boySkins = 14004,
  toys = 14005,
  girlSkins = 14014,
}

export enum FayBoyTab {
  level,
  stage,
  drugs,
  toys,
  potential,
}

/** Passive skills come with levels, active ones with stages. The upgrade page has a mode for each. */
export enum Growth {
  level,
  stage,
}

export enum Sex {
  boy = 1,
  girl,
}

export enum UnlockKind {
  level = 1,
  rebirth,
  break,
}

export enum PartnerSkillType {
  active = 1,
  passive,
  increase,
  attributes,
}

export enum SkillCellKind {
  level,
  stage,
  toyMaster,
  mainSkill,
  skin,
  starNode,
}

export enum LockUnit {
  level,
  stage,
  star,
}

/** The `type` of a skin's potential passive skill, and the kind of its tip. */
export const POTENTIAL_PASSIVE = 2;
export const BOY = 1001;
export const GIRL = 1002;
export const DRUG_CLASS = 1;
export const MARRIAGE_FUNCTION = 11120;
export const POTENTIAL_MARK = 'i/m/fayBoy/poten/img_qian';

const NAMES = ['清心', '净魄', '灵动', '洗髓', '婴息', '天人', '物我', '劫炼', '金丹', '无相'];
const byGrade = (value: (name: string, grade: number) => string): Record<number, string | undefined> =>
  Object.fromEntries(NAMES.map((name, at) => [at + 1, value(name, at + 1)]));

export const fairyPotenName = byGrade((name) => name);
/** The pictures of the potential's grades, and of those of a companion's transformation. */
export const FyBoyIMAP = byGrade((_, grade) => `qian_${grade}`);
export const HuanShen = byGrade((_, grade) => `grade_${grade}`);
