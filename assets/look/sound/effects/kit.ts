import { filter } from '../dsp/Biquad';
import type { Dice } from '../dsp/Dice';
import { type Breakpoint, type Course, envelope, locate, type Signal } from '../dsp/signal';
import { sweptNoise, tone } from '../dsp/sources';
import type { Ornament } from '../instruments/ornaments';
import { PLUCKED, type Plucked, pluck } from '../instruments/plucked';
import { sing } from '../instruments/sing';
import type { Singing } from '../instruments/voices';
import { pentatonic } from '../score/notation';

/** The pitch so many pentatonic steps above D, which fits every piece of music. */
export const step = (steps: number) => 62 + pentatonic(steps);

/** A frequency that moves evenly in pitch from point to point. */
export function sweep(...points: Breakpoint[]): Course {
  return (time) => {
    const { from, to, progress } = locate(points, time);
    return from * (to / from) ** progress;
  };
}

/** Rushing air whose pitch passes through the points and that ends with the last; `peak` is a share of its length. */
export function whoosh(dice: Dice, points: Breakpoint[], sharpness: number, peak: number): Signal {
  const [seconds] = points[points.length - 1];
  return envelope(
    sweptNoise(dice, seconds, sweep(...points), sharpness),
    [
      [0, 0],
      [seconds * peak, 1],
      [seconds, 0],
    ],
    1.8,
  );
}

/** A dull blow, whose pitch starts `drop` times higher. */
export function thump(frequency: number, seconds: number, drop = 2.2): Signal {
  const level = (time: number) =>
    Math.exp(-time / (seconds * 0.28)) * Math.min(1, time / 0.001) * Math.min(1, (seconds - time) / (seconds * 0.35));
  return tone(seconds, (time) => frequency * (1 + drop * Math.exp(-time / 0.018)), level, 0.15);
}

const plucked = (instrument: Plucked) => (dice: Dice, pitch: number, force: number, seconds: number) =>
  filter(pluck(dice, instrument, { pitch, force, seconds }), ...PLUCKED[instrument].body);

export const zheng = plucked('guzheng');
export const pipa = plucked('pipa');

export type CallNote = readonly [steps: number, start: number, length: number, ornament?: Ornament];

/** A few notes on a flute or fiddle, slurred in pairs. */
export function call(dice: Dice, instrument: Singing, force: number, ...notes: CallNote[]): Signal {
  const line = notes.map(([steps, start, length, ornament], i) => ({
    pitch: step(steps),
    start,
    length,
    ornament,
    force,
    slurred: i % 2 === 1,
    up: 2,
    down: 2,
  }));
  return sing(dice, instrument, line);
}
