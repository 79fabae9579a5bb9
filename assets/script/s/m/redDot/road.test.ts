import { expect, test } from 'vitest';
import { setAttrs } from '#sandbox/features/role';
import { playHeadless, QUIET } from '#tests/support/headless';
import { RDM } from './RDM';

/** Longer than the quiet start, and than any check. */
const SETTLING_SECONDS = 12;

test('what opens with a level lights the same badges at once as after a new login', async () => {
  const game = await playHeadless({ level: 45 });
  const lit = () => [...RDM.I.getDataMap().values()].filter(({ isShow }) => isShow).map(({ id }) => id);
  await game.pass(SETTLING_SECONDS);
  const before = lit();
  setAttrs(game.player, { Level: 100, CurrStage: 58 });
  await game.pass(SETTLING_SECONDS);
  const opened = lit();
  expect(opened.length).toBeGreaterThan(before.length);
  await game.visit(QUIET);
  await game.inGame();
  await game.pass(SETTLING_SECONDS);
  expect(lit().filter((id) => !opened.includes(id))).toEqual([]);
});
