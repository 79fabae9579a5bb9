/*
 * Runs a trade caravan as a state machine kept per player. A start pays for a ticket; the caravan
 * then moves and trades by turns until its gold meets the ticket's target, goes back home and
 * waits there for the prize to be claimed. A tick each second carries out the steps that have come
 * due. A long absence parks the run as Offline until the player resumes it or pays to finish at
 * once. Successful requests send the whole state before their answer.
 */
import { DailyCounter, DailyFn, TradeState } from '#s/m/daily/ids';
import { ROADS, STATIONS } from '#s/m/daily/tradeRoads';
import {
  type Amount,
  amountsOf,
  count,
  daily,
  draw,
  drawApart,
  feature,
  type Goods,
  grant,
  isBagFull,
  isOpen,
  luck,
  type Player,
  pay,
  rowsOf,
  secondsOf,
  slice,
  TAG,
  tables,
} from '#sandbox/services';
import { TIMED } from '#table/daily';
import { Msg, ProtoId } from '#types/proto';
import { everySecond, runsUntil, takePart } from './calendar';
import { WAITS_SECONDS } from './scenes';

const HOME = STATIONS[0].id;
const ROAD_SECONDS = 10;
/** By result: the share of the starting gold that a trade gains. */
const GAINS = { 1: 0.5, 2: 0.25 };
const FIND_CHANCE = 0.4;

/**
 * Each call builds new objects, so claim can reset a run with it and no finds carry over. The
 * infinite leftAt keeps comeBack from pausing before a first departure, since any time minus
 * Infinity is below the limit.
 */
const idle = () => ({
  data: new Msg.BusinessData({ LastPos: HOME, NextPos: HOME }),
  finds: [] as Amount[],
  paused: TradeState.Not,
  /** When the player was last here. */
  leftAt: Infinity,
});
const caravan = slice(idle);
const today = daily(() => ({ runs: 0 }));

const dataOf = (player: Player) => caravan(player).data;
const isOnTheRoad = (player: Player) =>
  [TradeState.Move, TradeState.Trade, TradeState.Back].includes(dataOf(player).State);
const asInfos = (goods: Goods) => amountsOf(goods).map(({ IId, N }) => ({ ItemId: IId, ItemNum: N }));

function sendData(player: Player): void {
  player.send(ProtoId.S2CBusinessData_ID, { Data: { ...dataOf(player), TodayTimes: today(player).runs } });
}

/** The shortest way to every station, the nearest first. */
function waysFrom(station: number): number[][] {
  const ways = [[station]];
  // The list grows while it is being walked, which makes this a breadth-first search: shorter ways
  // are extended first, so the first way to reach a station is a shortest one and later ones are
  // dropped.
  for (const way of ways) {
    const here = way[way.length - 1];
    const neighbours = ROADS.flatMap(([a, b]) => (a === here ? b : b === here ? a : []));
    for (const next of neighbours) if (!ways.some((known) => known.at(-1) === next)) ways.push([...way, next]);
  }
  return ways;
}

function setOut(player: Player, State: TradeState, way: number[], at: number): void {
  const ThisWay = way.map((Id, index) => ({ Id, ArriveTime: at + index * ROAD_SECONDS }));
  Object.assign(dataOf(player), {
    State,
    ThisWay,
    ThisStartPos: way[0],
    ThisEndPos: way.at(-1),
    NextPos: way[1],
    LastPosStartTime: at,
  });
}

/** Buys goods and leaves for another market, or for home once the target is met. */
function leave(player: Player, at: number): void {
  const { LastPos, Gold, Ticket } = dataOf(player);
  const random = luck(player, 'trade');
  const isDone = Gold >= (tables.Cfg_BusinessTicket_Data[Ticket]?.TargetGold ?? 0);
  // A way includes its starting station, so length 3 means a market two roads away with one stop
  // in between.
  const ways = waysFrom(LastPos).filter((way) =>
    isDone ? way.at(-1) === HOME : way.length === 3 && way.at(-1) !== HOME,
  );
  const wares = isDone ? [] : drawApart(random, rowsOf(tables.Cfg_BusinessGoods_Data), 3);
  // Gold is split evenly over the wares and rounded down: 1000 gold, three wares and a price of 30
  // give floor(333.3 / 30) = 11. Buying does not lower Gold.
  dataOf(player).Goods = wares.map(
    ({ Id, Price }) => new Msg.BusinessGoods({ Id, Count: Math.floor(Gold / wares.length / Price) }),
  );
  setOut(player, isDone ? TradeState.Back : TradeState.Move, draw(random, ways), at);
}

