import { expect, test } from 'vitest';
import { countOf, grant, pay } from '#sandbox/services';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { showDrawBar } from './samples';

test('the bar draws free, then with items, and asks before currency makes up for the missing ones', async () => {
  const game = await playHeadless({ veteran: 1 });
  const { player } = game;
  const held = () => [ITEM.talisman, ITEM.ingot].map((id) => countOf(player, id));
  pay(player, { IId: ITEM.talisman, N: held()[0] });
  grant(player, { IId: ITEM.talisman, N: 8 });
  const [, ingots] = held();
  showDrawBar();
  await game.tap({ text: '免费寻宝' });
  await game.pass(1);
  expect(held()).toEqual([8, ingots]);
  await game.tap({ text: '寻宝1次' });
  await game.see({ text: '7/9' });
  await game.tap('btnXB10');
  await game.see('BuyTip1');
  await game.tap({ text: '确定' });
  expect(held()).toEqual([0, ingots - 80]);
  expect(player.received(ProtoId.C2SActXunBaoDraw_ID).map(({ Type, PayMode }) => [Type, PayMode])).toEqual([
    [1, 0],
    [1, 0],
    [2, 1],
  ]);
});
