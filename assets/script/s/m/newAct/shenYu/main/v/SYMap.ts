import {
  instantiate,
  type Node,
  type Prefab,
  type TiledLayer,
  type TiledObject,
  type TouchEvent,
  type Vec2,
} from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { AutoResolution } from '#m/com/AutoResolution';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Game } from '#m/sdk/Game';
import { MsgToast } from '#m/ui/MsgToast';
import { ProtoId } from '#types/proto';
import { SYFBM } from '../../dungeon/SYFBM';
import { GridInfo } from '../../GridInfo';
import { isCanShowOper } from '../../gridRules';
import {
  gBeastSeal,
  getBuildName,
  getCityGidByCamp,
  gHorde,
  gName,
  isAltar,
  isBoss,
  isCheckPoint,
  isCity,
  isGentingTemple,
  isGrass,
} from '../../gridTypes';
import { ShenYM } from '../../ShenYM';
import { ShenYN } from '../../ShenYN';
import { SyMapM } from '../../SyMapM';
import { SYFBStage, SYStage } from '../../stages';
import type { MapCell } from '../domainMap';
import { MapOrder } from '../mapOrders';
import { GIDS, GridType, OWN_RIM } from '../mapTiles';
import { MapStart } from './MapStart';
import { OccupyRun } from './OccupyRun';
import { SBuild } from './SBuild';
import { SHADOW, SiteMarks } from './SiteMarks';
import { StandRoles } from './StandRoles';
import { SYMain } from './SYMain';
import { SYMini } from './SYMini';
import type { SyOper } from './SyOper';
import { SyTmxMap } from './SyTmxMap';

const OPER = 'p/m/newAct/shenYu/com/SyOper';
const MARKER = 'p/m/newAct/shenYu/com/SBuild';
const SEAL = 'e/newAct/shenYu/ui_6320';
/** The cells of the view are asked for anew when it has moved, and otherwise after so many seconds. */
const REFRESH_SECONDS = 10;
const DISABLED_MS = 800;
/** Of an altar only the next cells are covered. */
const ALTAR_SHADOW = 2;
/** How much of a building outside the screen still counts as seen. */
const SEEN_MARGIN = 120;
/** From the middle of a menu to its outer edge; and the columns of buttons at both sides of the screen. */
const MENU_REACH = 152;
const COLUMN = 92;
/** How far the panels of the season's times reach from the upper right corner; and the top of a menu's buttons. */
const TIMES = { width: 291, height: 491 };
const BUTTONS_TOP = 142;

enum Seal {
  FengYin = 'FengYin',
  JieFeng = 'JieFeng',
  YiJieFeng = 'YiJieFeng',
}

/** The divine domain's map: the land of four camps, with all that stands and happens on it. */
export class SYMap extends SyTmxMap {
  readonly run = new OccupyRun(this);
  readonly roles = new StandRoles(this);
  readonly sites = new SiteMarks(this);
  readonly begin = new MapStart(this);

  sy_oper: SyOper | null = null;
  /** The cell whose menu is open; 0 for none. */
  cur_show_oper_index = 0;
  /** The middle of the own camp's city. */
  city_grid_info: GridInfo | null = null;
  camp_boss_grid_info: GridInfo | null = null;
  /** A cell is being taken: the guide waits. */
  is_show_occupy_effect = false;
  /** Runs once when the present fight ends. */
  change_state_fightend_callback: (() => void) | null = null;

  private readonly all_grids_info = new Map<number, GridInfo>();
  private readonly show_altr_indexs = new Set<number>();
  private readonly my_altr_indexs = new Set<number>();
  private readonly objec_pool: Node[] = [];
  private template_sbuild: Prefab | null = null;
  /** Above the camps' colours. */
  private ownRims: TiledLayer | null = null;
  private last_recover_value = 0;
  private checked = { block: -1, at: 0 };
  private readonly disabled = { cell: null as MapCell | null, timer: null as ReturnType<SYMap['after']> | null };

  override onLoad(): void {
    SyMapM.SYMap = this;
    this.onEvent();
  }

