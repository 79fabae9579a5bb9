/** What stands on a map and does not walk. */
import { cloud, flame, gemstone, lotus, orbit, radiant } from '../ornament/marvels';
import { around, band, crystal, lathed, slab } from '../ornament/shapes';
import { tileOf } from '../person/cloth';
import type { Look } from '../person/Look';
import { leaf } from '../person/locks';
import { person } from '../person/person';
import { SITTING } from '../portrait';
import { blend } from '../solid/colour';
import { Model } from '../solid/Model';
import { GILT, gold, jade, light, material, type Paint, patch, steel } from '../solid/material';
import { ellipsoid, faceted, grid, placed, tube } from '../solid/mesh';
import { ease, fraction, hash, lerp, noise2, TAU, times } from '../solid/scalar';
import { hoop, spike } from '../solid/shapes';
import { add, line, mul, rotation, SIDES, spline, type Vec } from '../solid/vector';

/**
 * Builds the models of what stands on a map, from a chest to a gate, out of two colours and a
 * time. `thing` picks the builder by `shape` and turns the time into a phase in radians, so sways
 * written as sines are back at their start when the time reaches 1. Builders gather their still
 * parts in one model and join ornaments such as circling stars at the end. Stone, boulders and the
 * plinth are shared between several of them, and a statue borrows a whole person.
 */
export interface Thing {
  shape: keyof typeof SHAPES;
  colour: string;
  /** Of its metal, or its light. */
  accent: string;
  /** Of a chest: 1 to 3. */
  grade?: number;
  /** Whom a statue shows. */
  likeness?: Look;
}

const stone = (colour: string) =>
  material(colour, {
    crease: 0.75,
    drift: 0.4,
    rim: 0.6,
    paint: (dab, a, b) => dab.multiply(0.92 + 0.14 * noise2(a * 9, b * 7)),
  });

/**
 * A dome of flat facets whose lumps are seeded by the x of its place, so boulders at different x
 * differ in shape while the same place repeats the same one. The last row uses the plain radius
 * for its height; with lumps there, the points that meet at the top would lie at different
 * heights.
 */
function boulder(model: Model, colour: string, at: Vec, radius: number): void {
  const surface = (u: number, v: number) => {
    // The remainder by 8 gives u of 1 the lump of u of 0, so the ring closes without a step.
    const lump = radius * (0.8 + 0.35 * hash(at[0] + (Math.round(u * 8) % 8) * 3.1 + Math.round(v * 4) * 7.7));
    return add(
      at,
      around(u, Math.cos((v * Math.PI) / 2) * lump, Math.sin((v * Math.PI) / 2) * (v === 1 ? radius : lump)),
    );
  };
  model.add(faceted(grid(8, 4, surface, { closed: true })), stone(colour));
}

const glints = (colour: string, radius: number, y: number, phase: number) =>
  orbit({ charm: 'star', colour, count: 3, scale: 0.7 }, radius, phase).placed({ at: [0, y, 0] });

/**
 * The grade decides the trimmings: from 2 up there are cloud patterns, a gem for a lock and
 * circling stars, and 3 adds a crystal on the lid. It also sets the size, with scales of 0.93,
 * 1.01 and 1.09 for grades 1 to 3.
 */
