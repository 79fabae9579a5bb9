/** The sample activities that sell packs, and the draws that recharging earns. */
import type { Sample } from '#m/cfg/tables/index';
import { FuncType } from '#s/m/grade/FuncType';
import { DAILY_CLAIM_RULES, GiftKind } from '#s/m/newAct/gftAct/kinds';
import { actGoods, paidGoods, usualPrice } from './actGoods';
import { ITEM } from './items';
import { petPieces } from './petPieces';
import { forMoney } from './privilegeCard';
import { settings } from './rows';
import { JADE_PER_YUAN } from './shop';

export const PAID = {
  dayGift: 119_310,
  svipGift: 119_311,
  discount: 119_312,
  shopGifts: 119_313,
  singlePack: 119_314,
  packCards: 119_315,
  jadeInvest: 119_316,
  moneyInvest: 119_317,
  rebate: 119_318,
  chosenWheel: 119_319,
  floors: 119_320,
  cards: 119_321,
  monthCard: 119_322,
  lifeCard: 119_323,
  growth: 119_324,
};
/** The ids of each activity's goods count up from here. */
export const FIRST_GOODS = {
  discount: 119_350,
  shopGifts: 119_360,
  singlePack: 119_366,
  packCards: 119_367,
  day: 119_370,
  svip: 119_375,
};
/** The client messages with their rules. */
export const RULES = { rebate: 119_302, chosenWheel: 119_303, floors: 119_304, packCards: 119_305 };
export const AFTER_THREE_DISCOUNTS = 119_300;
export const YUAN_PER_DRAW = 6;
export const PACKS_TO_CHOOSE = 2;
export const CHOICE = { rare: 119_300, fine: 119_301 };

const { jade, ingot, silver } = ITEM;
const goods = (prizes: [item: number, count: number][]) => prizes.map((prize) => prize.join(':')).join('|');

type Sale = [name: string, yuan: number, items: string, kind?: GiftKind, vip?: number];

/** What a gift costs in the mall, in yuan. */
const listedAt = (items: string) => Math.floor(usualPrice(items) / JADE_PER_YUAN);

/**
 * `vip` is the level that an SVIP gift asks for. The server lists these itself: only their prices are in a table. A gift
 * without items of its own is all the single ones, once or for a week.
 */
function sale(first: number, offers: Sale[]) {
  const everything = offers.map(([, , items]) => items).filter(Boolean);
  return offers.map(([Goodname, CostNum, ItemStr, GoodType = GiftKind.single, vip = 0], at) => ({
    Gid: first + at,
    Goodname,
    CostNum,
    Price: listedAt(ItemStr || everything.join('|')) * (GoodType === GiftKind.dailyClaim ? 7 : 1),
    ItemStr,
    GoodType,
    vip,
  }));
}

export const SALES = {
  [PAID.dayGift]: sale(FIRST_GOODS.day, [
    ['晨露礼包', 1, `${jade}:10|${ITEM.pills}:3|${silver}:10000`],
    ['朝霞礼包', 3, `${jade}:30|${ITEM.peach}:3|${ITEM.forgeStone}:10`],
    ['金乌礼包', 6, `${jade}:60|${ITEM.pearl}:2|${ITEM.goldPill}:1`],
    ['今日全包', 8, '', GiftKind.whole],
    ['七日连购', 45, '', GiftKind.dailyClaim],
  ]),
  [PAID.svipGift]: sale(FIRST_GOODS.svip, [
    ['尊享礼包', 18, `${jade}:180|${ITEM.goldPill}:2|${ITEM.pearl}:3|${ingot}:500`, GiftKind.single, 11],
    ['荣耀礼包', 50, `${jade}:500|${ITEM.trueFire}:2|${ITEM.phoenixFeather}:3|${ingot}:1000`, GiftKind.single, 12],
    ['至尊礼包', 98, `${jade}:980|${ITEM.lotus}:2|${ITEM.goldChest}:3|${ingot}:2000`, GiftKind.single, 13],
    ['至尊全包', 128, '', GiftKind.whole, 13],
    ['至尊全包', 168, '', GiftKind.whole, 13],
  ]),
};

/** The iOS store has price steps of its own. */
export const WHOLE_SVIP_PACK = { elsewhere: FIRST_GOODS.svip + 3, onIos: FIRST_GOODS.svip + 4 };

const cheap = (name: string, item: number, count: number, price: number, limit?: 1 | 3 | 5) => ({
  name,
  items: `${item}:${count}`,
  cost: [jade, price] as [number, number],
  limit,
});

