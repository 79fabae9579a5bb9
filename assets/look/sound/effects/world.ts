/** The world round the player: steps, animals, water, fireworks. */
import { filter } from '../dsp/Biquad';
import type { Dice } from '../dsp/Dice';
import { envelope, times } from '../dsp/signal';
import { burst, noise, tone } from '../dsp/sources';
import { chime, wood } from '../instruments/struck';
import { type Effect, type Layer, stack } from './Effect';
import { call, step, sweep, thump, whoosh } from './kit';

/**
 * Turns at 40% of its length and comes back to a little above where it began. From 2900 to 4100 in
 * 0.09 seconds it turns at 0.036 and, without the random shift, ends at 2900 * 1.08 = 3132. With
 * `to` below `from` it dips instead.
 */
function chirp(dice: Dice, start: number, seconds: number, from: number, to: number): Layer {
  const first = from * (1 + dice.spread(0.02));
  const pitch = sweep([0, first], [seconds * 0.4, to], [seconds, first * 1.08]);
  // The level is half a sine wave, silent at both ends. Past the end the sine would turn negative,
  // and a negative number to the power 1.4 is NaN, hence the limit of 1.
  return [
    tone(seconds, pitch, (time) => Math.sin(Math.PI * Math.min(1, time / seconds)) ** 1.4, 0.08),
    start,
    dice.between(0.5, 0.8),
  ];
}

/**
 * The pitch rises to 1.9 times its start, as in a bubble. The level climbs over the first 0.002
 * seconds so that the drop does not begin with a click.
 */
const drip = (frequency: number) =>
  tone(
    0.09,
    sweep([0, frequency], [0.09, frequency * 1.9]),
    (time) => Math.exp(-time / 0.02) * Math.min(1, time / 0.002),
  );

/**
 * `stack` joins the two sounds into one signal, so a hoofbeat can be placed and levelled as a
 * single layer.
 */
const hoof = (dice: Dice, frequency: number) =>
  stack(0.2, [[wood(dice, frequency, 0.7, 1)], [thump(120, 0.09), 0, 0.5]]);

/**
 * Draws new frequencies at each call, so no signal should be shared between cracks.
 */
const crack = (dice: Dice) =>
  stack(0.08, [
    [burst(dice, 0.012, ['bandPass', dice.between(2600, 4400), 0.9], 2)],
    [wood(dice, dice.between(1500, 2400), 0.6), 0, 0.5],
  ]);

/**
 * The power of 1.5 crowds the sparks towards the bang: a roll of 0.5 gives 0.67 + 1.15 * 0.354,
 * about 1.08. The level shrinks with `i`, not with time. The divisor must stay above the number of
 * sparks, 90 here, or the last ones would reach zero or turn negative.
 */
const spark = (dice: Dice, i: number): Layer => [
  burst(dice, dice.between(0.005, 0.015), ['bandPass', dice.between(2500, 7000), 1], 2),
  0.67 + 1.15 * dice.roll() ** 1.5,
  dice.between(0.12, 0.6) * (1 - i / 130),
];

