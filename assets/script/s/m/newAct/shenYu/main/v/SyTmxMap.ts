import {
  act,
  Node,
  Sprite,
  type TiledLayer,
  TiledMap,
  type TiledMapAsset,
  type TiledObject,
  type TouchEvent,
  type Vec2,
} from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE, AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { AutoResolution } from '#m/com/AutoResolution';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { setSprite } from '#m/uts/sprites';
import { getBossNamePath, getCampCityGid, getIconPath, gOffset, guardOf, isBoss } from '../../gridTypes';
import { ShenYM } from '../../ShenYM';
import { SyMapM } from '../../SyMapM';
import type { MapCell } from '../domainMap';
import { GridType } from '../mapTiles';
import { DragVo } from './DragVo';

/** Where a view of the map would leave it. */
export enum Dir {
  Normall,
  RightTop,
  LeftTop,
  RightBottom,
  LeftBottom,
}

type LayerKind = 'camp' | 'building' | 'tree' | 'ground';

const LAYER_ORDER: Record<LayerKind, number> = { ground: 0, camp: 1, tree: 2, building: 3 };
const USER_ORDER = 99;
const BEAST_ORDER = 11;
/** A layer with so many cells is drawn by two. No map comes near it, since only what is near the screen is drawn. */
const SPLIT_SIZE = 10_000;
const BEAST_NAME_Y = -46;
const TRIES = 11;
const TELEPORT = { effect: 'e/newAct/shenYu/ui_8247', scale: 0.6, lift: 25 };
const SCROLL = { step: 0.1, most: 0.5 };

/** The cells that come into view on one side, from a cell on that side. */
const BESIDE: Partial<Record<Dir, readonly [x: number, y: number][]>> = {
  [Dir.RightTop]: [
    [-1, 0],
    [1, 0],
    [-1, -1],
    [0, -1],
    [1, -1],
  ],
  [Dir.LeftTop]: [
    [0, 1],
    [0, -1],
    [-1, -1],
    [-1, 0],
    [-1, 1],
  ],
  [Dir.RightBottom]: [
    [0, 1],
    [0, -1],
    [1, -1],
    [1, 0],
    [1, 1],
  ],
  [Dir.LeftBottom]: [
    [-1, 0],
    [1, 0],
    [-1, 1],
    [0, 1],
    [1, 1],
  ],
};

/** Along the cells' axes, back towards the map. */
const INWARDS: Record<Dir, MapCell> = {
  [Dir.Normall]: { x: 0, y: 0 },
  [Dir.RightTop]: { x: 0, y: 1 },
  [Dir.LeftTop]: { x: 1, y: 0 },
  [Dir.RightBottom]: { x: -1, y: 0 },
  [Dir.LeftBottom]: { x: 0, y: -1 },
};

/** The beast that guards the camp, with its name. */
function beastNode(type: GridType): Node {
  const node = new Node(`boss_${type}`);
  const [monster] = (Config.I.Cfg_Refresh_Data[guardOf(type)]?.MonsterIds ?? '').split(/[|,]/);
  const figure = new AiaCom(
    Config.I.Cfg_Monster_Data[Number(monster)]?.AnimId ?? 0,
    ACTION_RES_TYPE.PET,
    ACTION_DIRECT.RIGHT_DOWN,
    ACTION_TYPE.STAND,
  );
  node.addChild(figure, 0, 'aiacom');
  const plate = new Node('name');
  plate.y = BEAST_NAME_Y;
  node.addChild(plate, 1);
  setSprite(plate.addComponent(Sprite), getBossNamePath(type));
  return node;
}

/** Draws one of the domain's maps and lets the player drag and tap it. Map space counts from the map's bottom left. */
export abstract class SyTmxMap extends CmpBse {
  /** Carries the tiled map. Its place is the scroll. */
  mapNode!: Node;
  /** Markers, figures and effects, in the space of the map's node. */
  userNode!: Node;

  mapSize = { width: 0, height: 0 };
  tileSize = { width: 0, height: 0 };
  /** The middle of the map in cells; half a cell for even sizes. */
  center_tl: MapCell = { x: 0, y: 0 };
  is_map_move_action = false;

  protected readonly drag = new DragVo();
  protected map_scale = 1;
  protected readonly symapm_i = SyMapM.I;
  private asset: TiledMapAsset | null = null;
  private readonly layers: Record<LayerKind, TiledLayer[]> = { camp: [], building: [], tree: [], ground: [] };

  /** Called for each cell of the layer "camp". */
  protected abstract initGrid(layerName: string, x: number, y: number): void;
  protected abstract initObject(object: TiledObject, type: GridType): void;
  protected abstract on_grid_clicked(block: number, event?: TouchEvent): void;

