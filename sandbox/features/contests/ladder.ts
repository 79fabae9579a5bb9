/** The cross-server ladder: a season every four weeks, 200 places, and a box that gathers tokens by the place. */
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { toAttrLists } from '#m/mgr/RoleMD';
import { DAY, MINUTE } from '#m/uts/timeUnits';
import { ActivityId, Area, ENTRANCE_KIND } from '#s/m/activy/kinds';
import { FuncType } from '#s/m/grade/FuncType';
import { BOTH_TEAMS_FROM, LADDER_LIMIT, LADDER_TOKEN, LadderState } from '#s/m/newAct/crosTTi/ids';
import { Outcome } from '#s/m/result/kinds';
import { buyAttempt, termsOf } from '#sandbox/features/dungeon/shared';
import { decideFight } from '#sandbox/features/fight';
import { holdSpoils } from '#sandbox/features/prize';
import {
  activity,
  amountsOf,
  attrs,
  CAST,
  daily,
  drawApart,
  feature,
  grant,
  isFighting,
  isOpen,
  luck,
  type Person,
  type Player,
  postMail,
  reportPrize,
  SERVERS,
  secondsOf,
  setAttrs,
  shownAttrs,
  slice,
  startFight,
  TAG,
  tables,
  teamOf,
  timetable,
} from '#sandbox/services';
import { LADDER_PLACES, LADDER_PRIZE, LADDER_TAG } from '#table/ladder';
import { type C2STTFight, Msg, ProtoId, type S2CBattlefieldReport, type TTFightRecord } from '#types/proto';
import { fightersOf, fillFirstTeam, placeUnit, teams } from './ladderTeams';
import { founders, holderAt, takePlace } from './places';
import { afterFight, toldWhenOpen } from './shared';

const FIRST_ROBOT = 921_000;
const CYCLE = 28 * DAY;
const OFFERED = 4;
const KEPT_RECORDS = 20;
const TOP = 3;
const VETERAN_RANK = 130;
const NOTICE_DELAY_MS = 1500;

type Phase = 'over' | 'preparing' | 'announced' | 'running';
const STATES = {
  over: LadderState.over,
  preparing: LadderState.ahead,
  announced: LadderState.announced,
  running: LadderState.running,
};

const season = timetable<Phase>({
  title: 'Ladder',
  repeats: 28,
  phases: { over: '15 00:00', preparing: '18 00:00', announced: '20 00:00', running: '21 10:00' },
  onPhase(player) {
    if (!isOpen(player, FuncType.KFTianTi)) return;
    tellState(player);
    tellPanel(player);
    tellNotice(player);
  },
});

let first: Person[] | undefined;

/** The people on the first ladder, taken from all servers in turn. */
function firstLadder(): Person[] {
  first ??= founders({ places: LADDER_PLACES, people: CAST, firstRobot: FIRST_ROBOT }).map((who, at) => {
    const { world, name } = SERVERS[at % SERVERS.length];
    return who.UserId >= FIRST_ROBOT ? { ...who, WorldName: world, AreaName: name } : who;
  });
  return first;
}

const newSeason = (number: number) => ({
  number,
  others: [...firstLadder()],
  rank: LADDER_PLACES + 1,
  best: LADDER_PLACES + 1,
  offered: [] as number[],
  /** The box: its tokens, and the minute up to which they were counted. */
  tokens: 0,
  countedTo: 0,
  isPaid: false,
});
const state = slice(() => ({
  now: newSeason(0),
  records: [] as { record: TTFightRecord; reports: S2CBattlefieldReport[] }[],
  /** The seasons whose notice was declined, and whose end was told. */
  declined: 0,
  endTold: 0,
}));
const today = daily(() => ({ used: 0, bought: 0 }));

/** The season that runs, comes, or is just over. */
function numberOf(player: Player): number {
  const { phase, round } = season.at(player);
  return phase === 'over' ? round - 1 : round;
}

