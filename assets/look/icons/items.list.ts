/*
 * Ties ids and names to the pictures of items and equipment. Items are written out one by one,
 * whereas equipment is the product of two tables: each of the 10 slots is drawn in each of the 6
 * outfits, which gives 60 icons. The drawing functions run as the module loads, but they only
 * build lists of shapes; the painting comes later, in `drawIcon`. Positions in the two tables
 * become part of the ids, so their order matters as much as their content.
 */
import type { Icon } from './icon';
import * as gear from './things/gear.list';
import * as goods from './things/goods.list';
import * as nature from './things/nature.list';
import * as riches from './things/riches.list';

/**
 * The shape shared by items, equipment and skills. An id need only be unique within its folder:
 * item 1 is the jade disc and skill 1 the slash, and they are stored apart. Nothing here checks
 * for duplicates.
 */
export interface NamedIcon {
  /** The `PicID` of an item, or the icon id of a skill. */
  id: number;
  /**
   * For equipment this is the name of the set followed by that of the slot, such as 星河 + 盔 = 星河盔.
   */
  name: string;
  /**
   * A description to be painted at any size, not a finished picture; the bag's two sizes come from
   * the same one.
   */
  icon: Icon;
}

/** Stored as "i/m/bag/itIcon/<id>" (80 px) and "<id>_h" (34 px). A currency's picture has its item's id. */
export const ITEM_ICONS = {
  jade: { id: 1, name: '仙玉', icon: riches.jadeDisc },
  ingot: { id: 2, name: '元宝', icon: riches.ingot('amber') },
  silver: { id: 3, name: '银两', icon: riches.ingot('silver') },
  experience: { id: 4, name: '经验', icon: riches.orb('green') },
  spiritStone: { id: 5, name: '灵石', icon: riches.spiritStones('blue', 'purple', 'jade') },
  cash: { id: 6, name: '铜钱', icon: riches.cash },
  honour: { id: 7, name: '荣誉', icon: riches.token('red') },
  merit: { id: 8, name: '仙盟贡献', icon: riches.token('teal') },
  stamina: { id: 9, name: '体力', icon: riches.flame('green', 'amber') },
  pills: { id: 101, name: '三清丹', icon: goods.pills },
  redPill: { id: 102, name: '气血丹', icon: goods.pill('red') },
  bluePill: { id: 103, name: '凝神丹', icon: goods.pill('blue') },
  greenPill: { id: 104, name: '经验丹', icon: goods.pill('green') },
  purplePill: { id: 105, name: '破境丹', icon: goods.pill('purple') },
  goldPill: { id: 106, name: '九转金丹', icon: goods.pill('amber') },
  gourd: { id: 107, name: '灵酒葫芦', icon: goods.gourd('amber') },
  purpleGourd: { id: 108, name: '紫金葫芦', icon: goods.gourd('purple') },
  vase: { id: 109, name: '玉净瓶', icon: goods.vase('white', 'teal') },
  jadeVase: { id: 110, name: '甘露瓶', icon: goods.vase('jade', 'paper') },
  peach: { id: 201, name: '蟠桃', icon: nature.peach },
  lingzhi: { id: 202, name: '千年灵芝', icon: nature.lingzhi },
  herb: { id: 203, name: '聚灵草', icon: nature.herb('green', 'red') },
  frostHerb: { id: 204, name: '寒霜草', icon: nature.herb('jade', 'blue') },
  lotus: { id: 205, name: '九品莲台', icon: nature.lotus('pink') },
  snowLotus: { id: 206, name: '天山雪莲', icon: nature.lotus('white') },
  egg: { id: 207, name: '灵宠蛋', icon: nature.egg('jade') },
  fireEgg: { id: 208, name: '神兽蛋', icon: nature.egg('red') },
  feather: { id: 209, name: '仙羽', icon: nature.feather('white') },
  phoenixFeather: { id: 210, name: '凤凰翎', icon: nature.feather('red') },
  fang: { id: 211, name: '妖兽之牙', icon: nature.fang },
  ironOre: { id: 301, name: '玄铁矿', icon: riches.ore('ink', 'silver') },
  goldOre: { id: 302, name: '精金矿', icon: riches.ore('wood', 'amber') },
  forgeStone: { id: 303, name: '强化石', icon: riches.spiritStones('amber', 'red', 'red') },
  ruby: { id: 304, name: '红宝石', icon: riches.gem('red') },
  sapphire: { id: 305, name: '蓝宝石', icon: riches.gem('blue') },
  emerald: { id: 306, name: '绿宝石', icon: riches.gem('green') },
  amethyst: { id: 307, name: '紫宝石', icon: riches.gem('purple') },
  shard: { id: 308, name: '法宝碎片', icon: riches.shard('jade') },
  soulShard: { id: 309, name: '仙魂碎片', icon: riches.shard('purple') },
  pearl: { id: 310, name: '夜明珠', icon: riches.orb('blue') },
  trueFire: { id: 311, name: '三昧真火', icon: riches.flame('red', 'amber') },
  hammer: { id: 312, name: '锻造锤', icon: goods.hammer },
  talisman: { id: 401, name: '镇妖符', icon: goods.talisman('amber', 'red') },
  sweepTalisman: { id: 402, name: '扫荡符', icon: goods.talisman('blue', 'paper') },
  scroll: { id: 403, name: '功法残卷', icon: goods.scroll('red') },
  map: { id: 404, name: '藏宝图', icon: goods.scroll('teal') },
  book: { id: 405, name: '技能书', icon: goods.book('blue') },
  secretBook: { id: 406, name: '无字天书', icon: goods.book('purple') },
  slips: { id: 407, name: '传功玉简', icon: goods.slips('jade') },
  letter: { id: 408, name: '飞书', icon: goods.letter },
  bossToken: { id: 409, name: '挑战令', icon: riches.token('purple') },
  key: { id: 410, name: '秘境钥匙', icon: goods.key('gold') },
  woodChest: { id: 501, name: '檀木宝箱', icon: goods.chest('wood', 'silver') },
  jadeChest: { id: 502, name: '碧玉宝箱', icon: goods.chest('teal', 'gold') },
  goldChest: { id: 503, name: '鎏金宝箱', icon: goods.chest('red', 'gold') },
  treasure: { id: 504, name: '百宝匣', icon: goods.openChest },
  gift: { id: 505, name: '礼包', icon: goods.gift('red') },
  pouch: { id: 506, name: '乾坤袋', icon: goods.pouch('teal') },
  luckyPouch: { id: 507, name: '福袋', icon: goods.pouch('red') },
  cauldron: { id: 601, name: '炼丹鼎', icon: goods.cauldron },
  bell: { id: 602, name: '镇魂钟', icon: goods.bell },
  pendant: { id: 603, name: '平安玉佩', icon: goods.pendant('jade') },
  flag: { id: 604, name: '阵旗', icon: goods.flag('red') },
  mirror: { id: 605, name: '照妖镜', icon: goods.mirror },
  fan: { id: 606, name: '清风扇', icon: goods.fan },
  lantern: { id: 607, name: '祈愿灯', icon: goods.lantern },
  pagoda: { id: 608, name: '玲珑塔', icon: goods.pagoda },
} satisfies Record<string, NamedIcon>;

