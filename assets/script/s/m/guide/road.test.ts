import { expect, test } from 'vitest';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { raiseLevel } from '#sandbox/features/level';
import { FIELD, openHeadless, playHeadless, QUIET } from '#tests/support/headless';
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
  // The equipment tab is open already.
  await game.until('the first step', () => GuideM.I.anchor?.tips === '熔炼多余的装备');
  await game.tap('btn_back');
  await game.gone('GuideUI');
  raiseLevel(game.player, 8);
  await game.see({ text: '让灵宠随你出战' });
  for (const control of ['btn_Pet', 'PetLnS/fight']) await game.tap(control);
  await game.until('the way back', () => GuideM.I.anchor?.tips === '返回');
  await game.visit();
  await game.inGame();
  expect(GuideM.I.Doing).toBe(false);
});

test('a guide that is ignored ends by itself', async () => {
  const game = await playHeadless({ level: 6 });
  raiseLevel(game.player, 7);
  await game.see({ text: '打开背包，整理装备' });
  await game.until('its end', () => !GuideM.I.Doing, 45);
});

test('a guide outlasts the popup that lies over it', async () => {
  const game = await playHeadless({ ...FIELD, autoStage: 0, level: 7 });
  raiseLevel(game.player, 8);
  await game.see({ text: '新功能开启' });
  await game.pass(60);
  await game.tap('FlyIcn/bgNode');
  await game.see({ text: '让灵宠随你出战' });
});

test('who has just made a role is led to the first stage', async () => {
  const game = await openHeadless({ ...QUIET, new: 1, map: '' });
  for (const control of ['CreateRole/BtnStart', 'Welcom/BtnGo', 'node_lingJiang']) await game.tap(control);
  await game.see({ text: '前往闯关，赢取装备' });
  await game.tap('btnGKa');
  await game.until('the hand at the fight', () => GuideM.I.anchor?.Node?.name === 'btnGo');

  await game.visit({ ...QUIET, map: '' });
  await game.see({ text: '前往闯关，赢取装备' });
  await game.tap('btnGKa');
  await game.until('the hand at the fight', () => GuideM.I.anchor?.Node?.name === 'btnGo');
  game.player.drop();
  await game.tap('HearBeatTip/sure');
  await game.see({ text: '前往闯关，赢取装备' });
});

test.each([
  { to: 'the door of the realm', level: 20, steps: ['仙门已开，踏上仙途', '踏上仙途', '返回'] },
  { to: 'the magics', level: 22, steps: ['参悟仙术', '技能', '仙术', '返回'] },
  { to: 'the sect', level: 35, steps: ['拜入仙宗，结识同门', '加入仙宗', '返回'] },
  { to: 'the chat', level: 36, steps: ['和道友们打个招呼', '点击发送'] },
])('the hand leads to $to and back', async ({ level, steps }) => {
  const game = await playHeadless({ level: level - 1 });
  raiseLevel(game.player, level);
  for (const step of steps) {
    await game.until(step, () => GuideM.I.anchor?.tips === step);
    await game.tap(GuideM.I.anchor?.Node?.name ?? '');
  }
  expect(UIMgr.I.isWindowOpen).toBe(false);
  await game.gone('GuideUI');
  raiseLevel(game.player, 45);
  await game.see('GuideUI');
});
