/*
 * Builds the shared workings of a shop with random goods, while the caller supplies tables, rules,
 * opening and messages. Stock and its next renewal are kept per player. Renewal happens when the
 * stock is told, not by a timer, so `tellStock` has to run before there is anything to buy.
 */
import { HOUR } from '#m/uts/timeUnits';
import { type RandomShop, refreshCost } from '#s/m/shop/RandomShop';
import {
  attrs,
  drawApart,
  grant,
  luck,
  type Player,
  pay,
  rowsOf,
  secondsOf,
  setAttrs,
  slice,
  TAG,
} from '#sandbox/services';
import type { RandomGoods } from '#types/proto';

const NEW_GOODS_EVERY = 4 * HOUR;

interface LotShop {
  name: string;
  rules(): NonNullable<RandomShop['rules']>;
  rows(): RandomShop['rows'];
  /** Counts the refreshes of a day. */
  refreshes: 'SecretMallRe' | 'ShenyuShop_RefreshCount';
  isOpen(player: Player): boolean;
  /** In place of handing the goods over. */
  deliver?(player: Player, goods: string): void;
  tell(player: Player, stock: { List: RandomGoods[]; NextTime: number }): void;
}

/** A shop whose goods are drawn by lot, and come anew every four hours. Each place is sold once. */
export function lotShop({ name, rules, rows, refreshes, isOpen, deliver = grant, tell }: LotShop) {
  // `NextTime` starts at 0, so the first telling fills the shop.
  const shop = slice(() => ({ List: [] as RandomGoods[], NextTime: 0 }));

  function restock(player: Player): void {
    const drawn = drawApart(luck(player, name), rowsOf(rows()), rules().Places, (row) => row.Weight);
    shop(player).List = drawn.map(({ Id }) => ({ Id, Bought: false }));
  }

  return {
    tellStock(player: Player): void {
      const now = secondsOf(player);
      if (shop(player).NextTime <= now) {
        // Rounds up to the next four-hour mark, in seconds: at 20,000 it gives 20,000 − 5,600 +
        // 14,400 = 28,800.
        shop(player).NextTime = now - (now % NEW_GOODS_EVERY) + NEW_GOODS_EVERY;
        restock(player);
      }
      tell(player, shop(player));
    },

    buy(player: Player, id: number): number {
      const place = shop(player).List.find(({ Id }) => Id === id);
      const row = rows()[id];
      if (!isOpen(player)) return TAG.closed;
      if (!place || !row) return TAG.changed;
      // A place already sold never reaches `pay`. Any tag other than a falsy one ends the purchase
      // before the place is marked or goods are delivered.
      const Tag = place.Bought ? TAG.noTimes : pay(player, row.Price);
      if (Tag) return Tag;
      place.Bought = true;
      deliver(player, row.Item);
      return TAG.done;
    },

    refresh(player: Player): number {
      const made = attrs(player)[refreshes];
      if (!isOpen(player)) return TAG.closed;
      // New goods are due by themselves, and come with the answer.
      if (shop(player).NextTime <= secondsOf(player)) return TAG.done;
      if (made >= rules().MaxRefresh) return TAG.noTimes;
      const cost = refreshCost(rules(), made);
      const tag = cost ? pay(player, { IId: cost.id, N: cost.num }) : TAG.done;
      if (tag) return tag;
      // Counted after payment, so a refused one uses up no refresh. `NextTime` stays, and the
      // regular renewal comes when it was due.
      setAttrs(player, { [refreshes]: made + 1 });
      restock(player);
      return TAG.done;
    },
  };
}
