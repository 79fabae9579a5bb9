import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { NUMBER_ATTRS, TEXT_ATTRS } from '#m/mgr/roleAttrs';
import { CCType } from '#s/m/newCht/kinds';

/** What the numbers in some plain fields mean, by the names that they get in the file for server makers. */
export const NUMBERS = {
  /** The keys of a role's attributes in lists A and B. */
  RoleNumber: NUMBER_ATTRS,
  RoleText: TEXT_ATTRS,
  ChatChannel: CCType,
  BattleKind: BATTLE_TYPE,
};
