import type { Node } from '#engine';
import { FBGridType } from './kinds';

export interface Point {
  x: number;
  y: number;
}

/** A sign beside a site that shows the way to a neighbour. */
export interface FBGuide {
  targetId: number;
  /** In map pixels. */
  cellpos: Point;
  /** In degrees. */
  angle: number;
}

/** A site of a dungeon's map: a round place for some people, joined to others by roads. */
export class FBGrid {
  canMoveIds: number[] = [];
  /** Seconds, in the order of `canMoveIds`. */
  moveTime: number[] = [];
  canFight = false;
  /** The arrow over the site, which the map's scene makes. */
  node: Node | null = null;
  /** The cell in the middle. */
  x = 0;
  y = 0;
  radius = 0;
  /** Places from the last odd one down to the first, then the even ones. */
  pos_pool: Point[] = [];
  pos_key_list: string[] = [];
  guideList: FBGuide[] = [];

  constructor(
    readonly ID: number,
    public type = FBGridType.Start,
  ) {}

  isCanMove = (site: number) => this.canMoveIds.includes(site);
  getMoveTime = (site: number): number | undefined => this.moveTime[this.canMoveIds.indexOf(site)];
}
