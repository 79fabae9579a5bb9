/*
 * Maps picture paths to the recipes that draw them, for the star charts, the handbook and the card
 * pavilion. Single pictures are written out as plain entries, while families of pictures come from
 * short tables that each turns into entries and merges into the same object. In those families the
 * file number is worked out from the position in the table or from a card's id, so the order of
 * the tables matters. The cards come from CARD_FIGURES, which supplies the id, class and figure
 * used here.
 */
import { art, card, design, drawn, entrance, glow, glyph, icon, item, skill, top, word } from '#look/make/index';
import { CARD_FIGURES } from './cards.list';
import { namePlate, orbits, ray, rim, sky } from './starSkies';

const STAR = 'i/m/xingtu/';
const CODEX = 'i/m/shsjt/';
const ITEM = 'i/m/bag/itIcon/';
/**
 * A card picks its ground by the remainder of its id by the length of this list. The id 112400
 * leaves 0 and gets spring, 112401 gets frost, and 112408 starts again at spring. Adding or moving
 * a vista therefore changes the ground of many cards.
 */
const VISTAS = ['spring', 'frost', 'jade', 'desert', 'moon', 'ember', 'sea', 'abyss'] as const;
/**
 * The position gives the skill's number, counted from 112300: wolf-howl is 112300 and yin-yang
 * 112307. Add new ones at the end to keep the others in place.
 */
const SKILLS = [
  ['wolf-howl', 'blue'],
  ['big-wave', 'teal'],
  ['crossed-swords', 'red'],
  ['meteor-impact', 'amber'],
  ['crown', 'purple'],
  ['waterfall', 'blue'],
  ['star-swirl', 'pink'],
  ['yin-yang', 'green'],
] as const;
/**
 * The position plus one numbers three pictures per chapter, so the first row makes scene_1, tab_1
 * and name_1. A scene and its tab share the vista and differ in size.
 */
const CHAPTERS = [
  ['南山经', 'jade'],
  ['海内经', 'sea'],
  ['大荒经', 'desert'],
] as const;
/** The items of one class of cards share a picture. */
const CLASS_SIGNS: Record<number, Parameters<typeof glyph>> = {
  1: ['scroll-unfurled', 'paper', 'jade'],
  2: ['scroll-unfurled', 'gold', 'red'],
  11: ['tied-scroll', 'blue', 'gold'],
  12: ['tied-scroll', 'purple', 'gold'],
  13: ['tied-scroll', 'red', 'gold'],
};
/** By quality, from green. */
const QUALITIES = Object.entries({
  lv: '#3a9a4a',
  lan: '#2f7ac8',
  zi: '#8a48c8',
  cheng: '#d87a1c',
  hong: '#c83030',
  jin: '#c8a020',
  cai: '#d060b0',
});

/**
 * Merges the objects made for the entries into one, and on a repeated key the later entry wins.
 * The position passed on starts at 0, unlike the helper of the same name in cultivation.art.ts,
 * which counts from 1. The result is typed any, so the compiler doesn't check the entries made
 * through it.
 */
const each = <Entry>(list: readonly Entry[], works: (entry: Entry, at: number) => object) =>
  Object.assign({}, ...list.map(works));

/**
 * The numbers under sklIcn and under itIcon overlap, 112300 for one, but the folders keep them
 * apart. The qualities run from ui_8107 for lv to ui_8113 for cai, in the order of their table.
 * For the cards' item icons the filter keeps ids ending in 0: ids step by 10 per class and a class
 * has at most 8 figures, so exactly one card per class passes, 112400 to 112440. An eleventh
 * figure in a class would break this, as its id would run into the next class.
 */
