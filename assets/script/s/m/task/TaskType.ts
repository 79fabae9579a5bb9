export enum TaskType {
  TaskType_Main = 5,
  TaskType_Activity = 6,
  TaskType_Illusion = 35,
  /** The growth guide's goals, and its ways. */
  TaskType_IWant = 105_300,
  TaskType_IWantTask = 105_301,
  TaskType_Medal = 106_050,
  TaskType_Realm = 106_300,
  TaskType_Reborn = 106_301,
  TaskType_FeiSheng = 106_302,
  /** The awards of the advancement lines. */
  TaskType_Grade = 108_000,
  TaskType_WeddingDay = 113_300,
  TaskType_WeddingOnce = 113_301,
  TaskType_PrefectWar = 118_500,
}

export enum TaskState {
  Running = 0,
  /** Its prize can be claimed. */
  Done = 1,
  Claimed = 2,
}

/** What a task counts. */
export enum CounterType {
  Stage = 1,
  Level = 2,
  FightValue = 3,
  LoginDays = 4,
  StageWins = 5,
  QuickGains = 6,
  JadeSpent = 7,
}

/** The dungeons whose progress is ranked. */
export enum InstanceType {
  StageBoss = 1,
  Heavenly = 2,
  Demon = 3,
  Tower = 4,
}
