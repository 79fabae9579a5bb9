/** The cells that a search has yet to expand, cheapest first: a binary heap. A cell may stand in it twice. */
export class OpenList {
  size = 0;
  private readonly cells: Int32Array;
  private readonly costs: Float64Array;

  constructor(capacity: number) {
    this.cells = new Int32Array(capacity);
    this.costs = new Float64Array(capacity);
  }

  push(cell: number, cost: number): void {
    const { cells, costs } = this;
    let at = this.size++;
    for (let above = (at - 1) >> 1; at > 0 && costs[above] > cost; above = (at - 1) >> 1) {
      cells[at] = cells[above];
      costs[at] = costs[above];
      at = above;
    }
    cells[at] = cell;
    costs[at] = cost;
  }

  pop(): number {
    const { cells, costs } = this;
    const cheapest = cells[0];
    const last = --this.size;
    let at = 0;
    for (let below = 1; below < last; below = at * 2 + 1) {
      if (below + 1 < last && costs[below + 1] < costs[below]) below++;
      if (costs[below] >= costs[last]) break;
      cells[at] = cells[below];
      costs[at] = costs[below];
      at = below;
    }
    cells[at] = cells[last];
    costs[at] = costs[last];
    return cheapest;
  }
}
