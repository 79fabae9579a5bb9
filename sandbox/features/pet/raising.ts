/** Levels, washing, rebirth, quality, skills and evolution. Each answers the fields of its reply. */
import { DevourKind, TALENTS } from '#s/m/pet/kinds';
import { typesOf } from '#s/m/pet/PetFormulas';
import { booksOf, itemsOfCost, merged, spentOn } from '#s/m/pet/petReturns';
import { type Amount, amountsOf, between, draw, luck, type Player, pay, TAG, tables } from '#sandbox/services';
import { PET_TAG } from '#table/pet';
import { RAISING_TAG } from '#table/petRaising';
import type { ItemInfo, Pet2, PetDevourGroup } from '#types/proto';
import { birthOf, formulas, itemsFor, petOf, removePets, settled, whyKept } from './pets';

/** What a wash adds, in percent of the cap. */
const WASH_GAIN = [3, 8] as const;
/**
 * Applies only to the ordinary item, on a pet whose talents are all full; the fine item mutates
 * such a pet without a draw.
 */
const MUTATION_CHANCE = 0.6;

export const asGoods = (items: readonly ItemInfo[]) =>
  items.map(({ ItemId, ItemNum }) => ({ IId: ItemId, N: ItemNum }));

export const asItems = (goods: readonly Amount[]) => goods.map(({ IId, N }) => ({ ItemId: IId, ItemNum: N }));

/** Runs a change on an own pet. It answers a refusal's tag, or nothing. */
export function changePet(player: Player, id: string, change: (pet: Pet2) => number | undefined) {
  const pet = petOf(player, id);
  const Tag = pet ? change(pet) : PET_TAG.notOwned;
  // Settling once after the change lets the functions below alter levels, talents or quality
  // without refreshing caps themselves. Whoever calls them directly must call `settled`
  // afterwards.
  return pet && !Tag ? { Tag: TAG.done, Pet2: settled(pet) } : { Tag };
}

/** Pays, and keeps the account from which recycling gives back. */
function spend(player: Player, pet: Pet2, items: ItemInfo[], autoBuy = false): number {
  const Tag = pay(player, asGoods(items), { autoBuy });
  // The account grows only after the payment went through. It records the items asked for, even
  // where `autoBuy` was allowed.
  if (!Tag) pet.RaiseUpItem = merged([...pet.RaiseUpItem, ...items]);
  return Tag;
}

const lastLevelOf = (pet: Pet2) => formulas.rarityRowOf(pet.IId)?.MaxLevel ?? 0;
/**
 * The price depends on the rebirths as well as the level, because both go into `overallLevel`. The
 * copy with another `L` lets callers ask for levels that the pet has not reached.
 */
const priceOf = (pet: Pet2, L: number) => tables.Cfg_Pet2Level_D[formulas.overallLevel({ ...pet, L })]?.ExpMax ?? 0;

/** What the last pill has over at the end of a stage waits for the next. */
function climb(pet: Pet2): void {
  // `pet.L++` hands over the old level, so the price paid is that of the level being left. With
  // prices of 100 and 150, a pet at level 1 with 270 experience reaches level 3 and keeps 20.
  while (pet.L < lastLevelOf(pet) && pet.E >= priceOf(pet, pet.L)) pet.E -= priceOf(pet, pet.L++);
}

export function feed(player: Player, pet: Pet2, ItemId: number, count: number) {
  const exp = tables.Cfg_Pet2Item[ItemId]?.[0]?.Exp;
  const last = lastLevelOf(pet);
  if (!exp) return TAG.failed;
  if (pet.L >= last) return RAISING_TAG.needsRebirth;
  // Starts below zero by the experience already held, so that `room` ends as what is still missing
  // up to the last level of the stage.
  let room = -pet.E;
  for (let level = pet.L; level < last; level++) room += priceOf(pet, level);
  // Rounding up lets the last pill overshoot. With 250 missing and 100 a pill, at most 3 are used,
  // and 50 is left for `climb` to carry into the next stage.
  const ItemNum = Math.min(count, Math.ceil(room / exp));
  const Tag = spend(player, pet, [{ ItemId, ItemNum }]);
  if (Tag) return Tag;
  pet.E += ItemNum * exp;
  climb(pet);
  return TAG.done;
}

