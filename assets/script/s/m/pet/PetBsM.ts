import { Config } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { ModBse } from '#m/ui/ModBse';
import { single } from '#m/uts/single';
import type { IntAttr, ItemData, Pet2 } from '#types/proto';
import { type AttrIndex, PetAttrPerType } from './ids';
import { OwnedPets } from './OwnedPets';
import type { PetFormulas } from './PetFormulas';
import { frameName, typeBadgePath } from './petPictures';

export { AttrIndex, PetAttrPerType } from './ids';

/** What can be said of any pet record, whoever owns it. */
export class PetBsM extends ModBse {
  static get I(): PetBsM {
    return single(PetBsM);
  }

  readonly tyByql = typeBadgePath;
  readonly qlBySK = frameName;

  protected get formulas(): PetFormulas {
    return OwnedPets.I.formulas;
  }

  /** Only `PetM` knows the pieces of the player's own pets: the bag imports it, so this class must not reach the bag. */
  protected piecesOf(_pet: Pet2): readonly ItemData[] {
    return [];
  }

  private wornAttrs(pet: Pet2, worn = this.piecesOf(pet), owner: RoleAttrs = RoleM.I.d) {
    return OwnedPets.I.equipment.worn(pet, worn, owner);
  }

  petCfg(speciesId: number | string) {
    return Config.I.GetPetInfoById(speciesId);
  }

  /** What comes on top of the base life, attack and defence, always in this order. */
  othAtt(pet: Pet2, parts: PetAttrPerType, _ordered = 0): IntAttr[] {
    return this.formulas.added(pet, parts, this.wornAttrs(pet)).map((v, at) => ({ k: at + 1, v }));
  }

  /** `worn` and `owner` are given for another player's pet. */
  figPt2(pet: Pet2, parts = PetAttrPerType.All, worn?: readonly ItemData[], owner?: RoleAttrs): number {
    return this.formulas.worth(this.formulas.attrs(pet, parts, this.wornAttrs(pet, worn, owner)));
  }

  qualityCoeForFV(quality: number, baseQuality: number): number {
    return this.formulas.qualityFactor(quality, baseQuality);
  }

  /** What a ratio, in ten-thousandths, adds to one attribute. */
  oneAttrIncr(levelAttr: number, talent: number, index: AttrIndex, growth: number, ratio: number): number {
    return this.formulas.levelGain(levelAttr, talent, index, growth, ratio);
  }

  /** The fraction by which the learned skills raise what levels give. */
  skFvX(pet: Pet2, _learned = 1): number {
    return this.formulas.skillShare(pet);
  }

  getHp(pet: Pet2): number {
    return pet.H;
  }

  getAttack(pet: Pet2): number {
    return pet.A;
  }

  getDef(pet: Pet2): number {
    return pet.D;
  }

  gLvNow(pet: Pet2): number {
    return this.formulas.overallLevel(pet);
  }

  /** `b`: at the last level of its stage, of `mlv`; `br`: in the last stage; `e`: the experience that the level takes. */
  gNLvEx(pet: Pet2): { b: boolean; e: number; mlv: number; br: boolean } {
    const rarity = this.formulas.rarityRowOf(pet.IId);
    const e = Config.I.Cfg_Pet2Level_D[this.gLvNow(pet)]?.ExpMax ?? 0;
    return {
      b: pet.L === rarity?.MaxLevel && pet.E >= 0,
      e,
      mlv: rarity?.MaxLevel ?? 0,
      br: pet.R === rarity?.MaxReborn,
    };
  }
}
