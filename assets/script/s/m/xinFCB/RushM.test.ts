import { expect, test } from 'vitest';
import { EId } from '#m/net/EId';
import { FEAST } from '#table/feast';
import { playHeadless } from '#tests/support/headless';
import { watchEvent } from '#tests/support/wire';
import { Msg } from '#types/proto';
import { RushM } from './RushM';
import { RushN } from './RushN';

const entries = (count: number) =>
  Array.from({ length: count }, (_, at) => new Msg.SimpleRank({ R: at + 1, Name: `n${at + 1}`, Sid: 1, SortValue: 9 }));

test('the lists of a ranking keep their places, filled or free', async () => {
  const game = await playHeadless({ veteran: 1 });
  const model = RushM.I;
  expect([model.gRank3(FEAST.tasks), model.gRank4(FEAST.tasks)]).toEqual([[], []]);
  RushN.I.CActRank(FEAST.tasks);
  await game.pass(1);
  const short = model.gRank3(FEAST.tasks);
  expect(short.map(({ rank, role, name }) => [rank, Boolean(role), Boolean(name)])).toEqual([
    [1, true, true],
    [2, false, true],
    [3, false, true],
    [20, false, true],
  ]);
  expect(short[3].fv).toBe(model.rData.get(FEAST.tasks)?.SimpleDataRank[19].SortValue);
  expect(short[1].bPrize).toBe(model.gPrize(FEAST.tasks, 3)?.BasePrize);

  model.rData.set(7, new Msg.S2CGetActRankData({ ActId: 7, SimpleDataRank: entries(10) }));
  const long = model.gRank4(7);
  expect([long.length, long[0].n, long[6].n, long[7]]).toEqual([47, 'n4', 'n10', { r: 11, n: '虚位以待', fv: 0 }]);

  const ended = watchEvent(EId.On_ActRushEnd);
  for (const MyRank of [50, 51]) model.sEndDat2({ ActEndTime: 1e9, ActName: '冲榜', MyRank, SettleRank10: entries(3) });
  expect(ended.map(([{ name, rank, list }]) => [name, rank, list.length, list[3].n])).toEqual([
    ['2001年09月09日冲榜', '50', 10, '虚位以待'],
    ['2001年09月09日冲榜', '未上榜', 10, '虚位以待'],
  ]);
});
