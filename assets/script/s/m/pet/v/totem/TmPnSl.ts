import { UIMgr } from '#m/ui/UIMgr';
import type { Pet2 } from '#types/proto';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { SlotPicker } from './SlotPicker';

/** Picks the pet of one lending slot. The tabs are the rarities. */
export class TmPnSl extends SlotPicker {
  static Show(slotPetId?: string): void {
    UIMgr.I.showWinFSmall1<TmPnSl>({ prefabName: 'p/m/pet/TmPnSl', title: '选择宠物' }, slotPetId);
  }

  override onShow([slotPetId]: [string?]): void {
    this.open(slotPetId);
  }

  protected petsOfTab(): Pet2[] {
    const pets = PetM.I;
    const lent = pets.gHelpPets().petList;
    const free = pets.petLis.filter(({ Id }) => Id === this._selPetId || !lent.includes(Id));
    return pets.sort(free.filter(({ IId }) => !this.CurTag || pets.petCfg(IId)?.Rarity === this.CurTag));
  }

  protected send(petId: string): void {
    PetN.I.s_ToteHelpChange(petId, this._selPetId);
  }
}
