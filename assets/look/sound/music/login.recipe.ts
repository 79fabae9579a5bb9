/** Gate above the Clouds: majestic and calm. Its leap of a sixth is the game's motto. */
import { musicRecipe } from '../musicRecipe';
import { pentatonic } from '../score/notation';
import { onDrum, onGong } from '../score/strokes';

const THEME = `5, - 3 2 | 3. 5_ 6/ - | 1'. 6_ 5 3 | 2 - - 0 | 5, - 3 2 | 3. 5_ 1'g - | 6. 5_ 3 2 | 1 - - 0`;
/**
 * Five bars only, to be started at the fourth bar of the theme: begun at bar 7, its two runs fill
 * the long notes of bars 7 and 11.
 */
const THEME_ECHO = `0 0_ 5_ 6_ 1'_ 2'_ 6_ | 0 0 0 0 | 0 0 0 0 | 0 0 0 0 | 0 0_ 5_ 3'_ 2'_ 1'_ 5_`;
const MIDDLE = `3'. 2'_ 1' 6 | 1'_ 6_ 5/ - - | 6. 1'_ 2' 3'g | 2' - - 0 |
  3'. 5'_ 3' 2' | 1'_ 2'_ 6/ - - | 5_ 6_ 1'_ 2'_ 3' 2'_ 1'_ | 6 - 5 -`;
const MIDDLE_ECHO = `0 0 0 0 | 0 0 3 5 | 0 0 0 0 | 0 0_ 5_ 6_ 1'_ 2' | 0 0 0 0 | 0 0 1' 6 | 0 0 0 0 | 0 0 2 3`;
/**
 * The first two bars are those of the theme. The third then climbs to 3' instead of falling, and
 * the fifth takes up the opening bar of the middle part.
 */
const THEME_SOARING = `5, - 3 2 | 3. 5_ 6/ - | 1'. 2'_ 3' 1' | 2'g - - 0 | 3'. 2'_ 1' 6 | 5. 6_ 3 - | 2. 3_ 5 2 | 1 - - -`;

