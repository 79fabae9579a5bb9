/*
 * Plays headless games whose server is held up through `faults.busyMs`, and checks what the player
 * is told and charged. A balance is read before the delay is set and compared at the end, after a
 * second tap has been made while the late answer was still due.
 */
import { expect, test } from 'vitest';
import { attrs, countOf } from '#sandbox/services';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';

const FAILED = { text: '操作失败' };
const UNKNOWN = { text: '尚未收到答复，操作可能已经生效' };
const AGAIN = { text: '上一次操作还没有收到答复' };

test.each([0, 3, 9, 15])(
  'what a busy server sells after %i s is paid once, and nothing untrue is said',
  async (seconds) => {
    const game = await playHeadless({ veteran: 1 });
    const role = attrs(game.player);
    await game.tap('ShopP');
    await game.tap({ text: '神秘商店' });
    // This refresh comes before `Coin3` is read, so its cost stays out of the sum, yet it is one
    // of the two that `SecretMallRe` must reach.
    await game.tap('btnRefresh');
    const jade = role.Coin3;
    game.player.faults.busyMs = seconds * 1000;
    await game.tap('btnRefresh');
    await game.tap('confirm');
    // Of the four delays only 15 passes 12, so only that case tries again.
    const isLate = seconds > 12;
    if (isLate) {
      await game.see(UNKNOWN);
      await game.tap('btnRefresh');
      await game.tap('confirm');
      // The answer takes the question away.
      await game.see(AGAIN);
      await game.gone(AGAIN);
    }
    await game.until('the new goods', () => role.SecretMallRe === 2);
    await game.pass(1);
    // In the late case two refreshes were confirmed after the reading; 10 and not 20 shows that
    // one was paid.
    expect([jade - role.Coin3, game.shows(FAILED), game.shows(UNKNOWN)]).toEqual([10, false, false]);
  },
);

test('a late free try is not followed by a paid one unasked', async () => {
  const game = await playHeadless({ veteran: 1 });
  for (const target of ['btn_Sect', 'b_XD', 'btn_OffRwd', 'btnRefresh']) await game.tap(target);
  await game.see({ text: '免费1次' });
  const ingots = countOf(game.player, ITEM.ingot);
  game.player.faults.busyMs = 15_000;
  await game.tap('btnRefresh');
  await game.see(UNKNOWN);
  await game.tap('btnRefresh');
  await game.see(AGAIN);
  await game.gone(AGAIN);
  // The late answer has used up the free try, so a price stands here now; the tap made meanwhile
  // must not have paid it.
  await game.see({ text: '20元宝' });
  expect(countOf(game.player, ITEM.ingot)).toBe(ingots);
});
