/** The activities of a domain's season: the sign-in, the wish rankings, the recharges and the pass. */
import { WISH_ACT } from '#s/m/dragon/ids';
import { DOMAIN_TAG, DomainFn } from '#s/m/newAct/shenYu/ids';
import { tierAt } from '#sandbox/activity/rankMail';
import { huntState } from '#sandbox/features/huntDraws';
import {
  attrs,
  dayOf,
  feature,
  grant,
  isInGame,
  isOpen,
  type Player,
  pay,
  rowsOf,
  secondsOf,
  TAG,
  tables,
} from '#sandbox/services';
import { ProtoId } from '#types/proto';
import { countDeed, Deed } from './deeds';
import { standingsOf } from './domainRanks';
import { member } from './member';
import { meritOf } from './people';
import { goodsOf, prizeOf } from './rewards';
import { datesOf, hasTakenPart, isSeasonOpen, mayEnter, perSeason, stageOf } from './season';

const SIGN_IN = 45_101;
const WISHES = 45_102;
const CAMP_WISHES = 45_103;
const RECHARGES = 45_104;
const KINDS = { [SIGN_IN]: 1, [WISHES]: 2, [CAMP_WISHES]: 3, [RECHARGES]: 4 };
const BUSY_DEEDS = [
  [Deed.land, 22],
  [Deed.prayer, 5],
  [Deed.effort, 90],
  [Deed.entry, 2],
] as const;
const DAY_MS = 86_400_000;
/** Of players, and of camps, as the domain's rankings number them. */
const RANKED: Record<number, number> = { [WISHES]: 1, [CAMP_WISHES]: 4 };
const PER_WISH = 10;

const state = perSeason((player) => ({
  /** Made before the season began. */
  wishesBefore: huntState(player, WISH_ACT).TotalTimes,
  lastDay: 0,
  days: 0,
  yuan: 0,
  taken: [] as number[],
  wishes: [] as number[],
  pass: { exp: 0, free: 0, bought: 0, isBought: false, purchases: 0 },
  deeds: {} as Record<number, number>,
  done: [] as number[],
}));

function tellSchedule(player: Player): void {
  const { StartTime, EndTime } = datesOf(player);
  const start = StartTime * 1000;
  const close = EndTime * 1000;
  player.send(ProtoId.J2CSZActInfos_ID, {
    T: Object.entries(KINDS).map(([id, ActType]) => ({
      ActId: Number(id),
      ActType,
      StartTime: start,
      CloseTime: close,
      Open: 1,
      // The last day of a wish ranking is for its rewards.
      EndTime: Number(id) in RANKED ? close - DAY_MS : close,
    })),
  });
}

function tasksOf(player: Player, actId: number) {
  const own = state(player);
  const Count = actId === SIGN_IN ? own.days : own.yuan;
  return rowsOf(tables.Cfg_SY_ActTask[actId]).map(({ Id }) => ({
    ActId: actId,
    TaskId: Id,
    Count,
    State: Number(own.taken.includes(Id)),
  }));
}

function tellTasks(player: Player, actId: number): void {
  player.send(ProtoId.J2CSZActTasks_ID, { ActId: actId, Tasks: tasksOf(player, actId) });
}

const actOf = (taskId: number) => [SIGN_IN, RECHARGES].find((id) => tables.Cfg_SY_ActTask[id]?.[taskId]) ?? 0;

/** Empty for a task that is not done, or was paid. */
function takeTask(player: Player, taskId: number): string {
  const row = tables.Cfg_SY_ActTask[actOf(taskId)]?.[taskId];
  const task = tasksOf(player, actOf(taskId)).find(({ TaskId }) => TaskId === taskId);
  if (!row || !task || task.State || task.Count < row.TargetCount) return '';
  state(player).taken.push(taskId);
  return goodsOf(player, row.GroupPrize);
}

function claimTask(player: Player, taskId: number) {
  if (state(player).taken.includes(taskId)) return { Tag: TAG.taken };
  const goods = takeTask(player, taskId);
  if (!goods) return { Tag: TAG.failed };
  grant(player, goods);
  tellTasks(player, actOf(taskId));
  return { Tag: TAG.done, TaskId: taskId, Prize: prizeOf(goods) };
}

