/** The dragon board, the dice board, the ruins, the pool wheel, the lucky turntable and the investment plan. */
import {
  art,
  design,
  drawn,
  entrance,
  gear,
  glow,
  glyph,
  goods,
  icon,
  item,
  nature,
  riches,
  top,
  wheel,
  word,
} from '#look/make/index';
import { banners } from './activityArt';
import { COVER, TILES } from './boardPieces';
import { liquid } from './liquid';

/**
 * The prefixes are joined to the names as plain text, so the closing slash belongs to them: DRAGON
 * and tile give i/m/daily/xldx/tile.
 */
const DRAGON = 'i/m/daily/xldx/';
const DICE = 'i/m/newAct/sggz/';
const WHEELS = 'i/m/newAct/zxsy/';
/**
 * The order sets the file numbers: index 0 becomes die-1 and index 5 becomes die-6. The words also
 * complete the glyph names, as in dice-six-faces-one, so they can't be reworded freely.
 */
const FACES = ['one', 'two', 'three', 'four', 'five', 'six'];
/**
 * The cast keeps the size a pair, as a bare literal in an object would widen to number[]. The
 * three investment pictures share it and differ in their vista.
 */
const TIER = { size: [330, 430] as [number, number] };

/**
 * The keys are picture paths, and a key that a later spread repeats would silently replace the
 * earlier one. The three dragon tiles share the size 116, so one fits where another stood. The
 * first number of each wheel is a multiple of its count of wedge colours, 24 for three, 16 and 10
 * for two; keep it so if the colours are to repeat evenly round the wheel. The plan banner gets
 * its path from banners, not from a key written here.
 */
export default art({
  'i/m/bag/itIcon/120100': item(goods.vase('jade', 'gold')),
  'i/m/bag/itIcon/120101': item(glyph('war-pick', 'gold', 'wood')),
  'i/m/bag/itIcon/120102': item(goods.die),
  'i/m/bag/itIcon/120103': item(glyph('perspective-dice-six', 'gold', 'red')),
  'i/m/bag/itIcon/120104': item(riches.token('jade')),
  'i/m/bag/itIcon/120105': item(glyph('compass', 'gold', 'red')),
  'i/m/bag/itIcon/120106': item(glyph('dragon-head', 'jade', 'darkgold')),
  'i/m/bag/itIcon/120107': item(glyph('tiger-head', 'silver', 'darkgold')),
  'i/m/bag/itIcon/120108': item(glyph('eagle-emblem', 'red', 'darkgold')),
  'i/m/bag/itIcon/120109': item(glyph('turtle', 'blue', 'darkgold')),

  [`${DRAGON}board`]: top('autumn', { size: [640, 900], zoom: 1.1 }),
  [`${DRAGON}compass`]: wheel(24, { wedges: ['darkgold', 'ink', 'red'], rim: 'gold', size: 230 }),
  [`${DRAGON}tile`]: icon(TILES.plain, 116),
  [`${DRAGON}tile-lit`]: icon(TILES.lit, 116),
  [`${DRAGON}tile-end`]: icon(TILES.end, 116),
  [`${DRAGON}gate`]: icon(goods.pagoda, 92),
  [`${DRAGON}btn_caishendao`]: entrance(riches.ingot('gold'), 'red', { shape: 'burst' }),
  [`${DRAGON}btn_haoxinhaobao`]: entrance(nature.foxCub, 'pink', { shape: 'flower' }),
  [`${DRAGON}event-1`]: icon(riches.ingot('gold'), 150),
  [`${DRAGON}event-2`]: icon(nature.foxCub, 150),
  [`${DRAGON}event-3`]: icon(goods.scroll('gold'), 150),
  [`${DRAGON}word_qiyu`]: drawn(design(word, '奇遇', 'gold', 110)),
  'e/xldx/ui_8062': glow('ring', '#ffd768', 240),
  'e/xldx/ui_8061': glow('rays', '#ffe08a', 150),

  ...banners({
    plan: ['jade', '投资计划', { subject: goods.openChest, line: '一次投资，日日返利', size: [656, 200] }],
  }),

  [`${DICE}board`]: top('spring', { size: [652, 660] }),
  ...Object.fromEntries(
    FACES.map((name, at) => [`${DICE}die-${at + 1}`, icon(glyph(`dice-six-faces-${name}`, 'paper', 'red'), 96)]),
  ),

  'i/m/newAct/bhtm/cover': icon(COVER, 90),

  [`${WHEELS}pool`]: wheel(16, { wedges: ['blue', 'paper'], rim: 'jade', size: 560 }),
  [`${WHEELS}lucky`]: wheel(10, { wedges: ['purple', 'paper'], rim: 'gold', size: 560 }),
  'e/newAct/ui_6588': liquid('#5fe0d0', '#2f8fc8'),
  [`${WHEELS}img_chaozhitz`]: top('jade', TIER),
  [`${WHEELS}img_shehuatz`]: top('festival', TIER),
  [`${WHEELS}img_zunxiangtz`]: top('storm', TIER),
  [`${WHEELS}prize-1`]: icon(goods.chest('jade', 'gold'), 150),
  [`${WHEELS}prize-2`]: icon(goods.chest('red', 'gold'), 150),
  [`${WHEELS}prize-3`]: icon(gear.sword(gear.BLAZING), 150),
});
