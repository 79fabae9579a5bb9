import { expect, test } from 'vitest';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { raiseLevel } from '#sandbox/features/level';
import { playHeadless } from '#tests/support/headless';
import { GuideM } from './GuideM';

test('a guide leads from the lobby through its window, hides when asked, and ends with the window', async () => {
  const game = await playHeadless({ level: 6 });
  expect(GuideM.I.Doing).toBe(false);
  raiseLevel(game.player, 7);
  await game.see({ text: '打开背包，整理装备' });
  E.I.onE(EId.On_Guide_Hide);
  await game.gone({ text: '打开背包，整理装备' }, 1);
  E.I.onE(EId.On_Guide_Show);

  await game.tap('btn_pkg');
  await game.see({ text: '查看装备' });
  await game.tap(GuideM.I.anchor?.Node?.name ?? '');
  await game.see({ text: '熔炼多余的装备' });
  await game.tap('btn_back');
  await game.gone('GuideUI');
  raiseLevel(game.player, 8);
  await game.see({ text: '让灵宠随你出战' });
  for (const control of ['btn_Pet', 'PetLnS/fight', 'btn_back']) await game.tap(control);
  expect(GuideM.I.Doing).toBe(false);
});

test('a guide that is ignored ends by itself', async () => {
  const game = await playHeadless({ level: 2 });
  raiseLevel(game.player, 3);
  await game.see({ text: '继续闯关，赢取装备' });
  await game.until('its end', () => !GuideM.I.Doing, 45);
});
