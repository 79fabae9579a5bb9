import { RechargeCounter } from '#s/m/newAct/smlRcg/kinds';
import { RId } from '#s/m/redDot/RId';
import { CounterType, TaskState } from '#s/m/task/TaskType';
import { type ActivityEntry, type ActivityPlan, calendarOf, runningEntry } from '#sandbox/activity/activity';
import { candidatesAt, choiceKey, choices } from '#sandbox/activity/choices';
import {
  feature,
  type Goods,
  gaugesOf,
  grant,
  type Place,
  type Player,
  perRound,
  postMail,
  rankReply,
  setBadge,
  slice,
  TAG,
  tables,
  taskOf,
} from '#sandbox/services';
import { OpeningCounter, SINGLE_RECHARGES } from '#table/openingActs';
import { ProtoId } from '#types/proto';
import { hasFreePack, purchasesIn } from './actCommon';

const claims = perRound(() => ({ rewards: [] as number[], gifts: [] as number[] }));
/** What the client was told last, by activity id. */
const told = slice(() => ({ lit: new Set<number>(), scores: new Map<number, number>() }));

/** The prizes of tasks that are done and not claimed, by activity id. */
const owed = slice(() => new Map<number, { period: number; goods: Goods[] }>());
const PAID_COUNTERS = [
  CounterType.JadeSpent,
  RechargeCounter.today,
  OpeningCounter.recharged,
  ...SINGLE_RECHARGES.map((_, at) => OpeningCounter.single + at),
];
const asksForMoney = ({ CounterType: counter }: { CounterType: number }) => PAID_COUNTERS.includes(counter);

/** The ids of the score rewards claimed in this round, for an activity's own reply. */
export const claimedRewards = (player: Player, actId: number): readonly number[] => claims(player, actId).rewards;

function dueRewards(player: Player, { ActId, score }: ActivityPlan) {
  return (tables.Cfg_ActReachReward[ActId] ?? []).filter(
    ({ Id, Type, Score }) => score && score(player, Type) >= Score && !claimedRewards(player, ActId).includes(Id),
  );
}

function dueGifts(player: Player, { ActId, gifts = [] }: ActivityPlan) {
  return gifts.filter(
    ({ Id, Need, Gid }) => purchasesIn(player, ActId, Gid) >= Need && !claims(player, ActId).gifts.includes(Id),
  );
}

function isLit(player: Player, { plan, taskList }: ActivityEntry, readGauge: ReturnType<typeof gaugesOf>): boolean {
  const hasTask = taskList?.rows(player).some((row) => taskOf(player, taskList, row, readGauge).S === TaskState.Done);
  const hasPrize = dueRewards(player, plan).length > 0 || dueGifts(player, plan).length > 0;
  return Boolean(hasTask || plan.lit?.(player) || hasPrize || hasFreePack(player, plan.ActId));
}

/** What money or jade has earned and nobody has claimed comes by mail when its period is over. */
function mailOwed(player: Player, readGauge: ReturnType<typeof gaugesOf>): void {
  for (const { plan, taskList, runs } of calendarOf(player)) {
    if (!taskList || !plan.tasks?.some(asksForMoney)) continue;
    const period = runs(player) ? (taskList.period?.(player) ?? 0) : -1;
    const known = owed(player).get(plan.ActId);
    if (known && known.period !== period && known.goods.length > 0) {
      const text = `${plan.Name}已结束，这是你尚未领取的奖励，请查收。`;
      postMail(player, { title: `${plan.Name}奖励`, text, goods: known.goods });
    }
    const due = taskList.rows(player).filter((row) => taskOf(player, taskList, row, readGauge).S === TaskState.Done);
    owed(player).set(plan.ActId, { period, goods: due.map((row) => taskList.prize?.(player, row) ?? row.Prize) });
  }
}

function tellChanges(player: Player): void {
  const { lit, scores } = told(player);
  const readGauge = gaugesOf(player);
  mailOwed(player, readGauge);
  for (const entry of calendarOf(player)) {
    const { ActId, score } = entry.plan;
    const runs = entry.runs(player);
    const shines = runs && isLit(player, entry, readGauge);
    if (shines !== lit.has(ActId)) setBadge(player, RId.ActBase + ActId, Number(shines));
    if (shines) lit.add(ActId);
    else lit.delete(ActId);
    if (!runs || !score) continue;
    const ActScore = score(player, 0);
    if (ActScore !== (scores.get(ActId) ?? ActScore)) player.send(ProtoId.S2CActScore_ID, { ActId, ActScore });
    scores.set(ActId, ActScore);
  }
}

