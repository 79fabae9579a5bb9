import { expect, test } from 'vitest';
import { GiftPkM } from '#s/com/giftPk/GiftPkM';
import { attrs } from '#sandbox/services';
import { playHeadless } from '#tests/support/headless';
import { ZERO, ZeroState } from './kinds';
import { ZeroGfM } from './ZeroGfM';

const DAY_MS = 86_400_000;

test('the price of a gift comes back days later, even after its shop has closed; the discount tabs sell', async () => {
  const game = await playHeadless({ veteran: 1, day: 13 });
  const role = attrs(game.player);
  const jade = role.Coin3;
  await game.tap({ text: '更多活动' });
  await game.tap({ text: '零元购' });
  await game.tap({ text: '立即抢购' });
  await game.see({ text: '领 取' });
  expect(role.Coin3).toBe(jade - 60);
  await game.tap({ text: '仙玉超值', within: 'WinFrm' });
  await game.tap(`goods${GiftPkM.I.gGoods(ZERO.jade)[0].Gid}/buy`);
  await game.tap({ text: '元宝超值', within: 'WinFrm' });
  await game.tap(`goods${GiftPkM.I.gGoods(ZERO.ingots)[0].Gid}/buy`);
  await game.tap('btn_back');
  const left = role.Coin3;
  game.player.setNow(game.player.now() + DAY_MS);
  await game.pass(2);
  expect(ZeroGfM.I.gGoods(ZERO.shop)[0].zState, 'the second day pays the first gift back').toBe(ZeroState.due);
  game.player.setNow(game.player.now() + 4 * DAY_MS);
  await game.pass(2);
  await game.tap({ text: '更多活动' });
  await game.tap({ text: '零元购' });
  await game.tap({ text: '领 取' });
  await game.gone('ZroBuy');
  expect(role.Coin3).toBe(left + 60);
});
