import { CmpBse } from '#m/ui/CmpBse';
import type { Pet2 } from '#types/proto';
import type { TalentBars } from '../com/TalentBars';
import { rebirthAt } from './StTrn';

/** A pet's talents, with what its rebirths have added to their caps. */
export class StHvn extends CmpBse {
  talents!: TalentBars;

  stData(pet?: Pet2): void {
    if (!pet) {
      this.node.destroy();
      return;
    }
    const { TalentAUp = 0, TalentDUp = 0, TalentHUp = 0, GrowUp = 0 } = rebirthAt(pet, pet.R) ?? {};
    this.talents.show(pet);
    this.talents.showGains([TalentAUp, TalentDUp, TalentHUp, GrowUp]);
    for (const [at, { string }] of this.talents.gains.entries()) if (string) this.talents.fullMarks[at].active = false;
  }
}