export function wash(player: Player, pet: Pet2, ItemId: number, autoBuy: boolean) {
  const row = formulas.rarityRowOf(pet.IId);
  if (!row || !ItemId || ![row.ItemId, row.Item2Id].includes(ItemId)) return TAG.failed;
  const isFine = ItemId === row.Item2Id;
  // Taken before the gain is added, so the wash that fills the talents cannot also mutate the pet;
  // that takes a further one.
  const isFull = TALENTS.every((talent) => pet[talent] >= pet[`Max${talent}`]);
  if (isFull && pet.PetType === typesOf(pet.PetType).at(-1)) return TAG.atTop;
  const Tag = spend(player, pet, [{ ItemId, ItemNum: isFine ? row.Item2Num : row.ItemNum }], autoBuy && !isFine);
  if (Tag) return Tag;
  const random = luck(player, 'petWash');
  // Counting up by one relies on the types of one line being numbered in sequence. The last type
  // cannot get here with full talents, since it was refused before the payment.
  if (isFull && (isFine || random() < MUTATION_CHANCE)) pet.PetType++;
  for (const talent of TALENTS) {
    // Each talent has its own draw. With a cap of 1000 and a draw of 5, the ordinary item adds 50
    // and the fine one 100. The sum may pass the cap, and `settled` then cuts it back.
    pet[talent] += Math.ceil((pet[`Max${talent}`] * between(random, ...WASH_GAIN) * (isFine ? 2 : 1)) / 100);
  }
  return TAG.done;
}

export function rebirth(player: Player, pet: Pet2) {
  const next = tables.Cfg_Pet2Reborn[tables.Cfg_Pet2_D[pet.IId]?.Rarity ?? 0]?.[pet.R + 1];
  if (!next) return TAG.atTop;
  if (pet.L < (formulas.rarityRowOf(pet.IId)?.MaxLevel ?? 0)) return RAISING_TAG.notAtStageEnd;
  const Tag = spend(player, pet, itemsOfCost(next.Cost));
  if (!Tag) {
    // The rebirth must be counted before `climb`, which reads the prices of the new stage and
    // spends the experience left over from the old one.
    pet.R = pet.R + 1;
    pet.L = 1;
    climb(pet);
  }
  return Tag;
}

const isAtTopQuality = (pet: Pet2) => pet.Q >= (formulas.rarityRowOf(pet.IId)?.MaxQuality ?? 0);

function refusalOf(player: Player, { MainId, Ids }: PetDevourGroup): number {
  const main = petOf(player, MainId);
  if (!main) return PET_TAG.notOwned;
  if (isAtTopQuality(main)) return TAG.atTop;
  // `find(Boolean)` gives the first real refusal, or undefined when every pet may be used. Only in
  // the latter case does the test below decide, which wants the exact number of pets, all of the
  // main pet's quality.
  const kept = Ids.map((id) => whyKept(player, id)).find(Boolean);
  const fit = Ids.length === tables.Cfg_Pet2Quality_D[main.Q]?.Devour_Num;
  return kept ?? (fit && Ids.every((id) => petOf(player, id)?.Q === main.Q) ? TAG.done : RAISING_TAG.wrongSecondaries);
}

/** All groups or none. The account of a devoured pet passes to its main pet, with the pet itself and its skills as items. */
export function devour(player: Player, groups: readonly PetDevourGroup[]): number {
  const everyone = groups.flatMap(({ MainId, Ids }) => [MainId, ...Ids]);
  // No pet may appear twice across the groups, whether as main or as secondary. Two mains that
  // both name the same secondary make four entries but three ids, and the request is refused.
  if (!groups.length || new Set(everyone).size < everyone.length) return RAISING_TAG.wrongSecondaries;
  // All groups are checked before anything is paid or removed, which is what makes the request all
  // or nothing. It also proves that each record exists, so `record` can leave undefined out of its
  // type.
  const refusal = groups.map((group) => refusalOf(player, group)).find(Boolean);
  if (refusal) return refusal;
  const record = (id: string) => petOf(player, id) as Pet2;
  const taxes = groups.map(({ MainId }) => tables.Cfg_Pet2Quality_D[record(MainId).Q]?.Devour_Tax ?? '');
  // The taxes of all groups are one payment, so it cannot succeed for some and fail for others.
  // They do not enter the account of any pet.
  const Tag = pay(player, amountsOf(taxes));
  if (Tag) return Tag;
  for (const { MainId, Ids } of groups) {
    const main = record(MainId);
    const eaten = Ids.map(record).flatMap((pet) => {
      // An evolved pet comes back as such, and so without what its evolution has cost.
      const { onQuality, onRaising } = spentOn(tables, pet);
      // Built from the quality at birth, because the quality gained since is covered by what was
      // spent on it and would otherwise count twice.
      return [...itemsFor(pet.IId, birthOf(player, pet).Q), ...booksOf(tables, pet.S), ...onQuality, ...onRaising];
    });
    main.RaiseUpItem = merged([...main.RaiseUpItem, ...eaten]);
    main.Q++;
    removePets(player, Ids);
  }
  return TAG.done;
}

