/*
 * Renders the notes of one seat into a pair of channels as long as the loop. `record` chooses by
 * instrument between one sung line for the whole part and notes plucked, held or struck one at a
 * time, and these ways all end in `add`, which mixes into the shared channels. The filters run
 * last, over the sum of the notes. The channels are filled in place and handed out, so a second
 * `record` on the same take would pile new notes onto filtered sound.
 */
import { type Filter, filterLoop } from '../dsp/Biquad';
import type { Dice } from '../dsp/Dice';
import { type Course, clamp, modulo, type Signal, type Stereo, samplesIn } from '../dsp/signal';
import { ENSEMBLES, hold } from '../instruments/ensembles';
import { PLUCKED, type Plucked, pluck, slideIn, vibrato } from '../instruments/plucked';
import { sing } from '../instruments/sing';
import { bianzhong, chime } from '../instruments/struck';
import { type Singing, VOICES } from '../instruments/voices';
import type { Harmony } from './Harmony';
import type { Note, Seat } from './Player';
import type { Timing } from './Timing';

/**
 * Narrows the instrument's type along with the check, so that the branches of `record` can pass it
 * on without a cast.
 */
const isIn = <Table extends object>(table: Table, name: PropertyKey): name is keyof Table => name in table;

/** The recording of one player. It is a circle: what rings past its end sounds at its beginning. */
export class Take {
  private readonly channels: Stereo;
  private readonly pan: number;

  constructor(
    private readonly seat: Seat,
    private readonly timing: Timing,
    private readonly harmony: Harmony,
    private readonly dice: Dice,
  ) {
    this.channels = [new Float32Array(timing.samples), new Float32Array(timing.samples)];
    this.pan = seat.pan ?? 0;
  }

  record(written: readonly Note[]): Stereo {
    const { instrument, attack, early = 0, filters = [] } = this.seat;
    const { dice, timing } = this;
    // A sorted copy leaves the player's own list alone. It also spends the dice in order of time,
    // however the piece wrote its notes down.
    const notes = written.toSorted((a, b) => a.beat - b.beat);
    if (isIn(VOICES, instrument)) {
      this.sing(instrument, notes);
    } else if (isIn(PLUCKED, instrument)) {
      for (const note of notes) this.pluck(instrument, note);
    } else if (isIn(ENSEMBLES, instrument)) {
      for (const note of notes) {
        const sound = hold(dice, instrument, { ...note, seconds: timing.lengthOf(note), attack });
        // Near the loop's start this time can be negative; `add` then begins the sound at the
        // loop's end.
        this.add(sound, timing.timeOf(note.beat) - early, this.pan);
      }
    } else {
      for (const note of notes) {
        const sound = this.struck(note);
        this.add([sound, sound], timing.timeOf(note.beat) + dice.spread(0.004), this.pan + (note.stroke?.pan ?? 0));
      }
    }
    // The body is applied once to the sum of the notes, after the dry plucks are all in place, and
    // the seat's own filters follow it.
    const body: Filter[] = isIn(PLUCKED, instrument) ? PLUCKED[instrument].body : [];
    for (const channel of this.channels) filterLoop(channel, ...body, ...filters);
    return this.channels;
  }

  private struck({ stroke, pitch, force }: Note): Signal {
    const { instrument } = this.seat;
    // A stroke wins over the pitch, even for the two instruments below that can be played by
    // pitch.
    if (stroke) return stroke.sound(this.dice, force);
    if (instrument === 'bianzhong') return bianzhong(this.dice, pitch, force);
    if (instrument === 'chime') return chime(this.dice, pitch, force);
    throw new Error(`A ${instrument} player has no pitches: give it strokes`);
  }

  private sing(instrument: Singing, notes: readonly Note[]): void {
    // The line starts `runUp` late within its own sound, which leaves room before the first note.
    // `add` takes that off again and a little more: a note due at 1 s begins at 1.05 s in the line
    // and lands at 0.985 s.
    const [runUp, timeToSpeak] = [0.05, 0.015];
    const line = notes.map((note) => ({
      start: this.timing.timeOf(note.beat) + runUp,
      length: this.timing.lengthOf(note),
      pitch: note.pitch,
      force: clamp(note.force, 0.1, 1.1),
      ...(note.phrasing ?? { up: 2, down: 2 }),
    }));
    const sound = sing(this.dice, instrument, line);
    this.add([sound, sound], -runUp - timeToSpeak, this.pan);
  }

