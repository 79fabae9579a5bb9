/*
 * Turns a line of notes into curves that say, for every block of samples, how the player blows or
 * bows. The arrays are made once for the whole line, and the notes are then written into them one
 * after another, each knowing the neighbours that share its breath. Notes must come in order of
 * time, because a later note overwrites the pitch that an earlier one left behind its end.
 */
import { ease, SAMPLE_RATE } from '../dsp/signal';
import type { SungNote } from './ornaments';
import type { Voice } from './voices';

/** Samples from one gesture to the next. */
export const BLOCK = 32;
export const BLOCK_RATE = SAMPLE_RATE / BLOCK;
/** Notes nearer to each other than this are played in one breath. */
const BREATH_GAP = 0.02;

/** What the player does, block by block. */
export interface Gestures {
  /**
   * In semitones, with slides and scoops included.
   */
  pitch: Float32Array;
  force: Float32Array;
  /**
   * A share from none to full, not a depth in cents.
   */
  vibrato: Float32Array;
  /** The hiss at the start of a note. */
  chiff: Float32Array;
  /** 1 while the tongue or a change of bow stops the sound. */
  stopped: Uint8Array;
}

export function gesturesOf(voice: Voice, notes: readonly SungNote[]): Gestures {
  // Needs at least one note. The extra half second leaves room for the 0.25 seconds in which the
  // last pitch is held on.
  const count = Math.ceil((Math.max(...notes.map(endOf)) + 0.5) * BLOCK_RATE);
  const track = () => new Float32Array(count);
  const gestures = {
    pitch: track().fill(notes[0].pitch),
    force: track(),
    vibrato: track(),
    chiff: track(),
    stopped: new Uint8Array(count),
  };
  for (const [i, note] of notes.entries()) {
    const [before, after] = [notes[i - 1], notes[i + 1]];
    // Overlapping notes give a negative gap and count as one breath too.
    const previous = before && note.start - endOf(before) < BREATH_GAP ? before : undefined;
    const next = after && after.start - endOf(note) <= BREATH_GAP ? after : undefined;
    play(gestures, voice, note, previous, next);
  }
  return gestures;
}

const endOf = (note: SungNote) => note.start + note.length;

function play(gestures: Gestures, voice: Voice, note: SungNote, previous?: SungNote, next?: SungNote): void {
  const { length, ornament } = note;
  // A slur has no effect after a breath, as there is no note to join.
  const slurred = Boolean(previous && note.slurred);
  const from = previous?.pitch ?? note.pitch;
  const leap = Math.abs(note.pitch - from);
  // Wider slurs take longer: a leap of 5 semitones glides 1.6 times as long as `voice.glide`.
  let glide = voice.glide * (slurred ? 1 + leap * 0.12 : 0.4);
  if (ornament === 'slide') glide = Math.min(length * 0.6, 0.16 + leap * 0.012);
  if (ornament === 'flick') glide = 0.012;
  // Short notes lose at most a quarter to the stop: 0.1 seconds gives 0.025.
  const stopTime = next && !next.slurred ? Math.min(0.045, length / 4) : 0;
  // A repeated pitch is stopped almost completely, since nothing else would separate the two
  // notes.
  const stoppedForce = next?.pitch === note.pitch ? 0.04 : voice.bowed ? 0.4 : 0.12;
  const first = Math.round(note.start * BLOCK_RATE);
  const end = Math.round(endOf(note) * BLOCK_RATE);
  // Only the pitch runs on here, so the fading sound does not jump back to the first note's pitch
  // that fills the array.
  const dyingAway = next ? 0 : Math.round(0.25 * BLOCK_RATE);

  for (let block = first; block < end + dyingAway; block++) {
    const time = (block - first) / BLOCK_RATE;
    const progress = time / length;
    let pitch = from + (note.pitch - from) * ease(time / glide);
    if (!slurred) pitch -= (voice.scoop / 100) * Math.exp(-time / 0.03);
    if (ornament === 'slideIn') pitch -= 2 * (1 - ease(time / Math.min(0.2, length / 2)));
    if (ornament === 'fallOff') pitch -= 2.5 * ease((progress - 0.7) / 0.35);
    gestures.pitch[block] = pitch;
    if (block >= end) continue;

    // Long notes swell from 0.8 to about 1.04 near the middle and end near 0.87; short ones just
    // sink by a tenth.
    let force =
      note.force *
      (length > 0.7 ? 0.8 + 0.24 * Math.sin(Math.PI * Math.min(1, progress * 1.1) * 0.9) : 1 - 0.1 * progress);
    if (stopTime && length - time < stopTime) {
      force *= stoppedForce;
      gestures.stopped[block] = 1;
    }
    if (slurred && time < 0.03) force *= 1 - voice.dip;
    // Before a breath the force ends early, ahead of the note's written end.
    if (!next && length - time < voice.release * 0.8) force = 0;
    if (ornament === 'accent') force *= 1 + 0.3 * Math.exp(-time / 0.08);
    gestures.force[block] = force;
    // Vibrato waits 0.16 seconds and then grows over 0.4; notes up to 0.32 have none.
    gestures.vibrato[block] = length > 0.32 ? ease((time - 0.16) / 0.4) : 0;
    gestures.chiff[block] = slurred ? 0.3 * Math.exp(-time / 0.02) : Math.exp(-time / 0.035);
  }
}
