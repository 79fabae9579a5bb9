import { RId } from '#s/m/redDot/RId';
import { TaskState } from '#s/m/task/TaskType';
import { type ActivityPlan, calendarOf, runningEntry } from '#sandbox/activity/activity';
import { candidatesAt, choiceKey, choices } from '#sandbox/activity/choices';
import { isListed } from '#sandbox/activity/rankMail';
import { feature, type Place, type Player, rankReply, setBadge, slice, TAG, taskOf } from '#sandbox/services';
import { ProtoId } from '#types/proto';
import { giftsOf, hasFreePack } from './actCommon';
import { waitsIn } from './claims';

/** What the client was told last, by activity id. */
const told = slice(() => ({ lit: new Set<number>(), scores: new Map<number, number>() }));

/** The ids of the score rewards claimed in this round, for an activity's own reply. */
export const claimedRewards = (player: Player, actId: number): readonly number[] =>
  runningEntry(player, actId)?.rewards?.taken(player) ?? [];

const isLit = (player: Player, { ActId, lit }: ActivityPlan) =>
  waitsIn(player, ActId) || Boolean(lit?.(player)) || hasFreePack(player, ActId);

function tellChanges(player: Player): void {
  const { lit, scores } = told(player);
  for (const entry of calendarOf(player)) {
    const { ActId, score } = entry.plan;
    const runs = entry.runs(player);
    const shines = runs && isLit(player, entry.plan);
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
  step: 'last',
  onLogin(player) {
    if (choices(player).size) player.send(ProtoId.S2CTaskChoices_ID, { Choices: [...choices(player).values()] });
    tellChanges(player);
  },
  afterChange: tellChanges,
  answers: {
    C2STaskChoosePrize: (player, { TaskId, Order, Prize }, respond) =>
      respond(choose(player, TaskId, Order, Prize?.ItemId)),
    C2SGetActReachInfo(player, { ActId }, respond) {
      const Score = runningEntry(player, ActId)?.plan.score?.(player, 0);
      const RewardId = [...claimedRewards(player, ActId)];
      respond({ Tag: Score === undefined ? TAG.closed : 0, ActId, Score, RewardId });
    },
    C2SReceiveActReachReward(player, { ActId, Id, Type }, respond) {
      const Tag = runningEntry(player, ActId)?.rewards?.claim(player, Id) ?? TAG.closed;
      respond({
        Tag,
        ActId,
        RewardId: [...claimedRewards(player, ActId)],
        Type,
      });
    },
    C2SGetWishGiftData: (player, { ActId }, respond) => respond(giftsOf(player, ActId)),
    C2SReceiveWishGift(player, { ActId, GiftId, Day }, respond) {
      const entry = runningEntry(player, ActId);
      const Tag =
        entry?.plan.invest?.claim(player, GiftId, Day) ?? entry?.plan.gifts?.claim(player, GiftId) ?? TAG.closed;
      respond({ Tag, ActId });
    },
    C2SGetActRankData(player, request, respond) {
      const { ActId } = request;
      const contest = runningEntry(player, ActId)?.plan.contest?.(player);
      if (!contest) return respond({ Tag: TAG.closed, ActId });
      const { FullDataRank, SimpleDataRank, MyData } = rankReply(player, contest, request);
      const counts = (place: Place) => isListed(ActId, place);
      const listed = SimpleDataRank.filter(counts).map((place) => ({
        ...withOrigin(place),
        ...contest.more?.(place.Id),
      }));
      respond({
        ActId,
        SimpleDataRank: listed,
        MyData: { ...withOrigin(MyData), R: counts(MyData) ? MyData.R : 0 },
        FullDataRank: FullDataRank.filter(({ R }) => listed.some((place) => place.R === R)),
      });
    },
    C2SGetBackBasePlayerData(player, { ActId }, respond) {
      const record = runningEntry(player, ActId)?.recordFor(player);
      respond({
        Tag: record ? 0 : TAG.closed,
        ActId,
        EndTime: record?.EndTime,
      });
    },
  },
});
