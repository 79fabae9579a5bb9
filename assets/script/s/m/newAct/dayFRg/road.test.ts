import { expect, test } from 'vitest';
import { countOf, GROUP } from '#sandbox/services';
import { ITEM } from '#table/items';
import { DAY_FIRST } from '#table/openingActsGifts';
import { playHeadless } from '#tests/support/headless';

test("the day's first recharge pays its gift, and its entrance goes for the day", async () => {
  const query = { veteran: 1, firstTaken: 1 };
  const game = await playHeadless(query);
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${DAY_FIRST}`);
  await game.tap('DayFRg/pay');
  await game.tap('charge9');
  await game.pass(1);
  await game.tap('btn_back');
  const chests = countOf(game.player, ITEM.goldChest);
  await game.tap('DayFRg/get');
  await game.see('DayFRg/got');
  expect(countOf(game.player, ITEM.goldChest)).toBe(chests + 1);
  await game.tap('btn_close');
  await game.gone(`act${DAY_FIRST}`);
  await game.visit(query);
  await game.tap(`act${GROUP.more}`);
  await game.see('ActMor');
  expect(game.shows(`act${DAY_FIRST}`)).toBe(false);
});
