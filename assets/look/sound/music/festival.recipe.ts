/** Night of a Thousand Lanterns: gongs, cymbals and a bright double reed; the tune that everyone claps to. */
import { CHOKED } from '../instruments/struck';
import { musicRecipe } from '../musicRecipe';
import { clash, onDrum, onGong, onWood } from '../score/strokes';

/**
 * Seven bars on purpose: the eighth is added below, once ending on 5 and left open, once closing
 * on 1.
 */
const TUNE = `1'_ 1'_ 6_ 1'_ 5 5 | 6_ 1'_ 6_ 5_ 3 - | 5_ 5_ 3_ 5_ 2 2 | 3_ 5_ 3_ 2_ 1 - |
  1_ 2_ 3_ 5_ 6 1' | 2'_ 3'_ 2'_ 1'_ 6 - | 5_ 6_ 1'_ 6_ 5_ 3_ 2_ 3_`;
const QUESTION = `${TUNE} | 5 5 5 0`;
const ANSWER = `${TUNE} | 1 1 1 0`;
const MIDDLE = `3' - 2'_ 3'_ 1' | 2'/ - - 0 | 1' - 6_ 1'_ 5 | 6/ - - 0 |
  5 6 1' 2' | 3'_ 2'_ 1'_ 2'_ 3' 5' | 2'_ 3'_ 2'_ 1'_ 6_ 5_ 6 | 1' 1' 1' 0`;
/**
 * Rests while `MIDDLE` moves and answers in its second and fourth bars, where that tune holds a
 * long note. The last two bars are the same in both, so the voices finish together.
 */
const MIDDLE_ECHO = `0 0 0 0 | 0 5'_ 3'_ 2'_ 3'_ 5' | 0 0 0 0 | 0 3'_ 2'_ 1'_ 2'_ 3' |
  0 0 0 0 | 0 0 0 0 | 2'_ 3'_ 2'_ 1'_ 6_ 5_ 6 | 1' 1' 1' 0`;
const CODA = `1'> 5 3_ 5_ 1' | 2'> 5 2_ 5_ 2' | 5_ 6_ 1'_ 2'_ 5'_ 3'_ 2' | 1'> 1'> 1'> 0`;
/**
 * Seven chords for the seven bars of `TUNE`. The eighth is written at each use: 5 under
 * `QUESTION`, 1 under `ANSWER`.
 */
const UNDER_TUNE = '1 6 1/5 1 1/4 2/6 1/5s';

