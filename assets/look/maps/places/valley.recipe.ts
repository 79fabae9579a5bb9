/** Spring valley: from the meadow over the river, up two terraces to the gate of the sect. */
import { mapRecipe } from '../mapRecipe';
import { thing } from '../things/catalogue';
import { SPRING } from '../world/moods';
import { points } from './sketching';

/**
 * Runs from the start in the meadow to the foot of the first stairs at 2450,1790. The leg from
 * 2630,2655 to 3000,2475 is the river crossing, and the first bridge below repeats those places
 * almost exactly, so move them together. Line breaks do no harm between pairs, but a space after a
 * comma makes `points` throw.
 */
const lowRoad = points(`
  420,2760 850,2600 600,2270 950,2010 1350,2300 1750,2540 2250,2660 2630,2655
  3000,2475 3420,2420 3720,2130 3330,1930 2860,2040 2460,1930 2450,1790`);
/**
 * Begins at the top of the first stairs and ends at 3300,1200, just before the foot of the second.
 * Its corner at 1930,1220 is also where the side track to the pavilion branches off, and that
 * track has the corner typed out again.
 */
const highRoad = points('2450,1620 2430,1470 2060,1400 1930,1220 2300,1170 2850,1370 3220,1400 3300,1200');
/**
 * Starts just past the top of the second stairs and leads over the stone court towards the hall.
 * It is a line of its own because it is paved with stone, while the other two roads are dirt.
 */
const approach = points('3300,1000 3300,780');

/**
 * The walk joins the three roads, and the gaps between them, from y 1790 to 1620 and from 1200 to
 * 1000, are covered by the stairs, which cross the terrace edges near 1690 and 1075. Each fall's
 * height is the difference between its two waters: 320 - 118 = 202 for the upper, 118 + 12 = 130
 * for the lower. Raising a water means changing its fall as well. Water lies 10 to 12 below the
 * ground it crosses: 320 on the terrace of 330, 118 on that of 130, -12 in the valley. The boat
 * floats 2 above the river.
 */
