/*
 * Answers the client's requests about raising, recycling and composing pets, and stocks the bag
 * and pet list for the prepared visits. Requests that work on one pet, such as feeding or washing,
 * go through `change`, which finds the pet, checks that the function is open, runs the work and
 * settles the pet. The work itself comes from the raising and recycling modules and answers a tag,
 * where a falsy tag means success. Composing, recycling books and the one-key devour take paths of
 * their own and build their replies here. The one state kept here is the buffer that gathers the
 * parts of a one-key devour until the last has come.
 */
import { ConstItem } from '#s/m/bag/itemKinds';
import { FuncType } from '#s/m/grade/FuncType';
import { PetFn } from '#s/m/pet/ids';
import { DevourKind } from '#s/m/pet/kinds';
import { yieldOfBooks } from '#s/m/pet/petReturns';
import {
  amountsOf,
  countOf,
  feature,
  grant,
  isOpen,
  type Player,
  pay,
  rowsOf,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { PET_TAG } from '#table/pet';
import { RAISING_MATERIALS, RAISING_TAG } from '#table/petRaising';
import type { ItemInfo, Pet2, PetDevourGroup } from '#types/proto';
import { awakenCosts, notePayment, paidFor } from './awakening';
import { formulas, grantPets, petOf, petsOf, removePets, settled } from './pets';
import {
  asGoods,
  asItems,
  changePet,
  devour,
  evolve,
  feed,
  learn,
  lockSkill,
  raiseQuality,
  rebirth,
  wash,
} from './raising';
import { convert, release, reset, takeAwakeningBack, undoDevour } from './recycling';

/** The parts of a one-key devour that wait for the last. */
const pending = slice(() => ({ groups: [] as PetDevourGroup[] }));
const RAISED = { species: 7012, fed: 12, awakened: 7015, awakenedTo: 3 };
const VETERAN_CHIPS = { 7002: 45, 7008: 30, 7012: 26, 7015: 8 };

/** A change that needs a function to be open. */
function change(player: Player, functionId: number, id: string, work: (pet: Pet2) => number | undefined) {
  // Ownership is checked before the function is, so an unknown id answers `notOwned` even while
  // the function is closed. `work` must return a falsy tag on success, because only then does
  // `changePet` settle the pet and put it into the reply.
  return changePet(player, id, (pet) => (isOpen(player, functionId) ? work(pet) : TAG.closed));
}

/** As many pets as the fragments and the list allow, once they reach the one-key amount; else one. */
function compose(player: Player, speciesId: number): number {
  const chip = { IId: tables.Cfg_Pet2_D[speciesId]?.ChipId ?? 0, N: formulas.rarityRowOf(speciesId)?.Compose_Num ?? 0 };
  const { PetComposeNum, PetListMax } = tables.Cfg_Config_Pet2_D;
  if (!chip.IId || !chip.N) return TAG.failed;
  // With 30 fragments a pet and 95 in the bag, `worth` is 3. If the one-key amount is 3, three
  // pets are made; if it is 5, only one.
  const worth = Math.floor(countOf(player, chip.IId) / chip.N);
  // Below the one-key amount the number stays 1 even when `worth` is 0, so that it is `pay` that
  // has to refuse too few fragments. A full list brings it to 0 or less and nothing is paid.
  const times = Math.min(worth >= Number(PetComposeNum) ? worth : 1, PetListMax - petsOf(player).length);
  const Tag = times > 0 ? pay(player, chip, { times }) : RAISING_TAG.listFull;
  // `times` was capped by the free places, so `grantPets` finds room for all of them and none goes
  // to the mail.
  if (!Tag) grantPets(player, Array(times).fill(speciesId));
  return Tag;
}

function recycleBooks(player: Player, books: ItemInfo[]) {
  // An empty list is refused explicitly, since `every` would be true for it. One entry with a
  // count of 0 or an unknown book refuses the whole request.
  const areBooks =
    books.length > 0 && books.every(({ ItemId, ItemNum }) => ItemNum > 0 && tables.Cfg_Pet2Skill_D2[ItemId]);
  const Tag = areBooks ? pay(player, asGoods(books)) : TAG.failed;
  // After a refusal the yield is empty, so the grant below hands out nothing and the reply carries
  // only the tag.
  const ItemInfo = Tag ? [] : yieldOfBooks(tables, books);
  grant(player, asGoods(ItemInfo));
  return { Tag, ItemInfo };
}

/** A pet with something to give back in each of the ways of recycling. */
function giveRaisedPets(player: Player): void {
  // `newPet` spreads these fields last, so `IsNew: 0` overrides its own 1, and the fields of the
  // caller override both. The result is the first pet that found room, so the list needs a free
  // place.
  const give = (speciesId: number, fields = {}) =>
    grantPets(player, [speciesId], { fields: { IsNew: 0, ...fields } })[0];
  const pet = give(RAISED.species);
  const books = rowsOf(tables.Cfg_Pet2Skill_D).slice(-3);
  // `feed` and `raiseQuality` pay from the bag as they do for a player, so their pills must be
  // there first. Paying this way also fills the pet's account, from which recycling gives back.
  grant(player, [
    { IId: ConstItem.ExpPill2, N: RAISED.fed },
    ...amountsOf(tables.Cfg_Pet2Quality_D[pet.Q]?.PillCost ?? ''),
  ]);
  feed(player, pet, ConstItem.ExpPill2, RAISED.fed);
  raiseQuality(player, pet, [], DevourKind.pill);
  for (const { ItemId } of books) {
    grant(player, { IId: ItemId, N: 1 });
    learn(player, pet, ItemId);
  }
  // The steps above were called directly and not through `changePet`, so caps and attributes have
  // to be brought up to date here.
  settled(pet);
  const [awakened, paid] = [RAISED.awakened, RAISED.awakened].map((id) => give(id, { Q: 7, R: 1, PetType: 6 }));
  // The second pet leaves the list but its record lives on in the payment noted below, as if it
  // had been spent on awakening the first.
  removePets(player, [paid.Id]);
  notePayment(player, awakened.Id, { pets: [paid], items: [] });
  settled(Object.assign(awakened, awakenCosts.fieldsAt(awakened, RAISED.awakenedTo)));
}

function giveEvolvingPet(player: Player): void {
  // Takes the first row of the evolution table and grants its cost along with the pet, so that the
  // evolution can be tried at once.
  const [{ PetId, Cost }] = rowsOf(tables.Cfg_PetEvolution);
  grantPets(player, [PetId]);
  grant(player, Cost);
}

export default feature({
  client: 's/m/pet',
  onVeteran(player) {
    const chips = Object.entries(VETERAN_CHIPS).map(([id, N]) => ({ IId: tables.Cfg_Pet2_D[id]?.ChipId ?? 0, N }));
    // Keeps the books at places 0 to 2 and from 14 on; those at 3 to 13 are left out.
    const books = rowsOf(tables.Cfg_Pet2Skill_D).filter((_, at) => at < 3 || at >= 14);
    grant(player, [...RAISING_MATERIALS.map((IId) => ({ IId, N: 100 })), ...chips]);
    grant(
      player,
      books.map(({ ItemId }) => ({ IId: ItemId, N: 2 })),
    );
  },
  visits: [
    { title: 'Pets: raised and awakened ones to recycle', query: { veteran: 1, raisedPets: 1 } },
    { title: 'Pets: one that can evolve', query: { level: 40, evolvingPet: 1 } },
  ],
  onVisit(player, query) {
    // Each scene is skipped when the list already holds a pet of the kind it looks for, here one
    // above quality 3 and below one with skills. This keeps a repeated visit from piling up pets.
    if (query.evolvingPet && !petsOf(player).some(({ Q }) => Q > 3)) player.quietly(() => giveEvolvingPet(player));
    if (query.raisedPets && !petsOf(player).some(({ S }) => S.length)) player.quietly(() => giveRaisedPets(player));
  },
  answers: {
    C2SPet2LevelUp: (player, { Id, ItemId, Count }, respond) =>
      respond(change(player, FuncType.Pet, Id, (pet) => feed(player, pet, ItemId, Count))),
    C2SPet2RaiseUp(player, { Id, ItemId, AutoBuy }, respond) {
      const reply = change(player, PetFn.wash, Id, (pet) => wash(player, pet, ItemId, AutoBuy > 0));
      respond(reply);
    },
    C2SPet2Reborn(player, { Id }, respond) {
      const reply = change(player, PetFn.rebirth, Id, (pet) => rebirth(player, pet));
      respond(reply);
    },
    C2SPet2Devour(player, { MainId, Ids, Type }, respond) {
      const reply = change(player, PetFn.devour, MainId, (pet) => raiseQuality(player, pet, Ids, Type));
      // `Type` goes back with refusals too, as it is added whatever the tag.
      respond({ ...reply, Type });
    },
    C2SOneKeyPet2Devour(player, { Groups, More }, respond) {
      // Parts that come with `More` are only stored and get no reply. Parts of 20, 20 and 5 groups
      // are answered once, after the third, as 45 groups.
      pending(player).groups.push(...Groups);
      if (More) return;
      // Emptying the buffer before the checks matters: otherwise the groups of a refused request
      // would be devoured along with the next one.
      const groups = pending(player).groups.splice(0);
      const Tag = isOpen(player, PetFn.devour) ? devour(player, groups) : TAG.closed;
      const done = Tag ? [] : groups;
      // `devour` raises the quality without settling, and this path does not go through
      // `changePet`, so the main pets are settled here before they are sent.
      const Pets = done.flatMap(({ MainId }) => petOf(player, MainId) ?? []).map((pet) => settled(pet));
      respond({ Tag, Pets, Ids: done.flatMap(({ Ids }) => Ids) });
    },
    C2SPet2SkillBook(player, { Id, ItemId }, respond) {
      const { Tag, Pet2 } = change(player, PetFn.skills, Id, (pet) => learn(player, pet, ItemId));
      // The request names the book, while the reply names the skill that the book teaches. `newId`
      // is filled in after a refusal too, so the tag decides whether it was learnt.
      respond({ Tag, NewPet: Pet2, newId: tables.Cfg_Pet2Skill_D2[ItemId]?.Id });
    },
    C2SPet2SkillLock(player, { Id, SkillId, Lock }, respond) {
      const reply = change(player, PetFn.skills, Id, (pet) => lockSkill(pet, SkillId, Lock > 0));
      respond(reply);
    },
    C2SPet2SkillRecycle: (player, { Books }, respond) => respond(recycleBooks(player, Books)),
    C2SGetPet2Chip(player, _, respond) {
      const chips = rowsOf(tables.Cfg_Pet2_D).map(({ ChipId }) => ({ IId: ChipId, N: countOf(player, ChipId) }));
      respond({ Chips: chips.filter(({ N }) => N > 0) });
    },
    C2SUnlockNewPet2(player, { IId }, respond) {
      const Tag = compose(player, IId);
      // Success gets no reply here, because `grantPets` has already sent the new pets in a message
      // of its own.
      if (Tag) respond({ Tag });
    },
    C2SPetEvolution(player, { Id }, respond) {
      const reply = change(player, FuncType.DSGL, Id, (pet) => evolve(player, pet));
      respond(reply);
    },
    C2SPet2Reset: (player, { Id }, respond) => respond(reset(player, Id)),
    C2SPet2UnDevour(player, { Id }, respond) {
      const reply = change(player, PetFn.recycling, Id, (pet) => undoDevour(player, pet));
      respond(reply);
    },
    C2SPet2GiveUp: (player, { Id }, respond) => respond({ Tag: release(player, [Id]).Tag, Id }),
    C2SBatchPet2GiveUp: (player, { Ids }, respond) => respond(release(player, Ids)),
    C2SPetExchange(player, { Id, IId }, respond) {
      const { Tag, Pet2 } = change(player, PetFn.conversion, Id, (pet) => convert(player, pet, IId));
      respond({ Tag, Pets: Pet2 ? [Pet2] : [] });
    },
    C2SPetAwakenBackPets(player, { Id }, respond) {
      const { pets, items } = paidFor(player, Id);
      const Tag = petOf(player, Id) ? TAG.done : PET_TAG.notOwned;
      respond({ Tag, Id, Pets: pets, Items: asItems(items) });
    },
    C2SPetAwakenBack(player, { Id }, respond) {
      // The account is read before `takeAwakeningBack` runs, so the reply lists what it held
      // before the change.
      const { pets, items } = paidFor(player, Id);
      const reply = change(player, PetFn.undoAwakening, Id, (pet) => takeAwakeningBack(player, pet));
      respond(reply.Tag ? reply : { ...reply, Pets: pets, Items: asItems(items) });
    },
  },
});
