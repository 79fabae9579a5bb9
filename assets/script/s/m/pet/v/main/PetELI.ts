import type { Label, Node } from '#engine';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { Views } from '#m/ui/Views';
import { showDarkRainBow } from '#m/uts/rainbow';
import type { PetHed } from '#s/com/pet/v/PetHed';
import { PetM } from '../../PetM';

/** A pet with its fight value, in a list of which one is chosen. Its head opens the details. */
export class PetELI extends CmpBse {
  selNd!: Node;
  headNd!: PetHed;
  nameLb!: Label;
  batLb!: Label;
  markNd!: Node;

  private petId = '';

  stData(petId: string, isChosen = false): void {
    if (!petId) {
      this.node.destroy();
      return;
    }
    const pet = PetM.I.gPById(petId);
    const { Name = '', Quality = 0 } = PetM.I.petCfg(pet?.IId ?? 0) ?? {};
    this.petId = petId;
    this.selNd.active = isChosen;
    this.markNd.active = Boolean(PetM.I.gPFgt(petId));
    this.headNd.node.active = Boolean(pet);
    this.batLb.string = pet ? `战：${PetM.I.figVaS(petId)}` : '0';
    showDarkRainBow(Name, this.nameLb, Quality);
    if (pet) this.headNd.setdat(pet, { showLevel: true, onPick: () => Views.PetDtl.Show({ petData: pet }, false) });
  }

  onTap(): void {
    E.I.onE(EId.On_PetExgSel, this.petId);
  }
}
