/** Two Cranes: fiddle and flute answer each other, then sing together. */
import { musicRecipe } from '../musicRecipe';
import { onDrum } from '../score/strokes';

const HIS = `3 - 2_ 3_ 5 | 1/ - - 6,_ 1_ | 2. 3_ 5_ 3_ 2 | 3/ - - 0 |
  3 - 5_ 6_ 1' | 6/ - 5 - | 3_ 5_ 3_ 2_ 1 2 | 1 - - 0`;
const HERS = `5. 6_ 1' 2'_ 1'_ | 6g - 5 - | 3'. 2'_ 1' 6 | 5/ - - 0 |
  6. 1'_ 5 3 | 2_ 3_ 5 6/ - | 5. 3_ 2 3_ 2_ | 1 - - 0`;
/**
 * It follows the fiddle's tune note for note in the same rhythm, so a changed length in one must
 * be changed in the other. It ends on 5 above the fiddle's 1.
 */
const DESCANT = `5 - 5_ 6_ 2' | 3'/ - - 1'_ 3'_ | 5'. 5'_ 2'_ 1'_ 7 | 1'/ - - 0 |
  5 - 1'_ 1'_ 4' | 1'/ - 3' - | 6_ 1'_ 6_ 6_ 5 5 | 5 - - 0`;

export default [
  musicRecipe(['tian_ting'], {
    name: 'wedding',
    key: 65,
    tempo: 76,
    loudness: -18.5,
    rubato: { depth: 0.075, firstBar: 4 },
    hall: { ring: 2.4 },
    filters: [['highShelf', 3200, 0.6, 6]],
    chords: `4+ 1 2s 5s  1/5s 6 5s/5 6 1/4 4/1 6/2s 1
      1/4 4/1 6 5 4/1 5/4 1/5 1  1/5s 6 5s/5 6 1/4 4/1 6/5s 1`,
    dynamics: [
      [0, 1],
      [4, 0.88],
      [12, 0.94],
      [19, 1.02],
      [20, 1.08],
      [26, 1],
      [28, 0.8],
    ],
    seats: {
      erhu: { instrument: 'erhu', pan: 0.2, send: 0.3 },
      xiao: { instrument: 'xiao', pan: -0.22, send: 0.32 },
      zheng: { instrument: 'guzheng', decibels: 1, pan: 0.05, send: 0.24, ring: 2.6 },
      strings: { instrument: 'strings', send: 0.3, early: 0.12 },
      warm: { instrument: 'warm', send: 0.22 },
      ruan: { instrument: 'ruan', decibels: 2, send: 0.12 },
      bells: { instrument: 'bianzhong', pan: -0.35, send: 0.4 },
      chime: { instrument: 'chime', pan: 0.45, send: 0.5 },
      drum: { instrument: 'drum', decibels: -6, send: 0.25 },
    },
    write({ erhu, xiao, zheng, strings, warm, ruan, bells, chime, drum }) {
      zheng.melody(0, `1' 6 5_ 6_ 1' | 5 - 3 - | 2_ 5_ 6_ 1'_ 2' 6 | 5 - 2 -`, 0.56);
      erhu.melody(4, HIS, 0.76);
      // Begun one bar after the fiddle, these seven bars sound in bars 5, 7, 9 and 11, under its
      // longer notes, and end just as the flute takes the lead at bar 12.
      xiao.melody(5, `0 0 5 6 | 0 0 0 0 | 0 1'_ 6_ 5 6 | 0 0 0 0 | 0 0 1' 2' | 0 0 0 0 | 0 5_ 6_ 1' 2'`, 0.56);
      xiao.melody(12, HERS, 0.74);
      // The roles are now exchanged: the fiddle answers in bars 13, 15, 17 and 19, and is free
      // again for bar 20.
      erhu.melody(13, `0 0 3 5 | 0 0 0 0 | 0 2'_ 1'_ 7 5 | 0 0 0 0 | 0 0 1' 6 | 0 0 0 0 | 0 5_ 3_ 5 6`, 0.58);
      // Only the first 3 of the tune gains the "/" mark; later ones stay as written.
      erhu.melody(20, HIS.replace('3', '3/'), 0.8);
      xiao.melody(20, DESCANT, 0.62);

      zheng.arpeggio([0, 4], '0 2 3 4 . . . .', { lowest: 41, force: 0.4, beats: 3 });
      zheng.arpeggio([4, 12], '0 2 3 4 5 4 3 2', { lowest: 41, force: 0.4, beats: 2.4 });
      zheng.arpeggio([12, 27], '0 2 3 4 5 4 3 4 | 0 2 3 5 6 5 4 3', { lowest: 41, force: 0.44, beats: 2.4 });
      // The last bar has a pattern of its own that stops after five notes and lets them ring for
      // three beats, so the motion settles before the loop returns.
      zheng.arpeggio([27, 28], '0 2 3 4 5 . . .', { lowest: 41, force: 0.4, beats: 3 });
      // With no growth the downward sweep keeps an even force. It ends at 47.9, just before the
      // flute's tune at beat 48.
      zheng.glissando(46.8, 1.1, [8, 1], 0.32, 0);
      zheng.glissando(78.4, 1.5, [-2, 11], 0.42);
      strings.chords([4, 12], { centre: 62, force: 0.42 });
      strings.chords([12, 28], { centre: 64, force: 0.56, voices: 4 });
      warm.chords([0, 28], { centre: 53, force: 0.45 });
      ruan.bass([4, 28], 'r . . f r . . .', { lowest: 36, force: 0.52 });

      drum.rhythm([12, 27], 'o..o..o.', onDrum('paigu', -4), 0.5);
      // A bell every four bars, alternating between 77 at beats 0, 32, 64 and 96 and 72 at 16, 48
      // and 80. With the key at 65 these are degrees 1 and 5.
      for (let beat = 0; beat < 112; beat += 16) bells.note(beat, 2, beat % 32 ? 72 : 77, 0.5);
      // The third beats of bars 3, 11, 19 and 27, each the last bar before a section or the loop's
      // return. The second, higher chime follows one beat later.
      for (const beat of [14, 46, 78, 110]) {
        chime.note(beat, 1, 93, 0.42);
        chime.note(beat + 1, 1, 96, 0.42);
      }
    },
  }),
];
