import { feature, type Player, slice } from '#sandbox/feature';
import { type Amount, amountsOf, type Goods } from '#sandbox/services/amounts';
import { TAG } from '#sandbox/services/tags';
import { ProtoId } from '#types/proto';
import { grant, isBagFull } from './bag';
import { isInGame } from './role';

const warehouses = slice(() => new Map<number, Amount[]>());

export const storedIn = (player: Player, whId: number): readonly Amount[] => warehouses(player).get(whId) ?? [];

export const allStored = (player: Player): Goods => [...warehouses(player).values()];

/** Puts goods where they wait until the player fetches them. */
export function store(player: Player, WhId: number, goods: Goods): void {
  const Items = amountsOf(goods);
  warehouses(player).set(WhId, amountsOf([storedIn(player, WhId), Items]));
  if (isInGame(player) && Items.length) player.send(ProtoId.S2CWareHouseAdd_ID, { WhId, Items });
}

function takeOut(player: Player, whId: number, isWanted: (amount: Amount) => boolean): number {
  const wanted = storedIn(player, whId).filter(isWanted);
  if (wanted.length === 0) return TAG.fewItems;
  if (isBagFull(player, wanted)) return TAG.bagFull;
  const left = storedIn(player, whId).filter((amount) => !wanted.includes(amount));
  warehouses(player).set(whId, left);
  grant(player, wanted);
  return TAG.done;
}

/** The warehouses of bosses, dungeons and hunts, by `WhId`. */
export default feature({
  client: 's/m/bag',
  answers: {
    C2SWareHouseGetInfo: (player, { WhId }, respond) => respond({ WhId, Items: storedIn(player, WhId) }),
    C2SWareHouseReceiveItem: (player, { WhId }, respond) => respond({ WhId, Tag: takeOut(player, WhId, () => true) }),
    C2SWareHousePartReceive(player, { WhId, ItemIds }, respond) {
      const Tag = takeOut(player, WhId, ({ IId }) => ItemIds.includes(IId));
      respond({ WhId, Tag });
    },
  },
});
