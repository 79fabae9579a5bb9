/** The marriage season: three rings, gifts for recharges and the title of the newly wed. */
import type { Sample } from '#m/cfg/tables/index';
import { MATCH_RULES, MarriageAct, RECHARGE_FN } from '#s/m/newAct/mayAct/ids';
import { actGoods, usualPrice } from './actGoods';
import { leadsTo } from './activity';
import { ITEM } from './items';
import { WED_ITEM, Cfg_ShopCity as weddingGoods } from './marry';
import { OpeningCounter, steps } from './openingActs';
import { goods } from './rows';
import { titleItem } from './title';

const { recharges, firstRing, secondRing, rechargedRing } = MarriageAct;
const GOODS = 122_800;
const BOX = 122_800;
const RING_GIFT = 122_800;
const WEDDING_TITLE = 300_105;
const CHEST = 3;

const sold = (actId: number, id: number, ring: number, flowers: number, jade: number) => {
  const items = `${WED_ITEM.ring + ring}:1|${WED_ITEM.flower}:${flowers}|${WED_ITEM.ringStone}:${flowers}`;
  const gift = { name: '缘戒礼包', items, cost: [ITEM.jade, jade] as [number, number], limit: 1 as const };
  return actGoods(actId, id, [gift], weddingGoods).map((row) => ({ ...row, Price: usualPrice(items, weddingGoods) }));
};

export const Cfg_ActShop = [...sold(firstRing, GOODS, 2, 20, 520), ...sold(secondRing, GOODS + 1, 3, 52, 1314)];

export const Cfg_Client_Func = [leadsTo(RING_GIFT, '永恒之恋', rechargedRing)];
export const Cfg_ItemSource = [{ Id: RING_GIFT, Desc: '永恒之恋', FuncId: RING_GIFT }];

const IN_BOX = [
  [titleItem(WEDDING_TITLE), 1],
  [WED_ITEM.ring + 4, 1],
  [WED_ITEM.flower, 99],
];
export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  {
    ...goods(BOX, '永恒之恋礼盒', BOX, 6, '内有良缘佳礼，赠予命定之人。'),
    Type: CHEST,
    TypeDes: CHEST,
    ItemSort: 40,
    UseDropId: BOX,
    FromID: String(RING_GIFT),
    Contain: IN_BOX.map((entry) => entry.join(':')).join('|'),
  },
];
export const Cfg_Drop = IN_BOX.map(([DropItemId, DropNum]) => ({ DropId: BOX, DropItemId, DropNum }));

export const SEASON_TASKS = steps(
  recharges,
  OpeningCounter.recharged,
  '累计充值{0}元',
  [30, 98, 198, 328, 648, 1000, 2000].map((yuan, at) => [
    yuan,
    `${WED_ITEM.flower}:${5 * (at + 1)}|${WED_ITEM.ringStone}:${3 * (at + 1)}|${ITEM.jade}:${60 * (at + 1)}`,
  ]),
  RECHARGE_FN,
);
export const RING_TASK = steps(
  rechargedRing,
  OpeningCounter.recharged,
  '累计充值{0}元',
  [[520, `${BOX}:1`]],
  RECHARGE_FN,
);

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  { Id: MATCH_RULES, MSG: '活动期间与心仪之人喜结连理，即可领取专属称号。已成婚的道友可直接领取。' },
];
