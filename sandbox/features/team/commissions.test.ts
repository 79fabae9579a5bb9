import { expect, test } from 'vitest';
import { openLine } from '#sandbox/core/line.fixture';
import { amountsOf, rewardOf } from '#sandbox/services';
import { loadFeatures } from '#sandbox/startSandbox';
import { Cfg_YJZDInfo as AREAS, RELIC_ENTRUST } from '#table/crossScenes';
import { ProtoId } from '#types/proto';

const FEATURES = await loadFeatures();

test('whose commission has been carried out is back on the wall the next day', () => {
  const { player, send, last, pass } = openLine(FEATURES, { veteran: 1, now: '2025-06-19T12:00' });
  const wall = () => {
    send(ProtoId.C2SGetEntrustWallList_ID, { EntrustId: RELIC_ENTRUST });
    return last(ProtoId.S2CGetEntrustWallList_ID)?.List.map(({ user }) => user?.UserId) ?? [];
  };
  const [asker, ...others] = wall();
  send(ProtoId.C2SReceiveEntrust_ID, { EntrustId: RELIC_ENTRUST, UserId: asker });
  pass(130);
  expect(JSON.stringify(player.frames)).toContain('委托完成');
  expect(wall()).toEqual(others);
  player.setNow(Date.parse('2025-06-20T12:00+08:00'));
  pass(2);
  expect(wall()).toEqual([asker, ...others]);
});

test('a commission pays for each of its times', () => {
  const { send, last, pass } = openLine(FEATURES, { veteran: 1, now: '2025-06-19T12:00' });
  send(ProtoId.C2SGetEntrustWallList_ID, { EntrustId: RELIC_ENTRUST });
  const thrice = last(ProtoId.S2CGetEntrustWallList_ID)?.List.find(({ EntrustTimes }) => EntrustTimes === 3);
  send(ProtoId.C2SReceiveEntrust_ID, { EntrustId: RELIC_ENTRUST, UserId: thrice?.user?.UserId });
  pass(130);
  const letter = last(ProtoId.S2CMailList_ID)?.Mails.find(({ Title }) => Title === '委托完成');
  const goods = letter?.AttachData.map(({ IId, N }) => ({ IId, N }));
  expect(goods).toEqual(amountsOf(rewardOf(AREAS[0].EntrustPrize), 3));
});
