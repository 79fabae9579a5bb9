import type { Row } from '#m/cfg/Config';
import type { BuffRecord } from '#s/m/skill/BuffM';
import type { S2CBattlefieldReport, S2CWeddingInsInvite, S2CWeddingMsg } from '#types/proto';

export interface DamageList {
  Items: { Nick: string; Damage: number }[];
}

export interface CrystalDamage {
  Id: number;
  Data: { FamilyWorld: string; FamilyName: string; Damange: number; FamilyId: string }[];
}

declare module '#m/net/EId' {
  interface Events {
    On_LobUI_Start: [];
    /** The strip with the chat came after the scene's controls, which may want it. */
    On_LobyCt_Load: [];
    /** Darkens the map behind the controls. */
    On_LobyUIBgActive: [shown: boolean];
    On_Hide_LobUI_Bottom: [stageChanged?: boolean];
    On_Show_LobUI_Bottom: [];
    /** True folds away everything that can be folded. */
    On_Telcop: [fold: boolean];
    /** True while the top strip covers the head. */
    On_HeadHS: [covered: boolean];
    /** These two unfold the top panel, or fold it. */
    On_LobAreaSwitch: [unfolded: boolean];
    On_YJYMFB_HIDE_LOBQI: [unfolded: boolean];
    On_ShowLobQi: [shown: boolean];
    On_LobQiBtnAnim: [];
    On_Change_ChatSize: [];
    /** The relic contest has prizes to fly into the bag. */
    On_FlyItem: [];
    On_CloseGiftTipPanel: [functionId: number];
    On_GiftTipPanelClosed: [];
    On_MainCity_BottomClick: [slot: number];
    /** The icon of a new function has reached its slot. */
    On_MainCity_ShowEffect: [slot: number];
    On_FnIconFlyTip: [];
    On_FunIconFlyOver: [];
    On_CloseChatUI: [];

    /** Once after every own fight, whether a result panel was shown or not. */
    On_FightResult_Close: [report?: S2CBattlefieldReport | null];
    /** Restarts the timer of automatic stage fighting; true for the short wait. */
    On_GK_BossFight: [soon?: boolean];
    /** Another feature has switched automatic stage fighting off. */
    On_CancelYemailAutoFight: [soon?: boolean];

    // The rest is raised by features that the main screen only listens to.
    On_S2CAniPrkCthT: [];
    On_Marry_RedBag: [redBag: S2CWeddingMsg];
    On_Marry_InsInvite: [invitation: S2CWeddingInsInvite];

    On_MBDCR: [damage: DamageList];
    On_setFightBuffCfg: [buffs: readonly BuffRecord[] | null];
    On_CityWCryBat: [damage: CrystalDamage];
    On_YJYMFB_RANK_CHANGE: [];

    On_QuanminBossTips: [text: string];
    /** The currency that the shop's page is paid in. */
    On_ShopItemSelect: [itemId: number];
    On_Top_InSYShowNormall: [];
    On_Top_InSYShowSYCoin: [];
    On_YJYMFB_Enter: [];
    On_YJYMFB_Exit: [];
    /** True puts the money row in place of the keys. */
    On_YJYMFB_TOP_CHANGE: [showMoney?: boolean];

    On_Activity_Show: [];
    On_Activity_Update: [];
    On_ActStartChange: [];
    On_ActivityKuaFuIconChange: [actId: number];
    On_Activity_Popup: [activity: Row<'Cfg_Active_Data'>];
    On_ActNotice_Up: [];
    On_SectInfo: [];
    On_SYLM_UpdateStatus: [];
    On_XJZJ_Red: [];

    /** 1 when a private message arrives, 0 when the private page is read. */
    On_New_MiYu: [unread: number];
    On_SM_BeiQiang: [];
    On_GuardOverTime: [];
    On_GuardBuy: [];
    On_NBAState: [];
    On_NBASignCount: [];
    On_NBACloseNoti: [];
    On_PetTotemNotState: [];
    On_QieCuo_SUCC: [];
    On_YeWai_Msg: [];
  }
}
