/** The goods whose price comes back, and the two discount shops beside them. */
import type { Sample } from '#m/cfg/tables/index';
import { ZERO } from '#s/m/newAct/zroBuy/kinds';
import { type ActOffer, actGoods } from './actGoods';
import { ITEM } from './items';

const { jade, ingot, silver, lotus, pearl, goldPill, trueFire, phoenixFeather, peach, goldChest, purplePill, ruby } =
  ITEM;

export const ZERO_VIP = { condition: 122_250, level: 6 };

/** The first reward gives the gift its icon. */
const zero: [name: string, price: number, days: number, items: string][] = [
  ['蟠桃宴', 60, 2, `${peach}:10|${silver}:50000|${purplePill}:2`],
  ['聚宝匣', 120, 3, `${goldChest}:2|${silver}:100000|${pearl}:2`],
  ['凤凰翎', 300, 3, `${phoenixFeather}:3|${ingot}:500|${peach}:5`],
  ['真火丹', 500, 4, `${trueFire}:2|${goldPill}:2|${ingot}:1000`],
  ['金丹匣', 800, 5, `${goldPill}:5|${pearl}:5|${ingot}:1500`],
  ['九品莲', 1500, 6, `${lotus}:3|${trueFire}:3|${goldPill}:3`],
];

const half = (name: string, items: string, price: number, discount: number, limit: ActOffer['limit']) => ({
  name,
  items,
  discount,
  limit,
  cost: [jade, price] as [number, number],
});

export const Cfg_ActShop = [
  ...actGoods(
    ZERO.shop,
    122_250,
    zero.map(([name, price, , items], at) => ({
      name,
      items,
      cost: [jade, price],
      limit: 1,
      ...(at === zero.length - 1 && { condition: [ZERO_VIP.condition, `VIP${ZERO_VIP.level}`] }),
    })),
  ).map((row, at) => ({ ...row, ReturnDay: zero[at][2], Params: `gift${at + 1}|advert${at + 1}` })),
  ...actGoods(ZERO.jade, 122_260, [
    half('每日仙桃', `${peach}:3`, 9, 3, 5),
    half('夜明珠', `${pearl}:2|${silver}:8000`, 24, 4, 5),
    half('破境丹', `${purplePill}:3|${silver}:9000`, 48, 5, 3),
    half('九转金丹', `${goldPill}:2|${peach}:2`, 78, 5, 3),
    half('三昧真火', `${trueFire}:2|${ruby}:1`, 98, 4, 2),
    half('九品莲台', `${lotus}:1|${goldChest}:1`, 128, 3, 1),
  ]).map((row, at) => ({ ...row, Spike: Number(at === 0) })),
  ...actGoods(
    ZERO.ingots,
    122_270,
    [peach, purplePill, pearl, goldPill, phoenixFeather, goldChest].map((item, at) => ({
      name: `元宝特惠·${'一二三四五六'[at]}`,
      items: `${item}:${3 - (at >> 1)}|${silver}:${1500 * (at + 1)}`,
      cost: [ingot, 200 * (at + 1)] as [number, number],
      limit: 3,
      discount: 5,
    })),
  ),
] satisfies Sample<'Cfg_ActShop_Data'>;
