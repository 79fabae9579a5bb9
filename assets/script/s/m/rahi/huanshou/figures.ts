/** The numbers and texts that the views show of any player's illusion beast. */
import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { String2Item, String2Items } from '#m/uts/itemTexts';
import { decimalAdjust, decimalAdjustSub, WHOLE } from '#m/uts/numbers';
import { Attr, Attribute, calcFightValue } from '#s/com/attr/Attribute';
import { AttrModel } from '#s/com/attr/AttrModel';
import { SkillM } from '#s/m/skill/SkillM';
import type { HSData } from '#types/proto';
import { Gift } from '../ids';
import * as rules from './rules';

export type Kind = Row<'Cfg_HS_Tab'>;
type Adds = Map<number, { n: string; v: number }>;

const RANGED = 1;
const FIXED = 2;

const kindOf = (id: number) => Config.I.Cfg_HS_Tab[id];
export const aptitudesOf = (rarity = 0) => Config.I.Cfg_HS_Qualify[rarity] ?? [];
export const gNengliList = (abilityType = 0, rarity = 0) => Config.I.Cfg_HS_Ability[abilityType]?.[rarity] ?? [];
export const gHSNengLiMap = (abilityType: number, rarity: number, id: number) =>
  gNengliList(abilityType, rarity).find(({ AbilityId }) => AbilityId === id);

export function gHsAttrs(beast: HSData | null | undefined): Attribute {
  if (!beast) return new Attribute();
  const base = AttrModel.GetAttribute(kindOf(beast.IId)?.BaseAttrId ?? 0).attrs;
  const amounts = rules
    .levelAmounts(Config.I, beast)
    .map(({ k, v }) => ({ k, v: v + (base.find(({ attrType }) => attrType === k)?.value ?? 0) }))
    .filter(({ v }) => v);
  const attrs = amounts.map(({ k, v }) => Attr.of(`Attr_${k}`, Math.floor(v)));
  return new Attribute({ attrs, fightValue: calcFightValue(amounts) });
}

/** Each aptitude in its parts: `b` born, `q` gifted, `e` evolved. */
export function gQuaAddVal(beast: HSData) {
  return aptitudesOf(kindOf(beast.IId)?.Rarity).map(({ QualifyId, Nick }) => ({
    nick: Nick,
    b: rules.valueIn(beast.Quatify, QualifyId),
    q: rules.gNatAddVal(QualifyId, beast, Gift.aptitude),
    e: rules.evolutionAdd(Config.I, beast.ELev, QualifyId),
  }));
}

/** `allMap` is what the present level gives, `addMap` what the next adds to it. */
function compared(
  lists: (string | undefined)[],
  nameOf: (id: number) => string | undefined,
  shown: (value: number) => number,
) {
  const [now, next] = lists.map((list) => {
    const sums = new Map<number, number>();
    for (const { id, num } of String2Items(list)) sums.set(id, (sums.get(id) ?? 0) + num);
    return sums;
  });
  const named = (sums: Map<number, number>, less?: Map<number, number>): Adds =>
    new Map(
      [...sums].flatMap(([id, sum]) => {
        const n = nameOf(id);
        return n ? [[id, { n, v: shown(sum - (less?.get(id) ?? 0)) }] as const] : [];
      }),
    );
  return { allMap: named(now), addMap: named(next, now) };
}

export function gElevZizhiAdd(level: number, kind: number) {
  const aptitudes = aptitudesOf(kindOf(kind)?.Rarity);
  return compared(
    [level - 1, level].map((at) => Config.I.Cfg_HS_Evolution[at]?.EffectQualify),
    (id) => aptitudes.find(({ QualifyId }) => QualifyId === id)?.Nick,
    (value) => decimalAdjust(value, 2),
  );
}

export function gSElevAbilityAdd(level: number, kind: number) {
  const { AbilityType = 0, Rarity = 0 } = kindOf(kind) ?? {};
  return compared(
    [level - 1, level].map((at) => Config.I.Cfg_HS_SuperEvolution[at]?.EffectAbility),
    (id) => gHSNengLiMap(AbilityType, Rarity, id)?.Nick,
    (value) => decimalAdjustSub(value / WHOLE, 3),
  );
}

