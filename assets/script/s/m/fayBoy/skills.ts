/** The skills of a fairy boy and of its skins. The owner's state is handed in, so they also serve another player's. */
import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { String2Item, String2Items, str2ArrayEx } from '#m/uts/itemTexts';
import { AttrModel } from '#s/com/attr/AttrModel';
import { SkillM } from '#s/m/skill/SkillM';
import type { SInfo } from '#s/m/skin/SInfo';
import type { Partner, Skill, SkinsExtData } from '#types/proto';
import { fairyPotenName, Growth, PartnerSkillType, POTENTIAL_PASSIVE } from './ids';
import { attrLines, INCREASE, NONE, SKILL, SkillFayBoy } from './SkillFayBoy';

type GradeRow = Row<'Cfg_SkinGradeSkill_Data'>;
type PotentialRow = Row<'Cfg_Partner_QianNeng'>;
type Position = Pick<SkinsExtData, 'Grade' | 'Level'>;

export interface PotentialStep {
  GCGrade: number;
  GCLevel: number;
  Desc: string;
  /** 1 once it is reached. */
  AcState: number;
  LimitDesc: string;
}

function stepsOf(growth: Growth, type: number, partnerId: number): { at: number; SkillId: string }[] {
  if (growth === Growth.stage)
    return (Config.I.Cfg_PartnerStar_Data[partnerId] ?? []).map(({ Star, SkillId }) => ({ at: Star, SkillId }));
  return (Config.I.Cfg_PartnerLevel_Data[type]?.[partnerId] ?? []).map(({ Level, SkillId }) => ({
    at: Level,
    SkillId,
  }));
}

const levelIn = (skills: string | undefined, skillId: number) =>
  String2Items(skills).find(({ id }) => id === skillId)?.num ?? 0;

/** The level or stage at which the skill reaches that level; 0 for never. */
export function gSkOpenLv(skillId: number, level: number, growth: Growth, type: number, partnerId: number): number {
  return (
    stepsOf(growth, type, partnerId).find(({ SkillId }) => level > 0 && levelIn(SkillId, skillId) === level)?.at ?? 0
  );
}

export function gSkMaxLv(skillId: number, growth: Growth, type: number, partnerId: number): number {
  return levelIn(stepsOf(growth, type, partnerId).at(-1)?.SkillId, skillId);
}

export function gSkJieSuo(skillId: number, level: number, growth: Growth, type: number, partnerId: number): string {
  const at = gSkOpenLv(skillId, level, growth, type, partnerId);
  return at ? `仙童达到${at}${growth === Growth.stage ? '阶' : '级'}` : '';
}

function effectOf(row: Row<'Cfg_PartnerSkill'>, level: number, isTop: boolean): Partial<SkillFayBoy> {
  const { SkillType, SkillTagId: tag, SkillIncId } = row;
  if (SkillType !== PartnerSkillType.attributes) {
    const effect = SkillType === PartnerSkillType.increase ? INCREASE : SKILL;
    return {
      ...effect.look(tag, level),
      Desc: effect.text(tag, level),
      NDesc: isTop ? '' : effect.text(tag, level + 1),
    };
  }
  const setAt = (n: number) =>
    AttrModel.GetAttribute(tag).add(n > 1 ? AttrModel.GetAttributeTimes(SkillIncId, n - 1) : null);
  const attr = level > 0 ? setAt(level) : undefined;
  const nAttr = isTop ? undefined : setAt(level + 1);
  const look = { id: row.SkillId, icon: row.SkillIcon, name: row.SkillName };
  return { ...look, attr, nAttr, Desc: attr ? attrLines(attr) : NONE, NDesc: attrLines(nAttr) };
}

/** Without a record they all stand at level 0. */
export function partnerSkills(row: Row<'Cfg_Partner_Data'>, owned: Partner | undefined, growth: Growth): SkillFayBoy[] {
  const [held, listed] = growth === Growth.stage ? [owned?.AS, row.ActiveSkillId] : [owned?.PS, row.PassiveSkills];
  const entries: readonly Skill[] = held ?? String2Items(listed).map(({ id }) => ({ I: id, L: 0 }));
  const whose = [growth, row.Type, row.Id] as const;
  return entries.flatMap(({ I, L }) => {
    const skill = Config.I.Cfg_PartnerSkill[I];
    if (!skill) return [];
    const maxLv = gSkMaxLv(I, ...whose);
    const isTop = maxLv <= L;
    return new SkillFayBoy({
      ...effectOf(skill, L, isTop),
      skType: skill.SkillType,
      bOpen: L > 0,
      lv: L,
      maxLv,
      openLv: gSkOpenLv(I, isTop ? L : L + 1, ...whose),
      nLimtDesc: gSkJieSuo(I, L + 1, ...whose),
    });
  });
}

