/** The arena: a ladder of neighbours and robots, on which the winner takes the better place. */

import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { rowsOf } from '#m/cfg/table';
import { ARENA_LIMIT, ARENA_RANKING, HONOUR_ITEM, MatchFn, PODIUM_REACH, STALE_OPPONENT } from '#s/m/match/ids';
import { Outcome } from '#s/m/result/kinds';
import { buyAttempt, termsOf } from '#sandbox/features/dungeon/shared';
import { decideFight } from '#sandbox/features/fight';
import {
  type Amount,
  amountsOf,
  attrs,
  daily,
  feature,
  grant,
  isFighting,
  isOpen,
  NEIGHBOURS,
  type Person,
  type Player,
  postMail,
  reportPrize,
  setAttrs,
  slice,
  startFight,
  TAG,
  tables,
  teamOf,
} from '#sandbox/services';
import { recordOf } from '#sandbox/services/people';
import { ARENA_WIN, CONTEST_TAG } from '#table/contests';
import { ITEM } from '#table/items';
import { type C2SJJCFight, ProtoId } from '#types/proto';
import { founders, holderAt, takePlace } from './places';
import { toldWhenOpen } from './shared';

const PLACES = 500;
const SEATS = 3;
const FIRST_ROBOT = 918_000;

const today = daily(() => ({ used: 0, bought: 0 }));
/** The others, best first. The role stands between them, at its `JJCRank`. */
const ladder = slice(() => [...firstLadder()]);

let first: Person[] | undefined;

function firstLadder(): Person[] {
  first ??= founders({ places: PLACES, people: NEIGHBOURS, firstRobot: FIRST_ROBOT });
  return first;
}

const rankOf = (player: Player) => attrs(player).JJCRank || PLACES + 1;
const holderOf = (player: Player, rank: number) => holderAt(ladder(player), rankOf(player), rank);
const timesLeft = (player: Player) => termsOf(player, ARENA_LIMIT, today(player)).left;
const prizeOf = (wins: number) =>
  amountsOf(
    `${HONOUR_ITEM}:${ARENA_WIN.honour * wins}|${ITEM.silver}:${ARENA_WIN.silver * wins}|${ITEM.ingot}:${ARENA_WIN.ingots * wins}`,
  );

/** Beyond the last paid place there is none. */
const dayPrizeAt = (rank: number) =>
  rowsOf(tables.Cfg_JJCPrize_Data).find(({ RankMax }) => !RankMax || rank <= RankMax)?.Prize;

function tell(player: Player, JJCRank = rankOf(player)): void {
  const JJCHistoryRank = Math.min(JJCRank, attrs(player).JJCHistoryRank || JJCRank);
  setAttrs(player, { JJCRank, JJCHistoryRank, JJC_Times: timesLeft(player) });
}

/** Two above the role and one below, as far as the ladder has them outside the podium. */
function offered(player: Player): number[] {
  const own = rankOf(player);
  const wanted = [Math.floor(own * 0.7), Math.floor(own * 0.9), own + 1, own - 1, own + 2, 4, 5, 6];
  const fitting = [...new Set(wanted)].filter((rank) => rank > SEATS && holderOf(player, rank));
  return fitting.slice(0, 3).sort((a, b) => a - b);
}

const isOutright = (player: Player, rank: number) => rank > Math.max(rankOf(player), SEATS);

function opponentAt(player: Player, JJCRank: number) {
  const who = holderOf(player, JJCRank) ?? attrs(player);
  const Robot = who.UserId >= FIRST_ROBOT && JJCRank !== rankOf(player);
  return { ...recordOf(who, { JJCRank }), Robot, Kill: Number(isOutright(player, JJCRank)) };
}

function refusal(player: Player): number {
  if (!isOpen(player, MatchFn.arena)) return TAG.closed;
  return timesLeft(player) > 0 ? TAG.done : TAG.noTimes;
}

function refusesChallenge(player: Player, { TargetId, TargetRank, Kill }: C2SJJCFight): number {
  const isThere = holderOf(player, TargetRank)?.UserId === TargetId;
  if (!isThere || (TargetRank > SEATS && !offered(player).includes(TargetRank))) return STALE_OPPONENT;
  if (Kill && !isOutright(player, TargetRank)) return STALE_OPPONENT;
  if (TargetRank <= SEATS && rankOf(player) > PODIUM_REACH) return CONTEST_TAG.rankTooLow;
  return !Kill && isFighting(player) ? CONTEST_TAG.fighting : TAG.done;
}

/** Answers by how many places the role has risen, and its prize. */
function book(player: Player, targetRank: number, won: boolean) {
  const risen = won ? Math.max(0, rankOf(player) - targetRank) : 0;
  if (risen) {
    takePlace(ladder(player), rankOf(player), targetRank);
    tell(player, targetRank);
  }
  return { risen, prize: won ? prizeOf(1) : prizeOf(1).slice(0, 1) };
}

