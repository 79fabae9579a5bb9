/** The one way in which goods are sold. */
import { isOutgrown } from '#s/m/bag/outgrown';
import { amountsOf, type Goods, grant, type Held, type Player, pay, TAG, tables } from '#sandbox/services';
import { fairies } from './fairy/fairies';
import { kidsOf } from './features/fayBoy';
import { ownedCircles } from './growth/circles';
import { ownedSkin } from './growth/ownedSkins';

/** A tag, when not one of these could do anything for the player. */
export function refusalOfUseless(player: Player, goods: Goods): number {
  const owner = {
    hasFairy: (id: number) => fairies(player).owned.has(id),
    hasKid: (id: number) => kidsOf(player).has(id),
    starOf: (id: number) => ownedSkin(player, id)?.L ?? 0,
    circleLevel: (id: number) => ownedCircles(player).get(id)?.Level ?? 0,
  };
  const items = amountsOf(goods);
  const isUseless = items.length > 0 && items.every(({ IId }) => isOutgrown(tables, IId, owner));
  return isUseless ? TAG.useless : TAG.done;
}

/** Takes the price and gives the goods, `times` over, or does neither. */
export function sell(player: Player, goods: Goods, price: Goods, times = 1): { Tag: number; items: Held[] } {
  const Tag = refusalOfUseless(player, goods) || pay(player, price, { times });
  return { Tag, items: Tag ? [] : grant(player, amountsOf(goods, times)) };
}
