/** The better the prize, the more notes, the higher they climb and the longer they ring. */
import type { Dice } from '../dsp/Dice';
import { times } from '../dsp/signal';
import { burst } from '../dsp/sources';
import { bianzhong, chime, cymbals, drum, gong, wood } from '../instruments/struck';
import type { Effect, Layer } from './Effect';
import { type CallNote, call, pipa, step, thump, whoosh, zheng } from './kit';

/** The opening of the title theme, as a fanfare. */
const MOTTO: CallNote[] = [
  [3, 0, 0.17],
  [7, 0.18, 0.32],
  [6, 0.54, 0.15],
  [7, 0.7, 0.15],
  [8, 0.86, 0.16],
  [9, 1.02, 0.17],
];

/** Two octaves up the zither, growing louder. */
const run = (dice: Dice, firstStep: number, pace: number, seconds: number) =>
  times(11, (i): Layer => [zheng(dice, step(firstStep + i), 0.35 + i * 0.045, seconds), i * pace]);

/**
 * The second chime lies 5.4 semitones higher, between the keys, so the pair sounds like struck
 * metal and not like a chord. All three layers share `start`, so a clink moves as one.
 */
const clink = (dice: Dice, pitch: number, force: number, start: number): Layer[] => [
  [chime(dice, pitch, force, 0.42), start],
  [chime(dice, pitch + 5.4, force * 0.7, 0.3), start],
  [burst(dice, 0.006, ['highPass', 5000, 0.7], 2), start, 0.3],
];

/**
 * The bell is five steps below the chime, which is one octave in a five-tone scale.
 */
const peal = (dice: Dice, steps: number, start: number): Layer[] => [
  [chime(dice, step(steps), 0.7, 1.7), start, 0.8],
  [bianzhong(dice, step(steps - 5), 0.5, 1.6), start, 0.5],
];

/**
 * `run`, `clink` and `peal` return lists of layers and must be spread into `layers`, while a
 * single sound is written as a layer of its own.
 */
