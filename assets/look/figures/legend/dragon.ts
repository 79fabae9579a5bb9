/** The great dragon, and the serpent of nine heads. */
import type { Animal, Motion } from '../beast/motion';
import { cloud, flame, gemstone } from '../ornament/marvels';
import { around } from '../ornament/shapes';
import { tileOf } from '../person/cloth';
import { leaf } from '../person/locks';
import { shadeOf } from '../solid/colour';
import { Model } from '../solid/Model';
import { type Material, material, type Paint } from '../solid/material';
import { ellipsoid, tube } from '../solid/mesh';
import { ease, fraction, lerp, times } from '../solid/scalar';
import { spike } from '../solid/shapes';
import { add, cross, type Path, rotation, SIDES, spline, step, tangent, UP, unit, type Vec } from '../solid/vector';
import { type DragonHead, dragonHead, points, sided } from './dragonHead';

/**
 * Extends the head's own description, so a species can be handed to `dragonHead` as it is.
 */
interface Scaly extends DragonHead {
  size: number;
  /** Of the scales' edges. */
  dark: string;
}

export interface Dragon extends Scaly {
  kind: 'dragon';
  /** Of the pearl that it chases, and of the clouds under it. */
  pearl?: string;
  mist?: string;
}

export interface Hydra extends Scaly {
  kind: 'hydra';
}

/**
 * `rows` counts the scales along the whole tube, so a shorter piece needs fewer for scales of like
 * size: 52 for the dragon, 16 for a neck.
 */
function hide({ colour, belly, dark }: Scaly, rows: number): Material {
  const [scales, seam] = [tileOf('scale'), shadeOf(belly)];
  const paint: Paint = (dab, round, along) => {
    // The belly is a band round the mark 0.75, from 0.59 to 0.91. It stays underneath only if the
    // tube is given the side of the back as its `up`.
    if (Math.abs(round - 0.75) < 0.16) dab.set(fraction(along * rows * 1.2) < 0.18 ? seam : belly);
    else dab.mix(dark, scales.cover(fraction(round * 7), fraction(along * rows)) * 0.6);
  };
  return material(colour, { rim: 0.7, gloss: 0.3, glossPower: 14, jump: 2.2, paint });
}

/** The side of the back, for a spine that winds in the upright plane. */
const backOf =
  (spine: Path): Path =>
  (t) =>
    unit(cross(tangent(spine, t, 0.01), [1, 0, 0]));

/**
 * Fourteen points of x, y and z, from the tail to the neck. `dragon` counts on that number: i / 13
 * is 1 at the neck, and i − 7 is 0 near the middle.
 */
const WINDINGS = points(
  -6,
  66,
  -74,
  0,
  50,
  -72,
  6,
  30,
  -64,
  4,
  20,
  -48,
  -4,
  32,
  -35,
  -8,
  54,
  -30,
  -4,
  64,
  -16,
  3,
  52,
  -4,
  8,
  30,
  0,
  6,
  21,
  16,
  0,
  32,
  30,
  -3,
  52,
  27,
  -1,
  70,
  22,
  0,
  80,
  32,
);

