/*
 * Decodes the stored clips themselves and checks what a listener would notice: a jump where the
 * music loops, a late start or clipping. Both tests go through `decode`, which also fails on any
 * decoding error and looks at the first channel alone.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { MPEGDecoder } from 'mpg123-decoder';
import { expect, test } from 'vitest';
import type { SoundMeta } from '#engine/assets/formats';
import { STORE } from '#look/workshop/places';
import { bgMusicBackup, effSound } from '#m/mgr/sounds';
import { peakOf, type Signal, samplesIn } from './dsp/signal';

async function decode(path: string): Promise<Signal> {
  const decoder = new MPEGDecoder();
  await decoder.ready;
  const { channelData, errors } = decoder.decode(readFileSync(join(STORE, `${path}.mp3`)));
  // Freed before the check, so that a failing clip does not keep the decoder's memory.
  decoder.free();
  expect(errors).toEqual([]);
  return channelData[0];
}

const energyOf = (signal: Signal) => signal.reduce((sum, sample) => sum + sample * sample, 0);
/**
 * Rows may share a name; the set tests each piece once.
 */
const musicNames = new Set(Object.values(bgMusicBackup).map((row) => row.Name));

test.each([...musicNames])('the music %s sounds the same round both ends of its loop', async (name) => {
  const path = `a/bgMusic/${name}`;
  const sound = await decode(path);
  const { loop }: SoundMeta = JSON.parse(readFileSync(join(STORE, `${path}.meta.json`), 'utf8'));
  // Takes 0.2 s around each loop point. If the two stretches match, jumping from the end to the
  // start goes unheard.
  const [start, end] = loop!.map((time) => sound.subarray(samplesIn(time - 0.1), samplesIn(time + 0.1)));
  // What remains is the encoder's noise.
  expect(energyOf(start.map((sample, i) => sample - end[i])) / energyOf(start)).toBeLessThan(0.05);
});

test('every effect id has a clip that starts at once and does not clip', async () => {
  for (const { path } of effSound) {
    const sound = await decode(path);
    const peak = peakOf(sound);
    expect(peak, path).toBeLessThan(1);
    // Within 10 ms the clip must pass a hundredth of its peak. An entirely silent clip fails here
    // as well.
    expect(peakOf(sound.subarray(0, samplesIn(0.01))), path).toBeGreaterThan(peak / 100);
  }
});
