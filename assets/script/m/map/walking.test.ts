import { beforeAll, describe, expect, it, vi } from 'vitest';
import { distance, touches, type Vec2, v2 } from '#engine';
import { AiaCfg, STEPB } from '#m/cfg/AiaCfg';
import { MapCfg } from '#m/cfg/MapCfg';
import { GmMgr } from '#m/mgr/GmMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { terrainOf } from '#sandbox/features/map';
import { MAZE, TOWN } from '#table/map';
import { loadGameData } from '#tests/support/assets';
import { ProtoId } from '#types/proto';
import { CellValue, MapData } from './MapData';
import { MapMove } from './MapMove';
import { SearchRoad } from './road/SearchRoad';
import { FIELD, heard, pass, showWorld } from './world.fixture';

beforeAll(loadGameData);

const SQUARE = terrainOf(TOWN).start;
const NEAR = v2(51, 43);
const FAR = v2(28, 32);

const here = () => MapMove.I.roleCellSerial;
const walkTo = (cell: Vec2) => E.I.onE(EId.On_SET_ROLE_MOVE, cell);
const tapCell = ({ x, y }: Vec2) => touches.tap(MapMove.I.toWorld(MapCfg.I.getPosByCell(x, y)));

async function inTown() {
  const world = await showWorld();
  await world.enter(TOWN);
  return world;
}

describe('a walk', () => {
  it('follows a tap, is told to the server and ends once', async () => {
    const { sent } = await inTown();
    const ends = heard(EId.On_MOVE_END);
    tapCell(NEAR);
    await pass(4);
    expect([here(), ends.mock.calls.length]).toEqual([NEAR, 1]);
    expect(sent(ProtoId.C2SStartMove_ID)).toEqual([{ MapId: TOWN, X: NEAR.x, Y: NEAR.y }]);
    expect(sent(ProtoId.C2SRoutePath_ID)).toEqual([]);
  });

  it.each([
    ['on a field map', FIELD, () => {}],
    [
      'while the role is held',
      TOWN,
      () => {
        MapCfg.I.isBanRoleMove = true;
      },
    ],
  ])('follows no tap %s', async (_, mapId, prepare) => {
    const { enter, sent } = await showWorld();
    await enter(mapId);
    prepare();
    tapCell(v2(here().x + 1, here().y));
    expect([MapMove.I.isMove, sent(ProtoId.C2SRoutePath_ID)]).toEqual([false, []]);
  });

  it.each([30, 60])('moves the map evenly at %i frames, with the figure still in the centre', async (rate) => {
    const { scene } = await inTown();
    MapMove.I.moveStart(Array.from({ length: 12 }, (_, step) => v2(SQUARE.x - step, SQUARE.y)));
    await pass(0.1, undefined, rate);
    let last = MapMove.I.position;
    const checkFrame = () => {
      expect(MapMove.I.x - last.x).toBeCloseTo(250 / rate, 4);
      expect(distance(scene.meRole?.toWorld() ?? v2(), v2(360, 640))).toBeCloseTo(0, 4);
      last = MapMove.I.position;
    };
    await pass(1, checkFrame, rate);
  });

  it('leaves the map still near its edge, where no menu bar hides the role', async () => {
    const { enter, scene } = await showWorld();
    GmMgr.I.bottomUI.active = false;
    await enter(MAZE, v2(9, 83));
    MapMove.I.moveStart([v2(9, 83), v2(10, 82)]);
    await pass(0.5);
    expect(MapMove.I.SceneCenterCellSerial).toEqual(v2(14, 74));
    expect(scene.meRole?.toWorld()).toEqual(v2(360 - 4 * 32, 640 - 8 * 32));
  });

  it.each([FIELD, MAZE])("lets the lower edge of map %i rise behind the lobby's menu bar", async (mapId) => {
    const { enter, scene } = await showWorld();
    await enter(mapId, v2(13, 86));
    expect(scene.meRole?.toWorld().y).toBe(10 * 32 + 150);
  });

  it('makes the figure see-through behind things, but never shows a hidden one', async () => {
    const { scene } = await inTown();
    const cells = MapData.I.currentMapData?.data.flatMap((column, x) => column.map((_, y) => v2(x, y))) ?? [];
    const [behind, open] = [CellValue.hidden, CellValue.free].map(
      (value) => cells.find((cell) => MapData.I.valueAt(cell) === value) ?? v2(),
    );
    const opacityOn = async (cell: Vec2) => {
      MapMove.I.moveStart([here(), cell]);
      await pass(0.1);
      return scene.meRole?.opacity;
    };
    expect([await opacityOn(behind), await opacityOn(open)]).toEqual([150, 255]);
    Object.assign(scene.meRole ?? {}, { opacity: 0 });
    expect(await opacityOn(behind)).toBe(0);
  });

  it('stops at the next cell, or turns there', async () => {
    const { sent } = await inTown();
    const stopped = vi.fn();
    walkTo(NEAR);
    await pass(0.5);
    const next = MapMove.I.moveToCellSerial;
    MapMove.I.moveStop(null, stopped);
    await pass(1);
    expect([here(), stopped.mock.calls.length]).toEqual([next, 1]);

    walkTo(NEAR);
    await pass(0.3);
    MapMove.I.moveStop(SQUARE, stopped);
    await pass(3);
    expect([here(), stopped.mock.calls.length]).toEqual([SQUARE, 2]);
    expect(sent(ProtoId.C2SStartMove_ID).at(-1)).toMatchObject({ X: SQUARE.x, Y: SQUARE.y });
  });
});

