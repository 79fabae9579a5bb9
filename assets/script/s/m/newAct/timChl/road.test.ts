import { test } from 'vitest';
import { MapCfg } from '#m/cfg/MapCfg';
import { countOf, GROUP } from '#sandbox/services';
import { CHALLENGE, CHALLENGE_FLOORS } from '#table/serverChallenge';
import { playHeadless } from '#tests/support/headless';

test('a won fight leads back to the next floor, also one that nobody saw, and the last one pays the grand prize', async () => {
  const game = await playHeadless({ veteran: 1, day: 85, challenge: 8 });
  const grand = Number.parseInt(CHALLENGE_FLOORS[9].prize, 10);
  const before = countOf(game.player, grand);
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${CHALLENGE}`);
  await game.see({ text: '2层', within: 'TimChl' });

  // A map that is still loading keeps a fight off the screen.
  MapCfg.I.isLoadMapComplete = false;
  await game.tap('TimChl/fight');
  await game.see({ text: '1层', within: 'TimChl' });
  MapCfg.I.isLoadMapComplete = true;

  await game.tap('TimChl/fight');
  await game.see({ text: '已领取', within: 'TimChl' }, 180);
  await game.until('the grand prize', () => countOf(game.player, grand) === before + 1);
});
