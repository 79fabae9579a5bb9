/** Bells, drums, wood, gongs and cymbals: sums of dying resonances, and the noise of the stroke. */
import { filter } from '../dsp/Biquad';
import type { Dice } from '../dsp/Dice';
import {
  amplify,
  type Course,
  envelope,
  fadeEnds,
  frequencyOf,
  mixInto,
  normalise,
  SAMPLE_RATE,
  type Signal,
  samplesIn,
  silence,
  TAU,
  times,
} from '../dsp/signal';
import { burst, noise, ring, SIXTY_DECIBELS } from '../dsp/sources';

/**
 * `resonate` expects hertz and seconds. The constant tables below hold ratios instead of hertz,
 * and their callers scale them first.
 */
export type Mode = readonly [frequency: number, level: number, ringTime: number];

/** Without dice all modes start in step, which gives a harder knock. */
export function resonate(
  modes: readonly Mode[],
  seconds: number,
  how: { attack: number; dice?: Dice; bend?: Course },
): Signal {
  const sound = silence(seconds);
  for (const [frequency, level, ringTime] of modes) {
    if (frequency > 16000) continue;
    // The decay reaches 60 dB at `ringTime`, so a mode cut off at 1.5 times that is already 90 dB
    // down and ends without a click.
    const [phase, life] = [(how.dice?.roll() ?? 0) * TAU, Math.ceil(ringTime * 1.5 * SAMPLE_RATE)];
    ring(sound, { frequency, level, decay: SIXTY_DECIBELS / ringTime, phase, life, bend: how.bend });
  }
  return fadeEnds(sound, samplesIn(how.attack), 800);
}

/**
 * Ratio to the fundamental, level, and share of the bell's ring time. The pair 1 and 1.003 beats
 * slowly: at 220 Hz they lie 0.66 Hz apart, one swell in about 1.5 seconds.
 */
const BRONZE_BELL: Mode[] = [
  [1, 1, 1],
  [1.003, 0.4, 1.1],
  [2, 0.42, 0.6],
  [2.99, 0.3, 0.4],
  [4.16, 0.22, 0.25],
  [5.43, 0.17, 0.16],
  [6.79, 0.12, 0.1],
  [8.21, 0.08, 0.07],
];

/** A large bronze bell. */
export function bianzhong(dice: Dice, pitch: number, force: number, seconds = 5): Signal {
  const frequency = frequencyOf(pitch);
  // Higher bells ring shorter: 3.6 seconds at 220 Hz, about 2.8 at 440.
  const ringTime = 3.6 / (frequency / 220) ** 0.35;
  // Modes above the octave take `force` here and again in the final `amplify`, so a soft stroke is
  // duller as well as quieter.
  const modes = BRONZE_BELL.map(
    ([ratio, level, time]): Mode => [frequency * ratio, level * 0.3 * (ratio > 2 ? force : 1), ringTime * time],
  );
  const sound = resonate(modes, Math.min(seconds, ringTime * 1.3), { dice, attack: 0.002 });
  mixInto(sound, burst(dice, 0.03, ['bandPass', Math.min(9000, frequency * 5), 0.8]), 0.14 * force);
  return amplify(sound, force);
}

/**
 * Unlike in the bronze bell, the third number is in seconds, not a share of a ring time.
 */
const HAND_BELL: Mode[] = [
  [1, 0.3, 2.4],
  [1.0015, 0.2, 2],
  [2.756, 0.13, 1],
  [5.4, 0.06, 0.4],
];

export function chime(dice: Dice, pitch: number, force: number, seconds = 3): Signal {
  // A chime of one second has its ring times halved; from two seconds upwards they stay as in the
  // table.
  const modes = HAND_BELL.map(
    ([ratio, level, time]): Mode => [frequencyOf(pitch) * ratio, level * force, time * Math.min(1, seconds / 2)],
  );
  return resonate(modes, seconds, { dice, attack: 0.001 });
}

/**
 * The uneven ratios are those of a round membrane, which is why a drum has a less definite pitch
 * than a string.
 */
