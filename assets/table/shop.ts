import type { Sample } from '#m/cfg/tables/index';
import { ChargeFn, DIAMONDS_FOR_MONEY, SHOP_TYPE } from '#s/m/exChag/ids';
import { CURRENCY, ShopFn } from '#s/m/shop/ids';
import { GRADE_ITEM, Cfg_Item as gradeItems } from './grade';
import { ITEM, Cfg_Item as plainItems, SOURCE } from './items';
import { fn } from './rows';
import { INGOTS_PER_JADE, MALL, type Offer, quickShop, shelf } from './shelves';
import { SKIN_ITEM, Cfg_Item as skinItems } from './skin';

type Item = Sample<'Cfg_Item_Data'>[number];

const JADE_BY_QUALITY = [1, 2, 4, 8, 20, 50, 100, 200, 400];

const jadePrice = ({ Quality = 0 }: Item) => JADE_BY_QUALITY[Quality];
const offers = (items: Item[], factor: number): Offer[] =>
  items.map((item) => ({ item: item.Id!, price: jadePrice(item) * factor }));

const looks = skinItems.filter(({ Description = '' }) => Description.includes('激活'));
const sold = plainItems.filter(({ FromID = '' }) => FromID.split('|').includes(String(SOURCE.shop)));
/** Chests and tonics are worth what they hold, so they are priced by hand and limited. */
const plain = sold.filter(({ OneKeyUse }) => !OneKeyUse);
/** Pages offer them by name. */
const pills = sold.filter(({ Id }) => Id === ITEM.greenPill);
const pieces = gradeItems.filter(({ EquipPart }) => EquipPart);
const growth = [...gradeItems, ...skinItems].filter((item) => !item.EquipPart && !looks.includes(item));

/** The refusal of a second order for what has been paid and is still to come. */
export const CHARGE_TAG = { paidAlready: 107_230 };

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [{ Id: CHARGE_TAG.paidAlready, MSG: '上一笔订单已支付，物品即将到账' }];

export const Cfg_ShopCityType: Sample<'Cfg_ShopCityType_Data'> = [
  { Id: MALL.bargains, ShopId: 1, Name: '每日特惠' },
  { Id: MALL.materials, ShopId: 1, Name: '养成材料' },
  { Id: MALL.looks, ShopId: 1, Name: '珍稀外观' },
  { Id: MALL.supplies, ShopId: 2, Name: '常用道具' },
  { Id: MALL.gear, ShopId: 2, Name: '进阶装备' },
  { Id: MALL.sundries, ShopId: 3, Name: '坊市杂货' },
  { Id: MALL.weekly, ShopId: 3, Name: '每周珍品' },
];

export const Cfg_ShopCity = [
  ...shelf(MALL.bargains, ITEM.jade, [
    { item: ITEM.goldChest, price: 120, sale: 3, daily: 1 },
    { item: ITEM.goldPill, price: 80, sale: 5, daily: 2 },
    { item: ITEM.luckyPouch, price: 20, sale: 5, daily: 3 },
    { item: ITEM.jadeChest, price: 40, sale: 6, daily: 3 },
    { item: ITEM.forgeStone, count: 20, price: 80, sale: 6, daily: 5 },
    { item: GRADE_ITEM.soulPill, count: 5, price: 100, sale: 7, daily: 5 },
    { item: GRADE_ITEM.skillBook, count: 5, price: 40, sale: 8, daily: 5 },
    { item: ITEM.peach, price: 30, sale: 8, daily: 10 },
    { item: ITEM.greenPill, price: 4, sale: 5, daily: 5 },
    { item: ITEM.pills, price: 12, sale: 5, daily: 5 },
    { item: ITEM.pouch, price: 4, sale: 5, daily: 5 },
    { item: ITEM.woodChest, price: 30, sale: 6, daily: 3 },
    { item: ITEM.gift, price: 60, sale: 5, ever: 1 },
    { item: SKIN_ITEM.suitStone, count: 2, price: 100, sale: 8, daily: 10 },
  ]),
  ...shelf(MALL.materials, ITEM.jade, offers(growth, 1)),
  ...shelf(MALL.looks, ITEM.jade, offers(looks, 24)),
  ...shelf(MALL.supplies, ITEM.ingot, offers(plain, INGOTS_PER_JADE)),
  ...shelf(MALL.gear, ITEM.ingot, offers(pieces, 4 * INGOTS_PER_JADE)),
  ...shelf(
    MALL.sundries,
    ITEM.silver,
    offers(
      plain.filter(({ Quality }) => Quality <= 2),
      500,
    ).map((offer) => ({ ...offer, daily: 20 })),
  ),
  ...shelf(
    MALL.weekly,
    ITEM.silver,
    offers(
      plain.filter(({ Quality }) => Quality > 2),
      2000,
    ).map((offer) => ({ ...offer, weekly: 3 })),
  ),
  ...quickShop(
    Object.fromEntries([...plain, ...growth, ...pills].map((item) => [item.Id, jadePrice(item) * INGOTS_PER_JADE])),
  ),
];

