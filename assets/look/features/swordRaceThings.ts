/** The course of the sword race, the long sword, and what the props do to it. */
import { type Effect, framesOf, looping, once } from '#look/effects/Effect';
import { beam, glow, motes, pulse, sparks } from '#look/effects/light';
import { SHARPNESS } from '#look/figures/sheets';
import { oval, type Pen, shifted } from '#look/figures/solid/pen';
import {
  box,
  circle,
  cloud,
  downward,
  ellipse,
  faint,
  line,
  outward,
  polygon,
  SCALE,
  Sprite,
} from '#look/interface/paint/index';
import { maker } from '#look/make/Work';
import { sheet } from '#look/workshop/index';

const WIDTH = 960;
const HEIGHT = 1600;

type Peak = readonly [x: number, halfWidth: number, height: number];

/** From the farthest range to the nearest: the foot, the colour, and the peaks. */
const RANGES: [foot: number, colour: string, peaks: Peak[]][] = [
  [
    900,
    '#a9cfdc',
    [
      [90, 70, 210],
      [260, 90, 150],
      [470, 60, 290],
      [640, 110, 170],
      [850, 80, 240],
    ],
  ],
  [
    1010,
    '#82b5c4',
    [
      [30, 90, 180],
      [200, 55, 330],
      [400, 100, 160],
      [590, 60, 260],
      [760, 70, 380],
      [900, 90, 170],
    ],
  ],
  [
    1160,
    '#568f9c',
    [
      [110, 80, 250],
      [330, 60, 430],
      [540, 120, 170],
      [700, 75, 300],
      [910, 100, 200],
    ],
  ],
  [
    1340,
    '#356b70',
    [
      [40, 130, 170],
      [250, 100, 260],
      [480, 75, 380],
      [690, 140, 150],
      [860, 85, 290],
    ],
  ],
];

/** A ridge that ends as it begins, so that the picture can be laid side by side. */
function ridge(foot: number, peaks: Peak[]): string {
  // The height of the ridge above its foot at one x. The highest peak there wins instead of all
  // being added up, so neighbouring peaks meet in a notch and do not pile into one hump.
  const heightAt = (x: number) => {
    // A peak gives its full height at its centre and half of it at halfWidth away: [90, 70, 210]
    // gives 210 at x = 90 and 105 at x = 160. The fourth power keeps the top broad and the flanks
    // steep. Copies one picture width to either side let a peak near one edge raise the other edge
    // too, so both ends come out equally high.
    const rises = peaks.flatMap(([at, half, height]) =>
      [-WIDTH, 0, WIDTH].map((shift) => height / (1 + (Math.abs(x - at - shift) / half) ** 4)),
    );
    // Even multiples of pi make 23 and 37 whole waves across the width, so the roughness is zero
    // at both edges and the seam stays closed. Odd multiples would still meet at zero, but with
    // the slope broken.
    const rough = Math.sin((x / WIDTH) * 46 * Math.PI) * 4 + Math.sin((x / WIDTH) * 74 * Math.PI) * 3;
    return Math.max(...rises) + rough;
  };
  // A point every 6 pixels, 161 in all, from 0 to 960 with both ends included. WIDTH has to stay
  // divisible by 6, or the last point would fall short of the right edge.
  const points = Array.from({ length: WIDTH / 6 + 1 }, (_, at) => [at * 6, foot - heightAt(at * 6)] as const);
  return polygon([...points, [WIDTH, HEIGHT], [0, HEIGHT]]);
}

/**
 * Paints from back to front: air, sun, clouds, then the ranges from far to near. Each range is
 * filled down to the bottom of the picture, so the next one has to come later to cover its lower
 * part.
 */
