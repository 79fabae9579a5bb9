/** Spells on a figure that stands on the origin. */
import { blend, css, shadeOf } from '#look/figures/solid/colour';
import {
  fill,
  oval,
  type Pen,
  type Point,
  path,
  polar,
  polyline,
  radial,
  shifted,
  stroke,
  vertical,
} from '#look/figures/solid/pen';
import { clamp, ease, fraction, hash, lerp, TAU, times } from '#look/figures/solid/scalar';
import { crescent } from './blows';
import {
  arc,
  beam,
  CHEST,
  easeOut,
  fading,
  glow,
  hot,
  motes,
  onGround,
  pulse,
  shockwave,
  solidly,
  sparks,
  twinkle,
} from './light';

/**
 * Gives 12 points from one end to the other, with i / 11 running from 0 to 1 so that both ends are
 * included. The strays come from hashes of the index and the seed, not from Math.random, so two
 * frames with the same seed and ends show the same path.
 */
function jagged([fromX, fromY]: Point, [toX, toY]: Point, seed: number, jitter: number): Point[] {
  return times(12, (i) => {
    const stray = jitter * pulse(i / 11) ** 0.6;
    return [
      lerp(fromX, toX, i / 11) + (hash(i * 7.1 + seed) - 0.5) * 2 * stray,
      lerp(fromY, toY, i / 11) + (hash(i * 3.3 + seed + 5) - 0.5) * 7,
    ];
  });
}

/** Brightness and shape of the bolt, by frame. */
const FLASHES = [
  [0.5, 3],
  [1, 11],
  [0.75, 11],
  [1, 29],
  [0.55, 29],
  [0.28, 41],
];

/**
 * Cuts t into eighths: frames 0 to 5 each have a row in FLASHES, and later ones show just what
 * happens on the ground. At t = 0.5 the frame is 4, which repeats the seed 29 of frame 3 at 0.55
 * instead of 1, so the same bolt dims in place.
 */
export function lightning(pen: Pen, t: number, colour: string): void {
  const frame = Math.floor(t * 8);
  if (frame < FLASHES.length) {
    const [alpha, seed] = FLASHES[frame];
    // In frame 0 the bolt stops at -120, still in the air; from frame 1 on it reaches the ground.
    const trunk = jagged([14, -290], [0, frame ? 0 : -120], seed, 19);
    const width = frame ? 7 : 3;
    // The bolt thins out towards the sky instead of ending.
    beam(pen, polyline(trunk.slice(0, 3)), colour, width * 0.4, alpha * 0.6);
    // Both slices contain point 2, so the faint top and the full trunk meet without a gap.
    beam(pen, polyline(trunk.slice(2)), colour, width, alpha);
    for (let branch = 0; branch < 4; branch++) {
      // With a hash from 0 up to but not including 1 the index is 2 to 8, so branches leave the
      // bright part of the trunk and stay off its last three points.
      const [x, y] = trunk[2 + Math.floor(hash(seed + branch * 2.2) * 7)];
      const end: Point = [
        x + (branch % 2 ? 1 : -1) * (22 + hash(seed + branch * 9) * 26),
        y + 34 + hash(branch + seed) * 30,
      ];
      beam(pen, polyline(jagged([x, y], end, seed + branch * 31, 9)), colour, width * 0.3, alpha * 0.8);
    }
  }
  // The bolt has not landed yet, so nothing may burst from the ground.
  if (frame === 0) return;
  shockwave(pen, t, 76, colour);
  twinkle(pen, [0, -6], 50 * fading(t), '#fff', fading(t), t);
  shifted(pen, { y: -12, scale: [1, 0.7] }, () => sparks(pen, t, 74, colour));
}

/** From the outermost tongues to the core. */
const FIRE = ['#a3122c', '#f0461e', '#ff9a24', '#ffe27a', '#fffbe6'];

