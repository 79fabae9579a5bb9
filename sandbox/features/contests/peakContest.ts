/** The peak contest: sign-up, the scene of the preliminaries, and the knock-out with its guesses and replays. */

import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapID } from '#m/cfg/mapKinds';
import { roundOf } from '#s/m/arena/topCpt/bracket';
import { MatchState, NBAActId, PeakNotice, PeakStage } from '#s/m/arena/topCpt/ids';
import { MatchFn } from '#s/m/match/ids';
import { Outcome } from '#s/m/result/kinds';
import type { TimedActivity } from '#sandbox/features/actCommon';
import { enterScene, leaveScene } from '#sandbox/features/sceneAids';
import type { Scene } from '#sandbox/scene/Scene';
import {
  amountsOf,
  appoint,
  CAST,
  feature,
  isFighting,
  isOpen,
  type Player,
  pay,
  person,
  ranking,
  reportPrize,
  secondsOf,
  slice,
  startFight,
  TAG,
  tables,
  timetable,
  whereIs,
} from '#sandbox/services';
import { faceOf, ownId, recordOf, type Who, whoIs } from '#sandbox/services/people';
import { CONTEST_TAG, PEAK_POINTS, PEAK_ROUND_PRIZE } from '#table/contests';
import { ITEM } from '#table/items';
import { ProtoId } from '#types/proto';
import * as knockOut from './knockOut';
import { afterFight, toldWhenOpen } from './shared';

const { contestOf, peak } = knockOut;
const ON_THE_MAP = 7;
const NEARBY = 4;
const MOST_TITLES = 6;
const COUNTDOWN_SECONDS = 3;
/** Time for the lobby to come. */
const NOTICE_DELAY_MS = 4000;

type Phase = keyof typeof PeakStage;

const week = timetable<Phase>({
  title: 'Peak contest',
  repeats: 7,
  query: { veteran: 1, peak: 'in' },
  phases: {
    before: '1 00:00',
    signUp: '1 10:00',
    signed: '5 22:00',
    preliminaries: '6 20:00',
    drawn: '6 20:20',
    lastSixteen: '7 20:00',
    lastEight: '7 20:05',
    lastFour: '7 20:10',
    final: '7 20:15',
    over: '7 20:20',
  },
  onPhase(player) {
    if (!isOpen(player, MatchFn.peak)) return;
    if (isInside(player) && stageOf(player) !== PeakStage.preliminaries) leave(player);
    tellAll(player);
    tellNotice(player);
  },
});

const ACTS = [
  [NBAActId.Act_NBA_1, 'signUp', 'signed'],
  [NBAActId.Act_NBA_2, 'preliminaries', 'drawn'],
  [NBAActId.Act_NBA_3, 'lastSixteen', 'over'],
] as const;

const told = slice(() => ({ score: '', nearby: '' }));

const stageOf = (player: Player) => PeakStage[week.at(player).phase];
/** From 0; below that before the knock-out. */
const roundNow = (player: Player) => stageOf(player) - PeakStage.lastSixteen;
const isInside = (player: Player) => whereIs(player).mapId === MapID.TCBat;
const pendingPair = (player: Player) =>
  contestOf(player).isEntrusted ? -1 : knockOut.ownPair(player, roundNow(player));

/** Brings the contest up to the clock. */
function catchUp(player: Player): void {
  const own = peak(player);
  const { round } = week.at(player);
  if (own.week !== round) {
    if (own.contest.isSigned) knockOut.finish(player);
    own.week = round;
    own.contest = knockOut.newContest();
  }
  if (stageOf(player) === PeakStage.over) knockOut.finish(player);
  else if (stageOf(player) >= PeakStage.drawn) knockOut.playUpTo(player, roundNow(player));
}

function isDue(player: Player): boolean {
  const { isSigned, isEntrusted } = contestOf(player);
  return stageOf(player) === PeakStage.preliminaries ? isSigned && !isEntrusted : pendingPair(player) >= 0;
}

function tellCount(player: Player): void {
  const { isSigned } = contestOf(player);
  const others = stageOf(player) === PeakStage.before ? 0 : knockOut.RIVALS;
  player.send(ProtoId.S2CNBASignCount_ID, { Count: others + Number(isSigned), Self: isSigned });
}

const playerOf = (who: Who) => ({ UserId: who.UserId, FV: who.FightValue, ...faceOf(who) });

function tellFinals(player: Player): void {
  const { players, pairs } = contestOf(player);
  player.send(ProtoId.S2CNBAFinalData_ID, {
    Players: players.map((id) => playerOf(whoIs(player, id))),
    Pairs: pairs.map(({ Winner, Guess, report }) => ({ Winner, Guess, HasReplay: Boolean(report) })),
  });
}

function tellMatch(player: Player): void {
  const pair = pendingPair(player);
  if (pair < 0) return void player.send(ProtoId.S2CNBAMatch_ID, { State: MatchState.over });
  const isReady = contestOf(player).readyFor === pair;
  player.send(ProtoId.S2CNBAMatch_ID, {
    State: isReady ? MatchState.starting : MatchState.waiting,
    SelfReady: isReady,
    TargetReady: isReady,
    EndTime: isReady ? secondsOf(player) + COUNTDOWN_SECONDS : week.at(player).until,
    Target: playerOf(person(knockOut.fightOf(player, pair).ids[1])),
  });
}

