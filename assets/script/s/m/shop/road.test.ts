import { expect, test, vi } from 'vitest';
import { Views } from '#m/ui/Views';
import { getDateToMs } from '#m/uts/calendar';
import { openActivity } from '#s/m/activy/EntranceByType';
import { PuhGN } from '#s/m/pushGf/PuhGN';
import { attrs, countOf, pay, setAttrs, TAG } from '#sandbox/services';
import { FEAST } from '#table/feast';
import { ITEM } from '#table/items';
import { goodsId, MALL } from '#table/shelves';
import { playHeadless } from '#tests/support/headless';
import { type MessageId, ProtoId } from '#types/proto';
import { SecretMall } from './SecretMall';
import { ShopM } from './ShopM';
import { ShopN } from './ShopN';

test('the player buys in each mall, up to a limit that the next day lifts', async () => {
  const game = await playHeadless({ veteran: 1 });
  const role = attrs(game.player);
  const before = { ...role };
  const pills = countOf(game.player, ITEM.goldPill);
  await game.tap('ShopP');
  await game.tap(`goods${ITEM.goldPill}`);
  await game.tap('Plus10');
  expect(game.texts('total')).toEqual(['总价', '80']);
  await game.see({ text: '已达到购买上限' });
  await game.tap('BtnBuy');
  await game.see(`goods${ITEM.goldPill}/soldOut`);
  expect([countOf(game.player, ITEM.goldPill), role.Coin3]).toEqual([pills + 2, before.Coin3 - 80]);

  const buyThreeGourds = async () => {
    await game.tap(`goods${ITEM.gourd}`);
    await game.type('BuyNum', '3');
    await game.tap('BtnBuy');
  };
  await game.tap({ text: '元宝商城' });
  await game.tap({ text: '常用道具' });
  for (let page = 0; page < 2; page++) await game.drag('Shop/goods', 0, -450);
  await buyThreeGourds();
  await game.tap({ text: '兑换商城' });
  await buyThreeGourds();
  expect([role.Coin4, role.Coin1]).toEqual([before.Coin4 - 30, before.Coin1 - 3000]);
  await game.see({ text: '每日限购 3/20' });
  await game.tap({ text: '每周珍品' });
  await game.see({ text: '每周限购 0/3' });
  await game.tap({ text: '坊市杂货' });
  game.player.setNow(game.player.now() + 24 * 3600 * 1000);
  await game.gone({ text: '每日限购 3/20' });
});

test('the mystery shop sells each goods once, refreshes, and has no tab on its day off', async () => {
  const game = await playHeadless({ veteran: 1 });
  await game.tap('ShopP');
  await game.tap({ text: '神秘商店' });
  await game.tap('MysShp/priceTag');
  await game.tap('confirm');
  await game.see('MysShp/soldOut');
  expect(SecretMall.I.stock.filter(({ Bought }) => Bought)).toHaveLength(1);
  const jade = attrs(game.player).Coin3;
  await game.tap('btnRefresh');
  await game.gone('MysShp/soldOut');
  await game.tap('btnRefresh');
  await game.tap('confirm');
  expect(attrs(game.player)).toMatchObject({ Coin3: jade - 10, SecretMallRe: 2 });

  const due = SecretMall.I.nextTime;
  // New goods are due while the request is on its way.
  game.player.setNow(due * 1000);
  SecretMall.I.refresh();
  await game.until('new goods', () => SecretMall.I.nextTime > due);
  expect(attrs(game.player)).toMatchObject({ Coin3: jade - 10, SecretMallRe: 2 });

  game.player.setNow(getDateToMs('2025-6-15 0:0:1'));
  await game.gone({ text: '神秘商店' });
  await game.see({ text: '每日特惠' });
  await game.visit({ now: '2025-06-15T12:00' });
  await game.tap('ShopP');
  await game.see({ text: '每日特惠' });
  expect(game.shows({ text: '神秘商店' })).toBe(false);
});

