/** The pairings of a zone's knock-out, as the bracket pages draw them. */
import type { RegionAgainstInfo, S2CZsSupportRate, ZSAgainst, ZSBet, ZSFinalPlayer, ZSShow } from '#types/proto';
import { isUpper, LAST_ROUND, UPPER_ROUNDS } from './ids';

export interface RRPlayer {
  zone: number;
  /** Side A; 0 or less is an empty place. */
  UserId: number;
  PlayerShow: ZSShow | null;
  /** Wins in the upper bracket. */
  WinNum: number;
  UserIdB: number;
  PlayerShowB: ZSShow | null;
  WinNumB: number;
  /** -1 open, 0 A has won, 1 B. */
  Win: number;
  /** The winner's seed from 0, in the upper bracket only. */
  WinerIndex: number;
  /** Each side's opponent in its previous match, and that match's round; 0 for none. */
  playVs: number;
  playRound: number;
  playVsB: number;
  playRoundB: number;
  /** Side A's share of the support in percent, once it is known. */
  RateA?: number;
  /** The player's bet on the pairing. */
  BetUserId?: number;
  BetVlue?: number;
  Round?: number;
}

export type Pairings = Partial<Record<number, RRPlayer[]>>;

interface Ids {
  UserIdA: number;
  UserIdB: number;
}

const OPEN = -1;

function pairing(fields: Partial<RRPlayer>): RRPlayer {
  return {
    zone: 0,
    UserId: 0,
    PlayerShow: null,
    WinNum: 0,
    UserIdB: 0,
    PlayerShowB: null,
    WinNumB: 0,
    Win: OPEN,
    WinerIndex: OPEN,
    playVs: 0,
    playRound: 0,
    playVsB: 0,
    playRoundB: 0,
    ...fields,
  };
}

/** Side A comes from the first half of each block, side B from the second. */
function upperRound(players: readonly ZSFinalPlayer[], round: number): RRPlayer[] {
  const wins = UPPER_ROUNDS.indexOf(round);
  const half = 2 ** wins;
  const seedIn = (from: number) => {
    const at = players.slice(from, from + half).findIndex(({ WinNum }) => WinNum >= wins);
    return at < 0 ? at : from + at;
  };
  return Array.from({ length: Math.floor(players.length / (2 * half)) }, (_, at) => {
    const seeds = [seedIn(2 * half * at), seedIn(2 * half * at + half)];
    const [a, b] = seeds.map((seed): ZSFinalPlayer | undefined => players[seed]);
    const Win = [a, b].findIndex((side) => side !== undefined && side.WinNum > wins);
    return pairing({
      ...(a && { UserId: a.UserId, PlayerShow: a.PlayerShow, WinNum: a.WinNum }),
      ...(b && { UserIdB: b.UserId, PlayerShowB: b.PlayerShow, WinNumB: b.WinNum }),
      Win,
      WinerIndex: Win < 0 ? OPEN : seeds[Win],
    });
  });
}

/** Pairs of two known players first, then by what both sides muster. */
function serverRound(players: readonly ZSFinalPlayer[], pairs: readonly ZSAgainst[]): RRPlayer[] {
  const showOf = (id: number) => (id > 0 && players.find(({ UserId }) => UserId === id)?.PlayerShow) || null;
  const powers = ({ PlayerShow, PlayerShowB }: RRPlayer) => [PlayerShow?.Power ?? 0, PlayerShowB?.Power ?? 0];
  const weight = (pair: RRPlayer) => {
    const [a, b] = powers(pair);
    return { isWhole: Number(a > 0 && b > 0), sum: a + b };
  };
  return pairs
    .map(({ UserA, UserB, Win }) =>
      pairing({
        UserId: UserA,
        PlayerShow: showOf(UserA),
        WinNum: -1,
        UserIdB: UserB,
        PlayerShowB: showOf(UserB),
        WinNumB: -1,
        Win,
      }),
    )
    .map((pair) => ({ pair, ...weight(pair) }))
    .sort((a, b) => b.isWhole - a.isWhole || b.sum - a.sum)
    .map(({ pair }) => pair);
}

/** A side's opponent in the pair from which it came, and that pair's round. */
function previous(pair: RRPlayer | undefined, userId: number, round: number): [opponent: number, round: number] {
  if (!pair || pair.UserId <= 0 || pair.UserIdB <= 0) return [0, 0];
  return [pair.UserId === userId ? pair.UserIdB : pair.UserId, round];
}

function linkUpper(pairings: Pairings): void {
  for (const [at, round] of UPPER_ROUNDS.entries()) {
    const before = UPPER_ROUNDS[at - 1];
    for (const [place, pair] of (before ? (pairings[round] ?? []) : []).entries()) {
      [pair.playVs, pair.playRound] = previous(pairings[before]?.[2 * place], pair.UserId, before);
      [pair.playVsB, pair.playRoundB] = previous(pairings[before]?.[2 * place + 1], pair.UserIdB, before);
    }
  }
}

