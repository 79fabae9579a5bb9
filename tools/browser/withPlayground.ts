import { chromium } from 'playwright-core';
import { startSandbox } from '#sandbox/startSandbox';
import { buildSite } from '../build/buildSite';
import { launchOptions } from './chromium';
import type { Playground } from './GamePage';

/** Builds the client, and holds a sandbox and a browser open for as long as `play` runs. */
export async function withPlayground<T>(release: boolean, play: (playground: Playground) => Promise<T>): Promise<T> {
  const building = buildSite({ release });
  const [site, browser, sandbox] = await Promise.all([
    building,
    chromium.launch(launchOptions()),
    startSandbox({ site: () => building }),
  ]);
  try {
    for (const problem of [...site.problems, ...sandbox.problems]) console.warn(`left out: ${problem}`);
    return await play({ site, browser, sandbox });
  } finally {
    await Promise.all([browser.close(), sandbox.close()]);
  }
}
