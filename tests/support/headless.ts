import { expect, onTestFinished } from 'vitest';
import { SceneBattle } from '#m/battle/SceneBattle';
import { FIELD, HeadlessGame, QUIET, type Query, quietly, type Setting } from '#tools/headless/HeadlessGame';
import { missedByClient } from '#tools/headless/missedByClient';

export { FIELD, type HeadlessGame, QUIET };

/**
 * Opens the page without a browser, and stops at the first screen. When the test ends the game does, and any console
 * error or unanswered request fails it.
 */
export async function openHeadless(query: Query = {}, setting?: Setting): Promise<HeadlessGame> {
  const game = await HeadlessGame.create();
  onTestFinished(async ({ task }) => {
    const screen = game.screen();
    const errors = task.result?.errors ?? [];
    if (process.env.FRESH && errors.length === 0) console.log((await missedByClient(game)).join('\n'));
    await game.close();
    if (errors.some(({ message }) => !message.includes(screen))) console.log(screen);
    expect(game.trouble, 'errors in the console or in the sandbox').toEqual([]);
  });
  await game.open(query, setting);
  return game;
}

/** For `test.each`: a road that matches, counts down, enters or leaves holds in both. */
export const PLACES = [
  { place: 'in a quiet town', where: QUIET },
  { place: 'on the field', where: FIELD },
];

/** Plays a returning player up to the lobby. The query is laid over `QUIET`. */
export async function playHeadless(query: Query = {}, setting?: Setting): Promise<HeadlessGame> {
  const game = await openHeadless(quietly(query), setting);
  await game.inGame();
  // A fight that comes sooner is ended unseen.
  await game.until('the battle scene', () => SceneBattle.instance);
  return game;
}
