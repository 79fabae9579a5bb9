export enum SECTSTATE {
  none,
  /** War is declared, and the fight has not begun. */
  xuan,
  fight,
  end,
}

/** The templates of the battle map's units. */
export enum SECTMonIID {
  CtyCY = 6511,
  Monster = 6512,
  /** The war god's statue in the middle. */
  ZSDX = 6513,
  /** A sect's guardian beast, its master's statue and its crystal. */
  ZMSS = 6514,
  ZZDX = 6515,
  NNSJ = 6516,
}

/** The score rankings, one for each layer. */
export enum SRANKTYPE {
  first = 1,
  second,
  third,
}

export enum StatueState {
  contested,
  own,
  enemy,
}

/** `EndWay` of a decided battle. */
export enum EndWay {
  time = 1,
  score,
  crystal,
}

/** `SectState` of the sect that holds a city. */
export const OCCUPIES = 1;
export const WAR_MAP = 2567;
export const WAR_RULES = 20_118;
/** In the order in which they must fall. */
export const BUILDINGS = [SECTMonIID.ZMSS, SECTMonIID.ZZDX, SECTMonIID.NNSJ];
/** `CurMonster` for the first of them. */
export const FIRST_BUILDING = 6;
