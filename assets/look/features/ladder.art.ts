/** The cross-server ladder: its backdrops, its token box, and the marks of the two teams. */

import { wordMark } from '#look/interface/parts/marks';
import { art, design, drawn, entrance, glyph, goods, icon, item, seal, top, word } from '#look/make/index';
import { entrances } from './activityArt';
import { hovering } from './loopingThings';

const FOLDER = 'i/m/newAct/crosTTi/';
/**
 * Typed as a pair so that spreading it keeps exactly two numbers. Only the two tall backdrops use
 * it; the stage has its own height of 600.
 */
const PAGE: { size: [number, number] } = { size: [656, 1000] };

/**
 * The keys become file names, so lineUp ends up as icon_lineUp and renaming a key moves the
 * picture. The const assertion keeps each row a pair of subject and tone, which the destructuring
 * below relies on.
 */
const ICONS = {
  lineUp: [glyph('crossed-swords', 'gold'), 'red'],
  records: [glyph('scroll-quill', 'gold'), 'blue'],
  ranking: [glyph('podium', 'gold'), 'amber'],
  shop: [glyph('shopping-bag', 'gold'), 'green'],
} as const;

/**
 * The box is a closed chest, while ui_8410 is an open one that hovers and lies outside the folder.
 */
export default art({
  ...entrances({ 551: [glyph('stairs-goal', 'gold', 'jade'), 'purple', { shape: 'burst' }] }),
  'i/m/bag/itIcon/121900': item(glyph('rank-3', 'gold', 'jade')),
  [`${FOLDER}bg_tiantisai`]: top('heaven', { ...PAGE, air: 'cranes' }),
  [`${FOLDER}bg_ttszjm`]: top('storm', { ...PAGE, air: 'stars' }),
  [`${FOLDER}stage`]: top('moon', { size: [656, 600] }),
  [`${FOLDER}box`]: icon(goods.chest('gold', 'red'), 150),
  'e/newAct/ui_8410': hovering(goods.openChest, '#ffd877'),
  [`${FOLDER}img_sjkqsj`]: drawn(design(word, '赛季开启时间', 'gold', 56)),
  [`${FOLDER}img_sjzbz`]: drawn(design(word, '赛季准备中', 'gold', 64)),
  [`${FOLDER}top3`]: drawn(design(word, '天梯之巅', 'gold', 64)),
  [`${FOLDER}img_iduichuzhan`]: drawn(design(wordMark, '一队', 'red', 19)),
  [`${FOLDER}img_2duichuzan`]: drawn(design(wordMark, '二队', 'blue', 19)),
  [`${FOLDER}won`]: drawn(design(seal, '胜', '#2f9a44')),
  [`${FOLDER}lost`]: drawn(design(seal, '负', '#c8321f')),
  [`${FOLDER}token`]: drawn(design(wordMark, '天梯', 'red', 17)),
  ...Object.fromEntries(
    Object.entries(ICONS).map(([name, [subject, tone]]) => [`${FOLDER}icon_${name}`, entrance(subject, tone)]),
  ),
});
