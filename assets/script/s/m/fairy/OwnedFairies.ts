import { Config } from '#m/cfg/Config';
import { single } from '#m/uts/single';
import type { PetA } from '#types/proto';

/** The records behind `FairyM`. The attribute model and the bag read them here, so this must not import the bag. */
export class OwnedFairies {
  static get I(): OwnedFairies {
    return single(OwnedFairies);
  }

  /** With the merged fairy's own. */
  records: PetA[] = [];

  hadAct(fairyId: number): boolean {
    return this.records.some(({ Id, M }) => Id === fairyId && !M);
  }

  /** That fraction of what the owned fairies' activation is worth. */
  getBaseFightValue(ratio: number): number {
    const { Cfg_PetA_Data, Cfg_Attribute_Data } = Config.I;
    const owned = Cfg_PetA_Data.filter(({ PetAId }) => this.hadAct(PetAId));
    return Math.floor(ratio * owned.reduce((sum, { Attr }) => sum + (Cfg_Attribute_Data[Attr]?.FightValue ?? 0), 0));
  }
}
