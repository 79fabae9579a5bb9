/** What the `AniId` of a task of the search says: one of the groups from 1 to 4, or one of these. */
export const GROUPS = 4;
export enum PrizeTask {
  milestone = 5,
  grand,
}
