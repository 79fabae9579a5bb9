/** Path search against four general libraries: eight directions, no corner cut, each grid built once beforehand. */
import EasyStar from 'easystarjs';
import plainAstar from 'javascript-astar';
import createGraph from 'ngraph.graph';
import ngraph from 'ngraph.path';
import PF from 'pathfinding';
import { distance, type Vec2 } from '#engine';
import { Cfg_Map, MAP_FILES, MAZE } from '#table/map';
import { type Figure, timeInTurns } from '#tools/bench/measure';
import { gridOf } from '#types/MapFile';
import { Grid } from './Grid';

/**
 * Column first, as cells[x][y]; 0 is blocked and anything above it is free.
 */
type Cells = number[][];
type Search = (from: Vec2, to: Vec2) => Vec2[];

const SIZE = 200;
const ROOM = 20;
const ROUTES = 8;
const ROUNDS = 5;

/**
 * A fixed seed gives the same maps and routes on each run. The contests draw from this one
 * sequence in turn, so an added or moved draw changes everything generated after it.
 */
let seed = 1;
function random(below: number): number {
  seed = (seed * 16807) % 2147483647;
  return seed % below;
}

const square = (valueAt: (x: number, y: number) => boolean): Cells =>
  Array.from({ length: SIZE }, (_, x) => Array.from({ length: SIZE }, (_, y) => Number(valueAt(x, y))));
/**
 * Turns columns into the rows that some libraries expect, so cells[x][y] lands at [y][x], and caps
 * larger free values at 1.
 */
const byRows = (cells: Cells) => cells[0].map((_, y) => cells.map((column) => Math.min(1, column[y])));
const freeCells = (cells: Cells) => cells.flatMap((column, x) => column.flatMap((free, y) => (free ? [{ x, y }] : [])));
/**
 * Dropping the first cell shifts the index by one, so path[at] is the cell before the current one.
 * An empty path counts as 0.
 */
const lengthOf = (path: Vec2[]) => path.slice(1).reduce((sum, cell, at) => sum + distance(cell, path[at]), 0);

function rooms(): Cells {
  const cells = square((x, y) => x % ROOM > 0 && y % ROOM > 0);
  for (let x = 0; x < SIZE; x += ROOM) {
    // Each pass opens one door in the wall along column x and one in the wall along row y. With
    // rooms of 20 the offset is 1 to 19, so a door never falls on a crossing of walls, where it
    // would lead nowhere.
    for (let y = 0; y < SIZE; y += ROOM) cells[x][y + 1 + random(ROOM - 1)] = cells[x + 1 + random(ROOM - 1)][y] = 1;
  }
  return cells;
}

/** Corridors three cells wide, dug depth first. */
function maze(): Cells {
  const cells = square(() => false);
  // Places lie four cells apart and are three wide, leaving a wall of one. Digging halfway breaks
  // it: from x 0 to x 4 the block at 2 covers columns 2 to 4 and so opens column 3.
  const dig = (x: number, y: number) => {
    for (let at = 0; at < 3; at++) cells[x + at].fill(1, y, y + 3);
  };
  for (const trail = [{ x: 0, y: 0 }]; trail.length > 0; ) {
    const { x, y } = trail[trail.length - 1];
    dig(x, y);
    const ways = [0, 1, 2, 3]
      .map((way) => ({ x: x + [4, 0, -4, 0][way], y: y + [0, 4, 0, -4][way] }))
      .filter((next) => cells[next.x]?.[next.y] === 0);
    // At a dead end the list is empty and this is undefined, so the trail steps back one place.
    // The maze is finished when it has stepped back past the first.
    const next = ways[random(ways.length || 1)];
    if (next) dig((x + next.x) / 2, (y + next.y) / 2);
    if (next) trail.push(next);
    else trail.pop();
  }
  return cells;
}

function octile(a: Vec2, b: Vec2): number {
  return PF.Heuristic.octile(Math.abs(a.x - b.x), Math.abs(a.y - b.y));
}

