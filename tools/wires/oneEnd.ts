/**
 * Everything that has one end only, by its reason: events that nobody hears or raises, messages that only the client
 * or only the sandbox knows. `npm run wires` fails on any other, and on what has both ends by now.
 */
export const ONE_END: Record<string, string[]> = {
  'tells of a change in which no view has a part': [
    ...['On_LobQiBtnAnim', 'On_S2CGetActTurntabData', 'On_S2CGetActTurntabInfo'],
    ...['On_CHEER_DATA', 'On_CLICK_ROLE', 'On_CLIENT_BATTLE_CLEAN_ALL', 'On_ClientDB_Change', 'On_CloseChatAt'],
    ...['On_DropSuit', 'On_FightEnd_NoShowPanel', 'On_HelperTips', 'On_Hide_Push', 'On_JJC_Second'],
    ...['On_LoginCheck_EntranceOpen', 'On_MOVE_AND_ATTACK_ROLE', 'On_Musice_State', 'On_New_Msg_QP_CLOSE'],
    ...['On_New_SY_Msg_QP', 'On_New_SY_Msg_QP_CLOSE', 'On_New_YM_Msg_QP', 'On_New_YM_Msg_QP_CLOSE'],
    ...['On_PGCard_Close', 'On_Pet2Compose', 'On_Pet2Reset', 'On_PetAttrUP', 'On_RebornPillStick_P'],
    ...['On_RebornPillSucc_P', 'On_RedDot_Need_Check', 'On_RoleAttr_Init', 'On_Role_Cup_Change'],
    ...['On_S2CFamilyJJCFight', 'On_S2CGetGift1_ID', 'On_S2CKingFight', 'On_S2CPayNotify', 'On_S2CSectHonorGetPrize'],
    ...['On_SYBag_Item_Add_Id', 'On_SYMap_ClickGrid', 'On_SYMap_OwnBuildings', 'On_SYSJ_Info', 'On_SY_ReloginFail'],
    ...['On_SendGoodsLimit', 'On_Send_Report', 'On_Share_Success', 'On_StarMap_GearInfoUpt'],
    ...['On_TaskAch_Close', 'On_TestBat_NextStep', 'On_Trade_End', 'On_UnlockNewPartner', 'On_WearSuit'],
    ...['On_YJYMFB_BOSS_HP_CHANGE', 'On_YJYMFB_DO_COLLECT', 'On_BuyLimitNum'],
  ],
  'its listeners would change nothing on the screen': [
    ...['On_AddNewEnemy', 'On_DelNewEnemy', 'On_FirstRecharge_Getted', 'On_MainCity_ShowEffect'],
    ...['On_C2SActXunBaoDraw', 'On_Crs_BoxState', 'On_S2CGetGift2_ID'],
  ],
  'its views hear another event of the same step': [
    // A pushed gift: On_AutoPushGfInfo.
    'On_PushGifthopGot',
    // The cure button: On_uptCurrData. The island: On_RoleAttr_Change. Teams: On_S2CLeaveTeamOut.
    ...['On_TreatDataChange', 'On_XsdBossPurchase', 'On_S2CLeaveTeam', 'On_S2CDisbandTeam', 'On_S2CKickTeam'],
    // Gold change: On_WarriorGoldChangeInfo. Material dungeons: ON_MAT_ALL_DAT. The chat's tabs: On_New_Chat.
    ...['On_WarriorGoldChaItemRed', 'On_InsMatePurchase', 'On_New_Msg_QP'],
    // The dragon board: On_S2CSeekingRoll. Gift packs: On_Up_LNXG_Info, On_Up_ZXTP_Info. The group: On_Task_Change.
    ...['On_S2CSeekingDragonEventOpen', 'On_Up_LNXG_GetReward', 'On_Up_ZXTP_GetReward', 'On_ActTheme3TaskFastFinish'],
    // Altars: On_SYMap_UpdateBuilding. The domain's dungeon: On_SYFB_PlayersChange2 and On_SYFB_SiteChange.
    ...['On_SYMap_UpdateOneData', 'On_SYFB_InSiteChange', 'On_SYFB_MoveCoolingComplete', 'On_EntrustResponse'],
  ],
  'the request that raises it tells its sender, who does the rest': [
    ...['On_SOUL_LEVEL_UP', 'On_SYFB_AttackFailOrError', 'On_MP_Func_Select'],
  ],
  'a way in for others to close, reload or show the view, which nobody uses': [
    // The lobby's top strip never covers the head, and the parks have no cure button.
    ...['On_HeadHS', 'On_AutoCState', 'On_AKFJoin'],
    ...[
      'On_BattleResult_ClosePanel',
      'On_Bag_RedItemCha',
      'On_Change_ChatSize',
      'On_FirstBtn_Over',
      'On_GLSkinRefresh',
    ],
    ...['On_HSSkinClose', 'On_Init_Chat', 'On_ItemLinkToScene', 'On_LobFstActTimeOut', 'On_MBDCS', 'On_MeltReset'],
    ...['On_NeedRemoveAll', 'On_SYMap_UpdateBuild', 'On_SYMap_UpdateNotification', 'On_SetStopHelper'],
    ...['On_ShopItemSelect', 'On_ShowLobQi', 'On_Skin_CloSt', 'On_YJYMFB_HIDE_LOBQI'],
  ],
  'a request that no view makes, and its answer': [
    // The list of one's own damage brings everybody's.
    'C2SMultiBossGetDamageLog',
    ...['C2SAuthPoliteGetPrize', 'S2CAuthPoliteGetPrize', 'C2SCatchPet', 'C2SGetActRankInfo'],
    ...[
      'C2SGetHistoryTaskPrize',
      'S2CGetHistoryTaskPrize',
      'C2SReSign',
      'S2CReSign',
      'C2SReSignCount',
      'S2CReSignCount',
    ],
  ],
  'a notice of real servers, which the sandbox has no occasion for': [
    ...[
      'S2CActShowWindow',
      'S2CDelHistoryChat',
      'S2CFightCD',
      'S2CGetRandSysPet2',
      'S2CHelperTips',
      'S2CHistoryTaskInfo',
    ],
    ...['S2CKickTeam', 'S2CMultiBossStart', 'S2CPet2Compose', 'S2CPet2Exchange', 'S2CPet2GrowUp', 'S2CPet2Nick'],
    ...[
      'S2CPet2TalentUp',
      'S2CPlayerStopMove',
      'S2CReLogin',
      'S2CReportCommonShout',
      'S2CRetrieveSkill',
      'S2CTransfer',
    ],
    ...['S2CPetShare', 'S2CActXunBaoAllTake'],
  ],
  'an answer that changes nothing': ['S2CReadMail'],
};

