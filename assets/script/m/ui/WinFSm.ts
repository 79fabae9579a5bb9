import { ButtonFrame } from './ButtonFrame';
import type { MbBtn, MsgBoxBtnType } from './MbBtn';

export { MbBtn, MsgBoxBtnType } from './MbBtn';

/** The frame of a small dialog, with close, cancel and confirm buttons. */
export class WinFSm extends ButtonFrame {
  closeBtn: MbBtn | null = null;

  setData(
    btnType: MsgBoxBtnType | null = null,
    title = '',
    btnClose: MbBtn | null = null,
    btnConfirm: MbBtn | null = null,
    btnCancel: MbBtn | null = null,
    confClose = true,
  ): void {
    this.closeBtn = btnClose;
    this.confClose = confClose;
    this.offerTitle(title);
    this.setButtons(btnType, btnConfirm, btnCancel);
  }

  onClose(): void {
    this.call(this.closeBtn);
    this.colse();
  }
}
