import type { Vec2 } from '#engine';
import type { Row } from '#m/cfg/Config';
import { Grid } from '#m/map/road/Grid';
import { feature, type Player } from '#sandbox/feature';
import { attrs, setAttrs } from '#sandbox/features/role';
import { tables } from '#sandbox/services/tables';
import { MAP_FILES, STAGE_MAP_IDS } from '#table/map';
import { gridOf } from '#types/MapFile';
import { ProtoId } from '#types/proto';

export type SampleMap = Row<'Cfg_Map_Data'>;

/** A map's ground as the server knows it. */
export interface Terrain {
  map: SampleMap;
  start: Vec2;
  columns: number;
  rows: number;
  isFree(cell: Vec2): boolean;
  /** The shortest way, both ends included; empty when there is none. On a field map it keeps in plain view. */
  route(from: Vec2, to: Vec2): Vec2[];
}

const REFUSED = 1;

const terrains = new Map<number, Terrain>();

const mapOf = (mapId: number) => tables.Cfg_Map_Data[mapId];

export function terrainOf(mapId: number): Terrain {
  const known = terrains.get(mapId);
  if (known) return known;
  const map = mapOf(mapId);
  const file = map && MAP_FILES.get(map.ResId);
  if (!map || !file) throw new Error(`there is no map ${mapId}`);
  const grid = new Grid(gridOf(file));
  const terrain: Terrain = {
    map,
    start: { x: map.Relive_X, y: map.Relive_Y },
    columns: file.rows[0].length,
    rows: file.rows.length,
    isFree: (cell) => grid.isFree(cell),
    route: (from, to) => (map.MapTrace ? grid.findPathInView(from, to) : grid.findPathA(from, to)),
  };
  terrains.set(mapId, terrain);
  return terrain;
}

const refusalOf = (player: Player, map: SampleMap) =>
  player.world.features.map(({ refusesMap }) => refusesMap?.(player, map)).find(Boolean) ?? 0;

/** A walking role counts as being at its goal. */
export function whereIs(player: Player): Vec2 & { mapId: number } {
  const { MapId, MapX, MapY } = attrs(player);
  return { mapId: MapId, x: MapX, y: MapY };
}

/** Asks no guard. A player who is not online will log in there. */
export function sendToMap(player: Player, MapId: number, cell: Vec2 = terrainOf(MapId).start): void {
  setAttrs(player, { MapId, MapX: cell.x, MapY: cell.y });
  if (!player.isOnline) return;
  player.followReply();
  player.send(ProtoId.S2CChangeMap_ID, { MapId, X: cell.x, Y: cell.y });
  for (const { onMap } of player.world.features) onMap?.(player, terrainOf(MapId).map);
}

/** Where players stand, their changes of map, and routes. The page's `?map=101` picks the map of the next login. */
export default feature({
  client: 's/m/world',
  onVisit(player, { map }) {
    if (!mapOf(Number(map))) return;
    const { x, y } = terrainOf(Number(map)).start;
    setAttrs(player, { MapId: Number(map), MapX: x, MapY: y });
  },
  onEnter(player) {
    const { mapId, ...cell } = whereIs(player);
    const MapId = mapOf(mapId) ? mapId : STAGE_MAP_IDS[0];
    sendToMap(player, MapId, terrainOf(MapId).isFree(cell) ? cell : undefined);
  },
  answers: {
    C2SChangeMap(player, { MapId }, respond) {
      const map = mapOf(MapId);
      const Tag = map ? refusalOf(player, map) : REFUSED;
      const { mapId, ...cell } = whereIs(player);
      if (Tag) respond({ MapId, Tag });
      else sendToMap(player, MapId, mapId === MapId ? cell : undefined);
    },
    C2SRoutePath(_player, { MapId, FX, FY, TX, TY }, respond) {
      const route = mapOf(MapId) ? terrainOf(MapId).route({ x: FX, y: FY }, { x: TX, y: TY }) : [];
      respond({ MapId, Points: route.flatMap(({ x, y }) => [x, y]) });
    },
    C2SStartMove(player, { MapId, X, Y }) {
      const isThere = MapId === whereIs(player).mapId;
      if (isThere && terrainOf(MapId).isFree({ x: X, y: Y })) setAttrs(player, { MapX: X, MapY: Y });
    },
  },
});
