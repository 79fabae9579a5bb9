import { type Vec2, v2 } from '#engine';
import { ACTION_DIRECT } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';

export const ROLE_POS = 3;
export const BOSS_POS = 18;
export const MY_DRAGON_POS = 23;
export const ENEMY_DRAGON_POS = 28;
/** The middle of the field. */
export const SCENE_MID: Readonly<Vec2> = { x: -15, y: 31 };

/** A position number above this one is a second unit, which stands `childLen` beside the seat. */
const secondB = 100;
const childLen = 60;
const SEATS_PER_SIDE = 10;

export const seatOf = (position: number) => position % secondB;

/** Of the player's side, but for its dragon. */
export const isOwnSeat = (position: number) => seatOf(position) <= SEATS_PER_SIDE;

/** The enemy's side, at the upper left. */
export function isTeamUp(position: number): boolean {
  const seat = seatOf(position);
  return seat > SEATS_PER_SIDE && seat !== MY_DRAGON_POS;
}

/** The player's side, at the lower right. */
export const isTeamDown = (position: number) => !isTeamUp(position);

export const facingOf = (up: boolean) => (up ? ACTION_DIRECT.RIGHT_DOWN : ACTION_DIRECT.LEFT_UP);

/** Where the unit of that position number has its seat. One that the table lacks lies in the middle. */
export function playersPosition(position: number): Vec2 {
  const row = Config.I.Cfg_FightPosition_Data[seatOf(position)];
  const aside = position > secondB ? childLen : 0;
  return v2((row?.Pos_x ?? SCENE_MID.x) + aside, (row?.Pos_y ?? SCENE_MID.y) + aside);
}
