/** The three buttons that rearrange a whole totem. */
export enum TotemArranging {
  Fill = 1,
  Improve = 2,
  Clear = 3,
}

/** The `ConditionFunc` of a totem's opening condition. */
export enum TotemCondition {
  Level = 2,
  Stage = 4,
  Vip = 19,
  Item = 27,
}

/** Why a totem has lost power. */
export enum TotemLoss {
  LentPetLeft = 1,
  OwnPetLeft = 2,
  LentPetWeakened = 3,
  OwnPetWeakened = 4,
}

export const AWAKENING_RULES = 109_300;
export const TOTEM_RULES = 109_301;
