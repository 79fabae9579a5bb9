/*
 * Builds halls, houses, towers, gates and walls out of boxes, turned shapes and the shared parts
 * from joinery and roof. Each builder fills an empty Mesh and returns it in a Model with its
 * footprint and scale. Sizes are in model units before that scale, with y counted up from the
 * ground and the front towards +z. The catalogue spreads this module's exports into its table of
 * kinds, so a function exported here becomes a kind that plans can name, and its one argument is
 * the shape they give.
 */
import { Mesh } from '../geometry/Mesh';
import { BOTH_SIDES, type Vec2, type Vec3 } from '../geometry/math';
import { colonnade, lantern, podium, railing, room, sideWindow } from './joinery';
import type { Model } from './Model';
import {
  BEAM,
  GOLD,
  LACQUER,
  MARBLE,
  PLASTER,
  ROOF_TILES,
  type RoofColour,
  SIGNBOARD,
  SLATE_TRIM,
  STONE,
  TIMBER,
  WINDOW,
} from './palette';
import { roof } from './roof';

const WINDOW_LIGHT = '#ffb868';

interface Roofed {
  tiles?: RoofColour;
}

interface Hall extends Roofed {
  floors?: number;
  /**
   * Measured to the posts of the ground floor. The podium reaches 27 further on each side and the
   * eaves 26.
   */
  halfWidth?: number;
  halfDepth?: number;
  storeyHeight?: number;
  bays?: number;
  posts?: string;
  /** An inn: a low base, no balustrade and no name board. */
  modest?: boolean;
}

export function hall(options: Hall): Model {
  const {
    floors = 1,
    halfWidth = 120,
    halfDepth = 66,
    storeyHeight: height = 62,
    bays = 5,
    tiles = 'teal',
    posts,
    modest,
  } = options;
  const mesh = new Mesh();
  const base = modest ? 9 : 20;
  podium(mesh, [halfWidth * 2 + 54, base, halfDepth * 2 + 54], 66, 4);
  for (let floor = 0; floor < floors; floor++) {
    // With the usual sizes the floors start at 20 and 108. The roof between them sits at 88 and
    // rises 30, so it overlaps the foot of the upper storey.
    const y = base + floor * (height + 26);
    // Each floor keeps 0.76 of the one below: a half width of 120 becomes 91.2, then about 69.3.
    const [x, z] = [halfWidth * 0.76 ** floor, halfDepth * 0.76 ** floor];
    // Room and colonnade share these values so that walls and posts line up. The room is narrower,
    // 100.8 against 120, which leaves a gallery between them.
    const storey = { y, height, bays, posts };
    room(mesh, { ...storey, halfWidth: x * 0.84, halfDepth: z * 0.78 });
    colonnade(mesh, { ...storey, halfWidth: x, halfDepth: z });
    mesh.box([0, y + height, 0], [x * 2 + 10, 7, z * 2 + 10], BEAM, 'bracket');
    // The top roof rises with the depth of its floor, 48.84 for 66, while those below stay at 30
    // to leave room for the next storey. A single floor counts as the top one.
    const pitch = floor === floors - 1 ? { halfRidge: x * 0.62, rise: z * 0.74 } : { halfRidge: x * 0.72, rise: 30 };
    roof(mesh, { y: y + height + 6, halfWidth: x + 26, halfDepth: z + 26, tiles, ...pitch });
  }
  for (const side of BOTH_SIDES) lantern(mesh, [side * halfWidth * 0.36, base + height - 22, halfDepth + 6]);
  if (!modest) {
    const [x, z] = [halfWidth + 23, halfDepth + 23];
    // A railing is given only x and z, so the origin is lifted to the top of the podium first.
    mesh.within([0, base, 0], 0, () => {
      for (const side of BOTH_SIDES) {
        // Starting at 38 on either side leaves 76 open in the middle of the front.
        railing(mesh, [side * 38, z], [side * x, z]);
        railing(mesh, [side * x, -z], [side * x, z]);
      }
    });
    mesh.box([0, base + height - 20, halfDepth + 7], [44, 19, 3], SIGNBOARD, 'plain', GOLD);
    // Its face lies at 9.2 before the posts and the board's at 8.5, so the gold shows in front.
    mesh.box([0, base + height - 17, halfDepth + 8.2], [36, 13, 2], GOLD, 'gold');
  }
  const glow = { colour: WINDOW_LIGHT, reach: 240, height: 70, strength: 0.7 };
  // Slightly larger than the podium, 300 by 194 against 294 by 186, so that no figure stands
  // against its edge.
  return { mesh, role: 'tall', foot: [{ width: halfWidth * 2 + 60, depth: halfDepth * 2 + 62 }], scale: 1.8, glow };
}

