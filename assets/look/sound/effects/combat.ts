/** A fast attack, then a body, then a short tail, so that many can sound at once. */
import { filter } from '../dsp/Biquad';
import type { Dice } from '../dsp/Dice';
import { envelope, mixInto, SAMPLE_RATE, type Signal, silence, times } from '../dsp/signal';
import { burst, noise, tone } from '../dsp/sources';
import { bianzhong, CHOKED, chime, cymbals, drum, gong, type Mode, resonate } from '../instruments/struck';
import { type Effect, type Layer, stack } from './Effect';
import { call, step, sweep, thump, whoosh, zheng } from './kit';

/**
 * Imitates struck metal with seven partials at uneven ratios, each detuned by up to 1 percent.
 * Higher ones are softer and shorter: the seventh, at 4.4 times the frequency, gets level / 3.1
 * and seconds / 2.8.
 */
function blade(dice: Dice, frequency: number, seconds: number, level: number): Signal {
  const modes = [1, 1.34, 1.71, 2.24, 2.83, 3.6, 4.4].map(
    (ratio, i): Mode => [frequency * ratio * (1 + dice.spread(0.01)), level / (1 + i * 0.35), seconds / (1 + i * 0.3)],
  );
  return resonate(modes, seconds, { dice, attack: 0.002 });
}

function crackle(dice: Dice, seconds: number, perSecond: number, frequency: number): Signal {
  const sound = silence(seconds);
  // Waits are spread exponentially, averaging about 1 / perSecond. The factor 0.999 caps them: at
  // 60 per second the average is 0.017 s and the longest 0.115 s.
  const pause = () => -Math.log(1 - dice.roll() * 0.999) / perSecond;
  // Stopping 0.02 s early leaves room for the longest spark, 0.012 s, to sound whole.
  for (let time = 0; time < seconds - 0.02; time += pause()) {
    const spark = burst(dice, dice.between(0.004, 0.012), ['bandPass', frequency * dice.between(0.5, 1.8), 1.2], 2);
    mixInto(sound, spark, dice.between(0.3, 1.3), time);
  }
  return sound;
}

function rumble(dice: Dice): Signal {
  let [level, target] = [0.3, 0.3];
  return filter(noise(dice, 2), ['lowPass', 260, 0.6], ['highPass', 40, 0.7]).map((sample, i) => {
    // A new target comes every 2600 samples, about 59 ms. The level closes 0.07 percent of the gap
    // per sample, a time constant of some 32 ms, so the volume heaves without jumps.
    if (i % 2600 === 0) target = dice.between(0.25, 1.25);
    level += (target - level) * 0.0007;
    // The decay leaves about 5 percent at the end of the 2 s.
    return sample * level * Math.exp(-i / SAMPLE_RATE / 0.65) * 11;
  });
}

/**
 * Two bands of air rise and fall together, the upper one quieter, and steel joins in at 30 percent
 * of the time. For 1500 and 0.24 s, the lower peaks at 1500 Hz after 0.108 s, the upper at 3900 Hz
 * after 0.096 s, and the steel starts at 0.072 s.
 */
const swing = (dice: Dice, frequency: number, seconds: number): Layer[] => [
  [
    whoosh(
      dice,
      [
        [0, frequency * 0.3],
        [seconds * 0.45, frequency],
        [seconds, frequency * 0.4],
      ],
      1.6,
      0.4,
    ),
  ],
  [
    whoosh(
      dice,
      [
        [0, frequency * 0.9],
        [seconds * 0.4, frequency * 2.6],
        [seconds, frequency],
      ],
      1,
      0.35,
    ),
    0,
    0.4,
  ],
  [blade(dice, 2900, 0.3, 0.05), seconds * 0.3, 0.5],
];

/** The body and the smack of a blow are frequencies. */
const blow = (dice: Dice, body: number, smack: number, steel: number): Layer[] => [
  [thump(body, 0.24), 0, 0.65],
  [burst(dice, 0.09, ['bandPass', smack, 0.6], 4)],
  [burst(dice, 0.018, ['highPass', 3000, 0.7], 2), 0, 0.5],
  [drum(dice, 'paigu', 0.7, -5), 0, 0.3],
  [blade(dice, 1900, 0.35, 0.3), 0.003, steel],
];

