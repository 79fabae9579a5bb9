/** Demon-gate waste: a track over scorched ground and a river of fire, to the gate in the cliff. */
import { WASTE } from '../landmarks.list';
import { mapRecipe } from '../mapRecipe';
import { thing } from '../things/catalogue';
import { beside, circleOf, onCell, thicket } from './layout';
import { SCORCHED } from './moods.list';
import { points } from './sketching';

/**
 * The track, the clearings and the things around both ends are placed from these two, so they
 * follow when the landmarks move. The cliff, the rivers and the bridges are fixed numbers and do
 * not.
 */
const [start, gate] = [onCell(WASTE.start), onCell(WASTE.gate)];
/**
 * The order counts: the track visits the fields in turn, and odd and even ones are furnished
 * differently.
 */
const fields = WASTE.fields.map(onCell);
/**
 * The first two fields come before the river of fire and the rest after it, so a field added to
 * the list must keep that split. The two points between are the ends of the first bridge, which
 * the recipe types out again.
 */
const track = [
  start,
  ...fields.slice(0, 2),
  ...points('2300,2110 2300,1850'),
  ...fields.slice(2),
  ...points('1000,1090'),
  gate,
];

/**
 * The river passes x 2300 at about y 1980, and the bridge from 2110 to 1850 reaches over its width
 * of 150. The lamps stand in pairs at the near ends of the two bridges, 140 and 130 to either
 * side. In the fields, pillar and crystal take opposite sides: at -230 and 200 for an even index,
 * at 250 and -160 for an odd one. The size of the loose peaks goes round in threes, 1.5, 1.7 and
 * 1.9.
 */
export default [
  mapRecipe(1009, {
    size: [3072, 3072],
    seed: 45,
    mood: SCORCHED,
    moss: 0,
    plantSpacing: 1800,
    bareWater: true,
    start,
    walk: track,
    levels: [
      {
        height: 230,
        outline: points('-300,-400 3400,-400 3400,1150 2750,980 2250,700 1536,560 850,700 350,1000 -300,1150'),
      },
    ],
    waters: [
      {
        level: -12,
        outline: points(
          '-300,2600 250,2640 650,2800 1200,2720 1800,2820 2400,2680 2850,2600 3400,2560 3400,3800 -300,3800',
        ),
      },
      { level: -12, width: 150, line: points('-200,1800 500,1900 1100,1990 1700,1940 2300,1980 2800,1900 3300,1950') },
      { level: -12, outline: points('2050,1130 2400,1060 2700,1230 2500,1400 2130,1340') },
    ],
    bridges: [
      { from: [2300, 2110], to: [2300, 1850], width: 190, rise: 36 },
      { from: [1050, 2115], to: [1050, 1855], width: 170, rise: 36 },
    ],
    roads: [
      { paving: 'dirt', width: 140, line: track },
      { paving: 'stone', outline: circleOf(gate, 480, 9) },
    ],
    things: [
      thing('gate', beside(gate, 0, -210), { tiles: 'violet', size: 1.5, tint: [0.75, 0.55, 0.7] }),
      thing('inlay', beside(gate, 0, 30), { radius: 260, yin: '#a02848' }),
      ...points('1536,610 1470,625 1602,625').map((at, i) =>
        thing('violetCrystal', at, { size: i ? 1.3 : 2.2, turn: i * 70 }),
      ),
      thing('altar', [1500, 1290], { size: 0.7 }),
      ...[-1, 1].flatMap((side) => [
        thing('peak', beside(gate, side * 520, -150), { size: 1.8, turn: side * 40 }),
        thing('violetCrystal', beside(gate, side * 350, -120), { size: 1.4 }),
        thing('censer', beside(gate, side * 400, 90)),
      ]),
      ...fields.flatMap((field, i) => [
        thing('ruinPillar', beside(field, i % 2 ? 250 : -230, -130), { seed: i + 1 }),
        thing('violetCrystal', beside(field, i % 2 ? -160 : 200, -170), { turn: i * 50 }),
      ]),
      thing('ruinArch', beside(start, -60, -170), { turn: 25 }),
      thing('ruinWall', [1750, 2130], { seed: 3 }),
      thing('sword', [1800, 1480], { size: 1.4, turn: -20, tint: [0.9, 0.7, 0.7] }),
      thing('stele', beside(start, -220, 20), { turn: 20 }),
      ...points('2160,2130 2440,2130 920,2130 1180,2130').map((at) => thing('lamp', at)),
      ...points('150,1500 2950,1550 120,2300 2930,2300 500,700 2600,650 1000,420 2050,400').map((at, i) =>
        thing('peak', at, { turn: i * 47, size: 1.5 + (i % 3) * 0.2 }),
      ),
    ],
    clearings: [start, gate, ...fields].map((at) => ({ at, radius: 380 })),
    woods: [
      thicket({ dead: 1 }, '-60,1150 260,1150 300,2500 -60,2500', 170),
      thicket({ dead: 1 }, '3130,1150 2820,1150 2780,2500 3130,2500', 170),
    ].map((wood) => ({ ...wood, undergrowth: { boulder: 1 } })),
    grove: { trees: { dead: 1 }, gap: 280, threshold: 0.4, undergrowth: { boulder: 3, pinkMushroom: 0.5 } },
  }),
];
