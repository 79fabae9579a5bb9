import { BlockTouches, distance, isValid, Node, stage, type TouchEvent, type Vec2, v2 } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import type { AiaPly } from '#m/act/AiaPly';
import { ACTION_RES_TYPE, ACTION_TYPE, AiaCfg } from '#m/cfg/AiaCfg';
import { CfgPse } from '#m/cfg/CfgPse';
import { Config } from '#m/cfg/Config';
import { MAP_CONFIG, MapCfg, MapID, MapType } from '#m/cfg/MapCfg';
import { MapData } from '#m/map/MapData';
import { MapMove } from '#m/map/MapMove';
import { SceneMap } from '#m/map/SceneMap';
import { GmMgr } from '#m/mgr/GmMgr';
import { MapMgr } from '#m/mgr/MapMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { type Singleton, single } from '#m/uts/single';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { type J2CSZZoneMove, Msg, ProtoId } from '#types/proto';
import { showLoading } from '../../openers';
import { ShenYM } from '../../ShenYM';
import { ShenYN } from '../../ShenYN';
import { FB_MOVE_STATE, GuideId, GuideTag } from '../../SYConfig';
import { SYFBStage, SYStage } from '../../stages';
import { MY_POSITION, SYGuideM } from '../../syGuide/SYGuideM';
import { FBGridType } from '../kinds';
import { SYFBM } from '../SYFBM';
import { SYFBN } from '../SYFBN';
import { BossOnMap } from './BossOnMap';
import { DungeonView } from './DungeonView';
import { doPlayerMove } from './doPlayerMove';
import { ABOVE_FIGURES } from './layers';
import { MapTalkers } from './MapTalkers';
import { SiteCrowd } from './SiteCrowd';
import { SiteSigns } from './SiteSigns';

/** While the role still walks, its stop comes first. */
const AFTER_STOP_MS = 300;
const BACK_MS = 200;
const GUIDE_MS = 500;
/** The map may move so far under a finger that taps. */
const TAP_SLOP = 8;
/** At the map's edge nothing moves under the finger, and its own way tells a swipe from a tap. */
const SWIPE = 40;
const FROM_BOSS = 3;
/** The crowd and the clocks are seen to on every third tick. */
const frameResetZNum = 2;
const PREPARES = [SYFBStage.GQ_PREPARE, SYFBStage.TG_PREPARE];
const IS_OVER = [SYFBStage.GQ_OVER, SYFBStage.TG_OVER];
const TIP = 'i/m/newAct/shenYu/font_';
const RING = { id: 4316, y: -40, scale: 0.85, order: -1 };
const BUTTON_GLOW = 'e/eqpDev/ui_6024';

/** The map of the domain's dungeon: the player comes and goes, and walks from site to site as the server grants. */
export class SYFBMap implements Singleton {
  static get I(): SYFBMap {
    return single(SYFBMap);
  }

  readonly view = new DungeonView();
  readonly crowd: SiteCrowd = new SiteCrowd(
    () => this.isWalking,
    (figure) => this.boss.otherAttackBoss(figure),
  );
  readonly boss: BossOnMap = new BossOnMap((figure) => this.crowd.siteOf(figure));
  private readonly signs = new SiteSigns((site) => this.onClickMap(SYFBM.I.sites.gCoordinateCellPos(site)));
  private readonly talkers = new MapTalkers();
  /** Owns the listeners of one visit. */
  private readonly visit = {};

  /** The map to which the player returns. */
  private _oldMapId: number = MapID.ShenYu;
  private meRole: AiaPly | null = null;
  /** Seconds before which no walk starts. */
  private move_wait_time = 0;
  /** Where the role goes once the server grants it. */
  private next_move_pos: Vec2 | null = null;
  /** The site on which the own figure was last put or has arrived. */
  private standsOn = 0;
  private _isLock = false;
  private is_revive = false;
  /** Where the view was when the finger came down; null without a finger on the map. */
  private _map_start_point: Vec2 | null = null;
  private currentFrameResetNum = 0;
  private _timeout: TimerHandle | null = null;
  private _teviveTimer: TimerHandle | null = null;
  private _guideNode: Node | null = null;
  private touchMask: Node | null = null;
  private _NotMoveEffNode: Node | null = null;
  private _myPosAni: Node | null = null;

