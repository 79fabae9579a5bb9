import type { Label, Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { BarText, type PrgBase } from '#s/com/PrgBase';
import type { Pet2 } from '#types/proto';
import { TALENTS } from '../../kinds';
import { shownTalent } from '../../petTexts';

/** A pet's three talents and its growth, each against its cap. */
export class TalentBars extends CmpBse {
  bars: PrgBase[] = [];
  fullMarks: Node[] = [];
  gains: Label[] = [];
  effects: Node[] = [];

  show(pet: Pet2): void {
    for (const [at, talent] of TALENTS.entries()) {
      const value = pet[talent];
      const cap = pet[`Max${talent}`];
      this.bars[at].uptPrg(shownTalent(talent, value), shownTalent(talent, cap), BarText.Share);
      this.fullMarks[at].active = value >= cap;
      if (value >= cap) this.gains[at].string = '';
    }
  }

  /** In the order of the bars. What has not risen shows nothing. */
  showGains(gains: readonly number[]): void {
    for (const [at, talent] of TALENTS.entries()) {
      this.gains[at].string = gains[at] > 0 ? `+${shownTalent(talent, gains[at])}` : '';
    }
  }
}
