import { expect, test } from 'vitest';
import { setAttrs } from '#sandbox/features/role';
import { attrs, countOf } from '#sandbox/services';
import { DRAGON_ITEM } from '#table/dragonBoard';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { XldxUi } from './v/XldxUi';
import { XldxM } from './XldxM';

const openBoard = async (query = {}, before = {}) => {
  const game = await playHeadless({ veteran: 1, ...query }, { before: (player) => setAttrs(player, before) });
  await game.tap('bRiCh');
  await game.tap({ text: '寻龙', within: 'WinFrm' });
  await game.see('XldxUi');
  const over = () => game.until('the walk is over', () => !XldxUi.I?.isPlaying, 60);
  return { game, over, role: () => attrs(game.player), held: (id: number) => countOf(game.player, id) };
};

test('a roll over the end of a floor is one roll to its last step, and leads on to the next floor', async () => {
  const { game, over, role, held } = await openBoard({}, { SeekingDragonPos: 29, SeekingDragonFloor: 1 });
  const tokens = held(DRAGON_ITEM.token);
  await game.tap('luoPan');
  for (let tap = 0; tap < 4; tap++) await game.tap('luoPan');
  await game.see({ text: '游戏正在进行...' });
  await over();
  expect([held(DRAGON_ITEM.token), role().SeekingDragonTimes, role().SeekingDragonFloor]).toEqual([tokens - 1, 1, 2]);
  const place = XldxM.I.getPosById(role().SeekingDragonPos);
  expect(game.find('walker')?.position).toEqual({ x: place?.X, y: place?.Y });
  await game.tap('PriceA');
  await game.tap('floor2/BtnGet');
  await game.until('the reward', () => role().SeekingDragonPrize === 1);
});

test('a chosen cell is reached, rolls go on by themselves, and the bag is emptied', async () => {
  const { game, over, role, held } = await openBoard();
  await game.tap({ text: '跳过动画' });
  await game.tap('BtnFjdx');
  await game.tap('target5');
  await game.tap('XlFix/go');
  await over();
  expect([role().SeekingDragonPos, held(DRAGON_ITEM.needle)]).toEqual([6, 9]);
  await game.tap('auto');
  await game.until('four rolls', () => role().SeekingDragonTimes >= 4, 40);
  await game.tap('auto');
  await over();
  const silver = held(ITEM.silver);
  await game.tap('BagA');
  await game.tap('FdTRcd/take');
  await game.gone('FdTRcd');
  expect(held(ITEM.silver)).toBeGreaterThan(silver);
});

test('an event that has returned is claimed, and leaves the list', async () => {
  const { game, held } = await openBoard({ dragon: 'returned' });
  const jade = held(ITEM.jade);
  await game.tap('EventShow');
  await game.tap('BtnLing');
  await game.until('the reward', () => held(ITEM.jade) === jade + 30);
  await game.tap('BtnLing');
  await game.see({ text: '当前没有可领取的奖励' });
  expect(XldxM.I.xldxEventList).toHaveLength(1);
});
