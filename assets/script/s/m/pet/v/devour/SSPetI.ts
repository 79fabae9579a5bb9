import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { PetHed } from '#s/com/pet/v/PetHed';
import type { Pet2 } from '#types/proto';
import { levelText, speciesName } from '../../petTexts';

/** A line of the list of secondaries. Its head opens the pet's details. */
export class SSPetI extends CmpBse {
  lbNm!: Label;
  lblv!: Label;
  lbsk!: Label;
  ptx!: PetHed;
  selet!: Node;

  private toggle = () => {};

  setdt(pet: Pet2, isPicked: boolean, toggle: () => void): void {
    this.toggle = toggle;
    this.selet.active = isPicked;
    showDarkRainBow(speciesName(pet.IId), this.lbNm, pet.Q);
    this.lblv.string = levelText(pet);
    this.lbsk.string = `技能个数:${pet.S.length}`;
    this.ptx.setdat(pet, { showPaizi: true, isCZ: true, onPick: () => Views.PetDtl.Show({ petData: pet }, true) });
  }

  onTap(): void {
    this.toggle();
  }
}
