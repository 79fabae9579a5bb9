export enum StageFn {
  stage = 11190,
  idle = 11191,
  wheel = 11192,
  autoStage = 11193,
}
