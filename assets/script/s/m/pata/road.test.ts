/*
 * Plays the guide game of a new role to a rescue, to a defeat or by skipping, and expects the
 * welcome after each.
 */
import { expect, test } from 'vitest';
import { openHeadless } from '#tests/support/headless';

test.each([
  { taps: [4, 2, 1, 3, 4, 5], ends: '解救成功' },
  { taps: [1], ends: '挑战失败' },
  { taps: [], ends: '' },
])("a new role's guide game leads to the welcome after the rooms $taps", async ({ taps, ends }) => {
  const game = await openHeadless({ new: 1, kitLogin: '{"pfgame_conf":{"open_pata_guide":1}}' });
  await game.type('CreateRole/nick', '云游');
  await game.tap('CreateRole/BtnStart');
  for (const room of taps) {
    await game.tap(`NdDragonBody${room}`);
    await game.pass(2);
  }
  // The welcome must wait for the ending or the skip.
  expect(game.shows('Welcom')).toBe(false);
  if (ends) await game.see({ text: ends });
  else await game.tap('PataGuide/skip');
  await game.see('Welcom');
});
