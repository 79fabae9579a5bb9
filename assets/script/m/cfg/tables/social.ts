import { settings, table } from '#m/cfg/table';

/** Chat, friends and marriage. */
export const socialTables = {
  Cfg_Config_Chat: settings(),
  Cfg_Config_QieCuo: settings(),
  Cfg_Emoj_D: table().by('Id'),
  Cfg_Notice_Data: table().by('Id'),
  Cfg_Shouting_Data: table().list(),
  Cfg_Instance_ActLuck_Data: table({ Id: 0, NameIcon: '' }).by('Id'),
  Cfg_Intimacy_LevelUp_Data: table().by('Level'),
  Cfg_RingSkillLevel_Data: table().list(),
  Cfg_WeddingRingGear_Data: table().by('Level'),
  Cfg_WeddingRingSkill_Data: table().by('Id'),
  Cfg_WeddingRoomGear_Data: table().by('Id'),
  Cfg_WeddingRoomLevel_Data: table().by('Id'),
  Cfg_WeddingVows_Data: table().list(),
};
