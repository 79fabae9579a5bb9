/** A hooded robe without feet, with a paper talisman on its brow and wisps round it. */
import { Decal } from '../solid/Decal';
import { Model } from '../solid/Model';
import { light, material, type Paint } from '../solid/material';
import { ellipsoid, grid, tube } from '../solid/mesh';
import { fill, stroke } from '../solid/pen';
import { curve, ease, hash, lerp, remembered, TAU, zigzag } from '../solid/scalar';
import { spike, turned } from '../solid/shapes';
import { add, line, rotation, SIDES, type Side, spline, turnedAbout, type Vec } from '../solid/vector';
import { type Animal, hasEyesShut, type Motion } from './motion';

export interface Ghost {
  kind: 'ghost';
  size: number;
  colour: string;
  hem: string;
  face: string;
  eye: string;
  wisp: string;
}

const HEAD: Vec = [0, 76, 2];
const robeRadius = curve([0, 0.1, 0.3, 0.55, 0.8, 1], [3, 8.5, 11.5, 12.5, 11, 6]);

const talisman = remembered(
  () =>
    new Decal(256, (pen) => {
      pen.scale(2, 1);
      fill(pen, 'M 0 0 H 128 V 256 H 0 Z', '#ffd95a');
      const spell =
        'M 36 48 H 92 M 64 34 V 110 M 34 82 Q 64 66 94 84 M 40 122 C 110 110 20 160 88 160 C 30 170 96 196 44 214';
      stroke(pen, `M 8 8 H 120 V 248 H 8 Z ${spell}`, '#d0202c', 10);
    }),
);

export function ghost(species: Ghost, motion: Motion): Animal {
  const { phase, run, lunge, mood } = motion;
  const model = new Model();
  const paint: Paint = (dab, _, v) => {
    dab.mix(species.hem, ease(0.25, 1, v));
    if (Math.abs(v - 0.06) < 0.02) dab.set('#bf3347');
  };
  const finish = { twoSided: true, rim: 0.8, jump: 2.6, glow: 0.12, paint };
  const linen = material(species.colour, finish);
  const robe = (u: number, v: number) => {
    const ragged = v * lerp(1, 1 - 0.26 * zigzag(u * 7 + 0.2) - 0.12 * hash(Math.floor(u * 7 + 0.2) % 7), v);
    const radius = robeRadius(ragged) * (1 + 0.1 * ragged * Math.cos(u * TAU * 7 + Math.sin(phase) * 0.6));
    const trail = ragged * ragged;
    const x = Math.sin(u * TAU) * radius + Math.sin(phase - ragged * 4) * 3 * trail;
    const z = Math.cos(u * TAU) * radius * 0.9 + (Math.cos(phase - ragged * 3) * 1.5 - 13 - run * 10) * trail;
    return [x, 62 - ragged * 46, z, u, ragged, 0];
  };
  model.add(grid(80, 30, robe, { closed: true, flip: true }), linen);
  const hood = (u: number, v: number) => {
    const opening = 1.06 * Math.sqrt(Math.max(0, 1 - (v / 0.7) ** 5)) + 0.004;
    const [round, up, peak] = [lerp(opening, TAU - opening, u), lerp(-1.25, 1.5, v), ease(0.55, 1, v) * 6];
    const y = Math.sin(up) * 17.5 + peak * (1 - Math.abs(Math.sin(round)) * 0.4);
    return [
      ...add(HEAD, [Math.sin(round) * Math.cos(up) * 15.5, y, Math.cos(round) * Math.cos(up) * 15 - peak * 0.8]),
      u,
      0.24 - v * 0.14,
      0,
    ];
  };
  model.add(grid(44, 26, hood), material(species.colour, { ...finish, lining: '#2a2c5a' }));
  addFace(model, species, motion);
  for (const side of SIDES) {
    const raised = mood === 'out' ? -1.2 : lunge * (lunge < 0 ? -2 : 0.5);
    const arm = spline([
      [side * 4, 57, 0],
      [side * 9, 56, 0],
      [side * 17, 50 + raised * 8, 8 + lunge * 6],
      [side * 15, 51 + raised * 14, 19 + lunge * 10],
    ]);
    const sleeve = (u: number, v: number) => {
      const [radius, below] = [lerp(4.4, 6, v), Math.max(0, Math.sin(u * TAU))];
      const hanging = Math.sin(u * TAU) * radius + below * 15 * v * v * (1 - 0.2 * zigzag(u * 12));
      return [
        ...add(arm(v), [Math.cos(u * TAU) * radius * 0.8, -hanging, Math.sin(phase + v * 2) * v - v * v * below * 3]),
        u,
        0.1 + v * 0.6,
        0,
      ];
    };
    model.add(grid(26, 20, sleeve, { closed: true }), linen);
    addClaws(model, arm(1), side, species.face);
  }

  const head = { at: HEAD, radius: 17 };
  if (mood === 'out') {
    const slumped = model.reshaped(([x, y, z]) =>
      y > 58 ? [x, y - 50, z] : [x * lerp(2, 1, y / 58), (y / 58) * 8, z * lerp(1.6, 1, y / 58)],
    );
    return { head, model: slumped.placed(turnedAbout([0, 8, 0], rotation(0, 0, 0.35), [0, 6, 0])) };
  }
  const drifting = turnedAbout([0, 50, 0], rotation(run * 0.25 + lunge * 0.35), [
    0,
    50 + Math.sin(phase) * 1.6,
    lunge * 14,
  ]);
  return { head, model: model.placed(drifting).with(wisps(species.wisp, phase)) };
}