function chest({ colour, accent, grade = 1 }: Thing, phase: number): Model {
  const model = new Model();
  const [metal, clouds] = [
    gold(accent, { ink: blend(accent, '#201828', 0.75), shade: blend(accent, '#4a3850', 0.5) }),
    tileOf('cloud'),
  ];
  // Grade 1 gets dark seams instead of a pattern: they repeat every 0.625 of y and take up a tenth
  // of that.
  const boards: Paint = (dab, x, y) => {
    if (grade > 1) dab.mix(accent, clouds.cover(fraction(x * 1.5), fraction(0.5 - y / 2)) * 0.8);
    else if (fraction(y * 1.6) < 0.1) dab.multiply(0.7);
  };
  const wood = material(colour, { gloss: 0.3, paint: boards });
  model.add(slab([0, 12, 0], [23, 11, 15], undefined, 0.2), wood);
  // An arch over the lid from front to back, at its highest when t is 0.5. With `out` at 1.02 the
  // straps peak at 36.24, just clear of a lid that peaks at 36.
  const vault =
    (x: number, out: number) =>
    (t: number): Vec => [x, 24 + Math.sin(t * Math.PI) * 12 * out, Math.cos(t * Math.PI) * 15 * out];
  // The lid is a whole barrel whose lower half is hidden in the box. A radius of 0.01 at both ends
  // draws the tube together and so closes it.
  model.add(
    tube(line([-23, 24, 0], [23, 24, 0]), (t) => (t === 0 || t === 1 ? 0.01 : [12, 14.6]), { around: 20, along: 60 }),
    material(colour, { gloss: 0.4 }),
  );
  model.add(slab([0, 23, 0], [24.4, 1.8, 16.4], undefined, 0.2), metal);
  model.add(slab([0, 2, 0], [24.6, 2.2, 16.6], undefined, 0.2), metal);
  for (const x of [-21.5, -11, 11, 21.5]) {
    model.add(
      tube(vault(x, 1.02), () => [1, 2], { up: [1, 0, 0] }),
      metal,
    );
    model.add(slab([x, 12, 0], [2, 11, 15.8], undefined, 0.2), metal);
  }
  model.add(slab([0, 21, 16.6], [5.4, 6.4, 1.6], undefined, 0.7), metal);
  model.add(
    ellipsoid([0, 21, 18], [grade + 0.6, grade + 1.2, 1.4]),
    grade > 1 ? gemstone(grade > 2 ? '#3fd8b0' : '#4fa8ff') : material('#2a1820'),
  );
  if (grade > 2) model.add(crystal([0, 34, 0], 12, 4), gemstone('#ff4d57'));
  return (grade > 1 ? model.with(glints(accent, 33, 26, phase)) : model).placed({ scale: 0.85 + grade * 0.08 });
}

function herb({ colour, accent }: Thing, phase: number): Model {
  const model = new Model();
  // One sway moves the leaf tips, the top of the stem and the flower alike, so the flower stays on
  // its stem. The roots do not move.
  const sway = Math.sin(phase) * 1.4;
  const green = material(colour, { paint: (dab, _, v) => dab.mix('#d8f58a', ease(0.4, 1, v)) });
  for (let i = 0; i < 10; i++) {
    // Even leaves stand steep, odd ones lie low and reach further out.
    const [out, up] = i % 2 ? [27, 12] : [18, 28];
    model.add(
      leaf(
        [[0, 1, 0], around(i / 10, out * 0.5, up * 0.85), add(around(i / 10, out, up), [sway, 0, 0])],
        5.4,
        [0, 30, 0],
      ),
      green,
    );
  }
  model.add(
    tube(
      spline([
        [0, 0, 0],
        [-2, 18, 0],
        [sway, 36, 0],
      ]),
      1.3,
    ),
    green,
  );
  for (const side of SIDES) boulder(model, '#9a9488', [side * 11, 0, 8], 6);
  return model.with(
    lotus(accent, 15).placed({ at: [sway, 36, 0], turn: rotation(0.35) }),
    glints('#e6ff9a', 24, 34, phase),
  );
}

function ore({ colour, accent }: Thing, phase: number): Model {
  const model = new Model();
  for (const [x, z, radius] of [
    [0, -4, 32],
    [-23, 10, 17],
    [22, 12, 14],
  ]) {
    boulder(model, colour, [x, 0, z], radius);
    // Bigger rocks carry more crystals: radii of 32, 17 and 14 give 8, 5 and 4.
    for (let i = 0; i < radius / 4; i++) {
      const [turns, up] = [hash(i + x) * 0.6 - 0.4, 0.25 + hash(i * 3 + z) * 0.9];
      // The foot lies at 0.72 of the radius, below the 0.8 from which the boulder's lumps start,
      // so the crystal grows out of the rock instead of hovering over it.
      const foot = add([x, 0, z], around(turns, Math.cos(up) * radius * 0.72, Math.sin(up) * radius * 0.72));
      model.add(crystal(foot, 8 + radius * 0.22, 4, rotation(1.4 - up, turns * TAU)), gold(accent, { glow: 0.3 }));
    }
  }
  return model.with(glints(accent, 30, 28, phase));
}

function crystals({ colour, accent }: Thing, phase: number): Model {
  const model = new Model();
  const glass = jade(colour, { glow: 0.35, crease: 0.8, paint: (dab, _, up) => dab.mix(accent, ease(0.2, 1, up)) });
  model.add(crystal([0, 0, 0], 72, 13), glass);
  for (let i = 0; i < 6; i++) {
    model.add(crystal(around(i / 6, 7), 28 + hash(i) * 22, 7.5, rotation(0.5, (i / 6) * TAU)), glass);
    boulder(model, '#6f7490', around(i / 6 + 0.08, 19), 8);
  }
  return model.with(glints(accent, 32, 44, phase));
}