function wishRanking(player: Player, ActId: number) {
  const wishes = huntState(player, WISH_ACT).TotalTimes - state(player).wishesBefore;
  const places = standingsOf(player, RANKED[ActId] ?? 0, (userId) =>
    userId === attrs(player).UserId ? PER_WISH * wishes : Math.ceil(meritOf(player, userId) / 20),
  );
  const mine = places.find(({ isOwn }) => isOwn);
  return {
    ActId,
    MyRank: mine?.Sort ?? 0,
    MyScore: mine?.RankValue ?? 0,
    ReceiveAward: Number(state(player).wishes.includes(ActId)),
    Ranks: places.slice(0, tables.Cfg_SY_ActRank[ActId]?.RankAll).map(({ isOwn: _isOwn, ...place }) => place),
  };
}

function takeWish(player: Player, ActId: number): string {
  const { MyRank, ReceiveAward } = wishRanking(player, ActId);
  if (ReceiveAward || !MyRank || MyRank > (tables.Cfg_SY_ActRank[ActId]?.RankAll ?? 0)) return '';
  state(player).wishes.push(ActId);
  return tierAt(ActId, MyRank)?.BasePrize ?? '';
}

function claimWish(player: Player, ActId: number) {
  const end = datesOf(player).EndTime - DAY_MS / 1000;
  if (!(ActId in RANKED) || secondsOf(player) < end) return { Tag: DOMAIN_TAG.closed };
  if (state(player).wishes.includes(ActId)) return { Tag: TAG.taken };
  const goods = takeWish(player, ActId);
  if (!goods) return { Tag: TAG.failed };
  grant(player, goods);
  return { Tag: TAG.done, ActId, Prize: prizeOf(goods) };
}

// The pass

const passRow = () => tables.Cfg_SY_ActPassCheck[0]!;
const passTasks = () => Object.values(tables.Cfg_SY_PassCheckTask).flatMap((rows) => rowsOf(rows));
const levelOfPass = (exp: number) => Math.min(passRow().MaxLevel, Math.floor(exp / passRow().LevelExp));

const passTasksOf = (player: Player) =>
  passTasks().map(({ Id, CounterType, TargetCount }) => ({
    TaskId: Id,
    I: Math.min(TargetCount, state(player).deeds[CounterType] ?? 0),
    S: Number(state(player).done.includes(Id)),
  }));

function tellPass(player: Player): void {
  const { exp, free, bought, isBought, purchases } = state(player).pass;
  player.send(ProtoId.J2CSZPassCheckInfo_ID, {
    Exp: exp,
    Level: levelOfPass(exp),
    RewardGR: free,
    RewardSR: bought,
    Buy: Number(isBought),
    BuyTimes: purchases,
    Tasks: passTasksOf(player),
  });
}

/** The goods of all levels that wait, of both rows. */
function takePass(player: Player): string {
  const { pass } = state(player);
  const level = levelOfPass(pass.exp);
  const levels = tables.Cfg_SY_PassCheckLevel;
  const prizes = (claimed: number, kind: 'Prize1' | 'Prize2') =>
    Array.from({ length: Math.max(0, level - claimed) }, (_, at) => levels[Math.min(claimed + at, levels.length - 1)])
      .map((row) => row[kind])
      .filter(Boolean);
  const goods = [...prizes(pass.free, 'Prize1'), ...(pass.isBought ? prizes(pass.bought, 'Prize2') : [])].join('|');
  pass.free = level;
  if (pass.isBought) pass.bought = level;
  return goods;
}

function claimPass(player: Player) {
  const goods = takePass(player);
  if (!goods) return { Tag: TAG.taken };
  grant(player, goods);
  const { pass } = state(player);
  return { Tag: TAG.done, RewardGR: pass.free, RewardSR: pass.bought, Prize: prizeOf(goods) };
}

/** The tasks that are done and not claimed. */
function duePassTasks(player: Player) {
  const { pass, done, deeds } = state(player);
  return passTasks().filter(
    ({ Id, CounterType, TargetCount, TaskLock }) =>
      !done.includes(Id) && (deeds[CounterType] ?? 0) >= TargetCount && (!TaskLock || pass.isBought),
  );
}

/** Undefined for a task that is not done, or was paid. */
function takePassTask(player: Player, taskId: number): string | undefined {
  const { pass, done } = state(player);
  const row = duePassTasks(player).find(({ Id }) => Id === taskId);
  if (!row) return undefined;
  done.push(taskId);
  pass.exp += row.Exp;
  return row.Prize;
}

function claimPassTask(player: Player, taskId: number) {
  if (state(player).done.includes(taskId)) return { Tag: TAG.taken };
  const goods = takePassTask(player, taskId);
  if (goods === undefined) return { Tag: TAG.failed };
  grant(player, goods);
  return { Tag: TAG.done, TaskId: taskId, Prize: prizeOf(goods) };
}

