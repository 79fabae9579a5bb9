import { expect, test } from 'vitest';
import { countOf, GROUP } from '#sandbox/services';
import { ITEM } from '#table/items';
import { OPENING } from '#table/openingActs';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';

test('the pages of the first days pay what is due once, and a gift for VIPs leads to the recharge', async () => {
  const game = await playHeadless({ veteran: 1, day: 2 });
  const claims = () => game.player.received(ProtoId.C2SGetTaskPrize_ID);
  const jade = countOf(game.player, ITEM.jade);
  await game.tap(`act${GROUP.opening}`);
  for (const gift of [0, 1]) {
    await game.tap(`task${10 * OPENING.loginGift + gift}/get`);
    await game.pass(1);
  }
  expect(countOf(game.player, ITEM.jade)).toBe(jade + 20 + 60);
  // A VIP level that is not reached leads to the recharge, and claims nothing.
  await game.tap({ text: '领取', within: 'LgGift' });
  await game.tap({ text: '确定' });
  await game.see('AllGft');
  expect(claims()).toHaveLength(2);
});

test('a single recharge reaches its gift and all smaller ones, and the total its own', async () => {
  const game = await playHeadless({ veteran: 1, day: 2 });
  await game.tap(`act${GROUP.opening}`);
  await game.tap(`tab${OPENING.oneRecharge}`);
  await game.tap(`task${10 * OPENING.oneRecharge}/go`);
  await game.tap('charge9');
  await game.pass(1);
  await game.tap('btn_back');
  const jade = countOf(game.player, ITEM.jade);
  await game.tap(`task${10 * OPENING.oneRecharge}/get`);
  await game.tap(`tab${OPENING.dailyRecharge}`);
  await game.tap(`task${10 * OPENING.dailyRecharge}/get`);
  await game.pass(1);
  expect(countOf(game.player, ITEM.jade)).toBe(jade + 80 + 60);
});
