import { test } from 'vitest';
import { countOf, GROUP } from '#sandbox/services';
import { CHALLENGE, CHALLENGE_FLOORS } from '#table/serverChallenge';
import { playHeadless } from '#tests/support/headless';

test('each won fight opens the next floor, and the last one pays the grand prize', async () => {
  const game = await playHeadless({ veteran: 1, day: 85, challenge: 8 });
  const grand = Number.parseInt(CHALLENGE_FLOORS[9].prize, 10);
  const before = countOf(game.player, grand);
  for (const left of ['2层', '1层']) {
    await game.tap(`act${GROUP.more}`);
    await game.tap(`act${CHALLENGE}`);
    await game.see({ text: left, within: 'TimChl' });
    await game.tap('TimChl/fight');
    await game.gone('TimChl');
    await game.fightEnds();
  }
  await game.until('the grand prize', () => countOf(game.player, grand) === before + 1);
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${CHALLENGE}`);
  await game.see({ text: '已领取', within: 'TimChl' });
});