export default [
  musicRecipe(['jingji1'], {
    name: 'festival',
    key: 62,
    tempo: 126,
    articulation: 0.82,
    loudness: -17,
    hall: { ring: 1.5 },
    filters: [['peak', 2900, 0.8, -2.5]],
    chords: `1 1 1 5s  ${UNDER_TUNE} 5  ${UNDER_TUNE} 1  1 5 4/1 6 1/4 1 2/4 1  ${UNDER_TUNE} 5  1 5s 5s 1`,
    dynamics: [
      [0, 0.95],
      [4, 0.95],
      [12, 1],
      [20, 0.92],
      [28, 1.05],
      [38, 1.08],
      [40, 1],
    ],
    seats: {
      suona: { instrument: 'suona', decibels: -2.5, pan: 0.15, send: 0.24 },
      dizi: { instrument: 'dizi', pan: -0.2, send: 0.24 },
      erhu: { instrument: 'erhu', pan: 0.3, send: 0.24 },
      pipa: { instrument: 'pipa', pan: -0.35, send: 0.18, ring: 0.8 },
      yangqin: { instrument: 'yangqin', pan: 0.35, send: 0.2, ring: 0.8 },
      sheng: { instrument: 'sheng', send: 0.22 },
      strings: { instrument: 'strings', send: 0.25, attack: 0.3 },
      ruan: { instrument: 'ruan', decibels: 2, send: 0.08 },
      drum: { instrument: 'drum', decibels: 2, send: 0.14 },
      dagu: { instrument: 'drum', decibels: 2, send: 0.14 },
      wood: { instrument: 'wood', pan: -0.4, send: 0.18 },
      luo: { instrument: 'gong', decibels: -2, pan: 0.3, send: 0.2 },
      xiaoluo: { instrument: 'gong', decibels: -4, pan: -0.3, send: 0.2 },
      bo: { instrument: 'cymbals', pan: -0.15, send: 0.18 },
    },
    write({ suona, dizi, erhu, pipa, yangqin, sheng, strings, ruan, drum, dagu, wood, luo, xiaoluo, bo }) {
      suona.melody(4, QUESTION, 0.74);
      pipa.melody(4, QUESTION, 0.55, 1);
      // Adds the mark `t` to a held 3 or 6, so `3 -` becomes `3t -`. The held 1 keeps its plain
      // form, and as the `-` stays, no bar changes its length.
      dizi.melody(12, ANSWER.replace(/([36]) -/g, '$1t -'), 0.76, 1);
      erhu.melody(12, ANSWER, 0.66);
      erhu.melody(20, MIDDLE, 0.8);
      dizi.melody(20, MIDDLE_ECHO, 0.7);
      suona.melody(28, QUESTION, 0.76);
      dizi.melody(28, QUESTION, 0.7, 1);
      pipa.melody(28, QUESTION, 0.5, 1);
      suona.melody(36, CODA, 0.78);
      // The accents are stripped for this voice, so the suona alone stresses the notes they share.
      dizi.melody(36, CODA.replaceAll('>', ''), 0.76);

      yangqin.arpeggio([4, 36], '0 3 2 4 3 5 4 3 | 0 3 4 5 4 3 2 3', { lowest: 50, force: 0.42, beats: 0.7 });
      sheng.chords([4, 40], { centre: 66, force: 0.42, gap: 0.3 });
      strings.chords([20, 40], { centre: 62, force: 0.46 });
      ruan.bass([4, 40], 'r . f . r . f .', { lowest: 38, force: 0.7 });

      drum.rhythm([0, 4], 'X..xX.x.|X..xX.x.|X.xxX.xx|XxxxXxxx', onDrum('tanggu'), 0.8);
      drum.rhythm([4, 40], 'X..ox.o.|x.oox.oo|X..ox.o.|x.oxx.xx', onDrum('tanggu'), 0.68);
      dagu.rhythm([0, 40], 'X...x...|X...x..x', onDrum('dagu'), 0.7);
      wood.rhythm([4, 40], 'x.xxx.xx', onWood(1200), 0.5);
      // The four bars of introduction, then the last bar of every section. There the tunes mostly
      // end in three beats and a rest, which leaves room for the metal.
      for (const bar of [0, 1, 2, 3, 11, 19, 27, 35, 39]) {
        // Turns places within the bar into beats of the whole piece: for bar 11 the heavy strokes
        // are 44, 46 and 47.5, and the light ones 45, 46.5 and 47, so the two groups never meet.
        const [heavy, light] = [
          [0, 2, 3.5],
          [1, 2.5, 3],
        ].map((beats) => beats.map((beat) => bar * 4 + beat));
        luo.strike(heavy, onGong('luo'), 0.8);
        bo.strike(heavy, clash(0.5), 0.7);
        xiaoluo.strike(light, onGong('xiaoluo'), 0.7);
        // The light clashes are damped at once, which sets them apart from the ringing heavy ones.
        bo.strike(light, clash(CHOKED), 0.4);
      }
      // Works in pairs of bars: for bar 4 the cymbals fall on beat 16 and the small gong on 22,
      // the third beat of bar 5. The last pair starts at bar 38, so its gong still lands inside
      // the 40 bars.
      for (let bar = 4; bar < 39; bar += 2) {
        bo.strike([bar * 4], clash(0.6), 0.45);
        xiaoluo.strike([bar * 4 + 6], onGong('xiaoluo'), 0.4);
      }
    },
  }),
];
