/*
 * Declares the beast tables, many of them without naming any fields. The star rows serve two
 * tables that work as a pair: one finds a row by star and node, the other turns a row id into that
 * key, so a lookup by id goes through both. Row 7 with star 2 and node 5 gives "2_5".
 */
import { type Keyed, settings, table } from '#m/cfg/table';

/**
 * `IndexStrArr` is derived from `Indexs`, so its default here mainly sets the type.
 */
const starNodes = table({ ID: 0, Star: 0, Node: 0, Indexs: '', IndexStrArr: [] as string[] })
  .from('Cfg_SL_Star')
  .each((row) => {
    // "1|4" becomes the strings "1" and "4", not numbers. An empty text gives one empty string,
    // not an empty list.
    row.IndexStrArr = row.Indexs.split('|');
  });

/** Dragon souls, illusion beasts and alien beasts. */
export const beastTables = {
  Cfg_SL_Data: table({ Grade: 0, Name: '', AnimId: 0 }).by('Grade'),
  Cfg_SL_Star_Data: starNodes.by('Star,Node'),
  /** The key in `Cfg_SL_Star_Data` by row id. */
  _Cfg_SL_Star_Index_Dict: starNodes.build(
    (rows): Keyed<string> => Object.fromEntries(rows.map((row) => [row.ID, `${row.Star}_${row.Node}`])),
  ),
  Cfg_HS_Tab: table({ Id: 0, Name: '', Quality: 0, Rarity: 0, PicId: '', ActiveSkillId: '' }).by('Id'),
  Cfg_Alien: table({ Id: 0, Name: '', Quality: 0, AnimId: '' }).by('Id'),
  Cfg_SL_LevItem_Data: table().by('Id'),
  Cfg_SL_Soul_Data: table().by('Id'),
  Cfg_SL_Soul_LevelUp_Data: table().by('Level'),
  Cfg_SL_Soulkong: table().by('Id'),
  Cfg_DragonBuy: table().by('GoldType>'),
  Cfg_Config_HS: settings(),
  Cfg_HS_Ability: table().by('AbilityType>Rarity>'),
  Cfg_HS_Evolution: table().by('Id'),
  Cfg_HS_FanZhiQuality: table().by('Id'),
  Cfg_HS_FanZhiStar: table().by('Star'),
  Cfg_HS_HSRankCreate: table().list(),
  Cfg_HS_Qualify: table().by('Rarity>'),
  Cfg_HS_SkillGroup: table().by('AbilityType'),
  Cfg_HS_SkillStudy: table().by('Rarity'),
  Cfg_HS_SuperEvolution: table().by('Id'),
  Cfg_AlienLevel: table().by('Level'),
  Cfg_AlienLevelItem: table().list(),
  Cfg_MP: table().by('Id'),
  Cfg_MP_Suit: table().by('Id>Count'),
};
