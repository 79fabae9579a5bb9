import { rosterOf } from '#look/figures/roster';
import { MONSTER_TYPE } from '#m/cfg/battleKinds';
import type { Sample } from '#m/cfg/tables/index';
import { ITEM } from './items';

export const REWARD_GROUP = { byAge: 104_300, byLevel: 104_301 };

export const Cfg_RewardGroup: Sample<'Cfg_RewardGroup'> = [
  { GroupId: REWARD_GROUP.byAge, ServerType: 1, MinDay: 1, MaxDay: 7, ShowItems: `3:5000|${ITEM.pouch}:1` },
  { GroupId: REWARD_GROUP.byAge, ServerType: 1, MinDay: 8, MaxDay: 9999, ShowItems: `3:20000|${ITEM.pouch}:3` },
  { GroupId: REWARD_GROUP.byLevel, ServerType: 1, RefType: 1, MinLevel: 1, MaxLevel: 59, ShowItems: '3:8000|4:2000' },
  {
    GroupId: REWARD_GROUP.byLevel,
    ServerType: 1,
    RefType: 1,
    MinLevel: 60,
    MaxLevel: 999,
    ShowItems: '3:30000|4:9000',
  },
];

/** No activity runs under this id: its rows show the shared lists at work. */
export const SAMPLE_ACTIVITY = 104_300;

export const Cfg_ActReachReward: Sample<'Cfg_ActReachReward'> = [
  [100, `3:5000|${ITEM.greenPill}:5`],
  [200, `1:20|${ITEM.peach}:3|${ITEM.pouch}:1`],
  [300, `1:50|${ITEM.goldPill}:2|${ITEM.jadeChest}:1|${ITEM.lotus}:2`],
  [500, `1:100|${ITEM.pearl}:2|${ITEM.goldChest}:1`],
  [800, `1:200|${ITEM.phoenixFeather}:1|${ITEM.trueFire}:3`],
].map(([Score, Items], index) => ({
  ActId: SAMPLE_ACTIVITY,
  Id: index + 1,
  Score: Number(Score),
  Items: String(Items),
}));

export const Cfg_ActShop: Sample<'Cfg_ActShop_Data'> = [
  {
    Id: 104_300,
    ActId: SAMPLE_ACTIVITY,
    Name: '灵丹礼包',
    ItemStr: `${ITEM.greenPill}:5`,
    CostItemId: ITEM.silver,
    CostItemNum: 100,
  },
];

/** The pets of the catch fight. */
export const Cfg_Monster = rosterOf('pet')
  .slice(0, 3)
  .map(({ id, name, height }, index) => ({
    MonsterId: 104_300 + index,
    Name: name,
    AnimId: id,
    UnitType: MONSTER_TYPE.Monster,
    Hight: height + 12,
    ShowName: 1,
    Quality: 3 + index,
  })) satisfies Sample<'Cfg_Monster_Data'>;

const named = (index: number) => `<color=#12a710>{${index}}</c>`;

export const Cfg_ClientMsg: Sample<'Cfg_ClientMsg_Data'> = [
  { Id: 10115, MSG: '{0}不足，无法立即复活' },
  { Id: 20239, MSG: `回合用尽，${named(0)}的剩余生命高于${named(1)}，判定${named(2)}获胜` },
  { Id: 20240, MSG: `回合用尽，${named(0)}造成的伤害高于${named(1)}，判定${named(2)}获胜` },
  { Id: 20241, MSG: `回合用尽，${named(0)}坚守到了最后，判定${named(1)}获胜` },
];
