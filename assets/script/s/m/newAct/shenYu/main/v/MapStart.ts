import { Node } from '#engine';
import { CouldAni } from '#m/map/CouldAni';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { LobUI } from '#s/m/main/LobUI';
import { SYDTN } from '../../../honrFm/SYDTN';
import { SYFBM } from '../../dungeon/SYFBM';
import type { GridInfo } from '../../GridInfo';
import { isCanShowOper } from '../../gridRules';
import { autoShowSYHD, showAltrLv, showSYAltr, showSYCity, showSYOpen } from '../../openers';
import { ShenYM } from '../../ShenYM';
import { ShenYN } from '../../ShenYN';
import { GuideId, GuideTag, OperType } from '../../SYConfig';
import { SyMapM } from '../../SyMapM';
import { SYFBStage, SYStage } from '../../stages';
import { SYGuideM } from '../../syGuide/SYGuideM';
import { MapOrder } from '../mapOrders';
import type { SYMap } from './SYMap';

const OVERLAY = 'p/m/newAct/shenYu/SYGuideUI';
/** Taps without the overlay after which the inner domain's guide comes back. */
const LOST_TAPS = 10;
const PRELOAD_MS = 200;
/** The hand is also away for a moment between two steps. */
const HAND_IS_LOST_AFTER_SECONDS = 3;
const BOSS_OVER_MS = 1000;
const HIDDEN_AFTER_LOGIN_MS = 500;

/** How the domain's map begins: with the first visit's guide, with that of the inner domain, or in normal play. */
export class MapStart {
  /** The real map is shown, and nothing leads the player. */
  isPlaying = false;
  private guide_ny_clickd_count = 0;
  private touchNode: Node | null = null;
  private secondsWithoutHand = 0;

  constructor(private readonly map: SYMap) {}

  show(): void {
    const domain = ShenYM.I;
    if (domain.isNeedGuide) this.showGuide();
    else if (domain.isNeedGuideNY) this.showGuideNY();
    else this.showNormall();
  }

  private showControls(isShown: boolean): void {
    const lobby = LobUI.I;
    if (lobby) lobby.UIOther.active = isShown;
    lobby?.showUIChatActive(isShown);
    // The login ends only when the controls of the head layer have started.
    const isLoggingIn = Boolean(GmMgr.I.loginUI);
    GmMgr.I.headUI.active = isShown || isLoggingIn;
    if (!isShown && isLoggingIn)
      this.map.after(HIDDEN_AFTER_LOGIN_MS, () => this.isPlaying || this.showControls(false));
  }

  /** Whoever is called away from a guide finds the lobby, and the controls of every other scene, as they were. */
  leave(): void {
    if (GmMgr.current && !this.isPlaying) this.showControls(true);
  }

  // The first visit

  /** A tap on it is a tap on the cell of the present step. */
  getGuideGridNode(block?: number): Node {
    this.touchNode ??= this.makeTouchNode();
    const grid = block === undefined ? undefined : this.map.getGridInfo(block);
    if (grid) this.touchNode.position = this.map.gridPosToMapPos(grid.pos);
    this.touchNode.active = true;
    return this.touchNode;
  }

  private makeTouchNode(): Node {
    const node = new Node('GuideGrid');
    const { width, height } = SyMapM.I.getTileSize();
    node.setContentSize(width, height);
    this.map.addUserNode(node, MapOrder.guide);
    UIMgr.I.clk(
      node,
      () => {
        const block = this.stepCell();
        if (block !== undefined) this.map.on_grid_clicked(block);
      },
      this,
    );
    return node;
  }

  private stepCell = (step = SYGuideM.I.getSYStepId()) => ShenYM.I.getGuideGridIndex(step);

  private showStep(step: number): boolean {
    return SYGuideM.I.showGuide(step, this.getGuideGridNode(this.stepCell(step)));
  }

