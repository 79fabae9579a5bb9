import { PIECES_BY_RARITY } from '#s/m/pet/ids';
import { Cfg_Pet2 } from './pet';

/** The pieces of which a pet is made, or one of several equal shares of them. */
export function petPieces(petId: number, shares = 1): string {
  const { ChipId = 0, Rarity = 0 } = Cfg_Pet2.find(({ PetId }) => PetId === petId) ?? {};
  return `${ChipId}:${Math.ceil((PIECES_BY_RARITY * Rarity) / shares)}`;
}
