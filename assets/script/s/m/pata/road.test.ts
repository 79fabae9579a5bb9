import { expect, test } from 'vitest';
import { Welcom } from '#m/login/Welcom';
import { storage } from '#m/uts/storage';
import { playHeadless } from '#tests/support/headless';

test.each([
  { taps: [4, 2, 1, 3, 4, 5], ends: '解救成功' },
  { taps: [1], ends: '挑战失败' },
  { taps: [], ends: '' },
])('the guide game leads to the welcome after the rooms $taps', async ({ taps, ends }) => {
  const game = await playHeadless({});
  storage.set('open_pata_guide', '1');
  Welcom.arrange();
  for (const room of taps) {
    await game.tap(`NdDragonBody${room}`);
    await game.pass(2);
  }
  expect(game.shows('Welcom')).toBe(false);
  if (ends) await game.see({ text: ends });
  else await game.tap('PataGuide/skip');
  await game.see('Welcom');
});
