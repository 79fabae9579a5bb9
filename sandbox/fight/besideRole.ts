import { attrs, fightingWith, type Player, type Strength, scaled, strengthOf } from '#sandbox/services';

/** The share of the role's strength that every partner has, and how much more his own share of its fight value adds. */
const SHARE = { first: 0.25, raised: 2 };

/**
 * How strong a partner is who has no attributes of his own in a fight: a hero, an alien beast, the war god and the mecha.
 * `worth` is the fight value of all that he has been raised with. It holds wherever he fights.
 */
export function besideRole(player: Player, worth: number, role: Strength = fightingWith(strengthOf(player))) {
  return scaled(role, SHARE.first + (SHARE.raised * worth) / Math.max(worth, attrs(player).FightValue, 1));
}
