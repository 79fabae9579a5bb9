export enum JXSCState {
  NotOpen,
  SignUp,
  Layer1,
  Layer1End,
  Layer2,
  Layer2End,
  Layer3,
  Layer3End,
}

/** Of an entry of the nearby list: its `Type`, and its `HaveKey`. */
export const NEARBY = { player: 0, box: 8 };
export const KEY = { none: 0, gold: 1, silver: 2 };
