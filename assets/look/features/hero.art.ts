/*
 * Gathers the pictures of the hero pages into one table keyed by path: backdrops, entrances,
 * borders, lettering, skills and bag items. Two kinds of source tables feed it. Lists such as
 * BONDS and WEAPONS take their numbers from position, while SKILLS and MATERIALS carry the ids as
 * keys, so only the lists are sensitive to order.
 */
import { AZURE, BLAZING } from '#look/icons/things/gear.list';
import {
  art,
  design,
  drawn,
  entrance,
  gear,
  glyph,
  goods,
  icon,
  item,
  riches,
  seal,
  skill,
  top,
  word,
} from '#look/make/index';
import { cardBorder } from './heroFrames';

const BONDS = ['江湖三侠', '逍遥三仙', '镇世三杰'];
/**
 * One row makes three pictures: the name, the large icon and the skill. The first row gives f_1,
 * i_1 and skill 111041, the third ends at 111043.
 */
const WEAPONS = [
  ['承影剑', gear.sword(AZURE), 'blue'],
  ['乾坤葫', goods.gourd('amber'), 'red'],
  ['撼岳锤', goods.hammer, 'purple'],
] as const;

/**
 * Keys are skill ids and go into the path unchanged. Id 111021 is also a key in MATERIALS, but
 * that one lands in the bag folder, so both pictures exist side by side.
 */
const SKILLS = {
  111021: ['sword-brandish', 'red'],
  111022: ['muscle-up', 'green'],
  111023: ['armor-vest', 'blue'],
  111031: ['crossed-swords', 'amber'],
  111032: ['yin-yang', 'teal'],
  111033: ['castle', 'purple'],
  10351: ['swords-power', 'blue'],
  10352: ['burning-meteor', 'red'],
  10353: ['lightning-storm', 'purple'],
} as const;

const MATERIALS = {
  111011: goods.gourd('green'),
  111012: goods.vase('blue', 'white'),
  111013: goods.vase('red', 'gold'),
  111014: riches.token('red'),
  111015: goods.book('teal'),
  111016: goods.flag('amber'),
  111017: glyph('tiger-head', 'gold'),
  111018: goods.scroll('red'),
  111019: riches.ore('ink', 'silver'),
  111020: riches.shard('teal'),
  111021: riches.spiritStones('amber', 'red', 'gold'),
};

/**
 * Numbered by position, so hero_1 is the sword and hero_4 the boots.
 */
const pieces = [gear.sword, gear.helmet, gear.robe, gear.boots].map((piece, at) => [
  `i/m/bag/itIcon/hero_${at + 1}`,
  item(piece(BLAZING)),
]);

/**
 * The cardBorder calls end with the rim's thickness, and the bevel follows as half of it: 5 gives
 * 2.5 and 2 gives 1. The last one is a 74 by 74 cell rather than a card.
 */
export default art({
  'i/m/hero/top': top('autumn', { size: [656, 440], zoom: 1, pan: 0.7 }),
  'i/m/hero/forge': top('ember', { size: [656, 382], zoom: 1, pan: 0.2 }),
  'i/m/hero/array': top('desert', { size: [600, 370], zoom: 1 }),
  'i/m/hero/saint/hall': top('moon', { size: [600, 420], zoom: 1 }),
  'i/m/hero/btn_skin': entrance(glyph('kimono', 'gold'), 'pink'),
  'i/m/hero/btn_group': entrance(glyph('swords-power', 'gold'), 'red'),
  'i/m/hero/btn_array': entrance(goods.flag('red'), 'teal'),
  'i/m/hero/btn_tie': entrance(glyph('linked-rings', 'gold'), 'purple'),
  'i/m/hero/btn_special': entrance(glyph('tiger-head', 'gold'), 'blue'),
  'i/m/hero/fighting': drawn(design(seal, '出战中')),
  'i/m/hero/bg_yxtj01': drawn(design(cardBorder, 88, 120, 'jade', 5)),
  'i/m/hero/bg_yxtj02': drawn(design(cardBorder, 88, 120, 'gold', 2)),
  'i/m/hero/bg_yxtj03': drawn(design(cardBorder, 88, 120, 'ink', 2)),
  'i/com/g/img_skillsq': drawn(design(cardBorder, 74, 74, 'gold', 4)),
  'i/m/hero/saint/img_sqjineng': drawn(design(word, '神', 'gold', 30)),
  ...Object.fromEntries([
    ...BONDS.map((name, at) => [`i/m/hero/team_${at + 1}`, drawn(design(word, name, 'gold', 30))]),
    ...WEAPONS.flatMap(([name, thing, tone], at) => [
      [`i/m/hero/saint/f_${at + 1}`, drawn(design(word, name, 'gold', 42))],
      [`i/m/hero/saint/i_${at + 1}`, icon(thing, 140)],
      [`i/m/sklIcn/sklIcn/${111_041 + at}`, skill(thing, tone)],
    ]),
    ...Object.entries(SKILLS).map(([id, [name, tone]]) => [
      `i/m/sklIcn/sklIcn/${id}`,
      skill(glyph(name, 'white'), tone),
    ]),
    ...Object.entries(MATERIALS).map(([id, thing]) => [`i/m/bag/itIcon/${id}`, item(thing)]),
    ...pieces,
  ]),
});
