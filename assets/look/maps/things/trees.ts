/*
 * Grows trees from a seed, each as one mesh of bark tubes and leaves. A grow function creates its
 * own random source, builds the wood first, notes where the limbs end, and hangs leaf clumps there
 * through crown or leaf. All shape choices draw from that one source in sequence, so adding,
 * removing or reordering a draw changes the later parts of a tree grown from the same seed. TREES
 * gathers the species under their names.
 */
import { blend } from '../geometry/colour';
import { Mesh } from '../geometry/Mesh';
import {
  add,
  around,
  clamp,
  jitter,
  type Random,
  scaled,
  seededRandom,
  TAU,
  times,
  unit,
  type Vec3,
} from '../geometry/math';
import { type Clump, crown, type Leaves, leaf, type Shades } from './foliage';
import type { Model, Species } from './Model';

/** Returns the top of the trunk. */
function trunk(mesh: Mesh, random: Random, height: number, radius: number, lean: number, bark: string): Vec3 {
  const top: Vec3 = [lean, height, 0];
  // At half height the trunk has taken only about a fifth of its lean, so it rises fairly straight
  // and bends over higher up.
  const middle: Vec3 = [lean * 0.2 + jitter(random, 14), height / 2, jitter(random, 8)];
  mesh.tube([[0, -8, 0], [lean * 0.05, height * 0.2, 0], middle, top], [radius, radius * 0.55], 7, bark, 'bark');
  // Four roots 1.6 radians apart go roughly once round. Each starts inside the trunk at height 8
  // and ends 4 below ground, so neither end shows.
  for (let i = 0; i < 4; i++) {
    const angle = i * 1.6 + random();
    const root: Vec3[] = [[0, 8, 0], around(angle, radius * 1.3, 2), around(angle, radius * 2.3, -4)];
    mesh.tube(root, [radius * 0.5, radius * 0.15], 5, bark, 'bark');
  }
  return top;
}

/**
 * What sets one kind of round tree apart. Left-out wood and size settings fall back to the
 * defaults in the parameter list below, and left-out leaf settings to those given to crown.
 */
interface RoundTree extends Partial<Leaves> {
  shades: Shades;
  shapes: number;
  height?: number;
  bark?: string;
  scale?: number;
  shedsPetals?: boolean;
}

function roundTree({
  shapes,
  height = 92,
  bark = '#7a5238',
  scale = 1.45,
  shedsPetals,
  ...leaves
}: RoundTree): Species {
  const grow = (seed: number): Model => {
    const mesh = new Mesh();
    const random = seededRandom(seed);
    // The factor runs from 0.9 to 1.15, so the default height of 92 yields trunks of about 83 to
    // 106. The top's z is dropped because trunk leaves it at 0.
    const [x, y] = trunk(mesh, random, height * (0.9 + random() * 0.25), 9, jitter(random, 30), bark);
    const boughs = times(6, (i): Clump => {
      const angle = (i / 6) * TAU + random();
      const reach = 40 + random() * 14;
      // Depth is cut to 0.85 of the reach, which makes the crown a little wider than it is deep.
      const at: Vec3 = [x + Math.cos(angle) * reach, y + 4 + random() * 30, Math.sin(angle) * reach * 0.85];
      const fork: Vec3 = [x + Math.cos(angle) * 18, y * 0.95, Math.sin(angle) * 16];
      mesh.tube([[x * 0.7, y * 0.72, 0], fork, at], [4.5, 1.5], 5, bark, 'bark');
      return { at, radius: 25 + random() * 12, squat: 0.78 };
    });
    const heart: Clump = { at: [x, y + 32, 0], radius: 40, squat: 0.8 };
    const tip: Clump = { at: [x + 8, y + 58, -6], radius: 27, squat: 0.8 };
    // The species' own leaf settings are spread last so that they win: peach replaces the count of
    // 2700 with 2900, while green keeps it.
    crown(mesh, random, [heart, ...boughs, tip], { count: 2700, size: 4.9, ...leaves });
    return { mesh, role: 'tall', foot: { radius: 18 }, scale, needsSoil: true, shedsPetals };
  };
  return { shapes, grow };
}

