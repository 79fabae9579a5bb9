/**
 * The function id shared by the titles' route and the opening check of their badges.
 */
export enum TitleFn {
  titles = 87,
}
