import { MsgBox } from '#m/ui/MsgBox';
import { RnkCptM } from '#s/m/boss/rnkCpt/RnkCptM';
import { PetM } from '#s/m/pet/PetM';
import { PetN } from '#s/m/pet/PetN';
import { TePtM } from '#s/m/temPrt/TePtM';
import type { Pet2 } from '#types/proto';
import { lineUpsOf } from '../lineUps';

export function tipsBox(question: string, func: () => void): void {
  MsgBox.Ask(question, func, { cross: true });
}

/** False for a free pet. Otherwise it asks, and on confirmation unlocks and withdraws the pet, and goes on. */
export function askToRelease(action: string, pet: Pet2, goOn: () => void): boolean {
  const lineUps = lineUpsOf(pet);
  const isLocked = pet.Lock === 1;
  if (!isLocked && lineUps.length === 0) return false;
  const list = lineUps.map((name) => `<color=#3fad31>${name}</color>`).join('\n');
  const opening = isLocked
    ? '该宠物已加锁并在下列阵容中上阵，是否下阵并取消锁定将其'
    : '该宠物已在下列阵容中上阵，是否下阵并将其';
  const question = list ? `${opening}${action}？\n${list}\n` : `该宠物已加锁，是否取消锁定将其${action}`;
  tipsBox(question, () => {
    if (isLocked) PetN.I.C2SPet2Lock(pet.Id, 0);
    if (pet.B > 0) PetN.I.p2BtPs(pet.Id, 0);
    if (PetM.I.petResTips(pet)) TePtM.I.fightDown(pet.Id);
    if (pet.BdjjIds.length > 0) RnkCptM.I.fightDownByPet(pet.Id);
    goOn();
  });
  return true;
}
