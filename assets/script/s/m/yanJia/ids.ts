export enum MechaFn {
  suits = 15002,
  cores = 15003,
  soldierSouls = 15011,
}

export enum MechaTab {
  mecha,
  casting,
  soldierSouls,
  guard,
}

export enum MechaPage {
  mecha,
  suits,
  cores,
}

export enum SuitState {
  incomplete,
  held,
  worn,
}

export enum CoreState {
  locked = 1,
  owned,
  worn,
  unlockable,
}

/** What a worn core's star raises. */
export enum CoreBoost {
  mecha = 1,
  suits,
  cores,
}

/** Shown while the role has no mecha. */
export const FIRST_MECHA = 3;
export const CASTING_RULES = 20267;
export const CASTING_GRADES = ['玄铁', '精金', '陨星'];

export enum MechaBadge {
  Mecha_Fitting = 448_000,
}
