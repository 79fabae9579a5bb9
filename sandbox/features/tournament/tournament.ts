/** The season tournament: sign-up, score race, knock-out with bets, and the champions. Its rules are beside it. */

import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { toAttrLists } from '#m/mgr/RoleMD';
import { ActivityId, Area, ENTRANCE_KIND } from '#s/m/activy/kinds';
import { FUNCTION } from '#s/m/main/functionIds';
import { FinState, ReportType, Stage, ZSZZ_COIN, ZsAttr, ZsNotice, ZsSetting } from '#s/m/newAct/zszz/ids';
import { afterFight, toldWhenOpen } from '#sandbox/features/contests/shared';
import { holdSpoils } from '#sandbox/features/prize';
import { isInGame } from '#sandbox/features/role';
import {
  activity,
  amountsOf,
  attrs,
  daily,
  draw,
  feature,
  grant,
  isFighting,
  isOpen,
  isVeteran,
  luck,
  matchesFor,
  type Player,
  pay,
  postMail,
  prizes,
  rowsOf,
  secondsOf,
  setAttrs,
  shownAttrs,
  slice,
  startFight,
  TAG,
  tables,
  teamOf,
} from '#sandbox/services';
import { ownId, whoIs } from '#sandbox/services/people';
import { ITEM } from '#table/items';
import { RACE_PRIZE, TOURNAMENT_LEVEL, TOURNAMENT_TAG } from '#table/tournament';
import { type C2SZsBet, ProtoId, type S2CBattlefieldReport, type Sent, type ZSBet } from '#types/proto';
import * as calendar from './calendar';
import * as season from './season';

const { own, ownZone } = season;
const { sessionOf, stageOf } = calendar;
const CHANNEL = 1;
/** The login has enough to tell. */
const NOTICE_DELAY_MS = 60_000;
/**
 * The client gets the rival and the new score first, and the fight itself this much later.
 */
const FIGHT_DELAY_MS = 2500;
const RETRY_MS = 500;
/**
 * Together with the pause between tries, a match waits up to 10 times 500 ms, five seconds, for a
 * running fight.
 */
const MOST_TRIES = 10;
const EQUALS = 6;
const KEPT_FIGHTS = 20;
const TOP = 3;
/**
 * Seasons before the current one that are still told; the season module keeps the records of three
 * seasons, which covers them.
 */
const PAST_SEASONS = 2;
/** A finalist's race. */
const GOOD_RACE = { wins: 26, losses: 4, best: 3 };
/**
 * Lowest and highest level by zone, in the order of ZONES with the closed zone last. They are only
 * told to the client: zoneFor allocates by fight value.
 */
const LEVELS = [
  [301, 1010],
  [101, 210],
  [1, 10],
  [1, 10],
];

export const today = daily(() => ({ matches: 0 }));
/**
 * A missing row counts as 0, which for the revives or the matches a day means that every match is
 * refused.
 */
const settingOf = (id: ZsSetting) => tables.Cfg_ZSGodAttribute_Data[id]?.IntValue ?? 0;
const goodsOf = (group: number) => tables.Cfg_ZS_RewardGroup_AwardId[group]?.[0]?.ShowPrize ?? '';
const isRaceDay = (player: Player) => [Stage.Jifen1, Stage.Jifen2, Stage.Jifen3].includes(stageOf(player));
/**
 * Someone who has signed up becomes a contestant only when the zones are allocated; until then
 * ownZone gives 0.
 */
const isContestant = (player: Player) => ownZone(player) > 0;
/** The newest season that is over. */
const newestOver = (player: Player) => sessionOf(player) - (stageOf(player) === Stage.Over ? 0 : 1);

// The season

