/** Snakes that sit coiled, and dragons that swim in the air. */
import { ribbon, tileOf } from '../person/cloth';
import { leaf } from '../person/locks';
import { blob, egg, melt } from '../solid/blob';
import { shadeOf } from '../solid/colour';
import { Model } from '../solid/Model';
import { gold, material, type Paint } from '../solid/material';
import { ellipsoid, tube } from '../solid/mesh';
import { ease, fraction, lerp, remembered, TAU, times } from '../solid/scalar';
import { onSide, spike } from '../solid/shapes';
import {
  across,
  add,
  compose,
  cross,
  fromAxes,
  type Path,
  rotation,
  SIDES,
  spline,
  step,
  tangent,
  UP,
  unit,
  type Vec,
} from '../solid/vector';
import { addBeadEye } from './eyes';
import type { Animal, Motion } from './motion';

export interface Serpent {
  kind: 'serpent';
  size: number;
  colour: string;
  belly: string;
  /** Of scales and bands. */
  dark: string;
  eye: string;
  /** Radius of the body, and scale of the head. */
  girth: number;
  head: number;
  /** A snake has a hood, fangs and a tongue; a dragon flies, and has legs and these. */
  dragon?: { horns: string; whiskers: string; mane: string };
}

const SCALY = { rim: 0.7, gloss: 0.25, glossPower: 14 };

/**
 * Points run from the tail to the head: 21 of coil, then five of neck. `serpent` relies on this
 * order, because it sets the head at the end of the spline.
 */
function snakeSpine({ phase, run, lunge, mood }: Motion): Vec[] {
  const coil = times(21, (i): Vec => {
    const t = i / 20;
    if (run) return [Math.sin(t * TAU * 1.5 + phase) * 9 * (1 - t * t * 0.8), 4.4 + t ** 6 * 6, lerp(-62, -4, t)];
    // One and three quarter turns, winding in from a radius of 17.5 to 11.5 while the height
    // climbs from 4.2 to 12.7, which keeps the loops from running through each other.
    const [angle, radius] = [t * TAU * 1.75 + 2.2, 17.5 - t * 6];
    return [Math.cos(angle) * radius * (1 - t * 0.1), 4.2 + t * 8.5, Math.sin(angle) * radius * 0.9 - 2];
  });
  const from = coil[20][0];
  // Returns before the lunge is added, so a snake that is out keeps its neck stretched low along
  // the ground whatever the motion says.
  if (mood === 'out') return [...coil, [from, 15, 12], [4, 10, 20], [0, 5, 27], [-4, 4.5, 34], [-7, 4.5, 41]];
  const reared: Vec[] = run
    ? [
        [from, 16, 0],
        [0, 23, 1],
        [0, 31, 3],
        [0, 37, 8],
        [0, 39, 14],
      ]
    : [
        [from * 0.6, 19, -5],
        [-2, 27, -7],
        [0, 37, -3],
        [0, 45, 4],
        [0, 47.5, 10],
      ];
  const thrown = reared.map((point, i) => {
    // Grows from 0.2 to 1 along the neck, so the neck bends from its base and stays joined to the
    // coil. At a lunge of 1 the last point goes 30 forward and 17 down, the second 12 forward and
    // about 2.7 down. A negative lunge draws back without any drop.
    const share = (i + 1) / 5;
    return add(point, [
      Math.sin(phase) * 1.8 * share,
      -Math.max(0, lunge) * 17 * share ** 2,
      lunge * (lunge > 0 ? 30 : 17) * share,
    ]);
  });
  return [...coil, ...thrown];
}

const DRAGON_SPINE: Vec[] = [
  [-4, 26, -34],
  [5, 30, -28],
  [8, 24, -20],
  [0, 17, -13],
  [-8, 20, -6],
  [-6, 29, 0],
  [2, 33, 5],
  [5, 38, 10],
  [1, 43, 14],
  [0, 45, 19],
];