  init(): void {
    const bus = E.I;
    bus.addE(EId.On_MAP_TOUCH_START, this.onTouchBegan, this);
    bus.addE(EId.On_MAP_TOUCH_MOVE, this.onTouchMoved, this);
    bus.addE(EId.On_MAP_TOUCH_END, this.onTouchEnded, this);
    bus.addE(EId.On_MAP_TOUCH_CANCEL, this.onToucheCanceled, this);
    bus.addE(EId.On_SYFB_Enter, this.enterSYFBMap, this);
    bus.addE(EId.On_SYFB_Exit, this.exitSYFBMap, this);
  }

  onDrop(): void {
    E.I.remAll(this.visit);
    this.fini();
    this.talkers.clear();
  }

  private get isWalking(): boolean {
    return this.meRole?.walking.isMove ?? false;
  }

  // In and out

  /** Heard only during a visit. */
  private initEvent(): void {
    this.removeEvent();
    ShenYN.I.initEvent();
    const { crowd, boss, visit } = this;
    const bus = E.I;
    bus.addE(EId.On_MAP_DATA_COMPLETE, () => this.initData(), visit);
    bus.addE(EId.On_SYFB_LateUpdate, () => this.onLateUpdate(), visit);
    bus.addE(EId.On_SYFB_MoveResult, (answer, cancelled) => this.onMoveResult(answer, cancelled), visit);
    bus.addE(EId.On_SYFB_MOVESTATE_Change, (state) => this.onRoleMoveState(state), visit);
    bus.addE(EId.On_SYFB_MoveToGridPos, (cell) => this.onWinMove(cell), visit);
    bus.addE(EId.On_SYFB_OtherMoveResult, (move, isDead) => crowd.onOtherMoveResult(move, isDead), visit);
    bus.addE(EId.On_SYFB_InSiteChange, (site) => crowd.addSiteAction(site), visit);
    bus.addE(EId.On_SYFB_PlayersChange2, () => crowd.addSiteAction(SYFBM.I.getMySite()), visit);
    bus.addE(EId.On_SYFB_SiteChange, () => this.onSiteChange(), visit);
    bus.addE(EId.On_SYFB_AttackResult, (answer, targetId) => boss.onAttackResult(answer, targetId), visit);
    bus.addE(
      EId.On_SYFB_BossOcuppyChange,
      (isWaiting?: boolean) => this.isReady && boss.setBossToMap(isWaiting),
      visit,
    );
    bus.addE(EId.On_SYFB_BossRefresh, () => boss.delAnimalRage(), visit);
    bus.addE(EId.On_SYFB_BOSS_DoViolent, () => this.onShowBossViolent(), visit);
    bus.addE(EId.On_SYFB_ReviveTimeChange, () => this.onReviveTimeChange(), visit);
    bus.addE(EId.On_SYFB_ReviveEnd, () => this.onReviveEnd(), visit);
    bus.addE(EId.ON_SYFB_UpdateMoveTime, () => this.onUpdateMoveTime(), visit);
    bus.addE(EId.On_SY_FBStageChange, () => this.onFBStageChange(), visit);
    bus.addE(EId.On_RoleAttr_Change, () => this.roleAttrChange(), visit);
    for (const id of [EId.On_ReLogin_Success, EId.On_SY_ReloginSuccess])
      bus.addE(id, () => this.onReLoginSuccess(), visit);
  }

  private removeEvent(): void {
    ShenYN.I.removeEvent();
    E.I.remAll(this.visit);
  }

