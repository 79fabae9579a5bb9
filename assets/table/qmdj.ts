/*
 * Builds every table for eight battle formations: activation, levels, stars, the places in each
 * formation, items, attribute sets, shop prices and messages. FORMATIONS is the source, and its
 * order fixes the formation id (position plus one), the chart item and the attribute sets. The
 * tables refer to each other by computed ids from QMDJ_ITEM and SETS, so a base or an offset must
 * change on both sides. PLACES is matched to FORMATIONS by position as well.
 */
import { rosterOf } from '#look/figures/roster';
import type { Sample } from '#m/cfg/tables/index';
import { AttrName, attrKey } from '#s/com/attr/attrKinds';
import { CompanionKind, FORMATION_RULES, QmdjFn } from '#s/m/qmdj/ids';
import { PLACES } from '#s/m/qmdj/places';
import { CURRENCY } from '#s/m/shop/ids';
import { PLAIN_GOD, WAR_GODS } from './mars';
import { goods, range, setOf, usedIn } from './rows';
import { MALL, shelf } from './shelves';

/**
 * Charts take firstChart plus the formation's position, 110350 to 110357. Only two more fit before
 * the flag's id.
 */
export const QMDJ_ITEM = { firstChart: 110_350, flag: 110_360, pill: 110_361 };
export const QMDJ_TAG = { inactive: 110_310, active: 110_311, locked: 110_312, open: 110_313, full: 110_314 };

const LEVELS = 20;
const STARS = 10;
/**
 * Bases of attribute set ids; Cfg_Attribute fills them. Formation and inUse blocks are ten apart,
 * so an eleventh formation would run into the next block. Levels take 11030121 to 11030140.
 */
const SETS = { formation: 11_030_100, inUse: 11_030_110, level: 11_030_120, position: 11_030_150 };
/** Name, what it raises and by how many percent for each star, and its lore. */
const FORMATIONS: [name: string, attrType: number, percent: number, lore: string][] = [
  ['天覆阵', 17, 1, '外方内圆，如天穹覆盖四野，为诸阵之主。'],
  ['地载阵', 18, 1.5, '其形正方，如大地承载万物，坚不可摧。'],
  ['风扬阵', 5, 0.8, '风无正形，来去无踪，敌不能测。'],
  ['云垂阵', 4, 1.5, '云附于地，聚散随心，敌无所遁形。'],
  ['龙飞阵', 17, 2, '潜则不测，动则无穷，如神龙腾于九天。'],
  ['虎翼阵', 6, 1.5, '伏虎将搏，两翼齐张，一击必杀。'],
  ['鸟翔阵', 5, 1.5, '鸷鸟将击，必先翱翔，势凌霄汉。'],
  ['蛇蟠阵', 18, 3, '能屈能伸，首尾相应，生生不息。'],
];

/**
 * Qualities climb in pairs over the eight formations: 3, 3, 4, 4, 5, 5, 6, 6. Attribute worth and
 * chart price both follow from this.
 */
const qualityOf = (index: number) => 3 + Math.floor(index / 2);
const green = (text: string) => `<color=#12a710>${text}</c>`;

/**
 * AttrId and UseAttrId name two separate sets, one worth a general amount and one holding the
 * single percentage bonus. The pill's item id also serves as its attribute set id. The inner
 * braces in the descriptions stay in the text around the number.
 */
export const Cfg_QMDJ_ZhenFa: Sample<'Cfg_QMDJ_ZhenFa_Data'> = FORMATIONS.map(([Name, type, percent, lore], at) => ({
  Id: at + 1,
  Name,
  NeedItem: `${QMDJ_ITEM.firstChart + at}:1`,
  AttrId: SETS.formation + at,
  UseAttrId: SETS.inUse + at,
  DrugItemId: QMDJ_ITEM.pill,
  DrugAttrId: QMDJ_ITEM.pill,
  ZhenFaDsc1: `幻化后在战斗中布下此阵，角色${AttrName[attrKey(type)]}提升${green(`{${percent}}%`)}`,
  ZhenFaDsc2: `幻化此阵时，角色${AttrName[attrKey(type)]}提升${green(`{${percent}}%`)}，每升一星再提升${green(`${percent}%`)}。`,
  ZhenFaDsc3: lore,
  ZhenFaDsc4: '升级、升星与解锁阵位所得的属性，无需幻化即可永久生效。',
}));

/**
 * Each formation gets the same twenty rows. At level 20 a step takes 40 flags and the pill limit
 * reaches 100.
 */
export const Cfg_QMDJ_ZhenFaLevel: Sample<'Cfg_QMDJ_ZhenFaLevel_Data'> = range(FORMATIONS.length).flatMap((Id) =>
  range(LEVELS).map((Level) => ({
    Id,
    Level,
    LevItemId: QMDJ_ITEM.flag,
    LevItemNum: 2 * Level,
    AttrId: SETS.level + Level,
    AttrPresent: 250 * Level,
    EatDrugMax: 5 * Level,
  })),
);

