/*
 * Frames the path of the vein as a window with a single page. A monster id given to Show travels
 * through the opening to `fill`, which hands it to the page. While the window is open, a further
 * Show does nothing, not even change the monster.
 */
import type { Node } from '#engine';
import { EId } from '#m/net/EId';
import { UI_PH } from '#m/ui/UICfg';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { openBig } from '#s/uts/openBig';
import { DragVn } from './DragVn';

type Opening = [tab?: number, monsterId?: number];

/** The window of the own camp's open dragon vein. */
export class DragVM extends PagedWindow<Opening> {
  declare static readonly I: DragVM | null;

  static Show(tab = 0, monsterId = 0): void {
    const prefabName = 'p/m/newAct/shenYu/v/dragVn/DragVM';
    if (!DragVM.I) openBig({ prefabName, selectedIndex: tab }, tab, monsterId);
  }

  protected readonly pages = [{ prefabName: UI_PH.DragVn }];

  override init(opening: Opening): void {
    const ends = [EId.On_SYLM_End, EId.On_FIGHT_RECEIVE_PROTO, EId.On_SYMap_Exit, EId.On_SY_LoadingBegin];
    this.addEach(ends, this.colse);
    super.init(opening);
  }

  protected override fill(page: Node, _tab: number, [, monsterId]: Opening): void {
    // 0 means that no particular monster was asked for.
    if (monsterId) page.need('', DragVn).setNeedShowMonsterId(monsterId);
  }
}
