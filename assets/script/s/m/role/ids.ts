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

/** The parts of the role's equipment, in the order of their slots. */
export const EQUIPMENT_PARTS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];
