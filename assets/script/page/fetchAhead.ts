import { GlobalConfig } from '#m/cfg/GlobalConfig';
import { host } from '#m/sdk/host';
import { download } from './download';
import { FIRST_SHEET, LOBBY_FILES, START_FILES } from './firstFiles';
import { RESOURCE_FOLDER } from './hashedNames';
import { page } from './page';
import { ResMD5 } from './ResMD5';

/**
 * Asks for them once the engine's scripts have come, for which the page asks with its first lines: a weak phone needs
 * seconds to start them, in which the line would else be idle. What does not come now is asked for again by whoever
 * needs it.
 */
export async function fetchAhead(): Promise<void> {
  const scripts = [...(globalThis.document?.querySelectorAll<HTMLLinkElement>('link.engine') ?? [])];
  // The iOS shell has its own copies.
  if (scripts.length === 0 || host.RunM) return;
  await Promise.all(scripts.map(hasCome));
  // Without a kit the player still types his password, and browsers warn of what is preloaded and then waits.
  const fetchForLobby = page.KQSDK ? preload : fetchOnly;
  for (const file of START_FILES) (file === FIRST_SHEET ? fetchForLobby : preload)(file);
  LOBBY_FILES.forEach(fetchForLobby);
}

async function hasCome(script: HTMLLinkElement): Promise<void> {
  if (performance.getEntriesByName(script.href).length > 0) return;
  await new Promise((come) => script.addEventListener('load', come, { once: true }));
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

const REFRESH_WITHIN_MS = 15_000;

/** Has the browser's cache take new copies of all that a start needs: one that came spoiled would stay there for a year. */
export async function refreshStart(): Promise<void> {
  const scripts = [...(globalThis.document?.querySelectorAll<HTMLLinkElement>('link[as=script]') ?? [])];
  const addresses = new Set([...scripts.map(({ href }) => href), ...START_FILES.map(addressOf)]);
  const take = (address: string) =>
    download(new Request(address, { cache: 'reload' }), (reply) => reply.arrayBuffer(), REFRESH_WITHIN_MS);
  await Promise.allSettled([...addresses].map(take));
}
