/*
 * Registers the marriage season's activities and serves the claim of its title. `title` holds the
 * rules of the prize and `match` is the activity that carries it: the prize is open only while the
 * match runs and the player is married. A claim goes through `title.claim` and then stamps its
 * time into the `wedding` state, from which the log builds the player's own line.
 */
import { HOUR } from '#m/uts/timeUnits';
import { ActFn } from '#s/m/activy/ids';
import { CONTAINER_KIND } from '#s/m/activy/kinds';
import { MarriageAct, MarriageKind } from '#s/m/newAct/mayAct/ids';
import { TIMED } from '#sandbox/activity/timedDays';
import { purchasesIn } from '#sandbox/features/actCommon';
import {
  activity,
  attrs,
  feature,
  GROUP,
  isRunning,
  NEIGHBOURS,
  type Player,
  perRound,
  prizes,
  secondsOf,
  TAG,
} from '#sandbox/services';
import { RING_TASK, SEASON_TASKS } from '#table/marriageSeason';
import { Cfg_ActCfg } from '#table/openingActs';
import { isMarried } from './couple';

const { season, rings, firstRing, secondRing, rechargedRing, recharges, goodMatch } = MarriageAct;
const DAYS = { ...TIMED.marriage, functionId: ActFn.activities };
const IN_SEASON = { ...DAYS, container: season };
const A_RING = { ...DAYS, container: rings, Type: MarriageKind.ringGift };

/**
 * Read once at load from the first row; an empty table would make this destructuring throw.
 */
const [{ CfgValue: WEDDING_TITLE }] = Cfg_ActCfg;

/**
 * 0 stands for no claim yet, otherwise it is the second of the claim.
 */
const wedding = perRound(() => ({ claimedAt: 0 }));
const title = prizes({
  name: '天赐良缘',
  actId: goodMatch,
  period: () => 0,
  // A parting closes it, so that whoever has not claimed it yet gets it by mail.
  isOpen: (player) => match.runs(player) && isMarried(player),
  // The one prize counts as reached without a condition, because `isOpen` already asks for the
  // marriage.
  reached: () => [{ Id: 1 }],
  goods: () => `${WEDDING_TITLE}:1`,
});

/**
 * `title` reads `match` only inside a function, so it may be declared first; `claims` needs
 * `title` at once, so the two cannot change places.
 */
const match = activity({
  ...IN_SEASON,
  ActId: goodMatch,
  Type: MarriageKind.goodMatch,
  Name: '天赐良缘',
  Order: 3,
  claims: [title],
});

/** 0 not married yet, 1 the title waits, 2 it is claimed. */
const weddingState = (player: Player) => (title.taken(player).length ? 2 : Number(isMarried(player)));

/** Other couples, and the player's own claim. */
function weddingLog(player: Player) {
  // Pairs up the first 14 neighbours: `at` 0 takes 0 and 1, two hours ago, and `at` 6 takes 12 and
  // 13, twenty hours ago. Newest comes first.
  const others = [0, 1, 2, 3, 4, 5, 6].map((at) => ({
    Nick: NEIGHBOURS[2 * at].Nick,
    MateNick: NEIGHBOURS[2 * at + 1].Nick,
    Timestamp: secondsOf(player) - (3 * at + 2) * HOUR,
  }));
  const { claimedAt } = wedding(player, goodMatch);
  const { Nick, MarryPartnerName } = attrs(player);
  return claimedAt ? [{ Nick, MateNick: MarryPartnerName, Timestamp: claimedAt }, ...others] : others;
}

/** A ring that is still to be had lights its badge until the player has looked. */
const isOffered = (actId: number) => (player: Player) => !purchasesIn(player, actId);

/** The marriage season: rings for jade and for recharges, and a title for whoever marries. */
export default feature({
  client: 's/m/newAct/mayAct',
  activities: [
    activity({ ...DAYS, ActId: season, Type: MarriageKind.season, Name: '良缘佳期', container: GROUP.more }),
    activity({
      ...IN_SEASON,
      ActId: recharges,
      Type: MarriageKind.recharges,
      Name: '缘定三生',
      Order: 1,
      tasks: SEASON_TASKS,
    }),
    activity({ ...IN_SEASON, ActId: rings, Type: CONTAINER_KIND, Name: '求缘之礼', Order: 2 }),
    activity({ ...A_RING, ActId: firstRing, Name: '情比金坚', Order: 1, lit: isOffered(firstRing) }),
    activity({ ...A_RING, ActId: secondRing, Name: '挚爱一生', Order: 2, lit: isOffered(secondRing) }),
    activity({ ...A_RING, ActId: rechargedRing, Name: '永恒之恋', Order: 3, tasks: RING_TASK }),
    match,
  ],
  answers: {
    C2SGetActLiangYuanState(player, { Aid }, respond) {
      const Tag = isRunning(player, Aid) ? TAG.done : TAG.over;
      respond({ Tag, Aid, State: weddingState(player) });
    },
    C2SGetActLiangYuanLog: (player, { Aid }, respond) => respond({ Aid, Items: weddingLog(player) }),
    C2SActLiangYuanReceive(player, { Aid }, respond) {
      const Tag = title.claim(player);
      // A zero tag is a success. A refused claim must leave the time alone, or the log would show
      // a claim that did not happen.
      if (!Tag) wedding(player, goodMatch).claimedAt = secondsOf(player);
      respond({ Tag, Aid });
    },
  },
});
