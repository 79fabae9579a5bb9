import { Config, type Row } from '#m/cfg/Config';
import { PetM } from '#s/m/pet/PetM';
import type { Pet2 } from '#types/proto';

type ParkRow = Pick<Row<'Cfg_Sect_Pets_Data'>, 'PetId' | 'Type' | 'Rarity' | 'Quality'>;

/** From this type on a pet is a divine beast. */
export const DIVINE_TYPE = 4;

/** The pet of a park's table, as pet heads show it. */
export function shownPet(park: ParkRow | undefined): Pet2 | undefined {
  const species = park && Config.I.GetPetInfoById(park.PetId);
  if (!species) return undefined;
  const { Type, Rarity, Quality } = park;
  return PetM.I.gtCfgPetInfo({ ...species, Type, Rarity, Quality });
}
