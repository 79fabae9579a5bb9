/** Open arena: a round stage within a balustrade and banners, below the judges' hall. */
import { ARENA } from '../landmarks.list';
import { mapRecipe } from '../mapRecipe';
import { thing } from '../things/catalogue';
import { along, circleOf, onCell, thicket } from './layout';
import { TOURNEY } from './moods.list';
import { points } from './sketching';

/**
 * The round paving, the terrace, the inlay, the posts and the railing follow this point. The hall,
 * the roads and the woods are written in plain pixels and stay behind when the landmark moves.
 */
const middle = onCell(ARENA.middle);
/**
 * The barrier below takes these 24 points from index 6 round to index 5. Those two neighbours
 * thereby become the ends of the line instead of being joined, which leaves one gap in the circle.
 */
const rail = circleOf(middle, 850, 24, 0.5);

/**
 * The buildings mirror each other about x 1024: the pavilions at 470 and 1578 are both 554 away.
 * The straight road is 230 wide and reaches from x 909 to 1139, so the lions at 860 and 1188 stand
 * 49 pixels beside it. Posts lower than y 1400 become lamps, the others banners in two colours by
 * turns.
 */
export default [
  mapRecipe(1005, {
    size: [2048, 2048],
    seed: 41,
    mood: TOURNEY,
    moss: 0.4,
    start: onCell(ARENA.start),
    walk: points('1024,1472 620,1260 700,960 1024,880 1350,960 1430,1260'),
    levels: [
      {
        height: 110,
        outline: points('-300,-400 2350,-400 2350,800 1800,680 1400,560 1024,540 650,560 250,680 -300,800'),
      },
    ],
    roads: [
      { paving: 'brick', outline: circleOf(middle, 890, 16) },
      { paving: 'brick', straight: true, width: 230, line: points('1024,1600 1024,2500') },
      { paving: 'brick', straight: true, outline: points('640,250 1410,250 1410,530 640,530') },
    ],
    things: [
      thing('terrace', middle, { radius: 600 }),
      thing('inlay', middle, { radius: 380, level: 15, yin: '#b8402e' }),
      thing('hall', [1024, 450], { tiles: 'red', halfWidth: 150 }),
      thing('pavilion', [470, 520], { tiles: 'red', turn: 30 }),
      thing('pavilion', [1578, 520], { tiles: 'red', turn: -30 }),
      ...circleOf(middle, 770, 12, 0.5).map((at, i) =>
        at[1] > 1400 ? thing('lamp', at) : thing('banner', at, { cloth: i % 2 ? '#c8402f' : '#e0a030' }),
      ),
      thing('censer', [1024, 700]),
      thing('sword', [330, 1120], { turn: 20, size: 1.3 }),
      thing('sword', [1718, 1120], { turn: -20, size: 1.3 }),
      thing('lion', [860, 1710]),
      thing('lion', [1188, 1710]),
    ],
    barriers: along([...rail.slice(6), ...rail.slice(0, 6)]),
    woods: [
      thicket({ maple: 2, pine: 2, green: 1 }, '-60,1520 300,1720 720,1880 760,2400 -60,2400'),
      thicket({ maple: 2, pine: 2, green: 1 }, '2110,1520 1750,1720 1330,1880 1290,2400 2110,2400'),
      thicket({ pine: 3, maple: 1 }, '-60,100 600,100 560,360 280,520 -60,700'),
      thicket({ pine: 3, maple: 1 }, '2110,100 1450,100 1490,360 1770,520 2110,700'),
    ],
  }),
];
