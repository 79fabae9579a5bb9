import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { HOUR } from '#m/uts/timeUnits';
import { sendToMap } from '#sandbox/features/map';
import { incomeOf } from '#sandbox/features/stage/stages';
import { attrs, setAttrs } from '#sandbox/services';
import { STAGE_MAP_IDS } from '#table/map';
import { GUARD_PERCENT } from '#table/treasure';
import { FIELD, playHeadless, QUIET } from '#tests/support/headless';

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

test('automatic fights go on after a scene in which the last one ended', async () => {
  const game = await playHeadless({ ...FIELD, level: 45, stage: 12 });
  const role = attrs(game.player);
  await game.until('a stage fight', () => RoleM.I.isFighting);
  sendToMap(game.player, QUIET.map);
  await game.until('its end', () => role.CurrStage === 13 && !RoleM.I.isFighting, 60);
  await game.pass(10);
  sendToMap(game.player, STAGE_MAP_IDS[1]);
  await game.until('the next stage', () => role.CurrStage > 13, 60);
});