function addFace(model: Model, { face, eye }: Ghost, { phase, mood }: Motion): void {
  model.add(
    ellipsoid(add(HEAD, [0, -1, 0.4]), [12.8, 14, 11.8]),
    material(face, { rim: 0.2, line: 0.5, threshold: -0.2, glow: 0.4 }),
  );
  for (const side of SIDES) {
    const on = (x: number, y: number, z: number) => add(HEAD, [side * x, y, z]);
    const outwards = rotation(0.1, side * 0.45);
    model.add(ellipsoid(on(7.6, -9, 8.2), [2, 1.1, 1], outwards), light('#ff9ab0', 0.4));
    if (hasEyesShut(mood)) {
      for (const slope of [-2, 2])
        model.add(tube(line(on(3.2, -4 + slope, 12), on(7.6, -4 - slope, 10)), 0.55, { along: 2 }), light('#241c48'));
      continue;
    }
    model.add(
      ellipsoid(on(5.4, -4.2, 10.2), [3.1, 3.9, 1.7], outwards),
      material('#241c48', { glow: 0.6, rim: 0, line: 0.6 }),
    );
    model.add(ellipsoid(on(5.6, -4.2, 11.6), [1.5, 2, 0.9], outwards), light(eye));
  }
  const paper = (u: number, v: number) =>
    add(HEAD, [
      (u - 0.5) * 7.4 + Math.sin(phase) * 0.5 * v,
      14 - v * 15,
      10.8 + Math.sin(v * 1.7) * 3.2 + Math.sin(phase - v * 2) * 0.4 * v,
    ]);
  const spell = talisman();
  model.add(
    grid(6, 12, paper),
    material('#ffd95a', { twoSided: true, rim: 0.4, paint: (dab, u, v) => spell.stamp(dab, u, v) }),
  );
}

function addClaws(model: Model, wrist: Vec, side: Side, colour: string): void {
  for (const finger of [-1, 0, 1]) {
    const joints: Vec[] = [
      [finger * 1.5, -1, 1],
      [finger * 2.2, -1.5, 5],
      [finger * 2.4, -5, 7.5],
    ];
    model.add(
      spike(
        joints.map((joint) => add(wrist, joint)),
        1.2,
      ),
      material(colour),
      `claws${side}`,
    );
  }
}

function wisps(colour: string, phase: number): Model {
  const model = new Model();
  const fire = material(colour, {
    glow: 0.85,
    rim: 0,
    shadowed: 0,
    paint: (dab, _, v) => dab.mix('#fff', ease(0.35, 0.1, v) * 0.9),
  });
  for (let i = 0; i < 3; i++) {
    // Each moves on to the next one's place within a loop.
    const angle = (phase + i * TAU) / 3;
    const foot: Vec = [Math.cos(angle) * 25, 35 + Math.sin(angle * 2) * 6, Math.sin(angle) * 16];
    model.add(
      turned(foot, 12, (v) => 3.2 * Math.abs(Math.sin(v ** 0.6 * Math.PI)) ** 0.8, 12),
      fire,
    );
  }
  return model;
}
