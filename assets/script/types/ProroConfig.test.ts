import { expect, test, vi } from 'vitest';
import { openPage } from '#page/page.fixture';
import { readSchema } from '#tools/schema/readSchema';

test.each([
  [9, 0],
  [20, 2],
])('after %i failed loads, %i complaints and then the messages', async (failures, complaints) => {
  const text = JSON.stringify(readSchema().descriptor);
  const replies = [...Array.from({ length: failures }, (_, n) => [404, '<html>', '{}'][n % 3]), text];
  const { GlobalConfig, requests } = await openPage('https://h/', () => replies.shift()!);
  GlobalConfig.projectResURL = 'http://files';
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const { loadDescriptor } = await import('./ProroConfig');
  const { ProtoId, Msg, initProto } = await import('./proto');

  const loads = [loadDescriptor(), loadDescriptor()];
  await vi.runAllTimersAsync();
  const { msgIds } = initProto(await loads[1]);

  expect(requests.map(String)).toEqual(Array(failures + 1).fill('https://files/msg1.json'));
  expect(error.mock.calls.map(([line]) => line)).toEqual(Array(complaints).fill('加载msg.json错误'));
  expect(msgIds[ProtoId.S2CLogin_ID]).toBe('S2CLogin');
  expect(new Msg.S2CLogin({ Msg: '满' })).toMatchObject({ Msg: '满', Tag: 0 });
  expect(new Msg.WorldLevelInfo().WorldLevelOfToday).toBe(0);
});
