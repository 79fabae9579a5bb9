/*
 * Buys three gourds twice through the real popup, once as it is and once with the count blanked,
 * and compares what the law on prices reports.
 */
import { expect, test } from 'vitest';
import { GmMgr } from '#m/mgr/GmMgr';
import { QukBuy } from '#s/com/v/QukBuy';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';

test('who buys three and reads the price of one is found out to be deceived', async () => {
  const game = await playHeadless({ veteran: 1 });
  const buyThree = async (hidesCount: boolean) => {
    QukBuy.Show({ itemId: ITEM.gourd, itemNum: 3 });
    await game.see('QukBuy');
    const popup = GmMgr.I.topUI.getComponentsInChildren(QukBuy)[0];
    if (hidesCount) popup.ItemIcon.num.string = '';
    await game.tap('confirm');
    return game.takeErrors(/priced/);
  };
  expect(await buyThree(false)).toEqual([]);
  // Three at 10 cost 30. With the count gone, the 10 on show no longer explains the 30 taken.
  expect(await buyThree(true)).toEqual(['law priced: C2SShopBuy takes 30 元宝, beside which stands 10']);
});
