/** Shapes are plain data, so that a list of them can be fingerprinted. Lengths are design pixels, y down. */

/** SVG path data. */
export type Path = string;

export type Shape =
  | Path
  | { line: Path; width: number; sharp?: boolean }
  | { whole: Shape; without: Shape }
  | { moved: Shape; by: Move }
  | readonly Shape[];

/** Applied to the shape in this order: scale, turn, shift. */
export interface Move {
  x?: number;
  y?: number;
  turn?: number;
  scale?: number;
  /** Left for right. */
  mirror?: boolean;
}

export type Point = readonly [x: number, y: number];

export const line = (path: Path, width: number): Shape => ({ line: path, width });
export const cut = (whole: Shape, without: Shape): Shape => ({ whole, without });
export const move = (moved: Shape, by: Move): Shape => ({ moved, by });

/** A shape and its mirror image in the upright line at `axis`. */
export const pair = (shape: Shape, axis: number): Shape => [shape, move(shape, { x: 2 * axis, mirror: true })];

export function polygon(points: readonly Point[]): Path {
  return `M${points.join('L')}Z`;
}

export function ellipse(x: number, y: number, radiusX: number, radiusY: number): Path {
  const half = `A${radiusX} ${radiusY} 0 0 1`;
  return `M${x - radiusX} ${y}${half} ${x + radiusX} ${y}${half} ${x - radiusX} ${y}Z`;
}

export function circle(x: number, y: number, radius: number): Path {
  return ellipse(x, y, radius, radius);
}

export function ring(x: number, y: number, outer: number, inner: number): Shape {
  return cut(circle(x, y, outer), circle(x, y, inner));
}

export function box(x: number, y: number, width: number, height: number, radius = 0): Path {
  const r = Math.min(radius, width / 2, height / 2);
  const [across, down, corner] = [width - 2 * r, height - 2 * r, `a${r} ${r} 0 0 1`];
  const upper = `M${x + r} ${y}h${across}${corner} ${r} ${r}v${down}`;
  return `${upper}${corner} ${-r} ${r}h${-across}${corner} ${-r} ${-r}v${-down}${corner} ${r} ${-r}Z`;
}

export function diamond(x: number, y: number, radius: number): Path {
  return `M${x} ${y - radius}L${x + radius} ${y}L${x} ${y + radius}L${x - radius} ${y}Z`;
}

/** `count` points round a centre, the first straight up, as far out as `reach` says. */
export function around(x: number, y: number, count: number, reach: (index: number) => number): Point[] {
  return Array.from({ length: count }, (_, index) => {
    const angle = (2 * Math.PI * index) / count;
    return [x + Math.sin(angle) * reach(index), y - Math.cos(angle) * reach(index)];
  });
}

export function star(x: number, y: number, outer: number, inner: number, points = 5): Path {
  return polygon(around(x, y, 2 * points, (index) => (index % 2 ? inner : outer)));
}

/** Thin wedges that spread from a centre. */
export function rays(x: number, y: number, count: number, length: number, halfWidth: number): Path {
  const wedge = ([dx, dy]: Point) => {
    const [tipX, tipY, sideX, sideY] = [x + dx * length, y + dy * length, -dy * halfWidth, dx * halfWidth];
    return `M${x} ${y}L${tipX - sideX} ${tipY - sideY}L${tipX + sideX} ${tipY + sideY}Z`;
  };
  return around(0, 0, count, () => 1)
    .map(wedge)
    .join('');
}

/** The house shape: a box from the origin whose corners are scooped like a begonia flower, drawn in by `inset`. */
export function begonia(width: number, height: number, corner: number, inset = 0): Path {
  const [r, s] = [corner, corner * 0.45];
  const [left, top, right, foot] = [inset, inset, width - inset, height - inset];
  const scoop = (x: number, y: number, inX: number, inY: number, fromSide: boolean) => {
    const steps: Point[] = [
      [r + s, 0],
      [r, 0],
      [r, s],
      [r, r],
      [s, r],
      [0, r],
      [0, r + s],
    ];
    const [start, ...curves] = (fromSide ? steps.reverse() : steps).map(([a, b]) => `${x + a * inX} ${y + b * inY}`);
    return `${start}Q${curves.join(' ')}`;
  };
  const corners = [
    scoop(right, top, -1, 1, false),
    scoop(right, foot, -1, -1, true),
    scoop(left, foot, 1, -1, false),
    scoop(left, top, 1, 1, true),
  ];
  return `M${corners.join('L')}Z`;
}

/** The edge of the house shape, so many pixels wide. */
export function rim(width: number, height: number, corner: number, wide: number, innerCorner = corner - 1.5): Shape {
  return cut(begonia(width, height, corner), begonia(width, height, innerCorner, wide));
}
