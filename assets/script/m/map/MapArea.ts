/*
 * Loads and shows single tiles of the map's picture. A request clears the tile, checks that it
 * still belongs to the current map, and ends in `setTexture` or in a timed retry. Both report
 * through `subLoadMap` to the loading count in `MapCfg`.
 */
import { Node, Sprite, type SpriteFrame, stage } from '#engine';
import { MAP_CONFIG, MapCfg, MapID } from '#m/cfg/MapCfg';
import { MapData } from '#m/map/MapData';
import { Priority, ResMgr } from '#m/mgr/ResMgr';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { Tool } from '#m/uts/Tool';

const RETRY_MS = 500;

export const tileKey = (column: number, row: number) => `${column}_${row}`;

/** Whether the tile overlaps the current map. */
export function isTileInside(key: string): boolean {
  // The key "2_1" gives column 2, row 1. Without map data the size is 0 by 0, so no tile is
  // inside.
  const [column, row] = key.split('_').map(Number);
  const { mw = 0, mh = 0 } = MapData.I.currentMapData ?? {};
  return column >= 0 && row >= 0 && column * MAP_CONFIG.mapBlockX < mw && row * MAP_CONFIG.mapBlockY < mh;
}

/** One tile of the map's picture. It stays hidden until its picture is in, and asks again when a load fails. */
export class MapArea extends Node {
  currentMapPath: string | null = null;
  isLoading = false;
  private reLoad: TimerHandle | null = null;
  private readonly sprite = this.addComponent(Sprite);

  /** Whether the player sees that the picture is still on its way. */
  get isMissed(): boolean {
    if (!this.isLoading) return false;
    const { x, y, width, height } = this.getBoundingBoxToWorld();
    // Touching an edge is not enough: a tile 100 wide at x = -100 ends at 0 and is not seen.
    return x < stage.size.width && x + width > 0 && y < stage.size.height && y + height > 0;
  }

  /**
   * A delay above 0 puts the load off; a further call replaces the one that waits.
   */
  loadMapArea(column: number, row: number, mapId: number, afterMs = 0): void {
    const load = () => this.loadMapAreaMark(tileKey(column, row), mapId);
    this.clear();
    if (afterMs > 0) this.reLoad = TaskQueue.I.setTimeout(load, afterMs);
    else load();
  }

  loadMapAreaMark(key: string, mapId: number): void {
    this.clear();
    // Checked at each attempt, because the map may have changed or the node gone while a timer
    // ran. The tile then stays hidden and asks no more.
    if (!this.isValid || !isTileInside(key) || mapId !== MapData.I.currentMap?.MapId) return;
    this.name = key;
    this.setContentSize(MAP_CONFIG.mapBlockX, MAP_CONFIG.mapBlockY);
    this.isLoading = true;
    this.currentMapPath = MapData.I.getMapPathBlock(key);
    const askAgain = () => {
      if (!this.isValid) return;
      Tool.I.log('mapData 加载失败,这个图块不再要了,置true');
      this.subLoadMap();
      this.reLoad = TaskQueue.I.setTimeout(() => this.loadMapAreaMark(key, mapId), RETRY_MS);
    };
    const suffix = mapId === MapID.FuBenFJ ? 'png' : 'jpg';
    const request = ResMgr.I.getSpriteFrame(this.currentMapPath, this.setTexture, this, key, askAgain, suffix);
    request.priority = Priority.map;
  }

  setTexture(frame: SpriteFrame): void {
    this.sprite.spriteFrame = frame;
    this.active = true;
    this.subLoadMap();
  }

  /** Ends a load, however it went. */
  subLoadMap(): void {
    // `isLoading` lets one load count once, so destroying a finished tile lowers nothing.
    if (this.isLoading && !MapCfg.I.isLoadMapComplete && MapCfg.I.loadingMapCount > 0) MapCfg.I.loadingMapCount--;
    this.isLoading = false;
  }

  /**
   * A tile removed in mid-load must not hold up the count, nor leave a retry behind.
   */
  override destroy(): void {
    this.subLoadMap();
    this.clear();
    super.destroy();
  }

  private clear(): void {
    TaskQueue.I.clearTimeout(this.reLoad);
    this.reLoad = null;
    this.active = false;
    this.sprite.spriteFrame = null;
  }
}