const isRunning = (player: Player) => season.at(player).phase === 'running';

/** A season that is over is paid before the next one takes its place. */
function standing(player: Player) {
  const own = state(player);
  if (own.now.number && own.now.number !== numberOf(player)) settle(player);
  if (own.now.number !== numberOf(player)) own.now = newSeason(numberOf(player));
  return own.now;
}

const prizeRowFor = (place: number) =>
  tables.Cfg_TTRankPrize_Data.find(({ RankMin, RankMax }) => place >= RankMin && place <= RankMax);

/** What is still in the box goes with the season's prize. */
function settle(player: Player): void {
  const { now } = state(player);
  if (now.isPaid) return;
  now.isPaid = true;
  fillBox(player, now);
  const goods = tables.Cfg_TTRewardGroup_Data[prizeRowFor(now.rank)?.PrizeGroup ?? 0]?.ShowPrize;
  const text = `你在本赛季跨服天梯中排名第${now.rank}名，请查收奖励。`;
  const tokens = { IId: LADDER_TOKEN, N: now.tokens };
  if (goods) postMail(player, { title: '跨服天梯赛季奖励', text, goods: [goods, tokens] });
  now.tokens = 0;
}

function stateOf(player: Player) {
  const { phase, starts } = season.at(player);
  if (phase === 'preparing') return { State: STATES[phase] };
  // While a season is over, the next one's start is known already.
  const ago = phase === 'over' ? CYCLE : 0;
  return { State: STATES[phase], StartTime: starts.running - ago, EndTime: starts.over + CYCLE - ago };
}

/** Tokens come by the minute while their season runs. */
function fillBox(player: Player, own: ReturnType<typeof newSeason>): void {
  const { round, starts } = season.at(player);
  const since = (own.number - round) * CYCLE;
  const now = Math.floor(secondsOf(player) / MINUTE) * MINUTE;
  const counted = Math.min(now, starts.over + CYCLE + since) - Math.max(own.countedTo, starts.running + since);
  if (own.countedTo) own.tokens += (Math.max(0, counted) / MINUTE) * (prizeRowFor(own.rank)?.MinuteToken ?? 0);
  own.countedTo = now;
}

function gather(player: Player) {
  const own = standing(player);
  fillBox(player, own);
  return own;
}

function playerOf(who: Person, NowRank: number) {
  const { UserId, Nick, AreaName, Show_Head, Show_HeadFrame, FightValue } = who;
  return {
    UserId: UserId >= FIRST_ROBOT ? -UserId : UserId,
    Name: Nick,
    AreaName,
    NowRank,
    Power: FightValue,
    Head: Show_Head,
    HeadFrame: Show_HeadFrame,
  };
}

function playerAt(player: Player, rank: number) {
  const { others, rank: own } = standing(player);
  return playerOf(holderAt(others, own, rank) ?? (attrs(player) as Person), rank);
}

/** Offers new opponents, mostly from the places above the role. */
function offerAgain(player: Player): void {
  const own = standing(player);
  const best = Math.max(1, Math.floor(own.rank * 0.6) - 2);
  const worst = Math.min(LADDER_PLACES, own.rank + 8);
  const near = Array.from({ length: worst - best + 1 }, (_, at) => best + at).filter((rank) => rank !== own.rank);
  const above = near.filter((rank) => rank < own.rank);
  const below = near.filter((rank) => rank > own.rank);
  const random = luck(player, 'ladder');
  const picked = drawApart(random, above, OFFERED - Number(below.length > 0));
  own.offered = [...picked, ...drawApart(random, below, OFFERED - picked.length)].sort((a, b) => a - b);
}

const targetsOf = (player: Player) => standing(player).offered.map((rank) => playerAt(player, rank));

function tellState(player: Player): void {
  player.send(ProtoId.S2CTTStateInfo_ID, stateOf(player));
}

