/** The marks and items of the shared widgets. */
import { wordMark } from '#look/interface/parts/marks';
import { art, design, drawn, glyph, goods, icon, item } from '#look/make/index';

/**
 * The key ends the file name, and the pair holds the character shown and its material: chong gives
 * i/m/temPrt/img_chong in green.
 */
const UNIT_MARKS = {
  chong: ['宠', 'green'],
  xian: ['仙', 'pink'],
  zhan: ['战', 'red'],
  yan: ['偃', 'teal'],
  ying: ['英', 'amber'],
  tong: ['童', 'blue'],
  yi: ['异', 'purple'],
  long: ['龙', 'amber'],
} as const;
/**
 * The position gives the number, counted from 1. Amber and pink occur twice on purpose of
 * numbering: dropping a repeat would shift the discs after it and leave the last number without a
 * picture.
 */
const DISCS = ['green', 'blue', 'purple', 'amber', 'red', 'amber', 'pink', 'pink'] as const;

/**
 * The folder is joined to the name as it stands, so it may carry the start of the file name, as
 * img_ does below.
 */
const marks = (folder: string, words: typeof UNIT_MARKS) =>
  Object.fromEntries(
    Object.entries(words).map(([name, [word, material]]) => [
      folder + name,
      drawn(design(wordMark, word, material, 18)),
    ]),
  );

/**
 * The discs are not painted anew: each is an icon made from a medal picture of the shared kit, so
 * discs of the same tone look alike.
 */
export default art({
  ...marks('i/m/temPrt/img_', UNIT_MARKS),
  ...Object.fromEntries(
    DISCS.map((tone, at) => [`i/m/newAct/petMst/img_cwds_${at + 1}`, icon(`i/com/kit/medal-${tone}`, 98)]),
  ),
  'i/m/temPrt/img_chuzhan': drawn(design(wordMark, '出战', 'red', 15)),
  'i/com/g/img_ts_duigou': icon(glyph('check-mark', 'green'), 56),
  'i/com/g/img_ts_suo': icon(glyph('padlock', 'gold'), 50),
  'i/m/bag/itIcon/104001': item(glyph('rune-stone', 'red', 'gold')),
  'i/m/bag/itIcon/104002': item(glyph('rune-stone', 'blue', 'silver')),
  'i/m/bag/itIcon/104003': item(goods.chest('pink', 'gold')),
  'i/m/bag/itIcon/104004': item(goods.chest('blue', 'gold')),
});