function tellState(player: Player): void {
  // Stages are compared by number here and below, so the numbers of Stage have to rise in the
  // order in which the stages come.
  const isAllocated = stageOf(player) >= Stage.JifenPre1;
  const Regions = [...season.ZONES, season.CLOSED_ZONE].map((RegionId, at) => ({
    RegionId,
    Open: Number(isAllocated && RegionId !== season.CLOSED_ZONE),
    LevelMin: LEVELS[at][0],
    LevelMax: LEVELS[at][1],
  }));
  const open = { PlayerOpenDay: 1, PlayerOpenLevel: TOURNAMENT_LEVEL, ChannelId: CHANNEL };
  player.send(ProtoId.S2CZSStateInfo_ID, { Cfg: { ...calendar.stateRecord(player), ...open, Regions } });
}

/**
 * Asking for the zone also fixes it: the first call after the allocation stores it in the season,
 * and a later change of fight value no longer moves the player.
 */
const tellZone = (player: Player) => player.send(ProtoId.P2CZSRegionInfo_ID, { RegionId: ownZone(player) });

function signUp(player: Player): number {
  if (!isOpen(player, FUNCTION.godsWar) || stageOf(player) !== Stage.Join) return TAG.closed;
  if (own(player).isSigned) return TOURNAMENT_TAG.signed;
  own(player).isSigned = true;
  return TAG.done;
}

// The score race

function counters(player: Player) {
  const { wins, losses, best } = own(player);
  return {
    MatchTimes: today(player).matches,
    FailTimes: losses,
    WinTimes: wins,
    MaxSort: best,
    Power: attrs(player).FightValue,
  };
}

function tellRace(player: Player): void {
  player.send(ProtoId.S2CZSScoreRaceInfo_ID, { ...counters(player), ReceivedReward: own(player).received });
}

/**
 * Gives the reason against a match, or TAG.done, which is falsy, so that the caller can go on with
 * its own check. Losses add up over the whole season, while matches are counted by day.
 */
function matchRefusal(player: Player): number {
  if (!isContestant(player)) return TOURNAMENT_TAG.unsigned;
  if (!isRaceDay(player)) return TAG.closed;
  if (own(player).losses >= settingOf(ZsSetting.revives)) return TOURNAMENT_TAG.noRevives;
  return today(player).matches >= settingOf(ZsSetting.matchesADay) ? TOURNAMENT_TAG.noMatches : TAG.done;
}

/** A fight on the field that is about to end is waited for. */
function match(player: Player, tries = MOST_TRIES): void {
  // All conditions are checked anew on each try, because the stage or the day may change during
  // the wait. A fight that still runs when no tries are left becomes a refusal.
  const refusal = matchRefusal(player) || (isFighting(player) && tries === 0 ? TOURNAMENT_TAG.busy : TAG.done);
  if (refusal) return void player.send(ProtoId.S2CZSScoreRaceMatch_ID, { Tag: refusal });
  if (isFighting(player)) return void player.after(RETRY_MS, () => match(player, tries - 1));
  // Rivals come from the player's own zone, so the two stand in the same table of scores.
  const equals = matchesFor(attrs(player).FightValue, EQUALS, season.peopleOf(ownZone(player)));
  const rival = draw(luck(player, 'tournament'), equals);
  startFight(player, {
    kind: BATTLE_TYPE.Zszz_Jifen,
    enemies: teamOf(rival),
    // The outcome goes to bookMatch, which sends the report itself once the result is booked.
    send: ({ won, report }) => bookMatch(player, rival.UserId, won, report),
  });
}

