/*
 * Builds a table with the time of every tick over one loop, and reads the times between ticks off
 * straight lines. The constructor works all the rubato into that table, so `timeOf` merely looks
 * up, and `lengthOf` follows the rubato because it subtracts two such times.
 */
import { modulo, SAMPLE_RATE } from '../dsp/signal';
import { BEATS_PER_BAR } from './notation';
import type { Piece } from './Piece';

/** A multiple of this many samples is a whole number of samples at 48 kHz too. */
const LOOP_GRID = 147;
const TICKS_PER_BEAT = 8;
const PHRASE_BARS = 8;

/** Turns the beats of a piece into seconds. */
export class Timing {
  /** The length of the loop. */
  readonly samples: number;
  /** On average. */
  readonly secondsPerBeat: number;
  private readonly tickTimes: number[];

  constructor({ tempo, rubato = { depth: 0, firstBar: 0 } }: Piece, bars: number) {
    const beats = bars * BEATS_PER_BAR;
    // Rounding to the grid shifts the tempo very slightly, so the seconds per beat are taken from
    // the rounded length.
    this.samples = Math.round((beats * 60 * SAMPLE_RATE) / tempo / LOOP_GRID) * LOOP_GRID;
    this.secondsPerBeat = this.samples / SAMPLE_RATE / beats;

    const elapsed = [0];
    for (let tick = 0; tick < beats * TICKS_PER_BEAT; tick++) {
      const inPhrase = modulo(tick / TICKS_PER_BEAT / BEATS_PER_BAR - rubato.firstBar, PHRASE_BARS) / PHRASE_BARS;
      // Zero for the first 0.8 of a phrase, then rising ever faster towards 1.
      const broadening = (Math.max(0, inPhrase - 0.8) / 0.2) ** 2;
      // With a depth of 0.1, a tick in mid-phrase lasts 0.975 of its plain length, and one at the
      // very end nearly 1.22.
      elapsed.push(elapsed[tick] + 1 + rubato.depth * (2.2 * broadening - 0.25 * Math.sin(Math.PI * inPhrase)));
    }
    // Scaling to the loop's length means that rubato moves beats about but never changes the
    // total.
    this.tickTimes = elapsed.map((time) => (time / elapsed.at(-1)!) * (this.samples / SAMPLE_RATE));
  }

  timeOf(beat: number): number {
    const { tickTimes } = this;
    const ticks = tickTimes.length - 1;
    // Beats outside the loop count as whole rounds: with 256 ticks, beat -1 is round -1, tick 248.
    const rounds = Math.floor((beat * TICKS_PER_BEAT) / ticks);
    const tick = beat * TICKS_PER_BEAT - rounds * ticks;
    const whole = Math.floor(tick);
    return rounds * tickTimes[ticks] + tickTimes[whole] + (tickTimes[whole + 1] - tickTimes[whole]) * (tick - whole);
  }

  lengthOf({ beat, beats }: { beat: number; beats: number }): number {
    return this.timeOf(beat + beats) - this.timeOf(beat);
  }
}
