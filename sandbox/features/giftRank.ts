/*
 * Runs a weekly contest in which players send each other flowers, ranked once by what was received
 * and once by what was given. Nothing is stored as a total: both boards, the supporters and the
 * log are summed afresh from one list of gifts, made of the neighbours' fixed ones, a welcome gift
 * and those the player has sent. When the board of receivers stops running, the best supporters
 * are rewarded by mail and the player's gifts are cleared for the next round.
 */
import { HOUR } from '#m/uts/timeUnits';
import { ActFn } from '#s/m/activy/ids';
import { CONTAINER_KIND, PageKind } from '#s/m/activy/kinds';
import { MulKind } from '#s/m/mulCB/ids';
import { finalPlaces, tierAt } from '#sandbox/activity/rankMail';
import {
  activity,
  attrs,
  between,
  type Contest,
  feature,
  GROUP,
  grant,
  isRunning,
  NEIGHBOURS,
  type Player,
  pay,
  postMail,
  randomFor,
  secondsOf,
  slice,
  TAG,
} from '#sandbox/services';
import { FLOWER, GIFT_RANK, LEAST_SUPPORT } from '#table/giftRank';

/**
 * One sending of flowers, with the user ids of both sides.
 */
interface Gift {
  from: number;
  to: number;
  count: number;
  /** Absent for what the others gave before the player looked. */
  time?: number;
}

const WEEKLY = { functionId: ActFn.activities, container: GIFT_RANK.window, repeats: 7, until: '7 23:59:59' };
const NAMES = { received: '魅力榜', given: '护花榜' };
const SUGGESTED = 6;
const REWARDED_SUPPORTERS = 2;
const WELCOME = 9;

/** What the neighbours give each other: the mighty give more. */
const THEIR_GIFTS: Gift[] = NEIGHBOURS.flatMap(({ UserId, might }) => {
  // Seeded by the user id, so that the gifts do not depend on the player. Squaring the roll
  // favours the front of the list: 0.5 becomes 0.25 and picks someone a quarter of the way down. A
  // might of 0.5 allows counts up to 120.
  const random = randomFor(`flowers/${UserId}`);
  return Array.from({ length: 4 }, () => ({
    from: UserId,
    to: NEIGHBOURS[Math.floor(random() ** 2 * NEIGHBOURS.length)].UserId,
    count: between(random, 3, 20 + Math.round(200 * might)),
  }));
});

const state = slice(() => ({ gifts: [] as Gift[], suggestions: 0 }));

const everybody = (player: Player) => [attrs(player), ...NEIGHBOURS];
const whoIs = (player: Player, userId: number) => everybody(player).find(({ UserId }) => UserId === userId);

/**
 * For an unknown id only the id itself is filled in.
 */
function userOf(player: Player, userId: number) {
  const { WorldName: World, Nick, Show_Head: Head, Show_HeadFrame: HeadFrame } = whoIs(player, userId) ?? {};
  return { UserId: userId, World, Nick, Head, HeadFrame };
}

/** One neighbour has sent the player a few flowers, to be returned. */
function giftsOf(player: Player): Gift[] {
  const welcome = { from: NEIGHBOURS[3].UserId, to: attrs(player).UserId, count: WELCOME };
  return [...THEIR_GIFTS, welcome, ...state(player).gifts];
}

/**
 * Adds up the gifts per user, either by giver or by receiver.
 */
function totals(gifts: Gift[], side: 'from' | 'to'): Map<number, number> {
  const sums = new Map<number, number>();
  for (const gift of gifts) sums.set(gift[side], (sums.get(gift[side]) ?? 0) + gift.count);
  return sums;
}

function supportOf(player: Player, userId: number) {
  const received = giftsOf(player).filter(({ to }) => to === userId);
  const givers = [...totals(received, 'from')].sort(([, a], [, b]) => b - a);
  // The count of givers covers everyone, but only the two largest who gave enough are named, and
  // only they are rewarded.
  const best = givers.filter(([, given]) => given >= LEAST_SUPPORT).slice(0, REWARDED_SUPPORTERS);
  const Givers = best.map(([Id, SortValue]) => {
    const { Nick: Name, ...looks } = userOf(player, Id);
    return { Id, SortValue, Name, ...looks };
  });
  return { GiveUserCount: givers.length, Givers };
}

function board(player: Player, side: 'from' | 'to'): Contest {
  const sums = totals(giftsOf(player), side);
  // Only the board of receivers shows supporters beside its entries.
  const more = side === 'to' ? (userId: number) => supportOf(player, userId) : undefined;
  return { own: sums.get(attrs(player).UserId) ?? 0, others: ({ UserId }) => sums.get(UserId) ?? 0, more };
}