  override onDestroy(): void {
    this.begin.leave();
    if (SyMapM.SYMap === this) SyMapM.SYMap = null;
  }

  override update(dt: number): void {
    super.update(dt);
    this.roles.drawNext();
  }

  private onEvent(): void {
    const bus = E.I;
    this.addE(EId.On_SYMap_ResLoadSuccess, this.loadResPrefab);
    this.addE(EId.On_SYMap_HideOper, this.onHideOper);
    this.addE(EId.On_SYMap_UpdateOneGridCamp, this.onUpdateOneGridCamp);
    this.addE(EId.On_SYMap_OccupyBlockResult, this.onOccupyBlockResult);
    this.addE(EId.On_SYMap_Exit, this.onClose);
    this.addE(EId.On_SYMap_OnDestroy, this.clearData);
    this.addE(EId.On_SYMap_UpdateCampFlag, this.onUpdateCampFlag);
    this.addE(EId.On_SYMap_UpdateBuilding, this.updateOneBuilding);
    this.addE(EId.On_SYMap_UpdateDropTime, this.onUpdateDropTime);
    this.addE(EId.On_SYMap_backMainCity, this.onBackMainCity);
    this.addE(EId.On_SYMap_ShowMiniMap, this.onShowMiniMap);
    this.addE(EId.On_SYMap_UpdateAwardState, this.onUpdateAwardState);
    this.addE(EId.On_SYMap_ChangeSYStage, this.onChangeSYStage);
    this.addE(EId.On_SYMap_MoveToGridPos, this.onMoveToGridPos);
    this.addE(EId.On_SYMap_UpdateLastMyBlock, this.onUpdateLastMyBlock);
    this.addE(EId.On_SYMap_CheckStandRole, this.onCheckStandRole);
    this.addE(EId.On_SYMap_AddStandRole, this.onAddStandRole);
    this.addE(EId.On_SYMap_DeleteStandRole, this.onDeleteStandRole);
    this.addE(EId.On_SYMap_StandRolePosChange, this.onStandRolePosChange);
    this.addE(EId.On_SYMap_UpdatePlayerShow, this.onUpdatePlayerShow);
    this.addE(EId.On_SYLM_UpdateStatus, this.onUpdateLmStatus);
    this.addE(EId.On_SYMap_UpdateBossGuiShu, this.onUpdateBossGuiShu);
    this.addE(EId.On_ResolutionChange, this.keepEdgesOut);
    this.addE(EId.On_FIGHT_STAR, this.onFightStart);
    this.addE(EId.On_FIGHT_REAL_END, this.onFightEnd);
    bus.addE(EId.On_SYGuide_Over, this.begin.onSYGuideOver, this.begin);
    bus.addE(EId.On_NyGuide_TG, this.begin.guideNYShow, this.begin);
    bus.addE(EId.On_SYMap_AddBuild, this.sites.onAddBuild, this.sites);
    bus.addE(EId.On_SYMap_UpdateBuild, this.sites.onUpdateSearchBuild, this.sites);
    bus.addE(EId.On_SYMap_DelBuild, this.sites.onDelBuild, this.sites);
    this.addE(EId.On_SYSearch_GoToCollect, this.onGoToConllect);
    this.addE(EId.On_SYSearch_UpdateCollectProgress, this.onCheckStandRole);
  }

  override onEnd(): void {
    E.I.remAll(this.begin);
    E.I.remAll(this.sites);
    super.onEnd();
  }

  // Building the map

  /** The loading screen has all that the map needs. */
  private async loadResPrefab(): Promise<void> {
    const [menu, marker] = await Promise.all([OPER, MARKER].map((path) => ResMgr.I.getPrefabAsync(path)));
    if (!this.isValid || !menu || !marker) return;
    this.template_sbuild = marker;
    if (!this.initMapInfo()) return;
    this.initAllLayer();
    this.layOwnRims();
    this.initObjectGroup();
    this.initTouchEvent();
    const node = instantiate(menu);
    node.active = false;
    this.addUserNode(node, MapOrder.guide);
    this.sy_oper = node.getComponent('SyOper') as SyOper | null;
    this.begin.show();
    E.I.onE(EId.On_SYMap_EnterCompleted);
    // The season may have moved on while its map was loading.
    const { isNeedGuide, getSYStage, getNewSyStage } = ShenYM.I;
    const stage = getNewSyStage() as SYStage;
    if (!isNeedGuide && stage !== getSYStage()) this.onChangeSYStage(stage);
  }

