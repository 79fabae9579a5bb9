import { beforeAll, describe, expect, it, vi } from 'vitest';
import { loader, stage, touches, type Vec2, v2 } from '#engine';
import { on, report, step } from '#m/battle/reports.fixture';
import { BATTLE_TYPE, BtlCfg } from '#m/cfg/BtlCfg';
import { MapCfg, MapID } from '#m/cfg/MapCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { dropAll } from '#m/uts/single';
import { terrainOf } from '#sandbox/features/map';
import { MAZE, TOWN } from '#table/map';
import { loadGameData } from '#tests/support/assets';
import { ProtoId } from '#types/proto';
import { CouldAni } from './CouldAni';
import { MapData } from './MapData';
import { MapMove } from './MapMove';
import { SceneMap } from './SceneMap';
import { showLife } from './units/units.fixture';
import { FIELD, heard, pass, showWorld } from './world.fixture';

beforeAll(loadGameData);

const shownMap = () => (MapCfg.I.isLoadMapComplete ? MapData.I.currentMap?.MapId : 'loading');

/** Lets every load of these paths fail, and gives the list of the attempts. */
function breakLoads(method: 'getJson' | 'getSpriteFrame', broken: RegExp): string[] {
  const load = ResMgr.I.getSpriteFrame;
  const real = (ResMgr.I[method] as typeof load).bind(ResMgr.I);
  const attempts: string[] = [];
  vi.spyOn(ResMgr.I, method as 'getSpriteFrame').mockImplementation((path, ...request) => {
    if (!broken.test(path)) return real(path, ...request);
    attempts.push(path);
    request[3]?.call(request[1], path, undefined);
    return ResMgr.I.createResItem(path, 'json');
  });
  return attempts;
}

