import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { numbersOf, String2Item } from '#m/uts/itemTexts';
import { single } from '#m/uts/single';
import { FuncType } from '#s/m/grade/FuncType';
import { type ExtRow, gSkinExtSkill } from '#s/m/skin/extensions';
import type { SkinsExtData } from '#types/proto';
import { damageWorth, dataOf, FIXED, RANGED } from './rules';
import { type Additions, fillLinked, formatSaintDesc, pSkDcP, skDeP, skDePTemp } from './skillTexts';

/** A skill or an increase at one level. */
export interface SkillRecord {
  Id: number;
  Name: string;
  Icon: number;
  Level: number;
  Quality: number;
  /** The quality of the running light. */
  Circle: number;
  Desc: string;
}

/** What a skill cell shows. `TypeS` is true for an active skill. */
export type SkillCell = Omit<SkillRecord, 'Level' | 'Desc'> & { Level: string; TypeS: boolean };

/** One skill of the role's job. Until it is learnt it stands at level 1. */
export interface UserSkill extends SkillRecord {
  AttrType: number;
  AttrValue: number;
  FightValue: number;
  TargetNum: number;
  Active: boolean;
}

type DataRow = Row<'Cfg_SkillData_Data'>;

const WEAPON_SKILL = 2;
/** How far the id of a companion's improved skill lies above that of the plain one. */
const IMPROVED = { weaponSkill: 5, linkedSkill: 20 };
const MOST_BONDS = 3;

const weightOf = (attrType: number) => Config.I.Cfg_Attr_Relation_Data[attrType]?.FightValue ?? 0;

/** The texts and data rows of skills of every kind, and the role's own skills. */
export class SkillM {
  static get I(): SkillM {
    return single(SkillM);
  }

  private _UserSkillCfg: UserSkill[] = [];
  private builtForJob = 0;

  readonly skDeP = skDeP;
  readonly pSkDcP = pSkDcP;
  readonly skDePTemp = skDePTemp;
  readonly formatSaintDesc = formatSaintDesc;

  /** An active skill has one row for all its levels. */
  gSkDt(skillId: number, level = 1): DataRow | undefined {
    return dataOf(Config.I, skillId, level);
  }

  /** Empty for an unknown skill. */
  gDesc(skillId: number, level = 1, additions: Additions = []): string {
    const template = Config.I.Cfg_Skill_Data[skillId]?.SkillDesc;
    if (!template) return '';
    const row = this.gSkDt(skillId, level);
    if (row?.Effect_Type === RANGED) return skDeP(row, template, level, additions);
    return row?.Effect_Type === FIXED ? pSkDcP(row, template, level, additions) : template;
  }

  /** The text of a spirit companion's skill. */
  gDescZV(skillId: number, level = 1, _flag = false, additions: Additions = [], learnt = RoleM.I.ActiveSkills): string {
    const skill = Config.I.Cfg_Skill_Data[skillId];
    if (!skill) return '';
    const ids = [skill.SkillId, skill.SkillId - IMPROVED.weaponSkill];
    const isOfWeapon = rowsOf(Config.I.Cfg_Zorvan_Skill_Data).some(
      ({ IsSelf, SkillId }) => IsSelf === WEAPON_SKILL && ids.includes(SkillId),
    );
    const row = this.gSkDt(skillId, isOfWeapon ? 1 : level);
    if (row?.Effect_Type === RANGED) return this.skDePZV(row, skill.SkillDesc, level, additions, learnt);
    return row?.Effect_Type === FIXED ? pSkDcP(row, skill.SkillDesc) : skill.SkillDesc;
  }

  /** Its second value grows with the role skill that the companion's is linked to. */
  skDePZV(
    row: DataRow | null | undefined,
    template: string,
    level: number,
    additions: Additions = [],
    learnt = RoleM.I.ActiveSkills,
  ): string {
    if (!row) return template;
    const ids = [row.SkillId, row.SkillId - IMPROVED.linkedSkill];
    const link = rowsOf(Config.I.Cfg_Zorvan_Skill_Data).find(({ SkillId }) => ids.includes(SkillId));
    return fillLinked(row, template, level, (link && learnt[link.RoleSkillId]) ?? 0, additions);
  }

  /** A hero-bond skill, one line for each bond. The template parts its bonds with line breaks or "|". */
  gDescYX(skillId: number, level = 1): string {
    return this.gDesc(skillId, level).split(/[\n|]/, MOST_BONDS).join('\n');
  }

  /** The steps of a gold change that add to the skill's text. */
  gGoldChaSKillLi(line: Pick<SkinsExtData, 'Id'>, skillId: number): ExtRow[] {
    return gSkinExtSkill(line, skillId, FuncType.Warrior);
  }

  describe(skillId: number, level = 1): SkillRecord | undefined {
    const skill = Config.I.Cfg_Skill_Data[skillId];
    if (!skill) return undefined;
    const { Quality = 0, Flash_Quality: Circle = 0 } = this.gSkDt(skillId, level) ?? {};
    const { SkillId: Id, SkillName: Name, SkillIconID: Icon } = skill;
    return { Id, Name, Icon, Level: level, Quality, Circle, Desc: this.gDesc(skillId, level) };
  }

  /** The skill that a table cell names, as "id" or "id:level". */
  getSkillMap(cell: number | string): SkillRecord | undefined {
    const { id, num } = String2Item(cell);
    return this.describe(id, num || 1);
  }

  /** The fight value of the damage that a skill adds. */
  fvAttach(skillId: number, level: number): number {
    return damageWorth(Config.I, skillId, level);
  }

  // The role's own skills

  /** The role level at which the skill opens. */
  gcond(skillId: number): number {
    return Config.I.Cfg_RoleSkillAttr[skillId]?.OpenLevel ?? 0;
  }

  /** How much of its attribute the skill gives at that level. */
  uAtrVle(skillId: number, level: number): number {
    return (Config.I.Cfg_RoleSkillAttr[skillId]?.AttrPerLevel ?? 0) * level;
  }

  /** The same records until the role changes its job. */
  get uSkCfg(): UserSkill[] {
    const { RoleId } = RoleM.I.d;
    if (this.builtForJob !== RoleId || this._UserSkillCfg.length === 0) {
      this.builtForJob = RoleId;
      const ids = numbersOf(Config.I.getJobInfoById(RoleId)?.Skills);
      this._UserSkillCfg = ids.flatMap((id) => this.userSkill(id, 1, false) ?? []);
    }
    return this._UserSkillCfg;
  }

  /** Brings the records of the learnt skills up to their levels. */
  gUSkl(): UserSkill[] {
    for (const skill of this.uSkCfg) {
      const level = RoleM.I.ActiveSkills[skill.Id];
      if (level) Object.assign(skill, this.userSkill(skill.Id, level, true));
    }
    return this.uSkCfg;
  }

  private userSkill(skillId: number, level: number, Active: boolean): UserSkill | undefined {
    const record = this.describe(skillId, level);
    const AttrType = Config.I.Cfg_RoleSkillAttr[skillId]?.AttrType ?? 0;
    const AttrValue = this.uAtrVle(skillId, level);
    const TargetNum = Config.I.Cfg_Skill_Data[skillId]?.TargetNum ?? 0;
    return record && { ...record, AttrType, AttrValue, FightValue: AttrValue * weightOf(AttrType), TargetNum, Active };
  }
}