export function raiseQuality(player: Player, pet: Pet2, Ids: string[], kind: DevourKind) {
  if (kind === DevourKind.pets) return devour(player, [{ MainId: pet.Id, Ids }]);
  if (isAtTopQuality(pet)) return TAG.atTop;
  // Read before the step up, as the cost belongs to the present quality. Unlike the devour tax,
  // these pills go into the pet's account.
  const Tag = spend(player, pet, itemsOfCost(tables.Cfg_Pet2Quality_D[pet.Q]?.PillCost));
  if (!Tag) pet.Q++;
  return Tag;
}

/** With every slot taken, the new skill replaces one that is not locked. */
export function learn(player: Player, pet: Pet2, bookId: number) {
  const skill = tables.Cfg_Pet2Skill_D2[bookId];
  if (!skill) return TAG.failed;
  if (pet.S.some(({ I }) => I === skill.Id)) return RAISING_TAG.known;
  const hasRoom = pet.S.length < (tables.Cfg_Pet2_Mutation_D[pet.PetType]?.SkillMax ?? 0);
  const loose = pet.S.filter(({ Lock }) => !Lock);
  // With no free slot and every skill locked, this is refused before the book is used up. The book
  // is paid without entering the account, as `devour` turns the learnt skills back into books by
  // itself.
  const Tag = hasRoom || loose.length ? pay(player, { IId: bookId, N: 1 }) : RAISING_TAG.tooManyLocks;
  if (Tag) return Tag;
  // With room, the index equals the length and the skill is added at the end. Otherwise it takes
  // the place of a drawn unlocked one: of four skills with two locked, one of the other two goes.
  pet.S[hasRoom ? pet.S.length : pet.S.indexOf(draw(luck(player, 'petSkill'), loose))] = { I: skill.Id, L: 1, Lock: 0 };
  return TAG.done;
}

export function lockSkill(pet: Pet2, skillId: number, locks: boolean) {
  const skill = pet.S.find(({ I }) => I === skillId);
  if (!skill) return TAG.failed;
  // The skill itself is left out of the count, so locking it again at the limit still succeeds.
  // Unlocking ignores the limit.
  const others = pet.S.filter((each) => each.Lock && each !== skill).length;
  if (locks && others >= (tables.Cfg_Pet2_Mutation_D[pet.PetType]?.SkillLockMax ?? 0)) return RAISING_TAG.tooManyLocks;
  skill.Lock = Number(locks);
  return TAG.done;
}

export function evolve(player: Player, pet: Pet2) {
  const row = tables.Cfg_PetEvolution[pet.IId];
  if (!row) return TAG.failed;
  // Who stands in the line-up keeps his place there.
  const Tag = (pet.B && PET_TAG.fighting) || (pet.Lock && PET_TAG.locked) || spend(player, pet, itemsOfCost(row.Cost));
  if (Tag) return Tag;
  // Only the species changes on the same record, so the id, level and skills stay. It must be set
  // before the next line, which reads the base quality of the new species.
  pet.IId = row.ToPetId;
  // Evolution can raise the quality but not lower it: with a base of 5, a pet at 4 goes to 5 and
  // one at 6 stays.
  pet.Q = Math.max(pet.Q, tables.Cfg_Pet2_D[pet.IId]?.Quality ?? 0);
  return TAG.done;
}
