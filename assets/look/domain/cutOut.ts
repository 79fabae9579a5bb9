/** Things of the map studio on cells of the domain, cut out with their shadows. */
import { blankPixels, copyPixels, crop, type Pixels, withPage } from '#look/workshop/index';
import { DEPTH_SCALE } from '../maps/geometry/camera';
import { PIECE } from '../maps/render/Renderer';
import { type Thing, thing } from '../maps/things/catalogue';
import type { Mood } from '../maps/world/moods';
import type { Plan } from '../maps/world/Plan';
import { TILE } from './tileSets';

/** The studio looks down less steeply than the tiles are drawn. */
const FLATTENED = TILE.height / (TILE.width * DEPTH_SCALE);
const GAP = 50;
const GROUND = '#b4b4b4';
/** Keeps the shadows short, so that they stay on their cells. */
const HIGH_SUN = [-0.36, 0.9, 0.4] as const;
const SHADOW = [24, 30, 58];

/** A group of things. Places are cells from the group's middle: the first axis runs down to the right. */
export interface Group {
  things: readonly (readonly [kind: Thing['kind'], column: number, row: number, options?: object])[];
  /** Round the middle of the group, in design pixels of the finished picture. */
  box: readonly [left: number, top: number, right: number, bottom: number];
}

/** Draws groups that share a mood, `scale` pixels for each design pixel. They are still as high as the studio sees them. */
export async function cutOut(groups: readonly Group[], mood: Mood, scale: number): Promise<Pixels[]> {
  const most = Math.max(PIECE / scale, ...groups.map(({ box }) => box[2] - box[0] + GAP));
  const size: [number, number] = [most, 0];
  let left = 0;
  let top = 0;
  const areas = groups.map(({ box }) => {
    const [width, height] = [box[2] - box[0], (box[3] - box[1]) / FLATTENED];
    if (left + width > most) [left, top] = [0, size[1] + GAP];
    const area = { x: left, y: top, width, height };
    left += width + GAP;
    size[1] = Math.max(size[1], top + height);
    return area;
  });
  const things = groups.flatMap(({ things, box }, index) => {
    const [x, y] = [areas[index].x - box[0], areas[index].y - box[1] / FLATTENED];
    return things.map(([kind, column, row, options]) => {
      const [across, down] = [(column - row) * TILE.width, (column + row) * TILE.width * DEPTH_SCALE];
      return thing(kind as 'pine', [x + across / 2, y + down / 2], options);
    });
  });
  const grass = [GROUND, GROUND, GROUND, GROUND] as const;
  const plan: Plan = { size, seed: 5, mood: { ...mood, grass, sun: HIGH_SUN }, plantSpacing: 1e9, moss: 0, things };

  const sheet = blankPixels(Math.ceil(size[0] * scale), Math.ceil(size[1] * scale));
  await withPage<typeof import('./page'), void>(new URL('./page.ts', import.meta.url), async (page) => {
    await page.open(plan);
    let lit = 0;
    for (let y = 0; y < sheet.height; y += PIECE) {
      for (let x = 0; x < sheet.width; x += PIECE) {
        const data = await page.piece([x / scale, y / scale], scale);
        lit ||= usualBrightness(data) * 0.94;
        leaveShadows(data, lit);
        const [width, height] = [Math.min(PIECE, sheet.width - x), Math.min(PIECE, sheet.height - y)];
        copyPixels({ width: PIECE, height: PIECE, data }, { x: 0, y: 0, width, height }, sheet, x, y);
      }
    }
  });
  return areas.map(({ x, y, width, height }) => {
    const [wide, high] = [Math.round(width * scale), Math.round(height * scale)];
    return crop(sheet, { x: Math.round(x * scale), y: Math.round(y * scale), width: wide, height: high });
  });
}

const brightness = (picture: Uint8Array, at: number) => picture[at] + picture[at + 1] + picture[at + 2];

/** Of the ground, which has one colour, and lies mostly in the sun. */
function usualBrightness(picture: Uint8Array): number {
  const counts = new Map<number, number>();
  for (let at = 0; at < picture.length; at += 4) {
    const value = brightness(picture, at);
    if (!picture[at + 3]) counts.set(value, (counts.get(value) ?? 0) + 1);
  }
  return [...counts].sort(([, one], [, other]) => other - one)[0][0];
}

/** Of the ground only its shadows stay: whatever is darker than `lit`. */
function leaveShadows(picture: Uint8Array, lit: number): void {
  for (let at = 0; at < picture.length; at += 4) {
    const solid = picture[at + 3] / 255;
    // The ground is a little uneven in the sun too.
    const shade = Math.min(0.5, Math.max(0, 0.94 - brightness(picture, at) / lit) * 1.2) * (1 - solid);
    const alpha = solid + shade;
    for (let channel = 0; alpha > 0 && channel < 3; channel++) {
      picture[at + channel] = (picture[at + channel] * solid + SHADOW[channel] * shade) / alpha;
    }
    picture[at + 3] = alpha * 255;
  }
}