test('the quick shop sells what the purse allows, at the price that automatic buying pays', async () => {
  const game = await playHeadless();
  const { player } = game;
  setAttrs(player, { Coin4: 350 });
  await game.pass(0.2);
  expect(ShopM.I.getQukShopMaxNum(ITEM.pearl, 9)).toEqual({ num: 3, GoldType: ITEM.ingot });
  Views.FBP.Show(ITEM.pearl, 50);
  await game.tap('BtnBuy');
  await game.see({ text: '元宝不足' });
  expect(player.received(ProtoId.C2SShopBuy_ID)).toEqual([]);
  await game.tap('Plus1');
  await game.tap('Min1');
  await game.tap('BtnBuy');
  await game.until('the pearls', () => countOf(player, ITEM.pearl) === 3);
  expect([pay(player, `${ITEM.pearl}:4`, { autoBuy: true }), attrs(player).Coin4]).toEqual([TAG.done, 50]);

  await game.pass(0.2);
  Views.FBP.Show(ITEM.pearl, 1, true);
  await game.tap('exchange');
  await game.see('GoldEg/offer/ActBnr');
});

test('a callback runs for its own purchase only', async () => {
  const game = await playHeadless({ veteran: 1 });
  const abandoned = vi.fn();
  const refused = vi.fn();
  const bought = vi.fn();
  const GoodsId = goodsId(MALL.bargains, ITEM.goldChest);
  Views.BuyG.Show({ GoodsId }, abandoned);
  await game.tap('btn_close');
  ShopN.I.cBuy(GoodsId, 2, refused);
  await game.pass(1);
  Views.BuyG.Show({ itemId: ITEM.goldChest }, bought);
  await game.tap('BtnBuy');
  expect([abandoned, refused, bought].map(({ mock }) => mock.calls.length)).toEqual([0, 0, 1]);
});

test('what the server is slow to sell is bought once', async () => {
  const game = await playHeadless({ veteran: 1 });
  const buy = () => {
    ShopN.I.cBuy(goodsId(MALL.bargains, ITEM.goldChest));
    ShopN.I.CActBuy(104_300);
    PuhGN.I.CSBuyGoodByDiamond(1, 1);
  };
  game.player.faults.busyMs = 20_000;
  buy();
  await game.pass(15);
  buy();
  await game.pass(10);
  const asked: MessageId[] = [ProtoId.C2SShopBuy_ID, ProtoId.C2SActShopBuy_ID, ProtoId.C2SBuyGoodByDiamond_ID];
  expect(asked.map((id) => game.player.received(id).length)).toEqual([1, 1, 1]);
});

test("another goods' last piece leaves the quick shop open", async () => {
  const game = await playHeadless({ veteran: 1 });
  const pearls = countOf(game.player, ITEM.pearl);
  Views.FBP.Show(ITEM.pearl);
  await game.see('FBP');
  ShopN.I.cBuy(goodsId(MALL.bargains, ITEM.goldChest));
  await game.pass(1);
  await game.tap('FBP/BtnBuy');
  await game.until('the pearl', () => countOf(game.player, ITEM.pearl) === pearls + 1);
});

test('a mall without types is asked for once', async () => {
  const game = await playHeadless();
  await game.tap('ShopP');
  game.player.send(ProtoId.S2CGetShopMallTypeList_ID, { MallTypeIdList: [] });
  await game.pass(1);
  expect(game.player.received(ProtoId.C2SGetShopMallTypeList_ID)).toHaveLength(1);
});

test('what a purchase has sold out is not offered until the next list comes', async () => {
  const game = await playHeadless({ veteran: 1 });
  openActivity(FEAST.noon);
  const pack = { text: '30', within: 'buy' };
  await game.see(pack);
  game.player.faults.delayMs = 1000;
  await game.tap(pack);
  await game.pass(1);
  expect(game.shows(pack)).toBe(false);
});

test('a category that is tapped again and again lists its goods once each time', async () => {
  const game = await playHeadless({ veteran: 1 });
  await game.tap('ShopP');
  const listed = vi.spyOn(ShopM.I, 'goodsOfType');
  for (let taps = 0; taps < 5; taps++) await game.tap({ text: '珍稀外观' });
  listed.mockClear();
  await game.tap({ text: '珍稀外观' });
  expect(listed).toHaveBeenCalledTimes(1);
});
