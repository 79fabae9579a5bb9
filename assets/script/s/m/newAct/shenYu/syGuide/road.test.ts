import { expect, test, vi } from 'vitest';
import { centreOf, touches } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { RoleM } from '#m/mgr/RoleM';
import { member } from '#sandbox/features/domain/member';
import { countOf } from '#sandbox/services';
import { type HeadlessGame, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { DOMAIN_ITEM } from '../ids';
import type { SYMap } from '../main/v/SYMap';
import { ShenYM } from '../ShenYM';
import { GuideTag } from '../SYConfig';
import { SyMapM } from '../SyMapM';
import { SYStage } from '../stages';
import { SYGuideM } from './SYGuideM';

const view = () => SyMapM.SYMap as SYMap;

/** Taps what the hand points at, and gives the step. */
async function follow(game: HeadlessGame): Promise<number> {
  const step = () => SYGuideM.I.shown;
  await game.until('the hand', () => step() !== null && game.shows('SYGuideUI/pointer'), 60);
  await game.pass(0.5);
  const shown = step()!;
  expect(game.texts('SYGuideUI/tip'), 'the hint').toEqual([shown.tips]);
  await game.pause();
  touches.tap(centreOf(shown.T_Node!));
  await game.pass(0.6);
  return shown.ID;
}

/** The season greets whoever comes for the first time. */
async function goThere(query: Record<string, string | number>): Promise<HeadlessGame> {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap('SYS2Op/BtnGo');
  await game.tap('SYWelc/BtnGo');
  await game.until('the map', () => Boolean(view()) && GmMgr.I.guideUI.childrenCount > 0, 40);
  return game;
}

test.each([
  ['the first chest waits', false],
  ['the season has moved on meanwhile', true],
])('a first visit is led over land, altar, prayer and income to the real map, where %s', async (_, moves) => {
  const game = await goThere({ domain: 'new' });
  const { player } = game;
  RoleM.I.d.Show_Head = 0;
  if (moves) player.send(ProtoId.J2CSZState_ID, { SzState: SYStage.NY, ZoneState: 0 });
  const steps: number[] = [];
  while (ShenYM.I.isNeedGuide && steps.length < 20) {
    steps.push(await follow(game));
    if (steps.at(-1) === 1004)
      expect(view().userNode.need('standRole').active, 'the figure on the new land').toBe(true);
  }
  expect(steps).toEqual([1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008, 1009, 1011, 1012, 1013]);
  expect(member(player).guides).toContain(GuideTag.SY);
  await game.until('the real map', () => view()?.begin.isPlaying === true, 40);
  await game.tap('SYCity/back');
  const held = countOf(player, DOMAIN_ITEM.essence);
  await game.tap('SYSJDJ/Btn');
  await game.see({ text: '获得 行动令' });
  await game.until('the chest', () => countOf(player, DOMAIN_ITEM.essence) > held);
  expect([member(player).hasChest, ShenYM.I.isFirstRewardDue]).toEqual([true, false]);
});

test('the inner domain shows city, beast and temple', async () => {
  const game = await playHeadless({ veteran: 1, now: '2025-06-15T10:05' });
  member(game.player).guides = [GuideTag.SY];
  if (game.shows('windowFrameSmall/cancel')) await game.tap('windowFrameSmall/cancel');
  await game.tap({ text: '神域' });
  await game.tap('SYWelc/BtnGo');
  expect([await follow(game), await follow(game), await follow(game)]).toEqual([4001, 4002, 4003]);
  await game.until('normal play', () => view()?.begin.isPlaying === true, 40);
  await game.gone('edge/CouldAni');
  expect(member(game.player).guides).toContain(GuideTag.NY);
});

test('steps behind the player are refused, and a dungeon step without a site frees its map', async () => {
  const game = await goThere({ domain: 'new' });
  const guide = SYGuideM.I;
  const node = GmMgr.I.node;
  expect([1005, 1003, 1005, 1001].map((step) => guide.showGuide(step, node))).toEqual([true, false, true, true]);
  const ended = vi.fn();
  guide.openGuide(2001, ended);
  guide.taskCallback(2001);
  expect(ended).toHaveBeenCalledTimes(1);
  await game.pass(0.1);
});
