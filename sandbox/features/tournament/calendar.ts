/** When a season's stages and the rounds of its knock-out begin. One season takes a week. */
import { FinState, ROUNDS, Stage } from '#s/m/newAct/zszz/ids';
import { type Moment, type Player, timetable } from '#sandbox/services';

/** The seconds of a round's phases. */
export const PHASES = { bet: 300, fight: 180, show: 120 };
/** The last round of the first day. */
export const FIRST_DAY_ENDS = 8;

const FIRST_SESSION = 2879;
const QUERY = { veteran: 1 };
const MINUTES = { round: 10, fight: 5, show: 8 };

export const stages = timetable<keyof typeof Stage>({
  title: 'Tournament',
  repeats: 7,
  query: QUERY,
  phases: {
    Unopen: '1 00:00',
    Join: '1 08:00',
    Allocate: '2 08:00',
    JifenPre1: '2 09:00',
    Jifen1: '2 10:00',
    JifenPre2: '2 22:00',
    Jifen2: '3 10:00',
    JifenPre3: '3 22:00',
    Jifen3: '4 10:00',
    TaotaiPre: '4 22:00',
    Taotai: '5 20:00',
    TaotaiPre2: '5 21:20',
    Taotai2: '6 20:00',
    Over: '6 20:50',
  },
});

const clock = (day: number, minutes: number) =>
  `${day} ${20 + Math.floor(minutes / 60)}:${String(minutes % 60).padStart(2, '0')}`;

/** By "3 Bet": the round and its phase. "soon" comes half an hour before each day. */
function roundPhases(): Record<string, string> {
  const phases: Record<string, string> = { idle: '1 00:00', soon: '5 19:30', 'soon again': '6 19:30' };
  for (let round = 1; round <= ROUNDS; round++) {
    const isFirstDay = round <= FIRST_DAY_ENDS;
    const start = MINUTES.round * (round - 1 - (isFirstDay ? 0 : FIRST_DAY_ENDS));
    const at = (minutes: number) => clock(isFirstDay ? 5 : 6, start + minutes);
    Object.assign(phases, {
      [`${round} Bet`]: at(0),
      [`${round} Fight`]: at(MINUTES.fight),
      [`${round} FShow`]: at(MINUTES.show),
    });
  }
  return phases;
}

export const rounds = timetable({ title: 'Tournament round', repeats: 7, query: QUERY, phases: roundPhases() });
// An upper round, a lower one and the final stand for all; the others have a notice.
const SHOWN = /: ((3|4|13) |7 Bet|soon$)/;
rounds.visits = rounds.visits
  .filter(({ title }) => SHOWN.test(title))
  .flatMap(({ title, query }) => [
    { title, query },
    { title: `${title}, as a spectator`, query: { ...query, tournament: 'watch' } },
  ]);

export const sessionOf = (player: Player) => stages.at(player).round - FIRST_SESSION;
export const stageOf = (player: Player) => Stage[stages.at(player).phase];

export interface RoundClock {
  /** 0 before the first. */
  round: number;
  start: number;
  state: FinState;
}

export function roundOf(player: Player, now: Moment<string> = rounds.at(player)): RoundClock {
  const [name, state] = now.phase.split(' ');
  const round = Number(name);
  if (round) return { round, start: now.starts[`${name} Bet`], state: FinState[state as keyof typeof FinState] };
  if (now.phase !== 'soon again') return { round: 0, start: 0, state: FinState.Ahead };
  return { round: FIRST_DAY_ENDS, start: now.starts[`${FIRST_DAY_ENDS} Bet`], state: FinState.FShow };
}

/** The last round whose winners may be told. */
export function shownRound(player: Player, session: number): number {
  if (session < sessionOf(player)) return ROUNDS;
  const { round, state } = roundOf(player);
  return state === FinState.FShow ? round : Math.max(round - 1, 0);
}

/** How much of the score race is over, from 0 to 3 days. */
export function raceDays(player: Player, session: number): number {
  if (session < sessionOf(player)) return 3;
  const { starts, phase } = stages.at(player);
  const now = player.now() / 1000;
  const share = (from: number, until: number) => Math.min(Math.max((now - from) / (until - from), 0), 1);
  if (phase === 'Unopen') return 0;
  return (
    share(starts.Jifen1, starts.JifenPre2) +
    share(starts.Jifen2, starts.JifenPre3) +
    share(starts.Jifen3, starts.TaotaiPre)
  );
}

export function stateRecord(player: Player) {
  const { starts } = stages.at(player);
  return {
    SignUpStart: starts.Join,
    SignUpEnd: starts.Allocate,
    AllocationTime: starts.JifenPre1,
    Pre1Start: starts.Jifen1,
    Pre1End: starts.JifenPre2,
    Pre2Start: starts.Jifen2,
    Pre2End: starts.JifenPre3,
    Pre3Start: starts.Jifen3,
    Pre3End: starts.TaotaiPre,
    Final1Start: starts.Taotai,
    Final1End: starts.TaotaiPre2,
    Final2Start: starts.Taotai2,
    Final2End: starts.Over,
    Final1Round: FIRST_DAY_ENDS,
    Session: sessionOf(player),
    BetInterval: PHASES.bet,
    FightInterval: PHASES.fight,
    ResultShowInterval: PHASES.show,
  };
}
