import { distance, lerp, type Vec2, v2 } from '#engine';
import { MAP_CONFIG, MapCfg } from '#m/cfg/MapCfg';
import { MapData } from '#m/map/MapData';
import { MapMove } from '#m/map/MapMove';

/** Pixels of one step of a scripted scroll. */
const SCROLL_STEP = 16;

/** What is seen of the dungeon's map. Elsewhere the view keeps to the role; here the finger drags it, and scripts scroll it. */
export class DungeonView {
  /** The point at the middle of the screen, in map pixels. */
  winCenterPos = v2();
  /** It changes in place, as the map node's own does. */
  private targetMapBlockSerial = v2();

  private _isCanMoveWin = false;
  private _isWinMove = false;
  private _winMovePos: Vec2 | null = null;
  private arrived: (() => void) | null = null;
  /** The pace at which the view follows the own role's walk. */
  private _offSpeed: number | null = null;

  /** Takes over from the map node, which has built the view round the role. */
  begin(): void {
    const { SceneCenterCellSerial: cell, roleMapBlockSerial } = MapMove.I;
    this.clearWinMoveState();
    this.targetMapBlockSerial = roleMapBlockSerial;
    this.show(pixelOf(cell));
  }

  /** Keeps the screen inside the map. On a map that is smaller than the screen, the far edge counts. */
  setWinCenterPos({ x, y }: Vec2): void {
    const { low, high } = scrollRange();
    this.winCenterPos = v2(Math.min(Math.max(x, low.x), high.x), Math.min(Math.max(y, low.y), high.y));
  }

  /** The map goes with the finger, as far as it reaches. */
  drag(way: Vec2): void {
    this.clearWinMoveState();
    const next = this.getWinNextPos(way);
    const x = this.isBroderlineX(next.x) ? next.x : this.winCenterPos.x;
    const y = this.isBroderlineY(next.y) ? next.y : this.winCenterPos.y;
    this.show(v2(x, y));
  }

  get isScrolling(): boolean {
    return this._isWinMove;
  }

  /** Scrolls until the cell is at the middle of the screen, or as near to it as the map's edges allow. */
  winMoveToByPos(cell: Vec2, arrived: (() => void) | null = null): void {
    this._isCanMoveWin = this._isWinMove = true;
    this._winMovePos = cell;
    this._offSpeed = null;
    this.arrived = arrived;
  }

  /** Goes on with the role, at its pace. */
  follow(pace: number): void {
    this._isCanMoveWin = true;
    this._isWinMove = false;
    this._offSpeed = pace;
  }

  clearWinMoveState(): void {
    this._isCanMoveWin = this._isWinMove = false;
    this._winMovePos = this._offSpeed = this.arrived = null;
  }

  /** One tick of the map. A view that is called to a place is faster while the role stands. */
  tick(isWalking: boolean, me: Vec2): void {
    if (!isWalking && this._offSpeed !== null) this.clearWinMoveState();
    if (this._offSpeed !== null) this._winMovePos = me;
    // A screen that has been turned may reach past the map's edge.
    if (!this._isCanMoveWin) this.show(this.winCenterPos);
    this.doWinMoveToByPos();
    if (!isWalking) this.doWinMoveToByPos();
  }

  private doWinMoveToByPos(): void {
    if (!this._isCanMoveWin || !this._winMovePos) return;
    const { low, high } = scrollRange();
    const wanted = pixelOf(this._winMovePos);
    const from = this.winCenterPos;
    const goal = v2(Math.min(Math.max(wanted.x, low.x), high.x), Math.min(Math.max(wanted.y, low.y), high.y));
    const gap = distance(from, goal);
    const share = Math.min(1, (this._offSpeed ?? SCROLL_STEP) / (gap || 1));
    this.show(v2(lerp(from.x, goal.x, share), lerp(from.y, goal.y, share)));
    if (share === 1 && this._offSpeed === null) this.winMoveEnd();
  }

  private winMoveEnd(): void {
    const { arrived } = this;
    this.clearWinMoveState();
    arrived?.();
  }

  private getWinNextPos(way: Vec2): Vec2 {
    return v2(this.winCenterPos.x - way.x, this.winCenterPos.y + way.y);
  }

  private isBroderlineX = (x: number) => x >= scrollRange().low.x && x <= scrollRange().high.x;
  private isBroderlineY = (y: number) => y >= scrollRange().low.y && y <= scrollRange().high.y;

  private show(centre: Vec2): void {
    this.setWinCenterPos(centre);
    const map = MapMove.I;
    const { x, y } = MapCfg.I.getPosByPix(this.winCenterPos.x, this.winCenterPos.y);
    map.setPosition(-x, -y);
    Object.assign(map.SceneCenterCellSerial, cellOf(this.winCenterPos));
    map.doUpdateMapTileds(map.SceneCenterCellSerial, this.targetMapBlockSerial);
  }
}

const pixelOf = ({ x, y }: Vec2) => v2(x * MAP_CONFIG.cellBlockX, y * MAP_CONFIG.cellBlockY);
const cellOf = ({ x, y }: Vec2) => v2(Math.floor(x / MAP_CONFIG.cellBlockX), Math.floor(y / MAP_CONFIG.cellBlockY));

/** Where the middle of the screen may be. */
function scrollRange(): { low: Vec2; high: Vec2 } {
  const { mw = 0, mh = 0 } = MapData.I.currentMapData ?? {};
  const low = v2(MAP_CONFIG.w / 2, MAP_CONFIG.h / 2);
  return { low, high: v2(mw - low.x, mh - low.y) };
}
