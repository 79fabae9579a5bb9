import { amplify, fromDecibels, modulo, SAMPLE_RATE, type Signal, samplesIn } from './signal';

/** How much of a level is left after one sample, when it follows with this time constant. */
const inertia = (seconds: number) => Math.exp(-1 / (seconds * SAMPLE_RATE));

/** Compresses a loop gently, two to one, so that quiet bars stay audible at low volume. */
export function compressLoop(channels: readonly Signal[]): void {
  const [threshold, knee, attack, release] = [-24, 6, inertia(0.03), inertia(0.35)];
  const { length } = channels[0];
  let [level, gain] = [1e-6, 1];
  for (let i = -Math.min(length, samplesIn(2)); i < length; i++) {
    let power = 0;
    for (const channel of channels) power += channel[i < 0 ? i + length : i] ** 2 / channels.length;
    level = power + (level - power) * (power > level ? attack : release);
    if (i % 16 === 0) {
      const over = 10 * Math.log10(level + 1e-9) - threshold;
      gain = fromDecibels(-(over > knee ? over : Math.max(0, over + knee) ** 2 / (4 * knee)) / 2);
    }
    if (i >= 0) for (const channel of channels) channel[i] *= gain;
  }
}

const LOOK_AHEAD = samplesIn(0.003);

/** Holds the peaks below the ceiling by turning down just before them. */
function limit(channels: readonly Signal[], ceiling: number, loop: boolean): void {
  const { length } = channels[0];
  const gains = new Float32Array(length).fill(1);
  for (let i = 0; i < length; i++) {
    let peak = 0;
    for (const channel of channels) peak = Math.max(peak, Math.abs(channel[i]));
    if (peak <= ceiling) continue;
    for (let before = i; before > i - LOOK_AHEAD && (loop || before >= 0); before--) {
      const at = modulo(before, length);
      gains[at] = Math.min(gains[at], ceiling / peak);
    }
  }

  const release = inertia(0.12);
  let gain = 1;
  for (let i = loop ? -Math.min(length, SAMPLE_RATE) : 0; i < length; i++) {
    gain = Math.min(gains[i < 0 ? i + length : i], 1 - (1 - gain) * release);
    if (i >= 0) gains[i] = gain;
  }

  const gainAt = (i: number) => gains[i >= 0 ? i : loop ? i + length : 0];
  let windowSum = 0;
  for (let i = -LOOK_AHEAD; i < 0; i++) windowSum += gainAt(i);
  for (let i = 0; i < length; i++) {
    windowSum += gains[i] - gainAt(i - LOOK_AHEAD);
    for (const channel of channels) channel[i] *= windowSum / LOOK_AHEAD;
  }
}

interface Mastering {
  /** Measures the channels, in LUFS. */
  measure(): number;
  loudness: number;
  /** In decibels. */
  ceiling: number;
  loop?: boolean;
}

/** Brings a sound to its loudness. Limiting takes some of that away again, hence several rounds. */
export function master(channels: readonly Signal[], { measure, loudness, ceiling, loop = false }: Mastering): void {
  for (let round = 0; round < 3; round++) {
    const gain = fromDecibels(loudness - measure());
    for (const channel of channels) amplify(channel, gain);
    limit(channels, fromDecibels(ceiling), loop);
  }
}
