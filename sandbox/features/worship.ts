import { String2Item } from '#m/uts/itemTexts';
import { ActFn } from '#s/m/activy/ids';
import { WORSHIP_KIND, WorshipDraw } from '#s/m/newAct/bjys/ids';
import { TIMED } from '#sandbox/activity/timedDays';
import {
  activity,
  actPrizes,
  type Contest,
  draw,
  feature,
  GROUP,
  grant,
  isRunning,
  luck,
  NEIGHBOURS,
  type Player,
  pay,
  perRound,
  ranking,
  TAG,
  tables,
} from '#sandbox/services';
import { VOTE, VOTE_ITEM, WORSHIPPED } from '#table/campVotes';
import { ProtoId } from '#types/proto';

const NAME = '仙子祈福';
/** Of a hundred offerings, so many are thanked for at once. */
const THANKED = 20;

const worship = perRound(() => ({ score: 0, step: 1, stepScore: 0, heart: 0 }));
const stateOf = (player: Player) => worship(player, VOTE.worship);

const contest = (player: Player): Contest => ({
  own: stateOf(player).score,
  others: 420,
});

const stepAt = (step: number) => {
  const steps = Object.values(tables.Cfg_Worship_Step[WORSHIPPED] ?? {});
  return steps[Math.min(step, steps.length) - 1];
};

function drawPrize(player: Player, kind: WorshipDraw) {
  const prizes = (tables.Cfg_Worship_Draw[VOTE.worship] ?? []).filter(({ Kind }) => Kind === kind);
  const { ItemId, ItemNum } = draw(luck(player, 'worship'), prizes, ({ Odd }) => Odd);
  grant(player, { IId: ItemId, N: ItemNum });
  return { ItemId, ItemNum };
}

/** The heart gives its gift when it is full, and begins anew with what was too much for it. */
function raise(player: Player, added: number) {
  const state = stateOf(player);
  state.score += added;
  state.stepScore += added;
  for (let step = stepAt(state.step); step && state.stepScore >= step.MaxScore; step = stepAt(state.step)) {
    state.stepScore -= step.MaxScore;
    state.step++;
    const { id, num } = String2Item(step.Reward2);
    grant(player, { IId: id, N: num });
  }
  state.heart += added;
  const full = tables.Cfg_Worship_Figure[VOTE.worship]?.[0].Power ?? 0;
  if (state.heart < full)
    return luck(player, 'thanks')() * 100 < THANKED ? drawPrize(player, WorshipDraw.offering) : undefined;
  state.heart -= full;
  return drawPrize(player, WorshipDraw.heart);
}

function tell(player: Player): void {
  const { score, step, stepScore, heart } = stateOf(player);
  const [best] = ranking(player, contest(player)).places;
  player.send(ProtoId.S2CGetWorshipPlayerData_ID, {
    ActId: VOTE.worship,
    Score: score,
    Step: step,
    StepScore: stepScore,
    Heart: heart,
    RewardId: [...gifts.taken(player)],
    ...(best && {
      First: {
        UserId: best.Id,
        World: best.World,
        Nick: best.Name,
        Param: best.SortValue,
        ShowHead: best.Head,
        ShowHeadFrame: best.HeadFrame,
      },
    }),
  });
}

const isOurs = (player: Player, actId: number) => actId === VOTE.worship && isRunning(player, actId);
const gifts = actPrizes(VOTE.worship, {
  reached: (player) =>
    (tables.Cfg_Worship_Score[WORSHIPPED] ?? [])
      .filter(({ Score }) => stateOf(player).score >= Score)
      .map(({ RewardId, Items }) => ({ Id: RewardId, Items })),
  goods: (_, { Items }) => Items,
});

/** Offerings to a heavenly fairy, who thanks for some of them. */
export default feature({
  client: 's/m/newAct/bjys',
  activities: [
    activity({
      ActId: VOTE.worship,
      Type: WORSHIP_KIND,
      Name: NAME,
      container: GROUP.contests,
      HelpId: VOTE.worship,
      countsOwnDays: true,
      functionId: ActFn.activities,
      ...TIMED.votes,
      query: { veteran: 1 },
      contest,
      claims: [gifts],
    }),
  ],
  onVeteran: (player) =>
    grant(
      player,
      [VOTE_ITEM.flower, VOTE_ITEM.incense, VOTE_ITEM.wine].map((IId) => ({ IId, N: 30 })),
    ),
  answers: {
    C2SActWorship(player, { ActId, ItemId }, respond) {
      const row = tables.Cfg_Worship_Cost[VOTE.worship]?.find((cost) => cost.ItemId === ItemId);
      const refusal = isOurs(player, ActId) && row ? TAG.done : TAG.closed;
      const Tag = refusal || pay(player, { IId: ItemId, N: row?.ItemNum ?? 1 });
      const Reward = Tag || !row ? undefined : raise(player, row.addScore);
      respond({ Tag, ActId, ItemId, Reward });
      if (!Tag) tell(player);
    },
    C2SGetWorshipPlayerData(player, { ActId }, respond) {
      if (isOurs(player, ActId)) tell(player);
      else respond({ Tag: TAG.closed, ActId });
    },
    C2SGetWorshipRecord(player, { ActId }, respond) {
      const items = [VOTE_ITEM.flower, VOTE_ITEM.incense, VOTE_ITEM.wine];
      const Records = NEIGHBOURS.slice(0, 16).map(({ WorldName, Nick }, at) => ({
        World: WorldName,
        Nick,
        WorshipId: WORSHIPPED,
        ItemId: items[at % items.length],
      }));
      respond({
        Tag: isOurs(player, ActId) ? TAG.done : TAG.closed,
        ActId,
        Records,
      });
    },
    C2SRecvStepReward(player, { ActId, RewardId }, respond) {
      const Tag = isOurs(player, ActId) ? gifts.claim(player, RewardId) : TAG.closed;
      respond({ Tag, ActId, RewardId: [...gifts.taken(player)] });
    },
  },
});