export const Cfg_SecretMallCfg: Sample<'Cfg_SecretMallCfg_Data'> = [
  { Id: 1, Places: 6, FreeRefresh: 1, MaxRefresh: 20, RefreshCost: '1:10|1:20|1:30|1:50' },
];

/** Every material at two rates; the deep one is rare. */
export const Cfg_SecretMall: Sample<'Cfg_SecretMall_Data'> = [...growth, ...plain]
  .filter(({ Quality = 0 }) => Quality >= 3)
  .flatMap((item, at) => [
    { Item: `${item.Id}:5`, Price: `${ITEM.ingot}:${20 * jadePrice(item)}`, Sale: 8, Weight: 3 },
    { Item: `${item.Id}:10`, Price: `${ITEM.jade}:${(3 + (at % 3)) * jadePrice(item)}`, Sale: 3 + (at % 3), Weight: 2 },
  ])
  .map((row, at) => ({ Id: at + 1, ...row }));

const YUAN = [6, 30, 60, 98, 198, 328, 648, 1288];
export const JADE_PER_YUAN = 10;
/** The limit of goods that give twice their amount only the first time. */
const FIRST_TIME = 107_200;

/** A feature's own paid goods are more rows, with ids from its range and a `MallType` of their own. */
export const Cfg_ChargeMall: Sample<'Cfg_ChargeMall_D'> = YUAN.flatMap((yuan, at) => {
  const jade = { ItemString: `${ITEM.jade}:${yuan * JADE_PER_YUAN}`, GoodsTitle: `${yuan * JADE_PER_YUAN}仙玉` };
  const tier = { PicId: at + 1, LimitId: at < 6 ? FIRST_TIME : 0 };
  const diamonds = { ItemString: `${CURRENCY.diamond}:${yuan}`, GoodsTitle: `${yuan}金钻` };
  const forMoney = { MallType: SHOP_TYPE.GDShop, GoodsType: DIAMONDS_FOR_MONEY, Money: yuan * 100 };
  return [
    { GoodsId: 3 + at, MallType: SHOP_TYPE.XYShop, Money: yuan * 100, ...jade, ...tier },
    ...(at < 6 ? [{ GoodsId: 107_200 + at, ...forMoney, ...diamonds, PicId: at + 1 }] : []),
    ...(at > 1 ? [{ GoodsId: 107_210 + at, MallType: SHOP_TYPE.GDShop, Diamonds: yuan, ...jade, ...tier }] : []),
  ];
});

export const Cfg_DH: Sample<'Cfg_DH_D'> = [10, 50, 100, 500, 1000, 5000].map((CurrentNum, at) => ({
  Id: at + 1,
  CurrentNum,
  TargetNum: CurrentNum * INGOTS_PER_JADE,
}));

export const Cfg_Item: Item[] = [
  {
    Id: CURRENCY.diamond,
    Name: '金钻',
    PicID: '107200',
    Quality: 5,
    Type: 1,
    TypeDes: 1,
    Description: '可兑换仙玉，也可购买各种礼包。',
    FromID: String(ChargeFn.diamonds),
  },
];

export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [
  { Id: ChargeFn.diamonds, Desc: '金钻充值', FuncId: ChargeFn.diamonds, RMB: 1 },
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(ChargeFn.ingotExchange, '元宝兑换'),
  fn(ChargeFn.diamonds, '金钻充值'),
  fn(ChargeFn.svipGifts, '至尊礼包'),
  fn(ShopFn.mysteryShop, '神秘商店'),
];
