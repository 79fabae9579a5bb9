import type { Filter } from '../dsp/Biquad';
import type { Dice } from '../dsp/Dice';
import {
  amplify,
  type Course,
  clamp,
  ease,
  fadeEnds,
  frequencyOf,
  SAMPLE_RATE,
  type Signal,
  samplesIn,
  silence,
  TAU,
} from '../dsp/signal';
import { ring, SIXTY_DECIBELS } from '../dsp/sources';

interface Strings {
  partials: number;
  /** Sharpens the high partials. */
  stiffness: number;
  /** Where along the string it is plucked. */
  pluckedAt: number;
  /** Seconds for which a string of 110 Hz rings. */
  sustain: number;
  /** How much sooner high partials die. */
  trebleDecay: number;
  /** The frequency above which partials are weak. */
  brightness: number;
  /** How fast partials fall off with their number. */
  rollOff: number;
  /** Hertz between the two directions in which the string swings. */
  beating: number;
  nail: { level: number; frequency: number };
  /** The resonances of the wood; applied to all notes together. */
  body: Filter[];
}

export const PLUCKED = {
  guzheng: {
    partials: 42,
    stiffness: 0.00006,
    pluckedAt: 0.13,
    sustain: 9.5,
    trebleDecay: 0.9,
    brightness: 5200,
    rollOff: 0.85,
    beating: 0.35,
    nail: { level: 0.12, frequency: 3200 },
    body: [
      ['highPass', 70, 0.7],
      ['peak', 190, 1.6, 3],
      ['peak', 390, 2, 2.5],
      ['peak', 820, 1.8, 2],
      ['peak', 2600, 1, -1.5],
    ],
  },
  pipa: {
    partials: 36,
    stiffness: 0.00012,
    pluckedAt: 0.09,
    sustain: 3,
    trebleDecay: 1.2,
    brightness: 6000,
    rollOff: 0.7,
    beating: 0.5,
    nail: { level: 0.3, frequency: 2600 },
    body: [
      ['highPass', 120, 0.7],
      ['peak', 430, 2.2, 4],
      ['peak', 760, 2.4, 3],
      ['peak', 1500, 1.6, 2],
      ['peak', 3000, 1, -2],
    ],
  },
  ruan: {
    partials: 26,
    stiffness: 0.00008,
    pluckedAt: 0.2,
    sustain: 3.2,
    trebleDecay: 2,
    brightness: 1700,
    rollOff: 1.05,
    beating: 0.3,
    nail: { level: 0.08, frequency: 1200 },
    body: [
      ['highPass', 45, 0.7],
      ['peak', 130, 1.6, 3],
      ['peak', 260, 2, 2],
    ],
  },
  yangqin: {
    partials: 30,
    stiffness: 0.00025,
    pluckedAt: 0.11,
    sustain: 4.2,
    trebleDecay: 1.1,
    brightness: 4600,
    rollOff: 0.9,
    beating: 0.9,
    nail: { level: 0.16, frequency: 2200 },
    body: [
      ['highPass', 110, 0.7],
      ['peak', 300, 1.5, 2],
      ['peak', 900, 1.5, 2],
    ],
  },
} satisfies Record<string, Strings>;

export type Plucked = keyof typeof PLUCKED;

export interface Pluck {
  pitch: number;
  force: number;
  /** Until the string is damped. */
  seconds: number;
  /** In cents. */
  bend?: Course;
}

const INAUDIBLE = 2e-5;
const BEATING_PARTIALS = 9;

/** Every partial has its own pitch, strength and decay. */
export function pluck(dice: Dice, instrument: Plucked, { pitch, force, seconds, bend }: Pluck): Signal {
  const strings: Strings = PLUCKED[instrument];
  const fundamental = frequencyOf(pitch);
  const sustain = strings.sustain / (fundamental / 110) ** 0.45;
  const sound = silence(Math.min(seconds, sustain * 1.1 + 0.2));
  const brightness = strings.brightness * (0.45 + 0.9 * force);
  const place = strings.pluckedAt * (1 + dice.spread(0.15));
  const ratio = bend && ((time: number) => 2 ** (bend(time) / 1200));
  const swing = (level: number, frequency: number, decay: number) => {
    const life = Math.ceil((Math.log(Math.abs(level) / INAUDIBLE + 1) / decay) * SAMPLE_RATE);
    ring(sound, { level, frequency, decay, life, phase: TAU / 4, bend: ratio });
  };

  for (let n = 1; n <= strings.partials; n++) {
    const frequency = n * fundamental * Math.sqrt(1 + strings.stiffness * n * n);
    if (frequency > 15500) break;
    const level =
      (Math.sin(Math.PI * n * place) / n ** strings.rollOff / (1 + (frequency / brightness) ** 2)) *
      (1 + dice.spread(0.12));
    const decay = SIXTY_DECIBELS / sustain + strings.trebleDecay * (frequency / 1000) ** 1.35 * 1.6;
    if (n > BEATING_PARTIALS) {
      swing(level, frequency, decay * 1.2);
    } else {
      // One direction is loud and short, the other soft, long and a little out of tune.
      swing(level * 0.72, frequency, decay * 1.5);
      swing(level * 0.34, frequency + strings.beating * dice.between(0.6, 1) * Math.sqrt(n), decay * 0.75);
    }
  }
  addNail(dice, sound, strings.nail.level * force, strings.nail.frequency);
  return amplify(fadeEnds(sound, 36, samplesIn(0.09)), 0.32 * clamp(force, 0.05, 1.2) ** 1.3);
}

function addNail(dice: Dice, sound: Signal, level: number, frequency: number): void {
  const inertia = Math.exp((-TAU * frequency) / SAMPLE_RATE);
  let [dull, rumble] = [0, 0];
  for (let i = 0; i < Math.min(sound.length, samplesIn(0.03)); i++) {
    dull = dull * inertia + dice.spread() * (1 - inertia);
    rumble += 0.06 * (dull - rumble);
    sound[i] += (dull - rumble) * level * 2.2 * Math.exp(-i / (0.0045 * SAMPLE_RATE));
  }
}

/** The left hand's vibrato, which starts after the pluck. */
export function vibrato(cents: number, rate: number, delay: number): Course {
  return (time) => cents * clamp((time - delay) / 0.35) * Math.sin(TAU * rate * (time - delay));
}

/** The string is pressed up to the note from a whole tone below. */
export const slideIn: Course = (time) => -200 * (1 - ease((time - 0.05) / 0.13)) + vibrato(16, 5.2, 0.25)(time);