/**
 * The index of a slot is added to 1001, so the sword ends in 01 and the boots, at index 9, in 10.
 * Add new slots at the end, since one put in the middle moves the ids of all that follow, in every
 * set. The functions stand here uncalled and get their outfit in `GEAR_ICONS`; `as const` keeps
 * each pair a tuple, so that its name and its function keep their own types.
 */
export const GEAR_SLOTS = [
  ['剑', gear.sword],
  ['护肩', gear.pauldron],
  ['护腕', gear.bracer],
  ['项链', gear.necklace],
  ['戒指', gear.fingerRing],
  ['盔', gear.helmet],
  ['袍', gear.robe],
  ['腰带', gear.belt],
  ['裤', gear.trousers],
  ['靴', gear.boots],
] as const;

/**
 * The index of a set counts the hundreds. A helmet (slot 5) of the fourth set (index 3) gets 1001
 * + 300 + 5 = 1306, and the last set runs from 1501 to 1510. Reordering the sets would put
 * existing ids on other pictures, and more than 100 slots would run into the next set.
 */
export const GEAR_SETS = [
  ['流云', gear.PLAIN],
  ['青霜', gear.AZURE],
  ['赤霄', gear.BLAZING],
  ['星河', gear.STARLIT],
  ['玄冥', gear.DUSKY],
  ['太初', gear.RADIANT],
] as const;

/** Equipment by set, then by slot: the ids are 1001 to 1010, 1101 to 1110 and so on. */
export const GEAR_ICONS: NamedIcon[][] = GEAR_SETS.map(([prefix, outfit], set) =>
  GEAR_SLOTS.map(([name, draw], slot) => ({ id: 1001 + 100 * set + slot, name: prefix + name, icon: draw(outfit) })),
);
