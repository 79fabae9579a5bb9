import { expect, onTestFinished, test, vi } from 'vitest';
import { loader, stage, touches } from '#engine';
import { MapCfg, MapID } from '#m/cfg/MapCfg';
import { MapMove } from '#m/map/MapMove';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { fightOf, tellSelf } from '#sandbox/features/domain/dungeonGame';
import { waitingInMail } from '#sandbox/features/mail';
import { amountsOf, countOf, secondsOf } from '#sandbox/services';
import { dropLine } from '#tests/support/cuts';
import { type HeadlessGame, playHeadless } from '#tests/support/headless';
import { DOMAIN_ITEM } from '../ids';
import type { SYMap } from '../main/v/SYMap';
import { ShenYM } from '../ShenYM';
import { GridType } from '../SYConfig';
import { SyMapM } from '../SyMapM';
import type { Point } from './FBGrid';
import { SYFBM } from './SYFBM';
import { SYFBN } from './SYFBN';
import { SYFBMap } from './scene/SYFBMap';

const view = () => SyMapM.SYMap as SYMap;
const dungeon = () => SYFBM.I;

/** From the lobby into the dungeon, by the window of the domain's activities and the pass on the map. */
async function enter(now: string, entrance = GridType.CheckPoint): Promise<HeadlessGame> {
  const game = await playHeadless({ veteran: 1, now, heralds: 0 });
  await game.tap({ text: '神域' });
  await game.tap('BtnGo');
  await game.until('the map', () => view()?.begin.isPlaying === true);
  await game.pass(1);
  await game.tap('img_huodong');
  await game.tap('BtnGo');
  await game.pass(2);
  const block = SyMapM.I.getBuildIndex(entrance)!;
  touches.tap(view().mapNode.toWorld(view().placeOf(SyMapM.I.getTlByIndex(block))));
  await game.pass(0.4);
  await game.tap('SyOper/center');
  await game.until('the dungeon', () => MapCfg.I.isEnterSYFBMap);
  await game.gone('SYLoad');
  await game.pass(2);
  return game;
}

const onScreen = ({ x, y }: Point) => MapCfg.I.actionLayer!.toWorld(MapCfg.I.getPosByPix(x, y));
const placeOf = (site: number) => onScreen(dungeon().sites.gCentrePos(site));
const isUnderWay = () => dungeon().MovingEndTime > ShenYM.I.getSYServerTime();

/** Drags the map until the site is in sight, and taps it. */
async function goTo(game: HeadlessGame, site: number): Promise<void> {
  const middle = { x: stage.size.width / 2, y: stage.size.height / 2 + 60 };
  for (let tries = 0; tries < 8; tries++) {
    const { x, y } = placeOf(site);
    const [dx, dy] = [middle.x - x, middle.y - y].map((way) => Math.max(-300, Math.min(300, way)));
    if (Math.abs(dx) < 60 && Math.abs(dy) < 60) break;
    await game.drag('SceneMap', dx, -dy);
  }
  touches.tap(placeOf(site));
  await game.pass(0.4);
}

/** Along the road's sign. */
async function walkTo(game: HeadlessGame, site: number): Promise<void> {
  const sign = dungeon()
    .getMyFBGrid()
    ?.guideList.find(({ targetId }) => targetId === site);
  touches.tap(onScreen(sign!.cellpos));
  await game.pass(0.4);
  // Controls may lie over the sign.
  if (!isUnderWay()) await goTo(game, site);
  await game.until(`the way to ${site}`, () => dungeon().getMySite() === site);
  await game.until('the next walk', () => dungeon().MoveEndTime < ShenYM.I.getSYServerTime());
  await game.pass(1);
}

