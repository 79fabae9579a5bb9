import { expect, test } from 'vitest';
import { RechargeRetry } from '#m/mgr/RechargeRetry';
import { host } from '#m/sdk/host';
import { setWallet } from '#sandbox/features/payments';
import { attrs } from '#sandbox/services';
import { playHeadless, QUIET } from '#tests/support/headless';
import { ProtoId } from '#types/proto';

const PRICE = 30;

test.each([
  ['a browser', {}, false],
  ['the Android shell', { shell: 'android' }, false],
  ['the WeChat mini game', { shell: 'wechat' }, false],
  ['the iOS shell', { shell: 'ios' }, true],
  ['the iOS store', { shell: 'ios', iap: 1 }, false],
  ["a channel's shell", { shell: 'channel' }, true],
])('on %s whoever has paid gets his goods once, however the wallet behaves', async (_, query, hasChooser) => {
  const game = await playHeadless(query);
  const role = attrs(game.player);
  const buy = async () => {
    await game.tap('charge4');
    if (hasChooser) await game.tap('BtnPay');
  };
  await game.tap('BT_Recharge');
  const bought: Record<string, unknown> = {};
  for (const wallet of ['pays', 'cancels', 'fails', 'never', 'twice'] as const) {
    setWallet(game.player, wallet);
    const before = role.Recharge;
    await buy();
    await game.pass(10);
    bought[wallet] = (role.Recharge - before) / PRICE;
  }
  expect(bought).toEqual({ pays: 1, cancels: 0, fails: 0, never: 0, twice: 1 });

  const cutLine = async () => {
    game.player.drop();
    await game.tap('HearBeatTip/sure');
    await game.until('the second login', () => game.player.received(ProtoId.C2SLogin_ID).length === 2);
  };
  for (const interrupt of [cutLine, () => game.visit({ ...QUIET, ...query })]) {
    setWallet(game.player, 'late');
    const before = role.Recharge;
    await buy();
    await game.tap('charge4');
    await interrupt();
    await game.inGame();
    expect(role.Recharge).toBe(before);
    await game.pass(150);
    expect([role.Recharge - before, RechargeRetry.I.getFailOrder()]).toEqual([PRICE, []]);
    await game.tap('BT_Recharge');
  }
});

test('an order is awaited longer than a tap, one at a time, and one that comes too late opens no payment', async () => {
  const game = await playHeadless();
  const paid = () => game.player.webRequests.filter(({ path }) => path === '/kit/paid').length;
  const answer = async (order_id: string) => {
    game.player.send(ProtoId.S2CChargeMallBuy_ID, { data: JSON.stringify({ order_id }) });
    await game.pass(1);
  };
  await game.tap('BT_Recharge');
  game.player.faults.deaf = true;
  await game.tap('charge4');
  await game.pass(20);
  await game.tap('charge4');
  await answer('in time');
  expect([paid(), game.player.received(ProtoId.C2SChargeMallBuy_ID).length]).toEqual([1, 1]);

  await game.tap('charge4');
  await game.pass(31);
  await answer('too late');
  expect(paid()).toBe(1);
});

test('a mini game shows a code to scan', async () => {
  const game = await playHeadless({ shell: 'wechat' });
  host.Wx_PingTai_Sdk!.pay = (_order, done) => done('i/m/exChag/top');
  await game.tap('BT_Recharge');
  await game.tap('charge4');
  await game.see('QRCode');
});

test.each([
  ['BT_Recharge', '充值'],
  ['BT_Recharge', '金钻'],
])('%s: a list of goods that is lost leaves a word', async (button, tab) => {
  const game = await playHeadless({ shell: 'wechat', veteran: 1 });
  game.player.faults.deaf = true;
  await game.tap(button);
  await game.tap({ text: tab, within: 'WinFrm' });
  expect(game.shows({ text: '暂无商品' })).toBe(false);
  await game.see({ text: '暂无商品' });
});

test('a payment that the wallet reports during a reconnection brings its goods after the login', async () => {
  const game = await playHeadless({ shell: 'wechat' });
  const kit = host.Wx_PingTai_Sdk!;
  const { pay } = kit;
  let report = () => {};
  kit.pay = (order, done) => pay(order, (result) => (report = () => done(result)));
  await game.tap('BT_Recharge');
  await game.tap('charge4');
  game.player.faults.web = { '/kit/deliver': { body: '' } };
  game.player.faults.refuse = true;
  game.player.drop();
  await game.tap('HearBeatTip/sure');
  await game.until('the restart', () => RechargeRetry.I.roleId === 0);
  report();
  game.player.faults.refuse = false;
  await game.inGame();
  game.player.faults = {};
  await game.until('the goods', () => attrs(game.player).Recharge === PRICE);
  await game.until('the order to be forgotten', () => RechargeRetry.I.getFailOrder().length === 0);
});
