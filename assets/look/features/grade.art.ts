/** Advancement and magic circles. */
import { DYED, SUIT_GEAR_FIGURES } from '#look/figures/dyed';
import { rosterOf } from '#look/figures/roster';
import {
  art,
  design,
  drawn,
  entrance,
  glow,
  glyph,
  goods,
  icon,
  item,
  riches,
  skill,
  top,
  word,
} from '#look/make/index';
import { basin, fire } from './forgePool';

/**
 * Spread into six of the seven backdrops, each adding its own air; the psychic one sets its own
 * height of 620.
 */
const STAGE = { size: [656, 524], zoom: 1 } as const;
/**
 * Used twice: to gather rosters and to pick the dyed figures of the same kinds. Circles are left
 * out, so they get no name picture here.
 */
const NAMED = ['mount', 'wing', 'weapon', 'treasure', 'soul', 'footprint'] as const;
/** A suit's parts go by the name of the suit. */
const dyed = DYED.filter((figure) => !SUIT_GEAR_FIGURES.includes(figure));
/**
 * Matched to the circle roster by position, together with BOND_SIGNS. A fifth circle would need a
 * fifth entry in both lists.
 */
const CIRCLE_SIGNS = [
  goods.taiji,
  glyph('frozen-ring', 'blue'),
  glyph('lotus-flower', 'green'),
  glyph('pentacle', 'pink'),
];
/**
 * The first sign belongs to skill 108301 and the fourth to 108304, following the order of the
 * circle roster.
 */
const BOND_SIGNS = [
  skill(goods.taiji, 'amber'),
  skill(glyph('snowflake-2', 'white'), 'blue'),
  skill(glyph('lotus', 'pink'), 'green'),
  skill(glyph('star-swirl', 'gold'), 'purple'),
];

/**
 * Name pictures are keyed by figure id, with the dyed figures listed after the rosters, so a dyed
 * figure's name would win if an id appeared in both. The filter that drops suit parts from the
 * dyed list uses includes, which compares objects by identity; it works only while both lists hold
 * the same objects, not copies. Circle items are keyed by the circle's id but bond skills by its
 * position, so reordering the roster moves the skills to other circles while the item paths stay
 * put.
 */
export default art({
  'i/m/grade/top_spring': top('spring', { ...STAGE, air: 'petals' }),
  'i/m/grade/top_heaven': top('heaven', { ...STAGE, air: 'cranes' }),
  'i/m/grade/top_ember': top('ember', { ...STAGE, air: 'embers' }),
  'i/m/grade/top_moon': top('moon', { ...STAGE, air: 'stars' }),
  'i/m/grade/top_psychic': top('autumn', { size: [656, 620], zoom: 1, air: 'leaves' }),
  'i/m/grade/top_circle': top('abyss', { ...STAGE, air: 'fireflies' }),
  'i/m/grade/soul': top('sea', { size: [590, 240], subject: glyph('magic-potion', 'blue', 'gold'), air: 'bubbles' }),
  'i/m/grade/btn_award': entrance(goods.gift('red'), 'amber'),
  'i/m/grade/btn_offer': entrance(glyph('hourglass', 'gold'), 'red', { shape: 'burst' }),
  'i/m/grade/btn_skin': entrance(glyph('kimono', 'pink', 'gold'), 'purple'),
  'i/m/grade/btn_soul': entrance(glyph('magic-potion', 'white', 'gold'), 'blue'),
  'i/m/grade/btn_pill': entrance(goods.pill('gold'), 'teal'),
  'i/m/grade/btn_psychic': entrance(glyph('horseshoe', 'gold'), 'green'),
  'i/m/grade/pool': drawn(design(basin)),
  'i/m/grade/pool_fire': drawn(design(fire)),
  'e/grade/ui_6058': glow('motes', '#ffc860', 150),
  'i/com/g/img_gongxihuode': drawn(design(word, '恭喜获得', 'gold', 84)),
  'i/com/g/img_zhanshen_jinjie_jian': icon(glyph('round-star', 'gold'), 40),
  'i/com/g/img_zhanshen_jinjie_jian_1': icon(glyph('round-star', 'paper'), 40),
  ...Object.fromEntries(
    [...NAMED.flatMap(rosterOf), ...dyed.filter(({ kind }) => NAMED.some((named) => named === kind))].map(
      ({ id, name }) => [`i/m/grade/name_${id}`, drawn(design(word, name, 'gold', 34))],
    ),
  ),
  'i/m/bag/itIcon/108001': item(riches.flame('blue', 'white')),
  'i/m/bag/itIcon/108002': item(glyph('spell-book', 'purple', 'gold')),
  'i/m/bag/itIcon/108003': item(glyph('pear', 'amber', 'green')),
  'i/m/bag/itIcon/108016': item(goods.pill('white'), glyph('feather', 'blue')),
  'i/m/bag/itIcon/108022': item(goods.pill('teal'), glyph('broadsword', 'gold')),
  'i/m/bag/itIcon/108028': item(goods.pill('purple'), glyph('magic-lamp', 'gold')),
  'i/m/bag/itIcon/108300': item(riches.spiritStones('purple', 'pink', 'white')),
  ...Object.fromEntries(
    rosterOf('circle').flatMap(({ id }, at) => [
      [`i/m/bag/itIcon/circle_${id}`, item(CIRCLE_SIGNS[at])],
      [`i/m/sklIcn/sklIcn/${108_301 + at}`, BOND_SIGNS[at]],
    ]),
  ),
});
