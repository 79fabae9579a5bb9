/** The challenge of new servers: ten floors, with an outfit above the last. */
import type { Sample } from '#m/cfg/tables/index';
import { FuncType } from '#s/m/grade/FuncType';
import { CHALLENGE_RULES } from '#s/m/newAct/timChl/ids';
import { ITEM } from './items';
import { range } from './rows';
import { Cfg_Skin } from './skin';

export const CHALLENGE = 122_830;
const FLOORS = 10;
const FIRST_MIGHT = 7.5;
const SINGLES_BELOW = 100_000;

/** The finest of a line that is no part of a suit. */
const finest = (type: FuncType) => Cfg_Skin.findLast((skin) => skin.FuncType === type && skin.Id < SINGLES_BELOW);
const outfit = [FuncType.RoleEquip, FuncType.Wing, FuncType.Weapon].map(finest);

const PRIZES = [ITEM.pills, ITEM.peach, ITEM.pearl, ITEM.purplePill, ITEM.goldPill];

export const CHALLENGE_FLOORS = range(FLOORS).map((Idx) => ({
  Idx,
  /** As many times as strong as a new role. */
  might: FIRST_MIGHT * 1.25 ** (Idx - 1),
  prize:
    Idx < FLOORS
      ? `${PRIZES[Idx % PRIZES.length]}:${2 * Idx}|${ITEM.jade}:${20 * Idx}|${ITEM.silver}:${10_000 * Idx}`
      : `${outfit[0]?.UnlockItem}:1|${ITEM.jade}:500|${ITEM.goldChest}:5`,
  look: Idx < FLOORS ? '' : outfit.map((skin) => skin?.Id ?? 0).join('|'),
}));

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  {
    Id: CHALLENGE_RULES,
    MSG: '1.逐层挑战，战胜守关妖王即可通过，并获得本层奖励。\n2.推荐战力仅供参考，量力而行。\n3.通过最后一层可得终极大奖，活动结束后未挑战的层数作废。',
  },
];
