import type { Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { MarsTab } from '../ids';
import { MARS_TABS } from '../tabs';

type Args = [tab?: number, skinId?: number];

const PAGES: Record<number, string | undefined> = {
  [MarsTab.treasure]: 'p/m/grade/UpDegr',
  [MarsTab.starChange]: 'p/m/mars/MrsCha',
};

/** The war gods' window: their four lines and the star change. */
export class MarsP extends PagedWindow<Args> {
  /** `skinId` is the war god on whom the star change opens. */
  static Show(tab: number = MarsTab.warGod, skinId = 0): void {
    UIMgr.I.showWindowFrameBig<MarsP>({ prefabName: UI_PH.MarsP, selectedIndex: tab }, tab, skinId);
  }

  protected readonly pages = MARS_TABS.map(({ type, badge }, tab) => ({
    prefabName: PAGES[tab] ?? 'p/m/mars/Mars',
    opensWith: type,
    badge,
    isBuiltAnew: true,
  }));

  override checkBtnDisplay(tab: number): boolean {
    return OpenLmtM.canShow(MARS_TABS[tab].type);
  }

  protected override fill(page: Node, tab: number, [, skinId = 0]: Args): void {
    const { type } = MARS_TABS[tab];
    if (tab === MarsTab.starChange) Views.MrsCha.of(page)?.open(skinId, () => this.colse());
    else if (tab === MarsTab.treasure) Views.UpDegr.of(page)?.stData(type);
    else Views.Mars.of(page)?.init(type);
  }
}
