/** The treasure hunts, the wish, the score hunts and the sword hunt. */

import { wordMark } from '#look/interface/parts/marks';
import {
  art,
  design,
  drawn,
  gear,
  glow,
  glyph,
  goods,
  icon,
  item,
  riches,
  skeleton,
  top,
  word,
} from '#look/make/index';
import { banners, entrances } from './activityArt';
import { remote } from './remote';

/**
 * Holds the scenes and titles numbered 501 to 503; a scene and its title are paired only by that
 * number.
 */
const MAIN = 'i/m/newAct/fndBao/com/';
const SWORD = 'i/m/newAct/zscs/';
/**
 * The cast keeps size a pair; without it the type would widen to number[], losing the fixed length
 * of two.
 */
const SCENE = { size: [652, 620] as [number, number] };
/**
 * The first column goes into the path and has gaps, as in type-2 followed by type-4, so it can't
 * be replaced by the row's position. Rows can be reordered freely, but a repeated type would
 * overwrite the earlier picture.
 */
const WISHES: [type: number, name: string, colour: 'jade' | 'red' | 'gold' | 'purple'][] = [
  [1, '灵宠', 'jade'],
  [2, '仙子', 'red'],
  [4, '外观', 'red'],
  [7, '侠客', 'jade'],
  [8, '异兽', 'red'],
  [9, '凶兽', 'red'],
  [10, '时装', 'jade'],
];

/**
 * Entrances and banners are keyed by bare ids, and their helpers return objects to spread in here.
 * The demon is a skeleton of two parts, light and demon, with two states: idle lasts 3 seconds and
 * shouji half a second. Moves inside a state are looked up by part name, so renaming the demon
 * part means renaming it under shouji as well; the light has no move of its own there. The three
 * scenes share one SCENE object, so a new size reaches them together.
 */
export default art({
  'i/m/bag/itIcon/120001': item(riches.token('red')),
  'i/m/bag/itIcon/120002': item(goods.talisman('gold', 'red')),
  'i/m/bag/itIcon/120003': item(goods.slips('purple')),
  'i/m/bag/itIcon/120004': item(goods.lantern),
  'i/m/bag/itIcon/120005': item(glyph('gem-pendant', 'jade', 'red')),
  'i/m/bag/itIcon/120006': item(goods.taiji),
  'i/m/bag/itIcon/120007': item(goods.talisman('blue', 'gold')),
  'i/m/bag/itIcon/120008': item(riches.orb('purple')),
  ...entrances({
    510: [glyph('compass', 'gold'), 'purple', { shape: 'burst' }],
    120020: [goods.taiji, 'blue', { shape: 'flower' }],
    120026: [gear.sword(gear.BLAZING), 'red', { shape: 'octagon' }],
  }),
  ...banners({
    'hunt-jade': ['jade', '仙玉夺宝', { subject: riches.jadeDisc, line: '投玉入池，重宝归你' }],
    'hunt-score': ['desert', '寻宝积分', { subject: goods.openChest, line: '寻得奇珍，积分领奖' }],
    'hunt-spent': ['autumn', '仙玉消耗榜', { subject: 7014, line: '豪掷千金，榜上有名' }],
    'hunt-goods': ['festival', '寻宝礼包', { subject: goods.gift('red'), line: '罗盘灵灯，应有尽有' }],
    'hunt-sword': ['ember', '降妖兑换', { subject: 2012, line: '妖丹精魄，换取珍宝' }],
  }),
  [`${MAIN}scene-501`]: top('heaven', SCENE),
  [`${MAIN}scene-502`]: top('abyss', SCENE),
  [`${MAIN}scene-503`]: top('moon', SCENE),
  [`${MAIN}title-501`]: drawn(design(word, '寻仙阁', 'gold', 60)),
  [`${MAIN}title-502`]: drawn(design(word, '封妖殿', 'gold', 60)),
  [`${MAIN}title-503`]: drawn(design(word, '悟道台', 'gold', 60)),
  ...Object.fromEntries(
    WISHES.map(([type, name, colour]) => [`i/m/newAct/wishDw/type-${type}`, drawn(design(wordMark, name, colour))]),
  ),
  [`${SWORD}font_mhrc`]: drawn(design(word, '魔王入侵', 'gold', 46)),
  [`${SWORD}font_mhlc`]: drawn(design(word, '盗宝小妖', 'gold', 46)),
  [`${SWORD}sword1`]: icon(gear.sword(gear.AZURE), 170),
  [`${SWORD}loot`]: icon(goods.pouch('red'), 90),
  [`${SWORD}spine/demon`]: remote(
    skeleton(
      {
        light: { is: 'i/com/kit/rays', size: 360, moves: ['spin'] },
        demon: { is: 2103, size: 330, pivot: [0, -150], moves: ['breathe'] },
      },
      { idle: { seconds: 3 }, shouji: { seconds: 0.5, moves: { demon: ['shake'] } } },
    ),
  ),
  'i/m/newAct/wishDw/fairy': icon(8105, 290),
  'e/wishDw/ui_8269': glow('ground', '#ffe08a', 400),
  'e/wishDw/ui_8271': glow('rays', '#ffb45a', 420),
  'e/zscs/ui_8343': glow('halo', '#ffcf6a', 180),
  'e/zscs/ui_8344': glow('glint', '#bfe9ff', 130),
  'e/zscs/ui_8348': glow('ring', '#bfe9ff', 150),
  'e/zscs/ui_8349': glow('ground', '#ffcf6a', 150),
  'e/zscs/ui_8350': glow('ground', '#8fd0ff', 150),
  'e/zscs/ui_8346': glow('motes', '#ffd877', 120, 60),
});
