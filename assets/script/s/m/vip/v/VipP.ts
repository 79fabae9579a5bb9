import { RoleM } from '#m/mgr/RoleM';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { WinBig } from '#m/ui/WinBig';
import { LAST_PLAIN_VIP } from '#m/uts/numbers';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { VipTab } from '../kinds';
import { VipM } from '../VipM';
import type { VipMn } from './VipMn';

/** The VIP window: one page that shows either tier. */
export class VipP extends WinBig {
  static Show(tab = VipTab.svip): void {
    UIMgr.I.showWindowFrameBig<VipP>({ prefabName: UI_PH.VipP }, tab);
  }

  page!: VipMn;

  private get hasSvip(): boolean {
    return RoleM.I.d.VipLevel >= LAST_PLAIN_VIP;
  }

  override init([tab]: [tab?: VipTab]): void {
    RedDot.Add(RId.VIP_SVipLabel, this.winframe.btns[VipTab.svip]);
    RedDot.Add(RId.VIP_VipLabel, this.winframe.btns[VipTab.vip]);
    this.changeTab(VipM.I.getUnGetP(false) ? VipTab.vip : tab);
  }

  override changeTab(wanted = VipTab.svip): void {
    const tab = this.hasSvip ? wanted : VipTab.vip;
    this.showTabs();
    this.page.init(tab);
    super.changeTab(tab);
  }

  showTabs(): void {
    this.winframe.showTab(VipTab.svip, this.hasSvip);
  }

  close(): void {
    this.colse();
  }
}
