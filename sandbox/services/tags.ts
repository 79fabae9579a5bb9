/** The answers that any request may get. The client words them from `Cfg_Msg`. */
export const TAG = {
  done: 0,
  failed: 1,
  closed: 2,
  fewItems: 3,
  fewCoins: 4,
  lowLevel: 5,
  noTimes: 6,
  bagFull: 7,
  taken: 8,
  atTop: 9,
  fighting: 10,
  tooLate: 12,
  /** Of an activity, where `closed` is what the role has not reached yet. */
  over: 13,
  changed: 14,
  /** Of an activity that is still to come, or between two of its rounds. */
  notRunning: 15,
  /** One of several prizes must be chosen first. */
  unchosen: 16,
} as const;