function pine(seed: number): Model {
  const mesh = new Mesh();
  const random = seededRandom(seed);
  const bark = '#80523a';
  const height = 170 + random() * 40;
  const bend = jitter(random, 46);
  // The centre line for t from 0 at the ground to 1 at the tip. Trunk, boughs and top clump all
  // read it, so they stay joined when the bend changes. At t 0 it gives the origin, since the
  // cosine term cancels the 8.
  const stem = (t: number): Vec3 => [Math.sin(t * 2.6) * bend, height * t, Math.cos(t * 3) * 8 - 8];
  mesh.tube([[0, -6, 0], ...[0.2, 0.4, 0.6, 0.8, 1].map(stem)], [9, 3], 7, bark, 'bark');
  const tiers = times(7, (i): Clump => {
    // Runs from 0.42 to 0.99 over the seven tiers. Bough length shrinks with it from about 48 to 7
    // and clump radius from about 44 to 24, which gives the tapering outline.
    const t = 0.42 + i * 0.095;
    const end = add(stem(t), around(i * 2.4 + random(), (1 - t) * 72 + 6, 8));
    mesh.tube([stem(t), end], [3, 1.5], 5, bark, 'bark');
    return { at: add(end, [0, 6, 0]), radius: 24 + (1 - t) * 34, squat: 0.36 };
  });
  tiers.push({ at: add(stem(1), [0, 4, 0]), radius: 22, squat: 0.5 });
  crown(mesh, random, tiers, { shades: ['#164f50', '#2c7d68', '#86bf85'], count: 2000, size: 4.3, slimness: 1.5 });
  return { mesh, role: 'tall', foot: { radius: 16 }, scale: 1.4, needsSoil: true };
}

function willow(seed: number): Model {
  const mesh = new Mesh();
  const random = seededRandom(seed);
  const shades: Shades = ['#4f8e48', '#86bb54', '#d3e584'];
  const top = trunk(mesh, random, 108, 10, 16, '#75563c');
  // The first clump has no reach and sits right above the trunk; the other six stand 34 out around
  // it.
  const clumps = times(7, (i) => ({
    at: add(top, around(i * 0.9, i ? 34 : 0, 26 + random() * 18)),
    radius: 27,
    squat: 0.7,
  }));
  crown(mesh, random, clumps, { shades, count: 800, size: 5.2 });
  for (let strand = 0; strand < 64; strand++) {
    const angle = random() * TAU;
    const reach = 38 + random() * 26;
    const length = 60 + random() * 46;
    const normal = unit([Math.cos(angle), 0.35, Math.sin(angle) + 0.2]);
    // A leaf every 5 units makes 12 to 22 leaves a strand, for lengths from 60 to just under 106.
    for (let drop = 0; drop < length; drop += 5) {
      const t = drop / length;
      const sway: Vec3 = [Math.sin(drop / 10 + strand) * 1.5, 0, 0];
      // Strands further out begin lower, following the dome of the crown. The furthest starts
      // about 18 above the trunk top at 108, so even the longest ends some 21 above the ground;
      // longer strands or a shorter trunk use up that margin.
      const at = add(add(top, sway), around(angle, reach + t * 8, 34 - reach / 4 - drop));
      // Light at the top, the middle shade halfway and dark at the foot. The weight peaks at 0.9,
      // so it stays within range without a clamp.
      const colour = blend(shades[1], t < 0.5 ? shades[2] : shades[0], Math.abs(t - 0.5) + random() * 0.4);
      leaf(mesh, random, { at, normal, size: 4, colour, facing: 0.8, slimness: 1.4 });
    }
  }
  return { mesh, role: 'tall', foot: { radius: 18 }, scale: 1.5, needsSoil: true };
}

function bamboo(seed: number): Model {
  const mesh = new Mesh();
  const random = seededRandom(seed);
  for (let cane = 0; cane < 9; cane++) {
    const [x, z, height, bow] = [jitter(random, 62), jitter(random, 46), 130 + random() * 70, jitter(random, 40)];
    // The bow grows with the square of t, so the foot stands upright: halfway up, a cane has moved
    // only a quarter of its bow.
    const stem = (t: number): Vec3 => [x + bow * t * t, height * t, z];
    mesh.tube([0, 0.25, 0.5, 0.75, 1].map(stem), [3.1, 1.4], 6, blend('#6fa04c', '#a9c862', random()));
    // Counting from 1 to 8 leaves out both ends of the cane. The ring radius of 3.5 exceeds the
    // cane's thickest 3.1, so the knots stay visible.
    for (let knot = 1; knot < 9; knot++) {
      const [knotX, y] = stem(knot / 9);
      mesh.lathe(
        [knotX, z],
        [
          [3.5, y],
          [3.5, y + 2],
        ],
        6,
        '#d3dd92',
      );
    }
    for (let i = 0; i < 60; i++) {
      // Leaves start at 0.38 of the height and may run to 1.04, a little past the tip, so that the
      // cane does not end bare.
      const [t, angle, reach] = [0.38 + random() * 0.66, random() * TAU, 4 + random() * 22];
      leaf(mesh, random, {
        at: add(stem(t), around(angle, reach, 4 - reach * 0.3)),
        normal: unit(around(angle, 1, 0.7)),
        size: 5,
        colour: blend('#3c7f42', '#cfe078', clamp(t * 0.8 + random() * 0.4 - 0.2)),
        facing: 0.9,
        slimness: 2.1,
      });
    }
  }
  return { mesh, role: 'tall', foot: { radius: 30 }, scale: 1.35 };
}

