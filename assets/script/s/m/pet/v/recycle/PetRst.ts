import { Config } from '#m/cfg/Config';
import type { Pet2 } from '#types/proto';
import { PetM } from '../../PetM';
import { PetN } from '../../PetN';
import { booksOf, spentOn } from '../../petReturns';
import { speciesName } from '../../petTexts';
import { RecyclingPage, type Returns } from './RecyclingPage';

/** Takes a pet back to its first level and form. */
export class PetRst extends RecyclingPage {
  override onLoad(): void {
    super.onLoad();
    this.picker.keepsOne = true;
  }

  protected candidates(): Pet2[] {
    return PetM.I.gResetList(PetM.I.petLis);
  }

  /** The skills for which the first form has no room come back as books. */
  protected returnsOf([pet]: Pet2[]): Returns {
    const room = Config.I.Cfg_Pet2_Mutation_D[PetM.I.petCfg(pet.IId)?.Type ?? 0]?.SkillMax ?? 0;
    return [[...spentOn(Config.I, pet).onRaising, ...booksOf(Config.I, pet.S.slice(room))]];
  }

  protected question([pet]: Pet2[]): string {
    return `${speciesName(pet.IId)}的等级、转生、资质与形态将恢复初始，确定重置吗？`;
  }

  protected send([pet]: Pet2[]): void {
    PetN.I.C2SPet2Reset(pet.Id);
  }
}