function tellOffer(player: Player): void {
  const { price, buysLeft } = termsOf(player, LADDER_LIMIT, today(player));
  player.send(ProtoId.S2CTTGetBuyInfo_ID, { CoinType: price.IId, Coin: price.N, Times: 1, LeftTimes: buysLeft });
}

function tellPanel(player: Player): void {
  const own = gather(player);
  if (!own.offered.length) offerAgain(player);
  const terms = termsOf(player, LADDER_LIMIT, today(player));
  player.send(ProtoId.S2CTTPanelInfo_ID, {
    NowRank: own.rank,
    Token: own.tokens,
    BoxNextTime: own.countedTo + MINUTE,
    Targets: targetsOf(player),
    LeftTimes: terms.left,
    AllTimes: terms.left + today(player).used,
  });
}

function tellTeams(player: Player): void {
  const [team1, team2] = teams(player);
  player.send(ProtoId.S2CTTTeamBattleList_ID, { team1, team2 });
}

const tellNotice = (player: Player) => afterFight(player, () => notify(player));

/** A season is announced at every login until the player declines. Its end is told once. */
function notify(player: Player): void {
  const own = state(player);
  const { phase } = season.at(player);
  const number = numberOf(player);
  if (!isOpen(player, FuncType.KFTianTi)) return;
  if (phase === 'announced' && own.declined !== number) player.send(ProtoId.S2CTTNotice_ID, { State: stateOf(player) });
  if (phase !== 'over' || own.endTold === number) return;
  own.endTold = number;
  settleAndTell(player);
}

function settleAndTell(player: Player): void {
  standing(player);
  settle(player);
  const Top = [1, 2, 3].map((rank) => playerAt(player, rank));
  player.send(ProtoId.S2CTTNotice_ID, { State: stateOf(player), Top });
}

/** Outside its season the ladder neither plays nor sells fights. */
function whyClosed(player: Player): number {
  if (!isOpen(player, FuncType.KFTianTi)) return TAG.closed;
  return isRunning(player) ? TAG.done : LADDER_TAG.notNow;
}

function refusal(player: Player): number {
  return whyClosed(player) || (termsOf(player, LADDER_LIMIT, today(player)).left > 0 ? TAG.done : TAG.noTimes);
}

/** One fight, or for a high place one of each team. The reports share a number, as the client ends them together. */
function fightWith(player: Player, rival: Person) {
  const isDouble = standing(player).rank <= BOTH_TEAMS_FROM;
  const kind = isDouble ? BATTLE_TYPE.TianTi_Shuang : BATTLE_TYPE.TianTi_Dan;
  const fightOf = (team: number) => ({ kind, enemies: teamOf(rival), allies: fightersOf(player, team) });
  const opening = startFight(player, { ...fightOf(1), send: () => {} });
  if (!opening) return undefined;
  const rounds = isDouble ? [opening, decideFight(player, fightOf(2))] : [opening];
  const wins = rounds.filter(({ won }) => won).length;
  const lead = rounds.reduce((sum, { leadersLeft: [own, enemy] }) => sum + own - enemy, 0);
  const reports = rounds.map(({ report }) => new Msg.S2CBattlefieldReport({ ...report, Idx: opening.report.Idx }));
  return { reports, won: wins * 2 === rounds.length ? lead > 0 : wins * 2 > rounds.length };
}

function keepRecord(player: Player, reports: S2CBattlefieldReport[], fields: Partial<TTFightRecord>): void {
  const Id = `${standing(player).number}-${reports[0].Idx}`;
  const record = new Msg.TTFightRecord({ ...fields, Id, Time: secondsOf(player) });
  state(player).records = [{ record, reports }, ...state(player).records].slice(0, KEPT_RECORDS);
}

