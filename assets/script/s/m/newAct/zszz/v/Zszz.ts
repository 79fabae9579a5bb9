import { loader, type Node, type Toggle } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { TimeSpanFormat3 } from '#m/uts/durations';
import { Now, NowS } from '#m/uts/serverClock';
import { DAY } from '#m/uts/timeUnits';
import { inGreen } from '#m/uts/tints';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { RedDot } from '#s/m/redDot/RedDot';
import { Stage, ZszzTab } from '../ids';
import { ZszzM } from '../ZszzM';
import { ZszzN } from '../ZszzN';

const BADGE_AT = { x: 50, y: 32 };
const PAUSE_MS = 1000;
const MISSED = '上仙未在报名阶段报名参赛，但仍可在淘汰赛期间参与竞猜玩法';

type Opening = [tab?: number, recordsTab?: number, zone?: number];

/** The window of the season tournament: the own competition, the zones, the own fights and the season's calendar. */
export class Zszz extends PagedWindow<Opening> {
  declare static readonly I: Zszz | null;

  /** A tab that may not be opened now gives way to the zones. A call within a second of the last one, dropped or not, is dropped. */
  static Show(tab: number = ZszzTab.own, recordsTab = 0, zone = 0): void {
    const model = ZszzM.I;
    const sinceLast = NowS() - model.shownAt;
    model.shownAt = NowS();
    if (sinceLast <= PAUSE_MS) return;
    const shown = mayShow(tab) ? tab : ZszzTab.zones;
    const args: Opening = [shown, recordsTab, zone];
    if (!Zszz.I) {
      UIMgr.I.showWindowFrameBig<Zszz>({ prefabName: 'p/m/newAct/zszz/Zszz', selectedIndex: shown }, ...args);
      return;
    }
    UIMgr.I.bringToFront(Zszz.I);
    Zszz.I.init(args);
    E.I.onE(EId.On_SubClose);
  }

  private _myRtTab = 0;
  private _RegionId = 0;

  protected readonly pages = ['ZSMyCp', 'FArea', 'ZSMyRt', 'WGame'].map((name) => ({
    prefabName: `p/m/newAct/zszz/${name}`,
  }));

  override onLoad(): void {
    this.addEach([EId.On_FIGHT_STAR, EId.On_ZszzClose], this.colse);
    this.addEach([EId.On_StateInfo, EId.On_CheckSignUp], this.checkActive);
    const badges = [EId.On_StateInfo, EId.On_S2CZSScoreRaceReceiveReward, EId.On_ScoreRaceInfo, EId.On_SignUp];
    const attributes = [RoleM.I.getAttrEId('ZhuShenGiveStar'), RoleM.I.getAttrEId('ZhuShenSessionAward')];
    this.addEach([...badges, EId.On_RegionRed, ...attributes], this.followBadges);
  }

  override start(): void {
    ZszzN.I.sendUserFlag();
    if (ZszzM.I.isBetweenSeasons && ZszzM.I.gZanRed()) ZszzN.I.sendRegionRed();
    this.followBadges();
    this.tsPop();
  }

  override init([tab, recordsTab, zone]: Opening): void {
    this._myRtTab = recordsTab || this._myRtTab;
    this._RegionId = zone || this._RegionId;
    this.changeTab(tab);
  }

  override changeTab(tab: number = ZszzTab.own): void {
    ZszzM.I.setZszzTab(tab);
    super.changeTab(tab);
  }

  override checkBtnDisplay(tab: number): boolean {
    return this.checkBtnClick(tab);
  }

  override checkBtnClick(tab: number): boolean {
    return loader.has('prefab', this.pages[tab].prefabName) && mayOpen(tab);
  }

  /** The records' tab that was asked for counts once. */
  protected override fill(page: Node, tab: number): void {
    Views.ZSMyCp.of(page)?.init(this._RegionId);
    Views.FArea.of(page)?.init();
    Views.ZSMyRt.of(page)?.init(this._myRtTab);
    if (tab === ZszzTab.records) this._myRtTab = 0;
  }

  /** A page whose tab has closed goes, and the zones take its place. */
  private checkActive(): void {
    for (const [tab, holder] of this.tabs.entries()) {
      const isAllowed = this.checkBtnClick(tab);
      this.winframe.showTab(tab, isAllowed);
      if (isAllowed || !holder.childrenCount) continue;
      this.drop(tab);
      this.changeTab(ZszzTab.zones);
    }
  }

  private followBadges(): void {
    this.drawBadges();
    ZszzM.I.checkMainRed();
  }

  private drawBadges(): void {
    const { btns } = this.winframe;
    RedDot.add1(btns[ZszzTab.own], BADGE_AT, ZszzM.I.isOwnRed());
    RedDot.add1(btns[ZszzTab.zones], BADGE_AT, ZszzM.I.isZoneRed());
  }

  /** Tells those who have missed the sign-up that they can still bet. */
  private tsPop(): void {
    const model = ZszzM.I;
    const { Final1Start = 0 } = model.getStateInfo() ?? {};
    if (!model.isOpen || model.isSignUp || model.gMState || model.stage === Stage.Join || model.isTaotai) return;
    const text = () => {
      const left = Final1Start - Now();
      return `${MISSED}\n距淘汰赛开始还有：${inGreen(TimeSpanFormat3(left, left >= DAY ? 'd天H时i分s秒' : 'H时i分s秒'))}`;
    };
    const options = {
      btnType: MsgBoxBtnType.Confirm,
      btnConfirm: { text: '知道了' },
      hasCheck: ({ isChecked }: Toggle) => (model.gMState = isChecked),
    };
    MsgBox.Show(text(), options, '', null, (box) => {
      if (Now() < Final1Start) box.label.string = text();
      else box.colse();
    });
  }
}

/** The rule of a tab. */
function mayOpen(tab: number): boolean {
  const { isOpen, isSignUp, stage } = ZszzM.I;
  if (tab === ZszzTab.own) return isOpen && (isSignUp || stage < Stage.Jifen1);
  if (tab === ZszzTab.records)
    return (isSignUp && stage >= Stage.Jifen1) || stage > Stage.Taotai2 || stage < Stage.Join;
  if (tab === ZszzTab.calendar) return stage < Stage.Over && Boolean(ZszzM.I.getStateInfo()?.SignUpStart);
  return true;
}

/** Outsiders are led to the zones while others compete. */
function mayShow(tab: number): boolean {
  const { isOpen, isSignUp, stage } = ZszzM.I;
  if (!isSignUp && stage >= Stage.Jifen1 && stage <= Stage.Taotai2) return false;
  return (isOpen || tab === ZszzTab.records) && mayOpen(tab);
}
