import type { Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { DragonFn, SoulBagTab } from '../../ids';

/** The soul bag's window, with the decompose page as its second tab. */
export class DragOp extends PagedWindow {
  static Show(tab = SoulBagTab.bag): void {
    UIMgr.I.showWindowFrameBig<DragOp>({ prefabName: 'p/m/dragon/DragOp' }, tab);
  }

  protected readonly pages = [
    { prefabName: 'p/m/dragon/DrgBag', opensWith: DragonFn.soulBag },
    { prefabName: 'p/m/dragon/DragFJ', opensWith: DragonFn.decompose },
  ];

  protected override fill(page: Node, _tab: number, _opening: unknown, isNew: boolean): void {
    if (!isNew) (Views.DragFJ.of(page) ?? Views.DrgBag.of(page))?.refreshUI();
  }

  override checkBtnDisplay(tab: number): boolean {
    return tab !== SoulBagTab.decompose || OpenLmtM.canShow(DragonFn.decompose);
  }
}
