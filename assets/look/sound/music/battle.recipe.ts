/** Swords in the Pass: driving drums, and short phrases thrown back and forth in the minor-coloured yu mode. */
import { musicRecipe } from '../musicRecipe';
import { clash, onDrum, onGong } from '../score/strokes';

/**
 * Eight bars of four beats. `-` holds for a beat, `0` rests, `_` halves a note and a dot adds
 * half: `2'. 3'_ 1'_ 2'_ 6` is 1.5 + 0.5 + 0.5 + 0.5 + 1. Each bar has to add up to four, or the
 * voices drift apart.
 */
const THEME = `6 - 1'_ 2'_ 3' | 3'_ 5'_ 3'_ 2'_ 3' - | 6' - 5'_ 3'_ 2' | 3' - - 0 |
  6' - 5'_ 3'_ 1' | 3'_ 5'_ 3'_ 2'_ 1' 3' | 2'. 3'_ 1'_ 2'_ 6 | 6> - - 0`;
const CALL = `3'.> 2'_ 3' 0 | 0 0 0 0 | 2'.> 1'_ 2' 0 | 0 0 0 0 |
  1'. 6_ 1' 2' | 3' 2'_ 1'_ 6 5 | 6/ - - - | 6 - - 0`;
/**
 * Interlocks with `CALL` and has to start on the same bar. Its pickup falls on the beat where the
 * call rests, it fills the call's empty second and fourth bars, and later it runs beneath the
 * call's long note.
 */
const REPLY = `0 0 0 0_ 6_ | 3'_ 5'_ 6'_ 5'_ 3' 6 | 0 0 0 0_ 5_ | 2'_ 3'_ 5'_ 3'_ 2' 5 |
  0 0 0 0 | 0 0 0 0 | 0_ 6__ 1'__ 2'_ 3'_ 5'_ 3'_ 2'_ 1'_ | 6_ 6__ 6__ 6 6 0`;
/**
 * Sixteen chords, one to a bar: eight for `THEME`, then eight for `CALL`.
 */
const UNDER_THEME_AND_CALL = '6 6 4 3s 4 1/6 2/4 6  6 6 5 5 4 1/4 6 6';
/** The beats of a bar on which 3 + 3 + 2 eighths lean. */
const LEANING = [0, 1.5, 3];
/**
 * Two bars of sixteen signs. Most of it groups them 3 + 3 + 2, the pattern of `LEANING` at double
 * speed; the second bar ends in a run of four strokes.
 */
const GALLOP = 'xooxooxoxooxooxo|xooxooxoxoxoxxxx';