  private layOwnRims(): void {
    const camps = this.TiledMap.getLayer('camp');
    if (!camps) return;
    this.ownRims = this.TiledMap.addLayer({ ...camps.info, name: 'own' });
    this.ownRims.node.zIndex = camps.node.zIndex;
  }

  protected initGrid(layerName: string, x: number, y: number): void {
    if (layerName !== 'camp') return;
    const camp = this.getCampLayer(x, y);
    const ground = this.getGroundLayer(x, y)?.getTileGIDAt(x, y) ?? 0;
    const tree = this.getTreeLayer(x, y)?.getTileGIDAt(x, y) ?? 0;
    const building = this.getBuildLayer(x, y)?.getTileGIDAt(x, y) ?? 0;
    const isPart = (camp?.getTileGIDAt(x, y) ?? 0) > 0;
    const type = isPart ? building || tree || ground || GridType.Grass1 : 0;
    if (isPart) camp?.setTileGIDAt(0, x, y);
    const tl = { x, y };
    const grid = new GridInfo(this.symapm_i.getIndexByTl(tl), tl, type, this.tileToOpengl(tl), gName(type));
    grid.disable = tree > 0 || !isGrass(ground);
    this.all_grids_info.set(grid.index, grid);
  }

  protected initObject(object: TiledObject, type: GridType): void {
    const tls = this.cellsOf(object);
    const main = this.gridAt(tls.at(-1));
    if (!main) return;
    for (const tl of tls) {
      const grid = this.gridAt(tl);
      if (!grid) continue;
      grid.gid = type;
      grid.name = gName(type) || getBuildName(type);
      grid.main_index = main.index;
      grid.tls = tls;
      this.getBuildLayer(tl.x, tl.y)?.setTileGIDAt(0, tl.x, tl.y);
    }
    this.symapm_i.setBuildIndex(type, main.index);
    const domain = ShenYM.I;
    if (type === getCityGidByCamp(domain.getCampId()))
      this.city_grid_info = this.gridAt(tls[Math.floor(tls.length / 2)]) ?? main;
    if (this.camp_boss_grid_info || !isBoss(type) || !domain.isMyCamp(gHorde(type))) return;
    this.camp_boss_grid_info = main;
    this.symapm_i.beast.setCampBossGridInfo(main);
  }

  getGridInfo(block: number): GridInfo | undefined {
    return this.all_grids_info.get(block);
  }

  private gridAt(cell: MapCell | undefined): GridInfo | undefined {
    return cell && this.getGridInfo(this.symapm_i.getIndexByTl(cell));
  }

  /** A building stands before the cell, so that a figure there is covered. */
  isBehindBuilding(block: number): boolean {
    const { x, y } = this.symapm_i.getTlByIndex(block);
    for (let step = 1; step <= SHADOW; step++) {
      const grid = this.gridAt({ x: x + step, y: y + step });
      if (grid && (grid.tls.length > 1 || (step <= ALTAR_SHADOW && isAltar(grid.gid)))) return true;
    }
    return false;
  }

  // Painting cells

  updateCampGid(mark: keyof typeof GIDS, { x, y }: MapCell): void {
    const camp = this.symapm_i.getCampByIndex(this.symapm_i.getIndexByTl({ x, y }));
    this.getCampLayer(x, y)?.setTileGIDAt(GIDS[mark] + camp, x, y);
  }

  updateOneGridGid(block: number): void {
    const grid = this.getGridInfo(block);
    if (!grid?.gid) return;
    const map = this.symapm_i;
    let camp = map.getCampByIndex(block);
    if (grid.gid === this.camp_boss_grid_info?.gid && map.beast.isCanEnterTG()) {
      camp = ShenYM.I.getCampId();
      map.updateOneGridCamp(block, camp);
    }
    this.paintCamp(grid, camp);
    grid.paintedCamp = camp;
    this.showBuilding(grid, camp);
  }

