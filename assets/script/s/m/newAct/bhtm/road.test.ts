import { expect, test } from 'vitest';
import { countOf, storedIn } from '#sandbox/services';
import { BOARD, BOARD_ITEM } from '#table/boards';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { Msg } from '#types/proto';
import { BHTmM } from './BHTmM';
import { GridState, RUINS_STORE } from './ids';

const open = async (query = {}) => {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap({ text: '更多活动' });
  await game.tap({ text: '仙境探秘' });
  await game.tap(`tab${BOARD.ruins}`);
  await game.see({ text: '第1层' });
  return game;
};
const opened = () => BHTmM.I.GridList.filter(({ state }) => state !== GridState.covered).length;

test('a grand prize is chosen and changed, cells open by hand and by themselves, and the next floor begins', async () => {
  const game = await open();
  const picks = () => countOf(game.player, BOARD_ITEM.pick);
  const before = picks();
  await game.tap('cell3/cover');
  await game.see({ text: '请选择心仪的终极大奖' });
  await game.tap('btn_Add');
  await game.tap('FnlRwd/choose');
  await game.tap('btn_Change');
  await game.tap({ text: '确定' });
  await game.tap(`grand${ITEM.pearl}`);
  await game.tap('FnlRwd/choose');
  await game.until('the choice', () => BHTmM.I.PlayerData?.SelectItemInfo?.ItemNum === 5);
  await game.tap('cell3/cover');
  await game.until('a cell', () => opened() === 1);
  expect(picks()).toBe(before - 1);
  await game.tap('auto');
  // Off and on again between two cells: they go on as before, one at a time.
  await game.tapHurriedly('auto', 2, 0.1);
  const left = picks();
  await game.pass(2);
  expect(left - picks()).toBeLessThan(7);
  await game.see('BHGet', 60);
  expect(before - picks()).toBe(opened());
  await game.tap('BHGet/confirm');
  // Who leaves before the winnings are shown finds the floor as it was.
  await game.tap(`tab${BOARD.dice}`);
  await game.tap(`tab${BOARD.ruins}`);
  await game.tap('BHGet/confirm');
  await game.see('BHRwd');
  const pearls = countOf(game.player, ITEM.pearl);
  await game.tap('BHRwd/confirm');
  await game.see({ text: '第2层' });
  expect(game.shows('board/times')).toBe(false);
  expect(storedIn(game.player, RUINS_STORE)).toEqual([]);
  expect(countOf(game.player, ITEM.pearl)).toBeGreaterThanOrEqual(pearls + 5);

  // What the other cells held may come after the announcement has closed.
  const [{ Id }] = BHTmM.I.GridList;
  BHTmM.I.showLeftGrids(BOARD.ruins);
  expect(opened()).toBe(0);
  BHTmM.I.takeLeftGrids(BOARD.ruins, [new Msg.RuinsGrid({ Id, ItemId: ITEM.pearl, ItemNum: 1 })]);
  expect(opened()).toBe(1);
});
