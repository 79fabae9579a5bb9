import { ActFn } from '#s/m/activy/ids';
import { CONTAINER_KIND } from '#s/m/activy/kinds';
import { AnniversaryKind } from '#s/m/newAct/annive/ids';
import { TIMED } from '#sandbox/activity/timedDays';
import {
  activity,
  actPrizes,
  countOf,
  feature,
  GROUP,
  grant,
  isRunning,
  type Player,
  pay,
  perRound,
  TAG,
  tables,
} from '#sandbox/services';
import { VOTE, VOTE_ITEM } from '#table/campVotes';
import { ProtoId } from '#types/proto';
import { claimedRewards } from './activityRewards';

const SLOTS = [1, 2, 3, 4] as const;

const cake = perRound(() => ({ score: 0 }));
const tree = perRound(() => ({ chosen: [0, 0, 0, 0] }));
/** One gift of each kind, when all four are chosen. */
const wishes = actPrizes(VOTE.tree, {
  reached: (player) => (tree(player, VOTE.tree).chosen.every(Boolean) ? [{ Id: 1 }] : []),
  goods: (player) =>
    tree(player, VOTE.tree)
      .chosen.flatMap((id) => tables.Cfg_ActWishTree[VOTE.tree]?.[id] ?? [])
      .map(({ ItemId, ItemNum }) => ({ IId: ItemId, N: ItemNum })),
});
const isReceived = (player: Player) => wishes.taken(player).length > 0;

const isCake = (player: Player, actId: number) => actId === VOTE.cake && isRunning(player, actId);
const isTree = (player: Player, actId: number) => actId === VOTE.tree && isRunning(player, actId);
const common = { functionId: ActFn.activities, ...TIMED.anniversary };
const page = { ...common, container: VOTE.anniversary, countsOwnDays: true, query: { veteran: 1 } };

const party = activity({
  ActId: VOTE.cake,
  Type: AnniversaryKind.cake,
  Name: '庆典蛋糕',
  HelpId: VOTE.cake,
  ...page,
  score: (player) => cake(player, VOTE.cake).score,
});

function tellCake(player: Player): void {
  const RewardId = [...claimedRewards(player, VOTE.cake)];
  player.send(ProtoId.S2CBirthday_ID, { ActId: VOTE.cake, Score: cake(player, VOTE.cake).score, RewardId });
}

/** Item 0 stands for all that the player holds. */
function put(player: Player, itemId: number): number {
  const rows = tables.Cfg_Worship_Cost[VOTE.cake] ?? [];
  const uses = rows
    .filter(({ ItemId }) => !itemId || ItemId === itemId)
    .map((row) => ({ ...row, times: itemId ? 1 : Math.floor(countOf(player, row.ItemId) / row.ItemNum) }))
    .filter(({ times }) => times > 0);
  const cost = uses.map(({ ItemId, ItemNum, times }) => ({ IId: ItemId, N: ItemNum * times }));
  const Tag = uses.length ? pay(player, cost) : TAG.failed;
  if (!Tag) for (const { addScore, times } of uses) cake(player, VOTE.cake).score += addScore * times;
  return Tag;
}

/** The cake and the wish tree of the anniversary; its popularity vote is with the other votes. */
export default feature({
  client: 's/m/newAct/annive',
  activities: [
    activity({
      ActId: VOTE.anniversary,
      Type: CONTAINER_KIND,
      Name: '周年庆典',
      container: GROUP.more,
      ...common,
      query: { veteran: 1 },
    }),
    party,
    activity({
      ActId: VOTE.tree,
      Type: AnniversaryKind.tree,
      Name: '许愿树',
      HelpId: VOTE.tree,
      ...page,
      lit: (player) => !isReceived(player),
      claims: [wishes],
    }),
  ],
  onVeteran: (player) =>
    grant(
      player,
      [VOTE_ITEM.cream, VOTE_ITEM.fruit, VOTE_ITEM.candle].map((IId) => ({ IId, N: 10 })),
    ),
  answers: {
    C2SBirthday(player, { ActId }, respond) {
      if (isCake(player, ActId)) tellCake(player);
      else respond({ Tag: TAG.closed, ActId });
    },
    C2SDoCake(player, { ActId, ItemId }, respond) {
      const Tag = isCake(player, ActId) ? put(player, ItemId) : TAG.closed;
      respond({ Tag, ActId, ItemId });
      if (!Tag) tellCake(player);
    },
    C2SReceiveAllCake(player, { ActId }, respond) {
      const Tag = isCake(player, ActId) && party.rewards ? party.rewards.claim(player) : TAG.closed;
      respond({ Tag, ActId });
      if (!Tag) tellCake(player);
    },
    C2SGetWishTreeInfo(player, { ActId }, respond) {
      const { chosen } = tree(player, VOTE.tree);
      const slots = SLOTS.flatMap((slot) => [
        [`Item${slot}Id`, chosen[slot - 1]],
        [`Status${slot}`, Number(isReceived(player))],
      ]);
      const Tag = isTree(player, ActId) ? TAG.done : TAG.closed;
      respond({ Tag, ActId, TreeInfo: Object.fromEntries(slots) });
    },
    C2SSelectWishTreeReward(player, { ActId, Type, Id }, respond) {
      const { chosen } = tree(player, VOTE.tree);
      const isOffered = tables.Cfg_ActWishTree[VOTE.tree]?.[Id]?.Type === Type;
      const isAllowed = isTree(player, ActId) && isOffered && !isReceived(player);
      if (isAllowed) chosen[Type - 1] = Id;
      respond({ Tag: isAllowed ? TAG.done : TAG.failed, ActId });
    },
    C2SReceiveWishTreeReward(player, { ActId }, respond) {
      const Tag = isTree(player, ActId) ? wishes.claim(player) : TAG.closed;
      respond({ Tag, ActId });
    },
  },
});
