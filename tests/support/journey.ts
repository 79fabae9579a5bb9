import { readFileSync } from 'node:fs';
import { deserialize } from 'node:v8';
import { chromium } from 'playwright-core';
import { expect, inject, onTestFinished } from 'vitest';
import { startSandbox } from '#sandbox/startSandbox';
import { GamePage, type Playground, type Visit } from '#tools/browser/GamePage';
import type { Site } from '#tools/build/buildSite';

export type { Client, GamePage } from '#tools/browser/GamePage';

let shared: Promise<Playground> | undefined;

/** The sandbox runs in the tests' own process, so that a journey can reach into a player's state. */
export function playground(): Promise<Playground> {
  shared ??= (async () => {
    const { browserAddress, siteFile } = inject('journeys');
    const site: Site = deserialize(readFileSync(siteFile));
    const sandbox = await startSandbox({ site: () => site });
    if (process.env.RELEASE) expect(sandbox.problems).toEqual([]);
    for (const problem of sandbox.problems) console.warn(`left out: ${problem}`);
    return { site, sandbox, browser: await chromium.connect(browserAddress) };
  })();
  return shared;
}

/**
 * Opens the page as a player of this test's own. When the test ends the page closes, and any console error or
 * unanswered request fails it. A failed test leaves a picture in shots/.
 */
export async function openGame(visit?: Visit, ground?: Playground): Promise<GamePage> {
  const game = await GamePage.open(ground ?? (await playground()), visit);
  onTestFinished(async ({ task }) => {
    const trouble = [...game.errors, ...game.player.problems];
    if (task.result?.state === 'fail' || trouble.length > 0) {
      console.log(await game.shot(`failed-${task.name.replace(/[^\p{L}\d]+/gu, '-').slice(0, 60)}`).catch(String));
    }
    await game.close();
    expect(trouble, 'errors in the console or in the sandbox').toEqual([]);
  });
  return game;
}

/** Opens the page as a returning player and waits until the game has begun. */
export async function enterGame(visit?: Visit): Promise<GamePage> {
  const game = await openGame(visit);
  await game.inGame();
  return game;
}
