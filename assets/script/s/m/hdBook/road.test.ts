import { expect, test } from 'vitest';
import { RDM } from '#s/m/redDot/RDM';
import { RId } from '#s/m/redDot/RId';
import { cardsOf } from '#sandbox/features/photoBook';
import { countOf } from '#sandbox/services';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { tapEntry } from '#tests/support/lobby';

async function open(entry: string, badge: number) {
  const game = await playHeadless({ veteran: 1 });
  await game.pass(6);
  expect(RDM.I.isRed(badge)).toBe(true);
  await tapEntry(game, entry);
  const work = async (cardId: number, ...steps: Parameters<typeof game.tap>[0][]) => {
    for (const step of [`card${cardId}`, ...steps, 'btn_close']) await game.tap(step);
  };
  return { game, work };
}

test("the handbook's cards rise, and two of them reach a suit", async () => {
  const { game, work } = await open('btn_HdBook', RId.Hb_Bk_Btn);
  await work(112_406, 'btnAct', 'btnStar', { text: '强化' }, 'btnUp');
  expect(cardsOf(game.player).get(112_406)).toMatchObject({ L: 2, SL: 2 });
  const colour = () => JSON.stringify(game.find({ text: '初窥门径' })?.color);
  const unreached = colour();
  await work(112_400, 'btnAct');
  expect(colour()).not.toBe(unreached);
});

test('two treasures earn the first collection prize, and the top floor is only announced', async () => {
  const { game, work } = await open('btn_Trea', RId.MulTre);
  const jade = countOf(game.player, ITEM.jade);
  await game.tap('floor1');
  await work(112_426, 'btnAct', 'btnStar');
  await work(112_420, 'btnAct');
  await game.tap('btn_back');
  await game.tap('prize2/claim');
  await game.see('prize2/haveSp');
  expect(countOf(game.player, ITEM.jade)).toBe(jade + 100);
  await game.drag('floor2', 0, 200);
  await game.tap('floor4');
  await game.see({ text: '敬请期待！' });
});