/** `grown` 0..1; `flicker` loops from 0 to 1. */
function tongues(pen: Pen, grown: number, flicker: number, lifted: number): void {
  const count = 11;
  FIRE.forEach((colour, layer) => {
    // Runs 1, 0.81, 0.62, 0.43, 0.24. The layers are painted in the order of FIRE, so each
    // smaller, brighter one lies over the last; reversed, the dark outer layer would cover the
    // core.
    const size = 1 - layer * 0.19;
    for (let i = 0; i < count; i++) {
      // The middles of 11 equal slots between -1 and 1: about -0.91 for the first, 0 for the sixth
      // and 0.91 for the last.
      const across = ((i + 0.5) / count) * 2 - 1;
      // Tongues at the edge reach about 0.55 of the height of the middle one. Here and in the
      // lean, flicker is multiplied by whole turns (3 and 2), which closes the loop without a
      // jump.
      const height =
        (78 + 52 * hash(i * 3 + 1) + 14 * Math.sin(flicker * TAU * 3 + i * 2.1)) *
        (1 - across * across * 0.55) *
        grown *
        size;
      const w = (17 + 7 * hash(i)) * size * (0.55 + grown * 0.45);
      const lean = across * 26 * grown + Math.sin(flicker * TAU * 2 + i * 1.7) * 7;
      const tongue = path`M ${-w} 0 C ${-w * 1.25} ${-height * 0.45} ${lean * 0.3 - w * 0.1} ${-height * 0.5} ${lean} ${-height}
        C ${w * 0.35 + lean * 0.8} ${-height * 0.62} ${w * 1.5} ${-height * 0.4} ${w} 0 Q 0 ${w * 0.75} ${-w} 0`;
      const x = across * 56 * (0.35 + grown * 0.65) * (size * 0.7 + 0.3);
      shifted(pen, { x, y: 3 - Math.abs(across) * 4 - lifted * (8 + 16 * hash(i + 4)) }, () =>
        fill(pen, tongue, colour),
      );
    }
  });
}

export function flameBurst(pen: Pen, t: number): void {
  const [grown, alpha] = [ease(0, 0.45, t), fading(t, 0.58)];
  onGround(pen, () => glow(pen, [0, 0], 88 * (0.4 + grown * 0.6), '#ff7a2e', 0.85 * alpha));
  solidly(pen, alpha * 1.5, () => tongues(pen, grown, t, ease(0.62, 1, t)));
  glow(pen, [0, -26], 64 * grown, '#ffb347', 0.55 * alpha);
  for (let i = 0; i < 18; i++) {
    // A hash of 0 lets an ember live from t = 0 to 0.8, a hash of 1 from 0.2 to 1, so all have
    // burnt out by the end however late they start.
    const life = clamp(t * 1.25 - hash(i) * 0.25);
    const ember = oval(
      (hash(i + 2) - 0.5) * 130 * (0.3 + life),
      -10 - life * (70 + 80 * hash(i + 6)),
      2.6 * (1 - life * 0.5),
    );
    fill(pen, ember, css(i % 2 ? '#ffd24c' : '#ff8a3c', (1 - life) * Math.min(1, life * 8)));
  }
}

/** Small fires on the figure; loops. */
export function burning(pen: Pen, t: number): void {
  const fires = [
    [-22, -8, 0.3],
    [20, -30, 0.26],
    [-6, -62, 0.2],
  ];
  for (const [x, y, scale] of fires) {
    glow(pen, [x, y - 10], 34, '#ff7a2e', 0.5);
    solidly(pen, 1, () => shifted(pen, { x, y, scale: [scale * 0.7, scale * 1.2] }, () => tongues(pen, 1, t + x, 0)));
  }
  motes(pen, t, [30, 110], '#ff8a3c', 6);
}