  private get isReady(): boolean {
    return MapCfg.I.isEnterSYFBMap;
  }

  enterSYFBMap(cell: Vec2): void {
    this.initEvent();
    this.standsOn = SYFBM.I.getMySite();
    const MapId = SYFBM.I.getMapId();
    const here = MapData.I.currentMap?.MapId;
    if (here && here !== MapId) this._oldMapId = here;
    RoleM.I.d.MapX = cell.x;
    RoleM.I.d.MapY = cell.y;
    MapMgr.I.approach.resetAutoFightAimID();
    const change = () => {
      this.changeMap(MapId, cell);
      SYFBM.I.setOtherActive(false);
      showLoading();
    };
    if (MapMove.I.isMove) {
      MapMove.I.moveStop();
      this._timeout = TaskQueue.I.setTimeout(change, AFTER_STOP_MS);
    } else change();
    MapCfg.I.settingIsShowShadow = false;
  }

  /** The game server knows nothing of the dungeon's map: the client goes there by itself. */
  private changeMap(MapId: number, { x: X, y: Y }: Vec2): void {
    E.I.onNE(ProtoId.S2CChangeMap_ID, new Msg.S2CChangeMap({ MapId, X, Y, Tag: 0 }));
  }

  private initData(): void {
    if (this.isReady || MapCfg.I.currentMap?.InstanceType !== MapType.SYFB) return;
    MapCfg.I.isEnterSYFBMap = true;
    this._isLock = false;
    this.setMeRoleInfo();
    this.view.begin();
    MapMgr.I.players.hideNotVMPlayer(true);
    this.onUpdateMoveTime();
    this.onReviveTimeChange();
    this.onMapDataComplete();
    this.showGuide();
    this.sendSitePlayersInfo();
  }

  /** What has arrived while the map was loading is put down now. */
  private onMapDataComplete(): void {
    this.talkers.initMapNpc();
    this.boss.setBossToMap(SYFBM.I.boss.isRefreshing());
    this.onSiteChange();
    E.I.onE(EId.On_SYFB_INIT_MAP_DATA);
  }

  /** @param keepsMap whoever leads the player out of the domain changes the map */
  exitSYFBMap(keepsMap = false): void {
    const wasHere = this.isReady;
    MapCfg.I.isEnterSYFBMap = false;
    this.clearMapData();
    if (keepsMap || !wasHere) return;
    const { Relive_X = 0, Relive_Y = 0 } = Config.I.Cfg_Map_Data[this._oldMapId] ?? {};
    MapMgr.I.approach.resetAutoFightAimID();
    MapMove.I.moveStop(MapMove.I.roleCellSerial);
    TaskQueue.I.setTimeout(() => this.changeMap(this._oldMapId, v2(Relive_X, Relive_Y)), BACK_MS);
  }

  private clearMapData(): void {
    this.resetMeRoleInfo();
    this.removeEvent();
    this.crowd.removeAllPlayer();
    this.boss.clear();
    this.talkers.clear();
    this.fini();
    MapMgr.I.players.hideNotVMPlayer(false);
    MapCfg.I.settingIsShowShadow = true;
    this.signs.clearAllGuideAnim();
    this.view.clearWinMoveState();
    SYGuideM.I.closeGuide();
  }

  /** Ends what would act after the visit. */
  private fini(): void {
    for (const timer of [this._timeout, this._teviveTimer]) TaskQueue.I.clearTimeout(timer);
    this._timeout = this._teviveTimer = this.next_move_pos = this._map_start_point = null;
    this.is_revive = this._isLock = false;
    this.move_wait_time = this.standsOn = 0;
    this.hideTouchMask();
    for (const node of [this._guideNode, this._NotMoveEffNode, this._myPosAni]) if (isValid(node)) node.destroy();
    this._guideNode = this._NotMoveEffNode = this._myPosAni = null;
  }

  // The own role

