/** Beasts of legend: any body, with what grows on it and what floats round it. */
import { type Bird, bird } from '../beast/bird';
import { type Ghost, ghost } from '../beast/ghost';
import { type Golem, golem } from '../beast/golem';
import { type Animal, type Motion, motionOf } from '../beast/motion';
import { type Quadruped, quadruped } from '../beast/quadruped';
import { type Serpent, serpent } from '../beast/serpent';
import type { Figure } from '../Figure';
import { pairOfWings, type Wings } from '../gear/wings';
import { restingOnGround } from '../ground';
import type { Moment } from '../moments';
import { type Charms, cloud, flame, gemstone, lotus, orbit, sash, type Wheel, wheel } from '../ornament/marvels';
import { around, band, crystal, slab } from '../ornament/shapes';
import { SEAT, seatBounce } from '../seat';
import { Model } from '../solid/Model';
import { GILT, gold, material, type Paint, patch, steel } from '../solid/material';
import { ellipsoid, grid } from '../solid/mesh';
import { DEGREE, fraction, times } from '../solid/scalar';
import { spike } from '../solid/shapes';
import { add, mul, rotation, SIDES, step, turnedAbout, type Vec } from '../solid/vector';
import { type Dragon, dragon, type Hydra, hydra } from './dragon';
import { type DragonHead, dragonHead, points, sided } from './dragonHead';
import { type Crawler, crawler, type Eye, eye, type Tree, tree, type Whale, whale } from './horrors';

/**
 * The keys must equal the `kind` of each species, because `adorned` picks the builder by it. The
 * cast to `never` there means that the compiler won't catch a builder paired with the wrong
 * species.
 */
const BODIES = { quadruped, bird, serpent, golem, ghost, dragon, hydra, crawler, tree, eye, whale };

type Species = Quadruped | Bird | Serpent | Golem | Ghost | Dragon | Hydra | Crawler | Tree | Eye | Whale;

/** For a head of radius 10. */
const HORNS = {
  single: () => [spike(points(0, 7, 4, 0, 14, 7, 0, 23, 6), 2.6)],
  nose: () => [spike(points(0, -1, 11, 0, 6, 17, 0, 16, 16), 3.8), spike(points(0, 5, 7, 0, 12, 9), 2.4)],
  ox: () => SIDES.map((side) => spike(sided(side, 6, 6, 2, 14, 8, 3, 18, 15, 5, 14, 23, 7), 3.2)),
  ram: () => SIDES.map((side) => spike(sided(side, 5, 7, 2, 11, 13, -2, 16, 8, -5, 16, 0, -1, 18, 1, 7), 4)),
};

/** Lengths are those of the body before it is sized. */
export type Legend = Species & {
  /** Grown on: these need a body whose head and back are known while it moves, one with four legs or a beak. */
  horns?: readonly [shape: keyof typeof HORNS, colour: string];
  crown?: string;
  spines?: string;
  /** On four legs only. */
  dragonHead?: DragonHead;
  shell?: { colour: string; seam: string; peaks?: string; snake?: Serpent };
  barding?: string;
  /** These float, and are gone when it falls. */
  pinions?: Wings;
  wheel?: Wheel;
  sash?: string;
  orbit?: Charms;
  underfoot?: readonly [what: 'cloud' | 'flame' | 'lotus', colour: string];
};

/** The scale of a head that a dragon's takes the place of. */
const HIDDEN = 0.5;

/**
 * Builds for a head of radius 10 at the origin; `adorned` scales, turns and places the result. The
 * `horns![1]` holds because the loop is empty without horns.
 */
function onHead({ horns, crown, dragonHead: own }: Legend, motion: Motion): Model {
  const model = own ? dragonHead(own, motion) : new Model();
  for (const horn of horns ? HORNS[horns[0]]() : []) model.add(horn, material(horns![1], { gloss: 0.5, rim: 0.8 }));
  if (!crown) return model;
  model.add(band(9.4, 4.4, 1), gold());
  // The first of the five points stands at the front and is taller, 17.5 against 15.
  for (let i = 0; i < 5; i++) model.add(spike([around(i / 5, 4.2, 9.4), around(i / 5, 5.6, i ? 15 : 17.5)], 2), gold());
  model.add(ellipsoid([0, 10.6, 5.4], 1.6), gemstone(crown));
  return model;
}

