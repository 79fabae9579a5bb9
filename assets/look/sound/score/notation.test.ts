/*
 * Pins down how `readMelody` counts beats and pitches, and which texts it refuses.
 */
import { expect, test } from 'vitest';
import { readMelody } from './notation';

// The first "-" makes the grace note two beats long across the bar line; the second follows a rest
// and just moves the time on to beat 7.
test('notes are held over a bar line, and a held rest lengthens no note', () => {
  expect(readMelody(`5,. #4_ 0 1'g | - b7__ 0__ 0_ - 1`)).toEqual([
    { beat: 0, beats: 1.5, semitones: -5 },
    { beat: 1.5, beats: 0.5, semitones: 6 },
    { beat: 3, beats: 2, semitones: 12, ornament: 'grace' },
    { beat: 5, beats: 0.25, semitones: 10 },
    { beat: 7, beats: 1, semitones: 0 },
  ]);
});

test.each([
  ['1 2 3 | 1 2 3 4 5', 'The bar "1 2 3" has 3 beats'],
  ['1 2 3 4 | 1_', 'The bar "1_" has 0.5 beats'],
  ['1 2 8 4', 'Cannot read the note "8"'],
  ['1 2 3x 4', 'Cannot read the note "3x"'],
])('"%s" is refused', (text, message) => {
  expect(() => readMelody(text)).toThrow(message);
});
