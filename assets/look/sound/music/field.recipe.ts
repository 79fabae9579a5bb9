/** Long Road, Green Hills: a walking tune in the zhi mode, which comes to rest on the fifth degree. */
import { musicRecipe } from '../musicRecipe';
import { gust, onDrum, onWood } from '../score/strokes';

const WALK = `5. 6_ 1' 6_ 5_ | 3_ 5_ 3_ 1_ 2 - | 3. 5_ 6_ 5_ 3_ 2_ | 5, - - 0 |
  1. 2_ 3 5 | 6_ 5_ 3_ 5_ 6 - | 1' 6_ 5_ 3_ 2_ 3_ 6_ | 5 - - 0`;
/**
 * Both echo strings rest while the tune moves and enter under its held notes. In bar 2 the tune
 * reaches 2 on the third beat, and this line answers half a beat later.
 */
const WALK_ECHO = `0 0 0 0 | 0 0 0_ 5_ 6_ 1'_ | 0 0 0 0 | 0 5_ 6_ 1'_ 6_ 5_ 2_ |
  0 0 0 0 | 0 0 0_ 1'_ 6_ 5_ | 0 0 0 0 | 0 2'_ 1'_ 6_ 5_ 3_ 2_`;
const CLIMB = `1'. 2'_ 3' 2'_ 1'_ | 6 1'_ 6_ 5/ - | 6. 1'_ 5 6_ 5_ | 3/ - - 0 |
  2. 3_ 5 6 | 1'g 6_ 5_ 3 - | 2_ 3_ 5_ 6_ 3 2 | 5/ - - 0`;
const CLIMB_ECHO = `0 0 0 0 | 0 0 2' 3' | 0 0 0 0 | 0 3'_ 2'_ 1'_ 6_ 5_ 6_ |
  0 0 0 0 | 0 0 5 6 | 0 0 0 0 | 0 5_ 6_ 1'_ 2'_ 3'_ 5'_`;
const VIEW = `6 - 1' - | 3' - 2'_ 1'_ 5 | 6 - 4' - | 3'w - - 0 | 1'. 6_ 5 3 | 2 - 5 6 | 2'. 1'_ 6 2' | 5t - - 0`;

/**
 * The 36 chord words make a loop of 144 beats: four bars of lead-in, then sections at bars 4, 12,
 * 20 and 28. The rubato starts at bar 4 so that its eight-bar phrases fall on those sections.
 */
export default [
  musicRecipe(['BJ_shenyu_01'], {
    name: 'field',
    key: 65,
    tempo: 98,
    loudness: -18.5,
    rubato: { depth: 0.02, firstBar: 4 },
    hall: { ring: 1.9 },
    filters: [['highShelf', 3200, 0.6, 4.5]],
    chords: `5s 5s 1/4 5  1/4 1/5s 1s/6 5s 1 6/4 4/1 5s  1 4/5 6 1 5s/4 4/1 5s 5s
      4 1 2 6 4/1 2s 2/5s 5s  1/4 1/5s 1s/6 5 1 6/4 4/5s 5s`,
    dynamics: [
      [0, 0.95],
      [4, 0.95],
      [12, 1],
      [20, 0.92],
      [28, 1.06],
      [34, 1],
      [36, 0.8],
    ],
    seats: {
      dizi: { instrument: 'dizi', pan: -0.15, send: 0.28 },
      erhu: { instrument: 'erhu', pan: 0.2, send: 0.28 },
      zheng: { instrument: 'guzheng', pan: 0.2, send: 0.2, ring: 1.6 },
      pipa: { instrument: 'pipa', pan: -0.35, send: 0.2 },
      strings: { instrument: 'strings', send: 0.28, early: 0.1 },
      ruan: { instrument: 'ruan', decibels: 3, send: 0.1 },
      drum: { instrument: 'drum', decibels: -4, pan: -0.1, send: 0.2 },
      wood: { instrument: 'wood', pan: 0.4, send: 0.25 },
      wind: { instrument: 'wind', send: 0.2 },
    },
    // Melodies and pattern ranges count in bars, and a range leaves out its end bar. Glissandi and
    // strikes count in beats, so bar 20 is beat 80 there.
    write({ dizi, erhu, zheng, pipa, strings, ruan, drum, wood, wind }) {
      zheng.melody(0, `0 0 5_ 6_ 1'_ 2'_ | 0 0 2'_ 1'_ 6_ 5_ | 3 5 6 1' | 2'% - - 0`, 0.6);
      dizi.melody(4, WALK, 0.72);
      pipa.melody(4, WALK_ECHO, 0.55);
      erhu.melody(12, CLIMB, 0.75);
      dizi.melody(12, CLIMB_ECHO, 0.55);
      dizi.melody(20, VIEW, 0.7);
      erhu.melody(20, `4 - 6 - | 5 - - - | 4 - 6 - | 1' - 3 - | 6 - 1 - | 5 - 2 - | 4 - 5 - | 2 - - 0`, 0.6);
      // A string pattern replaces the first match alone, so just the opening note gains the
      // ornament, while the fiddle plays the same tune plain.
      dizi.melody(28, WALK.replace('5.', '5.g'), 0.76);
      erhu.melody(28, WALK, 0.66);

      zheng.arpeggio([4, 20], '0 3 2 4 3 5 4 3 | 0 3 4 5 4 3 2 3', { lowest: 43, force: 0.42, beats: 1.5 });
      zheng.arpeggio([20, 28], '0 2 3 4 5 6 5 4', { lowest: 43, force: 0.45, beats: 2 });
      zheng.arpeggio([28, 36], '0 3 2 4 3 5 4 3 | 0 3 4 5 6 5 4 3', { lowest: 43, force: 0.46, beats: 1.5 });
      // The last string sounds at 78.3 + 1.6 = 79.9, just ahead of bar 20. The sweep from step -2
      // to 11 plays 14 notes, growing from half force to full.
      zheng.glissando(78.3, 1.6, [-2, 11], 0.4);
      zheng.glissando(110.6, 1.3, [9, 0], 0.36, 0);
      strings.chords([0, 20], { centre: 60, force: 0.36 });
      // A new call voices its first chord round the centre, with no regard to the chord before.
      // The change from three voices to four needs this, as voices are compared one to one.
      strings.chords([20, 36], { centre: 62, force: 0.5, voices: 4 });
      ruan.bass([0, 20], 'r . f .', { lowest: 36, force: 0.6 });
      ruan.bass([20, 28], 'r - - - f - o -', { lowest: 36, force: 0.6 });
      ruan.bass([28, 36], 'r . f r o . f .', { lowest: 36, force: 0.62 });

      // Rhythm patterns are split into single characters, so they must hold no spaces: a space has
      // no stroke force and would give NaN.
      drum.rhythm([2, 20], 'x..o..o.|x..o.oo.', onDrum('paigu'), 0.62);
      drum.rhythm([28, 36], 'x.oo..o.|x..o.ooo', onDrum('paigu'), 0.68);
      drum.rhythm([4, 36], 'x.......', onDrum('tanggu'), 0.5);
      wood.rhythm([4, 20], '..x...x.', onWood(1040), 0.5);
      wood.rhythm([28, 36], '..x...xo', onWood(1040), 0.55);
      for (const beat of [0, 40, 84, 118]) wind.strike([beat], gust(14, 520 + beat, beat < 80 ? -0.4 : 0.4), 0.8);
    },
  }),
];
