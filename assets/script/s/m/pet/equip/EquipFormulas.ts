import type { Config, Row } from '#m/cfg/Config';
import type { RoleAttrs } from '#m/mgr/RoleMD';
import { String2Items } from '#m/uts/itemTexts';
import { WHOLE } from '#m/uts/numbers';
import type { IntAttr, ItemData, Pet2 } from '#types/proto';
import { NO_ATTRS, type PetAttrs, PetFormulas } from '../PetFormulas';
import { SHARE_KEYS, TOP_STAR } from './ids';

export type Piece = Pick<ItemData, 'IId' | 'Star' | 'Attr' | 'PESuitId' | 'PEEffectId'>;
export type Master = Pick<RoleAttrs, 'Hp' | 'Atk' | 'Def'>;
export type SuitRow = Row<'Cfg_PetEquip_Suit'>;
export type EffectRow = Row<'Cfg_PetEquip_ExclusiveEffect'>;
type Tables = ConstructorParameters<typeof PetFormulas>[0] &
  Pick<Config, Extract<keyof Config, `Cfg_PetEquip_${string}` | 'Cfg_Item_Data'>>;

export const ratiosOf = (row: SuitRow): PetAttrs => [row.HPRatio, row.ATKRatio, row.DEFRatio];
const total = (sets: readonly PetAttrs[]) =>
  sets.reduce<PetAttrs>((sum, set) => [sum[0] + set[0], sum[1] + set[1], sum[2] + set[2]], NO_ATTRS);

/** What pieces give a pet, and what raising one comes to; the sandbox counts with the same. */
export class EquipFormulas {
  private readonly pets: PetFormulas;
  private readonly starRows: Map<string, Row<'Cfg_PetEquip_StartUp'>>;

  constructor(private readonly tables: Tables) {
    this.pets = new PetFormulas(tables);
    this.starRows = new Map(tables.Cfg_PetEquip_StartUp.map((row) => [`${row.Part}_${row.Quality}_${row.Star}`, row]));
  }

  readonly partOf = ({ IId }: Pick<Piece, 'IId'>) => this.tables.Cfg_Item_Data[IId]?.EquipPart ?? 0;
  readonly qualityOf = ({ IId }: Pick<Piece, 'IId'>) => this.tables.Cfg_Item_Data[IId]?.Quality ?? 0;
  readonly starRow = (part: number, quality: number, star: number) => this.starRows.get(`${part}_${quality}_${star}`);
  readonly qualityRow = (part: number, quality: number) => this.tables.Cfg_PetEquip_QualityUp[`${part}_${quality}`];

  /** Pieces that work together count as the poorest of them. */
  readonly jointQuality = (qualities: readonly number[]) => (qualities.length ? Math.min(...qualities) : 0);

  get effectNeed(): number {
    return Number(this.tables.Cfg_PetEquip_Config.EffectNum?.CfgValue ?? 0);
  }

  unlockLevel(part: number): number {
    return String2Items(this.tables.Cfg_PetEquip_Config.PartLevel?.CfgValue).find(({ id }) => id === part)?.num ?? 0;
  }

  baseAttrId(piece: Piece): number {
    const row = piece.Star > 0 ? this.starRow(this.partOf(piece), this.qualityOf(piece), piece.Star) : undefined;
    return row?.BaseAttrId ?? this.tables.Cfg_Item_Data[piece.IId]?.AttrId ?? 0;
  }

  /** The next star, or after the last star the next quality. Nothing at the top. */
  nextStep(piece: Piece): { cost: string; changes: Pick<Piece, 'IId' | 'Star' | 'Attr'> } | undefined {
    const part = this.partOf(piece);
    const quality = this.qualityOf(piece);
    if (piece.Star < TOP_STAR) {
      const cost = this.starRow(part, quality, piece.Star + 1)?.CostList;
      return cost ? { cost, changes: { IId: piece.IId, Star: piece.Star + 1, Attr: piece.Attr } } : undefined;
    }
    const row = this.qualityRow(part, quality);
    if (!row?.CostList) return undefined;
    const gains = String2Items(this.qualityRow(part, quality + 1)?.AddRandomAttr);
    const Attr = piece.Attr.map(({ k, v }) => ({ k, v: v + (gains.find(({ id }) => id === k)?.num ?? 0) }));
    return { cost: row.CostList, changes: { IId: row.TargetId, Star: 0, Attr } };
  }

