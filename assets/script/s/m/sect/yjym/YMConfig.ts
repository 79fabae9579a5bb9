/** What the demon gate's messages and tables count. */

export const GATE_FN = 11_066;
export const GATE_MAP = 2701;

/** The rows of `Cfg_YJYM_Data`. */
export enum SETTING {
  map = 1,
  firstCells = 7,
  firstUnits = 9,
  moreFirstUnits = 12,
  mostChests = 14,
  chestCells = 15,
  campNames = 20,
  stageNames = 21,
  keyItems = 23,
  keyMaxima = 27,
  clearCost = 34,
  herbSeconds = 38,
  stoneSeconds = 39,
  chestSeconds = 40,
}

/** The node of the bar that runs while something is collected or opened. */
export const BAR_NAME = 'YMCollectBar';
/** The cells within which automatic play looks first. */
export const FindMonster_R = 14;

export enum FB_STATE {
  Normall,
  /** Monsters and things to collect. */
  ONE,
  /** The demon kings. */
  TWO,
  /** Chests. */
  THREE,
  /** It is over. */
  FOUR,
}

export enum MONSTER_TYPE {
  Normall,
  XG,
  JYG,
  QMC,
  TZS,
  YW,
  JBX,
  YBX,
  TBX,
}

export const MONSTER_NAME_LIST = ['默认', '小怪', '精英怪', '驱魔草', '天罡石', '妖王', '金宝箱', '银宝箱', '铜宝箱'];

export enum ATK_TERGET {
  Normall,
  BOSS,
  GW,
  CJ,
  BOX,
}

export enum MONSTER_CD_KEY {
  Monster = 'YJ_MONSTER_ATTACK',
  Boss = 'YJ_BOSS_ATTACK',
  Die = 'YJ_DIE',
  CJ = 'YJ_COLLECTION',
  BOX = 'YJ_CHEST',
}

export enum RANK_TYPE {
  MONSTER_POINT = 1,
  BOSS_DAMAGE,
}

export enum REWARD_TYPE {
  Normall,
  T1,
  T2,
  T3,
  T4,
  T5,
  T6,
}

/** The keys, and the chests that they open. */
export enum BOX_INDEX {
  JBX,
  YBX,
  TBX,
}

/** Refusals of the battle server. */
export const ERROR_ID_NOT_MONSTER = 59_208;
export const ERROR_ID_BOXMAX = 59_214;

export const CHESTS = [MONSTER_TYPE.JBX, MONSTER_TYPE.YBX, MONSTER_TYPE.TBX];
/** What the rules popup explains. */
export enum SYType {
  YJYM = 1,
}
