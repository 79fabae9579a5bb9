/*
 * Turns written notes into one signal by adding up sine harmonics and laying noise over them. The
 * notes are first written out and become gestures: pitch, force, vibrato and chiff, given block by
 * block. `harmonics` walks the blocks in order, because force, phase, drift and level carry over
 * from one to the next, and returns the pitched sound with a breath amount per block. `sing` then
 * uses that breath to scale the noise, and filters the sum.
 */
import { Biquad, filter } from '../dsp/Biquad';
import type { Dice } from '../dsp/Dice';
import { clamp, frequencyOf, fromDecibels, SAMPLE_RATE, type Signal, TAU } from '../dsp/signal';
import { formantGain, sweptNoise } from '../dsp/sources';
import { BLOCK, BLOCK_RATE, type Gestures, gesturesOf } from './gestures';
import { type SungNote, writeOut } from './ornaments';
import { type Singing, VOICES, type Voice } from './voices';

const HIGHEST_HARMONIC = 14500;

/** A flute or fiddle plays its notes as one continuous voice, with slides, vibrato and breath. */
export function sing(dice: Dice, instrument: Singing, notes: readonly SungNote[]): Signal {
  const voice: Voice = VOICES[instrument];
  const gestures = gesturesOf(voice, notes.flatMap(writeOut));
  const { sound, breath } = harmonics(dice, voice, gestures);

  // The index is held at the last block because a time at the very end of the sound would point
  // one past it.
  const pitchAt = (time: number) => gestures.pitch[Math.min(breath.length - 1, Math.floor(time * BLOCK_RATE))];
  const air = sweptNoise(
    dice,
    sound.length / SAMPLE_RATE,
    (time) => frequencyOf(pitchAt(time)) * voice.breath.harmonic,
    1.3,
  );
  const [band, dull] = [Biquad.of(['bandPass', 3800, 0.6]), Biquad.of(['lowPass', 6500, 0.6])];
  for (let i = 0; i < sound.length; i++) {
    const hiss = dull.next(band.next(dice.spread()));
    sound[i] = sound[i] * 0.3 + (air[i] * 3 + hiss * 0.35) * voice.breath.level * breath[Math.floor(i / BLOCK)];
  }
  return filter(sound, ...(voice.filters ?? []));
}

/** The pitched part of the sound, and block by block how much breath belongs to it. */
function harmonics(dice: Dice, voice: Voice, gestures: Gestures): { sound: Signal; breath: Float32Array } {
  const breath = new Float32Array(gestures.force.length);
  const sound = new Float32Array(breath.length * BLOCK);
  const [levels, changes, shimmer] = [0, 1, 2].map(() => new Float64Array(voice.harmonics.length));
  let [force, phase, vibratoPhase, vibratoDepth, drift, flutter] = [0, 0, 0, 0, 0, 0];

  for (let block = 0; block < breath.length; block++) {
    const wanted = gestures.force[block];
    // Time constants in seconds: a rise uses the attack, a stopped note dies within milliseconds,
    // any other fall uses the release.
    const lag = wanted > force ? voice.attack : gestures.stopped[block] ? 0.009 : voice.release;
    force += (wanted - force) * (1 - Math.exp(-1 / BLOCK_RATE / lag));
    // Skipped blocks stay zero in both arrays. Clearing the levels lets the next note ramp up from
    // silence, and testing `wanted` keeps an attack that starts from zero force from being
    // skipped.
    if (force < 1e-4 && wanted === 0) {
      levels.fill(0);
      continue;
    }
    vibratoDepth += (gestures.vibrato[block] - vibratoDepth) * 0.02;
    drift += 0.006 * (dice.spread(12) - drift);
    flutter += 0.12 * (dice.spread() - flutter);
    vibratoPhase += (TAU * voice.vibrato.rate * (1 + 0.06 * drift)) / BLOCK_RATE;
    const vibrato = Math.sin(vibratoPhase) * vibratoDepth;
    const frequency = frequencyOf(
      gestures.pitch[block] + (voice.vibrato.cents * vibrato + voice.drift * drift + flutter * 3) / 100,
    );
    const level = force * (1 + voice.vibrato.tremble * vibrato * 0.8 + flutter * 0.12);
    const softness = clamp(1 - force);

    for (let n = 0; n < levels.length; n++) {
      // Each harmonic breathes a little on its own.
      shimmer[n] += 0.018 * (dice.spread(14) - shimmer[n]);
      const target = fromDecibels(harmonicDecibels(voice, frequency, n, softness) + shimmer[n]) * level;
      // The step per sample brings the level to its target just as the block ends, so there is no
      // jump, and no click, at block borders.
      changes[n] = (target - levels[n]) / BLOCK;
    }
    breath[block] = force * (0.55 + 0.45 * softness) + gestures.chiff[block] * wanted * 1.1;
    for (let i = block * BLOCK; i < (block + 1) * BLOCK; i++) {
      phase += (TAU * frequency) / SAMPLE_RATE;
      sound[i] = nextSample(phase, levels, changes);
    }
    // Harmonics are whole multiples of the phase, so dropping full turns changes none of them and
    // keeps the number small and precise.
    phase %= TAU;
  }
  return { sound, breath };
}

function harmonicDecibels(voice: Voice, fundamental: number, n: number, softness: number): number {
  const frequency = fundamental * (n + 1);
  if (frequency >= HIGHEST_HARMONIC) return -Infinity;
  // Pipes grow purer as they climb.
  const purity = voice.bowed ? 0 : 4 * Math.max(0, Math.log2(fundamental / 650));
  const fading = 14 * Math.max(0, Math.log2(frequency / (voice.top ?? 7500)));
  return voice.harmonics[n] - (voice.softening * softness + purity) * n + formantGain(voice.body, frequency) - fading;
}

/** Moves the levels on and sums the harmonics; each sine follows from the two before it. */
function nextSample(phase: number, levels: Float64Array, changes: Float64Array): number {
  // Uses sin((k+1)x) = 2cos(x)sin(kx) - sin((k-1)x), so a sample costs one sine and one cosine
  // however many harmonics there are. `sineBefore` starts as sin(0).
  const twiceCos = 2 * Math.cos(phase);
  let sine = Math.sin(phase);
  let sineBefore = 0;
  let sum = 0;
  for (let n = 0; n < levels.length; n++) {
    levels[n] += changes[n];
    sum += levels[n] * sine;
    const following = twiceCos * sine - sineBefore;
    sineBefore = sine;
    sine = following;
  }
  return sum;
}
