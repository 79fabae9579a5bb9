/*
 * Plays a headless game with a veteran and grants tokens for partners who are there already or are
 * about to be unlocked. The test compares item counts before and after, so it does not depend on
 * what the veteran's bag holds at the start.
 */
import { expect, test } from 'vitest';
import { FairyN } from '#s/m/fairy/FairyN';
import { FayBoyN } from '#s/m/fayBoy/FayBoyN';
import { BOY } from '#s/m/fayBoy/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { countOf, grant } from '#sandbox/services';
import { Cfg_PetA, FRAGMENTS } from '#table/fairy';
import { KID_ITEM, LOCKS_A_CONTRACT } from '#table/fayBoy';
import { ITEM } from '#table/items';
import { TREASURE_ITEM } from '#table/treasure';
import { playHeadless } from '#tests/support/headless';

test('what can unlock nothing any more comes as something of its worth, also when it was there first', async () => {
  // A veteran owns all fairies but the last two.
  const [owned] = Cfg_PetA.slice(1);
  const [missing] = Cfg_PetA.slice(-1);
  const game = await playHeadless({ veteran: 1 });
  const { player } = game;
  const count = () => [owned.StarUpItem, missing.StarUpItem, KID_ITEM.lock].map((id) => countOf(player, id));
  const before = count();
  // Two tokens come for the missing fairy: one unlocks her, the other is left over and has to turn
  // into `FRAGMENTS`. The owned fairy's single token is a spare from the start.
  grant(player, `${owned.UnlockItem}:1|${missing.UnlockItem}:2|${KID_ITEM.boy}:1`);
  FairyN.I.CSUlockNPetA(missing.PetAId);
  FayBoyN.I.cUnlockNewPartner(BOY, FuncType.FairyBoy);
  await game.pass(1);
  expect(count()).toEqual([before[0] + FRAGMENTS, before[1] + FRAGMENTS, before[2] + LOCKS_A_CONTRACT]);
  expect([owned, missing].map(({ UnlockItem }) => countOf(player, UnlockItem))).toEqual([0, 0]);

  grant(player, `${TREASURE_ITEM.pixiu}:1`);
  // Counted after the first pixiu, so that one stays out of the sum; the two that follow must
  // bring 2 * 680 = 1360 jade.
  const jade = countOf(player, ITEM.jade);
  grant(player, `${TREASURE_ITEM.pixiu}:2`);
  expect(countOf(player, ITEM.jade)).toBe(jade + 2 * 680);
});
