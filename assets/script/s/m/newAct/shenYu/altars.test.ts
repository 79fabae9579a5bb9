import { expect, test } from 'vitest';
import { MailM } from '#s/m/mail/MailM';
import { standingsOf } from '#sandbox/features/domain/domainRanks';
import { collect } from '#sandbox/features/domain/income';
import { altarAt, frontier, landOf, typeAt } from '#sandbox/features/domain/land';
import { heldInDomain, ownCamp } from '#sandbox/features/domain/member';
import { pray } from '#sandbox/features/domain/prayers';
import { raid } from '#sandbox/features/domain/rivals';
import { attrs, countOf, grant, type Player } from '#sandbox/services';
import type { HeadlessGame } from '#tests/support/headless';
import { enterDomain, freeAltars, own } from './domain.fixture';
import { isGrass } from './gridTypes';
import { DOMAIN_ITEM } from './ids';
import { blockOf, cellOf } from './main/domainMap';
import { ShenYM } from './ShenYM';
import { ShenYN } from './ShenYN';
import { SyMapM } from './SyMapM';
import { SYStage } from './stages';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

async function later(game: HeadlessGame, ms: number): Promise<void> {
  game.player.setNow(game.player.now() + ms);
  await game.pass(3);
}

/** An altar of the first grade, at which nobody else prays. */
function prayAlone(player: Player, partner = 0): number {
  const [altar] = freeAltars(player);
  own(player, altar);
  for (const prayer of landOf(player).prayers) prayer.until = 0;
  expect(pray(player, altar, partner ? 'a partner' : '', partner)).toBe(0);
  return altar;
}

const PET = 11;
/** A minute: the city's 2, the camp's 1 of the altar, and 3 of the own prayer, or 3.6 with a partner. */
test.each([
  ['collected before its end', 0, 239, () => {}, 239 * 6],
  ['looked at long after its end', 0, 300, () => {}, 300 * 2 + 240 * 4],
  ['helped by a partner', PET, 100, () => {}, 100 * 6.6],
  ['ended by a raid', 0, 180, (player: Player, altar: number) => raid(player, altar), 180 * 6],
])('a prayer %s pays for all its time', async (_, partner, minutes, then, expected) => {
  const game = await enterDomain({ heralds: 0 });
  const { player } = game;
  collect(player);
  const before = countOf(player, DOMAIN_ITEM.essence);
  const altar = prayAlone(player, partner);
  await later(game, minutes * MINUTE);
  then(player, altar);
  await game.pass(1);
  const gained = countOf(player, DOMAIN_ITEM.essence) - before + collect(player);
  expect(gained).toBeGreaterThanOrEqual(Math.floor(expected));
  expect(gained).toBeLessThan(expected + 5);
});

test('whoever collects the essence a moment before a prayer ends still gets its find', async () => {
  const game = await enterDomain({ heralds: 0 });
  const { player } = game;
  const finds = () => heldInDomain(player, DOMAIN_ITEM.smallOrder) + countOf(player, DOMAIN_ITEM.chest);
  const before = finds();
  prayAlone(player);
  await later(game, 4 * HOUR - 8000);
  collect(player);
  expect(finds(), 'before the end').toBe(before);
  await game.pass(8);
  expect(finds()).toBe(before + 1);
});

test('the map of a stage goes, and pays what was prayed for on it', async () => {
  const game = await enterDomain({ heralds: 0, now: '2025-06-15T07:00' });
  const { player } = game;
  prayAlone(player);
  const before = countOf(player, DOMAIN_ITEM.essence);
  await later(game, 3 * HOUR);
  await game.until('the inner domain', () => ShenYM.I.getSYStage() === 2);
  // Some seconds have passed on the way to the altar.
  expect(180 * 4 - (countOf(player, DOMAIN_ITEM.essence) - before)).toBeLessThan(2);
});

test('a later visit knows the own land, and the income that waits at a far altar', async () => {
  const game = await enterDomain({ heralds: 0 });
  const { player } = game;
  const { x, y } = cellOf(landOf(player).at);
  const near = frontier(landOf(player), ownCamp(player)).filter(
    (block) => isGrass(typeAt(landOf(player), block)) && Math.hypot(cellOf(block).x - x, cellOf(block).y - y) < 8,
  );
  own(player, near[0]);
  const altar = prayAlone(player);
  ShenYM.I.sureExitShenYu();
  await game.until('the lobby', () => !ShenYM.I.isShow);
  await later(game, 10 * MINUTE);
  ShenYM.I.enterShenYu();
  await game.see('SyNoti/Gain', 40);
  await game.until('the own cells', () => [near[0], altar].every(SyMapM.I.isMyBlock));
});

/** Of the player, by merit and by essence. */
const scoresOf = (player: Player) =>
  [1, 5].map((type) => standingsOf(player, type).find(({ isOwn }) => isOwn)?.RankValue);

test('the settlement counts a fight that was begun before it', async () => {
  const game = await enterDomain({ heralds: 0, now: '2025-06-21T20:00' });
  const { player } = game;
  const [altar] = freeAltars(player);
  const { x, y } = cellOf(altar);
  own(player, blockOf({ x: x + 1, y }));
  player.setNow(Date.parse('2025-06-21T21:59:56+08:00'));
  ShenYN.I.c_C2JSZOccupyBlock(altar);
  await game.until('the settlement', () => ShenYM.I.getNewSyStage() === SYStage.SY_OVER, 120);
  expect(scoresOf(player)[0]).toBe(30);
});

test('a new season begins without merit, and what the last one still owed comes by mail', async () => {
  const game = await enterDomain({ heralds: 0, now: '2025-06-21T12:00' });
  const { player } = game;
  grant(player, { IId: DOMAIN_ITEM.merit, N: 5000 });
  player.setNow(Date.parse('2025-06-21T23:00+08:00'));
  await game.pass(2);
  const settled = scoresOf(player);
  expect(settled[0]).toBe(5000);
  grant(player, `${DOMAIN_ITEM.merit}:300|${DOMAIN_ITEM.essence}:300`);
  expect(scoresOf(player), 'after the settlement').toEqual(settled);
  player.drop();
  player.setNow(Date.parse('2025-06-24T11:00+08:00'));
  await game.until('the new season', () => player.isOnline && ShenYM.I.gSyStateOut() === SYStage.WY, 90);
  expect([scoresOf(player), attrs(player).Shenyu_Military]).toEqual([[undefined, undefined], 0]);
  expect(MailM.I.list().map(({ Title }) => Title)).toContain('神域赛季奖励');
});

test('an altar that was lost makes room for another, and a lapsed hold ends', async () => {
  const game = await enterDomain({ heralds: 0 });
  const { player } = game;
  const held = () => SyMapM.I.getBuildeingNum();
  const altars = freeAltars(player);
  for (const altar of altars.slice(0, 2)) {
    own(player, altar);
    ShenYN.I.c_C2JSZBuildings([altar]);
  }
  // A new login counts what is held.
  await game.visit({});
  await game.until('the domain', () => ShenYM.I.isShow && held() === 2);
  raid(player, altars[0]);
  await game.until('one altar less', () => held() === 1);
  expect(SyMapM.I.getHeldAltars()).toEqual([altars[1]]);
  await later(game, 24 * HOUR + MINUTE);
  await game.until('no altar', () => held() === 0);
  expect(altarAt(landOf(player), altars[1]).holder).toBe(0);
});