  /** In the dungeon everybody is one of two plain figures. */
  private setMeRoleInfo(): void {
    const figure = MapMove.I.meRole;
    this.meRole = figure;
    if (!figure) return;
    const sex = Config.I.Cfg_Job_Data[RoleM.I.d.RoleId - 1]?.Sex ?? 1;
    RoleM.I.d.Shenyu_FBSkikId = sex;
    figure.scale = (Config.I.Cfg_SY_Model_Data[sex]?.Scale ?? 100) / 100;
    figure.walking.clearMoveState();
    figure.marks.SArrow();
    const facing = SYFBM.I.sites.getBossDir(figure.roleCellSerial);
    figure.refreshAnima(CfgPse.I.getRoleSkinResID().roleResID, ACTION_RES_TYPE.ROLE, facing);
    figure.playAction(ACTION_TYPE.STAND, facing);
    this.roleAttrChange();
  }

  /** The role is dressed anew with every change. Here it has no titles nor badge and, like all others, a side. */
  private roleAttrChange(): void {
    const figure = this.meRole;
    if (!figure || !this.isReady) return;
    figure.plates.showHideTitle(false);
    if (figure.plates.vipTitleBox) figure.plates.vipTitleBox.active = false;
    const { txtFam } = figure.plates;
    if (txtFam?.$Label && ShenYM.I.isNYStage()) {
      txtFam.$Label.string = ShenYM.I.getCampName();
      txtFam.active = true;
    }
  }

  private resetMeRoleInfo(): void {
    const figure = this.meRole;
    this.meRole = null;
    RoleM.I.d.Shenyu_FBSkikId = 0;
    if (!isValid(figure)) return;
    figure.scale = MapCfg.I.SCALE;
    figure.marks.HArrow();
    figure.marks.HTipsNode();
    figure.plates.showHideTitle(true);
    figure.plates.uptVipTit();
    figure.walking.clearMoveState();
    figure.marks.setInvincible(false);
    figure.plates.famName = '1';
    figure.refreshAnima(CfgPse.I.getRoleSkinResID().roleResID, ACTION_RES_TYPE.ROLE);
  }

  /** The cell under the own figure, which changes all the way while it walks. */
  private getMePos(): Vec2 {
    const corner = MapCfg.I.getPosByPix(0, 0);
    const { x = 0, y = 0 } = this.meRole ?? {};
    return v2((x - corner.x) / MAP_CONFIG.cellBlockX, (corner.y - y) / MAP_CONFIG.cellBlockY);
  }

  /** The map node walks the role elsewhere, and must know where it is when it takes over again. */
  private resetMyWinPos(): void {
    if (!this.meRole) return;
    MapMove.I.roleCellSerial = { ...this.meRole.roleCellSerial };
    MapMove.I.roleMapMovePosition = this.meRole.position;
  }

  // The view

  private onTouchBegan(): void {
    this._map_start_point = this.view.winCenterPos;
  }

  private onTouchMoved(touch: TouchEvent): void {
    if (!this._isLock && this._map_start_point) this.view.drag(touch.getDelta());
  }

  private onTouchEnded(touch: TouchEvent): void {
    const began = this._map_start_point;
    this._map_start_point = null;
    const scene = SceneMap.I?.node;
    if (!began || !scene || this._isLock || this.view.isScrolling) return;
    const now = this.view.winCenterPos;
    const isMoveMap = Math.abs(now.x - began.x) > TAP_SLOP || Math.abs(now.y - began.y) > TAP_SLOP;
    if (isMoveMap || distance(touch.getStartLocation(), touch.getLocation()) > SWIPE) return;
    const { x, y } = scene.toLocal(touch.getLocation());
    const middle = MapMove.I.SceneCenterCellSerial;
    const { cellBlockX, cellBlockY } = MAP_CONFIG;
    this.onClickMap(v2(middle.x + Math.floor(x / cellBlockX), middle.y - Math.ceil(y / cellBlockY)));
  }

