import type { Sprite } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { setSprite } from '#m/uts/sprites';

/** Shows the code to scan for a payment. */
export class PayQRCode extends WinSm<WinFS1> {
  static show(address: string): void {
    UIMgr.I.showWinFSmall1<PayQRCode>(
      { prefabName: 'p/m/shop/PayQRCode', title: '充值流程', uiLayer: GmMgr.I.tipsUI },
      address,
    );
  }

  QRCode!: Sprite;

  override onShow([address]: [string]): void {
    if (address) setSprite(this.QRCode, address, () => (this.QRCode.node.active = true));
  }
}
