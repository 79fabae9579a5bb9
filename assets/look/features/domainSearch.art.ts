/** The exploration of the divine domain: the kinds of partners, the chests of the ranking. */
import { wordMark } from '#look/interface/parts/marks';
import { art, design, drawn, glyph, goods, icon, medal } from '#look/make/index';

/**
 * Ends in the middle of a file name, so 'chong' becomes img_chong.
 */
const KINDS = 'i/m/newAct/wishDw/img_';
/**
 * The listed colours are the ones the marks below use; another has to be added to the union first.
 */
const kind = (name: string, colour: 'red' | 'purple' | 'amber' | 'pink' | 'jade' | 'blue' | 'teal') =>
  drawn(design(wordMark, name, colour, 30));
const SEARCH = 'i/m/newAct/shenYu/search/';

/**
 * The first kind lies in a common folder and spells out its path. The four chests are one gift in
 * four colours, numbered from 1 in the order red, purple, blue, green.
 */
export default art({
  'i/com/g1/img_pet_quan': kind('全', 'teal'),
  [`${KINDS}chong`]: kind('宠', 'amber'),
  [`${KINDS}xian`]: kind('仙', 'pink'),
  [`${KINDS}zhan`]: kind('战', 'red'),
  [`${KINDS}tong`]: kind('童', 'jade'),
  [`${KINDS}yan`]: kind('偃', 'blue'),
  [`${KINDS}ying`]: kind('英', 'purple'),
  [`${KINDS}yi`]: kind('异', 'teal'),
  [`${SEARCH}chest_1`]: icon(goods.gift('red'), 72),
  [`${SEARCH}chest_2`]: icon(goods.gift('purple'), 72),
  [`${SEARCH}chest_3`]: icon(goods.gift('blue'), 72),
  [`${SEARCH}chest_4`]: icon(goods.gift('green'), 72),
  [`${SEARCH}compass`]: medal(6, { subject: glyph('compass', 'gold', 'red'), metal: 'gold', stone: 'blue' }),
  'i/m/newAct/shenYu/img_xuweiyd': medal(1, {
    subject: glyph('uncertainty', 'silver'),
    metal: 'silver',
    stone: 'blue',
  }),
});
