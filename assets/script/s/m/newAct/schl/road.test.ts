import { expect, test } from 'vitest';
import { DAY } from '#m/uts/timeUnits';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { SCHLM } from './SCHLM';

test('each stage of the total pays one gift a day, and the entrance goes with the last', async () => {
  const game = await playHeadless({ veteran: 1, firstTaken: 1 });
  const claims = () => game.player.received(ProtoId.C2SReceiveTotalRechargeGift_ID).length;
  await game.tap('SCHLBtn');
  await game.tap('SCHL/pay');
  await game.tap('charge9');
  await game.pass(1);
  await game.tap('btn_back');
  await game.tap('SCHLBtn');
  // The second day has not come.
  await game.tap('days/1');
  await game.tap('SCHL/get');
  await game.see({ text: '后可领取' });
  expect(claims()).toBe(0);
  await game.tap('days/0');
  for (const day of [1, 2, 3]) {
    await game.until(`day ${day}`, () => SCHLM.I.getShowDay(3).day === day);
    for (const stage of [0, 1, 2]) {
      await game.tap(`stages/${stage}`);
      await game.tap('SCHL/get');
      await game.see('SCHL/got');
    }
    game.player.setNow(game.player.now() + DAY * 1000);
  }
  expect(claims()).toBe(9);
  await game.tap('btn_close');
  await game.gone('SCHLBtn');
});