const DRUM_SKIN: Mode[] = [
  [1, 1, 1],
  [1.59, 0.55, 0.6],
  [2.14, 0.34, 0.45],
  [2.3, 0.25, 0.4],
  [2.65, 0.22, 0.33],
  [2.92, 0.18, 0.3],
  [3.5, 0.13, 0.24],
  [4.06, 0.1, 0.2],
  [4.8, 0.07, 0.15],
];

/** From large to small. `stretch` is how far a full stroke raises the pitch at first. */
const DRUMS = {
  dagu: { frequency: 62, ringTime: 2, stretch: 0.18, stick: 900, stickLevel: 0.5 },
  tanggu: { frequency: 118, ringTime: 0.95, stretch: 0.14, stick: 1600, stickLevel: 0.5 },
  paigu: { frequency: 190, ringTime: 0.5, stretch: 0.1, stick: 2200, stickLevel: 0.55 },
  bangu: { frequency: 620, ringTime: 0.12, stretch: 0.04, stick: 4200, stickLevel: 0.9 },
};

export type Drum = keyof typeof DRUMS;

/** `tuning` is in semitones. */
export function drum(dice: Dice, kind: Drum, force: number, tuning = 0): Signal {
  const { ringTime, stretch, stick, stickLevel } = DRUMS[kind];
  const frequency = DRUMS[kind].frequency * 2 ** (tuning / 12);
  // The lowest mode keeps its level while the others follow the force: at 0.5 they are scaled by
  // 0.725. The small random detuning makes repeated strokes differ.
  const modes = DRUM_SKIN.map(
    ([ratio, level, time], i): Mode => [
      frequency * ratio * (1 + dice.spread(0.006)),
      level * (i ? 0.45 + 0.55 * force : 1),
      ringTime * time,
    ],
  );
  // No dice are passed, so the modes start in step and the stroke hits hard.
  const sound = resonate(modes, ringTime * 1.25 + 0.1, {
    attack: 0.0008,
    // The bend is a frequency factor that falls back to 1. A full stroke on the dagu starts near
    // 73 Hz and settles at 62 within a tenth of a second or so.
    bend: (time) => 1 + stretch * force * Math.exp(-time / 0.035),
  });
  const click = envelope(
    filter(noise(dice, 0.06), ['bandPass', stick, 0.6]),
    [
      [0, 1],
      [0.05, 0],
    ],
    4,
  );
  mixInto(sound, click, stickLevel * (0.4 + force * 0.9));
  mixInto(sound, burst(dice, 0.16, ['bandPass', frequency * 3.2, 0.7]), 0.35);
  // The force is applied after `tanh`, so soft and loud strokes are rounded by the same curve, and
  // the result stays within 0.55 times the force.
  return sound.map((sample) => Math.tanh(sample * 0.7) * 0.55 * force);
}

/** A woodblock; fully `hollow` it is a temple block. */
export function wood(dice: Dice, frequency: number, force: number, hollow = 0): Signal {
  // `hollow` runs from 0 to 1. At 1 the lowest mode rings 0.17 seconds instead of 0.09 and the
  // highest is silent; above 1 that level would turn negative.
  const modes: Mode[] = [
    [frequency, 0.6, 0.09 + hollow * 0.08],
    [frequency * 1.51, 0.35 - hollow * 0.2, 0.05],
    [frequency * 2.43, 0.22 - hollow * 0.16, 0.035],
    [frequency * 3.9, 0.1 * (1 - hollow), 0.02],
  ];
  const sound = resonate(modes, 0.25, { attack: 0.0005 });
  return amplify(mixInto(sound, burst(dice, 0.008, ['bandPass', frequency * 3, 0.8], 2), 0.3), force);
}

