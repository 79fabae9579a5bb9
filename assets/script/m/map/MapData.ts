import type { Vec2 } from '#engine';
import { MapCfg, MapSceneType } from '#m/cfg/MapCfg';
import type { Row } from '#m/cfg/tables/index';
import { ResMgr } from '#m/mgr/ResMgr';
import { single } from '#m/uts/single';
import { gridOf, type MapFile, mapPaths } from '#types/MapFile';
import type { S2CChangeMap } from '#types/proto';

export type MapRow = Row<'Cfg_Map_Data'>;
export type MapGrid = NonNullable<MapCfg['currentMapData']>;

export enum CellValue {
  blocked,
  free,
  /** Free, but behind something: a figure there is drawn see-through. */
  hidden,
}

/** The current map: its row, its grid of cells and its monster trace. */
export class MapData {
  static get I(): MapData {
    return single(MapData);
  }

  /** The map of a change that waits while another loads. */
  theLastCurrentMap: MapRow | null = null;
  /** Where the role heads on a field map; (0, 0) when there is no monster. */
  currentVMMonsterPos: Vec2 = { x: 0, y: 0 };
  curMapTracePosArr: Vec2[] = [];
  /** The last map for which the stages have reset their monster counters. */
  previousMapID = 0;
  /** The grid exploration window is open. */
  inMJTX = false;
  /** The hit points of client-made monsters; 0 leaves them to the default. */
  monsterMin = 0;
  monsterMax = 0;

  /** The map that is shown or being entered. `MapCfg` keeps it, for the code below the map. */
  get currentMap(): MapRow | null {
    return MapCfg.I.currentMap;
  }

  set currentMap(map: MapRow | null) {
    const config = MapCfg.I;
    config.currentMap = config.currentMapProtoData = map;
    config.currentMapData = null;
    this.currentVMMonsterPos = { x: 0, y: 0 };
    this.curMapTracePosArr = map?.MapTrace ? cellsOf(config.traceSplit(map.MapTrace).map(Number)) : [];
  }

  /** Null until the grid of `currentMap` is in. */
  get currentMapData(): MapGrid | null {
    return MapCfg.I.currentMapData;
  }

  get isFieldMap(): boolean {
    return this.currentMap?.MapType === MapSceneType.YW;
  }

  /** Outside the grid everything is blocked. */
  valueAt({ x, y }: Vec2): CellValue {
    return this.currentMapData?.data[x]?.[y] ?? CellValue.blocked;
  }

  getMapData<Context>(change: S2CChangeMap, done: (this: Context, loaded: boolean) => void, context: Context): void {
    const map = this.currentMap;
    if (map?.MapId !== change.MapId) {
      done.call(context, false);
      return;
    }
    const take = (file: Partial<MapFile> | null) => {
      const { mw, mh, rows } = file ?? {};
      const isWhole = mw && mh && rows?.[0] && this.currentMap === map;
      if (isWhole) MapCfg.I.currentMapData = { mw, mh, data: gridOf({ rows }) };
      done.call(context, Boolean(isWhole));
    };
    ResMgr.I.getJson<MapFile>(mapPaths(map.ResId).data, take, context, undefined, () => done.call(context, false));
  }

  /** The picture of the tile "column_row". */
  getMapPathBlock(key: string): string {
    return mapPaths(this.currentMap?.ResId ?? 0).tile(key);
  }
}

/** From x, y, x, y ... */
export function cellsOf(flat: readonly number[]): Vec2[] {
  return Array.from({ length: flat.length >> 1 }, (_, index) => ({ x: flat[index * 2], y: flat[index * 2 + 1] }));
}

export const isSameCell = (a: Vec2, b: Vec2) => a.x === b.x && a.y === b.y;

/** At most `reach` cells apart along both axes. */
export const isWithin = (a: Vec2, b: Vec2, reach: number) =>
  Math.abs(a.x - b.x) <= reach && Math.abs(a.y - b.y) <= reach;
