/** The clan teams. `features/team/clanTeam.ts` answers the player's requests about them. */
import { HOUR } from '#m/uts/timeUnits';
import { offlineTimeOf } from '#sandbox/features/sect/roster';
import { attrs, CAST, type Player, secondsOf, slice } from '#sandbox/services';
import { Cfg_FT_Vows, CLAN_SETTINGS } from '#table/clanTeam';

export interface Clan {
  Id: number;
  Name: string;
  Declaration: string;
  /** User ids, the leader first. */
  members: number[];
  applicants: number[];
  NextChangeNameTime: number;
}

const SIZES = { 凌霄剑阁: 5, 踏云逐月: 4, 青莲诗社: 3, 烈焰焚天: 4, 听雪楼: 2, 沧海一粟: 4, 北斗七星: 3, 桃源小筑: 1 };

export const clans = slice((): Clan[] =>
  Object.entries(SIZES).map(([Name, size], at, all) => ({
    Id: at + 1,
    Name,
    Declaration: Cfg_FT_Vows[at % Cfg_FT_Vows.length].Vows ?? '',
    members: Array.from({ length: size }, (_, seat) => CAST[at + seat * all.length].UserId),
    applicants: [],
    NextChangeNameTime: 0,
  })),
);

export const ownClan = (player: Player) => clans(player).find(({ Id }) => Id === attrs(player).FTId);

/** Has been online lately: counts for the buff, and may be invited. */
export function isActive(player: Player, userId: number): boolean {
  const since = offlineTimeOf(player, userId);
  return !since || secondsOf(player) - since < CLAN_SETTINGS.FTInviteOffTime * HOUR;
}
