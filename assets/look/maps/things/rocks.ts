/*
 * Grows rocks and crystals from a seed and gathers them in ROCKS, where each entry pairs a grow
 * function with a number of shapes. Rocks are clusters of stone calls with seeds offset from the
 * given one, so the parts of a cluster do not repeat each other. Crystals are built face by face.
 * The same seed gives the same model again.
 */
import { blend, WHITE } from '../geometry/colour';
import { Mesh } from '../geometry/Mesh';
import { add, around, seededRandom, TAU, type Vec3 } from '../geometry/math';
import { stone } from '../geometry/stone';
import type { Model, Species } from './Model';

function boulder(seed: number): Model {
  const mesh = new Mesh();
  stone(mesh, [0, 8, 0], [34, 26, 27], seed);
  stone(mesh, [26, 2, 12], [15, 12, 13], seed + 7);
  return { mesh, role: 'prop', foot: { radius: 34 }, scale: 1.15 };
}

function pebble(seed: number): Model {
  const mesh = new Mesh();
  stone(mesh, [0, 2, 0], [8, 6, 7], seed, { detail: 1 });
  stone(mesh, [11, 1, 4], [5, 4, 5], seed + 3, { detail: 1 });
  return { mesh, role: 'low' };
}

/** One standing stone of a cliff, one unit high: it is stretched to the drop. */
function crag(seed: number): Model {
  // Sizes here are fractions of one unit, unlike the other rocks, because the height comes from
  // later stretching.
  const mesh = new Mesh();
  stone(mesh, [0, 0.36, 0], [1, 0.66, 0.8], seed, { detail: 3, roughness: 0.42 });
  return { mesh, role: 'tall' };
}

function peak(seed: number): Model {
  const mesh = new Mesh();
  const random = seededRandom(seed);
  const rugged = { detail: 3, roughness: 0.4 };
  stone(mesh, [0, 60, 0], [44, 130, 36], seed, rugged);
  // Four lower stones around the main one, 1.7 radians apart on an ellipse of 42 by 30. That is
  // not an even share of a turn, which keeps the foot irregular.
  for (let i = 0; i < 4; i++) {
    const at: Vec3 = [Math.cos(i * 1.7) * 42, 20, Math.sin(i * 1.7) * 30];
    stone(mesh, at, [26 + random() * 8, 46 + random() * 46, 24], seed + i + 1, rugged);
  }
  return { mesh, role: 'tall', foot: { radius: 62 } };
}

/**
 * The colours are held by the returned grow function, so both kinds of crystal share one shape.
 */
function crystals(dark: string, light: string, shine: string): Species {
  const grow = (seed: number): Model => {
    const mesh = new Mesh();
    const random = seededRandom(seed);
    for (let shard = 0; shard < 7; shard++) {
      const heading = (shard / 7) * TAU;
      // Shard 0 is the tall, nearly upright one in the middle, about 74 high. The others are 0.4
      // to 0.9 in size, stand around it and lean along their heading by half their height.
      const [size, lean] = shard ? [0.4 + random() * 0.5, 0.5] : [1.2, 0.05];
      const foot: Vec3 = shard ? [Math.cos(heading) * 12, 0, Math.sin(heading) * 9] : [0, 0, 0];
      const axis = (t: number) => add(foot, around(heading, 62 * size * lean * t, 62 * size * t));
      const base = (angle: number) => add(foot, around(angle, 7.2 * size));
      // The shard widens from 7.2 at the foot to 9 at 74% of its axis, then closes to a point at
      // axis(1).
      const shoulder = (angle: number) => add(axis(0.74), around(angle, 9 * size));
      for (let side = 0; side < 6; side++) {
        const [from, to] = [(side / 6) * TAU, ((side + 1) / 6) * TAU];
        // The cosine is brought into 0 to 1 as a share for blend, so the faces pass from dark to
        // light around the shard as if lit from one side.
        const colour = blend(dark, light, (Math.cos(from + 2.4) + 1) / 2);
        const flank = [base(from), base(to), shoulder(to), shoulder(from)];
        // Sides 0 and 3, which lie opposite each other, glow.
        mesh.quad(flank, around(from, 1, 0.3), colour, side % 3 ? 'plain' : 'glow');
        mesh.triangle([shoulder(from), shoulder(to), axis(1)], blend(colour, WHITE, 0.35));
      }
    }
    const glow = { colour: shine, reach: 190, height: 40, strength: 1 };
    return { mesh, role: 'prop', foot: { radius: 18 }, scale: 1.3, glow };
  };
  return { shapes: 2, grow };
}

export const ROCKS = {
  boulder: { shapes: 4, grow: boulder },
  pebble: { shapes: 3, grow: pebble },
  crag: { shapes: 5, grow: crag },
  peak: { shapes: 3, grow: peak },
  crystal: crystals('#38b8d8', '#d8fff8', '#60e8ff'),
  violetCrystal: crystals('#8a50e0', '#f0d0ff', '#b070ff'),
} satisfies Record<string, Species>;
