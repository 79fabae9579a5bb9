import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { FuncType } from '#s/m/grade/FuncType';
import { RId } from '#s/m/redDot/RId';
import { RelicTab } from '../ids';

/** The relic bag, and combining relics. */
export class SWMBag extends PagedWindow {
  declare static readonly I: SWMBag | null;

  /** The star-up page opens on the mark. */
  static Show(tab = RelicTab.bag, markId = 1): void {
    const prefabName = 'p/m/shengW/SWMBag';
    UIMgr.I.showWindowFrameBig<SWMBag>({ prefabName, selectedIndex: tab }, tab, markId);
  }

  static Close(): void {
    SWMBag.I?.onClose();
  }

  _shId = 1;

  protected readonly pages = [
    { prefabName: 'p/m/shengW/SWBag', opensWith: FuncType.ShengH, badge: RId.ShengW_FenJ_Btn },
    { prefabName: 'p/m/shengW/SWUps', opensWith: FuncType.ShengH, badge: RId.ShengW_UpStar_Btn },
  ];

  override init([tab, markId = 1]: [tab?: number, markId?: number]): void {
    this._shId = markId;
    super.init([tab]);
  }
}
