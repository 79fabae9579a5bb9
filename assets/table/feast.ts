/** The sample activities that need no page of their own. */
import type { Sample } from '#m/cfg/tables/index';
import { ActFn } from '#s/m/activy/ids';
import { FUNCTION } from '#s/m/main/functionIds';
import { StageFn } from '#s/m/stage/ids';
import { actGoods, inIngots, paidGoods } from './actGoods';
import { leadsTo } from './activity';
import { ITEM } from './items';

export const FEAST = { tasks: 119_010, gifts: 119_011, shop: 119_012, jump: 119_013, daily: 119_014, noon: 119_015 };
/** The draw on which the draw bar, the odds and the log are shown. */
export const SAMPLE_HUNT = 119_020;
export const FEAST_CHOICE = 119_000;
/** The condition of the pack for those who have bought another. */
export const AFTER_A_PURCHASE = 119_000;
/** The tasks that the lobby leads to, each under its own id. */
export const LED_TASKS = [119_000, 119_002];

const banner = (name: string) => `i/m/newAct/banner/${name}`;

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  leadsTo(ActFn.feastTasks, '仙缘任务', FEAST.tasks),
  leadsTo(ActFn.feastGifts, '仙缘礼包', FEAST.gifts),
];

export const Cfg_ActTabPage: Sample<'Cfg_ActTabPage'> = [
  { Id: FEAST.tasks, BrPath: banner('feast-tasks') },
  { Id: FEAST.gifts, BrPath: banner('feast-gifts') },
  { Id: FEAST.shop, BrPath: banner('feast-shop') },
  {
    Id: FEAST.jump,
    BrPath: banner('feast-jump'),
    Desc1: String(StageFn.stage),
    Desc2:
      '1.盛典期间，每次<color=#12a710>闯关获胜</c>都会计入仙缘任务；所有关卡通关后，其他战斗获胜也计入。\n2.领取任务奖励可得<color=#12a710>镇妖符</c>。\n3.镇妖符可在<color=#12a710>仙缘兑换</c>中换取珍稀材料。\n4.盛典每周一重新开始，请及时领取奖励。',
  },
  { Id: FEAST.daily, BrPath: banner('feast-jump'), Desc1: '今日获胜：' },
];

export const Cfg_ChoosePrizeGroup: Sample<'Cfg_ChoosePrizeGroup'> = [
  {
    Id: FEAST_CHOICE,
    Items: `${ITEM.phoenixFeather}:2|${ITEM.pearl}:3|${ITEM.trueFire}:1|${ITEM.purplePill}:5|${ITEM.goldChest}:1|${ITEM.lotus}:1`,
  },
];

export const Cfg_ActRank: Sample<'Cfg_ActRank_Data'> = [{ Id: FEAST.tasks, RankAll: 20 }];

export const Cfg_ActRankPrize: Sample<'Cfg_ActRankPrize_Data'> = [
  { RankMax: 1, BasePrize: `${ITEM.lotus}:1|${ITEM.trueFire}:2|${ITEM.jade}:300` },
  { RankMax: 3, BasePrize: `${ITEM.trueFire}:1|${ITEM.jade}:150` },
  { RankMax: 20, BasePrize: `${ITEM.pearl}:1|${ITEM.jade}:50` },
].map((tier, at) => ({ Id: 119_000 + at, ActId: FEAST.tasks, ...tier }));

/** What is sold for a moment at noon costs a tenth. */
const FLASH_TENTHS = 1;

const exchange = (name: string, item: number, count: number, price: number, limit?: 1 | 3 | 5 | 10) => ({
  name,
  items: `${item}:${count}`,
  limit,
  cost: [ITEM.talisman, price] as [number, number],
});

