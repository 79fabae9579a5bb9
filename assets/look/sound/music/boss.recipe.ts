/** The Sealed Abyss: dark and heavy. The flattened second leans on the home note, over a low choir and gongs. */
import { musicRecipe } from '../musicRecipe';
import { clash, gust, onDrum, onGong } from '../score/strokes';

/**
 * Eight bars; a comma lowers a note by an octave, as `'` raises it.
 */
const THEME = '6, - 1 b7, | 6, - - 0 | 6, - 3 1 | b7, - 6, - | 6, - 1 2 | 3 - 4 3 | 2 1 b7, 1 | 6, - - -';
/**
 * The raised fifth in the seventh bar belongs to the major chord `3M` that lies under it, so text
 * and chords have to change together.
 */
const LAMENT = `1'/ - 6 4 | 3 - 1'_ 3'_ 6 | 4' - 2's - | 3'w - - 0 |
  4'. 3'_ 1' 6 | b7 - 2' 4' | 3'/ - #5' - | 3'w - 3't -`;
/**
 * Eight chords, one to a bar of `THEME`. With four bars of introduction and eight for `LAMENT`,
 * the two uses make up the piece's 28 bars.
 */
const UNDER_THEME = '6 65 6 b7/6 6 6 2/b7 6';

export default [
  musicRecipe(['BJ_daiji_Boss', 'yijie1'], {
    name: 'boss',
    key: 65,
    tempo: 80,
    loudness: -17,
    rubato: { depth: 0.03, firstBar: 4 },
    hall: { ring: 3.2, damping: 0.45 },
    chords: `65 65 b7 65  ${UNDER_THEME}  4 6 2 3M 4 b7 3M 3M  ${UNDER_THEME}`,
    dynamics: [
      [0, 1],
      [4, 0.95],
      [12, 0.95],
      [16, 1.02],
      [20, 1.12],
      [26, 1.08],
      [28, 0.85],
    ],
    seats: {
      gehu: { instrument: 'gehu', pan: 0.1, send: 0.28 },
      erhu: { instrument: 'erhu', pan: -0.15, send: 0.34 },
      xiao: { instrument: 'xiao', pan: 0.3, send: 0.5 },
      choir: { instrument: 'choir', send: 0.36 },
      strings: { instrument: 'strings', send: 0.26, attack: 0.4 },
      cello: { instrument: 'stab', decibels: 3, send: 0.12, filters: [['lowPass', 1100, 0.7]] },
      pipa: { instrument: 'pipa', decibels: -4, pan: -0.35, send: 0.22, ring: 0.8 },
      dagu: { instrument: 'drum', decibels: 5, send: 0.24 },
      drum: { instrument: 'drum', pan: 0.25, send: 0.22 },
      gong: { instrument: 'gong', decibels: 2, send: 0.3 },
      bells: { instrument: 'bianzhong', decibels: 4, pan: -0.3, send: 0.4 },
      wind: { instrument: 'wind', send: 0.3 },
      bo: { instrument: 'cymbals', pan: 0.3, send: 0.3 },
    },
    write({ gehu, erhu, xiao, choir, strings, cello, pipa, dagu, drum, gong, bells, wind, bo }, harmony) {
      bells.melody(0, '6, - - - | 3 - - - | b7, - - - | 6, - 3 -', 0.6);
      gehu.melody(4, THEME, 0.85, -1);
      // Sounds in bars 5 and 11, where the theme rests on its long low 6. The empty bars between
      // keep the second entry in place. The doubled backslash puts a single one into the text.
      xiao.melody(5, `0 3'/ 2'_ 1'_ 6\\ | 0 0 0 0 | 0 0 0 0 | 0 0 0 0 | 0 0 0 0 | 0 0 0 0 | 0 6/ 1'_ b7_ 6\\`, 0.62);
      erhu.melody(12, LAMENT, 0.8);
      erhu.melody(20, THEME, 0.84, 1);
      gehu.melody(20, THEME, 0.8);

      choir.chords([0, 12], { centre: 53, force: 0.6 });
      choir.chords([12, 28], { centre: 57, force: 0.72 });
      strings.chords([12, 28], { centre: 62, force: 0.5 });
      // Eighths from bar 2 up to the end of bar 27.
      for (let beat = 8; beat < 112; beat += 0.5) {
        const [root] = harmony.ladder(beat, 38);
        // On the eighth after the second beat, a chord of just two tones lets the bass press a
        // semitone above its root. With no third in the chord, the flattened second stands out.
        const leans = beat % 4 === 1.5 && harmony.at(beat).tones.length === 2;
        // The octave leap on the last beat begins with beat 51, in bar 12, where the lament
        // enters. It cannot coincide with the lean, which sits at 1.5.
        const leaps = beat % 4 === 3 && beat > 48;
        // Notes of 0.34 beats in steps of 0.5 stay detached. Before bar 4 the forces 0.8 and 0.5
        // shrink to 0.56 and 0.35.
        cello.note(
          beat,
          0.34,
          root + (leans ? 1 : 0) + (leaps ? 12 : 0),
          (beat % 2 === 0 ? 0.8 : 0.5) * (beat < 16 ? 0.7 : 1),
        );
      }
      pipa.arpeggio([12, 28], '3 . 4 5 4 3 . 4 5 4 3 .', { lowest: 45, force: 0.45, beats: 0.5 });

      dagu.rhythm([0, 4], 'X.......', onDrum('dagu'), 0.9);
      dagu.rhythm([4, 12], 'X..x....|X..x..x.', onDrum('dagu'), 0.9);
      dagu.rhythm([12, 20], 'X..x..x.|X..x.xx.', onDrum('dagu'), 0.95);
      dagu.rhythm([20, 28], 'X..X..x.|X.xX..xx', onDrum('dagu'), 1);
      drum.rhythm([12, 20], '....x..o....x.oo', onDrum('tanggu'), 0.7);
      drum.rhythm([20, 28], 'o.o.x..oo.o.x.xx', onDrum('tanggu'), 0.8);
      // Beats 0, 48 and 80 open bars 0, 12 and 20: the introduction, the lament and the theme's
      // return.
      gong.strike([0], onGong('tam'), 0.8);
      gong.strike([48], onGong('tam'), 0.7);
      gong.strike([80], onGong('tam'), 0.95);
      // Each stroke falls two beats before a border: 30 before bar 8, 46 before bar 12, 78 before
      // bar 20, and 110 before the end.
      gong.strike([30, 46, 78, 110], onGong('luo'), 0.4);
      wind.strike([0, 64, 96], gust(16, 330, -0.5), 0.9);
      wind.strike([24], gust(16, 330, 0.5), 0.9);
      bo.strike([80, 96], clash(1.6), 0.7);
    },
  }),
];
