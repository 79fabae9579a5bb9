/** What each item unlocks or raises, and up to where. Client and server know from it how many of one a player can still use. */
import type { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { type ItemCount, numbersOf, String2Item, String2Items } from '#m/uts/itemTexts';
import { DRUG_CLASS } from '#s/m/fayBoy/ids';
import { drugLimit } from '#s/m/fayBoy/rules';
import { gAllStar, type HeroTables } from '#s/m/hero/rules';
import { WedItem } from '#s/m/marry/ids';
import { materialsOf } from '#s/m/mars/starRules';
import { PortraitSkin } from '#s/m/set/PortraitSkin';
import { SkinFn } from '#s/m/skin/ids';
import { SKINTYPE } from '#s/m/skin/kinds';
import { pillsIn } from '#s/m/yanJia/soulPills';
import { ConstItem, ItemType } from './itemKinds';

type Tables = HeroTables &
  Pick<
    Config,
    | 'Cfg_BaoWu_Data'
    | 'Cfg_Beast'
    | 'Cfg_Config_Data'
    | 'Cfg_Drop_Data'
    | 'Cfg_DrugBaseLimit_Data'
    | 'Cfg_DrugBase_Data'
    | 'Cfg_FaZheng_Data'
    | 'Cfg_GoldChange_Skin'
    | 'Cfg_GoldChange_Warrior'
    | 'Cfg_Intimacy_LevelUp_Data'
    | 'Cfg_King_Suit_Data'
    | 'Cfg_LampStone_Data'
    | 'Cfg_LimitCondition_Data'
    | 'Cfg_MP_Part'
    | 'Cfg_Partner_Data'
    | 'Cfg_PetAStar_Data'
    | 'Cfg_PetA_Data'
    | 'Cfg_Pet_Totem'
    | 'Cfg_PhotoBook'
    | 'Cfg_PhotoBookUp'
    | 'Cfg_QMDJ_ZhenFaStarUp_Data'
    | 'Cfg_QMDJ_ZhenFa_Data'
    | 'Cfg_RingSkillLevel_Data'
    | 'Cfg_RoleLevel_Data'
    | 'Cfg_SL_Data'
    | 'Cfg_SL_LevItem_Data'
    | 'Cfg_SL_Star_Data'
    | 'Cfg_SectSkillCost_Data'
    | 'Cfg_SectSkill_Data'
    | 'Cfg_SkinTitle'
    | 'Cfg_Skin_Data'
    | 'Cfg_SwordZhen_Data'
    | 'Cfg_WeddingItem_Data'
    | 'Cfg_WeddingRingGMLevel_Data'
    | 'Cfg_WeddingRingGear_Data'
    | 'Cfg_WeddingRingLevel_Data'
    | 'Cfg_WeddingRingSkill_Data'
    | 'Cfg_WeddingRoomGear_Data'
    | 'Cfg_WeddingRoomLevel_Data'
    | 'Cfg_WeddingTokenGear_Data'
    | 'Cfg_WeddingTokenLevel_Data'
    | 'Cfg_WeddingTokenSkill_Data'
    | 'Cfg_WeddingToken_Data'
    | 'Cfg_YanJiaCore_Data'
    | 'Cfg_YanJiaCore_Star_Data'
    | 'Cfg_YanJiaSuit_Data'
    | 'Cfg_YanJiaSuit_Forge_Data'
    | 'Cfg_YanJiaSuit_Lev_Data'
    | 'Cfg_YanJia_SoldierSoul_Data'
    | '_Cfg_Reborn'
    | '_Cfg_SkinSuitId'
  >;

/** A step takes so many of the item, and brings the thing to `at`. */
interface Step {
  at: number;
  count: number;
}

/** Something that takes the item. */
interface Use {
  item: number;
  id: number;
  steps: readonly Step[];
}

const ONCE: readonly Step[] = [{ at: 1, count: 1 }];
/** Any number of them can be owned. */
const ENDLESS: readonly Step[] = [{ at: Infinity, count: Infinity }];
const ROLE_KINDS: number[] = [SkinFn.fashion, SkinFn.outfit];
/** The `ConditionFunc` of a condition that is met by handing items over. */
const HANDED_OVER = 27;

const oneEach = (top: number): Step[] => Array.from({ length: top }, (_, at) => ({ at: at + 1, count: 1 }));
/** Where a role stands on the road of rebirths, a skin on that of its extension, and the dragon on those of its levels and stars. */
export const placeOf = (tier: number, step: number) => 100 * tier + step;

/** What the steps of one thing take, where each may take several items. */
function usesIn(id: number, costs: readonly { at: number; cost?: string }[]): Use[] {
  const taken = costs.flatMap(({ at, cost }) =>
    String2Items(cost).map(({ id: item, num: count }) => ({ item, at, count })),
  );
  return [...new Set(taken.map(({ item }) => item))].map((item) => ({
    item,
    id,
    steps: taken.filter((step) => step.item === item),
  }));
}

/** Spare rings raise the worn one's resonance, up to its top. From then on only a better ring is of use to the couple. */
export const needsNoRing = (
  { Cfg_WeddingRingGMLevel_Data }: Pick<Tables, 'Cfg_WeddingRingGMLevel_Data'>,
  { Gear, GmLevel }: { Gear: number; GmLevel: number },
  gear: number,
): boolean => Gear >= gear && !Cfg_WeddingRingGMLevel_Data[GmLevel + 1];

/** What the couple feeds takes as much as it likes, up to its last level. */
const fed = (tables: Tables, kind: WedItem, id: number, top = 0): Use[] => [
  { item: tables.Cfg_WeddingItem_Data[kind]?.ItemId ?? 0, id, steps: [{ at: top, count: Infinity }] },
];

/** The star at which a skin stops, whatever its extension allows. */
export function topStarOf(
  { Cfg_Config_Data }: Pick<Tables, 'Cfg_Config_Data'>,
  { Type, IsSuit }: { Type: number; IsSuit: number },
): number {
  if (Type in PortraitSkin) return Number(Cfg_Config_Data.SkinLevel_HeadFram) || 0;
  const isOfRole = ROLE_KINDS.includes(Type) || IsSuit > 0;
  return Number(isOfRole ? Cfg_Config_Data.SkinLevel_Role : Cfg_Config_Data.SkinLevel_Grade) || 0;
}

function unlockedByCondition(tables: Tables, id: number, conditionId: number): Use[] {
  const { ConditionFunc, Param1 = 0, Param2 = 0 } = tables.Cfg_LimitCondition_Data[conditionId] ?? {};
  return ConditionFunc === HANDED_OVER ? [{ item: Param1, id, steps: [{ at: 1, count: Param2 }] }] : [];
}

/** By the kind of thing. Something new that an item unlocks or raises needs a line here, and one for each `Owner`. */
const USES = {
  fairy: (tables: Tables) => tables.Cfg_PetA_Data.map((row) => ({ item: row.UnlockItem, id: row.PetAId, steps: ONCE })),
  /** Her fragments also unlock her. */
  fairyStar: (tables: Tables) =>
    tables.Cfg_PetA_Data.map((row) => ({
      item: row.StarUpItem,
      id: row.PetAId,
      steps: [
        { at: 1, count: String2Item(row.UnlockItemTatter).num },
        ...(tables.Cfg_PetAStar_Data[row.PetAId] ?? []).map(({ Star, NeedNum }) => ({ at: Star, count: NeedNum })),
      ],
    })),
  kid: (tables: Tables) =>
    rowsOf(tables.Cfg_Partner_Data).map((row) => ({ item: row.UnlockItem, id: row.Id, steps: ONCE })),
  title: (tables: Tables) =>
    rowsOf(tables.Cfg_SkinTitle).map((row) => ({
      item: row.UnlockItem,
      id: row.Id,
      steps: row.CanLevelUp ? oneEach(Number(tables.Cfg_Config_Data.SkinLevel_Title)) : ONCE,
    })),
  skin(tables: Tables) {
    const isInWhole = (skinId: number) => tables._Cfg_SkinSuitId[skinId]?.Type === SKINTYPE.HD;
    const isFirst = (skinId: number) => numbersOf(tables._Cfg_SkinSuitId[skinId]?.SkinRequire)[0] === skinId;
    return rowsOf(tables.Cfg_Skin_Data).flatMap((row) => {
      if (!isInWhole(row.Id)) return { item: row.UnlockItem, id: row.Id, steps: oneEach(topStarOf(tables, row)) };
      // One item unlocks all parts, and they have no stars.
      return isFirst(row.Id) ? { item: row.UnlockItem, id: row.Id, steps: ONCE } : [];
    });
  },
  /** Some nodes of a war god's star change take his own token, or what stands in for it. */
  starChange: (tables: Tables) =>
    rowsOf(tables.Cfg_GoldChange_Warrior).flatMap((grades) => {
      const nodes = rowsOf(grades).flat();
      const id = nodes[0]?.SkinId ?? 0;
      const steps = nodes.map(({ GCGrade, GCLevel, CostSkin }) => ({ at: placeOf(GCGrade, GCLevel), count: CostSkin }));
      return materialsOf(tables.Cfg_Skin_Data[id], tables.Cfg_GoldChange_Skin).map((item) => ({ item, id, steps }));
    }),
  circle: (tables: Tables) =>
    rowsOf(tables.Cfg_FaZheng_Data).map((row) => ({
      item: row.ItemId,
      id: row.Id,
      steps: numbersOf(row.Costs).map((count, at) => ({ at: at + 1, count })),
    })),
  card: (tables: Tables) =>
    rowsOf(tables.Cfg_PhotoBook).map((row) => ({
      item: row.UnlockItem,
      id: row.Id,
      steps: rowsOf(tables.Cfg_PhotoBookUp[row.Class]?.[row.Quality]).map(({ Star, NeedNum }) => ({
        at: Star,
        count: Star === 1 ? 1 : NeedNum,
      })),
    })),
  hero: (tables: Tables) =>
    rowsOf(tables.Cfg_Hero).map((row) => {
      const first = gAllStar(row.Quality, 1);
      const stars = rowsOf(tables.Cfg_HeroStar).map(({ Quality, Star, NeedNum }) => ({
        at: gAllStar(Quality, Star),
        count: NeedNum,
      }));
      return {
        item: row.UnLockItem,
        id: row.Id,
        steps: [{ at: first, count: 1 }, ...stars.filter(({ at }) => at > first)],
      };
    }),
  core: (tables: Tables) =>
    rowsOf(tables.Cfg_YanJiaCore_Data).map((row) => ({
      item: row.UnLockItem,
      id: row.Id,
      steps: rowsOf(tables.Cfg_YanJiaCore_Star_Data)
        .filter(({ Id }) => Id === row.Id)
        .map(({ Star, CostItem }) => ({ at: Star, count: Star === 1 ? 1 : String2Item(CostItem).num })),
    })),
  /** A piece of the mecha, by its item: it is forged, which is its first level, and then raised. */
  mechaPiece: (tables: Tables) =>
    rowsOf(tables.Cfg_YanJiaSuit_Data).flatMap(({ Typ, SuitItemId }) => {
      const levels = rowsOf(tables.Cfg_YanJiaSuit_Lev_Data)
        .filter((row) => row.Typ === Typ && row.Level > 1)
        .map(({ Level, CostItem }) => ({ at: Level, cost: CostItem }));
      return numbersOf(SuitItemId).flatMap((id) =>
        usesIn(id, [{ at: 1, cost: tables.Cfg_YanJiaSuit_Forge_Data[id]?.CostItem }, ...levels]),
      );
    }),
  /** By the pills that it has eaten. */
  soldierSoul: (tables: Tables) =>
    tables.Cfg_YanJia_SoldierSoul_Data.filter(({ Lev }) => Lev === 0).map(({ Id, ItemId }) => ({
      item: ItemId,
      id: Id,
      steps: oneEach(pillsIn(tables, { Id, Lev: Infinity, Count: 0 })),
    })),
  /** Up to what the best toy master allows. */
  kidDrug: (tables: Tables) =>
    rowsOf(tables.Cfg_DrugBase_Data[DRUG_CLASS]).map((row) => ({
      item: row.ItemId,
      id: row.Type,
      steps: oneEach(drugLimit(tables, row, Infinity)),
    })),
  /** As much food as it likes, up to its last level. */
  dragonLevel(tables: Tables) {
    const { Grade = 0, MaxLev = 0 } = rowsOf(tables.Cfg_SL_Data).at(-1) ?? {};
    const steps = [{ at: placeOf(Grade, MaxLev), count: Infinity }];
    return rowsOf(tables.Cfg_SL_LevItem_Data).map((row) => ({ item: row.Id, id: 0, steps }));
  },
  dragonGrade: (tables: Tables) =>
    usesIn(
      0,
      rowsOf(tables.Cfg_SL_Data).map(({ Grade, RankCostItem }) => ({ at: Grade, cost: RankCostItem })),
    ),
  dragonStar: (tables: Tables) =>
    usesIn(
      0,
      rowsOf(tables.Cfg_SL_Star_Data).map(({ Star, Node, StarCostItem, BreakCostItem }) => ({
        at: placeOf(Star, Node),
        cost: Node ? BreakCostItem : StarCostItem,
      })),
    ),
  /** Its first star is the second step. */
  formation: (tables: Tables) =>
    rowsOf(tables.Cfg_QMDJ_ZhenFa_Data).map((row) => {
      const { id: item, num: count } = String2Item(row.NeedItem);
      const stars = rowsOf(tables.Cfg_QMDJ_ZhenFaStarUp_Data).map(({ Star, StarUpItemNum }) => ({
        at: Star + 1,
        count: StarUpItemNum,
      }));
      return { item, id: row.Id, steps: [{ at: 1, count }, ...stars] };
    }),
  weddingToken: (tables: Tables) =>
    tables.Cfg_WeddingToken_Data.map((row) => ({
      item: row.UnlockItem,
      id: row.Id,
      steps: oneEach(tables.Cfg_WeddingTokenGear_Data[row.Id]?.length ?? 0),
    })),
  weddingTokenLevel: (tables: Tables) =>
    tables.Cfg_WeddingToken_Data.flatMap(({ Id }) =>
      fed(tables, WedItem.token, Id, tables.Cfg_WeddingTokenLevel_Data[Id]?.length),
    ),
  /** By the places of token and skill. */
  weddingTokenSkill: (tables: Tables) =>
    tables.Cfg_WeddingToken_Data.flatMap(({ Id }) =>
      rowsOf(tables.Cfg_WeddingTokenSkill_Data[Id]).flatMap((levels) =>
        usesIn(
          placeOf(Id, levels[0].SkillId),
          levels.map(({ ItemId, ItemNum }, at) => ({ at: at + 1, cost: ItemNum ? `${ItemId}:${ItemNum}` : '' })),
        ),
      ),
    ),
  /** By its gear. */
  spareRing: (tables: Tables) =>
    rowsOf(tables.Cfg_WeddingRingGear_Data).map(({ Level, ItemId }) => ({
      item: ItemId,
      id: Level,
      steps: [{ at: 1, count: Infinity }],
    })),
  weddingRing: (tables: Tables) => fed(tables, WedItem.ring, 0, rowsOf(tables.Cfg_WeddingRingLevel_Data).at(-1)?.Level),
  weddingRingSkill: (tables: Tables) =>
    rowsOf(tables.Cfg_WeddingRingSkill_Data).flatMap(({ Id, Max_Level }) =>
      usesIn(
        Id,
        oneEach(Max_Level).map(({ at }) => ({
          at,
          cost: tables.Cfg_RingSkillLevel_Data.find((row) => at <= row.Max_Level)?.Item_Id,
        })),
      ),
    ),
  house: (tables: Tables) =>
    usesIn(
      0,
      rowsOf(tables.Cfg_WeddingRoomLevel_Data).map(({ Id, Item, Num }) => ({ at: Id, cost: `${Item}:${Num}` })),
    ),
  /** The last one cannot be rebuilt. */
  houseGear: (tables: Tables) =>
    usesIn(
      0,
      rowsOf(tables.Cfg_WeddingRoomGear_Data)
        .slice(0, -1)
        .map(({ Id, ItemID, Num }) => ({ at: Id + 1, cost: `${ItemID}:${Num}` })),
    ),
  intimacy: (tables: Tables) =>
    fed(tables, WedItem.intimacy, 0, rowsOf(tables.Cfg_Intimacy_LevelUp_Data).at(-1)?.Level),
  /** Its first level is free. */
  sectSkill: (tables: Tables) =>
    rowsOf(tables.Cfg_SectSkill_Data).flatMap(({ Id, Max_Level }) =>
      usesIn(
        Id,
        rowsOf(tables.Cfg_SectSkillCost_Data)
          .filter(({ Level }) => Level > 1 && Level <= Max_Level)
          .map(({ Level, Cost }) => ({ at: Level, cost: Cost })),
      ),
    ),
  /** What is worn or inlaid, by its item. */
  worn: (tables: Tables) => [
    ...rowsOf(tables.Cfg_King_Suit_Data).flatMap(({ Jades }) =>
      numbersOf(Jades).map((item) => ({ item, id: item, steps: ONCE })),
    ),
    ...itemsOfTypes(tables, ItemType.Emblem).map(({ Id }) => ({ item: Id, id: Id, steps: ENDLESS })),
  ],
  swordFormation: (tables: Tables) =>
    rowsOf(tables.Cfg_SwordZhen_Data).flatMap(({ Id, ActCond }) => unlockedByCondition(tables, Id, ActCond)),
  totem: (tables: Tables) =>
    tables.Cfg_Pet_Totem.flatMap(({ TotemId, UnlockId }) => unlockedByCondition(tables, TotemId, UnlockId)),
  treasure: (tables: Tables) =>
    rowsOf(tables.Cfg_BaoWu_Data).map((row) => ({ item: row.NeedItemId, id: row.Id, steps: ONCE })),
  /** By its socket. */
  lampStone: (tables: Tables) =>
    rowsOf(tables.Cfg_LampStone_Data).flatMap((levels) =>
      rowsOf(levels).map(({ Pos, Level, NeedItemId, NeedItemNum }) => ({
        item: NeedItemId,
        id: Pos,
        steps: [{ at: Level, count: NeedItemNum }],
      })),
    ),
  /** A part of a name plate, by its item. */
  platePart: (tables: Tables) =>
    rowsOf(tables.Cfg_MP_Part).flatMap((parts) =>
      rowsOf(parts).map(({ ItemId }) => ({ item: ItemId, id: ItemId, steps: ONCE })),
    ),
  beast: (tables: Tables) =>
    rowsOf(tables.Cfg_Beast).map((row) => ({ item: Number(row.UnlockItem), id: row.Id, steps: ONCE })),
  pet: (tables: Tables) =>
    itemsOfTypes(tables, ItemType.Pet, ItemType.PetEgg).flatMap(({ Id, DetailId }) =>
      DetailId ? { item: Id, id: DetailId, steps: ENDLESS } : [],
    ),
  /** Of the role. Whatever is taken for its experience has had its day at the top. */
  level: (tables: Tables) => {
    const steps = rowsOf(tables.Cfg_RoleLevel_Data).slice(0, -1);
    return [{ item: ConstItem.Exp, id: 0, steps: steps.map(({ Level, Exp }) => ({ at: Level + 1, count: Exp })) }];
  },
  /** The pills of a stage lead to the next. */
  rebirth: (tables: Tables) => {
    const stages = rowsOf(tables._Cfg_Reborn).flatMap((rows) => rowsOf(rows));
    return stages.slice(1).map(({ Reborn, Break }, at) => ({
      item: stages[at].NeedItemId,
      id: 0,
      steps: [{ at: placeOf(Reborn, Break), count: stages[at].NeedItemCount }],
    }));
  },
} satisfies Record<string, (tables: Tables) => readonly Use[]>;

type Kind = keyof typeof USES;

/** What a player has: of each kind, how far a thing has come, 0 while he does not own it. */
export type Owner = Record<Kind, (id: number) => number> & {
  /** How many of an item lie in the bag. */
  held(itemId: number): number;
};

const itemsOfTypes = (tables: Tables, ...types: number[]) =>
  rowsOf(tables.Cfg_Item_Data).filter(({ Type }) => types.includes(Type));

type Known = Map<number, (Use & { kind: Kind })[]>;
const known = new WeakMap<Tables, Known>();

function usesOf(tables: Tables, itemId: number) {
  let byItem = known.get(tables);
  if (!byItem) {
    byItem = new Map();
    for (const kind of Object.keys(USES) as Kind[])
      for (const use of USES[kind](tables)) byItem.set(use.item, [...(byItem.get(use.item) ?? []), { ...use, kind }]);
    known.set(tables, byItem);
  }
  return byItem.get(itemId) ?? [];
}

/** How many of the item the player's things still take; Infinity for one that unlocks and raises nothing. */
export function usesAhead(tables: Tables, itemId: number, owner: Owner): number {
  const uses = usesOf(tables, itemId);
  if (uses.length > 0) {
    const steps = uses.flatMap(({ kind, id, steps }) => steps.filter(({ at }) => at > owner[kind](id)));
    return steps.reduce((sum, { count }) => sum + count, 0);
  }
  const { UseDropId = 0, Type = 0 } = tables.Cfg_Item_Data[itemId] ?? {};
  const contents = (UseDropId && tables.Cfg_Drop_Data[UseDropId]) || [];
  if (contents.length === 0) return Infinity;
  const openings = contents.map(({ DropItemId: id, DropNum: num }) => purchasesLeft(tables, [{ id, num }], owner));
  return Type === ItemType.Choice ? openings.reduce((sum, count) => sum + count, 0) : Math.max(...openings);
}

/** How many more of an item the player could use than he has. */
export function usesLeft(tables: Tables, itemId: number, owner: Owner): number {
  return Math.max(0, usesAhead(tables, itemId, owner) - owner.held(itemId));
}

/** How often goods can be bought before all that they hold is of no use. */
export function purchasesLeft(tables: Tables, goods: readonly ItemCount[], owner: Owner): number {
  return Math.max(...goods.map(({ id, num }) => Math.ceil(usesLeft(tables, id, owner) / num)));
}

/** Of what the item unlocks, how much the player owns: one, or a number of pets. */
export function ownedOf(tables: Tables, itemId: number, owner: Owner): number {
  const counts = usesOf(tables, itemId).map(({ kind, id, steps }) => {
    const reached = owner[kind](id);
    return steps === ENDLESS ? reached : Math.min(1, reached);
  });
  return Math.max(0, ...counts);
}
