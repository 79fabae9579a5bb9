/** Which pets can devour and be devoured. */
import { Config } from '#m/cfg/Config';
import { MsgBox } from '#m/ui/MsgBox';
import type { Pet2 } from '#types/proto';
import { PetM } from '../../PetM';
import { itemsOfCost } from '../../petReturns';
import { speciesName } from '../../petTexts';
import { canRiseInQuality } from '../../raisingBadges';

export interface DevourGroup {
  /** Of the main pet. */
  id: string;
  Pet: Pet2[];
  isgou: boolean;
}

/** One-key devouring leaves the rarer pets alone. */
const MOST_COMMON_RARITY = 3;
const QUALITIES = [7, 6, 5, 4, 3, 2, 1];

export const rarityOf = ({ IId }: Pet2) => PetM.I.petCfg(IId)?.Rarity ?? 1;
export const secondariesFor = (quality: number) => Config.I.Cfg_Pet2Quality_D[quality]?.Devour_Num ?? 0;
export const taxOf = (quality: number) => itemsOfCost(Config.I.Cfg_Pet2Quality_D[quality]?.Devour_Tax).at(0);
export const CanMainPet = () => PetM.I.sort([...PetM.I.petLis]);

export function ptByql(quality: number, commonOnly = false, unlockedOnly = false): Pet2[] {
  const isCommon = (pet: Pet2) => rarityOf(pet) <= MOST_COMMON_RARITY && canRiseInQuality(pet);
  return CanMainPet().filter(
    (pet) => pet.Q === quality && (!commonOnly || isCommon(pet)) && !(unlockedOnly && pet.Lock),
  );
}

export const isFree = ({ B, Lock }: Pet2) => !B && !Lock;

/** The pets that may be fed to this one, the least valuable first. */
export function secondariesOf(main: Pet2): Pet2[] {
  return PetM.I.petLis
    .filter((pet) => pet.Q === main.Q && pet.Id !== main.Id && isFree(pet))
    .sort((a, b) => rarityOf(a) - rarityOf(b) || a.PetType - b.PetType || a.IId - b.IId);
}

/** Main pets come from the best of a quality and secondaries from its worst, so no pet is used twice. */
export function OneTun(unlockedOnly = false): DevourGroup[] {
  const groups = QUALITIES.flatMap((quality) => {
    const size = secondariesFor(quality);
    const mains = ptByql(quality, true, unlockedOnly).sort((a, b) => b.Lock - a.Lock);
    const fodder = mains.toReversed();
    return mains
      .slice(0, size ? Math.floor(mains.length / (size + 1)) : 0)
      .map(({ Id }, at) => ({ id: Id, Pet: fodder.slice(at * size, (at + 1) * size), isgou: true }))
      .filter(({ Pet }) => Pet.every(isFree));
  });
  return unlockedOnly ? groups : groups.slice(0, Number(Config.I.Cfg_Config_Pet2_D.PetDevourNum));
}

/** The last of these pets' species that can still evolve, or 0. */
export function chargeMhw(pets: readonly Pet2[]): number {
  return pets.findLast(({ IId }) => PetM.I.chargePetEvo(IId) && !PetM.I.chargePetEvoed(IId))?.IId ?? 0;
}

/** Warns before a pet of that species is eaten. */
export function MhwMsg(speciesId: number, goOn: () => void): void {
  const row = Config.I.getPetEvolution(speciesId);
  if (row) MsgBox.Ask(`${speciesName(row.PetId)}可进阶为${speciesName(row.ToPetId)}，确定作为吞噬材料吗？`, goOn);
  else goOn();
}
