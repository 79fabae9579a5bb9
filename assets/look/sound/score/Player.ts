import type { Filter } from '../dsp/Biquad';
import type { Dice } from '../dsp/Dice';
import type { Ensemble } from '../instruments/ensembles';
import type { Ornament } from '../instruments/ornaments';
import type { Plucked } from '../instruments/plucked';
import type { Singing } from '../instruments/voices';
import { type Harmony, voicing } from './Harmony';
import { BEATS_PER_BAR, pentatonic, readMelody, toNeighbour, words } from './notation';
import type { Stroke } from './strokes';

export type Percussion = 'drum' | 'wood' | 'gong' | 'cymbals' | 'wind';
export type Instrument = Singing | Plucked | Ensemble | 'bianzhong' | 'chime' | Percussion;

/** Where a player sits in the mix. */
export interface Seat {
  instrument: Instrument;
  /** Against the instrument's usual level. */
  decibels?: number;
  /** From -1 on the left to 1 on the right. */
  pan?: number;
  /** Its share of the hall. */
  send: number;
  filters?: Filter[];
  /** Seconds for which plucked strings are left to ring. */
  ring?: number;
  /** Seconds that an ensemble takes to come in. */
  attack?: number;
  /** Seconds by which an ensemble starts ahead of the beat, so that it is heard on it. */
  early?: number;
}

export interface Note {
  beat: number;
  beats: number;
  pitch: number;
  force: number;
  /** Present in a written melody. */
  phrasing?: { ornament?: Ornament; slurred: boolean; up: number; down: number };
  /** Present for percussion. */
  stroke?: Stroke;
}

/** What all players of a piece share. */
export interface Band {
  key: number;
  harmony: Harmony;
  dice: Dice;
  /** The share of their length for which short notes are held. */
  articulation: number;
  levelAt(beat: number): number;
}

/** The first bar, and the bar after the last. */
export type Bars = readonly [from: number, to: number];

const STROKE_FORCES: Record<string, number> = { X: 1, x: 0.7, o: 0.42 };

/** One player's notes, and the patterns in which they are written down. */
export class Player {
  readonly notes: Note[] = [];

  constructor(
    readonly seat: Seat,
    private readonly band: Band,
  ) {}

  note(beat: number, beats: number, pitch: number, force: number, more?: Pick<Note, 'phrasing' | 'stroke'>): void {
    this.notes.push({ beat, beats, pitch, force: force * this.band.levelAt(beat), ...more });
  }

  /** Strong beats and high notes come out a little louder, and notes off the beat are slurred. */
  melody(bar: number, text: string, force: number, octave = 0): void {
    const notes = readMelody(text);
    const middle = notes.reduce((sum, { semitones }) => sum + semitones, 0) / notes.length;
    for (const [i, { beat, beats, semitones, ornament }] of notes.entries()) {
      const next = notes[i + 1];
      const endsPhrase = !next || next.beat - beat - beats > 0.2;
      const stress = 0.9 + (beat % 2 === 0 ? 0.08 : 0) + (semitones - middle) * 0.009 - (endsPhrase ? 0.05 : 0);
      const detached = beats <= 1 && (!next || next.beat % 1 === 0);
      const phrasing = {
        ornament,
        slurred: ornament === 'slide' || beat % 1 !== 0,
        up: toNeighbour(semitones, 1),
        down: toNeighbour(semitones, -1),
      };
      const held = detached ? beats * this.band.articulation : beats;
      this.note(bar * BEATS_PER_BAR + beat, held, this.band.key + semitones + 12 * octave, force * stress, {
        phrasing,
      });
    }
  }

  /** Broken chords: "0 2 . 3" counts chord tones from the root; a dot rests. */
  arpeggio(
    bars: Bars,
    pattern: string,
    { lowest, force, beats }: { lowest: number; force: number; beats: number },
  ): void {
    for (const { sign, beat } of spreadOver(bars, pattern, words)) {
      const stress = beat % BEATS_PER_BAR === 0 ? 0.12 : beat % 1 === 0 ? 0 : -0.12;
      this.note(
        beat,
        beats,
        this.band.harmony.ladder(beat, lowest)[Number(sign)],
        force * (1 + stress + this.band.dice.spread(0.06)),
      );
    }
  }

  /** Held chords; `gap` is the beats of silence before each next one. */
  chords(
    bars: Bars,
    { centre, force, voices = 3, gap = 0 }: { centre: number; force: number; voices?: number; gap?: number },
  ): void {
    let pitches: number[] | undefined;
    for (const chord of this.band.harmony.within(...bars)) {
      pitches = voicing(chord, centre, voices, pitches);
      for (const pitch of pitches) this.note(chord.beat, chord.beats - gap, pitch, force);
    }
  }

  /** "r - f o": root, held on, fifth, octave; a dot rests. A held note follows a change of chord. */
  bass(bars: Bars, pattern: string, { lowest, force }: { lowest: number; force: number }): void {
    const { harmony } = this.band;
    for (const { sign, beat, beats } of spreadOver(bars, pattern, words)) {
      const chord = harmony.at(beat);
      const [root] = harmony.ladder(beat, lowest);
      const fifth = root + (chord.tones.includes((root + 7) % 12) ? 7 : 12);
      const pitch = sign === 'f' ? fifth - (fifth > lowest + 14 ? 12 : 0) : root + (sign === 'o' ? 12 : 0);
      const stressed = force * (beat % BEATS_PER_BAR === 0 ? 1 : 0.88);
      const held = Math.min(beats, chord.beat + chord.beats - beat);
      this.note(beat, held, pitch, stressed);
      if (beats - held >= 1)
        this.note(beat + held, beats - held, harmony.ladder(beat + held, lowest)[0], stressed * 0.92);
    }
  }

  /** A sweep over the strings, between two steps of the pentatonic scale; `growth` is how much softer it starts. */
  glissando(beat: number, beats: number, [from, to]: readonly [number, number], force: number, growth = 0.5): void {
    const count = Math.abs(to - from);
    for (let i = 0; i <= count; i++) {
      const progress = i / count;
      const pitch = this.band.key + pentatonic(from + i * Math.sign(to - from));
      this.note(
        beat + beats * (0.85 * progress + 0.15 * progress * progress),
        2.5,
        pitch,
        force * (1 - growth + growth * progress),
      );
    }
  }

  /** "X..xo.x.": accent, normal, soft; a dot rests. */
  rhythm(bars: Bars, pattern: string, stroke: Stroke, force: number): void {
    for (const { sign, beat } of spreadOver(bars, pattern, (bar) => [...bar])) {
      this.strike([beat], stroke, force * STROKE_FORCES[sign] * (1 + this.band.dice.spread(0.06)));
    }
  }

  strike(beats: readonly number[], stroke: Stroke, force: number): void {
    for (const beat of beats) this.note(beat, 1, 0, force, { stroke });
  }
}

/** Repeats a pattern, whose bars are parted by "|" and divided evenly among their signs. */
function* spreadOver([from, to]: Bars, pattern: string, signsOf: (bar: string) => string[]) {
  const cycle = pattern.split('|').map(signsOf);
  for (let bar = from; bar < to; bar++) {
    const signs = cycle[(bar - from) % cycle.length];
    const step = BEATS_PER_BAR / signs.length;
    for (const [i, sign] of signs.entries()) {
      if (sign === '.' || sign === '-') continue;
      let steps = 1;
      while (signs[i + steps] === '-') steps++;
      yield { sign, beat: bar * BEATS_PER_BAR + i * step, beats: steps * step };
    }
  }
}
