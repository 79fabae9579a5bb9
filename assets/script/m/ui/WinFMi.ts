import type { Node } from '#engine';
import { DialogFrame } from './DialogFrame';
import type { MbBtn } from './MbBtn';
import { WinCnt } from './WinCnt';

/** The frame of a middle window. It counts as an open window while it is shown. */
export class WinFMi extends DialogFrame {
  cancelBtnNode!: Node;
  closeBtn: MbBtn | null = null;
  cancelBtn: MbBtn | null = null;
  srcPrefabName = '';

  /** Kept, because after a soft restart `WinCnt.I` is a counter that never counted this frame. */
  private counter?: WinCnt;

  override onLoad(): void {
    super.onLoad();
    this.bindLeaving(this.cancelBtnNode, this.onCancel);
  }

  override onEnable(): void {
    this.counter = WinCnt.I;
    this.counter.WindowNumPlus();
  }

  override onDisable(): void {
    this.counter?.WindowNumLess();
  }

  setData(title = '', closeBtn: MbBtn | null = null, cancelBtn: MbBtn | null = null): void {
    this.closeBtn = closeBtn;
    this.cancelBtn = cancelBtn;
    this.offerTitle(title);
  }

  setSrcPrefabName(path = ''): void {
    this.srcPrefabName = path;
  }

  setBtnCancel(hide: boolean): void {
    this.cancelBtnNode.active = !hide;
  }

  setTitle(text: string): void {
    if (text) this.setTit(text);
  }

  onClose(): void {
    this.call(this.closeBtn);
    this.colse();
  }

  onCancel(): void {
    this.call(this.cancelBtn);
    this.colse();
  }

  onZhezhao(): void {
    this.onCancel();
  }
}
