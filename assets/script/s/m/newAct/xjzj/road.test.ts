import { expect, test } from 'vitest';
import { playHeadless } from '#tests/support/headless';

test('the overview leads to a race that runs, and closes its block at the end of the countdown', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-03T20:08' });
  await game.tap('nde_Xjzj');
  await game.see({ text: '活动倒计时:', within: 'race' });
  await game.gone('gate/go');
  expect(game.texts('race').join()).toMatch(/00:\d\d:\d\d/);
  game.player.setNow(game.player.now() + 3600_000);
  await game.gone('race/go');
  await game.see({ text: '尚未开赛', within: 'race' });
  await game.tap('domain/go');
  await game.gone('XJZJ');
});