const RIVALS: Record<string, (cells: Cells) => Search> = {
  pathfinding(cells) {
    // This library takes 1 for a wall, hence the inversion.
    const grid = new PF.Grid(byRows(cells).map((row) => row.map((free) => 1 - free)));
    const finder = new PF.AStarFinder({ diagonalMovement: PF.DiagonalMovement.OnlyWhenNoObstacles });
    // A search spoils its grid.
    return (from, to) => finder.findPath(from.x, from.y, to.x, to.y, grid.clone()).map(([x, y]) => ({ x, y }));
  },
  easystarjs(cells) {
    const finder = new EasyStar.js();
    finder.setGrid(byRows(cells));
    finder.setAcceptableTiles([1]);
    finder.enableDiagonals();
    finder.disableCornerCutting();
    // Makes calculate call back before it returns; otherwise the search would return its list
    // still empty.
    finder.enableSync();
    return (from, to) => {
      let found: Vec2[] = [];
      finder.findPath(from.x, from.y, to.x, to.y, (path) => {
        found = path;
      });
      finder.calculate();
      return found;
    };
  },
  'ngraph.path'(cells) {
    const graph = createGraph<Vec2>();
    const id = ({ x, y }: Vec2) => x * SIZE + y;
    for (const cell of freeCells(cells)) graph.addNode(id(cell), cell);
    for (const { x, y } of freeCells(cells)) {
      // Only four of the eight neighbours are linked, because links work both ways and the other
      // four cells add theirs from their side. The two side cells must be free for a diagonal; for
      // a straight step the test just names the two ends again.
      for (const to of [-1, 0, 1].map((dy) => ({ x: x + 1, y: y + dy })).concat({ x, y: y + 1 })) {
        if (cells[to.x]?.[to.y] && cells[x][to.y] && cells[to.x][y]) graph.addLink(id({ x, y }), id(to));
      }
    }
    const between = (a: { data: Vec2 }, b: { data: Vec2 }) => octile(a.data, b.data);
    const finder = ngraph.aStar(graph, { distance: between, heuristic: between });
    return (from, to) => finder.find(id(from), id(to)).map(({ data }) => data);
  },
  'javascript-astar'(cells) {
    const graph = new plainAstar.Graph(
      cells.map((column) => column.map((value) => Math.min(1, value))),
      { diagonal: true },
    );
    const { astar } = plainAstar;
    // It has no switch against cutting corners.
    const around = graph.neighbors.bind(graph);
    // Drops a diagonal neighbour unless both cells beside the step are free. Straight neighbours
    // pass whenever they are free themselves.
    graph.neighbors = (node) => around(node).filter(({ x, y }) => cells[x][node.y] && cells[node.x][y]);
    return (from, to) => {
      const start = graph.grid[from.x][from.y];
      const path = astar.search(graph, start, graph.grid[to.x][to.y], { heuristic: astar.heuristics.diagonal });
      // It cleans every cell but the start, which would be a wall to later searches.
      Object.assign(start, { closed: false, h: 0 });
      // The library leaves the start out of its path; without it the first step would be missing
      // from the length.
      return [from, ...path];
    };
  },
};

function contest(name: string, cells: Cells): Figure[] {
  const grid = new Grid(cells);
  const free = freeCells(cells);
  const routes: [Vec2, Vec2][] = [];
  // Only routes of more than 30 cells count, and the loop runs until it has enough, so the cells
  // must hold a connected area large enough for them.
  while (routes.length < ROUTES) {
    const [from, to] = [free[random(free.length)], free[random(free.length)]];
    if (grid.findPathA(from, to).length > 30) routes.push([from, to]);
  }
  // Our own search comes first and the rivals follow in the order of their keys, which the
  // destructuring and the index further down rely on.
  const searches: Search[] = [
    (from, to) => grid.findPathA(from, to),
    ...Object.values(RIVALS).map((make) => make(cells)),
  ];
  const runs = searches.map((search) => () => routes.map(([from, to]) => search(from, to)));
  // Total lengths come from one untimed run of each search, so summing them does not enter the
  // measured times.
  const [ourCost, ...costs] = runs.map((run) => run().reduce((sum, path) => sum + lengthOf(path), 0));
  const [ourMs, ...times] = timeInTurns(runs, ROUNDS);

  return Object.keys(RIVALS).map((rival, index) => {
    // Totals of 1010 against 1000 give 0.01, reported as 1.0% longer. The tiny tolerance absorbs
    // rounding from adding the same steps in another order; a rival that is shorter beyond it
    // proves our route is not the shortest, and the benchmark stops.
    const detour = costs[index] / ourCost - 1;
    if (detour < -1e-6) throw new Error(`${rival} finds shorter ways in ${name}: ${costs[index]} against ${ourCost}`);
    const cost = detour < 1e-6 ? 'equal cost' : `its ways are ${(detour * 100).toFixed(1)}% longer`;
    const note = `${ourMs.toFixed(1)} ms against ${times[index].toFixed(1)} ms, ${cost}`;
    // The value is our time divided by the rival's: 2 ms against 10 ms gives 0.2, and below 1 we
    // are faster.
    return { what: `path search, ${name}, against ${rival}`, value: ourMs / times[index], unit: 'x', limit: 1, note };
  });
}

export default function pathSearch(): Figure[] {
  // If the map has no row or no file, its contest is left out and the generated ones still run.
  const instance = MAP_FILES.get(Cfg_Map.find(({ MapId }) => MapId === MAZE)?.ResId ?? 0);
  return [
    ...(instance ? contest('the instance map', gridOf(instance)) : []),
    ...contest('rooms', rooms()),
    ...contest('a maze', maze()),
    ...contest(
      'open ground',
      square(() => random(10) > 0),
    ),
  ];
}