function bookMatch(player: Player, rivalId: number, won: boolean, report: S2CBattlefieldReport): void {
  const state = own(player);
  // The counters go up before the place is looked up, since the standings compute the player's
  // score from wins and losses.
  today(player).matches++;
  state[won ? 'wins' : 'losses']++;
  const { Sort, Score } = season.ownPlace(player);
  // A smaller place is better, but 0 means none yet and must not win the comparison: from 0, place
  // 12 gives 12, then 15 leaves 12, and 9 gives 9.
  state.best = state.best ? Math.min(state.best, Sort) : Sort;
  const record = {
    ReportId: `${sessionOf(player)}-${report.Idx}`,
    UserIdA: ownId(player),
    UserIdB: rivalId,
    Win: won ? 0 : 1,
    ShowA: season.showOf(player, ownId(player)),
    ShowB: season.showOf(player, rivalId),
    Time: secondsOf(player),
    Score: settingOf(won ? ZsSetting.winPoints : ZsSetting.lossPoints),
  };
  // Newest first. A fight that drops off the end takes its report with it, and a later request for
  // it finds none.
  state.fights = [{ record, report }, ...state.fights].slice(0, KEPT_FIGHTS);
  const Role = { UserId: rivalId, Show: record.ShowB };
  player.send(ProtoId.S2CZSScoreRaceMatch_ID, { ...counters(player), MySort: Sort, Score, Role });
  const prize = amountsOf(won ? RACE_PRIZE.won : RACE_PRIZE.lost);
  holdSpoils(player, prize);
  const Prize = prize.map(({ IId, N }) => ({ ItemId: IId, ItemNum: N }));
  player.after(FIGHT_DELAY_MS, () => player.send(ProtoId.P2CFightInit_ID, { Report: report, Prize }));
}

const targets = prizes({
  name: '诸神之战参与奖励',
  period: sessionOf,
  // From the allocation until the knock-out is prepared, so targets can also be claimed in the
  // pauses between the race days.
  isOpen: (player) => stageOf(player) >= Stage.JifenPre1 && stageOf(player) < Stage.TaotaiPre,
  reached(player) {
    const { wins, losses } = own(player);
    // Type 1 counts wins, any other type counts fights. With 5 wins and 3 losses, a target of type
    // 1 is reached up to 5 and the others up to 8.
    return rowsOf(tables.Cfg_ZSScorePrize_Data)
      .filter(({ CounterType, Param }) => (CounterType === 1 ? wins : wins + losses) >= Param)
      .map(({ ID, Prize }) => ({ Id: ID, Prize }));
  },
  // Prize is the number of a reward group here, not the goods themselves.
  goods: (_, { Prize }) => goodsOf(Prize),
  taken: (player) => own(player).received,
  take: (player, ids) => void own(player).received.push(...ids),
});

// The knock-out

function tellRound(player: Player): void {
  const { round, start } = calendar.roundOf(player);
  if (round) player.send(ProtoId.S2CZSFinStateNotice_ID, { Round: round, StartTime: start });
}

function tellBestRank(player: Player): void {
  // The last round in which the player was paired, whether won or lost; 0 without a zone or before
  // a round may be shown. Someone outside the qualifiers is not found and gives -1, which is
  // raised to 0 below.
  const furthest = (session: number) => {
    const zone = ownZone(player, session);
    const upTo = calendar.shownRound(player, session);
    if (!zone || !upTo) return 0;
    const { rounds } = season.bracketOf(player, session, zone, upTo);
    // The bracket may already be played further than may be told, so the rounds are limited once
    // more. Rounds count from 1, which leaves the first entry without pairs.
    return rounds.findLastIndex(
      (pairs, round) => round <= upTo && pairs?.some(({ ids }) => ids.includes(ownId(player))),
    );
  };
  // The current season comes first, as MyRank is taken from there and BestRank from all three.
  const all = [0, 1, PAST_SEASONS].map((ago) => Math.max(furthest(sessionOf(player) - ago), 0));
  player.send(ProtoId.S2CZsFinBestRank_ID, { MyRank: all[0], BestRank: Math.max(...all) });
}

/**
 * Only rounds that have begun, in the current season. The pairs already hold their winner during
 * the bets, so callers must not send it before the round is shown.
 */
const pairsIn = (player: Player, zone: number, round: number) =>
  round > 0 && round <= calendar.roundOf(player).round && season.ZONES.includes(zone)
    ? season.bracketOf(player, sessionOf(player), zone, round).rounds[round]
    : [];

