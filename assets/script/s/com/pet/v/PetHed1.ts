import type { Pet2 } from '#types/proto';
import { PetFace } from './PetFace';

/** A pet's head that only shows. */
export class PetHed1 extends PetFace {
  setdat(pet: Pet2): void {
    this.drawFace(pet);
  }
}
