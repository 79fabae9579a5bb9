/** Birds, always on the wing. */
import { pairOfWings, type Wings } from '../gear/wings';
import { ribbon } from '../person/cloth';
import { leaf } from '../person/locks';
import { blob, egg, limb, melt } from '../solid/blob';
import { Model } from '../solid/Model';
import { material, type Paint } from '../solid/material';
import { ellipsoid, tube } from '../solid/mesh';
import { DEGREE, ease, lerp, times } from '../solid/scalar';
import { spike } from '../solid/shapes';
import { add, chain, line, place, rotation, SIDES, spline, type Vec, ZERO } from '../solid/vector';
import { addBeadEye } from './eyes';
import type { Animal, Mood, Motion } from './motion';
import { addSaddlecloth, type Saddlecloth } from './saddle';

export interface Bird {
  kind: 'bird';
  size: number;
  colour: string;
  /** Of the body's middle above the ground, and the body's radius. */
  hover: number;
  girth: number;
  /** From the body's middle to the head's, and the neck's radius at both ends. */
  neck: readonly Vec[];
  neckRadii: readonly [number, number];
  head: number;
  eye: string;
  beak: { colour: string; length: number; radius: number; hook: number };
  plumage?: Partial<Record<'breast' | 'ruff' | 'throat' | 'cap', string>>;
  crest?: { colour: string; length: number; bead?: string };
  wings: Wings;
  tail: { colour: string; tip: string; length: number; halfWidth: number; rise: number; eyes?: boolean };
  legs?: { colour: string; radius: number };
  saddlecloth?: Saddlecloth;
}

export function bird(species: Bird, motion: Motion): Animal {
  const { girth, neckRadii } = species;
  const { phase, run, lunge, mood } = motion;
  const down = mood === 'out';
  const beat = down ? -2.2 : lunge ? -lunge * 1.4 : Math.sin(phase) * (1.2 + run * 0.7);
  // The neck stretches forward for the peck, and lies along the ground when the bird has fallen.
  const stretch = rotation((down ? 34 : lunge * 22) * DEGREE);
  const neck = spline(species.neck.map((point) => place(point, { turn: stretch })));
  const body = new Model();

  const vertebrae = times(6, (i) =>
    limb(neck(i / 6), neck((i + 1) / 6), lerp(...neckRadii, i / 6), lerp(...neckRadii, (i + 1) / 6)),
  );
  const flesh = melt(
    2.2,
    egg(ZERO, [girth * 0.92, girth * 0.9, girth * 1.7], rotation(-0.1)),
    egg([0, 1, 8], [girth * 0.74, girth * 0.78, girth * 0.9]),
    egg([0, 0.5, -10], [girth * 0.6, girth * 0.5, girth]),
    ...vertebrae,
    egg(neck(1), [species.head, species.head * 0.95, species.head * 1.12]),
  );
  body.add(blob(flesh, 0.8), material(species.colour, { rim: 0.55, jump: 2, paint: plumagePaint(species) }));
  addTail(body, species, phase);
  addLegs(body, species);
  const back: Vec = [0, 0, -5];
  if (species.saddlecloth) addSaddlecloth(body, species.saddlecloth, girth * 0.93, { at: back });

  const head = headOf(species, mood).placed({ at: neck(1), turn: rotation(mood === 'hurt' ? -0.4 : down ? 0.2 : 0) });
  const wings = pairOfWings(species.wings, girth * 0.62, beat).placed({
    at: [0, girth * 0.55, 3],
    turn: rotation(down ? -0.9 : 0),
  });
  const height = down ? girth * 0.8 : species.hover - Math.sin(phase) * 1.8 - lunge * species.hover * 0.25;
  const flight = { at: [0, height, lunge * 16] as const, turn: rotation((run * 8 + lunge * 26) * DEGREE) };
  return {
    head: { at: place(neck(1), flight), radius: species.head * 1.7 },
    model: body.with(head, wings).placed(flight),
    saddle: place(add(back, [0, girth * 0.9, 0]), flight),
  };
}

