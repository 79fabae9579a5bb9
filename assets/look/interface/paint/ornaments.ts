import { circle, line, move, pair, type Shape } from './shapes';

const DABS = 140;

/** A spiral that winds inwards from `start` (an angle) and thins on its way; negative turns wind against the clock. */
export function curl(
  x: number,
  y: number,
  size: number,
  start: number,
  turns: number,
  from: number,
  to: number,
): Shape {
  return Array.from({ length: DABS + 1 }, (_, dab) => {
    const along = dab / DABS;
    const [angle, reach] = [start + along * turns * 2 * Math.PI, size * ((1 - along) ** 0.85 + 0.06)];
    return circle(x + Math.cos(angle) * reach, y + Math.sin(angle) * reach, (from + (to - from) * along) / 2);
  }).join('');
}

/** The head of a ruyi sceptre, pointing up. */
export function ruyi(x: number, y: number, size: number, width: number): Shape {
  const thick = width / size;
  const outline = line('M0 -50Q10 -30 17 -21M60 10Q44 42 0 36', thick * 100);
  const half = [curl(36, -2, 27, -2.3, 1.05, thick * 100, thick * 55), outline];
  return move(pair(half, 0), { x, y, scale: size / 100 });
}

/** A small drifting cloud of two curls; `way` is 1 when it trails to the right, else -1. */
export function cloud(x: number, y: number, size: number, way: number): Shape {
  const curls = [curl(0, 0, 34, 2.6, 1.25 * way, 9.9, 5.4), curl(55 * way, 10, 25, 2.6, 1.2 * way, 9, 5.4)];
  return move([curls, line(`M${-90 * way} 36Q0 42 ${125 * way} 34`, 9)], { x, y, scale: size / 100 });
}

/** A shape drawn for the top-left corner of a box, in all four. */
export function inCorners(shape: Shape, width: number, height: number): Shape {
  const upper = pair(shape, width / 2);
  return [upper, move(upper, { x: width, y: height, turn: Math.PI })];
}
