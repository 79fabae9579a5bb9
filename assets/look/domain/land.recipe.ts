/** The ground of the domain's maps, six grades of land with pond and lava, and the marks that lie on it. */
import { createCanvas, ImageData, Path2D, type SKRSContext2D } from '@napi-rs/canvas';
import { type Pixels, picture, recipe, withPage } from '#look/workshop/index';
import { clamp, type Rgb, ramp, type Stops, smoothstep } from '../interface/paint';
import { DEPTH_SCALE } from '../maps/geometry/camera';
import { PIECE } from '../maps/render/Renderer';
import { SPRING } from '../maps/world/moods';
import { CAMP_MARKS, GROUNDS, type Ground, type Mark, OWN_MARKS } from './land.list';
import { TILE, TILE_SETS } from './tileSets';

const SCALE = 1.5;
const FOLDER = 'i/m/newAct/shenYu/map';
const [WIDTH, HEIGHT] = [TILE.width * SCALE, TILE.height * SCALE];
const DEPTH = 48 * SCALE;
/** The part of a tile over which one piece of meadow passes into the next. */
const SEAM = 0.4;

const DIAMOND = new Path2D(`M${WIDTH / 2} 0L${WIDTH} ${HEIGHT / 2}L${WIDTH / 2} ${HEIGHT}L0 ${HEIGHT / 2}Z`);

/** How bright the meadow is at each pixel of a tile, from -1 to 1, so that tiles join without a seam. */
function meadow(photo: Pixels): Float32Array {
  const brightness = (x: number, y: number) => {
    // The studio sees the ground less flat than the tiles show it.
    const at = (Math.round(x) + Math.round(y * DEPTH_SCALE * 2) * photo.width) * 4;
    return photo.data[at] * 0.5 + photo.data[at + 1] * 0.5;
  };
  const values = new Float32Array(WIDTH * HEIGHT);
  let sum = 0;
  for (let y = 0; y < HEIGHT; y++) {
    for (let x = 0; x < WIDTH; x++) {
      // The place in the cell, along its two axes.
      const [across, down] = [(x - WIDTH / 2) / WIDTH, y / HEIGHT];
      const [a, b] = [down + across, down - across];
      const [u, v] = [smoothstep(0, SEAM, a - Math.floor(a)), smoothstep(0, SEAM, b - Math.floor(b))];
      let [mixed, power] = [0, 0];
      for (const [i, j, weight] of [
        [0, 0, u * v],
        [1, 0, (1 - u) * v],
        [0, 1, u * (1 - v)],
        [1, 1, (1 - u) * (1 - v)],
      ]) {
        const [column, row] = [a - Math.floor(a) + i, b - Math.floor(b) + j];
        const shade = brightness(400 + ((column - row) * WIDTH) / 2, 60 + ((column + row) * HEIGHT) / 2);
        mixed += weight * shade;
        power += weight * weight;
      }
      values[x + y * WIDTH] = mixed;
      sum += mixed;
      // Mixing flattens the pattern; this brings it back.
      values[x + y * WIDTH] += (mixed - 165) * (1 / Math.sqrt(power) - 1);
    }
  }
  const mean = sum / values.length;
  return values.map((value) => clamp((value - mean) / 60, -1, 1));
}

function paintedWith(values: Float32Array, stops: Stops, contrast: number) {
  const colours: Rgb[] = ramp(stops);
  const data = new Uint8ClampedArray(values.length * 4);
  values.forEach((value, at) => {
    data.set([...colours[Math.round(clamp(0.5 + value * contrast) * 255)], 255], at * 4);
  });
  const canvas = createCanvas(WIDTH, HEIGHT);
  canvas.getContext('2d').putImageData(new ImageData(data, WIDTH, HEIGHT), 0, 0);
  return canvas;
}

