import type { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { RebateActId } from '#s/m/newAct/supRtn/ids';
import { BindPhone } from './BindPhone';

/** The window of an account that has nothing to follow. */
export class ZHHT1 extends WinBig {
  static Show(tab = 0): void {
    const options = { prefabName: 'p/m/newAct/zhht/ZHHT1', selectedIndex: tab };
    UIMgr.I.showWindowFrameBig<ZHHT1>(options, tab);
  }

  tabs: Node[] = [];

  override init(_tab: [number]): void {
    this.changeTab(0);
  }

  override changeTab(tab = 0): void {
    const [holder] = this.tabs;
    const page = holder.getComponentsInChildren(BindPhone)[0];
    if (page) page.upUi();
    else UIMgr.I.openPanel('p/m/newAct/zhht/BindPhone', holder, { createData: RebateActId.BindPhone1, once: true });
    super.changeTab(tab);
  }
}
