import { expect, test } from 'vitest';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { ShopN } from '#s/m/shop/ShopN';
import { setBadge } from '#sandbox/features/badges';
import { countOf, GROUP, grant } from '#sandbox/services';
import { FEAST } from '#table/feast';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';

async function openFestival(tab: number) {
  const game = await playHeadless({ veteran: 1 });
  await game.tap(`act${GROUP.festival}`);
  setBadge(game.player, RId.ActBase + tab, 1);
  await game.until('the badge', () => RDM.I.isRed(RId.ActBase + tab));
  await game.tap(`tab${tab}`);
  return game;
}

test('the lead-to entrance brings tasks and a chosen prize, and the badge goes out', async () => {
  const game = await playHeadless({ veteran: 1 });
  const gains = [ITEM.goldChest, ITEM.pearl].map((id) => {
    const before = countOf(game.player, id);
    return () => countOf(game.player, id) - before;
  });
  await game.tap('GudYL');
  await game.tap('ActFL/get');
  await game.see({ text: '请先选择一项奖励' });
  await game.tap('ActFL/choose');
  await game.tap(`choice${ITEM.pearl}`);
  await game.tap('selBtn');
  // Confirmed again without a tap on it, the marked candidate keeps its count.
  await game.tap('ActFL/change');
  await game.tap('selBtn');
  expect(game.player.received(ProtoId.C2STaskChoosePrize_ID).map(({ Prize }) => Prize?.ItemNum)).toEqual([3, 3]);
  await game.tap('ActFL/get');
  await game.see({ text: '领取成功' });
  await game.tap('ActFL/get');
  expect(gains.map((gain) => gain())).toEqual([1, 3]);
  expect(RDM.I.isRed(RId.ActBase + FEAST.tasks)).toBe(false);
});

test('packs are bought for nothing, for jade up to their limit and for money', async () => {
  const game = await openFestival(FEAST.gifts);
  const badge = { RedId: RId.ActBase + FEAST.gifts, State: 0 };
  expect([RDM.I.isRed(badge.RedId), game.player.received(ProtoId.C2SAnyRedPoint_ID)]).toEqual([false, [badge]]);
  const [jade, talismans] = [ITEM.jade, ITEM.talisman].map((id) => countOf(game.player, id));
  await game.tap({ text: '免费' });
  for (let purchase = 0; purchase < 3; purchase++) {
    await game.pass(1);
    await game.tap({ text: '60', within: 'buy' });
  }
  expect([countOf(game.player, ITEM.jade) - jade, countOf(game.player, ITEM.talisman) - talismans]).toEqual([-180, 17]);
  await game.pass(1);
  await game.tap({ text: '6元' });
  await game.until('the pack is paid', () => countOf(game.player, ITEM.talisman) === talismans + 37);
  await game.gone({ text: '6元' });
});

test('the exchange takes its item, and refuses beyond the limit', async () => {
  const game = await openFestival(FEAST.shop);
  grant(game.player, { IId: ITEM.talisman, N: 200 });
  const [held, lotus] = [ITEM.talisman, ITEM.lotus].map((id) => countOf(game.player, id));
  await game.tap({ text: '80', within: 'buy' });
  await game.see({ text: String(held - 80), within: 'held' });
  expect(countOf(game.player, ITEM.lotus)).toBe(lotus + 1);
  ShopN.I.CActBuy(119_010);
  await game.pass(1);
  expect([ITEM.talisman, ITEM.lotus].map((id) => countOf(game.player, id))).toEqual([held - 80, lotus + 1]);
});

test('the jump page leads where it says', async () => {
  const game = await openFestival(FEAST.jump);
  await game.tap('goBtn');
  await game.see('GuanKa');
});
