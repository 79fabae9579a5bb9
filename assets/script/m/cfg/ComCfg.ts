/** Numbers of the bits in the role's `ClientSwitch`. */
export enum CommSwitch {
  Sound = 1,
  EffectSound = 2,
  Wing = 3,
  Title = 4,
  Fairy = 5,
  GodLV = 6,
  Cricle = 7,
  MonsterCricle = 8,
  MonsterFairy = 9,
  OtherRole = 10,
  Speed1 = 11,
  Speed2 = Speed1,
}

export const FrameConfig = {
  /** Frames a second. */
  FrameRate: 30,
  /** One frame at the normal rate, in milliseconds. */
  FrameRateTime: 33,
  FrameRateFast: 60,
} as const;
