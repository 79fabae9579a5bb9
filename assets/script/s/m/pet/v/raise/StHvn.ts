import type { Label } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { Pet2 } from '#types/proto';
import { TALENTS } from '../../kinds';
import { shownTalent } from '../../petTexts';
import type { TalentBars } from '../com/TalentBars';
import { rebirthAt, sharesOf } from './StTrn';

/** A pet's talents, with what its present rebirth adds to them and to their caps. */
export class StHvn extends CmpBse {
  percents: Label[] = [];
  talents!: TalentBars;

  stData(pet?: Pet2): void {
    if (!pet) {
      this.node.destroy();
      return;
    }
    const row = rebirthAt(pet, pet.R);
    const gains = [row?.TalentAUp, row?.TalentDUp, row?.TalentHUp, row?.GrowUp];
    this.talents.show(pet);
    for (const label of this.percents) label.string = sharesOf(row);
    for (const [at, talent] of TALENTS.entries()) {
      this.talents.gains[at].string = `+${shownTalent(talent, gains[at] ?? 0)}`;
      this.talents.fullMarks[at].active = false;
    }
  }
}
