/** The privilege cards, the first recharge and the pushed gifts. */
import type { Sample } from '#m/cfg/tables/index';
import { FIRST_PAY_MALL, FirstPayFn } from '#s/m/fstPay/ids';
import { FuncType } from '#s/m/grade/FuncType';
import { CardFn, CardNo, PgType, PRIVILEGES } from '#s/m/pgCard/ids';
import { PushFn } from '#s/m/pushGf/ids';
import { usualPrice } from './actGoods';
import { offerBanner } from './feast';
import { ITEM } from './items';
import { fn, settings, worthOf } from './rows';
import { JADE_PER_YUAN } from './shop';
import { Cfg_Skin, Cfg_Attribute as skinSets } from './skin';
import { TITLE, titleItem } from './title';

/** A mall that no shop window lists. */
export const OFFER_MALL = 119;
export const FIRST_PAY = { goods: 119_300, investment: 119_301, hours: 24 };
/**
 * These ids key both `Cfg_PushGift` and, for the three gifts sold for money, `Cfg_ChargeMall`. The
 * pills and the forge gift cost jade and have no row there.
 */
export const PUSHED = { growth: 119_302, pet: 119_303, flash: 119_304, pills: 119_305, forge: 119_306 };

/**
 * The settings, the advertisement lines and the goods for money all read their amounts from here,
 * so a prize changed here stays the same in each of them.
 */
export const CARDS = {
  WeekCardPrize: `${ITEM.jade}:120|${ITEM.goldPill}:1|${ITEM.jadeChest}:2`,
  WeekCardDayCoinPrize: 100,
  MonthCardCoinPrize: 300,
  MonthCardCoinPrize2: 200,
  MonthCardDayCoinPrize: 60,
  LifeCardCoinPrize: 980,
  LifeCardDayCoinPrize: 50,
  LifeCardSKinId: TITLE.novice + 5,
};

/** The iOS store's week card costs more, and brings more each day. */
export const STORE_BONUS = 119_310;

export const Cfg_Increase: Sample<'Cfg_Increase_Data'> = [
  {
    Id: STORE_BONUS,
    Level: 1,
    Name: '周卡加赠',
    Icon: 12,
    Quality: 4,
    IsShowLv: 1,
    Desc: '周卡每日仙玉提升{0}%',
    Value: 20,
    Card: CardNo.week,
  },
];

/**
 * Both helpers wrap text in a colour for the client; the lines they go into use a vertical bar as
 * separator, so the text must not contain one.
 */
const lit = (text: string) => `<color=#ffd877>${text}</c>`;
const green = (text: string | number) => `<color=#12a710>${text}</c>`;

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(FirstPayFn.firstRecharge, '首充', 14, { ShowLv: -1 }),
  fn(PushFn.pushedGifts, '限时礼包', 20, { UI: 0, ShowLv: -1 }),
  fn(CardFn.week, '周卡', 25, { ShowLv: -1 }),
  fn(CardFn.month, '月卡', 30, { ShowLv: -1 }),
  fn(CardFn.life, '主角光环', 38, { ShowLv: -1 }),
];

export const Cfg_ActBanner: Sample<'Cfg_ActBanner_Data'> = [
  offerBanner(4, CardFn.month),
  offerBanner(5, CardFn.life),
  offerBanner(6, FirstPayFn.firstRecharge, 200),
];

/**
 * The keys of `CARDS` become the setting names as they stand, so renaming one renames the setting.
 */
export const Cfg_Config_HDCard = settings(CARDS);

/** An advertisement's block is an item, then its lines. */
export const Cfg_Config = settings({
  MonthCardPrice0: `${ITEM.jade}:${CARDS.MonthCardCoinPrize2}`,
  MonthCardPrice1: `${ITEM.jade}:${CARDS.MonthCardCoinPrize}|仅需${green(30)}元，立得仙玉`,
  MonthCardPrice2: `${ITEM.jade}:${CARDS.MonthCardDayCoinPrize}|连续${green(30)}天，每日可领|共计${green(30 * CARDS.MonthCardDayCoinPrize)}仙玉`,
  MonthCardPrice3: `解锁${green('月卡专属首领')}\n解锁${green('月卡聊天表情')}`,
  LifeCardPrice1: `${ITEM.jade}:${CARDS.LifeCardCoinPrize}|仅需${green(98)}元，立得仙玉|附赠专属称号`,
  LifeCardPrice2: `${ITEM.jade}:${CARDS.LifeCardDayCoinPrize}|${green('永久有效')}，每日可领`,
  LifeCardPrice3: `解锁${green('战斗自动跳过')}与${green('首领自动挑战')}\n可领取${green('成长奖励')}`,
});

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: PRIVILEGES[PgType.MonthCard],
    MSG: `连续${lit('30天')}每日领取仙玉|可挑战${lit('月卡专属首领')}|解锁${lit('月卡聊天表情')}|首次开通加赠仙玉`,
  },
  {
    Id: PRIVILEGES[PgType.LifeCard],
    MSG: `${lit('永久')}每日领取仙玉|战斗可${lit('自动跳过')}|首领可${lit('自动挑战')}|赠送${lit('专属称号')}与成长奖励`,
  },
];

/**
 * The first wing in the skin table, or 0 if there is none. The id also finds the attribute set
 * whose worth the first recharge shows as added fight value, so both follow that table's order.
 */
const FIRST_WING = Cfg_Skin.find(({ Type }) => Type === FuncType.Wing)?.UnlockItem ?? 0;

/**
 * One object per day, with item ids as keys. The same item twice in a day would leave only the
 * last amount, and integer keys come out in ascending order, not as written.
 */
