import { expect, test } from 'vitest';
import { attrs, countOf, setAttrs } from '#sandbox/services';
import { ITEM } from '#table/items';
import { PUSHED } from '#table/privilegeCard';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';

test('pushed gifts are bought with jade, money and gold diamonds, and the last one runs out', async () => {
  const game = await playHeadless({ veteran: 1 });
  const role = attrs(game.player);
  const jade = role.Coin3;
  const lotus = countOf(game.player, ITEM.lotus);
  setAttrs(game.player, { Coin11: 40 });
  await game.tap('push2');
  for (const id of [PUSHED.pills, PUSHED.forge]) {
    await game.tap(`gift${id}`);
    await game.tap('PuhXGf/buy');
  }
  await game.gone('push2');
  await game.tap('push1');
  game.player.send(ProtoId.S2CAutoPushGift_ID, {
    Id: 1,
    GiftType: 3,
    EndTime: game.player.now() / 1000 + 60,
    status: 1,
  });
  await game.rest();
  expect(game.shows('PuhILi/gift1')).toBe(false);
  await game.see('push3');
  await game.tap(`gift${PUSHED.growth}`);
  await game.tap('PuhCGf/buy');
  await game.tap('PuhCGf/get');
  await game.tap(`gift${PUSHED.pet}`);
  await game.tap('PuhCGf/diamonds');
  await game.tap({ text: '确定' });
  await game.tap('PuhCGf/get');
  expect([role.Coin3, role.Coin11, countOf(game.player, ITEM.lotus)]).toEqual([jade - 88 - 188 + 360, 10, lotus + 1]);
  game.player.setNow(game.player.now() + 600_000);
  await game.gone('PuhILi');
  await game.gone('push1');
  game.player.send(ProtoId.S2CAutoPushGift_ID, {
    Id: 1,
    GiftType: 3,
    EndTime: game.player.now() / 1000 + 5,
    status: 1,
  });
  await game.see('push3');
  await game.gone('push3');
  // Only what costs money waits to be claimed.
  for (const GiftType of [2, 3]) {
    game.player.send(ProtoId.S2CAutoPushGift_ID, { Id: 1, GiftType, EndTime: game.player.now() / 1000, status: 2 });
    await game.pass(1);
    expect(game.shows('push2')).toBe(false);
  }
  await game.tap('push3');
  await game.tap('gift1');
  await game.see('PuhCGf/get');
});
