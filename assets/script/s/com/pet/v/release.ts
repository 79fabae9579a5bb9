import type { Wording } from '#m/ui/AskingView';
import { MsgBoxBtnType } from '#m/ui/MbBtn';
import { MsgBox } from '#m/ui/MsgBox';
import { PetM } from '#s/m/pet/PetM';
import type { Pet2 } from '#types/proto';
import { lineUpsOf, promise } from '../lineUps';

export function tipsBox(question: Wording, func: () => void): void {
  const btnConfirm = { text: '确定', func };
  MsgBox.ShowWithColor(question, { btnType: MsgBoxBtnType.Close_Cancel_Confirm, btnConfirm });
}

/** False for a free pet. Otherwise it asks, and on confirmation goes on. The pet is withdrawn when it is given away. */
export function askToRelease(action: string, pet: Pet2, goOn: () => void): boolean {
  const lineUps = lineUpsOf(pet);
  const isLocked = pet.Lock === 1;
  if (!isLocked && lineUps.length === 0) return false;
  const list = lineUps.map((name) => `<color=#3fad31>${name}</color>`).join('\n');
  const opening = isLocked
    ? '该宠物已加锁并在下列阵容中上阵，是否下阵并取消锁定将其'
    : '该宠物已在下列阵容中上阵，是否下阵并将其';
  const question = list ? `${opening}${action}？\n${list}\n` : `该宠物已加锁，是否取消锁定将其${action}`;
  const isHeld = () => PetM.I.gPById(pet.Id) !== undefined;
  tipsBox(
    () => isHeld() && question,
    () => {
      promise(pet);
      goOn();
    },
  );
  return true;
}
