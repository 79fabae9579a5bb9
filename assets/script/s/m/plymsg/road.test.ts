import { expect, test } from 'vitest';
import { startSampleFight } from '#sandbox/features/fight';
import { playHeadless } from '#tests/support/headless';
import { isOn, SPEEDS } from './switches';

test.each([
  [8, ['×2', '×1', '×2']],
  [9, ['×2', '×3', '×1']],
])('the speeds of a fight are those that VIP %i may use, and the switches keep the last', async (vip, speeds) => {
  const game = await playHeadless({ veteran: 1, vip });
  startSampleFight(game.player, 'boss');
  await game.see('btn_speed');
  for (const speed of speeds) {
    await game.tap('btn_speed');
    await game.see({ text: speed, within: 'btn_speed' });
  }
  expect(SPEEDS.filter(isOn)).toEqual([SPEEDS[Number(speeds.at(-1)?.slice(1)) - 1]]);
});