export function dragon(species: Dragon, motion: Motion): Animal {
  const { phase, run, lunge, mood } = motion;
  const down = mood === 'out';
  const spine = spline(
    WINDINGS.map(([x, y, z], i): Vec => {
      // Lays the fallen body on its side: what was height becomes the way across, and 5 more for
      // each point draws the loops apart. The tip of the tail, (−6, 66, −74), comes to about
      // (11.6, 8, −64.6).
      if (down) return [(y - 45) * 0.55, 8, z * 0.4 + (i - 7) * 5];
      // The cube keeps the lunge to the front of the body. With a full lunge the neck sinks by 24
      // and moves 30 forward, while point 7 sinks by less than 4 and moves less than 10.
      const [wave, front] = [phase + i * 0.8, (i / 13) ** 3];
      // Running flattens the loops towards y 44: at full run, a height of 80 becomes 65.6 before
      // the wave is added.
      const height = lerp(y, 44, run * 0.4) + Math.cos(wave) * (2 + run * 4) * (1 - front * 0.6);
      return [
        x + Math.sin(wave) * 2,
        height - lunge * 24 * front,
        z * 1.22 + lunge * (6 + 24 * front) + run * (i - 7) * 1.6,
      ];
    }),
  );
  // The fallen spine winds in the level plane. There `backOf` would have nothing to go by wherever
  // the spine runs along the x axis.
  const back = down ? () => UP : backOf(spine);
  // Thin at the tail, at its full 7.8 from t 0.4 on, and a fifth slimmer where it meets the head.
  const girth = (t: number) => 7.8 * (0.14 + 0.86 * ease(-0.05, 0.4, t)) * (1 - 0.2 * ease(0.8, 1, t));
  const model = new Model();
  model.add(tube(spine, girth, { around: 18, along: 150, up: back }), hide(species, 52));

  const hair = material(species.mane, { glow: 0.2, jump: 1 });
  // A point beside the spine: `out` goes away from the back, `along` towards the head. Negative
  // values of `along` make ridge and mane trail behind.
  const tuft = (t: number, out: number, along: number) => step(step(spine(t), back(t), out), tangent(spine, t), along);
  for (const t of times(26, (i) => lerp(0.06, 0.96, i / 25))) {
    const ridge = [tuft(t, girth(t) * 0.7, 0), tuft(t, girth(t) + 3, -1.5), tuft(t, girth(t) + 6.5, -6)];
    model.add(leaf(ridge, 3.2, spine(t), 0.6), hair, 'ridge');
  }
  for (const out of [-2, -1, 0, 1, 2]) {
    const lock = [
      tuft(0.02, 0, 0),
      tuft(0, out * 3.4, -8),
      tuft(0, out * 4 + Math.sin(phase + out) * 2, Math.abs(out) * 4 - 24),
    ];
    model.add(leaf(lock, 3.6, add(spine(0), [9, 0, 0]), 0.6), hair);
  }
  for (const t of [0.27, 0.76]) {
    for (const side of SIDES) {
      const paddle = down ? 8 : Math.sin(phase + t * 9 + side) * 2 + lunge * 5;
      // The points are added to the spine without its direction, so the legs hang down however the
      // body winds there. The last one is the foot, from which the claws start.
      const leg = sided(side, 4, 0, 0, 13, -4, -4, 15, paddle - 10, 2, 15, paddle - 9, 10).map((p) => add(spine(t), p));
      model.add(
        tube(spline(leg), (s) => lerp(4.6, 2.2, s ** 0.6)),
        material(species.colour, { rim: 0.7 }),
        `leg${t}${side}`,
      );
      model.add(ellipsoid(leg[3], 3), material(species.colour), `leg${t}${side}`);
      for (const [x, y] of [
        [-3.6, 0],
        [0, 2.4],
        [3.6, 0],
        [0, -3],
      ])
        model.add(
          spike([leg[3], add(leg[3], [x, y, 4]), add(leg[3], [x * 1.2, y - 2.6, 8])], 1.5),
          material('#fff6dc'),
        );
    }
  }

  const at = spine(1);
  const turn = rotation(mood === 'hurt' ? -0.5 : down ? 0 : 0.12, -0.2, down ? 0.5 : 0);
  const pieces = [dragonHead(species, motion).placed({ at, turn, scale: 1.3 })];
  // Pearl and clouds are left out once the dragon has fallen.
  if (species.pearl && !down) {
    const pearl = flame(species.mane, 20, phase);
    pearl.add(ellipsoid([0, 4, 2], 5.6), gemstone(species.pearl));
    pieces.push(pearl.placed({ at: [0, 34 + Math.sin(phase) * 2, 64 + lunge * 22] }));
  }
  if (species.mist && !down)
    for (const z of [-58, 17]) pieces.push(cloud(species.mist, 17).placed({ at: [2, 9 + Math.sin(phase + z), z] }));
  return { model: model.with(...pieces), head: { at: add(at, [0, 4, 7]), radius: 19 } };
}

/** Where each head is carried. */
const NINE_HEADS = points(
  0,
  84,
  2,
  -19,
  76,
  -2,
  19,
  76,
  -2,
  -35,
  60,
  0,
  35,
  60,
  0,
  -11,
  56,
  16,
  11,
  56,
  16,
  -29,
  38,
  16,
  29,
  38,
  16,
);

export function hydra(species: Hydra, motion: Motion): Animal {
  const { phase, run, lunge, mood } = motion;
  const model = new Model();
  // The coil narrows from 34 to 9 as it rises from 4 to 20. The square keeps the outer part low:
  // halfway along it has risen just to 8.
  const coil = (t: number) =>
    add(around(t * 1.9 + 0.3, lerp(34, 9, t) + run * Math.sin(phase + t * 12) * 3, lerp(4, 20, t * t)), [0, 0, -6]);
  model.add(
    tube(coil, (t) => 10.5 * ease(-0.04, 0.4, t), { around: 16, along: 110, up: () => UP }),
    hide(species, 48),
  );
  const skin = hide(species, 16);
  const heads = NINE_HEADS.map(([x, y, z], i) => {
    // Sets each head off from the one before, so that they do not sway in step.
    const sway = phase + i * 1.7;
    // When it has fallen, height becomes the way forward: the first head goes from (0, 84, 2) to
    // about (0, 6, 46.6). In a lunge the higher heads dip further, as the drop is a fifth of their
    // height.
    const at: Vec =
      mood === 'out'
        ? [x * 1.35, 6, y * 0.55 + z * 0.2]
        : [x + Math.sin(sway) * 2, y + Math.cos(sway) * 2 - lunge * y * 0.2, z + lunge * 26 + run * 6];
    // Just behind and below the head, so that the neck reaches it from the back.
    const crook: Vec = mood === 'out' ? [x, 12, at[2] * 0.6] : [at[0] * 0.95, at[1] - 5, at[2] - 11];
    // The necks start close together: even for a head at x 35 the root is at 4.2.
    const neck = spline([[x * 0.12, 16, -6], [x * 0.5, lerp(16, at[1], 0.42), z * 0.4], crook, at]);
    model.add(
      tube(neck, (t) => lerp(6, 3.8, t), { around: 12, along: 30, up: backOf(neck) }),
      skin,
    );
    // The first entry of NINE_HEADS is the large head in the middle, so it has to stay first.
    return dragonHead(species, motion).placed({ at, turn: rotation(0.15, x * 0.012 - 0.15), scale: i ? 0.68 : 0.88 });
  });
  return { model: model.with(...heads), head: { at: [0, 78, 6], radius: 20 } };
}
