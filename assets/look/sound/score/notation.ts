/**
 * Numbered notation as text; each word is a note, given by its degree in the major scale.
 *
 *     5  one beat      5_ half a beat    5__ a quarter    5. one and a half    -  one beat longer    0 a rest
 *     1' an octave up  5, an octave down #4 b7 raised, lowered                 |  a bar line, which is checked
 *
 * One sign of `ORNAMENTS` may follow.
 */
import { modulo } from '../dsp/signal';
import { ORNAMENTS, type Ornament } from '../instruments/ornaments';

export const BEATS_PER_BAR = 4;

const MAJOR = [0, 2, 4, 5, 7, 9, 11];
const PENTATONIC = [0, 2, 4, 7, 9];
const NOTE = /^([#b]?[0-7])('*)(,*)(_*)(\.?)(.?)$/;

export interface WrittenNote {
  beat: number;
  beats: number;
  /** Above the key note. */
  semitones: number;
  ornament?: Ornament;
}

export const words = (text: string) => text.trim().split(/\s+/);

/** Semitones above the key note for so many steps of the pentatonic scale. */
export const pentatonic = (steps: number) => PENTATONIC[modulo(steps, 5)] + 12 * Math.floor(steps / 5);

/** Semitones to the next tone of the pentatonic scale above (1) or below (-1). */
export function toNeighbour(semitones: number, direction: 1 | -1): number {
  let distance = 1;
  while (!PENTATONIC.includes(modulo(semitones + distance * direction, 12))) distance++;
  return distance;
}

function semitonesOf(degree: string): number {
  return MAJOR[Number(degree.at(-1)) - 1] + Number(degree[0] === '#') - Number(degree[0] === 'b');
}

export function readMelody(text: string): WrittenNote[] {
  const notes: WrittenNote[] = [];
  let sounding: WrittenNote | undefined;
  let beat = 0;
  for (const [bar, content] of text.split('|').entries()) {
    for (const word of words(content)) {
      if (word === '-') {
        if (sounding) sounding.beats++;
        beat++;
        continue;
      }
      const [, degree, ups, downs, halves, dot, sign] = NOTE.exec(word) ?? [];
      const ornament = (ORNAMENTS as Record<string, Ornament | undefined>)[sign];
      if (!degree || (sign && !ornament)) throw new Error(`Cannot read the note "${word}"`);
      const beats = 0.5 ** halves.length * (dot ? 1.5 : 1);
      sounding =
        degree === '0'
          ? undefined
          : { beat, beats, ornament, semitones: semitonesOf(degree) + 12 * (ups.length - downs.length) };
      if (sounding) notes.push(sounding);
      beat += beats;
    }
    if (beat !== (bar + 1) * BEATS_PER_BAR)
      throw new Error(`The bar "${content.trim()}" has ${beat - bar * BEATS_PER_BAR} beats`);
  }
  return notes;
}

/** Named by their root. Those with "s" avoid the 4th and 7th degree and suit pentatonic tunes. */
const CHORDS: Record<string, string | undefined> = {
  '1': '1 3 5',
  '1s': '1 2 5',
  '2': '2 4 6',
  '2s': '2 5 6',
  '3': '3 5 7',
  '3s': '3 6 7',
  '3M': '3 #5 7',
  '4': '4 6 1',
  '4+': '4 6 1 5',
  '5': '5 7 2',
  '5s': '5 1 2',
  '6': '6 1 3',
  '65': '6 3',
  b7: 'b7 2 4',
};

/** The chord's tones in semitones above the key note, the root first. */
export function readChord(name: string): number[] {
  const degrees = CHORDS[name];
  if (!degrees) throw new Error(`There is no chord "${name}"`);
  return words(degrees).map(semitonesOf);
}
