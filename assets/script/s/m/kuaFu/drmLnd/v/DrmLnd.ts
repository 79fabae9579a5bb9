import { type Node, type Toggle, v2 } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { LockMark } from '#s/com/LockMark';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { loopOn } from '#s/uts/loopingSheet';
import type { IllusionChapter, S2CGetIllusionsByTabId, S2CIllusionData, S2CIllusionMyTeam } from '#types/proto';
import { HubPage } from '../../v/HubPage';
import { DrmLndM, noFight } from '../DrmLndM';
import { DrmLndN } from '../DrmLndN';
import { ChapterState, KIND_TABS, type Place, placeOf, typeBadge } from '../ids';
import { DLLtIt } from './DLLtIt';
import { DmLdCl } from './DmLdCl';

const KIND_BADGES = [RId.HJ_Tab_3, RId.HJ_Tab_2, RId.HJ_Tab_1, RId.HJ_Tab_4];
const LEVELS = [1, 2, 3];

const firstTypeOf = (tabId: number) => Config.I.Cfg_IllusionType[DrmLndM.I.getHJType(tabId, 1)];

/** The dream land's page: kinds, difficulties and chapters, or one chapter's checkpoints. */
export class DrmLnd extends HubPage {
  tabArr: Toggle[] = [];
  /** By level. */
  LvBtns: Node[] = [];
  RTTip2!: Node;
  RTTip3!: Node;
  currLvEff!: Node;
  sv!: List;
  cntBox!: Node;

  private listDt: IllusionChapter[] = [];
  private currTabId = 0;
  private openType = 0;
  /** The type that was asked for last; a reply for another one comes too late. */
  private instType = 0;
  private place: Place = [0, 0, 0];
  /** What the player looks at. Records come in any order, and only fill it. */
  private isInChapter = false;
  private GKCpt: DmLdCl | null | 'loading' = null;

  override onLoad(): void {
    for (const [index, { node }] of this.tabArr.entries()) {
      const kind = firstTypeOf(KIND_TABS[index]);
      node.active = kind?.Open === 1;
      RedDot.Add(KIND_BADGES[index], node);
      if (kind) LockMark.Add(kind.FuncId, node);
    }
    loopOn(this.currLvEff, 'e/drmLnd/ui_8204');
    this.addE(EId.On_HJ_LevelState, this.lvState);
    this.addE(EId.On_HJ_UptIllusionData, this.uptList);
    this.addE(EId.On_HJ_ShowGK, (type, chapterId) => this.showGk(type, chapterId, 0));
    this.addE(EId.On_HJ_UptMyTeam, this.myTeam);
  }

  override stData(tab: number, levelIndex: number): void {
    const model = DrmLndM.I;
    const tabId = KIND_TABS.slice(tab).find((id) => {
      const row = firstTypeOf(id);
      return row?.Open && OpenLmtM.isOpen(row.FuncId);
    });
    if (!tabId) return;
    if (levelIndex >= 0) this.openType = model.getHJType(tabId, levelIndex + 1);
    this.openType = model.fgtMsg.HJType || this.openType;
    this.tabTog(tabId);
  }

  onKind(toggle: Toggle): void {
    this.openType = 0;
    this.tabTog(KIND_TABS[this.tabArr.indexOf(toggle)]);
  }

  reqByType(level: number): void {
    if (level === 2 && this.RTTip2.active) MsgToast.ShowWithColor('通关普通难度解锁');
    else if (level === 3 && this.RTTip3.active) MsgToast.ShowWithColor('通关困难难度解锁');
    else {
      this.instType = DrmLndM.I.getHJType(this.currTabId, level);
      DrmLndN.I.c_ZJData(this.instType);
      DrmLndN.I.c_MyTeam();
    }
  }

  renderRow(item: Node, index: number): void {
    item.need('', DLLtIt).setDt(this.listDt[index]);
  }