export function healing(pen: Pen, t: number, colour: string): void {
  const alpha = pulse(t * 0.95 + 0.03);
  const column = 'M -46 0 C -52 -60 -40 -110 -30 -140 H 30 C 40 -110 52 -60 46 0 A 46 17 0 0 1 -46 0';
  fill(pen, column, vertical(pen, 0, -140, [0, colour, 0.55 * alpha], [0.6, colour, 0.18 * alpha], [1, colour, 0]));
  onGround(pen, () => glow(pen, [0, 0], 70, colour, 0.8 * alpha));
  for (let ring = 0; ring < 3; ring++) {
    const risen = fraction(t + ring / 3);
    onGround(
      pen,
      () => beam(pen, arc(48 - risen * 12, t * 6 + ring, t * 6 + ring + 4.4), colour, 4, pulse(risen) * alpha),
      -risen * 118,
    );
  }
  for (let i = 0; i < 11; i++) {
    // The factor 1.1 is not a whole number, so the leaves do not return to their places at t = 1;
    // that suits an effect played once but would jump in a loop.
    const risen = fraction(t * 1.1 + hash(i));
    const leaf = {
      x: Math.cos(hash(i + 9) * TAU + t * 2) * (22 + 26 * hash(i + 3)),
      y: -risen * 140,
      angle: Math.sin(t * 6 + i) * 0.8 + i,
      scale: 3.2 + 4 * hash(i + 5),
    };
    shifted(pen, leaf, () =>
      fill(
        pen,
        'M 0 -1.3 Q 1 0 0 1.3 Q -1 0 0 -1.3',
        css(blend(colour, '#fff', i % 2 ? 0.8 : 0.3), pulse(risen) * alpha),
      ),
    );
  }
  motes(pen, t, [44, 140], colour, 6, alpha);
}

export function iceSpikes(pen: Pen, t: number, colour: string): void {
  shockwave(pen, t, 92, colour);
  // Listed from the back to the front by their y, since later spikes are painted over earlier
  // ones.
  const spikes = [
    [-18, -10, 104],
    [22, -9, 118],
    [-46, -2, 70],
    [50, 0, 76],
    [2, 6, 88],
    [-28, 12, 50],
    [30, 13, 46],
  ];
  spikes.forEach(([x, y, height], i) => {
    // Each spike starts 0.03 of the time after the one before, the seventh at t = 0.18. The
    // argument goes below 0 and above 1, so this relies on easeOut holding its end values there.
    const tall = height * easeOut(t * 4 - i * 0.12);
    const w = 7 + height * 0.07;
    const crystal = path`M ${-w * 0.7} 0 L ${-w} ${-tall * 0.55} L 0 ${-tall} L ${w} ${-tall * 0.6} L ${w * 0.7} 0 L 0 4 Z`;
    solidly(pen, fading(t, 0.65) * 0.92, () =>
      shifted(pen, { x, y, angle: x * 0.009 }, () => {
        // The gradient spans the final height and not the present one, so a spike shows its
        // brightest colour at the tip only once it is fully grown.
        fill(pen, crystal, vertical(pen, 0, -height, [0, shadeOf(colour)], [0.6, colour], [1, hot(colour)]));
        fill(pen, path`M ${-w * 0.7} 0 L ${-w} ${-tall * 0.55} L 0 ${-tall} L -1 4 Z`, css('#fff', 0.6));
        stroke(pen, crystal, css(shadeOf(shadeOf(colour))), 1.2);
      }),
    );
  });
  // Stretches the rest of the time over a whole burst: t = 0.725 gives the sparks 0.5.
  if (t > 0.45) shifted(pen, { y: -45 }, () => sparks(pen, (t - 0.45) / 0.55, 100, colour, 14));
}

