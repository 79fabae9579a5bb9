import type { Node } from '#engine';
import type { MapCell } from './main/domainMap';
import type { GridType } from './main/mapTiles';

/** A cell of the domain's map as its view knows it. */
export class GridInfo {
  /** A second kind that lies over the first: a site of the exploration. */
  exgid: GridType | 0 = 0;
  /** It cannot be entered. */
  disable = false;
  /** The camp in whose colour it is painted; null before. */
  paintedCamp: number | null = null;
  /** Its marker, once shown. */
  node: Node | null = null;
  /** The figure that stands on it. */
  role: Node | null = null;
  /** Of a building: the cell that stands for the whole, and all its cells. */
  main_index = 0;
  tls: MapCell[] = [];

  constructor(
    public index: number,
    public tl: MapCell,
    public gid: GridType | 0,
    public pos: { x: number; y: number },
    public name = '',
  ) {}

  get isMain(): boolean {
    return this.index > 0 && this.index === this.main_index;
  }

  get hasExGid(): boolean {
    return this.exgid > 0;
  }
}
