/** The goods of the domain's shop, which take relic essence, chests of the season or ingots. */
import type { Sample } from '#m/cfg/tables/index';
import { DOMAIN_ITEM, DOMAIN_RULES } from '#s/m/newAct/shenYu/ids';
import { ITEM } from './items';
import { RELIC_ITEM } from './relic';
import { settings } from './rows';

const { essence, smallOrder, greatOrder, chest, tirelessness, horn, swiftness, thrift } = DOMAIN_ITEM;

/** The entrance's reminder, which lies over its neighbours for as long as it is read. */
export const Cfg_ActCfg: Sample<'Cfg_ActCfg'> = settings({
  ActBubbleTipsLab: '神域已开启，速来争锋',
  ActBubbleDelay: 1800,
  ActBubDuration: 4,
});

/**
 * Thirteen offers are listed below for nine Places, so they do not all fit at once.
 */
export const Cfg_ShenyuShopCfg: Sample<'Cfg_ShenyuShopCfg_Data'> = [
  { Id: 1, Places: 9, FreeRefresh: 1, MaxRefresh: 10, RefreshCost: '2:20|2:50|1:20' },
];

type Offer = [item: number, count: number, price: [item: number, count: number], sale?: number];
/**
 * The position becomes the Id of the goods. An offer put in the middle renumbers those after it,
 * so new ones belong at the end if numbers already in use are to keep their meaning.
 */
const OFFERS: Offer[] = [
  [smallOrder, 2, [essence, 60]],
  [smallOrder, 5, [ITEM.ingot, 100], 8],
  [greatOrder, 1, [essence, 150]],
  [greatOrder, 2, [chest, 1], 7],
  [tirelessness, 1, [essence, 200]],
  [horn, 1, [essence, 180], 9],
  [swiftness, 1, [essence, 160]],
  [thrift, 1, [ITEM.ingot, 120]],
  [RELIC_ITEM.dust, 20, [essence, 80]],
  [RELIC_ITEM.dust, 100, [chest, 2], 6],
  [RELIC_ITEM.stone, 2, [essence, 240], 8],
  [RELIC_ITEM.scroll, 1, [chest, 1]],
  [RELIC_ITEM.stone, 5, [chest, 3], 5],
];
/**
 * A missing sale becomes 0, and then the weight is 2 instead of 1. The second offer gives Id 2, 5
 * small orders, a price of 100 ingots, Sale 8 and Weight 1. Price stays as listed; the sale is
 * passed on beside it and not worked into it.
 */
export const Cfg_ShenyuShopGood: Sample<'Cfg_ShenyuShopGood_Data'> = OFFERS.map(
  ([item, count, price, Sale = 0], at) => ({
    Id: at + 1,
    Item: `${item}:${count}`,
    Price: price.join(':'),
    Sale,
    Weight: Sale ? 1 : 2,
  }),
);

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: DOMAIN_RULES.wishes,
    MSG: '1.赛季内每次神龙许愿均可获得积分。\n2.个人榜按个人积分排名，阵营榜按阵营总积分排名。\n3.活动结束后，上榜者可在榜单中领取奖励。',
  },
  {
    Id: DOMAIN_RULES.pass,
    MSG: '1.完成战令任务可获得战令经验，经验可提升战令等级。\n2.每级都有奖励，激活战令后可额外领取进阶奖励。\n3.满级后继续升级，可重复领取循环奖励。\n4.赛季结束后，未领取的奖励将通过邮件发放。',
  },
];
