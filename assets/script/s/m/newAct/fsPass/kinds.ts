/** The two editions of the pass, as kinds of activity. */
export enum UIACTTYPE {
  /** Goes by seasons. */
  FSL = 122_600,
  /** Goes by stages. */
  ZSBZ,
}

/** The tab beside the pass, with its tasks. */
export const PASS_TASKS_KIND = 122_602;

/** The types of the pass's tasks. */
export enum PassTasks {
  /** They bring experience. */
  daily = 122_600,
  season,
  /** They bring goods as well, to whoever has unlocked the paid prizes and to whoever has not. */
  everybody,
}