describe('a change of map', () => {
  it('puts the one own figure on each map, ends the login once, and lets the clouds go', async () => {
    const { scene, enter, sent } = await showWorld();
    const music = heard(EId.On_Change_BgMusic);
    await enter(TOWN);
    const figure = scene.meRole;
    await enter(MAZE, v2(30, 71));
    expect(GmMgr.I.edge.children).toHaveLength(1);
    await pass(1.5);

    expect(MapMove.I.actionLayer.children).toEqual([figure]);
    expect(figure?.toWorld()).toEqual({ x: 360, y: 640 });
    expect(figure?.roleCellSerial).toEqual({ x: 30, y: 71 });
    expect(sent(ProtoId.C2SLoginEnd_ID)).toHaveLength(1);
    expect(music.mock.calls).toEqual([[TOWN], [MAZE]]);
    expect(GmMgr.I.edge.children).toEqual([]);
  });

  it('hides the ground until its pictures are in, though not for ever', async () => {
    const { enter } = await showWorld();
    const real = ResMgr.I.getSpriteFrame.bind(ResMgr.I);
    vi.spyOn(ResMgr.I, 'getSpriteFrame').mockImplementation((path, ...request) =>
      /\/\d+_\d+$/.test(path) ? ResMgr.I.createResItem(path, 'spriteFrame') : real(path, ...request),
    );
    await enter(TOWN);
    await pass(2);
    expect([shownMap(), GmMgr.I.edge.children.length]).toEqual([TOWN, 1]);
    await pass(1);
    expect(GmMgr.I.edge.children).toEqual([]);
  });

  it.each([
    ['refused', MAZE, 1, 1],
    ['refused without a map', 0, 1, 0],
    ['to a map without a row', 777, 0, 0],
  ])('%s touches nothing', async (_, mapId, Tag, monsterCalls) => {
    const { enter, change, life } = await showWorld();
    await enter(TOWN);
    await pass(1.5);
    life.endBattle.mockClear();
    const stops = heard(EId.On_STOP_FIGHT);
    const monsters = heard(EId.On_InitMonsterToMap);
    change(mapId, v2(5, 5), Tag);
    await pass(0.2);
    expect([shownMap(), MapCfg.I.currentMapProtoA?.MapId]).toEqual([TOWN, TOWN]);
    expect([stops.mock.calls, life.endBattle.mock.calls, GmMgr.I.edge.children]).toEqual([[], [], []]);
    expect(monsters).toHaveBeenCalledTimes(monsterCalls);
  });

  it.each([
    ['the newest of those that wait wins', [TOWN, FIELD, 2, MAZE], [TOWN, MAZE]],
    ['a change back calls off the one that waits', [TOWN, MAZE, TOWN], [TOWN]],
  ])('during a load: %s', async (_, changes, entered) => {
    const { change } = await showWorld();
    ResMgr.I.sweep.purge();
    loader.release(loader.idOf('json', 'map/data_1002'));
    const starts = heard(EId.On_ChangeMap_Start);
    for (const mapId of changes) change(mapId);
    await pass(0.5);
    expect(starts.mock.calls.map(([{ MapId }]) => MapId)).toEqual(entered);
    expect(shownMap()).toBe(entered.at(-1));
  });

  it('waits for a battle, unless it leads to a field map, which then calls the waiting one off', async () => {
    const { enter } = await showWorld();
    await enter(TOWN);
    BtlCfg.I.isFight = true;
    await enter(MAZE);
    await pass(3);
    expect(shownMap()).toBe(TOWN);
    await enter(FIELD);
    BtlCfg.I.isFight = false;
    await pass(2);
    expect(shownMap()).toBe(FIELD);
  });

  it('lets a long battle play to its end', async () => {
    const { enter, sent } = await showWorld();
    await enter(TOWN);
    await pass(1.5);
    const steps = Array.from({ length: 12 }, () => step(3, [on(18)]));
    E.I.onE(EId.On_FIGHT_RECEIVE_PROTO, report(steps, { T: BATTLE_TYPE.STAGE_BOSS }));
    await enter(MAZE);
    await pass(15);
    expect([shownMap(), BtlCfg.I.isFight]).toEqual([TOWN, true]);
    await pass(15);
    expect([shownMap(), BtlCfg.I.isFight, GmMgr.I.map.opacity]).toEqual([MAZE, false, 255]);
    expect(sent(ProtoId.C2SEndFight_ID)).toHaveLength(1);
  });

  it('gives up a grid that does not come, and takes the change that waits', async () => {
    const { enter, sent, warn } = await showWorld();
    const attempts = breakLoads('getJson', /1002/);
    const ready = heard(EId.On_LoadG_Complete);
    await enter(TOWN);
    await enter(MAZE);
    expect([shownMap(), sent(ProtoId.C2SLoginEnd_ID)]).toEqual(['loading', []]);
    await pass(3.5);
    expect([shownMap(), attempts.length, warn.mock.calls.length]).toEqual([MAZE, 4, 1]);
    expect([ready.mock.calls.length, sent(ProtoId.C2SLoginEnd_ID).length]).toEqual([1, 1]);
  });

  it('asks again for the grid of the map on which the player should stand, and shows who has come there', async () => {
    const { enter, map, player } = await showLife(MAZE);
    breakLoads('getJson', /1002/);
    await enter(TOWN);
    player(11, {}, terrainOf(TOWN).start);
    await pass(4);
    expect(shownMap()).toBeUndefined();
    vi.mocked(ResMgr.I.getJson).mockRestore();
    await pass(6);
    expect([shownMap(), map.mapAllRole.has(11)]).toEqual([TOWN, true]);
  });

  it('asks for a thumbnail until it comes', async () => {
    const { enter } = await showWorld();
    const attempts = breakLoads('getSpriteFrame', /map_/);
    await enter(TOWN);
    await pass(5);
    expect([shownMap(), attempts.length > 3]).toEqual(['loading', true]);
    vi.mocked(ResMgr.I.getSpriteFrame).mockRestore();
    await pass(6);
    expect(shownMap()).toBe(TOWN);
  });

  it.each([
    [FIELD, MapID.ShenYu, false],
    [MapID.ShenYuGQ, MapID.ShenYu, true],
    [MapID.ShenYu, FIELD, false],
    [MapID.ShenYu, MapID.ShenYuTG, true],
  ])('from %i to %i has clouds: %s', (from, to, due) => expect(CouldAni.isDue(from, to)).toBe(due));
});

