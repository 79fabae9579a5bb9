import { loader } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { GuideM } from '#s/m/guide/GuideM';
import { MATCH_PAGES, MatchTab } from '../hubTabs';

/** The match hub: one tab for each contest between players. */
export class MatchP extends PagedWindow {
  declare static readonly I: MatchP | null;

  static Show(tab: number = MatchTab.arena): void {
    if (!MATCH_PAGES[tab] || !OpenLmtM.CalcLimit(MATCH_PAGES[tab].opensWith)) return;
    const hub = MatchP.I;
    const options = { prefabName: 'p/m/arena/Arena', selectedIndex: tab, showSui: true };
    if (!hub) return void UIMgr.I.showWindowFrameBig<MatchP>(options, tab);
    UIMgr.I.bringToFront(hub);
    hub.changeTab(tab);
  }

  TabIndex = 0;

  protected readonly pages = MATCH_PAGES;

  override changeTab(tab = 0): void {
    this.TabIndex = tab;
    super.changeTab(tab);
  }

  override checkBtnDisplay(tab: number): boolean {
    const { opensWith, prefabName } = MATCH_PAGES[tab];
    return OpenLmtM.canShow(opensWith) && loader.has('prefab', prefabName);
  }

  override onClose(): void {
    GuideM.I.GuideDestroy([MATCH_PAGES[MatchTab.arena].opensWith]);
    super.onClose();
  }
}
