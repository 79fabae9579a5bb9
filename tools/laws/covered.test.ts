import { expect, test } from 'vitest';
import { Views } from '#m/ui/Views';
import { startSampleFight } from '#sandbox/features/fight';
import { playHeadless } from '#tests/support/headless';

test('a window that comes up by itself over a fight is found', async () => {
  const game = await playHeadless({ veteran: 1 });
  startSampleFight(game.player, 'duel');
  await game.pass(2);
  expect(game.takeErrors(/covered/)).toEqual([]);
  Views.SetUI.Show();
  await game.pass(2);
  expect(game.takeErrors(/covered/), 'a test has opened it').toEqual([]);
  setTimeout(() => Views.Bag.Show(), 500);
  await game.pass(3);
  expect(game.takeErrors(/covered/)).toEqual([expect.stringMatching(/^law covered: .* lies under WinFrm/)]);
});
