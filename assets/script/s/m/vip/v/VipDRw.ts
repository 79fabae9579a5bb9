import type { Node } from '#engine';
import { RoleM } from '#m/mgr/RoleM';
import { EId } from '#m/net/EId';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { LAST_PLAIN_VIP } from '#m/uts/numbers';
import { showEntries } from '#s/com/item/itemLists';
import { DayGift } from '../kinds';
import { VipM } from '../VipM';
import { VipN } from '../VipN';

/** Below the SVIP tier, the gift of its first level is shown. */
const giftLevel = () => Math.max(RoleM.I.d.VipLevel, LAST_PLAIN_VIP + 1);

/** The daily gift of the SVIP tier. */
export class VipDRw extends WinSm<WinFS1> {
  static Show(): void {
    const title = `SVIP${VipM.I.gSvip(giftLevel())}每日奖励`;
    UIMgr.I.showWinFSmall1<VipDRw>({ prefabName: 'p/m/vip/VipDRw', title, size: { width: 650, height: 402 } });
  }

  prizes!: Node;
  btnGet!: Node;
  redDot!: Node;
  claimed!: Node;

  override onShow(): void {
    showEntries(this.prizes, VipM.I.gVCfg(giftLevel())?.DayPrize ?? '', { needName: true });
    // A new day comes with new attributes.
    this.addEach([EId.On_DayGift_Get, EId.On_RoleAttr_Change], this.showState);
    this.showState();
  }

  claim(): void {
    if (RoleM.I.d.VipLevel <= LAST_PLAIN_VIP) MsgToast.ShowWithColor('VIP等级不足！');
    else VipN.I.C2SGetVipDayGift();
  }

  private showState(): void {
    const state = VipM.I.dayGiftState();
    this.redDot.active = state === DayGift.Claimable;
    this.btnGet.active = state !== DayGift.Claimed;
    this.claimed.active = state === DayGift.Claimed;
  }
}
