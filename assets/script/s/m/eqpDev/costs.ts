import { type ItemCount, String2Items } from '#m/uts/itemTexts';
import { held } from '#s/m/bag/BagM';

/** What is not needed is always held. */
export const holds = (need: ItemCount | null) => !need || held(need.id) >= need.num;

/** The first item of "id:count|id:count" that the bag lacks. */
export const lackOf = (cost: string) => String2Items(cost).find((need) => !holds(need));

/** False without a cost: a step that has none does not exist. */
export const canPay = (cost: string | undefined) => Boolean(cost && !lackOf(cost));
