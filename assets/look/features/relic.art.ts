/*
 * Lists the pictures for relics: two backgrounds, two entrances, hovering marks, the relic items
 * and three skills. The items come from crossing six parts with three grades of metal and stone,
 * and the rest is named directly.
 */
import { art, entrance, glyph, item, skill, top } from '#look/make/index';
import { hovering } from './loopingThings';

const ITEM = 'i/m/bag/itIcon/';
const MARKS = [
  ['paw', '#7be08a'],
  ['fairy', '#ff9fd0'],
  ['spartan-helmet', '#ff8a5a'],
  ['lotus', '#8fd8ff'],
  ['rock-golem', '#ffd877'],
  ['crossed-swords', '#c8a0ff'],
] as const;
const PARTS = ['crown', 'breastplate', 'broadsword', 'gem-pendant', 'ring', 'boots'] as const;
/**
 * One row per grade. The two gold grades differ only in their stone.
 */
const METALS = [
  ['silver', 'purple'],
  ['gold', 'amber'],
  ['gold', 'red'],
] as const;

/**
 * A relic path ends in part and grade, both from 1: relic11 is the silver crown and relic63 the
 * gold boots with red. Nothing separates the two numbers, so with eleven parts and eleven grades
 * relic111 would stand for two different items.
 */
export default art({
  'i/m/shengW/shrine': top('heaven', { size: [656, 640], air: 'stars' }),
  'i/m/shengW/altar': top('moon', { size: [428, 900], air: 'fireflies' }),
  'i/m/shengW/resonance': entrance(glyph('concentric-crescents', 'gold'), 'purple'),
  'i/m/shengW/bag': entrance(glyph('crown', 'gold'), 'blue'),
  ...Object.fromEntries(
    MARKS.map(([sign, colour], at) => [`e/shengW/mark${at + 1}`, hovering(glyph(sign, 'gold', 'jade'), colour)]),
  ),
  ...Object.fromEntries(
    METALS.flatMap(([metal, stone], grade) =>
      PARTS.map((part, at) => [`${ITEM}relic${at + 1}${grade + 1}`, item(glyph(part, metal, stone))]),
    ),
  ),
  [`${ITEM}121000`]: item(glyph('powder', 'gold', 'amber')),
  [`${ITEM}121001`]: item(glyph('rune-stone', 'jade', 'gold')),
  [`${ITEM}121002`]: item(glyph('tied-scroll', 'purple', 'gold')),
  'i/m/sklIcn/sklIcn/121001': skill(glyph('heart-shield', 'gold'), 'green'),
  'i/m/sklIcn/sklIcn/121002': skill(glyph('sword-clash', 'gold'), 'red'),
  'i/m/sklIcn/sklIcn/121003': skill(glyph('checked-shield', 'gold'), 'blue'),
});
