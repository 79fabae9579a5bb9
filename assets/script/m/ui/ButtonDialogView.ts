import type { DialogFrame } from './DialogFrame';
import { DialogView } from './DialogView';
import { type MbBtn, MsgBoxBtnType } from './MbBtn';

/** What the views of small dialogs and result dialogs share: the three buttons and their hooks. */
export abstract class ButtonDialogView<Frame extends DialogFrame> extends DialogView {
  static override readonly sealedAgainstLinks = true;

  btnType: MsgBoxBtnType | null | undefined = MsgBoxBtnType.Close;
  btnClose: MbBtn | null | undefined = { text: '', func: () => this.onClose(), param: null };
  btnConfirm: MbBtn | null | undefined = { text: '确定', func: () => this.onConfirm(), param: null };
  btnCancel: MbBtn | null | undefined = { text: '取消', func: () => this.onCancel(), param: null };
  /** The frame; there from the opening hook on. */
  WFS!: Frame;

  protected readonly defaultSize = { width: 700, height: 400 };

  onClose(): void {
    this.colse();
  }

  onConfirm(): void {
    this.colse();
  }

  onCancel(): void {
    this.colse();
  }

  /** The veil was tapped. */
  onZheZhao(): void {}

  hideSui(): void {}

  showSui(): void {}

  hideInnerFrame(): void {
    this.WFS.hideInnerFrame();
  }

  showInnerFrame(): void {
    this.WFS.showInnerFrame();
  }

  protected get ownFrame(): Frame | undefined {
    return this.WFS;
  }
}
