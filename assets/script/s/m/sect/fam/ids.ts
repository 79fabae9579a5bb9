export enum FamCrtKind {
  create,
  rename,
  badge,
  sectBadge,
}

export enum FamilyTab {
  home,
  members,
}

export const DEPUTIES = 2;
export const FAMILIES_PER_PAGE = 6;
/** Every member who is online adds this many percent to what a donation brings the family. */
export const PERCENT_PER_ONLINE = 5;
export const ONLINE_BONUS_RULES = 20055;
export const FAMILY_RULES = 116_050;

export enum FamilyBadge {
  Fam_LevelPrize = 464_050,
}

/** By post. */
export const POST_ICONS: Record<number, string | undefined> = {
  30: 'i/m/sect/icon_zuzhang',
  20: 'i/m/sect/icon_zuwei',
  10: 'i/m/sect/icon_zuyuan',
};
