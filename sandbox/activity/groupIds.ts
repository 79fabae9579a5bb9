/** The containers that keep the lobby tidy: give one as the `container` of an activity. */
export const GROUP = {
  opening: 119_001,
  festival: 119_002,
  wheels: 119_003,
  games: 119_004,
  contests: 119_005,
  /** A panel of entrances, for activities with a window of their own. The others are windows of tabs. */
  more: 119_006,
  gifts: 119_007,
  rebates: 119_008,
} as const;

/** The windows of the ranking rushes and of the treasure hunts. */
const [RUSHES, HUNTS] = [119_150, 510];

/** On a new server the groups come one by one. */
export const FIRST_DAYS: Record<number, number | undefined> = {
  [GROUP.gifts]: 2,
  [RUSHES]: 2,
  [HUNTS]: 3,
  [GROUP.festival]: 4,
  [GROUP.wheels]: 5,
  [GROUP.games]: 6,
  [GROUP.rebates]: 7,
  [GROUP.contests]: 8,
};
