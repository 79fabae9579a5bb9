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
  /** Learned while this page was out of sight, so it keeps its mark until another pet is shown. */
  private newSkill = -1;

  override onLoad(): void {
    this.addE(EId.On_PetSkChg, this.uptUI);
  }

  stData(pet: Pet2 | null | undefined): void {
    if (!pet || pet.IId <= 0) {
      this.node.destroy();
      return;
    }
    const newSkill = pet.Id === this.pet?.Id ? this.newSkill : -1;
    this.pet = pet;
    this.uptUI(newSkill);
  }

  uptUI(newSkill = -1): void {
    if (!this.pet) return;
    this.pet = PetM.I.gPById(this.pet.Id) ?? this.pet;
    this.newSkill = this.node.activeInHierarchy ? -1 : newSkill;
    const slots = allSlots(this.pet, newSkill);
    showSlots(this.Cnt, this.pet, slots);
    this.BT_JT.active = slots.length > IN_SIGHT;
  }

  toEnd(): void {
    this.SV.scrollToBottom(0.5);
  }
}