test('a dungeon is played from its preparation to the rewards', async () => {
  const game = await enter('2025-06-13T20:09:20');
  const { player } = game;
  const fight = fightOf(player);
  await goTo(game, 102);
  expect(dungeon().getMySite(), 'nobody moves before the fight').toBe(101);
  await game.gone('ready', 60);
  await walkTo(game, 102);

  // A walk that the server refuses leaves the opponents there.
  await game.see('players/btn');
  fight.own.moveFrom = secondsOf(player) + 3;
  SYFBMap.I.onClickMap(dungeon().sites.gCoordinateCellPos(104));
  await game.pass(1);
  await game.tap('players/btn');
  await game.see('notices/fight');
  expect([dungeon().my_score > 0, dungeon().MyHp]).toEqual([true, fight.own.troops]);
  expect(fight.own.troops, 'even a won fight costs troops').toBeLessThan(100);
  // Nobody drives the player off the next sites.
  fight.own.troops = 10_000;

  const held = countOf(player, DOMAIN_ITEM.essence);
  await game.tap('BtnAchive');
  await game.tap({ text: '领取', within: 'SYAchR' });
  await game.until('the achievement', () => countOf(player, DOMAIN_ITEM.essence) === held + 50);
  await game.tap('WinFS1/btn_close');

  for (const site of [104, 107, 109]) await walkTo(game, site);
  const before = fight.damage.get(fight.own.side)?.damage ?? 0;
  await game.pass(6);
  expect(fight.damage.get(fight.own.side)!.damage, 'the boss is hit by itself').toBeGreaterThan(before);
  const { boss } = dungeon();
  const { healthBar } = MapMgr.I.units.getVMMonster(boss.getBossId())!.plates;
  expect(healthBar!.progress).toBeCloseTo(boss.getCurBossHp() / boss.getBossMaxHp(), 1);
  await game.tap({ text: '手动' });
  expect(dungeon().getAutoAttackBoss()).toBe(false);

  // The rage throws everybody back, and the troops are refilled at the start.
  fight.boss.ragesAt = secondsOf(player) + 8;
  await game.see('rage');
  await game.see('revive');
  expect([dungeon().getMySite(), fight.own.site]).toEqual([101, 101]);
  await game.gone('revive', 15);
  await game.pass(1);
  expect(dungeon().MyHp).toBe(100);

  const spoils = countOf(player, DOMAIN_ITEM.essence);
  fight.boss.hp = 1;
  await game.see({ text: '挑战成功', within: 'SYFBBossOvr' });
  expect(countOf(player, DOMAIN_ITEM.essence), 'what the page shows for a boss').toBe(spoils + 500);
  await game.tap({ text: '关闭' });
  expect(dungeon().boss.isRefreshing()).toBe(true);
  await game.until('the next boss', () => dungeon().boss.boss_index === 1 && dungeon().boss.getCurBossHp() > 0, 30);

  fight.own.score = 500;
  fight.boss.index = 2;
  fight.boss.hp = 1;
  await game.until('the domain', () => view()?.begin.isPlaying === true && !ShenYM.I.isSYFB, 40);
  await game.see({ text: '挑战成功', within: 'SYFBBossOvr' });
  await game.tap('SYFBBossOvr/closeBtn');
  await game.tap('SYAtSt/btn');
  const essence = countOf(player, DOMAIN_ITEM.essence);
  await game.tap('SYRkRd/claim');
  await game.see({ text: '已领取', within: 'SYRkRd' });
  expect(countOf(player, DOMAIN_ITEM.essence)).toBeGreaterThan(essence);
});

