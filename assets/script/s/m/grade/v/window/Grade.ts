import { type Node, v2 } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { XinMark } from '#s/com/XinMark';
import { GuideM } from '#s/m/guide/GuideM';
import { CIRCLE_TAB, GRADE_TABS, LINE_TABS } from '../../tabs';

type Args = [tab?: number, subTarget?: number];

/** The grade window: hosts the advance panel of the role's four lines, and the magic circles. */
export class Grade extends PagedWindow<Args> {
  /** `subTarget` is a window to open over a line, or the item of a circle. */
  static Show(tab = 0, subTarget = 0): void {
    UIMgr.I.showWindowFrameBig<Grade>({ prefabName: UI_PH.Grade, selectedIndex: tab }, tab, subTarget);
  }

  protected readonly pages = GRADE_TABS.map(({ type, badge }, tab) => ({
    prefabName: tab === CIRCLE_TAB ? UI_PH.Circle : 'p/m/grade/UpDegr',
    opensWith: type,
    badge,
    isBuiltAnew: true,
  }));

  override init(args: Args): void {
    super.init(args);
    for (const [tab, { type, rush }] of GRADE_TABS.entries()) {
      if (rush) XinMark.A(this.winframe.btns[tab], [rush], type, v2(-46, 40));
    }
  }

  override checkBtnDisplay(tab: number): boolean {
    return OpenLmtM.canShow(GRADE_TABS[tab].type);
  }

  protected override fill(page: Node, tab: number, [, subTarget = 0]: Args): void {
    if (tab === CIRCLE_TAB) Views.Circle.of(page)?.setData(subTarget);
    else Views.UpDegr.of(page)?.stData(GRADE_TABS[tab].type, subTarget);
  }

  hide(): void {
    this.onClose();
  }

  override onDestroy(): void {
    GuideM.I.GuideDestroy(LINE_TABS.map(({ type }) => type));
  }
}