export default [
  musicRecipe(['BJ_zhandou_02'], {
    name: 'battle',
    key: 67,
    tempo: 140,
    articulation: 0.85,
    loudness: -16.5,
    hall: { ring: 1.5 },
    chords: `6 6 6 6  ${UNDER_THEME_AND_CALL}  6 6 6 6  6 6 4 5  ${UNDER_THEME_AND_CALL}  4 5 3s 3`,
    dynamics: [
      [0, 0.85],
      [4, 0.95],
      [20, 1.02],
      [24, 0.9],
      [28, 1.05],
      [40, 1.1],
      [46, 1.05],
      [48, 0.9],
    ],
    seats: {
      lead: { instrument: 'erhu', pan: 0.12, send: 0.22 },
      dizi: { instrument: 'dizi', pan: -0.2, send: 0.24 },
      suona: { instrument: 'suona', decibels: -3, pan: 0.25, send: 0.24 },
      pipa: { instrument: 'pipa', pan: -0.3, send: 0.14, ring: 0.5 },
      stab: { instrument: 'stab', send: 0.16 },
      cello: { instrument: 'stab', decibels: 3, pan: 0.1, send: 0.1, filters: [['lowPass', 1800, 0.7]] },
      strings: { instrument: 'strings', send: 0.24, attack: 0.25 },
      dagu: { instrument: 'drum', decibels: 5, send: 0.14 },
      drum: { instrument: 'drum', decibels: 3, pan: -0.25, send: 0.16 },
      small: { instrument: 'drum', decibels: -5, pan: 0.35, send: 0.18 },
      bo: { instrument: 'cymbals', pan: 0.3, send: 0.2 },
      gong: { instrument: 'gong', send: 0.25 },
    },
    write({ lead, dizi, suona, pipa, stab, cello, strings, dagu, drum, small, bo, gong }, harmony) {
      // The first argument is a bar, counted from 0. Eight-bar texts laid end to end fill bars 4
      // to 19, and the same order returns at bar 28 with more voices. Moving an entry means moving
      // its chords and drums too.
      lead.melody(4, THEME, 0.86, -1);
      lead.melody(12, CALL, 0.86);
      pipa.melody(12, REPLY, 0.85);
      // From bar 20 to 24 the drums are alone.
      dizi.melody(24, `6' - - 5'_ 3'_ | 6't - - 0 | 4' 3'_ 1'_ 4' 6' | 5't - - 0`, 0.7);
      dizi.melody(28, THEME, 0.84);
      lead.melody(28, THEME, 0.84, -1);
      suona.melody(36, CALL, 0.82);
      lead.melody(36, CALL, 0.7);
      dizi.melody(36, REPLY, 0.75);
      pipa.melody(36, REPLY, 0.8);
      lead.melody(44, `4' - 6' - | 5' - 7' - | 3'/ - - - | 7 - 3't -`, 0.8, -1);

      // The cello's steady eighths leave out bars 20 to 23. Bars are turned into beats here, four
      // to each.
      for (const [from, to, force] of [
        [0, 20, 0.75],
        [24, 48, 0.8],
      ]) {
        for (let beat = from * 4; beat < to * 4; beat += 0.5) {
          const [root, second] = harmony.ladder(beat, 38);
          // The last eighth of every second bar leads onwards. With the second rung 3 semitones
          // above a root of 40 the upbeat is 43; with a gap of 7 it drops to 38.
          const upbeat = second - root > 4 ? root - 2 : root + 3;
          // Comparing with `===` works because halves are exact in floating point. Off the leaning
          // beats the force falls to 0.62 of its value.
          cello.note(beat, 0.3, beat % 8 === 7.5 ? upbeat : root, force * (LEANING.includes(beat % 4) ? 1 : 0.62));
        }
      }
      // These bars carry the first two phrases of the call; the bars between them are left to the
      // reply.
      for (const bar of [12, 14, 36, 38]) {
        const triad = harmony.ladder(bar * 4, 57).slice(0, 3);
        for (const beat of LEANING) for (const pitch of triad) stab.note(bar * 4 + beat, 0.4, pitch, 0.7);
      }
      pipa.arpeggio([0, 4], '3 3 4 3 5 3 4 3', { lowest: 52, force: 0.6, beats: 0.4 });
      pipa.arpeggio([4, 12], '3 . 3 4 . 3 5 4', { lowest: 52, force: 0.5, beats: 0.4 });
      pipa.arpeggio([28, 36], '3 3 4 3 5 3 4 5', { lowest: 52, force: 0.5, beats: 0.4 });
      strings.chords([4, 12], { centre: 62, force: 0.4 });
      strings.chords([16, 20], { centre: 64, force: 0.5 });
      strings.chords([28, 48], { centre: 64, force: 0.55, voices: 4 });

      dagu.rhythm([0, 20], 'X..x..x.|X..x..xx', onDrum('dagu'), 0.85);
      dagu.rhythm([20, 24], 'X..X..X.|X..X.XX.|X..X..X.|X.X.XXXX', onDrum('dagu'), 0.95);
      dagu.rhythm([24, 28], 'X.......', onDrum('dagu'), 0.85);
      dagu.rhythm([28, 48], 'X..x..x.|X..x.xxx', onDrum('dagu'), 0.92);
      drum.rhythm([0, 20], GALLOP, onDrum('tanggu'), 0.62);
      drum.rhythm([20, 24], 'X.xxX.xxX.xxXxxx|XxxxXxxxXxxxXXXX', onDrum('tanggu'), 0.75);
      drum.rhythm([24, 28], 'x..x..x.', onDrum('tanggu'), 0.6);
      drum.rhythm([28, 48], GALLOP, onDrum('tanggu'), 0.68);
      small.rhythm([4, 20], '..x...x.', onDrum('bangu'), 0.7);
      small.rhythm([28, 48], '..x...x.|..x..xxx', onDrum('bangu'), 0.75);
      // `strike` counts in beats, where `rhythm` takes bars: 16, 48, 80, 112, 144 and 176 are the
      // first beats of bars 4, 12, 20, 28, 36 and 44, where new sections begin.
      bo.strike([0, 16, 48, 80, 112, 144, 176], clash(1.3), 0.85);
      gong.strike([80, 160], onGong('luo'), 0.8);
      gong.strike([112], onGong('tam'), 0.8);
    },
  }),
];