/** The stronger has more support. It moves with the crowd, and a little with the own bet. */
function rateOf(player: Player, round: number, [a, b]: readonly [number, number]): number {
  const powers = [a, b].map((id) => whoIs(player, id).FightValue);
  // Fight values of 600 and 400 give a share of 0.6 and thus a rate of about 60, before the crowd
  // and the bet move it.
  const share = powers[0] / (powers[0] + powers[1]);
  // Swings by up to 4 points either way, once in about 126 seconds. The user id shifts the wave,
  // so that the pairs do not all move in step.
  const crowd = 4 * Math.sin(secondsOf(player) / 20 + a);
  const bet = own(player).bets.find((each) => each.Round === round && each.UserIdA === a && each.UserIdB === b);
  const pull = bet ? (bet.BetUserId === a ? 3 : -3) : 0;
  // Neither side falls below 5 or rises above 95, however unequal the two are.
  return Math.round(Math.min(Math.max(100 * share + crowd + pull, 5), 95));
}

function bet(
  player: Player,
  { RegionId, Round, UserIdA, UserIdB, BetUserId, BetValue }: C2SZsBet,
): Sent<ZSBet> | number {
  const { round, state } = calendar.roundOf(player);
  // Contestants may not bet, so those who hold bets have no zone. settle relies on this order of
  // things when it looks at the bets first.
  if (isContestant(player)) return TOURNAMENT_TAG.contestant;
  // The two may be named in either order. The same id twice would also match the pair, which is
  // why the next line compares them.
  const pair = pairsIn(player, RegionId, Round).find(({ ids }) => ids.includes(UserIdA) && ids.includes(UserIdB));
  const isOffered = pair && Round === round && state === FinState.Bet && UserIdA !== UserIdB;
  // Written as a negation so that a missing value or NaN is refused as well.
  if (!isOffered || !pair.ids.includes(BetUserId) || !(BetValue > 0)) return TOURNAMENT_TAG.noBet;
  // From here on the pair's own order counts. settleBets looks for the bet by that order and would
  // not find one stored the other way round.
  const [a, b] = pair.ids;
  const isSame = (each: ZSBet) => each.Round === Round && each.UserIdA === a && each.UserIdB === b;
  if (own(player).bets.some(isSame)) return TOURNAMENT_TAG.hasBet;
  // Payment comes last, after every other check, so a refused bet costs nothing.
  const refusal = pay(player, { IId: ZSZZ_COIN, N: BetValue });
  if (refusal) return refusal;
  // A Win of -1 marks the bet as open until settleBets writes 0 or 1.
  const booked = { RegionId, Round, UserIdA: a, UserIdB: b, BetUserId, BetValue, Win: -1 };
  own(player).bets.push(booked);
  return booked;
}

function settleBets(player: Player, session: number): void {
  const shown = calendar.shownRound(player, session);
  // Open bets on rounds whose winners may be told. For a past season shownRound gives the last
  // round, so whatever was left open is settled then.
  const due = own(player, session).bets.filter(({ Win, Round }) => Win < 0 && Round <= shown);
  for (const each of due) {
    const { rounds } = season.bracketOf(player, session, each.RegionId, each.Round);
    const pair = rounds[each.Round].find(({ ids }) => ids[0] === each.UserIdA && ids[1] === each.UserIdB);
    // Written before the mail, and for lost bets too, so the next call no longer finds this one
    // among the open.
    each.Win = pair?.win ?? 0;
    if ((each.Win ? each.UserIdB : each.UserIdA) !== each.BetUserId) continue;
    // The ratio is in ten-thousandths and the gain is rounded down. At a ratio of 5000, a bet of
    // 150 gains 75, and the mail brings 225 with the stake.
    const gain = Math.floor((each.BetValue * settingOf(ZsSetting.betRatio)) / 10_000);
    postMail(player, {
      title: '诸神之战竞猜成功',
      text: `你在${tables.Cfg_ZSFinalState_Data[each.Round]?.StateName}支持的选手获胜了，请查收附件。`,
      goods: `${ZSZZ_COIN}:${each.BetValue + gain}`,
    });
  }
  if (due.length) player.send(ProtoId.S2CZsBetInfo_ID, { Bets: own(player).bets });
}

// Prizes and champions

