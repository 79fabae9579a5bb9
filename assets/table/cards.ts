import { CARD_FIGURES } from '#look/features/cards.list';
import { rosterOf } from '#look/figures/roster';
import type { Sample } from '#m/cfg/tables/index';
import { CARD_RULES, CardClass, CardFn, FIRST_STRENGTH, WHOLE_SCALE } from '#s/m/hdBook/ids';
import { ITEM } from './items';
import { fn, goods, range, setOf } from './rows';
import { MALL, quickShop, shelf } from './shelves';

export const CARD_INK = 112_302;

const TOP_STAR = 5;
const TOP_STRENGTH = 10;
const HANDBOOK_BUTTON = 12100;
const SETS = { strength: 11_232_000, suit: 11_233_000 };
const FIGURES = (['monster', 'boss', 'weapon', 'treasure', 'soul', 'wing', 'kingWing'] as const).flatMap((kind) =>
  rosterOf(kind),
);

export const CARDS = CARD_FIGURES.map(({ figure, ...card }) => ({
  ...card,
  Name: FIGURES.find(({ id }) => id === figure)?.name ?? '',
}));

const CLASSES = [...new Set(CARDS.map(({ Class }) => Class))];
const QUALITIES = range(6, 2);
const GRADES = CLASSES.flatMap((Class) => QUALITIES.map((Quality) => ({ Class, Quality })));
const STRENGTHS = range(TOP_STRENGTH - FIRST_STRENGTH, FIRST_STRENGTH + 1);
const isTreasure = (cardClass: number) => cardClass >= CardClass.firstFloor;
const strengthSet = (quality: number, level: number) => SETS.strength + 20 * quality + level;

const SUITS = CLASSES.flatMap((Class, group) =>
  ['初窥门径', '渐入佳境', '集其大成'].map((title, at) => ({
    Class,
    Need: [2, 4, CARDS.filter((card) => card.Class === Class).length][at],
    title,
    set: setOf(SETS.suit + 10 * group + at, 50 * (at + 1) * (group + 2), [10, 1, 0]),
  })),
);

export const Cfg_PhotoBook: Sample<'Cfg_PhotoBook'> = CARDS.map((card) => ({
  ...card,
  AnimId: card.Id,
  Attr: card.Id,
  UnlockItem: card.Id,
  StrengthItem: CARD_INK,
}));

export const Cfg_PhotoBookUp: Sample<'Cfg_PhotoBookUp'> = GRADES.flatMap((grade) =>
  range(TOP_STAR).map((Star) => ({ ...grade, Star, NeedNum: Star, Attr: (WHOLE_SCALE * (Star + 1)) / 2 })),
);

export const Cfg_PhotoBookStrength: Sample<'Cfg_PhotoBookStrength_Data'> = GRADES.flatMap((grade) =>
  STRENGTHS.map((Level) => ({
    ...grade,
    Level,
    NeedNum: grade.Quality + Level,
    Attr: strengthSet(grade.Quality, Level),
  })),
);

export const Cfg_PhotoBookSuit: Sample<'Cfg_PhotoBookSuit'> = SUITS.map(({ Class, Need, title, set }) => ({
  Class,
  Need,
  Desc: `${title}|生命+${set.Attr_1}，攻击+`,
  Value: String(set.Attr_2),
  AttrId: set.Id,
}));

export const Cfg_PhotoBookPrize: Sample<'Cfg_PhotoBookPrize'> = [2, 5, 10, 15, 21].map((Num, at) => ({
  Num,
  Prize: at % 2 ? `${CARD_INK}:${10 * Num}` : `${ITEM.jade}:${50 * Num}`,
}));

export const Cfg_Attribute = [
  ...CARDS.map(({ Id, Quality }) => setOf(Id, 5 * Quality ** 2)),
  ...QUALITIES.flatMap((quality) =>
    STRENGTHS.map((level) => setOf(strengthSet(quality, level), 4 * quality * (level - 1))),
  ),
  ...SUITS.map(({ set }) => set),
];

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  ...CARDS.map(({ Id, Name, Class, Quality }) => {
    const [suffix, place, ClientFunc] = isTreasure(Class)
      ? ['宝鉴', '多宝阁宝物', CardFn.pavilion]
      : ['图鉴', '图鉴', CardFn.handbook];
    return {
      ...goods(Id, Name + suffix, Id - (Id % 10), Quality, `可激活${place}【${Name}】，激活后可用来升星。`),
      ClientFunc,
    };
  }),
  { ...goods(CARD_INK, '丹青墨', CARD_INK, 3, '强化图鉴与多宝阁的宝物时所需。'), ClientFunc: CardFn.handbook },
];

const OFFERS = [
  ...CARDS.map(({ Id, Quality }) => ({ item: Id, price: 10 * Quality ** 2 })),
  { item: CARD_INK, price: 10 },
];

export const Cfg_ShopCity = [
  ...quickShop(Object.fromEntries(OFFERS.map(({ item, price }) => [item, price]))),
  ...shelf(MALL.supplies, ITEM.ingot, OFFERS),
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(HANDBOOK_BUTTON, '图鉴', 32, { UI: CardFn.handbook }),
  fn(CardFn.handbook, '图鉴', 32),
  fn(CardFn.pavilion, '多宝阁', 45, { ShowLv: 20 }),
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: CARD_RULES.handbook,
    MSG: '1.消耗图鉴卡激活图鉴，永久提升属性。\n2.相同的图鉴卡可用来升星，丹青墨可用来强化。\n3.同一类图鉴激活到指定张数，可获得套装属性。',
  },
  {
    Id: CARD_RULES.pavilion,
    MSG: '1.消耗宝鉴激活宝物，永久提升属性。\n2.相同的宝鉴可用来升星，丹青墨可用来强化。\n3.同一层激活到指定件数，可获得套装属性。\n4.激活的总件数达标后，可领取收集奖励。',
  },
];