/**
 * Two steps, the upper one ending at 14.1. The statue is placed at 14 and the slab of the seal
 * reaches down to 12, so neither shows a gap; a change of these heights must be followed there.
 */
function plinth(colour: string, radius: number): Model {
  const model = new Model();
  for (const [i, share] of [1, 0.84].entries())
    model.add(slab([0, 3.5 + i * 7, 0], [radius * share, 3.6, radius * share * 0.8], undefined, 0.24), stone(colour));
  return model;
}

/**
 * Recasts a posed person in a single colour, part by part, keeping only the light and dark of the
 * clothes. An entry of this shape needs a `likeness`.
 */
function statue({ colour, accent, likeness }: Thing, phase: number): Model {
  const carved = person(likeness!, SITTING).parts.map((part) => {
    const paint: Paint = (dab, ...marks) => {
      dab.set(part.material.colour);
      // The part's own paint has to run on its own colour first, since its result is read for the
      // grey. After that the dab is reset to the statue's colour; a black spot keeps 0.62 of it.
      part.material.paint?.(dab, ...marks);
      const grey = 0.62 + (dab.red + dab.green + dab.blue) * 0.14;
      dab.set(colour);
      dab.multiply(grey);
    };
    return { ...part, material: material(colour, { twoSided: true, jump: part.material.jump, paint }) };
  });
  // Adding the side to the phase keeps the two flames out of step.
  const lamps = SIDES.map((side) => {
    const lamp = flame(accent, 13, phase + side).placed({ at: [0, 7, 0] });
    lamp.add(lathed([3, 0, 1.6, 3, 5, 8]), gold(undefined, { twoSided: true }));
    return lamp.placed({ at: [side * 25, 7, 19] });
  });
  return plinth(colour, 30).with(new Model(carved).placed({ at: [0, 14, 0], scale: 1.1 }), ...lamps);
}

function trap({ colour, accent }: Thing, phase: number): Model {
  const model = new Model();
  const runes: Paint = (dab, round, y) => {
    // The plate's side wall ends at a height of 4, so the limit of 4.2 keeps the runes on top.
    // There are twelve, each filling 0.3 of its share of the circle.
    if (y < 4.2 || fraction(round * 12) > 0.3) return;
    dab.set(accent);
    dab.unlit = 1;
  };
  model.add(lathed([36, 0, 35, 4, 26, 5, 0, 5.4]), material(colour, { paint: runes }));
  model.add(band(4, 35, 2), steel('#8a8298'));
  // Runs from 0.5 to 1, so the outer spikes move between 9 and 18 and the inner ones between 14
  // and 28, and they are never fully drawn in.
  const thrust = 0.75 + 0.25 * Math.sin(phase);
  for (let i = 0; i < 13; i++) {
    // The last four have i from 9 to 12, which gives 2.25 to 3 turns; whole turns drop out,
    // leaving four quarters.
    const foot = i < 9 ? around(i / 9, 25, 4) : around(i / 4, 10, 4);
    model.add(
      spike([foot, add(foot, [0, (i < 9 ? 18 : 28) * thrust, 0])], 3.8),
      steel('#d0d8ea', { paint: patch(accent, (_, v) => v > 0.68) }),
    );
  }
  // The map is seen more from above than figures are.
  return model.placed({ turn: rotation(0.16), at: [0, 2, 0] });
}

