import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import { PickPets, type PickWish } from '#s/com/pet/v/PickPets';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { PetELI } from './PetELI';

/** With every position taken, asks which fighter makes room for a pet. */
export class PetSwap extends PickPets {
  static Show(petId: string): void {
    UIMgr.I.showWinFSmall1<PetSwap>({ prefabName: 'p/m/pet/PetSwap', title: '替换出战' }, petId);
  }

  override onShow(args: unknown[]): void {
    super.onShow(args);
    this.addE(EId.On_PetExgSel, this.choose);
  }

  protected override wishOf([petId]: unknown[]): Omit<PickWish, 'title'> {
    return {
      hint: '出战位已满，请选择要换下的宠物',
      pets: () => PetM.I.sort(PetM.I.FgPet),
      draw: (item, { Id }, isPicked) => item.need('', PetELI).stData(Id, isPicked),
      onConfirm: ([{ B }]) => PetN.I.p2BtPs(String(petId), B),
    };
  }

  private choose(petId: string): void {
    this.picker.show(this.picker.pets, [petId]);
    this.ChangeCot();
  }
}