export function sky(): Sprite {
  const sprite = new Sprite(WIDTH, HEIGHT);
  sprite.fill(box(0, 0, WIDTH, HEIGHT), downward(0, 1100, ['#3f8fc4', '#7cc2dc', '#c9e9e6', '#fdf1d2', '#ffe6bc']));
  sprite.fill(circle(WIDTH / 2, 640, 420), outward(WIDTH / 2, 640, 30, 420, ['#fffdf0e0', '#fff2c000']));
  for (const [x, y, size] of [
    [150, 300, 60],
    [560, 190, 80],
    [800, 420, 50],
    [330, 520, 44],
  ])
    sprite.fill(cloud(x, y, size, 1), faint('#ffffff', 0.55));
  // Haze follows each range at once, before the next is painted, so it veils what lies behind and
  // leaves the nearer slopes clear. Giving the colour twice keeps the upper slope in its own hue
  // before it pales towards the foot.
  for (const [foot, colour, peaks] of RANGES) {
    const shape = ridge(foot, peaks);
    sprite.fill(shape, downward(foot - 380, foot + 40, [colour, colour, '#e8f4ee']));
    sprite.fill(box(0, foot - 60, WIDTH, HEIGHT), downward(foot - 60, foot + 90, ['#eef8f400', '#eef8f4a0']));
  }
  // A last mist hides the bottom of the nearest range, going from clear at 1300 to full white at
  // the lower edge.
  return sprite.fill(box(0, 1300, WIDTH, 300), downward(1300, HEIGHT, ['#f4fbf800', '#ffffff']));
}

/**
 * MIDDLE is the axis of the sword and half the height of its canvas. The outlines of blade, grip
 * and guard are written as equal offsets above and below it.
 */
const [LENGTH, MIDDLE] = [460, 36];

/** It points to the right, and carries six. */
export function longSword(): Sprite {
  const sprite = new Sprite(LENGTH, 2 * MIDDLE, 8);
  const blade = `M96 ${MIDDLE - 15}L404 ${MIDDLE - 13}Q440 ${MIDDLE - 10} 460 ${MIDDLE}Q440 ${MIDDLE + 10} 404 ${MIDDLE + 13}L96 ${MIDDLE + 15}Z`;
  sprite.solid(blade, { material: 'silver', bevel: 9, shadow: [4, 4] });
  sprite.fill(`M100 ${MIDDLE - 3}L418 ${MIDDLE - 2}L440 ${MIDDLE}L418 ${MIDDLE + 2}L100 ${MIDDLE + 3}Z`, '#2f9fb0');
  // Five stones, at x = 130, 182, 234, 286 and 338; the next step lands on 390 and is left out.
  for (let x = 130; x < 390; x += 52) sprite.solid(ellipse(x, MIDDLE, 9, 4.5), { material: 'jade', bevel: 3, line: 1 });
  sprite.solid(box(22, MIDDLE - 7, 70, 14, 6), { material: 'wood', bevel: 5, shadow: [3, 2] });
  for (let x = 32; x < 86; x += 11) sprite.solid(box(x, MIDDLE - 8, 4, 16, 1), { material: 'gold', bevel: 2, line: 1 });
  // The blade begins at x = 96 and the grip ends at 92. The guard spans 84 to 112 and is painted
  // after both, so it hides the gap between them.
  sprite.solid(
    `M84 ${MIDDLE - 26}Q104 ${MIDDLE - 18} 112 ${MIDDLE}Q104 ${MIDDLE + 18} 84 ${MIDDLE + 26}Q92 ${MIDDLE} 84 ${MIDDLE - 26}Z`,
    {
      ...{ material: 'gold', bevel: 6, shadow: [3, 2] },
    },
  );
  sprite.solid(circle(18, MIDDLE, 11), { material: 'gold', bevel: 7 });
  return sprite.solid(line(`M12 ${MIDDLE + 8}Q-2 ${MIDDLE + 18} 4 ${MIDDLE + 32}`, 5), { material: 'red', bevel: 3 });
}

/**
 * Four steps round a sine give the light an opacity of 0.5, 0.68, 0.5 and 0.32. The index never
 * reaches a full turn, so the first frame is not repeated at the end and the loop runs on evenly.
 */
const FLICKERS = 4;

/** The sword on a trail of light. */
export const flyingSword = maker((path) => {
  const frames = Array.from({ length: FLICKERS }, (_, index) => {
    const t = (index / FLICKERS) * 2 * Math.PI;
    const sprite = new Sprite(LENGTH, 2 * MIDDLE, 24);
    const light = faint('#8ff0ff', 0.5 + 0.18 * Math.sin(t));
    // The gradient runs from y = 2 to y = 86 and is clear at both ends. Its bright middle falls on
    // 44, which is also the centre of the ellipse, so the trail fades out above and below without
    // a hard rim.
    sprite.fill(ellipse(LENGTH / 2, MIDDLE + 8, LENGTH / 2 + 14, 40), (pen) => {
      const gradient = pen.createLinearGradient(0, MIDDLE - 34, 0, MIDDLE + 50);
      for (const [at, colour] of [
        [0, faint('#8ff0ff', 0)],
        [0.5, light],
        [1, faint('#8ff0ff', 0)],
      ] as const)
        gradient.addColorStop(at, colour);
      return gradient;
    });
    return { name: String(index), image: sprite.centre(longSword()).canvas };
  });
  return sheet(path, frames, { scale: SCALE, dither: 0.3, quality: 40 });
});