  private showGuide(): void {
    const map = SyMapM.I;
    this.map.roles.updateStandRole();
    this.showControls(false);
    SYGuideM.I.clearSYStepId();
    const own = map.getMyBlock();
    this.map.city_grid_info = this.map.getGridInfo(own) ?? null;
    map.addMyBlock(own);
    this.map.onUpdateCampFlag([own, map.getCurCenterBlock()]);
    this.map.moveMapToFindCenterGrid(map.getTlByIndex(map.getCurCenterBlock()));
    this.showStep(GuideId.Self);
    this.map.after(PRELOAD_MS, () => this.loadRealMap());
    this.map.every(1000, () => this.watchHand());
  }

  /** A step goes with its window, when a fight elsewhere sweeps it away. Until the guide's end there is no other way out. */
  private watchHand(): void {
    const { defaultUI, topUI } = GmMgr.I;
    const isBusy =
      SYGuideM.I.shown !== null ||
      RoleM.I.isFighting ||
      this.map.is_show_occupy_effect ||
      [defaultUI, topUI].some(({ children }) => children.some(({ active }) => active));
    this.secondsWithoutHand = ShenYM.I.isNeedGuide && !isBusy ? this.secondsWithoutHand + 1 : 0;
    if (this.secondsWithoutHand < HAND_IS_LOST_AFTER_SECONDS) return;
    this.secondsWithoutHand = 0;
    this.findHand();
  }

  private findHand(): void {
    const guide = SYGuideM.I;
    const step = guide.getSYStepId();
    const altar = this.map.getGridInfo(this.stepCell(GuideId.AltrLvPet1) ?? 0);
    if (this.stepCell(step) !== undefined) this.showStep(step);
    else if (step === GuideId.SYAltrJingong && altar) showSYAltr(altar.index, altar.gid, OperType.Capture);
    else if (step > GuideId.SYAltrJingong && step < GuideId.AltrLvPet1 && altar) {
      guide.goBackTo(GuideId.SYAltrJingong);
      showAltrLv(altar.index, altar.gid);
    } else {
      // The button lay in the menu of the cell of the step before.
      this.map.hideOper();
      guide.goBackTo(step - 1);
      this.showStep(step - 1);
    }
  }

  /** By the guide's end the real map is there. */
  private loadRealMap(): void {
    const domain = ShenYM.I;
    const map = SyMapM.I;
    const file = map.getGodSceneConfig(domain.getTermId(), domain.getNewSyStage())?.ResId;
    if (!file || map.getMapTmxAsset(file)) return;
    ResMgr.I.getTmx(`i/m/newAct/shenYu/map/${file}`, (asset) => map.setMapTmxAsset(file, asset), this.map);
  }

  checkGuideClick(grid: GridInfo): 'Return' | 'Normall' | 'Guide' {
    const domain = ShenYM.I;
    const map = SyMapM.I;
    const guide = SYGuideM.I;
    if (!domain.isNeedGuide) return domain.isNeedGuideNY ? this.countLostTap() : 'Normall';
    const step = guide.getSYStepId();
    const isStepCell = grid.index === this.stepCell(step) && grid.index !== this.map.cur_show_oper_index;
    if (this.map.is_show_occupy_effect || !isStepCell) return 'Return';
    const judged = (grid.main_index && this.map.getGridInfo(grid.main_index)) || grid;
    if (step < GuideId.Gress1) {
      this.showStep(GuideId.Gress1);
      return 'Return';
    }
    if (!isCanShowOper(judged)) {
      if (step < GuideId.SY_1011) {
        map.updateGuideLastAwardTime();
        this.map.updateOneBuilding(map.getCurCenterBlock());
        this.showStep(GuideId.SY_1011);
      }
      return 'Return';
    }
    if (step === GuideId.SY_1013) domain.sendGuideOver();
    return 'Guide';
  }

