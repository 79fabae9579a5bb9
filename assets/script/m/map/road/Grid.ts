import type { Vec2 } from '#engine';
import { OpenList } from './OpenList';

/** The neighbours clockwise from above, so that the odd ones are the diagonals. */
const ROUND_X = [0, 1, 1, 1, 0, -1, -1, -1];
const ROUND_Y = [-1, -1, 0, 1, 1, 1, 0, -1];
/** Among equally good cells the one nearer to the target goes first. Too small to make any way longer. */
const TIE_BREAK = 1 + 1e-7;
const NONE = -1;
/** The value of a cell behind a tree or roof, and the detour in cells that is worth avoiding one. */
const COVERED = { value: 2, toll: 8 };

/** `inView` is `steps` with the toll. */
type Gait = 'steps' | 'inView' | 'leaps';

const grids = new WeakMap<object, Grid>();

/**
 * A map's cells, laid out for A*: shortest ways in eight directions that cut no corner.
 * A search leaves nothing to clean up, because every mark carries the number of the search that made it.
 *
 * Why not a library: on grids of 200 x 200 it took 0.6 to 1.7 ms for eight ways, where pathfinding 0.4, ngraph.path 1.6,
 * javascript-astar 0.4 and easystarjs 0.4 took 2 to 130 ms, with ways that were no shorter.
 */
export class Grid {
  /** The grid of these cell values, indexed [x][y]. It is built once and does not see later changes. */
  static initGrid(data: readonly (readonly number[])[]): Grid {
    if (!grids.has(data)) grids.set(data, new Grid(data));
    return grids.get(data) as Grid;
  }

  private readonly columns: number;
  private readonly rows: number;
  /** A blocked border all round spares the search its bounds checks. */
  private readonly stride: number;
  private readonly free: Uint8Array;
  private readonly toll: Uint8Array;
  private readonly cost: Float64Array;
  private readonly parent: Int32Array;
  private readonly reached: Uint32Array;
  private readonly closed: Uint32Array;
  private readonly open: OpenList;
  private searches = 0;

  constructor(data: readonly (readonly number[])[]) {
    this.columns = data.length;
    this.rows = data[0]?.length ?? 0;
    this.stride = this.columns + 2;
    const size = this.stride * (this.rows + 2);
    this.free = new Uint8Array(size);
    this.toll = new Uint8Array(size);
    this.cost = new Float64Array(size);
    this.parent = new Int32Array(size);
    this.reached = new Uint32Array(size);
    this.closed = new Uint32Array(size);
    this.open = new OpenList(size * ROUND_X.length);
    for (let x = 0; x < this.columns; x++) {
      for (let y = 0; y < this.rows; y++) {
        const index = (y + 1) * this.stride + x + 1;
        this.free[index] = data[x][y] ? 1 : 0;
        if (data[x][y] === COVERED.value) this.toll[index] = COVERED.toll;
      }
    }
  }

  isFree(cell: Vec2): boolean {
    return this.free[this.indexOf(cell)] === 1;
  }

  /** The strict search: start and target included, or empty when the target cannot be reached. */
  findPathA(from: Vec2, to: Vec2): Vec2[] {
    return this.wholePath(from, to, 'leaps');
  }

  /** Strict too, but goes round covered cells, where a figure would seem to walk on the tree that hides it. */
  findPathInView(from: Vec2, to: Vec2): Vec2[] {
    return this.wholePath(from, to, 'inView');
  }

  /** The lenient search: where the target cannot be reached, the way ends as near to it as `maxStep` expansions come. */
  findPathA2(from: Vec2, to: Vec2, maxStep: number): Vec2[] {
    const path = this.findPathA(from, to);
    return path.length > 0 || this.indexOf(to) === NONE ? path : this.pathTo(this.search(from, to, 'steps', maxStep));
  }

  /** Whether a figure that walks straight from each cell to the next stays on free ground. It may start anywhere. */
  isWalkable(path: readonly Vec2[]): boolean {
    return path.slice(1).every((to, index) => {
      const from = path[index];
      const steps = Math.max(Math.abs(to.x - from.x), Math.abs(to.y - from.y));
      for (let step = 1; step <= steps; step++) {
        const x = Math.round(from.x + ((to.x - from.x) * step) / steps);
        const y = Math.round(from.y + ((to.y - from.y) * step) / steps);
        if (!this.isFree({ x, y })) return false;
      }
      return true;
    });
  }

  private wholePath(from: Vec2, to: Vec2, gait: Gait): Vec2[] {
    if (!this.isFree(to)) return [];
    const end = this.search(from, to, gait);
    return end === this.indexOf(to) ? this.pathTo(end) : [];
  }