export default [
  musicRecipe(['tiangong'], {
    name: 'login',
    key: 62,
    tempo: 70,
    loudness: -18,
    rubato: { depth: 0.07, firstBar: 4 },
    hall: { ring: 3 },
    filters: [['highShelf', 3200, 0.6, 4]],
    chords: '1 4+ 6 5s  1 6 4+/6 5s 1 6 2/5s 1  6 1 4/2s 5 1 6 2s 4/5s  1 6 4+/6 5 6 1 2s/5s 1',
    dynamics: [
      [0, 0.92],
      [4, 0.86],
      [11, 0.88],
      [12, 0.9],
      [17, 1.05],
      [20, 1.12],
      [25, 1.08],
      [27, 0.75],
      [28, 0.72],
    ],
    seats: {
      xiao: { instrument: 'xiao', pan: -0.12, send: 0.34 },
      erhu: { instrument: 'erhu', pan: 0.18, send: 0.32 },
      dizi: { instrument: 'dizi', pan: -0.25, send: 0.34 },
      zheng: { instrument: 'guzheng', pan: 0.1, send: 0.26, ring: 3 },
      strings: { instrument: 'strings', send: 0.3, early: 0.12 },
      low: { instrument: 'warm', send: 0.2 },
      bells: { instrument: 'bianzhong', decibels: 4, pan: -0.3, send: 0.42 },
      bass: { instrument: 'gehu', pan: 0.05, send: 0.18 },
      dagu: { instrument: 'drum', decibels: 2, send: 0.3 },
      gong: { instrument: 'gong', send: 0.3 },
      chime: { instrument: 'chime', pan: 0.45, send: 0.5 },
    },
    write({ xiao, erhu, dizi, zheng, strings, low, bells, bass, dagu, gong, chime }) {
      bells.melody(0, '1 - 5 - | 6 - 5 - | 6 - 5 3 | 2 - - -', 0.62);
      zheng.melody(0, `0 0 5_ 6_ 1'_ 2'_ | 0 0 1'_ 2'_ 3'_ 5'_`, 0.5);
      xiao.melody(4, THEME, 0.74, 1);
      zheng.melody(7, THEME_ECHO, 0.55);
      erhu.melody(12, MIDDLE, 0.76);
      xiao.melody(12, MIDDLE_ECHO, 0.55, 1);
      // Flute and fiddle share one string, the flute 12 semitones higher, so any edit to it keeps
      // them in octaves.
      dizi.melody(20, THEME_SOARING, 0.72, 1);
      erhu.melody(20, THEME_SOARING, 0.78);
      bells.melody(20, `1 - - - | 6 - - - | 1' - 6 - | 5 - 2' - | 6 - - - | 5 - - - | 2 - 5 - | 1 - 5 1'`, 0.5);

      zheng.arpeggio([4, 12], '0 . 2 3 4 . 3 2 | 0 . 2 3 5 . 4 3', { lowest: 43, force: 0.42, beats: 3 });
      zheng.arpeggio([0, 4], '0 . 2 . 3 . 4 .', { lowest: 43, force: 0.5, beats: 3 });
      zheng.arpeggio([12, 20], '0 2 3 4 5 4 3 2 | 0 2 3 5 6 5 3 2', { lowest: 43, force: 0.42, beats: 2.5 });
      // The pattern stops before bar 27, which leaves the last bar to the falling sweep that
      // starts at beat 108.5.
      zheng.arpeggio([20, 27], '0 2 3 4 5 6 5 4 | 0 2 3 5 6 7 5 3', { lowest: 43, force: 0.47, beats: 2.5 });
      zheng.glissando(14.2, 1.7, [-5, 9], 0.42);
      zheng.glissando(78.4, 1.5, [-3, 11], 0.48);
      // A negative growth turns the swell round: the force starts at 0.36 * 1.3 = 0.468 and fades
      // to 0.36 on the lowest string.
      zheng.glissando(108.5, 2.6, [10, -4], 0.36, -0.3);
      strings.chords([0, 12], { centre: 62, force: 0.42 });
      strings.chords([12, 28], { centre: 64, force: 0.58, voices: 4 });
      low.chords([0, 28], { centre: 52, force: 0.45 });
      // The root is held for the bar unless the chord changes. In bar 6, "4+/6", the first note is
      // cut to two beats and the root of 6 follows for the other two, at 0.92 of the force.
      bass.bass([0, 28], 'r - - -', { lowest: 38, force: 0.55 });

      dagu.rhythm([12, 16], 'x.......|....o...', onDrum('dagu'), 0.6);
      dagu.rhythm([16, 20], 'x.....o.|x...o.oo', onDrum('dagu'), 0.62);
      // The capital X strikes at full force, 0.74, where a small x would give 0.74 * 0.7 = 0.518.
      dagu.rhythm([20, 26], 'X.....o.|x...o...', onDrum('dagu'), 0.74);
      dagu.rhythm([0, 1], 'x.......', onDrum('dagu'), 0.6);
      gong.strike([0], onGong('tam'), 0.5);
      gong.strike([80], onGong('tam'), 0.75);
      // Each pair is a beat and a scale step. Four of the cues fall on the last beat before a new
      // section or the loop's return; beat 62 lies inside bar 15.
      for (const [beat, step] of [
        [15, 2],
        [47, 4],
        [62, 4],
        [79, 1],
        [111, 4],
      ]) {
        // Three chimes, each softer, two scale steps apart. The remainder folds them into one
        // octave: step 4 gives 4, 1 and 3, with forces 0.45, 0.37 and 0.29.
        for (const [i, delay] of [0, 0.35, 0.8].entries())
          chime.note(beat + delay, 1, 86 + pentatonic((step + i * 2) % 5), 0.45 - i * 0.08);
      }
    },
  }),
];
