import { EId } from '#m/net/EId';
import type { ItemInfo, Pet2, S2CPetAwakenBackPets } from '#types/proto';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { merged } from '../../petReturns';
import { speciesName } from '../../petTexts';
import { RecyclingPage, type Returns } from './RecyclingPage';

/** Undoes a pet's awakening. Only the server knows what that has cost. */
export class PetSht extends RecyclingPage {
  /** The last question, by pet and level, and its answer. */
  private asked = { key: '', petId: '', isAnswered: false, items: [] as ItemInfo[] };

  override onLoad(): void {
    super.onLoad();
    this.picker.keepsOne = true;
    this.addE(EId.On_PetAwkBackCost, this.onAnswer);
  }

  protected candidates(): Pet2[] {
    return PetM.I.sort2(PetM.I.petLis.filter(({ Awaken }) => Awaken > 0));
  }

  /** Asks once for each pet, whether the player has chosen it or the list has. */
  override lateUpdate(): void {
    super.lateUpdate();
    const [pet] = this.picker.picked;
    const key = pet && `${pet.Id}/${pet.Awaken}`;
    if (!pet || key === this.asked.key) return;
    this.asked = { key, petId: pet.Id, isAnswered: false, items: [] };
    this.drawChoice();
    PetN.I.C2SPetAwakenBackPets(pet.Id);
  }

  protected returnsOf(): Returns {
    return [this.asked.items];
  }

  protected question([pet]: Pet2[]): string {
    return `${speciesName(pet.IId)}将失去全部觉醒效果，确定回退吗？`;
  }

  protected send([pet]: Pet2[]): void {
    PetN.I.C2SPetAwakenBack(pet.Id, { quiet: false });
  }

  protected override drawChoice(): void {
    super.drawChoice();
    if (this.picker.picked.length) this.noReturns.active &&= this.asked.isAnswered;
  }

  private onAnswer({ Id, Pets, Items }: S2CPetAwakenBackPets): void {
    if (Id !== this.asked.petId) return;
    const pets = Pets.map(({ IId }) => ({ ItemId: PetM.I.petCfg(IId)?.UnlockItem ?? 0, ItemNum: 1 }));
    this.asked.isAnswered = true;
    this.asked.items = merged([...pets, ...Items]);
    this.drawChoice();
  }
}
