/** The lots of the auction house. */
import type { Sample } from '#m/cfg/tables/index';
import { AUCTION_RULES, AuctionFn, PMH_TYPE } from '#s/m/newAct/aunHse/ids';
import { CURRENCY } from '#s/m/shop/ids';
import { ITEM } from './items';
import { fn } from './rows';

export const AUCTION_TAG = { leading: 122_650, sold: 122_651 };

export const Cfg_Msg: Sample<'Cfg_Msg_Data'> = [
  { Id: AUCTION_TAG.leading, MSG: '您已是最高出价者' },
  { Id: AUCTION_TAG.sold, MSG: '该拍品已售出' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: AUCTION_RULES,
    MSG: '1.拍卖每日10:00开始，22:00结束。\n2.竞价时预先支付货币，被他人超过后立即返还。\n3.结束时出价最高者获得拍品，由邮件发放。\n4.以一口价购买，可立即获得拍品。',
  },
];

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  fn(AuctionFn.sky, '通天拍卖', 70),
  fn(AuctionFn.gate, '妖门拍卖', 50),
];

const LOTS: Record<PMH_TYPE, [item: number, count: number, price: number][]> = {
  [PMH_TYPE.ONE]: [
    [ITEM.lotus, 2, 200],
    [ITEM.trueFire, 3, 150],
    [ITEM.phoenixFeather, 5, 100],
    [ITEM.goldChest, 3, 120],
    [ITEM.goldPill, 10, 80],
    [108_062, 1, 800],
  ],
  [PMH_TYPE.TWO]: [
    [ITEM.pearl, 5, 100],
    [ITEM.lotus, 1, 100],
    [ITEM.jadeChest, 5, 90],
    [ITEM.purplePill, 10, 80],
    [ITEM.trueFire, 1, 60],
    [108_102, 1, 800],
  ],
};

export const Cfg_Auction_Item: Sample<'Cfg_Auction_Item'> = [PMH_TYPE.ONE, PMH_TYPE.TWO].flatMap((AucId) =>
  LOTS[AucId].map(([ItemID, ItemNum, StartPrice], index) => ({
    Id: 100 * AucId + index + 1,
    AucId,
    ItemID,
    ItemNum,
    CostItemId: CURRENCY.jade,
    StartPrice,
    AddPrice: StartPrice / 10,
    OnePrice: StartPrice * 3,
  })),
);