/** The origin is the top of the back. */
function onBack({ spines, shell, barding }: Legend, girth: number, length: number, motion: Motion): Model {
  // Not a constant, since joining the snake gives a new model.
  let model = new Model();
  // Four crystals a fifth of the length apart. They grow towards the head, from 1.3 to 1.9 times
  // the girth.
  if (spines)
    for (const i of [-2, -1, 0, 1])
      model.add(
        crystal([0, -2, i * length * 0.2], girth * (1.7 + i * 0.2), girth * 0.3, rotation(i * 0.15 - 0.35)),
        gemstone(spines),
      );
  if (barding) {
    const plate = steel(barding, { paint: patch(GILT, (_, y, z) => Math.max(Math.abs(y), Math.abs(z)) > 0.86) });
    for (const side of SIDES)
      for (const z of [length * 0.56, -length * 0.42]) {
        const at: Vec = [side * girth * 0.95, -girth * 0.75, z];
        model.add(slab(at, [2, girth * 0.62, girth * 0.56], rotation(0, 0, side * 0.25), 0.55), plate);
        model.add(spike([at, add(at, [side * 8, 3, 0])], 2.6), gold());
      }
  }
  if (!shell) return model;
  // Half width, half length and height of the shell. A girth of 10 and a length of 30 give 16,
  // 25.5 and 15, so it overhangs the body all round.
  const [wide, long, high] = [girth * 1.6, length / 2 + girth * 1.05, girth * 1.5];
  // Three rows of plates: 12 at the rim, 6 above them shifted by half a plate, and a cap without
  // upright seams. Rim plates are half as wide, so their distance is scaled by 0.6 to keep the
  // seams alike: 0.09 / 0.6 / 12 of a turn is 0.0125, against 0.09 / 6 = 0.015 above.
  const plates: Paint = (dab, round, up) => {
    const row = Math.floor(up * 3);
    const edge = Math.min(
      fraction(up * 3),
      row === 2 ? 1 : fraction(round * (row ? 6 : 12) + row / 2) * (row ? 1 : 0.6),
    );
    if (edge < 0.09) dab.set(shell.seam);
  };
  // v runs from the rim at 0 to the top at 1. The rim hangs 0.9 of the girth below the back, so
  // the top rises 0.6 above it. The beads of the rim call this too and stay on the edge if the
  // shape changes.
  const dome = (u: number, v: number): Vec => {
    const [x, , z] = around(u, Math.cos((v * Math.PI) / 2));
    return [x * wide, Math.sin((v * Math.PI) / 2) * high - girth * 0.9, z * long];
  };
  model.add(
    grid(36, 12, dome, { closed: true }),
    material(shell.colour, { gloss: 0.4, rim: 0.8, lining: shell.seam, paint: plates }),
  );
  for (let i = 0; i < 18; i++) model.add(ellipsoid(dome(i / 18, 0), girth * 0.27), material(shell.seam), 'rim');
  if (shell.peaks)
    for (let i = 0; i < 7; i++) {
      const foot = i ? around(i / 6, girth * 0.9, -girth * 0.1) : ([0, girth * 0.4, 0] as const);
      // Index 0 is the tall peak in the middle, and a snake takes its place. The other six stand
      // in a ring and lean.
      if (i || !shell.snake)
        model.add(
          crystal(
            foot,
            girth * (i ? 1.1 : 1.9),
            girth * (i ? 0.28 : 0.45),
            rotation(i ? 0.6 : 0, (i / 6) * Math.PI * 2),
          ),
          gemstone(shell.peaks),
        );
    }
  // The snake gets the same motion as its bearer, so the two move in time, and its own `size`
  // counts within the size of the whole.
  if (shell.snake)
    model = model.with(
      serpent(shell.snake, motion).model.placed({ at: [0, girth * 0.3, -2], scale: shell.snake.size }),
    );
  return model;
}

/**
 * Takes the unsized head and back of the animal and returns loose models for `adorned` to join.
 * Whatever hangs by the head is measured in head radii, so it suits any species.
 */
