import type { Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { RedDot } from '#s/m/redDot/RedDot';
import { MarsTab } from '../ids';
import { MARS_TABS } from '../tabs';

type Args = [tab?: number, skinId?: number];

const PAGES: Record<number, string | undefined> = {
  [MarsTab.treasure]: 'p/m/grade/UpDegr',
  [MarsTab.starChange]: 'p/m/mars/MrsCha',
};

/** The war gods' window: their four lines and the star change. */
export class MarsP extends WinBig {
  /** `skinId` is the war god on whom the star change opens. */
  static Show(tab: number = MarsTab.warGod, skinId = 0): void {
    UIMgr.I.showWindowFrameBig<MarsP>({ prefabName: UI_PH.MarsP, selectedIndex: tab }, tab, skinId);
  }

  holder!: Node;

  /** Counts the builds, so that a page that comes late is dropped. */
  private build = 0;

  override init(args: Args): void {
    this.changeTab(args[0], args);
    for (const [tab, { badge }] of MARS_TABS.entries()) RedDot.Add(badge, this.winframe.btns[tab]);
  }

  override checkBtnDisplay(tab: number): boolean {
    return OpenLmtM.canShow(MARS_TABS[tab].type);
  }

  override gateOf(tab: number): number | undefined {
    return MARS_TABS[tab]?.type;
  }

  override changeTab(wanted = 0, args?: Args): void {
    const tab = wanted in MARS_TABS ? wanted : MarsTab.warGod;
    const build = ++this.build;
    super.changeTab(tab);
    this.holder.clearChildren();
    UIMgr.I.createUi({
      prefabName: PAGES[tab] ?? 'p/m/mars/Mars',
      parent: this.holder,
      callFunc: (page) => (build === this.build ? this.fill(page, tab, args?.[1] ?? 0) : page.destroy()),
    });
  }

  private fill(page: Node, tab: number, skinId: number): void {
    const { type } = MARS_TABS[tab];
    if (tab === MarsTab.starChange) Views.MrsCha.of(page)?.open(skinId, () => this.colse());
    else if (tab === MarsTab.treasure) Views.UpDegr.of(page)?.stData(type);
    else Views.Mars.of(page)?.init(type);
  }
}
