import type { J2CSZZoneAttack, J2CSZZoneFight, J2CSZZoneMove, J2CSZZoneOtherMove } from '#types/proto';
import type { FB_MOVE_STATE, SYFBScore_Type } from '../SYConfig';

interface Cell {
  x: number;
  y: number;
}

declare module '#m/net/EId' {
  interface Events {
    /** Onto the dungeon's map, at this cell. */
    On_SYFB_Enter: [cell: Cell];
    /** True leaves the map to whoever leads the player out of the domain altogether. */
    On_SYFB_Exit: [keepsMap?: boolean];
    On_SYFB_INIT_MAP_DATA: [];
    On_SYFB_EndTimeChange: [];
    On_SYFB_OnlineCountChange: [];

    // Moves
    On_SYFB_MoveResult: [answer: J2CSZZoneMove, cancelled: boolean];
    On_SYFB_OtherMoveResult: [move: J2CSZZoneOtherMove, isDead: boolean];
    On_SYFB_MOVESTATE_Change: [state: FB_MOVE_STATE];
    /** Scrolls the view to a cell. */
    On_SYFB_MoveToGridPos: [cell: Cell];
    /** The own role has arrived at a site. */
    On_SYFB_PlayerMoveEnd: [];
    /** The time before which no new move starts was set; it is over. */
    ON_SYFB_UpdateMoveTime: [];
    On_SYFB_MoveCoolingComplete: [];

    // People
    /** Of the own site: for the list of fighters, and for the map's figures. */
    On_SYFB_PlayersChange: [];
    On_SYFB_PlayersChange2: [];
    /** The server has counted the people of all sites; of one. */
    On_SYFB_SiteChange: [];
    On_SYFB_InSiteChange: [site: number];
    On_SYFB_PlayerHpChange: [userId: number];

    // The player's own
    On_SYFB_MyHpChange: [];
    On_SYFB_MyScoreChange: [];
    On_SYFB_MyScoreChangeADD: [type: SYFBScore_Type, amount: number];
    On_SYFB_AttackTimeChange: [];
    On_SYFB_ReviveTimeChange: [];
    /** The troops are full again. */
    On_SYFB_ReviveEnd: [];

    // Fights
    /** The target's id; the boss is 0. */
    On_SYFB_AttackResult: [answer: J2CSZZoneAttack, targetId: number];
    On_SYFB_AttackFailOrError: [tag: number];
    On_SYFB_PVPBatInfo: [fight: J2CSZZoneFight];

    // The boss
    /** True while it is dead and will come back. */
    On_SYFB_BossOcuppyChange: [isRefreshing?: boolean];
    On_SYFB_BossRefresh: [];
    On_SYFB_BossRanktypeChange: [];
    On_SYFB_DamageRankChange: [];
    /** A boss is over. */
    On_SYFB_BOSS_NOT: [];
    /** It will rage at that time; it does now. */
    On_SYFB_BOSS_ViolentNot: [time: number];
    On_SYFB_BOSS_DoViolent: [];

    On_SYFB_UPDATA_NOT: [];
    /** The rankings of the two dungeons have arrived; the achievements. */
    On_SYHD_RankInfo: [];
    On_SYHD_AchInfo: [];
  }
}
