import { FuncType } from '#s/m/grade/FuncType';
import { lineShare } from '#sandbox/features/growth/grade';
import { skinsShare } from '#sandbox/features/growth/skin';
import { type Player, type Share, sumOf } from '#sandbox/services';
import type { PetA } from '#types/proto';
import { shareOf } from './fairies';
import { gearShare } from './gear';

/** In a fight a fairy has this many times the attributes that she gives the role. */
const OWN_STRENGTH = 3;
/** The lines that raise whichever fairy fights. */
export const FAIRY_CLASSES = [FuncType.FairyClass, FuncType.FaQi];

/** With which she fights, beside the role and in any team: all that she has been raised with. */
export function fairyStrength(player: Player, fairy: PetA) {
  const ofMerged: Share = fairy.M ? [gearShare(player), skinsShare(player, FuncType.FairyCx)] : undefined;
  const lines = FAIRY_CLASSES.map((line) => lineShare(player, line));
  const set = sumOf([shareOf(player, fairy), lines, ofMerged], OWN_STRENGTH);
  return { hp: set.Attr_1 ?? 0, atk: set.Attr_2 ?? 0, def: set.Attr_3 ?? 0 };
}
