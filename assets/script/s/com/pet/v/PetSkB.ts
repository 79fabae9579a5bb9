import type { Node, ScrollView } from '#engine';
import { CmpBse } from '#m/ui/CmpBse';
import type { Pet2 } from '#types/proto';
import { SlotCode } from '../kinds';
import { baseSlots, emptySlots, learnedSlots, showSlots } from './skillSlots';

/** A fixed number of skill slots of one pet. */
export class PetSkB extends CmpBse {
  scroll!: ScrollView;
  contNd!: Node;
  slotCount = 4;

  private pet: Pet2 | null = null;
  private marks: SlotCode[] = [];

  /** The first empty slot can bear the add mark, and the second the free mark. */
  stData(pet: Pet2 | null | undefined, addMark = true, secondMark = true): void {
    if (!pet || pet.IId <= 0) {
      this.node.destroy();
      return;
    }
    this.pet = pet;
    this.marks = [addMark ? SlotCode.add : SlotCode.closed, secondMark ? SlotCode.free : SlotCode.closed];
    this.stSkil();
  }

  stSkil(newSkill = -1): void {
    const { pet, slotCount } = this;
    if (!pet) return;
    this.scroll.scrollToTop(0.01);
    const empty = [...this.marks.flatMap((code) => emptySlots(1, code)), ...emptySlots(slotCount, SlotCode.closed)];
    showSlots(this.contNd, pet, [...baseSlots(pet), ...learnedSlots(pet, newSkill), ...empty].slice(0, slotCount));
  }
}
