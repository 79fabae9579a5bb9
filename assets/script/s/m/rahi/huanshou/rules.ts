/** The rules of an illusion beast, over any player's record. The sandbox plays by them too. */
import type { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { type ItemCount, String2Items } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import type { HSData, HSValue } from '#types/proto';
import { Gift, HSLine } from '../ids';

type Tables = Pick<Config, Extract<keyof Config, `Cfg_HS_${string}`> | 'Cfg_Config_HS'>;

/** By attribute type: the field of the level table, the name, and the aptitude that scales it. */
export const HSAttrIdMap = {
  1: { field: 'H_Attr', name: '生命', aptitude: 3 },
  2: { field: 'A_Attr', name: '攻击', aptitude: 1 },
  3: { field: 'D_Attr', name: '防御', aptitude: 2 },
  6: { field: 'B_Attr', name: '暴击', aptitude: 5 },
  7: { field: 'K_Attr', name: '抗暴', aptitude: 6 },
  8: { field: 'S_Attr', name: '速度', aptitude: 4 },
} as const;

export const valueIn = (values: readonly HSValue[], id: number) => values.find(({ Id }) => Id === id)?.Val ?? 0;
export const countIn = (list: string | undefined, id: number) =>
  String2Items(list).find((entry) => entry.id === id)?.num ?? 0;

export const gNatAddVal = (id: number, beast: HSData, kind: Gift) =>
  valueIn(kind === Gift.aptitude ? beast.NatQuatify : beast.NatAbility, id);
export const gAbiAddVal = (id: number, beast: HSData) => valueIn(beast.Ability, id);
export const gAllAddVal = (id: number, beast: HSData) => gAbiAddVal(id, beast) + gNatAddVal(id, beast, Gift.ability);

export const evolutionAdd = (tables: Tables, level: number, id: number) =>
  countIn(tables.Cfg_HS_Evolution[level]?.EffectQualify, id);

/** Only a kind with `SuperEvolutionLock` gains abilities. */
export function superAdd(tables: Tables, kind: number, level: number, id: number): number {
  return tables.Cfg_HS_Tab[kind]?.SuperEvolutionLock
    ? countIn(tables.Cfg_HS_SuperEvolution[level]?.EffectAbility, id)
    : 0;
}

/** The factor by which an ability scales a skill of the alien beast. */
export function abilityFactor(tables: Tables, beast: HSData | null | undefined | false, id: number): number {
  return (beast && (gAllAddVal(id, beast) + superAdd(tables, beast.IId, beast.SELev, id)) / WHOLE) || 1;
}

/** What the level gives, scaled by the aptitudes and not rounded. */
export function levelAmounts(tables: Tables, beast: HSData) {
  const level = tables.Cfg_HS_Level[beast.Lev];
  return Object.entries(HSAttrIdMap).map(([type, { field, aptitude }]) => {
    const own = beast.Quatify.find(({ Id }) => Id === aptitude);
    const total =
      own && own.Val + gNatAddVal(aptitude, beast, Gift.aptitude) + evolutionAdd(tables, beast.ELev, aptitude);
    return {
      k: Number(type),
      v: (level?.[field] ?? 0) * (total ? total / tables.Cfg_Config_HS.QualifyLimit : 1),
    };
  });
}

export const lineLevel = (beast: HSData, line: HSLine) => (line === HSLine.evolution ? beast.ELev : beast.SELev);

/** The levels of a line, each with the level of the line's skill there. */
export function lineSteps(tables: Tables, line: HSLine): { level: number; skill: number }[] {
  return line === HSLine.evolution
    ? rowsOf(tables.Cfg_HS_Evolution).map(({ Id, ActiveSkillLev }) => ({ level: Id, skill: ActiveSkillLev }))
    : rowsOf(tables.Cfg_HS_SuperEvolution).map(({ Id, NewSkills }) => ({ level: Id, skill: NewSkills }));
}

/** The domain skill is there from the start; that of the super-evolution has to be gained. */
export function lineSkillLevel(tables: Tables, level: number, line: HSLine): number {
  return lineSteps(tables, line).find((step) => step.level === level)?.skill ?? Number(line === HSLine.evolution);
}

/** The next step on a line; nothing at the top. `limit` is the text of a condition that is not met. */
export function nextStep(
  tables: Tables,
  beast: HSData,
  line: HSLine,
): { cost: ItemCount[]; limit: string } | undefined {
  const kind = tables.Cfg_HS_Tab[beast.IId];
  const costOf = (row: { CostItems: string; SpeciallyCostCount: number }, id = 0) => [
    ...String2Items(row.CostItems),
    { id, num: row.SpeciallyCostCount },
  ];
  if (line === HSLine.evolution) {
    const row = tables.Cfg_HS_Evolution[beast.ELev + 1];
    return (
      row && {
        cost: costOf(row, kind?.EvolutionCostItemId),
        limit: row.Lev > beast.Lev ? `幻兽等级达${row.Lev}级后可进化` : '',
      }
    );
  }
  const row = tables.Cfg_HS_SuperEvolution[beast.SELev + 1];
  const limit = row && row.ELev > beast.ELev ? `幻兽进化等阶达${row.ELev}代后可超进化` : '';
  return row && { cost: costOf(row, kind?.SuperEvolutionCostItemId), limit };
}

/** Exclusive skills have slots of their own. */
export function slotCount(tables: Tables, kind: { Rarity: number; ZSPassiveSkillId: string }): number {
  return (tables.Cfg_HS_SkillStudy[kind.Rarity]?.MaxSkillSpace ?? 0) + String2Items(kind.ZSPassiveSkillId).length;
}

export const lockedCount = (beast: HSData) => beast.SkillStudy.filter(({ Lock, ZS }) => Lock && !ZS).length;

/** The cost of a codex entry's next star; nothing at the top. */
export function codexCost(tables: Tables, id: number, star: number): ItemCount[] | undefined {
  const entry = tables.Cfg_HS_PhotoBook[id];
  const row = tables.Cfg_HS_PhotoBookStar[star || 1];
  if (!entry || !row || !tables.Cfg_HS_PhotoBookStar[star + 1]) return undefined;
  return [{ id: entry.CostItemId, num: row.CostItemNum }, ...String2Items(row.CostItems)];
}

/** The eggs of a rarity's group, weighed for a breeding star. */
export function eggWeights(tables: Tables, rarity: number, star: number) {
  const added = tables.Cfg_HS_FanZhiStar[star]?.AddRank;
  return (tables.Cfg_HS_FanZhiQuality[rarity] ?? []).map(({ HSEggId, Rank }, at) => ({
    eggId: HSEggId,
    weight: Rank + (at === 2 ? countIn(added, HSEggId) : 0),
  }));
}

/** The star of a pair, the seconds of rest after it, and its eggs. */
export function breeding(tables: Tables, parents: readonly HSData[]) {
  const levels = parents.reduce((sum, { ELev }) => sum + ELev, 0);
  const { Star = 0, ReduceTime = 0 } =
    rowsOf(tables.Cfg_HS_FanZhiStar).findLast(({ NeedELev }) => NeedELev <= levels) ?? {};
  const rarity = Math.min(...parents.map(({ IId }) => tables.Cfg_HS_Tab[IId]?.Rarity ?? 1));
  const seconds = Math.round(tables.Cfg_Config_HS.BreedSeconds * (1 - ReduceTime / WHOLE));
  return { star: Star, seconds, eggs: eggWeights(tables, rarity, Star) };
}
