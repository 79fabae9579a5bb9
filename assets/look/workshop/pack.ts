import type { SheetFrame } from '#engine/assets/formats';
import { blankPixels, copyPixels, crop, type Pixels, pixelsOf, type Raster, visibleBox } from './pixels';

export interface Frame {
  name: string;
  image: Raster;
}

/** Keeps smooth sampling from bleeding one frame into the next. */
const GAP = 2;
/** The largest texture that every phone takes. */
const LARGEST_SIDE = 4096;

/** Trims the frames and packs them into one picture. Equal frames share a place; the order is kept. */
export function pack(frames: readonly Frame[]): { image: Pixels; frames: SheetFrame[] } {
  const pieces: Pixels[] = [];
  const trimmed = frames.map(({ name, image }) => {
    const whole = pixelsOf(image);
    const box = visibleBox(whole);
    const piece = crop(whole, box);
    const twin = pieces.findIndex((other) => isSame(other, piece));
    return { name, box, size: [whole.width, whole.height] as const, index: twin < 0 ? pieces.push(piece) - 1 : twin };
  });
  const { width, height, places } = tightestShelves(pieces);
  const image = blankPixels(width, height);
  for (const [index, piece] of pieces.entries()) copyPixels(piece, { ...piece, x: 0, y: 0 }, image, ...places[index]);
  return {
    image,
    frames: trimmed.map(({ name, box, size, index }) => ({
      name,
      rect: [...places[index], box.width, box.height],
      corner: [box.x, box.y],
      size,
    })),
  };
}

function isSame(a: Pixels, b: Pixels): boolean {
  return a.width === b.width && a.height === b.height && a.data.every((value, at) => value === b.data[at]);
}

function tightestShelves(pieces: Pixels[]) {
  const tries = [];
  for (let limit = 64; limit <= LARGEST_SIDE; limit += 32) tries.push(shelves(pieces, limit));
  // The long side counts a little, or a sheet would come out as one thin strip.
  const cost = ({ width, height }: { width: number; height: number }) => width * height + 32 * Math.max(width, height);
  const [best] = tries.filter((it) => Math.max(it.width, it.height) <= LARGEST_SIDE).sort((a, b) => cost(a) - cost(b));
  if (!best) throw new Error(`${pieces.length} frames do not fit on a sheet of ${LARGEST_SIDE} pixels`);
  return best;
}

function shelves(pieces: Pixels[], limit: number) {
  const places: [x: number, y: number][] = [];
  let [x, y, width, height] = [GAP, GAP, GAP, GAP];
  for (const [index, piece] of [...pieces.entries()].sort(([, a], [, b]) => b.height - a.height)) {
    if (x > GAP && x + piece.width + GAP > limit) [x, y] = [GAP, height];
    places[index] = [x, y];
    x += piece.width + GAP;
    width = Math.max(width, x);
    height = Math.max(height, y + piece.height + GAP);
  }
  return { width, height, places };
}
