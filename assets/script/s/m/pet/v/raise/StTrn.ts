import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { WHOLE } from '#m/uts/numbers';
import type { Pet2 } from '#types/proto';
import { PetM } from '../../PetM';

export const rebirthAt = ({ IId }: Pet2, step: number) => PetM.I.gHvnCf(PetM.I.petCfg(IId)?.Rarity ?? 0, step);

/** What a rebirth adds to each of attack, defence and life. */
export const sharesOf = (row: ReturnType<typeof rebirthAt>) => `+${Math.floor((100 * (row?.AttrUp ?? 0)) / WHOLE)}%`;

/** What a pet's rebirths add to attack, defence, life and growth. */
export class StTrn extends CmpBse {
  percents: Label[] = [];
  growth!: Label;

  stData(pet?: Pet2): void {
    if (pet) this.showStep(pet, pet.R);
    else this.node.destroy();
  }

  protected showStep(pet: Pet2, step: number): void {
    const row = rebirthAt(pet, step);
    for (const label of this.percents) label.string = sharesOf(row);
    this.growth.string = `+${(row?.GrowUp ?? 0) / WHOLE}`;
  }
}
