/** The player's sword souls, and what they are worth. */
import { str2Array } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { ItemType } from '#s/m/bag/itemKinds';
import { levelOf } from '#s/m/swordH/soulCosts';
import { gearShare } from '#sandbox/features/bag';
import { type AttrSet, type Held, itemsOf, type Player, type Share, slice, sumOf, tables } from '#sandbox/services';

export const swordSouls = slice(() => ({
  /** The instance in each slot that holds one. */
  cells: new Map<number, string>(),
  /** The catalogue step of each kind. */
  steps: new Map<number, number>(),
  master: 0,
  qualities: [] as number[],
  auto: false,
}));

export const soulsOf = (player: Player) =>
  itemsOf(player).filter(({ IId }) => tables.Cfg_Item_Data[IId]?.Type === ItemType.SwordSoul);

export function inlaidOf(player: Player): Held[] {
  const ids = [...swordSouls(player).cells.values()];
  return ids.length ? itemsOf(player).filter(({ Id }) => ids.includes(Id)) : [];
}

const partsOf = (soulId: number) => tables.Cfg_Feature_Data[tables.Cfg_SwordSoul_Data[soulId]?.FeatureId ?? 0] ?? [];
const inlaidFactors = (player: Player) =>
  inlaidOf(player).map((soul) => [
    soul.IId,
    1 + (tables.Cfg_SwordSoul_LevelUp_Data[levelOf(soul)]?.AttrPercent ?? 0) / WHOLE,
  ]);

function catalogueFactors(player: Player): number[][] {
  const { steps, master } = swordSouls(player);
  const bonus = tables.Cfg_SwordSoul_Strength_Data[master]?.AttrPercent ?? 0;
  const begun = [...steps].filter(([, step]) => step > 0);
  return begun.map(([id, step]) => [
    id,
    1 + ((tables.Cfg_SwordSoul_StarUp_Data[step]?.AttrPercent ?? 0) + bonus) / WHOLE,
  ]);
}

export function inlaidShare(player: Player): Share {
  const factors = inlaidFactors(player);
  const own: AttrSet = sumOf(factors.map(([id, factor]) => sumOf(tables.Cfg_Item_Data[id]?.AttrId, factor)));
  const fromGear = factors.flatMap(([id, factor]) => {
    for (const { a: type, b: percent } of str2Array(tables.Cfg_SwordSoul_Data[id]?.AttrAdd)) {
      own[`Attr_${type}`] = Math.floor((own[`Attr_${type}`] ?? 0) * (1 + (percent * factor) / 100));
    }
    const sets = partsOf(id).flatMap(({ ObjType, ObjId }) => (ObjType === 1 && tables.Cfg_Attribute_Data[ObjId]) || []);
    return sets.map(({ GradeAdd }) => sumOf(gearShare(player), (GradeAdd * factor) / WHOLE));
  });
  return [{ ...own, FightValue: 0 }, fromGear];
}

export const catalogueShare = (player: Player): Share =>
  catalogueFactors(player).map(([id, factor]) => sumOf(tables.Cfg_SwordSoul_Data[id]?.TuluAttrId, factor));

/** By how many percent the inlaid souls and the catalogue raise one of the idle gains. */
export function idlePercent(player: Player, increaseId: number): number {
  const percents = [...inlaidFactors(player), ...catalogueFactors(player)].flatMap(([id, factor]) =>
    partsOf(id).map(({ ObjId, ObjLevel }) =>
      ObjId === increaseId ? factor * (tables.Cfg_Increase_Data[ObjId]?.[ObjLevel]?.Value ?? 0) : 0,
    ),
  );
  return percents.reduce((sum, each) => sum + each, 0);
}
