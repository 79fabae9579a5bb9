import { test } from 'vitest';
import { String2Item } from '#m/uts/itemTexts';
import { countOf, GROUP } from '#sandbox/services';
import { FAIRY_ITEM } from '#table/fairy';
import { DAY_NAMES, DAYS, OPENING, SHOWCASE } from '#table/openingActs';
import { playHeadless } from '#tests/support/headless';

test('the tasks of the seven days add up to the big gift', async () => {
  const game = await playHeadless({ veteran: 1, day: 7 });
  // Whatever the days ask for has been done.
  for (const list of game.player.world.tasks) {
    const ofDays = list.rows(game.player).some(({ Id }) => DAYS.includes(Math.floor(Id / 10)));
    if (ofDays) list.progress = (_player, { Param }) => Param;
  }
  // A fairy's token, which comes as her fragments to whoever has her.
  const gift = String2Item(SHOWCASE.sevenDays).id - FAIRY_ITEM.firstToken + FAIRY_ITEM.firstFragment;
  const held = countOf(game.player, gift);
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${OPENING.sevenDays}`);
  for (const [at, day] of DAYS.slice(0, 5).entries()) {
    await game.tap({ text: DAY_NAMES[at] });
    for (let task = 0; task < 6; task++) await game.tap(`task${10 * day + task}/get`);
  }
  await game.tap('SevDay/get');
  await game.until('the gift is there', () => countOf(game.player, gift) > held);
});
