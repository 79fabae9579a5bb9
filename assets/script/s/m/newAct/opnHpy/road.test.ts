import { expect, test } from 'vitest';
import { CounterType } from '#s/m/task/TaskType';
import { count, countOf, GROUP } from '#sandbox/services';
import { ITEM } from '#table/items';
import { OPENING, THEMES } from '#table/openingActs';
import { playHeadless } from '#tests/support/headless';

async function openCarnival(day: number) {
  const game = await playHeadless({ veteran: 1, day });
  await game.tap(`act${GROUP.more}`);
  await game.tap(`act${OPENING.carnival}`);
  await game.see('OpnHpy');
  return game;
}

test('the carnival changes theme, pays in both lists and sells its bargain; points reach a milestone', async () => {
  const game = await openCarnival(3);
  const scored = (points: number) =>
    game.until(`${points} points`, () => game.texts('milestones/points').join() === String(points));
  await game.tap({ text: THEMES[2].name });
  await game.see({ text: '活动暂未开启!' });
  await game.tap('OpnHpy/get');
  await scored(20);
  await game.tap({ text: '限时挑战' });
  await game.tap('OpnHpy/get');
  await scored(40);
  // The first milestone's own count stops here.
  count(game.player, CounterType.StageWins, 5);
  await game.tap('OpnHpy/get');
  await scored(60);
  const jade = countOf(game.player, ITEM.jade);
  await game.tap('OpHItem/claim');
  await game.until('the milestone is paid', () => countOf(game.player, ITEM.jade) === jade + 300);
  await game.tap({ text: '超值特惠' });
  await game.tap('goods/buy');
  await game.see('goods/soldOut');
  expect(countOf(game.player, ITEM.jade)).toBe(jade + 300 - 125);
  // The challenges of the first theme are over: what was not claimed stays in view.
  await game.tap({ text: '限时挑战' });
  await game.tap({ text: THEMES[0].name });
  await game.see({ text: '已结束' });
  expect(game.shows('OpnHpy/get')).toBe(false);
});
