export const SAMPLE_RATE = 44100;
export const TAU = Math.PI * 2;

/** One channel of sound. Functions that take one and return one work in place. */
export type Signal = Float32Array;
export type Stereo = readonly [left: Signal, right: Signal];
/** A value that changes over time, given in seconds. */
export type Course = (time: number) => number;
export type Breakpoint = readonly [time: number, value: number];

export const fromDecibels = (decibels: number) => 10 ** (decibels / 20);
/** Pitches are MIDI note numbers. */
export const frequencyOf = (pitch: number) => 440 * 2 ** ((pitch - 69) / 12);
export const clamp = (value: number, least = 0, most = 1) => Math.min(most, Math.max(least, value));
export const modulo = (value: number, period: number) => ((value % period) + period) % period;
export const samplesIn = (seconds: number) => Math.round(seconds * SAMPLE_RATE);
export const silence = (seconds: number): Signal => new Float32Array(Math.max(1, Math.ceil(seconds * SAMPLE_RATE)));
export const times = <T>(count: number, make: (index: number) => T) => Array.from({ length: count }, (_, i) => make(i));

/** Rises smoothly from 0 to 1 as its argument does. */
export function ease(progress: number): number {
  const x = clamp(progress);
  return x * x * (3 - 2 * x);
}

/** The two breakpoints round a time, and how far it lies between them. */
export function locate(points: readonly Breakpoint[], time: number): { from: number; to: number; progress: number } {
  let i = 0;
  while (i < points.length - 2 && time >= points[i + 1][0]) i++;
  const [[start, from], [end, to]] = [points[i], points[i + 1]];
  return { from, to, progress: clamp((time - start) / (end - start)) };
}

export function shape(signal: Signal, level: Course): Signal {
  for (let i = 0; i < signal.length; i++) signal[i] *= level(i / SAMPLE_RATE);
  return signal;
}

/** Multiplies by straight rises and by falls that sag the more, the higher `sag` is. */
export function envelope(signal: Signal, points: readonly Breakpoint[], sag = 1): Signal {
  return shape(signal, (time) => {
    const { from, to, progress } = locate(points, time);
    return to < from ? to + (from - to) * (1 - progress) ** sag : from + (to - from) * progress;
  });
}

/** Fades both ends over so many samples, which keeps them free of clicks. */
export function fadeEnds(signal: Signal, start: number, end: number): Signal {
  const last = signal.length - 1;
  const ending = Math.min(end, signal.length);
  for (let i = 0; i < start && i <= last; i++) signal[i] *= i / start;
  for (let i = 0; i < ending; i++) signal[last - i] *= i / ending;
  return signal;
}

export function mixInto(target: Signal, source: Signal, gain = 1, at = 0): Signal {
  const offset = samplesIn(at);
  const count = Math.min(source.length, target.length - offset);
  for (let i = 0; i < count; i++) target[i + offset] += source[i] * gain;
  return target;
}

export function amplify(signal: Signal, gain: number): Signal {
  for (let i = 0; i < signal.length; i++) signal[i] *= gain;
  return signal;
}

export const peakOf = (signal: Signal) => signal.reduce((peak, sample) => Math.max(peak, Math.abs(sample)), 0);
export const normalise = (signal: Signal, peak: number) => amplify(signal, peak / (peakOf(signal) || 1));
