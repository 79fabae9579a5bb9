/** Makes sure that there are a Chromium and a WebKit: on Debian as root it installs them, elsewhere it says what is missing. */
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { findChromium, NO_CHROMIUM } from './browser/chromium';
import { findWebKit, WEBKIT_PACKAGES } from './browser/webkit';

function install(name: string, packages: string[]): void {
  if (process.getuid?.() !== 0 || !existsSync('/etc/debian_version')) return;
  console.log(`Installing ${name} ...`);
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  const aptGet = (...args: string[]) =>
    spawnSync('apt-get', ['-qq', ...args], { env, stdio: ['ignore', 'ignore', 'inherit'] });
  aptGet('update');
  aptGet('install', '-y', '--no-install-recommends', ...packages);
}

// The typeface is for what players type: the game's own hold only the characters of its texts.
if (!findChromium() && !process.env.CHROMIUM) install('Chromium', ['chromium', 'fonts-wqy-microhei']);
if (!findChromium()) {
  console.error(NO_CHROMIUM);
  process.exitCode = 1;
}
if (!findWebKit()) install('WebKit', WEBKIT_PACKAGES);
if (!findWebKit()) console.warn(`No WebKit found: its journey is left out. On Debian: ${WEBKIT_PACKAGES.join(' ')}`);
