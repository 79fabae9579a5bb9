export enum AreaBadge {
  Boss_ZVTJ_Store = 456_400,
  Boss_ZVTJ_Type_1 = 456_401,
  Boss_ZVTJ_Type_2 = 456_402,
  Boss_ZVTJ_Type_3 = 456_403,
  Boss_ZVTJ_Type_4 = 456_404,
  Boss_ZVTJ_Type_5 = 456_405,
}

/** By type, from 1. The server lights one when its type opens. */
export const TYPE_BADGES = [
  AreaBadge.Boss_ZVTJ_Type_1,
  AreaBadge.Boss_ZVTJ_Type_2,
  AreaBadge.Boss_ZVTJ_Type_3,
  AreaBadge.Boss_ZVTJ_Type_4,
  AreaBadge.Boss_ZVTJ_Type_5,
];

export const AREA_RULES = 20121;
/** The tag of a leave reply when the role is put out for want of power. */
export const OUT_OF_POWER = 114_400;
