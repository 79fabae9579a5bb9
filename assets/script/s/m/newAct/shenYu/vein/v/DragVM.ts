import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { openBig } from '#s/uts/openBig';
import { DragVn } from './DragVn';

/** The window of the own camp's open dragon vein. */
export class DragVM extends WinBig {
  declare static readonly I: DragVM | null;

  static Show(tab = 0, monsterId = 0): void {
    const prefabName = 'p/m/newAct/shenYu/v/dragVn/DragVM';
    if (!DragVM.I) openBig({ prefabName, selectedIndex: tab }, tab, monsterId);
  }

  tabs: Node[] = [];

  override init([tab, monsterId]: [tab?: number, monsterId?: number]): void {
    const ends = [EId.On_SYLM_End, EId.On_FIGHT_RECEIVE_PROTO, EId.On_SYMap_Exit, EId.On_SY_LoadingBegin];
    this.addEach(ends, this.colse);
    this.changeTab(tab, monsterId);
  }

  override changeTab(tab = 0, monsterId = 0): void {
    super.changeTab(tab);
    for (const [at, node] of this.tabs.entries()) node.active = at === tab;
    const place = this.tabs[tab];
    if (!place || place.childrenCount) return;
    UIMgr.I.createUi({
      prefabName: UI_PH.DragVn,
      parent: place,
      callFunc: (page) => page.need('', DragVn).setNeedShowMonsterId(monsterId),
    });
  }
}
