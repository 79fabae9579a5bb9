import { indexRows, type Keyed, keyRows, type LooseRow, rangeKeys, settings, table } from '#m/cfg/table';

const recipes = table().from('Cfg_EquipBuildNew');

/** Building, forging and improving equipment; beasts and gems. */
export const equipTables = {
  Cfg_EquipBuild_Data: recipes.by('EquipSys>EquipLevel>'),
  /** The first recipe of each system, and of each of its levels. */
  Cfg_EquipBuild_Ye1: recipes.build((rows): Keyed<LooseRow> => indexRows(rows.toReversed(), {}, 'EquipSys')),
  Cfg_EquipBuild_Ye2: recipes.build(
    (rows): Keyed<Keyed<LooseRow>> => indexRows(rows.toReversed(), {}, 'EquipSys>EquipLevel'),
  ),
  /** By part, "_" and level. */
  Cfg_Equip_ShenDuanLv_AwardId: table({ Part: 0, MinLev: 0, MaxLev: 0 })
    .from('Cfg_Equip_ShenDuanLv')
    .build((rows) =>
      keyRows(rows, (row) => (row.MinLev || row.MaxLev ? rangeKeys(row.Part, row.MinLev, row.MaxLev) : [])),
    ),
  Cfg_Equip_Suit_Attr_Data: table().from('Cfg_Equip_Suit_Attr').by('SuitId>'),
  Cfg_Equip_Suit_Attr_SuitId_Data: table({ SuitId: 0, EquipNum: 0, AttrId: 0 })
    .from('Cfg_Equip_Suit_Attr')
    .by('SuitId'),
  Cfg_Equip_Suit_Upgrade_Key_Data: table({ Level: 0, AttrPercent: 0 }).from('Cfg_Equip_Suit_Upgrade').by('Level'),
  Cfg_Equip_DuJin_Cost_Data: table().list(),
  Cfg_Equip_Steel_Data: table().by('Id'),
  Cfg_Equip_ZhuHun_Suit_Data: table().list(),
  Cfg_EquipBreak_D: table().by('Type>'),
  Cfg_EquipConfig: settings(),
  Cfg_EquipForge_Data: table().by('Level,AttrKey'),
  Cfg_EquipPosStone_Data: table().by('Part'),
  Cfg_EquipStone_Data: table().by('Id'),
  Cfg_EquipStars_D: table().by('ObjType,ObjId>'),
  Cfg_EquipSuit_D: table().by('ObjType,ObjId,Level'),
  Cfg_EquipUnLock_D: table().by('ObjType,ObjId,Part'),
  Cfg_WordsFeature_D: table().by('Quality,Part'),
  Cfg_BeastEquipStar: table().by('Star'),
  Cfg_BeastSkill: table().by('Id'),
  Cfg_Beast: table({ Id: 0, Name: '', ShowId: 0 }).by('Id'),
};
