/*
 * Builds broken masonry as models of role 'tall', out of boxes, turned profiles and loose stones.
 * The pillar and the wall vary with a seed, which drives their own random draws and is also handed
 * to the stones; the arch and the altar come out the same on every call.
 */
import { Mesh } from '../geometry/Mesh';
import { around, jitter, seededRandom, TAU, type Vec2, type Vec3 } from '../geometry/math';
import { stone } from '../geometry/stone';
import type { Model } from './Model';

const RUBBLE = { colour: '#c8c4dc' };

export function ruinPillar({ seed = 1 }): Model {
  const mesh = new Mesh();
  const random = seededRandom(seed);
  // Between 46 and 142, drawn first. The profile's top dips from height + 4 to height + 1 before
  // it closes, which gives a broken edge.
  const height = 46 + random() * 96;
  const shaft: Vec2[] = [
    [15, 12],
    [12.5, 16],
    [12, height],
    [9, height + 4],
    [7, height + 1],
    [0, height + 6],
  ];
  mesh.box([0, 0, 0], [40, 12, 40], '#9b9ab0', 'masonry');
  mesh.lathe([0, 0], shaft, 10, '#a9a8bc', 'masonry');
  // A fallen piece of the shaft, 52 long and turned at random. Its middle is at 8 with radius 11,
  // so it lies 3 deep in the ground.
  mesh.within([46, 8, 18], random() * 3, () =>
    mesh.tube(
      [
        [-26, 0, 0],
        [26, 0, 0],
      ],
      [11, 11],
      9,
      '#a09fb4',
      'masonry',
    ),
  );
  stone(mesh, [-30, 2, 16], [13, 10, 11], seed, RUBBLE);
  return { mesh, role: 'tall', foot: { radius: 26 }, scale: 1.6 };
}

export function ruinArch(): Model {
  const mesh = new Mesh();
  const [dark, light] = ['#a3a2b8', '#b4b3c8'];
  // Used for the piers and for the foot, so the two stay together and the passage between them
  // stays out of the foot.
  const piers = [-68, 68];
  const fallenBlock = 6;
  for (const x of piers) {
    mesh.box([x, 0, 0], [38, 118, 34], dark, 'masonry', '#b9b8cc');
    mesh.box([x, 118, 0], [48, 10, 42], light, 'masonry');
  }
  for (let block = 0; block < 9; block++) {
    if (block === fallenBlock) continue;
    // Nine places on half an ellipse, taken at their middles from -x to +x. Place 6 lies at 130
    // degrees, near x 42 and height 147, and is left empty.
    const angle = ((block + 0.5) / 9) * Math.PI;
    mesh.box([-Math.cos(angle) * 66, 115 + Math.sin(angle) * 42, 0], [27, 27, 32], block % 2 ? dark : light, 'masonry');
  }
  stone(mesh, [26, 6, 34], [18, 15, 15], 5, RUBBLE);
  stone(mesh, [-8, 2, 46], [11, 9, 10], 9, RUBBLE);
  return { mesh, role: 'tall', foot: piers.map((x) => ({ x, width: 44, depth: 40 })), scale: 1.7 };
}

export function ruinWall({ seed = 1 }): Model {
  const mesh = new Mesh();
  const random = seededRandom(seed);
  // Six pieces, 30 wide, stand side by side from -90 to 90, the 180 given as the foot's width.
  // Their heights lie between 30 and 94.
  for (let x = -75; x <= 75; x += 30)
    mesh.box([x, 0, 0], [30, 30 + random() * 64, 24], '#9f9eb4', 'masonry', '#b6b5ca');
  for (let i = 0; i < 4; i++) {
    const at: Vec3 = [jitter(random, 160), 2, 20 + random() * 20];
    stone(mesh, at, [10 + random() * 8, 9, 10], seed + i, RUBBLE);
  }
  return { mesh, role: 'tall', foot: [{ width: 180, depth: 28 }], scale: 1.5 };
}

export function altar(): Model {
  const mesh = new Mesh();
  const [dark, light, rune] = ['#8f8ea8', '#a4a3ba', '#c890ff'];
  for (let step = 0; step < 3; step++) {
    // Radii are 150, 124 and 98, and the steps are 13 high, so the top lies at 39. The rings,
    // runes and pedestal below rely on that number.
    const [radius, y] = [150 - step * 26, step * 13];
    mesh.lathe(
      [0, 0],
      [
        [radius, y],
        [radius, y + 13],
        [0, y + 13],
      ],
      8,
      step % 2 ? light : dark,
      'masonry',
    );
  }
  for (const radius of [86, 52])
    mesh.lathe(
      [0, 0],
      [
        [radius, 39.4],
        [radius - 4, 39.6],
      ],
      40,
      '#b070ff',
      'glow',
    );
  for (let i = 0; i < 8; i++) {
    const angle = (i / 8) * TAU;
    // The crosses stand at 69, between the two rings, and the negated angle turns each to its own
    // direction from the centre.
    mesh.within(around(angle, 69, 39.6), -angle, () => {
      mesh.box([0, 0, 0], [14, 0.5, 3], rune, 'glow');
      mesh.box([0, 0, 0], [3, 0.5, 16], rune, 'glow');
    });
  }
  mesh.lathe(
    [0, 0],
    [
      [16, 39],
      [12, 60],
      [19, 70],
      [0, 71],
    ],
    8,
    dark,
    'masonry',
  );
  // The glowing stone hovers: the pedestal ends at 71, well below its middle at 100.
  stone(mesh, [0, 100, 0], [12, 24, 12], 4, { colour: '#d09aff', material: 'glow', detail: 1 });
  const glow = { colour: '#a060ff', reach: 360, height: 90, strength: 1 };
  return { mesh, role: 'tall', foot: { radius: 152 }, scale: 1.5, glow };
}
