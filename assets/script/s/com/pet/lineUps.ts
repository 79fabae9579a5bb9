import { RoleM } from '#m/mgr/RoleM';
import { single } from '#m/uts/single';
import { RnkCptM } from '#s/m/boss/rnkCpt/RnkCptM';
import { XLSLM } from '#s/m/fuBen/xlsl/XLSLM';
import { croTTiM } from '#s/m/newAct/crosTTi/croTTiM';
import { PetM } from '#s/m/pet/PetM';
import { PetN } from '#s/m/pet/PetN';
import { TePtM } from '#s/m/temPrt/TePtM';
import type { Pet2 } from '#types/proto';

/** The names of the line-ups in which the pet stands. */
export function lineUpsOf(pet: Pet2): string[] {
  const ranked = pet.BdjjIds.map((id) => `榜单竞技${RnkCptM.I.getMonsterConfigByJJId(id)?.Name ?? ''}阵容`);
  return [
    ...(pet.B > 0 ? ['单人阵容'] : []),
    ...(PetM.I.petResTips(pet) ? ['组队阵容'] : []),
    ...(PetM.I.ToteSZPetLi.some(({ PetId }) => PetId === pet.Id) ? ['宠物图腾'] : []),
    ...(RoleM.I.toteHelpPets.includes(pet.Id) ? ['家族外援'] : []),
    ...ranked,
    ...croTTiM.I.teamsWith(pet.Id).map((team) => `跨服天梯${team}队阵容`),
    ...(XLSLM.I.holds(pet.Id) ? ['仙林阵容'] : []),
  ];
}

/** Locked, lent to the family, or in a line-up or a totem, whose place is empty once the pet is gone. */
export const isHeldBack = (pet: Pet2) => pet.Lock === 1 || lineUpsOf(pet).length > 0;

/** The pets that are held back, and that the player has agreed to give away all the same. */
class Promised extends Set<string> {}

export const isPromised = ({ Id }: Pet2) => single(Promised).has(Id);

/** Nothing changes for the pet until it is really given away. */
export function promise({ Id }: Pet2): void {
  single(Promised).add(Id);
}

/** Runs before the request that gives these pets away: those that were promised are unlocked, and leave their line-ups. */
export function withdrawPromised(ids: readonly string[]): void {
  for (const id of ids) {
    const pet = PetM.I.gPById(id);
    if (!pet || !single(Promised).delete(id)) continue;
    PetN.I.setFree(pet);
    if (PetM.I.petResTips(pet)) TePtM.I.fightDown(id);
    if (pet.BdjjIds.length > 0) RnkCptM.I.fightDownByPet(id);
  }
}