function buyPassLevels(player: Player, count: number): number {
  // Their prizes have gone out by mail.
  if (!isSeasonOpen(player)) return TAG.closed;
  const { pass } = state(player);
  const { LevelPrice, LevelExp, MaxLevel } = passRow();
  if (!(count > 0) || levelOfPass(pass.exp) + count > MaxLevel) return TAG.failed;
  const tag = pay(player, LevelPrice, { times: count });
  if (!tag) pass.exp += count * LevelExp;
  return tag;
}

function signIn(player: Player): void {
  const own = state(player);
  if (!stageOf(player) || own.lastDay === dayOf(player)) return;
  own.lastDay = dayOf(player);
  own.days++;
}

function tellAll(player: Player): void {
  if (!mayEnter(player)) return;
  signIn(player);
  tellSchedule(player);
  for (const actId of [SIGN_IN, RECHARGES]) tellTasks(player, actId);
  for (const actId of [WISHES, CAMP_WISHES]) player.send(ProtoId.J2CSZActWishRankInfo_ID, wishRanking(player, actId));
  tellPass(player);
}

/** Has come for days, recharged, and done something for every task. */
function beBusy(player: Player): void {
  const own = state(player);
  own.days = 4;
  own.yuan = 100;
  own.taken = [1, 2];
  own.pass.exp = 740;
  own.pass.free = 4;
  for (const [deed, times] of BUSY_DEEDS) countDeed(player, deed, times);
}

export default feature({
  client: 's/m/newAct/shenYu',
  visits: [{ title: 'Divine domain: a busy season', query: { veteran: 1, season: 'busy' } }],
  onVisit: (player, { season }) => season === 'busy' && !state(player).days && beBusy(player),
  onLogin: tellAll,
  onOpened: (player, functionId) => functionId === DomainFn.domain && player.isOnline && tellAll(player),
  // Of the days that he was away, none is signed.
  onNewDay: (player) => isInGame(player) && isOpen(player, DomainFn.domain) && tellAll(player),
  refusesCharge(player, { GoodsId }) {
    if (GoodsId !== passRow().GoodsId) return TAG.done;
    return isSeasonOpen(player) && !state(player).pass.isBought ? TAG.done : TAG.closed;
  },
  onCharged(player, yuan, goods) {
    const own = state(player);
    if (!isSeasonOpen(player)) return;
    own.yuan += yuan;
    tellTasks(player, RECHARGES);
    if (goods?.GoodsId !== passRow().GoodsId) return;
    own.pass.isBought = true;
    own.pass.purchases++;
    tellPass(player);
  },
  // The tasks of the pass first, for they raise its level.
  seasonPrizes: (player) => [
    ...passTasks().map(({ Id }) => takePassTask(player, Id)),
    takePass(player),
    ...[SIGN_IN, RECHARGES].flatMap((id) => tasksOf(player, id).map(({ TaskId }) => takeTask(player, TaskId))),
    hasTakenPart(player) || huntState(player, WISH_ACT).TotalTimes > state(player).wishesBefore
      ? [WISHES, CAMP_WISHES].map((id) => takeWish(player, id))
      : '',
  ],
  onDomainDeed(player, deed, times) {
    const own = state(player);
    own.deeds[deed] = (own.deeds[deed] ?? 0) + times;
    if (member(player).isInside) player.send(ProtoId.J2CSZPassCheckTask_ID, { T: passTasksOf(player) });
  },
  onSeason(player, now) {
    if (now.phase === 'outer' && isInGame(player)) tellAll(player);
  },
  answers: {
    C2JSZGetActTaskPrize: (player, { TaskId }, respond) => respond(claimTask(player, TaskId)),
    C2JSZActWishRankInfo: (player, { ActId }, respond) => respond(wishRanking(player, ActId)),
    C2JSZGetActRankPrize: (player, { ActId }, respond) => respond(claimWish(player, ActId)),
    C2JSZPassCheckInfo: tellPass,
    C2JSZGetPassTaskPrize(player, { TaskId }, respond) {
      respond(claimPassTask(player, TaskId));
      tellPass(player);
    },
    C2JSZPassCheckBuyLevel(player, { Count }, respond) {
      respond({ Tag: buyPassLevels(player, Count) });
      tellPass(player);
    },
    C2JSZGetPassCheckPrize: (player, _, respond) => respond(claimPass(player)),
  },
});
