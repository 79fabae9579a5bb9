import { Config, rowsOf } from '#m/cfg/Config';
import { single } from '#m/uts/single';
import { OwnedPets } from '../OwnedPets';

/** Lookups in the tables of pet equipment. */
export class PetEqIndex {
  static get I(): PetEqIndex {
    return single(PetEqIndex);
  }

  readonly IconByPart = [90200021, 90200022, 90200023, 90200024];

  private readonly effects = rowsOf(Config.I.Cfg_PetEquip_ExclusiveEffect).map((rows) => rowsOf(rows)[0]);
  private readonly suits = rowsOf(Config.I.Cfg_PetEquip_Suit).map((groups) => rowsOf(groups)[0][0]);

  readonly getEffectIds = () => this.effects.map(({ EffectId }) => EffectId);
  readonly getEffectNames = () => this.effects.map(({ Desc }) => Desc);
  readonly getSuitIds = () => this.suits.map(({ Id }) => Id);
  readonly getSuitNames = () => this.suits.map(({ Name }) => Name);

  suitName(suitId: number): string {
    return this.suits.find(({ Id }) => Id === suitId)?.Name ?? '';
  }

  getSpecialEffectNeedCount(): number {
    return OwnedPets.I.equipment.effectNeed;
  }

  getCfgEffect(effectId: number, quality: number) {
    return Config.I.Cfg_PetEquip_ExclusiveEffect[effectId]?.[quality];
  }

  getIconPathByPart(part: number): string {
    return `i/m/bag/itIcon/${this.IconByPart[part - 1]}`;
  }
}
