import { loader, type Node } from '#engine';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { KuaFuFn, KuaFuTab } from '../ids';
import { HubPage } from './HubPage';

/** Any of `opensWith` opens a tab; the last gives the reason while none does. */
const PAGES = [
  { prefabName: 'p/m/kuafu/extrem/Extrem', opensWith: [KuaFuFn.survival], badge: RId.KuaFu_Jxsc },
  { prefabName: 'p/m/kuafu/rlcFgt/RlcFgt', opensWith: [KuaFuFn.relic], badge: RId.KuaFu_YJZD_Label },
  { prefabName: 'p/m/ctyWar/CtyWar', opensWith: [KuaFuFn.cityWar], badge: RId.KuaFu_CityWar },
  { prefabName: 'p/m/kuafu/drmLnd/DrmLnd', opensWith: [819, 820, 830], badge: RId.HJ_Tab },
  { prefabName: 'p/m/kuafu/zzjz/ZZJZ', opensWith: [828], badge: RId.KuaFu_ZZJZ },
];

const isOpen = (tab: number) => PAGES[tab].opensWith.some((id) => OpenLmtM.isOpen(id));

/** The cross-server hub: one tab for each event. */
export class KuaFu extends WinBig {
  /** A parameter of 0 counts as not given. */
  static Show(tab: number = KuaFuTab.survival, first = 0, second = -1): void {
    UIMgr.I.showWindowFrameBig<KuaFu>({ prefabName: 'p/m/kuafu/KuaFu', selectedIndex: tab }, tab, first, second);
  }

  /** The pages' holders, in the order of the tabs. */
  btnTab: Node[] = [];

  private current = -1;
  private readonly asked = new Set<number>();

  override init([tab, first, second]: (number | undefined)[]): void {
    for (const [index, { badge }] of PAGES.entries()) RedDot.Add(badge, this.winframe.btns[index]);
    this.showPage(tab || 0, first || 0, second || -1);
  }

  override changeTab(tab = 0): void {
    this.showPage(tab, 0, -1);
  }

  override checkBtnDisplay(tab: number): boolean {
    return loader.has('prefab', PAGES[tab].prefabName) && (tab !== KuaFuTab.provinces || isOpen(tab));
  }

  override gateOf(tab: number): number | undefined {
    return !PAGES[tab] || isOpen(tab) ? undefined : PAGES[tab].opensWith.at(-1);
  }

  uptTItle(text: string): void {
    this.winframe.setTitle(text);
  }

  hide(): void {
    this.onClose();
  }

  private showPage(tab: number, first: number, second: number): void {
    if (tab === this.current) return;
    this.current = tab;
    for (const [index, holder] of this.btnTab.entries()) holder.active = index === tab;
    if (!PAGES[tab]) return;
    super.changeTab(tab);
    const parent = this.btnTab[tab];
    const tell = (page?: Node) => page?.getComponent(HubPage)?.stData(first, second);
    if (this.asked.has(tab)) tell(parent.children[0]);
    else UIMgr.I.createUi({ prefabName: PAGES[tab].prefabName, parent, callFunc: tell });
    this.asked.add(tab);
  }
}
