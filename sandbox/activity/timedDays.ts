const days = (first: number, last: number) => ({ from: `${first} 00:00`, until: `${last} 23:59:59` });

/**
 * The server days of the timed activities: `activity({ ...TIMED.opening, ActId, ... })`. A player comes on day 30, which
 * none of them takes, so that the lobby shows few at a time; the visit of each starts on its first day.
 */
export const TIMED = {
  opening: days(1, 7),
  gifts: days(8, 14),
  rebates: days(15, 21),
  merged: days(36, 42),
  theme: days(43, 49),
  votes: days(50, 56),
  anniversary: days(57, 63),
  eggs: days(64, 70),
  marriage: days(71, 77),
  homecoming: days(78, 84),
  challenge: days(85, 91),
  pass: days(92, 121),
};
