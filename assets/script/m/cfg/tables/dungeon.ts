import { settings, table } from '#m/cfg/table';

/** Dungeons and towers. */
export const dungeonTables = {
  Cfg_Config_Instance_Data: settings(),
  Cfg_FairyTreasure_Data: table().by('Id'),
  Cfg_GuideGame: settings(),
  Cfg_GuideGameMonster: table().list(),
  Cfg_GuideGameTalk: table().list(),
  Cfg_IllusionCfg: settings(),
  Cfg_IllusionType: table().by('IsType'),
  Cfg_Instance_Material_Data: table().by('Id'),
  Cfg_Instance_SL_Data: table().by('Id'),
  Cfg_Instance_SL_Level_Data: table().by('Id'),
  Cfg_Instance_SwordTower_Data: table().by('Id'),
  Cfg_Instance_Team_Cfg_Data: table({ Id: 0, Jump: '', MaxLevel: 0 }).by('Id'),
  Cfg_JungleElves: table().by('Id'),
  Cfg_JungleHuntCfg: settings(),
  Cfg_SLIns_Inspire_List: table().by('Id'),
  Cfg_YJFB_Cfg_Data: settings(),
  Cfg_YanJiaFuBen_Data: table().list(),
};