function plumagePaint({ plumage = {}, neck, head }: Bird): Paint {
  const { breast, ruff, throat } = plumage;
  const chin = neck[neck.length - 1][1] - head * 0.6;
  return (dab, x, y, z) => {
    if (breast && y < Math.min(chin, z * 0.7 - 2) && Math.abs(x) < 6.5) dab.mix(breast, 0.9);
    if (ruff && z > 9 && y > 1 && y < 6) dab.mix(ruff, ease(0.3, 0.5, Math.abs(Math.sin(x * 1.3 + y))));
    if (throat && z > 17 && y > 7.5 && y < chin) dab.set(throat);
  };
}

function headOf({ head: radius, beak, eye, plumage, crest }: Bird, mood: Mood): Model {
  const head = new Model();
  const horn = material(beak.colour, { gloss: 0.4, rim: 0.6 });
  const bill = (drop: number): Vec[] => [
    [0, -0.2, radius * 0.8],
    [0, -0.4 - drop * 0.4, radius * 0.8 + beak.length * 0.6],
    [0, -0.6 - drop, radius * 0.8 + beak.length],
  ];
  const agape = mood === 'roaring' || mood === 'hurt';
  head.add(spike(bill(beak.hook - (agape ? 2.5 : 0)), beak.radius), horn);
  if (agape) head.add(spike(bill(beak.length * 0.8), beak.radius * 0.7), horn);
  for (const side of SIDES) {
    addBeadEye(
      head,
      { at: [radius * 0.74, radius * 0.2, radius * 0.5], radius: radius * 0.33, colour: eye, pupil: 0.66 },
      side,
      mood,
    );
  }
  if (plumage?.cap)
    head.add(ellipsoid([0, radius * 0.72, 0], [radius * 0.74, radius * 0.5, radius * 0.85]), material(plumage.cap));
  if (!crest) return head;
  for (const aside of [-1, 0, 1]) {
    const root: Vec = [aside, radius * 0.7, -radius * 0.2];
    const along = (share: number, back: number) =>
      add(root, [aside * share * crest.length * 0.42, share * crest.length, -back * crest.length]);
    head.add(
      leaf([root, along(0.55, 0.2), along(1, 0.7)], crest.length * (crest.bead ? 0.15 : 0.28), ZERO, 0.5),
      material(crest.colour, { glow: 0.25 }),
    );
    if (crest.bead) head.add(ellipsoid(along(1, 0.7), 1.3), material(crest.bead, { glow: 0.3 }));
  }
  return head;
}

function addTail(body: Model, { tail, girth }: Bird, phase: number): void {
  const paint: Paint = (dab, x, toTip) => {
    dab.mix(tail.tip, ease(0.45, 0.9, 1 - toTip / tail.length));
    const fromEye = Math.hypot(x / 2.2, (toTip - 4.6) / 3);
    if (tail.eyes && fromEye < 0.62) dab.set(fromEye < 0.3 ? '#3fd0ff' : '#ffe27a');
  };
  const feathers = material(tail.colour, { twoSided: true, jump: 0.7, paint });
  const [spread, sway, curl] = tail.eyes ? [0.22, 0.08, 0.07] : [0.13, 0.02, 0];
  for (let aside = -3; aside <= 3; aside++) {
    const bend = (link: number): Vec => [Math.sin(phase - link * 0.7 + aside) * sway, curl, 0];
    const points = chain(
      [aside * 0.7, 0, -girth * 1.9],
      [aside * spread, tail.rise, -1],
      tail.length * (1 - Math.abs(aside) * 0.06),
      8,
      bend,
    );
    body.add(
      ribbon(points, (t) => tail.halfWidth * Math.sqrt(Math.sin((0.15 + t * 0.84) * Math.PI * 0.98))),
      feathers,
    );
  }
}

function addLegs(body: Model, { legs, girth }: Bird): void {
  if (!legs) return;
  const scales = material(legs.colour);
  for (const side of SIDES) {
    const top: Vec = [side * 3, -girth * 0.7, -6];
    const heel = add(top, [0, -3.5, -14]);
    body.add(tube(line(top, heel), legs.radius, { along: 4 }), scales, `leg${side}`);
    for (const toe of [-1, 0, 1]) body.add(spike([heel, add(heel, [toe * 1.2, -1, -4])], 0.9), scales, `leg${side}`);
  }
}
