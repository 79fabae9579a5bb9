import type { Node, Vec2 } from '#engine';
import { MAP_CONFIG, MapCfg } from '#m/cfg/MapCfg';
import { isTileInside, MapArea, tileKey } from '#m/map/MapArea';
import { MapData } from '#m/map/MapData';

const TILE_Z = -10;
/** Longer than a frame: five new pictures in one frame make the walk hitch. */
const LOAD_GAP_MS = 50;

export const tileOf = (cell: Vec2): Vec2 => ({
  x: Math.floor((cell.x * MAP_CONFIG.cellBlockX) / MAP_CONFIG.mapBlockX),
  y: Math.floor((cell.y * MAP_CONFIG.cellBlockY) / MAP_CONFIG.mapBlockY),
});

/** The tiles around the view. Those that leave on one side come back in on the other. */
export class TileWindow {
  /** By tile key. */
  readonly mapArea = new Map<string, MapArea>();

  constructor(private readonly mapNode: Node) {}

  clear(): void {
    for (const tile of this.mapArea.values()) tile.destroy();
    this.mapArea.clear();
  }

  /** A new window around a tile. */
  build(centre: Vec2): void {
    this.clear();
    MapCfg.I.loadingMapCount += [...placesAround(centre).keys()].filter(isTileInside).length;
    this.moveTo(centre, 0);
  }

  moveTo(centre: Vec2, gapMs = LOAD_GAP_MS): void {
    const wanted = placesAround(centre);
    const spare: MapArea[] = [];
    for (const [key, tile] of this.mapArea) {
      if (wanted.delete(key)) continue;
      this.mapArea.delete(key);
      // A late picture must not land on a tile that shows another place by then.
      if (tile.isLoading) tile.destroy();
      else spare.push(tile);
    }
    for (const [turn, [key, { x, y }]] of [...wanted].entries()) {
      const tile = spare.pop() ?? new MapArea();
      this.mapArea.set(key, tile);
      this.mapNode.addChild(tile, TILE_Z, key);
      // By its corner, so that a smaller picture at the map's edge still meets its neighbours.
      tile.setAnchorPoint(0, 1);
      tile.position = MapCfg.I.getPosByPix(x * MAP_CONFIG.mapBlockX, y * MAP_CONFIG.mapBlockY);
      tile.loadMapArea(x, y, MapData.I.currentMap?.MapId ?? 0, turn * gapMs);
    }
  }
}

/** The nearest first, which is the order in which they load. */
function placesAround(centre: Vec2): Map<string, Vec2> {
  const outwards = (count: number) => Array.from({ length: count }, (_, at) => (at % 2 ? (at + 1) / 2 : -at / 2));
  const places = outwards(MapCfg.I.mapCountY).flatMap((down) =>
    outwards(MapCfg.I.mapCountX).map((across) => ({ x: centre.x + across, y: centre.y + down })),
  );
  return new Map(places.map((place) => [tileKey(place.x, place.y), place]));
}
