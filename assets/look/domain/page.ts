/** The map studio's page, which also tells where a thing covers the ground. */
import type { Vec2 } from '../maps/geometry/math';
import { PIECE, Renderer } from '../maps/render/Renderer';
import type { Plan } from '../maps/world/Plan';
import { populate } from '../maps/world/populate';

/** The number of the ground among the parts of the picture. */
const GROUND_PART = 3000;
/** Sides of the samples by which a pixel's edge is judged. */
const SAMPLES = 2;

let renderer: Renderer;

export function open(plan: Plan): void {
  renderer = new Renderer(populate(plan));
}

/** One piece as RGBA, whose alpha says how much of the pixel is covered by things. */
export function piece(corner: Vec2, scale: number): Uint8Array {
  const picture = renderer.piece(corner, scale);
  const side = PIECE * SAMPLES;
  const { standing } = renderer.survey([...corner, PIECE / scale, PIECE / scale], [side, side]);
  for (let pixel = 0; pixel < PIECE * PIECE; pixel++) {
    const first = ((pixel % PIECE) + Math.floor(pixel / PIECE) * side) * SAMPLES;
    let covered = 0;
    for (const sample of [first, first + 1, first + side, first + side + 1]) {
      const part = standing[sample * 4 + 1];
      if (part > 0 && part !== GROUND_PART) covered++;
    }
    picture[pixel * 4 + 3] = (covered / SAMPLES ** 2) * 255;
  }
  return picture;
}
