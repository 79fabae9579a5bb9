import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { HOUR } from '#m/uts/timeUnits';
import { BagM } from '#s/m/bag/BagM';
import { SetM } from '#s/m/set/SetM';
import { sendToMap } from '#sandbox/features/map';
import { attrs, setAttrs } from '#sandbox/services';
import { incomeOf } from '#sandbox/stage/stages';
import { STAGE_MAP_IDS } from '#table/map';
import { Cfg_GameAssistant } from '#table/settings';
import { GUARD_PERCENT } from '#table/treasure';
import { dropLine } from '#tests/support/cuts';
import { FIELD, playHeadless, QUIET } from '#tests/support/headless';
import { Msg } from '#types/proto';

test('automatic fights rest while the bag is full, and go on as soon as it has room, on another device too', async () => {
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

  BagM.I.setSize(1);
  await game.until('the second rest', () => RoleM.I.d.AutoStage === 0, 60);
  game.stored.clear();
  await game.visit({ map: '' });
  await game.inGame();
  await game.until('the fight there', () => RoleM.I.d.AutoStage === 1);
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

test('automatic fights rest while hosting runs, and go on behind it even if the line was lost meanwhile', async () => {
  const game = await playHeadless({ ...FIELD, level: 80, stage: 40 });
  const role = attrs(game.player);
  // The last of them leaves the role in the pets' park.
  const chores = Cfg_GameAssistant.filter(({ Id = 0 }) => [501, 502, 512].includes(Id));
  SetM.I.tasks.setSevGamAstcfg(chores.map(({ Id, FunId }) => new Msg.GamAstTask({ Id, FuncId: FunId })));
  await game.tap('Top1/headArea/head');
  await game.tap('GamAstBtn');
  await game.tap('openBtn');
  await game.until('the rest', () => role.AutoStage === 0);
  await dropLine(game);
  await game.see('LobAst/body');
  await game.until('the rest to go on', () => role.AutoStage === 0);
  await game.gone('LobAst/body', 60);
  await game.until('the fights to go on', () => role.AutoStage === 1);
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
