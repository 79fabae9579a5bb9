/*
 * Pairs the paths of the pet raising windows with their pictures: success titles, backgrounds,
 * entrance buttons, glows and item icons. The titles come from a table of names and texts and
 * share one style, while the rest is written out entry by entry. Many paths lie in i/m/pet/, which
 * pet.art.ts and petTotem.art.ts also use, so a new name should be looked up in those tables too.
 */
import { wordMark } from '#look/interface/parts/marks';
import { art, banner, design, drawn, entrance, glow, glyph, goods, icon, item, top, word } from '#look/make/index';

/**
 * The key is the file name under i/m/pet/ and the value is the text drawn in it. A new title needs
 * only a new line here, since the style is set once where the table is expanded.
 */
const TITLES = {
  fnt_tunshichenggong: '吞噬成功',
  fnt_tipinchenggong: '提品成功',
  img_juexingchenggong: '觉醒成功',
  img_zhuanshengchenggong: '转生成功',
  img_bianyichenggong: '变异成功',
  img_jinjiechenggong: '进阶成功',
  img_huodelingchong: '获得灵宠',
};

/**
 * The first four backgrounds share the size 656 by 440 and differ in scene and air, so a change of
 * size belongs in all four. The subject of an entrance may be a number, such as 7001, or a drawn
 * icon.
 */
export default art({
  ...Object.fromEntries(
    Object.entries(TITLES).map(([name, text]) => [`i/m/pet/${name}`, drawn(design(word, text, 'gold', 76))]),
  ),
  'i/m/pet/meadow': top('spring', { size: [656, 440], air: 'petals' }),
  'i/m/pet/grove': top('jade', { size: [656, 440], air: 'fireflies' }),
  'i/m/pet/maw': top('abyss', { size: [656, 440], air: 'embers' }),
  'i/m/pet/gallery': top('heaven', { size: [656, 440], air: 'cranes' }),
  'i/m/pet/fragments': banner('autumn', '碎片合成', { subject: 7208, line: '集齐碎片，唤醒灵宠' }),
  'i/m/pet/btn_codex': entrance(goods.book('blue'), 'blue', { text: '图鉴' }),
  'i/m/pet/btn_catch': entrance(7001, 'green', { text: '捕捉' }),
  'i/m/pet/btn_recycle': entrance(glyph('cycle', 'gold'), 'teal', { text: '回收' }),
  'i/m/pet/btn_positions': entrance(glyph('crossed-swords', 'silver', 'gold'), 'red', { text: '布阵' }),
  'i/m/pet/btn_forge': entrance(glyph('anvil', 'silver', 'gold'), 'amber', { text: '锻造' }),
  'i/m/pet/btn_pill': entrance(goods.pill('gold'), 'purple', { text: '神丹' }),
  'i/m/pet/btn_advice': entrance(glyph('thumb-up', 'gold'), 'amber', { text: '推荐' }),
  'i/m/pet/btn_attrs': entrance(glyph('scroll-unfurled', 'paper', 'gold'), 'teal', { text: '属性' }),
  'i/m/pet/img_suo1': icon(glyph('padlock', 'gold'), 36),
  'i/m/pet/img_suo2': icon(glyph('padlock-open', 'silver'), 36),
  'i/m/pet/blankSkill': icon(glyph('paw-print', 'paper'), 44),
  'i/m/pet/img_pet_yxh': drawn(design(wordMark, '已学会', 'green')),
  'e/pet/ui_8058': glow('motes', '#fff0a0', 110, 80),
  'e/pet/ui_8059': glow('ring', '#e0a0ff', 300),
  'e/pet/ui_8086': glow('ring', '#ffd25e', 300),
  'e/realm/ui_8011': glow('glint', '#fff6c8', 320, 40),
  'i/m/bag/itIcon/109083': item(goods.vase('red', 'gold')),
  'i/m/bag/itIcon/109084': item(goods.pill('gold'), glyph('upgrade', 'red')),
  'i/m/bag/itIcon/109085': item(glyph('folded-paper', 'paper', 'gold')),
  'i/m/bag/itIcon/109086': item(glyph('ink-swirl', 'purple', 'gold')),
  'i/m/bag/itIcon/109087': item(glyph('crystal-ball', 'blue', 'gold')),
  'i/m/bag/itIcon/109088': item(glyph('crystal-ball', 'red', 'gold')),
});
