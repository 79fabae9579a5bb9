/*
 * Builds the furniture of a market street as separate models. Each function starts a new mesh,
 * adds shapes around the origin with the ground at height 0, and returns the mesh with its role,
 * its scale and, for some, a foot and a glow. Nothing is shared between calls but the constant
 * colours, so a model depends on its arguments alone. Where a seed is taken, the random draws
 * happen in a fixed order, and adding or moving one changes the shapes that follow it.
 */
import { blend, WHITE } from '../geometry/colour';
import { Mesh } from '../geometry/Mesh';
import { around, BOTH_SIDES, jitter, seededRandom, TAU, type Vec2, type Vec3 } from '../geometry/math';
import { lantern } from './joinery';
import type { Model } from './Model';
import { GOLD, LACQUER, PLANK, SLATE_TRIM, TIMBER } from './palette';
import { roof } from './roof';

const FRUIT = ['#f08a2a', '#e0483a', '#9ccc4a', '#f6d04e'];
const DARK_PLANK = '#8a5230';

export function stall({ cloth = '#d8463a', goods = FRUIT, seed = 3 }): Model {
  const mesh = new Mesh();
  const random = seededRandom(seed);
  for (const x of [-40, 40]) {
    mesh.box([x, 0, -24], [4, 88, 4], TIMBER, 'wood');
    mesh.box([x, 0, 24], [4, 70, 4], TIMBER, 'wood');
  }
  mesh.box([0, 0, 12], [84, 27, 34], PLANK, 'wood', '#c98a52');
  // The trays stand at x -31, -10, 11 and 32 on the counter, whose top is at 27. Goods repeat when
  // there are fewer than four colours, so the list must hold at least one.
  for (let tray = 0; tray < 4; tray++) {
    const x = tray * 21 - 31;
    mesh.box([x, 27, 12], [18, 4, 27], '#7d4a2a', 'wood');
    for (let i = 0; i < 13; i++) {
      const at: Vec3 = [x + jitter(random, 13), 31 + random() * 4, 12 + jitter(random, 21)];
      // Up to a fifth of white is mixed in, so that pieces of one tray differ a little.
      mesh.ball(at, [3.4, 3.2, 3.4], 6, blend(goods[tray % goods.length], WHITE, random() * 0.2));
    }
  }
  // v runs from the front edge (z 42, height 70) to the back (z -34, height 92), and the sine lets
  // the cloth sag by 7 halfway. Over the front posts at z 24 it hangs at about 70.5, which is why
  // those posts are 70 high.
  const awning = (u: number, v: number): Vec3 => [
    (u - 0.5) * 108,
    70 + 22 * v - 7 * Math.sin(v * Math.PI),
    42 - v * 76,
  ];
  mesh.surface(awning, cloth, { steps: [8, 5], material: 'awning', pattern: [104, 70] });
  // Eight pennants of 13.5 make up the awning's width of 108. They start from its front edge, so a
  // change to the awning's width, height or depth must be repeated here.
  for (let i = 0; i < 8; i++) {
    const x = i * 13.5 - 54;
    mesh.triangle(
      [
        [x, 70, 42],
        [x + 13.5, 70, 42],
        [x + 6.7, 59, 43],
      ],
      i % 2 ? '#f7edd0' : cloth,
      'plain',
      [0, 0.3, 1],
    );
  }
  lantern(mesh, [-46, 56, 36], 0.85);
  const glow = { colour: '#ffb060', reach: 170, height: 56, strength: 0.6 };
  return { mesh, role: 'tall', foot: [{ width: 92, depth: 60 }], scale: 1.55, glow };
}

export function lanternPole(): Model {
  const mesh = new Mesh();
  mesh.lathe(
    [0, 0],
    [
      [5, 0],
      [3, 4],
      [2.6, 112],
    ],
    7,
    LACQUER,
    'wood',
  );
  mesh.box([0, 106, 0], [50, 4, 4], LACQUER, 'wood');
  // The lanterns hang at 21 on either side, inside the crossbar's half length of 25; their caps
  // end near 102, below the bar at 106.
  for (const side of BOTH_SIDES) lantern(mesh, [side * 21, 92, 0], 1.15);
  const glow = { colour: '#ff9a50', reach: 190, height: 90, strength: 0.8 };
  return { mesh, role: 'prop', foot: { radius: 8 }, scale: 1.75, glow };
}

