/** What stands in the two parks besides the beasts: pets, traps, boxes. Only the player sees them. */
import type { Vec2 } from '#engine';
import { ACTION_DIRECT } from '#m/cfg/actorKinds';
import { terrainOf, whereIs } from '#sandbox/features/map';
import { drawApart, type Player, type Random } from '#sandbox/services';
import { cellsApart, roomyCells } from '#sandbox/world/places';
import { ProtoId } from '#types/proto';

export interface Unit {
  /** On the map. */
  id: number;
  /** The template, and the table that it is in. */
  templateId: number;
  MT?: number;
  cell: Vec2;
}

const REACH_CELLS = 7;
const APART_CELLS = 4;
/** The last rows of a map lie behind the menu bar and the park's controls. */
const COVERED_ROWS = 12;

export function showUnit(player: Player, { id: Id, templateId: IID, MT, cell }: Unit): void {
  player.send(ProtoId.S2CMonsterEnterMap_ID, { Id, IID, MT, X: cell.x, Y: cell.y, Fx: ACTION_DIRECT.LEFT_DOWN });
}

export const hideUnit = (player: Player, Id: number) => player.send(ProtoId.S2CMonsterLeaveMap_ID, { Id });

export const isBeside = (player: Player, cell: Vec2) => cellsApart(whereIs(player), cell) <= REACH_CELLS;

/** A free cell at that distance from the role, clear of what is there already. */
export function cellNear(
  player: Player,
  random: Random,
  [least, most]: [number, number],
  taken: readonly Vec2[],
): Vec2 {
  const here = whereIs(player);
  const terrain = terrainOf(here.mapId);
  const cells = roomyCells(terrain).filter((cell) => {
    const apart = cellsApart(cell, here);
    if (cell.y >= terrain.rows - COVERED_ROWS) return false;
    return least <= apart && apart <= most && taken.every((other) => cellsApart(cell, other) >= APART_CELLS);
  });
  return drawApart(random, cells, 1)[0] ?? { x: here.x, y: here.y };
}