export default [
  mapRecipe(1001, {
    size: [4096, 3072],
    seed: 7,
    mood: SPRING,
    swell: 10,
    start: lowRoad[0],
    walk: [...lowRoad, ...highRoad, ...approach],
    levels: [
      {
        height: 130,
        outline: points(`
          -300,-400 4400,-400 4400,1560 3700,1640 3100,1560 2700,1690
          2200,1690 1800,1610 1450,1655 1000,1600 560,1720 -300,1640`),
      },
      {
        height: 270,
        outline: points('1900,-400 4400,-400 4400,1010 3800,1120 3300,1075 2800,1090 2420,960 2050,980 1800,700'),
      },
      { height: 330, outline: points('-300,-400 1500,-400 1560,500 1300,690 950,690 600,720 300,900 -300,940') },
    ],
    waters: [
      { level: 320, width: 130, line: points('950,300 930,500 950,690') },
      { level: 118, outline: points('700,800 950,730 1230,800 1240,960 980,1020 720,950') },
      { level: 118, width: 150, line: points('1100,900 1290,1100 1440,1370 1450,1655') },
      { level: -12, outline: points('1230,1740 1450,1690 1700,1750 1690,1930 1450,1970 1240,1890') },
      { level: -12, width: 215, line: points('1560,1850 1780,2110 2200,2250 2620,2360 2900,2700 3000,3200 3050,3700') },
    ],
    falls: [
      { at: [950, 715], width: 130, height: 202, level: 118 },
      { at: [1450, 1680], width: 150, height: 130, level: -12 },
    ],
    roads: [
      { paving: 'dirt', width: 120, line: lowRoad },
      { paving: 'dirt', width: 110, line: highRoad },
      { paving: 'dirt', width: 90, line: points('1930,1220 1600,1210 1250,1250 900,1280 560,1230') },
      { paving: 'stone', width: 130, line: approach },
      { paving: 'stone', outline: points('2960,640 3640,640 3660,900 2940,900') },
    ],
    stairs: [
      { top: [2450, 1620], bottom: [2450, 1790], width: 190 },
      { top: [3300, 1010], bottom: [3300, 1190], width: 220 },
    ],
    bridges: [
      { from: [2640, 2655], to: [3000, 2475], width: 130, rise: 44 },
      { from: [1490, 1210], to: [1230, 1255], width: 110, rise: 34 },
    ],
    things: [
      thing('gate', [3300, 1300]),
      thing('hall', [3300, 640], { floors: 2 }),
      thing('pavilion', [620, 1130], { turn: 30 }),
      thing('pavilion', [2150, 2420], { turn: -30 }),
      thing('lion', [3130, 985]),
      thing('lion', [3470, 985]),
      thing('censer', [3300, 835]),
      thing('pagoda', [2500, 760], { turn: 42 }),
      thing('stele', [560, 2560], { turn: 20 }),
      thing('lamp', [2340, 1830]),
      thing('lamp', [2560, 1830]),
      thing('banner', [3060, 900]),
      thing('banner', [3540, 900]),
      thing('boat', [2080, 2230], { turn: 20, level: -10 }),
      thing('house', [3600, 1800], { turn: -35 }),
      thing('peak', [1740, 1540], { size: 1.3 }),
      thing('peak', [3960, 1520], { turn: 30, size: 1.6 }),
      thing('peak', [120, 1640], { turn: 10, size: 1.8 }),
      thing('peak', [1530, 520], { size: 1.7 }),
      thing('peak', [640, 640], { turn: 40, size: 1.5 }),
      thing('peak', [4040, 2620], { size: 1.8 }),
      thing('peak', [60, 2500], { size: 1.6 }),
      thing('peak', [1850, 880], { turn: 20, size: 1.6 }),
    ],
    woods: [
      {
        thick: true,
        trees: { peach: 4, green: 2, plum: 1 },
        outline: points('-60,1800 260,1800 330,2200 300,2560 -60,2600'),
      },
      {
        thick: true,
        trees: { green: 3, teal: 2 },
        outline: points('-80,3120 700,3100 1500,3020 2300,3010 2700,3080 2700,3450 -80,3450'),
      },
      {
        thick: true,
        trees: { bamboo: 1 },
        gap: 92,
        outline: points('3950,1700 4180,1700 4180,3000 3800,2900 3900,2300'),
      },
      {
        thick: true,
        trees: { green: 2, teal: 1, peach: 1 },
        outline: points('3200,2750 3800,2650 4150,2900 4150,3400 3200,3400'),
      },
      { trees: { peach: 1 }, gap: 190, outline: points('980,2350 1300,2500 1500,2750 1000,2780 820,2720') },
      { trees: { peach: 2, plum: 1 }, gap: 165, outline: points('2900,2120 3400,2020 3500,2280 3050,2380') },
      { trees: { willow: 1 }, gap: 210, outline: points('1850,2300 2500,2480 2500,2560 1900,2440') },
      { thick: true, trees: { pine: 3, teal: 1 }, outline: points('-60,300 800,300 780,640 300,800 -60,860') },
      { thick: true, trees: { pine: 1 }, outline: points('1060,200 1480,200 1480,480 1260,620 1060,600') },
      { thick: true, trees: { pine: 2, peach: 1 }, outline: points('3700,300 4150,300 4150,950 3850,1020 3720,800') },
      { thick: true, trees: { pine: 2, peach: 2 }, outline: points('1900,350 2900,300 2850,560 2300,620 1950,640') },
      { trees: { peach: 3, plum: 1 }, gap: 165, outline: points('3450,1200 4100,1180 4120,1500 3600,1500') },
      { trees: { teal: 1, green: 2 }, gap: 165, outline: points('200,1350 1200,1330 1300,1520 600,1600 200,1560') },
    ],
    grove: { trees: { peach: 4, plum: 1, green: 2, willow: 0.6, teal: 1 } },
    clearings: [
      { at: [3300, 1400], radius: 330 },
      { at: [620, 1190], radius: 170 },
      { at: [2150, 2480], radius: 170 },
    ],
  }),
];
