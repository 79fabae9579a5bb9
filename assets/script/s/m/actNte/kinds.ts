export enum ActState {
  NotOpen = 1,
  On = 2,
  /** Over for today, or within its hours but not running. */
  Closed = 3,
  /** The role does not meet the function's rules. */
  Limit = 4,
}

/** The timed activities with rules of their own, and with `_Type` such kinds. */
export const TimeActId = {
  /** The server's own badge says when. */
  badged: 2,
  survival: 5,
  godBeast: 6,
  GQ: 11,
  TG: 12,
  LM: 13,
  YJ: 14,
  ZSZZ_Baoming: 15,
  Zszz_Jifen: 16,
  Zszz_Jifen2: 17,
  Zszz_Jifen3: 18,
  Zszz_Taotai: 19,
  Zszz_Type: 20,
  TianTi_Type: 21,
};

/** The ranking competition and its two bosses. */
export const RANKING_FN = { window: 750, bosses: [751, 752] };

/** A row of the weekly list. */
export interface ActWeekIt {
  namePic: string;
  reward: string;
  showDesc: string;
  actTime: string;
}

/** An entry of the lobby's column. */
export interface ActShowIt {
  state: ActState;
  /** Seconds until it begins or, while it runs, ends. */
  cdTime: number;
  name: string;
  clientId: number;
  openTime: string;
  priority: number;
  icon: string;
}

/** One of today's times of an activity. */
export interface ActSlot extends ActWeekIt, ActShowIt {
  /** Why the function is closed; empty when it is open. */
  openLmt: string;
  readyMin: number;
  /** The start in minutes after midnight. */
  startNum: number;
}

/** The phases of the season tournament, as its state record names their times. */
export enum ZszzPhase {
  BaoMing = 'SignUp',
  Jifen1 = 'Pre1',
  Jifen2 = 'Pre2',
  Jifen3 = 'Pre3',
  Taotai = 'Final1',
  Taotai2 = 'Final2',
}