export default art({
  [`${STAR}bg_1`]: sky([646, 694], ['#07122e', '#12305e', '#0a1c3c'], ['#2f6ad0', '#2aa0b8', '#5a48c0']),
  [`${STAR}bg_2`]: sky([646, 694], ['#180a30', '#38185a', '#140c30'], ['#a040b0', '#5a48c0', '#c05070']),
  [`${STAR}bg_super`]: sky([646, 994], ['#040818', '#141444', '#061c2c'], ['#5a48c0', '#1c90a0', '#a04090']),
  [`${STAR}bg_strip`]: sky([528, 138], ['#07122e', '#12305e'], ['#1c3470', '#302470']),
  [`${STAR}orbits`]: orbits(540, [232, 164, 87]),
  [`${STAR}img_lxian`]: ray('#6cffa0', 1),
  [`${STAR}img_axian`]: ray('#6cb0ff', 0.7),
  [`${STAR}img_xxquan`]: rim(43, '#ffe6a0', 0.88, 1.6),
  [`${STAR}img_xxquan2`]: rim(70, '#ffb84a', 0.74, 2),
  [`${STAR}img_jinengk`]: rim(65, '#ffd877', 0.86, 3),
  [`${STAR}img_xingtuxz`]: rim(80, '#ffffff', 0.7, 2.5),
  [`${STAR}xt_jiantou`]: icon('i/com/kit/arrow-up', 30),
  [`${STAR}btn_total`]: entrance(glyph('stars-stack', 'gold'), 'blue'),
  [`${STAR}btn_reset`]: entrance(glyph('anticlockwise-rotation', 'gold'), 'red'),
  [`${STAR}btn_super`]: entrance(glyph('galaxy', 'gold'), 'purple', { shape: 'burst' }),
  [`${STAR}btn_skills`]: entrance(glyph('spell-book', 'gold'), 'purple'),
  [`${STAR}img_yincangxx2`]: entrance(glyph('semi-closed-eye', 'gold'), 'teal', { text: '显示' }),
  [`${STAR}img_yincangxx`]: entrance(glyph('sight-disabled', 'gold'), 'teal', { text: '隐藏' }),
  [`${STAR}img_fangda`]: entrance(glyph('expand', 'gold'), 'green', { text: '放大' }),
  [`${STAR}img_suoxiao`]: entrance(glyph('contract', 'gold'), 'green', { text: '缩小' }),
  'i/com/g/img_attr_1': entrance(glyph('hearts', 'gold'), 'green'),
  'i/com/g/img_attr_2': entrance(glyph('broadsword', 'gold'), 'red'),
  'i/com/g/img_attr_3': entrance(glyph('checked-shield', 'gold'), 'blue'),
  'e/xingtu/ui_9132': glow('ring', '#9fe8ff', 140),
  'e/xingtu/ui_9133': glow('halo', '#ffd877', 110),
  ...each(SKILLS, ([sign, tone], at) => ({ [`i/m/sklIcn/sklIcn/${112_300 + at}`]: skill(glyph(sign, 'gold'), tone) })),
  [`${ITEM}112300`]: item(glyph('powder', 'blue', 'gold')),
  [`${ITEM}112301`]: item(glyph('ringed-planet', 'purple', 'gold')),
  [`${ITEM}112302`]: item(glyph('ink-swirl', 'teal', 'gold')),
  [`${ITEM}2700001`]: item(glyph('round-star', 'gold', 'amber')),

  ...each(CHAPTERS, ([name, vista], at) => ({
    [`${CODEX}scene_${at + 1}`]: top(vista, { size: [380, 432] }),
    [`${CODEX}tab_${at + 1}`]: top(vista, { size: [136, 70] }),
    [`${CODEX}name_${at + 1}`]: drawn(design(word, name, 'gold', 44)),
  })),

  'i/m/mulTre/top': top('heaven', { size: [520, 168], subject: 4303, air: 'coins' }),
  'e/mulTre/geloutishi': glow('glint', '#fff3c8', 170, 44),
  ...each(QUALITIES, ([name, colour], at) => ({
    [`i/m/mulTre/dbg_${name}`]: namePlate([colour, '#20182c']),
    [`e/mulTre/ui_${8107 + at}`]: glow('glint', colour, 100, 132),
  })),
  ...each(
    CARD_FIGURES.filter(({ Id }) => Id % 10 === 0),
    ({ Id, Class }) => ({ [ITEM + Id]: item(glyph(...CLASS_SIGNS[Class])) }),
  ),
  ...each(CARD_FIGURES, ({ Id, figure }) => ({
    [`i/m/hdBook/paint/${Id}`]: card(VISTAS[Id % VISTAS.length], figure, { size: [106, 143] }),
  })),
});