  private onToucheCanceled(): void {
    this._map_start_point = null;
  }

  winMoveToByPos(cell: Vec2, arrived?: () => void): void {
    this.view.winMoveToByPos(cell, arrived);
  }

  private onWinMove(cell: Vec2): void {
    if (!this._isLock) this.winMoveToByPos(cell);
  }

  private onLateUpdate(): void {
    if (!this.isReady) return;
    this.view.tick(this.isWalking, this.getMePos());
    this.resetMyWinPos();
    if (this.currentFrameResetNum++ < frameResetZNum) return;
    this.currentFrameResetNum = 0;
    this.onUpdateMoveTime();
    this.checkPlace();
    this.crowd.doFbActions();
    this.showMyPosEff(
      distance(this.getMePos(), MapMove.I.SceneCenterCellSerial) * MAP_CONFIG.cellBlockX > stage.size.width,
    );
  }

  // Moves

  isCanOper(): boolean {
    const phase = ShenYM.I.getSYFBStage();
    const refusal = PREPARES.includes(phase)
      ? '准备期间不可移动'
      : IS_OVER.includes(phase)
        ? `${SYFBM.I.getFbName()}已结束`
        : this.is_revive && '补充兵力中，无法移动';
    if (refusal) MsgToast.ShowWithColor(refusal);
    return !refusal;
  }

  /** A wish to go to the site of that cell. Nothing else is heard until the server has answered. */
  onClickMap(cell: Vec2): void {
    if (!this.isCanOper() || this.move_wait_time > 0 || this.isWalking || this.next_move_pos) return;
    const { sites } = SYFBM.I;
    const site = sites.getIdByPos(cell.x, cell.y);
    const own = SYFBM.I.getMyFBGrid();
    if (!site || own?.getMoveTime(site) === undefined) return;
    if (!ShenYN.I.c_C2JSZZoneMove(site)) return;
    this.next_move_pos = sites.getMoveToCell(site, sites.getFBGrid(site)?.type === FBGridType.Boss ? FROM_BOSS : 0);
  }

  private onMoveResult(answer: J2CSZZoneMove, cancelled: boolean): void {
    const goal = this.next_move_pos;
    this.next_move_pos = null;
    if (cancelled || !goal) {
      this.checkStage();
      return;
    }
    const left = (answer.player?.MovingEndTime ?? 0) - ShenYM.I.getSYServerTime();
    doPlayerMove(goal, this.meRole, left > 0 ? left : SYFBM.I.getMoveCD(), () => this.playerMoveEnd(answer));
    this.checkStage();
    if (this._isLock) return;
    this.winMoveToByPos(this.getMePos(), () => this.view.follow(this.meRole?.walking.sfSpeed || MAP_CONFIG.speed));
  }

  private playerMoveEnd({ TargetSite }: J2CSZZoneMove): void {
    if (!this.isReady) return;
    this.standsOn = TargetSite;
    E.I.onE(EId.On_SYFB_PlayerMoveEnd);
    this.sendSitePlayersInfo();
    this.view.clearWinMoveState();
    if (SYFBM.I.isOnBossSite() && this.meRole) {
      this.meRole.playAction(ACTION_TYPE.STAND, SYFBM.I.sites.getBossDir(this.meRole.roleCellSerial));
      SYFBM.I.setRoleMoveState(FB_MOVE_STATE.Normall);
    }
    this.checkStage();
  }

  private sendSitePlayersInfo(): void {
    SYFBN.I.c_C2JSZZonePlayers();
  }

  /** The seconds until the next walk, which the arrows over the neighbours show. */
  private onUpdateMoveTime(): void {
    const wait = Math.max(0, SYFBM.I.MoveEndTime - ShenYM.I.getSYServerTime());
    if (wait === this.move_wait_time) return;
    this.move_wait_time = wait;
    if (!this.isWalking) this.checkStage();
    if (wait === 0) E.I.onE(EId.On_SYFB_MoveCoolingComplete);
  }

