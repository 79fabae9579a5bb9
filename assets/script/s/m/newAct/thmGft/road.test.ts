import { expect, test } from 'vitest';
import { Link } from '#m/mgr/Link';
import { attrs } from '#sandbox/services';
import { CHAIN } from '#table/themeGifts';
import { playHeadless } from '#tests/support/headless';
import { ThemeFn } from './kinds';

const DAY_MS = 86_400_000;

async function visit(day: number, query = {}) {
  const game = await playHeadless({ veteran: 1, day, treasures: 'none', ...query });
  const before = attrs(game.player).Coin3;
  return { game, jade: () => attrs(game.player).Coin3 - before };
}

test('a title gift is paid for and claimed, another comes by mail, and both entrances go', async () => {
  const { game, jade } = await visit(8);
  await game.see('GfAtPh');
  await game.tap({ text: '招财貔貅', within: 'ThmBtn' });
  await game.tap('PiXuGf/buy');
  await game.tap({ text: '立即领取' });
  await game.gone('PiXuGf');
  expect(jade()).toBe(300);
  await game.gone({ text: '招财貔貅', within: 'ThmBtn' });
  await game.gone('GfAtPh');
  game.player.setNow(game.player.now() + 2 * DAY_MS);
  await game.see({ text: '战力护符', within: 'ThmBtn' });
  await game.see('GfAtPh');
  Link.I.To(ThemeFn.amulet);
  await game.tap('ZhHuGf/buy');
  await game.see({ text: '已通过邮件发放所有奖励' });
  await game.gone({ text: '战力护符', within: 'ThmBtn' });
});

test('the gifts of a chain unlock each other, and a paid one outlasts its sale', async () => {
  const { game, jade } = await visit(11);
  await game.tap({ text: '沧海踏浪', within: 'ThmBtn' });
  await game.tap(`gift${CHAIN[1]}`);
  await game.see('ThmGft/locked');
  await game.tap(`gift${CHAIN[0]}`);
  await game.tap('ThmGft/buy');
  await game.tap({ text: '领取奖励' });
  await game.see('ThmGft/bought');
  await game.tap(`gift${CHAIN[1]}`);
  await game.tap('ThmGft/buy');
  await game.see({ text: '领取奖励' });
  await game.tap('ThmGft/btn_close');
  game.player.setNow(game.player.now() + 4 * DAY_MS);
  await game.tap({ text: '绯樱灵翼', within: 'ThmBtn' });
  await game.tap({ text: '领取奖励' });
  expect(jade()).toBe(60 + 300);
  await game.tap('ThmGft/btn_close');
  await game.gone({ text: '绯樱灵翼', within: 'ThmBtn' });
});

test.each([
  [10, '明日解锁'],
  [11, '68元'],
])('the last of a chain opens a day later, but not later than its sale: on day %i', async (day, text) => {
  const { game } = await visit(day);
  await game.tap({ text: '沧海踏浪', within: 'ThmBtn' });
  for (const gift of CHAIN.slice(0, 2)) {
    await game.tap(`gift${gift}`);
    await game.tap({ text: '立即抢购' });
    await game.tap({ text: '领取奖励' });
    await game.see('ThmGft/bought');
  }
  await game.tap(`gift${CHAIN[2]}`);
  await game.see({ text, within: 'ThmGft' });
  expect(game.shows({ text: '立即抢购' })).toBe(day === 11);
  // It stays when its sale is over, and does not say how to unlock what is no longer sold.
  for (let today = day; today < 12; today++) {
    game.player.setNow(game.player.now() + DAY_MS);
    await game.pass(2);
  }
  await game.gone('ThmGft/buy');
  for (const gift of [CHAIN[1], CHAIN[2]]) await game.tap(`gift${gift}`);
  expect([game.shows('ThmGft'), game.shows('ThmGft/locked')]).toEqual([true, false]);
});

test('a gift that wants it opens by itself; the shelves sell, refresh and hand over', async () => {
  const { game, jade } = await visit(12, { heralds: 1 });
  await game.see({ text: '新品', within: 'ThmGft' });
  await game.tap('ThmGft/btn_close');
  await game.tap({ text: '更多活动' });
  await game.tap({ text: '超值礼包' });
  await game.drag({ text: '折扣商店' }, -400, 0);
  await game.tap({ text: '限时特卖' });
  await game.tap('TimShp/look');
  await game.tap('ThmGft/buy');
  await game.tap({ text: '领取奖励' });
  await game.see('ThmGft/bought');
  await game.tap('ThmGft/btn_close');
  const before = game.texts('TimShp/list').join();
  await game.tap('TimShp/refresh');
  await game.until('other gifts', () => game.texts('TimShp/list').join() !== before);
  const paid = jade();
  await game.tap({ text: '月光宝盒' });
  await game.tap({ text: '12元', within: 'MooBox' });
  await game.tap('ThmGft/buy');
  await game.tap({ text: '领取奖励' });
  await game.see('ThmGft/bought');
  expect(jade()).toBeGreaterThan(paid);
});