/** Whether it was born with the best of everything. */
export function gHSIsJp({ IId, Quatify, Ability }: HSData): boolean {
  const { AbilityType = 0, Rarity = 0 } = kindOf(IId) ?? {};
  const best = (id: number) => aptitudesOf(Rarity).find(({ QualifyId }) => QualifyId === id)?.Max ?? Infinity;
  return (
    Quatify.every(({ Id, Val }) => Val >= best(Id)) &&
    Ability.every(
      ({ Id, Val }, at) => at < Quatify.length && Val >= (gHSNengLiMap(AbilityType, Rarity, Id)?.Max ?? Infinity),
    )
  );
}

/** The skills that a kind can carry at best. */
export function gTJSkillList(kind: Kind) {
  const room = Config.I.Cfg_HS_SkillStudy[kind.Rarity]?.MaxSkillSpace;
  const combination = Config.I.Cfg_HS_SkillGroup[kind.AbilityType]?.Combination;
  if (!room || !combination) return undefined;
  const own = String2Items(kind.ZSPassiveSkillId).map((skill) => ({ ...skill, zs: 1 }));
  const learnt = String2Items(combination)
    .slice(0, room)
    .map((skill) => ({ ...skill, zs: 0 }));
  return { atcSkill: String2Item(kind.ActiveSkillId), pasSkills: [...own, ...learnt] };
}

/** The text of an alien beast's skill, with what the attached beast's ability adds in brackets. */
export function gYsHsSkillDesc(skillId: number, level = 1, beast?: HSData | null | false, abilityId = 0): string {
  const text = Config.I.Cfg_Skill_Data[skillId]?.SkillDesc ?? '';
  const row = SkillM.I.gSkDt(skillId, level);
  if (row?.Effect_Type !== RANGED && row?.Effect_Type !== FIXED) return text;
  const gain = rules.abilityFactor(Config.I, beast, abilityId) - 1;
  const [first = '', second = ''] = row.Cparam.split('|');
  const bracket = (amount: string) => (gain && first ? `(${gain > 0 ? '+' : ''}${amount})` : '');
  const raised = text.replaceAll('{Y1}', bracket(`${(Number(first) * gain).toFixed(2)}%`));
  if (row.Effect_Type === FIXED) {
    const { HSSkillDescTnp1, HSSkillDescTnp2 } = Config.I.Cfg_Config_HS;
    return SkillM.I.pSkDcP(row, raised.replace('{H1}', beast ? HSSkillDescTnp2 : HSSkillDescTnp1), level);
  }
  const filled = first ? raised.replaceAll('{3}', first).replaceAll('{4}', second) : raised;
  return SkillM.I.skDeP(row, filled.replaceAll('{Y2}', bracket(String(Math.round(Number(second) * gain)))), level);
}

/** Each ability in its parts, as factors. Without a beast: the best that the kind can reach. */
export function abilityParts(kindId: number, beast?: HSData) {
  const kind = kindOf(kindId);
  const level = beast?.SELev ?? rowsOf(Config.I.Cfg_HS_SuperEvolution).at(-1)?.Id ?? 0;
  const shown = (value: number) => decimalAdjust(value / WHOLE, 3);
  return gNengliList(kind?.AbilityType, kind?.Rarity).map(({ AbilityId: id, Nick: nick, Max }) => ({
    id,
    nick,
    born: shown(beast ? rules.gAbiAddVal(id, beast) : Max),
    gift: shown(beast ? rules.gNatAddVal(id, beast, Gift.ability) : 0),
    evolved: shown(rules.superAdd(Config.I, kindId, level, id)),
  }));
}

/** In percent with two decimals, adding up to 100: the first of the largest takes the remainder. */
export function chancesOf(weights: readonly number[]): number[] {
  const sum = (values: readonly number[]) => values.reduce((all, value) => all + value, 0);
  const shares = weights.map((weight) => Math.floor((weight * WHOLE) / sum(weights)));
  shares[shares.indexOf(Math.max(...shares))] += WHOLE - sum(shares);
  return shares.map((share) => share / 100);
}

/** For each group, the egg that a breeding star favours and the percentage points that it gains. */
export function starGains(star: number) {
  const groups = rowsOf(Config.I.Cfg_HS_FanZhiQuality).filter(({ length }) => length >= 3);
  return groups.map(([first, second, third]) => {
    const chance = chancesOf(rules.eggWeights(Config.I, third.Rarity, star).map(({ weight }) => weight))[2];
    const plain = (100 * third.Rank) / (first.Rank + second.Rank + third.Rank);
    return { eggId: third.HSEggId, gain: decimalAdjust(chance - plain, 2) };
  });
}
