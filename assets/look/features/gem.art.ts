/** The treasures: the lamp with its spirit and blessings, the PiXiu, the amulet, the cup and the guard spirit. */
import { circle, ellipse, line } from '#look/interface/paint/shapes';
import {
  art,
  design,
  drawn,
  glow,
  glyph,
  goods,
  icon,
  inlay,
  item,
  riches,
  skill,
  thing,
  top,
  word,
} from '#look/make/index';
import { BLESSINGS, STONES } from '#table/treasure';

/**
 * The same drawing feeds three pictures below: the icon at 240, bag item 2150007 and skill 632001,
 * so an edit to one part shows in each of them.
 */
const lamp = thing(
  [line('M74 54C98 40 102 74 72 70', 6), 'darkgold', 3],
  ['M40 76H60L62 84L72 92H28L38 84Z', 'darkgold', 5],
  ['M2 38C14 40 20 52 34 52H70C82 56 78 80 52 80C24 80 20 54 2 44Z', 'gold', 14],
  ['M36 53C36 36 68 36 68 53Z', 'teal', 8],
  [circle(52, 35, 5.5), 'red', 5],
  inlay('M30 63Q52 72 74 62', 2.6, 'teal'),
  [circle(52, 67, 4.6), 'red', 4],
);

/**
 * The gold circles at x 34 and 66 sit equally far from 50, the centre of the head ellipse, so
 * moving the head means moving them and the ink face along with it.
 */
const spirit = thing(
  ['M33 56C30 78 56 76 52 86C50 92 40 92 32 98C58 100 74 86 68 56Z', 'purple', 10],
  ['M24 46C30 36 70 36 76 46C76 56 66 68 50 68C34 68 24 56 24 46Z', 'blue', 12],
  [line('M35 65Q50 72 66 65', 6), 'red', 3],
  [line('M25 46C20 60 40 60 58 53', 8), 'blue', 4],
  [line('M75 46C80 60 60 60 44 56', 8), 'blue', 4],
  inlay('M56 54V61M36 54V61', 3, 'gold'),
  [ellipse(50, 30, 15, 14), 'blue', 12],
  ['M32 23C26 4 74 4 68 23C60 20 54 18 50 22C46 18 40 20 32 23Z', 'white', 8],
  ['M50 14C46 6 50 0 57 0C55 4 56 10 50 14Z', 'pink', 3],
  [circle(50, 16, 4), 'red', 4],
  inlay('M41 30Q44 26 47 30M53 30Q56 26 59 30M45 36Q50 40 55 36', 1.6, 'ink'),
  [circle(34, 35, 2.8), 'gold', 2],
  [circle(66, 35, 2.8), 'gold', 2],
);

/**
 * Shared by the guard icon and bag item 107212, so both keep showing the same figure.
 */
const GUARD_FIGURE = 8004;
/**
 * Matched to BLESSINGS by position, not by Id. There are six signs, so a seventh blessing would
 * get undefined for both of its sign pictures, and reordering either list changes which blessing
 * has which sign.
 */
const SIGNS = [
  skill(glyph('broadsword', 'silver', 'gold'), 'red'),
  skill(glyph('checked-shield', 'gold'), 'blue'),
  skill(glyph('hearts', 'pink'), 'green'),
  skill(riches.flame('amber', 'paper'), 'purple'),
  skill(goods.bell, 'teal'),
  skill(goods.taiji, 'amber'),
];
/**
 * Takes a position in STONES, not an item id; the stone's own material fills the first two places
 * and white the third.
 */
const stoneOf = (at: number) => riches.spiritStones(STONES[at].stuff, STONES[at].stuff, 'white');

/**
 * The blessing skills use Id + 1, added before the text is joined: a numeric Id of 1 gives 632002,
 * next to the lamp's 632001. An Id of 0 would give 632001 and replace the lamp, since later
 * spreads win. The underscore's place matters too: after the Id it marks the name alone, before
 * the Id the name with its effect.
 */
export default art({
  'i/m/gem/aladin/top': top('abyss', { size: [656, 520], zoom: 1, air: 'fireflies' }),
  'i/m/gem/aladin/night': top('moon', { size: [620, 760], air: 'stars' }),
  'i/m/gem/aladin/lamp': icon(lamp, 240),
  'i/m/gem/aladin/spirit': icon(spirit, 280),
  'i/m/gem/guard': icon(GUARD_FIGURE, 200),
  'i/m/bag/itIcon/2150007': item(lamp),
  'i/m/bag/itIcon/7000005': item(glyph('trophy-cup', 'gold')),
  'i/m/bag/itIcon/107210': item(glyph('lion', 'gold')),
  'i/m/bag/itIcon/107211': item(goods.pendant('red')),
  'i/m/bag/itIcon/107212': item(GUARD_FIGURE),
  'i/m/sklIcn/sklIcn/632001': skill(lamp, 'purple'),
  ...Object.fromEntries(STONES.map(({ item: id }, at) => [`i/m/bag/itIcon/${id}`, item(stoneOf(at))])),
  ...Object.fromEntries(
    BLESSINGS.flatMap(({ Id, Name, Effect }, at) => [
      [`i/m/sklIcn/sklIcn/63200${Id + 1}`, SIGNS[at]],
      [`i/m/gem/aladin/${Id}`, SIGNS[at]],
      [`i/m/gem/aladin/${Id}_`, drawn(design(word, Name, 'gold', 40))],
      [`i/m/gem/aladin/_${Id}`, drawn(design(word, `${Name}　${Effect}`, 'gold', 36))],
    ]),
  ),
  'e/newAct/gftAct/thmGft/ui_6752': glow('motes', '#ffe9a0', 260),
  'e/gem/ui_6757': glow('rays', '#ffd060', 300),
  'e/gem/ui_6759': glow('ground', '#ffd877', 160, 60),
  'e/gem/ui_6760': glow('halo', '#ffe9a0', 170),
  'e/gem/ui_6761': glow('glint', '#ffffff', 110),
  'e/gem/ui_6762': glow('rays', '#fff3c4', 520),
  'e/gem/gadElf/ui_6430': glow('motes', '#b8ffe0', 280),
});
