import { grownFigures } from '#look/figures/dyed';
import { rosterOf } from '#look/figures/roster';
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
  medal,
  riches,
  seal,
  skill,
  top,
  word,
} from '#look/make/index';
import { circlingSwords, hovering } from './loopingThings';

type Metal = gear.Outfit['blade'];

const ITEM = 'i/m/bag/itIcon/';
const SLOTS = ['visored-helm', 'chest-armor', 'mechanical-arm', 'feathered-wing', 'leg-armor', 'battle-axe'] as const;
const CORES: [Metal, string][] = [
  ['jade', '#5fe89a'],
  ['blue', '#6cc8ff'],
  ['purple', '#c88cff'],
  ['red', '#ff8a4a'],
];
const SOLDIERS = [
  ['sparkling-sabre', 'red'],
  ['trident', 'blue'],
  ['bow-arrow', 'jade'],
  ['checked-shield', 'amber'],
] as const;
/** In the order of the souls' ids. */
const SOULS: [Parameters<typeof glyph>[0], Metal][] = [
  ['broadsword', 'silver'],
  ['sprout', 'jade'],
  ['stone-block', 'silver'],
  ['crossed-swords', 'red'],
  ['big-wave', 'blue'],
  ['turtle', 'teal'],
  ['arrow-cluster', 'purple'],
  ['spell-book', 'teal'],
  ['two-coins', 'gold'],
  ['sword-wound', 'amber'],
  ['heart-wings', 'red'],
  ['mountains', 'amber'],
  ['tornado', 'blue'],
  ['dragon-head', 'jade'],
  ['tiger-head', 'white'],
  ['wheat', 'gold'],
  ['yin-yang', 'purple'],
  ['relic-blade', 'blue'],
  ['winged-sword', 'gold'],
  ['energy-sword', 'purple'],
];
const FORMATIONS = [
  ['三才剑阵', 3, 'jade', '#5fe89a'],
  ['四象剑阵', 4, 'blue', '#6cc8ff'],
  ['七星剑阵', 7, 'purple', '#c88cff'],
  ['诛仙剑阵', 9, 'gold', '#ff8a4a'],
] as const;

const sword = (blade: Metal) => gear.sword({ ...gear.AZURE, blade });
const each = <Entry>(list: readonly Entry[], works: (entry: Entry, at: number) => object) =>
  Object.assign({}, ...list.map(works));

export default art({
  'i/m/role/swordH/top': top('storm', { size: [656, 560], air: 'stars' }),
  ...each(SLOTS, (name, slot) => ({
    [`i/m/yanJia/${slot + 1}`]: icon(glyph(name, 'silver'), 52),
    [ITEM + (112_020 + slot)]: icon(glyph(name, 'blue'), 76),
  })),
  ...each(rosterOf('mecha'), ({ id }, at) => ({ [`i/m/yanJia/img_yj_ta${at + 1}`]: icon(id, 72) })),
  [ITEM + 112_007]: item(glyph('scroll-unfurled', 'paper'), glyph('cog', 'gold')),
  ...each(CORES, ([metal, light], at) => ({
    [ITEM + (112_003 + at)]: item(glyph('techno-heart', metal, 'gold')),
    [`e/yanjia/ui_${7001 + at}`]: hovering(glyph('techno-heart', metal, 'gold'), light),
  })),
  ...each(SOLDIERS, ([name, tone], at) => ({
    [`i/m/yanJia/soul_${at + 1}`]: icon(glyph(name, tone, 'gold'), 84),
  })),
  ...each([...'玄金灵王皇圣仙神天道'], (text, at) => ({
    [`i/m/yanJia/f_${at + 1}`]: medal(Math.min(4 + 2 * at, 8), { shape: 'shield', text, size: 96 }),
  })),
  ...each([...rosterOf('wingman'), ...grownFigures('wingman')], ({ id, name }) => ({
    [`i/m/grade/name_${id}`]: drawn(design(word, name, 'gold', 34)),
  })),
  'i/m/yanJia/font_1': drawn(design(seal, '未激活')),
  'i/m/yanJia/font_2': drawn(design(seal, '已激活', '#17741a')),
  'i/m/yanJia/btn_skin': entrance(glyph('robot-golem', 'gold'), 'pink'),
  'i/m/sklIcn/sklIcn/112001': skill(glyph('gears', 'gold'), 'teal'),
  'i/m/sklIcn/sklIcn/112002': skill(glyph('swords-emblem', 'gold'), 'red'),
  [ITEM + 112_000]: item(glyph('metal-bar', 'silver')),
  [ITEM + 112_001]: item(glyph('gears', 'darkgold')),
  [ITEM + 112_002]: item(riches.flame('teal', 'white'), glyph('cog', 'gold')),
  [ITEM + 112_040]: item(goods.pill('teal'), glyph('cog', 'gold')),

  ...each(SOULS, ([name, metal], at) => ({ [ITEM + (112_050 + at)]: icon(glyph(name, metal), 76) })),
  [ITEM + 112_080]: item(riches.flame('blue', 'white'), glyph('broadsword', 'gold')),
  [ITEM + 112_081]: item(riches.spiritStones('purple', 'blue', 'pink')),
  [ITEM + 112_082]: item(glyph('crystal-growth', 'blue')),
  [ITEM + 112_083]: item(glyph('crystal-cluster', 'amber')),
  [ITEM + 112_084]: item(glyph('sword-spin', 'teal')),
  [ITEM + 112_085]: item(glyph('sword-break', 'red')),
  [ITEM + 112_086]: item(glyph('scroll-unfurled', 'paper'), glyph('sword-array', 'red')),
  ...each(FORMATIONS, ([name, count, metal, light], at) => ({
    [`e/role/swordH/ui_${7101 + at}`]: circlingSwords(sword(metal), count, light),
    [`i/m/role/swordH/name_${at + 1}`]: drawn(design(word, name, 'gold', 40)),
  })),
  'i/m/role/swordH/zhen': icon(glyph('sword-array', 'jade'), 72),
  'i/m/sklIcn/sklIcn/112051': skill(glyph('sword-spin', 'gold'), 'blue'),
  'i/m/role/swordH/sword': icon(sword('silver'), 220),
  'i/m/role/swordH/btn_zl': entrance(glyph('spell-book', 'gold'), 'blue'),
  'i/m/role/swordH/btn_fj': entrance(glyph('sword-break', 'silver'), 'red'),
  'i/m/role/swordH/btn_xb': entrance(glyph('open-treasure-chest', 'gold'), 'purple'),
  'i/m/role/swordH/btn_master': entrance(glyph('swords-emblem', 'gold'), 'amber'),
});
