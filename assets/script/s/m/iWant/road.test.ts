import { expect, test } from 'vitest';
import { countOf } from '#sandbox/services';
import { ITEM } from '#table/items';
import { playHeadless } from '#tests/support/headless';

test('a goal is claimed and the next takes its place; the ways lead to their functions', async () => {
  const game = await playHeadless({ veteran: 1 });
  const ingots = countOf(game.player, ITEM.ingot);
  await game.tap('LobyQi/strong');
  await game.tap('WantUI/btnClaim');
  await game.see({ text: '小有所成' });
  expect(countOf(game.player, ITEM.ingot)).toBe(ingots + 50);
  await game.tap({ text: '快速升级' });
  await game.tap('way200/go');
  await game.see('GuanKa');
  await game.tap('WinFrm/btn_back');
  await game.tap({ text: '提升战力' });
  await game.tap('way106/go');
  await game.see('PartnerSkinWin');
});