function tellAll(player: Player): void {
  catchUp(player);
  const Auto = Number(contestOf(player).isEntrusted);
  tellCount(player);
  player.send(ProtoId.S2CNBAState_ID, { State: stageOf(player), Auto, Due: isDue(player) });
  if (stageOf(player) < PeakStage.drawn) return;
  tellFinals(player);
  tellMatch(player);
}

const tellNotice = (player: Player) => afterFight(player, () => notify(player));

/** Only those who have a part in a stage hear of it. */
function notify(player: Player): void {
  const stage = stageOf(player);
  const isFinalist = contestOf(player).players.includes(ownId(player));
  const send = (Stage: PeakNotice) => player.send(ProtoId.S2CNBANotice_ID, { Stage, FightTime: week.at(player).until });
  if (isInside(player)) return;
  if (isDue(player)) send(stage === PeakStage.preliminaries ? PeakNotice.preliminaries : PeakNotice.due);
  else if (isFinalist && stage === PeakStage.drawn) send(PeakNotice.drawn);
  else if (isFinalist && stage === PeakStage.over) send(PeakNotice.over);
}

function signUp(player: Player): number {
  if (!isOpen(player, MatchFn.peak) || stageOf(player) !== PeakStage.signUp) return TAG.closed;
  if (contestOf(player).isSigned) return CONTEST_TAG.signed;
  if (knockOut.RIVALS >= Number(tables.Cfg_Config_NBA_Data.MaxPlayers)) return CONTEST_TAG.full;
  contestOf(player).isSigned = true;
  tellAll(player);
  return TAG.done;
}

function entrust(player: Player): number {
  const contest = contestOf(player);
  if (!isOpen(player, MatchFn.peak) || stageOf(player) === PeakStage.over || contest.isEntrusted) return TAG.closed;
  if (stageOf(player) > PeakStage.signUp && !contest.isSigned) return CONTEST_TAG.unsigned;
  if (knockOut.isOut(player)) return CONTEST_TAG.out;
  const Tag = pay(player, tables.Cfg_Config_NBA_Data.AutoCost);
  if (Tag) return Tag;
  contest.isSigned = contest.isEntrusted = true;
  tellAll(player);
  return TAG.done;
}

function join(player: Player): number {
  if (!contestOf(player).isSigned) return CONTEST_TAG.unsigned;
  if (contestOf(player).isEntrusted) return TAG.closed;
  Object.assign(told(player), { score: '', nearby: '' });
  enterScene(player, MapID.TCBat);
  return TAG.done;
}

function leave(player: Player): number {
  if (!isInside(player)) return TAG.failed;
  player.send(ProtoId.S2CNearbyTarget_ID, {});
  leaveScene(player);
  return TAG.done;
}

function tellScene({ player, members }: Scene): void {
  knockOut.addScore(player, ownId(player), 0);
  const score = { Score: contestOf(player).scores.get(ownId(player)), Rank: knockOut.ownPlace(player) };
  const Items = members
    .filter(({ who, health }) => who && health)
    .slice(0, NEARBY)
    .map(({ id }) => ({ Id: id }));
  const now = { score: JSON.stringify(score), nearby: JSON.stringify(Items) };
  if (now.score !== told(player).score) player.send(ProtoId.S2CNBAPreScore_ID, score);
  if (now.nearby !== told(player).nearby) player.send(ProtoId.S2CNearbyTarget_ID, { State: 1, Items });
  Object.assign(told(player), now);
}

function fightPair(player: Player, pair: number): void {
  if (pendingPair(player) !== pair) return;
  const { fight, end } = knockOut.fightOf(player, pair);
  const started = startFight(player, {
    ...fight,
    onEnd({ won, report }) {
      tellAll(player);
      player.send(ProtoId.S2CNBAFinalResult_ID, { PrizeId: knockOut.ownPrizeId(player) });
      const outcome = { Type: won ? Outcome.win : Outcome.loss, FBType: fight.kind, Idx: report.Idx };
      reportPrize(player, outcome, won ? amountsOf(PEAK_ROUND_PRIZE) : []);
    },
  });
  if (!started) return void appoint(player, 1, () => fightPair(player, pair));
  // Booked at once, so that the round cannot end on another outcome while this one is being played.
  end(started);
  tellMatch(player);
}

function getReady(player: Player): void {
  const pair = pendingPair(player);
  if (pair < 0) return void player.send(ProtoId.S2CNBAMatch_ID, { Tag: TAG.closed });
  const isNew = contestOf(player).readyFor !== pair;
  contestOf(player).readyFor = pair;
  tellMatch(player);
  if (!isNew) return;
  // Whoever is ready in the round's last seconds fights before it ends.
  const seconds = Math.min(COUNTDOWN_SECONDS, week.at(player).until - 1 - secondsOf(player));
  if (seconds > 0) appoint(player, seconds, () => fightPair(player, pair));
  else fightPair(player, pair);
}

