import { expect, test } from 'vitest';
import { playHeadless } from '#tests/support/headless';
import { ShenYM } from '../ShenYM';
import { SyMapM } from '../SyMapM';

test('enter', async () => {
  const game = await playHeadless({ veteran: 1 });
  ShenYM.I.enterShenYu();
  await game.until('the domain', () => ShenYM.I.isShow);
  await game.pass(8);
  console.log(game.screen());
  console.log(game.outline('SYMap')?.slice(0, 3000));
  console.log(SyMapM.SYMap !== null, SyMapM.I.getMyBlock(), SyMapM.I.getMapSize());
  expect(1).toBe(1);
});
