import { settingRows, settings, table } from '#m/cfg/table';

/** Bosses. */
export const bossTables = {
  Cfg_Act_WorldBoss_RGPrize_Data: table().by('Id'),
  Cfg_BangDanJJ: settings(),
  Cfg_BangDanJJ_Boss: table().by('Id'),
  Cfg_Boss_CfgCfg_Data: settings(),
  Cfg_Boss_GoodDrop_Data: table().list(),
  Cfg_Boss_Home_Boss_Data: table().by('HomeId>BossId'),
  Cfg_Boss_Home_Cfg_Data: settings(),
  Cfg_Boss_Home_Data: table().by('Id'),
  Cfg_Boss_Multi_Data: table().by('Id'),
  Cfg_Boss_XuanShangDrop: table().by('Reborn>Quality'),
  Cfg_Boss_XuanShangList: table().by('Quality'),
  Cfg_Boss_XuanShangScore: table().by('Id'),
  Cfg_LimitFightConfig: settingRows(),
  Cfg_LimitFightMoster: table().by('Id'),
  Cfg_LimitIntegralRank: table().by('Id'),
  Cfg_LimitRewardPara: table().by('Id'),
  Cfg_LimitSectRank: table().by('Id'),
  Cfg_LimitSpeedReward: table().by('Id'),
  Cfg_MiJing_Boss_Data: table().by('Id'),
  Cfg_MiJing_Boss_Layer_Data: table().by('Id'),
  Cfg_MiJing_Box_Vip_Data: table().by('VipLevel'),
  Cfg_WareHouse_Data: table({ Id: 0, WhId: 0, RedId: 0 }).by('Id'),
  Cfg_XSD_Boss_XL: table().by('Id'),
  Cfg_Xsd_All: table().by('Id'),
};