/**
 * Half the width of the effects, which are drawn around the origin: streaks cross from REACH to
 * -REACH, and the bubble stops at 0.95 of it.
 */
const REACH = 210;

/**
 * The whole bubble swells and shrinks by 3 percent. Squashing the round glow to 0.42 makes it
 * about 88 high at REACH 210, close to the 84 of the outer rim, and the second rim at 0.93 lies
 * just inside.
 */
function bubble(pen: Pen, t: number): void {
  const breath = 1 + 0.03 * Math.sin(t * 2 * Math.PI);
  shifted(pen, { scale: [breath, breath] }, () => {
    shifted(pen, { scale: [1, 0.42] }, () => glow(pen, [0, 0], REACH, '#4fb4ff', 0.55));
    for (const [shrink, width] of [
      [1, 3],
      [0.93, 1.5],
    ])
      beam(pen, oval(0, 0, REACH * 0.95 * shrink, 84 * shrink), '#7fd0ff', width, 0.9);
  });
}

/**
 * Nine streaks, 13 apart from y = -52 to 52, run from right to left. Since 4 and 9 share no
 * factor, at * 4 % 9 gives each its own ninth of the way (0, 4, 8, 3, 7, 2, 6, 1, 5), so
 * neighbours never move as one slanting front. The outer remainder brings a streak back to the
 * right once it has crossed.
 */
function rush(pen: Pen, t: number): void {
  for (let at = 0; at < 9; at++) {
    const [along, y] = [(t + ((at * 4) % 9) / 9) % 1, -52 + at * 13];
    beam(pen, `M${REACH - along * 2 * REACH} ${y}h-${40 + 30 * pulse(along)}`, '#ffc848', 2.6, pulse(along));
  }
}

/**
 * Seven overlapping puffs in two alternating purples, about 57 apart. Each is 1.7 radians ahead of
 * the one before, so the bank rolls like a wave; a full turn of t brings it back to where it
 * began.
 */
function miasma(pen: Pen, t: number): void {
  for (let at = 0; at < 7; at++) {
    const x = -REACH * 0.8 + at * REACH * 0.27;
    glow(pen, [x, 14 * Math.sin(t * 2 * Math.PI + at * 1.7)], 62, at % 2 ? '#9a4fd8' : '#5f2fa8', 0.85);
  }
  shifted(pen, { y: 40 }, () => motes(pen, t, [REACH * 0.8, 100], '#b8f070', 10));
}

/**
 * The bolt comes down from the upper left: its tip goes from (-70, -190) to (20, 0) and lands when
 * t * 1.7 reaches 1, at about t = 0.59. It stays until 0.75, so the sparks start while it is still
 * there. Comparing with 1 exactly works because Math.min returns that very number after landing.
 */
function strike(pen: Pen, t: number): void {
  const [fall, x] = [Math.min(1, t * 1.7), 20];
  const tip = -190 + 190 * fall;
  if (t < 0.75) beam(pen, `M${x - 90 * (1 - fall)} ${tip}l-34 -120`, '#ffb83c', 7, 1);
  if (fall === 1) shifted(pen, { x }, () => sparks(pen, (t - 0.55) * 2, 130, '#ff8a3c', 16));
}

/**
 * The strike has a beginning and an end, so it is played once; the others are written in whole
 * turns of t and can be repeated.
 */
const EFFECTS = { bubble: looping(bubble), rush: looping(rush), miasma: looping(miasma), strike: once(8, strike) };
/**
 * The same factor goes into the drawing of the frames and into the scale stored with the sheet, so
 * change it here and not in one of the two places.
 */
const ZOOM = 0.5;

export const propEffect = maker((path, name: keyof typeof EFFECTS) => {
  const effect: Effect = EFFECTS[name];
  const frames = framesOf(effect, ZOOM).map((image, index) => ({ name: String(index), image }));
  return sheet(path, frames, { scale: SHARPNESS * ZOOM, dither: 0.5, quality: 60 });
});
