import type { Cell } from '#types/MapFile';

export const CELL_SIZE = 32;
export const BLOCKED = 0;
export const FREE = 1;
export const COVERED = 2;

const SIDES: readonly Cell[] = [
  [-1, 0],
  [1, 0],
  [0, -1],
  [0, 1],
];
const CORNERS: readonly Cell[] = [
  [-1, -1],
  [1, -1],
  [-1, 1],
  [1, 1],
];

/** The cells of a map. Within it a cell is known by its index, counted row by row. */
export class CellGrid {
  readonly values: Uint8Array;

  constructor(
    readonly width: number,
    readonly height: number,
  ) {
    this.values = new Uint8Array(width * height);
  }

  cellOf(index: number): Cell {
    return [index % this.width, Math.floor(index / this.width)];
  }

  valueAt([x, y]: Cell): number {
    return x >= 0 && x < this.width && y >= 0 && y < this.height ? this.values[y * this.width + x] : BLOCKED;
  }

  /** The open cells one step away. A diagonal step never cuts a corner. */
  neighbours(index: number, diagonally = false): number[] {
    const [x, y] = this.cellOf(index);
    return (diagonally ? [...SIDES, ...CORNERS] : SIDES)
      .filter(([dx, dy]) => this.valueAt([x + dx, y + dy]) && this.valueAt([x + dx, y]) && this.valueAt([x, y + dy]))
      .map(([dx, dy]) => index + dx + dy * this.width);
  }

  /** The open cell nearest to a map pixel; one in plain view is worth two steps more. */
  nearestOpen([pixelX, pixelY]: readonly [number, number]): number {
    let best = { index: -1, distance: Infinity };
    this.values.forEach((value, index) => {
      const [x, y] = this.cellOf(index);
      const distance = Math.hypot(x - pixelX / CELL_SIZE, y - pixelY / CELL_SIZE) + (value === COVERED ? 2 : 0);
      if (value !== BLOCKED && distance < best.distance) best = { index, distance };
    });
    if (best.index < 0) throw new Error('No cell of the map can be walked on');
    return best.index;
  }

  /** A shortest way between two joined cells, without the first. */
  route(from: number, to: number): number[] {
    const cameFrom = new Map([[from, from]]);
    for (const index of cameFrom.keys()) {
      if (index === to) break;
      for (const next of this.neighbours(index, true)) if (!cameFrom.has(next)) cameFrom.set(next, index);
    }
    const way = [];
    for (let index = to; index !== from; index = cameFrom.get(index)!) way.unshift(index);
    return way;
  }

  /** Blocks what cannot be reached from the start, and every awkward cell that is not needed to reach a good one. */
  keepReachable(start: number, awkward: ReadonlySet<number>): void {
    const cameFrom = new Map([[start, start]]);
    // Each round floods the good cells first, so that ways cross as few awkward ones as they can.
    for (let round = [start]; round.length > 0; ) {
      const nextRound: number[] = [];
      for (const index of round) {
        for (const next of this.neighbours(index)) {
          if (cameFrom.has(next)) continue;
          cameFrom.set(next, index);
          (awkward.has(next) ? nextRound : round).push(next);
        }
      }
      round = nextRound;
    }
    const kept = new Set([start]);
    for (const goal of cameFrom.keys()) {
      if (awkward.has(goal)) continue;
      for (let index = goal; !kept.has(index); index = cameFrom.get(index)!) kept.add(index);
    }
    this.values.set(this.values.map((value, index) => (kept.has(index) ? value : BLOCKED)));
  }

  rows(): string[] {
    return Array.from({ length: this.height }, (_, y) =>
      this.values.subarray(y * this.width, (y + 1) * this.width).join(''),
    );
  }
}