function guess(player: Player, at: number, userId: number): number {
  const { pairs } = contestOf(player);
  const ids = knockOut.sides(player, at);
  const isOpenPair = pairs[at] && !pairs[at].Winner && ids.every(Boolean) && !ids.includes(ownId(player));
  const hasGuessed = pairs.some(({ Guess }, pair) => Guess && roundOf(pair) === roundOf(at));
  if (!isOpenPair || hasGuessed || !ids.includes(userId)) return CONTEST_TAG.noGuess;
  const Tag = pay(player, { IId: ITEM.ingot, N: tables.Cfg_NBAGuessPrize_Data[roundOf(at)].Cost });
  if (!Tag) pairs[at].Guess = userId;
  tellFinals(player);
  return Tag;
}

function hallOfFame(player: Player) {
  const titlesOf = (userId: number) => peak(player).champions.filter((id) => id === userId).length;
  const { places, own } = ranking(player, {
    own: titlesOf(ownId(player)),
    others: (who) => Math.floor(MOST_TITLES * who.might ** 6) + titlesOf(who.UserId),
    people: CAST,
  });
  const List = places.map(({ who, R, SortValue }) => ({ ...playerOf(who), Rank: R, Times: SortValue }));
  return { List, MyRank: own.R, MyTimes: own.SortValue };
}

const timedActivities = ACTS.map(([actId, from, until]): [number, TimedActivity] => [
  actId,
  {
    round: (player) => ({ Start: week.at(player).starts[from], End: week.at(player).starts[until] }),
    functionId: MatchFn.peak,
    ...(actId === NBAActId.Act_NBA_2 && { join, leave }),
  },
]);

export default feature({
  client: 's/m/arena/topCpt',
  ...toldWhenOpen(MatchFn.peak, tellAll),
  timetables: [week],
  visits: [{ title: 'Peak contest: not signed up yet', query: { veteran: 1, now: '2025-06-04T12:00' } }],
  onVisit(player, query) {
    if (query.peak !== 'in' || contestOf(player).isSigned || stageOf(player) <= PeakStage.signUp) return;
    const contest = { ...knockOut.newContest(), isSigned: true };
    Object.assign(peak(player), { week: week.at(player).round, contest });
    if (stageOf(player) < PeakStage.drawn) return;
    knockOut.addScore(player, ownId(player), 10 * PEAK_POINTS.win);
    contest.isEntrusted = true;
    catchUp(player);
    contest.isEntrusted = false;
  },
  onEnter(player) {
    if (isInside(player) && stageOf(player) !== PeakStage.preliminaries) leave(player);
    if (isDue(player)) player.after(NOTICE_DELAY_MS, () => tellNotice(player));
  },
  onLeave: (player) => void Object.assign(told(player), { score: '', nearby: '' }),
  scenes: [
    {
      maps: [MapID.TCBat],
      fights: BATTLE_TYPE.DFJJ_Score,
      duels: BATTLE_TYPE.DFJJ_Score,
      reviveAfter: 10,
      people: (player) =>
        knockOut
          .standings(player)
          .filter(([id]) => id !== ownId(player))
          .slice(-ON_THE_MAP)
          .map(([id]) => person(id)),
      attacks: () => true,
      onDuel({ player }, winner, loser) {
        if (stageOf(player) !== PeakStage.preliminaries) return;
        knockOut.addScore(player, winner.id, PEAK_POINTS.win);
        knockOut.addScore(player, loser.id, PEAK_POINTS.loss);
      },
      onChange: tellScene,
    },
  ],
  // Each place has a prize of its own. What the calendar shows is the champion's.
  partIn: ACTS.map(([actId]) => actId),
  timedActivities: Object.fromEntries(timedActivities),
  answers: {
    C2SNBASignCount: tellCount,
    C2SNBAFinalData: tellFinals,
    C2SNBAMatch: getReady,
    C2SNBASign: (player, _, respond) => respond({ Tag: signUp(player) }),
    C2SNBAAuto: (player, _, respond) => respond({ Tag: entrust(player) }),
    C2SNBAFrame: (player, _, respond) => respond(hallOfFame(player)),
    C2SNBAGuess: (player, { Pair, UserId }, respond) => respond({ Tag: guess(player, Pair, UserId) }),
    C2SNBALastWin(player, _, respond) {
      const champion = peak(player).champions.at(-1) ?? CAST[2].UserId;
      respond(recordOf(whoIs(player, champion)));
    },
    C2SNBAReplay(player, { Pair }, respond) {
      const { report, Winner } = contestOf(player).pairs[Pair] ?? {};
      const Tag = isFighting(player) ? CONTEST_TAG.fighting : report ? TAG.done : TAG.failed;
      respond({ Tag });
      if (Tag) return;
      player.followReply();
      player.send(ProtoId.S2CBattlefieldReport_ID, { ...report, T: BATTLE_TYPE.DFJJ_REPLAY, WinUserId: Winner });
    },
  },
});