function payRace(player: Player, session: number): void {
  const { Sort } = season.ownPlace(player, session);
  const row = rowsOf(tables.Cfg_ZSScoreRankPrize_Data).find(
    ({ RankMin, RankMax }) => Sort >= RankMin && Sort <= RankMax,
  );
  // A place that no row covers gets no mail; settle has marked the race as paid all the same and
  // does not try again.
  if (!row) return;
  const text = `你在本赛季积分赛中排名第${Sort}名，请查收奖励。`;
  postMail(player, { title: '诸神之战积分赛奖励', text, goods: goodsOf(row.Prize) });
}

function payFinals(player: Player, session: number): void {
  // Only those seeded into the bracket have a final place. A contestant who missed the knock-out
  // is not found here and gets no mail.
  const place = season.finalPlaces(player, session, ownZone(player, session)).find(({ id }) => id === ownId(player));
  // The first row that fits is taken, so the rows have to run from the furthest round down. The
  // champion counts as one round beyond the last.
  const row = place && tables.Cfg_ZSFinalPrize_Data.find(({ Round }) => place.round >= Round);
  if (!row) return;
  const text = `你在本赛季淘汰赛中获得${row.Name}，请查收奖励。`;
  postMail(player, { title: '诸神之战淘汰赛奖励', text, goods: goodsOf(row.Prize) });
}

/** Pays what has been decided since the last look, also in a season that is over. */
function settle(player: Player): void {
  const session = sessionOf(player);
  // The season before is looked at too, for a player who was away when it ended.
  for (const each of [session - 1, session]) {
    const state = own(player, each);
    const isOver = each < session || stageOf(player) === Stage.Over;
    // Comes before the check of the zone, because bets belong to spectators, who have none.
    settleBets(player, each);
    if (!ownZone(player, each)) continue;
    if (!state.isRacePaid && (isOver || stageOf(player) >= Stage.TaotaiPre)) {
      // Each flag is set before its payment. This function runs at every phase and at each visit,
      // and the flags keep a prize from being mailed twice.
      state.isRacePaid = true;
      payRace(player, each);
    }
    if (!state.isPaid && isOver) {
      state.isPaid = true;
      payFinals(player, each);
      // Those of earlier seasons wait as well.
      setAttrs(player, { ZhuShenSessionAward: attrs(player).ZhuShenSessionAward + 1 });
    }
  }
}

function attributesOf(player: Player, userId: number) {
  const who = whoIs(player, userId);
  const { A, B } = toAttrLists(shownAttrs(who));
  const numbers = { userId, head: who.Show_Head, frame: who.Show_HeadFrame, power: who.FightValue };
  const texts = { name: who.Nick, world: who.WorldName, area: who.AreaName, sect: who.SectName };
  // The names of the values are looked up in ZsAttr for their numbers, so a key added above must
  // have the same name there.
  const keyed = <V>(values: Record<string, V>) =>
    Object.entries(values).map(([name, v]) => ({ k: ZsAttr[name as keyof typeof ZsAttr], v }));
  return { IntAttr: [...A, ...keyed(numbers)], StrAttr: [...B, ...keyed(texts)] };
}

function hallOf(player: Player, session: number, zone: number) {
  const newest = newestOver(player);
  // A season that still runs is refused, since finalPlaces would play it to the end and tell its
  // champion early.
  if (session > newest || session <= newest - 1 - PAST_SEASONS || !season.ZONES.includes(zone)) return [];
  // Only the top three have fans: a base of 200, 150 or 100 by place, a fixed number from 0 to 89
  // by user id, and the player's own likes. User 11 in first place has 77 + 200 = 277.
  return season.finalPlaces(player, session, zone).map(({ id, round }, at) => {
    return {
      UserId: id,
      Attr: attributesOf(player, id),
      Rank: at + 1,
      RegionId: zone,
      Session: session,
      Round: round,
      Fans: at < TOP ? ((id * 7) % 90) + 200 - 50 * at + (own(player, session).likes[zone * 10 + at + 1] ?? 0) : 0,
    };
  });
}

