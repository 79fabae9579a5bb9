import { filter } from '../dsp/Biquad';
import { Dice } from '../dsp/Dice';
import { master } from '../dsp/dynamics';
import { reverberate } from '../dsp/hall';
import { greatestLoudness } from '../dsp/loudness';
import { amplify, fadeEnds, mixInto, peakOf, type Signal, samplesIn, silence } from '../dsp/signal';

/** A sound within an effect, with its start in seconds. */
export type Layer = readonly [sound: Signal, start?: number, gain?: number];

/** A short mono sound. */
export interface Effect {
  /** Of its loudest moment in LUFS: -31 to -22 for the interface, up to -15 for rewards and blows. */
  loudness: number;
  /** Its share of full volume, which is worked into the file. */
  volume: number;
  /** What its layers ring beyond this is cut off; a room adds its echo. */
  seconds: number;
  room?: { wet: number; ring: number };
  layers(dice: Dice): Layer[];
}

export function stack(seconds: number, layers: readonly Layer[]): Signal {
  const sum = silence(seconds);
  for (const [sound, start = 0, gain = 1] of layers) mixInto(sum, sound, gain, start);
  return sum;
}

function inRoom(dry: Signal, { wet, ring }: NonNullable<Effect['room']>): Signal {
  const sound = mixInto(new Float32Array(dry.length + samplesIn(ring * 0.8)), dry);
  const send = filter(sound.slice(), ['highPass', 250, 0.7]);
  for (const echo of reverberate([send, send], { ring, delay: 0.004, size: 0.5 })) mixInto(sound, echo, wet);
  return sound;
}

/** Without the silence at both ends, so that it answers a tap at once. */
function trimmed(sound: Signal): Signal {
  const peak = peakOf(sound);
  const [runUp, runOut] = [8, 400];
  const first = sound.findIndex((sample) => Math.abs(sample) >= peak * 0.012);
  const last = sound.findLastIndex((sample) => Math.abs(sample) >= peak * 0.0016);
  const kept = sound.slice(Math.max(0, first - runUp), last + runOut);
  return fadeEnds(kept, runUp, Math.min(Math.floor(kept.length / 4), 1200));
}

export function renderEffect({ loudness, volume, seconds, room, layers }: Effect, seed: string): Signal {
  const dry = stack(seconds, layers(new Dice(seed)));
  const sound = trimmed(filter(room ? inRoom(dry, room) : dry, ['highPass', 38, 0.7]));
  master([sound], { measure: () => greatestLoudness(sound), loudness, ceiling: -2.5 });
  return amplify(sound, volume);
}
