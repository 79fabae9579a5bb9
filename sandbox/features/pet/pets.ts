/** The player's pet records, for every feature that gives, changes or uses up a pet. */
import { WHOLE } from '#m/uts/numbers';
import { TALENTS } from '#s/m/pet/kinds';
import { type PetAttrs, PetFormulas } from '#s/m/pet/PetFormulas';
import { itemsOfCost, merged } from '#s/m/pet/petReturns';
import { between, luck, type Player, postMail, secondsOf, slice, TAG, tables } from '#sandbox/services';
import { PET_TAG } from '#table/pet';
import { range } from '#table/rows';
import { type ItemInfo, type Pet2, ProtoId } from '#types/proto';

export const formulas = new PetFormulas(tables);

/** A new pet's growth and talents lie in this part of their caps. */
const BORN_WITH = [6000, 8000] as const;

interface Birth {
  Q: number;
  /** See `talentShares`. */
  talents: number[];
}

const state = slice(() => ({ pets: [] as Pet2[], made: 0, births: new Map<string, Birth>() }));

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

/** The part of each cap that the pet has reached. */
export const talentShares = (pet: Pet2) => TALENTS.map((talent) => pet[talent] / pet[`Max${talent}`]);

/** Brings the talents to these parts of the present caps. */
export function setTalents(pet: Pet2, shares: readonly number[]): void {
  settled(pet);
  for (const [at, talent] of TALENTS.entries()) pet[talent] = Math.round(pet[`Max${talent}`] * shares[at]);
}

/** What the pet was born with, to which recycling brings it back. */
export const birthOf = (player: Player, pet: Pet2): Birth =>
  state(player).births.get(pet.Id) ?? { Q: pet.Q, talents: talentShares(pet) };

/** What makes such a pet anew: its item, and the pills that raise it from the quality of its kind. */
export function itemsFor(speciesId: number, quality: number): ItemInfo[] {
  const { UnlockItem = 0, Quality = quality } = tables.Cfg_Pet2_D[speciesId] ?? {};
  const steps = range(Math.max(quality - Quality, 0), Quality);
  const pills = steps.flatMap((step) => itemsOfCost(tables.Cfg_Pet2Quality_D[step]?.PillCost));
  return merged([{ ItemId: UnlockItem, ItemNum: 1 }, ...pills]);
}

function newPet(player: Player, IId: number, fields: Partial<Pet2>): Pet2 {
  const { Type = 1, Quality = 1 } = tables.Cfg_Pet2_D[IId] ?? {};
  const pet = formulas.perfect({ IId, PetType: Type, Q: Quality, L: 1, R: 0, ...fields });
  for (const name of ['Grow', 'ATalent', 'DTalent', 'HTalent'] as const) {
    pet[name] = Math.floor((pet[name] * between(luck(player, 'pet'), ...BORN_WITH)) / WHOLE);
  }
  const Id = `pet${++state(player).made}`;
  const born = settled({ ...pet, Id, IsNew: 1, TimeStamp: secondsOf(player), ...fields });
  state(player).births.set(Id, { Q: born.Q, talents: talentShares(born) });
  return born;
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
    const items = known.slice(room).flatMap(({ PetId }) => itemsFor(PetId, fields.Q ?? 0));
    const goods = items.map(({ ItemId, ItemNum }) => ({ IId: ItemId, N: ItemNum }));
    const text = '这些灵宠暂时寄养在此，腾出位置后即可领回。高出初始的品质，以提品神丹补足。';
    postMail(player, { title: '宠物栏已满', text, goods });
    player.send(ProtoId.S2CPetListFullTips_ID, {});
  }
  return given;
}

/** The tag with which using a pet up is refused, or `TAG.done`. */
export function whyKept(player: Player, id: string): number {
  const pet = petOf(player, id);
  if (!pet) return PET_TAG.notOwned;
  if (pet.B) return PET_TAG.fighting;
  return pet.Lock ? PET_TAG.locked : TAG.done;
}

/** Takes records back into the list that have left it. */
export function restorePets(player: Player, pets: readonly Pet2[]): void {
  state(player).pets.push(...pets);
}

export function removePets(player: Player, ids: readonly string[]): void {
  state(player).pets = petsOf(player).filter(({ Id }) => !ids.includes(Id));
}
