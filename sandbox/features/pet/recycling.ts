/** The ways of turning a pet back into what it has cost. */
import { ItemType } from '#s/m/bag/itemKinds';
import { booksOf, merged, spentOn } from '#s/m/pet/petReturns';
import { grant, luck, type Player, pay, TAG, tables } from '#sandbox/services';
import { RAISING_TAG } from '#table/petRaising';
import type { ItemInfo, Pet2 } from '#types/proto';
import { paidFor, undoAwakening } from './awakening';
import { leaveLineUp } from './lineUp';
import {
  birthOf,
  grantPets,
  petOf,
  petsOf,
  removePets,
  restorePets,
  setTalents,
  settled,
  talentShares,
  whyKept,
} from './pets';
import { asGoods, changePet } from './raising';

const BOOK_CHANCE = 0.5;

/** Pets come without their popup, as the reply shows them among the items. */
function giveBack(player: Player, items: readonly ItemInfo[]): void {
  for (const { IId, N } of asGoods(items)) {
    const item = tables.Cfg_Item_Data[IId];
    if (item?.Type === ItemType.Pet) grantPets(player, Array(N).fill(item.DetailId), { quiet: true });
    else grant(player, { IId, N });
  }
}

/** Back to the first level and form. The skills that no longer fit come back as books. */
export function reset(player: Player, id: string) {
  let ItemInfo: ItemInfo[] = [];
  const reply = changePet(player, id, (pet) => {
    const { onQuality, onEvolution, onRaising } = spentOn(tables, pet);
    if (pet.Awaken) return RAISING_TAG.awakened;
    if (!onRaising.length) return RAISING_TAG.nothingToUndo;
    const PetType = tables.Cfg_Pet2_D[pet.IId]?.Type ?? pet.PetType;
    const form = tables.Cfg_Pet2_Mutation_D[PetType];
    ItemInfo = merged([...onRaising, ...booksOf(tables, pet.S.splice(form?.SkillMax ?? 0))]);
    for (const skill of pet.S.filter(({ Lock }) => Lock).slice(form?.SkillLockMax)) skill.Lock = 0;
    Object.assign(pet, { L: 1, R: 0, E: 0, PetType, RaiseUpItem: [...onQuality, ...onEvolution] });
    setTalents(pet, birthOf(player, pet).talents);
    leaveLineUp(player, id);
    giveBack(player, ItemInfo);
    return TAG.done;
  });
  return { ...reply, ItemInfo };
}

export function undoDevour(player: Player, pet: Pet2) {
  const { onQuality, onEvolution, onRaising } = spentOn(tables, pet);
  if (pet.Awaken) return RAISING_TAG.awakened;
  if (!onQuality.length) return RAISING_TAG.nothingToUndo;
  // An evolved pet may be of a better kind than it was born.
  pet.Q = Math.max(tables.Cfg_Pet2_D[pet.IId]?.Quality ?? 0, birthOf(player, pet).Q);
  pet.RaiseUpItem = [...onRaising, ...onEvolution];
  giveBack(player, onQuality);
  return TAG.done;
}

/** All or none. */
export function release(player: Player, ids: readonly string[]) {
  const Ids = [...new Set(ids)];
  const refusal = (id: string) => whyKept(player, id) || (petOf(player, id)?.Awaken && RAISING_TAG.awakened);
  const Tag = Ids.length ? Ids.map(refusal).find(Boolean) : TAG.failed;
  if (Tag) return { Tag };
  const random = luck(player, 'petRelease');
  const pets = Ids.flatMap((id) => petOf(player, id) ?? []);
  const books = pets.flatMap(({ S }) => booksOf(tables, S)).filter(() => random() < BOOK_CHANCE);
  const ItemInfo = merged([...pets.flatMap(({ RaiseUpItem }) => RaiseUpItem), ...books]);
  removePets(player, Ids);
  giveBack(player, ItemInfo);
  return { Tag: TAG.done, Ids, ItemInfo };
}

export function takeAwakeningBack(player: Player, pet: Pet2) {
  const room = tables.Cfg_Config_Pet2_D.PetListMax - petsOf(player).length;
  if (!pet.Awaken) return RAISING_TAG.nothingToUndo;
  if (paidFor(player, pet.Id).pets.length > room) return RAISING_TAG.listFull;
  const { pets, items } = undoAwakening(player, pet);
  // Their equipment went back to the bag when they left.
  restorePets(
    player,
    pets.map((paid) => settled(Object.assign(paid, { Equips: [] }))),
  );
  grant(player, items);
  return TAG.done;
}

/** An awakened pet becomes another species of its rarity, and keeps all else: its talents by their share of the caps. */
export function convert(player: Player, pet: Pet2, speciesId: number) {
  const cost = tables.Cfg_Pet2Exchange[pet.Awaken]?.Cost;
  const [from, to] = [pet.IId, speciesId].map((id) => tables.Cfg_Pet2_D[id]);
  if (!cost || !to || to === from || to.Rarity !== from?.Rarity) return TAG.failed;
  const Tag = pay(player, cost);
  if (Tag) return Tag;
  const talents = talentShares(pet);
  pet.IId = speciesId;
  setTalents(pet, talents);
  return Tag;
}
