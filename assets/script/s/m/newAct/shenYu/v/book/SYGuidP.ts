import type { Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { SkinFn } from '#s/m/skin/ids';
import { TaskGuide } from '../../SYConfig';
import { SYTaskM } from '../../syGuide/SYTaskM';

/** The book has no function of its own. */
const OPENS_WITH = SkinFn.fashion;
const PAGES = ['p/m/newAct/shenYu/v/SYGuid'];

/** The domain's guide book. */
export class SYGuidP extends WinBig {
  static Show(tab = 0): void {
    if (OpenLmtM.CalcLimit(OPENS_WITH)) {
      UIMgr.I.showWindowFrameBig<SYGuidP>({ prefabName: 'p/m/newAct/shenYu/main/SYGuidP' }, tab);
    }
  }

  tabs: Node[] = [];

  override init([tab]: [tab?: number]): void {
    this.addEach([EId.On_SYMap_Exit, EId.On_SY_LoadingBegin], this.colse);
    SYTaskM.I.guideBindBtn(TaskGuide.Back, this.winframe.btn_back);
    this.changeTab(tab);
  }

  override changeTab(tab = 0): void {
    for (const [index, holder] of this.tabs.entries()) holder.active = index === tab;
    super.changeTab(tab);
    const prefabName = PAGES[tab];
    const parent = this.tabs[tab];
    if (!prefabName || parent.childrenCount || UIMgr.I.isPrefabLoading(prefabName)) return;
    UIMgr.I.createUi({ prefabName, parent });
  }

  override gateOf(tab: number): number | undefined {
    return tab === 0 ? OPENS_WITH : undefined;
  }
}
