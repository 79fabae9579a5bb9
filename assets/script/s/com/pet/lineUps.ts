import { RnkCptM } from '#s/m/boss/rnkCpt/RnkCptM';
import { PetM } from '#s/m/pet/PetM';
import type { Pet2 } from '#types/proto';

/** The names of the line-ups in which the pet stands. */
export function lineUpsOf(pet: Pet2): string[] {
  const ranked = pet.BdjjIds.map((id) => `榜单竞技${RnkCptM.I.getMonsterConfigByJJId(id)?.Name ?? ''}阵容`);
  return [...(pet.B > 0 ? ['单人阵容'] : []), ...(PetM.I.petResTips(pet) ? ['组队阵容'] : []), ...ranked];
}

export const isHeldBack = (pet: Pet2) => pet.Lock === 1 || lineUpsOf(pet).length > 0;