export const WORLD = {
  step: {
    loudness: -28,
    volume: 0.5,
    seconds: 0.2,
    // Three scuffs of noise follow one another over a soft thump. Its drop of 0.8 starts it at 1.8
    // times 85, a gentler fall than the default.
    layers: (dice) => [
      [burst(dice, 0.09, ['bandPass', 2600, 0.5], 2, 0.02), 0, 0.5],
      [burst(dice, 0.07, ['bandPass', 5200, 0.8], 2, 0.015), 0.03, 0.3],
      [burst(dice, 0.06, ['bandPass', 3400, 0.6], 2, 0.02), 0.07, 0.25],
      [thump(85, 0.08, 0.8), 0, 0.35],
    ],
  },
  mount: {
    loudness: -19,
    volume: 0.75,
    seconds: 1.5,
    room: { wet: 0.25, ring: 0.9 },
    // The whistle ends at 0.58, before the first hoof at 0.62. The hooves alternate between two
    // pitches in uneven gaps and grow from 0.35 to 0.67.
    layers: (dice) => [
      [call(dice, 'dizi', 0.85, [8, 0, 0.16], [12, 0.16, 0.42, 'slide']), 0, 0.8],
      ...[0.62, 0.74, 0.98, 1.1, 1.3].map((start, i): Layer => [hoof(dice, i % 2 ? 630 : 520), start, 0.35 + i * 0.08]),
    ],
  },
  bird: {
    loudness: -26,
    volume: 0.5,
    seconds: 1.2,
    room: { wet: 0.35, ring: 1.1 },
    layers: (dice) => [
      chirp(dice, 0, 0.09, 2900, 4100),
      chirp(dice, 0.13, 0.08, 3300, 4500),
      chirp(dice, 0.25, 0.07, 3000, 3900),
      chirp(dice, 0.48, 0.16, 4300, 3300),
      chirp(dice, 0.7, 0.06, 3500, 4700),
      chirp(dice, 0.78, 0.06, 3500, 4800),
      chirp(dice, 0.86, 0.09, 3500, 4600),
    ],
  },
  water: {
    loudness: -23,
    volume: 0.55,
    seconds: 1.5,
    // Squaring the roll favours low drips: 0.5 gives 795, not 1170. The latest drip starts before
    // 1.35 and lasts 0.09, so it ends within `seconds`. The fixed drip at 0 gives the sound a
    // clear beginning.
    layers: (dice) => [
      [
        envelope(
          filter(noise(dice, 1.5), ['bandPass', 900, 0.5], ['lowPass', 3500, 0.7]),
          [
            [0, 0.25],
            [0.12, 0.6],
            [1.5, 0],
          ],
          1.4,
        ),
      ],
      ...times(
        34,
        (): Layer => [drip(420 + 1500 * dice.roll() ** 2), dice.roll() ** 1.3 * 1.35, dice.between(0.18, 0.58)],
      ),
      [drip(480), 0, 0.9],
    ],
  },
  eggCrack: {
    loudness: -20,
    volume: 0.7,
    seconds: 1.1,
    room: { wet: 0.25, ring: 0.8 },
    // One crack, then two, then three close together, and the chimes rise once the shell has
    // broken.
    layers: (dice) => [
      [crack(dice), 0, 0.5],
      [crack(dice), 0.13, 0.6],
      [crack(dice), 0.17, 0.4],
      [crack(dice), 0.33],
      [crack(dice), 0.35, 0.7],
      [crack(dice), 0.38, 0.5],
      [chime(dice, step(10), 0.5, 0.6), 0.46, 0.55],
      [chime(dice, step(12), 0.5, 0.6), 0.54, 0.55],
      [chime(dice, step(15), 0.55, 0.6), 0.62, 0.6],
    ],
  },
  firework: {
    loudness: -17,
    volume: 0.75,
    seconds: 2.2,
    room: { wet: 0.25, ring: 1.1 },
    // The whistle and the whoosh both end at 0.5, the bang comes at 0.55 and the sparks from 0.67.
    // Shifting the bang means shifting the 0.67 in `spark` as well.
    layers: (dice) => [
      ...times(90, (i) => spark(dice, i)),
      [tone(0.5, sweep([0, 900], [0.5, 2600]), (time) => 0.16 * Math.min(1, time / 0.02) * (1 - time / 0.5) ** 0.6)],
      [
        whoosh(
          dice,
          [
            [0, 1200],
            [0.5, 4200],
          ],
          2,
          0.3,
        ),
        0,
        0.3,
      ],
      [thump(75, 0.4, 2), 0.55, 0.5],
      [burst(dice, 0.45, ['bandPass', 420, 0.4], 5), 0.55, 1.8],
    ],
  },
} satisfies Record<string, Effect>;