function drawGround(pen: SKRSContext2D, values: Float32Array, { stops, contrast = 0.5, soil, sunk }: Ground): void {
  const [middle, side] = [WIDTH / 2, HEIGHT / 2];
  if (!sunk) {
    for (const [left, right, colours] of [
      [0, middle, soil.slice(0, 2)],
      [middle, WIDTH, soil.slice(1, 3)],
    ] as const) {
      const slope = left === 0 ? [side, HEIGHT] : [HEIGHT, side];
      const face = new Path2D(
        `M${left} ${slope[0]}L${right} ${slope[1]}L${right} ${slope[1] + DEPTH * 0.86}L${(left + right) / 2} ${(slope[0] + slope[1]) / 2 + DEPTH}L${left} ${slope[0] + DEPTH * 0.86}Z`,
      );
      const shade = pen.createLinearGradient(0, side, 0, HEIGHT + DEPTH);
      shade.addColorStop(0, colours[0]);
      shade.addColorStop(1, colours[1]);
      pen.fillStyle = shade;
      pen.fill(face);
    }
  }
  pen.save();
  pen.clip(DIAMOND);
  pen.drawImage(paintedWith(values, stops, contrast), 0, 0);
  if (sunk) {
    // The bank at the two far edges throws its shadow on the water.
    for (const [width, colour] of [
      [26, 'rgba(10,30,50,.22)'],
      [14, 'rgba(10,30,50,.3)'],
      [6, soil[0]],
    ] as const) {
      pen.lineWidth = width;
      pen.strokeStyle = colour;
      pen.stroke(new Path2D(`M0 ${side}L${middle} 0L${WIDTH} ${side}`));
    }
    pen.lineWidth = 3;
    pen.strokeStyle = 'rgba(255,255,255,.35)';
    pen.stroke(new Path2D(`M0 ${side}L${middle} ${HEIGHT}L${WIDTH} ${side}`));
  }
  pen.restore();
}

function drawMark(pen: SKRSContext2D, { fill, edge, width = 3, glow }: Mark): void {
  const inset = (by: number) =>
    new Path2D(
      `M${WIDTH / 2} ${by}L${WIDTH - 2 * by} ${HEIGHT / 2}L${WIDTH / 2} ${HEIGHT - by}L${2 * by} ${HEIGHT / 2}Z`,
    );
  if (fill) {
    pen.fillStyle = fill;
    pen.fill(DIAMOND);
  }
  if (glow) {
    pen.save();
    pen.clip(DIAMOND);
    for (let step = 0; step < 7; step++) {
      pen.strokeStyle = glow;
      pen.lineWidth = 4 + step * 5;
      pen.stroke(inset(1));
    }
    pen.restore();
  }
  if (edge) {
    pen.strokeStyle = edge;
    pen.lineWidth = width;
    pen.lineJoin = 'round';
    pen.stroke(inset(width / 2 + 0.5));
  }
}

function sheet<Entry>(name: string, entries: readonly Entry[], draw: (pen: SKRSContext2D, entry: Entry) => void) {
  const { width, height, columns, rows } = TILE_SETS.find((set) => set.name === name)!;
  const canvas = createCanvas(width * columns * SCALE, height * rows * SCALE);
  const pen = canvas.getContext('2d');
  for (const [index, entry] of entries.entries()) {
    pen.save();
    pen.translate((index % columns) * width * SCALE, Math.floor(index / columns) * height * SCALE);
    draw(pen, entry);
    pen.restore();
  }
  return picture(`${FOLDER}/tiles-${name}`, canvas, { scale: SCALE });
}

export default [
  recipe(`${FOLDER}/tiles-land`, GROUNDS, async (grounds) => {
    const plan = { size: [1024, 1024] as const, seed: 8, mood: SPRING, plantSpacing: 1e9 };
    const photo = await withPage<typeof import('./page'), Pixels>(
      new URL('./page.ts', import.meta.url),
      async (page) => {
        await page.open({ ...plan, size: [...plan.size] });
        return { width: PIECE, height: PIECE, data: await page.piece([0, 0], 1) };
      },
    );
    const values = meadow(photo);
    return sheet('land', grounds, (pen, ground) => drawGround(pen, values, ground));
  }),
  recipe(`${FOLDER}/tiles-camp`, CAMP_MARKS, (marks) => sheet('camp', marks, drawMark)),
  recipe(`${FOLDER}/tiles-own`, OWN_MARKS, (marks) => sheet('own', marks, drawMark)),
];
