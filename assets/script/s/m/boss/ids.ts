export enum BossFn {
  personal = 11050,
  vip = 11051,
  multi = 11052,
  world = 11053,
  home = 11054,
  drops = 11055,
  bounty = 11056,
  realm = 11058,
  skyTower = 11059,
  extreme = 12801,
  beastLand = 14103,
  area = 14105,
  rankChallenge = 750,
}

export enum BossBadge {
  Boss_Personal = 456_000,
  Boss_Vip = 456_001,
  Boss_Multi = 456_002,
  Boss_Bounty = 456_003,
  Boss_HomeFight = 456_004,
}

/** Where each kind's page lies in the boss window: tab and sub-tab. */
export const BOSS_PAGES = {
  [BossFn.personal]: [0, 0],
  [BossFn.vip]: [0, 1],
  [BossFn.multi]: [0, 2],
  [BossFn.bounty]: [0, 3],
  [BossFn.world]: [1, 0],
  [BossFn.home]: [1, 1],
  [BossFn.beastLand]: [1, 2],
  [BossFn.area]: [1, 3],
  [BossFn.realm]: [1, 4],
  [BossFn.extreme]: [2, 0],
  [BossFn.skyTower]: [3, 0],
  [BossFn.rankChallenge]: [4, 0],
  [BossFn.drops]: [5, 0],
} as const satisfies Record<BossFn, readonly [number, number]>;

/** Client texts. */
export enum BossText {
  needsRebirth = 10102,
  uncontested = 10105,
  contestsOther = 10106,
  noTimes = 10109,
  dead = 10112,
  lacksReviveItem = 10115,
  allClaimed = 10116,
  tooFew = 10117,
  needsStamina = 10118,
  needsVip = 10125,
  bossDead = 10126,
  staminaFull = 10128,
  multiOver = 10131,
  worldClosed = 10132,
  putOut = 10133,
  multiRules = 20034,
  homeRules = 20036,
  multiHelp = 20080,
  realmRules = 20130,
  worldRules = 20035,
}

export const WORLD_BOSS_ACT = 2;
/** The secret realm's instance type. */
export const REALM_MAP = 34;

/** The tag of a leave reply when the role is put out for want of stamina. */
export const OUT_OF_STAMINA = 4049;

export enum SoloKind {
  personal = 0,
  vip = 1,
}

export enum Challenge {
  ready = 0,
  usedUp = 1,
  waiting = 2,
  noneReady = 3,
}

export enum MultiState {
  free = 0,
  contested = 1,
  gone = 2,
}

export enum GoalState {
  open = 0,
  reached = 1,
  claimed = 2,
}

export enum ShieldState {
  none = 0,
  standing = 1,
  dice = 2,
  settled = 3,
}

export enum InspirePay {
  ingot = 1,
  jade = 2,
}

/** The kinds of the automatic challenge. They are keys of the stored settings. */
export enum BAutoFType {
  WorldBoss = 1,
  HomeBoss = 2,
  multipBoss = 3,
}

/** Whose card is on the lobby. */
export enum CardKind {
  none = 0,
  multi = 1,
  home = 2,
  beastLand = 3,
}

/** Followed by an id, the keys of the settings that ask for a reminder. */
export const MULTI_MARK = 'bos_ref_m_';
export const HOME_MARK = 'bos_ref_h_';

/** What tasks can count: bosses beaten, and fights with the world boss. */
export enum BossCounter {
  personal = 114_000,
  vip = 114_001,
  world = 114_002,
  multi = 114_020,
  home = 114_021,
  realm = 114_022,
}
