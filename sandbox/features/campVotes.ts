/*
 * Runs two votes between a pair of camps, where the crowd's votes are calculated from the time
 * passed and the player's own are added to his camp. He picks a camp once, then pays items for
 * votes until the settlement begins. The totals are not stored but worked out at each reading, and
 * the scores, box counts and final outcome all come from them. The heat vote also has a ranking
 * for each camp, and the popularity vote pays a prize by the result.
 */
import { HOUR } from '#m/uts/timeUnits';
import { ActFn } from '#s/m/activy/ids';
import { AnniversaryKind } from '#s/m/newAct/annive/ids';
import { CAMP_RANKS, HEAT_VOTE_KIND, HeatReward } from '#s/m/newAct/rdbp/ids';
import { TIMED } from '#sandbox/activity/timedDays';
import {
  activity,
  actPrizes,
  CAST,
  type Contest,
  feature,
  GROUP,
  grant,
  isRunning,
  type Player,
  pay,
  perRound,
  secondsOf,
  TAG,
  tables,
} from '#sandbox/services';
import { VOTE, VOTE_ITEM } from '#table/campVotes';
import { ProtoId } from '#types/proto';
import { claimedRewards } from './activityRewards';

/** How the others vote: so many at the start, and so many an hour. */
const CROWD: Record<number, { votes: [number, number]; hourly: [number, number] }> = {
  [VOTE.heat]: { votes: [460, 480], hourly: [60, 55] },
  [VOTE.popularity]: { votes: [60, 72], hourly: [7, 8] },
};

/**
 * Camp 0 means that none is chosen yet; the camps themselves are 1 and 2. `own` is what the
 * player's items have added.
 */
const vote = perRound(() => ({ camp: 0, own: 0 }));
/**
 * The first test also protects the code behind it, because totals reads CROWD by this id and fails
 * on one that it does not list.
 */
const isVote = (player: Player, actId: number) => actId in CROWD && isRunning(player, actId);

const heat = activity({
  ActId: VOTE.heat,
  Type: HEAT_VOTE_KIND,
  Name: '热度对决',
  container: GROUP.contests,
  HelpId: VOTE.heat,
  functionId: ActFn.activities,
  ...TIMED.votes,
  query: { veteran: 1 },
  score: (player, type) => scoreOf(player, VOTE.heat, type),
});

const popularity = activity({
  ActId: VOTE.popularity,
  Type: AnniversaryKind.vote,
  Name: '人气对决',
  container: VOTE.anniversary,
  HelpId: VOTE.popularity,
  functionId: ActFn.activities,
  ...TIMED.anniversary,
  query: { veteran: 1 },
  score: (player) => vote(player, VOTE.popularity).own,
  claims: [
    actPrizes(VOTE.popularity, {
      // There is a single prize, and it counts as reached as soon as a camp is chosen, even
      // without a vote cast. That also keeps outcomeOf from being asked about camp 0 here.
      reached: (player) => (vote(player, VOTE.popularity).camp ? [{ Id: 1 }] : []),
      isLater: () => true,
      goods: (player) => outcomeOf(player).goods,
      text: (player) => `道友所在的阵营在人气对决中${outcomeOf(player).hasWon ? '获胜' : '惜败'}，请查收奖励。`,
    }),
  ],
});

const entryOf = (actId: number) => (actId === VOTE.heat ? heat : popularity);

/**
 * Two hours into the heat vote the crowd stands at 460 + 60 * 2 = 580 and 480 + 55 * 2 = 590. A
 * player of camp 1 with 30 votes of his own sees 610 and 590. Before the start the hours are held
 * at 0.
 */
function totals(player: Player, actId: number): [number, number] {
  const { camp, own } = vote(player, actId);
  const { votes, hourly } = CROWD[actId];
  const hours = Math.max(0, secondsOf(player) - entryOf(actId).timetable.at(player).from) / HOUR;
  const totalOf = (at: number) => Math.floor(votes[at] + hourly[at] * hours) + (camp === at + 1 ? own : 0);
  return [totalOf(0), totalOf(1)];
}

/** Only its members can claim the boxes of a camp. */
function scoreOf(player: Player, actId: number, type: number): number {
  const { camp, own } = vote(player, actId);
  if (type === HeatReward.own) return own;
  // For rows other than the player's own score, the type is the camp number, hence the index one
  // lower. The other camp's boxes score 0 for him.
  return camp === type ? totals(player, actId)[type - 1] : 0;
}

/**
 * Counts the boxes that a camp's total has reached; a score equal to the total is enough.
 */
const boxesOf = (actId: number, camp: number, total: number) =>
  (tables.Cfg_ActReachReward[actId] ?? []).filter(({ Type, Score }) => Type === camp && Score <= total).length;

function tell(player: Player, actId: number): void {
  const { camp, own } = vote(player, actId);
  const [AScore, BScore] = totals(player, actId);
  const claimed = [...claimedRewards(player, actId)];
  player.send(ProtoId.S2CCampPKInfo_ID, {
    ActId: actId,
    MyCamp: camp,
    AScore,
    BScore,
    MyScore: own,
    Rewards: claimed,
    ServerRewards: claimed,
    ANum: boxesOf(actId, 1, AScore),
    BNum: boxesOf(actId, 2, BScore),
  });
}