/** For a visit: the first team is set, and a challenge of each opponent is on record. */
function setUp(player: Player): void {
  fillFirstTeam(player);
  const { others, rank: own } = standing(player);
  if (!standing(player).offered.length) offerAgain(player);
  for (const rank of standing(player).offered) {
    const rival = holderAt(others, own, rank);
    if (!rival) continue;
    const { report, won } = decideFight(player, {
      kind: BATTLE_TYPE.TianTi_Dan,
      enemies: teamOf(rival),
      allies: fightersOf(player, 1),
    });
    const Rival = new Msg.TTPlayer(playerOf(rival, rank));
    keepRecord(player, [report], { IsWin: Number(won), NowRank: own, Rival });
  }
}

function challenge(player: Player, { UserId, NowRank: rank }: C2STTFight): void {
  const own = gather(player);
  const rival = holderAt(own.others, own.rank, rank);
  const isThere = rival && own.offered.includes(rank) && playerOf(rival, rank).UserId === UserId;
  const Tag = refusal(player) || (isThere ? TAG.done : LADDER_TAG.stale);
  if (Tag === LADDER_TAG.stale) {
    offerAgain(player);
    tellPanel(player);
  }
  const fight = Tag || !rival ? undefined : fightWith(player, rival);
  if (!fight || !rival) return void player.send(ProtoId.S2CTTFight_ID, { Tag: Tag || LADDER_TAG.fighting });
  const { won, reports } = fight;
  const before = own.rank;
  const best = own.best;
  today(player).used++;
  if (won && rank < before) {
    takePlace(own.others, before, rank);
    own.rank = rank;
    own.best = Math.min(own.best, rank);
  }
  offerAgain(player);
  setAttrs(player, { TTRank: own.rank, TTHistoryRank: own.best });
  const { goods, tokens } = won ? LADDER_PRIZE.win : LADDER_PRIZE.loss;
  const Token = { ItemId: LADDER_TOKEN, ItemNum: tokens };
  holdSpoils(player, [...amountsOf(goods), { IId: LADDER_TOKEN, N: tokens }]);
  const outcome = { IsWin: Number(won), NowRank: own.rank, RankTop: before - own.rank };
  keepRecord(player, reports, { ...outcome, Rival: new Msg.TTPlayer(playerOf(rival, rank)) });
  player.send(ProtoId.S2CTTFight_ID, {
    ...outcome,
    Report: reports,
    HistoryRank: own.best,
    HistoryRankTop: best - own.best,
    Token,
    Prize: amountsOf(goods).map(({ IId, N }) => ({ ItemId: IId, ItemNum: N })),
  });
  tellPanel(player);
}

/** Uses all challenges up as wins that change no place. */
function sweep(player: Player): void {
  const Tag = refusal(player);
  player.send(ProtoId.S2CTTSweep_ID, { Tag });
  if (Tag) return;
  const own = standing(player);
  const times = termsOf(player, LADDER_LIMIT, today(player)).left;
  today(player).used += times;
  const tokens = times * LADDER_PRIZE.win.tokens;
  const prizes = amountsOf(LADDER_PRIZE.win.goods).map(({ IId, N }) => ({ IId, N: N * times }));
  reportPrize(
    player,
    { Type: Outcome.sweep, FBType: BATTLE_TYPE.TianTi_Dan, Data: [own.best, 0, own.rank, 0, LADDER_TOKEN, tokens] },
    [...prizes, { IId: LADDER_TOKEN, N: tokens }],
  );
  tellPanel(player);
}

function claimBox(player: Player): number {
  const own = gather(player);
  if (!isOpen(player, FuncType.KFTianTi)) return TAG.closed;
  if (!own.tokens) return LADDER_TAG.emptyBox;
  grant(player, { IId: LADDER_TOKEN, N: own.tokens });
  own.tokens = 0;
  return TAG.done;
}

function hallOf(player: Player) {
  const { others, rank: own } = standing(player);
  return Array.from({ length: TOP }, (_, at) => {
    const who = holderAt(others, own, at + 1) ?? attrs(player);
    const UserId = who.UserId >= FIRST_ROBOT ? 0 : who.UserId;
    return { ...toAttrLists(shownAttrs({ ...who, UserId })), NowRank: at + 1, Power: who.FightValue };
  });
}

