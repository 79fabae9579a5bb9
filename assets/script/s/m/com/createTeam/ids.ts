export enum TeamFn {
  /** The link of a shout in the chat. */
  joinShouted = 115_001,
}

export enum InviteKind {
  friends = 1,
  sect,
  family,
  server,
  clan,
}

export enum TeamTab {
  list,
  own,
}

export const TEAM_SIZE = 3;
export const TEAM_SHOUT_NOTICE = 115_001;

/** What a team is formed for. Each feature says what its keys mean; `isCross` is 1 across servers. */
export type TeamTarget = [
  functionId: number,
  HJType: number,
  chapterId: number,
  checkPointId?: number,
  isCross?: number | boolean,
  key4?: number,
];
