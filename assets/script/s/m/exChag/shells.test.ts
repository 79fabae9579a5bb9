import { expect, test } from 'vitest';
import { showSources } from '#m/ui/showSources';
import { PgType } from '#s/m/pgCard/ids';
import { PgP } from '#s/m/pgCard/v/PgP';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';

test('the iOS mini game without payments leads nowhere to a purchase', async () => {
  const launch = JSON.stringify({ platform: 'xyx_ios', nocharge: 1 });
  const game = await playHeadless({ veteran: 1, shell: 'wechat', launch });
  for (const button of ['BT_Recharge', 'btnVip', 'btnBuff', 'nodeAddXianYu'])
    expect(game.shows(button), button).toBe(false);
  for (const [button, answer] of [
    ['ShopP', 'ios端不支持支付'],
    ['firstPay', '暂不支持'],
    ['cards', '暂不支持'],
    ['nodeAddSilver', '暂未开启'],
  ]) {
    await game.tap(button);
    await game.see({ text: answer });
    await game.gone({ text: answer });
  }
  await game.tap('push1');
  await game.tap({ text: '修为礼包' });
  await game.tap('PuhCGf/buy');
  await game.see({ text: '暂不支持' });
  showSources(ITEM.jade);
  await game.see('ItemSourcePanel');
  expect(game.shows({ text: '充值' })).toBe(false);
  expect(game.player.received(ProtoId.C2SChargeMallBuy_ID)).toEqual([]);
});

test('the iOS store has prices of its own, and diamonds for what is dearer', async () => {
  const game = await playHeadless({ veteran: 1, vip: 13, shell: 'ios', iap: 1 });
  await game.tap('BT_Recharge');
  await game.see('charge9');
  expect(game.shows('charge10')).toBe(false);
  await game.tap({ text: '金钻' });
  await game.see('charge107203');
  await game.tap({ text: '至尊礼包', within: 'WinFrm' });
  await game.see({ text: '168元抢购' });
  expect(game.shows({ text: '128元抢购' })).toBe(false);
  PgP.Show(PgType.WeekCard);
  await game.see({ text: '120', within: 'PgWeek' });
});
