import { act, clamp, instantiate, isValid, Node, Sprite, type SpriteFrame, type Vec2, v2 } from '#engine';
import { MAP_CONFIG, MapCfg } from '#m/cfg/MapCfg';
import { Backdrop } from '#m/map/Backdrop';
import { SKETCH_NAME } from '#m/map/gridSketch';
import { isTileInside, tileKey } from '#m/map/MapArea';
import { isSameCell, MapData } from '#m/map/MapData';
import { TileWindow, tileOf } from '#m/map/TileWindow';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';

const Z = { background: -15, fightBackground: -5 };
const THUMBNAIL_SIZE = 1500;
/** The camera stops this many cells before the screen would reach the map's edge. */
const EDGE_CELLS = 2;
/** The lobby's menu bar hides this much of the screen. The camera uses it to lift the role over the buttons. */
const BEHIND_MENU_BAR = 150;
const CENTRING_SECONDS = 0.5;
const RETURN_SECONDS = 1;
/** From the screen's centre to the backdrop's corner, on the largest screen. */
const BACKDROP_CORNER = v2(-480, 800);
/** On a map of this width the backdrop passes half as fast as the ground. */
const PARALLAX_WIDTH = 3072;

/** The half of the map node that is a picture and a camera: thumbnail, tiles, backdrop and the view of a field fight. */
export class MapView extends Node {
  /** The cell at the origin of the map node and of the actor layer. It is the same on every map. */
  readonly mapMoveCenterCellSerial = v2();
  /** The cell at the centre of the screen. */
  readonly SceneCenterCellSerial = v2();
  /** The tile at the centre of the tile window. */
  readonly roleMapBlockSerial = v2();
  /** The thumbnail, which shows wherever a tile has not arrived. */
  readonly bgNode = new Node('mapbg');
  mapBBG: Node | null = null;
  backbg: Node | null = null;

  private readonly tiles = new TileWindow(this);
  readonly mapArea = this.tiles.mapArea;
  private wantsFightBackground = false;

  constructor() {
    super('MapMove');
    this.drawnApart = true;
    this.bgNode.addComponent(Sprite).sizeMode = 'custom';
    this.addChild(this.bgNode, Z.background);
  }

  get posX(): number {
    return this.x;
  }

  set posX(value: number) {
    this.x = value;
  }

  get posY(): number {
    return this.y;
  }

  set posY(value: number) {
    this.y = value;
  }

  /** Takes the old map away and fills the screen with the new one's thumbnail. */
  showThumbnail(frame: SpriteFrame): void {
    this.tiles.clear();
    this.backbg?.destroy();
    this.getChildByName(SKETCH_NAME)?.destroy();
    this.bgNode.active = true;
    this.bgNode.need('', Sprite).spriteFrame = frame;
    this.bgNode.setAnchorPoint(0.5, 0.5);
    const size = Math.max(THUMBNAIL_SIZE, MAP_CONFIG.h);
    this.bgNode.setContentSize(size, size);
    this.bgNode.setPosition(-this.x, -this.y);
  }

  initMapTileds(centre: Vec2): void {
    Object.assign(this.roleMapBlockSerial, centre);
    this.tiles.build(centre);
  }

  /** Moves the tile window to the view's centre cell. `centreTile` is changed in place and given back. */
  doUpdateMapTileds(centreCell: Vec2, centreTile: Vec2): Vec2 {
    const wanted = tileOf(centreCell);
    if (!isSameCell(wanted, centreTile)) this.tiles.moveTo(wanted);
    return Object.assign(centreTile, wanted);
  }

  /** Whether a tile, given by key or by column and row, lies inside the current map. */
  checkBroderline(keyOrColumn: string | number, row = 0): boolean {
    return isTileInside(typeof keyOrColumn === 'string' ? keyOrColumn : tileKey(keyOrColumn, row));
  }

  creatBG(): void {
    if (isValid(this.backbg)) return;
    this.backbg = new Node('backdrop');
    this.backbg.position = BACKDROP_CORNER;
    const backdrop = this.backbg.addComponent(Backdrop);
    backdrop.mRate = PARALLAX_WIDTH / (MapData.I.currentMapData?.mw ?? PARALLAX_WIDTH);
    backdrop.cameraX = () => this.viewCentre().x - MapCfg.I.getPosByPix(0, 0).x;
    this.parent?.addChild(this.backbg, Z.background);
  }

