import { FriendFn } from '#s/m/friend/ids';
import {
  attrs,
  CAST,
  dayOf,
  feature,
  grant,
  isOpen,
  matchesFor,
  type Player,
  prizes,
  slice,
  TAG,
} from '#sandbox/services';
import { ITEM } from '#table/items';
import { ProtoId } from '#types/proto';
import { setBlocked, tellBlocked } from './blocks';
import { entryOf, gifts, MOST, sendsGifts, tellFriends, ties } from './friends';
import { blockedBy } from './talk';

const SUGGESTED = 6;
/** The silver for a gift sent, and for one received. */
const PAYS = { sent: 500, received: 1000 };

const own = slice(() => ({ suggested: [] as number[] }));

function follow(player: Player, id: number): number {
  const { follows, enemies } = ties(player);
  if (id <= 0 || id === attrs(player).UserId || follows.has(id)) return TAG.failed;
  if (blockedBy(player).has(id) || follows.size >= MOST.follows) return TAG.failed;
  enemies.delete(id);
  follows.add(id);
  return TAG.done;
}

/** Sends gifts to as many of these as the day still allows. */
function give(player: Player, ids: Iterable<number>): number {
  const { sent } = gifts(player);
  const due = [...ids].filter((id) => ties(player).follows.has(id) && !sent.has(id)).slice(0, MOST.sent - sent.size);
  if (!due.length) return TAG.failed;
  for (const id of due) sent.add(id);
  grant(player, { IId: ITEM.silver, N: PAYS.sent * due.length });
  return TAG.done;
}

/** The fans' gifts of a day, as many as it allows. */
const fanGifts = prizes({
  name: '粉丝赠礼',
  period: dayOf,
  isOpen: (player) => isOpen(player, FriendFn.friends),
  reached(player) {
    const { received, left } = gifts(player);
    const senders = new Set([...left, ...[...ties(player).fans].filter((id) => sendsGifts(player, id))]);
    const waiting = [...senders].filter((id) => !received.has(id));
    return [...received, ...waiting].slice(0, MOST.received).map((Id) => ({ Id }));
  },
  goods: () => ({ IId: ITEM.silver, N: PAYS.received }),
  taken: (player) => [...gifts(player).received],
  take(player, ids) {
    for (const id of ids) gifts(player).received.add(id);
  },
});

function answer(player: Player, Tag: number): void {
  if (!Tag) tellFriends(player);
  player.send(ProtoId.S2CFriendChange_ID, { Tag });
}

function hate(player: Player, id: number, isBlocked: boolean): void {
  answer(player, setBlocked(player, id, isBlocked));
  tellBlocked(player);
}

const drop = (ids: Set<number>, id: number) => (ids.delete(id) ? TAG.done : TAG.failed);

/** Follows, recommendations and the daily gifts. */
export default feature({
  client: 's/m/friend',
  onLogin: tellFriends,
  onNewDay: tellFriends,
  claims: [fanGifts],
  answers: {
    C2SGetSuggest(player, _, respond) {
      const { follows, enemies } = ties(player);
      const free = CAST.filter(({ UserId }) => ![follows, enemies, blockedBy(player)].some((ids) => ids.has(UserId)));
      own(player).suggested = matchesFor(attrs(player).FightValue, SUGGESTED, free).map(({ UserId }) => UserId);
      respond({ List: own(player).suggested.map((id) => entryOf(player, id)) });
    },
    C2SOneKeyFocus(player) {
      const tags = own(player).suggested.map((id) => follow(player, id));
      answer(player, tags.includes(TAG.done) ? TAG.done : (tags.at(-1) ?? TAG.failed));
    },
    C2SFocus: (player, { FriendId }) => answer(player, follow(player, FriendId)),
    C2SCancelFocus: (player, { FriendId }) => answer(player, drop(ties(player).follows, FriendId)),
    C2SDelEnemy: (player, { Id }) => answer(player, drop(ties(player).enemies, Id)),
    C2SHate: (player, { FriendId }) => hate(player, FriendId, true),
    C2SCancelHate: (player, { FriendId }) => hate(player, FriendId, false),
    C2SGiveCoin: (player, { FriendId }) => answer(player, give(player, [FriendId])),
    C2SGetCoin: (player, { FriendId }) => answer(player, fanGifts.claim(player, FriendId)),
    C2SOneKeyGiveCoin: (player) => answer(player, give(player, ties(player).follows)),
    C2SOneKeyGetCoin: (player) => answer(player, fanGifts.claim(player)),
  },
});
