/** What stands on the domain's maps: woods, altars, cities, pass and temple. */
import { createCanvas, ImageData } from '@napi-rs/canvas';
import { type Pixels, picture, type Recipe, recipe, resize } from '#look/workshop/index';
import { SNOWBOUND } from '../maps/places/moods.list';
import { SPRING } from '../maps/world/moods';
import { cutOut, type Group } from './cutOut';
import { ALTARS, CITIES, PASS, TEMPLE, WOODS } from './things.list';
import { TILE_SETS } from './tileSets';

/** Pixels per design pixel. */
const SCALE = 1.5;
const FOLDER = 'i/m/newAct/shenYu';

/** As high as it is shown. */
const flat = (cut: Pixels, { box: [, top, , bottom] }: Group) =>
  resize(cut, cut.width, Math.round((bottom - top) * SCALE));

/**
 * `Promise.all` keeps the order of the cuts, so a result's index still names its group; the tile
 * slots and picture numbers of the callers rest on that.
 */
async function flatCuts(groups: readonly Group[], mood = SPRING): Promise<Pixels[]> {
  const cuts = await cutOut(groups, mood, SCALE);
  return Promise.all(cuts.map((cut, index) => flat(cut, groups[index])));
}

/**
 * Lays the tiles row by row into one sheet. They must already have the set's tile size times
 * SCALE, since `putImageData` copies pixels without fitting them, and `name` has to occur in
 * TILE_SETS.
 */
function tileSheet(name: string, tiles: readonly Pixels[]) {
  const { width, height, columns, rows } = TILE_SETS.find((set) => set.name === name)!;
  const sheet = createCanvas(width * columns * SCALE, height * rows * SCALE);
  const pen = sheet.getContext('2d');
  for (const [index, tile] of tiles.entries()) {
    const image = new ImageData(new Uint8ClampedArray(tile.data), tile.width, tile.height);
    // In the 'wood' set, tile 5 falls into column 1 of row 1 and so lands at x 288 and y 300.
    pen.putImageData(image, (index % columns) * width * SCALE, Math.floor(index / columns) * height * SCALE);
  }
  return picture(`${FOLDER}/map/tiles-${name}`, sheet, { scale: SCALE, quality: 90 });
}

const buildings = (first: number, groups: readonly Group[], mood = SPRING): Recipe =>
  recipe(`${FOLDER}/build/${first}`, groups, async () =>
    (await flatCuts(groups, mood)).map((cut, index) => {
      // What rises above the ground hangs over, so that the picture's box is the ground it stands on.
      const [, top, , bottom] = groups[index].box;
      // For a city's box from -300 to 126 this gives 174 at the top.
      const overhang = [0, -top - bottom, 0, 0] as const;
      return picture(`${FOLDER}/build/${first + index}`, cut, { scale: SCALE, quality: 90, overhang: [...overhang] });
    }),
  );

export default [
  recipe(`${FOLDER}/map/tiles-wood`, WOODS, async () => tileSheet('wood', await flatCuts(WOODS))),
  recipe(`${FOLDER}/map/tiles-altar`, ALTARS, async () => {
    // The altars are cut once and used twice, as tiles of the sheet and as single pictures
    // numbered 5401 to 5409.
    const cuts = await flatCuts(ALTARS);
    return [
      tileSheet('altar', cuts),
      cuts.map((cut, index) => picture(`${FOLDER}/build/${5401 + index}`, cut, { scale: SCALE, quality: 90 })),
    ];
  }),
  buildings(5102, CITIES),
  buildings(5201, [PASS], SNOWBOUND),
  buildings(5301, [TEMPLE]),
];
