export enum Island {
  /** Fought from the page. */
  spirits = 0,
  beasts = 1,
  demons = 2,
}

export enum CollectState {
  none = 0,
  running = 1,
  done = 2,
}

/** By island: the role attributes that count what is left today. */
export const FATIGUE = { 1: 'XsdXsdDayFightTimes', 2: 'XsdXmdDayFightTimes' } as const;
export const COLLECTS = { 1: 'XsdXsdDayCollectTimes', 2: 'XsdXmdDayCollectTimes' } as const;

export const sceneIsland = (island: number) => (island === Island.demons ? Island.demons : Island.beasts);

/** The kinds of an `Unlock`. */
export const BY_REBIRTH = 1;
export const BY_STAGE = 2;

export const BEAST_LAND_RULES = 20105;