/**
 * The cost rises every second star: 1, 1, 2, 2 and so on up to 5, or 30 in all for ten stars.
 */
export const Cfg_QMDJ_ZhenFaStarUp: Sample<'Cfg_QMDJ_ZhenFaStarUp_Data'> = range(STARS).map((Star) => ({
  Star,
  StarUpItemNum: Math.ceil(Star / 2),
}));

const pets = rosterOf('pet');
const gods = [PLAIN_GOD, ...WAR_GODS.map(({ Id }) => Id)];

/** A war god holds the centre and pets the rest; the last two pets must be of a high quality. */
export const Cfg_QMDJ_ZhenWei: Sample<'Cfg_QMDJ_ZhenWei_Data'> = PLACES.flatMap((places, at) =>
  places.map((_, Pos) => {
    // Zero sets no quality demand. The last two places ask for 5 in the first four formations and
    // 6 in the other four.
    const Param1 = Pos >= places.length - 2 ? 5 + Math.floor(at / 4) : 0;
    // Position sets exist just for qualities 3 to 6, so Color has to stay in that range for its
    // AttrId to resolve.
    const Color = Pos === 0 ? 3 + (at % gods.length) : Param1 || 3;
    // The start shifts by two pets per formation and the remainder wraps round the roster, so
    // neighbouring formations ask for different but overlapping pets.
    const companion = Pos
      ? { PType: CompanionKind.pet, PId: pets[(2 * at + Pos - 1) % pets.length].id }
      : { PType: CompanionKind.warGod, PId: gods[at % gods.length] };
    return { Id: at + 1, Pos, ...companion, Param1, Color, AttrId: SETS.position + Color };
  }),
);

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  ...FORMATIONS.map(([name], at) => {
    const id = QMDJ_ITEM.firstChart + at;
    const chart = goods(id, `${name}图`, id, qualityOf(at), `可激活阵法【${name}】，激活后可用来升星。`);
    return { ...chart, ClientFunc: QmdjFn.formations };
  }),
  ...usedIn(QmdjFn.formations, [
    goods(QMDJ_ITEM.flag, '玄门阵旗', QMDJ_ITEM.flag, 3, '提升阵法等级时所需。'),
    goods(QMDJ_ITEM.pill, '遁甲之魄', QMDJ_ITEM.pill, 4, '由阵法吞噬，可永久提升属性。'),
  ]),
];

/**
 * In-use bonuses are stored in hundredths of a percent: 0.8 becomes 80 and 1.5 becomes 150.
 * Rounding keeps the stored value whole.
 */
export const Cfg_Attribute = [
  setOf(QMDJ_ITEM.pill, 4),
  ...FORMATIONS.flatMap(([, type, percent], at) => [
    setOf(SETS.formation + at, 20 * qualityOf(at)),
    { Id: SETS.inUse + at, [attrKey(type)]: Math.round(100 * percent) },
  ]),
  ...range(LEVELS).map((level) => setOf(SETS.level + level, 15 * level)),
  ...range(4, 3).map((quality) => setOf(SETS.position + quality, 15 * quality)),
];

/**
 * The price grows with the square of quality: a chart of quality 3 costs 360, one of quality 6
 * costs 1440.
 */
export const Cfg_ShopCity = shelf(MALL.materials, CURRENCY.jade, [
  { item: QMDJ_ITEM.flag, price: 8 },
  { item: QMDJ_ITEM.pill, price: 20 },
  ...FORMATIONS.map((_, at) => ({ item: QMDJ_ITEM.firstChart + at, price: 40 * qualityOf(at) ** 2 })),
]);

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: QMDJ_TAG.inactive, MSG: '请先激活该阵法' },
  { Id: QMDJ_TAG.active, MSG: '该阵法已激活' },
  { Id: QMDJ_TAG.locked, MSG: '尚未满足阵位的解锁条件' },
  { Id: QMDJ_TAG.open, MSG: '该阵位已解锁' },
  { Id: QMDJ_TAG.full, MSG: '吞噬已达上限，请先提升阵法等级' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: FORMATION_RULES,
    MSG: [
      '1.消耗阵图可激活阵法，多余的阵图可用来升星。',
      '2.提升阵法等级可增强奇门之魂，并提高遁甲之魄的吞噬上限。',
      '3.拥有阵位所需的战神或灵宠后即可解锁阵位，解锁不会消耗它们。',
      '4.所有已激活阵法的属性同时生效；阵法效果只在幻化时生效，同一时间只能幻化一个阵法。',
    ].join('\n'),
  },
];
