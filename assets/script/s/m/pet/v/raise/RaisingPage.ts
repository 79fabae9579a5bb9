import type { ZhanLiNode } from '#s/com/ZhanLiNode';
import type { Pet2 } from '#types/proto';
import { PetM } from '../../PetM';
import type { PetAni } from '../com/PetAni';
import type { PetIf } from '../com/PetIf';
import { PetPage } from '../com/PetPage';

/** Base of a page that shows the viewed pet on a stage, and works on it. */
export abstract class RaisingPage extends PetPage {
  figure!: PetAni;
  plate!: PetIf;
  power!: ZhanLiNode;

  protected abstract setDat(pet: Pet2): void;

  override onEnable(): void {
    PetM.I.keepViewed();
    super.onEnable();
  }

  draw(): void {
    const pet = PetM.I.viewed;
    if (!pet) return;
    this.figure.stData(pet);
    this.plate.init(pet);
    this.power.updateFP(PetM.I.figVaS(pet.Id));
    this.setDat(pet);
  }
}
