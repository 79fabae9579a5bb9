/** What an awakening asks and gives, from the tables alone. The sandbox judges by the same. */
import type { Config } from '#m/cfg/Config';
import { str2Array } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import type { Pet2 } from '#types/proto';
import { L_PetAwkCostType } from '../ids';
import { type PetAttrs, PetFormulas } from '../PetFormulas';

type Tables = ConstructorParameters<typeof PetFormulas>[0] &
  Pick<Config, 'Cfg_PetAwaken' | 'Cfg_PetAwakenItem' | 'Cfg_Config_Pet2_D'>;

export interface AwakenCost {
  code: number;
  count: number;
}

const DIVINE_RARITY = 5;
/** In a request a universal item goes by the slot that it fills. */
export const SLOT_MARK = 'index_';

export const levelOfCode = (code: number) => (code >= L_PetAwkCostType.BTXY1 ? code % 10 : 0);
export const asksOwnKind = (code: number) => String(code)[0] === String(L_PetAwkCostType.BT);

/** The materials and gains of each awakening level. */
export class AwakenCosts {
  constructor(private readonly tables: Tables) {}

  get topLevel(): number {
    return this.tables.Cfg_PetAwaken.length;
  }

  qualifies(pet: Pet2): boolean {
    const [quality, stage = '', type, rarity] = this.tables.Cfg_Config_Pet2_D.PetAwakenLimit.split('|');
    const [rebirths, level] = stage.split(':');
    const reaches = (value: number, limit: string | undefined, usual: number) => value >= Number(limit || usual);
    const isGrown = reaches(pet.Q, quality, 7) && reaches(pet.R, rebirths, 1) && reaches(pet.L, level, 1);
    return isGrown && reaches(pet.PetType, type, 2) && reaches(this.rarityOf(pet), rarity, DIVINE_RARITY);
  }

  /** Undefined for a level that has no row. */
  costOf(level: number): AwakenCost[] | undefined {
    const row = this.rowOf(level);
    return row && str2Array(row.Cost).map(({ a: code, b: count }) => ({ code, count }));
  }

  /** The universal item that may stand in for a pet of that code. */
  itemFor(code: number): number | undefined {
    return this.tables.Cfg_PetAwakenItem[code]?.ItemId;
  }

  pays(material: Pet2, code: number, pet: Pet2): boolean {
    if (material.Id === pet.Id || this.rarityOf(material) < DIVINE_RARITY) return false;
    return material.Awaken === levelOfCode(code) && (!asksOwnKind(code) || material.IId === pet.IId);
  }

  /** The base attributes of the pet's species at its highest quality. */
  topBase({ IId }: Pet2): PetAttrs {
    const formulas = new PetFormulas(this.tables);
    const species = this.tables.Cfg_Pet2_D[IId];
    const row = this.tables.Cfg_Attr_Pet_Data[species?.Attr ?? 0];
    const factor = formulas.qualityFactor(formulas.rarityRowOf(IId)?.MaxQuality ?? 0, species?.Quality ?? 0);
    return row ? [row.Attr_1 * factor, row.Attr_2 * factor, row.Attr_3 * factor] : [0, 0, 0];
  }

  /** The fields of the pet's record at that level. */
  fieldsAt(pet: Pet2, level: number): Pick<Pet2, 'Awaken' | 'EH' | 'EA' | 'ED'> {
    const share = (this.rowOf(level)?.AttrUp ?? 0) / WHOLE;
    const [EH, EA, ED] = this.topBase(pet).map((base) => Math.floor(base * share));
    return { Awaken: level, EH, EA, ED };
  }

  private rowOf(level: number) {
    return this.tables.Cfg_PetAwaken.find(({ Star }) => Star === level);
  }

  private rarityOf({ IId }: Pet2): number {
    return this.tables.Cfg_Pet2_D[IId]?.Rarity ?? 0;
  }
}
