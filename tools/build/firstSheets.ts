import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Shelves } from '#m/mgr/atlas/Shelves';
import { contentHash, writeAtomically } from '../lib/files';
import { CACHE } from './cached';
import { RESOURCES, type Resources } from './resources';
import type { WebpCopy } from './webp';

/**
 * The small pictures of the login and of a new player's main screen, by the file that gathers them. One that is missing
 * here comes as a file of its own, as all others do; one too many costs its bytes.
 */
const SHEETS: Record<string, Record<string, string>> = {
  'i/login': {
    'i/com/kit/': 'bar-amber bar-jade bar-track button-jade-s-up fade frame-dark round-close white',
  },
  'i/first': {
    'i/com/kit/': `arrow badge-dot crest glow lacquer-bar line-upright lock medal-teal rail round-plus tag`,
    'i/com/fn/': 'ally forge grade mail pet realm role sect',
    'i/com/medal/': 'auto bag boss recharge rank secret shop task treasure',
    'i/com/attr/': 'power',
    'i/com/g/': 'bg_yun img_jinyuanbao',
    'i/m/main/': 'stage stage-plate com/img_bangdingyuanbao com/img_jinbi',
    'i/m/player/': 'health-fill health-track shadow_1 vip',
    'i/m/roleHead/': 'frame-1 head-1',
    'i/m/set/': 'sound-on',
    'map/': 'map_1001',
  },
  // They belong to the same layouts, but wait there unseen: what is not shown takes no room on the graphics card.
  'i/unseen': {
    'i/com/kit/': `badge-alert bar-blue bar-red button-amber-l-up button-amber-s-up button-jade-m-up button-paper-l-up
      button-paper-s-up button-red-m-up button-red-s-up cell-chosen check-box check-mark frame-art head-ring rays ribbon-teal
      round-help star-on title-red`,
    'i/com/g/': 'paiming1 paiming2 paiming3 role_moren',
    'i/com/b/': 'zbbg_bai',
    'i/m/bag/itIcon/': '18110 2501002',
    'i/m/main/': 'city/font_shouqi',
    'i/m/player/': 'foe ghost guwu_3 silhouette thunder',
    'i/m/roleHead/': '3112001',
  },
};
const SHEET_WIDTH = 1664;
const MOST_HEIGHT = 2048;
/** Edge pixels are repeated around each picture: its neighbours must not shine through where it is stretched. */
const RIM = 2;
/** Without loss it would be twice as large: the files have a palette each, and together they have none. */
const STORING = { quality: 80, alphaQuality: 90, smartSubsample: true, effort: 6 } as const;

interface Place {
  path: string;
  x: number;
  y: number;
  width: number;
  height: number;
}

/**
 * Gathers the small pictures of the first screens in a few files. On a weak phone each file costs ten milliseconds,
 * however small it is. The stored files are still served.
 */
export async function gatherFirstPictures({ catalog, files }: Resources): Promise<WebpCopy[]> {
  const sheets = Object.entries(SHEETS).map(async ([sheet, names]) => {
    const paths = Object.entries(names).flatMap(([folder, list]) => list.split(/\s+/).map((name) => folder + name));
    const fileOf = (path: string) => `${path}.${catalog.pictures[path]?.ext ?? 'png'}`;
    const known = paths.filter((path) => files[fileOf(path)]);
    const { places, height } = arrange(known.map((path) => ({ path, size: catalog.pictures[path].px })));
    const hash = contentHash(JSON.stringify([STORING, places, known.map((path) => files[fileOf(path)])]));
    const file = join(CACHE, 'webp', `${hash}.webp`);
    // Before a sheet is drawn: the catalog's order, which its name goes by, must not be that in which they are ready.
    catalog.pictures[sheet] = { ext: 'webp', px: [SHEET_WIDTH, height] };
    if (!existsSync(file)) writeAtomically(file, await draw(places, height, fileOf));
    const at = Object.fromEntries(places.map(({ path, x, y }) => [path, [x, y] as const]));
    return { copy: { name: `${sheet}.webp`, file, hash }, gathered: { in: sheet, at } };
  });
  const made = await Promise.all(sheets);
  catalog.gathered = made.map(({ gathered }) => gathered);
  return made.map(({ copy }) => copy);
}

function arrange(pictures: { path: string; size: readonly [number, number] }[]) {
  const shelves = new Shelves(SHEET_WIDTH, MOST_HEIGHT, 0);
  const places = pictures
    .sort((a, b) => b.size[1] - a.size[1])
    .flatMap(({ path, size: [width, height] }): Place[] => {
      const at = shelves.place({ width: width + 2 * RIM, height: height + 2 * RIM });
      return at ? [{ path, x: at.x + RIM, y: at.y + RIM, width, height }] : [];
    });
  return { places, height: shelves.nexty };
}

/** Pixel by pixel, because blending would change those that are half transparent. */
async function draw(places: Place[], sheetHeight: number, fileOf: (path: string) => string): Promise<Buffer> {
  const { default: sharp } = await import('sharp');
  const sheet = Buffer.alloc(4 * SHEET_WIDTH * sheetHeight);
  for (const { path, x, y, width, height } of places) {
    const picture = sharp(readFileSync(join(RESOURCES, fileOf(path)))).ensureAlpha();
    const rim = { top: RIM, bottom: RIM, left: RIM, right: RIM, extendWith: 'copy' } as const;
    const pixels = await picture.extend(rim).raw().toBuffer();
    const line = 4 * (width + 2 * RIM);
    for (let row = 0; row < height + 2 * RIM; row++) {
      pixels.copy(sheet, 4 * ((y - RIM + row) * SHEET_WIDTH + x - RIM), row * line, (row + 1) * line);
    }
  }
  const raw = { width: SHEET_WIDTH, height: sheetHeight, channels: 4 } as const;
  return sharp(sheet, { raw }).webp(STORING).toBuffer();
}