function rise(player: Player, rank: number): void {
  const own = standing(player);
  own.rank = rank;
  own.best = rank;
  own.offered = [];
  setAttrs(player, { TTRank: rank, TTHistoryRank: rank });
}

export default feature({
  client: 's/m/newAct/crosTTi',
  ...toldWhenOpen(FuncType.KFTianTi, (player) => {
    tellState(player);
    tellPanel(player);
    tellTeams(player);
  }),
  timetables: [season],
  activities: [
    activity({
      ActId: ActivityId.TianTiAct,
      Type: ENTRANCE_KIND.ladder,
      Name: '跨服天梯',
      area: Area.top,
      Order: 2,
      functionId: FuncType.KFTianTi,
    }),
  ],
  visits: [
    { title: 'Ladder: a place where both teams fight', query: { veteran: 1, ladderRank: 60 } },
    { title: 'Ladder: within reach of the first place', query: { veteran: 1, ladderRank: 4 } },
    { title: 'Ladder: the first team is set, and some challenges are on record', query: { veteran: 1, ladder: 'set' } },
  ],
  onVisit(player, { veteran, ladderRank, ladder }) {
    const rank = Math.min(Math.max(1, Number(ladderRank) || VETERAN_RANK), LADDER_PLACES + 1);
    const isNew = standing(player).rank > LADDER_PLACES;
    if (ladderRank || (veteran && isNew)) player.quietly(() => rise(player, rank));
    if (ladder === 'set' && !state(player).records.length) setUp(player);
  },
  onVeteran: (player) => grant(player, `${LADDER_TOKEN}:3000`),
  onEnter: (player) => player.after(NOTICE_DELAY_MS, () => tellNotice(player)),
  onNewDay: (player) => isOpen(player, FuncType.KFTianTi) && tellPanel(player),
  answers: {
    C2STTStateInfo: tellState,
    C2STTPanelInfo: tellPanel,
    C2STTTeamBattleList: tellTeams,
    C2STTTargetList(player, _, respond) {
      offerAgain(player);
      respond({ Targets: targetsOf(player) });
    },
    C2STTFight: challenge,
    C2STTSweep: sweep,
    C2STTGetBuyInfo: tellOffer,
    C2STTBuyTimes(player, _, respond) {
      const Tag = whyClosed(player) || buyAttempt(player, LADDER_LIMIT, today(player));
      // Ahead of the reply, after which the player may buy again.
      if (!Tag) tellOffer(player);
      respond({ Tag });
      if (!Tag) tellPanel(player);
    },
    C2STTGetToken(player, _, respond) {
      respond({ Tag: claimBox(player) });
      tellPanel(player);
    },
    C2STTRankData(player, _, respond) {
      const { rank } = standing(player);
      respond({
        Rank: Array.from({ length: 100 }, (_, at) => playerAt(player, at + 1)),
        MyRank: rank <= LADDER_PLACES ? rank : 0,
      });
    },
    C2STTFightRecordList: (player, _, respond) =>
      respond({ Records: state(player).records.map(({ record }) => record) }),
    C2STTPlayRecord(player, { Id }, respond) {
      const Report = state(player).records.find(({ record }) => record.Id === Id)?.reports;
      const Tag = isFighting(player) ? LADDER_TAG.fighting : LADDER_TAG.noReport;
      respond(Report && !isFighting(player) ? { Report } : { Tag });
    },
    C2STTSetNoticeClose(player) {
      state(player).declined = numberOf(player);
    },
    C2STTPartnerIntoBattle(player, request, respond) {
      const Tag = isOpen(player, FuncType.KFTianTi) ? placeUnit(player, request) : TAG.closed;
      respond({ Tag });
      if (!Tag) tellTeams(player);
    },
    C2STTHallData: (player, _, respond) => respond({ Rank: hallOf(player) }),
  },
});
