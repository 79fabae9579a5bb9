/** For those who have come back: a greeting, gifts for recharges and a richer idle time. */
import type { Sample } from '#m/cfg/tables/index';
import { BackType } from '#s/m/newAct/playerBack/ids';
import { ITEM } from './items';
import { settings } from './rows';

/**
 * Activity ids, kept together so that the rows below and other modules name the same ones.
 */
export const BACK = { window: 122_820, rebate: 122_821, idle: 122_822, meetGift: 122_823 };

/**
 * Amount, level and items of each step. The items are left out of Cfg_BackRebate and exported
 * separately.
 */
const REBATES: [yuan: number, level: number, items: string][] = [
  [6, 30, `${ITEM.jade}:60|${ITEM.pills}:5`],
  [30, 40, `${ITEM.jade}:120|${ITEM.peach}:5|${ITEM.pearl}:2`],
  [98, 50, `${ITEM.jade}:300|${ITEM.pearl}:5|${ITEM.goldPill}:2`],
  [198, 60, `${ITEM.jade}:500|${ITEM.goldChest}:2|${ITEM.purplePill}:5`],
  [328, 80, `${ITEM.jade}:800|${ITEM.goldChest}:3|${ITEM.trueFire}:2`],
  [648, 100, `${ITEM.jade}:1500|${ITEM.phoenixFeather}:5|${ITEM.trueFire}:5`],
  [1000, 120, `${ITEM.jade}:2500|${ITEM.phoenixFeather}:10|${ITEM.lotus}:10`],
];

export const Cfg_BackRebate: Sample<'Cfg_BackRebate'> = REBATES.map(([Recharge, Level], at) => ({
  ActId: BACK.rebate,
  Id: at + 1,
  Recharge,
  Level,
}));
/**
 * In the order of Cfg_BackRebate, so the items of row Id are at index Id - 1.
 */
export const REBATE_ITEMS = REBATES.map(([, , items]) => items);

/**
 * The level bounds are wide on purpose of matching by days alone: both greetings accept levels 1
 * to 9,999,999.
 */
const greeting = (MinDay: number, MaxDay: number, Words: string, Items: string) => ({
  ActId: BACK.meetGift,
  MinDay,
  MaxDay,
  MinLevel: 1,
  MaxLevel: 9_999_999,
  Words,
  Items,
});

/**
 * The two day ranges, 1 to 14 and 15 to 9999, meet without a gap or an overlap; moving one bound
 * means moving the other. The const tuples let the compiler accept the spread as exactly two
 * arguments. In the words, {1} stands where the number of days away belongs.
 */
export const Cfg_BackMeetGift: Sample<'Cfg_BackMeetGift'> = [
  greeting(
    ...([1, 14] as const),
    '<color=#12a710>{0}</color>道友，一别<color=#ff3e40>{1}</color>日，仙友们都在念着你。这份薄礼，为你接风！',
    `${ITEM.jade}:100|${ITEM.goldChest}:1|${ITEM.peach}:5`,
  ),
  greeting(
    ...([15, 9999] as const),
    '<color=#12a710>{0}</color>道友，一别<color=#ff3e40>{1}</color>日，山中桃花开了又谢。备下厚礼，盼君重登仙途！',
    `${ITEM.jade}:300|${ITEM.goldChest}:3|${ITEM.phoenixFeather}:2|${ITEM.pearl}:5`,
  ),
];

export const Cfg_Activity: Sample<'Cfg_Activity_Data'> = [
  { Id: BACK.meetGift, Name: '久别重逢', BackType: BackType.oldArea },
];

export const Cfg_Config_AFK = settings({
  AFKWords2: '回归期间，<color=#12a710>挂机收益</color>与<color=#12a710>快速挂机</color>全面提升，助你追上仙友的脚步！',
});
