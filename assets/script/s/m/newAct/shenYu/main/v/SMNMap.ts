import {
  Color,
  Label,
  Mask,
  Node,
  Sprite,
  type TiledMapAsset,
  type TiledObject,
  type TouchEvent,
  type Vec2,
} from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE, AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { rowsOf } from '#m/cfg/table';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { setSprite } from '#m/uts/sprites';
import { RHead } from '#s/com/RHead';
import { CAMPS } from '#s/m/newAct/shenYu/ids';
import { getBuildPath, getCityGidByCamp, isSearchBuild } from '../../gridTypes';
import { ShenYM } from '../../ShenYM';
import { SearchTaskType } from '../../SYConfig';
import { SYSearchM } from '../../search/SYSearchM';
import { SYStage } from '../../stages';
import { DragM } from '../../vein/DragM';
import type { MapCell } from '../domainMap';
import { campColourTile, GridType } from '../mapTiles';
import { searchSites } from './SiteMarks';
import { SyTmxMap } from './SyTmxMap';

/** The whole map is as wide as so many views. */
const VIEWS_WIDE = 5;
const VEIN = { picture: '5117', lift: 28 };
const SITE_ORDER = 11;
const HEAD_SCALE = 0.5;
const LABEL_COLOUR = '#ff4242';
const VEIL = { picture: 'i/com/g/img_black', opacity: 155 };

/** The whole map of a stage, small, in the colours of the camps. */
export class SMNMap extends SyTmxMap {
  /** Labels and the own head, over the map and as large as it. */
  map_model!: Node;

  private camps: readonly number[] = [];
  /** How many of the camps have found their cell. */
  private index = 0;
  private cur_tl: MapCell | null = null;
  private hadCentre = false;
  /** The tile of each cell, by its block; 0 where the map has no land. */
  private readonly all_grids_info = new Map<number, number>();
  private show_systage: SYStage | 0 = 0;
  private mask_node: Node | null = null;
  private head_node: Node | null = null;

  override onLoad(): void {
    this.addE(EId.On_SYMap_AddBuild, this.showNewSite);
    this.node.on('size-changed', this.mapMoveEnd, this);
  }

  /** It stands on the map of the present stage. */
  private showNewSite(type: GridType | 0, place: number): void {
    const isBuilt = this.all_grids_info.size > 0;
    if (isBuilt && this.show_systage === ShenYM.I.getNewSyStage()) this.onAddBuild(type, place);
  }

  protected override get viewport() {
    return { width: this.node.width, height: this.node.height };
  }

  /** @param centre the middle of the own city when there is none */
  setData(camps: readonly number[], asset: TiledMapAsset, centre: MapCell | null, stage: SYStage): void {
    this.removeAllChildren();
    this.index = 0;
    this.camps = camps;
    this.cur_tl = centre;
    this.hadCentre = centre !== null;
    this.show_systage = stage;
    this.initMap(asset);
    this.setMapScale((VIEWS_WIDE * this.viewport.width) / (2 * this.getCenterPos().x));
    const { width, height } = this.getScaleSize();
    this.map_model.setContentSize(width, height);
    if (this.cur_tl) this.moveMapToFindCenterGrid(this.cur_tl);
    else this.correctionMapPos({ x: 0, y: 0 });
    this.cur_tl = null;
    if (this.hadCentre) this.layVeins();
    if (stage === SYStage.NY) for (const { type, block } of searchSites()) this.onAddSearchBuild(type, block);
    this.updateHead();
  }

  private initMap(asset: TiledMapAsset): void {
    this.initMapInfo(asset);
    this.initAllLayer();
    this.initObjectGroup();
    this.initTouchEvent();
  }

  protected override get isLiveMap(): boolean {
    return false;
  }

