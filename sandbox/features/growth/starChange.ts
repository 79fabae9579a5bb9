/** What a war god's step asks beyond any other extension's. */
import type { Row } from '#m/cfg/Config';
import { String2Items } from '#m/uts/itemTexts';
import { FuncType } from '#s/m/grade/FuncType';
import { materialsOf, unmetLimit } from '#s/m/mars/starRules';
import { type Player, TAG, tables, userData } from '#sandbox/services';
import { MARS_TAG } from '#table/mars';
import type { SkinsExtData } from '#types/proto';

/**
 * A player without any extension list counts as having none.
 */
export const starChangesOf = (player: Player) =>
  ((userData(player).SkinsExt ?? []) as SkinsExtData[]).filter(({ FuncId }) => FuncId === FuncType.Warrior);

/** The tag that forbids the node with these materials, if any. */
export function refusalOfNode(player: Player, node: Row<'Cfg_GoldChange_Warrior'>, materials: string): number {
  if (unmetLimit(node, starChangesOf(player))) return MARS_TAG.fewGods;
  const allowed = materialsOf(tables.Cfg_Skin_Data[node.SkinId], tables.Cfg_GoldChange_Skin);
  const picked = String2Items(materials);
  // Each count must be above 0, or 5 of one and -2 of another would pass as 3 in the sum below.
  const fits = picked.every(({ id, num }) => allowed.includes(id) && num > 0);
  // The counts together must equal `CostSkin` exactly, neither less nor more: for 3, two of one
  // material and one of another will do.
  return fits && picked.reduce((sum, { num }) => sum + num, 0) === node.CostSkin ? TAG.done : MARS_TAG.wrongMaterials;
}
