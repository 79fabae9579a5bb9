/** Loudness in LUFS, as ITU-R BS.1770 measures it. */
import { Biquad } from './Biquad';
import { SAMPLE_RATE, type Signal, samplesIn } from './signal';

const BLOCK = samplesIn(0.4);
const SILENCE = -70;

/**
 * The tiny addend keeps the logarithm finite for zero power, which comes out near -120.7.
 */
const toLoudness = (power: number) => -0.691 + 10 * Math.log10(power + 1e-12);
const mean = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / values.length;

/** A copy as the ear weighs it: more treble, no rumble. */
function weighted(signal: Signal): Signal {
  // Prewarps the frequency with a tangent and gives the parts that both filters below share; poles
  // are their a0, a1 and a2.
  const stage = (frequency: number, sharpness: number) => {
    const k = Math.tan((Math.PI * frequency) / SAMPLE_RATE);
    const [square, width] = [k * k, k / sharpness];
    return { square, width, poles: [1 + width + square, 2 * (square - 1), 1 - width + square] as const };
  };
  const { square, width, poles } = stage(1681.974450955533, 0.7071752369554196);
  const treble = 10 ** (3.999843853973347 / 20);
  const middle = treble ** 0.4996667741545416 * width;
  const shelf = new Biquad([treble + middle + square, 2 * (square - treble), treble - middle + square, ...poles]);
  const low = stage(38.13547087602444, 0.5003270373238773).poles;
  // The slice protects the caller's signal, because run overwrites its input.
  return new Biquad([low[0], -2 * low[0], low[0], ...low]).run(shelf.run(signal.slice()));
}

function blockPowers(channels: readonly Signal[], hopSeconds: number): number[] {
  const { length } = channels[0];
  const heard = channels.map(weighted);
  // Entry i holds the energy of all channels before sample i, so any block costs one subtraction,
  // however much the blocks overlap.
  const energyBefore = new Float64Array(length + 1);
  for (let i = 0; i < length; i++) {
    energyBefore[i + 1] = energyBefore[i];
    for (const channel of heard) energyBefore[i + 1] += channel[i] * channel[i];
  }
  const powers = [];
  // Accepting start 0 gives a short sound one block too. It is still divided by the full BLOCK, so
  // 0.2 s of sound reads about 3 dB lower than its own average.
  for (let start = 0; start === 0 || start + BLOCK <= length; start += samplesIn(hopSeconds)) {
    powers.push((energyBefore[Math.min(length, start + BLOCK)] - energyBefore[start]) / BLOCK);
  }
  return powers;
}

/** Over the whole length, leaving out the pauses. */
export function overallLoudness(channels: readonly Signal[]): number {
  const audible = blockPowers(channels, 0.1).filter((power) => toLoudness(power) > SILENCE);
  if (audible.length === 0) return SILENCE;
  // The second gate is relative: if the audible blocks average -20, those at -30 or below are
  // dropped. Averages are taken over power, not decibels.
  const pause = toLoudness(mean(audible)) - 10;
  return toLoudness(mean(audible.filter((power) => toLoudness(power) > pause)));
}

/** Of its loudest 400 ms, played on two speakers: what counts for a short effect. */
export function greatestLoudness(signal: Signal): number {
  // Two speakers with the same signal double the power, which adds 3 dB.
  return toLoudness(2 * Math.max(...blockPowers([signal], 0.02)));
}
