import { UIMgr } from '#m/ui/UIMgr';
import { PickPets, type PickWish } from '#s/com/pet/v/PickPets';
import { secondariesFor } from './devourRules';
import { PetTun } from './PetTun';
import { SSPetI } from './SSPetI';

/** Chooses the secondaries of the devour page from a list with details. */
export class SlSPet extends PickPets {
  static Show(): void {
    UIMgr.I.showWinFSmall1<SlSPet>({ prefabName: 'p/m/pet/SlSPet', title: '选择副宠' });
  }

  protected override wishOf(): Omit<PickWish, 'title'> {
    const page = PetTun.I;
    const most = secondariesFor(page?.curDat?.Q ?? 0);
    return {
      most,
      pets: () => page?.CanFuPet() ?? [],
      chosen: page?.curfuDat.map(({ Id }) => Id),
      mayBeEmpty: true,
      tooMany: () => `最多可选中${most}只副宠`,
      draw: (item, pet, isPicked) => item.need('', SSPetI).setdt(pet, isPicked, () => this.picker.toggle(pet)),
      onConfirm(picked) {
        if (!page?.isValid) return;
        page.curfuDat = picked;
        page.ChangeQ();
      },
    };
  }
}
