/*
 * Shapes a stone by sending rays from the middle of a ball through the corners of a finely split
 * icosahedron and stopping each at the nearest of 17 cutting planes. The work is done on a ball of
 * radius 1 and stretched by `radii` at the end. The same seed and options give the same stone.
 */
import { type Colour, WHITE } from './colour';
import type { Mesh } from './Mesh';
import type { Material } from './materials';
import { add, around, dot, seededRandom, TAU, times, UP, unit, type Vec3, vec3 } from './math';

export interface StoneOptions {
  /** Multiplies the mood's rock colours. */
  colour?: Colour;
  material?: Material;
  /** How often the faces of the ball are split in four. */
  detail?: number;
  /** How deep the cuts may go, as a share of the radius. */
  roughness?: number;
}

const PHI = 1.618;
// biome-ignore format: a table
const ICOSAHEDRON_CORNERS: Vec3[] = [
  [-1, PHI, 0], [1, PHI, 0], [-1, -PHI, 0], [1, -PHI, 0], [0, -1, PHI], [0, 1, PHI],
  [0, -1, -PHI], [0, 1, -PHI], [PHI, 0, -1], [PHI, 0, 1], [-PHI, 0, -1], [-PHI, 0, 1],
];
// biome-ignore format: a table
const ICOSAHEDRON_FACES = [
  [0, 11, 5], [0, 5, 1], [0, 1, 7], [0, 7, 10], [0, 10, 11], [1, 5, 9], [5, 11, 4], [11, 10, 2], [10, 7, 6], [7, 1, 8],
  [3, 9, 4], [3, 4, 2], [3, 2, 6], [3, 6, 8], [3, 8, 9], [4, 9, 5], [2, 4, 11], [6, 2, 10], [8, 6, 7], [9, 8, 1],
];

/**
 * Each level makes four triangles of one and pushes the new corners out to the ball, so detail 2
 * gives 20 × 4 × 4 = 320 faces. It has to be a whole number from 0 up, or the recursion never
 * meets its end.
 */
function sphereFaces(detail: number): Vec3[][] {
  if (detail === 0) return ICOSAHEDRON_FACES.map((face) => face.map((i) => unit(ICOSAHEDRON_CORNERS[i])));
  return sphereFaces(detail - 1).flatMap(([a, b, c]) => {
    const [ab, bc, ca] = [add(a, b), add(b, c), add(c, a)].map(unit);
    return [
      [a, ab, ca],
      [ab, b, bc],
      [ca, bc, c],
      [ab, bc, ca],
    ];
  });
}

/** Adds a rough stone: a ball cut into flat faces. */
export function stone(mesh: Mesh, centre: Vec3, radii: Vec3, seed: number, options: StoneOptions = {}): void {
  const { colour = WHITE, material = 'rock', detail = 2, roughness = 0.34 } = options;
  const random = seededRandom(seed);
  const cuts = times(16, () => ({
    normal: unit(around(random() * TAU, 1, random() * 1.7 - 0.7)),
    distance: 1 - random() * roughness,
  }));
  // Flattens the top: straight up, the reach is at most 0.86 of the radius.
  cuts.push({ normal: UP, distance: 0.86 });

  const skinTowards = (direction: Vec3) => {
    let reach = 1;
    let normal = direction;
    for (const cut of cuts) {
      // A ray meets the plane at distance / slope: a cut at 0.8 with slope 0.9 stops it at about
      // 0.89. Planes that face sideways or away are passed over, which also avoids dividing by 0.
      const slope = dot(direction, cut.normal);
      if (slope > 0.01 && cut.distance / slope < reach) {
        reach = cut.distance / slope;
        normal = cut.normal;
      }
    }
    return { at: vec3((k) => centre[k] + direction[k] * reach * radii[k]), normal };
  };
  for (const face of sphereFaces(detail)) {
    const [a, b, c] = face.map(skinTowards);
    // Normals of a stretched shape are divided by the radii, not multiplied, or the light would
    // fall wrongly on a flat stone.
    const normal = unit(vec3((k) => (a.normal[k] + b.normal[k] + c.normal[k]) / radii[k]));
    mesh.triangle([a.at, b.at, c.at], colour, material, normal);
  }
}
