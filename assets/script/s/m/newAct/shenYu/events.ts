import type { J2CSZBuilding, J2CSZMap, SZBuild } from '#types/proto';
import type { IdSet } from '../../bag/events';
import type { GridInfo } from './GridInfo';
import type { GridType } from './main/mapTiles';
import type { SYStage } from './stages';

declare module '#m/net/EId' {
  interface Events {
    // Into the domain and back
    On_SY_LoadingBegin: [];
    On_SY_LoadingClose: [];
    On_SYMap_ResLoadSuccess: [];
    On_SYMap_Enter: [stageChanged?: boolean];
    On_SYMap_EnterCompleted: [];
    On_SYMap_EnterFail: [tag: number];
    On_SYMap_Exit: [];
    /** The map's view must go: what hangs on it ends here. */
    On_SYMap_OnDestroy: [];
    /** The domain's server has lost the player; it has taken them back; it has not. */
    On_SYMap_Relogin: [];
    On_SY_ReloginSuccess: [];
    On_SY_ReloginFail: [];
    On_SZ_Login: [];
    /** The domain's server is silent: whatever guides the player ends. */
    On_SY_LinkLost: [];
    On_ShengWClose: [];

    // The season
    On_SY_OverTime: [];
    /** The stage of the map that the player is on was set. */
    On_SY_SYStageChange: [];
    /** The season has moved on while the player is inside: the map must be rebuilt. */
    On_SYMap_ChangeSYStage: [stage: SYStage];
    On_SY_FBStageChange: [];

    // Cells
    /** Moves the map's view to a cell; windows of the domain close. */
    On_SYMap_MoveToGridPos: [block: number];
    /** Leads back to the own city. */
    On_SYMap_backMainCity: [];
    On_SYMap_ClickGrid: [block: number];
    On_SYMap_UpdateCampFlag: [blocks: readonly number[]];
    On_SYMap_UpdateOneGridCamp: [block: number];
    On_SYMap_UpdateLastMyBlock: [];
    On_SYMap_LoseBlock: [block: number];
    On_SYMap_UpdateDropTime: [block: number];
    /** A request to take a cell has its answer; `won` is false when the guard still stands. */
    On_SYMap_OccupyBlockResult: [block: number, won: boolean];
    On_SYMap_AttackFailOrError: [tag: number];
    /** Folds away whatever menu stands on the domain's map. */
    On_SYMap_HideOper: [];
    On_SYMap_ShowOperResult: [grid: GridInfo];

    // Buildings
    /** Its marker must be drawn anew. */
    On_SYMap_UpdateBuilding: [block: number];
    /** Sites that come and go: of the exploration by cell, of the dragon vein by camp. */
    On_SYMap_AddBuild: [type: GridType | 0, place: number];
    On_SYMap_UpdateBuild: [type: GridType | 0, place: number];
    On_SYMap_DelBuild: [type: GridType | 0, place: number];
    On_SYMap_UpdateBuildeingNum: [];
    /** One building in full. */
    On_SYMap_UpdateAltrData: [building: J2CSZBuilding];
    On_SYMap_UpdateOneData: [building: SZBuild];
    On_SYMap_OwnBuildings: [buildings: readonly SZBuild[]];
    On_SYMap_UpdatePetList: [];
    On_SYMap_MineSuccess: [block: number];
    On_SYMap_MineFail: [tag: number];
    /** Altars have income, or it was collected. */
    On_SYMap_UpdateAwardState: [];
    On_SYMap_GetRewardResult: [];
    On_SY_AltarRewardShow: [];
    /** The essence earned each minute; `isAsked` when the player wanted to see it. */
    On_sEssenceData: [isAsked: boolean];
    On_SYMap_UpdateMainCityInfo: [];

    // The camp beasts
    On_SYMap_UpdateBossGuiShu: [];
    On_SYMap_ShenS_State: [];
    On_SYMap_UpdateBossAward: [awardId: number];
    On_SYMap_UpdateBossAllAward: [];
    On_SYMap_UpdateBossHurtRank: [];

    // People on the map
    On_SYMap_AddStandRole: [block: number];
    On_SYMap_DeleteStandRole: [block: number];
    On_SYMap_StandRolePosChange: [from: number, to: number];
    On_SYMap_CheckStandRole: [];
    On_SYMap_UpdatePlayerShow: [blocks: readonly number[]];
    /** Whether other people are to be shown was switched. */
    On_SYMap_CheckOtherPlayer: [];
    /** Where the own figure stands, and the middle of the view. */
    On_SYMap_UpdateHeadPos: [own: { x: number; y: number }, middle: { x: number; y: number }];

    // The mini map
    On_SYMap_UpdateMiniMap: [summary: J2CSZMap];
    On_SYMap_ShowMiniMap: [];

    // The player's own
    On_SYMap_UpdateStrength: [];
    On_SYMap_UpdateNotification: [];
    On_SYMap_UpdateReports: [];
    On_SYMap_ReadReports: [ids: readonly number[]];
    On_SYMap_DeleteReports: [];
    On_SY_CloseReptView: [];
    On_SYMap_UpdateRank: [type: number];
    /** The own row, which lies beyond those that are held. */
    On_SYMap_UpdateSelfPos: [type: number];
    On_SYRank_UpdateRewardState: [type: number];
    On_SYBuff_Change: [];
    On_Clear_Buff_New: [];
    On_sHornBuffReduction: [];
    On_SYBag_Item_Change: [itemIds: IdSet];
    On_SYBag_Item_Add_Id: [instanceIds: IdSet];
    On_ShenYu_Help_Reward: [];

    // Tasks. Of the god position:
    On_sShenW: [];
    On_sSZTask: [];
    On_sTaskChange: [];
    On_sGetTaskPrize: [taskId: number];
    // Of the season:
    On_sState_TaskChange: [];
    On_sStateGetTaskPrize: [];
    // The main task:
    On_SY_UpdateMainTask: [];
    On_SY_CheckMainTaskGuide: [];
    On_SY_CheckTaskGuide: [];
    On_SYGuide_Over: [];
    On_NyGuide_TG: [step: number];

    // The season's activities
    On_SYAct_UpdateActs: [];
    On_SYAct_Update: [actId: number];
    On_SYAct_Pass_UpdateTask: [];
    On_SYAct_Pass_UpdateOneTask: [taskId: number];
    On_SYAct_Pass_UpdateReward: [];
    On_SYAct_Pass_UpdateExp: [];
    On_SYAct_Pass_LevelChange: [];
    On_SYAct_Pass_BuyTimesResult: [];
  }
}
