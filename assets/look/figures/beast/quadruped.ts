/** Four-legged animals, from rabbit to tiger, on one rig. */
import { leaf } from '../person/locks';
import { blob, egg, limb, melt, type Shape } from '../solid/blob';
import { Model } from '../solid/Model';
import { gold, jade, type Material, material, type Paint, patch } from '../solid/material';
import { ellipsoid, type Mesh, placed, tube } from '../solid/mesh';
import { DEGREE, ease, noise2, remembered, TAU } from '../solid/scalar';
import { brushTail, ear, onSide, spike, tippedFur } from '../solid/shapes';
import {
  add,
  chain,
  inverse,
  length,
  mix,
  type Placement,
  place,
  reach,
  rotate,
  rotation,
  SIDES,
  type Side,
  spline,
  sub,
  turnedAbout,
  type Vec,
  ZERO,
} from '../solid/vector';
import type { Animal, Motion } from './motion';
import { MUZZLE_REACH, type Muzzle, muzzleDecal } from './muzzle';
import { addSaddlecloth, type Saddlecloth } from './saddle';

export interface Build {
  /** Of the spine above the ground, and from hip to chest. */
  height: number;
  length: number;
  /** Half the distance between left and right legs, radius of the body, radius of a leg. */
  stance: number;
  girth: number;
  leg: number;
  /** The top of the neck, from the chest; the head's middle, from there. */
  neck: Vec;
  headAt: Vec;
  /** Radius of the head, and the half sizes of the snout on a head of radius 10. */
  head: number;
  snout: Vec;
  ear: { base: Vec; tip: Vec; halfWidth: number; round?: boolean };
}

export interface Quadruped {
  kind: 'quadruped';
  build: Build;
  size: number;
  colour: string;
  /** The colours of the coat's pattern. */
  coat?: Partial<Record<'belly' | 'bib' | 'stripes' | 'spots' | 'socks' | 'paws' | 'shoulders', string>>;
  face: Muzzle;
  ears: { colour?: string; inner: string; tip?: string };
  nose?: string;
  /** A flat nose with two nostrils. */
  pigNose?: boolean;
  /** A tail with `bands` is thin like a cat's, any other a brush. */
  tail: {
    length: number;
    halfWidth: number;
    rise: number;
    count?: number;
    tip?: string;
    colour?: string;
    bands?: string;
  };
  mane?: string;
  tusks?: boolean;
  antlers?: string;
  saddlecloth?: Saddlecloth;
}

/** When in the gallop each leg strikes: the pairs move nearly together. */
const GAIT = { front: [0.02, 0.14], hind: [0.5, 0.62] };

export function quadruped(species: Quadruped, motion: Motion): Animal {
  const { build } = species;
  const { phase, run, lunge } = motion;
  const rise = Math.sin(phase) * (run ? 2.2 : 0.35) + lunge * 4;
  const lean = -run * Math.sin(phase + 1.2) * 0.13 + (motion.mood === 'hurt' ? -0.3 : -lunge * 0.22);
  const trunk = { at: [0, build.height + rise, lunge * 12] as const, turn: rotation(lean) };
  const chest = place([0, 1.6, build.length / 2], trunk);
  const neck = place(add([0, 0, build.length / 2], build.neck), trunk);
  const model = new Model();

  const [hip, waist, { girth }] = [place([0, 0, -build.length / 2], trunk), place([0, -0.6, 0], trunk), build];
  const flesh = melt(
    3.2,
    limb(hip, waist, girth * 0.95, girth * 0.82),
    limb(waist, chest, girth * 0.82, girth * 1.08),
    limb(chest, neck, girth * 1.08, girth * 0.78),
    ...SIDES.flatMap((side) => [...leg(build, trunk, motion, side, true), ...leg(build, trunk, motion, side, false)]),
  );
  const unturn = inverse(trunk.turn);
  // Legs are marked by their height above the ground, so that socks stay on the feet.
  const mark = (point: Vec): Vec => {
    const [x, y, z] = rotate(unturn, sub(point, trunk.at));
    return [x, point[1] < build.height * 0.45 ? Math.min(y, point[1] - build.height) : y, z];
  };
  model.add(blob(flesh, 1, mark), material(species.colour, { rim: 0.55, jump: 2.2, paint: coatPaint(species) }));

  const nod = motion.mood === 'hurt' ? -22 : 6 - lunge * 8;
  const head = {
    at: add(neck, build.headAt),
    turn: rotation(nod * DEGREE, 0, motion.mood === 'out' ? 55 * DEGREE : 0),
    scale: build.head / 10,
  };
  addHead(species, motion, (mesh, finish, group) => model.add(placed(mesh, head), finish, group));
  addTails(model, species, place([0, 3, -build.length / 2 - girth * 0.55], trunk), motion);

  const back = place([0, 0, -3], trunk);
  if (species.saddlecloth) {
    addSaddlecloth(model, species.saddlecloth, girth, { at: back, turn: trunk.turn });
    addCollar(model, mix(chest, neck, 0.62), girth);
  }
  const onItsSide = turnedAbout(trunk.at, rotation(0, 0, -74 * DEGREE), [0, girth * 0.95, 0]);
  return {
    head: { at: head.at, radius: build.head * 1.15 },
    model: motion.mood === 'out' ? model.placed(onItsSide) : model,
    saddle: add(back, [0, girth * 0.9, 0]),
  };
}

