import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { HOUR } from '#m/uts/timeUnits';
import { BagM } from '#s/m/bag/BagM';
import { attrs, setAttrs } from '#sandbox/services';
import { incomeOf } from '#sandbox/stage/stages';
import { GUARD_PERCENT } from '#table/treasure';
import { playHeadless } from '#tests/support/headless';

test('automatic fights rest while the bag is full, and go on as soon as it has room', async () => {
  const game = await playHeadless({ stage: 40, level: 60, map: '' });
  await game.pass(8);
  await game.tap('btnAtF');
  const size = BagM.I.Size;
  BagM.I.setSize(1);
  await game.until('the rest', () => RoleM.I.d.AutoStage === 0, 60);
  await game.pass(3);
  expect(RoleM.I.d.AutoStage).toBe(0);
  BagM.I.setSize(size);
  await game.until('the next fight', () => RoleM.I.d.AutoStage === 1);
});

test('a guard who leaves while the player is away has helped until then', async () => {
  const game = await playHeadless({ stage: 30, level: 60 });
  const { player } = game;
  const begin = attrs(player).AFKBeginTime;
  setAttrs(player, { Guard: begin + 5 * HOUR });
  player.setNow((begin + 10 * HOUR) * 1000);
  await game.visit();
  await game.inGame();
  const perMinute = incomeOf(30).AFKExp;
  expect(attrs(player).AFKExp).toBe(300 * perMinute + 300 * Math.floor(perMinute * (1 + GUARD_PERCENT / 100)));
});
