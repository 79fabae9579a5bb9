import { type Node, v2 } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { ClaM } from '../ClaM';
import { ClanPage } from '../ids';

const LAYOUTS = ['p/m/claWar/ClWrDt', 'p/m/claWar/ClWrLt'];

const duePage = () => (RoleM.I.d.FTId ? ClanPage.own : ClanPage.list);

/** The clan window: the own team, or for a player without one the list of teams. */
export class ClaPan extends WinBig {
  static Show(): void {
    UIMgr.I.showWindowFrameBig<ClaPan>({ prefabName: UI_PH.ClaPan });
  }

  pages: Node[] = [];

  private shown = -1;

  override init(): void {
    ClaM.I.MaxMember = Number(ClaM.I.gCfg('MembersLimit'));
    RedDot.Add(RId.FT_Tab_Red, this.winframe.btns[ClanPage.own], v2(60, 30));
    this.addE(EId.On_RoleAttr_Change, this.follow);
    this.changeTab();
  }

  /** Only one page fits the player at a time, whichever is asked for. */
  override changeTab(): void {
    const page = duePage();
    super.changeTab(page);
    if (page === this.shown) return;
    this.shown = page;
    for (const [index, holder] of this.pages.entries()) {
      holder.active = index === page;
      holder.clearChildren();
      this.winframe.showTab(index, index === page);
    }
    const parent = this.pages[page];
    const callFunc = (node: Node) => (page !== this.shown || parent.childrenCount > 1) && node.destroy();
    UIMgr.I.createUi({ prefabName: LAYOUTS[page], parent, callFunc });
  }

  private follow(): void {
    if (duePage() === this.shown) return;
    this.changeTab();
    Views.ClCrTm.I?.colse();
  }
}
