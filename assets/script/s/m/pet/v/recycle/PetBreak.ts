import { Config } from '#m/cfg/Config';
import type { Pet2 } from '#types/proto';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { spentOn } from '../../petReturns';
import { speciesName } from '../../petTexts';
import { RecyclingPage, type Returns } from './RecyclingPage';

const eatenBy = (pet: Pet2) => spentOn(Config.I, pet).onQuality;

/** Undoes a pet's devouring: its quality falls, and the secondaries and pills come back. */
export class PetBreak extends RecyclingPage {
  override onLoad(): void {
    super.onLoad();
    this.picker.keepsOne = true;
  }

  protected candidates(): Pet2[] {
    const risen = PetM.I.petLis.filter((pet) => !pet.Awaken && eatenBy(pet).length);
    return PetM.I.sort2(risen, true);
  }

  protected returnsOf([pet]: Pet2[]): Returns {
    return [eatenBy(pet)];
  }

  protected question([pet]: Pet2[]): string {
    return `${speciesName(pet.IId)}的品质将恢复初始，确定拆解吗？`;
  }

  protected send([pet]: Pet2[]): void {
    PetN.I.C2SPet2UnDevour(pet.Id, eatenBy(pet));
  }
}
