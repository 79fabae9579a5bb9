/*
 * Derives a pet's attributes, its fight value and the caps of its growth and talents from its
 * record and the config tables. `attrs` scales the base by quality and adds what `added` collects;
 * `settle` writes the result into the record, and `worth` turns it into one number. Attributes
 * travel as triples in the order life, attack, defence, and the same index picks the level value,
 * the talent and the weight. Missing table rows fall back to neutral values instead of throwing.
 */
import type { Config } from '#m/cfg/Config';
import { numbersOf } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import type { Pet2 } from '#types/proto';
import { type AttrIndex, PetAttrPerType } from './ids';

export type PetAttrs = readonly [life: number, attack: number, defence: number];
export type PetCaps = Pick<Pet2, 'Grow' | 'ATalent' | 'DTalent' | 'HTalent'>;
type Stage = Pick<Pet2, 'IId' | 'Q' | 'R' | 'PetType'>;
/**
 * Only these tables are needed, so any object that holds them will do in place of the whole
 * `Config`.
 */
type Tables = Pick<Config, Extract<keyof Config, `Cfg_Pet2${string}` | 'Cfg_Attr_Pet_Data' | 'Cfg_Attr_Relation_Data'>>;

export const NO_ATTRS: PetAttrs = [0, 0, 0];
/** The talent at which a level gives just what its row says. */
const PLAIN_TALENT: PetAttrs = [4000, 1000, 1000];
const FORMS = 3;

const each = (value: (index: AttrIndex) => number): PetAttrs => [value(0), value(1), value(2)];

/**
 * A function, so that each record gets arrays of its own.
 */
export const blankPet = (): Pet2 => ({
  Id: '',
  N: '',
  IId: 0,
  PetType: 0,
  Q: 0,
  L: 0,
  R: 0,
  E: 0,
  B: 0,
  Lock: 0,
  IsNew: 0,
  TimeStamp: 0,
  BaseFv: 0,
  Grow: 0,
  ATalent: 0,
  DTalent: 0,
  HTalent: 0,
  MaxGrow: 0,
  MaxATalent: 0,
  MaxDTalent: 0,
  MaxHTalent: 0,
  Awaken: 0,
  EA: 0,
  ED: 0,
  EH: 0,
  A: 0,
  D: 0,
  H: 0,
  S: [],
  RaiseUpItem: [],
  Equips: [],
  BdjjIds: [],
});

/** The three pet types of a species of that `Type`. */
export const typesOf = (type: number) => (type <= FORMS ? [1, 2, 3] : [4, 5, 6]);

/**
 * How a pet's attributes follow from its record; the sandbox counts with the same.
 *
 *     attribute = base x quality + level x talent x growth x (1 + rebirths + skills) + awakening + equipment
 */
export class PetFormulas {
  constructor(private readonly tables: Tables) {}

  rarityRowOf(speciesId: number) {
    return this.tables.Cfg_Pet2_Devour_D[this.tables.Cfg_Pet2_D[speciesId]?.Rarity ?? 0];
  }

  overallLevel({ IId, L, R }: Pick<Pet2, 'IId' | 'L' | 'R'>): number {
    // The running number that picks the row of the level table: level 5 after 2 rebirths, at 100
    // levels a stage, is 205.
    return L + R * (this.rarityRowOf(IId)?.MaxLevel ?? 0);
  }

  /** Undefined for an unknown species. */
  figureOf(speciesId: number, petType: number): number | undefined {
    const species = this.tables.Cfg_Pet2_D[speciesId];
    // Pet types count from 1. A missing or zero entry falls back to the plain figure of the
    // species.
    return numbersOf(species?.RebornAnimId)[petType - 1] || species?.AnimId || undefined;
  }

  qualityFactor(quality: number, baseQuality: number): number {
    const [power, base] = [quality, baseQuality].map((key) => this.tables.Cfg_Pet2Quality_D[key]?.Power);
    // Powers of 150 and 100 give 1.5. A missing row or a zero power leaves the base as it is.
    return power && base ? power / base : 1;
  }

  skillShare({ S }: Pick<Pet2, 'S'>): number {
    return S.reduce((sum, { I }) => sum + (this.tables.Cfg_Pet2Skill_D[I]?.AttrUp ?? 0), 0) / WHOLE;
  }