  private onUpdateOneGridCamp(block: number): void {
    this.updateOneGridGid(block);
    if (block === this.cur_show_oper_index) this.updateCurOperShow();
    const grid = this.getGridInfo(block);
    if (grid && isAltar(grid.gid) && !ShenYM.I.isNeedGuide) ShenYN.I.c_C2JSZBuildings([block]);
  }

  private paintCamp(grid: GridInfo, camp: number): void {
    const map = this.symapm_i;
    const { index, tl } = grid;
    const isSingle = grid.tls.length === 0;
    if (!camp) this.updateCampGid(this.cur_show_oper_index === index && isSingle ? 'Select' : 'Normall', tl);
    else if (map.isEnemy(index)) this.updateCampGid('Enemy', tl);
    else if (map.getCaptureMovingIndex() === index) return;
    else {
      const isProtected = map.isProtedTime(index) && ShenYM.I.getNewSyStage() !== SYStage.SY_OVER;
      this.updateCampGid(isProtected ? 'Protected' : map.isMyBlock(index) ? 'MySelf' : 'OurSide', tl);
    }
    this.ownRims?.setTileGIDAt(map.isMyBlock(index) ? OWN_RIM : 0, tl.x, tl.y);
  }

  private showBuilding(grid: GridInfo, camp: number): void {
    const { index, gid } = grid;
    if (isAltar(gid)) {
      this.newSBuildNode(grid);
      this.show_altr_indexs.add(index);
      if (this.symapm_i.getBuildData(index)?.UserId === RoleM.I.d.UserId) this.my_altr_indexs.add(index);
    } else if (isGrass(gid)) {
      if (this.symapm_i.getPlayerShowByPos(index)) this.roles.arrive(grid);
    } else if (!grid.isMain) return;
    else if (isCity(gid)) {
      this.newSBuildNode(grid, `city${camp}`);
      this.show_altr_indexs.add(index);
      if (ShenYM.I.isMyCamp(camp)) this.my_altr_indexs.add(index);
    } else if (isCheckPoint(gid)) this.newSBuildNode(grid, 'checkpoint');
    else if (isGentingTemple(gid)) this.newSBuildNode(grid, 'gentingtemple');
    else if (isBoss(gid)) this.showBeast(gid as GridType);
  }

  /** Sealed in the inner domain's stage, until its camp has beaten it or the temple opens. */
  private showBeast(type: GridType): void {
    const node = this.userNode.getChildByName(`boss_${type}`);
    if (!node) return;
    const { beast } = this.symapm_i;
    const isFree = beast.hasFallen(gHorde(type)) || this.isTempleTime || !ShenYM.I.isNYStage();
    const isOpening = ShenYM.I.isMyCamp(gHorde(type)) && beast.isAttackedBoss();
    const state = isFree ? Seal.YiJieFeng : isOpening ? Seal.JieFeng : Seal.FengYin;
    if (isFree) AiaCfg.I.delEffect(SEAL, node.need('aiacom'));
    else this.showSHBossLockEffect(node, type);
    node.getChildByName('seal')?.destroy();
    this.addSealMark(node, state);
  }

  private get isTempleTime(): boolean {
    return [SYFBStage.TG, SYFBStage.TG_PREPARE, SYFBStage.TG_OVER].includes(ShenYM.I.getSYFBStage());
  }

  private addSealMark(node: Node, state: Seal): void {
    ResMgr.I.getSpriteFrameNode(
      `i/m/newAct/shenYu/seal_${state}`,
      (mark) => {
        node.getChildByName('seal')?.destroy();
        mark.y = -74;
        node.addChild(mark, 2, 'seal');
      },
      node,
    );
  }

  private showSHBossLockEffect(node: Node, type: GridType): void {
    const [scale = '1', offset = '0:0'] = gBeastSeal(type).split('|');
    const [x = 0, y = 0] = offset.split(':').map(Number);
    AiaCfg.I.showEffect(SEAL, node.need('aiacom'), 'loop', (effect) => {
      effect.scale = Number(scale) || 1;
      effect.setPosition(x, y);
    });
  }

