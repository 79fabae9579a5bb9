/*
 * Taps pet heads in a stand-alone gallery page and checks which pets get chosen for devouring.
 * `devouring` makes the pets, a plain object in place of the devour window, and one head per pet.
 * The heads write their choice into that object, so the tests read the result from `choice` and
 * from each head's `curL`.
 */
import { expect, test, vi } from 'vitest';
import { Gallery } from '#dev/Gallery';
import { Config, rowsOf } from '#m/cfg/Config';
import { PetM } from '#s/m/pet/PetM';
import { PetN } from '#s/m/pet/PetN';
import { playHeadless } from '#tests/support/headless';
import type { Pet2 } from '#types/proto';
import { type DevourChoice, HeadMark, HeadSource } from './kinds';
import { PetHed } from './v/PetHed';

/** A devour window whose list shows a head for each pet, named after its id. */
async function devouring(...records: Partial<Pet2>[]) {
  const game = await playHeadless();
  const [row] = rowsOf(Config.I.Cfg_Pet2_D);
  // All pets come from the table's first row, with quality 1, `B` 0 and no lock unless the record
  // says otherwise.
  const pets = records.map((record) => Object.assign(PetM.I.gtCfgPetInfo(row), { Q: 1, B: 0, Lock: 0 }, record));
  Object.assign(Config.I.Cfg_Pet2Quality_D, { 1: { ...Config.I.Cfg_Pet2Quality_D[1], Devour_Num: 1 } });
  // The made-up ids are in no pet list of the game, so the lookup has to be answered from here.
  vi.spyOn(PetM.I, 'gPById').mockImplementation((id) => pets.find((pet) => pet.Id === id));
  const choice: DevourChoice = {
    curDat: null,
    curfuDat: [],
    isChangePage: false,
    isValid: true,
    ptByql: (quality) => pets.filter(({ Q }) => Q === quality),
    // Puts a new array in place of the old one, so read `choice.curfuDat` afresh after a tap.
    spliceNd: (pet) => (choice.curfuDat = choice.curfuDat.filter((each) => each !== pet)),
    ChangeQ() {},
  };
  const heads: Record<string, PetHed> = {};
  Gallery.Show((page) => {
    for (const pet of pets) {
      page.add('p/m/com/PetHed', PetHed, (head) => {
        heads[pet.Id] = head;
        // The tests tap a head by this name.
        head.node.name = pet.Id;
        head.setdat(pet, { isSrc: HeadSource.Devour, devour: choice });
      });
    }
  });
  return { game, choice, heads, pets };
}

test('a held-back pet is released by consent, and then is a secondary', async () => {
  const { game, choice } = await devouring(
    { Id: 'main' },
    { Id: 'free' },
    { Id: 'kept', Lock: 1, B: 2 },
    { Id: 'finer', Q: 2 },
  );
  // Both requests are stubbed, so the test sees what would be sent and the server changes nothing.
  const unlock = vi.spyOn(PetN.I, 'C2SPet2Lock').mockReturnValue();
  const withdraw = vi.spyOn(PetN.I, 'p2BtPs').mockReturnValue();
  // `main` is tapped first and becomes the main pet. `finer` has quality 2 and must not join it,
  // as the final list with `kept` alone shows.
  for (const id of ['main', 'finer', 'kept']) await game.tap(id);
  // One question has to name both the lock and the line-up; the `s` flag lets the pattern run
  // across line breaks.
  expect(game.texts('MsgBox').join()).toMatch(/已加锁并在下列阵容中上阵.*作为副宠.*单人阵容/s);
  expect(unlock).not.toHaveBeenCalled();
  await game.tap('confirm');
  expect([unlock.mock.calls, withdraw.mock.calls]).toEqual([[['kept', 0]], [['kept', 0]]]);
  expect(choice.curfuDat.map(({ Id }) => Id)).toEqual(['kept']);

  // A second tap on the main pet gives it up, and its secondaries go with it.
  await game.tap('main');
  expect([choice.curDat, choice.curfuDat]).toEqual([null, []]);
});

test('a reused head does not pass a release on to the next pet', async () => {
  const { game, heads, pets } = await devouring(
    { Id: 'main' },
    { Id: 'ranked', BdjjIds: [1] },
    { Id: 'next', BdjjIds: [1] },
  );
  for (const id of ['main', 'ranked', 'confirm']) await game.tap(id);
  expect(heads.ranked.curL).toBe(HeadMark.Chosen);
  // The same head now gets `next`, which is held back by `BdjjIds` as well. The consent given for
  // `ranked` must not count for it, so the mark goes from chosen to locked.
  heads.ranked.setdat(pets[2], { isSrc: 4 });
  expect(heads.ranked.curL).toBe(HeadMark.Locked);
});
