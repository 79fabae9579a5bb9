/** The role's partners as a line-up of their own can take them. */
import { UNIT_TYPE } from '#m/cfg/battleKinds';
import { RoleM } from '#m/mgr/RoleM';
import { FairyM } from '#s/m/fairy/FairyM';
import { HeroM } from '#s/m/hero/HeroM';
import { OwnedPets } from '#s/m/pet/OwnedPets';
import { PetM } from '#s/m/pet/PetM';
import { RahiM } from '#s/m/rahi/RahiM';

export interface BatUnitData {
  UnitType: UNIT_TYPE;
  /** Of a pet, the species. */
  Id: number;
  Fv: number;
  Pos?: number;
  Quality?: number;
  SkinId?: number;
  /** A pet's own id. */
  IdStr?: string;
  Rarity?: number;
  PetType?: number;
}

export const UNIT_KINDS = [
  { type: UNIT_TYPE.Pet, name: '宠物' },
  { type: UNIT_TYPE.PetA, name: '天仙' },
  { type: UNIT_TYPE.Hero, name: '英雄' },
  { type: UNIT_TYPE.Alien, name: '异兽' },
];

/**
 * Two pets can be of one species, so pets are compared by their own id and the other kinds by
 * `Id`. An absent `b` is never the same.
 */
export const isSameUnit = (a: BatUnitData, b: BatUnitData | undefined) =>
  a.UnitType === b?.UnitType && (a.UnitType === UNIT_TYPE.Pet ? a.IdStr === b.IdStr : a.Id === b.Id);

/**
 * The list is copied first, so that sorting can't disturb the model's own order. In a pet record
 * `Id` is the single pet and `IId` the species, hence the swap.
 */
function PetToBatUnit(): BatUnitData[] {
  return PetM.I.sort([...PetM.I.petLis]).map(({ Id, IId, Q, R, B, PetType, H, A, D }) => ({
    UnitType: UNIT_TYPE.Pet,
    Id: IId,
    IdStr: Id,
    Pos: B,
    Quality: Q,
    Rarity: R,
    PetType,
    Fv: OwnedPets.I.formulas.worth([H, A, D]),
  }));
}

function PetAToBatUnit(): BatUnitData[] {
  const model = FairyM.I;
  const UnitType = UNIT_TYPE.PetA;
  const { PetAMergeId: Id, AwakeQuality: Quality } = model.merge;
  const SkinId = RoleM.I.d.Show_MergePetA_Skin;
  // With an id of 0 there is no merged entry, and the list holds just the single ones.
  const merged = Id > 0 ? [{ UnitType, Id, Pos: 0, Quality, Fv: model.getMergePetFv(Id), SkinId }] : [];
  const single = model.getFairActiveArr().map((entry) => ({
    UnitType,
    Id: entry.Cfg_Item.PetAId,
    Pos: entry.Get_Item?.B,
    Quality: entry.Cfg_Item.Quality,
    Fv: model.getFairyBattle(entry).FV,
  }));
  return [...merged, ...single];
}

const HeroToBatUnit = (): BatUnitData[] =>
  HeroM.I.gFightList().map((Id) => ({
    UnitType: UNIT_TYPE.Hero,
    Id,
    Quality: HeroM.I.gHero(Id)?.Quality,
    Fv: HeroM.I.gHeroFv(Id),
    SkinId: RoleM.I.d[`Show_Hero${Id as 1}_Skin`],
  }));

/**
 * The fight value is summed over the attribute sets, and an absent set counts as 0: 300, none and
 * 50 give 350.
 */
const AlienToBatUnit = (): BatUnitData[] =>
  RahiM.I.gFightList().map((Id) => ({
    UnitType: UNIT_TYPE.Alien,
    Id,
    Fv: RahiM.I.rahiAttr(Id).reduce((sum, set) => sum + (set?.fightValue ?? 0), 0),
  }));

/**
 * The entries are functions, so the models are read afresh at each request. A kind without an
 * entry gives an empty list in `getDtByType`; a new kind needs a row here as well as in
 * `UNIT_KINDS`.
 */
const SOURCES: Partial<Record<UNIT_TYPE, () => BatUnitData[]>> = {
  [UNIT_TYPE.Pet]: PetToBatUnit,
  [UNIT_TYPE.PetA]: PetAToBatUnit,
  [UNIT_TYPE.Hero]: HeroToBatUnit,
  [UNIT_TYPE.Alien]: AlienToBatUnit,
};

export const getDtByType = (type: UNIT_TYPE) => SOURCES[type]?.() ?? [];
