import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import type { Page } from '#s/com/v/PagedWindow';
import { RId } from '#s/m/redDot/RId';
import { SectWindow } from '#s/m/sect/v/SectWindow';
import { FamilyTab } from '../ids';

const hasFamily = () => Boolean(RoleM.I.d.FamilyId);

/** The family's window. Its first tab is the own family, or the list of those that can be joined. */
export class SFamPan extends SectWindow {
  protected get pages(): readonly Page[] {
    return [
      { prefabName: `p/m/sect/${hasFamily() ? 'SFam' : 'SFamList'}`, badge: RId.Sect_SignFam },
      { prefabName: 'p/m/sect/FMembe', badge: RId.Sect_SignFamMemb },
    ];
  }

  override init(opening: [tab?: number]): void {
    this.addE(EId.On_Sect_FamPan, () => this.changeTab());
    this.addE(RoleM.I.getAttrEId('FamilyId'), () => {
      this.drop(FamilyTab.home);
      this.changeTab();
    });
    super.init(opening);
  }

  /** A page that is there already refreshes itself when it is shown. */
  override changeTab(wanted: number = FamilyTab.home): void {
    this.winframe.showTab(FamilyTab.members, hasFamily());
    super.changeTab(hasFamily() ? wanted : FamilyTab.home);
  }
}
