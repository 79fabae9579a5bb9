import type { Pet2 } from '#types/proto';

/** The lists in which a pet's head behaves in a way of its own. */
export enum HeadSource {
  PetList = 1,
  Devour = 3,
  Equipment = 13,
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
  /** The pets of a quality. */
  ptByql(quality: number, flag: boolean): readonly Pet2[];
  /** Takes a secondary out. */
  spliceNd(pet: Pet2): void;
  /** Redraws the window. */
  ChangeQ(): void;
}
