import { expect, test } from 'vitest';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { countOf, tables } from '#sandbox/services';
import { BOARD } from '#table/boards';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { DIE } from './ids';
import { SGGZM } from './SGGZM';
import { SGGZN } from './SGGZN';

test('the die is thrown plainly, as chosen and by itself, until the marks of a layer are complete', async () => {
  const game = await playHeadless({ veteran: 1 });
  const held = (id: number) => countOf(game.player, id);
  const board = () => SGGZM.I.boards.get(BOARD.dice);
  await game.tap({ text: '更多活动' });
  await game.tap({ text: '仙境探秘' });
  await game.tap(`tab${BOARD.dice}`);
  await game.see({ text: '第1层' });
  const dice = held(DIE.plain);
  await game.tap('CBZD/throw');
  await game.tap('CBZD/throw');
  await game.see({ text: '游戏正在进行,请稍后...' });
  expect(held(DIE.plain)).toBe(dice - 1);
  await game.pass(6);
  await game.tap({ text: '跳过动画', within: 'CBZD' });
  // The marks lie on cells 3, 8, 13 and 18 of a loop of 20.
  const goTo = async (cell: number) => {
    for (let ahead = 20; ahead > 0; ) {
      ahead = (cell - (board()?.Pos ?? 0) + 20) % 20;
      if (!ahead) return;
      await game.tap('choosePoint');
      await game.tap(`point${Math.min(ahead, 6)}`);
      await game.tap('confirmPoint');
      await game.pass(1);
    }
  };
  for (const cell of [3, 8, 13, 18]) if ((board()?.Marks.length ?? 0) < 4) await goTo(cell);
  await game.see('Reward1');
  const jade = held(ITEM.jade);
  await game.see({ text: '第2层' });
  expect(held(ITEM.jade)).toBe(jade + 100);
  const left = held(DIE.plain);
  await game.tap('auto');
  await game.until('three throws', () => held(DIE.plain) <= left - 3);
  // Off and on again between two throws: they go on as before, one at a time.
  await game.pass(0.4);
  await game.tapHurriedly('auto', 2, 0.1);
  const now = held(DIE.plain);
  await game.pass(3);
  expect(now - held(DIE.plain)).toBeLessThan(5);
  await game.tap('auto');
  await game.tap('QMJL');
  await game.tap('QMJL/get');
  await game.see('got');
});

test('the score of all players rises through the week, up to the last reward', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-09T00:10' });
  const rewards = tables.Cfg_ActReachReward[BOARD.dice] ?? [];
  const scores: number[] = [];
  E.I.addE(EId.On_PlayDiceGift, ({ Score }) => scores.push(Score));
  for (const [at, time] of ['10T07:58', '10T08:02', '12T00:05', '15T18:00'].entries()) {
    game.player.setNow(Date.parse(`2025-06-${time}+08:00`));
    SGGZN.I.c_DiceGift(BOARD.dice);
    await game.until('the score', () => scores.length > at);
  }
  expect(scores).toEqual(scores.toSorted((a, b) => a - b));
  expect(scores[3]).toBeGreaterThanOrEqual(Math.max(...rewards.map(({ Score }) => Score)));
});
