import type { Answers, Player } from '#sandbox/feature';
import { pay } from '#sandbox/features/bag';
import type { Goods } from './amounts';
import { secondsOf } from './days';
import { TAG } from './tags';

/** Something that is sold as help in a fight, a scene or a season: a bonus, a cure, an ally, a try. */
export interface Help {
  /** The requests that buy it. */
  requests?: readonly (keyof Answers)[];
  /** Items of the mall that are of no other use. */
  items?: readonly number[];
  /** While there is something left to use it on. A tag says no for a reason of its own. */
  isOfUse(player: Player): boolean | number;
  /** For what ends a wait: when that is over by itself. The request may come later than it was sent. */
  waitsUntil?(player: Player): number;
}

/** Why nobody should buy it now; 0 while it is of use. */
export function refusalOfHelp(player: Player, { isOfUse, waitsUntil }: Help): number {
  const answer = isOfUse(player);
  if (typeof answer === 'number') return answer;
  if (!answer) return TAG.tooLate;
  return waitsUntil && waitsUntil(player) <= secondsOf(player) ? TAG.failed : TAG.done;
}

/** Declares help: list the answer under `helps`, and take its price with `buy`. */
export const help = (terms: Help) => ({
  ...terms,
  /** Takes a price, or calls what takes it, unless there is nothing left to use the help on. Answers the tag. */
  buy(player: Player, price: Goods | (() => number)): number {
    return refusalOfHelp(player, terms) || (typeof price === 'function' ? price() : pay(player, price));
  },
});
