import type { Node } from '#engine';
import { TmPtI1 } from '#s/m/temPrt/v/TmPtI1';

/** A partner's card that can be picked, with a mark for those who are wanted. */
export class ChoiceCard extends TmPtI1 {
  wanted!: Node;

  onPick: (() => void) | null = null;

  pick(): void {
    this.onPick?.();
  }
}
