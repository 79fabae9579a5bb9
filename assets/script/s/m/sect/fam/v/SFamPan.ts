import type { Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { FamilyTab } from '../ids';

const hasFamily = () => Boolean(RoleM.I.d.FamilyId);

/** The family's window. Its first tab is the own family, or the list of those that can be joined. */
export class SFamPan extends WinBig {
  tabs: Node[] = [];

  /** By tab, the layout that its holder has been given. */
  private readonly shown: string[] = [];

  override init([tab]: [tab?: number]): void {
    RedDot.Add(RId.Sect_SignFam, this.winframe.btns[FamilyTab.home]);
    RedDot.Add(RId.Sect_SignFamMemb, this.winframe.btns[FamilyTab.members]);
    this.addEach([EId.On_Sect_FamPan, RoleM.I.getAttrEId('FamilyId')], this.showFirst);
    this.changeTab(tab);
  }

  /** A page that is there already refreshes itself when it is shown. */
  override changeTab(wanted = 0): void {
    const tab = wanted === FamilyTab.members && hasFamily() ? FamilyTab.members : FamilyTab.home;
    const prefabName = `p/m/sect/${hasFamily() ? ['SFam', 'FMembe'][tab] : 'SFamList'}`;
    this.winframe.showTab(FamilyTab.members, hasFamily());
    for (const [index, holder] of this.tabs.entries()) holder.active = index === tab;
    super.changeTab(tab);
    if (this.shown[tab] === prefabName) return;
    this.shown[tab] = prefabName;
    this.tabs[tab].clearChildren();
    UIMgr.I.createUi({
      prefabName,
      parent: this.tabs[tab],
      callFunc: (page) => this.shown[tab] === prefabName || page.destroy(),
    });
  }

  private showFirst(): void {
    this.changeTab(FamilyTab.home);
  }
}