describe('the tiles', () => {
  const isCovered = (point: Vec2) =>
    [...MapMove.I.mapArea.values()].some((tile) => {
      const { x, y } = tile.toLocal(point);
      const [column, row] = tile.name.split('_').map(Number);
      const corner = tile.toNode(MapMove.I.bgNode);
      const isInPlace = Math.hypot(corner.x - column * 512, corner.y + row * 512) < 1e-6;
      return tile.active && isInPlace && x >= 0 && x <= tile.width && y <= 0 && y >= -tile.height;
    });

  it('cover the screen on every frame of a walk across the map, from fifteen nodes', async () => {
    const { enter } = await showWorld();
    await enter(MAZE);
    const nodes = new Set(MapMove.I.mapArea.values());
    const { start, route } = terrainOf(MAZE);
    const path = route(start, v2(98, 31));
    MapMove.I.moveStart(path);
    await pass(path.length * 0.19, () => {
      expect([v2(0, 0), v2(720, 0), v2(0, 1280), v2(720, 1280)].every(isCovered)).toBe(true);
      for (const tile of MapMove.I.mapArea.values()) nodes.add(tile);
    });
    expect([MapMove.I.roleCellSerial, nodes.size]).toEqual([v2(98, 31), 15]);
  });

  it('are asked for again until the map is left', async () => {
    const { enter } = await showWorld();
    const attempts = breakLoads('getSpriteFrame', /1002\/3_3/);
    await enter(TOWN);
    await pass(1);
    await enter(MAZE);
    await pass(2);
    expect(attempts).toHaveLength(3);
  });
});

it('the backdrop drifts, passes more slowly than the ground, and never shows a gap', async () => {
  const { enter } = await showWorld();
  await enter(TOWN);
  const map = MapMove.I;
  map.creatBG();
  const strips = () => map.backbg?.children.map(({ x }) => x) ?? [];
  const shift = async (work: () => unknown) => {
    const [before] = strips();
    await work();
    stage.step(0);
    return before - strips()[0];
  };
  stage.step(0);
  expect(await shift(() => pass(0.5))).toBeCloseTo(30);
  // The town is 4096 pixels wide.
  expect(await shift(() => (map.x += 320))).toBeCloseTo(-120);
  await pass(
    45,
    () => {
      const [left, middle] = strips().sort((a, b) => a - b);
      expect([left <= 0, middle - left]).toEqual([true, expect.closeTo(819.2)]);
    },
    2,
  );
});

it('the actor layer stays blocked for a second after a pause, and beyond it on a map that it is not ready for', async () => {
  const { enter } = await showWorld();
  await enter(TOWN);
  const layer = MapMove.I.actionLayer;
  const blocked = [];
  for (const prevMapID of [MAZE, TOWN]) {
    layer.prevMapID = prevMapID;
    layer.active = false;
    await pass(0.5, () => {
      layer.active = true;
    });
    blocked.push(layer.blockUpdate);
    await pass(0.7, () => {
      layer.active = true;
    });
    blocked.push(layer.blockUpdate);
  }
  expect(blocked).toEqual([true, true, true, false]);
});

it('after a soft restart in the middle of a load, only the new scene answers', async () => {
  const { enter, change, scene } = await showWorld();
  await enter(TOWN);
  const oldMap = MapMove.I;
  breakLoads('getSpriteFrame', /map_1004/);
  change(MAZE);
  E.I.onE(EId.On_Game_Stop);
  scene.node.destroy();
  dropAll();
  stage.step();
  const starts = heard(EId.On_ChangeMap_Start);
  const fresh = SceneMap.create();
  await enter(TOWN);
  await pass(2);
  expect([shownMap(), starts.mock.calls.length, oldMap.isValid]).toEqual([TOWN, 1, false]);
  expect(MapMove.I.actionLayer.children).toEqual([fresh.meRole]);
});

it("on the divine domain's dungeon touches are told, and the ground starts no walk", async () => {
  const { enter, scene, sent } = await showWorld();
  const told = [EId.On_MAP_TOUCH_START, EId.On_MAP_TOUCH_MOVE, EId.On_MAP_TOUCH_END].map(heard);
  for (const [mapId, times] of [
    [TOWN, 0],
    [MapID.ShenYuGQ, 1],
  ]) {
    await enter(mapId);
    await pass(1.2);
    touches.begin(scene.node.toWorld(v2(60, 90)));
    touches.move(scene.node.toWorld(v2(62, 90)));
    touches.end(scene.node.toWorld(v2(62, 90)));
    await pass(0.2);
    expect(told.map((each) => each.mock.calls.length)).toEqual([times, times, times]);
    expect(sent(ProtoId.C2SStartMove_ID)).toHaveLength(1);
  }
});