  override start(): void {
    for (const level of LEVELS) UIMgr.I.clk(this.LvBtns[level], () => this.chooseLevel(level), this);
    // A group tells only of another tab; the lit one leads back from a chapter.
    for (const toggle of this.tabArr)
      toggle.node.on('touchend', () => this.isInChapter && toggle.isChecked && this.onKind(toggle), this);
  }

  /** A locked difficulty leaves everything as it is. */
  private chooseLevel(level: number): void {
    this.reqByType(level);
    if (this.instType === DrmLndM.I.getHJType(this.currTabId, level)) this.isInChapter = false;
  }

  private tabTog(tabId: number): void {
    if (OpenLmtM.CalcLimit(firstTypeOf(tabId)?.FuncId ?? 0)) {
      this.currTabId = tabId;
      this.isInChapter = false;
      this.currLvEff.active = false;
      DrmLndN.I.c_staByTabId(tabId);
      for (const level of LEVELS) {
        const type = DrmLndM.I.getHJType(tabId, level);
        this.LvBtns[level].active = type > 0;
        if (type) RedDot.Add(typeBadge.tab(type), this.LvBtns[level], v2(64, 20));
      }
    }
    for (const [index, toggle] of this.tabArr.entries()) toggle.setSilently(KIND_TABS[index] === this.currTabId);
  }

  private lvState({ TabId, States }: S2CGetIllusionsByTabId): void {
    if (TabId !== this.currTabId) return;
    const levelOf = (type: number) => DrmLndM.I.typeToLv(TabId, type);
    const unlocked = States.filter(({ State }) => State).map(({ IllusionType }) => levelOf(IllusionType));
    this.RTTip2.active = !unlocked.includes(2);
    this.RTTip3.active = !unlocked.includes(3);
    this.reqByType(levelOf(this.openType) || Math.max(1, ...unlocked));
  }

  private uptList({ IllusionType }: S2CIllusionData): void {
    const row = Config.I.Cfg_IllusionType[IllusionType];
    if (!row || IllusionType !== this.instType) return;
    this.currLvEff.active = Boolean(this.LvBtns[row.Level]?.active);
    this.currLvEff.x = this.LvBtns[row.Level]?.x ?? 0;
    for (const level of LEVELS) this.LvBtns[level].opacity = level === row.Level ? 255 : 140;
    this.showArea();
    if (this.node.activeInHierarchy && !this.isInChapter) Views.KuaFu.I?.uptTItle(row.Name);
    this.listDt = DrmLndM.I.getZJData(IllusionType);
    this.sv.numItems = this.listDt.length;
    const open = this.listDt.findIndex((each) => [ChapterState.open, ChapterState.begun].includes(each.ChapterState));
    this.sv.scrollTo(Math.max(0, open), 0);
  }

  private showArea(): void {
    this.sv.node.active = !this.isInChapter;
    this.cntBox.active = this.isInChapter;
  }

  private showGk(...place: Place): void {
    this.place = place;
    this.isInChapter = true;
    this.showArea();
    if (this.GKCpt instanceof DmLdCl) this.GKCpt.refresh(...place);
    if (this.GKCpt) return;
    this.GKCpt = 'loading';
    const callFunc = (node: Node) => {
      this.GKCpt = node.need('', DmLdCl);
      this.GKCpt.init();
      this.GKCpt.refresh(...this.place);
    };
    UIMgr.I.createUi({ prefabName: 'p/m/kuafu/drmLnd/com/DmLdCl', parent: this.cntBox, callFunc });
  }

  private myTeam(own: S2CIllusionMyTeam): void {
    const model = DrmLndM.I;
    if (Views.DrLdDt.I || !this.node.activeInHierarchy) return;
    const { fgtRstOpenGKView: isBack, fgtMsg: last } = model;
    if (own.Team?.TeamId) this.showGk(...placeOf(own));
    else if (isBack && (model.getZJDt(last.HJType, last.ChapterId)?.ChapterState ?? 0) > ChapterState.unmet)
      this.showGk(last.HJType, last.ChapterId, last.CheckPointId);
    model.fgtRstOpenGKView = false;
    if (isBack) model.fgtMsg = noFight();
  }
}