describe("the server's route", () => {
  it('is joined from where the role has walked to meanwhile', async () => {
    const { route } = await inTown();
    walkTo(v2(52, 54));
    walkTo(FAR);
    await pass(2);
    route();
    let last = here();
    await pass(9, () => {
      expect(distance(last, here())).toBeLessThan(1.5);
      last = here();
    });
    expect(here()).toEqual(FAR);
  });

  it('does not overrule a newer wish', async () => {
    const { route } = await inTown();
    walkTo(FAR);
    walkTo(NEAR);
    route();
    await pass(5);
    expect(here()).toEqual(NEAR);
  });

  it('is not used on another map', async () => {
    const { route, enter, sent, warn } = await inTown();
    walkTo(FAR);
    await enter(FIELD);
    const [request] = sent(ProtoId.C2SRoutePath_ID);
    route(request);
    route(request);
    expect([MapMove.I.isMove, SearchRoad.instance.pathMap.size, warn.mock.calls.length]).toEqual([false, 0, 1]);
  });

  it('is walked as it comes, through a wall, too', async () => {
    const { warn } = await inTown();
    for (const _ of [1, 2]) {
      walkTo(FAR);
      E.I.onNE(ProtoId.S2CRoutePath_ID, { MapId: TOWN, Points: [SQUARE.x, SQUARE.y, 0, 0, FAR.x, FAR.y] });
    }
    expect([MapMove.I.isMove, warn.mock.calls.length]).toEqual([true, 1]);
  });

  it('serves all who wait, each with a copy, and on a field map later ones from memory', async () => {
    const { enter, route, sent } = await showWorld();
    await enter(FIELD);
    const lengths: number[] = [];
    const ask = () => SearchRoad.instance.findMapPath(19, 71, 41, 71, (path) => lengths.push(path.splice(0).length));
    ask();
    ask();
    route();
    ask();
    expect([lengths, sent(ProtoId.C2SRoutePath_ID).length]).toEqual([[23, 23, 23], 2]);
  });
});

describe('on a field map', () => {
  const STOP = v2(41, 71);

  async function hunting(target = STOP) {
    const world = await showWorld();
    await world.enter(FIELD, v2(19, 71));
    MapData.I.currentVMMonsterPos = target;
    world.monsters.push({ id: 1, cell: v2(STOP.x + 6, STOP.y) });
    world.life.cleanYWMonsters.mockClear();
    await pass(0.6);
    return world;
  }

  it('the role sprints to the monster, meets it once, and also meets a next one of the same id', async () => {
    const { route, life, monsters } = await hunting();
    route();
    MapMove.I.moveStop();
    await pass(1.5);
    expect(MapCfg.I.sprint).toBe(true);
    await pass(3);
    expect([here().x, MapCfg.I.sprint, life.initMe.mock.calls.length]).toEqual([40, false, 1]);
    E.I.onE(EId.On_DelMonsterFromMap, 1, 0, 0);
    monsters[0] = { id: 1, cell: STOP };
    await pass(0.2);
    expect(life.initMe).toHaveBeenCalledTimes(2);
  });

  it('with field fights hidden, the role only pauses at the monster', async () => {
    const { route, life } = await hunting();
    AiaCfg.I.autoData[STEPB.PBVF] = 1;
    const removed = heard(EId.On_DelMonsterFromMap);
    route();
    await pass(3.5, () => expect(MapCfg.I.sprint).toBe(false));
    expect(removed).not.toHaveBeenCalled();
    await pass(1.5);
    expect(removed.mock.calls.map(([id, x]) => [id, x])).toEqual([[1, 7 * 32]]);
    expect(life.initMe).not.toHaveBeenCalled();
  });

  it('a silent server is asked again, twice a second', async () => {
    const { sent } = await hunting();
    await pass(2);
    expect(sent(ProtoId.C2SRoutePath_ID)).toHaveLength(5);
  });

  it('the first route of a slow server is walked, though the role has planned anew meanwhile', async () => {
    const { route, sent } = await hunting();
    MapData.I.currentVMMonsterPos = v2(35, 71);
    await pass(0.6);
    const [first, second] = sent(ProtoId.C2SRoutePath_ID);
    expect([first, second]).toMatchObject([{ TX: 41 }, { TX: 35 }]);
    route(first);
    expect(MapMove.I.isMove).toBe(true);
  });

  it.each([
    ['blocked', v2(1, 1)],
    ["the role's own cell", v2(19, 71)],
  ])('a target that is %s makes way for the next monster, twice a second', async (_, target) => {
    const { sent, life } = await hunting(target);
    await pass(2);
    expect([life.cleanYWMonsters.mock.calls.length, sent(ProtoId.C2SRoutePath_ID)]).toEqual([5, []]);
  });
});

it('the fight button names the chosen figure, but stays up while that one is in a fight', async () => {
  const { scene, sent } = await inTown();
  const toast = vi.spyOn(MsgToast, 'Show').mockReturnValue();
  const clicks = heard(EId.On_CHACT_CLICK);
  const figure = scene.meRole;
  const button = MapMove.I.playerBtn;
  if (!figure || !button) throw new Error('the map is not set up');
  MapCfg.I.clickRole = figure;
  button.active = true;
  button.position = figure.position;
  figure.roleModel.isSimpleFit = true;
  touches.tap(button.need('btnFight'));
  expect([toast.mock.calls, clicks.mock.calls, button.active]).toEqual([[['玩家处于挑战中']], [], true]);
  figure.roleModel.isSimpleFit = false;
  await pass(1);
  touches.tap(button.need('btnFight'));
  expect([clicks.mock.calls[0][1], button.active, MapCfg.I.clickRole]).toEqual([figure.roleModel, false, null]);
  expect(sent(ProtoId.C2SStartMove_ID)).toEqual([]);
});
