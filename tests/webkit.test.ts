/** WebKit is the engine of every browser on an iPhone. A driven one keeps no cache, so here only the sandbox looks on. */
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, onTestFinished, test } from 'vitest';
import { isInGame } from '#sandbox/services';
import { findWebKit } from '#tools/browser/webkit';
import { playground } from './support/journey';

const program = findWebKit();

test.skipIf(!program)('the game starts in WebKit, and again from its cache', async () => {
  const { sandbox } = await playground();
  const player = sandbox.world.player('webkit');
  const home = mkdtempSync(join(tmpdir(), 'webkit-'));
  onTestFinished(() => rmSync(home, { recursive: true, maxRetries: 9 }));
  const command = ['2m', 'xvfb-run', '-a', program!, `${sandbox.address}/?player=${player.name}`];
  const env = { PATH: process.env.PATH, HOME: home, TMPDIR: home, LIBGL_ALWAYS_SOFTWARE: '1' };
  for (const visit of ['first', 'second']) {
    // It ends by itself where the tests are broken off.
    const browser = spawn('timeout', command, { env, detached: true, stdio: 'ignore' });
    const ended = once(browser, 'exit');
    try {
      await expect.poll(() => isInGame(player), { timeout: 60_000, message: `the ${visit} visit` }).toBe(true);
    } finally {
      if (browser.exitCode === null) process.kill(-browser.pid!);
      await ended;
    }
    player.drop();
  }
});
