import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { RId } from '#s/m/redDot/RId';
import { ClaM } from '../ClaM';
import { ClanPage } from '../ids';

const duePage = () => (RoleM.I.d.FTId ? ClanPage.own : ClanPage.list);

/** The clan window: the own team, or for a player without one the list of teams. */
export class ClaPan extends PagedWindow {
  static Show(): void {
    UIMgr.I.showWindowFrameBig<ClaPan>({ prefabName: UI_PH.ClaPan });
  }

  protected readonly pages = [
    { prefabName: 'p/m/claWar/ClWrDt', badge: RId.FT_Tab_Red, isBuiltAnew: true },
    { prefabName: 'p/m/claWar/ClWrLt', isBuiltAnew: true },
  ];

  private shown = -1;

  override init(): void {
    ClaM.I.MaxMember = Number(ClaM.I.gCfg('MembersLimit'));
    this.addE(EId.On_RoleAttr_Change, this.follow);
    super.init([]);
  }

  /** Only one page fits the player at a time, whichever is asked for. */
  override changeTab(): void {
    const page = duePage();
    if (page === this.shown) return;
    this.shown = page;
    for (const tab of this.pages.keys()) this.winframe.showTab(tab, tab === page);
    super.changeTab(page);
  }

  private follow(): void {
    if (duePage() === this.shown) return;
    this.changeTab();
    Views.ClCrTm.I?.colse();
  }
}
