/** What floats round immortals and their beasts. Each is built at the origin, and loops with `phase`. */
import { ribbon } from '../person/cloth';
import { leaf } from '../person/locks';
import { blob, egg, melt } from '../solid/blob';
import { blend } from '../solid/colour';
import { Model } from '../solid/Model';
import { gold, jade, light, type Material, material } from '../solid/material';
import { ellipsoid, placed, tube } from '../solid/mesh';
import { ease, hash, remembered, TAU, times } from '../solid/scalar';
import { hoop, spike } from '../solid/shapes';
import { add, cross, FORWARD, mul, rotate, rotation, spline, step, tangent, type Vec, ZERO } from '../solid/vector';
import { around, crystal, lathed } from './shapes';

/** Shines by itself, and pales towards the start of its length. */
export function radiant(colour: string, core = '#fffbe0'): Material {
  return material(colour, {
    glow: 0.85,
    rim: 0,
    shadowed: 0,
    line: 0.55,
    twoSided: true,
    ink: blend(colour, '#40183a', 0.45),
    // The edges run backwards: the core colour has its full share of 0.85 up to 0.1 along, and
    // none from 0.55 on.
    paint: (dab, _, along) => dab.mix(core, ease(0.55, 0.1, along) * 0.85),
  });
}

export const gemstone = (colour: string): Material => jade(colour, { glow: 0.45, line: 0.7, shadowed: 0 });

/** Three tongues of fire, `height` tall. */
export function flame(colour: string, height: number, phase: number): Model {
  const [model, fire] = [new Model(), radiant(colour)];
  for (const aside of [-1, 1, 0]) {
    // The side tongues have 0.62 of the height: for 12 that is 7.44, give or take a tenth. `phase`
    // may only be multiplied by whole numbers here, or the last frame would not run on into the
    // first.
    const tall = height * (aside ? 0.62 : 1) * (1 + 0.1 * Math.sin(phase * 2 + aside * 2));
    const path = spline(
      times(5, (i): Vec => {
        const t = i / 4;
        // Both sideways terms vanish at t 0, so the root stays at the origin while the tip sways.
        // Taking t from the phase makes the wave climb.
        return [(aside * t ** 0.6 * 0.24 + Math.sin(phase - t * 5 + aside) * 0.08 * t) * height, t * tall, 0];
      }),
    );
    // The power of 0.55 moves the thickest place down to a little over a quarter of the way up;
    // 0.02 keeps the ends from shrinking to nothing.
    const radius = (t: number) => 0.02 + tall * 0.25 * Math.abs(Math.sin(t ** 0.55 * Math.PI)) * (1 - t * 0.45);
    model.add(tube(path, radius, { around: 8, along: 12 }), fire, 'fire');
  }
  return model;
}

/**
 * The one shape that clouds of any size are scaled from. A lobe of size 0.95 ends at 6.4 + 3.8 ×
 * 0.95, about 10 from the middle, which is why `cloud` divides its radius by 10.
 */
const puffs = remembered(() => {
  const lobes = times(7, (i) => egg(around(i / 7, 6.4, hash(i) * 1.6), mul([3.8, 3, 3.8], 0.75 + hash(i + 3) * 0.4)));
  return blob(melt(0.9, egg([0, 1, 0], [6.4, 3.8, 6.4]), ...lobes), 0.6);
});

/**
 * Takes no phase and so looks the same at any moment; movement has to come from where it is
 * placed.
 */
export function cloud(mist: string, radius: number): Model {
  const model = new Model();
  const vapour = material('#fff', {
    shade: blend('#fff', mist, 0.75),
    ink: blend(mist, '#334080', 0.55),
    line: 0.7,
    jump: 1.2,
    glow: 0.25,
    paint: (dab, _, y) => dab.mix(mist, ease(2.4, -2, y)),
  });
  model.add(placed(puffs(), { scale: radius / 10 }), vapour);
  return model;
}

