/** One season, computed from its number and the clock: the zones, the score race, the knock-out and the final places. */

import { seededRandom } from '#look/maps/geometry/math';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { isUpper, ROUNDS, Stage, UPPER_ROUNDS, ZsSetting } from '#s/m/newAct/zszz/ids';
import { decideFight, type Outcome } from '#sandbox/features/fight';
import {
  attrs,
  CAST,
  type Combatant,
  ownTeam,
  type Person,
  type Player,
  person,
  slice,
  tables,
  teamOf,
} from '#sandbox/services';
import { ownId, whoIs } from '#sandbox/services/people';
import type { S2CBattlefieldReport, ZSBet, ZSReport, ZSScoreRank, ZSShow } from '#types/proto';
import { raceDays, sessionOf, shownRound, stageOf } from './calendar';

export const ZONES = [10_001, 20_001, 30_001];
/** Too few have signed up there. */
export const CLOSED_ZONE = 40_001;
export const QUALIFIERS = 32;

const ZONE_SIZE = 40;
const FIRST_STRANGER = 230_001;
const MATCHES_A_DAY = 8;
/** From this round on it takes two games to win. */
const LONG_FROM = 7;
const KEPT_SEASONS = 3;
/** How much of the gap between two contestants the arena takes away. */
const EVENING = 0.85;

/** What the player has done in a season. */
const newSeason = () => ({
  isSigned: false,
  zone: 0,
  wins: 0,
  losses: 0,
  best: 0,
  received: [] as number[],
  fights: [] as { record: ZSReport; report: S2CBattlefieldReport }[],
  bets: [] as ZSBet[],
  /** The notices that were told. */
  told: new Set<number>(),
  isRacePaid: false,
  isPaid: false,
  likes: {} as Record<number, number>,
  brackets: new Map<number, Bracket>(),
});

export interface Pair {
  ids: [a: number, b: number];
  /** 0 or 1. */
  win: number;
  /** Replays a game of the pairing. */
  games: (() => Outcome)[];
}

interface Bracket {
  /** From the top. */
  seeds: number[];
  /** By round. */
  rounds: Pair[][];
  /** Those who are still in the upper and in the lower bracket. */
  upper: number[];
  lower: number[];
}

const seasons = slice(() => new Map<number, ReturnType<typeof newSeason>>());

export function own(player: Player, session = sessionOf(player)) {
  const known = seasons(player);
  const season = known.get(session) ?? newSeason();
  known.set(session, season);
  for (const old of known.keys()) if (old <= session - KEPT_SEASONS) known.delete(old);
  return season;
}

let zoned: Person[][] | undefined;

/** The strongest are in the first zone. The cast comes from several servers. */
export function peopleOf(zone: number): readonly Person[] {
  const strangers = () =>
    Array.from({ length: ZONES.length * ZONE_SIZE - CAST.length }, (_, at) => person(FIRST_STRANGER + at));
  const sorted = () => [...CAST, ...strangers()].sort((a, b) => b.might - a.might);
  const cut = (all: Person[]) => ZONES.map((_, at) => all.slice(ZONE_SIZE * at, ZONE_SIZE * (at + 1)));
  zoned ??= cut(sorted());
  return zoned[ZONES.indexOf(zone)] ?? [];
}

/** The zone whose people are the player's equals. */
export function zoneFor(player: Player): number {
  const { FightValue } = attrs(player);
  const weakest = (zone: number) => peopleOf(zone).at(-1)?.FightValue ?? 0;
  return ZONES.find((zone) => FightValue >= weakest(zone)) ?? ZONES[ZONES.length - 1];
}

/** The player's zone once the zones are allocated, else 0. */
export function ownZone(player: Player, session = sessionOf(player)): number {
  const season = own(player, session);
  if (!season.isSigned || (session === sessionOf(player) && stageOf(player) < Stage.JifenPre1)) return 0;
  season.zone ||= zoneFor(player);
  return season.zone;
}

