import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';

export function confirmFirst(question: string, func: () => void): void {
  MsgBox.ShowWithColor(question, {
    btnType: MsgBoxBtnType.Cancel_Confirm,
    btnCancel: { text: '取消' },
    btnConfirm: { text: '确定', func },
  });
}
