/** Whom a player follows, is followed by and is at odds with. */
import { Giving, Receiving, Relation } from '#s/m/friend/ids';
import { meet, offlineTimeOf } from '#sandbox/features/sect/roster';
import { CAST, daily, NEIGHBOURS, type Person, type Player, person, slice } from '#sandbox/services';
import { ProtoId } from '#types/proto';
import { MOST_BLOCKED } from './blocks';
import { blockedBy } from './talk';

export const MOST = { follows: 30, fans: 50, sent: 20, received: 20, enemies: 20 };

const idsOf = (people: readonly Person[]) => new Set(people.map(({ UserId }) => UserId));

export const ties = slice(() => ({
  follows: idsOf(NEIGHBOURS.slice(2, 16)),
  fans: idsOf(NEIGHBOURS.slice(11, 19)),
  enemies: idsOf([CAST[13], CAST[27]]),
}));
/** A role that was just made has neither friends nor enemies. */
export function strangersOnly(player: Player): void {
  for (const people of Object.values(ties(player))) people.clear();
}

export const gifts = daily(() => ({
  sent: new Set<number>(),
  received: new Set<number>(),
  /** From those who have sent one today and are fans no more. */
  left: new Set<number>(),
}));

/** Three of four fans send a gift every day. */
export const sendsGifts = (player: Player, id: number) => ties(player).fans.has(id) && id % 8 !== 1;

export function entryOf(player: Player, FId: number) {
  const { follows, fans, enemies } = ties(player);
  const { sent, received } = gifts(player);
  const { Nick: N, Level: L, RoleId: A, FightValue: S, Show_Role_GodLevel: Gl } = person(FId);
  const T = enemies.has(FId)
    ? Relation.enemy
    : (follows.has(FId) ? Relation.followed : 0) + (fans.has(FId) ? Relation.fan : 0);
  const offered = sendsGifts(player, FId) ? Receiving.waiting : Receiving.nothing;
  const Cs = 10 * (sent.has(FId) ? Giving.sent : Giving.open) + (received.has(FId) ? Receiving.taken : offered);
  return { F: { FId, T, E: Number(blockedBy(player).has(FId)), Cs }, O: offlineTimeOf(player, FId), S, N, L, A, Gl };
}

export function tellFriends(player: Player): void {
  const { follows, fans, enemies } = ties(player);
  const { sent, received } = gifts(player);
  const blocked = blockedBy(player);
  player.send(ProtoId.S2CFriendList_ID, {
    List: [...new Set([...follows, ...fans, ...enemies, ...blocked])].map((id) => entryOf(player, id)),
    S: sent.size,
    Ts: MOST.sent,
    F: follows.size,
    Tf: MOST.follows,
    A: fans.size,
    Ta: MOST.fans,
    R: received.size,
    Tr: MOST.received,
    B: blocked.size,
    Tb: MOST_BLOCKED,
    E: enemies.size,
    Eb: MOST.enemies,
  });
}

/** For whoever has slain or robbed the role. The oldest enemy makes room. */
export function addEnemy(player: Player, Id: number): void {
  const own = ties(player);
  meet(player, Id);
  if (own.enemies.has(Id)) return;
  if (sendsGifts(player, Id)) gifts(player).left.add(Id);
  own.follows.delete(Id);
  own.fans.delete(Id);
  own.enemies = new Set([...own.enemies, Id].slice(-MOST.enemies));
  tellFriends(player);
  player.send(ProtoId.S2CAddEnemy_ID, { Id });
}
