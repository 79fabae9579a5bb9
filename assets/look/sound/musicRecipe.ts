import type { SoundMeta } from '#engine/assets/formats';
import { json, type Recipe, recipe } from '#look/workshop/index';
import { encodeMp3 } from './dsp/mp3';
import { SAMPLE_RATE, type Signal, samplesIn } from './dsp/signal';
import type { Piece } from './score/Piece';
import { perform } from './score/perform';

/** So much of the loop's end lies before it in the file, and of its start after it: the cut is clean whatever padding a decoder leaves. */
const MARGIN = samplesIn(0.2);
/** In kbit/s: about 0.7 MB a piece. */
const BIT_RATE = 64;

function withMargins(loop: Signal): Signal {
  return new Float32Array(loop.length + 2 * MARGIN).map((_, i) => loop[(i - MARGIN + loop.length) % loop.length]);
}

/** Stores a piece as "a/bgMusic/<clip>" under each of these names. */
export function musicRecipe<Name extends string>(clips: readonly string[], piece: Piece<Name>): Recipe {
  return recipe(`a/bgMusic/${clips[0]}`, { clips, piece }, async () => {
    const loop = perform(piece);
    const data = await encodeMp3(loop.map(withMargins), BIT_RATE);
    const meta: SoundMeta = { loop: [MARGIN / SAMPLE_RATE, (MARGIN + loop[0].length) / SAMPLE_RATE] };
    return clips.map((clip) => [{ file: `a/bgMusic/${clip}.mp3`, data }, json(`a/bgMusic/${clip}.meta`, meta)]);
  });
}
