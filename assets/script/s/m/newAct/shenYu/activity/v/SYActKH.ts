import { EId } from '#m/net/EId';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { RId } from '#s/m/redDot/RId';
import { ActKHTabId, ActKHType, SYActM } from '../SYActM';

const PAGES = 'p/m/newAct/shenYu/main/';
const TABS = [
  { prefabName: `${PAGES}SYSupp`, badge: RId.SYAct_Login, kinds: [ActKHType.Login] },
  { prefabName: `${PAGES}KuaFWh`, badge: RId.SYAct_Wish, kinds: [ActKHType.WishPerson, ActKHType.WishCamp] },
  { prefabName: `${PAGES}SYPnTR`, badge: RId.SYAct_Charge, kinds: [ActKHType.Recharge] },
  { prefabName: `${PAGES}SYTrea`, badge: RId.SYAct_Trea, kinds: [] },
];

/** The activities of a season. A tab is there while one of its activities runs, and that of the pass always. */
export class SYActKH extends PagedWindow {
  protected readonly pages = TABS;
  private shown = ActKHTabId.Login;

  override onLoad(): void {
    const refresh = () => this.init([this.shown]);
    this.addEach([EId.On_SZ_Login, EId.On_SYAct_UpdateActs], refresh);
  }

  override init([tab]: [tab?: number]): void {
    for (const index of TABS.keys()) this.winframe.showTab(index, this.isShown(index));
    super.init([tab]);
  }

  override changeTab(wanted: number = ActKHTabId.Login): void {
    const tab = Number(wanted) || 0;
    this.shown = this.isShown(tab) ? tab : TABS.findIndex((_, index) => this.isShown(index));
    super.changeTab(this.shown);
  }

  private isShown(tab: number): boolean {
    const model = SYActM.I;
    const runs = (kind: ActKHType) => model.isShowActPageBtn(model.getActIdByType(kind) ?? 0);
    return tab === ActKHTabId.Treasure || Boolean(TABS[tab]?.kinds.some(runs));
  }
}