  smeltAwards(piece: Piece): string {
    const part = this.partOf(piece);
    const quality = this.qualityOf(piece);
    const rows = this.tables.Cfg_PetEquip_Smelt;
    return rows.find((row) => row.Part === part && row.Quality === quality && row.Star === piece.Star)?.Awards ?? '';
  }

  /** By rising suit id, the fuller set first. */
  activeSuits(pieces: readonly Piece[]): SuitRow[] {
    const suitIds = [...new Set(pieces.map(({ PESuitId }) => PESuitId))].sort((a, b) => a - b);
    return suitIds.flatMap((id) => {
      const qualities = pieces.filter(({ PESuitId }) => PESuitId === id).map(this.qualityOf);
      const rows = this.tables.Cfg_PetEquip_Suit[id]?.[this.jointQuality(qualities)] ?? [];
      return rows.filter(({ Num }) => Num <= qualities.length).reverse();
    });
  }

  /** Only for the species that it is meant for. */
  activeEffect(pieces: readonly Piece[], speciesId: number): EffectRow | undefined {
    const rows = pieces.map(({ PEEffectId }) => {
      const qualities = pieces.filter((piece) => piece.PEEffectId === PEEffectId).map(this.qualityOf);
      if (qualities.length < this.effectNeed) return undefined;
      return this.tables.Cfg_PetEquip_ExclusiveEffect[PEEffectId]?.[this.jointQuality(qualities)];
    });
    return rows.find((row) => row?.PetId === speciesId);
  }

  /** What a percentage among the additional attributes comes to. */
  shareOf({ k, v }: IntAttr, { Hp, Atk, Def }: Master): number {
    return Math.floor((([Hp, Atk, Def][SHARE_KEYS.indexOf(k)] ?? 0) * v) / WHOLE);
  }

  /** What a suit's ratios come to for this pet. */
  suitGain(pet: Pet2, ratios: PetAttrs): PetAttrs {
    const level = this.tables.Cfg_Pet2Level_D[this.pets.overallLevel(pet)];
    if (!level) return NO_ATTRS;
    const gain = (attr: number, talent: number, at: number) =>
      this.pets.levelGain(attr, talent, at, pet.Grow, ratios[at]);
    return [gain(level.H_Attr, pet.HTalent, 0), gain(level.A_Attr, pet.ATalent, 1), gain(level.D_Attr, pet.DTalent, 2)];
  }

  /** The life, attack and defence that these pieces give that pet. */
  worn(pet: Pet2, pieces: readonly Piece[], master: Master): PetAttrs {
    const additions = pieces
      .flatMap(({ Attr }) => Attr)
      .map((entry): PetAttrs => {
        const amount = (at: number) =>
          entry.k === at + 1 ? entry.v : entry.k === SHARE_KEYS[at] ? this.shareOf(entry, master) : 0;
        return [amount(0), amount(1), amount(2)];
      });
    return total([
      ...pieces.map((piece) => this.setOf(this.baseAttrId(piece))),
      ...additions,
      ...this.activeSuits(pieces).flatMap((row) => [this.setOf(row.AttrId), this.suitGain(pet, ratiosOf(row))]),
    ]);
  }

  private setOf(attrId: number): PetAttrs {
    const row = this.tables.Cfg_Attr_Pet_Data[attrId];
    return row ? [row.Attr_1, row.Attr_2, row.Attr_3] : NO_ATTRS;
  }
}
