import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { playHeadless } from '#tests/support/headless';

test('automatic fights wait while the player has a window open; the result of one that runs comes over it', async () => {
  const game = await playHeadless({ stage: 40, level: 60, map: '' });
  await game.pass(8);
  await game.tap('btnAtF');
  const isFighting = () => RoleM.I.isFighting;
  await game.until('a fight', isFighting, 30);
  await game.tap('btn_pkg');
  await game.see('BatGKW', 60);
  expect(game.shows('Bag')).toBe(true);
  await game.gone('BatGKW');
  for (let second = 0; second < 20; second++) {
    await game.pass(1);
    expect(isFighting()).toBe(false);
  }
  await game.tap('btn_back');
  await game.until('the next fight', isFighting, 20);
});
