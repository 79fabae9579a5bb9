import { test } from 'vitest';
import { countOf } from '#sandbox/services';
import { VOTE } from '#table/campVotes';
import { ITEM } from '#table/items';
import { BACK } from '#table/returning';
import { playHeadless } from '#tests/support/headless';

test('a claimed task earns points, and the points a reward', async () => {
  const game = await playHeadless({ veteran: 1, day: 78, away: 30 });
  await game.tap(`act${BACK.window}`);
  await game.tap(`tab${VOTE.carnival}`);
  const jade = countOf(game.player, ITEM.jade);
  await game.tap({ text: '领取', within: 'tasks' });
  await game.until('the points', () => game.texts('score').includes('10'));
  await game.tap('point0/clkNd');
  await game.until('the reward', () => countOf(game.player, ITEM.jade) === jade + 50);
  await game.see('point0/hadGot');
});
