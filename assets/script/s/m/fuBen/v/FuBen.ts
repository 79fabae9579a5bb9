import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { DUNGEON_PAGES } from '../pages';

/** The dungeon window. A page brings itself up to date in `onEnable`. */
export class FuBen extends PagedWindow {
  /** Opens the page of that function; without one, the first that is open. */
  static Show(functionId?: number): void {
    const index = DUNGEON_PAGES.findIndex(({ opensWith }) =>
      functionId ? opensWith === functionId : OpenLmtM.isOpen(opensWith),
    );
    const tab = Math.max(0, index);
    UIMgr.I.showWindowFrameBig<FuBen>({ prefabName: 'p/m/fuBen/FuBen', selectedIndex: tab }, tab);
  }

  protected readonly pages = DUNGEON_PAGES;

  override init(opening: [tab?: number]): void {
    for (const [tab, { opensWith }] of this.pages.entries()) this.winframe.showTab(tab, OpenLmtM.canShow(opensWith));
    super.init(opening);
    this.srl2Bn(opening[0]);
  }
}