/** Bare when it has no shades. */
function twistedTree(shapes: number, bark: string, shades?: Shades): Species {
  const grow = (seed: number): Model => {
    const mesh = new Mesh();
    const random = seededRandom(seed);
    // Draws one kinked limb and then its children, and returns the tips of the last ones. With 2
    // forks left it yields 3 times 3, so 9 tips, from limbs about 98, 65 and 43 long.
    const branch = (from: Vec3, direction: Vec3, length: number, radius: number, forks: number): Vec3[] => {
      const kink = add(add(from, scaled(direction, length / 2)), [jitter(random, 10), 0, jitter(random, 8)]);
      const end = add(from, scaled(direction, length));
      // The limb tapers to half its radius, the very radius its children start with, so the joints
      // show no step.
      mesh.tube([from, kink, end], [radius, radius / 2], 6, bark, 'bark');
      if (forks === 0) return [end];
      return times(3, () => {
        // Damping the upward part makes limbs spread as they fork. The sum must be made a unit
        // vector again, because branch multiplies it by the length.
        const onward = add([direction[0], direction[1] * 0.7, direction[2]], around(random() * TAU, 0.9, 0.25));
        return branch(end, unit(onward), length * 0.66, radius / 2, forks - 1);
      }).flat();
    };
    for (let i = 0; i < 6; i++) {
      mesh.tube([[0, 16, 0], around(i * 1.05, 18, 6), around(i * 1.05, 34, -5)], [8, 2], 6, bark, 'bark');
    }
    const tips = branch([0, -4, 0], unit([jitter(random, 0.6), 1, 0]), 98, 15, 2);
    const clumps = tips.map((tip) => ({ at: add(tip, [0, 4, 0]), radius: 37, squat: 0.58 }));
    // Without shades the tips stay bare, and the tree also takes the smaller scale below.
    if (shades) crown(mesh, random, clumps, { shades, count: 3000, size: 5.1 });
    return { mesh, role: 'tall', foot: { radius: 26 }, scale: shades ? 1.5 : 1.4 };
  };
  return { shapes, grow };
}

/**
 * The satisfies check holds each entry to Species yet keeps the exact keys in the type, so a
 * misspelt tree name fails to compile.
 */
export const TREES = {
  peach: roundTree({
    shapes: 3,
    shades: ['#c8557f', '#f79ab8', '#ffe0ea'],
    size: 4.7,
    count: 2900,
    bark: '#6d4338',
    shedsPetals: true,
  }),
  plum: roundTree({
    shapes: 2,
    shades: ['#b23a5c', '#e8678a', '#ffc0d0'],
    size: 4.6,
    count: 2800,
    height: 74,
    bark: '#5d3a34',
    shedsPetals: true,
  }),
  green: roundTree({ shapes: 3, shades: ['#2f7350', '#5fa850', '#bfdc6c'], scale: 1.5 }),
  teal: roundTree({ shapes: 3, shades: ['#1f6660', '#3f9678', '#9fd596'], scale: 1.5 }),
  gold: roundTree({ shapes: 2, shades: ['#c8702c', '#f0ab3e', '#ffe48a'] }),
  maple: roundTree({ shapes: 2, shades: ['#a32e28', '#e05a34', '#ffb35c'] }),
  pine: { shapes: 3, grow: pine },
  willow: { shapes: 2, grow: willow },
  bamboo: { shapes: 3, grow: bamboo },
  dark: twistedTree(3, '#54445c', ['#183a4a', '#275e64', '#5aa08c']),
  violet: twistedTree(3, '#4f3e5c', ['#3e2a68', '#6a4a9c', '#a98ad4']),
  dead: twistedTree(2, '#6a5a6c'),
} satisfies Record<string, Species>;