function choose(player: Player, TaskId: number, Order: number, itemId = 0) {
  for (const { taskList } of calendarOf(player)) {
    const task = taskList?.rows(player).find(({ Id }) => Id === TaskId);
    const pick = candidatesAt(task?.Prize, Order).find(({ id }) => id === itemId);
    if (!taskList || !task || !pick) continue;
    if (taskOf(player, taskList, task).S === TaskState.Claimed) return { Tag: TAG.taken };
    const Choice = { TaskId, Order, Prize: { ItemId: pick.id, ItemNum: pick.num } };
    choices(player).set(choiceKey(TaskId, Order), Choice);
    return { Choice };
  }
  return { Tag: TAG.failed };
}

function withOrigin(place: Place) {
  const AreaId = place.who.LoginAreaId || 1;
  return { ...place, Sid: AreaId, AreaId, Family: String(place.who.FamilyName ?? '') };
}

/** What the plans of the calendar declare besides their times: score rewards, gifts, rankings, choices and badges. */
export default feature({
  client: 's/com/actCom',
  // After the features whose state it reads.
  order: 21,
  onLogin(player) {
    if (choices(player).size) player.send(ProtoId.S2CTaskChoices_ID, { Choices: [...choices(player).values()] });
    tellChanges(player);
  },
  afterChange: tellChanges,
  answers: {
    C2STaskChoosePrize(player, { TaskId, Order, Prize }) {
      player.send(ProtoId.S2CTaskChoosePrize_ID, choose(player, TaskId, Order, Prize?.ItemId));
    },
    C2SGetActReachInfo(player, { ActId }) {
      const Score = runningEntry(player, ActId)?.plan.score?.(player, 0);
      const RewardId = claims(player, ActId).rewards;
      player.send(ProtoId.S2CGetActReachInfo_ID, { Tag: Score === undefined ? TAG.closed : 0, ActId, Score, RewardId });
    },
    C2SReceiveActReachReward(player, { ActId, Id, Type }) {
      const plan = runningEntry(player, ActId)?.plan;
      const row = plan && dueRewards(player, plan).find((due) => due.Id === Id && due.Type === Type);
      const RewardId = claims(player, ActId).rewards;
      if (row) {
        RewardId.push(Id);
        grant(player, row.Items);
      }
      player.send(ProtoId.S2CReceiveActReachReward_ID, { Tag: row ? TAG.done : TAG.failed, ActId, RewardId, Type });
    },
    C2SGetWishGiftData(player, { ActId }) {
      const plan = runningEntry(player, ActId)?.plan;
      const gifts = plan && {
        Gifts: dueGifts(player, plan).map(({ Id }) => Id),
        BuyTimes: purchasesIn(player, ActId),
      };
      const data = plan?.invest?.data(player) ?? gifts;
      player.send(ProtoId.S2CGetWishGiftData_ID, { Tag: plan ? TAG.done : TAG.closed, ActId, ...data });
    },
    C2SReceiveWishGift(player, { ActId, GiftId, Day }) {
      const plan = runningEntry(player, ActId)?.plan;
      if (plan?.invest) {
        player.send(ProtoId.S2CReceiveWishGift_ID, { Tag: plan.invest.claim(player, GiftId, Day), ActId });
        return;
      }
      const gift = plan && dueGifts(player, plan).find(({ Id }) => Id === GiftId);
      if (gift) {
        claims(player, ActId).gifts.push(GiftId);
        grant(player, gift.Prize);
      }
      player.send(ProtoId.S2CReceiveWishGift_ID, { Tag: gift ? TAG.done : TAG.failed, ActId });
    },
    C2SGetActRankData(player, request) {
      const { ActId } = request;
      const contest = runningEntry(player, ActId)?.plan.contest?.(player);
      if (!contest) return player.send(ProtoId.S2CGetActRankData_ID, { Tag: TAG.closed, ActId });
      const { FullDataRank, SimpleDataRank, MyData } = rankReply(player, contest, request);
      const { RankCond = 0, RankAll = 0 } = tables.Cfg_ActRank_Data[ActId] ?? {};
      const counts = ({ R, SortValue }: Place) => SortValue >= RankCond && (!RankAll || R <= RankAll);
      const listed = SimpleDataRank.filter(counts).map((place) => ({
        ...withOrigin(place),
        ...contest.more?.(place.Id),
      }));
      player.send(ProtoId.S2CGetActRankData_ID, {
        ActId,
        SimpleDataRank: listed,
        MyData: { ...withOrigin(MyData), R: counts(MyData) ? MyData.R : 0 },
        FullDataRank: FullDataRank.filter(({ R }) => listed.some((place) => place.R === R)),
      });
    },
    C2SGetBackBasePlayerData(player, { ActId }) {
      const record = runningEntry(player, ActId)?.recordFor(player);
      player.send(ProtoId.S2CGetBackBasePlayerData_ID, {
        Tag: record ? 0 : TAG.closed,
        ActId,
        EndTime: record?.EndTime,
      });
    },
  },
});
