/** The king contest: matched fights for stars, a week long. */

import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { HOUR } from '#m/uts/timeUnits';
import { KingPay, KingPhase, KingRanking, MatchFn } from '#s/m/match/ids';
import { levelOfStars } from '#s/m/match/king/levels';
import { Outcome } from '#s/m/result/kinds';
import { decideFight } from '#sandbox/features/fight';
import {
  type Amount,
  amountsOf,
  appoint,
  attrs,
  CAST,
  daily,
  dayOf,
  draw,
  feature,
  grant,
  isFighting,
  isOpen,
  luck,
  matchesFor,
  type Person,
  type Player,
  pay,
  postMail,
  prizes,
  ranking,
  reportPrize,
  secondsOf,
  setAttrs,
  slice,
  startFight,
  TAG,
  tables,
  teamOf,
  timetable,
} from '#sandbox/services';
import { faceOf, ownId, recordOf, whoIs } from '#sandbox/services/people';
import { CONTEST_TAG } from '#table/contests';
import { ITEM } from '#table/items';
import { ProtoId } from '#types/proto';
import { goodsOf, toldWhenOpen } from './shared';

const BEST_STARS = 96;
const RIVALS = 8;
/** The fight value of the 200th in the power ranking. */
const QUALIFYING_POWER = 1500;

const week = timetable({
  title: 'King contest',
  repeats: 7,
  phases: { closed: '1 00:00', open: '1 10:00', settling: '7 22:00' },
  onPhase(player, { phase }, before) {
    if (before.phase === 'open') settle(player);
    if (phase === 'closed') state(player).mondaysPower = attrs(player).FightValue;
    if (isOpen(player, MatchFn.king)) tellAll(player);
  },
});

const state = slice(() => ({
  stars: 0,
  wins: 0,
  /** Whoever has fought this week has a level, also without a star. */
  hasFought: false,
  /** The matches that are missing, and since when the next has been recovering. */
  spent: 0,
  since: 0,
  /** The recovery of which the player will be told. */
  announced: 0,
  /** They come on top, so that no purchase ends a recovery, and are fought first. */
  bought: 0,
  rival: undefined as Person | undefined,
  /** The result of the week before. */
  last: { stars: 0, wins: 0 },
  visited: '',
  /** The fight value when the week began. Whoever has come since then enters by what he has now. */
  mondaysPower: undefined as number | undefined,
}));
const today = daily(() => ({ fought: 0, hasWorshipped: false }));

const setting = (name: keyof typeof tables.Cfg_Config_King_Data) => Number(tables.Cfg_Config_King_Data[name]);
const levelAt = (stars: number) => levelOfStars(tables.Cfg_KingRank_Data, stars).cfg;
const hasKing = (player: Player) => state(player).visited !== 'vacant';

function timesLeft(player: Player): number {
  const own = state(player);
  const recovered = Math.min(own.spent, Math.max(0, Math.floor((secondsOf(player) - own.since) / HOUR)));
  own.spent -= recovered;
  own.since = own.spent ? own.since + recovered * HOUR : secondsOf(player);
  return setting('KingTimeMax') - own.spent + own.bought;
}

function phaseOf(player: Player): KingPhase {
  const phase = KingPhase[week.at(player).phase];
  const { visited, mondaysPower = attrs(player).FightValue } = state(player);
  const qualifies = visited !== 'unqualified' && mondaysPower >= QUALIFYING_POWER;
  return phase === KingPhase.open && !qualifies ? KingPhase.unqualified : phase;
}

function standings(player: Player, type: KingRanking) {
  const own = type === KingRanking.week ? state(player).last : state(player);
  const { places, own: mine } = ranking(player, { own: own.stars, others: BEST_STARS + type, people: CAST });
  const placeOf = ({ Id, R, SortValue }: typeof mine) => {
    const who = whoIs(player, Id);
    return {
      ...faceOf(who),
      Id,
      Sort: R,
      KingRank: SortValue,
      Win: Id === ownId(player) ? own.wins : SortValue,
      FV: who.FightValue,
    };
  };
  return { Type: type, Rank: places.map(placeOf), MyRank: placeOf(mine) };
}

function tellInfo(player: Player): void {
  const Times = timesLeft(player);
  const own = state(player);
  const { wins, stars, spent, since } = own;
  const NextTime = spent && since + HOUR;
  const Respect = Number(today(player).hasWorshipped);
  setAttrs(player, { KingFightTimes: today(player).fought, KingRespect: Respect });
  player.send(ProtoId.S2CKingInfo_ID, { Times, Win: wins, KingRank: stars, NextTime, Respect });
  if (!NextTime || NextTime === own.announced) return;
  own.announced = NextTime;
  appoint(player, NextTime - secondsOf(player), () => tellInfo(player));
}

function tellState(player: Player): void {
  player.send(ProtoId.S2CKingState_ID, { State: phaseOf(player), HasKing: hasKing(player) });
}

function tellAll(player: Player): void {
  tellState(player);
  tellInfo(player);
}

/** The day's prize for the level that is held. On the last day the stars go two hours before midnight. */
const levels = prizes({
  name: '王者争霸段位',
  period: dayOf,
  isOpen: (player) => isOpen(player, MatchFn.king) && week.at(player).phase === 'open',
  countsAbsent: true,
  reached: (player) => (state(player).hasFought ? [{ Id: 1 }] : []),
  isLater: () => true,
  goods: (player) => goodsOf(levelAt(state(player).stars)?.DayPrize),
  text: (player) => `你的段位是${levelAt(state(player).stars)?.Name}，请查收奖励。`,
});