  protected get TiledMap(): TiledMap {
    return this.mapNode.getComponent(TiledMap) ?? this.mapNode.addComponent(TiledMap);
  }

  /** The map on which the player is; the model keeps its measures. */
  protected get isLiveMap(): boolean {
    return true;
  }

  /** The part of the screen in which the map is seen. */
  protected get viewport() {
    return { width: AutoResolution.rootWidth, height: AutoResolution.rootHeight };
  }

  initMapInfo(asset = this.symapm_i.getMapTmxAsset(this.symapm_i.getCurMapFileName())): boolean {
    if (!asset) return false;
    this.asset = asset;
    const map = this.TiledMap;
    map.tmxAsset = asset;
    this.mapSize = map.getMapSize();
    this.tileSize = map.getTileSize();
    if (this.isLiveMap) {
      this.symapm_i.setMapSize(this.mapSize.width, this.mapSize.height);
      this.symapm_i.setTileSize(this.tileSize.width, this.tileSize.height);
    }
    this.center_tl = { x: (this.mapSize.width - 1) / 2, y: (this.mapSize.height - 1) / 2 };
    for (const kind of Object.keys(this.layers) as LayerKind[]) {
      const layer = map.getLayer(kind);
      this.layers[kind] = layer ? [layer] : [];
      if (layer) layer.node.zIndex = LAYER_ORDER[kind];
    }
    this.userNode.zIndex = USER_ORDER;
    return true;
  }

  initAllLayer(): void {
    for (const kind of Object.keys(LAYER_ORDER) as LayerKind[]) {
      const [layer] = this.layers[kind];
      if (!layer) continue;
      const copy = this.checkAndCopyLayer(kind, layer);
      if (copy) this.layers[kind].push(copy);
      this.initLayerInfo(kind, layer, copy);
    }
  }

  /** The second half of a layer that is too large for one. */
  private checkAndCopyLayer(kind: LayerKind, layer: TiledLayer): TiledLayer | null {
    const { width, height } = layer.getLayerSize();
    if (width * height < SPLIT_SIZE) return null;
    const copy = this.TiledMap.addLayer({ ...layer.info, name: `${kind}${this.layers[kind].length + 1}` });
    copy.node.zIndex = LAYER_ORDER[kind];
    return copy;
  }

  private initLayerInfo(kind: LayerKind, layer: TiledLayer, copy: TiledLayer | null): void {
    const { width, height } = layer.getLayerSize();
    const ownCity = getCampCityGid(ShenYM.I.getCampId());
    for (let y = 0; y < height; y++) {
      for (let x = 0; x < width; x++) {
        if (kind === 'building' && layer.getTileGIDAt(x, y) === GridType.City) layer.setTileGIDAt(ownCity, x, y);
        if (kind === 'camp') this.initGrid(kind, x, y);
        if (copy) (x + y * width < SPLIT_SIZE ? copy : layer).setTileGIDAt(0, x, y);
      }
    }
  }

  /** Cities, beasts and teleports become nodes over the cells. */
  initObjectGroup(): void {
    for (const object of this.TiledMap.getObjectGroup('city')) {
      const type = object.gid === GridType.City ? getCampCityGid(ShenYM.I.getCampId()) : object.gid;
      if (!type) continue;
      const place = this.gridPosToMapPos(this.getObjectCenterPos(object));
      const [x = 0, y = 0] = gOffset(type).split('|').map(Number);
      const node = this.objectNode(type);
      node.setPosition(place.x + x, place.y + y + (type === GridType.Teleport ? TELEPORT.lift : 0));
      this.addUserNode(node, isBoss(type) ? BEAST_ORDER : this.rowOf(object));
      this.initObject(object, type);
    }
  }

  private objectNode(type: GridType): Node {
    if (isBoss(type)) return beastNode(type);
    if (type === GridType.Teleport) {
      const node = new Node(`teleport_${type}`);
      node.scale = TELEPORT.scale;
      AiaCfg.I.showEffect(TELEPORT.effect, node, 'loop');
      return node;
    }
    const node = new Node(`city_${type}`);
    setSprite(node.addComponent(Sprite), getIconPath(type));
    return node;
  }

  // Cells and places

  getTiledMapNode = () => this.mapNode;
  getMapManager = () => this.symapm_i;
  getUserNode = () => this.userNode;

  addUserNode(node: Node, order: number): void {
    this.userNode.addChild(node, order);
  }

  /** The centre of a cell in map space, and the cell under a point of it. */
  tileToOpengl({ x, y }: MapCell): Vec2 {
    return this.asset?.centreOf(x, y) ?? { x: 0, y: 0 };
  }

