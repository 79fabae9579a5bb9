import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { PetHed } from '#s/com/pet/v/PetHed';
import type { Pet2 } from '#types/proto';
import { TALENTS } from '../../kinds';
import { OwnedPets } from '../../OwnedPets';
import { shownTalent } from '../../petTexts';

/** Two states of a pet side by side, with the caps of each. */
export class PetChange extends CmpBse {
  heads: PetHed[] = [];
  capsBefore: Label[] = [];
  capsAfter: Label[] = [];

  show(before: Pet2, after: Pet2): void {
    for (const [side, pet] of [before, after].entries()) {
      const caps = OwnedPets.I.formulas.caps(pet);
      const labels = side ? this.capsAfter : this.capsBefore;
      this.heads[side].setdat(pet, { showName: true, showLevel: true, showPaizi: true });
      for (const [at, talent] of TALENTS.entries()) labels[at].string = String(shownTalent(talent, caps[talent]));
    }
  }
}
