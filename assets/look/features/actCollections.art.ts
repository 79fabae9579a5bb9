/** The collections. */
import { art, glyph, goods, item, nature, riches } from '#look/make/index';
import { banners, entrances } from './activityArt';

/**
 * The place in this list gives the item id, from 120521 for the plum to 120535 for the ore, so new
 * ones belong at the end.
 */
const KEEPSAKES = [
  glyph('plum', 'green', 'jade'),
  glyph('bamboo', 'jade', 'gold'),
  glyph('kite', 'red', 'blue'),
  glyph('comb', 'wood', 'gold'),
  goods.mirror,
  goods.fan,
  nature.lotus('red'),
  glyph('umbrella', 'red', 'wood'),
  goods.gourd('red'),
  glyph('harp', 'wood', 'gold'),
  glyph('flute', 'jade', 'gold'),
  goods.scroll('purple'),
  nature.herb('green', 'red'),
  goods.pendant('jade'),
  riches.ore('ink', 'red'),
];

/** Fallen stars, each in a light of its own. */
const STONES = ['purple', 'blue', 'green', 'teal', 'red', 'amber'] as const;

/**
 * The stones take 120511 to 120516, which leaves four ids before the keepsakes begin. A longer
 * list would run into them, and the keepsakes, spread later, would replace the surplus stones.
 */
export default art({
  ...Object.fromEntries(
    STONES.map((light, at) => [`i/m/bag/itIcon/${120_511 + at}`, item(glyph('rune-stone', light, 'gold'))]),
  ),
  'i/m/bag/itIcon/2402001': item(goods.chest('purple', 'gold')),
  ...Object.fromEntries(KEEPSAKES.map((icon, at) => [`i/m/bag/itIcon/${120_521 + at}`, item(icon)])),
  ...entrances({ 200: [goods.chest('purple', 'gold'), 'purple', { shape: 'octagon' }] }),
  ...banners({
    'collect-gifts': ['heaven', '集缘礼包', { subject: goods.chest('purple', 'gold'), line: '星石信物，应有尽有' }],
    'collect-groups': ['spring', '痴情归离', { subject: 8105, line: '旧物重聚，痴情得归' }],
  }),
});