  openglToTile(point: Vec2): MapCell {
    return this.asset?.cellAt(point) ?? { x: -1, y: -1 };
  }

  getCenterPos(): Vec2 {
    const { width, height } = this.asset?.pixelSize ?? { width: 0, height: 0 };
    return { x: width / 2, y: height / 2 };
  }

  /** From map space to that of the map's node. */
  gridPosToMapPos({ x, y }: Vec2): Vec2 {
    const centre = this.getCenterPos();
    return { x: x - centre.x, y: y - centre.y };
  }

  /** The place of a cell in the space of the map's node. */
  placeOf = (cell: MapCell): Vec2 => this.gridPosToMapPos(this.tileToOpengl(cell));
  getTileHeight = () => this.tileSize.height;

  /** The cells that an object covers, column by column. */
  cellsOf(object: TiledObject): MapCell[] {
    const side = this.getTileHeight();
    const first = this.firstCellOf(object);
    const columns = Math.round(object.width / side);
    const rows = Math.round(object.height / side);
    return Array.from({ length: columns * rows }, (_, index) => ({
      x: first.x + Math.floor(index / rows),
      y: first.y + (index % rows),
    }));
  }

  getObjectCenterPos(object: TiledObject): Vec2 {
    const { x, y } = this.firstCellOf(object);
    const side = this.getTileHeight();
    return this.tileToOpengl({ x: x + (object.width / side - 1) / 2, y: y + (object.height / side - 1) / 2 });
  }

  private firstCellOf(object: TiledObject): MapCell {
    return this.asset ? this.openglToTile(this.asset.positionOf(object)) : { x: 0, y: 0 };
  }

  /** Things further down the screen are drawn later. */
  private rowOf(object: TiledObject): number {
    const last = this.cellsOf(object).at(-1);
    return last ? last.y : 0;
  }

  getCampLayer = (x: number, y: number) => this.layerAt('camp', x, y);
  getBuildLayer = (x: number, y: number) => this.layerAt('building', x, y);
  getTreeLayer = (x: number, y: number) => this.layerAt('tree', x, y);
  getGroundLayer = (x: number, y: number) => this.layerAt('ground', x, y);

  private layerAt(kind: LayerKind, x: number, y: number): TiledLayer | undefined {
    const [first, copy] = this.layers[kind];
    return copy && x + y * this.mapSize.width >= SPLIT_SIZE ? copy : first;
  }

  // Touch

  /** Dragging begins anywhere on the map, also on its markers. */
  initTouchEvent(): void {
    this.layers.camp[0]?.node.on('touchend', this.on_touch_ended, this);
    this.node.dragHandler = {
      press: () => {
        this.on_touch_began();
        return false;
      },
      wants: () => {
        this.setDrag(!this.is_map_move_action);
        return this.drag.isDrag;
      },
      drag: (event) => this.on_touch_moved(event),
      release: () => {
        if (this.drag.isDrag) this.mapMoveEnd();
        this.setDrag(false);
      },
    };
  }

  protected on_touch_began(): void {}

  protected setDrag(isDragged: boolean): void {
    this.drag.isDrag = isDragged;
  }

  protected on_touch_moved(event: TouchEvent): void {
    const { x, y } = event.getDelta();
    this.mapNode.position = this.keptInside({ x: this.mapNode.x + x, y: this.mapNode.y + y });
  }

  /** The map has come to rest after a drag or a scroll. */
  protected mapMoveEnd(): void {}

  /** Only a tap comes here: a drag ends as a cancel. */
  protected on_touch_ended(event: TouchEvent): void {
    const point = this.mapNode.toLocal(event.getLocation());
    const centre = this.getCenterPos();
    const cell = this.openglToTile({ x: point.x + centre.x, y: point.y + centre.y });
    const { width, height } = this.mapSize;
    const isInside = cell.x >= 0 && cell.y >= 0 && cell.x < width && cell.y < height;
    if (isInside) this.on_grid_clicked(this.symapm_i.getIndexByTl(cell), event);
  }

  // Scrolling

  getMapScale = () => this.map_scale;

  setMapScale(scale: number): void {
    this.map_scale = scale;
    this.mapNode.scale = scale;
  }

  getScaleSize = () => {
    const { x, y } = this.getCenterPos();
    return { width: 2 * x * this.map_scale, height: 2 * y * this.map_scale };
  };

  isMoveingMap = () => this.is_map_move_action || this.drag.isDrag;

