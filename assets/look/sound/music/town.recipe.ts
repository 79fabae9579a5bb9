/** Lantern Market: plucked strings tease, the flute answers, and everyone ends on three knocks. */
import { musicRecipe } from '../musicRecipe';
import { clash, onDrum, onGong, onWood } from '../score/strokes';

const TUNE = `5 3_ 5_ 6 5 | 1'_ 6_ 5_ 3_ 2 - | 3 2_ 3_ 5 3 | 2_ 3_ 2_ 1_ 6, - |
  1 2_ 3_ 5 6 | 1'_ 2'_ 1'_ 6_ 5 - | 6_ 5_ 3_ 5_ 2 3_ 2_ | 1 1 1 0`;
/**
 * It sounds together with the plain tune from bar 32, so pitches and lengths in both must stay
 * alike. Only the ornaments may differ.
 */
const TUNE_ADORNED = `5g 3_ 5_ 6g 5 | 1'_ 6_ 5_ 3_ 2t - | 3g 2_ 3_ 5 3 | 2_ 3_ 2_ 1_ 6,/ - |
  1 2_ 3_ 5g 6 | 1'_ 2'_ 1'_ 6_ 5t - | 6_ 5_ 3_ 5_ 2 3_ 2_ | 1> 1> 1> 0`;
/**
 * The pipa fills the held notes of bars 2, 4 and 6, and in bar 8 squeezes three quick notes into
 * the beat of rest after the knocks.
 */
const TEASING = `0 0 0 0 | 0 0 2'_ 3'_ 5'_ 3'_ | 0 0 0 0 | 0 0 6_ 1'_ 2'_ 3'_ |
  0 0 0 0 | 0 0 5'_ 3'_ 2'_ 1'_ | 0 0 0 0 | 0 0 0 5'__ 5'__ 5'_`;
/**
 * Questions sound in the odd bars and answers in the even ones, so the two strings interlock when
 * started together. Their six bars and the two of the agreement fill a section of eight.
 */
const QUESTIONS = `1' 1'_ 2'_ 3' 2'_ 1'_ | 0 0 0 0 | 6_ 6_ 5_ 6_ 1' 6 | 0 0 0 0 | 3' 2'_ 1'_ 2' 6 | 0 0 0 0`;
const ANSWERS = `0 0 0 0 | 6 6_ 1'_ 5g - | 0 0 0 0 | 5_ 3_ 2_ 3_ 5t - | 0 0 0 0 | 1'_ 6_ 5_ 6_ 3/ -`;
const AGREEMENT = `2_ 3_ 5_ 6_ 5 3_ 2_ | 1 5 1' 0`;
const SONG = `6 - 1' 6 | 5. 3_ 5 - | 6_ 1'_ 2' 1'_ 6_ 1' | 5/ - - 0 |
  6. 1'_ 4' 3'_ 1'_ | 3'/ 2'_ 1'_ 5 - | 6_ 5_ 4_ 6_ 5 2 | 1/ - - 0`;
const UNDER_TUNE = '1 6/5s 1 6 1 4/5 2s/5 1';

