/** Species, and the preview records made from their rows. */
import { Config, type Row, rowsOf } from '#m/cfg/Config';
import { numbersOf } from '#m/uts/itemTexts';
import type { GrantedSkills } from '#s/com/item/v/skillRows';
import { type ItemRow, ItemType } from '#s/m/bag/itemKinds';
import { SkillM } from '#s/m/skill/SkillM';
import type { Pet2 } from '#types/proto';
import { PetAttrPerType } from './ids';
import { OwnedPets } from './OwnedPets';
import { typesOf } from './PetFormulas';

export type Species = Row<'Cfg_Pet2_D'>;

const rarityRow = (rarity: number) => Config.I.Cfg_Pet2_Devour_D[rarity];

function preview(IId: number, PetType: number, Q: number, L = 1, R = 0): Pet2 {
  const { formulas } = OwnedPets.I;
  const recommended = Config.I.Cfg_Pet2RecommenSkill_D[Config.I.GetPetInfoById(IId)?.RecomSkilId ?? 0];
  const skills = numbersOf(recommended?.Combination).slice(0, Config.I.Cfg_Pet2_Mutation_D[PetType]?.SkillMax ?? 0);
  const S = skills.map((I) => ({ I, L: 0, Lock: 0 }));
  return formulas.settle({ ...formulas.perfect({ IId, PetType, Q, L, R }), S });
}

/** Fully raised, at its base quality. */
export function previewOf({ PetId, Type, Quality, Rarity }: Pick<Species, 'PetId' | 'Type' | 'Quality' | 'Rarity'>) {
  return preview(PetId, Type, Quality, rarityRow(Rarity)?.MaxLevel, rarityRow(Rarity)?.MaxReborn);
}

/** Its three forms at their best. */
export function bestForms(speciesId: number): Pet2[] {
  const species = Config.I.GetPetInfoById(speciesId);
  const top = species && rarityRow(species.Rarity);
  if (!top) return [];
  return typesOf(species.Type).map((type) => preview(speciesId, type, top.MaxQuality, top.MaxLevel, top.MaxReborn));
}

export function freshFightValue(speciesId: number): number {
  const species = Config.I.GetPetInfoById(speciesId);
  const { formulas } = OwnedPets.I;
  if (!species) return 0;
  return formulas.worth(formulas.attrs(preview(speciesId, species.Type, species.Quality), PetAttrPerType.NoSkill));
}

/** Copies at their top quality, the best first. Rarity 0 lists all. */
export function codexOf(rarity: number): Species[] {
  const rank = ({ Rarity, Quality, PetId }: Species) => Rarity * 100_000 + Quality * 1000 + PetId;
  return rowsOf(Config.I.Cfg_Pet2_D)
    .filter(({ IsVisible, Rarity }) => IsVisible === 1 && (!rarity || Rarity === rarity))
    .map((row) => ({ ...row, Quality: rarityRow(row.Rarity)?.MaxQuality ?? row.Quality }))
    .sort((a, b) => rank(b) - rank(a));
}

/** The species that a pet item or a fragment stands for. */
export function speciesOfItem(itemId: number): Species | undefined {
  return rowsOf(Config.I.Cfg_Pet2_D).find((row) => itemId && (row.UnlockItem === itemId || row.ChipId === itemId));
}

/** The base skills (kind 0) and recommended skills (kind 1) of the pet that an item brings. */
export function skillsOfItem({ Type, DetailId }: ItemRow): GrantedSkills | null {
  const species = (Type === ItemType.Pet || Type === ItemType.PetEgg) && Config.I.GetPetInfoById(DetailId);
  if (!species) return null;
  const pet = previewOf(species);
  const skills = [numbersOf(species.BaseSkillId), pet.S.map(({ I }) => I)].flatMap((ids, kind) =>
    ids.map((id) => ({ id, kind, desc: SkillM.I.gDesc(id) })),
  );
  return { of: 'pet', pet, skills };
}