function like(player: Player, { RegionId, Rank }: { RegionId: number; Rank: number }): number {
  // One like a day: the attribute is set below and cleared in onNewDay.
  if (attrs(player).ZhuShenGiveStar || !season.ZONES.includes(RegionId) || Rank < 1 || Rank > TOP) return TAG.failed;
  const { likes } = own(player, newestOver(player));
  // Zone and place share one key, which hallOf builds in the same way: place 2 of zone 10001 is
  // 100012.
  likes[RegionId * 10 + Rank] = (likes[RegionId * 10 + Rank] ?? 0) + 1;
  setAttrs(player, { ZhuShenGiveStar: 1 });
  grant(player, `${ZSZZ_COIN}:10|${ITEM.silver}:5000`);
  return TAG.done;
}

// Notices

function noticeOf(player: Player) {
  const { starts, phase } = calendar.stages.at(player);
  const { phase: roundPhase } = calendar.rounds.at(player);
  // A player without a zone is told about the first one.
  const zone = ownZone(player) || season.ZONES[0];
  const session = sessionOf(player);
  if (phase === 'Join') return own(player).isSigned ? null : { State: ZsNotice.signUp, Time: starts.Allocate };
  if (phase === 'JifenPre1') return { State: ZsNotice.race, Time: starts.Jifen1 };
  // Has to come before the next check: half an hour before the knock-out the stage is still
  // TaotaiPre, and the notice of the qualifiers would hide this one.
  if (roundPhase === 'soon') return { State: ZsNotice.knockOut, Time: starts.Taotai };
  if (phase === 'TaotaiPre') {
    return { State: ZsNotice.qualifiers, PreRank: season.standings(player, session, zone).slice(0, season.QUALIFIERS) };
  }
  if (calendar.roundOf(player).round === 7) {
    // Passes on ids and looks only, as the pairs already know who wins.
    const Fin4Rank = pairsIn(player, zone, 7).map(({ ids: [AuserId, BUserId] }) => ({
      AuserId,
      BUserId,
      ShowA: season.showOf(player, AuserId),
      ShowB: season.showOf(player, BUserId),
    }));
    return { State: ZsNotice.lastFour, Fin4Rank };
  }
  if (phase !== 'Over') return null;
  // The champion sorts first, being placed one round beyond everyone else.
  const champion = season.finalPlaces(player, session, zone)[0].id;
  return { State: ZsNotice.winner, FinWinner: { RegionId: zone, ...attributesOf(player, champion) } };
}

/** With `heralds=0` nothing pops up in the lobby by itself. */
const heralds = slice(() => ({ areSilent: false }));

/**
 * The notice is chosen after the fight and not before, so it fits the stage at that moment.
 */
const tellNotice = (player: Player) => afterFight(player, () => notify(player));

/** Sends the notices of the season, each of them once. */
function notify(player: Player): void {
  if (heralds(player).areSilent) return;
  if (!isOpen(player, FUNCTION.godsWar)) return;
  const notice = noticeOf(player);
  // Kept by season and kind of notice. A notice held back by the checks above is not marked, so it
  // can still be told later in its stage.
  if (!notice || own(player).told.has(notice.State)) return;
  own(player).told.add(notice.State);
  player.send(ProtoId.S2CZSReportNotice_ID, notice);
}

function report(player: Player, type: number, key: string): S2CBattlefieldReport | undefined {
  if (type === ReportType.race) return own(player).fights.find(({ record }) => record.ReportId === key)?.report;
  // The sixth part of the key is the number of the game, counted from 1: in
  // "1:12:10001:3_501:502:2" it is 2, the second game. Calling the entry plays that game again
  // from its seed. Without a number nothing is found.
  return gamesOf(player, key)?.[Number(key.split(':')[5]) - 1]?.().report;
}

