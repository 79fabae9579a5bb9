export enum GemFn {
  cup = 11_180,
  guard = 11_181,
  lamp = 11_187,
}

/** In place of another player's id: the role's own treasures. */
export const OWN = 0;

export enum Treasure {
  lamp = 1,
  pixiu,
  amulet,
}

/** The two treasures that have tasks, as their tip and the one-key claim number them. */
export enum TaskKind {
  pixiu = 1,
  amulet,
}

export enum TaskState {
  unmet,
  met,
  done,
}

/** The `DetailType` of the items of the two timed treasures. */
export enum TipType {
  cup = 13,
  guard,
}

export enum CupState {
  locked,
  none,
  active,
  expired,
}

export enum GuardState {
  locked,
  active,
  expired,
}

export const LAMP_ITEM = 2_150_007;
export const CUP_ITEM = 7_000_005;
export const LAMP_SOCKETS = [1, 2, 3, 4, 5];
