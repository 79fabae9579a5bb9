import { table } from '#m/cfg/table';

/** Sword souls, the star chart, the codex and the handbook. */
export const collectionTables = {
  Cfg_ImgText: table().by('ImgTextId'),
  Cfg_ImgUpgradePoint: table().by('Type'),
  Cfg_ImgView: table().by('Type>ViewSubId>'),
  Cfg_ImgViewSub: table().list(),
  Cfg_ImgViewUpgrade: table().by('Id>Level'),
  Cfg_PhotoBook: table().by('Id'),
  Cfg_PhotoBookStrength_Data: table().by('Class>Quality>Level'),
  Cfg_PhotoBookUp: table().by('Class>Quality>Star'),
  Cfg_StarLock: table().by('Type>Gear'),
  Cfg_StarPos_Data: table().by('StarMapId>Pos'),
  Cfg_StarPower: table().by('Id'),
  Cfg_StarReset: table().by('Type>'),
  Cfg_SwordSoul_Cell_Data: table().by('Id'),
  Cfg_SwordSoul_Data: table().by('Id'),
  Cfg_SwordSoul_HeCheng_Data: table().by('Id'),
  Cfg_SwordSoul_LevelUp_Data: table().list(),
  Cfg_SwordSoul_StarUp_Data: table().by('Id'),
  Cfg_SwordSoul_Strength_Data: table().by('Level'),
  Cfg_SwordSoul_TuJian_Data: table().list(),
  Cfg_SwordZhenGrade_Data: table().by('Id,Grade'),
  Cfg_SwordZhenLevel_Data: table().by('Quality,Grade,Level'),
  Cfg_SwordZhen_Data: table().by('Id'),
};
