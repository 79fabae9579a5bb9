import { settingRows, settings, table } from '#m/cfg/table';

/** Pets, their equipment and totems. */
export const petTables = {
  Cfg_Pet2_D: table({ Id: 0, Name: '', AnimId: 0, RebornAnimId: 0, UnitType: 0, Rarity: 0 }).by('Id'),
  Cfg_PetEvolution: table({ PetId: 0, ToPetId: 0, TitleName: '' }).by('PetId'),
  Cfg_Pet2Skill_D2: table().from('Cfg_Pet2Skill').by('ItemId'),
  Cfg_Config_Pet2_D: settings(),
  Cfg_Pet2Level_D: table().by('Level'),
  Cfg_Pet2Quality_D: table().by('Quality'),
  Cfg_Pet2RecommenSkill_D: table().by('Id'),
  Cfg_Pet2Skill_D: table().by('Id'),
  Cfg_Pet2_Devour_D: table().by('Rarity'),
  Cfg_Pet2_Mutation_D: table().by('PetType'),
  Cfg_PetAwaken: table().list(),
  Cfg_PetEquip_Config: settingRows(),
  Cfg_PetEquip_ExclusiveEffect: table().by('EffectId>Quality'),
  Cfg_PetEquip_Smelt: table().list(),
  Cfg_PetEquip_StartUp: table().list(),
  Cfg_PetEquip_Stick_Data: table().by('Id'),
  Cfg_PetEquip_Suit: table().by('Id>Quality>'),
  Cfg_Pet_Totem: table().list(),
  Cfg_Pet_Totem_Power: table().list(),
  Cfg_PosUnlock_Data: table().by('Id'),
  Cfg_SkillAwakenEff: table().by('Id'),
  Cfg_PetWords_Data: table().by('Id'),
};
