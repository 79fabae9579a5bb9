import { ActFn } from '#s/m/activy/ids';
import { BLOWS, EGGS_KIND, EggPrize } from '#s/m/newAct/zdkh/kinds';
import { TIMED } from '#sandbox/activity/timedDays';
import {
  activity,
  count,
  draw,
  feature,
  GROUP,
  grant,
  isRunning,
  luck,
  type Player,
  pay,
  perRound,
  rowsOf,
  TAG,
  tables,
} from '#sandbox/services';
import { BLOW_COUNTER, Cfg_ActTask, EGG_ITEM, EGG_RULES, EGGS } from '#table/eggs';
import { goodsOf } from './actCommon';

const lucks = perRound(() => new Map<number, number>());

const maxLuck = (type: number) =>
  Math.max(
    ...tables.Cfg_ActTheme2Lucky.filter((row) => row.ActId === EGGS && row.Type === type).map((row) => row.LuckyMin),
  );

/** Full luck brings a big prize for certain, and is used up by any. */
function blow(player: Player, type: number) {
  const state = lucks(player, EGGS);
  const value = (state.get(type) ?? 0) + 1;
  const rewards = tables.Cfg_ActTheme2Reward.filter((row) => row.ActId === EGGS && row.Type === type);
  const open = value >= maxLuck(type) ? rewards.filter(({ PrizeType }) => PrizeType === EggPrize.big) : rewards;
  const { ItemId, ItemNum, PrizeType } = draw(luck(player, 'eggs'), open, ({ OddClient }) =>
    Number.parseFloat(OddClient),
  );
  state.set(type, PrizeType === EggPrize.big ? 0 : value);
  return { ItemId, ItemNum };
}

function smash(player: Player, type: number, times: number) {
  const egg = tables.Cfg_ActTheme2.find((row) => row.ActId === EGGS && row.Type === type);
  if (!isRunning(player, EGGS)) return { Tag: TAG.over };
  if (!egg || !BLOWS.some((allowed) => allowed === times)) return { Tag: TAG.failed };
  const Tag = pay(player, egg.ItemCost, { times });
  if (Tag) return { Tag };
  const Items = [
    ...Array.from({ length: times }, () => blow(player, type)),
    { ItemId: EGG_ITEM.shard, ItemNum: times },
  ];
  grant(player, Items.map(({ ItemId, ItemNum }) => `${ItemId}:${ItemNum}`).join('|'));
  count(player, BLOW_COUNTER, times);
  return { Items };
}

/** Three eggs, each with a hammer and a luck of its own, and the treasury of their shards. */
export default feature({
  client: 's/m/newAct/zdkh',
  activities: [
    activity({
      ...TIMED.eggs,
      ActId: EGGS,
      Type: EGGS_KIND,
      Name: '砸蛋狂欢',
      HelpId: EGG_RULES,
      container: GROUP.games,
      functionId: ActFn.activities,
      tasks: Cfg_ActTask.map(({ Id = 0, Name = '', Prize = '', Param: Target = 0, CounterType = 0 }) => ({
        Id,
        Name,
        Prize,
        Target,
        CounterType,
      })),
    }),
  ],
  onVeteran: (player) => grant(player, `${EGG_ITEM.hammers.map((id) => `${id}:30`).join('|')}|${EGG_ITEM.shard}:15`),
  answers: {
    C2SActTheme2Lucky(player, { ActId }, respond) {
      const Tag = isRunning(player, ActId) ? TAG.done : TAG.over;
      const List = [...lucks(player, ActId)].map(([Type, Lucky]) => ({ Type, Lucky }));
      respond({ Tag, ActId, List });
    },
    C2SActTheme2Do: (player, { Type, Times }, respond) => respond(smash(player, Type, Times)),
    C2STheme2TreasuryState(player, { ActId }, respond) {
      const Tag = isRunning(player, ActId) ? TAG.done : TAG.over;
      const Goods = rowsOf(tables.Cfg_ActShop_Data)
        .filter((row) => row.ActId === ActId)
        .map((row) => goodsOf(player, row));
      const TaskTypes = Cfg_ActTask.map(({ Type = 0 }) => Type);
      respond({ Tag, ActId, Goods, TaskTypes });
    },
  },
});