test('whoever leaves gets the own look and the domain back; whoever loses the line, the site', async () => {
  const game = await enter('2025-06-13T20:12');
  await walkTo(game, 102);
  await game.visit({ veteran: 1, heralds: 0 });
  await game.until('the dungeon again', () => MapCfg.I.isEnterSYFBMap, 60);
  await dropLine(game);
  await game.until('and again', () => MapCfg.I.isEnterSYFBMap, 60);
  await game.gone('SYLoad');
  expect(dungeon().getMySite()).toBe(102);
  await game.until('the next walk', () => dungeon().MoveEndTime < ShenYM.I.getSYServerTime());
  SYFBMap.I.onClickMap(dungeon().sites.gCoordinateCellPos(104));
  await game.until('the figure on its way', () => MapMove.I.meRole?.walking.isMove);
  await game.until('its end', () => !MapMove.I.meRole?.walking.isMove);
  const { boss } = fightOf(game.player);
  const { hp } = boss;
  await game.until('the others fighting on', () => boss.hp < hp);
  boss.hp = 1;
  await game.see('SYFBBossOvr');
  await game.tap({ text: '关闭' });
  await game.pass(2);
  expect(game.shows('SYAtSt'), 'a settlement before the end').toBe(false);
  await game.tap('btn_exit');
  await game.tap({ text: '确定' });
  await game.until('the domain', () => view()?.begin.isPlaying === true && !ShenYM.I.isSYFB, 40);
  await game.pass(2);
  expect([RoleM.I.d.Shenyu_FBSkikId, MapCfg.I.currentMap?.MapId]).toEqual([0, MapID.ShenYu]);
  expect(fightOf(game.player).isInside).toBe(false);

  // What is told on the way in leads nobody back there.
  tellSelf(game.player);
  dungeon().enterFB();
  await game.until('the second visit', () => MapCfg.I.isEnterSYFBMap, 60);
  await game.gone('SYLoad');
  await game.tap('btn_exit');
  await game.tap({ text: '确定' });
  await game.until('the domain once more', () => view()?.begin.isPlaying === true && !ShenYM.I.isSYFB, 40);
  await game.pass(2);
  expect(ShenYM.I.isSYFB).toBe(false);
});

test('in the temple camps fight, and the one that has hurt the boss most leads', async () => {
  const game = await enter('2025-06-20T20:12', GridType.GentingTemple);
  await game.until('a ranking', () => dungeon().ranks.getDamageRanks().length > 1, 30);
  const [first] = dungeon().ranks.getDamageRanks();
  await game.tap('BtnRank');
  await game.see({ text: '天宫排行' });
  await game.tap('SYRkRd/1');
  await game.see({ text: ShenYM.I.getCampName(first.Camp), within: 'SYRkRd' });
  expect(game.shows({ text: '结束后可领取' })).toBe(true);
  await game.tap('WinFS1/btn_close');
  await game.tap('rank/shrink');
  await game.tap('expansion/more');
  await game.see({ text: ShenYM.I.getCampName(first.Camp), within: 'SYHTRK' });

  game.player.setNow(Date.parse('2025-06-20T21:00:05+08:00'));
  await game.see({ text: '挑战成功', within: 'SYFBBossOvr' }, 40);
});

test('whoever is back in a dungeon before the lobby has its controls can still leave', async () => {
  const game = await enter('2025-06-13T20:12');
  const load = loader.load.bind(loader);
  const slow = vi.spyOn(loader, 'load').mockImplementation((kind, path, done) => {
    if (/LobDf|NodeChat/.test(path)) setTimeout(() => load(kind, path, done), 4000);
    else load(kind, path, done);
  });
  onTestFinished(() => slow.mockRestore());
  await game.visit({ veteran: 1, heralds: 0 });
  await game.until('the dungeon again', () => MapCfg.I.isEnterSYFBMap, 60);
  await game.tap('btn_exit');
  await game.tap({ text: '确定' });
  await game.until('the domain', () => view()?.begin.isPlaying === true && !ShenYM.I.isSYFB, 40);
  await game.tap('btn_exit');
  await game.tap({ text: '确定' });
  await game.see('LobDf/ChatP', 40);
});

test('a boss that the player has hit falls without him, and its reward comes by letter', async () => {
  const game = await playHeadless({ veteran: 1, heralds: 0, now: '2025-06-13T20:40', dungeon: 'boss' });
  ShenYM.I.enterShenYu();
  await game.until('the domain', () => ShenYM.I.isShow);
  SYFBM.I.enterFB();
  await game.until('the dungeon', () => MapCfg.I.isEnterSYFBMap, 60);
  const fight = fightOf(game.player);
  await game.until('the boss', () => fight.boss.hp > 0);
  SYFBN.I.c_C2JSZZoneAttack(0);
  await game.until('the hit', () => fight.own.struck === 0);
  await game.until('others there', () => fight.people.some(({ site }) => site === fight.own.site), 120);
  game.player.setNow(Date.parse('2025-06-13T20:58+08:00'));
  await game.visit({ veteran: 1, heralds: 0 });
  const hasLetter = () => amountsOf(waitingInMail(game.player)).some(({ IId }) => IId === DOMAIN_ITEM.essence);
  await game.until('the letter', hasLetter);
});
