import type { Node, ScrollView } from '#engine';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { allSlots, showSlots } from '#s/com/pet/v/skillSlots';
import type { Pet2 } from '#types/proto';
import { PetM } from '../../PetM';

const IN_SIGHT = 6;

/** The skills of the main page's pet. */
export class PetSkl extends CmpBse {
  SV!: ScrollView;
  Cnt!: Node;
  BT_JT!: Node;

  private pet: Pet2 | null = null;

  override onLoad(): void {
    this.addE(EId.On_PetSkChg, this.uptUI);
  }

  stData(pet: Pet2 | null | undefined): void {
    if (!pet || pet.IId <= 0) {
      this.node.destroy();
      return;
    }
    this.pet = pet;
    this.uptUI();
  }

  uptUI(newSkill = -1): void {
    if (!this.pet) return;
    // The skill page may have stepped to another pet, and taught that one.
    this.pet = PetM.I.viewed ?? this.pet;
    const slots = allSlots(this.pet, newSkill);
    showSlots(this.Cnt, this.pet, slots);
    this.BT_JT.active = slots.length > IN_SIGHT;
  }

  toEnd(): void {
    this.SV.scrollToBottom(0.5);
  }
}
