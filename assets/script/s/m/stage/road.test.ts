import { expect, test } from 'vitest';
import { RoleM } from '#m/mgr/RoleM';
import { BagM } from '#s/m/bag/BagM';
import { playHeadless } from '#tests/support/headless';

test('automatic fights rest while the bag is full, and go on as soon as it has room', async () => {
  const game = await playHeadless({ stage: 40, level: 60, map: '' });
  await game.pass(8);
  await game.tap('btnAtF');
  const size = BagM.I.Size;
  BagM.I.setSize(1);
  await game.until('the rest', () => RoleM.I.d.AutoStage === 0, 60);
  await game.pass(3);
  expect(RoleM.I.d.AutoStage).toBe(0);
  BagM.I.setSize(size);
  await game.until('the next fight', () => RoleM.I.d.AutoStage === 1);
});
