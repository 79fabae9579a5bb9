import { type Node, v2 } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { XinMark } from '#s/com/XinMark';
import { GuideM } from '#s/m/guide/GuideM';
import { RedDot } from '#s/m/redDot/RedDot';
import { CIRCLE_TAB, GRADE_TABS, LINE_TABS } from '../../tabs';

type Args = [tab?: number, subTarget?: number];

/** The grade window: hosts the advance panel of the role's four lines, and the magic circles. */
export class Grade extends WinBig {
  /** `subTarget` is a window to open over a line, or the item of a circle. */
  static Show(tab = 0, subTarget = 0): void {
    UIMgr.I.showWindowFrameBig<Grade>({ prefabName: UI_PH.Grade, selectedIndex: tab }, tab, subTarget);
  }

  tabs: Node[] = [];

  /** Counts the builds, so that a panel that comes late is dropped. */
  private build = 0;

  override init(args: Args): void {
    this.changeTab(args[0], args);
    for (const [index, { type, badge, rush }] of GRADE_TABS.entries()) {
      const button = this.winframe.btns[index];
      RedDot.Add(badge, button);
      if (rush) XinMark.A(button, [rush], type, v2(-46, 40));
    }
  }

  override checkBtnDisplay(tab: number): boolean {
    return OpenLmtM.canShow(GRADE_TABS[tab].type);
  }

  override gateOf(tab: number): number | undefined {
    return GRADE_TABS[tab]?.type;
  }

  /** `args` come with a jump, not with a tap on a tab. */
  override changeTab(wanted = 0, args?: Args): void {
    const tab = wanted in GRADE_TABS ? wanted : 0;
    const subTarget = args?.[1] ?? 0;
    const build = ++this.build;
    for (const [index, holder] of this.tabs.entries()) {
      holder.active = index === tab;
      holder.clearChildren();
    }
    super.changeTab(tab);
    UIMgr.I.createUi({
      prefabName: tab === CIRCLE_TAB ? UI_PH.Circle : 'p/m/grade/UpDegr',
      parent: this.tabs[tab],
      callFunc: (page) => {
        if (build !== this.build) page.destroy();
        else if (tab === CIRCLE_TAB) Views.Circle.of(page)?.setData(subTarget);
        else Views.UpDegr.of(page)?.stData(GRADE_TABS[tab].type, subTarget);
      },
    });
  }

  hide(): void {
    this.onClose();
  }

  override onDestroy(): void {
    GuideM.I.GuideDestroy(LINE_TABS.map(({ type }) => type));
  }
}
