/*
 * Registers the marriage season as a small tree of activities that share the days of
 * `TIMED.marriage`. The season hangs in `GROUP.more`; the recharge tasks, the ring container and
 * the match hang in the season, and the three rings hang in the ring container. The badges of the
 * first two rings follow the player's purchases, and that of the match follows the wedding state.
 */
import { ActFn } from '#s/m/activy/ids';
import { CONTAINER_KIND } from '#s/m/activy/kinds';
import { MarriageAct, MarriageKind } from '#s/m/newAct/mayAct/ids';
import { TIMED } from '#sandbox/activity/timedDays';
import { activity, feature, GROUP, type Player } from '#sandbox/services';
import { RING_TASK, SEASON_TASKS } from '#table/marriageSeason';
import { purchasesIn } from './actCommon';
import { weddingState } from './openingActs';

const { season, rings, firstRing, secondRing, rechargedRing, recharges, goodMatch } = MarriageAct;
const DAYS = { ...TIMED.marriage, functionId: ActFn.activities };
/**
 * `container` names the parent by its `ActId`, which is what ties these entries to the season.
 */
const IN_SEASON = { ...DAYS, container: season };
const A_RING = { ...DAYS, container: rings, Type: MarriageKind.ringGift };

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
    activity({
      ...IN_SEASON,
      ActId: goodMatch,
      Type: MarriageKind.goodMatch,
      Name: '天赐良缘',
      Order: 3,
      // Lit at state 1 alone; any other state leaves the badge dark.
      lit: (player) => weddingState(player, goodMatch) === 1,
    }),
  ],
});
