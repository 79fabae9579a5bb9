import { expect, test } from 'vitest';
import { playHeadless } from '#tests/support/headless';
import { ShenYM } from '../ShenYM';

test('the lobby entrance leads through the welcome into the domain', async () => {
  const game = await playHeadless({ veteran: 1 });
  await game.tap({ text: '神域' });
  await game.see('SYWelc');
  await game.tap('BtnGo');
  await game.until('the domain', () => ShenYM.I.isShow);
  await game.gone('SYWelc');
  await game.pass(6);
  console.log(game.outline('').slice(0, 3000));
});
