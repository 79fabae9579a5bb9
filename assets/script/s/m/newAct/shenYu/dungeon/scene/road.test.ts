import { expect, test } from 'vitest';
import { centreOf, stage, touches, type Vec2 } from '#engine';
import { MapCfg } from '#m/cfg/MapCfg';
import { MapID } from '#m/cfg/mapKinds';
import { MapMove } from '#m/map/MapMove';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { ChtM } from '#s/m/newCht/ChtM';
import { fightOf, tellSite } from '#sandbox/features/domain/dungeonGame';
import { member } from '#sandbox/features/domain/member';
import { secondsOf } from '#sandbox/services';
import { type HeadlessGame, playHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { ShenYM } from '../../ShenYM';
import { GuideTag } from '../../SYConfig';
import { SYGuideM } from '../../syGuide/SYGuideM';
import { SYFBM } from '../SYFBM';
import { SYFBMap } from './SYFBMap';

const PASS = '2025-06-13T20:30';
const TEMPLE = '2025-06-20T20:30';
const dungeon = () => SYFBM.I;
const own = () => MapMove.I.meRole!;

async function enter(now: string, guides = [GuideTag.SY, GuideTag.NY, GuideTag.GQ, GuideTag.TG]) {
  const game = await playHeadless({ veteran: 1, now });
  member(game.player).guides = guides;
  const arrived = {};
  const goOn = () => {
    E.I.remAll(arrived);
    dungeon().enterFB();
  };
  E.I.addE(EId.On_SYMap_EnterCompleted, goOn, arrived);
  ShenYM.I.enterShenYu();
  await game.until('the dungeon', () => MapCfg.I.isEnterSYFBMap, 60);
  await game.pass(2);
  return game;
}

const placeOf = (site: number): Vec2 => {
  const { x, y } = dungeon().sites.gCentrePos(site);
  return MapCfg.I.actionLayer!.toWorld(MapCfg.I.getPosByPix(x, y));
};

async function lookAt(game: HeadlessGame, site: number): Promise<void> {
  SYFBMap.I.winMoveToByPos(dungeon().sites.getPosBySite(site));
  await game.until('the site in view', () => !SYFBMap.I.view.isScrolling);
}

const figuresOn = (site: number) =>
  dungeon()
    .seats.getSitePlys(site)
    .filter(({ uid }) => MapMgr.I.getCharacter(uid)).length;

test('the first visit is led over the sites, and nothing else is heard until its end', async () => {
  const game = await enter(PASS, [GuideTag.SY, GuideTag.NY]);
  const steps: number[] = [];
  while (!member(game.player).guides.includes(GuideTag.GQ) && steps.length < 9) {
    await game.until('the hand', () => SYGuideM.I.shown !== null && game.shows('SYGuideUI/pointer'), 30);
    await game.pass(0.5);
    const { ID, T_Node } = SYGuideM.I.shown!;
    steps.push(ID);
    await game.pause();
    touches.tap(centreOf(T_Node!));
    await game.pass(0.6);
  }
  expect(steps).toEqual([2001, 2002, 2003, 2004]);
  expect(game.player.received(ProtoId.C2JSZZoneMove_ID)).toEqual([]);
  await game.until('the view back', () => !SYFBMap.I.view.isScrolling);
  await lookAt(game, 102);
  touches.tap(placeOf(102));
  await game.until('the first walk', () => own().walking.isMove);
});

test('a swipe moves the map alone; of two taps the first counts; the role arrives where the server has it', async () => {
  const game = await enter(PASS);
  await lookAt(game, 102);
  const { x: before } = SYFBMap.I.view.winCenterPos;
  await game.drag('SceneMap', -120, 0);
  expect([SYFBMap.I.view.winCenterPos.x - before, own().walking.isMove]).toEqual([expect.closeTo(120), false]);
  await lookAt(game, 102);
  touches.tap(placeOf(102));
  SYFBMap.I.onClickMap(dungeon().sites.gCoordinateCellPos(103));
  await game.until('the walk', () => own().walking.isMove);
  await game.until('its end', () => !own().walking.isMove);
  const { x, y } = own().roleCellSerial;
  expect([dungeon().getMySite(), dungeon().sites.getIdByPos(x, y)]).toEqual([102, 102]);
  expect(game.player.received(ProtoId.C2JSZZoneMove_ID)).toEqual([expect.objectContaining({ Site: 102 })]);

  SYFBMap.I.onClickMap(dungeon().sites.gCoordinateCellPos(104));
  await game.pass(0.5);
  expect(own().walking.isMove).toBe(false);
});

test('a phone that is turned at the edge of the map shows nothing beyond it', async () => {
  const game = await enter(PASS);
  SYFBMap.I.winMoveToByPos({ x: 0, y: 0 });
  await game.until('the corner', () => !SYFBMap.I.view.isScrolling);
  stage.windowSize = { width: 844, height: 390 };
  stage.emit('window-resize');
  await game.pass(0.5);
  expect(SYFBMap.I.view.winCenterPos.x).toBe(stage.size.width / 2);
});

test('a site shows no more people than it has places, the own site only those who are there', async () => {
  const game = await enter(TEMPLE);
  const { people, own: me } = fightOf(game.player);
  const hold = (site: number) => {
    for (const each of people) {
      each.site = site;
      each.movingUntil = Number.POSITIVE_INFINITY;
    }
  };
  hold(204);
  dungeon().sendPlayerInSiteNumber();
  await game.until('a full site', () => figuresOn(204) === dungeon().sites.gMaxPlayer(204));
  expect(people.length).toBeGreaterThan(dungeon().sites.gMaxPlayer(204));
  await game.until('the others empty', () => [202, 203, 209].every((site) => figuresOn(site) === 0));
  const here = people.slice(0, 3);
  for (const each of here) {
    each.site = me.site;
    each.movingUntil = 0;
    each.refilledAt = Number.POSITIVE_INFINITY;
  }
  tellSite(game.player);
  // Whoever was still walking is seen to when the people are told again.
  game.player.after(6000, () => tellSite(game.player));
  const nameOf = ({ id }: { id: number }) => MapMgr.I.getCharacter(id)?.roleModel.d.Nick;
  await game.until('those who are here', () => here.every(nameOf) && figuresOn(me.site) === here.length);
});

test('the rage throws everybody back, a fallen boss is awaited, and leaving the domain ends it all', async () => {
  const game = await enter(PASS);
  const fight = fightOf(game.player);
  fight.own.site = 109;
  fight.boss.ragesAt = secondsOf(game.player) + 3;
  await game.until('the defeat', () => dungeon().isRefilling());
  await game.pass(1);
  const { x, y } = own().roleCellSerial;
  const start = dungeon().getMyFBGrid()!;
  expect([start.ID, Math.hypot(x - start.x, y - start.y) <= start.radius + 1]).toEqual([101, true]);
  await game.until('full troops', () => !dungeon().isRefilling());
  await game.pass(1);
  const called = dungeon().sites.site_ids.filter((site) => dungeon().sites.getFBGrid(site)?.node?.active);
  expect(called).toEqual(start.canMoveIds);

  const first = dungeon().boss.getBossId();
  expect(MapMgr.I.units.getVMMonster(first)).not.toBeNull();
  fight.boss.hp = 1;
  await game.until('the fall', () => dungeon().boss.isRefreshing(), 60);
  await game.until('the wait', () => game.texts('SYFBE8066').includes('虚空来客倒计时'));
  await game.until('the next boss', () => MapMgr.I.units.getVMMonster(dungeon().boss.getBossId()) !== null, 40);
  expect([MapMgr.I.units.getVMMonster(first), game.shows('SYFBE8066')]).toEqual([null, false]);

  ShenYM.I.sureExitShenYu();
  await game.until(
    'the ordinary world',
    () => ![MapID.ShenYu, MapID.ShenYuGQ].includes(MapCfg.I.currentMap!.MapId),
    40,
  );
  await game.pass(2);
  expect([MapCfg.I.isEnterSYFBMap, RoleM.I.d.Shenyu_FBSkikId, SYFBMap.I.crowd.mapAllVMPlayerIds]).toEqual([
    false,
    0,
    [],
  ]);
});

test('a role out of sight makes its button glow, which shares the own site; a shared place leads the view back', async () => {
  const game = await enter(PASS);
  await lookAt(game, 109);
  await game.until('the glow', () => game.shows('btn_my_pos/glow'));
  await game.tap('btn_my_pos');
  await game.until('the line in the chat', () => ChtM.I.Msg_SY_ZY.length > 0);
  dungeon().goToGridByTl(dungeon().getMyFBGrid()!, ShenYM.I.getSYFBStage());
  await game.until('the role in sight', () => !SYFBMap.I.view.isScrolling && !game.shows('btn_my_pos/glow'));
});
