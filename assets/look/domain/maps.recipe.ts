/** The domain's maps as tiled-map files: the guide's, the outer and the inner domain's. */

import { recipes } from '#look/workshop/index';
import { GridType } from '#s/m/newAct/shenYu/main/mapTiles';
import { type MapPlan, planMap } from './mapPlan';
import { GUIDE, INNER, OUTER } from './maps.list';
import { TILE, TILE_SETS } from './tileSets';

/**
 * These names are used twice, as the keys read from the planned map and as the layer names in the
 * file. Tiled draws layers in file order, so the ground has to come first and the buildings last.
 */
const LAYERS = ['ground', 'camp', 'tree', 'building'] as const;

function tmxOf(plan: MapPlan): string {
  const map = planMap(plan);
  const { size } = map;
  const sets = TILE_SETS.map(
    ({ name, first, width, height, columns, rows, drop = 0, shift = 0 }) =>
      `<tileset firstgid="${first}" name="${name}" tilewidth="${width}" tileheight="${height}" columns="${columns}">` +
      `<tileoffset x="${shift}" y="${drop}"/>` +
      `<image source="tiles-${name}.png" width="${width * columns}" height="${height * rows}"/></tileset>`,
  );
  const layers = LAYERS.map((name) => {
    // The planned layer is one flat list, row after row. With a size of 3, row 1 takes the entries
    // 3 to 5.
    const rows = Array.from({ length: size }, (_, y) => map[name].slice(y * size, (y + 1) * size).join());
    return `<layer name="${name}" width="${size}" height="${size}"><data encoding="csv">\n${rows.join(',\n')}\n</data></layer>`;
  });
  // Objects on an isometric map are measured in tile heights along both axes, and the added half
  // puts them in the middle of their cell. A thing of side 2 at cell (2, 3) gets x 200, y 280 and
  // a length of 160.
  const objects = map.objects.map(({ type, at, side }) => {
    const [x, y, length] = [at.x + 0.5, at.y + 0.5, side].map((cells) => cells * TILE.height);
    return `<object name="${GridType[type]}" gid="${type}" x="${x}" y="${y}" width="${length}" height="${length}"/>`;
  });
  return [
    '<?xml version="1.0" encoding="UTF-8"?>',
    `<map orientation="isometric" width="${size}" height="${size}" tilewidth="${TILE.width}" tileheight="${TILE.height}">`,
    ...sets,
    ...layers,
    '<objectgroup name="city">',
    ...objects,
    '</objectgroup>',
    '</map>\n',
  ].join('\n');
}

export default recipes(
  'i/m/newAct/shenYu/map/',
  { shenyuguide: GUIDE, shenyuwy: OUTER, shenyuny: INNER },
  (plan, path) => ({
    file: `${path}.tmx`,
    data: tmxOf(plan),
  }),
);
