/*
 * Plays two long stories in a headless game against the sandbox server, one through town, maze and
 * battle, the other through field fights into a map change. Taps go in at screen positions worked
 * out from cells, and each step waits on a fresh snapshot of the client's state before the next
 * begins. The steps build on each other within a test, so their order cannot be changed freely.
 * What the server saw is checked through the player's position and received messages.
 */
import { expect, test } from 'vitest';
import type { Vec2 } from '#engine';
import { SceneBattle } from '#m/battle/SceneBattle';
import { MapCfg } from '#m/cfg/MapCfg';
import { MapMgr } from '#m/mgr/MapMgr';
import { sendToMap, terrainOf, whereIs } from '#sandbox/features/map';
import { roomNear } from '#sandbox/world/places';
import { MAZE, STAGE_MAP_IDS, TOWN } from '#table/map';
import { type HeadlessGame, openHeadless } from '#tests/support/headless';
import { ProtoId } from '#types/proto';
import { MapMove } from './MapMove';

const PATIENCE_SECONDS = 90;

/**
 * The map id reads 0 until loading is complete, so waiting for an id also waits for its map. The
 * cell is copied, since a snapshot is compared with later ones after the role has moved on.
 */
const look = () => ({
  mapId: MapCfg.I.isLoadMapComplete ? MapCfg.I.currentMap?.MapId : 0,
  cell: { ...MapMove.I.roleCellSerial },
  walks: MapMove.I.isMove,
  fights: MapCfg.I.mapFightNow,
  players: [...MapMgr.I.mapAllRole.keys()],
  waiting: MapMgr.I.players.moreEnterPlayData.length,
  walkers: [...MapMgr.I.mapAllRole.values()].filter(({ walking }) => walking.isMove).length,
  units: [...MapMgr.I.mapAllMonster.keys()],
});

/**
 * Any truthy result ends the wait, a count of walkers included. The snapshot returned is taken
 * anew after that.
 */
async function until(game: HeadlessGame, what: string, holds: (world: ReturnType<typeof look>) => unknown) {
  await game.until(what, () => holds(look()), PATIENCE_SECONDS);
  return look();
}

/** With the crowd that belongs there. */
async function enter(map: number): Promise<HeadlessGame> {
  const game = await openHeadless({ map });
  await game.inGame();
  return game;
}

/** Where a cell is on the screen; `lift` pixels higher is the body of whoever stands there. */
function spotOf(cell: Vec2, lift = 0): Vec2 {
  const { x, y } = MapCfg.I.getPosByCell(cell.x, cell.y);
  return MapMove.I.toWorld({ x, y: y + lift });
}

/**
 * The unit must be on the map already: its cell is read at the moment of the call, and an absent
 * id throws.
 */
const bodyOf = (id: number) => spotOf(MapMgr.I.mapAllMonster.get(id)!.roleCellSerial, 40);

/**
 * Offsets count from the map's start cell: 2, -2 asks for a place two cells up in x and two down
 * in y.
 */
function near(mapId: number, x: number, y: number): Vec2 {
  const terrain = terrainOf(mapId);
  return roomNear(terrain, { x: terrain.start.x + x, y: terrain.start.y + y });
}

test('the town lives, an NPC is visited, and a map change in mid-walk leads to a monster that is fought', async () => {
  const game = await enter(TOWN);
  const town = await until(
    game,
    'the crowd',
    ({ players, waiting, walkers }) => players.length >= 60 && waiting > 40 && walkers,
  );
  // The wait above accepts 60 or more; this pins the number to exactly 60 while over 40 others are
  // still waiting.
  expect([town.players.length, town.units.length]).toEqual([60, 10]);
  await until(game, 'a player to leave and another to come', ({ players }) =>
    players.some((id) => !town.players.includes(id)),
  );

  await game.tap(bodyOf(6002));
  await game.see({ text: '少侠，今日的桃花开得真好！' });
  await until(game, 'the role to arrive', ({ walks }) => !walks);

  await game.tap(spotOf(near(TOWN, 1, 3)));
  expect(look().walks).toBe(true);
  // Sent while the role is still walking, so the checks below show that neither the walk nor the
  // town's crowd and queue carry over into the maze.
  sendToMap(game.player, MAZE);
  const maze = await until(game, 'the maze', ({ mapId, units }) => mapId === MAZE && units.length > 5);
  expect([maze.cell, maze.walks, maze.players.length, maze.waiting]).toEqual([terrainOf(MAZE).start, false, 1, 0]);

  await game.gone('CouldAni');
  const goal = near(MAZE, 2, -2);
  await game.tap(spotOf(goal));
  await until(game, 'the tapped cell', ({ cell, walks }) => !walks && cell.x === goal.x && cell.y === goal.y);
  expect(whereIs(game.player)).toEqual({ mapId: MAZE, ...goal });

  await game.tap(bodyOf(1));
  await game.until('the battle', () => SceneBattle.instance?.fightRepot);
  await until(game, 'the monster to go', ({ units }) => !units.includes(1));
  // Exactly one start and one end may have reached the server, so a repeated request fails here
  // even if the battle itself went well.
  expect(game.player.received(ProtoId.C2SStartFight_ID)).toEqual([{ Type: 8, Id: 1 }]);
  expect(game.player.received(ProtoId.C2SEndFight_ID)).toHaveLength(1);

  await game.tap('leaveMap');
  await until(game, 'the way out', ({ mapId }) => mapId === STAGE_MAP_IDS[0]);
  await game.gone('leaveMap');
});

test('on a field map the role walks from fight to fight by itself, and a crowd that comes meanwhile is not lost', async () => {
  const game = await enter(STAGE_MAP_IDS[0]);
  const first = await until(game, 'a field fight', ({ fights }) => fights);
  await until(game, 'its end', ({ fights }) => !fights);
  const second = await until(game, 'the next one', ({ fights }) => fights);
  expect(second.cell).not.toEqual(first.cell);

  // The second field fight is still on at this point, which is why the last check also asks that
  // no fight is left in the town.
  sendToMap(game.player, TOWN);
  await game.see('CouldAni', 12);
  await game.gone('CouldAni');
  expect(look().mapId, 'when the clouds have parted').toBe(TOWN);
  await until(game, 'the town', ({ units }) => units.length >= 10);
  // Lets the game run on before counting, so that players who come late, or units put down twice,
  // would show in the numbers.
  await game.pass(3);
  const town = look();
  expect([town.fights, town.players.length, town.units.length]).toEqual([false, 60, 10]);
});
