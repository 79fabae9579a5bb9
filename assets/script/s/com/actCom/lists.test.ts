import { beforeAll, expect, test, vi } from 'vitest';
import { Game } from '#m/sdk/Game';
import { GiftPkM } from '#s/com/giftPk/GiftPkM';
import { RewardM } from '#s/com/model/RewardM';
import { CountActTaskN } from '#s/m/activy/CountActTaskN';
import { useRows } from '#s/m/bag/bag.fixture';
import { TaskData } from '#s/m/task/TaskData';
import { ITEM } from '#table/items';
import { Cfg_RewardGroup, REWARD_GROUP } from '#table/sharedRewards';
import { loadGameData } from '#tests/support/assets';
import { Msg } from '#types/proto';
import { ActComM, ReWardType } from './ActComM';

beforeAll(loadGameData);

test('tasks come claimable, running, claimed, each by its order; one without progress is left out', () => {
  const task = { Name: '', Prize: '', Target: 1, AnimId: '7:2', CounterType: 0, Param: 0, ClientFuncId: 0 };
  const tasks = [1, 2, 5, 3, 4].map((Order, index) => ({ ...task, Id: index + 1, Order }));
  vi.spyOn(CountActTaskN.I, 'GetTaskByActId').mockReturnValue(tasks);
  TaskData.I.SetData(new Msg.S2CRoleTask({ Task: [2, 0, 1, 1].map((S, index) => ({ Id: index + 1, T: 6, S })) }));
  expect(ActComM.I.gTaskInf(9).map(({ Id }) => Id)).toEqual([4, 3, 2, 1]);
});

test('score rewards are ordered by state, and their place counts the rows of every kind', () => {
  const Cfg_ActReachReward = [50, 100, 200, 500].map((Score, Id) => ({ ActId: 9, Id, Score, Type: Number(Id === 0) }));
  useRows({ Cfg_ActReachReward });
  const rows = ActComM.I.getDBReward(9, [1], 300, ReWardType.Ty_Self, 'score {0}', 'place {0}');
  expect(rows.map(({ title, state }) => [title, state])).toEqual([
    ['place 3', 1],
    ['place 4', 0],
    ['place 2', 2],
  ]);
});

test('extra drops list the sources in use, and targets that are recipes or items', () => {
  useRows({
    Cfg_ActExtraDrop: [{ Id: 9, DropId: '1|2|3', TargetProp: `0|77|x|${ITEM.peach}` }],
    Cfg_ExtraDrop: [{ Id: 1 }, { Id: 2, IsUse: 1 }],
    Cfg_Stick: [{ ItemId: 77, Desc: '合成', NeedItem: `${ITEM.pearl}:30` }],
  });
  const { arr_source, arr_Items } = ActComM.I.gActTDropItem(9);
  expect(arr_source.map(({ Id }) => Id)).toEqual([2]);
  expect(arr_Items.map(({ item_cfg, ProNum }) => [item_cfg.Id, ProNum])).toEqual([
    [ITEM.pearl, '30'],
    [ITEM.peach, '-1'],
  ]);
});

test('gift packs come buyable, locked, sold out, and only those still on sale count as ticked', () => {
  useRows({ Cfg_ActShop: [1, 2, 7, 12].map((Id) => ({ Id, ActId: 9, Sort: 5 })) });
  const List = [
    { Gid: 1, Bt: 3, T: 3, F: true },
    { Gid: 2, Bt: 3, T: 3 },
    { Gid: 12, Bt: 9, F: true },
    { Gid: 7, Bt: 1, T: 3, F: true },
    { Gid: 99 },
  ];
  const packs = GiftPkM.I;
  packs.sShopDat(new Msg.S2CGetActShopList({ Aid: 9, List, Checked: [12] }));
  expect(packs.gGoods(9).map(({ Gid }) => Gid)).toEqual([7, 12, 2, 1]);
  expect(packs.sltState(packs.gGoods(9))).toEqual({ sltAll: false, noSlt: false });
  packs.cShopDat({ Goods: new Msg.ActShopGoods({ Gid: 7, Bt: 3, T: 3, F: true }) });
  expect(packs.sltState(packs.gGoods(9))).toEqual({ sltAll: true, noSlt: false });
});

test.each([
  ['the age', REWARD_GROUP.byAge, 1, '3:20000'],
  ['the level of today', REWARD_GROUP.byLevel, 60, '3:30000'],
  ['the first row when none fits', REWARD_GROUP.byLevel, 1000, '3:8000'],
  ['the first row before the world level is known', REWARD_GROUP.byAge, 0, '3:5000'],
  ['nothing when it does not exist', 5, 1, ''],
])('a reward group goes by %s', (_, group, level, first) => {
  useRows({ Cfg_RewardGroup });
  Game.I.ServerOpenAge = 8;
  Game.I.worldLevelInfo = level ? new Msg.WorldLevelInfo({ WorldLevelOfToday: level, WorldLevelOfWeek: 1 }) : null;
  expect(RewardM.I.gReward(group).split('|')[0]).toBe(first);
});
