/** What can be done for the fighting pets, as badges. */
import { Config, rowsOf } from '#m/cfg/Config';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { held } from '#s/m/bag/BagM';
import { canPay } from '#s/m/bag/costs';
import { FuncType } from '#s/m/grade/FuncType';
import { RId } from '#s/m/redDot/RId';
import type { Pet2 } from '#types/proto';
import { BATTLE_POSITIONS, PetBadge, PetFn } from './ids';
import { TALENTS } from './kinds';
import { PetM } from './PetM';

/**
 * A fully washed pet whose PetType is neither 3 nor 6 is still not perfect, so its wash badge can
 * go on showing.
 */
const LAST_FORMS = [3, 6];
/**
 * Both lists are indexed by battle position minus 1, so their order must follow the positions.
 */
const RAISING = [RId.Pet2_PY_1, RId.Pet2_PY_2, RId.Pet2_PY_3];
const LEVELLING = [RId.Pet_PY_LV_1, RId.Pet_PY_LV_2, RId.Pet_PY_LV_3];

const isOpen = (id: number) => OpenLmtM.CalcLimit(id, false);
const rarityOf = (speciesId: number) => PetM.I.petCfg(speciesId)?.Rarity ?? 0;

export const rarityRowOf = (speciesId: number) => Config.I.Cfg_Pet2_Devour_D[rarityOf(speciesId)];
/**
 * Each talent is held against its own Max field; a talent equal to its limit counts as done, and a
 * single one below it is enough to fail.
 */
export const isFullyWashed = (pet: Pet2) => TALENTS.every((talent) => pet[talent] >= pet[`Max${talent}`]);
/** No wash can give it anything more. */
export const isPerfect = (pet: Pet2) => isFullyWashed(pet) && LAST_FORMS.includes(pet.PetType);
export const nextRebirthOf = ({ IId, R }: Pet2) => PetM.I.gHvnCf(rarityOf(IId), R + 1);
/**
 * Without a rarity row the limit falls to 0, so a species that is not configured cannot rise.
 */
export const canRiseInQuality = ({ IId, Q }: Pet2) => Q < (rarityRowOf(IId)?.MaxQuality ?? 0);
export const pillCostOf = ({ Q }: Pet2) => Config.I.Cfg_Pet2Quality_D[Q]?.PillCost ?? '';

/** The badges of the cultivation window's tabs, and their sum. All are 0 for a resting pet. */
export function badgesAt(position: number) {
  // Position 2 gives at = 1, hence Pet2_PY_2 with the tabs Pet_PY_LV_2, Pet_Wash + 1 and
  // Pet_Rebirth + 1. The sums need the ids right after Pet_Wash and Pet_Rebirth to stay reserved
  // for the later positions.
  const at = position - 1;
  if (!position) return { all: 0, tabs: [0, 0, 0] };
  return { all: RAISING[at], tabs: [LEVELLING[at], PetBadge.Pet_Wash + at, PetBadge.Pet_Rebirth + at] };
}

export function holdsWash(pet: Pet2): boolean {
  const row = rarityRowOf(pet.IId);
  if (!row) return false;
  const { ItemId, ItemNum, Item2Id, Item2Num } = row;
  // Either item pays for a wash by itself. An Item2Id of 0 stands for no second item and must not
  // reach canPay.
  return canPay({ id: ItemId, num: ItemNum }) || (Item2Id > 0 && canPay({ id: Item2Id, num: Item2Num }));
}

/**
 * The order must match the tabs of badgesAt (level, wash, rebirth), because isDue picks a check by
 * tab index.
 */
const CHANCES: ((pet: Pet2) => boolean)[] = [
  (pet) => !PetM.I.gNLvEx(pet).b && [1, 2, 3].some((which) => held(PetM.I.gPLvIm(which)) > 0),
  (pet) => isOpen(PetFn.wash) && !isPerfect(pet) && holdsWash(pet),
  (pet) => {
    const next = nextRebirthOf(pet);
    // The level check wants the same gNLvEx flag to be false, so one pet does not light both tabs.
    return !!next && isOpen(PetFn.rebirth) && PetM.I.gNLvEx(pet).b && canPay(next.Cost);
  },
];

function canCompose(): boolean {
  // A species without a Compose_Num needs infinitely many fragments; a default of 0 would light
  // the badge with nothing held.
  return rowsOf(Config.I.Cfg_Pet2_D).some(
    ({ PetId, ChipId }) => held(ChipId) >= (rarityRowOf(PetId)?.Compose_Num ?? Number.POSITIVE_INFINITY),
  );
}

/**
 * Entries without a `when` have no condition of their own and serve as parents of others.
 */
export const raisingBadges = () => [
  { id: PetBadge.Pet_Main, parent: RId.PET2, when: () => isOpen(FuncType.Pet) },
  { id: RId.Pet_TU_Btn, parent: PetBadge.Pet_Main },
  { id: RId.Pet_TU_Jian, parent: RId.Pet_TU_Btn, when: () => isOpen(FuncType.Pet) && canCompose() },
  { id: RId.Pet_Tu_DSGL, parent: RId.Pet_TU_Btn, when: () => Boolean(PetM.I.chargePetEvolutionRed()) },
  ...BATTLE_POSITIONS.flatMap((position) => {
    const { all, tabs } = badgesAt(position);
    // FgPet is read at each check, not when the list is built, so a badge follows whichever pet
    // stands in the position by then.
    const isDue = (tab: number) => PetM.I.FgPet.some((pet) => pet.B === position && CHANCES[tab](pet));
    return [
      { id: all, parent: PetBadge.Pet_Main },
      ...tabs.map((id, tab) => ({ id, parent: all, when: () => isDue(tab) })),
    ];
  }),
];
