import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { serialize } from 'node:v8';
import { chromium } from 'playwright-core';
import type { TestProject } from 'vitest/node';
import { browserTurn, launchOptions } from '#tools/browser/chromium';
import { buildSite } from '#tools/build/buildSite';

declare module 'vitest' {
  interface ProvidedContext {
    journeys: { browserAddress: string; siteFile: string };
  }
}

/** Once for all journeys: the build and the browser. With RELEASE set they play the minified scripts, as `npm test` does. */
export default async function startJourneys(project: TestProject): Promise<() => Promise<void>> {
  const release = Boolean(process.env.RELEASE);
  const site = await buildSite({ release });
  if (release && site.problems.length > 0) throw new Error(site.problems.join('\n'));
  for (const problem of site.problems) console.warn(`left out: ${problem}`);

  const folder = mkdtempSync(join(tmpdir(), 'journeys-'));
  const siteFile = join(folder, 'site');
  writeFileSync(siteFile, serialize(site));
  const giveBack = await browserTurn('long');
  const browser = await chromium.launchServer({ ...launchOptions(), host: '127.0.0.1' });
  project.provide('journeys', { browserAddress: browser.wsEndpoint(), siteFile });

  return async () => {
    await browser.close();
    giveBack();
    rmSync(folder, { recursive: true });
  };
}