function floatingRound(legend: Legend, { head }: Animal, back: Vec, { phase, lunge }: Motion): Model[] {
  const { pinions, underfoot } = legend;
  const reach = head.radius * 1.5;
  const pieces: Model[] = [];
  if (pinions)
    pieces.push(pairOfWings(pinions, 3, Math.sin(phase) * 0.7 - lunge).placed({ at: add(back, [0, -1, 3]) }));
  if (legend.wheel)
    pieces.push(wheel(legend.wheel, phase).placed({ at: add(head.at, [0, head.radius * 0.35, -head.radius * 1.1]) }));
  if (legend.sash)
    pieces.push(
      sash(legend.sash, reach, phase).placed({ at: add(head.at, [0, -head.radius * 0.2, -head.radius * 1.15]) }),
    );
  if (legend.orbit) pieces.push(orbit(legend.orbit, reach + 8, phase).placed({ at: [0, back[1] * 0.8, lunge * 10] }));
  if (!underfoot) return pieces;
  const [what, colour] = underfoot;
  // A single lotus carries the whole beast, whereas cloud and flame go one under each foot.
  if (what === 'lotus') return [...pieces, lotus(colour, 24).placed({ at: [0, 10, lunge * 12] })];
  // Half the distance between front and hind feet. Bodies other than four-legged ones give no
  // length, so they get a fixed 11.
  const span = legend.kind === 'quadruped' ? legend.build.length / 2 + 2 : 11;
  // Odd and even indices choose the side, the first two the front pair. The phase shift keeps the
  // four from bobbing together.
  const corners = times(4, (i) => {
    const at: Vec = [(i % 2 ? 1 : -1) * 8.5, 1 + Math.sin(phase + i * 2) * 0.7, (i < 2 ? span : -span) + lunge * 8];
    return (what === 'cloud' ? cloud(colour, 7) : flame(colour, 12, phase + i)).placed({ at });
  });
  return [...pieces, ...corners];
}

function adorned(legend: Legend, motion: Motion): Animal {
  const { phase, run, lunge, mood } = motion;
  const build = legend.kind === 'quadruped' ? legend.build : undefined;
  // With a dragon's head the body still builds its own, but tiny, so that the new one swallows it.
  // The build is copied, since a legend is shared between moments and its real head size is needed
  // just below.
  const species = build && legend.dragonHead ? { ...legend, build: { ...build, head: HIDDEN } } : legend;
  const bare = BODIES[legend.kind](species as never, motion);
  const animal = {
    ...bare,
    head: build ? { at: bare.head.at, radius: build.head * (legend.dragonHead ? 1.5 : 1.15) } : bare.head,
  };
  // Without a saddle the back is guessed from the head: 1.1 radii down and 0.9 behind.
  const back = animal.saddle ?? step(animal.head.at, [0, -1.1, -0.9], animal.head.radius);

  // These follow the turns that `quadruped` gives head and trunk, and its fall.
  const nod = rotation((mood === 'hurt' ? -22 : 6 - lunge * 8) * DEGREE, 0, mood === 'out' ? 55 * DEGREE : 0);
  // Must stay in step with the trunk's motion in `quadruped`; if that changes and this doesn't,
  // shell and spines drift off the back.
  const lean = rotation(-run * Math.sin(phase + 1.2) * 0.13 + (mood === 'hurt' ? -0.3 : -lunge * 0.22));
  // Ornaments made for radius 10 are brought to the real head. Four-legged bodies give its size;
  // for others the radius is divided by 1.7, so a crawler's 17 comes out at scale 1. Turns apply
  // to four-legged bodies only.
  const grown = onHead(legend, motion)
    .placed({ at: animal.head.at, turn: build && nod, scale: (build?.head ?? animal.head.radius / 1.7) / 10 })
    .with(
      onBack(legend, build?.girth ?? 8, build?.length ?? 16, motion).placed({
        at: add(back, [0, 0, 2]),
        turn: build && lean,
      }),
    );
  if (mood !== 'out')
    return { ...animal, model: animal.model.with(grown, ...floatingRound(legend, animal, back, motion)) };
  // What has grown on falls over with a four-legged body, 74 degrees about its height and down to
  // nearly a girth above ground. Other species get an empty placement, and nothing floating is
  // added.
  const fall = build && turnedAbout([0, build.height, 0], rotation(0, 0, -74 * DEGREE), [0, build.girth * 0.95, 0]);
  return { ...animal, model: animal.model.with(grown.placed(fall ?? {})) };
}

/**
 * Makes the figure once and draws it for each moment. Sizing comes before the fallen body is laid
 * on the ground, so that it rests at its final scale, and the head is multiplied by hand because
 * it isn't part of the model.
 */
export const legendary =
  (legend: Legend): Figure =>
  (moment) => {
    const { model, head } = adorned(legend, motionOf(moment));
    const sized = model.sized(legend.size);
    return {
      model: moment.act === 'fallen' ? restingOnGround(sized, moment.facing) : sized,
      head: { at: mul(head.at, legend.size), radius: head.radius * legend.size },
    };
  };

/** With its saddle on the seat. */
export function saddled(legend: Legend & Quadruped, moment: Moment): Model {
  // Moving by the saddle times minus the size undoes the sized offset: a saddle at height 30 in a
  // legend of size 0.5 is shifted down by 15 and meets the seat. `Quadruped` in the signature is
  // what justifies `saddle!`.
  const { model, saddle } = adorned(legend, motionOf(moment));
  return model.sized(legend.size).placed({ at: step(add(SEAT, [0, seatBounce(moment), 0]), saddle!, -legend.size) });
}