function dragonSpine({ phase, run, lunge, mood }: Motion): Vec[] {
  return DRAGON_SPINE.map(([x, y, z], i) => {
    // Presses the heights nearly flat: 17 becomes 4.5 and 45 becomes 6.74, while the bends spread
    // sideways by 1.4.
    if (mood === 'out') return [x * 1.4, 4.5 + (y - 17) * 0.08, z * 1.15];
    // Each point lags 0.7 behind the one before, so the wave travels along the body as the phase
    // grows. The squared share is 0 at the tail, a ninth at index 3 and 1 at the head, which
    // leaves the dip of a run or lunge mostly to the front. The 9 is the last index of
    // `DRAGON_SPINE` and must follow its length.
    const [wave, size, share] = [phase - i * 0.7, 1 + run * 1.2, (i / 9) ** 2];
    return [
      x + Math.sin(wave) * 1.6 * size,
      y + Math.cos(wave) * 1.3 * size - (run * 8 + lunge * 13) * share,
      z + lunge * (6 + 13 * share),
    ];
  });
}

export function serpent(species: Serpent, motion: Motion): Animal {
  const { girth, dragon, belly, dark } = species;
  const spine = spline(dragon ? dragonSpine(motion) : snakeSpine(motion));
  // Gives the direction of the back at each place. Where the body lies level this is upwards;
  // where it climbs steeply, upwards would run along the body and fix no side, so the reference
  // turns towards negative z. The tiny 0.001 keeps the reference from being exactly vertical.
  const backward: Path = (t) => {
    const heading = tangent(spine, t, 0.01);
    const upright = ease(0.35, 0.8, heading[1]);
    return unit(across([0, 1 - upright, -upright - 0.001], heading));
  };
  const radius = (t: number) => {
    const round = girth * (0.1 + 0.95 * ease(0, 0.34, t) ** 0.8) * (1 - 0.18 * ease(0.75, 0.95, t));
    // A bell curve centred at 0.895 of the length, just behind the head. At its peak one radius is
    // 2.35 times as large and the other 0.72 times, which makes a wide, flat hood.
    const hood = dragon ? 0 : Math.exp(-(((t - 0.895) / 0.05) ** 2));
    return [round * (1 + hood * 1.35), round * (1 - hood * 0.28)] as const;
  };
  const [scales, seam] = [tileOf('scale'), shadeOf(belly)];
  const paint: Paint = (dab, round, along) => {
    // The belly takes the strip from 0.58 to 0.92 of the way round, about a third, with a darker
    // seam in the first 16% of each of its 74 plates. The early return keeps scales and bands off
    // it.
    if (Math.abs(round - 0.75) < 0.17) {
      dab.set(belly);
      if (fraction(along * 74) < 0.16) dab.mix(seam, 0.8);
      return;
    }
    // Seven scales go round the body; the number has to be whole for the pattern to meet where
    // `round` passes from 1 to 0.
    dab.mix(dark, scales.cover(fraction(round * 7), fraction(along * 62)) * 0.55);
    if (!dragon && Math.abs(Math.sin(along * 30)) > 0.86) dab.mix(dark, 0.85);
  };
  const model = new Model();
  model.add(
    tube(spine, radius, { around: 22, along: 190, up: backward }),
    material(species.colour, { ...SCALY, jump: 2.2, paint }),
  );
  if (dragon) addManeAndLegs(model, species, dragon.mane, spine, backward);

  const heading = tangent(spine, 1, 0.025);
  // A slanted heading makes this cross product shorter than 1, so it is brought back to unit
  // length; otherwise the axes would squash the head.
  const aside = unit(cross(UP, heading));
  const nod = motion.mood === 'hurt' ? -0.4 : motion.mood === 'out' ? 0 : dragon ? 0.15 : 0.24;
  const turn = compose(fromAxes(aside, cross(heading, aside), heading), rotation(nod));
  const head = { at: step(spine(1), heading, 4), radius: species.head * 12 };
  return { head, model: model.with(headOf(species, motion).placed({ at: spine(1), turn, scale: species.head })) };
}

/**
 * Built at one size around the head's own origin; `serpent` scales it afterwards. `headOf` asks
 * just for gapes of 0 and 1, and a gape of 1 lowers the jaw from -4 to -7.6 and tilts it by 0.7.
 */
const skullMesh = remembered((gape: number) => {
  const upper = melt(3, egg([0, 1, 0], [8.4, 6.2, 8.6]), egg([0, -1.2, 9], [5.6, 3.6, 7]));
  const jaw = egg([0, -4 - gape * 3.6, 6], [5, 2.4, 7], rotation(gape * 0.7));
  return blob(melt(1.2, melt(1, upper, jaw), ...SIDES.map((side) => egg([side * 5, 3.4, 3], [2.6, 2, 4]))), 0.6);
});

