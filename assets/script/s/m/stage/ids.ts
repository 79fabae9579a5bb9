export enum StageFn {
  /** Only the newcomer's guide knows it. */
  guide = 6,
  stage = 11190,
  idle = 11191,
  wheel = 11192,
  autoStage = 11193,
}
