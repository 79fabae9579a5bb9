import type { Pet2 } from '#types/proto';

/** The lists in which a pet's head behaves in a way of its own. */
export enum HeadSource {
  PetList = 1,
  Devour = 3,
  Equipment = 13,
}

/** What a skill slot holds in place of a skill's id. */
export enum SlotCode {
  closed = 0,
  free = -1,
  add = -2,
}

export enum SkillKind {
  none = -1,
  base = 0,
  learned = 1,
}

export enum HeadMark {
  None = 0,
  Chosen = 1,
  Locked = 2,
}

/** What the heads in the devour window read and change. */
export interface DevourChoice {
  /** The main pet, and the secondaries. */
  curDat: Pet2 | null;
  curfuDat: Pet2[];
  isChangePage: boolean;
  /** False once the window has closed. */
  readonly isValid: boolean;
  /** The pets of a quality. */
  ptByql(quality: number, flag: boolean): readonly Pet2[];
  /** Takes a secondary out. */
  spliceNd(pet: Pet2): void;
  /** Redraws the window. */
  ChangeQ(): void;
}
