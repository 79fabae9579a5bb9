import { settings, table } from '#m/cfg/table';

export const Cfg_PetA = {
  ActiveSkillId: '',
  PassiveSkills: '',
  AnimId: 0,
  Attr: 0,
  Name: '',
  PetAId: 0,
  Quality: 0,
  RareB: 0,
  StarUpItem: 0,
  UnlockItem: 0,
  UnlockItemTatter: '',
  Type: 0,
  IsVisible: 0,
};
const fairies = table(Cfg_PetA).from('Cfg_PetA');

/** One level of one grade of a skin's extension line. */
const gradeStep = {
  SkinId: 0,
  GCGrade: 0,
  GCLevel: 0,
  /** The skin star that it takes to reach the row, and to go past it. */
  CondStar: 0,
  LimitStar: 0,
  CostItem: '',
  /** A war god's step also takes one of the skin's own item. */
  CostSkin: 0,
  AttrId: 0,
  /** A war god's skills at this step, as "id:level|id:level". */
  SkillId: '',
  /** "id:level": the skill that is granted from here on. */
  SkillLv: '',
  /** The skills whose text `ShowSkilDesc` adds to. */
  ShowSkillId: '',
  ShowSkilDesc: '',
  ShowPassiveSkillId: '',
  ShenQiSkillAdd: '',
  ShenQiSkillShow: '',
};
export const gradeSteps = table(gradeStep);
/** A skin that has an extension line; `Aid` is the base of its grades' animation ids. */
export const gradedSkins = table({ SkinId: 0, Aid: 0 as number | string });

/** Fairies, fairy boys, war gods, mechas, heroes and formations. */
export const companionTables = {
  Cfg_PetA_Data: fairies.list(),
  Cfg_PetA_ById: fairies.by('PetAId'),
  Cfg_PetAMerge_Data: table({ Id: 0, Name: '', AnimId: 0, Quality: 0, Attr: 0, ActiveSkillId: '' }).by('Id'),
  Cfg_Partner_Data: table({ Id: 0, Type: 0, Name: '', Sex: 0, Quality: 0, UnlockItem: 0, SkinId: 0 }).by('Id'),
  Cfg_Partner_Peizhi: gradedSkins.by('SkinId'),
  Cfg_Partner_QianNeng: gradeSteps.by('SkinId>GCGrade>'),
  Cfg_GoldChange_Skin: gradedSkins.list(),
  Cfg_GoldChange_Warrior: gradeSteps.by('SkinId>GCGrade>'),
  Cfg_YanJia_Data: table({ Id: 0, Name: '', Quality: 0, AnimId: 0, SkinId: 0, BaseAttr: 0, ActiveSkills: '' }).by('Id'),
  Cfg_YanJia_Peizhi: gradedSkins.by('SkinId'),
  Cfg_YanJia_zhujia: table({ ...gradeStep, PassiveSkillId: '', HeadPic: '' }).by('SkinId>GCGrade>'),
  Cfg_Hero: table({ Id: 0, Name: '', AnimId: 0, Quality: 0, UnLockItem: 0 }).by('Id'),
  Cfg_HeroBond: table({ BondId: 0, Name: '', HeroIds: '', AttrId: 0 }).by('BondId'),
  Cfg_HeroGroupSkill: table({ BondId: 0, Level: 0, SkillId: 0, SkillName: '' }).by('BondId,Level'),
  Cfg_Hero_Peizhi: gradedSkins.by('SkinId'),
  Cfg_Hero_WuSheng: gradeSteps.by('SkinId>GCGrade>'),
  Cfg_Config_PetAM_Data: settings(),
  Cfg_PetALevel_Data: table().by('Level'),
  Cfg_PetAMergeAwake_Data: table().list(),
  Cfg_PetAMergeLev_Data: table().list(),
  Cfg_FairySkinExt_ShengXian: gradeSteps.by('SkinId>GCGrade>'),
  Cfg_FairySkinExt_zdjn: table().by('Id'),
  Cfg_PartnerConfig_Data: table().by('Id'),
  Cfg_PartnerSkill: table().by('Id'),
  Cfg_PartnerLevel_Data: table().by('Type>Id>'),
  Cfg_PartnerStar_Data: table().by('Id>'),
  Cfg_Partner_QN_Skill: table().by('Id'),
  Cfg_ToyMaster_Data: table().by('Level'),
  Cfg_GoldChange_Cfg: settings(),
  Cfg_Config_YanJia: settings(),
  Cfg_YanJiaCore_Data: table().by('Id'),
  Cfg_YanJiaCore_Leve_Data: table().by('Id,Level'),
  Cfg_YanJiaSuit_Data: table().by('Id'),
  Cfg_YanJia_Lev_Data: table().by('Level'),
  Cfg_YanJia_SoldierSoul_Data: table().list(),
  Cfg_YanJia_jineng: table().by('Id'),
  Cfg_BondSkilLevelUp: table().by('BondId,Level'),
  Cfg_HeroBondAchieve: table().by('Id'),
  Cfg_HeroBondLevelUp: table().by('BondId,Level'),
  Cfg_HeroLevel: table().by('Level'),
  Cfg_HeroLevelUpItem: table().list(),
  Cfg_HeroSkill: table().by('HeroId>Part'),
  Cfg_HeroWeaponAchieve: table().by('Condition'),
  Cfg_HeroWeaponList: table().by('BoundId'),
  Cfg_QMDJ_ZhenFa_Data: table().by('Id'),
  Cfg_QMDJ_ZhenFaStarUp_Data: table().by('Star'),
  Cfg_QMDJ_ZhenWei_Data: table().by('Id,Pos'),
};
