import { type Player, sumOf } from '#sandbox/services';
import type { PetA } from '#types/proto';
import { shareOf } from './fairies';
import { gearShare } from './gear';

/** In a fight a fairy has this many times the attributes that she gives the role. */
const OWN_STRENGTH = 3;

/** With which she fights, beside the role and in any team. */
export function fairyStrength(player: Player, fairy: PetA) {
  const set = sumOf([shareOf(player, fairy), fairy.M ? gearShare(player) : undefined], OWN_STRENGTH);
  return { hp: set.Attr_1 ?? 0, atk: set.Attr_2 ?? 0, def: set.Attr_3 ?? 0 };
}
