import type { Node } from '#engine';
import { MsgToast } from '#m/ui/MsgToast';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { WinBig } from '#m/ui/WinBig';
import { FuncType } from '#s/m/grade/FuncType';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { SkinFn } from '#s/m/skin/ids';
import { MechaFn, MechaTab } from '../ids';
import { YanJM } from '../YanJM';
import { showPage } from './shown';

type Args = [tab?: number, inner?: number, skinId?: number];

const TABS = [
  { prefabName: 'p/m/yanJia/yjv/YanJia', opensWith: FuncType.YanJia, badge: RId.YanJSign },
  { prefabName: 'p/m/yanJia/yjv/YJZhuJ', opensWith: SkinFn.mechaArmour, badge: RId.YanJZhuJa },
  { prefabName: 'p/m/yanJia/yjv/YJBH', opensWith: MechaFn.soldierSouls, badge: RId.YJBH_Sign },
  { prefabName: 'p/m/grade/UpDegr', opensWith: FuncType.YanJBW, badge: RId.G_YanJBW },
];

/** The mecha's window: the mecha, casting, soldier souls and the guard line. */
export class YJPan extends WinBig {
  declare static readonly I: YJPan | null;

  /** `skinId` is the skin on which the casting page opens. */
  static Show(tab: number = MechaTab.mecha, inner = 0, skinId = 0): void {
    if (tab === MechaTab.casting && !YanJM.I.gYJActState()) MsgToast.Show('偃甲未激活');
    else UIMgr.I.showWindowFrameBig<YJPan>({ prefabName: UI_PH.YJPan, selectedIndex: tab }, tab, inner, skinId);
  }

  /** The holders, in the order of the tabs. */
  tabs: Node[] = [];

  override init(args: Args): void {
    this.changeTab(args[0], args);
    for (const [tab, { badge }] of TABS.entries()) RedDot.Add(badge, this.winframe.btns[tab]);
  }

  override gateOf(tab: number): number | undefined {
    return TABS[tab].opensWith;
  }

  override checkBtnClick(tab: number): boolean {
    if (!super.checkBtnClick(tab)) return false;
    const isRefused = tab === MechaTab.casting && !YanJM.I.gYJActState();
    if (isRefused) MsgToast.Show('偃甲未激活');
    return !isRefused;
  }

  override changeTab(wanted = 0, [, inner = 0, skinId = 0]: Args = []): void {
    const tab = wanted in TABS ? wanted : MechaTab.mecha;
    const holder = this.tabs[tab];
    const fill = (page: Node) => {
      if (tab === MechaTab.mecha) Views.YanJia.of(page)?.stData(inner);
      else if (tab === MechaTab.casting) Views.YJZhuJ.of(page)?.stData(skinId);
      else if (tab === MechaTab.guard) Views.UpDegr.of(page)?.stData(FuncType.YanJBW);
    };
    super.changeTab(tab);
    for (const each of this.tabs) each.active = each === holder;
    // Only the casting page is built anew each time.
    this.tabs[MechaTab.casting].clearChildren();
    showPage(holder, TABS[tab].prefabName, fill);
  }
}