  /** Growth and ratio are in ten-thousandths. */
  levelGain(levelAttr: number, talent: number, index: AttrIndex, growth: number, ratio: number): number {
    // Multiplies first and rounds down once. For attack, a level value of 200, talent 2000, growth
    // 12000 and ratio 11000 give 200 x 2 x 1.2 x 1.1 = 528.
    return Math.floor((levelAttr * talent * growth * ratio) / (PLAIN_TALENT[index] * WHOLE * WHOLE));
  }

  caps(pet: Stage): PetCaps {
    const row = this.tables.Cfg_Pet2Talent[pet.IId]?.[pet.PetType];
    const reborn = this.rebirthsOf(pet);
    const share = WHOLE + (this.tables.Cfg_Pet2Quality_D[pet.Q]?.CapUp ?? 0);
    // Quality raises only the plain cap, not the gain from rebirths: 1000 with a `CapUp` of 2000
    // and a gain of 50 makes 1250.
    const cap = (plain = 0, gain = 0) => Math.floor((plain * share) / WHOLE) + gain;
    return {
      Grow: cap(row?.Grow, reborn?.GrowUp),
      ATalent: cap(row?.ATalent, reborn?.TalentAUp),
      DTalent: cap(row?.DTalent, reborn?.TalentDUp),
      HTalent: cap(row?.HTalent, reborn?.TalentHUp),
    };
  }

  /** All that comes on top of the base attributes. */
  added(pet: Pet2, parts: PetAttrPerType, equipment = NO_ATTRS): PetAttrs {
    const level = this.tables.Cfg_Pet2Level_D[this.overallLevel(pet)];
    const levels = level ? [level.H_Attr, level.A_Attr, level.D_Attr] : NO_ATTRS;
    const talents = [pet.HTalent, pet.ATalent, pet.DTalent];
    const awakening = [pet.EH, pet.EA, pet.ED];
    // `skillShare` has divided by `WHOLE`, so rounding removes the fraction that floating point
    // may leave.
    const skills = parts === PetAttrPerType.NoSkill ? 0 : Math.round(WHOLE * this.skillShare(pet));
    // The shares add up instead of multiplying: 1000 from rebirths and 500 from skills make 11500.
    const ratio = WHOLE + (this.rebirthsOf(pet)?.AttrUp ?? 0) + skills;
    // Leaving out the skills leaves out the equipment too.
    const worn = parts === PetAttrPerType.All ? equipment : NO_ATTRS;
    return each((at) => this.levelGain(levels[at], talents[at], at, pet.Grow, ratio) + awakening[at] + worn[at]);
  }

  attrs(pet: Pet2, parts = PetAttrPerType.All, equipment = NO_ATTRS): PetAttrs {
    const species = this.tables.Cfg_Pet2_D[pet.IId];
    const row = species && this.tables.Cfg_Attr_Pet_Data[species.Attr];
    const base = row ? [row.Attr_1, row.Attr_2, row.Attr_3] : NO_ATTRS;
    const factor = this.qualityFactor(pet.Q, species?.Quality ?? 0);
    const added = this.added(pet, parts, equipment);
    // Rounded down after the sum: a base of 101 at factor 1.5 with 20 added gives 171.
    return each((at) => Math.floor(base[at] * factor + added[at]));
  }

  /** Writes the attributes into the record. */
  settle(pet: Pet2, equipment = NO_ATTRS): Pet2 {
    [pet.H, pet.A, pet.D] = this.attrs(pet, PetAttrPerType.All, equipment);
    return pet;
  }

  worth(attrs: PetAttrs): number {
    const weights = this.tables.Cfg_Attr_Relation_Data;
    // Weights are keyed from 1, hence `at + 1`. With weights 1, 5 and 5, the triple 1000, 100, 50
    // is worth 1750.
    return Math.floor(attrs.reduce((sum, value, at) => sum + value * (weights[at + 1]?.FightValue ?? 0), 0));
  }

  /** A pet with its growth and talents at their caps, without skills. */
  perfect(stage: Stage & Pick<Pet2, 'L'>): Pet2 {
    const caps = this.caps(stage);
    // The caps must be in the record before `settle` counts, as growth and talents feed the
    // attributes.
    return this.settle({
      ...blankPet(),
      MaxGrow: caps.Grow,
      MaxATalent: caps.ATalent,
      MaxDTalent: caps.DTalent,
      MaxHTalent: caps.HTalent,
      ...caps,
      ...stage,
    });
  }

  private rebirthsOf({ IId, R }: Stage) {
    return this.tables.Cfg_Pet2Reborn[this.tables.Cfg_Pet2_D[IId]?.Rarity ?? 0]?.[R];
  }
}
