import { GlobalConfig } from '#m/cfg/GlobalConfig';
import { host } from '#m/sdk/host';
import { RESOURCE_FOLDER } from './hashedNames';
import { page } from './page';
import { ResMD5 } from './ResMD5';

/** What is needed only once the player is logged in. */
const GAME_DATA = /\/(0c89c921b|cfg_\d_data)\./;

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
 * Asks for them once the engine's script has come, for which the page asks with its first lines: a weak phone needs
 * seconds to start it, in which the line would else be idle. What does not come now is asked for again by whoever needs it.
 */
export function fetchAhead(): void {
  const engine = globalThis.document?.getElementById('engine') as HTMLLinkElement | null | undefined;
  // The iOS shell has its own copies.
  if (!engine || host.RunM) return;
  if (performance.getEntriesByName(engine.href).length > 0) fetchFiles();
  else engine.addEventListener('load', fetchFiles, { once: true });
}

function fetchFiles(): void {
  for (const path of FILES) {
    const isResource = path.startsWith(RESOURCE_FOLDER);
    const { projectResURL, ResPath } = GlobalConfig;
    const place = isResource ? ResPath + path.slice(RESOURCE_FOLDER.length) : projectResURL + path;
    const address = ResMD5.rename(ResMD5.turnSSL(place));
    if (!page.KQSDK && GAME_DATA.test(path)) {
      // The player still types his password, and browsers warn of what is preloaded and then waits.
      fetch(address).then(
        (reply) => reply.arrayBuffer(),
        () => {},
      );
      continue;
    }
    const link = document.createElement('link');
    link.rel = 'preload';
    link.href = address;
    // Only the game's packages are run from where they lie.
    link.as = path.startsWith('/subpackages1/') ? 'script' : 'fetch';
    if (link.as === 'fetch') link.crossOrigin = 'anonymous';
    document.head.append(link);
  }
}
