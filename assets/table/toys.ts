import type { Sample } from '#m/cfg/tables/index';
import { FayBoyFn } from '#s/m/fayBoy/ids';
import { CardClass, FIRST_STRENGTH, WHOLE_SCALE } from '#s/m/hdBook/ids';
import { ITEM } from './items';
import { goods, range, setOf } from './rows';
import { MALL, quickShop, shelf } from './shelves';

const Class = CardClass.toys;
export const TOY_TOP_STAR = 5;
export const TOY_TOP_STRENGTH = 10;
export const TOY_PAINT = 110_239;
const STRENGTH_SETS = 11_023_000;

/** A toy, its item, its picture and its attribute set share one id. */
export const TOYS = (
  [
    ['竹蜻蜓', 3],
    ['彩羽毽', 3],
    ['小陀螺', 3],
    ['拨浪鼓', 4],
    ['九连环', 4],
    ['沙燕风筝', 4],
    ['布老虎', 5],
    ['走马灯', 6],
    ['千纸仙鹤', 7],
  ] as const
).map(([Name, Quality], at) => ({ Id: 110_230 + at, Name, Quality }));

const QUALITIES = [...new Set(TOYS.map(({ Quality }) => Quality))];
const STRENGTHS = QUALITIES.flatMap((Quality) =>
  range(TOY_TOP_STRENGTH - FIRST_STRENGTH, FIRST_STRENGTH + 1).map((Level) => ({
    Class,
    Quality,
    Level,
    NeedNum: Quality + Level,
    Attr: STRENGTH_SETS + 20 * Quality + Level,
  })),
);

export const Cfg_PhotoBook: Sample<'Cfg_PhotoBook'> = TOYS.map((toy) => ({
  ...toy,
  Class,
  AnimId: toy.Id,
  Attr: toy.Id,
  UnlockItem: toy.Id,
  StrengthItem: TOY_PAINT,
}));

export const Cfg_PhotoBookUp: Sample<'Cfg_PhotoBookUp'> = QUALITIES.flatMap((Quality) =>
  range(TOY_TOP_STAR).map((Star) => ({
    Class,
    Quality,
    Star,
    NeedNum: Math.ceil(Star / 2),
    Attr: (WHOLE_SCALE * (Star + 1)) / 2,
  })),
);

export const Cfg_PhotoBookStrength: Sample<'Cfg_PhotoBookStrength_Data'> = STRENGTHS;

export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  ...TOYS.map(({ Id, Name, Quality }) => goods(Id, Name, Id, Quality, `可激活仙童玩具【${Name}】，激活后可用来升星。`)),
  goods(TOY_PAINT, '五彩漆', TOY_PAINT, 3, '强化仙童的玩具时所需。'),
].map((item) => ({ ...item, ClientFunc: FayBoyFn.toys }));

export const Cfg_Attribute = [
  ...TOYS.map(({ Id, Quality }) => setOf(Id, 4 * Quality ** 2)),
  ...STRENGTHS.map(({ Attr, Quality, Level }) => setOf(Attr, 3 * Quality * (Level - 1))),
];

const OFFERS = [
  ...TOYS.map(({ Id, Quality }) => ({ item: Id, price: 10 * Quality ** 2 })),
  { item: TOY_PAINT, price: 10 },
];

export const Cfg_ShopCity = [
  ...quickShop(Object.fromEntries(OFFERS.map(({ item, price }) => [item, price]))),
  ...shelf(MALL.supplies, ITEM.ingot, OFFERS),
];
