/** A heap of stones held together by the light in its cracks. */
import { Model } from '../solid/Model';
import { material, type Paint } from '../solid/material';
import { ellipsoid, faceted, grid } from '../solid/mesh';
import { clamp, hash, noise2, TAU } from '../solid/scalar';
import { hoop, spike } from '../solid/shapes';
import { add, type Placement, rotation, SIDES, turnedAbout, type Vec } from '../solid/vector';
import { type Animal, hasEyesShut, type Motion } from './motion';

export interface Golem {
  kind: 'golem';
  size: number;
  colour: string;
  /** What lies on top of the stones: moss, snow, embers. */
  cover: string;
  glow: string;
  /** Width of the cracks; 1 when absent. */
  cracks?: number;
  /** Colour of crystals on its shoulders. */
  crystals?: string;
}

function rock({ colour, cover, glow, cracks = 1 }: Golem, seed: number, at: Vec, radii: Vec, alive: boolean): Model {
  const surface = (u: number, v: number) => {
    const ring = Math.sin(v * Math.PI);
    const direction = [ring * Math.sin(u * TAU), -Math.cos(v * Math.PI), ring * Math.cos(u * TAU)];
    const lump = 0.8 + 0.36 * hash(seed * 13.7 + (Math.round(u * 9) % 9) * 3.1 + (Math.round(v * 6) % 6) * 7.7);
    const point = direction.map((value, k) => at[k] + clamp(value * lump, -0.86, 0.86) * radii[k]);
    return [...point, ...direction.map((value, k) => value * radii[k])];
  };
  const paint: Paint = (dab, x, y, z) => {
    const grain = noise2(x * 0.45 + seed * 3, y * 0.45 + z * 0.3);
    dab.multiply(0.9 + 0.2 * grain);
    if (y > radii[1] * 0.42 + grain * 2.4 - 1) dab.mix(cover, 0.9);
    const fromCrack = Math.abs(noise2(x * 0.13 + seed * 5, y * 0.13 + z * 0.07 + seed) - 0.5) / cracks;
    if (!alive || fromCrack > 0.02 || noise2(x * 0.09 + 7, y * 0.09 + seed * 2) < 0.42 / cracks) return;
    dab.set(fromCrack < 0.008 ? '#fffff0' : glow);
    dab.unlit = 0.95;
  };
  const stone = new Model();
  stone.add(
    faceted(grid(9, 6, surface, { closed: true })),
    material(colour, { rim: 0.7, crease: 0.7, softness: 0.04, drift: 0.45, bounce: 0.6, paint }),
  );
  return stone;
}

export function golem(species: Golem, { phase, run, lunge, mood }: Motion): Animal {
  const alive = mood !== 'out';
  const stone = (seed: number, at: Vec, radii: Vec) => rock(species, seed, at, radii, alive);
  /** While it lives a stone is where its limb puts it; then it drops to its place in the rubble. */
  const held = (model: Model, limb: Placement, middle: Vec, rubble: Vec) =>
    model.placed(alive ? limb : turnedAbout(middle, rotation(-0.5, 0, rubble[0] * 0.02), rubble));
  const shine = material(hasEyesShut(mood) ? '#3a3a4a' : species.glow, { glow: 0.9, rim: 0, line: 0.7 });

  const rise = run ? Math.abs(Math.sin(phase)) * 2.5 : Math.sin(phase) * 0.6;
  const lean = run * 0.14 + lunge * 0.3;
  const upperBody = turnedAbout([0, 24, 0], rotation(lean, run * Math.sin(phase) * 0.15), [0, 24 + rise, lunge * 7]);
  const chest = stone(1, [0, 44, 0], [18, 15.5, 13.5]);
  chest.add(ellipsoid([0, 45, 12.2], [4.4, 4.8, 2]), shine);
  chest.add(hoop([0, 45, 12.4], 5.8, 0.9), material('#5a6078'));
  const head = stone(3, [0, 62, 5.5], [8.6, 7.6, 8]);
  for (const side of SIDES)
    head.add(ellipsoid([side * 3.5, 63, 12.6], [1.9, 1.3, 1.2], rotation(0, 0, side * 0.3)), shine);
  const stones = [
    held(chest, upperBody, [0, 44, 0], [0, 12, -6]),
    held(head, upperBody, [0, 62, 5.5], [-10, 6, 24]),
    held(stone(2, [0, 27, -1], [12, 8, 10]), upperBody, [0, 27, -1], [12, 6, 14]),
  ];

  for (const side of SIDES) {
    const seed = side > 0 ? 1 : 0;
    const stride = run * Math.sin(phase) * side;
    // Both fists go up as it gathers itself, and come down in front.
    const swing = mood === 'hurt' ? -0.7 : lunge < 0 ? lunge * 4.6 : -lunge * 1.35;
    const arm = turnedAbout([0, 53, 0], rotation(swing + stride * 0.6));
    const limbs: [seed: number, middle: Vec, radii: Vec, rubble: Vec][] = [
      [4, [side * 21, 53, 0], [9.6, 9.2, 9.4], [side * 21, 8, -10]],
      [6, [side * 26.5, 38, 3], [6.8, 9.2, 7], [side * 30, 6, 2]],
      [8, [side * 28, 22, 6], [10.2, 10.4, 10], [side * 29, 8, 17]],
    ];
    for (const [limbSeed, middle, radii, rubble] of limbs) {
      const part = stone(limbSeed + seed, middle, radii);
      if (species.crystals && limbSeed === 4) addCrystals(part, middle, species.crystals);
      stones.push(held(alive ? part.placed(arm) : part, upperBody, middle, rubble));
    }
    const leg = stone(10 + seed, [side * 8.6, 15, 0], [7, 7, 7.2]).with(
      stone(12 + seed, [side * 9.6, 5.6, 2], [8.4, 6, 9.6]),
    );
    const lifted = run * Math.max(0, Math.cos(phase) * side) * 5;
    stones.push(held(leg, { at: [0, lifted, stride * 9] }, [side * 9, 10, 0], [side * 12, 7, -24]));
  }
  return { head: { at: [0, 56, 6], radius: 16 }, model: new Model().with(...stones) };
}

function addCrystals(shoulder: Model, middle: Vec, colour: string): void {
  const out = Math.sign(middle[0]);
  const tips: Vec[] = [
    [out * 3, 22, -2],
    [out * 12, 15, 2],
    [out * 5, 16, -10],
  ];
  for (const tip of tips)
    shoulder.add(faceted(spike([middle, add(middle, tip)], 5)), material(colour, { glow: 0.4, rim: 0.9 }));
}