const GONGS = {
  /** Large, and blooming after the stroke. */
  tam: { frequency: 82, modeCount: 46, ringTime: 6.5, bloom: 0.16, bend: undefined },
  /** Falls in pitch. */
  luo: {
    frequency: 330,
    modeCount: 30,
    ringTime: 2.3,
    bloom: 0.004,
    // Settles at 0.915 of the starting pitch, from 330 Hz to about 302.
    bend: (time: number) => 1 - 0.085 * (1 - Math.exp(-time / 0.25)),
  },
  /** Rises in pitch. */
  xiaoluo: {
    frequency: 720,
    modeCount: 22,
    ringTime: 0.75,
    bloom: 0.003,
    // Starts at 0.93 and settles at 1.06, so the nominal 720 Hz is passed on the way from about
    // 670 to 763.
    bend: (time: number) => 0.93 + 0.13 * (1 - Math.exp(-time / 0.12)),
  },
};

export type Gong = keyof typeof GONGS;

export function gong(dice: Dice, kind: Gong, force: number, seconds?: number): Signal {
  const { frequency, modeCount, ringTime, bloom, bend } = GONGS[kind];
  // For the tam the levels peak around the sixth mode, which comes out louder than the lowest; the
  // smaller gongs are led by their lowest mode.
  const levelOf = (i: number) =>
    kind === 'tam'
      ? (0.45 + 0.5 * Math.exp(-(((i - 5) / 5) ** 2))) / (1 + i * 0.07) ** 0.9
      : (i ? 0.75 : 1) / (1 + i * 0.22) ** 1.05;
  // The lowest mode gets no random detuning, so the gong keeps its pitch while its upper modes
  // vary from stroke to stroke.
  const modes = times(
    modeCount,
    (i): Mode => [
      frequency * (1 + i ** 1.18 * 0.43 + dice.spread(i ? 0.1 : 0)),
      levelOf(i),
      (ringTime * dice.between(0.7, 1.2)) / (1 + i * 0.13) ** 0.9,
    ],
  );
  const length = seconds ?? ringTime * 1.1;
  // The seven lowest modes speak at once; the rest fade in over `bloom`, which for the tam is 0.16
  // seconds, so its brightness arrives after the stroke.
  const sound = resonate(modes.slice(0, 7), length, { dice, bend, attack: 0.004 });
  mixInto(sound, resonate(modes.slice(7), length, { dice, bend, attack: bloom }), 0.8);
  if (kind === 'tam') {
    // Ninety modes climb by about 3.4 percent a step, from 500 Hz to nearly 10 kHz, with the
    // higher ones dying sooner. They swell in over 0.38 seconds and grow with the force.
    const shimmer = times(
      90,
      (i): Mode => [
        500 * 1.034 ** i * (1 + dice.spread(0.02)),
        (0.11 * dice.between(0.4, 1.4)) / (1 + i * 0.012),
        3.6 - i * 0.025,
      ],
    );
    mixInto(sound, resonate(shimmer, seconds ?? 5, { dice, attack: 0.38 }), 1 + 1.1 * force);
  }
  mixInto(sound, burst(dice, 0.05, ['bandPass', frequency * 4, 0.6]), 0.5);
  // Normalising last makes the level depend on `force`, not on how the random modes happen to add
  // up.
  return normalise(sound, 0.8 * force);
}

/** The length of a pair of cymbals that is held together after the clash. */
export const CHOKED = 0.12;

export function cymbals(dice: Dice, force: number, seconds = 0.9): Signal {
  // The ring times scale with `seconds`, so a choked pair dies quickly as a whole instead of being
  // cut off in mid-ring.
  const modes = times(
    46,
    (i): Mode => [420 * 1.075 ** i * (1 + dice.spread(0.03)), dice.between(0.5, 1), seconds * (1.2 - i * 0.012)],
  );
  // Brought to a fixed level before the sizzle is added, which keeps the balance of metal and
  // noise the same at any length.
  const sound = normalise(resonate(modes, seconds * 1.2, { dice, attack: 0.001 }), 0.6);
  const sizzle = filter(noise(dice, seconds), ['highPass', 3500, 0.7], ['lowPass', 11000, 0.7]);
  mixInto(
    sound,
    envelope(
      sizzle,
      [
        [0, 1],
        [seconds, 0],
      ],
      4,
    ),
    0.45,
  );
  return normalise(filter(sound, ['highPass', 500, 0.7], ['highShelf', 7000, 0.7, -4]), force * 0.6);
}
