import { loader, type Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UIMgr } from '#m/ui/UIMgr';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { RId } from '#s/m/redDot/RId';
import { KuaFuFn, KuaFuTab } from '../ids';
import { HubPage } from './HubPage';

type Opening = [tab?: number, first?: number, second?: number];

/** Any of `functions` opens a tab; the last gives the reason while none does. */
const PAGES = [
  { prefabName: 'p/m/kuafu/extrem/Extrem', functions: [KuaFuFn.survival], badge: RId.KuaFu_Jxsc },
  { prefabName: 'p/m/kuafu/rlcFgt/RlcFgt', functions: [KuaFuFn.relic], badge: RId.KuaFu_YJZD_Label },
  { prefabName: 'p/m/ctyWar/CtyWar', functions: [KuaFuFn.cityWar], badge: RId.KuaFu_CityWar },
  { prefabName: 'p/m/kuafu/drmLnd/DrmLnd', functions: [819, 820, 830], badge: RId.HJ_Tab },
  { prefabName: 'p/m/kuafu/zzjz/ZZJZ', functions: [828], badge: RId.KuaFu_ZZJZ },
];

const isOpen = (tab: number) => PAGES[tab].functions.some((id) => OpenLmtM.isOpen(id));

/** The cross-server hub: one tab for each event. */
export class KuaFu extends PagedWindow<Opening> {
  /** A parameter of 0 counts as not given. */
  static Show(tab: number = KuaFuTab.survival, first = 0, second = -1): void {
    UIMgr.I.showWindowFrameBig<KuaFu>({ prefabName: 'p/m/kuafu/KuaFu', selectedIndex: tab }, tab, first, second);
  }

  protected readonly pages = PAGES;
  private current = -1;

  override init(opening: Opening): void {
    this.markTabs();
    this.show(opening[0] || 0, opening);
  }

  /** Only the first page gets the parameters with which the hub was opened. */
  override changeTab(tab = 0): void {
    this.show(tab);
  }

  protected override fill(page: Node, _tab: number, [, first, second]: Opening): void {
    page.getComponent(HubPage)?.stData(first || 0, second || -1);
  }

  override checkBtnDisplay(tab: number): boolean {
    return loader.has('prefab', PAGES[tab].prefabName) && (tab !== KuaFuTab.provinces || isOpen(tab));
  }

  override gateOf(tab: number): number | undefined {
    return !PAGES[tab] || isOpen(tab) ? undefined : PAGES[tab].functions.at(-1);
  }

  uptTItle(text: string): void {
    this.winframe.setTitle(text);
  }

  hide(): void {
    this.onClose();
  }

  private show(tab: number, opening?: Opening): void {
    if (tab === this.current) return;
    this.current = tab;
    if (tab in PAGES) super.changeTab(tab, opening);
    else for (const holder of this.tabs) holder.active = false;
  }
}
