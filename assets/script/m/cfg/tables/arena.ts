import { numberedSettings, settingRows, settings, table } from '#m/cfg/table';

/** Arenas, contests and cross-server battles. */
export const arenaTables = {
  Cfg_ZS_RewardGroup_AwardId: table().from('Cfg_ZS_RewardGroup').by('PrizeGroup>'),
  Cfg_Config_King_Data: settings(),
  Cfg_FT_Halo: table().list(),
  Cfg_JJCPrize_Data: table().by('Id'),
  Cfg_KingRank_Data: table().by('Id'),
  Cfg_KingWeekPrize_Data: table().by('Id'),
  Cfg_NBAFinalPrize_Data: table().list(),
  Cfg_NBAGuessPrize_Data: table().list(),
  Cfg_TTRankPrize_Data: table().list(),
  Cfg_TTRewardGroup_Data: table().by('Id'),
  Cfg_ZSFinalState_Data: table().by('Id'),
  Cfg_ZSGodAttribute_Data: numberedSettings(),
  Cfg_ZSRegion_Data: table().by('Id'),
  Cfg_ZSScorePrize_Data: table().by('ID'),
  Cfg_ZSScoreRankPrize_Data: table().by('Id'),
  Cfg_Config_ShengWu_Data: settingRows(),
  Cfg_Grade_ShengHen_Data: table().by('Id,Level'),
  Cfg_ShengHen_Data: table().by('Id'),
  Cfg_SWEquipStrength_Data: table().by('Id'),
  Cfg_SW_EquipName_Data: table().by('Part'),
  Cfg_SW_SuitSkill_Data: table().by('Id,SuitId'),
  Cfg_SW_Suit_Data: table().by('Id'),
};
