/*
 * Plays one held note as a group of players in unison and returns it in stereo. The settings of an
 * ensemble shape a single period of its tone, which is built from harmonics once per ensemble and
 * pitch and then kept for the life of the module. Each player reads that shared period at a
 * slightly different speed, with a vibrato and starting point drawn from the dice, and is added to
 * both channels according to the seat. One level curve is laid over the sum at the end.
 */
import type { Dice } from '../dsp/Dice';
import {
  amplify,
  ease,
  frequencyOf,
  fromDecibels,
  SAMPLE_RATE,
  type Signal,
  type Stereo,
  shape,
  silence,
  TAU,
} from '../dsp/signal';
import { type Formant, formantGain } from '../dsp/sources';

/** Several players on one note. Times are seconds, pitches cents. */
interface Section {
  /**
   * At least 2, as `hold` divides by one less to spread the seats.
   */
  players: number;
  /**
   * How far the outermost players sit below and above the note.
   */
  detune: number;
  /** How fast harmonics fall off with their number. */
  rollOff: number;
  /**
   * Resonances at fixed frequencies; they stay put when the pitch changes, so high and low notes
   * differ in colour.
   */
  body: Formant[];
  /** The frequency above which harmonics are weak. */
  brightness: number;
  /**
   * Shortened for brief notes, and a note may bring its own.
   */
  attack: number;
  /**
   * Added after the note's length, so the signal is longer than `seconds`.
   */
  release: number;
  vibrato: number;
}

export const ENSEMBLES = {
  strings: {
    players: 5,
    detune: 9,
    rollOff: 1.15,
    body: [
      [450, 0.8, 2],
      [1300, 0.8, 2],
      [4000, 1, -12],
    ],
    brightness: 3000,
    attack: 0.7,
    release: 1.1,
    vibrato: 6,
  },
  warm: {
    players: 4,
    detune: 7,
    rollOff: 1.5,
    body: [[350, 1, 2]],
    brightness: 1400,
    attack: 1.1,
    release: 1.5,
    vibrato: 4,
  },
  sheng: {
    players: 2,
    detune: 3,
    rollOff: 0.75,
    body: [
      [1100, 0.6, 4],
      [2400, 0.5, 3],
      [5000, 0.8, -10],
    ],
    brightness: 3800,
    attack: 0.09,
    release: 0.25,
    vibrato: 2,
  },
  choir: {
    players: 5,
    detune: 12,
    rollOff: 1,
    body: [
      [420, 0.28, 13],
      [780, 0.28, 8],
      [2500, 0.3, 2],
    ],
    brightness: 1100,
    attack: 0.9,
    release: 1.3,
    vibrato: 14,
  },
  stab: {
    players: 4,
    detune: 8,
    rollOff: 0.95,
    body: [
      [500, 0.8, 2],
      [1500, 0.7, 3],
    ],
    brightness: 3600,
    attack: 0.03,
    release: 0.16,
    vibrato: 3,
  },
} satisfies Record<string, Section>;

export type Ensemble = keyof typeof ENSEMBLES;

const WAVE_LENGTH = 2048;
/**
 * The share by which one cent raises a frequency, 2 ** (1 / 1200) - 1. Multiplying it by the cents
 * is close enough for a vibrato this small.
 */
const PER_CENT = 0.00058;
/**
 * Keyed by ensemble name and pitch. The arrays are shared between notes, so callers must only read
 * them.
 */
const waves = new Map<string, Signal>();

/** One period, with its first sample once more at the end. */
function waveOf(ensemble: Ensemble, pitch: number): Signal {
  const known = waves.get(ensemble + pitch);
  if (known) return known;
  const { body, rollOff, brightness }: Section = ENSEMBLES[ensemble];
  const wave = new Float32Array(WAVE_LENGTH + 1);
  let energy = 0;
  // Stops at 59 harmonics or below 12000 Hz: a note of 440 Hz gets 27. The pitch itself must lie
  // below that limit, or no harmonic is added.
  for (let n = 1; n < 60 && n * frequencyOf(pitch) < 12000; n++) {
    const frequency = n * frequencyOf(pitch);
    // A harmonic exactly at `brightness` is halved by the last factor, and higher ones fall away
    // quickly.
    const level = fromDecibels(formantGain(body, frequency)) / n ** rollOff / (1 + (frequency / brightness) ** 2.4);
    energy += level * level;
    // The phase grows with the square of `n`, which keeps the harmonics from all peaking at the
    // same moment.
    for (let i = 0; i <= WAVE_LENGTH; i++) wave[i] += level * Math.sin((TAU * n * i) / WAVE_LENGTH + n * n * 1.7);
  }
  waves.set(ensemble + pitch, amplify(wave, 1 / Math.sqrt(energy)));
  return wave;
}

/** A held note that swells towards its middle. */
export function hold(
  dice: Dice,
  ensemble: Ensemble,
  note: { pitch: number; force: number; seconds: number; attack?: number },
): Stereo {
  const section: Section = ENSEMBLES[ensemble];
  const { pitch, force, seconds, attack = section.attack } = note;
  const { players, release } = section;
  const wave = waveOf(ensemble, pitch);
  const [left, right] = [silence(seconds + release), silence(seconds + release)];

  for (let player = 0; player < players; player++) {
    const seat = player / (players - 1);
    // Cosine and sine of one angle keep each player's power equal wherever he sits. Seat 0 gives
    // about 0.98 left and 0.18 right, seat 1 nearly the reverse.
    const [toLeft, toRight] = [Math.cos(seat * 1.2 + 0.18), Math.sin(seat * 1.2 + 0.18)];
    // Five strings with a detune of 9 sit at -9, -4.5, 0, 4.5 and 9 cents, each with a small
    // random shift; dividing by 100 makes semitones.
    const frequency = frequencyOf(pitch + (section.detune * (seat * 2 - 1) + dice.spread(2)) / 100);
    const [vibratoRate, vibratoPhase] = [dice.between(4.3, 5.9), dice.roll() * TAU];
    let [phase, step] = [dice.roll(), 0];
    for (let i = 0; i < left.length; i++) {
      // The vibrato is slow, so its sine is worked out only once in 64 samples.
      if (i % 64 === 0) {
        const vibrato = section.vibrato * Math.sin((TAU * vibratoRate * i) / SAMPLE_RATE + vibratoPhase);
        step = (frequency / SAMPLE_RATE) * (1 + PER_CENT * vibrato);
      }
      phase += step;
      if (phase >= 1) phase -= 1;
      const at = phase * WAVE_LENGTH;
      // `phase` stays below 1, so `whole` is at most 2047 and `whole + 1` still finds the repeated
      // first sample.
      const whole = at | 0;
      const sample = wave[whole] + (wave[whole + 1] - wave[whole]) * (at - whole);
      left[i] += sample * toLeft;
      right[i] += sample * toRight;
    }
  }

  const gain = (0.16 * force) / Math.sqrt(players);
  // A short note spends at most 60% of its length rising, so it still reaches its full level.
  const rise = Math.min(attack, seconds * 0.6);
  // The sine lifts the level from 0.75 at the edges to 1 in the middle of note and release
  // together.
  const level = (time: number) =>
    gain *
    ease(time / rise) *
    (1 - ease((time - seconds) / release)) *
    (0.75 + 0.25 * Math.sin((Math.PI * time) / (seconds + release)));
  return [shape(left, level), shape(right, level)];
}
