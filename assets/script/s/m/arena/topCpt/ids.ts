export enum NBAActId {
  Act_NBA_1 = 118_201,
  Act_NBA_2 = 118_202,
  Act_NBA_3 = 118_203,
}

export enum PeakStage {
  before = 0,
  signUp = 1,
  signed = 2,
  preliminaries = 3,
  drawn = 4,
  lastSixteen = 11,
  lastEight = 12,
  lastFour = 13,
  final = 14,
  over = 20,
}

/** The last three are the stages of the schedule window. */
export enum PeakNotice {
  preliminaries,
  drawn,
  due,
  over,
}

export enum MatchState {
  waiting,
  starting,
  over,
}

export const PEAK_RULES = 20089;
/** The `InstanceType` of the preliminaries' map. */
export const PEAK_SCENE = 118_200;
