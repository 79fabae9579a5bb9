import { GlobalConfig } from '#m/cfg/GlobalConfig';
import { host } from '#m/sdk/host';
import { LOBBY_FILES, START_FILES } from './firstFiles';
import { RESOURCE_FOLDER } from './hashedNames';
import { page } from './page';
import { ResMD5 } from './ResMD5';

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
  START_FILES.forEach(preload);
  // Without a kit the player still types his password, and browsers warn of what is preloaded and then waits.
  LOBBY_FILES.forEach(page.KQSDK ? preload : fetchOnly);
}

function addressOf(path: string): string {
  const { projectResURL, ResPath } = GlobalConfig;
  const isResource = path.startsWith(RESOURCE_FOLDER);
  const place = isResource ? ResPath + path.slice(RESOURCE_FOLDER.length) : projectResURL + path;
  return ResMD5.rename(ResMD5.turnSSL(place));
}

function preload(path: string): void {
  const link = document.createElement('link');
  link.rel = 'preload';
  link.href = addressOf(path);
  // Only the game's packages are run from where they lie.
  link.as = path.startsWith('/subpackages1/') ? 'script' : 'fetch';
  if (link.as === 'fetch') link.crossOrigin = 'anonymous';
  document.head.append(link);
}

function fetchOnly(path: string): void {
  fetch(addressOf(path)).then(
    (reply) => reply.arrayBuffer(),
    () => {},
  );
}