  protected initGrid(layerName: string, x: number, y: number): void {
    if (layerName !== 'camp') return;
    const cell = { x, y };
    const block = this.symapm_i.getIndexByTl(cell);
    let camp = this.camps[this.index++] ?? 0;
    const { beast } = this.symapm_i;
    const isBeast = beast.getCampBossGridInfo()?.tls.some((tl) => tl.x === x && tl.y === y);
    if (isBeast && this.isLiveStage && beast.isCanEnterTG()) camp = ShenYM.I.getCampId();
    const layer = this.getCampLayer(x, y);
    let tile = layer?.getTileGIDAt(x, y) ?? 0;
    if (tile > 0) {
      if (this.isLiveStage) this.symapm_i.updateOneGridCamp(block, camp);
      tile = this.getCampColorGid(camp);
      layer?.setTileGIDAt(tile, x, y);
    }
    this.all_grids_info.set(block, tile);
  }

  /** Only of the stage that the player is on do the cells belong to the live map. */
  private get isLiveStage(): boolean {
    const own = ShenYM.I.getSYStage();
    return Math.min(own, SYStage.NY) === this.show_systage;
  }

  private getCampColorGid = campColourTile;

  protected initObject(object: TiledObject, type: GridType): void {
    if (this.cur_tl || type !== getCityGidByCamp(ShenYM.I.getCampId())) return;
    const cells = this.cellsOf(object);
    this.cur_tl = cells[Math.floor(cells.length / 2)];
  }

  // Dragging

  protected override on_touch_moved(event: TouchEvent): void {
    const { x, y } = event.getDelta();
    this.correctionMapPos({ x: this.mapNode.x + x, y: this.mapNode.y + y });
  }

  protected override mapMoveEnd(): void {
    this.correctionMapPos(this.mapNode.position);
  }

  /** Whatever lies beyond the map's edge is clouds here too, so that a city at the edge can be in the middle. */
  override tryFindCenterGrid(cell: MapCell): Vec2 {
    return this.offsetTo(cell);
  }

  /** The labels move with the map, and neither leaves the window. */
  correctionMapPos({ x, y }: Vec2): void {
    const whole = this.getScaleSize();
    const far = Math.max(0, (whole.width - this.viewport.width) / 2);
    const high = Math.max(0, (whole.height - this.viewport.height) / 2);
    this.mapNode.setPosition(Math.max(-far, Math.min(x, far)), Math.max(-high, Math.min(y, high)));
    this.map_model.position = this.mapNode.position;
  }

  protected on_grid_clicked(block: number): void {
    const now = ShenYM.I.getNewSyStage();
    if (this.show_systage !== now) MsgToast.Show(now === SYStage.WY ? '你处于外域，无法跳转' : '你处于内域，无法跳转');
    else if (this.all_grids_info.get(block)) E.I.onE(EId.On_SYMap_MoveToGridPos, block);
  }

  // Labels and the own head

  updateSetShowSystage(stage: SYStage): void {
    this.show_systage = stage;
  }

  showLabels(): void {
    this.removeLabels();
    this.createLabels();
    this.updateHead();
  }

  hideLabels(): void {
    if (this.mask_node) this.mask_node.active = false;
  }

  removeLabels(): void {
    this.mask_node?.destroy();
    this.mask_node = null;
  }

  private createLabels(): void {
    const veil = new Node('labels');
    this.map_model.addChild(veil, -1);
    const { width, height } = this.getScaleSize();
    const shade = new Node('veil');
    const sprite = shade.addComponent(Sprite);
    sprite.sizeMode = 'custom';
    shade.setContentSize(width, height);
    shade.opacity = VEIL.opacity;
    setSprite(sprite, VEIL.picture);
    veil.addChild(shade);
    this.mask_node = veil;
    const stage = Math.min(this.show_systage || ShenYM.I.getNewSyStage(), SYStage.NY);
    for (const { ID, Belong, SIZE, ShowLv, Coordinate } of rowsOf(Config.I.Cfg_SmallMap_Data)) {
      if (!ID || Belong !== stage) continue;
      const [[x, y]] = JSON.parse(Coordinate) as [number, number][];
      const label = new Node('level');
      label.color = Color.from(LABEL_COLOUR);
      Object.assign(label.addComponent(Label), { fontSize: SIZE, lineHeight: SIZE + 5, string: ShowLv });
      label.position = this.scaledPlace({ x, y });
      veil.addChild(label);
    }
  }