  /** The map is a diamond. Its sides are straight in these two measures, which run from -1 to 1. */
  private across({ x, y }: Vec2): [rising: number, falling: number] {
    const half = this.getCenterPos();
    const u = x / (half.x || 1);
    const v = y / (half.y || 1);
    return [u + v, u - v];
  }

  /** How far the middle of the view may go in both. */
  private get slack(): number {
    const { width, height } = this.viewport;
    const whole = this.getScaleSize();
    return Math.max(0, 1 - width / (whole.width || 1) - height / (whole.height || 1));
  }

  /** The side on which the view would look past the map's edge, were the unscaled map moved so far. */
  getIllegalDir(offset: Vec2): Dir {
    const [rising, falling] = this.across({ x: -offset.x, y: -offset.y });
    const slack = this.slack + 1e-6;
    if (rising > slack) return Dir.RightTop;
    if (rising < -slack) return Dir.LeftBottom;
    if (falling > slack) return Dir.RightBottom;
    return falling < -slack ? Dir.LeftTop : Dir.Normall;
  }

  /** The nearest place of the map's node at which no edge shows. */
  protected keptInside(place: Vec2): Vec2 {
    const half = this.getCenterPos();
    const { slack, map_scale: scale } = this;
    const [rising, falling] = this.across({ x: -place.x / scale, y: -place.y / scale }).map((value) =>
      Math.max(-slack, Math.min(value, slack)),
    );
    return { x: (-(rising + falling) / 2) * half.x * scale, y: (-(rising - falling) / 2) * half.y * scale };
  }

  getNearGridByDir({ x, y }: MapCell, dir: Dir): MapCell[] {
    const steps = BESIDE[dir];
    return steps ? [{ x, y }, ...steps.map(([dx, dy]) => ({ x: x + dx, y: y + dy }))] : [];
  }

  /** What the map's node must be moved by to bring the cell to the middle. */
  protected offsetTo(cell: MapCell): Vec2 {
    const centre = this.tileToOpengl(this.center_tl);
    const place = this.tileToOpengl(cell);
    return { x: centre.x - place.x, y: centre.y - place.y };
  }

  /** Straight up or down, so that a tall screen keeps the cell in sight. The map's corners at the sides have no room for that. */
  private getMoveOffsetDirInfo(cell: MapCell): { dir: Dir; step: MapCell } {
    const offset = this.offsetTo(cell);
    const dir = this.getIllegalDir(offset);
    const half = this.getCenterPos();
    const isUpright = Math.abs(offset.x) / half.x < this.slack - this.getTileHeight() / half.y;
    const side = offset.y > 0 ? -1 : 1;
    return { dir, step: isUpright ? { x: side, y: side } : INWARDS[dir] };
  }

  private tryFindNearGridByPos(cell: MapCell, dir: Dir): Vec2 | undefined {
    return this.getNearGridByDir(cell, dir)
      .map((near) => this.offsetTo(near))
      .find((offset) => this.getIllegalDir(offset) === Dir.Normall);
  }

  /** Where the map's node must stand for the cell to be as near the middle as the edges allow. */
  tryFindCenterGrid(cell: MapCell): Vec2 | undefined {
    const offset = this.offsetTo(cell);
    if (this.getIllegalDir(offset) === Dir.Normall) return offset;
    let current = cell;
    for (let tries = 0; tries < TRIES; tries++) {
      const { dir, step } = this.getMoveOffsetDirInfo(current);
      const found = dir === Dir.Normall ? this.offsetTo(current) : this.tryFindNearGridByPos(current, dir);
      if (found) return found;
      current = { x: current.x + step.x, y: current.y + step.y };
    }
    return undefined;
  }

  /** True when the map was moved. */
  moveMapToFindCenterGrid(cell: MapCell, animate = false, done?: () => void): boolean | undefined {
    if (this.is_map_move_action) {
      MsgToast.Show('你点击太快了，请稍等！');
      return undefined;
    }
    const found = this.tryFindCenterGrid(cell);
    if (!found) return undefined;
    const [x, y] = [found.x * this.map_scale, found.y * this.map_scale];
    const arrive = () => {
      this.is_map_move_action = false;
      this.mapMoveEnd();
      done?.();
    };
    if (!animate) {
      this.mapNode.setPosition(x, y);
      arrive();
      return true;
    }
    const screens = Math.hypot(x - this.mapNode.x, y - this.mapNode.y) / AutoResolution.rootHeight;
    const seconds = Math.min(SCROLL.most, SCROLL.step * Math.ceil(screens));
    this.is_map_move_action = true;
    this.mapNode.runAction(act.sequence(act.moveTo(seconds, x, y, 'cubicIn'), act.call(arrive)));
    return true;
  }
}