export function showOf(player: Player, userId: number): ZSShow {
  const { Show_Head: Head, Show_HeadFrame: HeadFrame, AreaName, Nick: Name, FightValue: Power } = whoIs(player, userId);
  return { Head, HeadFrame, AreaName, Name, Power };
}

const points = (wins: number, losses: number) =>
  wins * (tables.Cfg_ZSGodAttribute_Data[ZsSetting.winPoints]?.IntValue ?? 0) +
  losses * (tables.Cfg_ZSGodAttribute_Data[ZsSetting.lossPoints]?.IntValue ?? 0);

/** The score race of a zone as it stands now, best first. */
export function standings(player: Player, session: number, zone: number): ZSScoreRank[] {
  const played = Math.floor(MATCHES_A_DAY * raceDays(player, session));
  const people = peopleOf(zone);
  const others = people.map(({ UserId }, at) => {
    const random = seededRandom(session * 1000 + UserId);
    const skill = 0.75 - (0.5 * at) / people.length;
    const wins = Array.from({ length: played }, () => random()).filter((luck) => luck < skill).length;
    return { UserId, Win: wins, Score: points(wins, played - wins) };
  });
  const { wins, losses } = own(player, session);
  const isHere = ownZone(player, session) === zone;
  const self = isHere ? [{ UserId: ownId(player), Win: wins, Score: points(wins, losses) }] : [];
  return [...self, ...others]
    .filter(({ Score }) => Score > 0)
    .sort((a, b) => b.Score - a.Score || b.Win - a.Win)
    .map((entry, at) => ({ ...entry, Sort: at + 1, Show: showOf(player, entry.UserId) }));
}

/** The player's place and score in the own zone; 0 for none. */
export function ownPlace(player: Player, session = sessionOf(player)): { Sort: number; Score: number } {
  const zone = ownZone(player, session);
  const entry = zone ? standings(player, session, zone).find(({ UserId }) => UserId === ownId(player)) : undefined;
  return { Sort: entry?.Sort ?? 0, Score: entry?.Score ?? 0 };
}

/** Places from the top of a bracket in which the best meet last: 1, 32, 16, 17 ... */
function seedOrder(size: number): number[] {
  if (size === 1) return [0];
  return seedOrder(size / 2).flatMap((place) => [place, size - 1 - place]);
}

/** Brings two teams closer together, or the first would beat the last with one blow. */
function matched(teams: readonly Combatant[][]): Combatant[][] {
  const strengths = teams.map(([leader]) => leader.hp);
  return teams.map((team, at) => {
    const lift = Math.max(strengths[1 - at] / strengths[at], 1) ** EVENING;
    return team.map((unit) => ({ ...unit, hp: unit.hp * lift, atk: unit.atk * lift, def: unit.def * lift }));
  });
}

/** Whether the first has won, by seed and names: two others fight alike for every player. */
const knownWins = new Map<string, boolean>();

/** Plays pairs of one season. The player's team stays as it was at the first. */
function arbiter(player: Player, session: number) {
  let own: Combatant[] | undefined;
  const isOwn = (id: number) => id === ownId(player);
  const team = (id: number) => {
    if (!isOwn(id)) return teamOf(person(id));
    own ??= ownTeam(player);
    return own;
  };
  return (round: number, a: number, b: number): Pair => {
    // A report is told from the player's side.
    const [first, second] = isOwn(b) ? [b, a] : [a, b];
    let teams: Combatant[][] | undefined;
    const wins = [0, 0];
    const games: Pair['games'] = [];
    while (Math.max(...wins) < (round < LONG_FROM ? 1 : 2)) {
      const seed = session * 100_000 + round * 1000 + ((a + b) % 997) + games.length;
      const play = () => {
        teams ??= matched([team(first), team(second)]);
        const [allies, enemies] = teams;
        const outcome = decideFight(player, { kind: BATTLE_TYPE.Zszz_Taotai, allies, enemies, seed });
        outcome.report.WinUserId = outcome.won ? first : second;
        return outcome;
      };
      const key = `${seed} ${first} ${second}`;
      const hasWon = (isOwn(first) ? undefined : knownWins.get(key)) ?? play().won;
      if (!isOwn(first)) knownWins.set(key, hasWon);
      wins[(hasWon ? first : second) === a ? 0 : 1]++;
      games.push(play);
    }
    return { ids: [a, b], win: wins[0] > wins[1] ? 0 : 1, games };
  };
}

