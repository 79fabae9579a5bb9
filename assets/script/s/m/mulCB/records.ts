import type { Row } from '#m/cfg/Config';
import type { RushRankData } from '#s/m/xinFCB/records';
import type { GiftUser } from '#types/proto';

export type Theme = Row<'Cfg_ActGiveTheme'>;
export type Receiver = Pick<GiftUser, 'UserId' | 'World' | 'Nick'> & Partial<GiftUser>;
export type Supporter = Pick<RushRankData, 'uId' | 'name' | 'head' | 'headFrame' | 'fv'>;

export interface GiftRank extends RushRankData {
  /** What a supporter must give to be listed. */
  AssistsLimit: number;
  GiveUserCount: number;
  /** Best first. */
  rrUserInfo: Supporter[];
}