/**
 * As 3 and 8 share no factor, the steps 13 to 20 each come once before any repeats: 13, 16, 19, 14
 * and so on. Starts lie 42 ms apart with 15 ms of play, so shards never change order.
 */
const shard = (dice: Dice, i: number): Layer => [
  chime(dice, step(13 + ((i * 3) % 8)) + dice.spread(0.15), 0.5 - i * 0.025, 0.6),
  i * 0.042 + dice.between(0.01, 0.025),
  0.6,
];

/**
 * Gains within an effect set only the balance of its layers, since renderEffect brings the sum to
 * its loudness. The dice are shared by all layers of an effect, so adding or reordering a layer
 * that draws from them alters those after it. The closing satisfies checks the entries yet keeps
 * their names as keys, which the clip table's type relies on.
 */
export const COMBAT = {
  sword1: { loudness: -20, volume: 0.7, seconds: 0.49, layers: (dice) => swing(dice, 1500, 0.24) },
  sword2: { loudness: -20, volume: 0.7, seconds: 0.44, layers: (dice) => swing(dice, 2000, 0.19) },
  hit1: { loudness: -18, volume: 0.75, seconds: 0.45, layers: (dice) => blow(dice, 105, 900, 0) },
  hit2: { loudness: -18, volume: 0.75, seconds: 0.45, layers: (dice) => blow(dice, 88, 1300, 0.25) },
  hit3: { loudness: -18, volume: 0.75, seconds: 0.45, layers: (dice) => blow(dice, 122, 700, 0.12) },
  critical: {
    loudness: -15,
    volume: 0.85,
    seconds: 0.8,
    room: { wet: 0.25, ring: 0.8 },
    // The inner stack turns a whole blow into one layer and cuts it at 0.45 s.
    layers: (dice) => [
      [stack(0.45, blow(dice, 70, 1100, 0.5))],
      [thump(58, 0.45, 3), 0.01, 0.45],
      [drum(dice, 'tanggu', 1), 0, 0.7],
      [blade(dice, 1500, 0.7, 0.35), 0.01, 0.8],
      [burst(dice, 0.25, ['bandPass', 2600, 0.5], 4), 0, 0.5],
      [cymbals(dice, 0.6, CHOKED), 0, 0.4],
    ],
  },
  arrow: {
    loudness: -21,
    volume: 0.7,
    seconds: 0.55,
    // Shot, flight and impact follow each other: the whoosh starts at 0.015 s, its last point
    // falls at 0.355 s, and the arrow strikes at 0.36 s.
    layers: (dice) => [
      [zheng(dice, 45, 0.9, 0.12), 0, 0.5],
      [burst(dice, 0.01, ['bandPass', 1800, 0.8], 2), 0, 0.6],
      [
        whoosh(
          dice,
          [
            [0, 3800],
            [0.34, 1300],
          ],
          3,
          0.2,
        ),
        0.015,
      ],
      [thump(190, 0.08), 0.36, 0.4],
      [burst(dice, 0.04, ['bandPass', 900, 0.8]), 0.36, 0.6],
    ],
  },
  fireSpell: {
    loudness: -17,
    volume: 0.8,
    seconds: 1.3,
    // The crackle swells to full level at 0.25 s and is gone by 1.24 s, just inside the 1.3 s that
    // are kept.
    layers: (dice) => [
      [burst(dice, 0.03, ['bandPass', 1400, 0.6]), 0, 0.6],
      [
        whoosh(
          dice,
          [
            [0, 250],
            [0.22, 1300],
            [1.1, 280],
          ],
          0.7,
          0.18,
        ),
        0,
        1.2,
      ],
      [
        whoosh(
          dice,
          [
            [0, 90],
            [0.2, 190],
            [0.8, 70],
          ],
          0.8,
          0.25,
        ),
        0,
        1.5,
      ],
      [
        envelope(
          crackle(dice, 1.2, 60, 3500),
          [
            [0, 0.4],
            [0.25, 1],
            [1.2, 0],
          ],
          1.3,
        ),
        0.04,
        0.4,
      ],
      [thump(75, 0.4), 0.02, 0.5],
    ],
  },
  iceSpell: {
    loudness: -18,
    volume: 0.8,
    seconds: 1.1,
    room: { wet: 0.35, ring: 1.2 },
    layers: (dice) => [
      [burst(dice, 0.05, ['highPass', 2800, 0.7]), 0, 0.5],
      [crackle(dice, 0.35, 70, 5500), 0, 0.5],
      ...times(11, (i) => shard(dice, i)),
      [
        whoosh(
          dice,
          [
            [0, 6500],
            [0.5, 2600],
          ],
          2,
          0.15,
        ),
        0,
        0.3,
      ],
    ],
  },
  thunderSpell: {
    loudness: -15,
    volume: 0.85,
    seconds: 2.1,
    // The dry crack comes at once and the rumble 30 ms later. With a sag of 2, the crackle is down
    // to a quarter halfway through its 0.6 s.
    layers: (dice) => [
      [rumble(dice), 0.03],
      [burst(dice, 0.02, ['highPass', 900, 0.7], 2), 0, 1.1],
      [
        envelope(
          crackle(dice, 0.6, 110, 2400),
          [
            [0, 1],
            [0.6, 0],
          ],
          2,
        ),
        0,
        1.3,
      ],
      [burst(dice, 0.5, ['bandPass', 800, 0.4], 5), 0.012, 1.1],
      [burst(dice, 0.35, ['bandPass', 420, 0.5], 4), 0.12, 0.9],
      [thump(48, 0.6), 0.02, 0.8],
    ],
  },
  heal: {
    loudness: -20,
    volume: 0.75,
    seconds: 1.5,
    room: { wet: 0.4, ring: 1.5 },
    // Plucked notes come every 0.09 s and chimes every 0.1 s from 0.1 s on, so the chimes trail
    // the second to fifth plucks by 10 to 40 ms.
    layers: (dice) => [
      ...[5, 7, 8, 10, 12].map((steps, i): Layer => [zheng(dice, step(steps), 0.45 + i * 0.03, 1), i * 0.09, 0.8]),
      ...[10, 12, 13, 15].map((steps, i): Layer => [chime(dice, step(steps), 0.35, 1.1), 0.1 + i * 0.1, 0.45]),
      [call(dice, 'xiao', 0.6, [5, 0.02, 0.4], [8, 0.42, 0.7]), 0, 0.4],
    ],
  },
  shield: {
    loudness: -18,
    volume: 0.75,
    seconds: 1.1,
    room: { wet: 0.3, ring: 1.2 },
    layers: (dice) => [
      [bianzhong(dice, 57, 0.9, 1), 0, 0.9],
      [bianzhong(dice, 64, 0.8, 1), 0.004, 0.7],
      [blade(dice, 1200, 0.6, 0.25), 0, 0.6],
      [thump(95, 0.25), 0, 0.3],
      [
        whoosh(
          dice,
          [
            [0, 500],
            [0.45, 2600],
          ],
          1.6,
          0.3,
        ),
        0,
        0.35,
      ],
      [chime(dice, step(10), 0.3, 0.8), 0.03, 0.3],
    ],
  },
  death: {
    loudness: -18,
    volume: 0.8,
    seconds: 1.6,
    room: { wet: 0.35, ring: 1.4 },
    // The falling tone fades by the factor e every 0.35 s; the 10 ms ramp at its start prevents a
    // click.
    layers: (dice) => [
      [thump(80, 0.3), 0, 0.5],
      [drum(dice, 'dagu', 0.8), 0, 0.6],
      [tone(0.9, sweep([0, 330], [0.9, 110]), (time) => 0.18 * Math.exp(-time / 0.35) * Math.min(1, time / 0.01), 0.5)],
      [call(dice, 'erhu', 0.7, [4, 0.02, 0.25], [2, 0.27, 0.25], [-1, 0.52, 0.7, 'fallOff']), 0, 0.5],
      [
        whoosh(
          dice,
          [
            [0, 1600],
            [0.9, 250],
          ],
          1,
          0.15,
        ),
        0,
        0.35,
      ],
    ],
  },
  gong: {
    loudness: -16,
    volume: 0.8,
    seconds: 4.2,
    // The gong's 4.2 matches the effect's seconds; a shorter effect would cut off its ring.
    layers: (dice) => [[gong(dice, 'tam', 0.9, 4.2)], [thump(90, 0.4, 0.6), 0, 0.2]],
  },
} satisfies Record<string, Effect>;
