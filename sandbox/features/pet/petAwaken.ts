/*
 * Raises a pet's awakening by one stage in exchange for other pets and items. `awaken` first
 * matches the client's materials to the cost, then takes them, notes them as paid for this pet and
 * rewrites its fields. The note has to hold the whole payment, since undoing an awakening answers
 * from it.
 */
import { SLOT_MARK } from '#s/m/pet/awaken/awakenCosts';
import { PetFn } from '#s/m/pet/ids';
import { feature, grant, isOpen, type Player, pay, TAG } from '#sandbox/services';
import { PET_TAG } from '#table/pet';
import { AWAKEN_ITEM, AWAKEN_TAG } from '#table/petAwaken';
import type { Pet2 } from '#types/proto';
import { awakenCosts, notePayment } from './awakening';
import { petOf, removePets, settled, whyKept } from './pets';

const VETERAN_ITEMS = 12;

function awaken(player: Player, pet: Pet2, materials: string[]): number {
  if (!isOpen(player, PetFn.awakening)) return TAG.closed;
  if (!awakenCosts.qualifies(pet)) return AWAKEN_TAG.unfit;
  const cost = awakenCosts.costOf(pet.Awaken + 1);
  if (!cost) return TAG.atTop;
  // One place for each unit of the cost: counts of 2 and 1 give the slots 0, 0, 1, so three
  // materials must come in that order.
  const places = cost.flatMap(({ code, count }, slot) => Array.from({ length: count }, () => ({ code, slot })));
  if (places.length !== materials.length) return AWAKEN_TAG.wrongMaterials;

  const pets: Pet2[] = [];
  const items = new Map<number, number>();
  for (const [at, { code, slot }] of places.entries()) {
    const itemId = awakenCosts.itemFor(code);
    const material = petOf(player, materials[at]);
    // An item stands in for a pet where the client sends the mark with the slot's number.
    // Otherwise the material is a pet's id, and no pet counts twice.
    if (itemId && materials[at] === SLOT_MARK + slot) items.set(itemId, (items.get(itemId) ?? 0) + 1);
    else if (material && !pets.includes(material) && awakenCosts.pays(material, code, pet)) pets.push(material);
    else return AWAKEN_TAG.wrongMaterials;
  }
  const ids = pets.map(({ Id }) => Id);
  const amounts = [...items].map(([IId, N]) => ({ IId, N }));
  // `pay` comes last because it takes the items: it runs only if no pet has a reason to be kept,
  // and the pets go only once it has succeeded.
  const refusal = ids.map((id) => whyKept(player, id)).find(Boolean) ?? pay(player, amounts);
  if (refusal) return refusal;
  removePets(player, ids);
  notePayment(player, pet.Id, { pets, items: amounts });
  settled(Object.assign(pet, awakenCosts.fieldsAt(pet, pet.Awaken + 1)));
  return TAG.done;
}

export default feature({
  client: 's/m/pet',
  onVeteran: (player) =>
    grant(
      player,
      Object.values(AWAKEN_ITEM).map((IId) => ({ IId, N: VETERAN_ITEMS })),
    ),
  answers: {
    C2SPetAwaken(player, { Id, Materials }, respond) {
      const pet = petOf(player, Id);
      const Tag = pet ? awaken(player, pet, Materials.split('|')) : PET_TAG.notOwned;
      respond(Tag ? { Tag } : { Pet2: pet });
    },
  },
});
