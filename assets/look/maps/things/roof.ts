import type { Mesh } from '../geometry/Mesh';
import { add, BOTH_SIDES, mix, type Vec3 } from '../geometry/math';
import { GOLD, PLASTER, ROOF_TILES, type RoofColour } from './palette';

export interface Roof {
  /** Height of the eaves. */
  y: number;
  halfWidth: number;
  halfDepth: number;
  /** Half the length of the ridge; without one the roof ends in a finial. */
  halfRidge?: number;
  rise: number;
  tiles: RoofColour;
  trim?: string;
  /** How far the corners swing up. */
  flare?: number;
  /** Plastered ends in place of side slopes. */
  gabled?: boolean;
}

type Slope = (u: number, v: number) => Vec3;

/** A slope that narrowed to nothing would have no direction at its top. */
const POINTED = 0.5;

/** A curved roof with swinging corners. */
export function roof(mesh: Mesh, shape: Roof): void {
  const { y, halfWidth, halfDepth, halfRidge = POINTED, rise, tiles, trim = GOLD, flare = 13, gabled } = shape;
  /** x and z run from -1 to 1 at the eaves, v from the eaves to the ridge. */
  const point = (x: number, z: number, v: number): Vec3 => {
    const toCorner = Math.min(Math.abs(x), Math.abs(z));
    const low = (1 - v) ** 2;
    const spread = 1 + 0.05 * toCorner ** 6 * low;
    const height = y + rise * (0.42 * v + 0.58 * v * v) + flare * toCorner ** 5 * low;
    return [x * mix(halfWidth, halfRidge, v) * spread, height, z * halfDepth * (1 - v) * spread];
  };
  const slope = (pointAt: Slope, halfLength: number, run: number, facing: Vec3) => {
    const pattern = [halfLength * 2, Math.hypot(run, rise)] as const;
    mesh.surface(pointAt, ROOF_TILES[tiles], { steps: [14, 7], material: 'roofTile', pattern, facing });
    eaves(mesh, pointAt, trim);
  };

  for (const side of BOTH_SIDES) {
    slope((u, v) => point(u * 2 - 1, side, v), halfWidth, halfDepth, [0, 0.7, side]);
    if (gabled) {
      const x = side * (halfWidth - 7);
      const gable: Vec3[] = [
        [x, y + 2, 5 - halfDepth],
        [x, y + 2, halfDepth - 5],
        [x, y + rise - 3, 0],
      ];
      mesh.triangle(gable, PLASTER, 'plaster', [side, 0, 0]);
    } else {
      slope((u, v) => point(side, u * 2 - 1, v), halfDepth, halfWidth - halfRidge, [side, 0.7, 0]);
    }
    for (const end of BOTH_SIDES) {
      const hip = [0, 0.12, 0.3, 0.55, 0.8, 1].map((v) => add(point(side, end, v), [0, 2.5, 0]));
      mesh.tube(hip, [3.6, 3], 6, trim, 'gold');
    }
  }
  mesh.within([0, y + rise, 0], 0, () => (halfRidge > POINTED ? ridge(mesh, halfRidge, trim) : finial(mesh)));
}

function eaves(mesh: Mesh, slope: Slope, trim: string): void {
  const pieces = 10;
  const [below, above]: Vec3[] = [
    [0, -5, 0],
    [0, 1, 0],
  ];
  for (let i = 0; i < pieces; i++) {
    const [from, to] = [slope(i / pieces, 0), slope((i + 1) / pieces, 0)];
    const board = [add(from, below), add(to, below), add(to, above), add(from, above)];
    mesh.quad(board, [from[0], 0.2, from[2]], trim, 'gold', [6, 6]);
  }
}

function ridge(mesh: Mesh, halfLength: number, trim: string): void {
  mesh.box([0, -3, 0], [halfLength * 2 + 6, 9, 7], trim, 'gold');
  for (const side of BOTH_SIDES) {
    const horn = (out: number, y: number): Vec3 => [side * (halfLength + out), y, 0];
    mesh.tube([horn(2, 2), horn(7, 12), horn(-1, 20)], [5, 2.4], 6, trim, 'gold');
  }
}

function finial(mesh: Mesh): void {
  mesh.lathe(
    [0, 0],
    [
      [7, -2],
      [4, 5],
      [7, 10],
      [6, 16],
      [0, 27],
    ],
    8,
    GOLD,
    'gold',
  );
}
