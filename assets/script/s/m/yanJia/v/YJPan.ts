import type { Node } from '#engine';
import { MsgToast } from '#m/ui/MsgToast';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { PagedWindow } from '#s/com/v/PagedWindow';
import { FuncType } from '#s/m/grade/FuncType';
import { RId } from '#s/m/redDot/RId';
import { SkinFn } from '#s/m/skin/ids';
import { MechaFn, MechaTab } from '../ids';
import { YanJM } from '../YanJM';

type Args = [tab?: number, inner?: number, skinId?: number];

const TABS = [
  { prefabName: 'p/m/yanJia/yjv/YanJia', opensWith: FuncType.YanJia, badge: RId.YanJSign },
  { prefabName: 'p/m/yanJia/yjv/YJZhuJ', opensWith: SkinFn.mechaArmour, badge: RId.YanJZhuJa, isBuiltAnew: true },
  { prefabName: 'p/m/yanJia/yjv/YJBH', opensWith: MechaFn.soldierSouls, badge: RId.YJBH_Sign },
  { prefabName: 'p/m/grade/UpDegr', opensWith: FuncType.YanJBW, badge: RId.G_YanJBW },
];

/** The mecha's window: the mecha, casting, soldier souls and the guard line. */
export class YJPan extends PagedWindow<Args> {
  declare static readonly I: YJPan | null;

  /** `skinId` is the skin on which the casting page opens. */
  static Show(tab: number = MechaTab.mecha, inner = 0, skinId = 0): void {
    if (tab === MechaTab.casting && !YanJM.I.gYJActState()) MsgToast.Show('偃甲未激活');
    else UIMgr.I.showWindowFrameBig<YJPan>({ prefabName: UI_PH.YJPan, selectedIndex: tab }, tab, inner, skinId);
  }

  protected readonly pages = TABS;

  override checkBtnClick(tab: number): boolean {
    if (!super.checkBtnClick(tab)) return false;
    const isRefused = tab === MechaTab.casting && !YanJM.I.gYJActState();
    if (isRefused) MsgToast.Show('偃甲未激活');
    return !isRefused;
  }

  protected override fill(page: Node, tab: number, [, inner = 0, skinId = 0]: Args): void {
    if (tab === MechaTab.mecha) Views.YanJia.of(page)?.stData(inner);
    else if (tab === MechaTab.casting) Views.YJZhuJ.of(page)?.stData(skinId);
    else if (tab === MechaTab.guard) Views.UpDegr.of(page)?.stData(FuncType.YanJBW);
  }
}