export function whirlwind(pen: Pen, t: number, colour: string): void {
  const alpha = Math.min(1, pulse(t) * 1.6);
  shockwave(pen, t, 70, colour);
  for (let level = 0; level < 8; level++) {
    const radius = (20 + level * 8.5) * (0.5 + 0.5 * easeOut(t * 2));
    const head = fraction(t * 2.4 + level * 0.37) * TAU;
    shifted(pen, { x: Math.sin(t * 9 + level * 0.7) * 7, y: -6 - level * 20, scale: [1, 0.34] }, () => {
      // Both crescents end at the same head; the second is thinner and brighter and lies over the
      // first as its core.
      crescent(pen, radius, head - 5, head, radius * 0.7, colour, 0.7 * alpha);
      crescent(pen, radius, head - 4.4, head, radius * 0.25, hot(colour), alpha);
    });
  }
}

export function poisonCloud(pen: Pen, t: number, colour: string, bubbles: string): void {
  solidly(pen, fading(t, 0.5) * 0.85, () => {
    for (let i = 0; i < 13; i++) {
      // Steps of 2.4 radians are close to the golden angle, so the puffs spread without lining up
      // in rows. The second coordinate is then flattened and lifted to give y.
      const [x, spread] = polar(i * 2.4, (14 + 3.4 * i) * easeOut(t * 1.6));
      const [y, radius] = [-38 + spread * 0.6 - t * 30 * hash(i), (20 + 12 * hash(i + 2)) * easeOut(t * 2.2 + 0.1)];
      fill(
        pen,
        oval(x, y, radius),
        radial(
          pen,
          x - radius * 0.3,
          y - radius * 0.35,
          radius * 1.5,
          [0, blend(colour, '#fff', 0.4)],
          [0.5, colour, 0.85],
          [1, shadeOf(colour), 0.3],
        ),
      );
    }
  });
  for (let i = 0; i < 9; i++) {
    const risen = fraction(t + hash(i));
    beam(
      pen,
      oval(Math.sin(i * 2.4) * 55, -10 - risen * 120, 3 + 5 * hash(i + 1)),
      bubbles,
      1.4,
      pulse(risen) * pulse(t),
    );
  }
}

/** Light drawn into the caster. */
export function gathering(pen: Pen, t: number, colour: string): void {
  onGround(pen, () => beam(pen, oval(0, 0, lerp(84, 30, t)), colour, 4, pulse(t)));
  shifted(pen, { y: CHEST }, () => {
    // Time runs backwards here, so the burst of sparks closes in on the chest instead of flying
    // out.
    sparks(pen, 1 - t, 105, colour, 14);
    twinkle(pen, [0, 0], 48 * pulse(t * t), colour, pulse(t), t);
  });
}

/** A column of light from the ground: a level gained, a life given back. */
export function pillar(pen: Pen, t: number, colour: string): void {
  const [alpha, top] = [fading(t, 0.5), -270 * easeOut(t * 2.2)];
  shockwave(pen, t, 105, colour);
  for (const [halfWidth, strength] of [
    [50, 0.2],
    [34, 0.18],
    [14, 0.2],
  ]) {
    // The column narrows from t = 0.4 on, to 0.4 of its width at the end: the widest goes from 50
    // to 20.
    const w = halfWidth * (1 - 0.6 * ease(0.4, 1, t));
    const shine = vertical(
      pen,
      0,
      top,
      [0, colour, strength * alpha],
      [0.45, colour, strength * alpha],
      [1, colour, 0],
    );
    fill(pen, path`M ${-w} 0 V ${top} H ${w} V 0 A ${w} ${w * 0.4} 0 0 1 ${-w} 0`, shine);
  }
  // Each ring's own time is stretched to end at t = 1. At t = 0.7 the last one is halfway through
  // its pulse and 63 up. Before its lag has passed the pulse gets a negative number and must give
  // no light for it.
  for (const lag of [0, 0.2, 0.4]) {
    onGround(
      pen,
      () => beam(pen, oval(0, 0, 60 - lag * 20), colour, 3.5, pulse((t - lag) / (1 - lag))),
      -(t - lag) * 210,
    );
  }
  motes(pen, t, [62, 220], colour, 14, pulse(t));
}
