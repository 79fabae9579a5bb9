/*
 * Checks that the listed landmark cells of a map are free in the sandbox's terrain, then lets a
 * headless game walk the role to the last of them. The walk is asked for by event instead of a
 * tap, and arrival is read from the role's own cell.
 */
import { expect, test } from 'vitest';
import { v2 } from '#engine';
import { ARENA, HALL, PARK, SITES, TOWER, WAR_FIELD, WASTE } from '#look/maps/landmarks.list';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { terrainOf } from '#sandbox/features/map';
import { playHeadless } from '#tests/support/headless';
import type { Cell } from '#types/MapFile';
import { MapMove } from './MapMove';

/**
 * The order of a camp's properties matters: the last value of the second camp ends the war field's
 * list and becomes the goal of the walk.
 */
const [near, far] = WAR_FIELD.camps.map((camp) => Object.values(camp));

/** The last landmark is the far end. */
test.each<[name: string, map: number, landmarks: Cell[]]>([
  ['arena', 301, [ARENA.middle, [32, 25]]],
  ['tower', 302, [TOWER.middle, TOWER.stair]],
  ['war field', 303, [...near, WAR_FIELD.middle, ...far]],
  ['park', 304, [...PARK.pens, PARK.den]],
  ['waste', 305, [...WASTE.fields, WASTE.gate]],
  ['sites', 306, SITES.cells],
  ['temple', 3001, SITES.cells],
  ['hall', 307, [...HALL.pedestals, ...HALL.pedestals.map(([x, y]): Cell => [x, y + 3]), HALL.gate]],
])('the landmarks of the %s are open, and the role walks to the furthest', async (_, map, landmarks) => {
  const cells = landmarks.map(([x, y]) => v2(x, y));
  const game = await playHeadless({ map });
  // Comparing the blocked cells with an empty list makes a failure print which ones they are.
  expect(cells.filter((cell) => !terrainOf(map).isFree(cell))).toEqual([]);
  const end = cells[cells.length - 1];
  E.I.onE(EId.On_SET_ROLE_MOVE, end);
  const here = () => MapMove.I.roleCellSerial;
  await game.until('the role is at the far end', () => here().x === end.x && here().y === end.y, 60);
});
