import { expect, test } from 'vitest';
import { terrainOf } from '#sandbox/features/map';
import { MAP_FILES, STAGE_MAP_IDS } from '#table/map';
import { CellValue, cellsOf } from './MapData';

/** How far beyond its stop a monster waits. */
const LEAD = 6;
/** Below this row the camera cannot lift a figure over the lobby's buttons. */
const LOWEST_ROW = 83;

test.each(STAGE_MAP_IDS.slice(0, 3))('on its round of map %i the role walks and fights in plain view', (mapId) => {
  const { map, route } = terrainOf(mapId);
  const rows = MAP_FILES.get(map.ResId)?.rows ?? [];
  const stops = cellsOf(map.MapTrace.split(/[|,]/).map(Number));
  const legs = stops.map((stop, index) => {
    const before = stops.at(index - 1) ?? stop;
    const beyond = (axis: 'x' | 'y') => stop[axis] + (stop[axis] > before[axis] ? LEAD : -LEAD);
    return { places: [stop, { x: beyond('x'), y: beyond('y') }], way: route(before, stop) };
  });
  const isOutOfView = ({ x, y }: (typeof stops)[number]) => Number(rows[y][x]) !== CellValue.free;
  const walked = legs.flatMap(({ way }) => way);

  expect(legs.flatMap(({ places }) => places).filter((at) => isOutOfView(at) || at.y > LOWEST_ROW)).toEqual([]);
  expect(legs.filter(({ way }) => way.length === 0)).toEqual([]);
  expect(walked.filter(isOutOfView).length / walked.length).toBeLessThan(0.025);
});
