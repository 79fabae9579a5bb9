/** One week of the peak contest: who takes part, and how its knock-out goes. */

import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { PAIRS, PLAYERS, roundOf, sidesOf } from '#s/m/arena/topCpt/bracket';
import { decideFight, type Outcome } from '#sandbox/features/fight';
import { attrs, matchesFor, ownTeam, type Player, person, postMail, slice, tables, teamOf } from '#sandbox/services';
import { ownId } from '#sandbox/services/people';
import { PEAK_POINTS, PEAK_ROUND_PRIZE } from '#table/contests';
import { ITEM } from '#table/items';
import type { S2CBattlefieldReport } from '#types/proto';
import { goodsOf } from './shared';

export const RIVALS = 23;
/** The places of the preliminaries from the top of the bracket, so that the best meet last. */
const SEEDING = [0, 15, 7, 8, 3, 12, 4, 11, 1, 14, 6, 9, 2, 13, 5, 10];

interface Pair {
  Winner: number;
  Guess: number;
  report?: S2CBattlefieldReport;
}

export function newContest() {
  return {
    isSigned: false,
    isEntrusted: false,
    isPaid: false,
    /** The pair for which the role has reported ready. */
    readyFor: -1,
    /** By user id; the role has none before it has entered. */
    scores: new Map<number, number>(),
    players: [] as number[],
    pairs: Array.from({ length: PAIRS }, (): Pair => ({ Winner: 0, Guess: 0 })),
  };
}

export const peak = slice(() => ({ week: -1, contest: newContest(), champions: [] as number[] }));
export const contestOf = (player: Player) => peak(player).contest;

/** Best first. The rivals are those nearest to the role in strength, and the stronger start ahead. */
export function standings(player: Player): [userId: number, score: number][] {
  const { scores } = contestOf(player);
  if (scores.size < RIVALS) {
    const rivals = matchesFor(attrs(player).FightValue, RIVALS).sort((a, b) => a.might - b.might);
    for (const [at, { UserId }] of rivals.entries()) scores.set(UserId, at * PEAK_POINTS.loss);
  }
  return [...scores].sort((a, b) => b[1] - a[1]);
}

export function addScore(player: Player, userId: number, points: number): void {
  const { scores } = contestOf(player);
  scores.set(userId, (scores.get(userId) ?? 0) + points);
}

export const ownPlace = (player: Player) => standings(player).findIndex(([id]) => id === ownId(player)) + 1;

export function sides(player: Player, pair: number): number[] {
  const { players, pairs } = contestOf(player);
  const winners = pairs.map(({ Winner }) => Winner);
  return sidesOf(players, winners, pair);
}

/** The undecided pair of the role in a round, or -1. */
export function ownPair(player: Player, round: number): number {
  const isOwn = ({ Winner }: Pair, pair: number) =>
    !Winner && roundOf(pair) === round && sides(player, pair).includes(ownId(player));
  return contestOf(player).pairs.findIndex(isOwn);
}

/** Whether the role has no match to come: it is not among the sixteen, has lost one, or has won the last. */
export function isOut(player: Player): boolean {
  const { players, pairs } = contestOf(player);
  const own = ownId(player);
  const hasLost = ({ Winner }: Pair, at: number) => Winner && Winner !== own && sides(player, at).includes(own);
  return players.length > 0 && (!players.includes(own) || pairs.some(hasLost) || pairs[PAIRS - 1].Winner === own);
}

/** The row of the final prizes that the role has made sure of. */
export function ownPrizeId(player: Player): number {
  const { players, pairs } = contestOf(player);
  const steps = [...players, ...pairs.map(({ Winner }) => Winner)].filter((id) => id === ownId(player)).length;
  return tables.Cfg_NBAFinalPrize_Data.length - steps;
}

/** The role, if it is one of the two, comes first: a report is told from its side. */
export function fightOf(player: Player, pair: number) {
  const ids = sides(player, pair).sort((a, b) => Number(b === ownId(player)) - Number(a === ownId(player)));
  const [allies, enemies] = ids.map((id) => (id === ownId(player) ? ownTeam(player) : teamOf(person(id))));
  const end = ({ won, report }: Outcome) => decide(player, pair, ids[won ? 0 : 1], report);
  return { ids, fight: { kind: BATTLE_TYPE.DFJJ_YX, allies, enemies }, end };
}

function decide(player: Player, at: number, Winner: number, report?: S2CBattlefieldReport): void {
  const pair = contestOf(player).pairs[at];
  if (pair.Winner) return;
  pair.Winner = Winner;
  pair.report = report;
  if (!pair.Guess) return;
  const { Name, Cost, WinPrize, FailPrize } = tables.Cfg_NBAGuessPrize_Data[roundOf(at)];
  const isRight = pair.Guess === Winner;
  postMail(player, {
    title: isRight ? '巅峰竞技竞猜成功' : '巅峰竞技竞猜返还',
    text: `你在${Name}支持的选手${isRight ? '获胜' : '落败'}了，请查收附件。`,
    goods: isRight ? goodsOf(WinPrize) : `${ITEM.ingot}:${Math.floor((Cost * FailPrize) / 10_000)}`,
  });
}

/** Under trusteeship the role meets a few of the rivals. */
function playPreliminaries(player: Player): void {
  for (const [id] of standings(player).slice(-PLAYERS / 2)) {
    const { won } = decideFight(player, { kind: BATTLE_TYPE.DFJJ_Score, enemies: teamOf(person(id)) });
    addScore(player, ownId(player), won ? PEAK_POINTS.win : PEAK_POINTS.loss);
  }
}

/** Draws the bracket, and decides whatever is open in the rounds before `round`. A role that has not come forfeits. */
export function playUpTo(player: Player, round: number): void {
  const contest = contestOf(player);
  if (!contest.players.length) {
    if (contest.isEntrusted) playPreliminaries(player);
    const best = standings(player);
    contest.players = SEEDING.map((place) => best[place][0]);
  }
  for (const [at, { Winner }] of contest.pairs.entries()) {
    if (Winner || roundOf(at) >= round) continue;
    const { ids, fight, end } = fightOf(player, at);
    if (ids[0] === ownId(player) && !contest.isEntrusted && contest.readyFor !== at) decide(player, at, ids[1]);
    else {
      const outcome = decideFight(player, fight);
      end(outcome);
      if (ids[0] === ownId(player) && outcome.won) postRoundPrize(player, at);
    }
  }
}

/** For a match that the role has won without being there: under trusteeship, or cut off when it was ready. */
function postRoundPrize(player: Player, pair: number): void {
  const { Name } = tables.Cfg_NBAGuessPrize_Data[roundOf(pair)];
  postMail(player, { title: '巅峰竞技胜场奖励', text: `你在${Name}中获胜，请查收奖励。`, goods: PEAK_ROUND_PRIZE });
}

/** Plays to the end, crowns the champion and pays the role, once. */
export function finish(player: Player): void {
  const contest = contestOf(player);
  if (contest.isPaid) return;
  contest.isPaid = true;
  playUpTo(player, Infinity);
  peak(player).champions.push(contest.pairs[PAIRS - 1].Winner);
  if (!contest.scores.has(ownId(player))) return;
  const { Name, Prize } = tables.Cfg_NBAFinalPrize_Data[ownPrizeId(player) - 1];
  postMail(player, {
    title: '巅峰竞技名次奖励',
    text: `你在本届巅峰竞技中获得${Name}，请查收奖励。`,
    goods: goodsOf(Prize),
  });
}
