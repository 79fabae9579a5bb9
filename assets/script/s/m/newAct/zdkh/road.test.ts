import { expect, test } from 'vitest';
import { countOf } from '#sandbox/services';
import { EGG_ITEM } from '#table/eggs';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { prizeCells } from './v/prizeCells';

test('eggs are smashed until the luck brings a big prize, and the treasury trades shards and pays for many blows', async () => {
  const game = await playHeadless({ veteran: 1, day: 64 });
  const held = (item: number) => countOf(game.player, item);
  const [, , hammer] = EGG_ITEM.hammers;
  const bigPrizes = () => [108_063, ITEM.phoenixFeather].map(held).reduce((sum, count) => sum + count);
  const before = bigPrizes();
  const smash = async (button: string) => {
    await game.tap(`${button}/smash`);
    await game.tap('bConf');
  };
  await game.tap({ text: '更多活动' });
  await game.tap({ text: '仙境探秘' });
  await game.tap({ text: '砸蛋狂欢' });
  await game.tap('closePrize');
  await smash('blow0');
  await game.see({ text: '幸运值 1/50' });
  await game.tap('diamond');
  for (let round = 0; round < 3; round++) await smash('blow1');
  expect([held(hammer), bigPrizes() > before]).toEqual([0, true]);

  await game.tap('treasury');
  const jade = held(ITEM.jade);
  await game.tap('ZDBK/get');
  await game.until('the prize for ten blows', () => held(ITEM.jade) > jade);
  const fire = held(ITEM.trueFire);
  await game.tap('goods122701/exchange');
  await game.until('the goods', () => held(ITEM.trueFire) === fire + 1);
  // What is lacking can be bought at once.
  await game.tap('goods122700/exchange');
  await game.see({ text: String(20 * held(EGG_ITEM.shard)), within: 'FBP' });
});

test('whoever has no hammer is offered one', async () => {
  const game = await playHeadless({ level: 100, day: 64 });
  await game.tap({ text: '更多活动' });
  await game.tap({ text: '仙境探秘' });
  await game.tap({ text: '砸蛋狂欢' });
  await game.tap('closePrize');
  await game.tap('diamond');
  await game.tap('blow0/smash');
  await game.see({ text: '钻石锤', within: 'FBP' });
});

test('several pieces of a prize lie apart, an amount does not', () => {
  const items = [
    [1, 1],
    [2, 3],
    [3, 1],
    [4, 300],
  ].map(([ItemId, ItemNum]) => ({ ItemId, ItemNum }));
  const cells = prizeCells(items).map(({ Itemid, Itemnum }) => `${Itemid}:${Itemnum}`);
  expect(cells).toEqual(['1:1', '3:1', '4:300', '2:1', '2:1', '2:1']);
});
