import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { Shelves } from '#m/mgr/atlas/Shelves';
import { contentHash, writeAtomically } from '../lib/files';
import { CACHE } from './cached';
import { RESOURCES, type Resources } from './resources';
import type { WebpCopy } from './webp';

/**
 * What a new player's main screen shows, apart from what the login does. A picture that is missing here comes as a file
 * of its own, as all others do; one too many costs its bytes.
 */
const NAMES: Record<string, string> = {
  'i/com/kit/': `arrow badge-alert badge-dot bar-blue bar-red button-amber-l-up button-amber-s-up button-jade-m-up
    button-jade-s-up button-paper-l-up button-paper-s-up button-red-m-up button-red-s-up cell-chosen check-box check-mark
    crest frame-art glow head-ring line-upright lock medal-teal rail ribbon-teal round-close round-help round-plus star-on
    tag title-red`,
  'i/com/fn/': 'ally forge grade mail pet realm role sect',
  'i/com/medal/': 'auto bag boss recharge rank secret shop task treasure',
  'i/com/attr/': 'crit power',
  'i/com/g/': 'img_jinyuanbao paiming1 paiming2 paiming3 role_moren',
  'i/com/b/': 'zbbg_bai',
  'i/m/main/': 'stage stage-plate com/img_bangdingyuanbao com/img_jinbi city/font_shouqi',
  'i/m/player/': 'foe ghost guwu_3 health-fill health-track shadow_1 silhouette thunder vip',
  'i/m/plymsg/new/': 'img_tianjing',
  'i/m/roleHead/': '3112001 frame-1 head-1',
  'i/m/set/': 'sound-on',
};
const SHEET = 'i/first';
const SHEET_WIDTH = 2048;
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
 * Gathers the small pictures of the main screen in one file. On a weak phone each file costs ten milliseconds, however
 * small it is. The stored files are still served.
 */
export async function gatherFirstPictures({ catalog, files }: Resources): Promise<WebpCopy | undefined> {
  const paths = Object.entries(NAMES).flatMap(([folder, names]) => names.split(/\s+/).map((name) => folder + name));
  const known = paths.filter((path) => files[`${path}.png`]);
  const { places, height } = arrange(known.map((path) => ({ path, size: catalog.pictures[path].px })));
  if (places.length === 0) return undefined;

  const hash = contentHash(JSON.stringify([STORING, places, known.map((path) => files[`${path}.png`])]));
  const file = join(CACHE, 'webp', `${hash}.webp`);
  if (!existsSync(file)) writeAtomically(file, await draw(places, height));
  catalog.pictures[SHEET] = { ext: 'webp', px: [SHEET_WIDTH, height] };
  catalog.gathered = { in: SHEET, at: Object.fromEntries(places.map(({ path, x, y }) => [path, [x, y]])) };
  return { name: `${SHEET}.webp`, file, hash };
}

function arrange(pictures: { path: string; size: readonly [number, number] }[]) {
  const shelves = new Shelves(SHEET_WIDTH, SHEET_WIDTH, 0);
  const places = pictures
    .sort((a, b) => b.size[1] - a.size[1])
    .flatMap(({ path, size: [width, height] }): Place[] => {
      const at = shelves.place({ width: width + 2 * RIM, height: height + 2 * RIM });
      return at ? [{ path, x: at.x + RIM, y: at.y + RIM, width, height }] : [];
    });
  return { places, height: shelves.nexty };
}

/** Pixel by pixel, because blending would change those that are half transparent. */
async function draw(places: Place[], sheetHeight: number): Promise<Buffer> {
  const { default: sharp } = await import('sharp');
  const sheet = Buffer.alloc(4 * SHEET_WIDTH * sheetHeight);
  for (const { path, x, y, width, height } of places) {
    const picture = sharp(readFileSync(join(RESOURCES, `${path}.png`))).ensureAlpha();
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