export const Cfg_ActFirstRecharge2: Sample<'Cfg_ActFirstRecharge2'> = [
  { [ITEM.ingot]: 500, [ITEM.goldPill]: 1, [FIRST_WING]: 1, [ITEM.goldChest]: 1 },
  { [ITEM.ingot]: 800, [ITEM.purplePill]: 5, [ITEM.phoenixFeather]: 2, [ITEM.forgeStone]: 20 },
  { [ITEM.jade]: 100, [ITEM.lotus]: 1, [ITEM.pearl]: 3, [ITEM.ruby]: 2 },
].flatMap((prizes, at) =>
  Object.entries(prizes).map(([id, ItemNum]) => ({ Day: at + 1, ItemId: Number(id), ItemNum })),
);

export const Cfg_ActFirstRechargeCfg = settings({
  FirstRechargeInvestCountHour: FIRST_PAY.hours,
  FirstRechargeInvestGoodsId: FIRST_PAY.investment,
});

/**
 * The jade rises by 50 with each entry, from 200 to 400, next to a constant 300 ingots and two of
 * the listed item.
 */
export const Cfg_FirstRechargeInvest: Sample<'Cfg_FirstRechargeInvest'> = [
  ITEM.peach,
  ITEM.purplePill,
  ITEM.pearl,
  ITEM.phoenixFeather,
  ITEM.goldPill,
].map((item, at) => ({ Id: at + 1, Prize: `${ITEM.jade}:${200 + 50 * at}|${ITEM.ingot}:300|${item}:2` }));

/** `Worth` is the mall's price in percent of this one. */
function pushed(Id: number, Name: string, Desc: string, price: { yuan: number } | { jade: number }, ItemStr: string) {
  // Stays 0 for a gift sold for money, and the cost columns below then come out as 0 too.
  const jade = 'jade' in price ? price.jade : 0;
  // Brings both kinds of price to jade, so that `Worth` compares like with like. Contents usually
  // priced at 264 jade and sold for 88 give 300. A price of 0 must not occur, as it is the
  // divisor.
  const paid = 'yuan' in price ? price.yuan * JADE_PER_YUAN : jade;
  return {
    Id,
    Name,
    Desc,
    Worth: Math.floor((100 * usualPrice(ItemStr)) / paid),
    ItemStr,
    CostItemId: jade && ITEM.jade,
    CostItemNum: jade,
  };
}

/**
 * Read by the gifts for their worth and by the charge rows for the amount due, so the two cannot
 * drift apart.
 */
const PUSHED_YUAN = { growth: 6, pet: 30, flash: 3 };

export const Cfg_PushGift = [
  pushed(
    PUSHED.growth,
    '修为礼包',
    '修为精进，天降机缘',
    { yuan: PUSHED_YUAN.growth },
    `${ITEM.jade}:60|${ITEM.goldPill}:2|${ITEM.peach}:5|${ITEM.silver}:50000`,
  ),
  pushed(
    PUSHED.pet,
    '瑶池礼包',
    '瑶池珍宝，仅此一回',
    { yuan: PUSHED_YUAN.pet },
    `${ITEM.jade}:300|${ITEM.lotus}:1|${ITEM.trueFire}:2|${ITEM.pearl}:5`,
  ),
  pushed(
    PUSHED.flash,
    '闪购礼包',
    '转瞬即逝，错过不再',
    { yuan: PUSHED_YUAN.flash },
    `${ITEM.jade}:30|${ITEM.jadeChest}:2|${ITEM.ingot}:500`,
  ),
  pushed(
    PUSHED.pills,
    '灵丹特惠',
    '丹香四溢，助你破境',
    { jade: 88 },
    `${ITEM.purplePill}:5|${ITEM.bluePill}:10|${ITEM.pills}:10`,
  ),
  pushed(
    PUSHED.forge,
    '炼器特惠',
    '千锤百炼，神兵可期',
    { jade: 188 },
    `${ITEM.forgeStone}:30|${ITEM.goldOre}:20|${ITEM.ruby}:2`,
  ),
];

/**
 * Takes yuan and stores hundredths: 98 becomes 9800. Without an item string, the goods' contents
 * must be listed elsewhere, as `Cfg_PushGift` does for the pushed gifts.
 */
export const forMoney = (GoodsId: number, GoodsTitle: string, yuan: number, ItemString = '') => ({
  GoodsId,
  GoodsTitle,
  ItemString,
  MallType: OFFER_MALL,
  Money: yuan * 100,
});

/**
 * The month and life card prices, 30 and 98, are also written into the texts of `Cfg_Config` and
 * must change with them. The first recharge sets its mall after the spread, which replaces
 * `OFFER_MALL`.
 */
export const Cfg_ChargeMall: Sample<'Cfg_ChargeMall_D'> = [
  forMoney(6003, '周卡', 12, CARDS.WeekCardPrize),
  forMoney(6002, '月卡', 30, `${ITEM.jade}:${CARDS.MonthCardCoinPrize}`),
  forMoney(6001, '主角光环', 98, `${ITEM.jade}:${CARDS.LifeCardCoinPrize}|${titleItem(CARDS.LifeCardSKinId)}:1`),
  {
    ...forMoney(FIRST_PAY.goods, '首充', 6, `${ITEM.jade}:60`),
    MallType: FIRST_PAY_MALL,
    PicId: 1,
    AddFightValue: worthOf(skinSets.find(({ Id }) => Id === FIRST_WING) ?? {}),
  },
  forMoney(FIRST_PAY.investment, '首充投资', 30),
  forMoney(PUSHED.growth, '修为礼包', PUSHED_YUAN.growth),
  forMoney(PUSHED.pet, '瑶池礼包', PUSHED_YUAN.pet),
  forMoney(PUSHED.flash, '闪购礼包', PUSHED_YUAN.flash),
];
