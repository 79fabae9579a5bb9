export enum SectFn {
  family = 11002,
  skills = 11003,
  contest = 11005,
  park = 11006,
  mountains = 11007,
  reputation = 11008,
  godBeast = 11010,
  trial = 11011,
  shop = 12004,
  bounty = 12901,
  war = 14106,
}

/** Rows of `Cfg_Active_Data`. */
export enum ActId {
  Act_SFight = 116_001,
  /** The rare beast of the cross-server pasture, and the pets that fall from its sky. */
  Act_CrsZoo = 116_150,
  Act_CrsTJZoo = 116_151,
}

export enum SectJob {
  master = 1,
  runnerUp,
  venerable,
  elder,
  protector,
  member,
}

export const JOB_TITLES = ['', '宗主', '惜败宗主', '尊者', '长老', '护法'];
export const hasPost = (job: number) => job >= SectJob.master && job < SectJob.member;

/** A ranking of the contest always shows this many places. */
export const PLACES = 20;

export enum FamilyPos {
  expelled = 0,
  member = 10,
  deputy = 20,
  head = 30,
}

export enum ApplyAnswer {
  accept = 1,
  refuse,
}

export enum SectTab {
  hall,
  skills,
  members,
}

/** The buildings of the home scene. */
export enum S_PanN {
  P_XD = 1,
  P_JZ,
  P_XF,
  P_DX,
  P_ZZ,
  P_MC,
  P_SS,
}

export enum LevelPrizeKind {
  sect = 1,
  family,
}

export enum PrizeState {
  ahead = -1,
  ready,
  claimed,
}

export enum ContestStage {
  waiting,
  first,
  defence,
}

export enum PartnerKind {
  pet = 1,
  fairy,
  warGod,
  fairyBoy,
}

export enum BountyState {
  offered,
  running,
  done,
}

export const PRESTIGE_ITEM = 71;
export const DUEL_ROUNDS = 3;
export const NOTICE_LENGTH = 50;
export const NAME_LENGTH = 6;
/** The row of `Cfg_SectReward_Data` for each deed. */
export const SECT_REWARD = { worship: 1, tribute: 2, master: 3 };
export const SECT_RULES = { contest: 116_000, mountains: 116_001, bounty: 116_002 };