const SHOP_GIFTS = [
  ['养气礼盒', 1, 0, ITEM.pouch, ITEM.pills],
  ['淬体礼盒', 6, 60, ITEM.woodChest, ITEM.peach],
  ['炼器礼盒', 0, 120, ITEM.gift, ITEM.forgeStone],
  ['通玄礼盒', 30, 300, ITEM.jadeChest, ITEM.pearl],
  ['飞升礼盒', 68, 680, ITEM.goldChest, ITEM.phoenixFeather],
] as const;
/** The pets that stand beside a pack are made of the pieces in its gift. */
const SINGLE_PACK_PET = 7007;
const PACK_CARDS = [
  ['灵狐报恩，福泽绵长', 12, 'spring', [7002], ITEM.peach],
  ['瑞兽镇岳，百邪不侵', 30, 'frost', [7007], ITEM.pearl],
  ['神禽展翼，一飞冲天', 68, 'ember', [7012], ITEM.trueFire],
] as const;

export const Cfg_ActShop = [
  ...actGoods(PAID.discount, FIRST_GOODS.discount, [
    cheap('九品莲台', ITEM.lotus, 1, 90, 1),
    cheap('九转金丹', ITEM.goldPill, 1, 40, 3),
    cheap('夜明珠', ITEM.pearl, 3, 30, 5),
    cheap('凤凰翎', ITEM.phoenixFeather, 1, 30, 3),
    cheap('蟠桃', ITEM.peach, 5, 35, 5),
    cheap('破境丹', ITEM.purplePill, 2, 32, 5),
    cheap('乾坤袋', ITEM.pouch, 10, 18),
    { ...cheap('三昧真火', ITEM.trueFire, 1, 40, 1), condition: [AFTER_THREE_DISCOUNTS, '在本店购买3次后解锁'] },
  ]),
  ...actGoods(
    PAID.shopGifts,
    FIRST_GOODS.shopGifts,
    SHOP_GIFTS.map(([name, yuan, price]) => ({
      name,
      yuan,
      items: '',
      limit: 1,
      cost: price ? [jade, price] : undefined,
    })),
  ),
  ...actGoods(PAID.singlePack, FIRST_GOODS.singlePack, [
    { name: '神兽同心礼包', yuan: 30, limit: 1, items: `${jade}:300|${ingot}:1000|${ITEM.peach}:5` },
  ]),
  ...actGoods(
    PAID.packCards,
    FIRST_GOODS.packCards,
    PACK_CARDS.map(([name, yuan]) => ({
      name: name.slice(0, 4),
      yuan,
      limit: 1,
      items: `${jade}:${10 * yuan}|${ingot}:${50 * yuan}`,
    })),
  ),
];

const pets = (ids: readonly number[]) => ids.map((id) => `${FuncType.Pet}:${id}:${id}`).join('|');

/** The `DesImg` of a shop gift is the item whose icon its row shows. */
export const Cfg_ActGiftNew = [
  ...SHOP_GIFTS.map(([, , , icon, item], at) => ({
    ActId: PAID.shopGifts,
    Id: FIRST_GOODS.shopGifts + at,
    Des: '每期限购一次',
    DesImg: String(icon),
    ItemStr: `${item}:${5 + at}|${ingot}:${200 * (at + 1)}|${silver}:${20_000 * (at + 1)}`,
  })),
  {
    ActId: PAID.singlePack,
    Id: FIRST_GOODS.singlePack,
    Des: '点击查看神兽图鉴',
    Cartoon: pets([SINGLE_PACK_PET]),
    ItemStr: `${petPieces(SINGLE_PACK_PET)}|${ITEM.lotus}:1|${ITEM.fang}:10`,
  },
  ...PACK_CARDS.map(([Des, , vista, figures, item], at) => ({
    ActId: PAID.packCards,
    Id: FIRST_GOODS.packCards + at,
    Des,
    Cartoon: pets(figures),
    BgImg: `i/com/top/${vista}`,
    DesImg: `i/m/newAct/gftAct/pack${at + 1}`,
    ItemStr: `${figures.map((pet) => petPieces(pet)).join('|')}|${item}:3|${ITEM.fang}:${5 * (at + 1)}`,
  })),
] satisfies Sample<'Cfg_ActGiftNew'>;

export const Cfg_ActTabPage: Sample<'Cfg_ActTabPage'> = [{ Id: PAID.packCards, Desc1: String(PACKS_TO_CHOOSE) }];

export const Cfg_ActInvest: Sample<'Cfg_ActInvest_Data'> = [
  { Id: PAID.jadeInvest, NeedItemId: jade, NeedItemNum: 300, Times: 5, RebateItems: `${jade}:1500` },
  {
    Id: PAID.moneyInvest,
    NeedVipLevel: 1,
    UseYuan: 1,
    NeedItemNum: 68,
    Times: 5,
    RebateItems: `${jade}:3400|${ingot}:5000`,
  },
];

