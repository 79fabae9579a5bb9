import { modulo } from '../dsp/signal';
import { BEATS_PER_BAR, readChord, words } from './notation';

export interface Chord {
  beat: number;
  beats: number;
  /** Pitches modulo 12, the root first. */
  tones: number[];
}

/** No string is left ringing for longer, in beats. */
const LONGEST_RING = 8;

/** The chords of a piece, which go round with its loop. */
export class Harmony {
  readonly bars: number;
  private readonly chords: Chord[];

  /** "1 6 4/5 1": one chord a bar, or two with a slash. */
  constructor(text: string, key: number) {
    const bars = words(text);
    this.bars = bars.length;
    this.chords = bars.flatMap((content, bar) =>
      content.split('/').map((name, i, { length }) => ({
        beat: (bar + i / length) * BEATS_PER_BAR,
        beats: BEATS_PER_BAR / length,
        tones: readChord(name).map((semitones) => (semitones + key) % 12),
      })),
    );
  }

  at(beat: number): Chord {
    const inLoop = modulo(beat + 1e-6, this.bars * BEATS_PER_BAR);
    return this.chords.findLast((chord) => chord.beat <= inLoop)!;
  }

  within(fromBar: number, toBar: number): Chord[] {
    return this.chords.filter(({ beat }) => beat >= fromBar * BEATS_PER_BAR && beat < toBar * BEATS_PER_BAR);
  }

  /** The tones of the chord at this beat, upwards from its first root at or above `lowest`. */
  ladder(beat: number, lowest: number): number[] {
    const { tones } = this.at(beat);
    const root = lowest + modulo(tones[0] - lowest, 12);
    return Array.from({ length: 48 }, (_, i) => root + i).filter((pitch) => tones.includes(pitch % 12));
  }

  /** Beats until a chord comes that this pitch would rub against; a player damps the string then. */
  beatsUntilClash(beat: number, pitch: number): number {
    const first = this.at(beat);
    for (let end = first.beat + first.beats; ; end += this.at(end).beats) {
      const rubs = this.at(end).tones.some((tone) => [1, 11].includes(modulo(pitch - tone, 12)));
      if (rubs) return Math.max(0.25, end - beat);
      if (end - beat > LONGEST_RING) return Infinity;
    }
  }
}

/** The pitches round `centre` for a chord, moving as little as can be from those before. */
export function voicing({ tones }: Chord, centre: number, count: number, before?: number[]): number[] {
  const range = Array.from({ length: 28 }, (_, i) => centre - 13 + i).filter((pitch) => tones.includes(pitch % 12));
  const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);
  const cost = (pitches: number[]) =>
    before
      ? sum(pitches.map((pitch, i) => Math.abs(pitch - before[i]))) + 0.15 * Math.abs(pitches[0] - centre + 5)
      : Math.abs(sum(pitches) / count - centre);
  const closeAndOpen = range.flatMap((lowest, i) => [
    range.slice(i, i + count),
    [lowest, ...range.slice(i + 2, i + count + 1)],
  ]);
  return closeAndOpen
    .filter(
      (pitches) =>
        pitches.length === count && tones.slice(0, 3).every((tone) => pitches.some((pitch) => pitch % 12 === tone)),
    )
    .reduce((best, pitches) => (cost(pitches) < cost(best) ? pitches : best));
}