function seal({ colour, accent }: Thing, phase: number): Model {
  const model = plinth(colour, 26);
  const keys = tileOf('key');
  model.add(slab([0, 48, 0], [15, 36, 7], undefined, 0.25), stone(colour));
  model.add(slab([0, 85, 0], [19, 4, 10]), stone(colour));
  // Across the strip there is a solid red edge, then a blank margin, then the key pattern, with u
  // from 0.18 to 0.82 stretched to 0 to 1.
  const spell: Paint = (dab, u, v) =>
    dab.mix(
      '#d0202c',
      Math.abs(u - 0.5) > 0.42 ? 1 : Math.abs(u - 0.5) < 0.32 ? keys.cover((u - 0.18) / 0.64, fraction(v * 4)) : 0,
    );
  // The sway is multiplied by v, so the upper edge stays fixed to the stone at 78 while the lower
  // edge, at 30, swings between 10 and 12 in front.
  const paper = (u: number, v: number) => [
    (u - 0.5) * 15 + Math.sin(phase - v * 3) * v,
    78 - v * 48,
    8 + v * v * (3 + Math.sin(phase)),
  ];
  model.add(grid(6, 14, paper), material('#ffd95a', { twoSided: true, glow: 0.4, paint: spell }));
  for (const side of SIDES) {
    for (let i = 0; i < 10; i++) {
      // The power of 1.4 holds the chain close to the stone at first and lets it spread towards
      // the ground.
      const at: Vec = [side * lerp(15, 36, (i / 9) ** 1.4), lerp(66, 3, i / 9), lerp(4, 14, i / 9)];
      model.add(placed(hoop([0, 0, 0], 3.4, 1.2), { at, turn: rotation(0, i % 2 ? 0.9 : -0.5) }), steel('#7f86a0'));
    }
  }
  const fires = orbit({ charm: 'flame', colour: accent, count: 3 }, 30, phase);
  return model.with(fires.placed({ at: [0, 56, 0] }));
}

function gate({ colour, accent }: Thing, phase: number): Model {
  const model = new Model();
  const swirl: Paint = (dab, x, y) => {
    // Dividing by the half sizes of the disc makes this 0 in the middle and 1 at the rim. Three
    // times the angle gives three arms, which this distance bends into a spiral; the angle must
    // keep a whole factor, or a seam shows where atan2 jumps.
    const out = Math.hypot(x / 33, y / 47);
    dab.mix(
      '#fff',
      Math.min(1, ease(0.5, 0, out) + ease(0.3, 1, Math.sin(Math.atan2(y, x) * 3 + out * 9 + phase)) * 0.55),
    );
  };
  model.add(ellipsoid([0, 49, 0], [33, 47, 1.5]), { ...radiant(accent), paint: swirl });
  const tiles = jade('#2f8f88', { paint: patch('#1c5a60', (u) => fraction(u * 16) < 0.25), twoSided: true });
  // The slopes fall from a ridge 13 above y to the eaves at y, with the corners lifted by 9. For
  // the lower roof that means a ridge at 119, 46.4 to either side, and corners at 115, 58 out.
  const roof = (halfWidth: number, y: number) => {
    const surface = (u: number, v: number) => {
      const [x, z] = [u * 2 - 1, v * 2 - 1];
      return [
        x * halfWidth * (0.8 + 0.2 * Math.abs(z)),
        y + (1 - Math.abs(z)) ** 1.5 * 13 + x ** 4 * 9 * Math.abs(z),
        z * 17,
      ];
    };
    model.add(grid(32, 10, surface), tiles);
    model.add(
      tube(spline(times(5, (i): Vec => [(i / 2 - 1) * halfWidth * 0.86, y + 13 + (i / 2 - 1) ** 6 * 5, 0])), 1.8),
      gold(),
    );
  };
  roof(58, 106);
  roof(32, 122);
  model.add(
    slab([0, 100, 0], [48, 5.4, 5], undefined, 0.2),
    material(colour, { paint: patch(GILT, (_, y) => Math.abs(y) > 0.75) }),
  );
  model.add(slab([0, 101, 6], [11, 6.4, 1.4]), gold());
  model.add(ellipsoid([0, 101, 7], [4, 4, 1.6]), light(accent));
  // The posts and their feet are added to the model while mapping; only the clouds are returned,
  // to be joined at the end.
  const mists = SIDES.map((side) => {
    model.add(tube(line([side * 37, 0, 0], [side * 37, 108, 0]), 5, { along: 2 }), material(colour, { gloss: 0.3 }));
    model.add(slab([side * 37, 7, 0], [8, 7, 8]), stone('#c8c4c0'));
    return cloud(accent, 13).placed({ at: add(mul([40, 0, 0], side), [0, 3 + Math.sin(phase + side), 12]) });
  });
  return model.with(...mists);
}

/**
 * Its keys are the values `shape` may take, so a builder added here can be named by an entry at
 * once. Each must accept the entry and a phase in radians.
 */
const SHAPES = { chest, herb, ore, crystals, statue, trap, seal, gate };

export const thing = (entry: Thing, t: number): Model => SHAPES[entry.shape](entry, t * TAU);
