import { GlobalConfig } from '#m/cfg/GlobalConfig';
import { host } from '#m/sdk/host';
import { RESOURCE_FOLDER } from './hashedNames';
import { ResMD5 } from './ResMD5';

/** What every start asks for one after the other, in that order. */
const FILES = [
  '/client_json1/merge/advance.txt',
  '/msg1.json',
  ...['brush', 'serif', 'text'].map((name) => `${RESOURCE_FOLDER}/f/type/${name}.woff2`),
  `${RESOURCE_FOLDER}/i/m/login/loginView/logo.webp`,
  `${RESOURCE_FOLDER}/i/first.webp`,
  '/subpackages1/aaa.js',
  `${RESOURCE_FOLDER}/0c89c921b.json`,
  '/subpackages1/bbb.js',
  ...[0, 1, 2, 3].map((number) => `/client_json1/cfg_${number}_data.txt`),
];

/**
 * Asks for them while the engine's script starts: a weak phone needs seconds for that, in which the line would else be
 * idle. What does not come now is asked for again by whoever needs it.
 */
export function fetchAhead(): void {
  // The iOS shell has its own copies.
  if (host.RunM) return;
  for (const path of FILES) {
    const isResource = path.startsWith(RESOURCE_FOLDER);
    const { projectResURL, ResPath } = GlobalConfig;
    const address = isResource ? ResPath + path.slice(RESOURCE_FOLDER.length) : projectResURL + path;
    const link = document.createElement('link');
    link.rel = 'preload';
    link.href = ResMD5.rename(ResMD5.turnSSL(address));
    // Only the game's packages are run from where they lie.
    link.as = path.startsWith('/subpackages1/') ? 'script' : 'fetch';
    if (link.as === 'fetch') link.crossOrigin = 'anonymous';
    document.head.append(link);
  }
}
