/** The knock-out as one row of seats: the sixteen players, and then the winners of its fifteen pairs, round by round. */
export const PLAYERS = 16;
export const PAIRS = PLAYERS - 1;
const FIRST_PAIRS = [0, 8, 12, 14];

export const roundOf = (pair: number) => FIRST_PAIRS.findLastIndex((first) => pair >= first);

/** The two who meet in a pair; 0 for one who is not known yet. */
export function sidesOf(players: readonly number[], winners: readonly number[], pair: number): number[] {
  return [2 * pair, 2 * pair + 1].map((seat) => (seat < PLAYERS ? players[seat] : winners[seat - PLAYERS]) ?? 0);
}