/** `sign` is the colour of a shop's flag. */
export function house({ tiles = 'grey', halfWidth = 76, sign }: Roofed & { halfWidth?: number; sign?: string }): Model {
  const mesh = new Mesh();
  const [base, height, front] = [9, 56, 50];
  mesh.box([0, 0, 0], [halfWidth * 2 + 14, base, front * 2 + 14], STONE, 'masonry', '#e4dcc6');
  mesh.box([0, base, 0], [halfWidth * 2, height, front * 2], PLASTER, 'plaster');
  // The panel is sunk 0.4 into the wall and stands out 2. Faces in one plane would flicker.
  mesh.box([0, base, front + 0.8], [34, 42, 2.4], '#9a5230', 'lattice');
  for (const side of BOTH_SIDES) {
    mesh.box([side * halfWidth * 0.6, 27, front + 0.8], [30, 24, 2.4], WINDOW, 'lattice');
    mesh.box([side * halfWidth * 0.6, 24, front + 3], [36, 3, 5], TIMBER, 'wood');
    sideWindow(mesh, [side * (halfWidth + 0.8), 27, 0], [28, 24, 2.4]);
    for (const z of [-front, front]) mesh.box([side * halfWidth, base, z], [7, height, 7], TIMBER, 'wood');
    lantern(mesh, [side * 24, height - 8, front + 11]);
  }
  mesh.box([0, base + height - 7, front + 1], [halfWidth * 2, 6, 4], TIMBER, 'wood');
  mesh.box([0, height - 1, front + 8], [60, 2, 3], TIMBER, 'wood');
  // Also used for the ridge, which therefore runs the full length of the gabled roof, 17 past the
  // walls at each end.
  const span = halfWidth + 17;
  roof(mesh, {
    y: base + height,
    halfWidth: span,
    halfDepth: front + 24,
    halfRidge: span,
    rise: 49,
    tiles,
    trim: SLATE_TRIM,
    flare: 5,
    gabled: true,
  });
  if (sign) {
    mesh.box([halfWidth + 12, 30, front + 12], [4, 66, 4], TIMBER, 'wood');
    mesh.box([halfWidth + 12, 44, front + 15], [25, 46, 2], sign, 'awning');
  }
  const glow = { colour: WINDOW_LIGHT, reach: 170, height: 50, strength: 0.6 };
  return { mesh, role: 'tall', foot: [{ width: halfWidth * 2 + 18, depth: front * 2 + 22 }], scale: 1.75, glow };
}

export function pagoda({ floors = 4, tiles = 'teal' }: Roofed & { floors?: number }): Model {
  const mesh = new Mesh();
  // Takes the number of floors as well, for the level above the last storey: 266 with four floors.
  // The spire starts from there.
  const floorY = (floor: number) => 18 + floor * 62;
  podium(mesh, [170, 18, 170], 50, 3);
  for (let floor = 0; floor < floors; floor++) {
    const half = 50 * 0.86 ** floor;
    const storey = { y: floorY(floor), height: 42, bays: 3 };
    room(mesh, { ...storey, halfWidth: half * 0.82, halfDepth: half * 0.82 });
    colonnade(mesh, { ...storey, halfWidth: half, halfDepth: half });
    const pitch = floor === floors - 1 ? { rise: 46 } : { halfRidge: half * 0.62, rise: 22 };
    roof(mesh, { y: storey.y + 44, halfWidth: half + 24, halfDepth: half + 24, tiles, flare: 14, ...pitch });
  }
  const spire: Vec2[] = [
    [4, 20],
    [8, 32],
    [3, 38],
    [7, 46],
    [2, 52],
    [0, 84],
  ];
  // With four floors the top roof starts at 248 and rises 46, to 294. The spire begins at 286,
  // hidden inside the roof, and ends at 350.
  mesh.within([0, floorY(floors), 0], 0, () => mesh.lathe([0, 0], spire, 8, GOLD, 'gold'));
  return { mesh, role: 'tall', foot: [{ width: 174, depth: 174 }], scale: 1.7 };
}

export function pavilion({ tiles = 'teal' }: Roofed): Model {
  const mesh = new Mesh();
  const [base, half] = [13, 46];
  const bench = (from: Vec2, to: Vec2) => railing(mesh, from, to, 13, '#c2482f');
  podium(mesh, [118, base, 118], 46, 2);
  colonnade(mesh, { y: base, halfWidth: half, halfDepth: half, height: 66, bays: 1 });
  mesh.within([0, base, 0], 0, () => {
    for (const x of [-half, half]) bench([x, -half], [x, half]);
    // Only the back gets this bench, so the front stays open as the way in.
    bench([-half, -half], [half, -half]);
  });
  // Drawn outside the lifted block above, so its heights count from the ground and the foot starts
  // at base. The last point at radius 0 closes the table top.
  mesh.lathe(
    [0, 0],
    [
      [4, base],
      [4, 26],
      [17, 27],
      [17, 30],
      [0, 30],
    ],
    12,
    '#e6dcc4',
  );
  roof(mesh, { y: 79, halfWidth: 72, halfDepth: 72, rise: 54, tiles, flare: 19 });
  return { mesh, role: 'tall', foot: [{ width: 120, depth: 120 }], scale: 1.75 };
}