  private onFBStageChange(): void {
    this.checkStage();
  }

  /** Whether the role may set out, as signs, arrows and the mark over its head tell. */
  private checkStage(): void {
    if (!this.isReady) return;
    const isFighting = [SYFBStage.GQ, SYFBStage.TG].includes(ShenYM.I.getSYFBStage());
    const isFree = isFighting && !this.is_revive && !this.isWalking && !this.next_move_pos;
    const { Normall, SCDING, SQW } = FB_MOVE_STATE;
    SYFBM.I.setRoleMoveState(isFree ? (this.move_wait_time > 0 ? SCDING : SQW) : Normall);
    const own = SYFBM.I.getMyFBGrid();
    for (const id of SYFBM.I.sites.site_ids) {
      const site = SYFBM.I.sites.getFBGrid(id);
      if (isFree && site && own?.isCanMove(id)) this.signs.newGridSyfbZyNode(site, this.move_wait_time);
      else this.signs.updateNodeZy(id, false);
    }
  }

  private onRoleMoveState(state: FB_MOVE_STATE): void {
    const figure = this.meRole;
    if (!figure || !this.isReady) return;
    const isAtBoss = SYFBM.I.isOnBossSite();
    const tip = { [FB_MOVE_STATE.Normall]: '', [FB_MOVE_STATE.SQW]: 'qianwang', [FB_MOVE_STATE.SCDING]: 'ydz' }[state];
    this.showNotMoveEff(state === FB_MOVE_STATE.SCDING && !isAtBoss);
    if (tip && !isAtBoss) figure.marks.STipsNode(TIP + tip, tip);
    else figure.marks.HTipsNode();
    if (state === FB_MOVE_STATE.SQW) this.signs.refreshGuidesBySiet(SYFBM.I.getMySite());
    else this.signs.hideAllGuides();
  }

  /** The ring under a role that may not go yet. */
  private showNotMoveEff(isShown: boolean): void {
    const figure = this.meRole;
    if (isShown && figure && !isValid(this._NotMoveEffNode)) {
      const holder = new Node('halt');
      const ring = new AiaCom(RING.id, ACTION_RES_TYPE.CRICLE);
      ring.scale = RING.scale * figure.scale;
      holder.addChild(ring);
      holder.y = RING.y;
      figure.addChild(holder, RING.order);
      this._NotMoveEffNode = holder;
    }
    if (isValid(this._NotMoveEffNode)) this._NotMoveEffNode.active = isShown;
  }

  // Defeats

  private onReviveTimeChange(): void {
    const isRefilling = SYFBM.I.isRefilling();
    const isNew = isRefilling && !this.is_revive;
    this.is_revive = isRefilling;
    this.meRole?.marks.setInvincible(isRefilling);
    if (isNew) this.onReviveToWin();
    this.checkStage();
  }

  private onReviveEnd(): void {
    this.onReviveTimeChange();
  }

  /** The server has sent the role to another site without a walk. */
  private checkPlace(): void {
    const site = SYFBM.I.getMySite();
    if (!site || site === this.standsOn || this.isWalking || this.next_move_pos) return;
    this.onReviveToWin();
    this.checkStage();
  }

  /** Puts the role on its site, and shows the player where that is. */
  private onReviveToWin(): void {
    const site = SYFBM.I.getMyFBGrid();
    const figure = this.meRole;
    if (!site || !figure) return;
    // The signs on show are those of the site before.
    SYFBM.I.setRoleMoveState(FB_MOVE_STATE.Normall);
    this._isLock = true;
    this.standsOn = site.ID;
    this.next_move_pos = null;
    const { x, y } = SYFBM.I.sites.getSiteRoundCell(site.ID);
    figure.walking.clearMoveState();
    figure.playAction(ACTION_TYPE.STAND);
    figure.resetMapPos(x, y);
    TaskQueue.I.clearTimeout(this._teviveTimer);
    this._teviveTimer = TaskQueue.I.setTimeout(() => {
      this._teviveTimer = null;
      this.view.clearWinMoveState();
      this.winMoveToByPos(v2(site.x, site.y), () => {
        this._isLock = false;
      });
    }, 0);
    this.sendSitePlayersInfo();
  }