export const REWARDS = {
  coin: {
    loudness: -22,
    volume: 0.6,
    seconds: 0.6,
    // These pitches are given directly and not through `step`. The second clink is five semitones
    // higher and 0.07 seconds later, so it overlaps the first.
    layers: (dice) => [...clink(dice, 93, 0.6, 0), ...clink(dice, 98, 0.7, 0.07)],
  },
  item: {
    loudness: -22,
    volume: 0.65,
    seconds: 0.6,
    room: { wet: 0.2, ring: 0.7 },
    // The chime starts with the second pluck and sounds an octave above it, five steps up.
    layers: (dice) => [
      [pipa(dice, step(5), 0.55, 0.4)],
      [pipa(dice, step(8), 0.65, 0.5), 0.085],
      [chime(dice, step(13), 0.3, 0.5), 0.085, 0.4],
    ],
  },
  rareItem: {
    loudness: -18,
    volume: 0.75,
    seconds: 1.7,
    room: { wet: 0.35, ring: 1.5 },
    // The run has 11 notes, from step 2 to step 12, and its last one starts at 10 * 0.042 = 0.42.
    // The bell at 0.44 follows directly, so a change of pace must move the bell and chimes too.
    layers: (dice) => [
      ...run(dice, 2, 0.042, 0.9),
      [bianzhong(dice, step(5), 0.7, 1.5), 0.44, 0.6],
      [chime(dice, step(15), 0.6, 1.2), 0.46, 0.6],
      [chime(dice, step(17), 0.5, 1.1), 0.58, 0.5],
      [chime(dice, step(18), 0.4, 1), 0.7, 0.4],
    ],
  },
  levelUp: {
    loudness: -16,
    volume: 0.85,
    seconds: 2.4,
    room: { wet: 0.35, ring: 1.6 },
    // The run's last note starts at 0.35 and the flute takes over at 0.36. The flute's times are
    // inside its notes, so its layer starts at 0. Its long note, the bells, the cymbals and the
    // second drum all meet at 0.78.
    layers: (dice) => [
      [drum(dice, 'dagu', 0.8), 0, 0.6],
      ...run(dice, 0, 0.035, 1),
      [call(dice, 'dizi', 0.8, [5, 0.36, 0.14], [7, 0.5, 0.14], [8, 0.64, 0.14], [10, 0.78, 0.95, 'grace']), 0, 0.75],
      [bianzhong(dice, step(5), 0.8, 1.6), 0.78, 0.7],
      [bianzhong(dice, step(3), 0.6, 1.6), 0.78, 0.5],
      [cymbals(dice, 0.5, 1.1), 0.78, 0.2],
      [drum(dice, 'tanggu', 0.8), 0.78, 0.5],
    ],
  },
  functionOpen: {
    loudness: -18,
    volume: 0.8,
    seconds: 1.9,
    room: { wet: 0.4, ring: 1.8 },
    // The whoosh peaks at 0.7 * 0.8 = 0.56, after the three bells have climbed 0.2 seconds apart
    // and close to the chime at 0.5.
    layers: (dice) => [
      [gong(dice, 'tam', 0.6, 1.8), 0, 0.22],
      [
        whoosh(
          dice,
          [
            [0, 300],
            [0.7, 4000],
          ],
          1,
          0.8,
        ),
        0,
        0.25,
      ],
      [bianzhong(dice, step(0), 0.7, 1.5), 0.02, 0.6],
      [bianzhong(dice, step(3), 0.7, 1.5), 0.22, 0.6],
      [bianzhong(dice, step(5), 0.8, 1.5), 0.42, 0.7],
      [chime(dice, step(13), 0.5, 1.2), 0.5, 0.4],
    ],
  },
  questDone: {
    loudness: -18,
    volume: 0.75,
    seconds: 1.3,
    room: { wet: 0.3, ring: 1.1 },
    // Three plucks 0.11 apart lead to 0.33, where both zither strings, the flute and the wood
    // arrive together.
    layers: (dice) => [
      [pipa(dice, step(3), 0.7, 0.4)],
      [pipa(dice, step(5), 0.7, 0.4), 0.11],
      [pipa(dice, step(7), 0.75, 0.4), 0.22],
      [zheng(dice, step(8), 0.8, 1), 0.33],
      [zheng(dice, step(3), 0.6, 1), 0.33, 0.8],
      [call(dice, 'xiao', 0.7, [8, 0.33, 0.62]), 0, 0.4],
      [wood(dice, 900, 0.6), 0.33, 0.3],
    ],
  },
  badge: {
    loudness: -18,
    volume: 0.75,
    seconds: 1.3,
    room: { wet: 0.3, ring: 1.2 },
    // Thump, wood and noise all start at 0 and make one heavy stamp; the bell and chimes answer
    // from 0.09 on.
    layers: (dice) => [
      [thump(95, 0.3), 0, 0.8],
      [wood(dice, 480, 0.9, 1), 0, 0.7],
      [burst(dice, 0.05, ['bandPass', 1500, 0.6]), 0, 0.5],
      [bianzhong(dice, step(5), 0.75, 1.2), 0.09, 0.6],
      [chime(dice, step(10), 0.6, 1), 0.11, 0.6],
      [chime(dice, step(12), 0.5, 1), 0.2, 0.5],
    ],
  },
  victory: {
    loudness: -15,
    volume: 0.9,
    seconds: 3.1,
    room: { wet: 0.3, ring: 1.5 },
    // `MOTTO` ends at 1.02 + 0.17 = 1.19, right before the held note at 1.2 on which drum,
    // cymbals, gong and zither land. It has six notes, so the held one comes seventh and `call`
    // does not slur it. The fiddle holds it an octave below the suona. The zither chord is
    // strummed from the bottom: step 0 starts at 1.2 and step 7 at 1.284.
    layers: (dice) => [
      ...times(4, (i): Layer => [drum(dice, 'tanggu', 0.85), i * 0.18, 0.7]),
      [drum(dice, 'dagu', 0.85), 1.2, 0.7],
      [call(dice, 'suona', 0.8, ...MOTTO, [10, 1.2, 1.2, 'grace']), 0, 0.42],
      [call(dice, 'erhu', 0.8, ...MOTTO, [5, 1.2, 1.3]), 0, 0.5],
      ...[0, 3, 5, 7].map((steps): Layer => [zheng(dice, step(steps), 0.8, 1.8), 1.2 + steps * 0.012, 0.9]),
      [cymbals(dice, 0.8, 1.4), 1.2, 0.35],
      [gong(dice, 'luo', 0.7), 1.2, 0.3],
    ],
  },
  defeat: {
    loudness: -18,
    volume: 0.8,
    seconds: 2.9,
    room: { wet: 0.4, ring: 1.8 },
    // The flute sinks through steps 8, 7, 5 and 4. Its last note falls on 1.2 with the drum and
    // the low strings; negative steps lie below D, and -5 is a full octave below.
    layers: (dice) => [
      [drum(dice, 'dagu', 0.8), 0, 0.8],
      [
        call(dice, 'xiao', 0.75, [8, 0.05, 0.45, 'slideIn'], [7, 0.5, 0.35], [5, 0.85, 0.35], [4, 1.2, 1.3, 'sink']),
        0,
        0.9,
      ],
      [zheng(dice, step(-1), 0.6, 2), 1.2, 0.8],
      [zheng(dice, step(-5), 0.6, 2), 1.22, 0.9],
      [drum(dice, 'dagu', 0.6, -3), 1.2, 0.7],
    ],
  },
  marriageBells: {
    loudness: -17,
    volume: 0.8,
    seconds: 3.2,
    room: { wet: 0.4, ring: 1.7 },
    // The peals overlap, as each starts 0.2 or 0.3 seconds after the one before. The two low bells
    // join the last peal at 1.4, and the small gongs mark the first and the fourth.
    layers: (dice) => [
      ...peal(dice, 5, 0),
      ...peal(dice, 8, 0.2),
      ...peal(dice, 7, 0.4),
      ...peal(dice, 10, 0.6),
      ...peal(dice, 8, 0.9),
      ...peal(dice, 12, 1.1),
      ...peal(dice, 10, 1.4),
      [bianzhong(dice, step(0), 0.8, 2), 1.4, 0.7],
      [bianzhong(dice, step(3), 0.6, 2), 1.4, 0.6],
      [gong(dice, 'xiaoluo', 0.5), 0, 0.16],
      [gong(dice, 'xiaoluo', 0.5), 0.6, 0.16],
    ],
  },
} satisfies Record<string, Effect>;
