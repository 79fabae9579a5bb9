import { expect, test } from 'vitest';
import type { Vec2 } from '#engine';
import { sendToMap, terrainOf, whereIs } from '#sandbox/features/map';
import { roomNear } from '#sandbox/world/places';
import { MAZE, STAGE_MAP_IDS, TOWN } from '#table/map';
import { type Client, enterGame, type GamePage } from '#tests/support/journey';
import { ProtoId } from '#types/proto';

type World = Client<
  typeof import('#m/mgr/MapMgr') &
    typeof import('#m/map/MapMove') &
    typeof import('#m/cfg/MapCfg') &
    typeof import('#m/battle/SceneBattle')
>;

const look = (game: GamePage) =>
  game.evaluate(({ MapMgr, MapMove, MapCfg }: World) => ({
    mapId: MapCfg.I.isLoadMapComplete ? MapCfg.I.currentMap?.MapId : 0,
    cell: MapMove.I.roleCellSerial,
    walks: MapMove.I.isMove,
    fights: MapCfg.I.mapFightNow,
    players: [...MapMgr.I.mapAllRole.keys()],
    waiting: MapMgr.I.moreEnterPlayData.length,
    walkers: [...MapMgr.I.mapAllRole.values()].filter(({ isMove }) => isMove).length,
    units: [...MapMgr.I.mapAllMonster.keys()],
  }));

const until = (game: GamePage, what: string, holds: (world: Awaited<ReturnType<typeof look>>) => unknown) =>
  game.until(what, async () => {
    const world = await look(game);
    return holds(world) ? world : null;
  });

/** Clicks where a cell is on the screen; `lift` pixels higher is the body of whoever stands there. */
async function tapCell(game: GamePage, cell: Vec2, lift = 0): Promise<void> {
  const { x, y } = await game.evaluate(
    ({ MapMove, MapCfg, screen }: World, [at, up]: [Vec2, number]) => {
      const spot = MapCfg.I.getPosByCell(at.x, at.y);
      return screen.toWindow(MapMove.I.toWorld({ x: spot.x, y: spot.y + up }));
    },
    [cell, lift],
  );
  await game.page.mouse.click(x, y);
}

async function tapUnit(game: GamePage, id: number): Promise<void> {
  const cell = await game.evaluate(
    ({ MapMgr }: World, Id: number) => MapMgr.I.mapAllMonster.get(Id)!.roleCellSerial,
    id,
  );
  await tapCell(game, cell, 40);
}

const near = (mapId: number, x: number, y: number) => {
  const terrain = terrainOf(mapId);
  return roomNear(terrain, { x: terrain.start.x + x, y: terrain.start.y + y });
};

test('the town lives, an NPC is visited, and a map change in mid-walk leads to a monster that is fought', async () => {
  const game = await enterGame({ query: { map: TOWN } });
  const town = await until(
    game,
    'the crowd',
    ({ players, waiting, walkers }) => players.length + waiting > 100 && walkers,
  );
  expect([town.players.length, town.units.length]).toEqual([60, 10]);
  await game.shot('world-town');
  await until(game, 'a player to leave and another to come', ({ players }) =>
    players.some((id) => !town.players.includes(id)),
  );

  await tapUnit(game, 6002);
  await game.see({ text: '少侠，今日的桃花开得真好！' });
  await until(game, 'the role to arrive', ({ walks }) => !walks);
  await game.shot('world-npc');

  await tapCell(game, near(TOWN, 1, 3));
  await until(game, 'the role to set out', ({ walks }) => walks);
  sendToMap(game.player, MAZE);
  const maze = await until(game, 'the maze', ({ mapId, units }) => mapId === MAZE && units.length > 5);
  expect([maze.cell, maze.walks, maze.players.length, maze.waiting]).toEqual([terrainOf(MAZE).start, false, 1, 0]);

  await game.gone('CouldAni');
  const goal = near(MAZE, 2, -2);
  await tapCell(game, goal);
  await until(game, 'the tapped cell', ({ cell, walks }) => !walks && cell.x === goal.x && cell.y === goal.y);
  expect(whereIs(game.player)).toEqual({ mapId: MAZE, ...goal });
  await game.shot('world-maze');

  await tapUnit(game, 1);
  await game.until('the battle', () => game.evaluate(({ SceneBattle }: World) => !!SceneBattle.instance?.fightRepot));
  await until(game, 'the monster to go', ({ units }) => !units.includes(1));
  expect(game.player.received(ProtoId.C2SStartFight_ID)).toEqual([{ Type: 8, Id: 1 }]);
  expect(game.player.received(ProtoId.C2SEndFight_ID)).toHaveLength(1);
}, 120_000);

test('on a field map the role walks from fight to fight by itself, and a crowd that comes meanwhile is not lost', async () => {
  const game = await enterGame({ query: { map: STAGE_MAP_IDS[0] } });
  const first = await until(game, 'a field fight', ({ fights }) => fights);
  await game.shot('world-field');
  await until(game, 'its end', ({ fights }) => !fights);
  const second = await until(game, 'the next one', ({ fights }) => fights);
  expect(second.cell).not.toEqual(first.cell);

  sendToMap(game.player, TOWN);
  const town = await until(game, 'the town', ({ mapId, units }) => mapId === TOWN && units.length >= 10);
  expect([town.fights, town.players.length, town.units.length]).toEqual([false, 60, 10]);
}, 120_000);
