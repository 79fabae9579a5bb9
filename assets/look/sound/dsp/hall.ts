import { Dice } from './Dice';
import { SAMPLE_RATE, type Signal, type Stereo, samplesIn, TAU } from './signal';

export interface Hall {
  /** Seconds in which the echo falls by 60 dB. */
  ring: number;
  /** How much sooner the treble dies, 0 to 1. */
  damping?: number;
  /** Seconds before the echo begins. */
  delay?: number;
  size?: number;
  /** The echo of the end is heard at the beginning. */
  loop?: boolean;
}

/** In samples; primes, so that their echoes never pile up. */
const LINE_LENGTHS = [1433, 1601, 1867, 2053, 2251, 2399, 2617, 2797, 3011, 3253, 3469, 3671, 3877, 4091, 4337, 4591];
const DIFFUSER_LENGTHS = [
  [142, 379, 107, 277],
  [151, 367, 113, 263],
];
const EARLY_REFLECTIONS = [
  { seconds: 0.011, sameSide: 0.6, otherSide: 0.2 },
  { seconds: 0.017, sameSide: 0.2, otherSide: 0.55 },
  { seconds: 0.023, sameSide: 0.45, otherSide: 0.3 },
  { seconds: 0.031, sameSide: 0.25, otherSide: 0.42 },
  { seconds: 0.041, sameSide: 0.33, otherSide: 0.18 },
  { seconds: 0.053, sameSide: 0.14, otherSide: 0.3 },
  { seconds: 0.067, sameSide: 0.2, otherSide: 0.14 },
];

/** Smears a sound in time without colouring it. */
class Diffuser {
  private readonly memory: Signal;
  private position = 0;

  constructor(length: number) {
    this.memory = new Float32Array(length);
  }

  next(input: number): number {
    const delayed = this.memory[this.position];
    const stored = input + 0.6 * delayed;
    this.memory[this.position] = stored;
    if (++this.position === this.memory.length) this.position = 0;
    return delayed - 0.6 * stored;
  }
}

/** One echo path. Its length wavers a little, or the hall would ring like metal. */
class DelayLine {
  waver = 0;
  private readonly memory: Signal;
  private readonly gain: number;
  private position = 0;
  private dulled = 0;

  constructor(
    private readonly length: number,
    ring: number,
    private readonly damping: number,
  ) {
    this.memory = new Float32Array(length + 64);
    this.gain = 10 ** ((-3 * length) / SAMPLE_RATE / ring);
  }

  read(): number {
    const { memory } = this;
    const at = this.position + memory.length - this.length - this.waver + 16;
    const whole = at | 0;
    const sample =
      memory[whole % memory.length] * (1 - (at - whole)) + memory[(whole + 1) % memory.length] * (at - whole);
    this.dulled += (1 - this.damping) * (sample - this.dulled);
    return this.dulled * this.gain;
  }

  write(sample: number): void {
    this.memory[this.position] = sample;
    if (++this.position === this.memory.length) this.position = 0;
  }
}

/** Spreads every value evenly over all the others (a Hadamard transform). */
function scatter(values: Float64Array): void {
  for (let half = 1; half < values.length; half *= 2) {
    for (let start = 0; start < values.length; start += half * 2) {
      for (let i = start; i < start + half; i++) {
        const other = values[i + half];
        values[i + half] = values[i] - other;
        values[i] += other;
      }
    }
  }
}

/** The echo alone: early reflections and a network of sixteen delay lines. */
export function reverberate(
  input: Stereo,
  { ring, damping = 0.35, delay = 0.02, size = 1, loop = false }: Hall,
): Stereo {
  const { length } = input[0];
  const output: Stereo = [new Float32Array(length), new Float32Array(length)];
  const heard = (side: number, i: number) => (i >= 0 ? input[side][i] : loop ? input[side][i + length] : 0);
  const lines = LINE_LENGTHS.map((samples) => new DelayLine(Math.round(samples * size), ring, damping));
  const diffusers = DIFFUSER_LENGTHS.map((lengths) => lengths.map((samples) => new Diffuser(samples)));
  const dice = new Dice('hall');
  const phases = lines.map(() => dice.roll() * TAU);
  // Whole cycles, so that a loop ends as it began.
  const waverCycles = Math.max(1, Math.round((length / SAMPLE_RATE) * 0.31));
  const lag = samplesIn(delay);
  const echoes = new Float64Array(lines.length);

  for (let i = loop ? -Math.min(length, samplesIn(ring + 1)) : 0; i < length; i++) {
    for (let n = 0; n < lines.length; n++) {
      if (i % 32 === 0) lines[n].waver = 8 + 7 * Math.sin(TAU * (waverCycles + (n % 4)) * (i / length) + phases[n]);
      echoes[n] = lines[n].read();
    }
    scatter(echoes);
    for (let side = 0; side < 2; side++) {
      let fed = heard(side, i - lag);
      for (const diffuser of diffusers[side]) fed = diffuser.next(fed);
      let sum = 0;
      for (let n = side; n < lines.length; n += 2) {
        lines[n].write(echoes[n] / 4 + fed * 0.35);
        sum += n & 2 ? -echoes[n] : echoes[n];
      }
      if (i >= 0) output[side][i] = sum / 8;
    }
  }

  for (const { seconds, sameSide, otherSide } of EARLY_REFLECTIONS) {
    const late = samplesIn(seconds * size);
    for (let i = 0; i < length; i++) {
      const left = heard(0, i - late);
      const right = heard(1, i - late);
      output[0][i] += (left * sameSide + right * otherSide * 0.5) / 4;
      output[1][i] += (right * sameSide * 0.9 + left * otherSide * 0.6) / 4;
    }
  }
  return output;
}
