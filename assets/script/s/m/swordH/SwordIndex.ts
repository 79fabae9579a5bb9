import { Config, rowsOf } from '#m/cfg/Config';
import { single } from '#m/uts/single';

const USUAL_QUALITY = 5;
const USUAL_SKILL_LEVELS = 8;

/** The tables of the sword formations. A level key is "quality_grade_star". */
export class SwordIndex {
  static get I(): SwordIndex {
    return single(SwordIndex);
  }

  readonly jz_ids = rowsOf(Config.I.Cfg_SwordZhen_Data).map(({ Id }) => Id);

  rowOf(id: number) {
    return Config.I.Cfg_SwordZhen_Data[id];
  }

  levelAt(key: string | undefined) {
    return Config.I.Cfg_SwordZhenLevel_Data[key ?? ''];
  }

  keyOf(id: number, grade: number, star: number): string {
    return `${this.getQualityById(id)}_${grade}_${star}`;
  }

  getQualityById(id: number): number {
    return this.rowOf(id)?.Quality ?? USUAL_QUALITY;
  }

  getJZCount(): number {
    return this.jz_ids.length;
  }

  getJZIdByIndex(index: number): number {
    return this.jz_ids[index];
  }

  getJZName(id: number): string {
    return this.rowOf(id)?.Name ?? '';
  }

  getJZIcon(id: number) {
    return this.rowOf(id)?.Icon;
  }

  getJZResNameIcon(id: number) {
    return this.rowOf(id)?.NameIcon;
  }

  getJZSource(id: number) {
    return this.rowOf(id)?.Source;
  }

  getJZAnimPath(id: number): string {
    return `e/role/swordH/ui_${this.getJZSource(id)}`;
  }

  getJZStarCost(key: string): string {
    return this.levelAt(key)?.Cost ?? '';
  }

  getMaxStarById(id: number): number {
    return Math.max(0, ...this.levelsOf(id).map(({ Level }) => Level));
  }

  getMaxGradeById(id: number): number {
    return Math.max(0, ...this.levelsOf(id).map(({ Grade }) => Grade));
  }

  /** 0 before the skill opens. */
  getSkillLevelByGradeLevel(key: string): number {
    return this.levelAt(key)?.SkillLevel ?? 1;
  }

  /** The level at which the skill reaches that level. */
  getJZGradeLevelBySkillLv(id: number, skillLevel: number): string | undefined {
    const row = this.levelsOf(id).find(({ SkillLevel, AttrId2 }) => AttrId2 && SkillLevel === skillLevel);
    return row && this.keyOf(id, row.Grade, row.Level);
  }

  getJZAttrId2BySkillLv(id: number, skillLevel: number): number | undefined {
    return this.levelAt(this.getJZGradeLevelBySkillLv(id, skillLevel))?.AttrId2;
  }

  getJZStarSkillMaxLv(id: number): number {
    return Math.max(0, ...this.levelsOf(id).map((row) => row.AttrId2 && row.SkillLevel)) || USUAL_SKILL_LEVELS;
  }

  private levelsOf(id: number) {
    const quality = this.getQualityById(id);
    return rowsOf(Config.I.Cfg_SwordZhenLevel_Data).filter(({ Quality }) => Quality === quality);
  }
}
