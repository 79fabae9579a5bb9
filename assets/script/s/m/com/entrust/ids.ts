export enum EntrustKind {
  /** Somebody whom the player can ask. */
  candidate = 1,
  /** A running commission of the player's; one that he has taken. */
  given,
  taken,
}

export enum EntrustState {
  free = 1,
  running,
  done,
}