function leg(build: Build, trunk: Placement, { phase, run, lunge, mood }: Motion, side: Side, front: boolean): Shape[] {
  const { height, stance, leg: radius } = build;
  const swing = phase + GAIT[front ? 'front' : 'hind'][side < 0 ? 0 : 1] * TAU;
  const pounce = front ? Math.max(0, mood === 'hurt' ? 0.6 : lunge) : 0;
  const lift =
    run * (Math.max(0, Math.sin(swing)) * 0.4 * height + Math.max(0, Math.sin(phase)) * 2.6) + pounce * 0.55 * height;
  const forward = run * Math.cos(swing) * 0.6 * height + pounce * 9 - (front ? 0 : lunge * 9);
  const top = place(
    [side * stance * 0.72, front ? -2 : -1, front ? build.length / 2 - 1.5 : 0.5 - build.length / 2],
    trunk,
  );
  const foot: Vec = [side * stance * 0.85, 2.2 + lift, top[2] + forward + (front ? 1 : -1.5)];
  const hock = front ? foot : add(foot, [0, height * 0.26, -2.6]);
  const bone = Math.max(height * 0.5, length(sub(hock, top)) * 0.52);
  const [knee] = reach(top, hock, bone, bone, [side * 0.1, 0, front ? -1 : 1]);
  return [
    limb(top, knee, radius * (front ? 1.5 : 1.9), radius * 1.05),
    limb(knee, hock, radius * 1.05, radius * 0.8),
    ...(front ? [] : [limb(hock, foot, radius * 0.8, radius * 0.85)]),
    egg(add(foot, [0, -0.3, 1.2]), [radius * 1.08, radius * 0.85, radius * 1.35]),
  ];
}

function coatPaint({ coat = {}, build: { height, length: trunk } }: Quadruped): Paint {
  const { belly, bib, stripes, spots, socks, paws, shoulders } = coat;
  return (dab, x, y, z) => {
    const onLeg = y < -height * 0.5;
    if (belly && !onLeg) dab.mix(belly, ease(-6, -8, y));
    if (bib && !onLeg && Math.abs(x) < 5 && z + y * 0.4 > trunk / 2 + 1) dab.set(bib);
    if (stripes) {
      const wave = Math.abs(Math.sin(z * 0.55 + noise2(z * 0.2, y * 0.16) * 2.2));
      const width = 0.3 * ease(-7, 6, y) * (1.15 - 0.5 * noise2(z * 0.3 + 9, y * 0.5 + x * 0.02));
      if (onLeg ? y < -9.5 && Math.sin(y * 1.5 + x * 0.15) > 0.72 : wave < width) dab.set(stripes);
    }
    if (spots && y > -4 && z < trunk / 2 - 2 && Math.sin(z * 1.3) * Math.sin(y * 1.4) > 0.66) dab.set(spots);
    if (shoulders && Math.abs(z - trunk / 2 - 0.7) < 2.8) dab.set(shoulders);
    if (socks) dab.mix(socks, ease(-height * 0.52, -height * 0.62, y));
    if (paws && y < -height * 0.84) dab.set(paws);
  };
}

const skullMesh = remembered((snout: Vec) => {
  const cheeks = melt(1, ...SIDES.map((side) => egg([side * 5, -3.6, 2.5], [5, 4.6, 5.5])));
  return blob(
    melt(2.6, melt(3, egg([0, 0.5, 0], [10.3, 9.4, 9]), cheeks), egg([0, -4, 7 + snout[2] * 0.35], snout)),
    0.62,
  );
});

const ANTLER: Vec[][] = [
  [
    [4, 8, 1],
    [6, 14, 0],
    [9.5, 19, -1],
    [10, 25, -2],
  ],
  [
    [5.4, 12.5, 0],
    [5, 16, 4],
    [4, 20, 6],
  ],
  [
    [8.5, 17.5, -1],
    [13, 19, 0],
    [15.5, 23, 1],
  ],
];

