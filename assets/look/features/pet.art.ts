/*
 * Builds one table from asset path to drawing for pets: word marks, quality cells, medals, auras,
 * books and item icons. The short lists are expanded into pairs of path and drawing, with a row's
 * name or position as part of the path, and Object.fromEntries gathers the pairs. Single assets
 * are written out after that spread, so on an equal path the written-out entry would win.
 */
import { rosterOf } from '#look/figures/roster';
import { cell } from '#look/interface/parts/cells';
import { wordMark } from '#look/interface/parts/marks';
import { art, design, drawn, entrance, glow, glyph, goods, item, medal } from '#look/make/index';

/**
 * Each row holds the end of the file name, the caption and the colour. The first value becomes
 * part of a path, so editing it renames the asset.
 */
const RARITIES = [
  ['putong', '普通', 'green'],
  ['jingying', '精英', 'blue'],
  ['shishi', '史诗', 'purple'],
  ['chuanshuo', '传说', 'gold'],
  ['shenhua', '神话', 'red'],
] as const;
/**
 * Each row gives two marks, the second with `_l` in its name and an explicit 26 as last argument.
 */
const TYPES = [
  ['pt', '普通', 'green'],
  ['bb', '宝宝', 'blue'],
  ['by', '变异', 'purple'],
  ['sh', '神兽', 'gold'],
  ['byss', '一变', 'red'],
  ['ebss', '二变', 'pink'],
] as const;
/**
 * The position is the number in the file name, counted from 0: blue is petBook_0 and red is
 * petBook_3.
 */
const BOOKS = ['blue', 'purple', 'gold', 'red'] as const;
/**
 * Numbered from 1, unlike the books, so the first colour goes to aura_1.
 */
const AURAS = ['#7fd8ff', '#d89cff', '#ffd25e'];
/**
 * Counts from 1 up to and including `last`: upTo(3) gives 1, 2, 3.
 */
const upTo = (last: number) => Array.from({ length: last }, (_, at) => at + 1);

/**
 * The quality cells run from 0 to 8, because the 0 is put in front of upTo(8). An awakening medal
 * takes one more than its level but shows the level itself: awaken_l_7 is medal 8 with the text 7.
 */
export default art({
  ...Object.fromEntries([
    ...RARITIES.map(([name, word, stuff]) => [`i/com/g/img_pet_${name}`, drawn(design(wordMark, word, stuff))]),
    ...TYPES.flatMap(([name, word, stuff]) => [
      [`i/m/pet/img_pet_${name}`, drawn(design(wordMark, word, stuff))],
      [`i/m/pet/img_pet_${name}_l`, drawn(design(wordMark, word, stuff, 26))],
    ]),
    ...[0, ...upTo(8)].map((quality) => [`i/com/b/pet_q${quality}`, drawn(design(cell, quality))]),
    ...upTo(7).flatMap((level) => [
      [`i/m/pet/awaken_${level}`, drawn(design(wordMark, `觉${level}`, 'red'))],
      [`i/m/pet/awaken_l_${level}`, medal(level + 1, { shape: 'lotus', text: `${level}`, size: 84 })],
    ]),
    ...AURAS.map((colour, at) => [`e/pet/aura_${at + 1}`, glow('ground', colour, 150, 70)]),
    ...BOOKS.map((cover, quality) => [`i/m/bag/itIcon/petBook_${quality}`, item(goods.book(cover))]),
    ...rosterOf('pet').flatMap(({ id }) => [
      [`i/m/bag/itIcon/pet_${id}`, item(id)],
      [`i/m/bag/itIcon/petChip_${id}`, item(id, glyph('jigsaw-piece', 'gold'))],
    ]),
  ]),
  'i/m/pet/btn_evolve': entrance(7003, 'red', { text: '涅槃' }),
  'i/m/bag/itIcon/2010001': item(goods.pill('green'), glyph('paw-print', 'gold')),
  'i/m/bag/itIcon/2010002': item(goods.pill('blue'), glyph('paw-print', 'gold')),
  'i/m/bag/itIcon/2010003': item(goods.pill('purple'), glyph('paw-print', 'gold')),
  'i/m/bag/itIcon/2020066': item(goods.pill('red'), glyph('paw-print', 'gold')),
  'i/m/bag/itIcon/2010006': item(goods.pill('gold'), glyph('cycle', 'teal')),
  'i/m/bag/itIcon/2010004': item(goods.vase('teal', 'gold')),
  'i/m/bag/itIcon/109080': item(glyph('peach', 'pink')),
  'i/m/bag/itIcon/109081': item(glyph('shiny-apple', 'red')),
  'i/m/bag/itIcon/109082': item(glyph('feather', 'red', 'gold')),
});
