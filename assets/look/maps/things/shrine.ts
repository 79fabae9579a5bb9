/*
 * Builds the mesh and placement traits of a handful of shrine props. Every exported function takes
 * no arguments, fills a new Mesh from the ground up with y as height, and returns it in a Model.
 * The parts share hand-set heights rather than measuring one another, so a change to one part's
 * height has to be carried through to those that rest on it.
 */
import { Mesh } from '../geometry/Mesh';
import { around, BOTH_SIDES, TAU, type Vec2, type Vec3 } from '../geometry/math';
import { stone } from '../geometry/stone';
import type { Model } from './Model';
import { GOLD, STONE } from './palette';
import { roof } from './roof';

const CARVED = '#e4dcc8';
const PEDESTAL = '#cfc7b2';

/** A stone lantern. */
export function lamp(): Model {
  const mesh = new Mesh();
  const shaft = '#e6dfcc';
  mesh.box([0, 0, 0], [22, 7, 22], STONE);
  mesh.lathe(
    [0, 0],
    [
      [5, 7],
      [4, 30],
    ],
    8,
    shaft,
  );
  mesh.box([0, 30, 0], [20, 4, 20], shaft);
  mesh.box([0, 34, 0], [13, 14, 13], '#ffe08a', 'glow');
  // The glowing box reaches 6.5 from the middle, while these posts span 5.5 to 8.5, so they stand
  // proud of it as a frame and the light shows between them.
  for (const x of [-7, 7]) for (const z of [-7, 7]) mesh.box([x, 34, z], [3, 14, 3], '#d8d0ba');
  roof(mesh, { y: 48, halfWidth: 15, halfDepth: 15, rise: 11, tiles: 'stone', trim: '#bdb59e', flare: 5 });
  const glow = { colour: '#ffc870', reach: 150, height: 42, strength: 0.8 };
  return { mesh, role: 'prop', foot: { radius: 12 }, scale: 1.5, glow, ofStone: true };
}

/** A bronze incense burner on three legs. */
export function censer(): Model {
  const mesh = new Mesh();
  const bronze = '#b98a3c';
  // Pairs of radius and height: up the outside to the rim at 62, then down the inside to a closed
  // floor at 54, where the incense sticks begin.
  const bowl: Vec2[] = [
    [10, 26],
    [22, 32],
    [25, 46],
    [22, 56],
    [26, 59],
    [26, 62],
    [19, 62],
    [18, 54],
    [0, 54],
  ];
  mesh.lathe(
    [0, 0],
    [
      [32, 0],
      [32, 7],
      [27, 8],
      [0, 8],
    ],
    16,
    '#e8e0cc',
  );
  for (let leg = 0; leg < 3; leg++) {
    const angle = (leg / 3) * TAU + 0.5;
    // A leg starts at height 34, hidden inside the bowl, and ends at 8, the top of the round base.
    mesh.tube([around(angle, 15, 34), around(angle, 19, 8)], [5, 3.6], 7, bronze, 'gold');
  }
  mesh.lathe([0, 0], bowl, 16, bronze, 'gold');
  for (const side of BOTH_SIDES) {
    mesh.tube(
      [
        [side * 22, 60, 0],
        [side * 30, 70, 0],
        [side * 26, 80, 0],
        [side * 19, 76, 0],
      ],
      [3, 3],
      6,
      bronze,
      'gold',
    );
  }
  for (let stick = 0; stick < 5; stick++) {
    // Gives x from -8 to 8 in steps of 4 while z alternates between 0 and 5, so the sticks stand
    // in a zigzag.
    const [x, z] = [stick * 4 - 8, (stick % 2) * 5];
    mesh.box([x, 54, z], [1.2, 20, 1.2], '#d2553c');
    mesh.ball([x, 75, z], 1.6, 5, '#ffb04a', 'glow');
  }
  const glow = { colour: '#ffb060', reach: 120, height: 80, strength: 0.5 };
  return { mesh, role: 'prop', foot: { radius: 34 }, scale: 1.5, glow };
}

