import { CollectAct } from '#s/m/clhClt/ids';
import { HUNT } from '#table/hunts';
import { PAID } from '#table/paidOffers';
import { RUSH } from '#table/rush';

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

/** On a new server the groups, and a few others with an entrance of their own, come one by one. */
export const FIRST_DAYS: Record<number, number | undefined> = {
  [RUSH.window]: 2,
  [PAID.dayGift]: 2,
  [GROUP.gifts]: 3,
  // Its tasks lead to packs among the gifts.
  [CollectAct.outfit]: 3,
  [HUNT.treasure]: 3,
  [GROUP.festival]: 4,
  [PAID.svipGift]: 4,
  [GROUP.wheels]: 5,
  [GROUP.games]: 6,
  [GROUP.rebates]: 7,
  [GROUP.contests]: 8,
};
