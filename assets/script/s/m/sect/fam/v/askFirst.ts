import { RoleM } from '#m/mgr/RoleM';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox, type MsgBoxOptions } from '#m/ui/MsgBox';

export const asked = (text: string) => `<color=#8d5d2c>${text}</c>`;

/** Who is expelled and taken in by another family is not asked about the former one any more. */
export function askFirst(question: string, func: () => void, more: MsgBoxOptions = {}): void {
  const buttons = { btnCancel: { text: '取消' }, btnConfirm: { text: '确定', func } };
  const { FamilyId } = RoleM.I.d;
  const holdsWhile = () => RoleM.I.d.FamilyId === FamilyId;
  MsgBox.Show(question, { btnType: MsgBoxBtnType.Cancel_Confirm, holdsWhile, ...buttons, ...more });
}
