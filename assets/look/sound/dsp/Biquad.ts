/*
 * Filters sound in place with second-order sections. A Filter tuple becomes coefficients in
 * Biquad.of, and run then feeds the samples through next one by one. Each Biquad remembers its
 * last two inputs and outputs, so it belongs to one channel and must get its samples in order.
 */
import { clamp, SAMPLE_RATE, type Signal, TAU } from './signal';

export type Filter = readonly [
  kind: 'lowPass' | 'highPass' | 'bandPass' | 'peak' | 'lowShelf' | 'highShelf',
  frequency: number,
  sharpness: number,
  decibels?: number,
];

type Coefficients = readonly [b0: number, b1: number, b2: number, a0: number, a1: number, a2: number];

/** A second-order filter. */
export class Biquad {
  private readonly weights: Float64Array;
  private in1 = 0;
  private in2 = 0;
  private out1 = 0;
  private out2 = 0;

  constructor(coefficients: Coefficients) {
    // Dividing by a0 makes weights[3] equal to 1, which is why next leaves it out.
    this.weights = Float64Array.from(coefficients, (value) => value / coefficients[3]);
  }

  static of([kind, frequency, sharpness, decibels = 0]: Filter): Biquad {
    // The clamp keeps the angle between 0 and pi, so the sine in alpha stays above zero.
    const angle = (TAU * clamp(frequency, 5, SAMPLE_RATE * 0.49)) / SAMPLE_RATE;
    const cos = Math.cos(angle);
    const alpha = Math.sin(angle) / (2 * sharpness);
    // This is the square root of the amplitude factor: 6 dB gives 1.41, and a peak reaches 1.41 *
    // 1.41, about 2, at its centre.
    const gain = 10 ** (decibels / 40);
    const poles = [1 + alpha, -2 * cos, 1 - alpha] as const;
    if (kind === 'lowPass') return new Biquad([(1 - cos) / 2, 1 - cos, (1 - cos) / 2, ...poles]);
    if (kind === 'highPass') return new Biquad([(1 + cos) / 2, -1 - cos, (1 + cos) / 2, ...poles]);
    if (kind === 'bandPass') return new Biquad([alpha, 0, -alpha, ...poles]);
    if (kind === 'peak')
      return new Biquad([1 + alpha * gain, -2 * cos, 1 - alpha * gain, 1 + alpha / gain, -2 * cos, 1 - alpha / gain]);
    // A high shelf is a low shelf mirrored in frequency: the cosine and both middle coefficients
    // change sign.
    const side = kind === 'lowShelf' ? 1 : -1;
    const slope = 2 * Math.sqrt(gain) * alpha;
    const [sum, difference, turned] = [gain + 1, gain - 1, side * cos];
    return new Biquad([
      gain * (sum - difference * turned + slope),
      side * 2 * gain * (difference - sum * turned),
      gain * (sum - difference * turned - slope),
      sum + difference * turned + slope,
      -side * 2 * (difference + sum * turned),
      sum + difference * turned - slope,
    ]);
  }

  next(input: number): number {
    const { weights } = this;
    const output =
      weights[0] * input +
      weights[1] * this.in1 +
      weights[2] * this.in2 -
      weights[4] * this.out1 -
      weights[5] * this.out2;
    // The older values must move first, or in2 and out2 would merely repeat the newest sample.
    this.in2 = this.in1;
    this.in1 = input;
    this.out2 = this.out1;
    this.out1 = output;
    return output;
  }

  run(signal: Signal): Signal {
    for (let i = 0; i < signal.length; i++) signal[i] = this.next(signal[i]);
    return signal;
  }
}

export function filter(signal: Signal, ...filters: readonly Filter[]): Signal {
  for (const each of filters) Biquad.of(each).run(signal);
  return signal;
}

/** Each filter hears the end of the loop first, so that no seam comes of it. */
export function filterLoop(signal: Signal, ...filters: readonly Filter[]): Signal {
  for (const each of filters) {
    const biquad = Biquad.of(each);
    // The slice is a copy, so this pass over the last second only fills the filter's memory. A
    // loop shorter than a second is run through whole.
    biquad.run(signal.slice(-SAMPLE_RATE));
    biquad.run(signal);
  }
  return signal;
}
