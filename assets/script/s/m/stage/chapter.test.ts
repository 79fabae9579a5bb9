import { expect, test } from 'vitest';
import { MapCfg } from '#m/cfg/MapCfg';
import { attrs } from '#sandbox/services';
import { STAGE_MAP_IDS } from '#table/map';
import { playHeadless } from '#tests/support/headless';

async function winLastStage(isShown: boolean) {
  const game = await playHeadless({ stage: 9, level: 25, map: '' });
  await game.pass(6);
  await game.tap('btnGKa');
  // A fight is not shown while the map is still loading.
  MapCfg.I.isLoadMapComplete = isShown;
  await game.tap('btnGo');
  await game.see('BatGKW', 60);
  await game.gone('BatGKW');
  return game;
}

test('better gear is offered on the next map, not over its card', async () => {
  const game = await winLastStage(true);
  await game.see('ChnMap');
  await game.pass(1);
  expect(game.shows('Ame')).toBe(false);
  await game.gone('ChnMap');
  await game.see('Ame');
});

test('a last win whose fight could not be shown still leads to the next map', async () => {
  const game = await winLastStage(false);
  await game.until('the next map', () => attrs(game.player).MapId === STAGE_MAP_IDS[1], 5);
});
