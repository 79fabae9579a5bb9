import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import type { Row } from '#m/cfg/Config';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { type ItemCount, Items2String, String2Items } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import { DailyCounter, DailyFn, ESCORT_SECONDS, Interception, REVENGE_FACTOR, Revenge } from '#s/m/daily/ids';
import { lootOf } from '#s/m/daily/rules';
import { Outcome } from '#s/m/result/kinds';
import {
  amountsOf,
  attrs,
  between,
  count,
  daily,
  draw,
  feature,
  type Goods,
  grant,
  isBagFull,
  isFighting,
  isOpen,
  levelOf,
  luck,
  matchesFor,
  type Player,
  pay,
  person,
  reportPrize,
  secondsOf,
  slice,
  startFight,
  TAG,
  tables,
  teamOf,
} from '#sandbox/services';
import { TIMED } from '#table/daily';
import { type ItemInfo, ProtoId } from '#types/proto';
import { everySecond, runsUntil, takePart } from './calendar';

type Walker = ReturnType<typeof walkerOf>;
type Robbed = ReturnType<typeof lookOf> & { Lid: number; G: string; I: number; Prize: ItemInfo[]; Y: Revenge };

const BEST = 5;
/** The others on the road, as the player meets them. */
const OTHERS = [0, 0, 0, 0, 0, Interception.robbedEmpty];
/** Every escort is waylaid twice: after so many seconds, and with what luck for the robber. */
const AMBUSHES = [
  { after: 300, succeeds: true },
  { after: 600, succeeds: false },
];
const MOST_RECORDS = 20;

const rules = () => tables.Cfg_WestExp_Data[1] as Row<'Cfg_WestExp_Data'>;
const fresh = () => ({
  I: 1,
  PrayId: 0,
  Pt: 0,
  isDouble: false,
  isOver: false,
  robberies: [] as { N: string; World: string; Y: number; loss: ItemCount[] }[],
});

const own = slice(() => ({
  run: fresh(),
  records: [] as Robbed[],
  walkers: [] as Walker[],
  isWatching: false,
  wasDouble: false,
}));
const today = daily(() => ({ escorts: 0, interceptions: 0, refreshes: 0 }));

const isDoubleHour = (player: Player) => runsUntil(player, TIMED.doubleEscort) > 0;
/** The player's own escort keeps the hour in which it began; what the client is told of it, interceptions pay as well. */
const isDoubleFor = (player: Player) => (own(player).run.Pt ? own(player).run.isDouble : isDoubleHour(player));
const isUnderWay = (player: Player) => own(player).run.Pt > 0 && !own(player).run.isOver;
const asInfos = (items: ItemCount[]) => items.map(({ id, num }) => ({ ItemId: id, ItemNum: num }));
/** People whom the player can beat. */
const rivals = (player: Player) => matchesFor(attrs(player).FightValue / 3, 12);
/** People who can beat the player, too. */
const equals = (player: Player) => matchesFor(attrs(player).FightValue, 3);

function lookOf(who: Readonly<RoleAttrs>) {
  return {
    Uid: who.UserId,
    N: who.Nick,
    World: who.WorldName,
    Head: who.Show_Head,
    HeadFrame: who.Show_HeadFrame,
    Fv: who.FightValue,
  };
}

function walkerOf(
  who: Readonly<RoleAttrs>,
  Level: number,
  { I, PrayId, Pt }: { I: number; PrayId: number; Pt: number },
  C = Interception.possible,
) {
  return { ...lookOf(who), Gn: who.FamilyName, Level, I, PrayId, Pt, C };
}

const ownWalker = (player: Player) => walkerOf(attrs(player), levelOf(player), own(player).run);

function rewardOf(goddess: number, level: number): ItemCount[] {
  return String2Items(
    tables.Cfg_WestPrize_List.findLast((row) => row.Id === goddess && row.LevelMin <= level && level <= row.LevelMax)
      ?.Prize ?? '',
  );
}

function lootFrom({ I, Level, PrayId }: Walker, isDouble: boolean): ItemCount[] {
  return lootOf(rewardOf(I, Level), rules().Intercept, tables.Cfg_WestPray_Data[PrayId]?.Protect ?? 0, isDouble);
}

function resultOf(player: Player) {
  const { I, PrayId, isDouble, robberies } = own(player).run;
  const times = (isDouble ? 2 : 1) * (1 + (tables.Cfg_WestPray_Data[PrayId]?.Prize ?? 0) / WHOLE);
  const isSafe = tables.Cfg_WestPray_Data[PrayId]?.Protect === WHOLE;
  const lost = isSafe ? [] : amountsOf(robberies.map(({ loss }) => loss));
  const prize = rewardOf(I, levelOf(player)).map(({ id, num }) => ({
    id,
    num: Math.floor(num * times) - (lost.find(({ IId }) => IId === id)?.N ?? 0),
  }));
  return {
    I,
    P: Items2String(prize),
    List: robberies.map(({ loss, ...line }) => ({ ...line, ProId: I, Prize: asInfos(loss) })),
  };
}