function addHead(
  species: Quadruped,
  motion: Motion,
  put: (mesh: Mesh, finish: Material, group?: string) => void,
): void {
  const { build, colour, ears, coat, mane, antlers, nose = '#3a2026' } = species;
  const decal = muzzleDecal(species.face, motion.mood);
  const paint: Paint = (dab, x, y, z) => {
    const striped = z < 2.5 && y > -7 && Math.abs(x) > 0.9 && Math.abs(Math.sin(y * 0.62 + Math.abs(x) * 0.22)) < 0.3;
    if (coat?.stripes && striped) dab.set(coat.stripes);
    if (z > 0.5)
      dab.unlit = 0.7 * decal.stamp(dab, 0.5 + x / MUZZLE_REACH / 2, 0.5 - y / MUZZLE_REACH / 2, ease(0.5, 2.5, z));
  };
  put(skullMesh(build.snout), material(colour, { rim: 0.55, jump: 2, threshold: -0.05, shadowed: 0.6, paint }));

  const tip = 7 + build.snout[2] * 1.28;
  const nostrils = patch('#6a2c38', (x, y) => Math.hypot(Math.abs(x) - 1.3, y * 0.7) < 0.7);
  if (species.pigNose) put(ellipsoid([0, -3.2, tip], [3.6, 2.7, 1.5]), material(nose, { paint: nostrils }));
  else put(ellipsoid([0, -2.2, tip], [1.7, 1.2, 1]), material(nose, { gloss: 0.6, glossPower: 8 }));

  const { halfWidth, round } = build.ear;
  const outerEar = material(ears.colour ?? colour, {
    paint: ears.tip ? patch(ears.tip, (_, v) => v > 0.66) : undefined,
  });
  for (const side of SIDES) {
    const [base, top] = onSide(side, [build.ear.base, build.ear.tip]);
    put(ear(base, top, halfWidth, round), outerEar);
    put(placed(ear(base, top, halfWidth * 0.62, round), { at: [0, 0, halfWidth * 0.26] }), material(ears.inner));
    if (species.tusks)
      put(
        spike(
          onSide(side, [
            [3.6, -6.5, 9],
            [6.6, -5, 12.5],
            [7, 1, 14],
          ]),
          1.5,
        ),
        material('#fff6dc'),
      );
    if (antlers)
      for (const branch of ANTLER) put(spike(onSide(side, branch), 1.5), gold(antlers, { line: 0.7 }), `antler${side}`);
  }
  if (species.saddlecloth) {
    put(ellipsoid([0, 8.4, 5.6], [2.2, 2.2, 1.4]), gold());
    put(ellipsoid([0, 8.7, 6.5], [1.3, 1.4, 1]), jade('#4fd0ff'));
  }
  if (!mane) return;
  for (let i = 0; i < 22; i++) {
    const [angle, layer] = [(i / 22) * TAU, i % 2];
    const out = (radius: number, z: number): Vec => [
      Math.sin(angle) * radius,
      Math.cos(angle) * radius,
      z - layer * 2.5,
    ];
    const flick = Math.sin(motion.phase + i) * 0.8;
    put(leaf([out(7, -1), out(12, -4.5), out(14.5 + flick, -11)], 3.6, ZERO, 0.5), material(mane, { jump: 1 }), 'mane');
  }
}

function addTails(model: Model, { tail, colour: fur }: Quadruped, root: Vec, { phase, run }: Motion): void {
  const { count = 1, colour = fur, tip = colour, bands, halfWidth } = tail;
  for (let i = 0; i < count; i++) {
    const aside = i - (count - 1) / 2;
    const bend = (link: number): Vec => [
      aside * 0.03 + Math.sin(phase - link * 0.7 + i) * (bands ? 0.14 : 0.1),
      (bands ? 0.2 : 0.13) * (1 - link * 0.04) - run * 0.06,
      0.015 * link,
    ];
    const points = chain(root, [(aside * 0.93) / Math.max(1, count / 4), tail.rise, -1], tail.length, 9, bend);
    if (bands) {
      const thin = tube(spline(points), (t) => halfWidth * (0.9 - 0.25 * t) * Math.sqrt(1 - t ** 14), {
        around: 18,
        along: 32,
      });
      model.add(
        thin,
        material(colour, { rim: 0.6, jump: 2.2, paint: patch(bands, (_, v) => Math.sin(v * 34) > 0.35) }),
      );
    } else model.add(brushTail(points, halfWidth), tippedFur(colour, tip));
  }
}

/** A gold ring with a bell. */
function addCollar(model: Model, throat: Vec, girth: number): void {
  const ring = (t: number) =>
    add(throat, [
      Math.sin(t * TAU) * girth * 1.02,
      Math.cos(t * TAU) * girth * 0.8 - 0.6,
      Math.cos(t * TAU) * girth * -0.55,
    ]);
  model.add(tube(ring, 1.2, { along: 40 }), gold());
  model.add(ellipsoid(add(ring(0.5), [0, -1.4, 0.6]), 2.4), gold());
}
