/** Tea among Bamboo: light and flowing. It is heard for hours, so the tune rests every eight bars. */
import { musicRecipe } from '../musicRecipe';
import { onDrum, onWood } from '../score/strokes';

const TUNE = `3_ 5_ 6 5_ 3_ 5 | 1' 6_ 5_ 3 - | 2_ 3_ 5 3_ 2_ 1 | 2 - - 0 |
  3_ 5_ 6 5_ 6_ 1' | 2' 1'_ 6_ 5 - | 3_ 5_ 6_ 5_ 3 2 | 1 - - 0`;
/**
 * The pipa enters half a beat into the long notes of bars 2 and 6, and a beat and a half into
 * those of bars 4 and 8. The last run leads into its own solo at bar 8.
 */
const TUNE_ECHO = `0 0 0 0 | 0 0 0_ 5_ 6_ 5_ | 0 0 0 0 | 0 0_ 2_ 3_ 5_ 6 |
  0 0 0 0 | 0 0 0_ 6_ 5_ 3_ | 0 0 0 0 | 0 0_ 1'_ 6_ 5_ 3_ 5_`;
const MIDDLE = `6% - 1'_ 6_ 5 | 3_ 5_ 6g - - | 5% - 6_ 5_ 3 | 2g - - 0 |
  3 - 5_ 3_ 2 | 1_ 2_ 3 5% - | 6_ 1'_ 6_ 5_ 3_ 5_ 2 | 1g - - 0`;
const MIDDLE_ECHO = `0 0 0 0 | 0 0 1' 6 | 0 0 0 0 | 0 0_ 5_ 3_ 5_ 2' | 0 0 0 0 | 0 0 0 0 | 0 0 0 0 | 0 0_ 5_ 6_ 1'_ 2'`;
/**
 * Degrees and lengths match the plain tune, and only ornament marks are added, so a change to one
 * belongs in the other.
 */
const TUNE_ADORNED = `3_ 5_ 6g 5_ 3_ 5 | 1'/ 6_ 5_ 3 - | 2_ 3_ 5g 3_ 2_ 1 | 2t - - 0 |
  3_ 5_ 6 5_ 6_ 1'g | 2' 1'_ 6_ 5/ - | 3_ 5_ 6_ 5_ 3g 2 | 1 - - 0`;
/**
 * It ends on 2, held through the whole bar with no rest, so the music leans on into the start of
 * the loop.
 */
const REPOSE = `5 - 1'_ 6_ 5 | 1'/ - - 0 | 6. 5_ 3 5 | 6/ - - 0 |
  4_ 6_ 1' 6 4 | 5 - 2' - | 1'_ 6_ 5_ 3_ 2 1 | 2/ - - -`;
/**
 * Eight words for eight bars. The harmony uses it at bars 0 and 16, where the tune is played, so
 * adding or dropping a word would shift all chords after it.
 */
const UNDER_TUNE = '1 6 2s/5s 5s 1 4/5 6/5s 1';

export default [
  musicRecipe(['BJ_daiji_01'], {
    name: 'lobby',
    key: 67,
    tempo: 88,
    loudness: -19,
    rubato: { depth: 0.035, firstBar: 0 },
    hall: { ring: 2.1 },
    filters: [['highShelf', 3200, 0.6, 4.5]],
    chords: `${UNDER_TUNE}  4/6 6 1/3 5s 1 5s/5 6/2s 1  ${UNDER_TUNE}  4+ 5s 3s 6 2 5s 4+ 1s`,
    dynamics: [
      [0, 0.85],
      [8, 0.95],
      [16, 1],
      [22, 1.05],
      [24, 0.85],
      [32, 0.85],
    ],
    seats: {
      xiao: { instrument: 'xiao', pan: -0.15, send: 0.3 },
      dizi: { instrument: 'dizi', pan: 0.12, send: 0.3 },
      zheng: { instrument: 'guzheng', pan: 0.15, send: 0.22, ring: 2.2 },
      pipa: { instrument: 'pipa', pan: -0.35, send: 0.22 },
      solo: { instrument: 'guzheng', decibels: 3.5, pan: 0.05, send: 0.28, ring: 3 },
      pad: { instrument: 'warm', send: 0.25 },
      ruan: { instrument: 'ruan', decibels: 2, send: 0.12 },
      wood: { instrument: 'wood', pan: 0.4, send: 0.3 },
      chime: { instrument: 'chime', pan: -0.5, send: 0.5 },
      drum: { instrument: 'drum', decibels: -6, pan: -0.1, send: 0.2 },
    },
    write({ xiao, dizi, zheng, pipa, solo, pad, ruan, wood, chime, drum }) {
      xiao.melody(0, TUNE, 0.7);
      pipa.melody(0, TUNE_ECHO, 0.55);
      pipa.melody(8, MIDDLE, 0.68);
      xiao.melody(8, MIDDLE_ECHO, 0.56);
      dizi.melody(16, TUNE_ADORNED, 0.7);
      xiao.melody(16, '1 - 3 - | 3 - 1 - | 6, - 1 - | 2 - 5 - | 1 - 3 - | 6 - 2 - | 1 - 5, - | 3 - - 0', 0.5);
      solo.melody(24, REPOSE, 0.62);

      zheng.arpeggio([0, 16], '0 2 3 4 5 4 3 2 | 0 2 3 5 4 3 2 3', { lowest: 43, force: 0.4, beats: 2 });
      zheng.arpeggio([16, 24], '0 2 3 4 5 4 6 4 | 0 2 3 5 6 5 4 3', { lowest: 43, force: 0.43, beats: 2 });
      // One pluck a beat, each ringing for three, thins the accompaniment under the solo. The solo
      // has a seat of its own, with more level and a longer ring.
      zheng.arpeggio([24, 32], '0 . 2 . 3 . 2 .', { lowest: 43, force: 0.38, beats: 3 });
      zheng.glissando(30.6, 1.3, [0, 10], 0.36);
      zheng.glissando(94.6, 1.3, [10, 1], 0.34, 0);
      // This sweep ends at 127.9 of 128 beats, so it leads across the seam into bar 0.
      zheng.glissando(126.5, 1.4, [-3, 8], 0.36);
      pad.chords([0, 32], { centre: 60, force: 0.42 });
      // The second root falls on the third beat, where a split bar changes chord: in "2s/5s" it is
      // already the root of 5s.
      ruan.bass([0, 24], 'r . . f r . f .', { lowest: 38, force: 0.55 });
      ruan.bass([24, 32], 'r - - - f - - -', { lowest: 38, force: 0.5 });

      wood.rhythm([8, 24], '..o...o.|..o..oo.', onWood(940, 1), 0.6);
      drum.rhythm([16, 24], 'o..o..o.|o..o.oo.', onDrum('paigu'), 0.55);
      // These beats are the rests that close bars 7, 15 and 23. Beat 127 is left out because the
      // solo still holds its note there.
      for (const beat of [31, 63, 95]) chime.note(beat, 1, 95, 0.4);
      for (const beat of [0, 32, 64, 96, 112]) chime.note(beat, 1, 86, 0.4);
    },
  }),
];
