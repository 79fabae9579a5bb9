/** The mouse finds its node on screens that the game does not fill, or fills with two pixels for one. */
import { test } from 'vitest';
import { enterGame, playground } from './support/journey';

test.each([
  { width: 1280, height: 720, density: 1 },
  { width: 390, height: 844, density: 2 },
])('taps and drags at $width x $height', async ({ width, height, density }) => {
  const game = await enterGame({ size: { width, height }, density, query: { map: 101 } });
  await game.run((await playground()).site.scripts.samples);
  await game.run('__probe.client.openSample("big", [])');
  await game.tap({ text: '升阶' });
  await game.see({ text: '720/1000' });
  await game.tap('WinFrm/tabs/1');
  await game.drag('tasks', 0, -height / 3);
  await game.gone('task0');
  await game.tap('task9/go');
  await game.see({ text: '前往第10项' });
});
