/** Makes sure that there is a Chromium: on Debian as root it installs one, elsewhere it says what is missing. */
import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { findChromium, NO_CHROMIUM } from './browser/chromium';

if (!findChromium() && !process.env.CHROMIUM && process.getuid?.() === 0 && existsSync('/etc/debian_version')) {
  console.log('Installing Chromium ...');
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' };
  const aptGet = (...args: string[]) =>
    spawnSync('apt-get', ['-qq', ...args], { env, stdio: ['ignore', 'ignore', 'inherit'] });
  aptGet('update');
  // The typeface is for what players type: the game's own hold only the characters of its texts.
  aptGet('install', '-y', '--no-install-recommends', 'chromium', 'fonts-wqy-microhei');
}
if (!findChromium()) {
  console.error(NO_CHROMIUM);
  process.exitCode = 1;
}
