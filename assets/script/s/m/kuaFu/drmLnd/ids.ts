export enum DreamFn {
  fairy = 819,
  fairyBoy = 820,
  beast = 830,
  /** The `UI` of the links that join a shouted team. */
  join = 827,
}

/** The function id under which the dream land meets the other teams' checks. */
export const DREAM_TEAMS = 816;
/** The tab ids, in the order of the page's toggles. */
export const KIND_TABS = [3, 2, 1, 4];
/** By tab id. */
export const JOIN_FUNCTIONS = [0, 827, 826, 831, 833];
export const LEADER = 1;
export const DREAM_RULES = 20_103;
export const DREAM_SHOUT_NOTICE = 118_500;
export const ART = 'i/m/kuafu/drmLnd/';

export enum ChapterState {
  locked,
  unmet,
  open,
  begun,
  cleared,
}

export enum CheckPointState {
  locked = 1,
  open,
  /** Its clear reward can be swept. */
  cleared,
  finished,
}

export enum InviteRange {
  sect = 1,
  partner,
  family,
  clan = 5,
}

export type Place = [type: number, chapterId: number, checkPointId: number];

export const placeFields = ([IllusionType, ChapterId, CheckPointId]: Place) => ({
  IllusionType,
  ChapterId,
  CheckPointId,
});

export const placeOf = (at: ReturnType<typeof placeFields>): Place => [at.IllusionType, at.ChapterId, at.CheckPointId];

const firstBadge = (type: number) => 473_000 + 20 * type;

/** The badges of an illusion type. The server lights those of the sweep and the chapters. */
export const typeBadge = {
  tab: firstBadge,
  sweep: (type: number) => firstBadge(type) + 1,
  prize: (type: number) => firstBadge(type) + 2,
  chapter: (type: number, chapterId: number) => firstBadge(type) + 2 + chapterId,
};
