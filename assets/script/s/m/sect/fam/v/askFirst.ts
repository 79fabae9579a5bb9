import { RoleM } from '#m/mgr/RoleM';
import type { Wording } from '#m/ui/AskingView';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox, type MsgBoxOptions } from '#m/ui/MsgBox';

export const asked = (text: string) => `<color=#8d5d2c>${text}</c>`;

/** Who is expelled and taken in by another family is not asked about the former one any more. */
export function askFirst(question: Wording, func: () => void, more: MsgBoxOptions = {}): void {
  const buttons = { btnCancel: { text: '取消' }, btnConfirm: { text: '确定', func } };
  const { FamilyId } = RoleM.I.d;
  const ask = () => RoleM.I.d.FamilyId === FamilyId && question();
  MsgBox.Show(ask, { btnType: MsgBoxBtnType.Cancel_Confirm, ...buttons, ...more });
}
