import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';

export const asked = (text: string) => `<color=#8d5d2c>${text}</c>`;

export function askFirst(question: string, func: () => void): void {
  const buttons = { btnCancel: { text: '取消' }, btnConfirm: { text: '确定', func } };
  MsgBox.Show(question, { btnType: MsgBoxBtnType.Cancel_Confirm, ...buttons });
}