export default [
  musicRecipe(['long_gong'], {
    name: 'town',
    key: 62,
    tempo: 114,
    articulation: 0.8,
    loudness: -18,
    hall: { ring: 1.4 },
    chords: `${UNDER_TUNE}  ${UNDER_TUNE}  1 4/1 6/4 5s 1/5 6 2s/5 1  4 1 4 5s 4 1 2/5 1  ${UNDER_TUNE}`,
    dynamics: [
      [0, 0.86],
      [8, 0.95],
      [16, 1],
      [24, 0.88],
      [32, 1.06],
      [40, 0.9],
    ],
    seats: {
      pipa: { instrument: 'pipa', decibels: 3, pan: -0.25, send: 0.18 },
      dizi: { instrument: 'dizi', pan: 0.2, send: 0.24 },
      erhu: { instrument: 'erhu', pan: 0.35, send: 0.24 },
      yangqin: { instrument: 'yangqin', pan: 0.3, send: 0.2, ring: 0.9 },
      sheng: { instrument: 'sheng', pan: -0.1, send: 0.24 },
      ruan: { instrument: 'ruan', decibels: 2, send: 0.08 },
      drum: { instrument: 'drum', decibels: -2, pan: 0.1, send: 0.16 },
      wood: { instrument: 'wood', pan: -0.4, send: 0.2 },
      luo: { instrument: 'gong', decibels: -6, pan: 0.35, send: 0.25 },
      bo: { instrument: 'cymbals', pan: -0.3, send: 0.22 },
    },
    write({ pipa, dizi, erhu, yangqin, sheng, ruan, drum, wood, luo, bo }) {
      pipa.melody(0, TUNE, 0.74, 1);
      dizi.melody(8, TUNE_ADORNED, 0.72, 1);
      pipa.melody(8, TEASING, 0.62);
      pipa.melody(16, `${QUESTIONS} | ${AGREEMENT}`, 0.76);
      dizi.melody(16, `${ANSWERS} | ${AGREEMENT}`, 0.72, 1);
      // Both ornament letters become "/", so 5g and 5t turn into 5/. The fiddle stays silent in
      // the two bars of agreement.
      erhu.melody(16, ANSWERS.replace(/[gt]/g, '/'), 0.66);
      erhu.melody(24, SONG, 0.78);
      dizi.melody(32, TUNE_ADORNED, 0.76, 1);
      pipa.melody(32, TUNE, 0.66, 1);
      // Here only "t" is exchanged; the "g" and ">" marks stay as the flute has them.
      erhu.melody(32, TUNE_ADORNED.replaceAll('t', '/'), 0.6);

      // The dulcimer plucks only between the beats, while the ruan below plays on all four.
      yangqin.arpeggio([0, 8], '. 2 . 3 . 2 . 3', { lowest: 50, force: 0.42, beats: 0.6 });
      yangqin.arpeggio([8, 24], '0 3 2 4 3 5 4 3', { lowest: 50, force: 0.4, beats: 0.7 });
      // Sixteen signs with no bar line make one bar of quarter-beat steps, twice as fast as the
      // other patterns.
      yangqin.arpeggio([24, 32], '0 2 3 4 5 4 3 2 0 2 3 4 5 4 3 2', { lowest: 50, force: 0.36, beats: 0.6 });
      yangqin.arpeggio([32, 40], '0 3 2 4 3 5 4 3', { lowest: 50, force: 0.44, beats: 0.7 });
      ruan.bass([0, 40], 'r . f . r . f .', { lowest: 38, force: 0.64 });
      // The gap makes the sheng breathe before each change: a whole-bar chord lasts 3.75 beats and
      // half a bar 1.75.
      sheng.chords([8, 40], { centre: 66, force: 0.4, gap: 0.25 });

      drum.rhythm([0, 40], 'x..o..x.|x..o.xx.|x..o..x.|x.o.x.oo', onDrum('tanggu'), 0.55);
      drum.rhythm([8, 40], '..o.o.o.', onDrum('paigu'), 0.5);
      wood.rhythm([0, 40], 'x.xxx.x.|x.xxx.xx', onWood(1180), 0.5);
      for (const knock of [0, 1, 2]) {
        // The first beats of bars 7, 15 and 39, where the tune ends on three equal notes. Each
        // gong stroke is 0.1 stronger than the last, while the drum stays even.
        const beats = [28, 60, 156].map((first) => first + knock);
        luo.strike(beats, onGong('xiaoluo'), 0.6 + knock * 0.1);
        drum.strike(beats, onDrum('bangu'), 0.7);
      }
      // One clash opens each section after the first, and none sounds at beat 0.
      bo.strike([32, 64, 96, 128], clash(), 0.6);
    },
  }),
];