/**
 * The gain is a share of the ticket's starting gold, not of the current gold, so it does not
 * compound: with 1000 to start, result 1 adds 500 and result 2 adds 250. While the fair trade
 * event runs, result 1 is certain.
 */
function trade(player: Player): void {
  takePart(player, TIMED.fairTrade);
  const data = dataOf(player);
  const result = runsUntil(player, TIMED.fairTrade) ? 1 : draw(luck(player, 'trade'), [1, 2] as const);
  data.Gold += GAINS[result] * (tables.Cfg_BusinessTicket_Data[data.Ticket]?.InitGold ?? 0);
  data.State = TradeState.Trade;
  data.TradeResult = result;
}

function lookAround(player: Player): void {
  const random = luck(player, 'trade');
  // The first stop of a run always yields a find; at later stops a draw above 0.4 means nothing
  // turns up.
  if (caravan(player).finds.length > 0 && random() > FIND_CHANCE) return;
  const { Id, Count } = draw(random, rowsOf(tables.Cfg_BusinessPrize_Data));
  caravan(player).finds.push({ IId: Id, N: Count });
  player.send(ProtoId.S2CBusinessSurprise_ID, { Data: { ItemId: Id, ItemNum: Count } });
}

function nextStepAt(player: Player): number {
  const { State, LastPosStartTime } = dataOf(player);
  return (
    LastPosStartTime + (State === TradeState.Trade ? Number(tables.Cfg_Config_Data.BusinessPointStay) : ROAD_SECONDS)
  );
}

/** Ends the stay, or reaches the next station. */
function step(player: Player, at: number): void {
  const data = dataOf(player);
  if (data.State === TradeState.Trade) {
    leave(player, at);
    return;
  }
  // Must be read before NextPos changes. On a way A, B, C with NextPos B, onward is C, so B
  // becomes LastPos and the caravan heads for C. At C onward is undefined, and the state decides
  // between a trade and the end of the run.
  const onward = data.ThisWay[data.ThisWay.findIndex(({ Id }) => Id === data.NextPos) + 1];
  data.LastPos = data.NextPos;
  data.NextPos = onward?.Id ?? data.NextPos;
  data.LastPosStartTime = at;
  if (onward) lookAround(player);
  else if (data.State === TradeState.Move) trade(player);
  else data.State = TradeState.UnGetPrize;
}

function tick(player: Player): void {
  const isDue = () => isOnTheRoad(player) && nextStepAt(player) <= secondsOf(player);
  if (!isDue()) return;
  // Each step gets the moment it was due, not the present, so late ticks cause no drift. Leaving
  // at 100 and ticking at 125 handles the stops at 110 and 120, followed by a single message.
  while (isDue()) step(player, nextStepAt(player));
  sendData(player);
}

function hurryTo(player: Player, state: TradeState): void {
  while (isOnTheRoad(player) && dataOf(player).State !== state) step(player, secondsOf(player));
}

function start(player: Player, Ticket: number): number {
  const ticket = tables.Cfg_BusinessTicket_Data[Ticket];
  if (!isOpen(player, DailyFn.trade)) return TAG.closed;
  if (!ticket || dataOf(player).State !== TradeState.Not) return TAG.failed;
  const tag =
    today(player).runs < Number(tables.Cfg_Config_Data.BusinessDayTimes) ? pay(player, ticket.Buy) : TAG.noTimes;
  if (tag) return tag;
  // The run and its task belong to the same day, also when the caravan comes home after midnight.
  today(player).runs++;
  count(player, DailyCounter.tradeRuns);
  Object.assign(dataOf(player), { Ticket, Gold: ticket.InitGold });
  leave(player, secondsOf(player));
  return TAG.done;
}

