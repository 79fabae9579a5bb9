/*
 * Plays both offers headless on the sandbox server: buying, claiming day by day and the end of the
 * investment's offer. Time is moved by hand, so several days can be claimed in a row.
 */
import { expect, test } from 'vitest';
import { DAY } from '#m/uts/timeUnits';
import { attrs } from '#sandbox/services';
import { playHeadless } from '#tests/support/headless';

test('the first recharge and its investment pay day by day, and then leave the lobby', async () => {
  const game = await playHeadless({ veteran: 1 });
  const role = attrs(game.player);
  const jade = role.Coin3;
  await game.tap('firstPay');
  await game.tap('FstPay/buy');
  await game.tap('FstPay/get');
  await game.gone('FstPay/get');
  // It is noon in Beijing, wherever the player's device is.
  await game.pass(1);
  // Just past noon, a little under 12 hours remain until midnight, so the countdown begins with
  // 11.
  expect(game.texts('FstPay')).toContainEqual(expect.stringMatching(/^11时.*后可领取下一份奖励$/));
  await game.tap('FstPay/btn_close');
  await game.tap('XYFXBn');
  await game.tap('FstFX/buy');
  await game.tap('FstFX/get');
  // The clock counts in milliseconds and `DAY` in seconds, hence the factor. Four days on from day
  // 1, days 2 to 5 are all due at once.
  game.player.setNow(game.player.now() + 4 * DAY * 1000);
  for (let day = 2; day <= 5; day++) await game.tap('FstFX/get');
  await game.tap('FstFX/btn_close');
  await game.gone('XYFXBn');
  await game.tap('firstPay');
  // The jump in time made the gift's days due as well, and claiming the last one takes its entry
  // from the lobby.
  for (let day = 2; day <= 3; day++) await game.tap('FstPay/get');
  await game.gone('firstPay');
  expect(role.Coin3).toBe(jade + 60 + 100 + 1500);
});

test('the investment is offered no longer than it says', async () => {
  const game = await playHeadless({ veteran: 1, firstPaid: 1 });
  await game.tap('XYFXBn');
  await game.see({ text: '限时投资', within: 'FstFX' });
  // Nothing is tapped after this: the open window has to close by itself when the time is over.
  game.player.setNow(game.player.now() + DAY * 1000);
  await game.gone('FstFX');
});
