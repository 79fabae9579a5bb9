import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { componentClass, loader, registerComponents } from '#engine';
import type { AssetSource } from '#engine/assets/AssetSource';
import { documentName } from '#engine/assets/formats';
import { compilePrefab, type Element } from '#engine/markup';
import { Config } from '#m/cfg/Config';
import { ResMgr } from '#m/mgr/ResMgr';
import { viewSource } from '#m/ui/Views';
import { layoutFiles } from '#tools/build/layouts';
import { RESOURCES, readResources } from '#tools/build/resources';
import { buildTables } from '#tools/build/tables';
import { viewFiles } from '#tools/build/viewFiles';
import { modules } from '#tools/lib/modules';
import { watchDrawings } from './drawings';
import { loadSchema } from './schema';

const ACTOR_SHEETS = 'texture/action/';

/** Fills `Config` with the sample tables. */
export async function loadTables(): Promise<void> {
  const { value, problems } = await buildTables();
  for (const problem of problems) console.warn(`left out: ${problem}`);
  Config.I.load({ Items: value });
}

/** Starts the engine's loader on the real catalog, art and layouts. Pictures have their sizes but no pixels. */
export async function loadAssets(): Promise<void> {
  const { catalog, documents } = await readResources({ lazily: true });
  const layouts = layoutFiles();
  catalog.documents.prefab = [...layouts.keys()];

  const readers = new Map<string, () => unknown>([
    ...documents.map((document) => [document.name, () => JSON.parse(document.text)] as const),
    ...[...layouts].map(([path, file]) => [documentName('prefab', path), () => compileLayout(path, file)] as const),
  ]);
  const source: AssetSource = {
    address: (file) => file,
    json: async ({ url }) => readers.get(url.slice('import/'.length))?.(),
    text: async ({ url }) => readFileSync(join(RESOURCES, url), 'utf8'),
    bytes: async ({ url }) => Uint8Array.from(readFileSync(join(RESOURCES, url))).buffer,
    async image({ url }) {
      const [width, height] = catalog.pictures[url.slice(0, url.lastIndexOf('.'))].px;
      return { width, height };
    },
    typeface: async () => {},
  };
  await loader.start(source, catalog);
  let views: Map<string, string> | undefined;
  viewSource.load = async (name) => {
    views ??= viewFiles();
    return (await modules.load(views.get(name) ?? name))[name];
  };
  const actorSheets = catalog.documents.sheet.filter((path) => path.startsWith(ACTOR_SHEETS));
  ResMgr.I.actionResMap = Object.fromEntries(
    actorSheets.map((path) => [`${path.slice(ACTOR_SHEETS.length)}.plist`, 1]),
  );
}

/** Everything that a view needs in a test without a browser: schema, tables and assets. Call it in `beforeAll`. */
export async function loadGameData(): Promise<void> {
  Config.I.initProto(loadSchema().descriptor);
  await Promise.all([loadTables(), loadAssets()]);
}

/** Waits until nothing is loading. It runs on the real clock, also under fake timers. */
export async function loadsDone(): Promise<void> {
  const { setImmediate } = await import('node:timers/promises');
  do await setImmediate();
  while (loader.pending + viewSource.pending > 0);
}

/** Imported when it is first asked for, so that a test pays only for the layouts it opens. */
async function compileLayout(path: string, file: string): Promise<unknown> {
  const layout = (await modules.load(file)).default as Element;
  register(layout);
  return JSON.parse(JSON.stringify(compilePrefab(path, layout)));
}

function register({ components, children }: Element): void {
  for (const { type } of components) {
    watchDrawings(type);
    if (!componentClass(type.name)) registerComponents({ [type.name]: type });
  }
  children.forEach(register);
}