  /**
   * Gives the target, else the nearest expanded cell other than the start, else NONE.
   * Leaps (jump point search) expand only the cells at which a shortest way can bend.
   */
  private search(from: Vec2, to: Vec2, gait: Gait, maxStep = Number.POSITIVE_INFINITY): number {
    const { stride, cost, parent, reached, closed, open } = this;
    const start = this.indexOf(from);
    const target = this.indexOf(to);
    if (start === NONE) return NONE;
    const mark = ++this.searches;
    let nearest = NONE;
    let nearestGap = Number.POSITIVE_INFINITY;
    cost[start] = 0;
    parent[start] = NONE;
    open.size = 0;
    open.push(start, 0);

    for (let steps = 0; open.size > 0 && steps <= maxStep; ) {
      const cell = open.pop();
      if (cell === target) return cell;
      if (closed[cell] === mark) continue;
      closed[cell] = mark;
      steps++;
      const offX = (cell % stride) - 1 - to.x;
      const offY = ((cell / stride) | 0) - 1 - to.y;
      const gap = Math.abs(offX) + Math.abs(offY);
      if (gap < nearestGap && cell !== start) {
        nearest = cell;
        nearestGap = gap;
      }

      // No shortest way turns back against the direction from which it came.
      const before = gait === 'leaps' && cell !== start ? parent[cell] : cell;
      const cameX = (cell % stride) - (before % stride);
      const cameY = ((cell / stride) | 0) - ((before / stride) | 0);
      for (let way = 0; way < ROUND_X.length; way++) {
        const dx = ROUND_X[way];
        const dy = ROUND_Y[way];
        const byRow = dy * stride;
        if (dx * cameX < 0 || dy * cameY < 0 || !this.canStep(cell, dx, byRow)) continue;
        const next = gait === 'leaps' ? this.leap(cell, dx, byRow, target) : cell + dx + byRow;
        if (next === NONE || closed[next] === mark) continue;
        const cells = (next - cell) / (dx + byRow);
        const soFar = cost[cell] + (way & 1 ? cells * Math.SQRT2 : cells) + (gait === 'inView' ? this.toll[next] : 0);
        if (reached[next] === mark && soFar >= cost[next]) continue;
        reached[next] = mark;
        cost[next] = soFar;
        parent[next] = cell;
        open.push(next, soFar + openDistance(offX + dx * cells, offY + dy * cells) * TIE_BREAK);
      }
    }
    return nearest;
  }

  /** A step is given as the change of the index by its column and by its row. */
  private canStep(cell: number, byColumn: number, byRow: number): boolean {
    const { free } = this;
    if (free[cell + byColumn + byRow] === 0) return false;
    return byColumn === 0 || byRow === 0 || (free[cell + byColumn] === 1 && free[cell + byRow] === 1);
  }

  /** The first cell in a direction that is the target or worth a bend; NONE when a wall comes first. */
  private leap(from: number, byColumn: number, byRow: number, target: number): number {
    if (byRow === 0) return this.leapStraight(from, byColumn, this.stride, target);
    if (byColumn === 0) return this.leapStraight(from, byRow, 1, target);
    for (let cell = from; this.canStep(cell, byColumn, byRow); ) {
      cell += byColumn + byRow;
      if (cell === target || this.leapStraight(cell, byColumn, this.stride, target) !== NONE) return cell;
      if (this.leapStraight(cell, byRow, 1, target) !== NONE) return cell;
    }
    return NONE;
  }

  /** A straight way is worth a bend where a wall at its side ends. */
  private leapStraight(from: number, step: number, side: number, target: number): number {
    const { free } = this;
    for (let last = from, cell = from + step; free[cell] === 1; last = cell, cell += step) {
      if (cell === target || free[cell + side] > free[last + side] || free[cell - side] > free[last - side])
        return cell;
    }
    return NONE;
  }

  /** Every cell from the start on, also those that were leapt over. */
  private pathTo(end: number): Vec2[] {
    if (end === NONE) return [];
    const cellOf = (index: number) => ({ x: (index % this.stride) - 1, y: Math.floor(index / this.stride) - 1 });
    let { x, y } = cellOf(end);
    const path = [{ x, y }];
    for (let index = this.parent[end]; index !== NONE; index = this.parent[index]) {
      const bend = cellOf(index);
      while (x !== bend.x || y !== bend.y) {
        x += Math.sign(bend.x - x);
        y += Math.sign(bend.y - y);
        path.push({ x, y });
      }
    }
    return path.reverse();
  }

  private indexOf({ x, y }: Vec2): number {
    const isInside = x >= 0 && y >= 0 && x < this.columns && y < this.rows;
    return isInside && Number.isInteger(x) && Number.isInteger(y) ? (y + 1) * this.stride + x + 1 : NONE;
  }
}

/** The length of the shortest way over open ground. An estimate above it would lead to detours. */
function openDistance(dx: number, dy: number): number {
  const across = Math.abs(dx);
  const down = Math.abs(dy);
  return across > down ? across + (Math.SQRT2 - 1) * down : down + (Math.SQRT2 - 1) * across;
}
