import { OWN_RIM } from '#s/m/newAct/shenYu/main/mapTiles';

/** The shape of the tile pictures. */
export const TILE = { width: 160, height: 80 };

interface TileSet {
  name: string;
  first: number;
  width: number;
  height: number;
  columns: number;
  rows: number;
  /** How far a tile hangs below its cell. */
  drop?: number;
  /** How far its left edge lies from its cell's. */
  shift?: number;
}

export const TILE_SETS: readonly TileSet[] = [
  { name: 'camp', first: 1, width: 160, height: 80, columns: 4, rows: 4 },
  { name: 'land', first: 17, width: 160, height: 128, columns: 4, rows: 2, drop: 48 },
  { name: 'wood', first: 33, width: 192, height: 200, columns: 4, rows: 2, drop: 8, shift: -16 },
  { name: 'altar', first: 49, width: 160, height: 204, columns: 3, rows: 3 },
  { name: 'own', first: OWN_RIM, width: 160, height: 80, columns: 1, rows: 1 },
];
