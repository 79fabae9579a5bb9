import type { Node } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import { showEach } from '#m/ui/cells';
import { PetHed } from '#s/com/pet/v/PetHed';
import { PetM } from '../../PetM';
import type { DevourGroup } from './devourRules';

const LOOK = { isCZ: true, isLock: true };

/** One group of a one-key devour: the main pet, its secondaries and the result. */
export class OneKTI extends CmpBse {
  MainHead!: PetHed;
  FHead!: Node;
  JgHead!: PetHed;
  CheckMark!: Node;

  private group: DevourGroup | null = null;
  private onFlip = () => {};

  SetD(group: DevourGroup, onFlip: () => void): void {
    this.group = group;
    this.onFlip = onFlip;
    this.CheckMark.active = group.isgou;
    const main = PetM.I.gPById(group.id);
    if (!main) return;
    this.MainHead.setdat(main, LOOK);
    this.JgHead.setdat({ ...main, Q: main.Q + 1 }, LOOK);
    showEach(this.FHead, group.Pet, (cell, pet) => cell.need('PetHed', PetHed).setdat(pet, LOOK));
  }

  flip(): void {
    if (!this.group) return;
    this.group.isgou = !this.group.isgou;
    this.CheckMark.active = this.group.isgou;
    this.onFlip();
  }
}
