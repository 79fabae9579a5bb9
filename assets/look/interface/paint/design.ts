import { type Compression, picture, type Recipe, recipes, resize } from '#look/workshop/index';
import { SCALE, type Sprite } from './Sprite';

/** Soft and plain things then take far fewer colours and bytes, and look no different at the size that is shown. */
const PALETTE_QUALITY = 80;

interface Storing extends Compression {
  /** Pixels per design pixel, where fewer will do than it was drawn with. */
  scale?: number;
}

/** A sprite yet to be drawn. The arguments stand apart from the function so that a fingerprint can see them. */
export interface Design {
  draw(...args: unknown[]): Sprite;
  args: unknown[];
  storing?: Storing;
}

export function design<Args extends unknown[]>(draw: (...args: Args) => Sprite, ...args: Args): Design {
  return { draw, args };
}

/** One design for each value. */
export function each<Value>(values: readonly Value[], entry: (value: Value, index: number) => [string, Design]) {
  return Object.fromEntries(values.map(entry));
}

export function stored(storing: Storing, what: Design): Design {
  return { ...what, storing };
}

export async function spriteFiles(path: string, { canvas, inset, overhang }: Sprite, storing: Storing = {}) {
  const { scale = SCALE } = storing;
  const [width, height] = [canvas.width, canvas.height].map((pixels) => Math.round((pixels * scale) / SCALE));
  const image = scale === SCALE ? canvas : await resize(canvas, width, height);
  return picture(path, image, { quality: PALETTE_QUALITY, ...storing, scale, inset, overhang });
}

/** One recipe for each design, under `prefix` and its key. */
export function sprites(prefix: string, designs: Record<string, Design>): Recipe[] {
  return recipes(prefix, designs, ({ draw, args, storing }, path) => spriteFiles(path, draw(...args), storing));
}
