import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { PickPets, type PickWish } from '#s/com/pet/v/PickPets';
import { PetM } from '../../PetM';

/** Chooses which pet of a species is to evolve. */
export class DSGLChose extends PickPets {
  static Show(speciesId: number): void {
    UIMgr.I.showWinFSmall1<DSGLChose>({ prefabName: 'p/m/pet/DSGLChose', title: '选择宠物' }, speciesId);
  }

  protected override wishOf([speciesId]: unknown[]): Omit<PickWish, 'title'> {
    return {
      pets: () => PetM.I.ptByid(Number(speciesId)),
      look: () => ({ showName: false, showBg: true }),
      onConfirm([{ Id, B, Lock }]) {
        if (B || Lock) return B ? '请下阵再操作' : '请解锁再操作';
        E.I.onE(EId.On_DSGLPetHedSel, Id);
        return undefined;
      },
    };
  }
}