  private scaledPlace(cell: MapCell): Vec2 {
    const { x, y } = this.placeOf(cell);
    return { x: x * this.map_scale, y: y * this.map_scale };
  }

  updateHead(): void {
    if (this.head_node || this.show_systage !== ShenYM.I.getNewSyStage()) return;
    const head = new Node('head');
    head.scale = HEAD_SCALE;
    setSprite(head.addComponent(Sprite), 'i/m/newAct/shenYu/shenyudi', () => {
      head.y += (head.height * HEAD_SCALE) / 2;
    });
    const window = new Node('mask');
    window.setContentSize(70, 70);
    window.y = 10;
    window.addComponent(Mask).type = 'ellipse';
    head.addChild(window);
    RHead.show(window);
    head.position = this.scaledPlace(this.symapm_i.getTlByIndex(this.symapm_i.getMyBlock()));
    this.map_model.addChild(head, 1);
    this.head_node = head;
  }

  removeAllChildren(): void {
    this.removeLabels();
    this.head_node?.destroy();
    this.head_node = null;
    this.all_grids_info.clear();
    this.userNode.clearChildren();
  }

  // Sites

  private layVeins(): void {
    const isTruce = ShenYM.I.getNewSyStage() === SYStage.SY_OVER;
    for (const camp of CAMPS) {
      const block = DragM.I.getLmBloackIdByCamp(camp);
      if (block && isTruce) this.removeDragBuildByCamp(block, camp);
      else if (block) this.addDragBuildByCamp(block, camp);
    }
  }

  onAddBuild(type: GridType | 0, place: number): void {
    if (isSearchBuild(type)) {
      this.onAddSearchBuild(type as GridType, place);
      return;
    }
    const camp = place || ShenYM.I.getCampId();
    const vein = DragM.I;
    const block = vein.getLmBloackIdByCamp(camp);
    if (!block) return;
    this.removeDragBuildByCamp(block, camp);
    if (!ShenYM.I.isMyCamp(camp) || vein.isOpen()) this.addDragBuildByCamp(block, camp);
  }

  onAddSearchBuild(type: GridType, block = 0): void {
    const name = `${GridType[type]}_${block}`;
    if (this.userNode.getChildByName(name)) return;
    const node = new Node(name);
    const search = SYSearchM.I;
    let lift = 0;
    if (type === GridType.SearchBoss) {
      const figure = search.getBossBuildAnimId(block);
      node.addChild(new AiaCom(figure, ACTION_RES_TYPE.PET, ACTION_DIRECT.RIGHT_DOWN, ACTION_TYPE.STAND));
      lift = Config.I.Cfg_SYExploreBOSS[search.getCfgId(SearchTaskType.Boss, block)]?.BossModelY ?? 0;
    } else {
      const isWell = type === GridType.SearchSoulWell;
      AiaCfg.I.showEffect(
        isWell ? search.getSoulWellBuildPath(block) : search.gethCollectBuildPath(block),
        node,
        'loop',
      );
    }
    const place = this.cornerOf(block);
    node.setPosition(place.x, place.y + this.map_scale * lift);
    this.addUserNode(node, SITE_ORDER);
  }

  addDragBuildByCamp(block: number, camp: number): void {
    const name = `Drag_${camp}`;
    if (this.userNode.getChildByName(name)) return;
    const node = new Node(name);
    setSprite(node.addComponent(Sprite), getBuildPath() + VEIN.picture);
    const place = this.cornerOf(block);
    node.setPosition(place.x, place.y + VEIN.lift);
    this.addUserNode(node, SITE_ORDER);
  }

  removeDragBuildByCamp(_block: number, camp: number): void {
    this.userNode.getChildByName(`Drag_${camp}`)?.destroy();
  }

  /** Of the cell above, at which a site's picture has its middle. */
  private cornerOf(block: number): Vec2 {
    const { x, y } = this.symapm_i.getTlByIndex(block);
    return this.placeOf({ x: x - 1, y: y - 1 });
  }
}
