import { Config, type Keyed, type Row, rowsOf } from '#m/cfg/Config';

/** Function ids of the lines on which a companion's skin rises by grade. */
export enum FuncID {
  fairyBoyPotential = 14001,
  heroSknExt = 14124,
  mechaArmour = 15001,
}

/** The level rows of one skin, by grade. */
export type GradeTable = Keyed<Row<'Cfg_GoldChange_Warrior'>[]>;

export interface GradeSummary {
  /** How many levels each grade has. */
  levMap: Keyed<number>;
  maxGrad: number;
  /** The star limits of the very last level and of the very first. */
  maxStar: number;
  fStar: number;
}

export function gradeTableOf(skinId: number, funcId: number): GradeTable | undefined {
  if (funcId === FuncID.fairyBoyPotential) return Config.I.Cfg_Partner_QianNeng[skinId];
  if (funcId === FuncID.mechaArmour) return Config.I.Cfg_YanJia_zhujia[skinId];
  if (funcId === FuncID.heroSknExt) return Config.I.Cfg_Hero_WuSheng[skinId];
  return undefined;
}

const summaries = new WeakMap<GradeTable, GradeSummary>();

/** All 0 without a table. */
export function summarize(table: GradeTable = {}): GradeSummary {
  let summary = summaries.get(table);
  if (!summary) {
    const grades = rowsOf(table);
    const last = grades.at(-1)?.at(-1);
    summary = {
      levMap: Object.fromEntries(grades.map((levels) => [levels[0].GCGrade, levels.length])),
      maxGrad: last?.GCGrade ?? 0,
      maxStar: last?.LimitStar ?? 0,
      fStar: grades[0]?.[0].LimitStar ?? 0,
    };
    summaries.set(table, summary);
  }
  return summary;
}

/**
 * The animation of a skin at a grade and level; 0 until the first grade is complete. A grade shows its own look once
 * it is complete, the highest at once. A numeric base is added to, a text base is written in front.
 */
export function gradeAnimation(base: number | string, { levMap, maxGrad }: GradeSummary, grade: number, level: number) {
  const complete = level === levMap[grade];
  if (!grade || !maxGrad || (grade === 1 && !complete)) return 0;
  const shown = grade === maxGrad || (grade < maxGrad && complete) ? grade : grade - 1;
  return typeof base === 'number' ? base + shown : Number(base + shown);
}
