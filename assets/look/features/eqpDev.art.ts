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
  medal,
  riches,
  seal,
  skeleton,
  thing,
  top,
  word,
} from '#look/make/index';

const range = (count: number) => Array.from({ length: count }, (_, at) => at + 1);
const lines = <Key, Line>(keys: readonly Key[], line: (key: Key, at: number) => [string, Line]) =>
  Object.fromEntries(keys.map(line));

const PARTS_PAGES = {
  strength: 'ember',
  wash: 'sea',
  refine: 'autumn',
  inlay: 'jade',
  soul: 'abyss',
  gilding: 'desert',
  divine: 'heaven',
} as const;
const TREE_PAGES = { star: 'moon', gems: 'frost', build: 'ember', runes: 'storm' } as const;
const QUALITIES = ['green', 'blue', 'purple', 'amber', 'red', 'gold', 'pink'] as const;
const SOULS = { fan: ['凡', 'blue'], ling: ['灵', 'purple'], xian: ['仙', 'amber'], shen: ['神', 'red'] } as const;
const GEM_SHAPES = ['rupee', 'emerald', 'cut-diamond', 'crystal-cluster', 'crystal-shine'];
const moon = (stuff: 'wood' | 'blue' | 'purple') =>
  icon(thing(['M58 6A45 45 0 1 0 94 64A36 36 0 0 1 58 6Z', stuff, 12]), 30);
const ICONS = 'i/m/bag/itIcon/';

export default art({
  ...lines(Object.entries(PARTS_PAGES), ([page, vista]) => [
    `i/m/eqpDev/top-${page}`,
    top(vista, { size: [656, 548] }),
  ]),
  ...lines(Object.entries(TREE_PAGES), ([page, vista]) => [`i/m/eqpDev/top-${page}`, top(vista, { size: [432, 780] })]),

  ...lines(Object.entries(SOULS), ([name, [text, stone]], at) => [
    `i/m/eqpDev/img_hun_${name}`,
    medal(3 + at, { shape: 'disc', text, stone, size: 96 }),
  ]),
  ...lines(range(5), (quality) => [
    `i/m/eqpDev/img_equip_xl${quality}`,
    icon(riches.flame(QUALITIES[quality - 1], 'white'), 26),
  ]),
  'i/m/eqpDev/img_equip_baoshiwei': icon(glyph('rupee', 'ink'), 34),
  'i/com/g/img_equip_zongyue': moon('wood'),
  'i/com/g/img_equip_lanyue': moon('blue'),
  'i/com/g/img_equip_ziyue': moon('purple'),
  'i/com/g/img_jian': entrance(design(word, '荐', 'gold', 56), 'red'),
  'i/com/b/img_suo1': icon(glyph('padlock-open', 'silver'), 34),
  'i/m/eqpDev/full': drawn(design(seal, '已满级')),
  'i/m/eqpDev/master': medal(5, { shape: 'star', subject: goods.hammer, size: 96 }),
  'i/m/eqpDev/steel-suit': medal(4, { shape: 'shield', subject: goods.cauldron, size: 96 }),
  'i/m/eqpDev/worn-suit': medal(6, { shape: 'lotus', subject: glyph('breastplate', 'gold'), size: 96 }),

  'e/eqpDev/ui_8013': glow('ring', '#7fe0ff', 260),
  'e/eqpDev/ui_8064': glow('rays', '#ffd870', 260),
  'e/eqpDev/ui_6556': glow('motes', '#ffe9a0', 110, 260),
  'e/prefab/batRst/UpStar': skeleton(
    { title: { is: design(word, '升星成功', 'gold', 76), size: 360 } },
    { animation: { seconds: 0.5, moves: { title: ['pulse'] } }, animation2: { seconds: 3, moves: { title: ['bob'] } } },
  ),

  [`${ICONS}2200201`]: item(riches.spiritStones('blue', 'teal', 'teal')),
  [`${ICONS}2200202`]: item(goods.talisman('purple', 'gold')),
  [`${ICONS}2200203`]: item(goods.talisman('gold', 'red')),
  [`${ICONS}2200401`]: item(riches.flame('blue', 'white')),
  [`${ICONS}2200402`]: item(goods.talisman('red', 'gold')),
  [`${ICONS}2200831`]: item(riches.spiritStones('white', 'gold', 'gold')),
  [`${ICONS}2200841`]: item(riches.spiritStones('pink', 'purple', 'purple')),
  [`${ICONS}107300`]: item(riches.shard('silver')),
  [`${ICONS}107301`]: item(glyph('anvil', 'silver', 'gold')),
  [`${ICONS}107302`]: item(glyph('falling-star', 'gold')),
  [`${ICONS}107303`]: item(goods.pouch('gold')),
  [`${ICONS}107304`]: item(riches.ore('ink', 'red')),
  [`${ICONS}107305`]: item(riches.orb('red')),
  ...lines(Object.values(SOULS), ([, stone], at) => [`${ICONS}${107306 + at}`, item(goods.pendant(stone))]),
  ...lines(QUALITIES, (face, at) => [`${ICONS}${107311 + at}`, item(riches.token(face))]),
  ...lines(['lasso', 'saddle', 'boots', 'horseshoe'], (shape, at) => [
    `${ICONS}${107370 + at}`,
    item(glyph(shape, 'gold', 'red')),
  ]),
  ...Object.assign(
    {},
    ...(['green', 'red', 'blue'] as const).map((stone, type) =>
      lines(GEM_SHAPES, (shape, rank) => [`${ICONS}gem_${type + 1}_${rank + 1}`, item(glyph(shape, stone))]),
    ),
  ),
});