/** An open blossom, whose heart is about a third of its radius above the origin. */
export function lotus(colour: string, radius: number): Model {
  const model = new Model();
  const petals = material('#fff8f0', {
    glow: 0.4,
    line: 0.7,
    ink: blend(colour, '#40183a', 0.5),
    paint: (dab, _, along) => dab.mix(colour, ease(0.1, 0.8, along)),
  });
  // An outer, flatter row and an inner, steeper one. With radius 10 the outer tips are 10.5 out
  // and 3 up, the inner ones 8 out and 5.6 up.
  for (const [row, [out, up]] of [[1.05, 0.3] as const, [0.8, 0.56] as const].entries()) {
    for (let i = 0; i < 8; i++) {
      // Half a place of shift puts the petals of the second row over the gaps of the first.
      const on = (share: number, y: number) => around((i + row / 2) / 8, radius * out * share, y * radius);
      const points = [on(0.35, -0.06), on(0.78, up * 0.3), on(1, up)];
      model.add(leaf(points, radius * 0.4, [0, radius * 0.6, 0], 0.42), petals);
    }
  }
  model.add(ellipsoid([0, radius * 0.2, 0], [radius * 0.4, radius * 0.12, radius * 0.4]), gold('#ffe07a'));
  return model;
}

export const coin = (radius: number) => placed(hoop(ZERO, radius * 0.65, radius * 0.38), { turn: rotation(0, 0.3) });

/** What stands on a wheel or circles a figure; each about 10 tall. */
const CHARMS = {
  flame: (colour: string, phase: number) => flame(colour, 12, phase),
  // The origin of a charm is the point that gets set on the circle. The pearl spans 0.2 to 5.8
  // above it, so it stands on a rim instead of being threaded on it.
  pearl: (colour: string) => single(ellipsoid([0, 3, 0], 2.8), gemstone(colour)),
  crystal: (colour: string) => single(crystal(ZERO, 11, 2.6), gemstone(colour)),
  // The outline starts 1 below the origin, so the root of the ray is sunk in the rim.
  ray: (colour: string) =>
    single(lathed([0.1, -1, 1.9, 2.5, 0.9, 8, 0.05, 15], 8), gold(colour, { glow: 0.45, line: 0.6 })),
  petal: (colour: string) =>
    single(leaf([ZERO, [0.6, 5, 0], [0, 11, 0]], 4.2, [0, 5, -9], 0.2), material(colour, { glow: 0.5, line: 0.6 })),
  coin: (colour: string) => single(placed(coin(3.6), { at: [0, 3, 0] }), gold(colour, { glow: 0.3, line: 0.6 })),
  drum(colour: string) {
    const drum = single(
      placed(lathed([0, -2, 3.8, -2, 4.4, 0, 3.8, 2, 0, 2], 14), { turn: rotation(Math.PI / 2) }),
      material(colour),
    );
    // Reaches 2.7 to front and back where the drum ends at 2, so the gold bulges out of both
    // skins.
    drum.add(ellipsoid([0, 0, 0], [3, 3, 2.7]), gold('#ffe9b0'));
    return drum;
  },
  star(colour: string) {
    const star = new Model();
    // Even spikes are 7 long and odd ones 5, so the upright pair is the longer: the star reaches
    // from -3 to 11.
    for (let i = 0; i < 4; i++)
      star.add(
        spike([[0, 4, 0], add([0, 4, 0], rotate(rotation(0, 0, (i * TAU) / 4), [0, i % 2 ? 5 : 7, 0]))], 2),
        radiant(colour),
        'star',
      );
    return star;
  },
};

/**
 * Follows the keys of `CHARMS`, so a new maker there can be named in a cast at once.
 */
export type Charm = keyof typeof CHARMS;

function single(...part: Parameters<Model['add']>): Model {
  const model = new Model();
  model.add(...part);
  return model;
}

export interface Charms {
  charm: Charm;
  colour: string;
  count: number;
  /** Of each; 1 when absent. */
  scale?: number;
}

