import { expect, test } from 'vitest';
import { Reward1 } from '#s/com/v/Reward1';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';
import { MsgBox } from './MsgBox';

test('of popups on each other only the frontmost is drawn, and the next comes back as it is closed', async () => {
  const game = await playHeadless();
  Reward1.Show([{ Itemid: ITEM.silver, Itemnum: 1 }]);
  await game.see({ text: '银两' });
  MsgBox.Show('前面');
  await game.see({ text: '前面' });
  await game.pass(0.5);
  const drawn = () =>
    ['Reward1/panel', 'Reward1/close', 'MsgBox', 'windowFrameSmall/veil'].map((part) => game.shows(part));
  // The first veil goes on darkening the screen.
  expect(drawn()).toEqual([false, true, true, false]);
  await game.tap('windowFrameSmall/confirm');
  await game.gone('MsgBox');
  expect(drawn()).toEqual([true, true, false, false]);
});
