export const HEAT_VOTE_KIND = 122_401;

/** The kinds of the two camps' rankings, which are children of the heat vote. */
export const CAMP_RANKS = [78, 79];

/** The `Type` of a heat vote's rewards: the player's own steps, and each camp's boxes. */
export enum HeatReward {
  own = 0,
  firstCamp,
  secondCamp,
}
