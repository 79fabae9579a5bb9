/** The recharge turntable with its wealth rewards and daily returns, and the gear draw. */
import type { Sample } from '#m/cfg/tables/index';
import { ChargeFn } from '#s/m/exChag/ids';
import { GEAR_RULES, GO_AND_RECHARGE, RechargeAct } from '#s/m/newAct/smlRcg/kinds';
import { CURRENCY } from '#s/m/shop/ids';
import { ITEM } from './items';
import { range } from './rows';

/**
 * Joins the gears, their wheel slots and the tab page of the gear draw, which all carry this one
 * id.
 */
export const GEAR_DRAW = 120_510;

export const Cfg_Client_Func: Sample<'Cfg_Client_Func_Data'> = [
  { Id: GO_AND_RECHARGE, FuncId: GO_AND_RECHARGE, UI: ChargeFn.recharge, Name: '充值' },
];

export const Cfg_ActReTurntab: Sample<'Cfg_ActReTurntab_Data'> = [
  { ActId: RechargeAct.turntable, MoneyPoint: 1, MoneyCount: 30 },
];

/**
 * The position gives the slot's Id. Jade stands here twice, 60 at odds 6 and 300 at odds 1, so a
 * slot must be told apart by Id and not by ItemId.
 */
const SLOTS: [itemId: number, count: number, odds: number][] = [
  [ITEM.lotus, 1, 1],
  [ITEM.silver, 20_000, 16],
  [ITEM.peach, 3, 14],
  [ITEM.jade, 60, 6],
  [ITEM.bluePill, 5, 14],
  [ITEM.pearl, 2, 8],
  [ITEM.trueFire, 1, 3],
  [ITEM.ingot, 300, 12],
  [ITEM.purplePill, 2, 10],
  [ITEM.jade, 300, 1],
  [ITEM.goldPill, 1, 5],
  [ITEM.scroll, 5, 10],
];
/** The odds add up to 100. */
export const Cfg_ActReTurntabItem: Sample<'Cfg_ActReTurntabItem_Data'> = SLOTS.map(([ItemId, ItemNum, Odd], at) => ({
  Id: at + 1,
  ItemId,
  ItemNum,
  Odd,
  OddClient: `${Odd}%`,
}));

/**
 * Prizes and MoneyPoint values are paired by position: the first prize goes with 6, the last with
 * 648. A prize added without its number would get an undefined MoneyPoint.
 */
export const Cfg_ActReTurntabRewad: Sample<'Cfg_ActReTurntabRewad_Data'> = [
  `${ITEM.silver}:20000|${ITEM.peach}:2`,
  `${ITEM.ingot}:300|${ITEM.pearl}:1`,
  `${ITEM.jade}:60|${ITEM.purplePill}:3`,
  `${ITEM.jade}:150|${ITEM.goldPill}:2`,
  `${ITEM.jade}:300|${ITEM.phoenixFeather}:1`,
  `${ITEM.jade}:600|${ITEM.trueFire}:2|${ITEM.lotus}:1`,
].map((Prize, at) => ({
  Id: at + 1,
  ActId: RechargeAct.turntable,
  MoneyPoint: [6, 30, 98, 198, 328, 648][at],
  Prize,
}));

/** Each gear gives back a tenth to the whole of its base. */
const AMOUNTS = [6, 30, 98, 198, 328, 648];
/**
 * These odds also add up to 100. Weighted by them, the average return is about 17.5 percent of the
 * base.
 */
const SHARES: [percent: number, odds: number][] = [
  [10, 30],
  [20, 20],
  [15, 22],
  [50, 4],
  [12.5, 15],
  [30, 6],
  [25, 2],
  [100, 1],
];
/**
 * The base is ten times the amount, so gear 2 with 30 has 300, and a draw of 50 percent stands for
 * 150.
 */
export const Cfg_RechargeGear: Sample<'Cfg_RechargeGear_Data'> = AMOUNTS.map((Amount, at) => ({
  ActId: GEAR_DRAW,
  Gear: at + 1,
  Amount,
  Basic: 10 * Amount,
  ItemId: CURRENCY.jade,
}));
/**
 * Each gear has the same eight slots. Multiple counts hundredths of a percent, so 12.5 becomes the
 * whole number 1250 and the full base is 10000. Gear counts from 1, matching Cfg_RechargeGear.
 */
export const Cfg_RebateTurntab: Sample<'Cfg_RebateTurntab_Data'> = range(AMOUNTS.length).flatMap((Gear) =>
  SHARES.map(([percent, Odd], at) => ({
    ActId: GEAR_DRAW,
    Gear,
    Multiple: 100 * percent,
    ShowPos: at + 1,
    Odd,
    OddClient: `${Odd}%`,
  })),
);

export const Cfg_ActTabPage: Sample<'Cfg_ActTabPage'> = [
  { Id: RechargeAct.turntable, BrPath: 'i/com/vista/autumn' },
  { Id: RechargeAct.dailyReturns, BrPath: 'i/m/newAct/banner/recharge-returns' },
  { Id: GEAR_DRAW, BrPath: 'i/com/vista/desert' },
];

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: GEAR_RULES,
    MSG: '1.每日累计充值达到档位，即可转动一次返利转盘。\n2.转中的比例乘以该档位的返利基数，即为所得返利。\n3.充值档位与抽奖次数每日0点重置，未用的自动抽取，奖励通过邮件发放。',
  },
];