  // Markers

  private newSBuildNode(grid: GridInfo, name = `build_${grid.tl.x}_${grid.tl.y}`): Node | null {
    if (grid.node || !this.template_sbuild) return grid.node;
    const node = this.objec_pool.pop() ?? instantiate(this.template_sbuild);
    if (!node.parent) this.addUserNode(node, MapOrder.SBuild);
    node.name = name;
    node.zIndex = MapOrder.SBuild + grid.tl.y;
    const place = grid.tls.length ? this.middleOf(grid.tls) : this.gridPosToMapPos(grid.pos);
    node.position = place;
    grid.node = node;
    const marker = node.need('', SBuild);
    marker.setActive(true);
    marker.setData(grid);
    marker.resetAwardPos(this.gridAt(grid.tls[0]));
    return node;
  }

  private middleOf(cells: readonly MapCell[]): Vec2 {
    const first = this.placeOf(cells[0]);
    const last = this.placeOf(cells[cells.length - 1]);
    return { x: (first.x + last.x) / 2, y: (first.y + last.y) / 2 };
  }

  deleteSBuildNode(grid: GridInfo): void {
    const { node } = grid;
    grid.node = null;
    if (!node?.isValid) return;
    node.active = false;
    this.objec_pool.push(node);
  }

  /** The marker of a site that was laid over the cells. */
  addSiteMarker(grid: GridInfo): void {
    this.newSBuildNode(grid);
  }

  /** The cells of an area were told anew. Whatever lies outside it is out of sight. */
  onUpdateCampFlag(blocks: readonly number[]): void {
    const area = new Set(blocks);
    for (const block of this.show_altr_indexs) {
      const grid = this.getGridInfo(block);
      if (grid && !area.has(block)) this.deleteSBuildNode(grid);
    }
    this.show_altr_indexs.clear();
    this.my_altr_indexs.clear();
    for (const block of blocks) if (!this.isStillEmpty(block)) this.updateOneGridGid(block);
    if (area.has(this.cur_show_oper_index)) this.updateCurOperShow();
  }

  /** Most of the land is: no camp's, without a building, and nobody stands there. */
  private isStillEmpty(block: number): boolean {
    const grid = this.getGridInfo(block);
    if (!grid?.gid) return true;
    const map = this.symapm_i;
    return grid.paintedCamp === 0 && isGrass(grid.gid) && !map.getCampByIndex(block) && !map.getPlayerShowByPos(block);
  }

  updateOneBuilding(block: number): void {
    const grid = this.getGridInfo(block);
    if (!grid?.node) return;
    const marker = grid.node.need('', SBuild);
    marker.updateData(this.cur_show_oper_index);
    if (ShenYM.I.getNewSyStage() !== SYStage.SY_OVER) {
      marker.updateAward();
      this.begin.buildingShown(block);
    }
    const isTaken = this.symapm_i.isOurSide(block) && this.symapm_i.getMinerId(block) > 0;
    if (this.cur_show_oper_index === block && isTaken) this.hideOper();
    else if (this.cur_show_oper_index === block) this.updateCurOperShow();
  }

  // What the server knows of the view

  getTargetCenterTl(): MapCell {
    const centre = this.getCenterPos();
    const cell = this.openglToTile({ x: centre.x - this.mapNode.x, y: centre.y - this.mapNode.y });
    const { width, height } = this.mapSize;
    return { x: Math.max(0, Math.min(cell.x, width - 1)), y: Math.max(0, Math.min(cell.y, height - 1)) };
  }

  getHalfWinPixPos(): Vec2 {
    return { x: AutoResolution.rootWidth / 2, y: AutoResolution.rootHeight / 2 };
  }

  private isSeen({ pos }: GridInfo): boolean {
    const place = this.gridPosToMapPos(pos);
    const half = this.getHalfWinPixPos();
    const [x, y] = [place.x + this.mapNode.x, place.y + this.mapNode.y];
    return Math.abs(x) < half.x + SEEN_MARGIN && Math.abs(y) < half.y + SEEN_MARGIN;
  }