/** The supporters' share. Those who are listed have their own letters. */
function settle(player: Player): void {
  // Goes through the final places of the receivers and sends a letter for each one whose named
  // supporters include the player, so several letters are possible.
  for (const { R, Id, Name } of finalPlaces(player, GIFT_RANK.received, board(player, 'to')).listed) {
    const goods = tierAt(GIFT_RANK.received, R)?.AddPrize;
    if (goods && supportOf(player, Id).Givers.some((giver) => giver.Id === attrs(player).UserId))
      postMail(player, { title: '护花使者奖励', text: `道友守护的${Name}名列第${R}名，请查收奖励。`, goods });
  }
  // Cleared last, because the board and the supporters above are computed from these gifts.
  state(player).gifts = [];
}

function give(player: Player, actId: number, to: number, count: number): number {
  // Flowers are given through the board of receivers alone, though they count on both.
  if (actId !== GIFT_RANK.received || !isRunning(player, actId)) return TAG.over;
  if (count < 1 || !whoIs(player, to)) return TAG.failed;
  const tag = pay(player, { IId: FLOWER, N: count });
  // Noted only once the flowers are paid. The time also dates the older gifts in the log.
  if (!tag) state(player).gifts.push({ from: attrs(player).UserId, to, count, time: secondsOf(player) });
  return tag;
}

/** The weekly ranking of flowers: one board of receivers, one of senders. */
export default feature({
  client: 's/m/mulCB',
  activities: [
    activity({ ...WEEKLY, ActId: GIFT_RANK.window, Type: CONTAINER_KIND, Name: '鲜花榜', container: GROUP.more }),
    activity({
      ...WEEKLY,
      ActId: GIFT_RANK.received,
      Type: MulKind.board,
      Name: NAMES.received,
      Order: 1,
      contest: (player) => board(player, 'to'),
      // Settles only on leaving the running phase, not at other changes.
      onPhase: (player, _now, before) => before.phase === 'running' && settle(player),
    }),
    activity({
      ...WEEKLY,
      ActId: GIFT_RANK.given,
      Type: MulKind.board,
      Name: NAMES.given,
      Order: 2,
      contest: (player) => board(player, 'from'),
    }),
    activity({ ...WEEKLY, ActId: GIFT_RANK.preview, Type: MulKind.preview, Name: '奖励预览', Order: 3 }),
    activity({ ...WEEKLY, ActId: GIFT_RANK.shop, Type: PageKind.gifts, Name: '鲜花礼包', Order: 4 }),
  ],
  onVeteran: (player) => grant(player, `${FLOWER}:999`),
  answers: {
    C2SActGetReceiveUserList(player, { ActId, isRefresh }, respond) {
      if (isRefresh) state(player).suggestions += SUGGESTED;
      // Each refresh moves on by six and wraps around at the end of the list. The last group may
      // be shorter than six.
      const first = state(player).suggestions % NEIGHBOURS.length;
      const people = [attrs(player), ...NEIGHBOURS.slice(first, first + SUGGESTED)];
      const List = people.map(({ UserId }) => userOf(player, UserId));
      respond({ ActId, List });
    },
    C2SActRushRankGive: (player, { ActId, recevieUserId, giveCount }, respond) =>
      respond({ ActId, Tag: give(player, ActId, recevieUserId, giveCount) }),
    C2SActGetGiveLogList(player, { ActId }, respond) {
      const own = attrs(player).UserId;
      // Shows what the player sent and received, with the other side as the user. Gifts without a
      // time take that of the player's first gift, or the present if there is none. Received ones
      // are dated an hour earlier.
      const infoList = giftsOf(player)
        .filter(({ from, to }) => from === own || to === own)
        .map(({ from, to, count, time = state(player).gifts[0]?.time ?? secondsOf(player) }) => ({
          userIfo: userOf(player, from === own ? to : from),
          ItemId: FLOWER,
          ItemCount: count,
          logType: Number(from !== own),
          Timestamp: from === own ? time : time - HOUR,
        }));
      respond({ ActId, infoList });
    },
    C2SSearchPlayer(player, { Nick }, respond) {
      // An empty search finds nobody, whereas every name would include an empty text.
      const found = everybody(player).filter((who) => Nick && who.Nick.includes(Nick));
      respond({ List: found.map(({ UserId }) => userOf(player, UserId)) });
    },
  },
});
