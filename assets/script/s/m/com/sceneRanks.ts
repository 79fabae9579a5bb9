/** The records of the side panels of boss and event scenes. */

export interface SHurtRankData {
  UserId?: number;
  Nick: string;
  ShowAreaId?: number;
  World?: string;
  /** From 1. */
  Rank?: number;
  RankValue: number;
}

export enum SRKItemType {
  Player = 1,
  Monster = 2,
  Monster_HP_Owner_State = 3,
}

export interface SRKItemData {
  Type: SRKItemType;
  /** A free place has none. */
  UserId?: number;
  /** From 0. */
  Rank?: number;
  WorldName?: string;
  Nick?: string;
  RankValue?: number;
  Head?: number;
  HeadFrame?: number;
  MonsterId?: number;
  /** When the monster returns, in server seconds. */
  TimeStamp?: number;
  /** 1 greys the monster and marks it. */
  State?: number;
  Hp?: number;
  MaxHp?: number;
  /** The monster is the player's, or this player has the boss. */
  Owner?: boolean;
  /** The player is fighting this monster. */
  Fought?: boolean;
}

export enum Fold {
  Folded = 0,
  Open = 1,
  /** Open, and without the button that folds it. */
  Fixed = 2,
}

/** For `setDir`: the panel stands at the right edge. */
export const AT_RIGHT_EDGE = 1;

/** Cuts between characters, never through one. */
export function clipped(text: string, most: number): string {
  const letters = [...text];
  return letters.length > most ? `${letters.slice(0, most).join('')}...` : text;
}
