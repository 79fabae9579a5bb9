import type { Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { BatUnitHead } from '#s/com/pet/v/BatUnitHead';
import type { Prayer } from './prayerLines';

/** A partner that can pray. */
export class AltrPt extends CmpBse {
  head!: Node;
  chosenMark!: Node;

  private onPick: (() => void) | null = null;

  show({ unit, look, id, quality, rarity, petType }: Prayer, isChosen: boolean, onPick: () => void): void {
    this.onPick = onPick;
    this.chosenMark.active = isChosen;
    BatUnitHead.show(this.head, unit, look, id, quality, rarity, 0, petType, { showName: true });
  }

  pick(): void {
    this.onPick?.();
  }
}