export function lion(): Model {
  const mesh = new Mesh();
  mesh.box([0, 0, 0], [40, 22, 50], PEDESTAL, 'masonry', CARVED);
  mesh.ball([0, 42, -6], [14, 20, 15], 9, CARVED);
  mesh.ball([0, 66, 6], [14, 13, 13], 9, CARVED);
  mesh.ball([0, 60, 17], [8, 7, 7], 9, CARVED);
  // The curls ring the head's centre at height 66 but sit at z 1, behind the head's own z of 6, so
  // they frame the face without covering it.
  for (let curl = 0; curl < 11; curl++) {
    const angle = (curl / 11) * TAU;
    mesh.ball([Math.cos(angle) * 13, 66 + Math.sin(angle) * 12, 1], 5, 6, '#cfc5ac');
  }
  for (const side of BOTH_SIDES) {
    mesh.tube(
      [
        [side * 9, 44, 6],
        [side * 10, 22, 15],
      ],
      [5.4, 5],
      7,
      CARVED,
    );
    mesh.ball([side * 10, 24, 17], [6, 4, 7], 7, CARVED);
    mesh.ball([side * 5, 70, 17], 2, 5, '#4a3a34');
  }
  return { mesh, role: 'prop', foot: { radius: 26 }, scale: 1.5, ofStone: true };
}

export function stele(): Model {
  const mesh = new Mesh();
  const [cap, ink] = ['#d6d0bc', '#b83a2c'];
  mesh.box([0, 0, 0], [64, 15, 34], PEDESTAL, 'masonry', CARVED);
  mesh.box([0, 15, 0], [46, 86, 14], '#b9c2b8');
  mesh.box([0, 99, 0], [56, 12, 20], cap);
  mesh.ball([0, 111, 0], [15, 9, 8], 9, cap);
  // Each pass paints one sign of two bars and an upright. The slab's front lies at z 7 and the
  // strokes span 6.9 to 7.9, so they are rooted in it and stand out.
  for (const y of [78, 57, 36]) {
    mesh.box([0, y, 7.4], [17, 3, 1], ink);
    mesh.box([0, y - 6, 7.4], [17, 3, 1], ink);
    mesh.box([0, y - 9, 7.4], [3, 14, 1], ink);
  }
  return { mesh, role: 'prop', foot: { radius: 34 }, scale: 1.5, ofStone: true };
}

/** A great sword left in a stone. */
export function sword(): Model {
  const mesh = new Mesh();
  mesh.box([0, 0, 0], [84, 12, 84], '#e8e6dc');
  stone(mesh, [0, 14, 0], [30, 20, 26], 4);
  // Each side is one slanted face from the outer edge at z 0 to the shared ridge at z 5. The two
  // colours make the ridge visible. The top at 128 ends inside the guard, which spans 126 to 134.
  for (const side of BOTH_SIDES) {
    const edge: Vec3[] = [
      [side * 9, 26, 0],
      [0, 26, 5],
      [0, 128, 5],
      [side * 9, 128, 0],
    ];
    mesh.quad(edge, [side * 0.6, 0, 1], side < 0 ? '#eafcff' : '#86b4cc');
    mesh.ball([side * 24, 131, 0], [6, 7, 6], 8, GOLD, 'gold');
  }
  mesh.box([0, 126, 0], [46, 8, 11], GOLD, 'gold');
  mesh.lathe(
    [0, 0],
    [
      [4, 134],
      [4.6, 144],
      [4, 158],
    ],
    8,
    '#2f6f9a',
    'wood',
  );
  mesh.ball([0, 163, 0], [6.5, 7, 6.5], 9, '#58d0e8', 'glow');
  return { mesh, role: 'prop', foot: { radius: 40 } };
}