function sendState(player: Player): void {
  const { I, PrayId, Pt, isOver } = own(player).run;
  const { escorts, interceptions, refreshes } = today(player);
  own(player).wasDouble = isDoubleHour(player);
  player.send(ProtoId.S2CWestExp_ID, {
    I,
    PrayId,
    Pt,
    Rl: rules().RobTimes - interceptions,
    Lt: rules().DayTimes - escorts,
    FreeRefresh: Math.max(0, rules().FreeRefresh - refreshes),
    St: Number(isUnderWay(player)),
    IsDouble: Number(isDoubleFor(player)),
    IsHavePrize: Number(isOver),
    Result: isOver ? resultOf(player) : undefined,
  });
}

function record(player: Player, robber: Readonly<RoleAttrs>, loss: ItemCount[], Y = Revenge.open): void {
  const { records, run } = own(player);
  records.unshift({
    ...lookOf(robber),
    Lid: (records[0]?.Lid ?? 0) + 1,
    G: robber.FamilyName,
    I: run.I,
    Prize: asInfos(loss),
    Y,
  });
  records.splice(MOST_RECORDS);
}

function arrive(player: Player): void {
  own(player).run.isOver = true;
  player.send(ProtoId.S2CEndProtectPlayer_ID, { Uid: attrs(player).UserId });
  sendState(player);
}

function moveOwnEscort(player: Player): void {
  const { run } = own(player);
  const passed = secondsOf(player) - run.Pt;
  for (const { succeeds } of AMBUSHES.slice(run.robberies.length).filter(({ after }) => after <= passed)) {
    const robber = draw(luck(player, 'escort'), succeeds ? equals(player) : rivals(player));
    const loss = succeeds ? lootFrom(ownWalker(player), run.isDouble) : [];
    run.robberies.push({ N: robber.Nick, World: robber.WorldName, Y: Number(succeeds), loss });
    if (!succeeds) continue;
    record(player, robber, loss);
    player.send(ProtoId.S2CBeRob_ID, {});
  }
  if (passed >= ESCORT_SECONDS) arrive(player);
}

/** Who has arrived makes room for another. */
function moveOthers(player: Player): void {
  const { walkers, isWatching } = own(player);
  const now = secondsOf(player);
  const random = luck(player, 'walkers');
  for (const [seat, C] of OTHERS.entries()) {
    const before: Walker | undefined = walkers[seat];
    if (before && before.Pt + ESCORT_SECONDS > now) continue;
    const who = draw(
      random,
      rivals(player).filter(({ UserId }) => !walkers.some(({ Uid }) => Uid === UserId)),
    );
    const run = {
      I: 1 + (seat % BEST),
      PrayId: between(random, 0, 3),
      Pt: now - (before ? 0 : between(random, 0, 600)),
    };
    walkers[seat] = walkerOf(who, who.Level, run, C);
    if (!isWatching || !before) continue;
    player.send(ProtoId.S2CEndProtectPlayer_ID, { Uid: before.Uid });
    player.send(ProtoId.S2CNewProtectPlayer_ID, { List: walkers[seat] });
  }
}

function tick(player: Player): void {
  if (isUnderWay(player)) moveOwnEscort(player);
  if (own(player).isWatching) moveOthers(player);
  if (own(player).wasDouble !== isDoubleHour(player)) sendState(player);
}

function whyNoNewEscort(player: Player): number {
  if (!isOpen(player, DailyFn.escort)) return TAG.closed;
  if (own(player).run.Pt) return TAG.failed;
  return today(player).escorts < rules().DayTimes ? TAG.done : TAG.noTimes;
}

function refresh(player: Player, best: boolean): number {
  const { run } = own(player);
  const price = today(player).refreshes < rules().FreeRefresh ? '' : rules().RefreshCost;
  const tag = whyNoNewEscort(player) || (run.I === BEST ? TAG.atTop : pay(player, best ? rules().BestCost : price));
  if (tag) return tag;
  if (!best) today(player).refreshes++;
  run.I = best ? BEST : Math.min(BEST, run.I + draw(luck(player, 'escort'), [0, 1, 1, 2]));
  return TAG.done;
}

function start(player: Player, secondsAgo = 0): number {
  const tag = whyNoNewEscort(player);
  if (tag) return tag;
  Object.assign(own(player).run, { Pt: secondsOf(player) - secondsAgo, isDouble: isDoubleHour(player) });
  today(player).escorts++;
  takePart(player, TIMED.doubleEscort);
  count(player, DailyCounter.escorts);
  player.send(ProtoId.S2CNewProtectPlayer_ID, { List: ownWalker(player) });
  return TAG.done;
}

