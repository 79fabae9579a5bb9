import type { Body } from './Body';

/** Things to put on, each a function of the body and its own options. */
type Wardrobe = Record<string, (body: Body, options: never) => void>;

/** A choice from a wardrobe: `{ beard: { length: 34 }, halo: {} }`. */
export type Outfit<W extends Wardrobe> = { [Item in keyof W]?: Parameters<W[Item]>[1] };

export function putOn<W extends Wardrobe>(body: Body, wardrobe: W, outfit: Outfit<W> = {}): void {
  for (const [item, options] of Object.entries(outfit)) wardrobe[item](body, options as never);
}
