import {
  art,
  design,
  drawn,
  entrance,
  glyph,
  goods,
  icon,
  item,
  nature,
  riches,
  skill,
  top,
  word,
} from '#look/make/index';
import { heart, house, redBag, silhouette, still, weddingRing } from './marryPictures';

const RINGS = [
  weddingRing(1, 'silver', 'jade'),
  weddingRing(2, 'silver', 'blue'),
  weddingRing(3, 'gold', 'purple'),
  weddingRing(4, 'gold', 'amber'),
  weddingRing(5, 'gold', 'red'),
];
const HOUSES = [
  house(1, 'paper', 'amber'),
  house(2, 'white', 'teal'),
  house(3, 'red', 'teal'),
  house(4, 'red', 'gold'),
];
const TOKENS = Object.entries({
  同心佩: goods.pendant('pink'),
  相思扇: goods.fan,
  合欢铃: goods.bell,
  鸳鸯镜: goods.mirror,
  并蒂莲: nature.lotus('pink'),
});
const MATERIALS = [
  glyph('rose', 'red', 'green'),
  riches.gem('pink'),
  goods.book('pink'),
  glyph('wood-pile', 'wood'),
  goods.scroll('red'),
  glyph('bowen-knot', 'red'),
  goods.letter,
];
const SKILLS = [
  [113_300, 'heart-drop', 'green'],
  [113_301, 'pierced-heart', 'red'],
  [113_302, 'umbrella', 'blue'],
  [113_303, 'heart-wings', 'amber'],
  [113_304, 'crowned-heart', 'teal'],
  [113_305, 'shining-heart', 'pink'],
  [113_306, 'heart-shield', 'purple'],
  [113_307, 'eternal-love', 'red'],
  [113_310, 'nested-hearts', 'green'],
  [113_311, 'love-letter', 'pink'],
  [113_312, 'locked-heart', 'blue'],
] as const;

const itemAt = (id: number) => `i/m/bag/itIcon/${id}`;

export default art({
  'i/m/marry/home': top('spring', { size: [652, 620], air: 'petals', tint: '#e0608c' }),
  'i/m/marry/ring': top('moon', { size: [652, 448], air: 'stars' }),
  'i/m/marry/house': top('jade', { size: [652, 552], air: 'cranes' }),
  'i/m/marry/img_jianying_nan': silhouette(1001),
  'i/m/marry/img_jianying_nv': silhouette(1002),
  'i/m/marry/heart': icon(heart, 96),
  'i/m/marry/red-bag': drawn(design(redBag)),
  'i/m/marry/instance': entrance(glyph('crossed-swords', 'silver', 'gold'), 'red'),
  'i/m/marry/resonance': entrance(RINGS[2], 'purple'),
  'i/m/marry/levels': entrance(MATERIALS[1], 'teal'),
  [itemAt(2009)]: icon(goods.chest('wood', 'silver'), 80),
  [itemAt(2010)]: icon(goods.chest('pink', 'gold'), 80),
  [itemAt(2011)]: icon(goods.chest('red', 'gold'), 80),
  ...Object.fromEntries([
    ...MATERIALS.map((each, at) => [itemAt(113_300 + at), item(each)]),
    ...RINGS.flatMap((each, at) => [
      [itemAt(113_310 + at), item(each)],
      [`e/marry/ui_ring${at + 1}`, still(each, '#ffc8d8')],
    ]),
    ...HOUSES.map((each, at) => [`e/marry/ui_room${at + 1}`, still(each, '#fff0c8')]),
    ...TOKENS.flatMap(([name, each], at) => [
      [itemAt(113_320 + at), item(each, heart)],
      [`e/marry/ui_token${at + 1}`, still(each, '#ffe0a8')],
      [`i/m/marry/token${at + 1}`, drawn(design(word, name, 'gold', 48))],
    ]),
    ...SKILLS.map(([id, sign, tone]) => [`i/m/sklIcn/sklIcn/${id}`, skill(glyph(sign, 'white', 'gold'), tone)]),
  ]),
});
