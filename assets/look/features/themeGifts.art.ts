/*
 * Exports one record that ties picture paths to the recipes for drawing them, covering entrances,
 * banners, gold lettering, preview grounds and panel pieces for a group of gift pages. The entries
 * from entrances and banners are spread in first, so a path written out further down would replace
 * one of theirs. Small helpers fix the shared size or style, and the record adds the scene or the
 * text. A subject may be a path to another picture, a number or a ready-made drawing.
 */
import { wordMark } from '#look/interface/parts/marks';
import { ribbon } from '#look/interface/parts/plates';
import { art, banner, design, drawn, goods, icon, riches, seal, top, word } from '#look/make/index';
import { banners, entrances } from './activityArt';

/**
 * Two folders with the same last part: PAGES holds the pictures of whole pages, PANEL those of the
 * framed panel. Mixing them up still compiles, as both are plain strings.
 */
const PAGES = 'i/m/newAct/thmGft/';
const PANEL = 'i/m/newAct/gftAct/thmGft/';
/**
 * The tuple type is needed: without it the literal would widen to number[], which no longer
 * promises exactly two numbers.
 */
const WIDE: [number, number] = [590, 330];
const GROUND: [number, number] = [590, 430];
/**
 * The parameter borrows its type from top, so a scene that top does not accept is refused here as
 * well.
 */
const ground = (vista: Parameters<typeof top>[0]) => top(vista, { size: GROUND });
/**
 * Gold lettering, 42 high unless told otherwise. Titles of four characters mostly keep the
 * default, while the lines beneath and the page headings pass their own size.
 */
const words = (text: string, size = 42) => drawn(design(word, text, 'gold', size));

/**
 * The item pictures 107210 and 107211 serve both as entrance signs and as subjects of the page
 * banners, so a new path for either has to be entered in both places.
 */
export default art({
  ...entrances({
    'theme-pixiu': ['i/m/bag/itIcon/107210', 'red', { shape: 'burst' }],
    'theme-amulet': ['i/m/bag/itIcon/107211', 'purple', { shape: 'diamond' }],
    'theme-cat': [7014, 'pink', { shape: 'flower' }],
    'theme-bargain': [goods.lantern, 'amber', { shape: 'octagon' }],
    'theme-sky': [4134, 'blue', { shape: 'diamond' }],
    'theme-new': [goods.gift('red'), 'green', { shape: 'burst' }],
  }),
  ...banners({
    'timed-shop': ['festival', '限时特卖', { subject: goods.lantern, line: '好货不等人，换批再看看' }],
    'moon-box': ['moon', '月光宝盒', { subject: goods.chest('blue', 'gold'), line: '月华凝珍，一开一惊喜' }],
  }),
  'i/com/g/img_jueban': drawn(design(wordMark, '绝版', 'red', 16)),
  'i/m/main/push/theme-pixiu': words('招财貔貅', 34),
  'i/m/main/push/theme-amulet': words('战力护符', 34),
  'i/m/main/push/theme-cat': words('招财猫', 34),

  [`${PAGES}pixiu`]: banner('festival', '日进斗金', {
    subject: 'i/m/bag/itIcon/107210',
    line: '只进不出，聚财纳福',
    size: WIDE,
  }),
  [`${PAGES}amulet`]: banner('ember', '战力飙升', {
    subject: 'i/m/bag/itIcon/107211',
    line: '护佑己身，越战越强',
    size: WIDE,
  }),
  [`${PAGES}bargain`]: top('autumn', { size: [590, 380] }),
  [`${PAGES}bargain1`]: words('惊喜二折', 58),
  [`${PAGES}cat1`]: words('招财猫到', 62),
  [`${PAGES}cat2`]: top('desert', { size: WIDE }),
  [`${PAGES}cat/3`]: icon(7014, 190),
  [`${PAGES}bought`]: drawn(design(seal, '已购买')),

  'i/com/prev/gift-sky': ground('heaven'),
  'i/com/prev/gift-sky2': ground('sea'),
  'i/com/prev/gift-zhaocaimao': ground('festival'),
  'i/com/prev/gift-market': ground('autumn'),
  'i/com/prev/gift-moon': ground('moon'),
  [`${PANEL}frame-top`]: drawn(design(ribbon, 'red', 430, 76)),
  [`${PANEL}frame-bottom`]: drawn(design(ribbon, 'teal', 560, 60)),
  [`${PANEL}title-sky`]: words('凌云三礼'),
  [`${PANEL}line-sky`]: words('连购连解锁', 36),
  [`${PANEL}title-new`]: words('招财新礼'),
  [`${PANEL}line-new`]: words('新品首发', 44),
  [`${PANEL}line-once`]: words('仅此一回', 34),
  [`${PANEL}title-timed`]: words('限时特卖'),
  [`${PANEL}line-timed`]: words('手慢则无', 40),
  [`${PANEL}title-moon`]: words('月光宝盒'),
  [`${PANEL}line-moon`]: words('月下奇缘', 40),
  [`${PANEL}prize-cat`]: icon(goods.chest('red', 'gold'), 200),
  [`${PANEL}prize-gold`]: icon(riches.ingot('gold'), 200),
  [`${PANEL}prize-jade`]: icon(riches.jadeDisc, 200),
});
