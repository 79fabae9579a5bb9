import { afterEach, expect, test, vi } from 'vitest';
import { GmCfg } from '#m/cfg/GmCfg';
import { Link } from '#m/mgr/Link';
import { page } from '#page/page';
import { attrs } from '#sandbox/services';
import { playHeadless } from '#tests/support/headless';
import { CrcyN } from './CrcyN';
import { ChargeFn } from './ids';

afterEach(() => vi.restoreAllMocks());

test('a payment brings jade, twice the first time, and VIP experience', async () => {
  const game = await playHeadless();
  const role = attrs(game.player);
  const jade = role.Coin3;
  await game.tap('BT_Recharge');
  await game.see('charge4/Bq');
  expect(game.shows({ text: '金钻' })).toBe(false);
  await game.tap('charge4');
  await game.gone('charge4/Bq');
  expect(role.Recharge).toBe(30);
  await game.tap('charge4');
  await game.until('the second payment', () => role.Recharge === 60);
  page.SDK?.pay(JSON.stringify({ order_id: 'order-1' }));
  await game.pass(1);
  expect(role).toMatchObject({ Coin3: jade + 900, VipExp: 60, FirstRechargeDate: '2025-06-11' });
});

test('VIP 10 is not yet SVIP', async () => {
  const game = await playHeadless({ vip: 10 });
  Link.I.To(ChargeFn.recharge);
  await game.see('GDItm');
  expect(game.texts('GDItm/level')).toEqual(['10']);
});

test('a mini game sells gold diamonds, and jade for them', async () => {
  const game = await playHeadless({ veteran: 1 });
  vi.spyOn(GmCfg.I, 'os_IOSPayOrTTGame', 'get').mockReturnValue(true);
  const role = attrs(game.player);
  const jade = role.Coin3;
  await game.tap('BT_Recharge');
  await game.see('charge9');
  expect(game.shows('charge10')).toBe(false);
  await game.tap({ text: '金钻' });
  await game.tap('charge107203');
  await game.tap({ text: '兑换仙玉' });
  await game.tap('charge107212');
  await game.tap('confirm');
  await game.gone('charge107212/Bq');
  expect(role).toMatchObject({ Coin11: 98 - 60, Coin3: jade + 1200 });
});

test('the exchange stops asking only after a confirmed tick', async () => {
  const game = await playHeadless({ veteran: 1 });
  const role = attrs(game.player);
  const before = { ...role };
  Link.I.To(ChargeFn.ingotExchange);
  for (const answer of ['cancel', 'confirm']) {
    await game.tap({ text: '50元宝' });
    await game.tap('tog');
    await game.tap(answer);
  }
  await game.tap({ text: '50元宝' });
  expect([role.Coin3, role.Coin4]).toEqual([before.Coin3 - 20, before.Coin4 + 100]);
});

test.each([
  { query: { gm: 1 }, goods: 6, yuan: 98 },
  { query: { gm: 1 }, goods: 107_200, yuan: 0, diamonds: 6 },
  { query: {}, goods: 6, yuan: 0 },
])('without a kit only a game master is served: %o', async ({ query, goods, yuan, diamonds = 0 }) => {
  const game = await playHeadless(query as Record<string, number>);
  page.SDK = undefined;
  CrcyN.I.scCharg(goods);
  await game.pass(1);
  expect(attrs(game.player)).toMatchObject({ Recharge: yuan, Coin11: diamonds });
});
