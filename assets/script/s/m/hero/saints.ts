/** The saints (武圣) of a player's heroes, and the saint weapons (神器) of their bonds. */
import { Config, rowsOf } from '#m/cfg/Config';
import { FuncType } from '#s/m/grade/FuncType';
import { SkillM } from '#s/m/skill/SkillM';
import { type ExtRow, gComStaCfg, gSkinExtCurCfg } from '#s/m/skin/extensions';
import type { S2CHeroSkillInfo, SkinsExtData } from '#types/proto';
import type { HeroOwner } from './HeroOwner';
import { WeaponState } from './ids';
import { bondOf, membersOf, passivesOf } from './rules';

export const SAINT_GRADES = ['凝神', '出窍', '夜游', '日游', '阴神', '聚形', '附体', '地仙', '雷劫', '武圣'];
export const SAINT_LEVELS = ['天冲', '灵慧', '脉气', '斗力', '中枢', '玄精', '魄英', '天魂', '地魂', '命魂'];

const PASSIVE = 1;
const COMBINATIONS = [3, 4];
const REACHED = '#12a710';
const AHEAD = '#808080';

export interface SaintAddition {
  sId: number;
  desc: string;
  color: string;
}

/** The tables keep all additions in hundredths. */
export const saintValue = (parameter: number | string) => Number(parameter) / 100 || 0;

/** The values of "skill:value:value". */
const valuesOf = (entry = '') => entry.split(':').slice(1).map(saintValue);

function added(lists: readonly (readonly number[])[]): number[] {
  const length = Math.max(0, ...lists.map((list) => list.length));
  return Array.from({ length }, (_, at) => lists.reduce((sum, list) => sum + (list[at] ?? 0), 0));
}

export const saintStep = (grade: number, level: number) =>
  [SAINT_GRADES[grade - 1], SAINT_LEVELS[level - 1]].filter(Boolean).join('·');

export const hasReached = (line: SkinsExtData | undefined, { GCGrade, GCLevel }: ExtRow) =>
  !!line && (line.Grade > GCGrade || (line.Grade === GCGrade && line.Level >= GCLevel));

export const saintRows = (skinId: number) => rowsOf(gComStaCfg(skinId, FuncType.HeroSknExt)).flat();

export function skinsOf(heroId: number): number[] {
  const { Cfg_SkinIds_Type_Dict, Cfg_Skin_Data } = Config.I;
  return (Cfg_SkinIds_Type_Dict[FuncType.HeroSknExt] ?? []).filter((id) => Cfg_Skin_Data[id]?.BelongToId === heroId);
}

export function skinSaint(skinId: number, owner: HeroOwner): SkinsExtData | undefined {
  const line = owner.saintOf(skinId);
  return line?.Status ? line : undefined;
}

/** That of the worn skin; with `anySkin`, the furthest of all the hero's skins. */
export function heroSaint(heroId: number, owner: HeroOwner, anySkin = false): SkinsExtData | undefined {
  return skinsOf(heroId)
    .filter((id) => anySkin || owner.wears(id, heroId))
    .flatMap((id) => skinSaint(id, owner) ?? [])
    .sort((a, b) => b.Grade - a.Grade || b.Level - a.Level)[0];
}

const rowOf = (line: SkinsExtData | null | undefined) => (line?.Level ? gSkinExtCurCfg(line) : undefined);

/** A weapon grows with every saint of its bond, worn or not. */
const weaponAdd = (heroId: number, owner: HeroOwner) => valuesOf(rowOf(heroSaint(heroId, owner, true))?.ShenQiSkillAdd);

const countValue = (owner: HeroOwner) => Config.I.Cfg_HeroWeaponAchieve[owner.WSGodCount]?.Count ?? 0;

const saintsIn = (bondId: number, owner: HeroOwner) =>
  membersOf(Config.I, bondId).filter((id) => heroSaint(id, owner, true)).length;

export function skillAdd(line: SkinsExtData | null | undefined, skillId: number): number[] {
  const entries = rowOf(line)?.ShowSkillId.split('|') ?? [];
  return valuesOf(entries.find((entry) => Number.parseInt(entry, 10) === skillId));
}

export const sharedSkillAdd = (heroIds: readonly number[], skillId: number, owner: HeroOwner) =>
  added(heroIds.map((id) => skillAdd(heroSaint(id, owner), skillId)));

