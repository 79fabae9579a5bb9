import type { Vec2 } from '#engine';
import { pick } from '#look/maps/geometry/math';
import { toAttrLists } from '#m/mgr/RoleMD';
import { feature, type Player, slice } from '#sandbox/feature';
import { type Terrain, terrainOf, whereIs } from '#sandbox/features/map';
import { cardOf } from '#sandbox/features/profile/profile';
import { person } from '#sandbox/world/cast';
import { cellsApart, MS_PER_CELL, roomyCells } from '#sandbox/world/places';
import { STAGE_MAP_IDS, TOWN } from '#table/map';
import { ProtoId } from '#types/proto';

const HEADS = { town: 100, field: 2 };
const FIRST_ID = 500_000;
const BEAT_MS = 250;
const REST_MS = { least: 2000, spread: 9000 };
const STROLL_CELLS = 16;
const SQUARE_CELLS = 24;
const ELBOW_CELLS = 4;
const TRIES_FOR_ROOM = 8;
/** How strongly the square draws people. */
const PULL = { entering: 3, farOut: 2 };
/** The chance that somebody leaves in place of a stroll. A newcomer then enters. */
const LEAVE_CHANCE = 0.04;

interface Stroller {
  id: number;
  cell: Vec2;
  restsUntil: number;
}

/** Every player has a crowd of their own. */
const crowds = slice(() => ({
  mapId: 0,
  strollers: [] as Stroller[],
  lastId: FIRST_ID,
  heads: undefined as number | undefined,
}));

/** People gather where people arrive: of a few cells, the one nearest to the map's start. */
function lively(player: Player, cells: readonly Vec2[], { start }: Terrain, draws: number): Vec2 {
  const taken = [whereIs(player), ...crowds(player).strollers.map((other) => other.cell)];
  const isTaken = (cell: Vec2) => taken.some((other) => cellsApart(other, cell) < ELBOW_CELLS);
  const draw = (tries: number): Vec2 => {
    const cell = pick(Math.random, cells);
    return tries > 1 && isTaken(cell) ? draw(tries - 1) : cell;
  };
  const drawn = Array.from({ length: draws }, () => draw(TRIES_FOR_ROOM));
  return drawn.reduce((best, cell) => (cellsApart(cell, start) < cellsApart(best, start) ? cell : best));
}

function enter(player: Player, terrain: Terrain): Stroller {
  const id = ++crowds(player).lastId;
  const cell = lively(player, roomyCells(terrain), terrain, PULL.entering);
  const looks = toAttrLists(cardOf(player, person(id)));
  player.send(ProtoId.S2CPlayerEnterMap_ID, { UserId: id, X: cell.x, Y: cell.y, ...looks });
  return { id, cell, restsUntil: player.now() + Math.random() * REST_MS.spread };
}

function stroll(player: Player, terrain: Terrain, stroller: Stroller): void {
  const inReach = roomyCells(terrain).filter((cell) => cellsApart(cell, stroller.cell) <= STROLL_CELLS);
  const isFarOut = cellsApart(stroller.cell, terrain.start) > SQUARE_CELLS;
  const goal = lively(player, inReach, terrain, isFarOut ? PULL.farOut : 1);
  const route = terrain.route(stroller.cell, goal);
  player.send(ProtoId.S2CPlayerMove_ID, { UserId: stroller.id, Points: route.flatMap(({ x, y }) => [x, y]) });
  stroller.cell = goal;
  stroller.restsUntil = player.now() + route.length * MS_PER_CELL + REST_MS.least + Math.random() * REST_MS.spread;
}

function beat(player: Player, terrain: Terrain, strollers: Stroller[]): void {
  if (crowds(player).strollers !== strollers) return;
  for (const [index, stroller] of strollers.entries()) {
    if (stroller.restsUntil > player.now()) continue;
    if (Math.random() < LEAVE_CHANCE) {
      player.send(ProtoId.S2CPlayerLeaveMap_ID, { UserId: stroller.id });
      strollers[index] = enter(player, terrain);
    } else {
      stroll(player, terrain, stroller);
    }
  }
  player.after(BEAT_MS, () => beat(player, terrain, strollers));
}

/** Other players: a crowd that strolls, comes and goes in the town, a few on the field maps. `?crowd=0` sets how many. */
export default feature({
  onVisit(player, { crowd }) {
    crowds(player).heads = crowd === undefined ? undefined : Number(crowd);
  },
  onLeave(player) {
    crowds(player).strollers = [];
  },
  onMap(player, { MapId }) {
    const crowd = crowds(player);
    const terrain = terrainOf(MapId);
    // A client that is sent to the map it is on keeps its figures.
    for (const { id } of crowd.mapId === MapId ? crowd.strollers : []) {
      player.send(ProtoId.S2CPlayerLeaveMap_ID, { UserId: id });
    }
    const usual = MapId === TOWN ? HEADS.town : STAGE_MAP_IDS.includes(MapId) ? HEADS.field : 0;
    crowd.mapId = MapId;
    const heads = usual && (crowd.heads ?? usual);
    crowd.strollers = [];
    while (crowd.strollers.length < heads) crowd.strollers.push(enter(player, terrain));
    // On field maps the client lets them wander by itself.
    if (MapId === TOWN) beat(player, terrain, crowd.strollers);
  },
});
