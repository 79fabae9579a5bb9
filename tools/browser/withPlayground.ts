import { startSandbox } from '#sandbox/startSandbox';
import { buildSite } from '../build/buildSite';
import type { Playground } from './GamePage';
import { withBrowser } from './withBrowser';

/** Builds the client, and holds a sandbox and a browser open for as long as `play` runs. */
export async function withPlayground<T>(release: boolean, play: (playground: Playground) => Promise<T>): Promise<T> {
  const building = buildSite({ release });
  const [site, sandbox] = await Promise.all([building, startSandbox({ site: () => building })]);
  try {
    for (const problem of [...site.problems, ...sandbox.problems]) console.warn(`left out: ${problem}`);
    return await withBrowser(release ? 'long' : 'short', (browser) => play({ site, browser, sandbox }));
  } finally {
    await sandbox.close();
  }
}
