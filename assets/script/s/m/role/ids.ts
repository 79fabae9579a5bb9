/** The role window and its pages. */
export enum RoleFn {
  /** The lobby's button. */
  window = 1,
  equipment = 7,
  skills = 800,
  beasts = 14101,
  companion = 14104,
}

export enum RoleTab {
  equipment,
  skills,
  beasts,
  companion,
}
