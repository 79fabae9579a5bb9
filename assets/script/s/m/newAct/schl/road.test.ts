import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { DAY } from '#m/uts/timeUnits';
import { setAttrs } from '#sandbox/services';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';

test('a stage of the total pays one gift a day, and the entrance goes with the last stage', async () => {
  const game = await playHeadless({ veteran: 1, firstTaken: 1 });
  await game.tap('SCHLBtn');
  await game.tap('SCHL/pay');
  await game.tap('charge9');
  await game.pass(1);
  await game.tap('btn_back');
  await game.tap('SCHLBtn');
  await game.tap('SCHL/get');
  await game.see('SCHL/got');
  // The second day has not come.
  await game.tap('days/1');
  await game.tap('SCHL/get');
  await game.see({ text: '后可领取' });
  expect(game.player.received(ProtoId.C2SReceiveTotalRechargeGift_ID)).toHaveLength(1);
  game.player.setNow(game.player.now() + DAY * 1000);
  await game.until('the day has come', () => String(RoleM.I.d.TotalRechargeState).includes('1:2:1'));
  await game.tap('SCHL/get');
  await game.see('SCHL/got');
  await game.tap('btn_close');
  setAttrs(game.player, { TotalRechargeComplete: 1 });
  await game.gone('SCHLBtn');
  expect(RoleM.I.d.TotalRechargeState).toContain('1:2:2');
});