  private pluck(instrument: Plucked, { beat, beats, pitch, force, phrasing }: Note): void {
    const { dice, timing } = this;
    const start = timing.timeOf(beat) + dice.spread(0.006);
    // This is the average length, without rubato, unlike the one that held and sung notes get from
    // `lengthOf`.
    const length = beats * timing.secondsPerBeat;
    // High strings lie further to the right.
    const pan = clamp(this.pan + (pitch - 62) * 0.009, -0.9, 0.9);
    const add = (sound: Signal, delay: number) => this.add([sound, sound], start + delay, pan);

    if (phrasing?.ornament === 'tremolo') {
      // A note of 1 s gets round(12.8) = 13 strokes; a very short one still gets three.
      const count = Math.max(3, Math.round(length / 0.078));
      for (let i = 0; i < count; i++) {
        // The force swells towards the middle, with an accent on the first stroke and every second
        // one a little weaker. Of 12 strokes, the first and the seventh both get 0.8 of the note's
        // force, the second about 0.56.
        const swell = 0.55 + 0.25 * Math.sin((Math.PI * i) / count) + (i === 0 ? 0.25 : 0) - (i % 2) * 0.05;
        // The last stroke rings out, while the earlier ones are cut short so that they don't pile
        // up.
        const sound = pluck(dice, instrument, { pitch, force: force * swell, seconds: i === count - 1 ? 1.6 : 0.32 });
        add(sound, (i * length) / count + dice.spread(0.002));
      }
      return;
    }
    // The grace note comes 0.06 s ahead and is softer. There is no return here: the main note
    // still follows at its own time.
    if (phrasing?.ornament === 'grace')
      add(pluck(dice, instrument, { pitch: pitch + phrasing.up, force: force * 0.6, seconds: 0.2 }), -0.06);

    let bend: Course | undefined;
    if (phrasing?.ornament === 'slideIn') bend = slideIn;
    else if (phrasing?.ornament === 'fallOff') bend = (time) => -200 * clamp((time - length / 2) / 0.15);
    else if (phrasing && length > 0.55) bend = vibrato(instrument === 'pipa' ? 14 : 20, 5.3, 0.22);
    // A note rings past its written length unless the harmony turns against it. At 1 s per beat, a
    // one-beat note that clashes after 1.5 beats could ring for 1.8 s but is stopped at 1.57 s.
    // Even an immediate clash leaves it 0.9 of its length.
    const leftRinging = Math.max(length * 1.15, this.seat.ring ?? 1.8);
    const damped = Math.max(length * 0.9, this.harmony.beatsUntilClash(beat, pitch) * timing.secondsPerBeat + 0.07);
    add(pluck(dice, instrument, { pitch, force, bend, seconds: Math.min(leftRinging, damped) }), 0);
  }

  private add(sound: Stereo, time: number, pan: number): void {
    // Equal power panning: the squares of both shares add up to 1. The centre gives a gain of 1 on
    // both sides, and a pan beyond about 0.77 puts everything on one side with a gain of 1.41.
    const angle = ((clamp(pan * 1.3, -1, 1) + 1) * Math.PI) / 4;
    for (const [side, share] of [Math.cos(angle), Math.sin(angle)].entries()) {
      const [channel, source, gain] = [this.channels[side], sound[side], share * Math.SQRT2];
      // Times before 0 or past the end land inside the circle, so callers need not check them.
      let at = modulo(samplesIn(time), channel.length);
      for (let i = 0; i < source.length; i++) {
        channel[at] += source[i] * gain;
        // Wrapping sample by sample lets even a sound longer than the loop go round more than
        // once.
        if (++at === channel.length) at = 0;
      }
    }
  }
}
