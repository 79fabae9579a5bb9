import { settings, table } from '#m/cfg/table';

export const Cfg_PetA = {
  ActiveSkillId: '',
  PassiveSkills: '',
  AnimId: 0,
  Attr: 0,
  Name: '',
  PetAId: 0,
  Quality: 0,
  Rarity: 0,
  RareB: 0,
  /** The least level at which she may stand in the merge. */
  UpLev: 0,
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
  /** A war god's step also takes so many materials that the player picks. */
  CostSkin: 0,
  /** "N:X:Y": a war god's step waits until any N war gods have reached level Y of grade X. */
  LimitNum: '',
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
/**
 * A skin that has an extension line. `Aid` is the base of its grades' animation ids, and means another thing as a text
 * than as a number: a default of null leaves it as it came.
 */
export const gradedSkins = table({ SkinId: 0, Aid: null as unknown as number | string });

/** Fairies, fairy boys, war gods, mechas, heroes and formations. */
export const companionTables = {
  Cfg_PetA_Data: fairies.list(),
  Cfg_PetA_ById: fairies.by('PetAId'),
  Cfg_PetAMerge_Data: table({
    Id: 0,
    PetAId: 0,
    Name: '',
    AnimId: 0,
    Quality: 0,
    Attr: 0,
    ActiveSkillId: '',
    PassiveSkills: '',
    SkillCount: 0,
    AwakePos: 0,
    UnlockItem: 0,
    UnlockItemTatter: '',
  }).by('Id'),
  Cfg_Partner_Peizhi: gradedSkins.by('SkinId'),
  Cfg_Partner_QianNeng: gradeSteps.by('SkinId>GCGrade>'),
  /** `Item` serves as a material in place of the skin's own item. */
  Cfg_GoldChange_Skin: table({ SkinId: 0, Aid: 0 as number | string, Item: 0 }).list(),
  Cfg_GoldChange_Warrior: gradeSteps.by('SkinId>GCGrade>'),
  Cfg_YanJia_Data: table({
    Id: 0,
    Name: '',
    Quality: 0,
    AnimId: 0,
    SkinId: 0,
    BaseAttr: 0,
    ActiveSkills: '',
    /** The suit skill and its level. */
    BaseSkills: '',
  }).by('Id'),
  Cfg_YanJia_Peizhi: gradedSkins.by('SkinId'),
  Cfg_YanJia_zhujia: table({ ...gradeStep, PassiveSkillId: '', HeadPic: '' }).by('SkinId>GCGrade>'),
  Cfg_Hero_Peizhi: gradedSkins.by('SkinId'),
  Cfg_Hero_WuSheng: gradeSteps.by('SkinId>GCGrade>'),
  Cfg_Config_PetAM_Data: settings(),
  /** The item and the experience are those of reaching the level. */
  Cfg_PetALevel_Data: table({ Level: 0, AttrId: 0, NeedItem: 0, NeedTotalExp: 0, AddExp: 0 }).by('Level'),
  /** Reaching the star takes `NeedNum` of the fairy's `StarUpItem`. */
  Cfg_PetAStar_Data: table({ PetAId: 0, Star: 0, Attr: 0, NeedNum: 0 }).by('PetAId>'),
  Cfg_PetAMergeAwake_Data: table({ Quality: 0, AwakeAttrId: 0, AwakeSkillId: 0 }).list(),
  Cfg_PetAMergeLev_Data: table({ AttrPresent: 0 }).list(),
  Cfg_FairySkinExt_ShengXian: table({ ...gradeStep, SkillId2: '' }).by('SkinId>GCGrade>'),
  Cfg_FairySkinExt_zdjn: table({ Id: 0, ShowSkillId: 0 }).by('Id'),
  Cfg_GoldChange_Cfg: settings(),
  /** `AttrId`, and while it is in use `UseAttrId`, count once and once more for every star. */
  Cfg_QMDJ_ZhenFa_Data: table({
    Id: 0,
    Name: '',
    NeedItem: '',
    AttrId: 0,
    UseAttrId: 0,
    DrugItemId: 0,
    DrugAttrId: 0,
    ZhenFaDsc1: '',
    ZhenFaDsc2: '',
    ZhenFaDsc3: '',
    ZhenFaDsc4: '',
  }).by('Id'),
  /** The cost is that of leaving the level. `AttrPresent` is the bonus in ten-thousandths. */
  Cfg_QMDJ_ZhenFaLevel_Data: table({
    Id: 0,
    Level: 0,
    LevItemId: 0,
    LevItemNum: 0,
    AttrId: 0,
    AttrPresent: 0,
    EatDrugMax: 0,
  }).by('Id,Level'),
  Cfg_QMDJ_ZhenFaStarUp_Data: table({ Star: 0, StarUpItemNum: 0 }).by('Star'),
  /** `Param1` is the quality that the companion must have; `Color` only that of the cell. */
  Cfg_QMDJ_ZhenWei_Data: table({ Id: 0, Pos: 0, PType: 0, PId: 0, Color: 0, Param1: 0, AttrId: 0 }).by('Id,Pos'),
};
