import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { FuncType } from '#s/m/grade/FuncType';
import { RId } from '#s/m/redDot/RId';
import { SwordTab } from '../ids';
import { SWORD_TABS, SwordM } from '../SwordM';

/** The sword-soul window: souls, synthesis, catalogue and formations. */
export class SwrdHM extends PagedWindow {
  static Show(tab: number = SwordTab.souls): void {
    UIMgr.I.showWindowFrameBig<SwrdHM>({ prefabName: UI_PH.SwrdHM, selectedIndex: tab }, tab);
  }

  protected readonly pages = [
    { prefabName: UI_PH.SwordH, opensWith: FuncType.SwordH, badge: RId.SwdJH_Page_1 },
    { prefabName: UI_PH.SwdHHC, opensWith: FuncType.SwdHHC, badge: RId.SwdJH_Page_2 },
    { prefabName: UI_PH.SwrdTL, opensWith: FuncType.SwrdTL, badge: RId.SwdJH_Page_3 },
    { prefabName: UI_PH.SwrdJZ, opensWith: FuncType.SwrdJZ, badge: RId.SwdJH_Page_4 },
  ];

  override checkBtnDisplay(tab: number): boolean {
    return tab !== SwordTab.formation || OpenLmtM.canShow(FuncType.SwrdJZ);
  }

  override checkBtnClick(tab: number): boolean {
    return !(tab in SWORD_TABS) || SwordM.I.mayEnter(SWORD_TABS[tab], '剑魂塔通关100层后开启图录');
  }
}
