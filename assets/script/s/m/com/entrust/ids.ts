export enum EntrustKind {
  /** Somebody who has taken the player's commission, or may take it. */
  given = 1,
  /** A commission that the player has taken. */
  taken,
  takenToo,
}

export enum EntrustState {
  free = 1,
  running,
}