/** A ceremonial gate of three openings. */
export function gate({ tiles = 'teal' }: Roofed): Model {
  const mesh = new Mesh();
  // Pairs of x and height. The list also gives the footprint, so a moved post takes its closed
  // ground along.
  const posts = [
    [-128, 108],
    [-58, 146],
    [58, 146],
    [128, 108],
  ];
  for (const [x, height] of posts) {
    mesh.box([x, 0, 0], [27, 20, 40], '#eee7d6');
    mesh.lathe(
      [x, 0],
      [
        [8.5, 20],
        [8.5, height],
      ],
      10,
      LACQUER,
      'wood',
    );
    for (const side of BOTH_SIDES)
      mesh.tube(
        [
          [x, 56, side * 5],
          [x, 20, side * 17],
        ],
        [3, 4],
        5,
        LACQUER,
        'wood',
      );
  }
  for (const side of BOTH_SIDES) {
    mesh.box([side * 93, 88, 0], [78, 16, 9], BEAM, 'bracket');
    mesh.box([side * 93, 74, 0], [66, 8, 6], LACQUER, 'wood');
    // A roof is given no x of its own, so the origin moves to the side opening.
    mesh.within([side * 95, 0, 0], 0, () =>
      roof(mesh, { y: 106, halfWidth: 50, halfDepth: 25, halfRidge: 30, rise: 24, tiles, flare: 12 }),
    );
    lantern(mesh, [side * 40, 82, 0], 1.1);
  }
  mesh.box([0, 124, 0], [124, 20, 10], BEAM, 'bracket');
  mesh.box([0, 92, 0], [108, 10, 7], LACQUER, 'wood');
  // The layers of the name board step forward so that none hides the next: this frame ends at z 5,
  // the board at 6.4 and the strokes at 7.3.
  mesh.box([0, 101, 2], [66, 25, 6], GOLD, 'gold');
  mesh.box([0, 104, 4.4], [58, 19, 4], SIGNBOARD);
  for (const x of [-18, 0, 18]) {
    for (const y of [107, 111.5, 116]) mesh.box([x, y, 6.8], [10, 2.4, 1], GOLD, 'gold');
    mesh.box([x, 106, 6.8], [2.4, 14, 1], GOLD, 'gold');
  }
  roof(mesh, { y: 146, halfWidth: 84, halfDepth: 32, halfRidge: 54, rise: 34, tiles, flare: 17 });
  const glow = { colour: '#ffa860', reach: 220, height: 80, strength: 0.7 };
  // One plot for each post, not one for the whole gate, keeps the openings free: 86 wide in the
  // middle and 40 at the sides.
  return { mesh, role: 'tall', foot: posts.map(([x]) => ({ x, width: 30, depth: 42 })), scale: 1.8, glow };
}

export interface WallStyle extends Roofed {
  /**
   * Only the plastered part. With the stone foot and the coping, 46 becomes 73 in all, before
   * scale.
   */
  height?: number;
  plaster?: string;
}

/** One stretch of garden wall; `length` is in map pixels as placed. */
export function wall({
  length = 180,
  height = 46,
  tiles = 'grey',
  plaster = PLASTER,
}: WallStyle & { length?: number }): Model {
  const mesh = new Mesh();
  const scale = 1.5;
  // Divided by the scale because the model is enlarged later: 180 gives 121, which stands 181.5
  // long and overlaps its neighbour by 1.5.
  const width = overlapping(length, scale);
  const top = 8 + height;
  mesh.box([0, 0, 0], [width, 8, 20], STONE, 'masonry');
  mesh.box([0, 8, 0], [width, height, 13], plaster, 'plaster');
  mesh.box([0, top + 14, 0], [width, 5, 5], SLATE_TRIM);
  for (const side of BOTH_SIDES) {
    // Here v runs from the eave to the ridge, from 0 to 16 above top. Halfway it is at 4.75 and
    // not 8, which gives the slope its hollow curve. Both sides meet at z 0, under the ridge box.
    const coping = (u: number, v: number): Vec3 => [(u - 0.5) * width, top + 13 * v * v + 3 * v, side * 14 * (1 - v)];
    mesh.surface(coping, ROOF_TILES[tiles], {
      steps: [1, 4],
      material: 'roofTile',
      pattern: [width, 20],
      facing: [0, 0.7, side],
    });
    mesh.box([0, top - 2, side * 13.6], [width, 4, 1.4], SLATE_TRIM);
  }
  return { mesh, role: 'tall', foot: [{ width, depth: 22 }], scale };
}

/** One stretch of balustrade; `length` is in map pixels as placed. */
export function fence({ length = 126 }): Model {
  const mesh = new Mesh();
  const scale = 1.4;
  // A length of 100 becomes 73, or 102.2 as placed.
  const width = overlapping(length, scale);
  railing(mesh, [-width / 2, 0], [width / 2, 0], 19, MARBLE);
  return { mesh, role: 'prop', foot: [{ width, depth: 26 }], scale };
}

/** Stretches are built a little too long, so that no crack shows between them. */
const overlapping = (length: number, scale: number) => Math.ceil(length / scale) + 1;