/**
 * The last SettleSeconds of the vote are closed to voting: with 600, the final ten minutes.
 * Without a row nothing is held back.
 */
function isSettling(player: Player, actId: number): boolean {
  const { until } = entryOf(actId).timetable.at(player);
  return secondsOf(player) >= until - (tables.Cfg_CampItem_Data[actId]?.SettleSeconds ?? 0);
}

/** What one use of the item adds. */
function votesOf(actId: number, itemId: number): number {
  // A ticket is worth 1 in the popularity vote, and the heat vote looks its items up in a table.
  // An item that does not belong gives 0, which the caller takes as a refusal.
  if (actId === VOTE.popularity) return Number(itemId === VOTE_ITEM.ticket);
  return tables.Cfg_Worship_Cost[actId]?.find(({ ItemId }) => ItemId === itemId)?.addScore ?? 0;
}

// The rankings of the two camps of the heat vote, and the settlement

const rankNames = ['蓬莱阵营榜', '昆仑阵营榜'];
const rankIds = [VOTE.firstRank, VOTE.secondRank];
/**
 * Splits the cast by turns: places 0, 2, 4 go to camp 1 and places 1, 3, 5 to camp 2.
 */
const membersOf = (camp: number) => CAST.filter((_, at) => at % 2 === camp - 1);
const contestOf =
  (camp: number) =>
  (player: Player): Contest => ({
    own: vote(player, VOTE.heat).camp === camp ? vote(player, VOTE.heat).own : 0,
    others: 600,
    people: membersOf(camp),
  });

/** Of the popularity vote, as it stands. */
function outcomeOf(player: Player) {
  const { camp } = vote(player, VOTE.popularity);
  const row = tables.Cfg_CampItem_Data[VOTE.popularity];
  const [a, b] = totals(player, VOTE.popularity);
  // A tie is a win for whichever camp the player is in.
  const hasWon = camp === 1 ? a >= b : b >= a;
  const goods = camp === 1 ? [row?.AFail, row?.AWin] : [row?.BFail, row?.BWin];
  // Both pairs hold the lesser outcome first, so false picks index 0, the goods for a loss, and
  // true picks index 1. The order within the pairs must stay.
  return { hasWon, goods: goods[Number(hasWon)] };
}

/** Two votes between camps, in which the others vote as time passes. */
export default feature({
  client: 's/m/newAct/rdbp',
  activities: [
    heat,
    popularity,
    ...rankIds.map((ActId, at) =>
      activity({
        ActId,
        Type: CAMP_RANKS[at],
        Name: rankNames[at],
        container: VOTE.heat,
        functionId: ActFn.activities,
        ...TIMED.votes,
        contest: contestOf(at + 1),
      }),
    ),
  ],
  visits: [{ title: '热度对决: settlement', query: { veteran: 1, day: 56, now: '2025-06-11T23:20' } }],
  onVeteran: (player) =>
    grant(
      player,
      [VOTE_ITEM.spark, VOTE_ITEM.drum, VOTE_ITEM.firework, VOTE_ITEM.ticket].map((IId) => ({ IId, N: 30 })),
    ),
  answers: {
    C2SCampPKInfo(player, { ActId }, respond) {
      if (isVote(player, ActId)) tell(player, ActId);
      else respond({ Tag: TAG.closed, ActId });
    },
    C2SSelectCamp(player, { ActId, Camp }, respond) {
      // The choice is final for the round, because a camp other than 0 blocks a second one.
      const isAllowed = isVote(player, ActId) && [1, 2].includes(Camp) && !vote(player, ActId).camp;
      if (isAllowed) vote(player, ActId).camp = Camp;
      respond({ Tag: isAllowed ? TAG.done : TAG.failed, ActId, Camp });
      if (isAllowed) tell(player, ActId);
    },
    C2SDoVote(player, { ActId, ItemId }, respond) {
      const isAllowed = isVote(player, ActId) && vote(player, ActId).camp && !isSettling(player, ActId);
      // The value is settled before anything is paid, so a closed vote, a missing camp or a wrong
      // item costs nothing. The votes are added only after the payment has gone through.
      const votes = isAllowed ? votesOf(ActId, ItemId) : 0;
      const Tag = votes ? pay(player, { IId: ItemId, N: 1 }) : TAG.closed;
      if (Tag) return respond({ Tag, ActId });
      const state = vote(player, ActId);
      state.own += votes;
      // Read after the player's votes have been raised, so the answer already includes them.
      const Score = totals(player, ActId)[state.camp - 1];
      respond({ ActId, MyScore: state.own, Score });
      tell(player, ActId);
    },
    C2SCampRewardRecords(player, { ActId }, respond) {
      // The records are made up from the first 14 of the cast by their place: the fourth, at 3,
      // gets camp 2 and number 1. They go out with either tag.
      const Records = CAST.slice(0, 14).map(({ WorldName, Nick }, at) => ({
        Camp: 1 + (at % 2),
        World: WorldName,
        Nick,
        Num: 1 + (at % 3),
      }));
      const Tag = isVote(player, ActId) ? TAG.done : TAG.closed;
      respond({ Tag, ActId, Records });
    },
  },
});