  /** The nearest cell to a point of the map node. */
  cellAt({ x, y }: Vec2): Vec2 {
    const anchor = this.mapMoveCenterCellSerial;
    return v2(anchor.x + Math.round(x / MAP_CONFIG.cellBlockX), anchor.y - Math.round(y / MAP_CONFIG.cellBlockY));
  }

  showMBG(): void {
    this.wantsFightBackground = true;
    if (isValid(this.mapBBG)) {
      this.mapBBG.active = true;
      this.mapBBG.position = this.viewCentre();
      return;
    }
    ResMgr.I.getPrefab(
      'p/m/fightUI/fightBG',
      (prefab) => {
        if (!this.wantsFightBackground || isValid(this.mapBBG)) return;
        this.mapBBG = instantiate(prefab);
        this.addChild(this.mapBBG, Z.fightBackground);
        this.showMBG();
      },
      this,
    );
  }

  /** Slides the map layer until the point is at the centre of the screen, or as near to it as the map's edges allow. */
  setCenterPoint(point: Vec2): void {
    const centre = this.insideMap(point, 0);
    const layer = GmMgr.I.map;
    layer.stopAllActions();
    layer.runAction(act.moveTo(CENTRING_SECONDS, -centre.x - this.x, -centre.y - this.y, 'quadOut'));
  }

  /** Ends the view of a field fight. */
  hideMBG(destroy = false, instant = false): void {
    this.wantsFightBackground = false;
    if (destroy) this.mapBBG?.destroy();
    else if (this.mapBBG) this.mapBBG.active = false;
    const layer = GmMgr.current?.map;
    layer?.stopAllActions();
    if (instant || !MapCfg.I.actionLayer?.active) layer?.setPosition(0, 0);
    else layer?.runAction(act.moveTo(RETURN_SECONDS, 0, 0, 'quadOut'));
  }

  /** Builds the view of the loaded map around a point of the map node. */
  protected buildView(point: Vec2): void {
    const { mw = 0, mh = 0 } = MapData.I.currentMapData ?? {};
    this.bgNode.setAnchorPoint(0, 1);
    this.bgNode.setContentSize(mw, mh);
    this.bgNode.position = MapCfg.I.getPosByPix(0, 0);
    this.aimAt(point);
    this.initMapTileds(tileOf(this.SceneCenterCellSerial));
  }

  /** Keeps a point at the centre of the screen, except near the map's edges, and the tiles around what is seen. */
  protected follow(point: Vec2): void {
    this.aimAt(point);
    const seen = this.viewCentre();
    if (this.mapBBG?.active) this.mapBBG.position = seen;
    this.doUpdateMapTileds(this.cellAt(seen), this.roleMapBlockSerial);
  }

  private aimAt(point: Vec2): void {
    const centre = this.insideMap(point, EDGE_CELLS);
    this.setPosition(-centre.x, -centre.y);
    Object.assign(this.SceneCenterCellSerial, this.cellAt(centre));
  }

  /** Unlike the camera, it counts the slide of the map layer during a field fight. */
  private viewCentre(): Vec2 {
    const { x = 0, y = 0 } = GmMgr.current?.map ?? {};
    return v2(-this.x - x, -this.y - y);
  }

  /** The nearest centre of a screen that stays so many cells inside the map. */
  private insideMap(point: Vec2, spareCells: number): Vec2 {
    const { mw = 0, mh = 0 } = MapData.I.currentMapData ?? {};
    const corner = MapCfg.I.getPosByPix(0, 0);
    const along = (pixel: number, mapSize: number, screenSize: number, cell: number, hiddenAtEnd = 0) => {
      const margin = Math.min((Math.ceil(screenSize / 2 / cell) + spareCells) * cell, mapSize / 2);
      return clamp(pixel, margin, mapSize - (hiddenAtEnd ? screenSize / 2 - hiddenAtEnd : margin));
    };
    const hiddenBelow = GmMgr.current?.bottomUI.active ? BEHIND_MENU_BAR : 0;
    return MapCfg.I.getPosByPix(
      along(point.x - corner.x, mw, MAP_CONFIG.w, MAP_CONFIG.cellBlockX),
      along(corner.y - point.y, mh, MAP_CONFIG.h, MAP_CONFIG.cellBlockY, hiddenBelow),
    );
  }
}
