import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { RId } from '#s/m/redDot/RId';
import { DrugFn, DrugTab } from '../ids';

/** The pill window: attribute pills and god pills. */
export class DrugWrap extends PagedWindow {
  static Show(tab = DrugTab.pills): void {
    UIMgr.I.showWindowFrameBig<DrugWrap>({ prefabName: UI_PH.DrugPan, selectedIndex: tab }, tab);
  }

  protected readonly pages = [
    { prefabName: 'p/m/xiaDan/XiaDan', opensWith: DrugFn.pills, badge: RId.Role_Drug_Tab },
    { prefabName: 'p/m/xiaDan/GodDan', opensWith: DrugFn.godPills, badge: RId.Role_God_Drug_Do },
  ];
}
