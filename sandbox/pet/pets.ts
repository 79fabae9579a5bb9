/** The player's pet records, for every feature that gives, changes or uses up a pet. */
import { WHOLE } from '#m/uts/numbers';
import { type PetAttrs, PetFormulas } from '#s/m/pet/PetFormulas';
import { between, luck, type Player, postMail, secondsOf, slice, TAG, tables } from '#sandbox/services';
import { PET_TAG } from '#table/pet';
import { type Pet2, ProtoId } from '#types/proto';
import { isLinedUp } from './lineUp';

export const formulas = new PetFormulas(tables);

/** A new pet's growth and talents lie in this part of their caps. */
export const BORN_WITH = [6000, 8000] as const;

const state = slice(() => ({ pets: [] as Pet2[], made: 0 }));

export const petsOf = (player: Player): readonly Pet2[] => state(player).pets;
export const petOf = (player: Player, id: string) => petsOf(player).find(({ Id }) => Id === id);

export function fightersOf(player: Player): Pet2[] {
  const fighters = petsOf(player).filter(({ B }) => B);
  return fighters.sort((a, b) => a.B - b.B);
}

/** What its pieces give a pet that has worn any. */
export const equipmentShares = new WeakMap<Pet2, () => PetAttrs>();

/** Brings caps and attributes up to date. Call it after any change, and send what it answers. */
export function settled(pet: Pet2): Pet2 {
  const caps = formulas.caps(pet);
  for (const name of ['Grow', 'ATalent', 'DTalent', 'HTalent'] as const) {
    pet[`Max${name}`] = caps[name];
    pet[name] = Math.min(pet[name], caps[name]);
  }
  return formulas.settle(pet, equipmentShares.get(pet)?.());
}

function newPet(player: Player, IId: number, fields: Partial<Pet2>): Pet2 {
  const { Type = 1, Quality = 1 } = tables.Cfg_Pet2_D[IId] ?? {};
  const pet = formulas.perfect({ IId, PetType: Type, Q: Quality, L: 1, R: 0, ...fields });
  for (const name of ['Grow', 'ATalent', 'DTalent', 'HTalent'] as const) {
    pet[name] = Math.floor((pet[name] * between(luck(player, 'pet'), ...BORN_WITH)) / WHOLE);
  }
  const Id = `pet${++state(player).made}`;
  return settled({ ...pet, Id, IsNew: 1, TimeStamp: secondsOf(player), ...fields });
}

/** Answers those that found room; the others come by mail. `quiet` opens no popup. */
export function grantPets(player: Player, speciesIds: number[], { fields = {} as Partial<Pet2>, quiet = false } = {}) {
  const { pets } = state(player);
  const known = speciesIds.flatMap((id) => tables.Cfg_Pet2_D[id] ?? []);
  const room = Math.max(tables.Cfg_Config_Pet2_D.PetListMax - pets.length, 0);
  const given = known.slice(0, room).map(({ PetId }) => newPet(player, PetId, fields));
  pets.push(...given);
  if (given.length) player.send(ProtoId.S2CUnlockNewPet2_ID, { Pet2: given, IsShow: Number(quiet) });
  if (known.length > room) {
    const goods = known.slice(room).map(({ UnlockItem }) => ({ IId: UnlockItem, N: 1 }));
    postMail(player, { title: '宠物栏已满', text: '这些灵宠暂时寄养在此，腾出位置后即可领回。', goods });
    player.send(ProtoId.S2CPetListFullTips_ID, {});
  }
  return given;
}

/** The tag with which using a pet up is refused, or `TAG.done`. */
export function whyKept(player: Player, id: string): number {
  const pet = petOf(player, id);
  if (!pet) return PET_TAG.notOwned;
  if (pet.B || isLinedUp(player, id)) return PET_TAG.fighting;
  return pet.Lock ? PET_TAG.locked : TAG.done;
}

/** Takes records back into the list that have left it. */
export function restorePets(player: Player, pets: readonly Pet2[]): void {
  state(player).pets.push(...pets);
}

export function removePets(player: Player, ids: readonly string[]): void {
  state(player).pets = petsOf(player).filter(({ Id }) => !ids.includes(Id));
}