const winnerOf = ({ ids, win }: Pair) => ids[win];
const loserOf = ({ ids, win }: Pair) => ids[1 - win];

/** The losers of the upper bracket join those of the lower. Of an odd number the first sits out. */
function playRound(bracket: Bracket, round: number, play: (a: number, b: number) => Pair): void {
  let pairs: Pair[];
  if (round === ROUNDS) pairs = [play(bracket.upper[0], bracket.lower[0])];
  else if (isUpper(round)) {
    pairs = bracket.upper.flatMap((id, at, all) => (at % 2 ? [] : [play(id, all[at + 1])]));
    bracket.upper = pairs.map(winnerOf);
    bracket.lower.push(...pairs.map(loserOf));
  } else {
    const resting = bracket.lower.splice(0, bracket.lower.length % 2);
    const half = bracket.lower.length / 2;
    pairs = bracket.lower.slice(0, half).map((id, at) => play(id, bracket.lower[half + at]));
    bracket.lower = [...pairs.map(winnerOf), ...resting];
  }
  bracket.rounds[round] = pairs;
}

/** The pairings up to a round, those of the last with their outcome, which is not for all to know. */
export function bracketOf(player: Player, session: number, zone: number, upTo: number): Bracket {
  const { brackets } = own(player, session);
  let bracket = brackets.get(zone);
  if (!bracket) {
    const best = standings(player, session, zone).map(({ UserId }) => UserId);
    const seeds = seedOrder(QUALIFIERS).map((place) => best[place]);
    bracket = { seeds, upper: [...seeds], lower: [], rounds: [] };
    brackets.set(zone, bracket);
  }
  const play = arbiter(player, session);
  for (let round = Math.max(bracket.rounds.length, 1); round <= upTo; round++)
    playRound(bracket, round, (a, b) => play(round, a, b));
  return bracket;
}

/** What may be known of a zone's knock-out: winners only from their result phase on. */
export function againstInfo(player: Player, zone: number, roundNow: number) {
  const session = sessionOf(player);
  const shown = shownRound(player, session);
  if (!ZONES.includes(zone) || stageOf(player) < Stage.TaotaiPre) return { RegionId: zone };
  const { seeds, rounds } = bracketOf(player, session, zone, roundNow);
  const isWonBy = (id: number) => (round: number) =>
    round <= shown && rounds[round].some((pair) => winnerOf(pair) === id);
  return {
    RegionId: zone,
    PlayerInfo: seeds.map((UserId) => ({
      UserId,
      WinNum: UPPER_ROUNDS.filter(isWonBy(UserId)).length,
      PlayerShow: showOf(player, UserId),
    })),
    Round: rounds.flatMap((pairs, Round) => {
      if (isUpper(Round)) return [];
      const AgainstInfo = pairs.map(({ ids: [UserA, UserB], win }) => ({
        UserA,
        UserB,
        Win: Round <= shown ? win : -1,
      }));
      return [{ Round, AgainstInfo }];
    }),
  };
}

/** The final places of a season that is over: user ids with the furthest round of each, best first. */
export function finalPlaces(player: Player, session: number, zone: number): { id: number; round: number }[] {
  const { seeds, rounds } = bracketOf(player, session, zone, ROUNDS);
  const champion = winnerOf(rounds[ROUNDS][0]);
  const lastRound = (id: number) => rounds.findLastIndex((pairs) => pairs?.some(({ ids }) => ids.includes(id)));
  return seeds
    .map((id) => ({ id, round: id === champion ? ROUNDS + 1 : lastRound(id) }))
    .sort((a, b) => b.round - a.round || whoIs(player, b.id).FightValue - whoIs(player, a.id).FightValue);
}