export interface Wheel extends Charms {
  radius: number;
  /** Of the rim; gold when absent. */
  metal?: string;
  /** The rim is a crescent moon, and the charms stand still above it. */
  crescent?: boolean;
}

/** An upright ring that faces forward. Its charms move on by one place in a loop. */
export function wheel({ charm, colour, count, scale = 1, radius, metal, crescent }: Wheel, phase: number): Model {
  const rim = gold(metal, { glow: 0.4, line: 0.6, shadowed: 0 });
  // Squaring the sine gives one thin and one thick place per round, and the same thickness at both
  // ends of the hoop, so no seam shows. With radius 20 it runs from 0.3 to 3.3.
  const moon = (t: number) => 0.3 + radius * 0.15 * Math.sin((t + 0.75) * Math.PI) ** 2;
  const model = single(hoop(ZERO, radius, crescent ? moon : 0.6 + radius * 0.02), rim);
  model.add(hoop(ZERO, radius * 0.86, 0.6), light(blend(colour, '#fff', 0.35)));
  const charms = times(count, (i) => {
    // Place 0 is the top. With 8 charms on a full ring, the first goes from 0 to 1/8 in a loop,
    // where the second began; this is seamless because all are alike. On a crescent, 5 charms
    // stand still between about -0.24 and 0.24 of a turn.
    const place = crescent ? (i - (count - 1) / 2) / count / 1.7 : (i + phase / TAU) / count;
    const at: Vec = [-Math.sin(place * TAU) * radius, Math.cos(place * TAU) * radius, 0];
    // Most charms turn with the rim and point outwards. Flames lean by 0.7 radians at most, so
    // that fire burns upwards even at the bottom.
    const upright = charm === 'flame' ? Math.sin(place * TAU) * 0.7 : place * TAU;
    const size = scale * (crescent ? 1 + 0.2 * Math.sin(phase + i * 2) : 1);
    return CHARMS[charm](colour, phase).placed({ at, turn: rotation(0, 0, upright), scale: size });
  });
  return model.with(...charms);
}

/** Charms on a level circle. They too move on by one place in a loop. */
export function orbit({ charm, colour, count, scale = 1 }: Charms, radius: number, phase: number): Model {
  const charms = times(count, (i) => {
    const place = (i + phase / TAU) / count;
    return CHARMS[charm](colour, phase).placed({
      at: around(place, radius, Math.sin(place * TAU + 1) * radius * 0.2),
      scale,
    });
  });
  return new Model().with(...charms);
}

/** A silk band that arches over the origin, `reach` to each side, and streams back from there. */
export function sash(colour: string, reach: number, phase: number): Model {
  const points = times(23, (i): Vec => {
    const s = i / 11 - 1;
    // The inner 0.45 of each half is the arch, the rest hangs loose. `loose` is 0 where they meet,
    // and as it scales the wave too, the band has no jump there.
    const [arch, loose] = [Math.min(1, Math.abs(s) / 0.45), Math.max(0, Math.abs(s) - 0.45) / 0.55];
    const wave = Math.sin(phase - loose * 7 + s) * loose;
    const x = Math.sign(s) * (Math.sin(arch * 1.9) + loose * 0.55);
    return mul([x, Math.cos(arch * 1.9) * 1.1 - loose * 0.45 + wave * 0.2, -loose * 0.9], reach);
  });
  // Full width is reached about 0.13 from either end; the tips keep a fifth of it.
  const halfWidth = (t: number) => reach * 0.095 * Math.min(1, 0.2 + 6 * Math.min(t, 1 - t));
  const silk = material(colour, {
    twoSided: true,
    glow: 0.3,
    line: 0.65,
    shadowed: 0.3,
    jump: 3,
    lining: blend(colour, '#fff', 0.45),
  });
  // Tipped forward by 0.6, so the band does not lie flat in the plane of its arch.
  const side = (t: number) => step(cross(tangent(spline(points), t), FORWARD), FORWARD, 0.6);
  return single(ribbon(points, halfWidth, { along: 90, side, twist: (t) => Math.sin(t * 17) * 0.5 }), silk);
}
