import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { GuideM } from '#s/m/guide/GuideM';
import { RId } from '#s/m/redDot/RId';
import { MarryFn, MarryTab, TAB_FUNCTIONS } from '../../ids';
import { MarryM } from '../../MarryM';
import { MarryN } from '../../MarryN';
import { say } from '../com/helpers';

const PAGES = [
  ['Marry', MarryFn.marry, RId.Marry_Sign_Mar],
  ['MRing', MarryFn.ring, RId.Marry_Sign_Ring],
  ['MToken', MarryFn.token, RId.Marry_Sign_XinW],
  ['MHouse', MarryFn.house, RId.Marry_Sign_House],
] as const;

/** The marriage window: the couple, ring, tokens and house. */
export class MarPan extends PagedWindow {
  static Show(tab = MarryTab.home, moreA = 0): void {
    UIMgr.I.showWindowFrameBig<MarPan>({ prefabName: UI_PH.MarPan }, tab, moreA);
  }

  /** The page is to open on its second view: the ring's GM view, or the tokens' grades. */
  private moreA = 0;

  protected readonly pages = PAGES.map(([name, opensWith, badge]) => ({
    prefabName: `p/m/marry/${name}`,
    opensWith,
    badge,
  }));
  private _tabIndex = MarryTab.home;

  override init([tab, moreA = 0]: [tab?: number, moreA?: number]): void {
    this.moreA = moreA;
    super.init([tab]);
    this.addEach([EId.On_Marry_Porpose, EId.On_Marry_PorNotify, EId.On_Marry_Divorce], () => this.showTabs());
    MarryN.I.CSAllWedToken();
  }

  override changeTab(tab = MarryTab.home): void {
    this._tabIndex = tab in PAGES && this.checkBtnClick(tab) ? tab : MarryTab.home;
    super.changeTab(this._tabIndex);
  }

  override checkBtnDisplay(tab: number): boolean {
    return tab === MarryTab.home || (MarryM.I.isBound() && TAB_FUNCTIONS[tab].every((id) => OpenLmtM.canShow(id)));
  }

  override checkBtnClick(tab: number): boolean {
    if (tab === MarryTab.home) return true;
    if (!MarryM.I.isBound()) {
      say('结缘后开启');
      return false;
    }
    const hasToken = tab === MarryTab.token && MarryM.I.TokenInfo.some(({ Gear, Level }) => Gear || Level);
    return hasToken || TAB_FUNCTIONS[tab].every((id) => OpenLmtM.CalcLimit(id));
  }

  /** Answers the opening call's wish once. */
  takeMoreA(): boolean {
    const { moreA } = this;
    this.moreA = 0;
    return moreA !== 0;
  }

  hide(): void {
    this.colse();
  }

  override onDestroy(): void {
    GuideM.I.GuideDestroy([MarryFn.marry]);
  }

  private showTabs(): void {
    for (const tab of PAGES.keys()) this.winframe.showTab(tab, this.checkBtnDisplay(tab));
    if (!this.checkBtnDisplay(this._tabIndex)) this.changeTab();
  }
}