  private countLostTap(): 'Guide' {
    const isShown = GmMgr.I.guideUI.getChildByName('SYGuideUI') !== null;
    this.guide_ny_clickd_count = isShown ? 0 : this.guide_ny_clickd_count + 1;
    if (this.guide_ny_clickd_count >= LOST_TAPS) {
      this.guide_ny_clickd_count = 0;
      this.showGuideNY();
    }
    return 'Guide';
  }

  /** The guide leads on when the figure has come to the land that it took. */
  landTaken(_grid: GridInfo): void {
    this.map.is_show_occupy_effect = false;
    if (ShenYM.I.isNeedGuide) this.showStep(SYGuideM.I.getSYStepId() + 1);
  }

  /** Somebody prays at the guide's altar. */
  buildingShown(block: number): void {
    const guide = SYGuideM.I;
    if (!ShenYM.I.isNeedGuide || guide.getSYStepId() >= GuideId.AltrLvPet1) return;
    if (SyMapM.I.getMinerId(block)) this.showStep(GuideId.AltrLvPet1);
  }

  fightOver(): void {
    if (ShenYM.I.isNeedGuide) LobUI.I?.showUIChatActive(false);
  }

  /** The real map of the stage takes the guide's place. */
  onSYGuideOver(): void {
    const domain = ShenYM.I;
    const stage = domain.getSYStage() as SYStage;
    domain.setSYStage(-1);
    this.showControls(true);
    SYGuideM.I.closeGuide();
    E.I.onE(EId.On_SYMap_ChangeSYStage, stage);
    CouldAni.cover(this.map);
  }

  // The inner domain's guide

  guideNYShow(step: number): void {
    const block = this.stepCell(step);
    if (this.showStep(step) && block !== undefined) this.map.moveMapToFindCenterGrid(SyMapM.I.getTlByIndex(block));
  }

  showGuideNY(): void {
    if (ShenYM.I.isFighting) {
      this.map.change_state_fightend_callback = () => this.showGuideNY();
      this.map.cur_show_oper_index = 0;
      SyMapM.I.clearFightEndCallbak();
      return;
    }
    this.showControls(false);
    SYGuideM.I.clearSYStepId();
    ResMgr.I.getPrefab(
      OVERLAY,
      () => this.guideNYShow(GuideId.LKCtiy),
      this.map,
      null,
      () => {
        ShenYM.I.sendGuideState(GuideTag.NY);
        this.onSYGuideOver();
      },
    );
  }

  // Normal play

  private showNormall(): void {
    const domain = ShenYM.I;
    const map = SyMapM.I;
    this.isPlaying = true;
    ShenYN.I.c_C2JSZShenshouRewardInfo();
    this.map.roles.updateStandRole();
    this.showControls(true);
    if (!this.map.isMoveingMap()) this.map.moveMapToFindCenterGrid(map.getTlByIndex(map.getCurCenterBlock()));
    this.map.startCheckMapTileds();
    this.map.updateHead();
    this.map.run.getMeRole();
    if (domain.isFighting) this.map.change_state_fightend_callback = () => this.autoShowView();
    else this.autoShowView();
    if (domain.getSYStage() === SYStage.SY_OVER) SYDTN.I.c_C2SShenYuHallSeasonTop();
    this.showBossOver();
    this.map.sites.layAll();
  }

  /** How the dungeon ended that the player comes from. */
  private showBossOver(): void {
    const domain = ShenYM.I;
    const isOver = [SYFBStage.GQ_OVER, SYFBStage.TG_OVER].includes(domain.getSYFBStage());
    if (!domain.isNeedShowSyAtst || !isOver) return;
    domain.isNeedShowSyAtst = false;
    this.map.after(BOSS_OVER_MS, () => SYFBM.I.showBossOver());
  }

  /** The panels that greet the player, one after the other. */
  private autoShowView(): void {
    if (ShenYM.I.isNYStage()) showSYOpen();
    showSYCity();
    autoShowSYHD();
  }
}