  /** The altars in view. */
  getCurBuildIndexs(): number[] {
    const grids = [...this.all_grids_info.values()];
    return grids.filter((grid) => isAltar(grid.gid) && this.isSeen(grid)).map(({ index }) => index);
  }

  checkNeedShowTileds(): void {
    const domain = ShenYM.I;
    if (domain.isReLogin() || !domain.netStatus() || domain.isNeedGuide) return;
    const block = this.symapm_i.getIndexByTl(this.getTargetCenterTl());
    this.checked = { block, at: domain.getSYServerTime() };
    ShenYN.I.c_C2JSZBlocks(block);
    ShenYN.I.c_C2JSZBuildings(this.getCurBuildIndexs());
    this.checkAddStrengthValue();
    if (this.camp_boss_grid_info) ShenYN.I.c_C2JSZBuilding(this.camp_boss_grid_info.index);
  }

  /** Points come back by the clock, and never above the most. */
  private checkAddStrengthValue(): void {
    const { points } = ShenYM.I;
    const value = points.recovered();
    const gain = value - points.getServerStrength();
    if (gain === this.last_recover_value && points.getStrength() === value) return;
    this.last_recover_value = gain;
    points.updateStrength(value);
  }

  startCheckMapTileds(): void {
    this.checkNeedShowTileds();
    this.schedule(this.check_time, 1);
  }

  private readonly check_time = (): void => {
    this.checkAddStrengthValue();
    this.forgetFailedRun();
    const isDue = ShenYM.I.getSYServerTime() - this.checked.at >= REFRESH_SECONDS;
    const hasMoved = this.symapm_i.getIndexByTl(this.getTargetCenterTl()) !== this.checked.block;
    if (!this.isMoveingMap() && (isDue || hasMoved)) this.checkNeedShowTileds();
    this.updateHead();
  };

  /** The cell that was asked for is marked as the goal of a run, which a refusal never begins. */
  private forgetFailedRun(): void {
    const goal = this.symapm_i.getCaptureMovingIndex();
    if (goal < 0 || this.run.isRunning || ShenYN.I.isAsking(ProtoId.C2JSZOccupyBlock_ID)) return;
    this.symapm_i.setCaptureMovingIndex(-1);
    this.updateOneGridGid(goal);
  }

  protected override mapMoveEnd(): void {
    if (!this.begin.isPlaying) return;
    this.checkNeedShowTileds();
    this.updateHead();
    this.showTimes();
  }

  /** Runs dozens of times a second while a window's edge is dragged, so `check_time` asks for what has come into view. */
  private keepEdgesOut(): void {
    this.mapNode.position = this.keptInside(this.mapNode.position);
    this.checked.at = 0;
    this.updateHead();
    this.showTimes();
  }

  protected override on_touch_moved(event: TouchEvent): void {
    super.on_touch_moved(event);
    this.updateHead();
  }

  /** The main screen points at the own figure while it is out of sight. */
  updateHead(): void {
    const grid = this.getGridInfo(this.symapm_i.getMyBlock());
    if (!grid || !this.begin.isPlaying) return;
    const { x, y } = this.gridPosToMapPos(grid.pos);
    E.I.onE(EId.On_SYMap_UpdateHeadPos, { x, y }, { x: -this.mapNode.x, y: -this.mapNode.y });
  }

  // Taps

  override on_grid_clicked(block: number, event?: TouchEvent): void {
    const grid = this.getGridInfo(block);
    if (!grid?.gid) return;
    E.I.onE(EId.On_SYMap_ClickGrid, block);
    this.clearDisableHideCallback();
    if (ShenYM.I.getNewSyStage() === SYStage.SY_OVER && !isBoss(grid.gid)) {
      MsgToast.Show('已进入休战期，神域活动即将结束');
      return;
    }
    const answer = this.begin.checkGuideClick(grid);
    if (answer === 'Return') return;
    if (answer === 'Normall' && !this.isOpenOper(grid, event !== undefined)) return;
    this.showOper(grid);
  }

