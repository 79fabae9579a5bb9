/**
 * Constants of the team line-up, whose function has the id 36.
 */
export enum LineUpFn {
  teamLineUp = 36,
}

export const TEAM_POSITIONS = [1, 2, 3];
export const LINE_UP_RULES = 20_157;
