/** Makes sure that there are a Chromium and a WebKit: on Debian as root it installs them, elsewhere Playwright fetches the Chromium. */
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { findChromium, NO_CHROMIUM } from './browser/chromium';
import { findWebKit, WEBKIT_PACKAGES } from './browser/webkit';

const mayInstall = process.getuid?.() === 0 && existsSync('/etc/debian_version');

function install(name: string, packages: string[]): void {
  console.log(`Installing ${name} ...`);
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  const aptGet = (...args: string[]) =>
    spawnSync('apt-get', ['-qq', ...args], { env, stdio: ['ignore', 'ignore', 'inherit'] });
  aptGet('update');
  aptGet('install', '-y', '--no-install-recommends', ...packages);
}

if (!findChromium() && !process.env.CHROMIUM) {
  // The typeface is for what players type: the game's own hold only the characters of its texts.
  if (mayInstall) install('Chromium', ['chromium', 'fonts-wqy-microhei']);
  else spawnSync('npx playwright-core install --no-shell chromium', { stdio: 'inherit', shell: true });
}
if (!findChromium()) {
  console.error(NO_CHROMIUM);
  process.exitCode = 1;
}
if (!findWebKit() && mayInstall) install('WebKit', WEBKIT_PACKAGES);
if (!findWebKit()) console.warn(`No WebKit found: its journey is left out. On Debian: ${WEBKIT_PACKAGES.join(' ')}`);