/** By "channel:season:zone:round_first:second", perhaps with a game's number behind it. */
function gamesOf(player: Player, key: string) {
  const [, session, zone, pairing = '', second] = key.split(':');
  const [round, first] = pairing.split('_').map(Number);
  const ids = [first, Number(second)];
  // Games are given out only for the current season and for rounds whose winners are shown,
  // because a report or even the number of games would tell the outcome.
  if (Number(session) !== sessionOf(player) || round > calendar.shownRound(player, Number(session))) return undefined;
  return pairsIn(player, Number(zone), round).find((pair) => ids.every((id) => pair.ids.includes(id)))?.games;
}

function tellAll(player: Player): void {
  tellState(player);
  tellRound(player);
}

export default feature({
  client: 's/m/newAct/zszz',
  claims: [targets],
  ...toldWhenOpen(FUNCTION.godsWar, tellAll),
  timetables: [
    {
      ...calendar.stages,
      onPhase(player) {
        // Stands before the check of the function, so what is owed is paid even while the
        // tournament is closed to the player.
        settle(player);
        if (!isOpen(player, FUNCTION.godsWar)) return;
        tellState(player);
        tellZone(player);
        tellRace(player);
        tellNotice(player);
      },
    },
    {
      ...calendar.rounds,
      onPhase(player) {
        // The result phase of a round is what makes its bets due, so they are settled as it
        // begins.
        settle(player);
        if (!isOpen(player, FUNCTION.godsWar)) return;
        tellRound(player);
        tellBestRank(player);
        tellNotice(player);
      },
    },
  ],
  activities: [
    activity({
      ActId: ActivityId.ZszzAct,
      Type: ENTRANCE_KIND.tournament,
      Name: '诸神之战',
      area: Area.top,
      Order: 1,
      functionId: FUNCTION.godsWar,
    }),
  ],
  visits: [{ title: 'Tournament: the score race, as a spectator', query: { veteran: 1, tournament: 'watch' } }],
  onVeteran: (player) => grant(player, `${ZSZZ_COIN}:2000`),
  /** A veteran has signed up, and comes through the race; `tournament=watch` is a spectator. */
  onVisit(player, query) {
    heralds(player).areSilent = query.heralds === '0';
    const session = sessionOf(player);
    const mayBeIn = isVeteran(player) && query.tournament !== 'watch';
    // Both seasons are prepared, so that a veteran has a past to look at and, depending on the
    // stage, a race to go on with.
    for (const each of [session - 1, session]) {
      const state = own(player, each);
      // Up to the end of Join the current season is left alone, and the player can sign up by
      // hand.
      if (!mayBeIn || state.isSigned || (each === session && stageOf(player) <= Stage.Join)) continue;
      state.isSigned = true;
      // Later in the week, last season's prizes count as long since paid. Before that the flags
      // stay open, and the settling below pays them.
      if (each < session && stageOf(player) > Stage.Join) {
        state.isRacePaid = true;
        state.isPaid = true;
      }
      // The finalist's numbers are for a race that is over. Someone who comes during the race days
      // starts it with no fights.
      if (each < session || stageOf(player) >= Stage.TaotaiPre) Object.assign(state, GOOD_RACE);
    }
    // After the loop, because settling reads the sign-up, the race and the flags written there.
    player.quietly(() => settle(player));
  },
  onEnter: (player) => player.after(NOTICE_DELAY_MS, () => tellNotice(player)),
  onNewDay(player) {
    setAttrs(player, { ZhuShenGiveStar: 0 });
    tellRace(player);
    // The daily like is free again, so all zones get their mark; the answer to C2SZsRegionRed
    // follows the same attribute.
    player.send(ProtoId.S2CZsRegionRed_ID, { RegionId: season.ZONES });
  },
  // The own fight value stands in the message too.
  onAttrs(player, changes) {
    if ('FightValue' in changes && isInGame(player) && isRaceDay(player)) tellRace(player);
  },
  answers: {
    C2SZSStateInfo: tellState,
    C2PZSRegionInfo: tellZone,
    C2SZSSignUp: (player, _, respond) => respond({ Tag: signUp(player) }),
    C2SZSSignUpInfo: (player, _, respond) => respond({ IsSignUp: own(player).isSigned }),
    C2SZSScoreRaceInfo: tellRace,
    C2PZSScoreMySort: (player, _, respond) => respond(season.ownPlace(player)),
    C2SZSScoreRaceTopRank(player, _, respond) {
      const zone = ownZone(player);
      const Rank = zone ? season.standings(player, sessionOf(player), zone).slice(0, TOP) : [];
      respond({ Rank });
    },
    C2SZSScoreRaceRank: (player, { RegionId }, respond) =>
      respond({
        RegionId,
        Rank: season.standings(player, sessionOf(player), RegionId),
      }),
    // Wrapped on purpose: handed over directly, match would receive the request as its number of
    // tries.
    C2SZSScoreRaceMatch: (player) => match(player),
    C2PZSScoreRaceReport: (player, _, respond) => respond({ Reports: own(player).fights.map(({ record }) => record) }),
    C2PZSGetReport(player, { Type, ReportId }, respond) {
      // While a fight runs no report is even looked up, and the refusal says busy instead of
      // missing.
      const Report = isFighting(player) ? undefined : report(player, Type, ReportId);
      const refusal = isFighting(player) ? TOURNAMENT_TAG.busy : TOURNAMENT_TAG.noReport;
      respond(Report ? { Report } : { Tag: refusal });
    },
    C2SZSScoreRaceReceiveReward: (player, { Id }, respond) => respond({ Tag: targets.claim(player, Id), Id }),
    C2SZSAgainstInfo: (player, { RegionId }, respond) =>
      respond({
        Info: season.againstInfo(player, RegionId, calendar.roundOf(player).round),
      }),
    C2SZsBetInfo: (player, _, respond) => respond({ Bets: own(player).bets }),
    // Tells how many games the key can be completed with; 0 for a pairing that is unknown or not
    // yet shown.
    C2PZSFinalReportNum: (player, { ReportId }, respond) =>
      respond({ ReportId, Num: gamesOf(player, ReportId)?.length ?? 0 }),
    C2SZsBet(player, request, respond) {
      const answer = bet(player, request);
      // A number is a refusal, an object the booked bet.
      respond(typeof answer === 'number' ? { Tag: answer } : { Bet: answer });
    },
    C2SZsAllRank: (player, { Session, RegionId }, respond) =>
      respond({ Session, RegionId, Rank: hallOf(player, Session, RegionId) }),
    C2SZsSupportRate(player, { RegionId, Round }, respond) {
      const Rate = pairsIn(player, RegionId, Round).map(({ ids }) => ({
        UserIdA: ids[0],
        UserIdB: ids[1],
        RateA: rateOf(player, Round, ids),
      }));
      respond({ RegionId, CurrRound: Round, Rate });
    },
    C2SZsFinBestRank: tellBestRank,
    C2SZsGiveStar: (player, request, respond) => respond({ Tag: like(player, request), Rank: request.Rank }),
    C2SZsAllSession(player, _, respond) {
      const newest = newestOver(player);
      const Sessions = [0, 1, PAST_SEASONS]
        .slice(0, stageOf(player) === Stage.Over ? PAST_SEASONS + 1 : PAST_SEASONS)
        .map((ago) => ({ Session: newest - ago }));
      respond({ Sessions, NewestSession: newest });
    },
    C2SZsRegionRed: (player, _, respond) => respond({ RegionId: attrs(player).ZhuShenGiveStar ? [] : season.ZONES }),
    C2SZsSessionAward(player, _, respond) {
      // One for each finished season that settle has paid. It is set to 0 before the grant, so a
      // second request finds nothing due and is answered with failed.
      const due = attrs(player).ZhuShenSessionAward;
      setAttrs(player, { ZhuShenSessionAward: 0 });
      grant(player, amountsOf(goodsOf(settingOf(ZsSetting.seasonAward)), due));
      respond({ Tag: due ? TAG.done : TAG.failed });
    },
    C2SZsQueryUserFlag: (_player, _, respond) => respond({ Flag: true }),
  },
});