function settle(player: Player): void {
  const own = state(player);
  const { Sort } = standings(player, KingRanking.current).MyRank;
  const goods = goodsOf(tables.Cfg_KingWeekPrize_Data[Sort]?.Prize);
  if (goods) postMail(player, { title: '王者争霸排名奖励', text: `你本周排名第${Sort}名，请查收奖励。`, goods });
  own.last = { stars: own.stars, wins: own.wins };
  own.stars = 0;
  own.wins = 0;
  own.hasFought = false;
  own.rival = undefined;
}

const isOn = (player: Player) => isOpen(player, MatchFn.king) && phaseOf(player) === KingPhase.open;

function refusal(player: Player): number {
  if (!isOn(player)) return TAG.over;
  return timesLeft(player) > 0 ? TAG.done : TAG.noTimes;
}

const findRival = (player: Player) => draw(luck(player, 'king contest'), matchesFor(attrs(player).FightValue, RIVALS));

function begin(player: Player, rival: Person) {
  if (state(player).bought) state(player).bought--;
  else state(player).spent++;
  state(player).rival = undefined;
  return { kind: BATTLE_TYPE.WZZB, enemies: teamOf(rival) };
}

/** Books a fight, and answers its prize. */
function book(player: Player, won: boolean): Amount[] {
  const own = state(player);
  const fought = today(player).fought++;
  own.hasFought = true;
  const share = fought >= setting('KingBuyTimeAll') ? 0 : fought >= setting('KingBuyTimeHalf') ? 0.5 : 1;
  const prize = amountsOf(goodsOf(levelAt(own.stars)?.WinPrize)).slice(0, won ? undefined : 1);
  own.stars = Math.max(0, own.stars + (won ? 1 : -1));
  own.wins = Math.max(0, own.wins + (won ? 1 : -1));
  tellInfo(player);
  return share ? prize.map(({ IId, N }) => ({ IId, N: Math.ceil(N * share) })) : [];
}

function fight(player: Player): void {
  const { rival, stars } = state(player);
  const hindrance = isFighting(player) ? CONTEST_TAG.fighting : rival ? TAG.done : CONTEST_TAG.unmatched;
  const Tag = refusal(player) || hindrance;
  player.send(ProtoId.S2CKingFight_ID, { Tag });
  if (Tag || !rival) return;
  startFight(player, {
    ...begin(player, rival),
    onEnd({ won, report }) {
      const prize = book(player, won);
      const outcome = { Type: won ? Outcome.win : Outcome.loss, FBType: BATTLE_TYPE.WZZB, Idx: report.Idx };
      reportPrize(player, { ...outcome, Data: [stars, state(player).stars] }, prize);
    },
  });
}

function buy(player: Player, currency: number): number {
  // Until the next week all matches come back by themselves.
  if (!isOn(player)) return TAG.over;
  if (timesLeft(player) >= setting('KingTimeMax')) return CONTEST_TAG.allTries;
  const ingots = { IId: ITEM.ingot, N: setting('KingTimeBuyCoin2') };
  const Tag = pay(player, currency === KingPay.ingots ? ingots : { IId: ITEM.jade, N: setting('KingTimeBuyCoin1') });
  if (!Tag) state(player).bought++;
  return Tag;
}

function worship(player: Player): number {
  if (!isOpen(player, MatchFn.king)) return TAG.closed;
  if (!hasKing(player)) return CONTEST_TAG.noKing;
  if (today(player).hasWorshipped) return TAG.taken;
  today(player).hasWorshipped = true;
  grant(player, goodsOf(setting('KingRespectPrize')));
  tellInfo(player);
  return TAG.done;
}

export default feature({
  client: 's/m/match',
  ...toldWhenOpen(MatchFn.king, tellAll),
  timetables: [week],
  claims: [levels],
  visits: [
    { title: 'King contest: one star short of a level', query: { veteran: 1, stars: 29, now: '2025-06-04T12:00' } },
    { title: 'King contest: not qualified', query: { veteran: 1, king: 'unqualified', now: '2025-06-04T12:00' } },
    { title: 'King contest: no king', query: { veteran: 1, king: 'vacant' } },
  ],
  onVisit(player, { king, stars, matches }) {
    const own = state(player);
    if (king) own.visited = king;
    if (stars) {
      own.stars = own.wins = Number(stars);
      own.hasFought = true;
    }
    if (matches) {
      own.spent = setting('KingTimeMax') - Number(matches);
      own.since = secondsOf(player);
    }
  },
  onNewDay: (player) => isOpen(player, MatchFn.king) && tellInfo(player),
  hosted: {
    [MatchFn.king](player) {
      const gained: Amount[] = [];
      while (!refusal(player)) gained.push(...book(player, decideFight(player, begin(player, findRival(player))).won));
      if (gained.length) grant(player, gained);
      return gained;
    },
  },
  answers: {
    C2SKingInfo: tellInfo,
    C2SKingState: tellState,
    C2SKingFight: fight,
    C2SKingRank: (player, { Type }, respond) => respond(standings(player, Type)),
    C2SKingRespect: (player, _, respond) => respond({ Tag: worship(player) }),
    C2SKingBuyTimes: (player, { T }, respond) => respond({ Tag: buy(player, T) }),
    C2SKingMatch(player, _, respond) {
      const Tag = refusal(player);
      if (Tag) return void respond({ Tag });
      const rival = findRival(player);
      state(player).rival = rival;
      const KingRank = standings(player, KingRanking.current).Rank.find(({ Id }) => Id === rival.UserId)?.KingRank;
      respond({ Target: recordOf(rival), KingRank });
    },
    C2SKingPlayer(player, _, respond) {
      const [king] = standings(player, KingRanking.week).Rank;
      respond(hasKing(player) ? { ...king, ...recordOf(whoIs(player, king.Id)) } : {});
    },
  },
});
