import { crop, type Pixels, picture } from '#look/workshop/index';
import { times } from './geometry/math';

export const TILE_SIZE = 512;
/** About 45 kB a tile; the first view of a map loads up to 15. */
export const MAP_JPEG = { format: 'jpeg', quality: 72 } as const;

/** Cuts a picture into tiles, whose keys are column and row joined by "_". */
export function tiles(whole: Pixels, pathOf: (key: string) => string) {
  return times(whole.width / TILE_SIZE, (column) =>
    times(whole.height / TILE_SIZE, (row) => {
      const box = { x: column * TILE_SIZE, y: row * TILE_SIZE, width: TILE_SIZE, height: TILE_SIZE };
      return picture(pathOf(`${column}_${row}`), crop(whole, box), MAP_JPEG);
    }),
  );
}
