import { expect, test } from 'vitest';
import { centreOf, touches } from '#engine';
import { BossN } from '#s/m/boss/BossN';
import { GameRunTime } from '#s/reg/GameRunTime';
import { type HeadlessGame, playHeadless } from '#tests/support/headless';
import { ShenYM } from '../ShenYM';
import { SYGuideM } from './SYGuideM';

/** Taps what the hand points at, until that step is due; without one, until the guide is over. */
async function follow(game: HeadlessGame, until?: number): Promise<void> {
  for (let taps = 0; taps < 20 && ShenYM.I.isNeedGuide; taps++) {
    await game.until('the hand', () => SYGuideM.I.shown && game.shows('SYGuideUI/pointer'), 60);
    await game.pass(0.5);
    if (SYGuideM.I.shown?.ID === until) return;
    await game.pause();
    touches.tap(centreOf(SYGuideM.I.shown!.T_Node!));
    await game.pass(0.6);
  }
}

async function goThere(): Promise<HeadlessGame> {
  const game = await playHeadless({ veteran: 1, domain: 'new' });
  await game.tap('SYS2Op/BtnGo');
  await game.tap('SYWelc/BtnGo');
  return game;
}

test('a first visit goes on after a fight elsewhere has swept the windows away', async () => {
  const game = await goThere();
  for (const step of [1006, 1008]) {
    await follow(game, step);
    GameRunTime.I.ClearAll();
    await game.pass(1);
    expect(SYGuideM.I.shown).toBe(null);
  }
  await follow(game);
  expect(ShenYM.I.isNeedGuide).toBe(false);
});

test('whoever is called away from a first visit finds the controls of the next scene', async () => {
  const game = await goThere();
  await follow(game, 1003);
  BossN.I.cBHJS(1);
  await game.see('exitBtn', 60);
});
