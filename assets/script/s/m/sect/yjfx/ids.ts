/** `State` of the stage record. */
export enum RaceStage {
  waiting,
  signUp,
  race,
}

/** `State` of a boss on the course. */
export enum BossState {
  ahead,
  beaten,
  escaped,
  challenged,
}

/** Shield and boost are for the own sword, miasma and strike for a rival's. */
export const PROP_ITEM = { HuDun: 961, YuJian: 962, ZhangQi: 963, QiangHua: 964 };
export type Prop = keyof typeof PROP_ITEM;
/** In the order of their buttons. */
export const PROPS = ['HuDun', 'QiangHua', 'ZhangQi', 'YuJian'] as const;

export const RACE_MAP = 2801;
export const RACE_RULES = 20_205;
export const RACE_TAB = 2;
/** In distances and speeds, which travel in hundredths. */
export const METRE = 100;
