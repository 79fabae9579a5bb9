/** What the rules need to know of a map's file. The client's views and the game server read it alike. */
import type { MapInfo } from '#engine/tiled/parseTmx';
import { GridType, isLand } from './mapTiles';

export interface MapCell {
  x: number;
  y: number;
}

export interface Building {
  type: GridType;
  /** Column by column. The last one stands for the whole. */
  cells: MapCell[];
}

export interface DomainMap {
  width: number;
  height: number;
  /** Cities, pass, temple, beasts and teleports; an altar takes a single cell and is not listed. */
  buildings: Building[];
  /** 0 where the map has no cell. */
  typeAt(x: number, y: number): GridType | 0;
  /** Land that can be held, altars and buildings, without ponds and woods. */
  isOpen(x: number, y: number): boolean;
}

const ROW = 65536;

/** The number by which messages name a cell. */
export const blockOf = ({ x, y }: MapCell): number => y * ROW + x;
export const cellOf = (block: number): MapCell => ({ x: block % ROW, y: Math.floor(block / ROW) });

export function readDomainMap({ width, height, tileHeight, layers, objectGroups }: MapInfo): DomainMap {
  const layer = (name: string) => layers.find((each) => each.name === name)?.tiles;
  const [camp, ground, trees, altars] = ['camp', 'ground', 'tree', 'building'].map(layer);
  const buildings = (objectGroups.find(({ name }) => name === 'city')?.objects ?? []).map((object): Building => {
    const first = { x: Math.floor(object.x / tileHeight), y: Math.floor(object.y / tileHeight) };
    const [columns, rows] = [object.width, object.height].map((length) => Math.round(length / tileHeight));
    const cells = Array.from({ length: columns * rows }, (_, index) => ({
      x: first.x + Math.floor(index / rows),
      y: first.y + (index % rows),
    }));
    return { type: object.gid, cells };
  });
  const built = new Map(buildings.flatMap(({ type, cells }) => cells.map((cell) => [blockOf(cell), type])));
  const at = (x: number, y: number) => (x >= 0 && y >= 0 && x < width && y < height ? x + y * width : -1);

  return {
    width,
    height,
    buildings,
    typeAt(x, y) {
      const index = at(x, y);
      if (!camp?.[index]) return 0;
      return built.get(blockOf({ x, y })) ?? (altars?.[index] || trees?.[index] || ground?.[index] || GridType.Grass1);
    },
    isOpen(x, y) {
      const index = at(x, y);
      return Boolean(camp?.[index]) && !trees?.[index] && isLand(ground?.[index] ?? 0);
    },
  };
}
