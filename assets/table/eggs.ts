/** The smashing of eggs. */
import type { Sample } from '#m/cfg/tables/index';
import { EggPrize } from '#s/m/newAct/zdkh/kinds';
import { actGoods } from './actGoods';
import { leadsTo } from './activity';
import { ITEM } from './items';
import { goods } from './rows';
import { quickShop } from './shelves';

export const EGGS = 122_700;
export const EGG_RULES = 122_700;
const GOLD = 122_700;
const PLATINUM = 122_701;
const DIAMOND = 122_702;
const SHARD = 122_703;
export const EGG_ITEM = { hammers: [GOLD, PLATINUM, DIAMOND], shard: SHARD };
/** What the tasks count. */
export const BLOW_COUNTER = 122_700;

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [leadsTo(EGGS, '砸蛋狂欢', EGGS)];
export const Cfg_ItemSource: Sample<'Cfg_ItemSource_Data'> = [{ Id: EGGS, Desc: '砸蛋狂欢', FuncId: EGGS }];

const found = (id: number, name: string, quality: number, text: string) => ({
  ...goods(id, name, id, quality, text),
  FromID: String(EGGS),
});
const hammer = (id: number, name: string, quality: number, egg: string) => found(id, name, quality, `用来砸开${egg}。`);
export const Cfg_Item: Sample<'Cfg_Item_Data'> = [
  hammer(GOLD, '黄金锤', 4, '黄金蛋'),
  hammer(PLATINUM, '铂金锤', 5, '铂金蛋'),
  hammer(DIAMOND, '钻石锤', 6, '钻石蛋'),
  found(SHARD, '彩蛋碎片', 4, '砸蛋时落下的碎片，可在砸蛋宝库中兑换奖励。'),
];
export const Cfg_ShopCity = quickShop({ [GOLD]: 100, [PLATINUM]: 200, [DIAMOND]: 400, [SHARD]: 20 });

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: EGG_RULES,
    MSG: '1.消耗对应的锤子即可砸蛋，每次必得奖励与彩蛋碎片。\n2.每次砸蛋增加幸运值，幸运值已满时必得大奖。\n3.彩蛋碎片可在砸蛋宝库中兑换珍稀道具。\n4.活动结束后幸运值清空，锤子与彩蛋碎片也不再有用，请及时用完。',
  },
];

const LUCK = [50, 40, 30];
/** The appearance or treasure that each egg shows, and what else is rare in it. */
const BIG = [
  [108_062, ITEM.lotus],
  [108_102, ITEM.trueFire],
  [108_063, ITEM.phoenixFeather],
];
const OTHERS: [item: number, count: number, odds: number][] = [
  [ITEM.ingot, 100, 18],
  [ITEM.silver, 5000, 17],
  [ITEM.pills, 3, 15],
  [ITEM.peach, 1, 12],
  [ITEM.talisman, 5, 10],
  [ITEM.forgeStone, 5, 10],
  [ITEM.pearl, 1, 8],
  [ITEM.purplePill, 2, 5],
  [ITEM.goldPill, 1, 3],
  [ITEM.jadeChest, 1, 1],
];

export const Cfg_ActTheme2: Sample<'Cfg_ActTheme2'> = EGG_ITEM.hammers.map((id, index) => ({
  ActId: EGGS,
  Type: index + 1,
  ItemCost: `${id}:1`,
  LuckTips: `幸运值达到${LUCK[index]}时，必得大奖`,
}));
export const Cfg_ActTheme2Lucky: Sample<'Cfg_ActTheme2Lucky'> = LUCK.flatMap((most, index) =>
  [most / 2, most].map((LuckyMin) => ({ ActId: EGGS, Type: index + 1, LuckyMin })),
);
export const Cfg_ActTheme2Reward: Sample<'Cfg_ActTheme2Reward'> = BIG.flatMap((big, index) => [
  ...big.map((ItemId, at) => ({
    ActId: EGGS,
    Type: index + 1,
    PrizeType: EggPrize.big,
    ItemId,
    ItemNum: 1,
    OddClient: '0.5%',
    Sort: at + 1,
  })),
  ...OTHERS.map(([ItemId, count, odds], at) => ({
    ActId: EGGS,
    Type: index + 1,
    PrizeType: EggPrize.other,
    ItemId,
    ItemNum: count * (index + 1),
    OddClient: `${odds}%`,
    Sort: at + 10,
  })),
]);

/** The treasury asks for a task of each type. */
export const Cfg_ActTask: Sample<'Cfg_ActTask_Data'> = (
  [
    [10, `${ITEM.jade}:50|${SHARD}:5`],
    [50, `${ITEM.goldChest}:1|${SHARD}:20`],
    [100, `${ITEM.lotus}:1|${SHARD}:50`],
  ] as const
).map(([times, Prize], index) => ({
  Id: 122_700 + index,
  Type: 122_710 + index,
  Name: `累计砸蛋${times}次`,
  CounterType: BLOW_COUNTER,
  Prize,
  Param: times,
  TargetCount: times,
}));

const exchange = (name: string, item: number, count: number, price: number, limit: 1 | 3 | 5 | 10) => ({
  name,
  items: `${item}:${count}`,
  limit,
  cost: [SHARD, price] as [number, number],
});
export const Cfg_ActShop = actGoods(EGGS, 122_700, [
  exchange('九品莲台', ITEM.lotus, 1, 80, 1),
  exchange('三昧真火', ITEM.trueFire, 1, 50, 1),
  exchange('凤凰翎', ITEM.phoenixFeather, 1, 20, 3),
  exchange('九转金丹', ITEM.goldPill, 1, 20, 3),
  exchange('夜明珠', ITEM.pearl, 1, 10, 5),
  exchange('破境丹', ITEM.purplePill, 2, 10, 5),
  exchange('黄金锤', GOLD, 1, 10, 5),
  exchange('蟠桃', ITEM.peach, 1, 5, 10),
  exchange('镇妖符', ITEM.talisman, 5, 2, 10),
]);
