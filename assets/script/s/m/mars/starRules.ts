/** The rules of the star change that the client and the sandbox share. */
import type { Row } from '#m/cfg/Config';
import { String2Items } from '#m/uts/itemTexts';
import type { SkinsExtData } from '#types/proto';

type Position = Pick<SkinsExtData, 'Grade' | 'Level'>;

/** A node that waits until `count` war gods have reached the node `node` of the tier `tier`. */
export interface CompanyLimit {
  count: number;
  tier: number;
  node: number;
}

export function hasReached(at: Position | null | undefined, tier: number, node: number): boolean {
  const { Grade = 0, Level = 0 } = at ?? {};
  return Grade > tier || (Grade === tier && Level >= node);
}

/** Undefined when the row has no such limit, or these records of all war gods meet it. */
export function unmetLimit(
  row: Pick<Row<'Cfg_GoldChange_Warrior'>, 'LimitNum'> | undefined,
  records: readonly (Position | null | undefined)[],
): CompanyLimit | undefined {
  const [count = 0, tier = 0, node = 0] = (row?.LimitNum ?? '').split(':').map(Number);
  return records.filter((at) => hasReached(at, tier, node)).length < count ? { count, tier, node } : undefined;
}

/** The items that may pay a node's `CostSkin`: the skin's own, and its star-change item. */
export function materialsOf(skin: Row<'Cfg_Skin_Data'> | undefined, links: readonly Row<'Cfg_GoldChange_Skin'>[]) {
  const standIn = links.find(({ SkinId }) => SkinId === skin?.Id)?.Item;
  return [...new Set([skin?.UnlockItem ?? 0, standIn ?? 0])].filter(Boolean);
}

/** How many of an item a cost of "id:count|id:count" takes. */
export const countIn = (cost: string, itemId: number) =>
  String2Items(cost).reduce((sum, { id, num }) => sum + (id === itemId ? num : 0), 0);
