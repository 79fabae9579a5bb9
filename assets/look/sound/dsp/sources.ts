import { type Filter, filter } from './Biquad';
import type { Dice } from './Dice';
import { type Breakpoint, type Course, clamp, envelope, SAMPLE_RATE, type Signal, silence, TAU } from './signal';

export const noise = (dice: Dice, seconds: number): Signal => silence(seconds).map(() => dice.spread());

/** Filtered noise that dies away; the higher `sag`, the sooner. */
export function burst(dice: Dice, seconds: number, colour: Filter, sag = 3, attack = 0): Signal {
  const rise: Breakpoint[] = attack ? [[0, 0]] : [];
  return envelope(filter(noise(dice, seconds), colour), [...rise, [attack, 1], [seconds, 0]], sag);
}

/** Noise through a band whose centre moves: wind, breath and swinging blades. */
export function sweptNoise(dice: Dice, seconds: number, centre: Course, sharpness: number): Signal {
  const damping = 1 / sharpness;
  let [lowState, bandState, tuning] = [0, 0, 0];
  return silence(seconds).map((_, i) => {
    if (i % 32 === 0) tuning = Math.tan((Math.PI * clamp(centre(i / SAMPLE_RATE), 20, 18000)) / SAMPLE_RATE);
    const high = (dice.spread() - (damping + tuning) * bandState - lowState) / (1 + tuning * (tuning + damping));
    const band = tuning * high + bandState;
    bandState = tuning * high + band;
    lowState += 2 * tuning * band;
    return band * damping;
  });
}

/** A sine, with some of the octave above it. */
export function tone(seconds: number, frequency: Course, level: Course, octave = 0): Signal {
  let phase = 0;
  return silence(seconds).map((_, i) => {
    phase += (TAU * frequency(i / SAMPLE_RATE)) / SAMPLE_RATE;
    return (Math.sin(phase) + octave * Math.sin(2 * phase)) * level(i / SAMPLE_RATE);
  });
}

export interface Resonance {
  frequency: number;
  level: number;
  /** Its level falls by the factor e this often in a second. */
  decay: number;
  phase: number;
  /** For how many samples it is worth computing. */
  life: number;
  /** Multiplies its frequency. */
  bend?: Course;
}

/** `decay` is this over the time in which a sound falls by 60 dB. */
export const SIXTY_DECIBELS = 6.91;
const BEND_BLOCK = 64;

/** Adds one dying sine to the signal. */
export function ring(signal: Signal, { frequency, level, decay, phase, life, bend }: Resonance): void {
  const fade = Math.exp(-decay / SAMPLE_RATE);
  const end = Math.min(signal.length, life);
  let real = Math.sin(phase) * level;
  let imaginary = -Math.cos(phase) * level;
  const block = bend ? BEND_BLOCK : end;
  for (let start = 0; start < end; start += block) {
    const step = ((TAU * frequency) / SAMPLE_RATE) * (bend?.(start / SAMPLE_RATE) ?? 1);
    const cos = Math.cos(step) * fade;
    const sin = Math.sin(step) * fade;
    for (let i = start, stop = Math.min(end, start + block); i < stop; i++) {
      signal[i] += real;
      const turned = real * cos - imaginary * sin;
      imaginary = real * sin + imaginary * cos;
      real = turned;
    }
  }
}

export type Formant = readonly [frequency: number, octaves: number, decibels: number];

/** How much a body with these resonances lifts a frequency, in decibels. */
export function formantGain(formants: readonly Formant[], frequency: number): number {
  let sum = 0;
  for (const [centre, octaves, decibels] of formants)
    sum += decibels * Math.exp(-((Math.log2(frequency / centre) / octaves) ** 2));
  return sum;
}