  /** A second tap on the same building only closes its menu. */
  private isOpenOper(grid: GridInfo, isTouch = true): boolean {
    const open = this.cur_show_oper_index ? this.getGridInfo(this.cur_show_oper_index) : undefined;
    const isSame = grid.hasExGid
      ? open?.index === grid.index
      : open !== undefined &&
        (open.index === grid.index || open.index === grid.main_index || open.main_index === grid.main_index);
    this.hideOper();
    if (!grid.disable && !isSame && isCanShowOper(grid, isTouch)) return true;
    if (grid.disable) this.updateShowDisable(grid.tl);
    if (isSame) this.updateOneGridGid(grid.index);
    return false;
  }

  showOper(grid: GridInfo): void {
    if ((isCheckPoint(grid.gid) || isGentingTemple(grid.gid)) && ShenYM.I.isSYFB) {
      MsgToast.Show(`你已进入${SYFBM.I.getFbName()}`);
      return;
    }
    this.cur_show_oper_index = grid.index;
    this.updateOneGridGid(grid.index);
    grid.node?.need('', SBuild).updateData(grid.index);
    this.updateOperPosByGridInfo(grid);
    this.sy_oper?.setData(grid);
    this.setOperActive(true);
    E.I.onE(EId.On_SYMap_ShowOperResult, grid);
  }

  hideOper(): void {
    const block = this.cur_show_oper_index;
    this.cur_show_oper_index = 0;
    this.setOperActive(false);
    if (!block) return;
    E.I.onE(EId.On_SYMap_HideOperResult);
    this.updateOneGridGid(block);
    this.getGridInfo(block)?.node?.need('', SBuild).updateData(0);
  }

  private onHideOper(): void {
    this.hideOper();
  }

  private setOperActive(isShown: boolean): void {
    this.sy_oper?.setActive(isShown);
    this.showTimes();
  }

  /** The season's times, unless a menu's buttons lie there. */
  private showTimes(): void {
    const menu = this.cur_show_oper_index ? this.sy_oper?.node : null;
    const corner = this.getHalfWinPixPos();
    const isCovered =
      menu &&
      menu.x + this.mapNode.x + MENU_REACH > corner.x - TIMES.width &&
      menu.y + this.mapNode.y + BUTTONS_TOP > corner.y - Game.I.notchHight - TIMES.height;
    SYMain.I?.showTimes(!isCovered);
  }

  private updateCurOperShow(): void {
    this.sy_oper?.upadteShowBtn();
    this.sy_oper?.updateShowTime();
  }

  /** Over the middle of the building, with all buttons in sight and none under another. */
  private updateOperPosByGridInfo(grid: GridInfo): void {
    if (!this.sy_oper) return;
    const place = grid.tls.length ? this.middleOf(grid.tls) : this.gridPosToMapPos(grid.pos);
    this.sy_oper.node.position = place;
    const x = place.x + this.mapNode.x;
    // During a guide there are no columns.
    const reach = this.getHalfWinPixPos().x - MENU_REACH - (this.begin.isPlaying ? COLUMN : 0);
    this.sy_oper.shiftButtons(Math.max(-reach, Math.min(x, reach)) - x);
  }

  private updateShowDisable(cell: MapCell): void {
    this.updateCampGid('Enemy', cell);
    this.disabled.cell = cell;
    this.disabled.timer = this.after(DISABLED_MS, () => this.clearDisableHideCallback());
  }

  private clearDisableHideCallback(): void {
    const { cell, timer } = this.disabled;
    this.cancel(timer);
    this.disabled.cell = null;
    if (cell) this.updateOneGridGid(this.symapm_i.getIndexByTl(cell));
  }

  // Cells that change hands

  private onOccupyBlockResult(block: number, won: boolean): void {
    const grid = this.getGridInfo(block);
    if (won && grid?.gid) this.occupyHandler(grid);
  }

