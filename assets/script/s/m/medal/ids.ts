export enum MedalFn {
  medals = 11183,
}

export enum MedalPage {
  honours,
  stars,
  tasks,
}

/** Of a task. An honour is only `Locked` or `Running`, which means owned; a star medal is `Done` at its last star. */
export enum MedalState {
  Locked,
  Running,
  Ready,
  Done,
}
