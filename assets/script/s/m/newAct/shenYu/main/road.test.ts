import { expect, test, vi } from 'vitest';
import { stage, TiledMap, touches } from '#engine';
import { BATTLE_TYPE } from '#m/cfg/battleKinds';
import { MapCfg } from '#m/cfg/MapCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CommonNet } from '#s/com/CommonNet';
import { LobDf } from '#s/m/main/LobDf';
import { LobyCt } from '#s/m/main/LobyCt';
import { campAt, frontier, landOf, takeCell, typeAt } from '#sandbox/features/domain/land';
import { ownCamp, pointsOf } from '#sandbox/features/domain/member';
import { startFight } from '#sandbox/features/fight';
import { leaveScene } from '#sandbox/features/sceneAids';
import { type HeadlessGame, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { freeAltars, own } from '../domain.fixture';
import { isAltar, isGrass } from '../gridTypes';
import { ShenYM } from '../ShenYM';
import { ShenYN } from '../ShenYN';
import { SyMapM } from '../SyMapM';
import { blockOf } from './domainMap';
import { GIDS, OWN_RIM } from './mapTiles';
import type { SYMap } from './v/SYMap';
import { SYMini } from './v/SYMini';
import { Dir } from './v/SyTmxMap';

const view = () => SyMapM.SYMap as SYMap;

async function enter(): Promise<HeadlessGame> {
  const game = await playHeadless({ veteran: 1 });
  await game.tap({ text: '神域' });
  await game.tap('BtnGo');
  await game.until('the map', () => view()?.begin.isPlaying === true);
  await game.see('Stage');
  await game.pass(1);
  return game;
}

async function tapCell(game: HeadlessGame, block: number): Promise<void> {
  E.I.onE(EId.On_SYMap_MoveToGridPos, block);
  await game.pass(1.5);
  touches.tap(view().mapNode.toWorld(view().placeOf(SyMapM.I.getTlByIndex(block))));
  await game.pass(0.4);
}

const markOf = (block: number) => {
  const { x, y } = SyMapM.I.getTlByIndex(block);
  return view().getCampLayer(x, y)?.getTileGIDAt(x, y);
};

const rimOf = (block: number) => {
  const { x, y } = SyMapM.I.getTlByIndex(block);
  return view().mapNode.need('', TiledMap).getLayer('own')?.getTileGIDAt(x, y);
};

test('bordering land is captured and an enemy is driven off; far land is not offered', async () => {
  const game = await enter();
  const land = landOf(game.player);
  const camp = ownCamp(game.player);
  const [free, taken] = frontier(land, camp).filter((block) => isGrass(typeAt(land, block)) && !campAt(land, block));
  takeCell(game.player, taken, (camp % 4) + 1, 0);
  for (const [block, button] of [
    [free, '占领'],
    [taken, '抢占'],
  ] as const) {
    const points = pointsOf(game.player);
    await tapCell(game, block);
    await game.tap('SyOper/right');
    expect([button, campAt(land, block), pointsOf(game.player) < points]).toEqual([button, camp, true]);
    expect([GIDS.Protected + camp, GIDS.MySelf + camp]).not.toContain(markOf(block));
    await game.until('the figure there', () => SyMapM.I.getMyBlock() === block && !view().run.isRunning);
    await game.pass(1);
    expect([markOf(block), rimOf(block)]).toEqual([GIDS.Protected + camp, OWN_RIM]);
  }
  const far = [...land.camps.keys()].find((block) => isGrass(typeAt(land, block)) && campAt(land, block) !== camp)!;
  const points = pointsOf(game.player);
  await tapCell(game, far);
  await game.tap('SyOper/right');
  await game.pass(1);
  expect([campAt(land, far) !== camp, pointsOf(game.player)]).toEqual([true, points]);

  // The season's times stand where its buttons go.
  const high = { x: 18, y: [18, 19, 20, 21].find((y) => isGrass(typeAt(land, blockOf({ x: 18, y }))))! };
  E.I.onE(EId.On_SYMap_MoveToGridPos, blockOf({ x: high.x + 3, y: high.y + 3 }));
  await game.pass(1.5);
  touches.tap(view().mapNode.toWorld(view().placeOf(high)));
  await game.pass(0.4);
  expect([game.find('SyOper/opers')?.x, game.shows('Stage')]).toEqual([0, false]);
  await game.drag('SYMap', 0, 300);
  expect(game.shows('Stage')).toBe(true);
});

test('a phone that is turned at the edge of the land shows nothing beyond it, and asks for the new cells once', async () => {
  const game = await enter();
  const looksOut = () => view().getIllegalDir(view().mapNode.position) !== Dir.Normall;
  for (let pulls = 0; pulls < 9; pulls++) await game.drag('SYMap', 300, 0);
  expect([view().getMapScale(), looksOut()]).toEqual([1, false]);
  stage.windowSize = { width: 844, height: 390 };
  const asked = () => game.player.received(ProtoId.C2JSZBlocks_ID).length;
  const before = asked();
  for (let pulls = 0; pulls < 9; pulls++) stage.emit('window-resize');
  expect(looksOut()).toBe(false);
  await game.pass(1);
  expect(asked()).toBe(before + 1);
});

test('an altar that the player holds says how long still, and is given up', async () => {
  const game = await enter();
  const land = landOf(game.player);
  const altar = blockOf({ x: 24, y: 42 });
  expect(isAltar(typeAt(land, altar))).toBe(true);
  takeCell(game.player, altar, ownCamp(game.player), RoleM.I.d.UserId);
  await tapCell(game, altar);
  await game.until('the countdown', () => game.texts('SyOper/fq').some((text) => text.startsWith('占领剩余 23:59')));
  await game.tap('SyOper/give');
  await game.until('the loss', () => campAt(land, altar) === 0);
  await tapCell(game, altar);
  await game.see('SyOper/opers');
  expect(markOf(altar)).toBe(GIDS.Select);
});

test('people who come back into sight are themselves, and a stranger wears a name of their own', async () => {
  const game = await enter();
  const map = SyMapM.I;
  const gridsWithPeople = () => map.getPlayerBlocks().flatMap((block) => view().getGridInfo(block) ?? []);
  await game.until('a crowd', () => gridsWithPeople().filter(({ role }) => role).length > 2);
  const grids = gridsWithPeople().filter(({ role }) => role);
  const figures = grids.map(({ role }) => role);
  const { roles } = view();
  for (const grid of grids) roles.deleteStandRoleNode(grid);
  for (const grid of grids.toReversed()) roles.newStandRoleNode(grid);
  expect(grids.every(({ role }, index) => role === figures[index])).toBe(true);

  roles.deleteStandRoleNode(grids[0]);
  const stranger = { ...map.getPlayerShowByPos(grids[0].index)!, Nick: '过路客' };
  roles.newStandRoleNode(grids[0], stranger);
  await game.see({ text: '过路客' });
});

test('the view is dragged and led back, the mini map jumps, points are bought, and the lobby is whole again', async () => {
  const game = await enter();
  expect(GmMgr.I.map.opacity, 'the ordinary map beneath').toBe(0);
  for (let pull = 0; pull < 4; pull++) {
    touches.begin({ x: 600, y: 700 });
    for (const x of [500, 300, 60]) touches.move({ x, y: 700 });
    touches.end({ x: 60, y: 700 });
    await game.pass(0.2);
  }
  await game.see('pointer');
  await game.tap('backCity');
  await game.gone('pointer');

  await game.tap('checkmap');
  await game.until('the small map', () => SYMini.I?.tiledmap.mapSize.width === 51);
  const camps = [...landOf(game.player).camps.keys()].map(SyMapM.I.getCampByIndex);
  await game.tap({ text: '内域' });
  await game.pass(1);
  expect([...landOf(game.player).camps.keys()].map(SyMapM.I.getCampByIndex)).toEqual(camps);
  touches.tap({ x: 360, y: 700 });
  await game.see({ text: '你处于外域，无法跳转' });
  await game.tap({ text: '外域' });
  await game.pass(1);
  // There and back before the first map comes.
  for (const tab of [1, 0]) SYMini.I?.changeTab(tab);
  await game.pass(1);
  expect([...landOf(game.player).camps.keys()].map(SyMapM.I.getCampByIndex)).toEqual(camps);
  touches.tap({ x: 360, y: 700 });
  await game.until('the jump', () => !SYMini.I);

  const points = pointsOf(game.player);
  await game.tap('xdz_di');
  await game.tap('SYXDD/btnuse2');
  await game.until('the points', () => pointsOf(game.player) === points + 50);
  await game.see({ text: `${points + 50}/100` });
  const { points: own } = ShenYM.I;
  vi.spyOn(own, 'gXddRecoverValue').mockReturnValue(4);
  own.tell(50, ShenYM.I.getSYServerTime());
  await game.until('13 steps of a minute', () => game.texts('SYXDD').some((text) => text.startsWith('00:12:')));
  expect(own.recovered(ShenYM.I.getSYServerTime() + 9999)).toBe(100);
  await game.tap('SYXDD/btnClose');

  await game.tap('btn_exit');
  await game.tap('confirm');
  await game.until(
    'the lobby',
    () => !ShenYM.I.isShow && MapCfg.I.isLoadMapComplete && LobDf.I?.node.activeInHierarchy,
  );
  await game.until('the end of the loading', () => GmMgr.I.mapSY.childrenCount === 0);
  expect([GmMgr.I.bottomUI.active, GmMgr.I.headUI.active, GmMgr.I.map.opacity]).toEqual([true, true, 255]);
  expect(LobyCt.I?.node.isWithin(LobDf.I!.node)).toBe(true);
  await game.see('btn_pkg');
});

test('whoever leaves the domain during a fight finds the lobby whole, and the domain again', async () => {
  const game = await enter();
  const [altar] = freeAltars(game.player);
  const { x, y } = SyMapM.I.getTlByIndex(altar);
  own(game.player, blockOf({ x: x + 1, y }));
  ShenYN.I.c_C2JSZOccupyBlock(altar);
  await game.until('the fight', () => ShenYM.I.isFighting);
  ShenYM.I.sureExitShenYu();
  await game.until('the lobby', () => !ShenYM.I.isShow && !ShenYM.I.isFighting, 120);
  // The scene's controls are cleaned up a moment later.
  await game.pass(3);
  expect(LobyCt.I?.node.isWithin(LobDf.I!.node)).toBe(true);
  await game.tap('btn_pkg');
  await game.see('Bag');
  ShenYM.I.enterShenYu();
  await game.until('the map again', () => view()?.begin.isPlaying, 60);
});

test('whoever is called out while the domain is still loading finds the lobby; a fight meanwhile holds nobody up', async () => {
  const game = await playHeadless({ veteran: 1 });
  const wishes = vi.spyOn(ResMgr.I, 'getTmx').mockImplementation(() => {});
  ShenYM.I.enterShenYu();
  await game.see('SYLoad');
  game.player.drop();
  await game.see('HearBeatTip');
  expect(game.shows('SYLoad'), 'over the question').toBe(false);
  await game.tap('HearBeatTip/sure');
  await game.see('SYLoad');
  ShenYM.I.sureExitShenYu();
  await game.gone('SYLoad', 60);
  await game.tap('btn_pkg');
  await game.see('Bag');

  ShenYM.I.enterShenYu();
  await game.see('SYLoad');
  CommonNet.I.fightNeedCloseAll = true;
  startFight(game.player, { kind: BATTLE_TYPE.QieCuo, enemies: [{ name: '', hp: 1, atk: 1, def: 1 }] });
  await game.until('the fight', () => ShenYM.I.isFighting);
  const [path, loaded, context] = wishes.mock.lastCall!;
  vi.restoreAllMocks();
  ResMgr.I.getTmx(path, loaded, context);
  await game.until('the map', () => view()?.begin.isPlaying, 60);
});

test('whoever turns round on the way back finds the domain', async () => {
  const game = await enter();
  ShenYM.I.sureExitShenYu();
  await game.see('SYLoad');
  ShenYM.I.enterShenYu();
  await game.gone('SYLoad', 60);
  await game.until('the map', () => view()?.begin.isPlaying);
});

test('the screen of the way back stands until the next map is there, and no longer', async () => {
  const game = await enter();
  game.player.send(ProtoId.S2CLeaveShenYu_ID, {});
  await game.see('SYLoad');
  await game.pass(1);
  expect(game.shows('SYLoad')).toBe(true);
  leaveScene(game.player);
  await game.gone('SYLoad', 4);
});

test('as the season moves on, the inner domain takes the place of the outer one', async () => {
  const game = await enter();
  const outer = view();
  game.player.setNow(Date.parse('2025-06-15T10:00:05+08:00'));
  await game.until('the inner domain', () => ShenYM.I.isNYStage() && view() !== outer && view()?.begin.isPlaying, 40);
  await game.see({ text: '6月15日10:00\n至\n6月21日22:00' });
  const beast = SyMapM.I.beast.getCampBossGridInfo();
  expect([outer.isValid, view().userNode.getChildByName(`boss_${beast?.gid}`) !== null]).toEqual([false, true]);
  const known = [...landOf(game.player).camps].filter(([block]) => SyMapM.I.getCampByIndex(block));
  expect(known.every(([block, camp]) => SyMapM.I.getCampByIndex(block) === camp)).toBe(true);
});

test('a map that cannot be loaded leaves the way back', async () => {
  const game = await playHeadless({ veteran: 1 });
  vi.spyOn(ResMgr.I, 'getTmx').mockImplementation((path, ...[, context, , onFailed]) =>
    onFailed?.call(context, path, null as never),
  );
  ShenYM.I.enterShenYu();
  await game.see({ text: '退出神域' });
  game.player.drop();
  await game.tap('HearBeatTip/sure');
  await game.until('the next login', () => GmMgr.current?.loginUI);
  await game.tap({ text: '退出神域' }, 60);
  await game.until('the lobby', () => !ShenYM.I.isShow && LobDf.I?.node.activeInHierarchy === true);
  vi.restoreAllMocks();
});