function challenge(player: Player, request: C2SJJCFight): void {
  const { TargetRank, Kill } = request;
  const Tag = refusal(player) || refusesChallenge(player, request);
  const rival = holderOf(player, TargetRank);
  player.send(ProtoId.S2CJJCFight_ID, { Tag, Kill });
  if (Tag || !rival) return;
  today(player).used++;
  tell(player);
  const FBType = BATTLE_TYPE.JJC;
  if (Kill) return void reportPrize(player, { Type: Outcome.quickWin, FBType }, prizeOf(1));
  startFight(player, {
    kind: FBType,
    enemies: teamOf(rival),
    onEnd({ won, report }) {
      const { risen: JJC, prize } = book(player, TargetRank, won);
      reportPrize(player, { Type: won ? Outcome.win : Outcome.loss, FBType, Idx: report.Idx, JJC }, prize);
    },
  });
}

/** Uses all challenges up, and answers how many they were. */
function sweep(player: Player): number {
  if (refusal(player)) return 0;
  const wins = timesLeft(player);
  today(player).used += wins;
  grant(player, prizeOf(wins));
  tell(player);
  return wins;
}

/** The best place on offer whose holder is no stronger than the role. */
function withinReach(player: Player): number | undefined {
  const { FightValue } = attrs(player);
  return offered(player).find(
    (rank) => rank < rankOf(player) && (holderOf(player, rank)?.FightValue ?? Infinity) <= FightValue,
  );
}

/** For whoever has no paid place, a sweep is the worse use of a challenge: hosting fights for one, until it loses. */
function fightForPaidPlace(player: Player): Amount[] {
  const gained: Amount[] = [];
  for (let goesOn = true; goesOn && !refusal(player) && !dayPrizeAt(rankOf(player)); ) {
    const rank = withinReach(player);
    const rival = rank && holderOf(player, rank);
    if (!rival) break;
    today(player).used++;
    const { won } = decideFight(player, { kind: BATTLE_TYPE.JJC, enemies: teamOf(rival) });
    gained.push(...book(player, rank, won).prize);
    goesOn = won;
  }
  if (gained.length) grant(player, gained);
  return gained;
}

function offerOf(player: Player) {
  const { buysLeft, price } = termsOf(player, ARENA_LIMIT, today(player));
  return { Coin: price.N, CoinType: price.IId, Times: 1, LeftTimes: buysLeft };
}

function buy(player: Player): number {
  if (!isOpen(player, MatchFn.arena)) return TAG.closed;
  const Tag = buyAttempt(player, ARENA_LIMIT, today(player));
  tell(player);
  // Ahead of the reply, after which the player may buy again.
  if (!Tag) player.send(ProtoId.S2CJJCGetBuyInfo_ID, offerOf(player));
  return Tag;
}

export default feature({
  client: 's/m/arena',
  ...toldWhenOpen(MatchFn.arena, tell),
  visits: [{ title: 'Arena: within reach of the first place', query: { veteran: 1, arenaRank: 8 } }],
  onVisit(player, { arenaRank }) {
    if (arenaRank) tell(player, Math.min(Math.max(1, Number(arenaRank) || PLACES), PLACES + 1));
  },
  onVeteran: (player) => attrs(player).JJCRank || tell(player, 400),
  onNewDay(player) {
    const rank = attrs(player).JJCRank;
    if (!rank) return;
    const goods = dayPrizeAt(rank);
    if (goods) postMail(player, { title: '竞技场排名奖励', text: `你昨日排名第${rank}名，请查收奖励。`, goods });
    tell(player);
  },
  rankings: [
    {
      type: ARENA_RANKING.Type,
      param: ARENA_RANKING.Param,
      contest(player) {
        const scoreOf = (rank: number) => 2 * PLACES - rank;
        const people = ladder(player);
        const ranks = new Map(people.map((who, at) => [who, at + (at + 1 < rankOf(player) ? 1 : 2)]));
        return { people, own: scoreOf(rankOf(player)), others: (who) => scoreOf(ranks.get(who) ?? 0) };
      },
    },
  ],
  hosted: {
    [MatchFn.arena](player) {
      const fought = fightForPaidPlace(player);
      const wins = sweep(player);
      return wins ? [...fought, ...prizeOf(wins)] : fought;
    },
  },
  answers: {
    C2SJJCList: (player, _, respond) =>
      respond({
        Roles: [1, 2, 3, ...offered(player)].map((rank) => opponentAt(player, rank)),
      }),
    C2SJJCFight: challenge,
    C2SJJCGetBuyInfo: (player, _, respond) => respond(offerOf(player)),
    C2SJJCBuyTimes: (player, _, respond) => respond({ Tag: buy(player) }),
    C2SJJCSweep(player, _, respond) {
      const Tag = refusal(player);
      const wins = sweep(player);
      const { honour, silver, ingots } = ARENA_WIN;
      const prizes = { HonorPrize: honour * wins, Coin1Prize: silver * wins, Coin4Prize: ingots * wins };
      respond({ Tag, ...prizes });
    },
  },
});
