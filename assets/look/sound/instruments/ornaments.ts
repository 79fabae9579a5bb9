/** The signs that may follow a written note. */
export const ORNAMENTS = {
  g: 'grace',
  t: 'trill',
  /** Sinks to the scale's next tone below. */
  w: 'sink',
  '/': 'slideIn',
  '\\': 'fallOff',
  /** A long slide from the note before. */
  s: 'slide',
  '>': 'accent',
  /** On plucked strings only. */
  '%': 'tremolo',
} as const;

/** `flick` is one of the quick notes of a trill. */
export type Ornament = (typeof ORNAMENTS)[keyof typeof ORNAMENTS] | 'flick';

/** A note of a flute or fiddle, in seconds. */
export interface SungNote {
  start: number;
  length: number;
  pitch: number;
  force: number;
  /** Joined to the note before without tongue or change of bow. */
  slurred?: boolean;
  ornament?: Ornament;
  /** Semitones to the scale's next tones. */
  up: number;
  down: number;
}

/** Writes an ornament out as the short notes that a player would play. */
export function writeOut(note: SungNote): SungNote[] {
  const { ornament, length, pitch, force } = note;
  const stretch = (from: number, to: number, changes: Partial<SungNote> = {}): SungNote => ({
    ...note,
    start: note.start + from,
    length: to - from,
    slurred: from > 0 || note.slurred,
    ornament: undefined,
    ...changes,
  });

  if (ornament === 'grace' && length > 0.15) {
    const grace = Math.min(0.07, length / 4);
    return [stretch(0, grace, { pitch: pitch + note.up, force: force * 0.9 }), stretch(grace, length)];
  }
  if (ornament === 'sink' && length > 0.5) {
    const held = length * 0.72;
    return [
      stretch(0, held),
      stretch(held, length, { pitch: pitch - note.down, force: force * 0.75, ornament: 'slide' }),
    ];
  }
  if (ornament === 'trill' && length > 0.3) {
    // The note is held first, then trilled faster and faster, at most a whole tone wide.
    const notes = [stretch(0, length / 4)];
    for (let from = length / 4; from < length - 0.05; ) {
      const to = from + 0.1 - (0.03 * from) / length;
      const isLast = to >= length - 0.05;
      const step = notes.length % 2 && !isLast ? Math.min(note.up, 2) : 0;
      notes.push(
        stretch(from, isLast ? length : to, {
          pitch: pitch + step,
          force: force * (0.85 + (0.15 * from) / length),
          ornament: 'flick',
        }),
      );
      from = to;
    }
    return notes;
  }
  return [note];
}