export const Cfg_ChargeMall: Sample<'Cfg_ChargeMall_D'> = [
  ...paidGoods(Cfg_ActShop),
  ...Object.values(SALES).flatMap((offers) =>
    offers.map(({ Gid, Goodname, CostNum }) => forMoney(Gid, Goodname, CostNum)),
  ),
  forMoney(PAID.moneyInvest, '成长基金', 68),
];

const STEP_PRIZES = [ITEM.peach, ITEM.purplePill, ITEM.pearl, ITEM.trueFire, ITEM.lotus];
const steps = (ActId: number, scores: number[]) =>
  scores.map((Score, at) => ({ ActId, Id: at + 1, Score, Items: `${ingot}:${200 * (at + 1)}|${STEP_PRIZES[at]}:2` }));

export const Cfg_ActReachReward: Sample<'Cfg_ActReachReward'> = [
  ...steps(PAID.singlePack, [30, 68, 128, 328, 648]),
  ...steps(PAID.chosenWheel, [1, 10, 20, 50, 100]),
];

export const Cfg_ActCfg = settings({ AddTimesRecharge2: YUAN_PER_DRAW });

export const Cfg_ChoosePrizeGroup: Sample<'Cfg_ChoosePrizeGroup'> = [
  { Id: CHOICE.rare, Items: `${ITEM.lotus}:1|${ITEM.trueFire}:1|${ITEM.goldPill}:2|${ITEM.goldChest}:2` },
  {
    Id: CHOICE.fine,
    Items: `${ITEM.phoenixFeather}:1|${ITEM.pearl}:2|${ITEM.ruby}:2|${ITEM.sapphire}:2|${ITEM.emerald}:2`,
  },
];

export const Cfg_Flop_BuyTimes: Sample<'Cfg_Flop_BuyTimes'> = [{ ActId: PAID.floors, CostItem: `${jade}:20` }];

/** The first reward leads to the next floor. */
export const Cfg_Flop_Floor: Sample<'Cfg_Flop_Floor'> = [
  ITEM.goldPill,
  ITEM.phoenixFeather,
  ITEM.goldChest,
  ITEM.trueFire,
  ITEM.lotus,
].map((grand, at) => ({
  ActId: PAID.floors,
  Floor: at + 1,
  CostItem: `${ITEM.pearl}:1`,
  Rewards: goods([
    [grand, 3],
    [ITEM.purplePill, 3 + at],
    [ITEM.peach, 3 + at],
    [ingot, 300 * (at + 1)],
  ]),
}));

/** The rebate wheel's slots, in their order on it. The higher the rarer. */
export const REBATE_TIMES = [1.2, 3, 1.5, 2, 1.1, 5, 1.3, 1.8];
export const rebateWeight = (times: number) => 1 / times ** 2;
const allWeights = REBATE_TIMES.reduce((sum, times) => sum + rebateWeight(times), 0);
const rebateOdds = [...REBATE_TIMES]
  .sort((a, b) => a - b)
  .map((times) => `${times}倍 ${((100 * rebateWeight(times)) / allWeights).toFixed(1)}%`)
  .join('，');

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = Object.entries({
  [DAILY_CLAIM_RULES]:
    '1.购买后连续7天，每天可领取当日全部礼包。\n2.若今日已购买今日全包，则从明日开始计算。\n3.错过的奖励可以补领。',
  [RULES.rebate]: `1.活动期间累计充值每达到一档，可转动一次转盘。\n2.返利为该档新增充值所得仙玉的一半，乘以转到的倍数。\n3.各倍数的概率：${rebateOdds}。\n4.领取返利后才能进行下一轮。\n5.活动结束时未转动的次数自动转动，返利通过邮件发放。`,
  [RULES.chosenWheel]: `1.活动期间每充值${YUAN_PER_DRAW}元获得1次抽奖机会。\n2.选定全部自选栏位后方可抽奖，可随时更换。\n3.累计抽奖可领取额外奖励。\n4.活动结束时未用的次数自动抽取，奖励通过邮件发放。`,
  [RULES.floors]:
    '1.每次探宝消耗1颗夜明珠，不足时可用仙玉，每日限10次。\n2.翻出3张相同的牌即得该奖励。\n3.获得首位大奖后进入下一层。\n4.活动结束时，尚未凑齐三张的牌不再保留。',
  [RULES.packCards]: `1.每期可任选${PACKS_TO_CHOOSE}个礼包购买。\n2.购买后立得奖励直接发放，加赠奖励需手动领取。`,
}).map(([id, MSG]) => ({ Id: Number(id), MSG }));
