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

test('a young role is first shown what is open to it', async () => {
  const game = await playHeadless({ level: 10 });
  await game.tap('LobyQi/strong');
  await game.see({ text: '强化装备' });
  const names = (await game.texts('WantUI')).filter((text) => ['强化装备', '培养灵宠', '提升技能'].includes(text));
  expect(names).toEqual(['培养灵宠', '提升技能', '强化装备']);
});