export function pairingsOf({ RegionId: zone, PlayerInfo, Round }: RegionAgainstInfo): Pairings {
  const pairings: Pairings = {};
  if (PlayerInfo.length) for (const round of UPPER_ROUNDS) pairings[round] = upperRound(PlayerInfo, round);
  for (const entry of Round) pairings[entry.Round] = serverRound(PlayerInfo, entry.AgainstInfo);
  linkUpper(pairings);
  for (const pair of Object.values(pairings).flat()) Object.assign(pair ?? {}, { zone });
  return pairings;
}

function find(pairings: Pairings, round: number, { UserIdA, UserIdB }: Ids): RRPlayer | undefined {
  const isPair = ({ UserId, UserIdB: other }: RRPlayer) =>
    (UserId === UserIdA && other === UserIdB) || (UserId === UserIdB && other === UserIdA);
  return pairings[round]?.find(isPair);
}

/** A rate is told of its first player, who may be the pairing's side B. */
export function addRates(pairings: Pairings, { CurrRound, Rate }: S2CZsSupportRate): void {
  for (const rate of Rate) {
    const pair = find(pairings, CurrRound, rate);
    if (pair) pair.RateA = pair.UserId === rate.UserIdA ? rate.RateA : 100 - rate.RateA;
  }
}

/** The pairings of a later reply keep the rates that are known. */
export function keepRates(pairings: Pairings, known: Pairings): void {
  for (const [round, pairs] of Object.entries(pairings)) {
    for (const pair of pairs ?? []) {
      const before = find(known, Number(round), { UserIdA: pair.UserId, UserIdB: pair.UserIdB });
      if (before?.RateA === undefined) continue;
      pair.RateA = before.UserId === pair.UserId ? before.RateA : 100 - before.RateA;
    }
  }
}

export function addBets(pairings: Pairings, bets: readonly ZSBet[]): void {
  for (const bet of bets) {
    const { BetUserId, BetValue, Round } = bet;
    const pair = find(pairings, Round, bet);
    if (pair) {
      pair.BetUserId = BetUserId;
      pair.BetVlue = BetValue;
      pair.Round = Round;
    }
  }
}

/** Those who are still in the lower bracket and sit a round out: beaten once, and in none of its pairs. */
export function byesOf(
  { RegionId: zone, PlayerInfo }: RegionAgainstInfo,
  pairings: Pairings,
  round: number,
): RRPlayer[] {
  if (isUpper(round) || round === LAST_ROUND) return [];
  const earlier = Object.entries(pairings).flatMap(([each, pairs]) => (Number(each) < round ? (pairs ?? []) : []));
  const beaten = earlier.flatMap(({ Win, UserId, UserIdB }) => (Win < 0 ? [] : [Win ? UserId : UserIdB]));
  const paired = (pairings[round] ?? []).flatMap(({ UserId, UserIdB }) => [UserId, UserIdB]);
  return PlayerInfo.filter(
    ({ UserId }) => !paired.includes(UserId) && beaten.filter((id) => id === UserId).length === 1,
  ).map(({ UserId, PlayerShow }) => pairing({ zone, UserId, PlayerShow }));
}

/** The furthest round that a player has reached; 14 for the champion. */
export function furthestRound({ PlayerInfo, Round }: RegionAgainstInfo, userId: number, isFinalShown: boolean): number {
  const wins = PlayerInfo.find(({ UserId }) => UserId === userId)?.WinNum ?? 0;
  const reached = Round.flatMap(({ Round: round, AgainstInfo }) => {
    const own = AgainstInfo.find(({ UserA, UserB }) => UserA === userId || UserB === userId);
    if (!own) return [];
    if (round < LAST_ROUND) return [round];
    if (own.Win < 0 || !isFinalShown) return [];
    return [(own.Win ? own.UserB : own.UserA) === userId ? LAST_ROUND + 1 : LAST_ROUND];
  });
  return Math.max(wins && 2 * wins + 1, ...reached);
}

/** The reply shows the phase that the round is in. */
export function isCaughtUp(info: RegionAgainstInfo | null | undefined, round: number, isShown: boolean): boolean {
  if (!info?.PlayerInfo.length) return false;
  if (isUpper(round)) {
    const needed = Math.floor(round / 2) + (isShown ? 1 : 0);
    return info.PlayerInfo.some(({ WinNum }) => WinNum >= needed);
  }
  const pairs = info.Round.find(({ Round }) => Round === round)?.AgainstInfo ?? [];
  return isShown ? pairs.some(({ Win }) => Win >= 0) : pairs.length > 0;
}