/** Counted from 1, like the skill's parameters. */
export function weaponBaseAdd(bondId: number, owner: HeroOwner): number[] {
  const perSaint = Config.I.Cfg_HeroWeaponList[bondId]?.BaseAdd.split(':') ?? [];
  return [0, ...perSaint.map((value) => saintValue(value) * saintsIn(bondId, owner))];
}

export function weaponState(bondId: number, owner: HeroOwner): WeaponState {
  if (!saintsIn(bondId, owner)) return WeaponState.locked;
  const isChosen = Config.I.Cfg_HeroWeaponList[bondId]?.SkillID === owner.WSGodSkillId;
  return isChosen ? WeaponState.chosen : WeaponState.unlocked;
}

export function weaponText(bondId: number, owner: HeroOwner): string {
  const weapon = Config.I.Cfg_HeroWeaponList[bondId];
  if (!weapon || !Config.I.Cfg_HeroBond[bondId]) return '';
  const fromSaints = membersOf(Config.I, bondId).map((id) => [0, ...weaponAdd(id, owner)]);
  const values = added([[countValue(owner), 0, 0], ...fromSaints, weaponBaseAdd(bondId, owner)]);
  return SkillM.I.gDesc(weapon.SkillID, 1, values);
}

export type SaintSkills = Pick<S2CHeroSkillInfo, 'HeroId' | 'Skills'>;

/** One paragraph for each skill that a saint level raises, for a dark ground. */
export function saintSkillText({ HeroId, Skills }: SaintSkills, row: ExtRow, owner: HeroOwner): string {
  const bondId = bondOf(Config.I, HeroId)?.BondId ?? 0;
  const others = membersOf(Config.I, bondId).filter((id) => id !== HeroId);
  const paragraph = (entry: string, values: number[]) => {
    const id = Number.parseInt(entry, 10);
    const type = Config.I.CfgHero_SkillType[id]?.TYPE;
    if (type === undefined) return '';
    const slot = type === PASSIVE ? passivesOf(Config.I, HeroId).find(({ SkillId }) => SkillId === id) : undefined;
    const name = (slot ?? Config.I.Cfg_Skill_Data[id])?.SkillName ?? '';
    const all = COMBINATIONS.includes(type) ? added([values, sharedSkillAdd(others, id, owner)]) : values;
    const level = Skills.find(({ I }) => I === id)?.L || 1;
    return `<color=#f3f049>【${name}】</c>${SkillM.I.gDesc(id, level, all)}\n`;
  };
  const skills = row.ShowSkillId.split('|').map((entry) => paragraph(entry, valuesOf(entry)));
  if (!row.ShenQiSkillAdd) return skills.join('');
  const base = weaponBaseAdd(bondId, owner).slice(1);
  const weapon = added([valuesOf(row.ShenQiSkillAdd), base, ...others.map((id) => weaponAdd(id, owner))]);
  return skills.join('') + paragraph(row.ShenQiSkillAdd, [countValue(owner), ...weapon]);
}

/** Every saint level of the bond that adds to its weapon; those that are reached come first. */
export function weaponAdditions(bondId: number, owner: HeroOwner): SaintAddition[] {
  const { Desc1, Desc2, Desc3 } = Config.I.Cfg_HeroWeaponList[bondId] ?? {};
  const texts = [Desc1, Desc2, Desc3];
  const ofSkin = (name: string, sId: number) =>
    saintRows(sId)
      .filter(({ ShenQiSkillShow }) => ShenQiSkillShow)
      .map((row) => {
        const gains = valuesOf(row.ShenQiSkillShow).map((value, at) => texts[at]?.replace('{1}', `${value}`) ?? '');
        const desc = `[${name}·${saintStep(row.GCGrade, row.GCLevel)}]${gains.join('')}`;
        return { sId, desc, color: hasReached(skinSaint(sId, owner), row) ? REACHED : AHEAD };
      });
  return membersOf(Config.I, bondId)
    .flatMap((heroId) => skinsOf(heroId).flatMap((sId) => ofSkin(Config.I.Cfg_Hero[heroId]?.Name ?? '', sId)))
    .sort((a, b) => Number(b.color === REACHED) - Number(a.color === REACHED) || a.sId - b.sId);
}
