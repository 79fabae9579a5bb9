import { type Box, blankPixels, copyPixels, type Pixels, type Remote, withPage } from '#look/workshop/index';
import { PIECE } from './render/Renderer';
import type { Plan } from './world/Plan';

export type Studio = Remote<typeof import('./page')>;

/** Builds the world of a plan in Chromium and keeps it there while the work lasts. */
export function withStudio<Result>(plan: Plan, work: (studio: Studio) => Promise<Result>): Promise<Result> {
  return withPage<typeof import('./page'), Result>(new URL('./page.ts', import.meta.url), async (studio) => {
    await studio.open(plan);
    return work(studio);
  });
}

export const wholeOf = ({ size: [width, height] }: Plan): Box => ({ x: 0, y: 0, width, height });

/** The picture of an area in map pixels, with `scale` pixels for each of them. */
export async function photograph(studio: Studio, area: Box, scale = 1): Promise<Pixels> {
  const picture = blankPixels(Math.round(area.width * scale), Math.round(area.height * scale));
  for (let y = 0; y < picture.height; y += PIECE) {
    for (let x = 0; x < picture.width; x += PIECE) {
      const data = await studio.piece([area.x + x / scale, area.y + y / scale], scale);
      const used = {
        x: 0,
        y: 0,
        width: Math.min(PIECE, picture.width - x),
        height: Math.min(PIECE, picture.height - y),
      };
      copyPixels({ width: PIECE, height: PIECE, data }, used, picture, x, y);
    }
  }
  return picture;
}
