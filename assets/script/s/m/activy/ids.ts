export enum ActFn {
  /** The lobby's groups of activities, and its lead-to entrance. */
  activities = 119_000,
  feastTasks,
  feastGifts,
}
