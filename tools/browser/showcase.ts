/** What `npm run shot` does inside the page. */
import { instantiate, loader, type Node, stage } from '#engine';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import type { Samples } from '#m/ui/samples';
import { viewSource } from '#m/ui/Views';
import type { EntryMap } from '#page/container';
import { __loadZipRes } from '#page/packedJson';
import { loadDescriptor } from '#types/ProroConfig';

const IN_FRONT = 10_000;
/** Long enough for a window's opening motion. */
const MOTION_SECONDS = 0.6;
const REST_PATIENCE_MS = 15_000;

/** What lay on the layers before any subject, and whether it was shown. */
let plainScreen = new Map<Node, boolean>();

const sampleFiles = () => Object.entries(__probe.modules).filter(([path]) => path.endsWith('/samples.ts'));
const onLayers = () => GmMgr.I.node.children.flatMap((layer) => layer.children);

function samples(): Samples {
  return Object.assign({}, ...sampleFiles().map(([, exported]) => exported.default));
}

export function sampleKeysByFile(): Record<string, string[]> {
  return Object.fromEntries(sampleFiles().map(([path, exported]) => [path, Object.keys(exported.default ?? {})]));
}

/** Waits until nothing has been loading for the length of a motion. By frames, of which a busy machine gives fewer. */
export async function comeToRest(): Promise<void> {
  const deadline = performance.now() + REST_PATIENCE_MS;
  for (let calm = 0; calm < MOTION_SECONDS && performance.now() < deadline; ) {
    const seconds = await new Promise<number>((resolve) => stage.once('frame-end', resolve));
    calm = loader.pending + viewSource.pending > 0 ? 0 : calm + seconds;
  }
}

/** What has announced itself at the login goes first: it would lie over every subject. */
export function noteTheScreen(): void {
  for (const popup of [...(GmMgr.current?.topUI.children ?? [])]) popup.destroy();
  plainScreen = new Map(onLayers().map((node) => [node, node.active]));
}

/** Closes what has come since `noteTheScreen`. False when that has not brought the screen back. */
export async function restoreTheScreen(): Promise<boolean> {
  stage.canvas.getChildByName('shot')?.destroy();
  for (const node of onLayers()) {
    if (plainScreen.has(node) || node.forever) continue;
    node.getComponent(CmpBse)?.colse();
    node.destroy();
  }
  MsgToast.I().curFlyP?.clearChildren();
  stage.advance(MOTION_SECONDS);
  return [...plainScreen].every(([node, wasShown]) => !node.isValid || node.active === wasShown);
}

/** The query that reaches the state which a sample needs. */
export function sampleQuery(key: string): Record<string, string | number> {
  return samples()[key]?.query ?? {};
}

export function sampleNeeds(key: string): string | undefined {
  return samples()[key]?.needs;
}

/** The views that a sample shows without opening them there and then. */
export function sampleLooksAt(key: string): string[] {
  return samples()[key].look ?? [];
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
