/** The goods whose price comes back, and the two discount shops beside them. */
import type { Sample } from '#m/cfg/tables/index';
import { ZERO } from '#s/m/newAct/zroBuy/kinds';
import { type ActOffer, actGoods, inIngots } from './actGoods';
import { ITEM } from './items';

const { jade, ingot, silver, lotus, pearl, goldPill, trueFire, phoenixFeather, peach, goldChest, purplePill, ruby } =
  ITEM;

const HALF = 5;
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

const bargain = (name: string, items: string, price: number, limit: ActOffer['limit']) => ({
  name,
  items,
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
    bargain('每日仙桃', `${peach}:3`, 27, 5),
    bargain('夜明珠', `${pearl}:2|${silver}:8000`, 16, 5),
    bargain('破境丹', `${purplePill}:3|${silver}:9000`, 30, 3),
    bargain('九转金丹', `${goldPill}:2|${peach}:2`, 78, 3),
    bargain('三昧真火', `${trueFire}:2|${ruby}:1`, 98, 2),
    bargain('九品莲台', `${lotus}:1|${goldChest}:1`, 128, 1),
  ]).map((row, at) => ({ ...row, Spike: Number(at === 0) })),
  ...actGoods(
    ZERO.ingots,
    122_270,
    [peach, purplePill, pearl, goldPill, phoenixFeather, goldChest].map((item, at) => {
      const main = `${item}:${3 - (at >> 1)}`;
      return {
        name: `元宝特惠·${'一二三四五六'[at]}`,
        items: `${main}|${silver}:${1500 * (at + 1)}`,
        cost: inIngots(main, HALF),
        limit: 3,
      };
    }),
  ),
] satisfies Sample<'Cfg_ActShop_Data'>;