export function banner({ cloth = '#2b6f9a' }): Model {
  const mesh = new Mesh();
  const facing: Vec3 = [0, 0, 1];
  const flag = (u: number, v: number): Vec3 => [4 + u * 32, 132 - v * 78, Math.sin(v * 5 + u) * 4];
  // The flag's wave never passes z 4, while this strip stays at 5 or more, so the gold cannot sink
  // into the cloth. The bars further down are held in front in the same way, at z 6.
  const hem = (u: number, v: number): Vec3 => [8 + u * 24, 126 - v * 9, 5 + Math.sin(v * 0.6 + u) * 4];
  mesh.lathe(
    [0, 0],
    [
      [4, 0],
      [2.4, 140],
    ],
    7,
    TIMBER,
    'wood',
  );
  mesh.ball([0, 142, 0], [4, 6, 4], 7, GOLD, 'gold');
  mesh.surface(flag, cloth, { steps: [4, 8], facing });
  mesh.surface(hem, GOLD, { steps: [3, 2], material: 'gold', pattern: [20, 8], facing });
  for (const y of [104, 84, 70]) mesh.box([20, y, 6], [13, 3, 1], GOLD, 'gold');
  return { mesh, role: 'prop', foot: { radius: 8 }, scale: 1.6 };
}

export function jars({ seed = 1 }): Model {
  const mesh = new Mesh();
  const random = seededRandom(seed);
  for (const [i, glaze] of ['#a4593a', '#3f7f88', '#c98f4a', '#a4593a'].entries()) {
    const size = 0.8 + random() * 0.5;
    const at: Vec2 = [(i % 2) * 23 - 10 + random() * 4, i < 2 ? -8 : 11];
    // Radius and height grow by one factor, so the lid, which starts at 25, still fits the neck at
    // 26 whatever size was drawn.
    const sized = (...profile: Vec2[]) => profile.map(([radius, y]): Vec2 => [radius * size, y * size]);
    mesh.lathe(at, sized([5, 0], [11, 9], [10, 18], [5, 23], [6.4, 26], [0, 26.2]), 11, glaze);
    mesh.lathe(at, sized([5, 25], [6, 29], [0, 30]), 8, '#d8433a');
  }
  return { mesh, role: 'prop', foot: { radius: 22 }, scale: 1.25 };
}

export function crates(): Model {
  const mesh = new Mesh();
  const strap = '#7a4a2a';
  mesh.box([-12, 0, 0], [26, 24, 24], '#b27a46', 'wood', '#cf9a62');
  // Straps are 1 wider than their crate and stand out by 0.5 on each side; with the same width
  // their faces would coincide.
  mesh.box([-12, 21, 0], [27, 3.4, 25], strap, 'wood');
  mesh.box([15, 0, 4], [22, 18, 20], '#9a6238', 'wood', '#bb8450');
  mesh.box([15, 15, 4], [23, 3.4, 21], strap, 'wood');
  // This crate stands on the first one, whose top is at 24.
  mesh.box([-9, 24, 1], [20, 18, 18], '#c08a52', 'wood', '#d8a870');
  return { mesh, role: 'prop', foot: { radius: 26 }, scale: 1.4 };
}

export function well(): Model {
  const mesh = new Mesh();
  // The profile climbs the outside, crosses the rim and goes down the inside to a floor at 12, so
  // the well looks hollow from above.
  mesh.lathe(
    [0, 0],
    [
      [27, 0],
      [26, 24],
      [20, 25],
      [19, 12],
      [0, 12],
    ],
    14,
    '#dcd4c0',
    'masonry',
  );
  for (const side of BOTH_SIDES) mesh.box([side * 24, 0, 0], [5, 74, 5], TIMBER, 'wood');
  mesh.box([0, 58, 0], [52, 4, 4], TIMBER, 'wood');
  mesh.lathe(
    [0, 0],
    [
      [6, 30],
      [7, 42],
    ],
    8,
    DARK_PLANK,
    'wood',
  );
  // The posts end at 74, a little above the eaves at 72, so that no gap shows under the roof. As
  // halfRidge is given and above the roof's pointed default, it gets a ridge and not a finial.
  roof(mesh, {
    y: 72,
    halfWidth: 40,
    halfDepth: 24,
    halfRidge: 26,
    rise: 20,
    tiles: 'grey',
    trim: SLATE_TRIM,
    flare: 6,
  });
  return { mesh, role: 'prop', foot: { radius: 30 }, scale: 1.5 };
}