  /** The site on which the server has the role is asked for again. */
  private onReLoginSuccess(): void {
    this.next_move_pos = null;
    SYFBN.I.c_C2JSZZoneEnter();
    this.sendSitePlayersInfo();
    SYFBM.I.sendPlayerInSiteNumber();
  }

  // Others

  private onSiteChange(): void {
    for (const site of SYFBM.I.sites.site_ids) this.crowd.addSiteAction(site);
  }

  /** Nobody stays on the boss's site. */
  private onShowBossViolent(): void {
    const site = SYFBM.I.sites.getBossSite();
    if (!site) return;
    this.boss.showViolent();
    SYFBM.I.clearPlayerInSite(site);
    this.crowd.clearRoboot(site, []);
    this.crowd.addSiteAction(site);
  }

  // Guides

  private showGuide(): void {
    const isOuter = ShenYM.I.getSYStage() === SYStage.WY;
    const tag = isOuter ? GuideTag.GQ : GuideTag.TG;
    if (!ShenYM.I.isNeedFBGuide(tag)) return;
    this._isLock = true;
    this.showTouchMask();
    this._timeout = TaskQueue.I.setTimeout(() => {
      SYGuideM.I.setDoing(true);
      SYGuideM.I.openGuide(isOuter ? GuideId.GQFB : GuideId.TGFB, () => {
        this._isLock = false;
        ShenYM.I.sendGuideState(tag);
        this.hideTouchMask();
        this.winMoveToByPos(this.getMePos());
      });
    }, GUIDE_MS);
  }

  /** Scrolls to a site, and hands over what a guide can point at there. */
  showSite(site: number, arrived: (node: Node) => void): void {
    this.showTouchMask();
    this.winMoveToByPos(SYFBM.I.sites.getPosBySite(site), () => {
      this.hideTouchMask();
      arrived(this.createGuideNode(site));
    });
  }

  private createGuideNode(site: number): Node {
    if (isValid(this._guideNode)) this._guideNode.destroy();
    const { x, y } = SYFBM.I.sites.gCentrePos(site);
    const node = new Node('guide');
    node.setContentSize(2 * SYFBM.I.sites.gMyRadius(site) * MAP_CONFIG.cellBlockX, 200);
    node.position = MapCfg.I.getPosByPix(x, y);
    MapCfg.I.actionLayer?.addChild(node, ABOVE_FIGURES);
    this._guideNode = node;
    return node;
  }

  /** Nothing can be tapped while the view is on its way. */
  private showTouchMask(): void {
    if (isValid(this.touchMask)) return;
    const mask = new Node('touchMask');
    mask.setContentSize(stage.size.width * 2, stage.size.height * 2);
    mask.addComponent(BlockTouches);
    GmMgr.I.guideUI.addChild(mask, -1);
    this.touchMask = mask;
  }

  private hideTouchMask(): void {
    if (isValid(this.touchMask)) this.touchMask.destroy();
    this.touchMask = null;
  }

  /** The button of the own position glows while the role is out of sight. */
  private showMyPosEff(isShown: boolean): void {
    const button = SYGuideM.I.getGuideBind(MY_POSITION);
    if (!isValid(button) || !button.active) return;
    if (isShown && !isValid(this._myPosAni)) {
      this._myPosAni = new Node('glow');
      button.addChild(this._myPosAni, -1);
      AiaCfg.I.showEffect(BUTTON_GLOW, this._myPosAni, 'loop');
    }
    if (isValid(this._myPosAni) && this._myPosAni.active !== isShown) this._myPosAni.active = isShown;
  }
}
