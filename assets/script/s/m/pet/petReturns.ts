/** What recycling a pet gives back. The sandbox pays by the same rules. */
import type { Config } from '#m/cfg/Config';
import { String2Items } from '#m/uts/itemTexts';
import { ItemType } from '#s/m/bag/itemKinds';
import type { ItemInfo, Pet2 } from '#types/proto';

type Tables = Pick<
  Config,
  'Cfg_Item_Data' | 'Cfg_Pet2Quality_D' | 'Cfg_Pet2Skill_D' | 'Cfg_Pet2Skill_D2' | 'Cfg_PetEvolution'
>;

/** What went into a pet. */
interface Spent {
  /** The pets, with the skills that they had learned, and pills that raised its quality. */
  onQuality: ItemInfo[];
  /** It stays in the species, and comes back only with the pet's release. */
  onEvolution: ItemInfo[];
  /** All the rest. */
  onRaising: ItemInfo[];
}

/** One entry for each item, in the order of their first mention. */
export function merged(items: readonly ItemInfo[]): ItemInfo[] {
  const counts = new Map<number, number>();
  for (const { ItemId, ItemNum } of items) counts.set(ItemId, (counts.get(ItemId) ?? 0) + ItemNum);
  return [...counts].map(([ItemId, ItemNum]) => ({ ItemId, ItemNum }));
}

export const itemsOfCost = (cost: string | undefined): ItemInfo[] =>
  String2Items(cost).map(({ id, num }) => ({ ItemId: id, ItemNum: num }));

export function spentOn(tables: Tables, { RaiseUpItem }: Pet2): Spent {
  const pills = Object.values(tables.Cfg_Pet2Quality_D).flatMap((row) => itemsOfCost(row?.PillCost));
  const evolving = Object.values(tables.Cfg_PetEvolution).flatMap((row) => itemsOfCost(row?.Cost));
  const isForQuality = ({ ItemId }: ItemInfo) =>
    tables.Cfg_Item_Data[ItemId]?.Type === ItemType.Pet ||
    ItemId in tables.Cfg_Pet2Skill_D2 ||
    pills.some((pill) => pill.ItemId === ItemId);
  const isForEvolution = ({ ItemId }: ItemInfo) => evolving.some((cost) => cost.ItemId === ItemId);
  const all = merged(RaiseUpItem);
  return {
    onQuality: all.filter(isForQuality),
    onEvolution: all.filter(isForEvolution),
    onRaising: all.filter((item) => !isForQuality(item) && !isForEvolution(item)),
  };
}

export function booksOf(tables: Tables, skills: Pet2['S']): ItemInfo[] {
  return skills.flatMap(({ I }) => tables.Cfg_Pet2Skill_D[I] ?? []).map(({ ItemId }) => ({ ItemId, ItemNum: 1 }));
}

export function yieldOfBooks(tables: Tables, books: readonly ItemInfo[]): ItemInfo[] {
  const gains = books.flatMap(({ ItemId, ItemNum }) =>
    itemsOfCost(tables.Cfg_Pet2Skill_D2[ItemId]?.Recycle).map((gain) => ({ ...gain, ItemNum: gain.ItemNum * ItemNum })),
  );
  return merged(gains);
}
