import type { Filter } from '../dsp/Biquad';
import type { Formant } from '../dsp/sources';

/** A flute, reed or fiddle. Times are seconds, pitches cents. */
export interface Voice {
  bowed?: boolean;
  /** The level of each harmonic in decibels, when played loudly. */
  harmonics: number[];
  /** Decibels that each further harmonic loses when played softly. */
  softening: number;
  body: Formant[];
  /** The frequency above which harmonics fade; 7500 when absent. */
  top?: number;
  /** From one slurred note to the next. */
  glide: number;
  /** How much the level sinks during a slur. */
  dip: number;
  attack: number;
  release: number;
  vibrato: { cents: number; rate: number; tremble: number };
  /** Breath or bow noise, and its place as a multiple of the pitch. */
  breath: { level: number; harmonic: number };
  /** A fresh note comes up from this far below. */
  scoop: number;
  drift: number;
  filters?: Filter[];
}

const sawtooth = (decibelsPerOctave: number) =>
  Array.from({ length: 40 }, (_, i) => -decibelsPerOctave * Math.log2(i + 1));

export const VOICES = {
  dizi: {
    harmonics: [0, -1, -5, -9, -10, -14, -15, -19, -21, -24, -26, -29, -31, -34, -36, -39],
    softening: 2.4,
    body: [
      [3400, 0.5, 4],
      [900, 0.7, 1],
    ],
    glide: 0.022,
    dip: 0.14,
    attack: 0.016,
    release: 0.05,
    vibrato: { cents: 13, rate: 5.4, tremble: 0.13 },
    breath: { level: 0.05, harmonic: 2.2 },
    scoop: 35,
    drift: 4,
  },
  xiao: {
    harmonics: [0, -8, -10, -17, -19, -25, -28, -33, -37, -41, -45, -49],
    softening: 2.2,
    body: [[600, 0.8, 2]],
    glide: 0.035,
    dip: 0.1,
    attack: 0.034,
    release: 0.09,
    vibrato: { cents: 15, rate: 4.7, tremble: 0.17 },
    breath: { level: 0.055, harmonic: 2 },
    scoop: 45,
    drift: 4,
  },
  suona: {
    harmonics: [-6, -2, 0, -1, -3, -6, -8, -9, -12, -14, -17, -19, -22, -25, -28, -31],
    softening: 1,
    body: [
      [1700, 0.5, 4],
      [3200, 0.4, 3],
    ],
    glide: 0.03,
    dip: 0.12,
    attack: 0.02,
    release: 0.04,
    vibrato: { cents: 16, rate: 5.6, tremble: 0.08 },
    breath: { level: 0.01, harmonic: 3 },
    scoop: 50,
    drift: 5,
  },
  erhu: {
    bowed: true,
    harmonics: sawtooth(6.4),
    softening: 0.66,
    body: [
      [430, 0.35, 4],
      [900, 0.35, 5],
      [1750, 0.4, 5],
      [2900, 0.35, 3],
      [5200, 0.6, -4],
    ],
    top: 4200,
    glide: 0.065,
    dip: 0.1,
    attack: 0.035,
    release: 0.07,
    vibrato: { cents: 24, rate: 5.7, tremble: 0.06 },
    breath: { level: 0.012, harmonic: 4 },
    scoop: 60,
    drift: 5,
    filters: [['highPass', 200, 0.7]],
  },
  gehu: {
    bowed: true,
    harmonics: sawtooth(8.2),
    softening: 0.9,
    body: [
      [220, 0.5, 4],
      [420, 0.4, 3],
      [1100, 0.5, 2],
      [3000, 0.7, -6],
    ],
    top: 2200,
    glide: 0.08,
    dip: 0.12,
    attack: 0.06,
    release: 0.12,
    vibrato: { cents: 16, rate: 5, tremble: 0.05 },
    breath: { level: 0.012, harmonic: 4 },
    scoop: 30,
    drift: 4,
  },
} satisfies Record<string, Voice>;

export type Singing = keyof typeof VOICES;