export function cart(): Model {
  const mesh = new Mesh();
  const felloes = 14;
  mesh.box([0, 20, 0], [74, 12, 40], PLANK, 'wood', DARK_PLANK);
  for (const side of BOTH_SIDES) {
    const z = side * 24;
    // rim(felloes) is a full turn and meets rim(0) again, which closes the wheel without a special
    // last piece.
    const rim = (i: number): Vec3 => [Math.cos((i / felloes) * TAU) * 18, 20 + Math.sin((i / felloes) * TAU) * 18, z];
    for (let i = 0; i < felloes; i++) {
      mesh.tube([rim(i), rim(i + 1)], [2.6, 2.6], 5, '#7a4526', 'wood');
      // Odd indices alone get a spoke: 7 spokes for 14 rim pieces.
      if (i % 2) mesh.tube([[0, 20, z], rim(i)], [1.4, 1.4], 4, PLANK, 'wood');
    }
    mesh.tube(
      [
        [36, 26, side * 13],
        [86, 14, side * 13],
      ],
      [2.4, 2],
      5,
      TIMBER,
      'wood',
    );
  }
  for (let sack = 0; sack < 6; sack++) {
    // Two rows of three. The sacks reach down to 28 and so sink 4 into the bed, whose top is at
    // 32.
    mesh.ball([(sack % 3) * 21 - 22, 38, sack < 3 ? -9 : 9], [12, 10, 9], 8, sack % 2 ? '#e6cf96' : '#d9b878');
  }
  return { mesh, role: 'prop', foot: { radius: 40 }, scale: 1.4 };
}

export function teaTable(): Model {
  const mesh = new Mesh();
  mesh.lathe(
    [0, 0],
    [
      [4, 0],
      [4, 22],
      [22, 23],
      [22, 26],
      [0, 26],
    ],
    12,
    PLANK,
    'wood',
  );
  for (let stool = 0; stool < 4; stool++) {
    // The half step puts the stools on the diagonals. At 34 from the middle and at most 8.5 in
    // radius, they stay clear of the tabletop's 22.
    const [x, , z] = around(((stool + 0.5) / 4) * TAU, 34);
    mesh.lathe(
      [x, z],
      [
        [8, 0],
        [6, 6],
        [8.5, 14],
        [0, 15],
      ],
      9,
      LACQUER,
    );
  }
  mesh.lathe(
    [0, 0],
    [
      [5, 26],
      [7, 31],
      [3, 36],
      [0, 38],
    ],
    8,
    '#e9f3ef',
  );
  // Multiplying both coordinates by side sets the two cups on opposite sides of the pot. Their
  // last profile point lies lower than the lip, which hollows them.
  for (const side of BOTH_SIDES)
    mesh.lathe(
      [side * 13, side * 5],
      [
        [2, 26],
        [3.4, 30],
        [0, 29],
      ],
      7,
      '#3f8a8c',
    );
  return { mesh, role: 'prop', foot: { radius: 40 }, scale: 1.35 };
}

export function boat(): Model {
  const mesh = new Mesh();
  // u runs from end to end and v across the hull from edge to edge. Amidships the keel lies at -10
  // and the edges at 7. At the ends the beam shrinks to 0 while the height still runs from 6 to
  // 23, which gives upright, raised stems.
  const hull = (u: number, v: number): Vec3 => {
    const along = u * 2 - 1;
    const across = Math.sin((v - 0.5) * Math.PI);
    const beam = 24 * Math.sqrt(1 - Math.abs(along) ** 2.6);
    return [along * 84, 17 * Math.abs(across) + 16 * Math.abs(along) ** 3 - 10, across * beam];
  };
  // The arc spans 1.55 radians to either side, just under a quarter turn, so its feet end near
  // height 9, close above the hull's edges.
  const canopy = (u: number, v: number): Vec3 => [
    (u - 0.5) * 62,
    8 + 38 * Math.cos((v - 0.5) * 3.1),
    Math.sin((v - 0.5) * 3.1) * 22,
  ];
  mesh.surface(hull, '#9a6238', { steps: [16, 10], material: 'wood', pattern: [160, 40] });
  mesh.surface(canopy, '#d2b074', { steps: [5, 8], material: 'wood', pattern: [30, 60] });
  return { mesh, role: 'prop', scale: 1.5 };
}
