/** What `npm run shot` does inside the page. */
import { instantiate, loader, stage } from '#engine';
import { Config } from '#m/cfg/Config';
import type { Samples } from '#m/ui/samples';
import type { EntryMap } from '#page/container';
import { __loadZipRes } from '#page/packedJson';
import { loadDescriptor } from '#types/ProroConfig';

const IN_FRONT = 10_000;

function samples(): Samples {
  const files = Object.entries(__probe.modules).filter(([path]) => path.endsWith('/samples.ts'));
  return Object.assign({}, ...files.map(([, exported]) => exported.default));
}

export function sampleKeys(): string[] {
  return Object.keys(samples()).sort();
}

/** Whether the window needs a logged-in game. Throws for a key that no samples file has. */
export function sampleNeedsGame(key: string): boolean {
  const all = samples();
  if (!Object.hasOwn(all, key)) throw new Error(`No sample "${key}". There are: ${sampleKeys().join(', ')}`);
  return all[key].needs === 'game';
}

export async function openSample(key: string, args: never[]): Promise<void> {
  await samples()[key].open(...args);
}

/** Gives a client that has not logged in its tables and messages, and clears the login screen away. */
export async function standInForLogin(): Promise<void> {
  const entries: EntryMap = {};
  const load = (n: number) =>
    new Promise<void>((done) => __loadZipRes(`/client_json1/cfg_${n}_data.txt`, entries, done));
  const [descriptor] = await Promise.all([loadDescriptor(), ...[0, 1, 2, 3].map(load)]);
  Config.I.initProto(descriptor);
  Config.I.load({
    Items: Object.fromEntries(Object.entries(entries).map(([name, entry]) => [name.replace('.json', ''), entry])),
  });
  const login = __probe.find('root/loginUI');
  if (login) login.active = false;
}

/** Puts a prefab in front of everything, under the name "shot". */
export async function showPrefab(path: string): Promise<void> {
  stage.canvas.addChild(instantiate(await loader.loadAsync('prefab', path)), IN_FRONT, 'shot');
}