function pause(player: Player): void {
  if (!isOnTheRoad(player)) return;
  // Saved before it is overwritten, because resume needs it. Offline is no road state, so tick
  // leaves the caravan alone.
  caravan(player).paused = dataOf(player).State;
  dataOf(player).State = TradeState.Offline;
}

/** Whoever was cut off for a moment finds the caravan on its way. Otherwise it has rested since he left. */
function comeBack(player: Player): void {
  if (secondsOf(player) - caravan(player).leftAt > WAITS_SECONDS) pause(player);
  sendData(player);
}

/** From the last station that it reached. */
function resume(player: Player): number {
  const { data, paused } = caravan(player);
  if (data.State !== TradeState.Offline) return TAG.failed;
  const way = data.ThisWay.map(({ Id }) => Id);
  // A paused stay is not finished; the caravan leaves at once with new goods. Otherwise the way is
  // cut to start at LastPos and timed afresh: A, B, C with LastPos B becomes B, C, reaching C ten
  // seconds from now.
  if (paused === TradeState.Trade) leave(player, secondsOf(player));
  else setOut(player, paused, way.slice(way.indexOf(data.LastPos)), secondsOf(player));
  return TAG.done;
}

function finishAtOnce(player: Player): number {
  const canFinish = isOnTheRoad(player) || dataOf(player).State === TradeState.Offline;
  const tag = canFinish ? pay(player, String(tables.Cfg_Config_Data.BusinessFastCost)) : TAG.failed;
  if (tag) return tag;
  // The result is ignored: on the road this changes nothing, while from Offline it restores a road
  // state, without which hurryTo would not take a step.
  resume(player);
  hurryTo(player, TradeState.UnGetPrize);
  return TAG.done;
}

function claim(player: Player): number {
  const { data, finds } = caravan(player);
  if (data.State !== TradeState.UnGetPrize) return TAG.taken;
  const prize = tables.Cfg_BusinessTicket_Data[data.Ticket]?.Prize;
  // Checked before anything is granted or reset, so a full bag leaves the prize claimable.
  if (isBagFull(player, [prize, finds])) return TAG.bagFull;
  grant(player, [prize, finds]);
  player.send(ProtoId.S2CBusinessEnd_ID, { Data: asInfos(prize), Suprise: asInfos(finds) });
  Object.assign(caravan(player), idle());
  return TAG.done;
}

function told(player: Player, Tag: number) {
  if (!Tag) sendData(player);
  return { Tag };
}

/** By `?trade=`. */
const VISITED: Record<string, TradeState | undefined> = {
  move: TradeState.Move,
  stay: TradeState.Trade,
  back: TradeState.Back,
  prize: TradeState.UnGetPrize,
  offline: TradeState.Offline,
};

export default feature({
  client: 's/m/daily',
  visits: Object.keys(VISITED).map((trade) => ({ title: `Trade run: ${trade}`, query: { veteran: 1, trade } })),
  onVisit(player, query) {
    const state = VISITED[query.trade];
    if (!state) return;
    player.quietly(() => {
      if (start(player, 2)) return;
      if (state === TradeState.Offline) pause(player);
      else hurryTo(player, state);
    });
  },
  onLogin: comeBack,
  onNewDay: sendData,
  onEnter: (player) => everySecond(player, tick),
  onLeave(player) {
    caravan(player).leftAt = secondsOf(player);
  },
  partIn: [TIMED.fairTrade],
  answers: {
    C2SGetBusinessData: sendData,
    C2SStartBusiness: (player, { Id }, respond) => respond(told(player, start(player, Id))),
    C2SContinueBusiness: (player, _, respond) => respond(told(player, resume(player))),
    C2SFastBusiness: (player, _, respond) => respond(told(player, finishAtOnce(player))),
    C2SGetBusinessPrize: (player, _, respond) => respond(told(player, claim(player))),
  },
});
