import { settingRows, table } from '#m/cfg/table';

/** Holy marks and the relics that they wear. Rates count in ten-thousandths. */
export const relicTables = {
  Cfg_Config_ShengWu_Data: settingRows(),
  /** `PicPath` names the mark's figure. */
  Cfg_ShengHen_Data: table({ Id: 0, Name: '', PicPath: '' }).by('Id'),
  /** `LevelLimit` and `NeedItem` are what reaching that level takes. */
  Cfg_Grade_ShengHen_Data: table({ Id: 0, Level: 0, LevelLimit: 0, NeedItem: '', AttrId: 0 }).by('Id,Level'),
  /** `NeedItem` and `AttrId` count for each level of the range. */
  Cfg_SWEquipStrength_Data: table({ Id: 0, Part: 0, LevelMin: 0, LevelMax: 0, NeedItem: '', AttrId: 0 }).by('Id'),
  /** `Id` is the item whose sources an empty slot shows. */
  Cfg_SW_EquipName_Data: table({ Part: 0, Name: '', PicID: '', Id: 0 }).by('Part'),
  Cfg_SW_Suit_Data: table({ Id: 0, Level: 0, StarNum: 0, EquipNum: 0, AttrId: 0 }).by('Id'),
  /** `Rate` raises the powers of the mark and of its suits. */
  Cfg_SW_SuitSkill_Data: table({ Id: 0, SuitId: 0, Description: '', SkillId: 0, SkillLv: 0, Rate: 0 }).by('Id,SuitId'),
  /** `Unlock` is the mark's level, `NeedItem` the cost of reaching this skill level. */
  Cfg_SW_Skill_Data: table({ Id: 0, Pos: 0, Level: 0, SkillId: 0, Unlock: 0, NeedItem: '', AttrId: 0 }).by(
    'Id,Pos,Level',
  ),
};
