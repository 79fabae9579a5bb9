/*
 * Lays the stored pictures out in a captioned grid, page by page, for looking through them by eye.
 * `writeContactSheets` picks the names and cuts them into pages; `page` draws one of them and
 * returns it as a PNG.
 */
import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import sharp from 'sharp';
import { filesIn, ROOT, STORE } from './places';

const CELL = { width: 150, height: 140, caption: 16 };
const COLUMNS = 12;
const PER_PAGE = COLUMNS * 11;
/** With no filter, the tiles of a map and the actions of a figure are shown by their first picture alone. */
const SAMPLED_FOLDERS = /^(map\/\d+|texture\/action\/.*)$/;

/** Writes pages of all stored pictures, each with its name, and returns the files. */
export async function writeContactSheets(filters: string[]): Promise<string[]> {
  const all = filesIn(STORE, /\.(png|jpg)$/).map((file) => relative(STORE, file));
  // A sampled picture counts as first when the one before it lies in another folder. This relies
  // on the list keeping a folder's files together.
  const isSample = (name: string, index: number) =>
    !SAMPLED_FOLDERS.test(dirname(name)) || dirname(all[index - 1] ?? '') !== dirname(name);
  // `filter` passes the index within `all`, which is what `isSample` looks back from.
  const names = all.filter(filters.length > 0 ? (name) => filters.some((filter) => name.includes(filter)) : isSample);
  const files: string[] = [];
  for (let first = 0; first < names.length; first += PER_PAGE) {
    // Signs other than word characters become hyphens: the filter "map/12" gives
    // "art-map-12-1.png". A later run with the same filters overwrites its pages.
    const file = join(ROOT, 'shots', `${['art', ...filters].join('-').replace(/\W+/g, '-')}-${files.length + 1}.png`);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, await page(names.slice(first, first + PER_PAGE)));
    files.push(file);
  }
  return files;
}

async function page(names: string[]): Promise<Buffer> {
  // The last page is only as high as it needs to be: 13 names take two rows, 280 pixels.
  const canvas = createCanvas(COLUMNS * CELL.width, Math.ceil(names.length / COLUMNS) * CELL.height);
  const pen = canvas.getContext('2d');
  pen.fillStyle = '#8fa39c';
  pen.fillRect(0, 0, canvas.width, canvas.height);
  pen.fillStyle = '#0a2028';
  pen.font = '12px sans-serif';
  pen.textAlign = 'center';
  const room = { width: CELL.width - 6, height: CELL.height - CELL.caption - 4 };
  for (const [index, name] of names.entries()) {
    // Large pictures shrink to fit, while small ones keep their size and are centred in the cell.
    const small = sharp(join(STORE, name)).resize({ ...room, fit: 'inside', withoutEnlargement: true });
    const image = await loadImage(await small.png().toBuffer());
    // `x` is the middle of the cell, for the centred caption, but `y` is its top.
    const [x, y] = [((index % COLUMNS) + 0.5) * CELL.width, Math.floor(index / COLUMNS) * CELL.height];
    pen.drawImage(image, Math.round(x - image.width / 2), Math.round(y + 2 + (room.height - image.height) / 2));
    const caption = name
      .replace(/\.\w+$/, '')
      .split('/')
      .slice(-2)
      .join('/');
    // The last argument squeezes a caption that is too wide, so that it cannot run into its
    // neighbour.
    pen.fillText(caption, x, y + CELL.height - 5, room.width);
  }
  return canvas.encode('png');
}
