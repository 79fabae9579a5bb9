import { dirname } from 'node:path/posix';
import { CATALOG_NAME, type Catalog } from '#engine/assets/formats';
import { packCatalog } from '#engine/assets/packedCatalog';
import type { PrefabData } from '#engine/prefab/format';
import { packRows } from '#m/cfg/packedRows';
import { LOBBY_FILES } from '#page/firstFiles';
import { RESOURCE_FOLDER } from '#page/hashedNames';
import { contentHash } from '../lib/files';
import { packContainer } from './packContainer';
import type { Document } from './resources';

const MERGED = '/client_json1/merge';
const MERGED_COUNT = 5;
const TABLE_COUNT = 4;
/** The engine-side reader of merged entries starts three bytes in. */
const UTF8_MARK = '\uFEFF';
/** No player opens these, so they travel in no container. */
export const DEV_LAYOUTS = 'p/dev/';
/** The layouts of the screens that come before the merged data. */
const EARLY_LAYOUT = /^(p\/com\/(root|HearBeatTip|\w*(Toast|Msg)\w*)$|(p\/m|e\/prefab)\/login\/)/;
/** The layouts of the main screen, the map and a fight, and the frames of windows. */
const FIRST_SCREENS =
  /^(p\/com\/((bag|widget)\/)?\w+$|p\/m\/(main|player|redDot|battle|fightUI|funOpn|com)\/|e\/prefab\/zhandoupiaozi\/)/;

/** Only windows show these, which the main screen can do without. One that it asks for fetches the whole catalog early. */
const LATER_PICTURES = /^i\/m\/(?!(actIcn|com\/settle|funOpn|login|main|player|plymsg|roleHead|set)\/)/;

const FIRST_MAP = 'map/data_1001';

export const isFirstPicture = (path: string) => !LATER_PICTURES.test(path);
export const isFirstScreen = (path: string) => EARLY_LAYOUT.test(path) || FIRST_SCREENS.test(path);

const isFetchedAhead = (path: string) => LOBBY_FILES.some((file) => file.startsWith(`${RESOURCE_FOLDER}/${path}.`));

/**
 * What the containers hold: the first screens with the sheets they show, the sheets that the page asks for ahead, the
 * fonts and a new role's map. Any other sheet is fetched side by side with its picture.
 */
function packedOf(documents: Document[]): Document[] {
  const layouts = documents.filter(({ kind, path }) => kind === 'prefab' && isFirstScreen(path));
  const shown = new Set(layouts.flatMap(({ text }) => (JSON.parse(text) as PrefabData).needs.map(({ path }) => path)));
  const art = documents.filter(
    ({ kind, path }) =>
      kind !== 'prefab' && (kind === 'font' || path === FIRST_MAP || shown.has(path) || isFetchedAhead(path)),
  );
  return [...layouts, ...art];
}

/** By name and not by size, so that a new entry changes one container and leaves the others in the browser's cache. */
function bucketOf(name: string, count: number): number {
  return Number.parseInt(contentHash(name), 16) % count;
}

/** Every data container, by its address below the project root. */
export function packContainers(
  catalog: Catalog,
  documents: Document[],
  tables: Record<string, string>,
): Record<string, Buffer> {
  const advance: Record<string, string> = { [CATALOG_NAME]: JSON.stringify(packCatalog(catalog)) };
  const maps: Record<string, string> = {};
  const merged = Array.from({ length: MERGED_COUNT }, (): Record<string, string> => ({}));
  const config = Array.from({ length: TABLE_COUNT }, (): Record<string, string> => ({}));

  // Neighbours in a folder stay together, because they compress well together.
  for (const { path, name, text } of packedOf(documents)) {
    if (EARLY_LAYOUT.test(path)) advance[name] = text;
    else (path.startsWith('map/') ? maps : merged[bucketOf(dirname(path), MERGED_COUNT)])[name] = UTF8_MARK + text;
  }
  for (const [name, text] of Object.entries(tables)) {
    config[bucketOf(name, TABLE_COUNT)][`${name}.json`] = JSON.stringify(packRows(JSON.parse(text)));
  }

  return Object.fromEntries([
    [`${MERGED}/advance.txt`, packContainer(advance)],
    [`${MERGED}/allMap.txt`, packContainer(maps)],
    ...merged.map((entries, n) => [`${MERGED}/${n + 1}.txt`, packContainer(entries)]),
    ...config.map((entries, n) => [`/client_json1/cfg_${n}_data.txt`, packContainer(entries)]),
  ]);
}