/** Layouts that code names and that do not exist. The audit fails on any other. */
export const NO_LAYOUT: Record<string, string> = {
  'p/com/batRst/BatFal': 'only the name of a kind of result, whose panels are others',
  'p/m/Gang/CrossdressBossPanel': 'the bar of a scene to which no map leads',
  'p/m/Gang/gangBossPanel': 'the bar of a scene to which no map leads',
  'p/m/Gang/gangTask': 'the bar of a scene to which no map leads',
  'p/m/activy/kuaFu/LobbyGangWarPanel': 'the bar of a scene to which no map leads',
  'p/m/activy/kuaFu/LobbyNineDayPanel': 'the bar of a scene to which no map leads',
};

/** Layouts, or beginnings of their paths, that no player gets to see, by the reason. The audit fails on any other. */
export const NO_TAP: Record<string, string[]> = {
  'for developers': ['p/dev/', 'p/com/SimConBat/'],
  'a dialog or popup for any feature that wants it, and none does': [
    ...['p/com/ConnectTip', 'p/com/batRst/WMOpGf', 'p/com/widget/ArrTip', 'p/m/grade/com/DeAddP'],
    ...['p/m/kuafu/OpenBoxTipe', 'p/m/marry/MRFV', 'p/m/marry/MRSk', 'p/m/marry/com/MSItem'],
  ],
  'a cell, text or effect for any window that wants it, and none does': [
    ...['p/com/StrToast', 'p/com/bag/DItm', 'p/com/bag/InfEqp/SutEqp', 'p/com/bag/ItmMin', 'p/m/com/FlySIm'],
    'p/m/com/PetHed1',
  ],
  'its pages have it built in': ['p/m/newAct/com/ActHead', 'p/m/newAct/zxsy/com/Turn2'],
  'buttons of an activity that this client does not have': ['p/com/SSLBBtn'],
  'a window that is still to come': ['p/com/MonSkl'],
};
