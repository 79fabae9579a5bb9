import { settings, table } from '#m/cfg/table';

/** Sword souls and sword formations. Percentages count in ten-thousandths. */
export const swordSoulTables = {
  Cfg_Config_SwordSoul: settings({ MaxNum: 0, ItemSource: '', RareQuality: 0, Essence: 0 }),
  /** `AttrAdd` is "type:percent": what it adds to that attribute of all inlaid souls. `CoreType` is a core slot's id. */
  Cfg_SwordSoul_Data: table({
    Id: 0,
    AttrType: '',
    AttrAdd: '',
    FeatureId: 0,
    CoreType: 0,
    TuluAttrId: 0,
    Resolve: '',
  }).by('Id'),
  Cfg_SwordSoul_Cell_Data: table({ Id: 0, LimitConditionId: 0, LimitCoreType: 0 }).by('Id'),
  /** By level, from 0. The next level costs `Essence` for each point of the soul's quality. */
  Cfg_SwordSoul_LevelUp_Data: table({ Level: 0, AttrPercent: 0, Essence: 0 }).list(),
  /** `NeedItem` are the souls, `Qualit` is the material. */
  Cfg_SwordSoul_HeCheng_Data: table({ Id: 0, NeedItem: '', Qualit: '' }).by('Id'),
  /** What resolving one crystal gives. */
  Cfg_SwordSoul_JingShi_Data: table({ Id: 0, Resolve: '' }).by('Id'),
  Cfg_SwordSoul_TuJian_Data: table({ Id: 0, SwordSoulId: '', LimitConditionId: 0, Desc: '' }).list(),
  /** The catalogue's steps, from 0. `NeedItem` is the number of spare souls that the next step takes. */
  Cfg_SwordSoul_StarUp_Data: table({ Id: 0, Level: 0, Star: 0, NeedItem: 0, AttrPercent: 0 }).by('Id'),
  Cfg_SwordSoul_Strength_Data: table({ Level: 0, LevelIdLimit: 0, NumLimit: 0, AttrPercent: 0 }).by('Level'),
  Cfg_SwordZhen_Data: table({
    Id: 0,
    Name: '',
    Icon: '',
    NameIcon: '',
    Source: '',
    Quality: 0,
    ActCond: 0,
    ActCondShow: '',
    ClientSkill: 0,
  }).by('Id'),
  /** `Level` is the star. `Cost` is that of one use; `AttrId2` is the factor by which the skill raises `AttrId`. */
  Cfg_SwordZhenLevel_Data: table({
    Quality: 0,
    Grade: 0,
    Level: 0,
    Name: '',
    Cost: '',
    Exp: 0,
    AttrId: 0,
    SkillLevel: 0,
    AttrId2: 0,
  }).by('Quality,Grade,Level'),
  /** The breakthrough out of the grade. */
  Cfg_SwordZhenGrade_Data: table({ Id: 0, Grade: 0, Cost: '' }).by('Id,Grade'),
};
