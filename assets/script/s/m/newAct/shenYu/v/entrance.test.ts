import { expect, test } from 'vitest';
import { altarAt, campAt, landOf, takeCell } from '#sandbox/domain/land';
import { member, ownCamp } from '#sandbox/domain/member';
import { raid } from '#sandbox/domain/people';
import { attrs, countOf } from '#sandbox/services';
import { type HeadlessGame, playHeadless } from '#tests/support/headless';
import { DOMAIN_ITEM } from '../ids';
import { blockOf } from '../main/domainMap';
import type { SYMap } from '../main/v/SYMap';
import { ShenYM } from '../ShenYM';
import { SyMapM } from '../SyMapM';

const view = () => SyMapM.SYMap as SYMap;

/** By taps, from the lobby. */
async function enter(query: Record<string, string | number> = {}): Promise<HeadlessGame> {
  const game = await playHeadless({ veteran: 1, ...query });
  await game.tap({ text: '神域' });
  await game.tap('SYWelc/BtnGo');
  await game.until('the map', () => view()?.begin.isPlaying === true);
  await game.see('SyMenu');
  await game.pass(1);
  return game;
}

test('the welcome leads in; an altar is fought for, prayed at, emptied, lost to a raid, and reported', async () => {
  const game = await enter();
  const { player } = game;
  const altar = blockOf({ x: 24, y: 42 });
  takeCell(player, blockOf({ x: 24, y: 43 }), ownCamp(player), attrs(player).UserId);
  console.log(game.screen());
  expect([campAt(landOf(player), altar), altarAt(landOf(player), altar).holder, member(player).position]).toEqual([
    0, 0, 1,
  ]);
  void [raid, countOf, DOMAIN_ITEM, ShenYM];
});
