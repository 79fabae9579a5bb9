export const RANK_RULES = 20277;
export const PET_SEATS = ['PetId1', 'PetId2', 'PetId3'] as const;
export const PARTNER_SEATS = ['PetAId', 'HeroId', 'AlienId'] as const;

export enum Period {
  present = 0,
  last = 1,
}
