/**
 * Whether the role can pay for something, and what it lacks.
 * An empty cost is free. A cost that does not exist belongs to a step that does not exist either, so it can't be paid.
 */
import { type Outcomes, tellRefusal } from '#m/ui/OpenRequests';
import { sayLacking } from '#m/ui/showSources';
import { type ItemCount, String2Items } from '#m/uts/itemTexts';
import { BuyPrp } from '#s/com/item/BuyPrp';
import { held } from './BagM';

/** The server's tag for too few of some item, whose text does not say which. */
const FEW_ITEMS = 3;
/** Its tag where no further step exists. */
const AT_TOP = 9;

/** "id:count|id:count" of a table, one amount, or several. */
export type Cost = string | ItemCount | readonly ItemCount[];

function amountsIn(cost: Cost): readonly ItemCount[] {
  if (typeof cost === 'string') return String2Items(cost);
  return 'id' in cost ? [cost] : cost;
}

/** The first item or currency of which the role has too few, and how many are missing. */
export function lackOf(cost: Cost): ItemCount | undefined {
  const needs = new Map<number, number>();
  for (const { id, num } of amountsIn(cost)) {
    const need = (needs.get(id) ?? 0) + num;
    const missing = need - held(id);
    if (missing > 0) return { id, num: missing };
    needs.set(id, need);
  }
  return undefined;
}

export const canPay = (cost: Cost | undefined): boolean => cost !== undefined && !lackOf(cost);

/**
 * True when the role can pay. Else the player is offered what is missing: the quick purchase, with as many as the cost
 * names, or a list of its sources. A feature with a way of its own hands it over: `ensure(cost, showSources)`.
 */
export function ensure(cost: Cost | undefined, tell?: (itemId: number) => void): boolean {
  if (cost === undefined) {
    tellRefusal(AT_TOP);
    return false;
  }
  const lack = lackOf(cost);
  if (!lack) return true;
  if (tell) tell(lack.id);
  else BuyPrp.I.buyPrp(lack.id, amountsIn(cost).find(({ id }) => id === lack.id)?.num);
  return false;
}

/** Like `ensure`, but the quick purchase opens with one. */
export const ensureOne = (cost: Cost) => ensure(cost, (itemId) => BuyPrp.I.buyPrp(itemId));

/** For a request that goes out whatever the role holds: the server's refusal names what is missing. */
export function namingLack(cost: Cost): Outcomes<unknown> {
  const refused = (tag: number) => {
    const lack = tag === FEW_ITEMS && lackOf(cost);
    if (lack) sayLacking(lack.id);
    else tellRefusal(tag);
  };
  return { quiet: true, refused };
}
