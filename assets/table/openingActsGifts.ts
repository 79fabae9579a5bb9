/** The gifts for recharges: the day's, the total's, and the rebates. */
import type { Sample } from '#m/cfg/tables/index';
import { FuncType } from '#s/m/grade/FuncType';
import { TOTAL_RULES } from '#s/m/newAct/schl/ids';
import { ITEM } from './items';

export const DAY_FIRST = 951;
export const DAY_TIERS = 952;
export const REBATES = 122_050;

const { jade, ingot, silver } = ITEM;
const STAGES: [yuan: number, figure: string, items: number[]][] = [
  [30, '7003', [ITEM.peach, ITEM.pearl, ITEM.goldPill]],
  [198, '7004', [ITEM.phoenixFeather, ITEM.goldChest, ITEM.trueFire]],
  [648, '7009', [ITEM.trueFire, ITEM.goldChest, ITEM.lotus]],
];

export const Cfg_TotalRecharge: Sample<'Cfg_TotalRecharge'> = STAGES.flatMap(([Recharge, ResId, items], stage) =>
  items.map((item, at) => ({
    Id: 3 * stage + at + 1,
    Stage: stage + 1,
    Day: at + 1,
    Recharge,
    ResId,
    AniType: 2,
    ResType: FuncType.Pet,
    ItemStr: `${item}:${2 + stage}|${jade}:${100 * (stage + 1)}|${ingot}:${500 * (at + 1)}|${silver}:${20_000 * (stage + 1)}`,
  })),
);

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: TOTAL_RULES,
    MSG: '1.领完首充奖励后，累计充值每达到一档，即可连领三天豪礼。\n2.达标当天可领第一天，其余每天0点开启。\n3.错过的奖励可以补领。',
  },
];
