/** `tsx assets/look/maps/preview.ts <place> <out.png> [x y]`: see README.md. */
import { writeFileSync } from 'node:fs';
import { createCanvas, ImageData } from '@napi-rs/canvas';
import { encode, type Pixels, type Recipe } from '#look/workshop/index';
import type { Cell, MapFile } from '#types/MapFile';
import { PIECE } from './render/Renderer';
import { photograph, wholeOf, withStudio } from './studio';
import { BLOCKED, CELL_SIZE, FREE } from './ways/CellGrid';
import { monsterSpot } from './ways/patrol';
import type { MapPlan } from './world/Plan';

/**
 * Scales the pen so that one unit is one cell, and then draws in cell coordinates over the
 * finished picture.
 */
function withCells({ width, height, data }: Pixels, { mw, rows, start, trace }: MapFile) {
  const canvas = createCanvas(width, height);
  const pen = canvas.getContext('2d');
  pen.putImageData(new ImageData(new Uint8ClampedArray(data), width, height), 0, 0);
  pen.scale((CELL_SIZE * width) / mw, (CELL_SIZE * width) / mw);
  // A cell's coordinates are its middle, so cell [3, 4] fills 2.5 to 3.5 across and 3.5 to 4.5
  // down.
  const mark = ([x, y]: Cell, colour: string) => {
    pen.fillStyle = colour;
    pen.fillRect(x - 0.5, y - 0.5, 1, 1);
  };
  for (const [y, row] of rows.entries()) {
    for (const [x, value] of Array.from(row, Number).entries()) {
      // Free cells stay bare. The colours are translucent, so the ground still shows through.
      if (value !== FREE) mark([x, y], value === BLOCKED ? '#c8141466' : '#ffe60070');
    }
  }
  for (const [i, stop] of trace.entries()) {
    mark(stop, '#fff');
    // For the first stop `at(-1)` gives the last, so the trace is treated as a closed loop.
    mark(monsterSpot(trace.at(i - 1)!, stop), '#000');
  }
  mark(start, '#06f');
  return canvas;
}

const [place, out, x, y] = process.argv.slice(2);
const [{ params }]: Recipe[] = (await import(`./places/${place}.recipe.ts`)).default;
const plan = params as MapPlan;
const picture = await withStudio(plan, async (studio) => {
  // `y` is still text here, so a "0" counts as given. Without it the whole map is shrunk until its
  // longer side measures `PIECE`.
  if (y) return photograph(studio, { x: Number(x), y: Number(y), width: PIECE, height: PIECE });
  return withCells(await photograph(studio, wholeOf(plan), PIECE / Math.max(...plan.size)), await studio.survey(plan));
});
writeFileSync(out, await encode(picture, { format: 'full' }));
