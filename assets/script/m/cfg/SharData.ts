/** The places from which a player can share the game. */
export enum SharePosEnum {
  Default = 0,
  Cheng_jiu = 1,
  FirstInvite = 2,
  Offline = 3,
  EntranceOpen = 4,
  AchievementAlert = 5,
  FocusPrice = 6,
}

/** One share: where it was started, and the text that travels with it. */
export class SharData {
  pos = SharePosEnum.Default;
  param = '';

  constructor(fields: Partial<SharData> = {}) {
    Object.assign(this, fields);
  }
}
