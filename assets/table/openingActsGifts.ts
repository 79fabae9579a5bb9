/** The gifts for recharges: the day's, the total's, and the rebates. */
import type { Sample } from '#m/cfg/tables/index';
import { FuncType } from '#s/m/grade/FuncType';
import { TOTAL_RULES } from '#s/m/newAct/schl/ids';
import { ITEM } from './items';
import { prizeAt } from './openingActs';
import { petPieces } from './petPieces';

export const DAY_FIRST = 951;
export const DAY_TIERS = 952;
export const REBATES = 122_050;

const { jade, ingot, silver } = ITEM;
/** The three days of a stage bring its pet, piece by piece. */
const STAGES: [yuan: number, pet: number, items: number[]][] = [
  [30, 7002, [ITEM.peach, ITEM.pearl, ITEM.goldPill]],
  [198, 7010, [ITEM.phoenixFeather, ITEM.goldChest, ITEM.trueFire]],
  [648, 7009, [ITEM.trueFire, ITEM.goldChest, ITEM.lotus]],
];

/** What a day's recharges bring, and the pet that stands beside it. */
export const DAY_TIER_GIFTS = [
  { yuan: 6, pet: 7001 },
  { yuan: 30, pet: 7005 },
  { yuan: 98, pet: 7006 },
  { yuan: 198, pet: 7008 },
].map(({ yuan, pet }, at) => ({ yuan, pet, items: `${petPieces(pet)}|${prizeAt(at + 1, 50)}` }));

export const Cfg_TotalRecharge: Sample<'Cfg_TotalRecharge'> = STAGES.flatMap(([Recharge, pet, items], stage) =>
  items.map((item, at) => ({
    Id: 3 * stage + at + 1,
    Stage: stage + 1,
    Day: at + 1,
    Recharge,
    ResId: `${pet}`,
    AniType: 2,
    ResType: FuncType.Pet,
    ItemStr: `${petPieces(pet, items.length)}|${item}:${2 + stage}|${jade}:${100 * (stage + 1)}|${ingot}:${500 * (at + 1)}|${silver}:${20_000 * (stage + 1)}`,
  })),
);

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: TOTAL_RULES,
    MSG: '1.领完首充奖励后，累计充值每达到一档，即可连领三天豪礼。\n2.达标当天可领第一天，其余每天0点开启。\n3.错过的奖励可以补领。',
  },
];
