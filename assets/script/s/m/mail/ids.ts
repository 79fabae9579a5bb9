export enum MailFn {
  mail = 105_300,
}

export const SYSTEM_MAIL = 0;
/** In place of a mail's id. */
export const EVERY_MAIL = 0;

export interface SparringRecord {
  FightTimestamp: number;
  Win: boolean;
  User2Nick: string;
  UserId1: number;
  UserId2: number;
}
