export const WORSHIP_KIND = 122_400;

/** The client message that explains the use settings. */
export const USE_RULES = 20_113;
/** What a tap on an offering uses; -1 stands for all that the player holds. */
export const USE_COUNTS = [1, 5, 10, -1];

/** Of the worship's draws: those of a full heart, and those of an offering. */
export enum WorshipDraw {
  heart = 1,
  offering,
}
