/** A cell of a map: column, then row, from the top-left corner. */
export type Cell = readonly [x: number, y: number];

/** What is stored about a map besides its pictures. A figure on cell (x, y) stands on map pixel (32 x, 32 y). */
export interface MapFile {
  /** Width in pixels. */
  mw: number;
  /** Height in pixels. */
  mh: number;
  /** A free cell on which a role may enter or revive. */
  start: Cell;
  /** The round on which field monsters are met, stop by stop; the last stop leads back to the first. */
  trace: Cell[];
  /** One digit per cell: 0 blocked, 1 free, 2 free but behind something. Every free cell can be reached from `start`. */
  rows: string[];
}

/** The resource paths of the map with this `ResId`. */
export const mapPaths = (resId: number | string) => ({
  data: `map/data_${resId}`,
  thumbnail: `map/map_${resId}`,
  miniMap: `map/mini_${resId}`,
  /** The key is the tile's column and row, joined by "_". */
  tile: (key: string) => `map/${resId}/${key}`,
});

/** The cell values, indexed [x][y]. */
export function gridOf({ rows }: Pick<MapFile, 'rows'>): number[][] {
  return Array.from(rows[0], (_, x) => rows.map((row) => Number(row[x])));
}