export const Cfg_ActShop = [
  ...actGoods(FEAST.gifts, 119_000, [
    { name: '每日见面礼', items: `${ITEM.silver}:10000|${ITEM.talisman}:2`, limit: 1, daily: true },
    {
      name: '灵丹礼包',
      items: `${ITEM.pills}:5|${ITEM.peach}:2|${ITEM.talisman}:5`,
      cost: [ITEM.jade, 60],
      limit: 3,
    },
    {
      name: '炼器礼包',
      items: `${ITEM.forgeStone}:20|${ITEM.goldOre}:10|${ITEM.talisman}:10`,
      cost: [ITEM.jade, 120],
      limit: 5,
    },
    {
      name: '仙缘豪礼',
      items: `${ITEM.jade}:60|${ITEM.goldPill}:1|${ITEM.pearl}:2|${ITEM.talisman}:20`,
      yuan: 6,
      limit: 1,
    },
    {
      name: '瑶池珍藏',
      items: `${ITEM.jade}:300|${ITEM.lotus}:1|${ITEM.trueFire}:2|${ITEM.talisman}:60`,
      yuan: 30,
      limit: 2,
    },
    {
      name: '回馈礼包',
      items: `${ITEM.goldChest}:1|${ITEM.phoenixFeather}:2`,
      cost: [ITEM.jade, 100],
      limit: 1,
      condition: [AFTER_A_PURCHASE, '购买3次解锁'],
    },
  ]),
  ...actGoods(FEAST.shop, 119_010, [
    exchange('九品莲台', ITEM.lotus, 1, 80, 1),
    exchange('三昧真火', ITEM.trueFire, 1, 50, 1),
    exchange('凤凰翎', ITEM.phoenixFeather, 1, 20, 3),
    exchange('九转金丹', ITEM.goldPill, 1, 20, 3),
    exchange('夜明珠', ITEM.pearl, 1, 10, 5),
    exchange('破境丹', ITEM.purplePill, 2, 10, 5),
    exchange('蟠桃', ITEM.peach, 1, 5, 10),
    exchange('技能书', ITEM.book, 2, 2, 10),
    exchange('银两', ITEM.silver, 5000, 1),
  ]),
  ...actGoods(
    FEAST.noon,
    119_020,
    [ITEM.peach, ITEM.pearl, ITEM.purplePill, ITEM.phoenixFeather, ITEM.goldPill].map((item, at) => ({
      name: `秒杀礼包·${'一二三四五'[at]}`,
      items: `${item}:2|${ITEM.silver}:${5000 * (at + 1)}`,
      cost: inIngots(`${item}:2`, FLASH_TENTHS),
      limit: 1,
    })),
  ),
];

export const Cfg_ChargeMall = paidGoods(Cfg_ActShop);

export const Cfg_ActXunBao: Sample<'Cfg_ActXunBao'> = [
  { Id: SAMPLE_HUNT, Name: '仙缘', OneTimeItemId: ITEM.talisman, GoldType: ITEM.ingot, GoodsPrice: 40, MaxKeepFree: 1 },
];

/** The row of an offer of the advertising strip, whose pictures are drawn for the ids 1 to 7. */
export function offerBanner(Id: number, FuncId: number, Value = 100) {
  const pictures = { BgPic: 'bg_banner02', DesPic: `offer-text${Id}`, IconPic: `offer-icon${Id}` };
  return {
    Id,
    FuncId,
    Value,
    Sort: 10 - Id,
    ...pictures,
    BgPic1: pictures.BgPic,
    DesPic1: pictures.DesPic,
    IconPic1: pictures.IconPic,
  };
}

export const Cfg_ActBanner: Sample<'Cfg_ActBanner_Data'> = [offerBanner(7, FUNCTION.vip)];

export const Cfg_LeadTo: Sample<'Cfg_LeadTo'> = LED_TASKS.map((Id, Order) => ({
  Id,
  Order,
  GetType: 1,
  Condition: '1',
  Icon: ['503', '505'][Order],
  Msg: ['登录可领', '闯关可领'][Order],
  LinkId: String(ActFn.feastTasks),
  BtnDesc: 'go',
  TitResName: 'title',
  DescResName: 'desc',
  ItemResName: ['name', 'gift'][Order],
}));