function pray(player: Player, PrayId: number): number {
  const { run } = own(player);
  const row = tables.Cfg_WestPray_Data[PrayId];
  if (!row || PrayId <= run.PrayId) return TAG.failed;
  const tag = (isUnderWay(player) ? TAG.done : whyNoNewEscort(player)) || pay(player, row.Cost);
  if (tag) return tag;
  run.PrayId = PrayId;
  player.send(ProtoId.S2CWestPlayerPray_ID, { Id: attrs(player).UserId, PrayId });
  return TAG.done;
}

function finishAtOnce(player: Player): number {
  const tag = isUnderWay(player) ? pay(player, rules().QuickCost) : TAG.failed;
  if (!tag) arrive(player);
  return tag;
}

function claim(player: Player): number {
  if (!own(player).run.isOver) return TAG.taken;
  const prize = resultOf(player).P;
  if (isBagFull(player, prize)) return TAG.bagFull;
  grant(player, prize);
  own(player).run = fresh();
  return TAG.done;
}

/** Answers whether the player wins. */
function duel(player: Player, kind: BATTLE_TYPE, userId: number, loot: Goods): boolean {
  const outcome = startFight(player, {
    kind,
    enemies: teamOf(person(userId)),
    onEnd: ({ won, report }) =>
      reportPrize(
        player,
        { Type: won ? Outcome.win : Outcome.loss, FBType: kind, Idx: report.Idx },
        won ? amountsOf(loot) : [],
      ),
  });
  return Boolean(outcome?.won);
}

function intercept(player: Player, userId: number): number {
  const walker = own(player).walkers.find(({ Uid }) => Uid === userId);
  if (walker?.C !== Interception.possible || isFighting(player)) return TAG.failed;
  if (today(player).interceptions >= rules().RobTimes) return TAG.noTimes;
  today(player).interceptions++;
  walker.C = Interception.done;
  count(player, DailyCounter.interceptions);
  sendState(player);
  duel(player, BATTLE_TYPE.EscortRob, userId, lootFrom(walker, isDoubleFor(player)));
  return TAG.done;
}

function avenge(player: Player, id: number): number {
  const robbed = own(player).records.find(({ Lid }) => Lid === id);
  if (robbed?.Y !== Revenge.open || isFighting(player)) return TAG.failed;
  const loot = robbed.Prize.map(({ ItemId, ItemNum }) => ({ IId: ItemId, N: ItemNum * REVENGE_FACTOR }));
  robbed.Y = duel(player, BATTLE_TYPE.EscortRevenge, robbed.Uid, loot) ? Revenge.won : Revenge.lost;
  return TAG.done;
}

/** Tells the state before the reply, so that a freed button is right already. */
function told(player: Player, Tag: number) {
  if (!Tag) sendState(player);
  return { Tag };
}

/** By `?escort=`: how many seconds ago it began. */
const BEGUN: Record<string, number | undefined> = { running: 60, robbed: 285, prize: ESCORT_SECONDS };

export default feature({
  client: 's/m/daily',
  visits: [
    ...[...Object.keys(BEGUN), 'spent'].map((escort) => ({
      title: `Escort: ${escort}`,
      query: { veteran: 1, escort },
    })),
    { title: 'Escort: double hours', query: { veteran: 1, now: '2025-06-11T21:10' } },
  ],
  onVisit(player, { escort }) {
    const secondsAgo = BEGUN[escort];
    if (secondsAgo) player.quietly(() => start(player, secondsAgo));
    if (escort === 'spent')
      Object.assign(today(player), { escorts: rules().DayTimes, interceptions: rules().RobTimes });
  },
  onVeteran(player) {
    for (const Y of [Revenge.lost, Revenge.won])
      record(player, rivals(player)[Y], lootFrom(ownWalker(player), false), Y);
  },
  onLogin: sendState,
  onNewDay: sendState,
  onEnter: (player) => everySecond(player, tick),
  onLeave(player) {
    own(player).isWatching = false;
  },
  partIn: [TIMED.doubleEscort],
  answers: {
    C2SGetProtectPlayer(player, _, respond) {
      moveOthers(player);
      own(player).isWatching = true;
      respond({
        List: [...own(player).walkers, ...(isUnderWay(player) ? [ownWalker(player)] : [])],
      });
    },
    C2SWestRefresh: (player, { Best }, respond) => respond(told(player, refresh(player, Best === 1))),
    C2SWestStart: (player, _, respond) => respond(told(player, start(player))),
    C2SQuickFinishWestExp: (player, _, respond) => respond({ Tag: finishAtOnce(player) }),
    C2SWestPray: (player, { PrayId }, respond) => respond(told(player, pray(player, PrayId))),
    C2SGetWestPrize: (player, _, respond) => respond(told(player, claim(player))),
    C2SGetRobbedList: (player, _, respond) => respond({ List: own(player).records }),
    C2SWestRob: (player, { Uid }, respond) => respond({ Tag: intercept(player, Uid) }),
    C2SWestRevenge: (player, { Lid }, respond) => respond({ Tag: avenge(player, Lid) }),
  },
});
