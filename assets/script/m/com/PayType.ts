import { type Label, type Node, Toggle } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { iOSSDK, PayKind } from '#m/sdk/iOSSDK';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';

export interface PayRequest {
  /** The order as JSON, with `goods_name` and `price` in fen. */
  data?: string;
}

const FEN_PER_YUAN = 100;

/** The popup in which a player of the iOS app chooses between WeChat Pay and Alipay. */
export class PayType extends CmpBse {
  static override readonly nodeNames = ['panel/Type1/toggle2'];
  static instance: PayType | null = null;

  static Show(request: PayRequest): void {
    UIMgr.I.createUi({
      prefabName: 'p/com/payType',
      parent: GmMgr.I.tipsUI,
      callFunc: (node) => {
        // Two popups, one behind the other, would invite paying twice.
        PayType.instance?.node.destroy();
        const popup = node.need('', PayType);
        popup.itemData = request;
        PayType.instance = popup;
      },
    });
  }

  BtnClose!: Node;
  BtnPay!: Node;
  Type1!: Node;
  txt_goodsname!: Label;
  txt_addValue!: Label;
  itemData: PayRequest = {};

  override start(): void {
    try {
      const { goods_name = '', price } = JSON.parse(this.itemData.data ?? '');
      this.txt_goodsname.string = goods_name;
      this.txt_addValue.string = String(price / FEN_PER_YUAN);
    } catch {
      console.warn('The order to pay for is unreadable');
    }
  }

  override onDestroy(): void {
    if (PayType.instance === this) PayType.instance = null;
  }

  dismiss(): void {
    this.node.destroy();
  }

  /** The popup closes first, and a destroyed node takes no taps: a double tap pays once. */
  pay(): void {
    const kind = this.Type1.need('toggle2', Toggle).isChecked ? PayKind.alipay : PayKind.wechat;
    this.node.destroy();
    iOSSDK.I.pay2(kind, this.itemData.data);
  }
}