  private occupyHandler(grid: GridInfo): void {
    const map = this.symapm_i;
    if (!isGrass(grid.gid)) {
      this.updateOneGridGid(grid.index);
      if (!ShenYM.I.isNeedGuide && isAltar(grid.gid)) map.addBuildeingNum();
      return;
    }
    this.is_show_occupy_effect = true;
    this.roles.hideStandRole();
    this.run.doOccupyAction(grid, (at) => {
      map.setMyBlock(grid.index);
      this.updateOneGridGid(grid.index);
      this.begin.landTaken(grid);
      if (map.getMyBlock() === grid.index && !grid.hasExGid) this.roles.showStandRole(at);
      this.updateHead();
    });
  }

  // Events

  private onUpdateDropTime(block: number): void {
    if (block === this.cur_show_oper_index) this.updateCurOperShow();
  }

  private onBackMainCity(): void {
    if (this.city_grid_info) this.moveMapToFindCenterGrid(this.city_grid_info.tl, true);
  }

  /** Centred on what the player looks at. */
  private onShowMiniMap(): void {
    SYMini.Show(this.getTargetCenterTl());
  }

  private onUpdateAwardState(): void {
    for (const block of this.show_altr_indexs) this.getGridInfo(block)?.node?.need('', SBuild).updateAward();
  }

  /** The own figure runs to a find, and stands there until it is collected. */
  private onGoToConllect(block: number, _until: number): void {
    const grid = this.getGridInfo(block);
    if (!grid) return;
    this.hideOper();
    this.roles.hideStandRole();
    this.run.doOccupyAction(grid, (at) => this.roles.showStandRole(at), false);
  }

  /** The season has moved on: the map of the new stage is entered. A fight may end first. */
  private onChangeSYStage(_stage: SYStage): void {
    const enter = () => ShenYM.I.changeStageEnter();
    if (ShenYM.I.isFighting) this.change_state_fightend_callback = enter;
    else enter();
  }

  private onMoveToGridPos(block: number): void {
    const cell = this.symapm_i.getTlByIndex(block);
    if (!this.symapm_i.isInMap(cell)) return;
    this.hideOper();
    this.moveMapToFindCenterGrid(cell, true);
  }

  private onUpdateLastMyBlock(): void {
    this.roles.updateStandRole();
    this.updateHead();
  }

  private onCheckStandRole(): void {
    this.roles.updateStandRole();
  }

  private onAddStandRole(block: number): void {
    const grid = this.getGridInfo(block);
    if (grid && isGrass(grid.gid)) this.roles.arrive(grid);
  }

  private onDeleteStandRole(block: number): void {
    const grid = this.getGridInfo(block);
    if (grid) this.roles.deleteStandRoleNode(grid);
  }

  private onStandRolePosChange(from: number, to: number): void {
    this.onDeleteStandRole(from);
    this.onAddStandRole(to);
  }

  /** Whoever stands there already is dressed anew. */
  private onUpdatePlayerShow(blocks: readonly number[]): void {
    for (const grid of blocks.map((block) => this.getGridInfo(block))) {
      if (!grid?.role) continue;
      this.roles.deleteStandRoleNode(grid);
      this.roles.arrive(grid);
    }
  }

  /** The own camp's dragon vein has opened or closed. */
  private onUpdateLmStatus(): void {
    this.sites.onAddBuild(0, ShenYM.I.getCampId());
  }

  private onUpdateBossGuiShu(): void {
    for (const grid of this.all_grids_info.values())
      if (isBoss(grid.gid) && grid.isMain) this.updateOneGridGid(grid.index);
  }

  private onFightStart(): void {
    this.hideOper();
    GmMgr.I.mapSY.active = false;
  }

  private onFightEnd(result: number, _report: unknown): void {
    GmMgr.I.mapSY.active = true;
    this.symapm_i.doFightEndCallback(result > 0);
    this.begin.fightOver();
    const callback = this.change_state_fightend_callback;
    this.change_state_fightend_callback = null;
    callback?.();
  }

  private clearData(): void {
    this.unschedule(this.check_time);
    this.run.stop();
    this.clearDisableHideCallback();
    this.all_grids_info.clear();
  }

  private onClose(): void {
    this.clearData();
  }
}