function headOf({ colour, belly, dark, eye, dragon }: Serpent, { phase, mood }: Motion): Model {
  const head = new Model();
  const agape = mood === 'roaring' || mood === 'hurt';
  const paint: Paint = (dab, x, y, z) => {
    if (y < -2.6) dab.set(agape && Math.abs(x) < 3.8 && z > 5 && y > -1 - z * 0.8 ? '#a02c44' : belly);
    else if (Math.abs(x) < 1.1 && z < 9) dab.set(dark);
    // Comes last so that the dark line of the lips lies over both the belly colour and the red of
    // an open mouth.
    if (Math.abs(y + 2.6) < 0.32 && z > 2) dab.set('#401424');
  };
  head.add(skullMesh(agape ? 1 : 0), material(colour, { ...SCALY, threshold: 0, paint }));
  for (const side of SIDES) {
    addBeadEye(head, { at: [5.6, 1.9, 6.2], radius: 2.2, colour: eye, pupil: dragon ? 0.6 : 0.42 }, side, mood);
    if (dragon) {
      head.add(
        spike(
          onSide(side, [
            [4.6, 5.4, -1],
            [6.6, 10, -4],
            [7, 14.5, -9],
          ]),
          1.6,
        ),
        gold(dragon.horns),
      );
      const whisker = onSide(side, [
        [4.4, -1, 13.6],
        [10, -2 + Math.sin(phase) * 1.5, 15],
        [15, 2, 10],
        [19, Math.sin(phase + 1) * 2, 4],
      ]);
      head.add(
        ribbon(whisker, (t) => 0.8 * (1 - t * 0.8), { side: UP }),
        material(dragon.whiskers, { twoSided: true }),
      );
    } else
      head.add(
        spike(
          onSide(side, [
            [2.6, -2.8, 13.2],
            [2.7, -5, 13.6],
            [2.4, -7.4, 12.6],
          ]),
          0.95,
        ),
        material('#fffdf0'),
      );
  }
  if (!dragon) {
    const tongue: Vec[] = [
      [0, -4, 12],
      [0, -4.6, 18],
      [0, -3.6 + Math.sin(phase * 2) * 0.8, 21.5],
    ];
    head.add(
      ribbon(tongue, () => 0.9),
      material('#e0324a', { twoSided: true }),
    );
  }
  return head;
}

function addManeAndLegs(model: Model, { girth, colour }: Serpent, mane: string, spine: Path, backward: Path): void {
  // Turns a place on the body into a point: `out` along the back, `along` towards the head,
  // `aside` across. Manes and legs built on it follow the spine through each motion.
  const beside = (t: number, out: number, along: number, aside = 0) => {
    const heading = tangent(spine, t, 0.01);
    return step(step(step(spine(t), backward(t), out), heading, along), cross(heading, backward(t)), aside);
  };
  for (const t of times(15, (i) => lerp(0.4, 0.975, i / 14))) {
    const tuft = [beside(t, girth * 0.7, 0), beside(t, girth * 1.5, -1.4), beside(t, girth * 2.1, -4.4)];
    model.add(leaf(tuft, girth * 0.52, spine(t), 0.5), material(mane), 'mane');
  }
  for (const t of [0.45, 0.72]) {
    for (const side of SIDES) {
      const out = side * (girth * 0.7 + 3.2);
      // The 5.6 is taken straight down in the model and not in the body's own frame, so paws hang
      // below even where the body twists or climbs.
      const paw = (aside: number, along: number) => add(beside(t, 0, along, out + aside), [0, -5.6, 0]);
      const leg = spline([beside(t, 0, 0, side * girth * 0.7), add(beside(t, 0, 0, out), [0, -2.6, 0]), paw(0, 2.2)]);
      model.add(
        tube(leg, (s) => girth * 0.44 * (1 - s * 0.4), { along: 10 }),
        material(colour, { rim: 0.6 }),
      );
      for (const toe of [-1.2, 0, 1.2])
        model.add(ellipsoid(paw(toe, 3.4), [0.8, 0.7, 1.1]), material('#ffe9b0'), 'toes');
    }
  }
}