/** A fairy boy's own skin, whose star is its stage. */
export function isPartSkid(skinId: number): boolean {
  return rowsOf(Config.I.Cfg_Partner_Data).some(({ SkinId }) => SkinId === skinId);
}

/** Answers the row's effect, and gives the record the look of the row's skill. */
export function stSkData({ ActiveSkillIds, PassiveSkills, GainBuffs }: GradeRow, record: SkillFayBoy): string {
  const skill = ActiveSkillIds || PassiveSkills;
  const effect = skill ? SKILL : INCREASE;
  const { id, num: level } = String2Item(skill || GainBuffs);
  const look = effect.look(id, level);
  if (look) Object.assign(record, look, { id: record.id });
  return effect.text(id, level);
}

export function skinSkills(skinId: number, star: number): SkillFayBoy[] {
  return rowsOf(Config.I.Cfg_SkinGradeSkill_Data[skinId]).map((group) => {
    const rows = rowsOf(group);
    const reached = rows.findLast(({ Limit }) => Limit <= star);
    const next = rows.find(({ Limit }) => Limit > star);
    const { Icon: icon, Name: name, ActiveSkillIds } = reached ?? rows[0];
    const openLv = next?.Limit ?? 0;
    const record = new SkillFayBoy({ id: String2Item(ActiveSkillIds).id, icon, name, openLv, lv: reached?.Star ?? 0 });
    const read = (row: GradeRow) => {
      const text = stSkData(row, record);
      const set = row.AttrId ? AttrModel.GetAttribute(row.AttrId) : undefined;
      return [set ? attrLines(set) : text, set] as const;
    };
    if (reached) [record.Desc, record.attr] = read(reached);
    if (next) [record.NDesc, record.nAttr] = read(next);
    record.bOpen = Boolean(reached);
    record.fv = record.attr?.fightValue ?? 0;
    record.nLimtDesc = isPartSkid(skinId) ? `仙童达到${openLv}阶` : `皮肤星级达到${openLv}星`;
    return record;
  });
}

// Potential

export const gFairyPotenName = (grade: number) => fairyPotenName[grade] ?? '';
export const potentialRows = (skinId: number) => rowsOf(Config.I.Cfg_Partner_QianNeng[skinId]).flat();
export const isReached = ({ GCGrade, GCLevel }: PotentialRow, { Grade, Level }: Position) =>
  Grade > GCGrade || (Grade === GCGrade && Level >= GCLevel);

/** As of the last row reached that names it; before that, closed, as of the first. */
export function gFayPassiveSkill(skin: Pick<SInfo, 'id' | 'cGoldUp' | 'goldCInfo'>): SkillFayBoy | undefined {
  const { goldCInfo: record } = skin;
  const rows = skin.cGoldUp ? potentialRows(skin.id).filter((row) => row.ShowPassiveSkillId) : [];
  const reached = record && rows.findLast((row) => isReached(row, record));
  const row = reached ?? rows.at(0);
  if (!row) return undefined;
  const { id, num: level } = String2Item(row.ShowPassiveSkillId);
  return new SkillFayBoy({
    ...SKILL.look(id, level),
    id,
    type: POTENTIAL_PASSIVE,
    Desc: SKILL.text(id, level),
    bOpen: Boolean(reached),
    lv: reached ? level : 0,
    openLv: row.GCGrade,
    nLimtDesc: gFairyPotenName(row.GCGrade) + row.GCLevel,
  });
}

/** The parameters take the places "{1}", "{2}" ... of the skill's text; without any it reads as at level 1. */
export function gExtSkilDesc(skillId: number, parameters: readonly number[]): string {
  if (parameters.length === 0) return SkillM.I.gDesc(skillId);
  const template = Config.I.Cfg_Skill_Data[skillId]?.SkillDesc ?? '';
  return template.replace(/\{(\d)\}/g, (_, place) => String(parameters[place - 1] ?? 0));
}

export function gExtSkilList(record: Position & { Id: number }, skillId: number, kind = 1): PotentialStep[] {
  const wanted = Config.I.Cfg_Partner_QN_Skill[skillId]?.SkinExtSKill || skillId;
  return potentialRows(record.Id).flatMap((row) => {
    const entry = str2ArrayEx(row.ShowSkillId).find(([id]) => id === wanted);
    if (!entry || (kind === POTENTIAL_PASSIVE && !row.ShowPassiveSkillId)) return [];
    const { GCGrade, GCLevel } = row;
    const AcState = Number(isReached(row, record));
    const LimitDesc = AcState ? '' : `${gFairyPotenName(GCGrade)}·${GCLevel}级解锁`;
    return { GCGrade, GCLevel, Desc: gExtSkilDesc(wanted, entry.slice(1)), AcState, LimitDesc };
  });
}
