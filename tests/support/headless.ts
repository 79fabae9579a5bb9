import { expect, onTestFinished } from 'vitest';
import { HeadlessGame, type Query, quietly, type Setting } from '#tests/headless/HeadlessGame';

export { type HeadlessGame, QUIET } from '#tests/headless/HeadlessGame';

/**
 * Opens the page without a browser, and stops at the first screen. When the test ends the game does, and any console
 * error or unanswered request fails it.
 */
export async function openHeadless(query: Query = {}, setting?: Setting): Promise<HeadlessGame> {
  const game = await HeadlessGame.create();
  onTestFinished(async ({ task }) => {
    const screen = game.screen();
    await game.close();
    const errors = task.result?.errors ?? [];
    if (errors.some(({ message }) => !message.includes(screen))) console.log(screen);
    expect(game.trouble, 'errors in the console or in the sandbox').toEqual([]);
  });
  await game.open(query, setting);
  return game;
}

/** Plays a returning player up to the lobby. The query is laid over `QUIET`; `map: ''` starts on the stage's field. */
export async function playHeadless(query: Query = {}, setting?: Setting): Promise<HeadlessGame> {
  const game = await openHeadless(quietly(query), setting);
  await game.inGame();
  return game;
}
