import type { Node } from '#engine';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { showOnly } from '#s/m/newAct/fndBao/v/window/showOnly';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';

const PAGES = ['p/m/clhClt/ClhXS', 'p/m/clhClt/ClhGL', 'p/m/clhClt/ClhFX'];
const BADGES = [RId.CJ_XS, RId.ActBase + 202];

/** The collections: an outfit, groups of keepsakes, and suits. */
export class ClhClt extends WinBig {
  static Show(tab = 0): void {
    UIMgr.I.showWindowFrameBig<ClhClt>({ prefabName: 'p/m/clhClt/ClhClt' }, tab);
  }

  nodeUI!: Node;

  override init([tab = 0]: [tab?: number]): void {
    for (const [at, badge] of BADGES.entries()) RedDot.Add(badge, this.winframe.btns[at]);
    this.changeTab(tab);
  }

  /** Of quick changes only the last page comes. */
  override changeTab(tab = 0): void {
    this.selectedIndex = tab;
    super.changeTab(tab);
    showOnly(this.nodeUI, PAGES[tab], () => {});
  }
}
