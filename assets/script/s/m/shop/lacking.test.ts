import { expect, test } from 'vitest';
import { showSources } from '#m/ui/showSources';
import { ConstItem } from '#s/m/bag/BagM';
import { attrs, countOf, pay } from '#sandbox/services';
import { gemId, runeId } from '#table/eqpDev';
import { LINES } from '#table/grade';
import { ITEM } from '#table/items';
import { type HeadlessGame, playHeadless } from '#tests/support/headless';

type Target = Parameters<HeadlessGame['tap']>[0];

async function without(IId: number, way: Target[]) {
  const game = await playHeadless({ veteran: 1 });
  pay(game.player, { IId, N: countOf(game.player, IId) });
  for (const target of way) await game.tap(target);
  return game;
}

test.each<[string, number, Target[], string]>([
  ['advancement', LINES[0].stone, ['btn_Grade'], 'btn_JinJie'],
  ['refining', ConstItem.LianQiJingHua, ['btn_Forge', { text: '炼器', within: 'tabs' }], 'refine'],
])('%s: the quick shop sells what the action takes, and it then takes it', async (_, item, way, action) => {
  const game = await without(item, [...way, action]);
  const ingots = countOf(game.player, ITEM.ingot);
  await game.tap('FBP/BtnBuy');
  expect([countOf(game.player, item) > 0, countOf(game.player, ITEM.ingot) < ingots]).toEqual([true, true]);
  await game.tap(action);
  expect([countOf(game.player, item), game.shows('FBP')]).toEqual([0, false]);
});

test('a wash is offered one item at a time', async () => {
  const way = ['btn_Pet', 'cultivate', { text: '洗炼', within: 'tabs' }, 'PetCln/item0', 'wash'];
  const game = await without(ConstItem.JinLiuLu, way);
  await game.tap('FBP/BtnBuy');
  expect(countOf(game.player, ConstItem.JinLiuLu)).toBe(1);
});

test('the source 商城 opens the shelf that sells the item, and the way back ends in the raise', async () => {
  const game = await without(ITEM.forgeStone, ['btn_Forge', 'strengthen', { text: '商城', within: 'ItemSourcePanel' }]);
  const power = attrs(game.player).FightValue;
  await game.tap({ text: '强化石', within: 'ShopP' });
  for (const target of ['BuyG/BtnBuy', 'btn_back', 'strengthen']) await game.tap(target);
  expect(attrs(game.player).FightValue).toBeGreaterThan(power);
});

test.each([
  ['宝石合成', gemId(3, 5), 'EqpStnCmb'],
  ['神符合成', runeId(5), 'GodRne'],
])('the source %s opens its page', async (source, item, page) => {
  const game = await playHeadless({ veteran: 1 });
  showSources(item);
  await game.tap({ text: source, within: 'ItemSourcePanel' });
  await game.see(page);
});
